import type { Service } from '../../core/service';
import type { Words } from '../../core/words';

/** Tells somebody what they can no longer do; the words also say whom to ask. */
export function tellStopped(service: Service, accountId: string, stopped: Words): void {
  service.notify(accountId, { type: 'activity_stopped', title: TITLE, message: stopped });
}

/** The same for an agent, as the record was before: whoever was turned off earlier knows it. */
export function tellTurnedOff(
  service: Service,
  before: { id: string; status: string } | undefined,
  stopped: Words,
): void {
  if (before?.status === 'active') tellStopped(service, before.id, stopped);
}

const TITLE = {
  sw: 'Zuio kwenye akaunti yako',
  en: 'A restriction on your account',
  fr: 'Une restriction sur votre compte',
};
