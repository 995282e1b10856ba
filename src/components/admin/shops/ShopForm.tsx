/*
 * Draws the form for adding or editing a shop, with all values held by the desk from useShopsDesk.
 * Fields read from form and hand change an object with just the edited field, while the logo
 * travels separately through logo and pickLogo. Whether editing holds a shop decides more than the
 * titles: store type and owner can be entered for a new shop but are only displayed for an
 * existing one. Saving and resetting are done by the desk.
 */
import { Text, View } from 'react-native';

import AppButton from '@/components/AppButton';
import AppInput from '@/components/AppInput';
import CachedImage from '@/components/CachedImage';
import { ChoiceField, FormHeading, SectionCard, ToggleField } from '@/components/FormKit';
import { localizedCopy } from '@/content/localizedCopy';
import { useContentConfig } from '@/providers/ContentConfigProvider';
import { LONGEST } from '@/rules/longestTexts';
import { themedStyles } from '@/theme/themedStyles';

import OwnerInput from './OwnerInput';
import { ownerOf, type useShopsDesk } from './useShopsDesk';

/**
 * The order here is the order of the choices on screen. The const assertion keeps the literal
 * values, which the copy key built from each state relies on for type checking; a fifth state
 * needs its own rent text.
 */
const RENT_STATES = ['trial', 'active', 'expired', 'suspended'] as const;

