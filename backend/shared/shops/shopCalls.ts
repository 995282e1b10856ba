/*
 * Registers calls under /shops for signed-in users and puts one check before each handler: whether
 * the shops are switched on.
 */
import { Refusal } from '../../core/refusal';
import type { Handler, Method, Service } from '../../core/service';
import { controlsOf } from '../settingsRecords';

/** Nothing of the marketplace is answered while the operators have switched it off. */
export const shopCalls =
  (service: Service) =>
  <M extends Method, Path extends string>(
    method: M,
    path: Path,
    handler: Handler<'user', M, `/shops${Path}`>,
  ) =>
    service.rest(method, `/shops${path}`, { access: 'user' }, (call) => {
      // Read anew for each call, so a changed switch takes effect without registering the calls
      // again.
      if (!controlsOf(service.store).vumaroShopsEnabled) {
        throw new Refusal(503, 'VUMARO_SHOPS_DISABLED', SWITCHED_OFF);
      }
      return handler(call);
    });

const SWITCHED_OFF = {
  sw: 'Huduma ya maduka haipatikani kwa sasa.',
  en: 'The shops are currently unavailable.',
  fr: 'Les boutiques sont actuellement indisponibles.',
};
