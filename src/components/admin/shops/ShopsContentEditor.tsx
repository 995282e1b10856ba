/*
 * Lets an administrator read, edit and save the short texts about the shops. The stored texts come
 * from one query, and what is typed lies over them in a separate partial record, so an untouched
 * field shows the stored text. Saving trims every field, stops at the first empty one and moves to
 * its input, and otherwise sends the result of comparing the stored texts with the trimmed ones.
 * The server's answer becomes the query's data, after which the typed layer is cut down to what
 * came later.
 */
import { useState } from 'react';
import { Text } from 'react-native';

import { adminGetShopsContent, adminUpdateShopsContent } from '@/api/adminShops';
import type { AppHeaderProps } from '@/components/AppHeader';
import AppInput from '@/components/AppInput';
import ContinueButton from '@/components/ContinueButton';
import LoadState from '@/components/LoadState';
import Screen from '@/components/Screen';
import Skeleton from '@/components/Skeleton';
import { localizedCopy } from '@/content/localizedCopy';
import type { ShopsContent } from '@/content/shopsTexts';
import { tell, tellFailure } from '@/hooks/tell';
import { useAction } from '@/hooks/useAction';
import { useFieldFocus } from '@/hooks/useFieldFocus';
import { useScreenQuery } from '@/hooks/useScreenQuery';
import { changedSince } from '@/rules/records';
import { themedStyles } from '@/theme/themedStyles';

/**
 * The keys double as the list of inputs: their order is the order on screen and the order in which
 * empty fields are looked for. The cast below is unchecked, so a key that is not in ShopsContent
 * would compile there and fail at the trim in save.
 */
const LIMITS = { dashboardButtonLabel: 40, screenTitle: 60, disabledDialogTitle: 80, disabledMessage: 240 };
const FIELDS = Object.keys(LIMITS) as (keyof ShopsContent)[];

/** The words with which the app introduces the shops, or says that they are off. */
export default function ShopsContentEditor({ header }: { header: AppHeaderProps }) {
  const styles = useStyles();
  const { busy, run } = useAction();
  const focus = useFieldFocus<keyof ShopsContent>();
  const { data, setData, ...reading } = useScreenQuery({
    queryKey: ['adminShopsContent'],
    queryFn: adminGetShopsContent,
  });
  // A field appears here once it has been typed in; until then its value comes from the query.
  const [typed, setTyped] = useState<Partial<ShopsContent>>({});

  // Saving before the texts were read would write over them.
  if (!data) {
    return (
      <Screen header={header}>
        <LoadState {...reading} skeleton={<Skeleton shape="facts" />} />
      </Screen>
    );
  }
  // Typed text wins even when it is empty: a stored title "Shops" under a typed "" shows an empty
  // input, not the old title.
  const texts = { ...data, ...typed };

  function save() {
    // Trimming comes before the check for emptiness, so a field of three spaces is refused like a
    // blank one.
    const trimmed = Object.fromEntries(FIELDS.map((field) => [field, texts[field].trim()])) as ShopsContent;
    const empty = FIELDS.find((field) => !trimmed[field]);
    if (empty) return focus.refuse(empty, 'adminShops.content.heading', 'adminShops.content.incomplete');
    void run(
      'save',
      async () => {
        // The fallback is for the type checker, which does not carry the early return above into a
        // hoisted function.
        setData(await adminUpdateShopsContent(changedSince(data ?? {}, trimmed)));
        // Here typed is the record as it was when save was pressed and now is the current one.
        // Comparing the two, instead of clearing, keeps words that were typed while the request
        // ran.
        setTyped((now) => changedSince(typed, now));
        return () => tell('lit.95477f7e6f', 'adminShops.content.saved');
      },
      tellFailure('adminShops.content.heading', 'adminShops.content.notSaved'),
    );
  }

  return (
    <Screen
      header={header}
      refresh={{ refreshing: reading.refreshing, onRefresh: reading.reload }}
      footer={
        <ContinueButton
          title={localizedCopy('adminShops.content.save')}
          loading={busy !== null}
          onPress={save}
        />
      }
    >
      <Text accessibilityRole="header" style={styles.title}>
        {localizedCopy('adminShops.content.heading')}
      </Text>
      <Text style={styles.help}>{localizedCopy('adminShops.content.help')}</Text>
      {FIELDS.map((field) => (
        <AppInput
          key={field}
          ref={focus.of(field)}
          label={localizedCopy(`adminShops.content.${field}`)}
          maxLength={LIMITS[field]}
          multiline={field === 'disabledMessage'}
          autoCapitalize={field === 'dashboardButtonLabel' ? 'characters' : undefined}
          value={texts[field]}
          onChangeText={(text) => setTyped((before) => ({ ...before, [field]: text }))}
        />
      ))}
    </Screen>
  );
}

const useStyles = themedStyles(({ colors, typography }) => ({
  title: { fontSize: typography.fontSize.lg, fontWeight: '800', color: colors.text },
  help: {
    fontSize: typography.fontSize.sm,
    lineHeight: typography.lineHeight.sm,
    color: colors.textSecondary,
  },
}));
