import { createContext, useContext, useEffect, useRef, useState, type ReactNode } from 'react';

import AppConfirmDialog, { type ConfirmationTone } from '@/components/AppConfirmDialog';

import { useAuth } from './AuthProvider';

export type ConfirmationRequest = {
  title: string;
  message: string;
  /** The total of a payment: the largest line of the dialog. */
  sum?: string;
  confirmLabel?: string;
  cancelLabel?: string;
  tone?: ConfirmationTone;
  irreversible?: boolean;
};

type Confirmation = { confirm(request: ConfirmationRequest): Promise<boolean> };

const ConfirmationContext = createContext<Confirmation | null>(null);

/** Owns the one confirmation dialog of the app; it stays open across moves between screens. */
export function ConfirmationProvider({ children }: { children: ReactNode }) {
  const { sessionLocked } = useAuth();
  // The request stays when it has been answered: the dialog still shows it while it fades.
  const [request, setRequest] = useState<ConfirmationRequest>();
  const [open, setOpen] = useState(false);
  const pending = useRef<((answer: boolean) => void) | null>(null);

  const [value] = useState<Confirmation>(() => ({
    confirm(next) {
      pending.current?.(false);
      setRequest(next);
      setOpen(true);
      return new Promise((resolve) => {
        pending.current = resolve;
      });
    },
  }));

  function answer(yes: boolean) {
    pending.current?.(yes);
    pending.current = null;
    setOpen(false);
  }

  // A question that is open when the session locks must not be answered by whoever holds the phone now.
  if (sessionLocked && open) setOpen(false);
  useEffect(() => {
    if (!sessionLocked) return;
    pending.current?.(false);
    pending.current = null;
  });

  return (
    <ConfirmationContext value={value}>
      {children}
      {request ? (
        <AppConfirmDialog
          {...request}
          visible={open}
          onConfirm={() => answer(true)}
          onCancel={() => answer(false)}
        />
      ) : null}
    </ConfirmationContext>
  );
}

export function useConfirmation(): Confirmation {
  const value = useContext(ConfirmationContext);
  if (!value) throw new Error('useConfirmation must be used inside ConfirmationProvider.');
  return value;
}
