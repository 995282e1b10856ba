import type { ReactNode } from 'react';
import { Text, View } from 'react-native';

import Card from '@/components/Card';
import Pill, { type PillProps } from '@/components/Pill';
import { themedStyles } from '@/theme/themedStyles';

import RecordActions from './RecordActions';
import SmallButton, { type SmallButtonProps } from './SmallButton';

type DeskRecordProps = {
  title: string;
  subtitle?: string;
  /** How it stands. */
  state?: PillProps;
  /** What is empty is left out. */
  facts?: readonly { label: string; value: string | null | undefined }[];
  /** What else to know before it is opened, such as how much it presses. */
  marks?: readonly PillProps[];
  /** A picture or whatever else belongs to the record. */
  children?: ReactNode;
  /** Tells its buttons from those of other records, for screen readers; the title when left out. */
  about?: string;
  actions?: readonly Omit<SmallButtonProps, 'about'>[];
  /** What one of the actions has opened. */
  below?: ReactNode;
  /** Opens the record. */
  onPress?: () => void;
};

/** One record of a desk: what or who, how it stands, the facts, and what can be done with it. */
export default function DeskRecord({
  title,
  subtitle,
  state,
  facts = [],
  marks = [],
  children,
  about = title,
  actions = [],
  below,
  onPress,
}: DeskRecordProps) {
  const styles = useStyles();
  return (
    <Card
      onPress={onPress}
      label={[title, subtitle, state?.label, ...marks.map(({ label }) => label)].filter(Boolean).join(', ')}
    >
      <View style={styles.top}>
        <Text style={styles.title}>{title}</Text>
        {state ? <Pill {...state} /> : null}
      </View>
      {subtitle ? <Text style={styles.subtitle}>{subtitle}</Text> : null}
      {facts
        .filter(({ value }) => value)
        .map(({ label, value }) => (
          <View key={label} style={styles.fact}>
            <Text style={styles.label}>{label}</Text>
            <Text selectable style={styles.value}>
              {value}
            </Text>
          </View>
        ))}
      {marks.length > 0 ? (
        <View style={styles.marks}>
          {marks.map((mark) => (
            <Pill key={mark.label} {...mark} />
          ))}
        </View>
      ) : null}
      {children}
      {actions.length > 0 ? (
        <RecordActions>
          {actions.map((action) => (
            <SmallButton key={action.label} about={about} {...action} />
          ))}
        </RecordActions>
      ) : null}
      {below}
    </Card>
  );
}

const useStyles = themedStyles(({ colors, spacing, typography }) => ({
  // A state that leaves the title less than half of the line stands below it.
  top: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'flex-start', gap: spacing.xs },
  title: {
    flexGrow: 1,
    flexShrink: 1,
    flexBasis: '45%',
    fontSize: typography.fontSize.base,
    fontWeight: '800',
    color: colors.text,
  },
  subtitle: {
    fontSize: typography.fontSize.sm,
    lineHeight: typography.lineHeight.sm,
    color: colors.textSecondary,
  },
  marks: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.xs },
  // A short value stands at the right edge; one that does not fit beside its name begins below it, at the left.
  fact: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between', columnGap: spacing.sm },
  label: {
    flexShrink: 1,
    fontSize: typography.fontSize.sm,
    lineHeight: typography.lineHeight.sm,
    color: colors.textMuted,
  },
  value: {
    flexShrink: 1,
    fontSize: typography.fontSize.sm,
    lineHeight: typography.lineHeight.sm,
    fontWeight: typography.fontWeight.medium,
    color: colors.text,
  },
}));
