/*
 * Draws the receipt twice from the same data: as native views on the screen, and as HTML when a
 * PDF is wanted. The outer component opens the modal, Receipt holds the state of the export, and
 * Ticket draws the paper that a picture is taken of. An export makes a file first and then passes
 * its address to the share dialog. Both forms take their rows from receiptLines, so a new row
 * belongs there and not in the views.
 */
import { useRef, useState } from 'react';
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import AppButton from '@/components/AppButton';
import AppModal from '@/components/AppModal';
import ButtonRow from '@/components/ButtonRow';
import { localizedCopy } from '@/content/localizedCopy';
import { captureView } from '@/platform/captureView';
import { printPdf } from '@/platform/printPdf';
import { shareFile } from '@/platform/share';
import { useContentConfig, useLocalizedCopyRevision } from '@/providers/ContentConfigProvider';
import { themedStyles } from '@/theme/themedStyles';

import {
  receiptFileName,
  receiptHtml,
  receiptLines,
  receiptStatus,
  receiptTitle,
  ticketPaper,
  type ReceiptData,
  type ReceiptLine,
  type TicketTexts,
} from './receipt';

type ExportFormat = 'IMAGE' | 'PDF';
type MvpReceiptModalProps = { visible: boolean; data?: ReceiptData | null; onClose: () => void };

/** Shows a receipt as a paper ticket, to be kept as a picture or a PDF. */
export default function MvpReceiptModal({ visible, data, onClose }: MvpReceiptModalProps) {
  // Without data not even the modal is mounted, so Receipt can count on having some. The hooks
  // live in Receipt because this early return must not come between them.
  if (!data) return null;
  return (
    <AppModal visible={visible} label={receiptTitle(data)} place="bottom" onRequestClose={onClose}>
      <Receipt data={data} onClose={onClose} />
    </AppModal>
  );
}

function Receipt({ data, onClose }: { data: ReceiptData; onClose: () => void }) {
  useLocalizedCopyRevision();
  const { t } = useContentConfig();
  const { bottom } = useSafeAreaInsets();
  const styles = useStyles();
  // Set on the whole ticket inside the scroll view, so captureView is handed the full paper and
  // not the scrolled window.
  const ticket = useRef<View>(null);
  const [choosing, setChoosing] = useState(false);
  // The format being exported, or null at rest. Any format here disables both export buttons and
  // cancel, which keeps a second export from starting, and it decides which button shows the dots.
  const [running, setRunning] = useState<ExportFormat | null>(null);
  const [failed, setFailed] = useState(false);

  // Shared by the ticket on the screen and the HTML, so that picture and PDF carry the same words.
  const texts = {
    thanks: t('receipt.thanks'),
    disclaimer: t('receipt.traDisclaimer'),
    poweredBy: t('receipt.poweredBy'),
  };

  async function exportAs(format: ExportFormat) {
    setFailed(false);
    setRunning(format);
    try {
      const image = format === 'IMAGE';
      // A picture copies the ticket as it is drawn, while a PDF is laid out anew from HTML on a
      // page whose length ticketPaper estimates.
      const uri = image
        ? await captureView(ticket)
        : await printPdf(receiptHtml(data, texts), ticketPaper(data));
      await shareFile({
        uri,
        fileName: `${receiptFileName(data)}${image ? '.png' : '.pdf'}`,
        mimeType: image ? 'image/png' : 'application/pdf',
        dialogTitle: t('receipt.download'),
      });
      // Reached only when the file was made and shareFile resolved. After a failure the chooser
      // stays open, with the error shown in it, and the other format can be tried.
      setChoosing(false);
    } catch {
      setFailed(true);
    } finally {
      // Runs after success and failure alike; otherwise every button in the chooser, cancel
      // included, would stay disabled.
      setRunning(null);
    }
  }

  // The safe-area inset is added to the 12 of padding: an inset of 34 leaves 46 under the buttons.
  // The chooser comes last in the sheet, so it lies over the ticket and the buttons.
  return (
    <View style={[styles.sheet, { paddingBottom: bottom + 12 }]}>
      <ScrollView style={styles.ticket} contentContainerStyle={styles.scroll}>
        <Ticket view={ticket} data={data} texts={texts} />
      </ScrollView>
      <View style={styles.buttons}>
        <AppButton
          title={t('receipt.download')}
          onPress={() => {
            // Cancelling leaves failed as it was, so an error from an earlier try would greet the
            // person on the next opening.
            setFailed(false);
            setChoosing(true);
          }}
        />
        <AppButton title={localizedCopy('lang.common.closeUpper')} variant="secondary" onPress={onClose} />
      </View>
      {choosing ? (
        <View style={styles.cover}>
          <View style={styles.chooser}>
            <Text accessibilityRole="header" style={styles.chooserTitle}>
              {t('receipt.chooseFormat')}
            </Text>
            <ButtonRow>
              <AppButton
                title={running === 'IMAGE' ? '...' : 'PICHA'}
                disabled={running !== null}
                onPress={() => exportAs('IMAGE')}
              />
              <AppButton
                title={running === 'PDF' ? '...' : 'PDF'}
                disabled={running !== null}
                onPress={() => exportAs('PDF')}
              />
            </ButtonRow>
            {failed ? (
              <Text accessibilityLiveRegion="polite" style={styles.error}>
                {t('receipt.exportError')}
              </Text>
            ) : null}
            <AppButton
              title={localizedCopy('manual.cancel')}
              variant="ghost"
              disabled={running !== null}
              onPress={() => setChoosing(false)}
            />
          </View>
        </View>
      ) : null}
    </View>
  );
}

type TicketProps = {
  /**
   * Passed as an ordinary prop under its own name, so Ticket needs no ref forwarding.
   */
  view: React.RefObject<View | null>;
  data: ReceiptData;
  texts: TicketTexts;
};

