import { useState } from 'react';

import { isTransientNetworkError } from '@/api/core/client';
import { getLaunchMode, getPricingConfig, setLaunchMode } from '@/api/pricing';
import {
  getAgentPayoutControls,
  getDataRetention,
  getPaymentProviderControls,
  getSellerPayoutControls,
  getServiceControls,
  getSystemHealth,
  type AgentPayoutControls,
  type DataRetentionSettings,
  type PaymentProviderControls,
  type SellerPayoutControls,
  type ServiceControls,
} from '@/api/settings';
import { localizedCopy } from '@/content/localizedCopy';
import { tell, tellFailure, useToldFailure } from '@/hooks/tell';
import { useAction, type FailureTeller } from '@/hooks/useAction';
import { useLatest } from '@/hooks/useLatest';
import { useScreenQuery } from '@/hooks/useScreenQuery';
import { useConfirmation } from '@/providers/ConfirmationProvider';

export type ControlRecords = {
  launch: { enabled: boolean };
  services: ServiceControls;
  providers: PaymentProviderControls;
  seller: SellerPayoutControls;
  agent: AgentPayoutControls;
  retention: DataRetentionSettings;
};

type Change<Part extends keyof ControlRecords> = {
  part: Part;
  /** Names what is being saved. */
  name: string;
  /** Shows at once, and goes back if the service refuses it. */
  shown?: Partial<ControlRecords[Part]>;
  send: () => Promise<ControlRecords[Part]>;
  failed: FailureTeller;
  /** Typed numbers that are saved with it. */
  numbers?: readonly string[];
  /** What the person reads when it is done. */
  told?: () => void;
};

export type SystemControls = ReturnType<typeof useSystemControls>;

/** All that steers the platform: read together, changed one thing at a time. */
export function useSystemControls() {
  const { confirm } = useConfirmation();
  const { busy, run } = useAction();
  const [typed, setTyped] = useState<Record<string, string>>({});
  const {
    data: records,
    setData,
    loading,
    error,
    refreshing,
    reload,
  } = useScreenQuery({ queryKey: ['systemControls'], queryFn: readControls, keep: false });
  const {
    data: measured,
    error: notMeasured,
    reload: measure,
  } = useScreenQuery({
    queryKey: ['systemHealth'],
    queryFn: getSystemHealth,
    onReturn: 'stay',
    keep: false,
  });
  const latest = useLatest(records);
  useToldFailure(records && error, 'lang.admin.system.control', 'systemControls.loadFailed');

  // An answer that was under way is thrown away with each of these: it may be older than the change.
  const show = <Part extends keyof ControlRecords>(part: Part, record: ControlRecords[Part]) =>
    setData((held) => held && { ...held, [part]: record });

  function save<Part extends keyof ControlRecords>({
    part,
    name,
    shown,
    send,
    failed,
    numbers = [],
    told,
  }: Change<Part>) {
    return run(
      name,
      async () => {
        const before = latest.current?.[part];
        if (!before) return;
        show(part, { ...before, ...shown });
        try {
          show(part, await sendAgainIfLost(send));
        } catch (refused) {
          show(part, before);
          throw refused;
        }
        forget(numbers);
        void measure();
        return told;
      },
      failed,
    );
  }

  const forget = (names: readonly string[]) =>
    setTyped((held) => Object.fromEntries(Object.entries(held).filter(([name]) => !names.includes(name))));

  /** Puts the question that stands before most changes. */
  const ask = (title: string, message: string, danger = false) =>
    confirm({
      title,
      message,
      confirmLabel: localizedCopy('systemControls.yes'),
      cancelLabel: localizedCopy('lit.7f4981c5b5'),
      tone: danger ? 'danger' : 'default',
    });

  const setLaunch = (enabled: boolean) =>
    save({
      part: 'launch',
      name: 'launchMode',
      async send() {
        const launch = await setLaunchMode(enabled);
        // This phone's own prices follow. Without them the service still names the right one.
        getPricingConfig(true).catch(() => {});
        return launch;
      },
      failed: tellFailure('lit.6beeb508c1', 'systemControls.launch.failed'),
      told: () =>
        tell('lit.95477f7e6f', enabled ? 'lang.admin.launch.onZeroFees' : 'lang.admin.launch.offPricing'),
    });

  return {
    records,
    health: notMeasured ? undefined : measured,
    loading,
    error,
    refreshing,
    reload: () => Promise.all([reload(), measure()]),
    busy,
    run,
    save,
    ask,
    show,
    measure,
    setLaunch,
    /** Numbers wait here until they are saved, whichever section is open. */
    numbers: {
      textOf: (name: string, saved: number) => typed[name] ?? String(saved),
      /** Those that were typed: a colleague may have set the others since. */
      typedOf: <Numbers extends Record<string, number>>(numbers: Numbers) =>
        Object.fromEntries(
          Object.entries(numbers).filter(([name]) => typed[name] !== undefined),
        ) as Partial<Numbers>,
      type: (name: string, text: string) => setTyped((held) => ({ ...held, [name]: text })),
    },
  };
}

/**
 * A setting can be sent twice. Where only the first answer got lost, the second one tells that all is well; any answer
 * that did come is shown as it is.
 */
async function sendAgainIfLost<Reply>(send: () => Promise<Reply>): Promise<Reply> {
  try {
    return await send();
  } catch (error) {
    if (!isTransientNetworkError(error)) throw error;
    return send();
  }
}

async function readControls(): Promise<ControlRecords> {
  const [launch, services, providers, seller, agent, retention] = await Promise.all([
    getLaunchMode(),
    getServiceControls(),
    getPaymentProviderControls(),
    getSellerPayoutControls(),
    getAgentPayoutControls(),
    getDataRetention(),
  ]);
  return { launch, services, providers, seller, agent, retention };
}

export type SectionProps = { controls: SystemControls; records: ControlRecords };
