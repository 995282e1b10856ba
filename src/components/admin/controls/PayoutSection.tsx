/*
 * Sets how sellers and delivery agents are paid: the payout mode, the switches and the amounts,
 * one half for each side. The halves are built alike, each with a local save that ties the shared
 * controls to its own part of the records and its own service call. Modes and toggleOf serve both,
 * and put a question to the admin before they save. Numbers go another way: they are checked when
 * the button is pressed and saved without a question.
 */
import {
  updateAgentPayoutControls,
  updateSellerPayoutControls,
  type AgentPayoutControls,
  type PayoutMode,
  type SellerPayoutControls,
} from '@/api/settings';
import AppButton from '@/components/AppButton';
import { SectionCard } from '@/components/FormKit';
import { localizedCopy } from '@/content/localizedCopy';
import { tell, tellFailure } from '@/hooks/tell';
import { NUMBER_LIMITS } from '@/rules/adminLimits';

import ControlCard, { NumberField, SectionNote, SectionTitle } from './ControlCard';
import type { SectionProps } from './useSystemControls';

/**
 * The order matters: saveNumbers unpacks the values by position. The list also sets the order of
 * the fields on the screen and names the fields that the save covers.
 */
const AGENT_NUMBERS = [
  'agentMinimumWithdrawal',
  'agentCommissionRate',
  'agentCommissionMinimum',
  'agentCommissionMaximum',
] as const;

/** How sellers and delivery agents come to their earnings. */
export default function PayoutSection(props: SectionProps) {
  return (
    <>
      <SellerPayouts {...props} />
      <AgentPayouts {...props} />
    </>
  );
}

function SellerPayouts({ controls, records: { seller } }: SectionProps) {
  // The changes are used twice, as what to show and as what to send. The list of numbers is left
  // out when a mode or a switch is saved, as no typed field is involved then.
  const save = (name: string, changes: Partial<SellerPayoutControls>, numbers?: readonly string[]) =>
    controls.save({
      part: 'seller',
      name,
      shown: changes,
      numbers,
      send: () => updateSellerPayoutControls(changes),
      failed: tellFailure('systemControls.seller.title', 'systemControls.seller.failed'),
    });

  async function saveMinimum() {
    const sellerMinimumWithdrawal = Number(
      controls.numbers.textOf('sellerMinimumWithdrawal', seller.sellerMinimumWithdrawal),
    );
    // There is a lower bound only, and an amount equal to it passes. A refusal ends here, before
    // anything is sent.
    if (sellerMinimumWithdrawal < NUMBER_LIMITS.sellerMinimumWithdrawal.min) {
      return tell('systemControls.seller.minimum', 'systemControls.seller.minimumInvalid');
    }
    // The first name has to match the one the button compares with busy, or its spinner would not
    // show. The last argument names the number field that this save covers.
    await save('sellerMinimumWithdrawal', { sellerMinimumWithdrawal }, ['sellerMinimumWithdrawal']);
  }

  // Gives the props of both switch cards below. Their warning compares the value with whether the
  // card is the manual one, so it lights up when payouts are off or when manual withdrawals are
  // on.
  const toggle = toggleOf(controls, save);
  return (
    <>
      <SectionTitle>{localizedCopy('systemControls.seller.title')}</SectionTitle>
      <Modes
        side="seller"
        mode={seller.sellerPayoutMode}
        controls={controls}
        onChoose={(sellerPayoutMode) =>
          void save(`sellerPayoutMode:${sellerPayoutMode}`, { sellerPayoutMode })
        }
      />
      {(['sellerPayoutsEnabled', 'sellerManualWithdrawalsEnabled'] as const).map((name) => (
        <ControlCard
          key={name}
          {...toggle(name, seller[name])}
          warning={seller[name] === (name === 'sellerManualWithdrawalsEnabled')}
        />
      ))}
      <SectionCard>
        <NumberField
          controls={controls}
          name="sellerMinimumWithdrawal"
          saved={seller.sellerMinimumWithdrawal}
          label={localizedCopy('systemControls.seller.minimum')}
          helperText={localizedCopy('systemControls.seller.minimumText')}
        />
        <AppButton
          title={localizedCopy('lit.508156a39b')}
          loading={controls.busy === 'sellerMinimumWithdrawal'}
          disabled={controls.busy !== null}
          onPress={() => void saveMinimum()}
        />
      </SectionCard>
      <SectionNote>{localizedCopy('systemControls.seller.note')}</SectionNote>
    </>
  );
}

