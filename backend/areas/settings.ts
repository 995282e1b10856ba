/*
 * Serves the settings calls: public reads of the feature switches, and administrators' reads and
 * changes of service controls, payout controls, payment providers and data retention, with a
 * health report beside them. No handler keeps state of its own; each reads the store when it is
 * called, so a reply after a patch shows the stored result. Bodies of the controls and retention
 * calls pass through changesFor before the patch, the provider call checks its single choice
 * itself, and a refusal thrown there leaves the record as it was. Changed controls then go on to
 * noteClosings, and changed payout modes to auditPayouts.
 */
import { existsSync } from 'node:fs';
import { hasNumberLimits, NUMBER_LIMITS } from '@/rules/adminLimits';
import { FEATURE_DEFAULTS, type FeatureAvailability } from '@/rules/featureSwitches';
import type { Reply } from '@/api/replies';
import type { SystemHealth } from '@/api/settings';
import { choice, number } from '../core/body';
import { Refusal } from '../core/refusal';
import type { Area, Service } from '../core/service';
import { cleanUp, planCleanUp } from '../shared/dataRetention';
import { auditPayouts } from '../shared/money/payoutAudit';
import {
  controlsOf,
  providersOf,
  settingsOf,
  settingsRecordsOf,
  type Settings,
} from '../shared/settingsRecords';
import { noteClosings } from '../shared/transactions/closings';

const ADMIN = { access: 'admin', permission: 'system_controls.edit' } as const;

type Switch = keyof FeatureAvailability;
type StatusPath =
  `/settings/${'tesoka' | 'delivery-service' | 'shops-service' | 'marketplace-feature'}-status`;
type ControlsPath = `/settings/${'service' | 'seller-payout' | 'agent-payout'}-controls`;

/** What administrators switch and set, and what the app asks about it. */
export const settings: Area = {
  resume: planCleanUp,

  install(service) {
    const { rest, store } = service;

    // Operators close the whole app by a document, without a call.
    store.onChange(({ collection, before }) => {
      // A change that comes without an earlier document is passed over.
      if (collection === 'system_config' && before) noteClosings(service);
    });

    // The keys of FEATURE_DEFAULTS decide what the public may read here; other fields of the
    // controls record stay out of the answer.
    rest('GET', '/settings/feature-availability', { access: 'public' }, () =>
      pick(controlsOf(store), Object.keys(FEATURE_DEFAULTS) as Switch[]),
    );
    // The Record type demands an entry for every StatusPath, so a path added to the type does not
    // compile until its switches are named here.
    const statuses: Record<StatusPath, Switch[]> = {
      '/settings/tesoka-status': ['tesokaEnabled'],
      '/settings/delivery-service-status': ['vumaroDeliveryEnabled'],
      '/settings/shops-service-status': ['vumaroShopsEnabled'],
      '/settings/marketplace-feature-status': [
        'onlineCourseMarketplaceEnabled',
        'wholesaleMarketplaceEnabled',
        'retailMarketplaceVisible',
        'wholesaleMarketplaceVisible',
        'onlineCourseMarketplaceVisible',
      ],
    };
    for (const [path, names] of Object.entries(statuses) as [StatusPath, Switch[]][]) {
      rest('GET', path, { access: 'public' }, () => pick(controlsOf(store), names));
    }

    serveControls(service, '/settings/service-controls', 'service_controls');
    serveControls(service, '/settings/seller-payout-controls', 'seller_payouts');
    serveControls(service, '/settings/agent-payout-controls', 'agent_payouts');

    serveProviders(service);
    rest('GET', '/settings/health', ADMIN, () => healthOf(service));

    // A function rather than a value, because the replies below must read the record again after a
    // patch or a clean-up.
    const retention = () =>
      withoutId(settingsOf(store, 'data_retention')) as Reply<'GET', '/settings/data-retention'>['retention'];
    rest('GET', '/settings/data-retention', ADMIN, () => ({ retention: retention() }));
    rest('PATCH', '/settings/data-retention', ADMIN, ({ body }) => {
      // changesFor runs before patch is entered, so one refused field means that none of the body
      // is stored.
      settingsRecordsOf(store).patch('data_retention', changesFor(settingsOf(store, 'data_retention'), body));
      return { retention: retention() };
    });
    rest('POST', '/settings/data-retention/run', ADMIN, () => {
      // The clean-up comes before the reply reads the retention record, so whatever the run writes
      // there is already in the answer.
      const result = cleanUp(service);
      return { retention: retention(), result };
    });
  },
};

