/*
 * Keeps the service's security mode as a small state machine in one stored record and lets
 * administrators move it through fixed acts. The mode goes from preview to live, and back by a
 * request followed by an approval; an emergency period of limited length can run while it is live.
 * The acts pass through one wrapper, which checks the caller, the reason, the phrase and the
 * step-up before the handler checks the state, and which then answers with the fresh status.
 * Whether an emergency is on and whether the service is ready are worked out at each read and not
 * stored as flags.
 */
import { randomUUID } from 'node:crypto';
import type { SecurityEnvironmentStatus } from '@/api/securityEnvironment';
import { SHORTEST_REASON } from '@/rules/adminLimits';
import type { Account } from '../core/account';
import { number, text } from '../core/body';
import { Refusal } from '../core/refusal';
import type { Area, Call, Service } from '../core/service';
import type { StoredRecord } from '../core/store';
import { accountsOf } from '../shared/people/accounts';
import { authenticatorCode, openStepUp, requireStepUp } from '../shared/people/stepUp';
import { providersOf } from '../shared/settingsRecords';

const ADMIN = { access: 'admin', permission: 'system_controls.edit' } as const;
/** Which rules the service enforces, and what is under way. */
type Environment = StoredRecord & {
  live: boolean;
  /** A way back that waits for its second approval. */
  downgradeId?: string;
  /**
   * An instant in ISO form. Once it has passed the emergency counts as over, though the field may
   * still be filled, so read it through emergencyEnd.
   */
  emergencyUntil?: string;
};

const environmentsOf = ({ store }: Service) => store.collection<Environment>('security_environment');
/**
 * Before the first change nothing is stored, and the service counts as not live.
 */
const environmentOf = (service: Service): Environment =>
  environmentsOf(service).get('current') ?? { id: 'current', live: false };
/**
 * Lays the given fields over the present record and stores the whole. A field passed as undefined
 * replaces the old value, which is how a request or an emergency is cleared.
 */
const change = (service: Service, fields: Partial<Environment>) =>
  environmentsOf(service).put({ ...environmentOf(service), ...fields });

type ActName =
  | 'preflight'
  | 'activate'
  | 'downgrade/request'
  | 'downgrade/approve'
  | 'emergency/activate'
  | 'emergency/end';

/** The security regime, and the authenticator that guards what matters most. */
export const securityEnvironment: Area = {
  install(service) {
    const { rest, control } = service;

    rest('POST', '/admin/mfa/verify', { access: 'admin' }, ({ account, body }) => ({
      stepUpToken: openStepUp(service, account, text(body, 'code', 6)),
    }));
    control('GET', '/authenticator/:accountId', ({ params }) => ({
      code: authenticatorCode(service, params.accountId ?? ''),
    }));

    rest('GET', '/security-environment/admin', ADMIN, ({ account }) => statusFor(service, account));

    // The handler is empty because act answers with the status, and that runs the readiness checks
    // anew.
    act('preflight', {}, () => {});

    act('activate', { confirmation: 'ACTIVATE LIVE SECURITY' }, () => {
      const { live, downgradeId } = environmentOf(service);
      // The state is checked before the readiness, so an environment that is already live answers
      // with an illegal transition whatever its providers report.
      if (live || downgradeId) throw illegal();
      if (!readinessOf(service).ready) throw new Refusal(409, 'SECURITY_NOT_READY', NOT_READY);
      change(service, { live: true });
    });

    act('downgrade/request', { confirmation: 'REQUEST SECURITY DOWNGRADE', stepUp: true }, () => {
      const { live, downgradeId } = environmentOf(service);
      if (!live || downgradeId || emergencyEnd(service)) throw illegal();
      // live stays true until the approval, and the new id ties that approval to this one request.
      // While it is set, neither a second request nor an emergency can begin.
      change(service, { downgradeId: randomUUID() });
    });

    act('downgrade/approve', { confirmation: 'CONFIRM SECURITY DOWNGRADE', stepUp: true }, ({ body }) => {
      const { downgradeId } = environmentOf(service);
      // The id in the body must be that of the pending request, so a page that still shows an
      // earlier one cannot approve this one.
      if (!downgradeId || downgradeId !== text(body, 'transitionId')) throw illegal();
      // All three fields go back together. A downgradeId left behind would make the next
      // activation illegal.
      change(service, { live: false, downgradeId: undefined, emergencyUntil: undefined });
    });

    act('emergency/activate', { confirmation: 'ACTIVATE EMERGENCY LIMITED', stepUp: true }, ({ body }) => {
      const minutes = number(body, 'durationMinutes', { min: 1, max: 30, whole: true });
      const { live, downgradeId } = environmentOf(service);
      // A running emergency cannot be prolonged: it has to end or lapse before another starts. The
      // longest, 30 minutes, is passed on as 1,800,000 ms.
      if (!live || downgradeId || emergencyEnd(service)) throw illegal();
      change(service, { emergencyUntil: service.clock.iso(minutes * 60_000) });
    });

    act('emergency/end', { stepUp: true }, () => {
      // A lapsed emergency is over already, so ending it is refused as well.
      if (!emergencyEnd(service)) throw illegal();
      change(service, { emergencyUntil: undefined });
    });

    /** Each act needs a Super Admin, a reason, its own phrase, and some a fresh proof of who it is. */
    function act(
      name: ActName,
      { confirmation, stepUp }: { confirmation?: string; stepUp?: boolean },
      handler: (call: Call<'admin'>) => void,
    ) {
      rest('POST', `/security-environment/admin/${name}`, ADMIN, (call) => {
        if (!mayManage(call.account)) throw new Refusal(403, 'ADMIN_PERMISSION_DENIED', SUPER_ADMINS_ONLY);
        if (text(call.body, 'reason', 500).length < SHORTEST_REASON.securityEnvironment) {
          throw new Refusal(400, 'REASON_REQUIRED', SAY_WHY);
        }
        // The phrase must match to the letter; an act without one, such as emergency/end, skips
        // this.
        if (confirmation && call.body.confirmation !== confirmation) {
          throw new Refusal(400, 'CONFIRMATION_REQUIRED', NOT_CONFIRMED);
        }
        if (stepUp) requireStepUp(service, call);
        // Handlers refuse by throwing, so the status below is read only after a change that went
        // through.
        handler(call);
        return statusFor(service, call.account);
      });
    }
  },
};

