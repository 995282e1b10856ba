/*
 * Wraps Card and picks its border and background by tone, handing the other props on unchanged.
 */
import type { ComponentProps } from 'react';

import Card from '@/components/Card';
import { themedStyles } from '@/theme/themedStyles';

export type HealthTone = 'plain' | 'green' | 'rose' | 'blue' | 'amber';

type HealthCardProps = ComponentProps<typeof Card> & { tone?: HealthTone };

/** A card in the colour of what it is about. */
export default function HealthCard({ tone = 'plain', style, ...card }: HealthCardProps) {
  // The caller's style comes after the tone, so it can add layout or replace a colour.
  const styles = useStyles();
  return <Card {...card} style={[styles[tone], style]} />;
}

/** Whole, these colours would shout around so much text. */
const faint = (color: string) => `${color}66`;

/**
 * Each HealthTone needs a style of the same name here. faint appends 66 as the alpha, about 40
 * percent, so "#112233" becomes "#11223366"; it needs six-digit hex colours from the theme.
 */
const useStyles = themedStyles(({ colors, isDark }) => ({
  plain: { borderColor: colors.border, backgroundColor: colors.surfaceAlt },
  green: { borderColor: faint(colors.primary), backgroundColor: colors.primarySoft },
  rose: isDark
    ? { borderColor: '#8A3A57', backgroundColor: '#331725' }
    : { borderColor: '#F7B5C8', backgroundColor: '#FFF1F4' },
  blue: { borderColor: faint(colors.info), backgroundColor: colors.infoSoft },
  amber: { borderColor: faint(colors.warning), backgroundColor: colors.warningSoft },
}));
