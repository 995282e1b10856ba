/*
 * Lets the seller choose how a digital product is delivered, supply the goods for that method, and
 * set instructions, download limit and update policy. Values live in the editor's form: fields
 * send partial changes, and form.deliveryMethod decides what Goods shows. The seller settings may
 * still be loading or have failed; the step then puts a notice on top and stays usable. The button
 * passes on to continueDigital.
 */
import { Text } from 'react-native';

import AppButton from '@/components/AppButton';
import AppInput from '@/components/AppInput';
import Card from '@/components/Card';
import { ChoiceField } from '@/components/FormKit';
import { localizedCopy } from '@/content/localizedCopy';
import { messageOf } from '@/hooks/useAction';
import { useContentConfig } from '@/providers/ContentConfigProvider';
import { themedStyles } from '@/theme/themedStyles';

import type { ProductEditor } from './useProductEditor';
import { useProductPickers } from './useProductPickers';

/**
 * The keys are the values stored in form.deliveryMethod, and their order is the order of the
 * choices. The texts are copy keys, translated only at rendering.
 */
export const METHODS = {
  FILE: 'digitalProducts.seller.fileOption',
  PRIVATE_LINK: 'digitalProducts.seller.linkOption',
  ACCESS_CODE: 'digitalProducts.seller.codeOption',
} as const;

/**
 * The same texts name the policies in the note about earlier buyers, so that note and the choice
 * below it use the same words.
 */
const POLICIES = {
  PURCHASED_VERSION_ONLY: 'digitalProducts.seller.purchasedVersionOption',
  LATEST_VERSION: 'digitalProducts.seller.latestVersionOption',
} as const;

/**
 * Turns a table into choices in the order of its keys: POLICIES gives PURCHASED_VERSION_ONLY
 * first, then LATEST_VERSION, each with its translated label. The cast is needed because
 * Object.keys is typed as returning plain strings.
 */
const optionsOf = <Value extends string, Key>(texts: Record<Value, Key>, t: (key: Key) => string) =>
  (Object.keys(texts) as Value[]).map((value) => ({ value, label: t(texts[value]) }));

/** How buyers get what needs no parcel. */
export default function DigitalStep({ editor }: { editor: ProductEditor }) {
  const { t } = useContentConfig();
  const styles = useStyles();
  // When locked is set, the delivery method is shown as text instead of a choice, so it cannot be
  // changed from this step; the goods and the other fields stay editable.
  const { form, change, editing, locked, settings, stats, continueDigital } = editor;
  // Undefined until settings have arrived, and then no method is filtered out. With ['FILE',
  // 'ACCESS_CODE'] the link option disappears. The filter touches only the options: a method
  // already in the form is not changed by it.
  const allowed = settings.data?.allowedDeliveryMethods;
  // The note about earlier buyers appears only for an existing product, and not for access codes.
  // The download limit is kept as text with all but digits removed: "1,000" becomes "1000", and an
  // emptied field stays an empty string.
  return (
    <>
      <Text style={styles.title}>{t('digitalProducts.seller.title')}</Text>
      {settings.data ? null : <SettingsMissing editor={editor} />}
      {locked ? (
        <Text style={styles.value}>
          {`${t('digitalProducts.seller.deliveryMethodLabel')}: ${t(METHODS[form.deliveryMethod])}`}
        </Text>
      ) : (
        <>
          <Text style={styles.text}>{t('digitalProducts.seller.deliverySelectionHint')}</Text>
          <ChoiceField
            label={t('digitalProducts.seller.deliveryMethodLabel')}
            options={optionsOf(METHODS, t).filter(({ value }) => !allowed || allowed.includes(value))}
            value={form.deliveryMethod}
            onChange={(deliveryMethod) => change({ deliveryMethod })}
          />
        </>
      )}
      <Goods editor={editor} />
      {editing && form.deliveryMethod !== 'ACCESS_CODE' ? (
        <Text style={styles.text}>
          {localizedCopy('digital.earlierBuyers', {
            kept: t(POLICIES.PURCHASED_VERSION_ONLY),
            renewed: t(POLICIES.LATEST_VERSION),
          })}
        </Text>
      ) : null}
      <AppInput
        label={t('digitalProducts.seller.instructionsLabel')}
        multiline
        numberOfLines={3}
        value={form.customerInstructions}
        onChangeText={(customerInstructions) => change({ customerInstructions })}
      />
      <AppInput
        label={t('digitalProducts.seller.downloadLimitLabel')}
        helperText={localizedCopy('digital.phones')}
        keyboardType="number-pad"
        value={form.downloadLimit}
        onChangeText={(typed) => change({ downloadLimit: typed.replace(/\D/g, '') })}
      />
      <ChoiceField
        label={t('digitalProducts.seller.updatePolicyLabel')}
        options={optionsOf(POLICIES, t)}
        value={form.updatePolicy}
        onChange={(updatePolicy) => change({ updatePolicy })}
      />
      {stats ? (
        <Text style={styles.text}>
          {t('digitalProducts.seller.salesStats', {
            sold: stats.soldQuantity,
            delivered: stats.delivered,
            failed: stats.failed,
            disputed: stats.disputed,
          })}
        </Text>
      ) : null}
      <AppButton title={t('common.actions.continue')} onPress={continueDigital} />
    </>
  );
}

