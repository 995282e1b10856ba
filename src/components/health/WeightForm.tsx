/*
 * Records a weight, and a height where the profile has none, and hands the summary that the server
 * returns to the parent. What is typed stays in local state until saving, when it is parsed and
 * checked against a range; a refused figure is reported on its field and nothing is sent. The main
 * form and the height editor inside it share one `run`, under the keys 'measure' and 'height'. Any
 * running action disables the buttons of both, but only the one whose key matches shows itself as
 * saving.
 */
import { useState } from 'react';
import { View } from 'react-native';

import {
  saveWeightToday,
  updateHealthProfile,
  type HealthSummary,
  type HealthWriteResult,
} from '@/api/health';
import AppButton from '@/components/AppButton';
import AppInput, { type AppInputProps } from '@/components/AppInput';
import ButtonRow from '@/components/ButtonRow';
import { localizedCopy, type CopyKey } from '@/content/localizedCopy';
import { tellFailure } from '@/hooks/tell';
import type { useAction } from '@/hooks/useAction';
import { useFieldFocus } from '@/hooks/useFieldFocus';
import { showAlert } from '@/platform/alerts';
import { useContentConfig } from '@/providers/ContentConfigProvider';
import { isPregnancyWeight, typedMeasure } from '@/rules/weightGuidance';
import { themedStyles } from '@/theme/themedStyles';

import HealthCard from './HealthCard';
import HealthSectionTitle from './HealthSectionTitle';
import LabelledValue from './LabelledValue';

/**
 * `busy` and `run` belong to the parent, so another action that it starts through the same pair
 * blocks these buttons too.
 */
type WeightFormProps = Pick<ReturnType<typeof useAction>, 'busy' | 'run'> & {
  summary: HealthSummary;
  /**
   * The parent must pass the new summary back down as `summary`: the form reads the saved height
   * from there, and with an old one it would go on asking for it.
   */
  setSummary: (summary: HealthSummary) => void;
};

/**
 * Spread first in each field, so a prop written after it wins.
 */
const DECIMAL: AppInputProps = { keyboardType: 'decimal-pad', autoComplete: 'off' };

/**
 * Centimetres, both ends included: a parsed 100 or 250 passes, 99 gives null.
 */
const readHeight = (typed: string) => measureWithin(typed, 100, 250);
/**
 * Kilograms, both ends included: a parsed 20 passes, 19.9 gives null.
 */
const readWeight = (typed: string) => measureWithin(typed, 20, 400);

/**
 * Null stands both for text that could not be read and for a figure out of range. As both lower
 * limits lie above zero, an accepted figure is never 0, which is why the callers can test with a
 * plain `!`.
 */
function measureWithin(typed: string, least: number, most: number): number | null {
  const value = typedMeasure(typed);
  return value !== null && value >= least && value <= most ? value : null;
}

/** What a new figure does to the BMI, which stays out of a pregnancy and the weeks after it. */
const ofBmi = (summary: HealthSummary, words: CopyKey) =>
  isPregnancyWeight(summary) ? '' : localizedCopy(words);

