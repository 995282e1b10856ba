/*
 * Leads a learner from the question whether a certificate is wanted, through entering a name, to
 * the download. The server's status decides first: once it says issued, the download is shown
 * whatever was answered before. Until then the local answer picks between question, name field and
 * a button to be asked later. Issuing and downloading share one action state and one way of
 * telling failures.
 */
import { useState } from 'react';
import { Text } from 'react-native';

import { sendSurely } from '@/api/core/sendSurely';
import {
  getCourseCertificateDownload,
  getCourseCertificateStatus,
  issueCourseCertificate,
} from '@/api/courses';
import AppButton from '@/components/AppButton';
import AppInput from '@/components/AppInput';
import ButtonRow from '@/components/ButtonRow';
import Card from '@/components/Card';
import { localizedCopy } from '@/content/localizedCopy';
import { messageOf, useAction } from '@/hooks/useAction';
import { useScreenQuery } from '@/hooks/useScreenQuery';
import { showAlert } from '@/platform/alerts';
import { openAddress } from '@/platform/openAddress';
import { useContentConfig } from '@/providers/ContentConfigProvider';
import { themedStyles } from '@/theme/themedStyles';

type CertificateCardProps = { userKey: string; courseId: string; available: boolean };

/** For a course that is completed: the certificate, in the name that the learner gives. */
export default function CertificateCard({ userKey, courseId, available }: CertificateCardProps) {
  const { t } = useContentConfig();
  const styles = useStyles();
  // Null is not answered yet and shows the question; true shows the name field; false shows only
  // the button that sets it back to null.
  const [wanted, setWanted] = useState<boolean | null>(null);
  const [name, setName] = useState('');
  const { busy, run } = useAction();
  // The key holds user and course, so the status of one learner or course is not shown for
  // another.
  const { data, setData } = useScreenQuery({
    queryKey: ['course-certificate', userKey, courseId],
    queryFn: () => getCourseCertificateStatus(courseId),
  });
  const tellFailure = (error: unknown) =>
    showAlert(t('courses.certificate.title'), messageOf(error) || t('courses.common.error'));

  // The name goes out trimmed, and the button stays disabled below two characters after trimming:
  // " A " counts as one. The second function given to sendSurely reads from the server whether a
  // certificate has been issued.
  const issue = () =>
    run(
      'issue',
      async () => {
        // What was issued keeps its name: after a lost answer another one must not seem to count.
        await sendSurely(
          () => issueCourseCertificate(courseId, name.trim()).then(() => true),
          async () => (await getCourseCertificateStatus(courseId)).issued,
        );
        // Turns the card to its download branch straight away, without waiting for another read of
        // the status.
        setData({ issued: true });
      },
      tellFailure,
    );
  // The address is fetched anew on each press and not kept, and a failure to fetch it is told like
  // one of issuing.
  const download = () =>
    run('download', async () => openAddress((await getCourseCertificateDownload(courseId)).url), tellFailure);

  // An issued certificate stays within reach even if available is false. While the status is still
  // loading, available alone decides, so the question can appear before the answer is in.
  if (!available && !data?.issued) return null;
  return (
    <Card>
      <Text accessibilityRole="header" style={styles.heading}>
        🎓 {t('courses.certificate.title')}
      </Text>
      {data?.issued ? (
        <>
          <Text style={styles.text}>{t('courses.certificate.ready')}</Text>
          <AppButton
            title={t('courses.certificate.download')}
            loading={busy === 'download'}
            onPress={download}
          />
        </>
      ) : wanted === null ? (
        <>
          <Text style={styles.text}>{t('courses.certificate.prompt')}</Text>
          <ButtonRow>
            <AppButton
              title={t('courses.certificate.no')}
              variant="secondary"
              onPress={() => setWanted(false)}
            />
            <AppButton title={t('courses.certificate.yes')} onPress={() => setWanted(true)} />
          </ButtonRow>
        </>
      ) : wanted ? (
        <>
          <AppInput
            label={t('courses.certificate.namePlaceholder')}
            helperText={`${t('courses.certificate.nameHelp')} ${localizedCopy('courses.certificate.nameStays')}`}
            autoCapitalize="words"
            autoComplete="name"
            maxLength={80}
            value={name}
            onChangeText={setName}
            editable={busy === null}
          />
          <AppButton
            title={t(busy ? 'courses.certificate.generating' : 'courses.certificate.generate')}
            disabled={busy !== null || name.trim().length < 2}
            onPress={issue}
          />
        </>
      ) : (
        <AppButton
          title={t('courses.certificate.askLater')}
          variant="ghost"
          onPress={() => setWanted(null)}
        />
      )}
    </Card>
  );
}

const useStyles = themedStyles(({ colors, typography }) => ({
  heading: { fontSize: typography.fontSize.base, fontWeight: typography.fontWeight.bold, color: colors.text },
  text: {
    fontSize: typography.fontSize.md,
    lineHeight: typography.lineHeight.md,
    color: colors.textSecondary,
  },
}));
