/*
 * Gives form and record screens their common building blocks, from cards and switch rows to chips,
 * record summaries and headings. None of them holds state: values come in as props and changes go
 * out through callbacks, so what is shown follows the parent. They draw on one set of styles,
 * several of which are layered in arrays where the later entry wins.
 */
import type { ReactNode } from 'react';
import { Pressable, ScrollView, Switch, Text, View } from 'react-native';

import { localizedCopy } from '@/content/localizedCopy';
import { useLocalizedCopyRevision } from '@/providers/ContentConfigProvider';
import { useTheme } from '@/theme';
import { themedStyles } from '@/theme/themedStyles';

import RecordActions from './admin/RecordActions';
import SmallButton from './admin/SmallButton';
import Pill from './Pill';

/**
 * Brings its own margin of 16 below, so stacked cards stand apart without a gap from their parent.
 */
export function SectionCard({ children }: { children: ReactNode }) {
  return <View style={useStyles().section}>{children}</View>;
}

type ToggleFieldProps = {
  title: string;
  subtitle?: string;
  value: boolean;
  disabled?: boolean;
  /**
   * Gets the state asked for. The switch keeps to `value`, so nothing changes for good until the
   * parent passes the new one back.
   */
  onChange: (value: boolean) => void;
};

/**
 * The title doubles as the accessible name of the switch, as the text beside it is not tied to the
 * control.
 */
export function ToggleField({ title, subtitle, value, disabled, onChange }: ToggleFieldProps) {
  // The switch takes its track colours as a prop and not from a style, so the theme is read here
  // besides the styles.
  const { colors } = useTheme().theme;
  const styles = useStyles();
  return (
    <View style={styles.toggle}>
      <View style={[styles.fill, styles.lines]}>
        <Text style={styles.title}>{title}</Text>
        {subtitle ? <Text style={styles.secondary}>{subtitle}</Text> : null}
      </View>
      <Switch
        accessibilityLabel={title}
        value={value}
        disabled={disabled}
        onValueChange={onChange}
        trackColor={{ false: colors.disabled, true: colors.primary }}
        thumbColor="#FFFFFF"
        // Browsers have a colour of their own for the thumb that is on.
        {...{ activeThumbColor: '#FFFFFF' }}
        style={disabled ? styles.disabled : null}
      />
    </View>
  );
}

/** More than these would push all else off the screen: they stand in one row, which is pushed aside. */
const MOST_IN_VIEW = 20;

/**
 * Values are compared with `===` and turned into React keys with `String`. They must therefore be
 * plain values, and no two in one list may read the same as text: 1 and '1' would share a key.
 */
type ChoiceFieldProps<T extends string | number | boolean> = {
  label?: string;
  hint?: string;
  options: readonly { value: T; label: string }[];
  /**
   * Null, undefined or a value that is not among the options leaves the chips unselected.
   */
  value: T | null | undefined;
  disabled?: boolean;
  onChange: (value: T) => void;
};

export function ChoiceField<T extends string | number | boolean>({
  label,
  hint,
  options,
  value,
  disabled = false,
  onChange,
}: ChoiceFieldProps<T>) {
  const styles = useStyles();
  // Twenty options still wrap onto further lines; with twenty-one they go into the sideways row.
  const many = options.length > MOST_IN_VIEW;
  // In the sideways row the chosen chip may be out of sight, so its label joins the heading, as in
  // "Size: Large". Where no option matches this is undefined, and the heading is the label alone.
  const chosen = options.find((option) => option.value === value)?.label;
  // Built once, then put into whichever container fits. Pressing the selected chip calls
  // `onChange` again with the same value, so callers must bear repeats.
  const chips = options.map((option) => {
    // Also keeps the chosen chip at full strength while the field is disabled, so that the choice
    // can still be read; the others fade.
    const selected = option.value === value;
    return (
      <Pressable
        key={String(option.value)}
        accessibilityRole="radio"
        accessibilityLabel={option.label}
        aria-checked={selected}
        aria-disabled={disabled}
        disabled={disabled}
        onPress={() => onChange(option.value)}
        style={({ pressed }) => [
          styles.chip,
          selected && styles.chipSelected,
          pressed && styles.pressed,
          disabled && !selected && styles.disabled,
        ]}
      >
        <Text style={[styles.chipLabel, selected && styles.chipLabelSelected]}>{option.label}</Text>
      </Pressable>
    );
  });
  return (
    <View style={styles.choice}>
      {label ? <Text style={styles.label}>{many && chosen ? `${label}: ${chosen}` : label}</Text> : null}
      {hint ? <Text style={styles.secondary}>{hint}</Text> : null}
      {many ? (
        <ScrollView
          horizontal
          showsHorizontalScrollIndicator={false}
          keyboardShouldPersistTaps="handled"
          contentContainerStyle={styles.row}
        >
          {chips}
        </ScrollView>
      ) : (
        <View style={styles.wrap}>{chips}</View>
      )}
    </View>
  );
}

