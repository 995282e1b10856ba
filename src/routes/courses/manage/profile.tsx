/*
 * Loads the tutor's profile and lets two things be changed independently: the bio, saved from the
 * footer, and the signature, uploaded from its own card. Both write the service's answer into the
 * same held query data, so the screen is right without another read. Each has its own useAction,
 * so a signature upload does not block saving the bio. The signature goes through choosing a file,
 * giving consent and uploading, in that order.
 */
import { useState } from 'react';
import { Text } from 'react-native';

import {
  getCreatorTutorProfile,
  updateCreatorTutorProfile,
  uploadCreatorTutorCertificateSignature,
  type TutorSignature,
} from '@/api/courseCreator';
import AppButton from '@/components/AppButton';
import AppInput from '@/components/AppInput';
import CachedImage from '@/components/CachedImage';
import Card from '@/components/Card';
import ContinueButton from '@/components/ContinueButton';
import { chooseSignature, type ChosenFile } from '@/components/courseEditor/pickFiles';
import LoadState from '@/components/LoadState';
import Pill from '@/components/Pill';
import Screen from '@/components/Screen';
import Skeleton from '@/components/Skeleton';
import { localizedCopy } from '@/content/localizedCopy';
import { tellFailureAs } from '@/hooks/tell';
import { useAction } from '@/hooks/useAction';
import { useScreenQuery } from '@/hooks/useScreenQuery';
import { showAlert } from '@/platform/alerts';
import { useAuth } from '@/providers/AuthProvider';
import { useConfirmation } from '@/providers/ConfirmationProvider';
import { useContentConfig, useLocalizedCopyRevision } from '@/providers/ContentConfigProvider';
import { userKeyOf } from '@/rules/accounts';
import { LONGEST_BIO } from '@/rules/courseEditor';
import { themedStyles } from '@/theme/themedStyles';

/** What learners read about a tutor, and the signature that stands on their certificates. */
export default function ManageTutorProfileScreen() {
  useLocalizedCopyRevision();
  const { t } = useContentConfig();
  const { busy, run } = useAction();
  // Keyed by user, so that one account never finds another's bio or signature under the same key.
  const { data, setData, ...reading } = useScreenQuery({
    queryKey: ['tutor profile', userKeyOf(useAuth().currentUser)],
    queryFn: getCreatorTutorProfile,
  });
  // Null while nothing was typed that is not saved.
  const [typed, setTyped] = useState<string | null>(null);
  // Typed text wins over the saved bio. The ?? matters: a field emptied by hand is an empty string
  // and has to stay empty, where || would bring the saved text back.
  const bio = typed ?? data?.bio ?? '';
  const title = t('courses.tutor.profileTitle');

  const save = () =>
    run(
      'save',
      async () => {
        // The bio is sent without outer spaces, and what the service returns is what gets held,
        // not what was typed.
        const { signature, bio: saved } = await updateCreatorTutorProfile(bio.trim());
        // An answer without a signature keeps the one already held; otherwise saving the bio would
        // make the card below look as if none existed.
        setData((held) => ({ bio: saved, signature: signature ?? held?.signature }));
        // Here typed is the text at the moment save was pressed. If "A" was sent and the field now
        // says "AB", the two differ and "AB" stays as unsaved text. If nothing changed, null lets
        // the saved bio show through.
        setTyped((now) => (now === typed ? null : now));
        return () => showAlert(title, t('courses.tutor.profileSaved'));
      },
      tellFailureAs(title, t('courses.common.error')),
    );

  // The footer waits for data: saving before the bio is known would send an empty text over the
  // existing one.
  return (
    <Screen
      header={{ title, fallbackHref: '/courses/manage' }}
      footer={
        data ? (
          <ContinueButton
            title={t('courses.tutor.saveProfile')}
            loading={busy !== null}
            onPress={() => void save()}
          />
        ) : null
      }
    >
      {data ? (
        <>
          <AppInput
            label={t('courses.tutor.bioLabel')}
            placeholder={t('courses.tutor.bioPlaceholder')}
            multiline
            numberOfLines={6}
            maxLength={LONGEST_BIO}
            value={bio}
            helperText={`${bio.length}/${LONGEST_BIO}`}
            onChangeText={setTyped}
          />
          <SignatureCard
            signature={data.signature}
            onSaved={(signature) => setData((held) => held && { ...held, signature })}
          />
        </>
      ) : (
        <LoadState {...reading} skeleton={<Skeleton shape="facts" count={4} />} />
      )}
    </Screen>
  );
}

