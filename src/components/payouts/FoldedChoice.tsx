/*
 * Shows either the whole list of options or one slim row with the chosen option. No state is kept
 * here: `open` and `chosen` come from the parent, a press only reports through `onChoose` or
 * `onReopen`, and the view changes once the parent passes new props.
 */
import type { ReactNode } from 'react';

import ChosenRow from '@/components/ChosenRow';
import PaymentItem from '@/components/payments/PaymentItem';

type FoldedChoiceProps<T extends string> = {
  options: readonly T[];
  titleOf: (option: T) => string;
  iconOf?: (option: T) => ReactNode;
  chosen: T | null;
  open: boolean;
  onChoose: (option: T) => void;
  onReopen: () => void;
  changeLabel: string;
};

/** A list to choose from that folds into the chosen one, and opens again at a press. */
export default function FoldedChoice<T extends string>({
  options,
  titleOf,
  iconOf,
  chosen,
  open,
  onChoose,
  onReopen,
  changeLabel,
}: FoldedChoiceProps<T>) {
  // Without a choice there is no row to fold into, so the list shows even when `open` is false.
  if (open || !chosen) {
    return options.map((option) => (
      <PaymentItem
        key={option}
        icon={iconOf?.(option)}
        title={titleOf(option)}
        selected={option === chosen}
        onPress={() => onChoose(option)}
      />
    ));
  }
  return (
    <ChosenRow
      slim
      icon={iconOf?.(chosen)}
      title={titleOf(chosen)}
      changeLabel={changeLabel}
      onChange={onReopen}
    />
  );
}
