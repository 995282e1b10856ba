/*
 * Decides whether the app may show a celebration now, and remembers which ones are over. A request
 * to a dashboard or payment route looks up or creates the record of that moment and returns its
 * id; the app then acknowledges this id with an outcome, after which the moment is not offered
 * again. The ids are made from the account, the transaction or the time of a return, which is what
 * keeps repeated requests on one record. All offers depend on a published configuration and are
 * refused without it.
 */
import type {
  CelebrationContext,
  CelebrationEligibility,
  CelebrationOutcome,
  CelebrationRuntime,
} from '@/api/celebrations';
import { isTransactionBuyer } from '@/rules/transactions';
import { choice } from '../core/body';
import { Refusal } from '../core/refusal';
import type { Area, Service } from '../core/service';
import type { StoredRecord } from '../core/store';
import { transactionsOf } from '../shared/transactions/transactionRecords';

/** One moment to celebrate. Once it was shown, it is over. */
type Celebration = StoredRecord & {
  accountId: string;
  context: CelebrationContext;
  /**
   * Missing until the app has acknowledged the moment. Any outcome ends it, "failed" and "skipped"
   * too.
   */
  status?: CelebrationOutcome;
};
/**
 * One record for each account, under the account's id, so a new visit overwrites the last.
 */
type Visit = StoredRecord & { at: string };
type Published = StoredRecord & CelebrationRuntime;
/** The document of an animation that the app downloads. */
type Asset = StoredRecord & { animation: object; checksum: string };

const DAY_MS = 24 * 3600_000;
const FAMILY = '/settings/celebrations';

export const celebrationsOf = ({ store }: Service) => store.collection<Celebration>('celebrations');
export const visitsOf = ({ store }: Service) => store.collection<Visit>('dashboard_visits');
export const runtimeOf = ({ store }: Service) => store.collection<Published>('celebration_runtime');

export const celebrations: Area = {
  install(service) {
    const { rest, clock } = service;

    const runtime = (): CelebrationRuntime => {
      const published = runtimeOf(service).get('published');
      if (!published) throw new Refusal(404, 'NOT_PUBLISHED', 'No celebrations are published.');
      const { configuration, animations } = published;
      // Picks the two members by name, so that the id of the stored record does not travel along.
      return { configuration, animations };
    };

    /** The same moment is offered until it has been shown. */
    const offer = (id: string, accountId: string, context: CelebrationContext): CelebrationEligibility => {
      // Creates the record at the first request and finds it again later. Both routes call
      // runtime() before they come here, so nothing is written while nothing is published.
      const known =
        celebrationsOf(service).get(id) ?? celebrationsOf(service).put({ id, accountId, context });
      return { eligible: !known.status, context, experienceEventId: id, runtime: runtime() };
    };

    rest('GET', `${FAMILY}/runtime`, { access: 'user' }, runtime);

    rest('POST', `${FAMILY}/dashboard-eligibility`, { access: 'user' }, ({ account: { id } }) => {
      const { configuration } = runtime();
      // The last visit must be read before this one is written, or the time away would always be
      // zero.
      const last = visitsOf(service).get(id)?.at;
      visitsOf(service).put({ id, at: clock.iso() });

      // Switches count as on unless they are explicitly false, so a configuration that lacks one
      // still celebrates.
      const welcome = configuration.dashboardWelcomeEnabled !== false;
      if (welcome && configuration.firstTimeWelcomeEnabled !== false) {
        const first = offer(`first-${id}`, id, 'dashboard_first_time');
        // Once the first welcome is acknowledged, it is no longer eligible and the request goes on
        // to the welcome for returning.
        if (first.eligible) return first;
      }
      // The visit was just overwritten, so a second request would find hardly any time away. An
      // unacknowledged return is therefore looked up and offered again under its own id.
      const unseen = celebrationsOf(service).find(
        ({ accountId, context, status }) => accountId === id && context === 'dashboard_returning' && !status,
      );
      const away = last ? clock.now() - Date.parse(last) : 0;
      // With the default of 3 days, 259,200,000 ms away are enough. A first visit counts as no
      // time away.
      const returns = unseen || away >= (configuration.returningAfterDays ?? 3) * DAY_MS;
      if (welcome && returns && configuration.returningWelcomeEnabled !== false) {
        return offer(unseen?.id ?? `return-${id}-${clock.now()}`, id, 'dashboard_returning');
      }
      return { eligible: false, runtime: runtime() };
    });

    rest('POST', `${FAMILY}/payment-eligibility/:id`, { access: 'user' }, ({ account, params }) => {
      const transaction = transactionsOf(service).get(params.id ?? '');
      // An unknown transaction, an unpaid one and one seen by somebody other than its buyer all
      // end as not secured, and get an answer instead of a refusal.
      const secured =
        Boolean(transaction?.paymentConfirmedAt) && isTransactionBuyer(transaction ?? {}, account);
      const enabled = runtime().configuration.paymentSuccessCelebrationEnabled !== false;
      if (!transaction || !secured || !enabled) {
        // Switching the celebration off does not hide the payment: trustedPayment still tells
        // whether it is secured.
        return { eligible: false, trustedPayment: secured, runtime: runtime() };
      }
      return {
        ...offer(`payment-${transaction.id}`, account.id, 'payment_protected_success'),
        trustedPayment: true,
      };
    });

    rest('POST', `${FAMILY}/events/:id/acknowledge`, { access: 'user' }, ({ account, params, body }) => {
      const celebration = celebrationsOf(service).get(params.id ?? '');
      // An unknown id and the celebration of another account get the same 404, so the answer does
      // not reveal which ids exist.
      if (celebration?.accountId !== account.id) {
        throw new Refusal(404, 'CELEBRATION_NOT_FOUND', 'There is no such celebration.');
      }
      const status = choice(body, 'status', ['shown', 'completed', 'skipped', 'failed']);
      celebrationsOf(service).patch(celebration.id, { status });
    });

    rest('GET', `${FAMILY}/assets/:id`, { access: 'user' }, ({ params }) => {
      const asset = service.store.collection<Asset>('celebration_assets').get(params.id ?? '');
      if (!asset) throw new Refusal(404, 'ANIMATION_NOT_FOUND', 'There is no such animation.');
      return { animation: asset.animation, checksum: asset.checksum };
    });
  },
};