type SignatureCardProps = { signature?: TutorSignature; onSaved: (signature: TutorSignature) => void };

/**
 * Keeps the upload's progress itself and passes the finished signature up through onSaved; the
 * parent's query data remains the one place where the signature is held.
 */
function SignatureCard({ signature, onSaved }: SignatureCardProps) {
  const { t } = useContentConfig();
  const styles = useStyles();
  const { confirm } = useConfirmation();
  const { busy, run, read } = useAction();
  const [progress, setProgress] = useState<number | null>(null);
  const title = t('courses.tutor.signatureTitle');
  // Null unless the signature is ready and its version is above 0. Ready with version 3 adds the
  // version to the pill; ready with version 0 shows the ready text alone, as the filter drops the
  // null.
  const version = signature?.ready && signature.version > 0 ? signature.version : null;

  const failed = tellFailureAs(title, t('courses.common.error'));

  // Choosing runs under read and uploading under run, as two separate actions with the same
  // failure message.
  const pick = () =>
    read(
      'pick',
      async () => {
        const file = await chooseSignature(t);
        // The upload is handed back as a follow-up instead of being awaited inside the picking
        // action. No file chosen means nothing more happens.
        return () => file && void send(file);
      },
      failed,
    );

  async function send(file: ChosenFile) {
    // Consent is asked for each chosen file, before any byte of it is sent.
    const agreed = await confirm({
      title,
      message: t('courses.tutor.signatureConsent'),
      confirmLabel: localizedCopy('lit.f16eb345c3'),
      cancelLabel: localizedCopy('lit.1507c40f04'),
    });
    // A refusal leaves the present signature as it was and drops the file.
    if (!agreed) return;
    void run(
      'upload',
      async () => {
        // Zero, unlike null, makes the percentage line appear at once, before the first progress
        // report.
        setProgress(0);
        try {
          // onSaved comes only after the upload has succeeded, so a failed one leaves the old
          // preview in place.
          onSaved(await uploadCreatorTutorCertificateSignature({ ...file, onProgress: setProgress }));
        } finally {
          // In finally, so that the percentage also disappears when the upload fails.
          setProgress(null);
        }
        return () => showAlert(title, t('courses.tutor.signatureSaved'));
      },
      failed,
    );
  }

  return (
    <Card style={styles.card}>
      <Text accessibilityRole="header" style={styles.title}>
        {title}
      </Text>
      <Pill
        label={[
          t(signature?.ready ? 'courses.tutor.signatureReady' : 'courses.tutor.signatureMissing'),
          version && localizedCopy('tpl.bf13e66865', { v0: version }),
        ]
          .filter(Boolean)
          .join(' · ')}
        tone={signature?.ready ? 'success' : 'danger'}
      />
      <Text style={styles.text}>{t('courses.tutor.signatureHelp')}</Text>
      {signature?.previewUrl ? (
        <CachedImage
          source={{ uri: signature.previewUrl }}
          accessibilityLabel={title}
          resizeMode="contain"
          style={styles.preview}
        />
      ) : null}
      <AppButton
        title={t('courses.tutor.signatureUpload')}
        variant="secondary"
        loading={busy !== null}
        onPress={() => void pick()}
      />
      {progress === null ? null : (
        <Text accessibilityLiveRegion="polite" style={styles.hint}>
          {progress}%
        </Text>
      )}
      <Text style={styles.hint}>{t('courses.tutor.signatureFormatHelp')}</Text>
      <Text style={styles.hint}>{t('courses.tutor.signatureRequiredPublish')}</Text>
    </Card>
  );
}

/**
 * The preview's height is fixed and its image is drawn with "contain", so a wide or tall signature
 * is scaled down whole, never cropped.
 */
const useStyles = themedStyles(({ colors, radius, spacing, typography }) => ({
  card: { gap: spacing.sm },
  title: { fontSize: typography.fontSize.md, fontWeight: typography.fontWeight.bold, color: colors.text },
  text: {
    fontSize: typography.fontSize.sm,
    lineHeight: typography.lineHeight.sm,
    color: colors.textSecondary,
  },
  hint: {
    fontSize: typography.fontSize.caption,
    lineHeight: typography.lineHeight.caption,
    color: colors.textMuted,
  },
  // Signatures are dark ink, often on nothing.
  preview: {
    height: 120,
    borderWidth: 1,
    borderRadius: radius.md,
    borderColor: colors.border,
    backgroundColor: '#FFFFFF',
  },
}));
