/*
 * Takes a request for a new shop and lists the requests already made. One query gathers the
 * settings, the applications and the shop of the user, and its result decides what the page shows:
 * the shop itself, a notice that shops are not open, a notice that a request is waiting, or the
 * form. Sending goes through useAction, clears the form and reads the query again, so that the new
 * request comes back from the service and closes the form. The typed texts, the store type and the
 * count of reminders are the only state kept here.
 */
import { useState } from 'react';
import { Text } from 'react-native';

import { isRefusal } from '@/api/core/client';
import {
  getMyShopApplications,
  getMyShopSummary,
  getShopSettings,
  submitShopApplication,
  type ShopApplication,
  type StoreType,
} from '@/api/shops';
import Card from '@/components/Card';
import ContinueButton from '@/components/ContinueButton';
import EmptyList from '@/components/EmptyList';
import InputField from '@/components/InputField';
import ListRow from '@/components/ListRow';
import LoadState from '@/components/LoadState';
import Pill, { type PillTone } from '@/components/Pill';
import Revealed from '@/components/Revealed';
import Screen from '@/components/Screen';
import StoreTypeChoice from '@/components/shopOwner/StoreTypeChoice';
import Thumbnail from '@/components/Thumbnail';
import { localizedCopy } from '@/content/localizedCopy';
import { instantPush } from '@/hooks/navigation';
import { tell, tellFailure, useToldFailure } from '@/hooks/tell';
import { messageOf, useAction } from '@/hooks/useAction';
import { useFieldFocus } from '@/hooks/useFieldFocus';
import { useReloadOnNotice } from '@/hooks/useReloadOnNotice';
import { useScreenQuery } from '@/hooks/useScreenQuery';
import { showAlert } from '@/platform/alerts';
import { useAuth } from '@/providers/AuthProvider';
import { useContentConfig, useLocalizedCopyRevision } from '@/providers/ContentConfigProvider';
import { userKeyOf } from '@/rules/accounts';
import { LONGEST } from '@/rules/longestTexts';
import { isRemoved } from '@/rules/shopPolicy';
import { themedStyles } from '@/theme/themedStyles';

/**
 * Serves as the first state of the form, as the value it returns to after sending, and as the
 * source of the field names in the types below. A field added here must also get an input with the
 * same name.
 */
const EMPTY = { proposedShopName: '', description: '', phone: '', location: '' };
/**
 * Object.keys promises only strings, hence the cast. The order is that of EMPTY and matches the
 * inputs on the page, so a search through it finds the topmost field first.
 */
const TEXTS = Object.keys(EMPTY) as (keyof typeof EMPTY)[];

