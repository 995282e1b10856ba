/*
 * Shows one of an agent's two place lists as a card that opens into an editor with removable tags,
 * a text field and a save button. The kind picks the texts here and the rules in `usePlaces`,
 * which holds the state and does the saving. Adding and removing change just the local list; the
 * service hears of it when the agent saves, and `onSaved` then hands the updated agent to the
 * owner.
 */
import { Pressable, Text, View } from 'react-native';

import type { DeliveryAgent } from '@/api/deliveries';
import AppButton from '@/components/AppButton';
import AppInput from '@/components/AppInput';
import Card from '@/components/Card';
import { localizedCopy } from '@/content/localizedCopy';
import { useContentConfig } from '@/providers/ContentConfigProvider';
import { themedStyles } from '@/theme/themedStyles';

import { usePlaces, type PlaceKind } from './usePlaces';

/**
 * Copy keys for each kind. `open` and `remove` are looked up with `localizedCopy`, the other keys
 * with `t`, so a new key has to exist where its reader looks. `as const` keeps the keys as literal
 * types. `longest` limits the characters in the text field, not the number of places, which is
 * `most` from the hook.
 */
const TEXTS = {
  areas: {
    title: 'delivery.agent.serviceAreasTitle',
    help: 'delivery.agent.serviceAreasHelp',
    placeholder: 'delivery.agent.serviceAreasPlaceholder',
    hint: 'delivery.agent.serviceAreasHint',
    save: 'delivery.agent.saveServiceAreas',
    open: 'agentPlaces.addArea',
    remove: 'agentPlaces.removeArea',
    longest: 1000,
  },
  destinations: {
    title: 'delivery.agent.destinationsTitle',
    help: 'delivery.agent.destinationsHelp',
    placeholder: 'delivery.agent.destinationsPlaceholder',
    hint: 'delivery.agent.destinationsHint',
    save: 'delivery.agent.saveDestinations',
    open: 'agentPlaces.addDestination',
    remove: 'agentPlaces.removeDestination',
    longest: 4000,
  },
} as const;

/**
 * The owner must pass the agent it gets from `onSaved` back in as `agent`. After a save the local
 * list is dropped and the places are read from this prop again, so an old agent would bring the
 * old list back.
 */
type PlacesEditorProps = {
  kind: PlaceKind;
  agent: DeliveryAgent;
  onSaved: (agent: DeliveryAgent) => void;
};

/** The places that decide whether sellers find an agent: a list to look at, and to change once it is opened. */
export default function PlacesEditor({ kind, agent, onSaved }: PlacesEditorProps) {
  const { t } = useContentConfig();
  const styles = useStyles();
  const texts = TEXTS[kind];
  // The hook belongs to the card and not to the opened part, so closing the editor keeps unsaved
  // changes and half-typed text. `places` already includes those changes, which means that the
  // count and the summary in the closed head show them before they are saved.
  const { open, toggle, places, most, full, typed, setTyped, saving, add, remove, save } = usePlaces(
    kind,
    agent,
    onSaved,
  );
  // Judged by the edited list: removing the last destination shows the warning at once, before any
  // save. An empty list of areas gets no warning here, because `save` refuses it instead.
  const missing = kind === 'destinations' && places.length === 0;

  // The head stays pressable during a save, while tags, field and add button are blocked so that
  // the list being sent does not change under the request. A full list blocks the field and the
  // add button too, but its tags still work: at 30/30, removing one gives 29/30 and opens the
  // field again. Tag keys contain the position, so two equal names would still have different
  // keys. The keyboard's done key calls `add` directly, past the disabled button, which is why
  // `add` checks for blank text itself.
  return (
    <Card>
      <Pressable
        accessibilityRole="button"
        accessibilityLabel={localizedCopy(texts.open)}
        aria-expanded={open}
        onPress={toggle}
        style={({ pressed }) => [styles.head, pressed && styles.pressed]}
      >
        <View style={styles.names}>
          <Text style={styles.title}>{t(texts.title)}</Text>
          {open || places.length === 0 ? null : (
            <Text numberOfLines={2} style={styles.summary}>
              {places.join(', ')}
            </Text>
          )}
        </View>
        <Text style={styles.count}>
          {places.length}/{most}
        </Text>
        <Text aria-hidden style={styles.sign}>
          {open ? '−' : '+'}
        </Text>
      </Pressable>
      {missing ? <Text style={styles.missing}>{t('delivery.agent.destinationsEmpty')}</Text> : null}
      {open ? (
        <View style={styles.editor}>
          <Text style={styles.summary}>{t(texts.help)}</Text>
          {places.length > 0 ? (
            <View style={styles.tags}>
              {places.map((place, position) => (
                <Pressable
                  key={`${position}:${place}`}
                  accessibilityRole="button"
                  accessibilityLabel={localizedCopy(texts.remove, { v0: place })}
                  disabled={saving}
                  onPress={() => remove(position)}
                  style={({ pressed }) => [styles.tag, (pressed || saving) && styles.pressed]}
                >
                  <Text style={styles.tagText}>{place} ×</Text>
                </Pressable>
              ))}
            </View>
          ) : null}
          <AppInput
            accessibilityLabel={t(texts.title)}
            placeholder={t(texts.placeholder)}
            helperText={t(texts.hint)}
            value={typed}
            maxLength={texts.longest}
            autoCapitalize="words"
            returnKeyType="done"
            submitBehavior="submit"
            editable={!saving && !full}
            onChangeText={setTyped}
            onSubmitEditing={add}
          />
          <AppButton
            title={t('delivery.agent.addServiceArea')}
            variant="secondary"
            size="sm"
            disabled={!typed.trim() || saving || full}
            onPress={add}
          />
          <AppButton title={t(texts.save)} loading={saving} onPress={save} />
        </View>
      ) : null}
    </Card>
  );
}

/**
 * `minWidth: 0` lets the names column shrink below the width of its text, so a long summary is cut
 * after two lines instead of pushing the count and the sign out of the row. The tags keep a
 * minimum height of 44 to stay easy to hit, as pressing one removes it.
 */
const useStyles = themedStyles(({ colors, radius, sizing, spacing, typography }) => ({
  head: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm, minHeight: sizing.touchTarget },
  pressed: { opacity: 0.6 },
  names: { flex: 1, minWidth: 0, gap: 2 },
  title: { fontSize: typography.fontSize.base, fontWeight: '800', color: colors.text },
  summary: {
    fontSize: typography.fontSize.sm,
    lineHeight: typography.lineHeight.sm,
    color: colors.textSecondary,
  },
  count: { fontSize: typography.fontSize.sm, fontWeight: '700', color: colors.textMuted },
  sign: { width: 28, textAlign: 'center', fontSize: 26, lineHeight: 30, color: colors.success },
  missing: {
    fontSize: typography.fontSize.sm,
    lineHeight: typography.lineHeight.sm,
    fontWeight: '600',
    color: colors.warning,
  },
  editor: { gap: spacing.sm },
  tags: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.xs },
  tag: {
    minHeight: 44,
    justifyContent: 'center',
    paddingHorizontal: spacing.sm,
    borderRadius: radius.pill,
    backgroundColor: colors.primarySoft,
  },
  tagText: { fontSize: typography.fontSize.sm, fontWeight: '700', color: colors.success },
}));
