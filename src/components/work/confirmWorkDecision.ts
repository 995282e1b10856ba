import { localizedCopy } from '@/content/localizedCopy';
import { showAlert } from '@/platform/alerts';

export type WorkDecision = {
  title: string;
  message: string;
  confirmText?: string;
  cancelText?: string;
  /** Takes something away, or sends it back. */
  destructive?: boolean;
};

/** Asks before anything is changed at work; leaving the question is a no. */
export const confirmWorkDecision = ({
  title,
  message,
  confirmText = localizedCopy('manual.confirm'),
  cancelText = localizedCopy('manual.cancel'),
  destructive = false,
}: WorkDecision): Promise<boolean> =>
  new Promise((resolve) => {
    showAlert(title, message, [
      { text: cancelText, style: 'cancel', onPress: () => resolve(false) },
      {
        text: confirmText,
        style: destructive ? 'destructive' : 'default',
        onPress: () => resolve(true),
      },
    ]);
  });