/** Where somebody asks for a shop, and sees how their requests stand. */
export default function ApplyForShopScreen() {
  useLocalizedCopyRevision();
  const { t } = useContentConfig();
  const styles = useStyles();
  const { currentUser } = useAuth();
  const { busy, run } = useAction();
  const [texts, setTexts] = useState(EMPTY);
  const [storeType, setStoreType] = useState<StoreType | null>(null);
  // A count and not a flag, because the same reminder can be given twice: the first OK makes it 1,
  // the second 2, and Revealed gets a new value each time. At 0 nothing has been asked yet.
  const [typeAsked, setTypeAsked] = useState(0);
  const fields = useFieldFocus<keyof typeof EMPTY>();
  // The user is part of the key, so the answers of one account are kept apart from those of
  // another.
  const { data, error, loading, refreshing, reload } = useScreenQuery({
    queryKey: ['shop applications', userKeyOf(currentUser)],
    queryFn: async () => {
      // The three reads run side by side and succeed or fail as one: if one of them fails, this
      // read yields no result at all.
      const [settings, applications, { shop }] = await Promise.all([
        getShopSettings(),
        getMyShopApplications(),
        getMyShopSummary(),
      ]);
      // A removed shop counts as no shop, which lets its former owner ask for a new one.
      const own = shop && !isRemoved(shop) ? shop : null;
      // Only an explicit true opens the form. A setting that is missing counts as closed.
      return { open: settings.usersCanCreateShops === true, applications, own };
    },
  });
  useReloadOnNotice(/^shop_/, reload);
  // LoadState is drawn only while there is no data, so it cannot show an error that arrives beside
  // data already held. This hook gets the error in both cases.
  useToldFailure(error, 'lit.b831bb3a42', 'deep.befed7ea7d57');
  // One request at a time is looked at: another would only be refused.
  const pending = data?.applications.some(({ status }) => status === 'pending') ?? false;
  const own = data?.own;
  // While the query has no data, open is undefined and the form stays hidden. With shops open, one
  // rejected request and no shop it is offered; a single pending request among several is enough
  // to withhold it.
  const offered = data?.open === true && !pending && !own;
  // Makes the change handler for one field. It builds on the state before it, so changes to two
  // fields in quick succession do not undo each other.
  const type = (field: keyof typeof EMPTY) => (typed: string) =>
    setTexts((before) => ({ ...before, [field]: typed }));

  function send() {
    // The store type is the one thing checked before sending. Its absence ends here with a
    // reminder, and the service is not called.
    if (!storeType) {
      // Runs when the alert is answered, not when it opens, so the choice is pointed out once the
      // alert no longer covers it.
      const showChoice = () => setTypeAsked((times) => times + 1);
      return showAlert(localizedCopy('lit.5bcd552316'), localizedCopy('lit.756869b19f'), [
        { text: 'OK', onPress: showChoice },
      ]);
    }
    void run(
      'send',
      async () => {
        // The steps after this one run only if the service accepts the request. A refusal skips
        // them and leaves the typed texts and the store type in place for another try.
        await submitShopApplication({ ...texts, storeType });
        setTexts(EMPTY);
        setStoreType(null);
        // Awaited before success is told. The fresh list should hold the new request as pending,
        // which turns offered to false and takes the form away.
        await reload();
        return () => tell('lit.b0c22a2d0c', 'lit.13088d1e80');
      },
      (error) => {
        // The service alone judges the texts; one that is empty is the likely fault.
        const empty = isRefusal(error) && TEXTS.find((field) => !texts[field].trim());
        // Two cases end in the general message: an error that is not a refusal, such as one where
        // the texts were not to blame, and a refusal with all texts filled in. The texts looked at
        // are those held when send was called.
        if (!empty) return tellFailure('lit.8f5b16a414', 'deep.f4f89a1679be')(error);
        // With a name and a description but only spaces as the phone, the search yields 'phone',
        // and the service's own message goes to that field.
        fields.refuseAs(empty, localizedCopy('lit.8f5b16a414'), messageOf(error));
      },
    );
  }

  // An existing shop goes before the other states: both notices and the form ask that there be
  // none. The list of requests stands apart from this and shows whenever it has entries. Pulling
  // to refresh is possible only once there is data; before that LoadState offers the reload.
  return (
    <Screen
      header={{ title: t('uiCopy.funguaDukaLanguK27dc94') }}
      refresh={data ? { refreshing, onRefresh: reload } : undefined}
      footer={
        offered ? (
          <ContinueButton title={t('uiCopy.tumaOmbiK9e71d3')} loading={busy !== null} onPress={send} />
        ) : null
      }
    >
      {!data ? <LoadState loading={loading} error={error} reload={reload} refreshing={refreshing} /> : null}
      {own ? (
        <ListRow
          icon={<Thumbnail uri={own.logoUrl} icon="🏪" />}
          title={own.name}
          subtitle={own.location}
          onPress={() => instantPush('/shops/manage')}
        />
      ) : null}
      {data && !data.open && !own ? (
        <EmptyList
          icon="🏪"
          title={t('uiCopy.hudumaBadoHaijaanzaK6c143f')}
          message={t('uiCopy.ufunguajiWaMadukaKwaWatumiajiBadoHaujaanzaKe9f62b')}
        />
      ) : null}
      {data?.open && pending && !own ? (
        <EmptyList
          icon="⏳"
          title={t('shops.owner.pendingTitle')}
          message={t('shops.owner.pendingMessage')}
        />
      ) : null}
      {offered ? (
        <>
          <InputField
            ref={fields.of('proposedShopName')}
            label={t('uiCopy.jinaLaDukaK85a420')}
            placeholder={t('uiCopy.mfanoMachimboElectronicsK365b64')}
            maxLength={LONGEST.shop.name}
            value={texts.proposedShopName}
            onChangeText={type('proposedShopName')}
          />
          <InputField
            ref={fields.of('description')}
            label={t('uiCopy.maelezoK918148')}
            placeholder={t('uiCopy.elezaBidhaaAuHudumaZaDukaK6f0eef')}
            maxLength={LONGEST.shop.description}
            value={texts.description}
            onChangeText={type('description')}
          />
          <InputField
            ref={fields.of('phone')}
            label={t('uiCopy.nambaYaSimuK9511a0')}
            placeholder={localizedCopy('lit.89a2e30bd0')}
            keyboardType="phone-pad"
            value={texts.phone}
            onChangeText={type('phone')}
          />
          <InputField
            ref={fields.of('location')}
            label={t('uiCopy.eneoKb20842')}
            placeholder={t('uiCopy.mfanoKariakooDarEsSalaamK2e1120')}
            value={texts.location}
            onChangeText={type('location')}
          />
          <Revealed when={typeAsked} style={styles.type}>
            <Text style={styles.heading}>{t('shops.wholesale.shopTypeTitle')}</Text>
            <StoreTypeChoice value={storeType} onChange={setStoreType} />
          </Revealed>
        </>
      ) : null}
      {data?.applications.length ? (
        <>
          <Text accessibilityRole="header" style={styles.heading}>
            {t('uiCopy.maombiYanguK773a6d')}
          </Text>
          {data.applications.map((application) => (
            <ApplicationCard key={application.id} application={application} />
          ))}
        </>
      ) : null}
    </Screen>
  );
}