/** Adds a shop, or changes what its owner and its buyers see of it. */
export default function ShopForm({ desk }: { desk: ReturnType<typeof useShopsDesk> }) {
  const { t } = useContentConfig();
  const styles = useStyles();
  // The logo is not a form field: it is an image address or nothing. If set, it is previewed and
  // the button offers to change it; if not, the preview is left out and the button offers to
  // choose one.
  const { form, change, editing, reset, focus, busy, save, logo, pickLogo } = desk;
  // Covers each action of the desk, not just saving. It removes cancel and disables the toggles,
  // the logo button and the save button, but the spinner on save needs busy to be 'save'.
  const waits = busy !== null;
  // In edit mode the store type and owner are read from editing, not from form, so they show what
  // is stored whatever the form holds. The policy reason is asked for only when an existing shop
  // is inactive: switching the shop off brings the field up, and switching it on hides it without
  // clearing the typed reason here. The rent date is trimmed at each change, so " 2030-01-05" is
  // kept as "2030-01-05", but its format is not checked at this point. Missing fields do not
  // disable the save button; only a running action does.
  return (
    <SectionCard>
      <FormHeading
        title={localizedCopy(editing ? 'adminShops.shops.edit' : 'adminShops.shops.add')}
        onCancel={editing && !waits ? reset : undefined}
      />
      <AppInput
        ref={focus.of('name')}
        label={t('uiCopy.jinaLaDukaK85a420')}
        autoCapitalize="words"
        maxLength={LONGEST.shop.name}
        value={form.name}
        onChangeText={(name) => change({ name })}
      />
      <AppInput
        ref={focus.of('description')}
        label={t('uiCopy.maelezoK918148')}
        multiline
        maxLength={LONGEST.shop.description}
        value={form.description}
        onChangeText={(description) => change({ description })}
      />
      <AppInput
        ref={focus.of('phone')}
        label={t('uiCopy.nambaYaSimuK9511a0')}
        placeholder="+2557XXXXXXXX"
        keyboardType="phone-pad"
        value={form.phone}
        onChangeText={(phone) => change({ phone })}
      />
      <AppInput
        ref={focus.of('location')}
        label={t('uiCopy.eneoKb20842')}
        autoCapitalize="words"
        value={form.location}
        onChangeText={(location) => change({ location })}
      />
      {editing ? (
        <View style={styles.locked}>
          <Text style={styles.label}>{localizedCopy('lit.5bcd552316')}</Text>
          <Text style={styles.value}>
            {localizedCopy(editing.storeType === 'WHOLESALE' ? 'lit.937bc3baab' : 'lit.bf3bf71d55')}
          </Text>
          <Text style={styles.help}>{localizedCopy('adminShops.shops.typeLocked')}</Text>
        </View>
      ) : (
        <ChoiceField
          label={localizedCopy('lit.5bcd552316')}
          options={[
            { value: 'RETAIL', label: localizedCopy('manual.retail') },
            { value: 'WHOLESALE', label: localizedCopy('manual.wholesale') },
          ]}
          value={form.storeType}
          onChange={(storeType) => change({ storeType })}
        />
      )}
      {editing ? (
        <AppInput
          label={localizedCopy('adminShops.shops.owner')}
          helperText={localizedCopy('adminShops.shops.ownerLocked')}
          editable={false}
          value={ownerOf(editing)}
        />
      ) : (
        <OwnerInput
          ref={focus.of('ownerUserId')}
          label={localizedCopy('adminShops.shops.ownerOptional')}
          helperText={localizedCopy('adminShops.shops.ownerNote')}
          value={form.ownerUserId}
          onChangeText={(ownerUserId) => change({ ownerUserId })}
        />
      )}
      <AppInput
        ref={focus.of('rentDate')}
        label={localizedCopy('adminShops.shops.rentUntil')}
        placeholder="YYYY-MM-DD"
        autoCapitalize="none"
        value={form.rentDate}
        onChangeText={(typed) => change({ rentDate: typed.trim() })}
      />
      <ChoiceField
        label={localizedCopy('adminShops.shops.rentStatus')}
        options={RENT_STATES.map((value) => ({
          value,
          label: localizedCopy(`adminShops.shops.rent.${value}`),
        }))}
        value={form.rentStatus}
        onChange={(rentStatus) => change({ rentStatus })}
      />
      <ToggleField
        title={localizedCopy('adminShops.shops.active')}
        // A new shop may begin closed, which needs no reason.
        subtitle={editing ? localizedCopy('adminShops.shops.activeHelp') : undefined}
        value={form.isActive}
        disabled={waits}
        onChange={(isActive) => change({ isActive })}
      />
      {editing && !form.isActive ? (
        <AppInput
          ref={focus.of('policyReason')}
          label={localizedCopy('adminShops.shops.policyReason')}
          helperText={localizedCopy('adminShops.shops.policyReasonHelp')}
          multiline
          maxLength={500}
          value={form.policyReason}
          onChangeText={(policyReason) => change({ policyReason })}
        />
      ) : null}
      <ToggleField
        title={localizedCopy('adminShops.shops.verified')}
        value={form.isVerified}
        disabled={waits}
        onChange={(isVerified) => change({ isVerified })}
      />
      <ToggleField
        title={localizedCopy('adminShops.shops.rentExempt')}
        subtitle={localizedCopy('adminShops.shops.rentExemptHelp')}
        value={form.rentExempt}
        disabled={waits}
        onChange={(rentExempt) => change({ rentExempt })}
      />
      <View style={styles.logoRow}>
        {logo ? <CachedImage source={{ uri: logo }} style={styles.logo} /> : null}
        <AppButton
          title={t(logo ? 'shops.owner.changeLogoButton' : 'shops.owner.chooseLogoButton')}
          variant="secondary"
          size="sm"
          fullWidth={false}
          disabled={waits}
          onPress={pickLogo}
          style={styles.logoButton}
        />
      </View>
      <AppButton
        title={
          editing ? t('shops.owner.products.saveChangesButton') : localizedCopy('adminShops.shops.submit')
        }
        loading={busy === 'save'}
        disabled={waits}
        onPress={save}
      />
    </SectionCard>
  );
}

/**
 * The logo has a fixed square size, and its background colour fills that square until the picture
 * is drawn. The button beside it takes the rest of the row, so the row stays filled whether or not
 * a logo is present.
 */
const useStyles = themedStyles(({ colors, radius, spacing, typography }) => ({
  locked: {
    gap: spacing.xxs,
    padding: spacing.sm,
    borderRadius: radius.md,
    backgroundColor: colors.surfaceAlt,
  },
  label: { fontSize: typography.fontSize.sm, fontWeight: '700', color: colors.textSecondary },
  value: { fontSize: typography.fontSize.base, fontWeight: '700', color: colors.text },
  help: {
    fontSize: typography.fontSize.caption,
    lineHeight: typography.lineHeight.caption,
    color: colors.textMuted,
  },
  logoRow: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm },
  logo: { width: 88, height: 88, borderRadius: radius.md, backgroundColor: colors.surfaceAlt },
  logoButton: { flex: 1, alignSelf: 'center' },
}));