/** Takes the weight of the day; the first time also the height, which is remembered and can be changed. */
export default function WeightForm({ summary, setSummary, busy, run }: WeightFormProps) {
  const { t } = useContentConfig();
  const styles = useStyles();
  const focus = useFieldFocus<'height' | 'weight'>();
  const [typedHeight, setTypedHeight] = useState('');
  const [typedWeight, setTypedWeight] = useState('');
  const { heightCm } = summary.profile;
  const { currentWeightKg } = summary.weightInsights;
  // Locks the fields only while this form saves; the button below looks at any `busy`.
  const saving = busy === 'measure';
  // Without a height there was no BMI yet, so the first-use wording applies, except where
  // `isPregnancyWeight` keeps the BMI out.
  const firstBmi = !heightCm && !isPregnancyWeight(summary);

  function save() {
    // A saved height goes before a typed one, since its field shows only while there is none. The
    // height is checked first, so with both figures wrong only the height is refused.
    const height = heightCm ?? readHeight(typedHeight);
    if (!height) return focus.refuse('height', 'lit.9509baa7e8', 'lit.65d3186246');
    const weight = readWeight(typedWeight);
    if (!weight) return focus.refuse('weight', 'lit.2decb2c736', 'lit.185424d3d3');
    void run(
      'measure',
      async () => {
        // The height is awaited before the weight is sent, so a failure here ends the save with no
        // weight written. If only the weight fails, `setSummary` is not reached, and the next try
        // sends the height again unless the parent has renewed the summary meanwhile.
        if (!heightCm) await updateHealthProfile({ heightCm: height });
        const saved: HealthWriteResult = await saveWeightToday(weight);
        // Reached only when the writes have succeeded; after a failure the typed figures stay in
        // their fields for another try.
        setSummary(saved.summary);
        setTypedWeight('');
        setTypedHeight('');
        const outcome = saved.idempotent
          ? localizedCopy('res.38c4f9b52a20')
          : ofBmi(saved.summary, 'lang.health.bmi.progressUpdated');
        // The alert is handed back as a function, not shown here, which leaves the moment to
        // `run`.
        return () => showAlert(localizedCopy('lit.a88a10163a'), outcome);
      },
      tellFailure('lit.51f85bb706', 'deep.7b9d52092277'),
    );
  }

  // The placeholder of the weight is the current weight, or 82 without one. It is only a hint:
  // `save` reads what was typed, never the placeholder.
  return (
    <>
      <HealthSectionTitle>
        {localizedCopy(firstBmi ? 'lang.health.bmi.firstUse' : 'res.150e355a45bb')}
      </HealthSectionTitle>
      <HealthCard style={styles.form}>
        {heightCm ? (
          <LabelledValue
            label={t('health.copy.kuzitoUliopita09fd0eab')}
            value={currentWeightKg ? `${currentWeightKg} kg` : localizedCopy('lit.8f318bb7cb')}
          />
        ) : (
          <AppInput
            {...DECIMAL}
            ref={focus.of('height')}
            label={t('health.copy.kurefuWakoCm24232594')}
            placeholder="170"
            maxLength={5}
            value={typedHeight}
            editable={!saving}
            onChangeText={setTypedHeight}
          />
        )}
        <AppInput
          {...DECIMAL}
          ref={focus.of('weight')}
          label={localizedCopy(heightCm ? 'lit.d0eab778fc' : 'lit.15da6d6e24')}
          placeholder={String(currentWeightKg ?? 82)}
          maxLength={6}
          value={typedWeight}
          editable={!saving}
          onChangeText={setTypedWeight}
        />
        <AppButton
          title={localizedCopy(saving ? 'manual.saving' : firstBmi ? 'lit.6c95c37337' : 'lit.508156a39b')}
          loading={saving}
          disabled={busy !== null}
          onPress={save}
        />
        {heightCm ? <SavedHeight heightCm={heightCm} setSummary={setSummary} busy={busy} run={run} /> : null}
      </HealthCard>
    </>
  );
}

type SavedHeightProps = Omit<WeightFormProps, 'summary'> & { heightCm: number };

/**
 * Shows the saved height, or an editor for it. One state holds both the mode and the text:
 * pressing change turns null into "170" for a height of 170, and cancelling sets null again.
 */
function SavedHeight({ heightCm, setSummary, busy, run }: SavedHeightProps) {
  const { t } = useContentConfig();
  const styles = useStyles();
  const focus = useFieldFocus<'height'>();
  /** Null while the height only shows. */
  const [typed, setTyped] = useState<string | null>(null);
  const saving = busy === 'height';

  function save() {
    const height = readHeight(typed ?? '');
    if (!height) return focus.refuse('height', 'lit.9509baa7e8', 'lit.65d3186246');
    // The same height typed again closes the editor without a request or an alert.
    if (height === heightCm) return setTyped(null);
    void run(
      'height',
      async () => {
        // This call returns the summary itself, whereas saving a weight returns it inside a
        // result. The BMI wording is chosen from the new summary, as the editor closes.
        const changed = await updateHealthProfile({ heightCm: height });
        setSummary(changed);
        setTyped(null);
        return () => showAlert(localizedCopy('lit.8963aa27a8'), ofBmi(changed, 'lit.9267e9f4c3'));
      },
      tellFailure('lit.ce97342871', 'deep.7b9d52092277'),
    );
  }

  // Compared with null and not tested for emptiness: a field that has been cleared holds '' and
  // must stay open.
  if (typed === null) {
    return (
      <View style={styles.height}>
        <LabelledValue
          label={t('health.copy.kurefuUliokumbukwae2587a0b')}
          value={`${heightCm} ${t('health.copy.kcmbb1a6535')}`}
        />
        <AppButton
          size="sm"
          variant="secondary"
          title={t('health.weight.changeHeightButton')}
          disabled={busy !== null}
          onPress={() => setTyped(String(heightCm))}
        />
      </View>
    );
  }
  return (
    <View style={styles.editor}>
      <AppInput
        {...DECIMAL}
        autoFocus
        ref={focus.of('height')}
        label={t('health.weight.editHeightLabel')}
        placeholder={String(heightCm)}
        maxLength={5}
        value={typed}
        editable={!saving}
        onChangeText={setTyped}
      />
      <ButtonRow>
        <AppButton
          size="sm"
          variant="secondary"
          title={t('common.actions.cancel')}
          disabled={busy !== null}
          onPress={() => setTyped(null)}
        />
        <AppButton
          size="sm"
          title={localizedCopy(saving ? 'manual.saving' : 'lit.f86ae5f0d0')}
          loading={saving}
          disabled={busy !== null}
          onPress={save}
        />
      </ButtonRow>
    </View>
  );
}

const useStyles = themedStyles(({ spacing }) => ({
  form: { gap: spacing.sm },
  height: { gap: spacing.xs },
  editor: { gap: spacing.sm, paddingTop: spacing.xs },
}));
