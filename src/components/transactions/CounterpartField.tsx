import { ActivityIndicator, Pressable, Text, View } from 'react-native';

import type { RegisteredUser } from '@/api/registeredUsers';
import { useContentConfig } from '@/providers/ContentConfigProvider';
import { useTheme } from '@/theme';
import { themedStyles } from '@/theme/themedStyles';

import Avatar from '@/components/Avatar';
import Card from '@/components/Card';
import InputField from '@/components/InputField';

import { sellerDisplayName, type useCounterpart } from './useCounterpart';

type CounterpartFieldProps = {
  title: string;
  /** The other party comes with the order and cannot be exchanged. */
  fixed: boolean;
  counterpart: ReturnType<typeof useCounterpart>;
};

export default function CounterpartField({ title, fixed, counterpart }: CounterpartFieldProps) {
  const { t } = useContentConfig();
  const { colors } = useTheme().theme;
  const styles = useStyles();
  const { text, selected, results, searching, failure, nobodyFound } = counterpart;

  return (
    <View style={styles.field}>
      <Text style={styles.title}>{title}</Text>
      {selected ? (
        <>
          <Person person={selected} selected />
          {fixed ? null : (
            <Pressable accessibilityRole="button" onPress={counterpart.change} style={styles.change}>
              <Text style={styles.changeText}>{t('uiCopy.badiliMuuzajiKa04aa0')}</Text>
            </Pressable>
          )}
        </>
      ) : (
        <>
          <View style={styles.search}>
            <InputField
              placeholder={t('uiCopy.andikaJinaLakeAuNambaYaSimuK7ee84a')}
              value={text}
              editable={!fixed}
              onChangeText={counterpart.type}
            />
          </View>
          {searching ? (
            <View style={styles.searching}>
              <ActivityIndicator size="small" color={colors.primary} />
              <Text style={styles.hint}>{t('uiCopy.inatafutaAnayefananaK5dfc93')}</Text>
            </View>
          ) : null}
          {failure || (nobodyFound && !fixed) ? (
            <Text accessibilityLiveRegion="polite" style={styles.nobody}>
              {failure || t('uiCopy.hakunaRegisteredUserAliyepatikanaK7a5022')}
            </Text>
          ) : null}
          {results.map((person) => (
            <Person key={person.id} person={person} onChoose={() => counterpart.choose(person)} />
          ))}
        </>
      )}
    </View>
  );
}

type PersonProps = { person: RegisteredUser; selected?: boolean; onChoose?: () => void };

function Person({ person, selected = false, onChoose }: PersonProps) {
  const { t } = useContentConfig();
  const styles = useStyles();
  const name = sellerDisplayName(person);
  return (
    <Card
      selected={selected}
      onPress={onChoose}
      label={onChoose && `${t('uiCopy.chaguaK1745f1')}: ${name}`}
      style={styles.person}
    >
      <Avatar name={name} />
      <View style={styles.personTexts}>
        <Text numberOfLines={2} style={styles.name}>
          {name}
        </Text>
        <Text numberOfLines={2} style={styles.hint}>
          @{person.username} • {person.phone}
        </Text>
        <Text style={styles.trust}>
          {person.trustScore > 0 ? `★ ${person.trustScore} / 5` : t('uiCopy.newMemberKdec23e')}
        </Text>
      </View>
      {selected ? (
        <Text style={styles.check}>✓</Text>
      ) : (
        <Text style={styles.choose}>{t('uiCopy.chaguaK1745f1')}</Text>
      )}
    </Card>
  );
}

const useStyles = themedStyles(({ colors, radius, spacing, typography }) => ({
  field: { gap: spacing.xs },
  title: { fontSize: 14, fontWeight: '700', color: colors.text },
  search: { marginBottom: -18 },
  searching: { flexDirection: 'row', alignItems: 'center', gap: spacing.xs, minHeight: 40 },
  hint: { fontSize: typography.fontSize.xs, color: colors.textMuted },
  nobody: {
    padding: spacing.md,
    borderRadius: radius.md,
    backgroundColor: colors.surfaceAlt,
    fontSize: typography.fontSize.sm,
    color: colors.textSecondary,
  },
  person: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm, padding: spacing.sm },
  personTexts: { flex: 1, minWidth: 0, gap: 1 },
  name: { fontSize: typography.fontSize.md, fontWeight: '700', color: colors.text },
  trust: { fontSize: typography.fontSize.xs, fontWeight: '600', color: colors.textSecondary },
  check: { fontSize: 20, fontWeight: '900', color: colors.success },
  choose: { fontSize: typography.fontSize.sm, fontWeight: '800', color: colors.success },
  change: { alignSelf: 'flex-end', minHeight: 44, justifyContent: 'center', paddingHorizontal: spacing.xs },
  changeText: { fontSize: typography.fontSize.sm, fontWeight: '700', color: colors.success },
}));