function AgentPayouts({ controls, records: { agent } }: SectionProps) {
  // The counterpart of the seller's save, bound to the agent part and the agent service call.
  // Mixing up the two parts would show one side's changes in the other side's records.
  const save = (name: string, changes: Partial<AgentPayoutControls>, numbers?: readonly string[]) =>
    controls.save({
      part: 'agent',
      name,
      shown: changes,
      numbers,
      send: () => updateAgentPayoutControls(changes),
      failed: tellFailure('systemControls.agent.title', 'systemControls.agent.failed'),
    });

  async function saveNumbers() {
    // Unpacked by position from AGENT_NUMBERS. All four are plain numbers and the cast fixes just
    // their count, so a changed order there would swap the values without a type error.
    const [agentMinimumWithdrawal, agentCommissionRate, agentCommissionMinimum, agentCommissionMaximum] =
      AGENT_NUMBERS.map((name) => Number(controls.numbers.textOf(name, agent[name]))) as [
        number,
        number,
        number,
        number,
      ];
    // Puts every refusal of this form under the same title. Checks run in order and stop at the
    // first that fails, so one message appears at a time.
    const refuse = (message: Parameters<typeof tell>[1]) => tell('systemControls.agent.money', message);
    if (agentMinimumWithdrawal < NUMBER_LIMITS.agentMinimumWithdrawal.min)
      return refuse('systemControls.agent.minimumInvalid');
    // What is no number compares as false.
    if (!(agentCommissionRate <= NUMBER_LIMITS.agentCommissionRate.max))
      return refuse('systemControls.agent.rateInvalid');
    // The two bounds are compared just when the maximum is above zero. With a minimum of 500, a
    // maximum of 300 is refused, 500 is accepted, and 0 is let through.
    if (agentCommissionMaximum > 0 && agentCommissionMaximum < agentCommissionMinimum) {
      return refuse('systemControls.agent.boundsInvalid');
    }
    // The checks above look at all four numbers, also those nobody has touched, because the bounds
    // depend on one another. What is sent is decided afterwards, by typedOf.
    const changes = controls.numbers.typedOf({
      agentMinimumWithdrawal,
      agentCommissionRate,
      agentCommissionMinimum,
      agentCommissionMaximum,
    });
    // All four names go along, whatever typedOf has left in changes.
    await save('agentFinancialSettings', changes, AGENT_NUMBERS);
  }

  // The agent's cards state their warnings one by one: payouts warn when off, manual withdrawals
  // when on, and the commission switch has none.
  const toggle = toggleOf(controls, save);
  return (
    <>
      <SectionTitle>{localizedCopy('systemControls.agent.title')}</SectionTitle>
      <Modes
        side="agent"
        mode={agent.agentPayoutMode}
        controls={controls}
        onChoose={(agentPayoutMode) => void save(`agentPayoutMode:${agentPayoutMode}`, { agentPayoutMode })}
      />
      <ControlCard
        {...toggle('agentPayoutsEnabled', agent.agentPayoutsEnabled)}
        warning={!agent.agentPayoutsEnabled}
      />
      <ControlCard
        {...toggle('agentManualWithdrawalsEnabled', agent.agentManualWithdrawalsEnabled)}
        warning={agent.agentManualWithdrawalsEnabled}
      />
      <ControlCard {...toggle('agentCommissionEnabled', agent.agentCommissionEnabled)} />
      <SectionCard>
        <SectionTitle>{localizedCopy('systemControls.agent.money')}</SectionTitle>
        <SectionNote>{localizedCopy('systemControls.agent.moneyText')}</SectionNote>
        {AGENT_NUMBERS.map((name) => (
          <NumberField
            key={name}
            controls={controls}
            name={name}
            saved={agent[name]}
            label={localizedCopy(`systemControls.${name}`)}
            fraction={name === 'agentCommissionRate'}
          />
        ))}
        <AppButton
          title={localizedCopy('lit.508156a39b')}
          loading={controls.busy === 'agentFinancialSettings'}
          disabled={controls.busy !== null}
          onPress={() => void saveNumbers()}
        />
      </SectionCard>
      <SectionNote>{localizedCopy('systemControls.agent.note')}</SectionNote>
    </>
  );
}

