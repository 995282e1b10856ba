import { localizedCopy } from '@/content/localizedCopy';
import { useContentConfig, useLocalizedCopyRevision } from '@/providers/ContentConfigProvider';
import { useTheme } from '@/theme';

import ButtonRow from './ButtonRow';
import Dialog, { DialogButton } from './Dialog';

export type ConfirmationTone = 'default' | 'danger' | 'success' | 'warning';

type AppConfirmDialogProps = {
  visible: boolean;
  title: string;
  message: string;
  /** The total of a payment, under the message: the largest line. */
  sum?: string;
  confirmLabel?: string;
  cancelLabel?: string;
  tone?: ConfirmationTone;
  irreversible?: boolean;
  /** What else must not be overlooked. */
  warning?: string;
  /** The confirmed action is running: the dialog stays and takes no answer. */
  loading?: boolean;
  onConfirm: () => void;
  onCancel: () => void;
};

/** Asks before a consequential step; screens reach it through `useConfirmation`. */
export default function AppConfirmDialog({
  confirmLabel = localizedCopy('deep.778ee87c753f'),
  cancelLabel = localizedCopy('lit.fb5baf591a'),
  tone = 'default',
  irreversible = false,
  warning,
  loading = false,
  onConfirm,
  onCancel,
  ...texts
}: AppConfirmDialogProps) {
  useLocalizedCopyRevision();
  const { t } = useContentConfig();
  const { colors } = useTheme().theme;
  const color = tone === 'default' ? colors.primary : colors[tone];

  return (
    <Dialog
      {...texts}
      warning={irreversible ? t('uiCopy.hatuaHiiNiYaMwishoNaHaiweziKdf9839') : warning}
      markColor={color}
      onRequestClose={() => {
        if (!loading) onCancel();
      }}
      answers={
        <ButtonRow>
          <DialogButton title={cancelLabel} disabled={loading} onPress={onCancel} />
          <DialogButton title={confirmLabel} color={color} loading={loading} onPress={onConfirm} />
        </ButtonRow>
      }
    />
  );
}