/** Administrators read the whole record and change any part of it. */
function serveControls(service: Service, path: ControlsPath, id: string): void {
  const { rest, store } = service;
  const reply = () => {
    // Administrators do not set these two.
    const { id: _id, employeeManagementEnabled, digitalProductsEnabled, ...controls } = settingsOf(store, id);
    return { controls } as Reply<'GET', ControlsPath>;
  };
  rest('GET', path, ADMIN, reply);
  rest('PATCH', path, ADMIN, ({ account, body }) => {
    // Taken ahead of the patch, since the payout modes are compared with it afterwards.
    const before = settingsOf(store, id);
    const after = settingsRecordsOf(store).patch(id, changesFor(before, body));
    // Called after the patch, so that it finds the new settings in the store.
    noteClosings(service);
    for (const side of ['seller', 'agent'] as const) {
      const mode = `${side}PayoutMode`;
      // A record without payout modes compares undefined with undefined and writes no audit. If
      // only sellerPayoutMode goes from "automatic" to "manual", one entry is written, for the
      // seller.
      if (before[mode] === after[mode]) continue;
      const modes = { previousMode: String(before[mode]), newMode: String(after[mode]) };
      auditPayouts(service, account, { side, action: 'payout_mode_changed', ...modes });
    }
    return reply();
  });
}

/** Who carries payments in and payouts out. Only a provider that is connected can be chosen. */
function serveProviders({ rest, store }: Service): void {
  const path = '/settings/payment-provider-controls';
  const current = () => providersOf(store);
  const reply = () => withoutId(current()) as Reply<'GET', typeof path>;

  rest('GET', path, ADMIN, reply);
  rest('PATCH', path, ADMIN, ({ body }) => {
    const { controls, providers, payoutProviders } = current();
    // One call changes one direction. With both names in the body activeProvider wins and the
    // other is ignored; with neither, choice is asked for activePayoutProvider.
    const name = 'activeProvider' in body ? 'activeProvider' : 'activePayoutProvider';
    const offered: Record<string, { configured: boolean }> =
      name === 'activeProvider' ? providers : payoutProviders;
    const chosen = choice(body, name, Object.keys(offered));
    // A name can be on offer and still not be configured; that is a conflict with the present
    // state, hence 409.
    if (!offered[chosen]?.configured) {
      throw new Refusal(409, 'PROVIDER_NOT_CONFIGURED', NOT_CONFIGURED);
    }
    // Spreading the present controls keeps the choice for the other direction in the object that
    // is written.
    settingsRecordsOf(store).patch('payment_providers', { controls: { ...controls, [name]: chosen } });
    return reply();
  });
}

/** Takes what the record has, in the form in which it has it. */
function changesFor(current: Settings, body: Record<string, unknown>): Partial<Settings> {
  // Three kinds of field pass: payout modes, numbers with limits, and booleans that replace
  // booleans. A name the record lacks has no boolean to replace, so it ends in the 400, which
  // carries the name as its field.
  for (const [name, value] of Object.entries(body)) {
    const known = Object.hasOwn(current, name);
    if (known && name.endsWith('PayoutMode')) choice(body, name, ['automatic', 'manual']);
    else if (known && hasNumberLimits(name)) number(body, name, NUMBER_LIMITS[name]);
    else if (typeof current[name] !== 'boolean' || typeof value !== 'boolean') {
      throw new Refusal(400, 'INVALID_REQUEST', `"${name}" cannot be set to that.`, { field: name });
    }
  }
  // The body goes back as it came, for the calls above serve only as checks and their results are
  // not used. An empty body passes as an empty change.
  return body;
}

function healthOf({ store, files, clock }: Service): SystemHealth {
  const began = performance.now();
  // Both payment checks read the stored `configured` mark of the chosen provider; no provider is
  // contacted. The files check asks only whether the folder exists.
  const { controls, providers, payoutProviders } = providersOf(store);
  const works = {
    files: existsSync(files.folder),
    payments: providers[controls.activeProvider].configured,
    payouts: payoutProviders[controls.activePayoutProvider].configured,
  };
  // One failing part is enough for "degraded": with files and payments fine and payouts not
  // configured, only payouts is listed as unavailable. The time is rounded up, so 0.2 ms is
  // reported as 1.
  return {
    status: Object.values(works).every(Boolean) ? 'healthy' : 'degraded',
    responseTimeMs: Math.ceil(performance.now() - began),
    checkedAt: clock.iso(),
    services: Object.fromEntries(
      Object.entries(works).map(([name, fine]) => [name, { status: fine ? 'healthy' : 'unavailable' }]),
    ),
  };
}

const withoutId = ({ id: _id, ...fields }: Settings) => fields;

/**
 * A name that the record lacks is left out of the result, not set to undefined.
 */
function pick<T extends object, Name extends keyof T>(record: T, names: Name[]) {
  const wanted = Object.entries(record).filter(([name]) => names.includes(name as Name));
  return Object.fromEntries(wanted) as Pick<T, Name>;
}

const NOT_CONFIGURED = {
  sw: 'Mtoa huduma huyu wa malipo bado hajaunganishwa.',
  en: 'This payment provider is not connected yet.',
  fr: "Ce prestataire de paiement n'est pas encore connecté.",
};
