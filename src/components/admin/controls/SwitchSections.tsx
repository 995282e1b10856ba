/*
 * Draws two groups of platform switches, one for what services do and one for what people see,
 * from two lists of names. Both lists go through the same Switches component, which reads each
 * value from the services record, asks before a change and saves it through the shared controls.
 * The launch switch stands apart: it has its own record and its own save function. One action runs
 * at a time, so all cards are disabled while controls.busy is set.
 */
import { updateServiceControls } from '@/api/settings';
import { localizedCopy } from '@/content/localizedCopy';
import { tellFailure } from '@/hooks/tell';

import ControlCard, { SectionNote, SectionTitle } from './ControlCard';
import type { SectionProps } from './useSystemControls';

/**
 * The order here is the order on the screen. Each name does three jobs: it is the key in the
 * services record, the field sent to the service, and the middle of the copy keys for title and
 * text. A new name therefore needs both texts.
 */
const SERVICES = [
  'maintenanceMode',
  'tesokaEnabled',
  'zuzoRuzavEnabled',
  'paymentsEnabled',
  'payoutsEnabled',
  'partnerProgramEnabled',
  'registrationsEnabled',
  'vumaroDeliveryEnabled',
  'vumaroShopsEnabled',
  'wholesaleMarketplaceEnabled',
  'onlineCourseMarketplaceEnabled',
  'productEnquiryChatEnabled',
  'transactionChatEnabled',
  'usersCanCreateShops',
  'shopRentCollectionEnabled',
  'disputesEnabled',
  'supportEnabled',
  'notificationsEnabled',
] as const;

/**
 * These live in the same services record as the names above; only the section that shows them
 * differs.
 */
const ENTRIES = [
  'tesokaVisible',
  'zuzoRuzavVisible',
  'vumaroShopsVisible',
  'retailMarketplaceVisible',
  'wholesaleMarketplaceVisible',
  'onlineCourseMarketplaceVisible',
  'myTransactionsVisible',
  'myInformationVisible',
  'myShopVisible',
  'reportsVisible',
  'earningsVisible',
  'payoutDetailsVisible',
  'secondaryPhoneVisible',
  'notificationsVisible',
  'supportVisible',
  'partnerProgramVisible',
  'vumaroDeliveryVisible',
  'dashboardTesokaHeroVisible',
  'dashboardTesokaSafetyVisible',
] as const;

/**
 * Derived from the two lists, so a name added to either is accepted by Switches without a second
 * declaration.
 */
type Name = (typeof SERVICES)[number] | (typeof ENTRIES)[number];

/** Turned on, these reach everybody at once. */
const DANGEROUS: readonly Name[] = ['maintenanceMode', 'tesokaEnabled'];

/** What the service does at all. */
export function ServiceSection({ controls, records }: SectionProps) {
  // The launch card calls setLaunch directly, which saves without a question, unlike the switches
  // below it.
  return (
    <>
      <SectionTitle>{localizedCopy('systemControls.price')}</SectionTitle>
      <ControlCard
        title={localizedCopy('systemControls.launch.title')}
        subtitle={localizedCopy('systemControls.launch.text')}
        value={records.launch.enabled}
        disabled={controls.busy !== null}
        onChange={controls.setLaunch}
      />
      <SectionTitle>{localizedCopy('systemControls.killSwitches')}</SectionTitle>
      <Switches names={SERVICES} controls={controls} records={records} />
    </>
  );
}

/** What people find in their app. */
export function VisibilitySection(props: SectionProps) {
  return (
    <>
      <SectionTitle>{localizedCopy('systemControls.rollout')}</SectionTitle>
      <SectionNote>{localizedCopy('systemControls.rolloutNote')}</SectionNote>
      <Switches names={ENTRIES} {...props} />
    </>
  );
}

function Switches({ names, controls, records }: SectionProps & { names: readonly Name[] }) {
  // The danger tone depends on direction too: turning maintenanceMode on is asked as a danger,
  // turning it off is not, and paymentsEnabled is asked plainly both ways.
  async function change(name: Name, value: boolean) {
    const title = localizedCopy(`systemControls.${name}.title`);
    const direction = localizedCopy(value ? 'systemControls.toTurnOn' : 'systemControls.toTurnOff');
    const question = localizedCopy('systemControls.sure', { v0: direction, v1: title });
    if (!(await controls.ask(title, question, value && DANGEROUS.includes(name)))) return;
    await controls.save({
      part: 'services',
      name,
      shown: { [name]: value },
      // Sends just the changed switch, not the whole record held here, which may be older than a
      // colleague's change. The full record in the reply then replaces the held one.
      send: () => updateServiceControls({ [name]: value }),
      failed: tellFailure('lit.6beeb508c1', 'systemControls.switchFailed'),
    });
  }

  return names.map((name) => (
    <ControlCard
      key={name}
      title={localizedCopy(`systemControls.${name}.title`)}
      subtitle={localizedCopy(`systemControls.${name}.text`)}
      value={records.services[name]}
      disabled={controls.busy !== null}
      warning={records.services[name] && DANGEROUS.includes(name)}
      onChange={(value) => void change(name, value)}
    />
  ));
}
