/*
 * Shows a submitted report: its text, the moment it was handed in, and its photos. The words go in
 * a card, and the photos are left to EvidenceGrid, which also handles opening them. The evidence
 * flag changes the heading and the note under the text, not which parts of the report are shown.
 */
import { Text, View } from 'react-native';

import type { ServiceCompletion } from '@/api/transactions';
import Card from '@/components/Card';
import { localizedCopy } from '@/content/localizedCopy';
import { writtenMoment } from '@/content/written';
import { useContentConfig } from '@/providers/ContentConfigProvider';
import { themedStyles } from '@/theme/themedStyles';

import EvidenceGrid from './EvidenceGrid';

type ReportedWorkProps = {
  /**
   * Must be a report that exists; HandedOver and WorkEvidence both check for one before they
   * render this.
   */
  report: ServiceCompletion;
  /** At a desk it is evidence, of which whoever decides must know that nobody can change it. */
  evidence?: boolean;
};

/** What a provider handed over: words, which may hold a link or a password to copy, and photos. */
export default function ReportedWork({ report, evidence = false }: ReportedWorkProps) {
  const { t } = useContentConfig();
  const styles = useStyles();
  // The default turns a left-out list into an empty one, so the length check below works and leads
  // to the sentence about there being no photos. It steps in for undefined, not for null.
  const { description, submittedAt, attachments = [] } = report;
  return (
    <View style={styles.report}>
      <Card>
        <Text accessibilityRole="header" style={styles.title}>
          {evidence ? localizedCopy('adminTransactions.evidence') : t('uiCopy.maelezoYaKaziKeb8930')}
        </Text>
        <Text selectable style={styles.text}>
          {description}
        </Text>
        <Text style={styles.note}>
          {`${t('uiCopy.iliwasilishwaK044b65')} ${writtenMoment(submittedAt)}${evidence ? ' • immutable' : ''}`}
        </Text>
      </Card>
      {attachments.length > 0 ? (
        <EvidenceGrid photos={attachments} />
      ) : (
        <Text style={styles.note}>{t('uiCopy.hudumaHiiYaRemoteHaikuwaNaPichaKb13b1f')}</Text>
      )}
    </View>
  );
}

/**
 * The note style serves both the moment of submission and the sentence that replaces the photo
 * grid.
 */
const useStyles = themedStyles(({ colors, spacing, typography }) => ({
  report: { gap: spacing.md },
  title: { fontSize: typography.fontSize.base, fontWeight: '800', color: colors.text },
  text: {
    fontSize: typography.fontSize.md,
    lineHeight: typography.lineHeight.md,
    color: colors.textSecondary,
  },
  note: { fontSize: typography.fontSize.xs, color: colors.textMuted },
}));
