/*
 * Leads to the fertility and weight pages, offers a dialog for other concerns, and lets the person
 * delete the stored health records. Deletion runs from the button through an alert to
 * deleteRecords, which empties the summary shared with the scaffold and then reads it again. Two
 * local flags do the rest: asking opens the dialog, and deleted swaps the privacy note for a
 * confirmation.
 */
import { useState } from 'react';
import { Text, View } from 'react-native';

import { deleteMyHealthData, healthLocalPreviewEnabled } from '@/api/health';
import AppButton from '@/components/AppButton';
import Dialog, { DialogButton } from '@/components/Dialog';
import HealthRouteCard from '@/components/health/HealthRouteCard';
import HealthScaffold from '@/components/health/HealthScaffold';
import { useHealthSummary } from '@/components/health/useHealthSummary';
import { localizedCopy } from '@/content/localizedCopy';
import { instantPush } from '@/hooks/navigation';
import { tellFailure } from '@/hooks/tell';
import { useAction } from '@/hooks/useAction';
import { useOnReturn } from '@/hooks/useOnReturn';
import { showAlert } from '@/platform/alerts';
import { useContentConfig } from '@/providers/ContentConfigProvider';
import { buildSummary, EMPTY_HEALTH_RECORD } from '@/rules/health';
import { useTheme } from '@/theme';
import { themedStyles } from '@/theme/themedStyles';

/** The way into everything that a person keeps about their health, and out of it for good. */
export default function HealthHubScreen() {
  const { t } = useContentConfig();
  const styles = useStyles();
  const health = useHealthSummary();
  // The same health object is passed to HealthScaffold, so a change made with setSummary or load
  // also reaches the frame of the page.
  const { setSummary, load } = health;
  const { busy, run } = useAction();
  const [asking, setAsking] = useState(false);
  // Set only after a successful deletion. The note it changes is a polite live region, so a screen
  // reader announces the new text without being interrupted.
  const [deleted, setDeleted] = useState(false);
  // By then there may be new ones.
  useOnReturn(() => setDeleted(false));

  // The order matters: delete first, then empty the summary, then read again. If the deletion
  // throws, none of the later steps run, so the old summary stays and no confirmation appears.
  const deleteRecords = () =>
    run(
      'delete',
      async () => {
        await deleteMyHealthData();
        // Nothing of it shows any more, even if the next reading fails.
        setSummary(buildSummary(EMPTY_HEALTH_RECORD));
        // Set before the reading, so the confirmation does not have to wait for it.
        setDeleted(true);
        await load();
      },
      tellFailure('lit.3118ea6e93', 'deep.7b9d52092277'),
    );
  // The button calls this and never deleteRecords directly. The cancel answer has no handler, so
  // choosing it changes nothing; only the destructive answer starts the deletion.
  const confirmDeletion = () =>
    showAlert(localizedCopy('lit.c5b5c7a78c'), localizedCopy('lit.9275c6fd02'), [
      { text: localizedCopy('lit.7f4981c5b5'), style: 'cancel' },
      { text: localizedCopy('lit.ffb6fcef79'), style: 'destructive', onPress: () => void deleteRecords() },
    ]);

  return (
    <HealthScaffold title={t('dashboard.copy.kzUZORUZAV48e132c4')} health={health}>
      {healthLocalPreviewEnabled ? (
        <Text style={styles.preview}>{t('health.copy.klOCALPREVIEWRekodiHiziNiZaKifaaHiki86661f58')}</Text>
      ) : null}
      <Text accessibilityRole="header" style={styles.prompt}>
        {t('health.home.choosePrompt')}
      </Text>
      <HealthRouteCard
        icon="❤️"
        title={t('health.copy.kuZAZI46dfc83d')}
        onPress={() => instantPush('/health/fertility')}
        tone="rose"
      />
      <HealthRouteCard
        icon="⚖️"
        title={t('health.copy.kuZITOd8e40052')}
        onPress={() => instantPush('/health/weight')}
        tone="blue"
      />
      <HealthRouteCard
        icon="🩺"
        title={t('health.home.otherChallengeTitle')}
        tone="plain"
        onPress={() => setAsking(true)}
      />
      <View style={styles.privacy}>
        <Text accessibilityLiveRegion="polite" style={styles.note}>
          🔒 {deleted ? localizedCopy('health.recordsDeleted') : t('health.privacy.shortNotice')}
        </Text>
        <AppButton
          title={localizedCopy(busy ? 'manual.deleting' : 'lit.b522aad88d')}
          variant="quietDanger"
          loading={busy !== null}
          onPress={confirmDeletion}
        />
      </View>
      <OtherConcern visible={asking} onClose={() => setAsking(false)} />
    </HealthScaffold>
  );
}

/**
 * The hub owns the visibility, and the dialog can only ask to be closed through onClose.
 */
type OtherConcernProps = { visible: boolean; onClose: () => void };

/** For what is neither fertility nor weight: a doctor, or something to read. */
function OtherConcern({ visible, onClose }: OtherConcernProps) {
  const { t } = useContentConfig();
  const { colors } = useTheme().theme;
  // Returns a handler instead of navigating, so open('/health/contact') can be called during
  // render and acts only when the button is pressed. The union limits it to the two routes that
  // the dialog offers.
  const open = (route: '/health/contact' | '/health/library') => () => {
    // Closing comes first because the flag lives in the hub, which can stay mounted under the
    // pushed page. Left open, the dialog would still be there on the way back.
    onClose();
    instantPush(route);
  };
  // Both route buttons close the dialog through open, while the quiet button and a close request
  // from the dialog itself call onClose alone.
  return (
    <Dialog
      visible={visible}
      title={t('health.home.otherChallengeTitle')}
      message={t('health.home.otherChallengeHelp')}
      onRequestClose={onClose}
      answers={
        <>
          <DialogButton
            title={`🩺 ${t('health.doctor.contactTitle')}`}
            color={colors.primary}
            onPress={open('/health/contact')}
          />
          <DialogButton title={`📚 ${t('health.home.booksButton')}`} onPress={open('/health/library')} />
          <DialogButton title={t('health.home.closeHelp')} quiet onPress={onClose} />
        </>
      }
    />
  );
}

/**
 * note is centred because it stands directly above the delete button, in the block that is pushed
 * to the bottom of the page.
 */
const useStyles = themedStyles(({ colors, radius, spacing, typography }) => ({
  preview: {
    padding: spacing.sm,
    borderRadius: radius.sm,
    fontSize: typography.fontSize.xs,
    lineHeight: typography.lineHeight.xs,
    color: colors.warning,
    backgroundColor: colors.warningSoft,
  },
  prompt: {
    fontSize: typography.fontSize.xl,
    lineHeight: typography.lineHeight.xl,
    fontWeight: typography.fontWeight.extraBold,
    color: colors.text,
  },
  // At the bottom of the page, however little stands above.
  privacy: { flexGrow: 1, justifyContent: 'flex-end', gap: spacing.sm, paddingTop: spacing.md },
  note: { textAlign: 'center', fontSize: typography.fontSize.sm, color: colors.textSecondary },
}));
