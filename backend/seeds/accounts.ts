/*
 * Fills the account store with a fixed cast of demo people, and offers the same cast as a short
 * list for printing. For each person it writes an account, then credentials, then an identity
 * number, tied together by the person's id. What belongs to just one of them, such as a temporary
 * PIN or a referral code, is added after the loop, once those records exist. The ids are fixed
 * words, and other seeds look people up by them, so renaming one means changing those seeds too.
 */
import { ADMIN_PERMISSIONS } from '@/rules/adminPermissions';
import { NEW_ACCOUNT, type Account } from '../core/account';
import type { Service } from '../core/service';
import { hashSecret, saveCredentials, setTemporaryPin, TEMPORARY_PIN_MS } from '../shared/people/credentials';
import { accountsOf, identityNumbersOf } from '../shared/people/accounts';
import { referralCodesOf } from '../shared/people/referrals';

const DEMO_PIN = '1234';
export const DEMO_PANEL_PASSWORD = 'vumaro-panel';

/**
 * An account in part, with the fields that every demo person must state. `does` is not an account
 * field: it describes the person in the printed list and is taken off before the account is
 * stored.
 */
type Person = Partial<Account> & { id: string; fullName: string; phone: string; does: string };

/**
 * One array, shared by the entries of all the full administrators.
 */
const EVERYTHING = [...ADMIN_PERMISSIONS];

/** People to try the app with. All have the PIN 1234. */
const PEOPLE: Person[] = [
  { id: 'amina', fullName: 'Amina Mushi', phone: '+255712000001', does: 'buyer', trustScore: 4 },
  {
    id: 'baraka',
    fullName: 'Baraka Mwakalinga',
    businessName: 'Baraka Electronics',
    phone: '+255712000002',
    does: 'seller',
    trustScore: 4.6,
    payoutConfigured: true,
  },
  {
    id: 'juma',
    fullName: 'Juma Hassan',
    phone: '+255712000003',
    does: 'delivery agent',
    role: 'agent',
    trustScore: 4.8,
  },
  {
    id: 'neema',
    fullName: 'Neema Kimaro',
    phone: '+255712000004',
    does: 'registration agent',
    registrationAgentActive: true,
  },
  { id: 'emmanuel', fullName: 'Emmanuel Massawe', phone: '+255712000005', does: 'employee' },
  { id: 'wanjiru', fullName: 'Wanjiru Kamau', phone: '+254712000006', country: 'KE', does: 'buyer in Kenya' },
  { id: 'grace', fullName: 'Grace Mollel', phone: '+12025550107', country: 'US', does: 'buyer in the USA' },
  {
    id: 'rehema',
    fullName: 'Rehema Shirima',
    phone: '+255712000008',
    does: `administrator, panel password ${DEMO_PANEL_PASSWORD}`,
    adminRole: 'super_admin',
    permissions: EVERYTHING,
  },
  {
    id: 'fatuma',
    fullName: 'Fatuma Mbwana',
    phone: '+255712000031',
    does: `second Super Admin, panel password ${DEMO_PANEL_PASSWORD}`,
    adminRole: 'super_admin',
    permissions: EVERYTHING,
  },
  {
    id: 'daudi',
    fullName: 'Daudi Lyimo',
    phone: '+255712000009',
    does: `administrator, panel password ${DEMO_PANEL_PASSWORD}`,
    adminRole: 'admin',
    permissions: EVERYTHING,
  },
  {
    id: 'zawadi',
    fullName: 'Zawadi Chacha',
    phone: '+255712000010',
    does: `editor, handles disputes only, panel password ${DEMO_PANEL_PASSWORD}`,
    adminRole: 'editor',
    permissions: ['disputes.handle'],
  },
  { id: 'hamisi', fullName: 'Hamisi Omari', phone: '+255712000011', does: 'wholesale seller' },
  { id: 'salma', fullName: 'Salma Rajabu', phone: '+255712000012', does: 'has a temporary PIN to replace' },
  {
    id: 'musa',
    fullName: 'Musa Mfinanga',
    phone: '+255712000013',
    does: 'second delivery agent',
    role: 'agent',
  },
  {
    id: 'halima',
    fullName: 'Halima Ngowi',
    phone: '+255712000021',
    does: 'employee who supervises Emmanuel and Joseph',
  },
  { id: 'joseph', fullName: 'Joseph Kileo', phone: '+255712000022', does: 'second employee' },
  { id: 'asha', fullName: 'Asha Mrisho', phone: '+255712000014', does: 'has 200 purchases and one old sale' },
  {
    id: 'rashidi',
    fullName: 'Rashidi Kombo',
    phone: '+255712000015',
    does: 'lost the only phone that may sign in',
  },
];

/** The list that the start prints. */
export const demoAccounts = () =>
  PEOPLE.map(({ phone, fullName, does }) => ({ phone, name: fullName, does }));

/**
 * A person's position in PEOPLE counts. It sets the age of the account (index 0 was created 20
 * days ago, index 1 21 days ago) and the identity number, so an entry inserted in the middle
 * shifts both for everybody after it. New people are best added at the end.
 */
export function seedAccounts(service: Service): void {
  const { store, clock } = service;
  // One hash for all: a reset must take no time.
  const pinHash = hashSecret(DEMO_PIN);
  const panelPasswordHash = hashSecret(DEMO_PANEL_PASSWORD);

  PEOPLE.forEach(({ does: _does, ...person }, index) => {
    // Only people outside Tanzania state a country. The default also decides the preferred
    // language and the form of the identity number below.
    const country = person.country ?? 'TZ';
    // Later spreads win: NEW_ACCOUNT gives the base, the fields here overrule it, and the person's
    // own fields come last, so that a stated role or trust score is kept.
    accountsOf(store).put({
      ...NEW_ACCOUNT,
      authUid: `uid-${person.id}`,
      username: person.fullName.toLowerCase().replace(' ', '.'),
      country,
      preferredLanguage: country === 'TZ' ? 'sw' : 'en',
      adminClaimVerified: Boolean(person.adminRole),
      verified: true,
      registrationComplete: true,
      pinConfigured: true,
      createdAt: clock.iso(-(index + 20) * 24 * 3600_000),
      ...person,
    });
    // The conditional spreads add nothing when the condition fails, so people without an admin
    // role get no panel password at all, and nobody but rashidi is bound to a device.
    saveCredentials(service, {
      id: person.id,
      pinHash,
      ...(person.adminRole && { panelPasswordHash }),
      ...(person.id === 'rashidi' && { onlyDeviceId: 'the-phone-that-rashidi-lost' }),
    });
    // The index keeps the numbers distinct: juma, at index 2, gets 19900101000000000002, and
    // wanjiru, at index 5 and in Kenya, gets ID1005.
    const identityNumber =
      country === 'TZ' ? `19900101${String(index).padStart(12, '0')}` : `ID${1000 + index}`;
    // The country is part of the key, so equal numbers from two countries would not overwrite each
    // other.
    identityNumbersOf(store).put({ id: `${country}:${identityNumber}`, accountId: person.id });
  });

  // Has to follow the loop, which saves the ordinary credentials of salma first. The digits are
  // the same as everyone's.
  setTemporaryPin(service, 'salma', DEMO_PIN, TEMPORARY_PIN_MS);
  referralCodesOf(store).put({
    id: 'BEST1',
    accountId: 'baraka',
    displayName: 'Baraka Electronics',
    active: true,
  });
}
