/*
 * Lets an admin set the destination limit of delivery agents, and the monthly fee and trial days
 * of shops. Typed text lives in the shared controls; pressing a save button turns it into numbers,
 * checks them against the limits and refuses with a message if they don't fit. What passes goes
 * through the local save, which fills in the parts common to both forms and hands over to the
 * controls. While anything there is busy, both buttons are disabled.
 */
import { updateServiceControls, type ServiceControls } from '@/api/settings';
import AppButton from '@/components/AppButton';
import { SectionCard } from '@/components/FormKit';
import { localizedCopy, type CopyKey } from '@/content/localizedCopy';
import { tell, tellFailure } from '@/hooks/tell';
import { NUMBER_LIMITS } from '@/rules/adminLimits';

import { NumberField, SectionTitle } from './ControlCard';
import type { SectionProps } from './useSystemControls';

/**
 * Each name is both a field of the service settings and the key of its typed text, which is what
 * lets valueOf use one name for the two.
 */
type NumberName = 'deliveryAgentDestinationLimit' | 'shopMonthlyFee' | 'shopTrialDays';

/** How far delivery agents may go, and what a shop costs. */
export default function MarketplaceSection({ controls, records: { services } }: SectionProps) {
  const { busy, numbers } = controls;
  // Reads the field as it stands at the moment of the call, with the stored setting handed to
  // textOf beside the name. The result is a number, while the field itself deals in text.
  const valueOf = (name: NumberName) => Number(numbers.textOf(name, services[name]));

  // The name marks which button is at work: the buttons compare busy with the same string, so a
  // name changed here must be changed there too. The keys of changes tell the controls which
  // number fields this save covers.
  const save = (
    name: string,
    changes: Partial<ServiceControls>,
    { title, saved, failed }: Record<'title' | 'saved' | 'failed', CopyKey>,
  ) =>
    controls.save({
      part: 'services',
      name,
      numbers: Object.keys(changes),
      // Wrapped in a function, so the request isn't made until the controls call it.
      send: () => updateServiceControls(changes),
      failed: tellFailure(title, failed),
      told: () => tell('lit.95477f7e6f', saved),
    });

  function saveLimit() {
    const deliveryAgentDestinationLimit = valueOf('deliveryAgentDestinationLimit');
    const { min, max } = NUMBER_LIMITS.deliveryAgentDestinationLimit;
    // Both ends are inclusive: a limit equal to min or max is accepted.
    if (deliveryAgentDestinationLimit < min || deliveryAgentDestinationLimit > max) {
      return tell('lit.9631af52c6', 'systemControls.delivery.invalid');
    }
    void save(
      'deliveryAgentDestinationLimit',
      { deliveryAgentDestinationLimit },
      {
        title: 'lit.9631af52c6',
        saved: 'systemControls.delivery.saved',
        failed: 'systemControls.delivery.failed',
      },
    );
  }

  function saveShops() {
    const shopTrialDays = valueOf('shopTrialDays');
    // An upper bound is enough for the trial, since the field drops the minus sign and typed days
    // can't fall below zero. The maximum itself is accepted.
    if (shopTrialDays > NUMBER_LIMITS.shopTrialDays.max) {
      return tell('lit.3139001db1', 'systemControls.shops.trialInvalid');
    }
    // Both numbers pass through typedOf, and what it returns is the body of the request as well as
    // the source of the field names given to the controls. The fee has no limit of its own here.
    void save(
      'shopPilotSettings',
      numbers.typedOf({ shopMonthlyFee: valueOf('shopMonthlyFee'), shopTrialDays }),
      { title: 'lit.3139001db1', saved: 'systemControls.shops.saved', failed: 'manual.settingsNotSaved' },
    );
  }

  return (
    <>
      <SectionTitle>{localizedCopy('systemControls.delivery.heading')}</SectionTitle>
      <SectionCard>
        <NumberField
          controls={controls}
          name="deliveryAgentDestinationLimit"
          saved={services.deliveryAgentDestinationLimit}
          label={localizedCopy('systemControls.delivery.limit')}
          helperText={localizedCopy('systemControls.delivery.limitText')}
        />
        <AppButton
          title={localizedCopy('systemControls.delivery.save')}
          loading={busy === 'deliveryAgentDestinationLimit'}
          disabled={busy !== null}
          onPress={saveLimit}
        />
      </SectionCard>
      <SectionTitle>{localizedCopy('systemControls.shops.heading')}</SectionTitle>
      <SectionCard>
        <NumberField
          controls={controls}
          name="shopMonthlyFee"
          saved={services.shopMonthlyFee}
          label={localizedCopy('systemControls.shops.fee')}
          helperText={localizedCopy('systemControls.shops.feeText')}
        />
        <NumberField
          controls={controls}
          name="shopTrialDays"
          saved={services.shopTrialDays}
          label={localizedCopy('systemControls.shops.trial')}
          helperText={localizedCopy('systemControls.shops.trialText')}
        />
        <AppButton
          title={localizedCopy('systemControls.shops.save')}
          loading={busy === 'shopPilotSettings'}
          disabled={busy !== null}
          onPress={saveShops}
        />
      </SectionCard>
    </>
  );
}
