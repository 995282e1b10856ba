import type { Service } from '../../core/service';
import { forgetOtherPayoutProfile } from '../money/payoutProfiles';
import { endApprovals } from '../supportRecords';
import { releaseDevices } from './devices';

/**
 * The account is its owner's again: whoever was in it before sees, hears and is paid nothing any more, and whoever
 * else has claimed it must ask anew.
 */
export function shutOutOthers(service: Service, accountId: string): void {
  service.identities.endSessions(accountId);
  service.push.unregisterAll(accountId);
  releaseDevices(service, accountId);
  forgetOtherPayoutProfile(service, accountId);
  endApprovals(service, accountId);
}
