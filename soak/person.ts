import type { Account } from '@/api/accounts';

import { DEMO_PANEL_PASSWORD } from '../backend/seeds/accounts';
import type { Line } from './line';
import type { Side, Wish } from './money';
import { openPhone, type Client } from './phone';
import type { Service } from './service';

const PIN = '1234';
const codeOf = (error: unknown) => String((error as { code?: unknown }).code);

/** Somebody with a phone, who does there what its screens offer. */
export class Person {
  private readonly app: Client;
  private signedIn = false;
  /** The money of which the app has yet to say that it is on its way. */
  readonly wishes: Partial<Record<Side, Wish>> = {};

  constructor(
    readonly account: Account,
    service: Service,
    line: Line,
  ) {
    this.app = openPhone(service, line);
  }

  get id() {
    return this.account.id;
  }

  /** Does something in the app. Where the app asks for the PIN or the panel's password first, it gets them. */
  async use<T>(act: (app: Client) => Promise<T>): Promise<T> {
    const { app } = this;
    if (!this.signedIn) {
      await app.loginWithPin({ phone: this.account.phone, pin: PIN });
      this.signedIn = true;
    }
    if (this.account.adminRole && !app.getAdminPanelToken()) await this.openPanel();
    try {
      return await act(app);
    } catch (error) {
      if (codeOf(error) === 'SESSION_INACTIVITY_EXPIRED')
        await app.reauthenticateWithPin(PIN, 'session_unlock');
      else if (codeOf(error) === 'ADMIN_PANEL_SESSION_REQUIRED') await this.openPanel();
      else throw error;
      return act(app);
    }
  }

  private async openPanel(): Promise<void> {
    const unlock = () => this.app.unlockAdminPanel(DEMO_PANEL_PASSWORD);
    const { panelToken, expiresAt } = await unlock().catch(async (error) => {
      if (codeOf(error) !== 'SESSION_INACTIVITY_EXPIRED') throw error;
      await this.app.reauthenticateWithPin(PIN, 'session_unlock');
      return unlock();
    });
    this.app.setAdminPanelSession(panelToken, expiresAt);
  }
}