/**
 * Stands in while there are no settings, with a waiting text or else the reason of the failure and
 * a way to retry.
 */
function SettingsMissing({ editor: { settings } }: { editor: ProductEditor }) {
  const { t } = useContentConfig();
  const styles = useStyles();
  // Counts a reload as well as the first load, so the retry button goes away while a retry is
  // running and cannot be pressed twice.
  const waiting = settings.loading || settings.refreshing;
  return (
    <Card>
      <Text style={styles.text}>
        {waiting
          ? localizedCopy('lit.c354510c91')
          : messageOf(settings.error) || localizedCopy('lit.ea7f67a01a')}
      </Text>
      {waiting ? null : (
        <AppButton
          title={t('common.actions.retry')}
          variant="secondary"
          size="sm"
          onPress={settings.reload}
        />
      )}
    </Card>
  );
}

/** The file, the link or the codes themselves. */
function Goods({ editor }: { editor: ProductEditor }) {
  const { t } = useContentConfig();
  const styles = useStyles();
  const { form, change, editing, fileName, settings, saving } = editor;
  // Has to stay above the returns below: the delivery method can change between renders, and hooks
  // must run in the same order each time.
  const { picking, chooseFile, importCodes } = useProductPickers(editor);

  // Capitals are switched off for the link, as the path of an address can depend on case. The hint
  // about editing shows only for an existing product.
  if (form.deliveryMethod === 'PRIVATE_LINK') {
    return (
      <AppInput
        label={t('digitalProducts.seller.privateLinkLabel')}
        helperText={editing ? t('digitalProducts.seller.linkEditHint') : undefined}
        autoCapitalize="none"
        keyboardType="url"
        value={form.privateLink}
        onChangeText={(privateLink) => change({ privateLink })}
      />
    );
  }
  // The codes are typed or imported as one text. The counts come from the product being edited and
  // not from that text, so a new product shows 0 for all three however many codes are typed.
  if (form.deliveryMethod === 'ACCESS_CODE') {
    return (
      <>
        <AppInput
          label={t('digitalProducts.seller.codesLabel')}
          helperText={t('digitalProducts.seller.inventoryCounts', {
            total: editing?.digitalTotalCodeCount ?? 0,
            available: editing?.digitalAvailableCodeCount ?? 0,
            assigned: editing?.digitalAssignedCodeCount ?? 0,
          })}
          multiline
          numberOfLines={5}
          autoCapitalize="characters"
          value={form.accessCodesText}
          onChangeText={(accessCodesText) => change({ accessCodesText })}
        />
        <AppButton
          title={t('digitalProducts.seller.importCodesButton')}
          variant="secondary"
          disabled={saving || picking}
          onPress={importCodes}
        />
      </>
    );
  }
  // Converts bytes to whole units of 1024 × 1024 for the text: 26214400 becomes 25, and 1500000,
  // about 1.43, becomes 1. Without settings the result is 0, but the sentence that uses it is then
  // left out.
  const size = Math.round((settings.data?.maximumUploadBytes ?? 0) / 1_048_576);
  // Reached for whatever is neither a link nor a code. The button offers to replace the file once
  // form.digitalFile is set, and is disabled during a save or an open picker so that the two do
  // not overlap.
  return (
    <>
      <AppButton
        title={t(
          form.digitalFile
            ? 'digitalProducts.seller.replaceFileButton'
            : 'digitalProducts.seller.pickFileButton',
        )}
        variant="secondary"
        disabled={saving || picking}
        onPress={chooseFile}
      />
      <Text style={styles.value}>{fileName}</Text>
      <Text style={styles.text}>
        {settings.data ? `${t('digitalProducts.seller.fileLimits', { size })} ` : null}
        {localizedCopy('digital.fileTypes')}
      </Text>
    </>
  );
}

const useStyles = themedStyles(({ colors, typography }) => ({
  title: { fontSize: typography.fontSize.md, fontWeight: typography.fontWeight.bold, color: colors.text },
  value: { fontSize: typography.fontSize.sm, fontWeight: typography.fontWeight.bold, color: colors.text },
  text: {
    fontSize: typography.fontSize.sm,
    lineHeight: typography.lineHeight.sm,
    color: colors.textSecondary,
  },
}));
