import type { ReactNode } from 'react';
import { Text, useWindowDimensions, View } from 'react-native';

import { localizedCopy } from '@/content/localizedCopy';
import { themedStyles } from '@/theme/themedStyles';

import Card from './Card';
import IconBox from './IconBox';
import Pill, { type PillProps } from './Pill';
import UnreadDot from './UnreadDot';

type ListRowProps = {
  /** An emoji, a picture or an avatar. */
  icon?: ReactNode;
  title: string;
  subtitle?: string;
  /** Somebody's message is cut short; words of the app itself are for reading. */
  wholeSubtitle?: boolean;
  /** Says who somebody is, which must not be cut. */
  wholeTitle?: boolean;
  /** How it stands. */
  state?: PillProps;
  /** More about its state, beside that. */
  note?: string;
  /** An amount or a time, on the right. */
  value?: string;
  onPress?: () => void;
  disabled?: boolean;
  /** What a screen reader says in place of title, subtitle and value; the state follows either. */
  label?: string;
  /** Something new that has not been looked at. */
  unread?: boolean;
  /** Title and subtitle keep to a line each, so that all rows of a long list are of one height. */
  short?: boolean;
};

/** Room for a title of two or three words. */
const LEAST_TEXT_WIDTH = 146;
/** Of a letter in an amount. */
const LETTER_WIDTH = 8;
/** What the margins and the icon take of a screen. */
const WIDTH_AROUND = 126;

/** One thing in a list: what, who, how it stands; the whole row is pressed. */
export default function ListRow({
  icon,
  title,
  subtitle,
  wholeSubtitle,
  wholeTitle,
  state,
  note,
  value,
  onPress,
  disabled,
  label,
  unread,
  short = false,
}: ListRowProps) {
  const styles = useStyles();
  const { width, fontScale } = useWindowDimensions();
  // An amount that would leave the words no room beside it goes below them; a short name alone needs little.
  const textWidth =
    subtitle || state ? LEAST_TEXT_WIDTH : Math.min(LEAST_TEXT_WIDTH, title.length * LETTER_WIDTH);
  const below = !!value && (value.length * LETTER_WIDTH + textWidth) * fontScale > width - WIDTH_AROUND;
  const amount = value ? <Text style={styles.value}>{value}</Text> : null;
  const lines = short ? 1 : 2;
  const standing = state ? (
    <View style={styles.state}>
      <Pill {...state} />
      {note ? <Text style={styles.note}>{note}</Text> : null}
    </View>
  ) : null;
  return (
    <Card
      onPress={onPress}
      disabled={disabled}
      label={[...(label ? [label] : [title, subtitle, value]), state?.label, note].filter(Boolean).join(', ')}
      value={unread ? localizedCopy('kit.new') : undefined}
      style={styles.row}
    >
      {typeof icon === 'string' ? <IconBox icon={icon} /> : icon}
      <View style={styles.texts}>
        <View style={styles.top}>
          <Text numberOfLines={short && !wholeTitle ? 1 : 3} style={[styles.title, unread && styles.unread]}>
            {title}
          </Text>
          {unread ? <UnreadDot /> : null}
        </View>
        {subtitle ? (
          <Text numberOfLines={wholeSubtitle ? undefined : lines} style={styles.subtitle}>
            {subtitle}
          </Text>
        ) : null}
        {below ? (
          <View style={styles.below}>
            {standing}
            {amount}
          </View>
        ) : (
          standing
        )}
      </View>
      {onPress || !below ? (
        <View style={subtitle || state ? styles.end : styles.lineEnd}>
          {below ? null : amount}
          {onPress ? <Text style={styles.chevron}>›</Text> : null}
        </View>
      ) : null}
    </Card>
  );
}

const useStyles = themedStyles(({ colors, spacing, typography }) => ({
  row: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm, minHeight: 72, padding: spacing.sm },
  texts: { flex: 1, minWidth: 0, gap: 3 },
  top: { flexDirection: 'row', alignItems: 'center', gap: spacing.xs },
  unread: { fontWeight: typography.fontWeight.black },
  title: {
    flexShrink: 1,
    fontSize: typography.fontSize.md,
    fontWeight: typography.fontWeight.bold,
    color: colors.text,
  },
  subtitle: {
    fontSize: typography.fontSize.xs,
    lineHeight: typography.lineHeight.xs,
    color: colors.textMuted,
  },
  state: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: spacing.xs },
  note: { fontSize: typography.fontSize.xs, lineHeight: typography.lineHeight.xs, color: colors.textMuted },
  below: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: spacing.xs },
  end: { alignItems: 'flex-end', gap: 2 },
  // A row of one line keeps to it.
  lineEnd: { flexDirection: 'row', alignItems: 'center', gap: spacing.xs },
  value: {
    marginLeft: 'auto',
    fontSize: typography.fontSize.sm,
    fontWeight: typography.fontWeight.extraBold,
    color: colors.text,
  },
  chevron: { fontSize: 22, lineHeight: 24, color: colors.textMuted },
}));
