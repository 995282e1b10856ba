import { controlsOf } from './settingsRecords';
import { Refusal } from '../core/refusal';
import type { Call, Service } from '../core/service';
import type { Words } from '../core/words';
import { refuseBlocked, type Block } from './people/activityControls';

/** What people need to sign in, and to see money through that is under way. */
const GOES_ON = /^\/(pin-auth\/(?!register)|payments\/(?!initiate)|payouts\/|notifications|phone-aliases\/)/;

type Closable = { switch: 'disputesEnabled' | 'supportEnabled' | 'notificationsEnabled'; words: Words };

/** The services that refuse whatever is written to them. Others refuse single acts, and do so themselves. */
const SERVICES: [route: RegExp, service: Closable][] = [
  [
    /^\/disputes/,
    {
      switch: 'disputesEnabled',
      words: {
        sw: 'Kituo cha migogoro kimesimamishwa kwa muda. Jaribu tena baadaye.',
        en: 'The dispute centre is paused. Try again later.',
        fr: 'Le centre de litiges est suspendu. Réessayez plus tard.',
      },
    },
  ],
  [
    /^\/support/,
    {
      switch: 'supportEnabled',
      words: {
        sw: 'Help Center imesimamishwa kwa muda. Jaribu tena baadaye.',
        en: 'The Help Center is paused. Try again later.',
        fr: 'Le centre d’aide est suspendu. Réessayez plus tard.',
      },
    },
  ],
  [
    /^\/notifications\/register-token/,
    {
      switch: 'notificationsEnabled',
      words: {
        sw: 'Taarifa zimesimamishwa kwa muda.',
        en: 'Notifications are paused.',
        fr: 'Les notifications sont suspendues.',
      },
    },
  ],
];

/** What a person can be kept from beginning. */
const BLOCKABLE: [route: RegExp, block: Block][] = [
  [/^\/transactions$/, 'createOrderBlocked'],
  [/^\/shops\/applications$/, 'shopCreationBlocked'],
  [/\/withdrawals$/, 'payoutBlocked'],
];

/** Refuses what people start or change while administrators have closed it, for all or for this one. */
export function refuseClosed(service: Service, route: string, { account, method }: Call): void {
  if (method === 'GET') return;
  const [, block] = BLOCKABLE.find(([routes]) => routes.test(route)) ?? [];
  if (account && block) refuseBlocked(service, account.id, block);

  if (account?.adminRole) return;
  const controls = controlsOf(service.store);
  if (controls.maintenanceMode && !GOES_ON.test(route)) {
    throw new Refusal(503, 'MAINTENANCE_MODE', IN_MAINTENANCE);
  }
  const closed = SERVICES.find(([routes, service]) => routes.test(route) && !controls[service.switch]);
  if (closed) throw new Refusal(503, 'SERVICE_DISABLED', closed[1].words);
}

const IN_MAINTENANCE = {
  sw: 'Mfumo uko kwenye matengenezo. Jaribu tena baada ya muda mfupi.',
  en: 'The system is under maintenance. Try again in a little while.',
  fr: 'Le système est en maintenance. Réessayez dans un moment.',
};
