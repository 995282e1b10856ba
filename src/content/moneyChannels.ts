import { localizedCopy, type CopyKey } from './localizedCopy';

const NAMES: Record<string, CopyKey> = {
  mpesa: 'channel.mpesa',
  airtel: 'channel.airtel',
  mixx: 'channel.mixx',
  halopesa: 'channel.halopesa',
  bank: 'channel.bank',
  nmb: 'channel.nmb',
  crdb: 'channel.crdb',
  nbc: 'channel.nbc',
  absa: 'channel.absa',
  stanbic: 'channel.stanbic',
  other: 'channel.other',
};

/** What people call the network or bank through which money moves; a code that is new here shows as it is. */
export function channelName(code: string): string {
  const name = NAMES[code];
  return name ? localizedCopy(name) : code;
}
