/*
 * Lets the user find and choose the other party of a transaction, or shows the one already chosen.
 * The search text, the results and the selection belong to the counterpart object that the caller
 * passes in; this code only renders them and calls its type, choose and change. Choosing a result
 * swaps the input and its list for a folded row, and change leads back. Small helpers build the
 * handle, shop and trust texts, which serve both as visible lines and as one joined label.
 */
import { Text, View } from 'react-native';

import type { RegisteredUser } from '@/api/registeredUsers';
import Avatar from '@/components/Avatar';
import Card from '@/components/Card';
import ChosenRow from '@/components/ChosenRow';
import InputField from '@/components/InputField';
import Revealed from '@/components/Revealed';
import Spinner from '@/components/Spinner';
import { localizedCopy } from '@/content/localizedCopy';
import type { FieldRef } from '@/hooks/useFieldFocus';
import { useContentConfig } from '@/providers/ContentConfigProvider';
import { themedStyles } from '@/theme/themedStyles';

import { useBuyerPays } from './useBuyerPays';
import { sellerDisplayName, type useCounterpart } from './useCounterpart';

type CounterpartFieldProps = {
  ref?: FieldRef;
  title: string;
  /** The other party comes with the order and cannot be exchanged. */
  fixed: boolean;
  /**
   * The caller runs the hook and hands over its whole result, so the caller can read the same
   * selection that this field shows.
   */
  counterpart: ReturnType<typeof useCounterpart>;
};

export default function CounterpartField({ ref, title, fixed, counterpart }: CounterpartFieldProps) {
  const { t } = useContentConfig();
  const styles = useStyles();
  const { text, selected, results, searching, failure, nobodyFound, isOwnNumber } = counterpart;
  const buyerPays = useBuyerPays();
  // Built only when the message is rendered. A user who enters their own number gets the buyerPays
  // text; otherwise the text says that nobody was found and adds the registersFirst copy.
  const nobody = () =>
    isOwnNumber
      ? buyerPays
      : `${t('uiCopy.hakunaRegisteredUserAliyepatikanaK7a5022')} ${localizedCopy('transaction.registersFirst')}`;

  // A selected person hides the input, the spinner and the results together. When fixed, the
  // chosen row gets no change handler and the input is read-only. The message about nobody being
  // found is then left out too, as the user could not type another name, while a failure is still
  // shown and takes precedence over it.
  return (
    <View style={styles.field}>
      <Text style={styles.title}>{title}</Text>
      {selected ? (
        <ChosenRow
          icon={<Avatar name={sellerDisplayName(selected)} />}
          title={sellerDisplayName(selected)}
          label={labelOf(selected, t)}
          changeLabel={t('uiCopy.badiliMuuzajiKa04aa0')}
          onChange={fixed ? undefined : counterpart.change}
        >
          <About person={selected} />
        </ChosenRow>
      ) : (
        <>
          <InputField
            ref={ref}
            placeholder={t('uiCopy.andikaJinaLakeAuNambaYaSimuK7ee84a')}
            value={text}
            editable={!fixed}
            onChangeText={counterpart.type}
          />
          {searching ? (
            <View style={styles.searching}>
              <Spinner />
              <Text style={styles.hint}>{t('uiCopy.inatafutaAnayefananaK5dfc93')}</Text>
            </View>
          ) : null}
          {failure || (nobodyFound && !fixed) ? (
            // It would stand behind the keyboard.
            <Revealed when>
              <Text accessibilityLiveRegion="polite" style={styles.nobody}>
                {failure || nobody()}
              </Text>
            </Revealed>
          ) : null}
          <View accessibilityLiveRegion="polite">
            <Revealed when={results.length} toEnd style={styles.results}>
              {results.map((person) => (
                <Person key={person.id} person={person} onChoose={() => counterpart.choose(person)} />
              ))}
            </Revealed>
          </View>
        </>
      )}
    </View>
  );
}

/**
 * One search result. The entire card is the press target, so the word for choosing at its end is
 * plain text without a handler of its own.
 */
function Person({ person, onChoose }: { person: RegisteredUser; onChoose: () => void }) {
  const { t } = useContentConfig();
  const styles = useStyles();
  const name = sellerDisplayName(person);
  // The card's label puts the choose word before the joined facts, so the same details that tell
  // people apart on the screen are in the label as well.
  return (
    <Card
      onPress={onChoose}
      label={`${t('uiCopy.chaguaK1745f1')}: ${labelOf(person, t)}`}
      style={styles.person}
    >
      <Avatar name={name} />
      <View style={styles.personTexts}>
        <Text numberOfLines={2} style={styles.name}>
          {name}
        </Text>
        <About person={person} />
      </View>
      <Text style={styles.choose}>{t('uiCopy.chaguaK1745f1')}</Text>
    </Card>
  );
}

/** The shop comes after the number: a name can be any text, and could end like a shop. */
function About({ person }: { person: RegisteredUser }) {
  const { t } = useContentConfig();
  const styles = useStyles();
  // Without a shop name this is falsy, and the line is left out instead of leaving an empty gap.
  const shop = shopOf(person, t);
  return (
    <>
      <Text numberOfLines={2} style={styles.hint}>
        {handleOf(person)}
      </Text>
      {shop ? (
        <Text numberOfLines={2} style={styles.fact}>
          {shop}
        </Text>
      ) : null}
      <Text style={styles.fact}>{trustOf(person, t)}</Text>
    </>
  );
}

/** People of one name differ in these. */
const handleOf = ({ username, phone }: RegisteredUser) => `@${username} • ${phone}`;

/**
 * Taken from the hook's return type, so the helpers below follow any change to t. They get t as a
 * parameter because they are plain functions and cannot call the hook themselves.
 */
type Translate = ReturnType<typeof useContentConfig>['t'];

/**
 * A missing or empty shop name is returned as it is, without the prefix; both users of this value
 * drop it.
 */
const shopOf = ({ shopName }: RegisteredUser, t: Translate) =>
  shopName && `${t('uiCopy.dukaKcc7370')}: ${shopName}`;

/**
 * A score of 4 gives "★ 4 / 5". A score of 0 is shown as a new member rather than as the worst
 * possible rating.
 */
const trustOf = ({ trustScore }: RegisteredUser, t: Translate) =>
  trustScore > 0 ? `★ ${trustScore} / 5` : t('uiCopy.newMemberKdec23e');

/**
 * Joins the facts in the order in which they appear on the screen. The filter drops the shop where
 * there is none, so such a person gets three parts and two commas, with no empty part between
 * them.
 */
const labelOf = (person: RegisteredUser, t: Translate) =>
  [sellerDisplayName(person), handleOf(person), shopOf(person, t), trustOf(person, t)]
    .filter(Boolean)
    .join(', ');

/**
 * In personTexts, flex 1 takes the width left between the avatar and the choose word, and minWidth
 * 0 lets it shrink below its content, so a long name is cut after two lines instead of pushing
 * that word out of the card.
 */
const useStyles = themedStyles(({ colors, radius, spacing, typography }) => ({
  field: { gap: spacing.xs },
  title: { fontSize: 14, fontWeight: '700', color: colors.text },
  results: { gap: spacing.xs },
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
  fact: { fontSize: typography.fontSize.xs, fontWeight: '600', color: colors.textSecondary },
  choose: { fontSize: typography.fontSize.sm, fontWeight: '800', color: colors.success },
}));
