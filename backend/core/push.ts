import type { Store, StoredRecord } from './store';

type PushMessage = {
  notification?: { title?: string; body?: string };
  data: Record<string, string | undefined>;
};

type Registration = StoredRecord & { accountId: string };
type Delivery = { type: 'push'; message: PushMessage; opened: boolean } | { type: 'push-token-lost' };
type Device = (delivery: Delivery) => void;

/** Push messages, carried by the live connections of the devices that registered for a person. */
export class Push {
  private readonly devices = new Map<string, Set<Device>>();
  /** Messages that a person tapped while the app was closed: the app asks for its own when it starts. */
  private readonly launches = new Map<string, PushMessage>();

  constructor(private readonly store: Store) {}

  private get registrations() {
    return this.store.collection<Registration>('push_tokens');
  }

  register(token: string, accountId: string): void {
    this.registrations.put({ id: token, accountId });
  }

  unregister(token: string): void {
    this.registrations.remove(token);
  }

  /** No device gets the person's messages any more. */
  unregisterAll(accountId: string): void {
    for (const { id } of this.registrations.filter((one) => one.accountId === accountId)) this.unregister(id);
  }

  /**
   * To all devices of the person; `opened` as if the person had tapped the message. Tells how many got it, and on how many
   * of them the app is open.
   */
  send(accountId: string, message: PushMessage, { opened = false } = {}) {
    const tokens = this.registrations.filter((one) => one.accountId === accountId).map(({ id }) => id);
    for (const token of tokens) {
      const devices = this.devices.get(token);
      devices?.forEach((deliver) => deliver({ type: 'push', message, opened }));
      if (!devices && opened) this.launches.set(token, message);
    }
    return { devices: tokens.length, open: tokens.filter((token) => this.devices.has(token)).length };
  }

  takeLaunchMessage(token: string): PushMessage | null {
    const message = this.launches.get(token) ?? null;
    this.launches.delete(token);
    return message;
  }

  connect(token: string, device: Device): () => void {
    const devices = this.devices.get(token) ?? new Set();
    this.devices.set(token, devices.add(device));
    return () => {
      devices.delete(device);
      if (devices.size === 0 && this.devices.get(token) === devices) this.devices.delete(token);
    };
  }

  /** After a reset nobody is registered: the devices take new tokens, which makes them register again. */
  renewTokens(): void {
    this.launches.clear();
    for (const devices of this.devices.values()) devices.forEach((tell) => tell({ type: 'push-token-lost' }));
  }
}