/**
 * The Record type demands a tone for each status, so a status added to the type fails to compile
 * until it gets one here.
 */
const TONES: Record<ShopApplication['status'], PillTone> = {
  pending: 'warning',
  approved: 'success',
  rejected: 'danger',
};

function ApplicationCard({ application }: { application: ShopApplication }) {
  const { t } = useContentConfig();
  const styles = useStyles();
  const { proposedShopName, location, phone, storeType, status, rejectionReason } = application;
  // The reason appears whenever the application has one, whatever its status. A store type other
  // than WHOLESALE gets the second label.
  return (
    <Card>
      <Pill label={t('uiCopy.statusKca86b3') + status.toUpperCase()} tone={TONES[status]} />
      <Text style={styles.name}>{proposedShopName}</Text>
      <Text style={styles.line}>{`${location} • ${phone}`}</Text>
      <Text style={styles.line}>
        {localizedCopy(storeType === 'WHOLESALE' ? 'lit.937bc3baab' : 'lit.bf3bf71d55')}
      </Text>
      {rejectionReason ? <Text style={styles.reason}>{rejectionReason}</Text> : null}
    </Card>
  );
}

const useStyles = themedStyles(({ colors, spacing, typography }) => ({
  type: { gap: spacing.md },
  heading: {
    fontSize: typography.fontSize.md,
    fontWeight: typography.fontWeight.extraBold,
    color: colors.text,
  },
  name: { fontSize: typography.fontSize.md, fontWeight: typography.fontWeight.bold, color: colors.text },
  line: { fontSize: typography.fontSize.sm, color: colors.textSecondary },
  reason: { fontSize: typography.fontSize.sm, lineHeight: typography.lineHeight.sm, color: colors.warning },
}));
