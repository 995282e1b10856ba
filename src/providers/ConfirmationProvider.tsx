import { useNavigationContainerRef } from 'expo-router';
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
  warning?: string;
};

type Confirmation = { confirm(request: ConfirmationRequest): Promise<boolean> };

const ConfirmationContext = createContext<Confirmation | null>(null);

/**
 * Owns the one confirmation dialog of the app. A question ends with the screen that asked it: above another one, a yes
 * would be given to what is no longer in view.
 */
export function ConfirmationProvider({ children }: { children: ReactNode }) {
  const { sessionLocked } = useAuth();
  const navigation = useNavigationContainerRef();
  // The screen counts, not its address, which two deals may share.
  const screenInView = () => (navigation.getCurrentRoute() as { key: string } | undefined)?.key;
  const askedOn = useRef<string | undefined>(undefined);
  // The request stays when it has been answered: the dialog still shows it while it fades.
  const [request, setRequest] = useState<ConfirmationRequest>();
  const [open, setOpen] = useState(false);
  const pending = useRef<((answer: boolean) => void) | null>(null);

  const [value] = useState<Confirmation>(() => ({
    confirm(next) {
      pending.current?.(false);
      askedOn.current = screenInView();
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

  useEffect(() =>
    navigation.addListener('state', () => {
      if (pending.current && screenInView() !== askedOn.current) answer(false);
    }),
  );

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
