/*
 * Shows the current language in a row that unfolds into the list of languages for the person's
 * country. A press on a usable one saves the choice at the service, then switches the app, then
 * updates the signed-in user, and folds the list when all of that is done. One action runs at a
 * time: its name is the language code, which tells the list where to put the spinner.
 */
import { useState } from 'react';
import { Pressable, Text, View } from 'react-native';

import { selectableCmsLocale, updatePreferredLanguage, type LanguageOption } from '@/api/languages';
import { useLanguages } from '@/components/accounts/useLanguages';
import Card from '@/components/Card';
import Spinner from '@/components/Spinner';
import { messageOf, useAction } from '@/hooks/useAction';
import { showAlert } from '@/platform/alerts';
import { chosenState } from '@/platform/chosenState';
import { useAuth } from '@/providers/AuthProvider';
import { useContentConfig } from '@/providers/ContentConfigProvider';
import { themedStyles } from '@/theme/themedStyles';

/** The language of the app, which follows the account to its other phones. */
export default function LanguageCard() {
  const { currentUser, updateCurrentUser } = useAuth();
  const { locale, setLocale, t } = useContentConfig();
  const styles = useStyles();
  const [open, setOpen] = useState(false);
  const { busy, run } = useAction();

  // Without a country, or with an empty one, the list for TZ is used.
  const options = useLanguages(currentUser?.country || 'TZ');

  // The service goes first, so a refused request leaves the app in its old language. The steps
  // after it use the language the service answered with, not the one asked for, which keeps app
  // and account equal. Folding comes last, so after a failure the list is still open for another
  // try.
  async function change(language: string) {
    const { preferredLanguage } = await updatePreferredLanguage(language);
    await setLocale(preferredLanguage);
    await updateCurrentUser({ preferredLanguage });
    setOpen(false);
  }

  // An option without a selectable locale ends here silently; its row is disabled as well, so this
  // mainly settles the type for `change`. The option's code, not the wanted locale, names the
  // action because the rows compare `busy` with their own code.
  function choose(option: LanguageOption) {
    const wanted = selectableCmsLocale(option);
    if (!wanted) return;
    void run(
      option.code,
      () => change(wanted),
      (error) =>
        showAlert(t('profile.language.title'), messageOf(error) || t('profile.language.changeError')),
    );
  }

  // Until the list contains the current locale, its code stands in for the name: 'sw' without a
  // matching option is shown as 'SW'.
  const current = options.find(({ code }) => code === locale)?.nativeName ?? locale.toUpperCase();
  return (
    <Card>
      <Pressable
        accessibilityRole="button"
        accessibilityLabel={`${t('profile.language.title')}, ${current}`}
        aria-expanded={open}
        onPress={() => setOpen(!open)}
        style={styles.head}
      >
        <View style={styles.texts}>
          <Text style={styles.title}>{t('profile.language.title')}</Text>
          <Text style={styles.message}>
            {current} · {t('profile.language.message')}
          </Text>
        </View>
        <Text style={styles.chevron}>{open ? '⌃' : '⌄'}</Text>
      </Pressable>
      {open
        ? options.map((option) => {
            // A language that can't be selected stays in the list, but faded, disabled and with a
            // note that it is being translated.
            const usable = Boolean(selectableCmsLocale(option));
            // The mark follows the app's locale, so it moves only once `setLocale` has taken
            // effect, not at the press.
            const selected = option.code === locale;
            return (
              <Pressable
                key={option.code}
                accessibilityRole="button"
                accessibilityLabel={option.nativeName}
                {...chosenState(selected)}
                aria-disabled={!usable || busy !== null}
                disabled={!usable || busy !== null}
                onPress={() => choose(option)}
                style={[styles.option, selected && styles.selected, !usable && styles.unusable]}
              >
                <Text style={[styles.optionLabel, selected && styles.selectedLabel]}>
                  {option.nativeName}
                </Text>
                {busy === option.code ? (
                  <Spinner />
                ) : usable ? null : (
                  <Text style={styles.message}>{t('profile.language.translating')}</Text>
                )}
              </Pressable>
            );
          })
        : null}
    </Card>
  );
}

/**
 * Every option has a border of the same width, selected or not, so marking one changes only
 * colours and weight and doesn't shift the rows.
 */
const useStyles = themedStyles(({ colors, radius, spacing, typography }) => ({
  head: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm, minHeight: 48 },
  texts: { flex: 1, gap: 2 },
  title: { fontSize: typography.fontSize.sm, fontWeight: '800', color: colors.text },
  message: { fontSize: typography.fontSize.xs, lineHeight: 18, color: colors.textMuted },
  chevron: { fontSize: 20, color: colors.textMuted },
  option: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    minHeight: 48,
    paddingHorizontal: spacing.sm,
    borderWidth: 1,
    borderRadius: radius.sm,
    borderColor: colors.border,
  },
  selected: { borderColor: colors.primary, backgroundColor: colors.primarySoft },
  unusable: { opacity: 0.55 },
  optionLabel: { fontSize: typography.fontSize.md, fontWeight: '600', color: colors.text },
  selectedLabel: { fontWeight: '800' },
}));
