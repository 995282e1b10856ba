/*
 * Lets the user pick how long a service will take, from a menu of fixed options or as a typed
 * number of days. The value belongs to the parent and changes through onChange; only whether the
 * menu is open is kept here. A fixed option folds the menu at once, while the custom one leaves it
 * open and adds a number input with a confirm button. Once folded with an option chosen, the
 * selector gives way to a row that can open it again.
 */
import { useState } from 'react';
import { Pressable, Text, View } from 'react-native';

import AppButton from '@/components/AppButton';
import ChoicePill from '@/components/ChoicePill';
import ChosenRow from '@/components/ChosenRow';
import InputField from '@/components/InputField';
import { localizedCopy, type CopyKey } from '@/content/localizedCopy';
import { DOUBLE_PRESS_MS } from '@/hooks/navigation';
import { tell } from '@/hooks/tell';
import type { FieldRef } from '@/hooks/useFieldFocus';
import { useSettled } from '@/hooks/useSettled';
import { useContentConfig } from '@/providers/ContentConfigProvider';
import { DURATION_OPTIONS, durationDays, type DurationOption } from '@/rules/serviceDuration';
import { themedStyles } from '@/theme/themedStyles';

import { completionLabel } from './agreedTime';

/**
 * Being a Record over DurationOption, this fails to compile when an option is added without a
 * label.
 */
const MENU_LABELS: Record<DurationOption, CopyKey> = {
  today: 'lit.09bad3f62f',
  tomorrow: 'lit.f96c7445c9',
  '2': 'lit.4cca265548',
  '3': 'lit.bf0f228608',
  '5': 'lit.c7d4078208',
  custom: 'lit.2ddd3cf0fd',
};

/**
 * A null option means that nothing is chosen yet. The days stay a string, as typed, and may be
 * empty; they count only while the option is custom.
 */
export type Duration = { option: DurationOption | null; customDays: string };

type DurationFieldProps = { ref?: FieldRef; value: Duration; onChange: (value: Duration) => void };

export default function DurationField({ ref, value, onChange }: DurationFieldProps) {
  const { t } = useContentConfig();
  const styles = useStyles();
  const [open, setOpen] = useState(false);
  // The second press of a double press must not close what the first one opened.
  const justTurned = useSettled(open, DOUBLE_PRESS_MS) !== open;
  const { option, customDays } = value;
  // Joins the question's name and the current choice. The folded row and the selector share it, so
  // both carry the same label.
  const label = `${localizedCopy('lit.8aa5a8c369')}: ${shownChoice(value)}`;

  function choose(next: DurationOption) {
    // The menu stays open here because the days are still to be typed. Digits that are already
    // there are kept, so pressing custom again does not wipe them.
    if (next === 'custom') return onChange({ option: next, customDays });
    // Clearing the days keeps an old number from coming back: after custom with "12", choosing "3"
    // and then custom again starts with an empty input.
    onChange({ option: next, customDays: '' });
    setOpen(false);
  }

  // Sends nothing to the parent, which already has the days from each keystroke. It only checks
  // them: when durationDays gives null, the menu stays open and a message is shown, otherwise the
  // menu folds.
  function confirmDays() {
    if (durationDays('custom', customDays) !== null) setOpen(false);
    else tell('deep.bd3598688131', 'res.26c8240ca455');
  }

  // The ref goes to whichever element needs the answer: the selector, or the days input once
  // custom is chosen. That input depends on the option and not on the menu, so it stays visible
  // after folding. Its handler strips everything but digits, since a number pad does not stop
  // pasted text: "1a2" becomes "12". The slice keeps the result to three digits whatever the
  // platform does with maxLength.
  return (
    <View style={styles.field}>
      <Text style={styles.title}>{t('uiCopy.atamalizaBaadaYaMudaGaniKd3773c')}</Text>
      {option && !open ? (
        <ChosenRow
          title={shownChoice(value)}
          label={label}
          changeLabel={t('uiCopy.badiliMudaK18ad48')}
          onChange={() => setOpen(true)}
        >
          <Text style={styles.hint}>{t('uiCopy.mudaUtaanzaBaadaYaMalipoKuthibitishwaK069034')}</Text>
        </ChosenRow>
      ) : (
        <Pressable
          ref={option === 'custom' ? undefined : ref}
          accessibilityRole="button"
          accessibilityLabel={label}
          aria-expanded={open}
          pointerEvents={justTurned ? 'none' : 'auto'}
          onPress={() => setOpen(!open)}
          style={[styles.selector, open && styles.selectorOpen]}
        >
          <View style={styles.fill}>
            <Text style={styles.choice}>{shownChoice(value)}</Text>
            <Text style={styles.hint}>{t('uiCopy.mudaUtaanzaBaadaYaMalipoKuthibitishwaK069034')}</Text>
          </View>
          <Text style={styles.chevron}>{open ? '⌃' : '⌄'}</Text>
        </Pressable>
      )}
      {open ? (
        <View style={styles.menu}>
          {DURATION_OPTIONS.map((entry) => (
            <ChoicePill
              key={entry}
              title={localizedCopy(MENU_LABELS[entry])}
              selected={entry === option}
              onPress={() => choose(entry)}
            />
          ))}
        </View>
      ) : null}
      {option === 'custom' ? (
        <View style={styles.days}>
          <InputField
            ref={ref}
            label={t('uiCopy.andikaIdadiYaSikuK44aa2f')}
            placeholder={t('uiCopy.mfano7K282dbb')}
            value={customDays}
            keyboardType="number-pad"
            maxLength={3}
            onChangeText={(typed) => onChange({ option, customDays: typed.replace(/\D/g, '').slice(0, 3) })}
          />
          <AppButton
            title={t('transaction.confirmation.title')}
            variant="secondary"
            size="sm"
            onPress={confirmDays}
          />
        </View>
      ) : null}
    </View>
  );
}

/**
 * Text for each state of the value: one copy for no choice, another for custom without days, and
 * otherwise the completion label. For custom with "12" that label gets "12"; for a fixed option it
 * gets the option itself, so "3" is passed twice.
 */
function shownChoice({ option, customDays }: Duration): string {
  if (!option) return localizedCopy('lit.ea518a8efc');
  if (option === 'custom' && !customDays) return localizedCopy('lit.df2dee36cd');
  return completionLabel(option, option === 'custom' ? customDays : option);
}

/**
 * The menu wraps, so pills that do not fit the width move to a further line. The fill style gives
 * the texts the rest of the selector's row and thereby keeps the chevron at its end.
 */
const useStyles = themedStyles(({ colors, spacing, typography }) => ({
  field: { gap: spacing.xs },
  fill: { flex: 1 },
  title: { fontSize: 14, fontWeight: '700', color: colors.text },
  selector: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.sm,
    minHeight: 62,
    paddingHorizontal: spacing.md,
    paddingVertical: spacing.xs,
    borderWidth: 1.4,
    borderRadius: 18,
    borderColor: colors.border,
    backgroundColor: colors.surface,
  },
  selectorOpen: { borderColor: colors.primary },
  choice: { fontSize: typography.fontSize.md, fontWeight: '700', color: colors.text },
  hint: { fontSize: typography.fontSize.caption, color: colors.textMuted },
  chevron: { fontSize: 20, color: colors.textMuted },
  days: { gap: spacing.md, marginTop: spacing.xs },
  menu: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.xs },
}));
