/*
 * Chooses which provider collects payments and which one pays out, as two independent lists of
 * switches. In each list the active provider's card is on, and another is chosen by turning its
 * card on and agreeing to the question. The save shows the new choice through a changed copy of
 * the provider controls and sends just the provider's name to the service. The cards also carry
 * the provider's message and, for collecting, the last error.
 */
import {
  updatePaymentProviderControls,
  updatePayoutProviderControls,
  type PaymentProvider,
  type PayoutProvider,
} from '@/api/settings';
import { localizedCopy } from '@/content/localizedCopy';
import { tell, tellFailure } from '@/hooks/tell';

import ControlCard, { SectionNote, SectionTitle } from './ControlCard';
import type { SectionProps } from './useSystemControls';

/**
 * The lists set which cards appear and in what order. The backup can collect payments but is not
 * offered for payouts.
 */
const COLLECTING = ['clickpesa', 'snippe', 'backup'] as const;
const PAYING_OUT = ['clickpesa', 'snippe'] as const;

/**
 * The table is built at each call, so the text for the backup is looked up when it is needed and
 * not once at loading.
 */
const nameOf = (provider: PaymentProvider) =>
  ({ clickpesa: 'ClickPesa', snippe: 'Snippe', backup: localizedCopy('systemControls.backup') })[provider];

/** Who carries payments in, and payouts out. */
export default function ProviderSection({ controls, records }: SectionProps) {
  // The settings in force are renamed to current, because controls already means the shared state
  // and actions in this component.
  const { controls: current, providers, payoutProviders } = records.providers;
  const { activeProvider, activePayoutProvider, lastProviderError, lastProviderErrorProvider } = current;

  async function collectWith(provider: PaymentProvider, on: boolean) {
    // Some provider has to collect, so turning one off is refused with a hint to choose another.
    // The switch stays on, as its value comes from activeProvider.
    if (!on) return tell('systemControls.collection.title', 'systemControls.collection.chooseOther');
    const title = nameOf(provider);
    if (!(await controls.ask(title, localizedCopy('systemControls.collection.ask', { v0: title })))) return;
    // The other fields of current are copied along, so the payout provider and the last error stay
    // in what is shown while activeProvider changes.
    await controls.save({
      part: 'providers',
      name: `paymentProvider:${provider}`,
      shown: { controls: { ...current, activeProvider: provider } },
      send: () => updatePaymentProviderControls(provider),
      failed: tellFailure('systemControls.collection.title', 'systemControls.collection.failed'),
    });
  }

  async function payOutWith(provider: PayoutProvider, on: boolean) {
    // Turning off changes nothing here; a payout provider is replaced by turning on the other one.
    if (!on) return;
    const title = nameOf(provider);
    if (!(await controls.ask(title, localizedCopy('systemControls.payout.ask', { v0: title })))) return;
    // The name begins with payoutProvider, which keeps it apart from a collecting save for the
    // same provider: 'payoutProvider:snippe' against 'paymentProvider:snippe'.
    await controls.save({
      part: 'providers',
      name: `payoutProvider:${provider}`,
      shown: { controls: { ...current, activePayoutProvider: provider } },
      send: () => updatePayoutProviderControls(provider),
      failed: tellFailure('systemControls.payout.title', 'systemControls.payout.failed'),
    });
  }

  // Joins the parts that aren't empty. An active provider with the message 'Ready' and the error
  // 'timeout' reads as the active mark, then 'Ready • Last error: timeout'; an inactive one reads
  // 'Ready', because its error is held back.
  const stateOf = (active: boolean, message: string, lastError = '') =>
    [
      active && localizedCopy('systemControls.activeMark'),
      message,
      active && lastError && `Last error: ${lastError}`,
    ]
      .filter(Boolean)
      .join(' • ');

  return (
    <>
      <SectionTitle>{localizedCopy('systemControls.collection.title')}</SectionTitle>
      {COLLECTING.map((provider) => {
        const { message, configured } = providers[provider];
        // A single last error is kept, with the provider it came from. It goes to that provider's
        // card, so a new active provider isn't shown with the error of the one before.
        const lastError = lastProviderErrorProvider === provider ? lastProviderError : '';
        return (
          <ControlCard
            key={provider}
            title={nameOf(provider)}
            subtitle={stateOf(provider === activeProvider, message, lastError)}
            value={provider === activeProvider}
            disabled={controls.busy !== null}
            warning={!configured}
            onChange={(on) => void collectWith(provider, on)}
          />
        );
      })}
      <SectionNote>{localizedCopy('systemControls.collection.note')}</SectionNote>
      <SectionTitle>{localizedCopy('systemControls.payout.title')}</SectionTitle>
      {PAYING_OUT.map((provider) => {
        // Payout readiness has its own record, so the same provider may be configured for one
        // direction and stand out as unconfigured in the other.
        const { message, configured } = payoutProviders[provider];
        return (
          <ControlCard
            key={provider}
            title={nameOf(provider)}
            subtitle={stateOf(provider === activePayoutProvider, message)}
            value={provider === activePayoutProvider}
            disabled={controls.busy !== null}
            warning={!configured}
            onChange={(on) => void payOutWith(provider, on)}
          />
        );
      })}
      <SectionNote>{localizedCopy('systemControls.payout.note')}</SectionNote>
    </>
  );
}
