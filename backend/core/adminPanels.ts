import { randomBytes } from 'node:crypto';
import type { AdminPermission } from '@/rules/adminPermissions';
import { hasAdminPermission } from '@/rules/routeGroups';
import type { Account } from './account';
import type { Clock } from './clock';
import type { Call } from './service';
import { sha256 } from './sha256';
import type { Store, StoredRecord } from './store';

const OPEN_FOR_MS = 15 * 60_000;

/** An open panel, under the hash of its token: the token itself is only known to the administrator's app. */
type Panel = StoredRecord & { accountId: string; expiresAt: string };

/** Which administrators have their panel open, and until when. */
export class AdminPanels {
  constructor(
    private readonly store: Store,
    private readonly clock: Clock,
  ) {}

  private get panels() {
    return this.store.collection<Panel>('admin_panels');
  }

  open(account: Account): { panelToken: string; expiresAt: string } {
    const panelToken = randomBytes(32).toString('hex');
    const expiresAt = this.clock.iso(OPEN_FOR_MS);
    this.panels.put({ id: sha256(panelToken), accountId: account.id, expiresAt });
    return { panelToken, expiresAt };
  }

  isOpen(account: Account, token: string | undefined): boolean {
    const panel = token ? this.panels.get(sha256(token)) : undefined;
    return panel?.accountId === account.id && Date.parse(panel.expiresAt) > this.clock.now();
  }

  /** Whether an administrator with one of these permissions calls from the open panel. */
  permits({ account, headers }: Call<'user'>, ...permissions: AdminPermission[]): boolean {
    return (
      permissions.some((permission) => hasAdminPermission(account, permission)) &&
      this.isOpen(account, headers['x-vumaro-admin-panel'])
    );
  }

  /** Keeps an open panel open for another while. */
  extend(token: string): { expiresAt: string } {
    const expiresAt = this.clock.iso(OPEN_FOR_MS);
    this.panels.patch(sha256(token), { expiresAt });
    return { expiresAt };
  }

  close(token: string): void {
    this.panels.remove(sha256(token));
  }

  closeAll(accountId: string): void {
    for (const panel of this.panels.filter((one) => one.accountId === accountId))
      this.panels.remove(panel.id);
  }
}