type ModesProps = {
  side: 'seller' | 'agent';
  mode: PayoutMode;
  controls: SectionProps['controls'];
  /**
   * Called after the admin has agreed to the question, so the parent can save straight away.
   */
  onChoose: (mode: PayoutMode) => void;
};

/** Two switches for one choice: one of them is always on. */
function Modes({ side, mode, controls, onChoose }: ModesProps) {
  async function change(next: PayoutMode, on: boolean) {
    const title = `systemControls.${side}.mode` as const;
    // Turning a switch off would leave no mode, so it is answered with a message and nothing
    // changes. In 'automatic' the way to the other mode is to turn 'manual' on, which asks and
    // then calls onChoose('manual').
    if (!on) return tell(title, 'systemControls.oneMode');
    const question = next === 'automatic' ? 'askAutomatic' : 'askManual';
    if (await controls.ask(localizedCopy(title), localizedCopy(`systemControls.${side}.${question}`))) {
      onChoose(next);
    }
  }
  // Both values are derived from mode, so the cards can't both be on. The warning marks the manual
  // card while manual is the mode in force.
  return (['automatic', 'manual'] as const).map((one) => (
    <ControlCard
      key={one}
      title={localizedCopy(`systemControls.${one}`)}
      subtitle={localizedCopy(`systemControls.${side}.${one}`)}
      value={mode === one}
      disabled={controls.busy !== null}
      warning={mode === 'manual' && one === 'manual'}
      onChange={(on) => void change(one, on)}
    />
  ));
}

/**
 * Each name is a field of the settings and also part of the copy keys for its title and text. A
 * new switch needs both texts.
 */
type ToggleName =
  | 'sellerPayoutsEnabled'
  | 'sellerManualWithdrawalsEnabled'
  | 'agentPayoutsEnabled'
  | 'agentManualWithdrawalsEnabled'
  | 'agentCommissionEnabled';

/** What a card of one of these switches needs. */
function toggleOf<Name extends ToggleName>(
  controls: SectionProps['controls'],
  save: (name: Name, changes: Record<Name, boolean>) => Promise<void>,
) {
  async function change(name: Name, on: boolean) {
    const title = localizedCopy(`systemControls.${name}.title` as const);
    const question = localizedCopy(on ? 'systemControls.turnOn' : 'systemControls.suspend', { v0: title });
    // The third argument is true when the switch is being turned off, which sets suspending apart
    // from turning on. Without a yes nothing is saved, and the card keeps the value from the
    // records.
    if (await controls.ask(title, question, !on)) {
      // The name serves as the mark of the running save and as the one key in changes. TypeScript
      // widens a computed key to string, hence the cast.
      await save(name, { [name]: on } as Record<Name, boolean>);
    }
  }
  // Leaves the warning out, as its sense differs between switches; the caller adds it beside the
  // spread props.
  return (name: Name, value: boolean) => ({
    title: localizedCopy(`systemControls.${name}.title` as const),
    subtitle: localizedCopy(`systemControls.${name}.text` as const),
    value,
    disabled: controls.busy !== null,
    onChange: (on: boolean) => void change(name, on),
  });
}
