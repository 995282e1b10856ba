/*
 * Shows the fixed pre-login languages as a compact row of radio options with dividers between
 * them. Pressing one hands its code to useChooseLanguage, whose `language` and `pending` come back
 * to decide which option is marked, which shows an ellipsis and whether the row accepts presses.
 */
import { Fragment } from 'react';
import { Pressable, Text, View } from 'react-native';

import { PRELOGIN_LANGUAGE_OPTIONS } from '@/api/languages';
import { localizedCopy } from '@/content/localizedCopy';
import { useLocalizedCopyRevision } from '@/providers/ContentConfigProvider';
import { themedStyles } from '@/theme/themedStyles';

import { useChooseLanguage } from './useChooseLanguage';

/** SW | EN | FR, at the top of the first screens. */
export default function LanguageRow() {
  // Called for its effect on rendering, its result unused: localizedCopy is a plain function and
  // cannot by itself make this row render again when the texts change.
  useLocalizedCopyRevision();
  // While `pending` is set all options are disabled, so a second change cannot be started from
  // this row before the first has ended.
  const { language, pending, chooseLanguage } = useChooseLanguage();
  const styles = useStyles();
  return (
    <View
      accessibilityRole="radiogroup"
      accessibilityLabel={localizedCopy('lit.89b86ab0e6')}
      style={styles.row}
    >
      {PRELOGIN_LANGUAGE_OPTIONS.map(({ code, shortLabel, accessibilityLabel }, position) => {
        // The mark follows `language`, not `pending`: if EN is pressed while SW is current, EN
        // shows the ellipsis and SW keeps the mark until `language` changes.
        const selected = code === language;
        return (
          <Fragment key={code}>
            {position > 0 ? (
              <Text aria-hidden style={styles.divider}>
                |
              </Text>
            ) : null}
            <Pressable
              accessibilityRole="radio"
              accessibilityLabel={accessibilityLabel}
              aria-checked={selected}
              aria-disabled={pending !== null}
              aria-busy={code === pending}
              disabled={pending !== null}
              onPress={() => {
                // The current language stays pressable, but pressing it starts no change.
                if (!selected) void chooseLanguage(code);
              }}
              style={[styles.option, selected && styles.selected]}
            >
              <Text style={[styles.label, selected && styles.selectedLabel]}>
                {code === pending ? '…' : shortLabel}
              </Text>
            </Pressable>
          </Fragment>
        );
      })}
    </View>
  );
}

/**
 * The minimum width keeps an option from shrinking when its short label gives way to the ellipsis,
 * so its neighbours do not shift.
 */
const useStyles = themedStyles(({ colors, radius, spacing, typography }) => ({
  row: { flexDirection: 'row', alignSelf: 'flex-end', alignItems: 'center', gap: spacing.xxs },
  divider: { fontSize: typography.fontSize.sm, color: colors.borderStrong },
  option: {
    minWidth: 48,
    minHeight: 48,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radius.pill,
  },
  selected: { backgroundColor: colors.primarySoft },
  label: { fontSize: typography.fontSize.sm, fontWeight: '700', color: colors.textMuted },
  selectedLabel: { fontWeight: '800', color: colors.success },
}));
