/*
 * Two ready accounts for tests, the second spread from the first.
 */
import type { Account } from '@/api/accounts';

export const asha: Account = {
  id: 'asha',
  authUid: 'uid-asha',
  fullName: 'Asha Juma',
  profileName: 'Asha',
  username: 'asha.juma',
  country: 'KE',
  preferredLanguage: 'sw',
  phone: '+255712000001',
  role: 'user',
  registrationAgentActive: true,
  verified: true,
  trustScore: 4,
  payoutConfigured: false,
  registrationComplete: true,
  pinConfigured: true,
};

/**
 * Everything not named here, such as username and phone, is the same in both accounts.
 */
export const baraka: Account = { ...asha, id: 'baraka', authUid: 'uid-baraka', profileName: 'Baraka' };