/** Drawn in the colours of paper in either mode: this is what people keep and show to others. */
function Ticket({ view, data, texts }: TicketProps) {
  const lines = receiptLines(data);
  // collapsable={false} matters on Android, which may otherwise drop a plain container from the
  // native tree and leave the ref without a view to capture. Rows without a kind stand above the
  // item, those with one below it.
  return (
    <View ref={view} collapsable={false} style={paper.ticket}>
      <Text style={paper.brand}>VUMARO</Text>
      <Text style={paper.title}>{receiptTitle(data)}</Text>
      <Text style={paper.status}>{receiptStatus(data)}</Text>
      <View style={paper.rule} />
      {lines.filter(({ kind }) => !kind).map(toRow)}
      {data.item ? <Text style={paper.item}>{data.item}</Text> : null}
      <View style={paper.rule} />
      {lines.filter(({ kind }) => kind).map(toRow)}
      <View style={paper.rule} />
      <Text style={paper.thanks}>{texts.thanks}</Text>
      <Text style={paper.disclaimer}>{texts.disclaimer}</Text>
      <Text style={paper.poweredBy}>{texts.poweredBy}</Text>
    </View>
  );
}

/**
 * A fact is plain, the amount and fee rows are strong, and the total is strong and large. The
 * label doubles as the key, so two rows of one group must not share a label.
 */
const toRow = ({ label, value, kind }: ReceiptLine) => (
  <ReceiptRow key={label} label={label} value={value} strong={Boolean(kind)} total={kind === 'total'} />
);

type ReceiptRowProps = { label: string; value: string; strong?: boolean; total?: boolean };

/**
 * Later styles win, so their order counts. The label of the total starts grey at 13, turns to ink
 * through strong and grows to 17 through totalLabel.
 */
function ReceiptRow({ label, value, strong = false, total = false }: ReceiptRowProps) {
  return (
    <View style={[paper.row, total && paper.totalRow]}>
      <Text style={[paper.label, strong && paper.strong, total && paper.totalLabel]}>{label}</Text>
      <Text style={[paper.value, strong && paper.strong, total && paper.totalValue]}>{value}</Text>
    </View>
  );
}

const INK = '#111111';

/**
 * Made once, outside themedStyles, so the theme cannot reach it. The ticket fills the width it
 * gets up to 420 and is centred beyond that. In a row the label takes at most 60%, and the value
 * grows into the rest and may wrap.
 */
const paper = StyleSheet.create({
  ticket: {
    alignSelf: 'center',
    width: '100%',
    maxWidth: 420,
    paddingHorizontal: 20,
    paddingVertical: 20,
    backgroundColor: '#FFFFFF',
  },
  brand: { textAlign: 'center', fontSize: 24, fontWeight: '900', letterSpacing: 3, color: INK },
  title: { marginTop: 4, textAlign: 'center', fontSize: 17, fontWeight: '800', color: INK },
  status: { marginTop: 6, textAlign: 'center', fontSize: 12, fontWeight: '700', color: INK },
  rule: { marginVertical: 10, borderTopWidth: 1, borderStyle: 'dashed', borderColor: INK },
  row: { flexDirection: 'row', alignItems: 'flex-start', paddingVertical: 4 },
  totalRow: { marginTop: 6 },
  label: { maxWidth: '60%', paddingRight: 8, fontSize: 13, lineHeight: 18, color: '#555555' },
  value: {
    flexGrow: 1,
    flexShrink: 1,
    textAlign: 'right',
    fontSize: 13,
    lineHeight: 18,
    fontWeight: '700',
    color: INK,
  },
  strong: { fontWeight: '900', color: INK },
  // The sum never breaks; its name takes what room is left.
  totalLabel: { flexShrink: 1, fontSize: 17, lineHeight: 22 },
  totalValue: { flexShrink: 0, fontSize: 17, lineHeight: 22 },
  item: { marginTop: 6, fontSize: 15, lineHeight: 20, fontWeight: '800', color: INK },
  thanks: { textAlign: 'center', fontSize: 14, fontWeight: '800', color: INK },
  disclaimer: { marginTop: 8, textAlign: 'center', fontSize: 11, color: '#555555' },
  poweredBy: { marginTop: 8, textAlign: 'center', fontSize: 11, fontWeight: '800', color: INK },
});

/**
 * Only the frame around the ticket follows the theme. The sheet must stay the parent of cover,
 * which is stretched to its edges.
 */
const useStyles = themedStyles(({ colors, radius, spacing, typography }) => ({
  sheet: {
    maxHeight: '94%',
    overflow: 'hidden',
    borderTopLeftRadius: radius.xl,
    borderTopRightRadius: radius.xl,
    backgroundColor: colors.surfaceAlt,
  },
  // Shrinks where the phone is small: the buttons below stay in view.
  ticket: { flexGrow: 0, flexShrink: 1 },
  scroll: { padding: spacing.md },
  buttons: {
    gap: spacing.xs,
    paddingHorizontal: spacing.md,
    paddingTop: spacing.sm,
    borderTopWidth: 1,
    borderTopColor: colors.border,
  },
  cover: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    padding: spacing.lg,
    backgroundColor: 'rgba(0, 0, 0, 0.42)',
  },
  chooser: {
    width: '100%',
    maxWidth: 360,
    gap: spacing.md,
    padding: spacing.lg,
    borderRadius: radius.xl,
    backgroundColor: colors.card,
  },
  chooserTitle: {
    textAlign: 'center',
    fontSize: typography.fontSize.lg,
    fontWeight: '800',
    color: colors.text,
  },
  error: { textAlign: 'center', fontSize: typography.fontSize.sm, color: colors.danger },
}));
