/*
 * Offers the languages of a country as a wrapping set of options and passes a pressed one to
 * useChooseLanguage. That hook also supplies the current language and the change under way, so
 * this component keeps no state of its own. selectableCmsLocale decides which options can be
 * pressed.
 */
import { Pressable, Text, View } from 'react-native';

import { selectableCmsLocale } from '@/api/languages';
import { useContentConfig } from '@/providers/ContentConfigProvider';
import { themedStyles } from '@/theme/themedStyles';

import { useChooseLanguage } from './useChooseLanguage';
import { useLanguages } from './useLanguages';

/** The languages on offer in a country; those that are still being translated are shown, but cannot be chosen. */
export default function LanguageChoice({ country }: { country: string }) {
  const { t } = useContentConfig();
  // `pending` holds the locale being switched to and is null when no change is running.
  const { language, pending, chooseLanguage } = useChooseLanguage();
  const styles = useStyles();
  // The list may still be empty at first; the section then shows its title above a reserved row.
  const options = useLanguages(country);
  return (
    <View style={styles.section}>
      <Text style={styles.title}>{t('auth.registration.languageTitle')}</Text>
      <View style={styles.options}>
        {options.map((option) => {
          // Null for a language that cannot be chosen yet. It then appears faded, with a note
          // below its name.
          const chosen = selectableCmsLocale(option);
          // Compares the option's own code, not `chosen`, so the current language stays marked
          // even if it cannot be chosen.
          const selected = option.code === language;
          // One running change locks every option, not just the pressed one. The busy mark below
          // tests `chosen` for null first: with nothing pending, null === null would otherwise
          // mark each unavailable language as busy.
          const disabled = !chosen || pending !== null;
          return (
            <Pressable
              key={option.code}
              accessibilityRole="radio"
              accessibilityLabel={option.nativeName}
              aria-checked={selected}
              aria-disabled={disabled}
              aria-busy={chosen !== null && chosen === pending}
              disabled={disabled}
              onPress={() => chosen && chooseLanguage(chosen)}
              style={[styles.option, selected && styles.selected, !chosen && styles.unusable]}
            >
              <Text style={[styles.label, selected && styles.selectedLabel]}>{option.nativeName}</Text>
              {chosen ? null : (
                <Text style={styles.preparing}>{t('auth.registration.languagePreparing')}</Text>
              )}
            </Pressable>
          );
        })}
      </View>
    </View>
  );
}

/**
 * An option can be selected and unusable at once: the first sets border and ground, the second
 * opacity, so neither hides the other.
 */
const useStyles = themedStyles(({ colors, radius, sizing, spacing, typography }) => ({
  section: { gap: spacing.xs },
  title: { fontSize: typography.fontSize.sm, fontWeight: '700', color: colors.textSecondary },
  // The height of one row of options, so that the form below stays put when they arrive.
  options: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.xs, minHeight: sizing.touchTarget },
  option: {
    minHeight: sizing.touchTarget,
    justifyContent: 'center',
    paddingHorizontal: spacing.md,
    borderWidth: 1,
    borderRadius: radius.sm,
    borderColor: colors.border,
  },
  selected: { borderColor: colors.primary, backgroundColor: colors.primarySoft },
  unusable: { opacity: 0.55 },
  label: { fontSize: typography.fontSize.sm, fontWeight: '600', color: colors.text },
  selectedLabel: { fontWeight: '800', color: colors.success },
  preparing: { fontSize: 11, color: colors.textMuted },
}));