type RecordCardProps = {
  /** A picture, or what stands for it. */
  icon?: ReactNode;
  title: string;
  /** What it costs. */
  price?: string;
  /**
   * Null, undefined and empty entries are dropped before drawing, so callers can pass optional
   * facts as they are.
   */
  lines: readonly (string | null | undefined)[];
  badges?: readonly { label: string; positive: boolean }[];
  onEdit: () => void;
  /**
   * Locks the edit button alone; whatever is passed as `children` has to be disabled by the
   * caller.
   */
  disabled?: boolean;
  /** What else can be done with the record: `SmallButton`s. */
  children?: ReactNode;
};

/**
 * Badges and further actions get a row only when there are some. Lines and badges use their
 * position as key, since two of them may have the same wording.
 */
export function RecordCard({
  icon,
  title,
  price,
  lines,
  badges = [],
  onEdit,
  disabled,
  children,
}: RecordCardProps) {
  // `localizedCopy` is a plain call and re-renders nothing by itself; this hook ties the card to
  // the revision of the copy.
  useLocalizedCopyRevision();
  const styles = useStyles();
  return (
    <View style={[styles.section, styles.record]}>
      <View style={[styles.row, styles.recordTop]}>
        {icon}
        <View style={[styles.fill, styles.lines]}>
          <View style={styles.row}>
            <Text style={[styles.title, styles.recordTitle, styles.fill]}>{title}</Text>
            <SmallButton
              label={localizedCopy('lit.9ffd603732')}
              about={title}
              tone="accent"
              disabled={disabled}
              onPress={onEdit}
            />
          </View>
          {price ? <Text style={styles.title}>{price}</Text> : null}
          {lines.filter(Boolean).map((line, position) => (
            <Text key={position} style={styles.secondary}>
              {line}
            </Text>
          ))}
        </View>
      </View>
      {badges.length > 0 ? (
        <View style={styles.badges}>
          {badges.map(({ label, positive }, position) => (
            <Pill key={position} label={label} tone={positive ? 'success' : 'neutral'} />
          ))}
        </View>
      ) : null}
      {children ? <RecordActions>{children}</RecordActions> : null}
    </View>
  );
}

export function EmptyState({ text }: { text: string }) {
  const styles = useStyles();
  return (
    <View style={styles.empty}>
      <Text style={styles.emptyText}>{text}</Text>
    </View>
  );
}

/**
 * Without `onCancel` there is no button, and the title has the row to itself.
 */
export function FormHeading({ title, onCancel }: { title: string; onCancel?: () => void }) {
  useLocalizedCopyRevision();
  const styles = useStyles();
  return (
    <View style={styles.row}>
      <Text accessibilityRole="header" style={[styles.title, styles.fill]}>
        {title}
      </Text>
      {onCancel ? <SmallButton label={localizedCopy('lit.7f4981c5b5')} onPress={onCancel} /> : null}
    </View>
  );
}

/**
 * `record` is applied after `section` and replaces its radius of 18 with 17, its margin of 16 with
 * 0, and its gap. `fill` has `minWidth: 0` so that long text shrinks and wraps instead of pushing
 * out the control beside it.
 */
const useStyles = themedStyles(({ colors, radius, spacing, typography }) => ({
  section: {
    gap: spacing.sm,
    marginBottom: 16,
    padding: spacing.md,
    borderWidth: 1,
    borderRadius: 18,
    borderColor: colors.border,
    backgroundColor: colors.surface,
  },
  // The list keeps its rows apart.
  record: { borderRadius: 17, gap: spacing.xs, marginBottom: 0 },
  fill: { flex: 1, minWidth: 0 },
  lines: { gap: 2 },
  disabled: { opacity: 0.5 },
  row: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm },
  toggle: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm, minHeight: 48 },
  title: { fontSize: typography.fontSize.md, fontWeight: '700', color: colors.text },
  recordTop: { alignItems: 'flex-start' },
  recordTitle: { fontSize: typography.fontSize.base, lineHeight: typography.lineHeight.md },
  secondary: { fontSize: typography.fontSize.xs, lineHeight: 19, color: colors.textSecondary },
  choice: { gap: spacing.xs },
  // Like that of the inputs around it.
  label: { fontSize: typography.fontSize.sm, fontWeight: '700', color: colors.textSecondary },
  wrap: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.xs },
  chip: {
    maxWidth: '100%',
    minHeight: 44,
    justifyContent: 'center',
    paddingHorizontal: spacing.sm,
    borderWidth: 1,
    borderRadius: radius.pill,
    borderColor: colors.border,
    backgroundColor: colors.surface,
  },
  chipSelected: { borderColor: colors.primary, backgroundColor: colors.primarySoft },
  chipLabel: { fontSize: typography.fontSize.xs, fontWeight: '700', color: colors.textSecondary },
  chipLabelSelected: { color: colors.success },
  pressed: { opacity: 0.78 },
  badges: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.xxs },
  empty: { minHeight: 110, alignItems: 'center', justifyContent: 'center', padding: spacing.md },
  emptyText: { lineHeight: 20, textAlign: 'center', color: colors.textSecondary },
}));
