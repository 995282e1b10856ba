/*
 * Opens, extends and closes an administrator's panel session, guarded by a second password. The
 * client asks for the status first, then either unlocks with the existing password or, where
 * canBootstrap allows it, sets a first one; both ways end in panels.open. Refresh and lock then
 * work on the token from the request header.
 */
import { Refusal } from '../core/refusal';
import type { Area, Call, Service } from '../core/service';
import {
  checkPanelPassword,
  credentialsOf,
  newPanelPassword,
  setPanelPassword,
} from '../shared/people/credentials';

/** The second door before the administrators' screens, with a password of its own for each of them. */
export const adminPanel: Area = {
  install(service) {
    const { rest, panels } = service;
    const tokenOf = (call: Call) => call.headers['x-vumaro-admin-panel'] ?? '';

    rest('GET', '/admin/panel/status', { access: 'user' }, (call) => {
      // The route admits any signed-in user, so the handler checks the role itself; unlock and
      // bootstrap do the same.
      requireAdministrator(call);
      return status(service, call);
    });

    rest('POST', '/admin/panel/unlock', { access: 'user' }, (call) => {
      requireAdministrator(call);
      checkPanelPassword(service, call.account, call.body);
      return panels.open(call.account);
    });

    rest('POST', '/admin/panel/bootstrap', { access: 'user' }, (call) => {
      requireAdministrator(call);
      const password = newPanelPassword(call.body);
      // Computed anew from the stored credentials instead of relying on what the client was told.
      // Once a password is stored canBootstrap is false, so a second bootstrap gets 403 and cannot
      // replace it.
      if (!status(service, call).canBootstrap) throw new Refusal(403, 'PANEL_CONFIGURED', NOT_YOURS_TO_SET);
      setPanelPassword(service, call.account.id, password, { chosenBy: call.account });
      return panels.open(call.account);
    });

    rest('POST', '/admin/panel/refresh', { access: 'admin' }, (call) => panels.extend(tokenOf(call)));

    rest('POST', '/admin/panel/lock', { access: 'user' }, (call) => panels.close(tokenOf(call)));
  },
};

function requireAdministrator(call: Call<'user'>): void {
  if (!call.account.adminRole) throw new Refusal(403, 'ADMIN_PERMISSION_DENIED', NOT_ADMIN);
}

/** Only a super admin sets a first password alone; the others get theirs from one. */
function status(service: Service, { account }: Call<'user'>) {
  const configured = Boolean(credentialsOf(service, account.id).panelPasswordHash);
  return { configured, canBootstrap: !configured && account.adminRole === 'super_admin' };
}

const NOT_ADMIN = {
  sw: 'Akaunti hii si ya Admin.',
  en: 'This account is not an administrator.',
  fr: "Ce compte n'est pas administrateur.",
};

const NOT_YOURS_TO_SET = {
  sw: 'Password ya Admin Panel tayari ipo, au inawekwa na Super Admin.',
  en: 'The Admin Panel password exists already, or is set by a Super Admin.',
  fr: 'Le mot de passe existe déjà, ou est défini par un super administrateur.',
};