const mayManage = ({ adminRole }: Account) => adminRole === 'super_admin';

/** When the emergency regime ends, as long as it is on. */
function emergencyEnd(service: Service): string | undefined {
  const { emergencyUntil } = environmentOf(service);
  return emergencyUntil && Date.parse(emergencyUntil) > service.clock.now() ? emergencyUntil : undefined;
}

function statusFor(service: Service, viewer: Account): SecurityEnvironmentStatus {
  const { live, downgradeId } = environmentOf(service);
  const enforcementMode = live ? 'live_locked' : 'preview';
  const expiresAt = emergencyEnd(service);
  // A pending downgrade turns mode to live_pending while enforcementMode stays live_locked,
  // because live is untouched until the approval.
  return {
    mode: downgradeId ? 'live_pending' : enforcementMode,
    environment: {
      enforcementMode,
      transitionStatus: downgradeId ? 'downgrade_approval_required' : 'none',
      transitionId: downgradeId,
    },
    readiness: readinessOf(service),
    businessServices: {
      pinAuth: true,
      paymentSystem: providersOf(service.store).controls.activeProvider,
    },
    emergencyLimited: { active: expiresAt !== undefined, expiresAt },
    canManage: mayManage(viewer),
  };
}

/**
 * Only the payment and payout checks can fail; backup and Super Admins warn at worst. With both
 * main providers connected, no backup and one Super Admin, there are two warnings and ready is
 * still true.
 */
function readinessOf({ store }: Service): SecurityEnvironmentStatus['readiness'] {
  const { controls, providers, payoutProviders } = providersOf(store);
  const superAdmins = accountsOf(store).filter(({ adminRole }) => adminRole === 'super_admin').length;
  const connected = (configured: boolean) => (configured ? 'pass' : 'fail');
  const checks = [
    {
      key: 'payments',
      label: 'Payment provider',
      message: providers[controls.activeProvider].message,
      status: connected(providers[controls.activeProvider].configured),
    },
    {
      key: 'payouts',
      label: 'Payout provider',
      message: payoutProviders[controls.activePayoutProvider].message,
      status: connected(payoutProviders[controls.activePayoutProvider].configured),
    },
    {
      key: 'backup',
      label: 'Backup provider',
      message: providers.backup.message,
      status: providers.backup.configured ? 'pass' : 'warning',
    },
    {
      key: 'superAdmins',
      label: 'Super Admins',
      message: String(superAdmins),
      status: superAdmins > 1 ? 'pass' : 'warning',
    },
  ];
  return { ready: checks.every(({ status }) => status !== 'fail'), checks };
}

const illegal = () => new Refusal(409, 'ILLEGAL_TRANSITION', NOT_NOW);

const NOT_NOW = {
  sw: 'Hatua hii haiwezekani katika hali ya sasa ya usalama.',
  en: 'This is not possible in the present security state.',
  fr: 'Cette action est impossible dans l’état de sécurité actuel.',
};

const NOT_READY = {
  sw: 'Ukaguzi wa usalama haujakamilika.',
  en: 'The security checks have not all passed.',
  fr: 'Les contrôles de sécurité ne sont pas tous réussis.',
};

const SUPER_ADMINS_ONLY = {
  sw: 'Super Admin pekee ndiye anaweza kubadilisha mazingira ya usalama.',
  en: 'Only a Super Admin can change the security environment.',
  fr: 'Seul un super administrateur peut changer l’environnement de sécurité.',
};

const SAY_WHY = {
  sw: `Andika sababu yenye herufi ${SHORTEST_REASON.securityEnvironment} au zaidi.`,
  en: `Enter a reason with ${SHORTEST_REASON.securityEnvironment} or more characters.`,
  fr: `Indiquez un motif d’au moins ${SHORTEST_REASON.securityEnvironment} caractères.`,
};

const NOT_CONFIRMED = {
  sw: 'Hatua hii haijathibitishwa.',
  en: 'This action has not been confirmed.',
  fr: 'Cette action n’a pas été confirmée.',
};
