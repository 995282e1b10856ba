/*
 * Turns each registered call into a web route: the caller is admitted by the rules, the request
 * becomes a `Call`, `before` may still refuse it, and only then does the handler run. A refusal is
 * thrown at whichever step finds it, so nothing after that step happens. Work done from an open
 * admin panel is reported to `afterAdmin` once the handler has succeeded.
 */
import type { FastifyInstance, FastifyRequest } from 'fastify';
import { hasAdminPermission } from '@/rules/routeGroups';
import type { Identities, Identity } from './identity';
import type { AdminPanels } from './adminPanels';
import { Refusal } from './refusal';
import type { Access, Call, Handler, Method, Rules, Service } from './service';

type Around = {
  /** May refuse what the rules allow. */
  before(route: string, call: Call): void;
  /** Something was done from an administrator's open panel. */
  afterAdmin(route: string, call: Call<'user'>, reply: object): void;
};

/** Registers REST calls under /api and lets in whom their rules allow. */
export function restCalls(
  web: FastifyInstance,
  identities: Identities,
  panels: AdminPanels,
  { before, afterAdmin }: Around,
): Service['rest'] {
  return <A extends Access, M extends Method, Path extends string>(
    method: M,
    path: Path,
    rules: Rules<A>,
    handler: Handler<A, M, Path>,
  ) => {
    web.route({
      method,
      url: `/api${path}`,
      handler: async (request) => {
        const identity = await admit(request, rules);
        const call = callOf(request, identity);
        before(path, call);
        // Settled before the handler runs, so that a change it makes to the role or the panel does
        // not decide whether the call is reported.
        const fromPanel = isFromPanel(call);
        // A handler that returns nothing is answered with an empty object, which `afterAdmin` can
        // take as well.
        const reply = (await handler(call as Call<A>)) ?? {};
        if (fromPanel) afterAdmin(path, call, reply);
        return reply;
      },
    });
  };

  // Asks about the caller and not the route's rules, so a call open to every user also counts when
  // an administrator makes it with the panel open.
  function isFromPanel(call: Call): call is Call<'user'> {
    const { account, headers } = call;
    return Boolean(account?.adminRole) && panels.isOpen(account!, headers['x-vumaro-admin-panel']);
  }

  async function admit(request: FastifyRequest, rules: Rules): Promise<Identity | null> {
    const { authorization } = request.headers;
    // Open calls end here: neither idle hours nor a temporary PIN stop them, and the identity may
    // be null.
    if (rules.access === 'public') return identities.optional(authorization);
    const identity = await identities.require(authorization);
    // Comes before the temporary PIN: a session that is both idle and on such a PIN is first asked
    // for the PIN.
    if (!rules.idle && !identities.isAwake(identity.claims)) throw identities.pinWanted(identity.claims);
    if (!rules.temporaryPin && identity.claims.pin_change_required) {
      throw new Refusal(403, 'PIN_CHANGE_REQUIRED', OWN_PIN_FIRST);
    }
    if (rules.access === 'admin') checkAdministrator(identity, request, rules);
    return identity;
  }

  function checkAdministrator({ account }: Identity, request: FastifyRequest, { permission }: Rules): void {
    // Checked before the panel, so that somebody without a role is refused outright instead of
    // being asked to open one.
    if (!account.adminRole) throw permissionDenied();
    // Whoever has just got another role must open the panel anew, and finds the desks of that role there.
    if (!panels.isOpen(account, header(request, 'x-vumaro-admin-panel'))) {
      throw new Refusal(403, 'ADMIN_PANEL_SESSION_REQUIRED', OPEN_PANEL);
    }
    // One permission or a list becomes a list, of which a single match is enough. Without any, an
    // open panel suffices.
    const permissions = permission === undefined ? [] : [permission].flat();
    if (permissions.length && !permissions.some((one) => hasAdminPermission(account, one))) {
      throw permissionDenied();
    }
  }
}

export const permissionDenied = () => new Refusal(403, 'ADMIN_PERMISSION_DENIED', NOT_ALLOWED);

/**
 * A raw upload goes into `file` and leaves `body` an empty record, so handlers can read fields
 * without a check. The path loses its prefix and query but keeps real ids:
 * "/api/transactions/7?full=1" becomes "/transactions/7", while `before` gets the pattern.
 */
function callOf(request: FastifyRequest, identity: Identity | null): Call {
  const { body } = request;
  // In order of precedence: the first header that is not empty wins.
  const keys = ['idempotency-key', 'x-idempotency-key', 'x-vumaro-upload-key'];
  return {
    account: identity?.account ?? null,
    claims: identity?.claims ?? null,
    params: request.params as Record<string, string>,
    query: request.query as Record<string, string>,
    body: Buffer.isBuffer(body) ? {} : ((body ?? {}) as Record<string, unknown>),
    headers: request.headers as Record<string, string | undefined>,
    idempotencyKey: keys.map((key) => header(request, key)).find(Boolean) ?? null,
    file: Buffer.isBuffer(body)
      ? { bytes: body, contentType: header(request, 'content-type') ?? 'application/octet-stream' }
      : null,
    method: request.method,
    address: request.ip,
    path: request.url.replace(/^\/api|\?.*$/g, ''),
  } as Call;
}

const header = (request: FastifyRequest, name: string) => request.headers[name] as string | undefined;

const OWN_PIN_FIRST = {
  sw: 'Weka kwanza PIN yako binafsi.',
  en: 'Set a PIN of your own first.',
  fr: "Définissez d'abord votre propre PIN.",
};

const NOT_ALLOWED = {
  sw: 'Huna ruhusa ya kufanya hivi.',
  en: 'You are not allowed to do this.',
  fr: "Vous n'avez pas l'autorisation de faire cela.",
};

const OPEN_PANEL = {
  sw: 'Fungua Admin Panel kwa password yako ili kuendelea.',
  en: 'Open the Admin Panel with your password to continue.',
  fr: "Ouvrez le panneau d'administration avec votre mot de passe pour continuer.",
};
