/*
 * Shows one of two faces, chosen by the `certificate` prop alone: a form that asks for a name, or
 * the issued certificate with a download button. Issuing sends the name to the API and passes the
 * answer to `onIssued`; nothing is kept here, so the face changes only when the parent gives the
 * certificate back as a prop. Both actions share one `useAction`, whose `busy` value locks the
 * form and drives the download spinner.
 */
import { useState } from 'react';
import { Text } from 'react-native';

import {
  downloadPublicDemoCertificate,
  issuePublicDemoCertificate,
  type PublicDemoCertificate,
} from '@/api/publicDemos';
import AppButton from '@/components/AppButton';
import AppInput from '@/components/AppInput';
import Card from '@/components/Card';
import { localizedCopy, type CopyKey } from '@/content/localizedCopy';
import { messageOf, useAction } from '@/hooks/useAction';
import { showAlert } from '@/platform/alerts';
import { openAddress } from '@/platform/openAddress';
import { useContentConfig } from '@/providers/ContentConfigProvider';
import { themedStyles } from '@/theme/themedStyles';

type DemoCertificateProps = {
  courseId: string;
  /**
   * Null and undefined both lead to the form.
   */
  certificate?: PublicDemoCertificate | null;
  onIssued: (certificate: PublicDemoCertificate) => void;
};

/** For a visitor who has finished the demo: a certificate that shows how a real one looks. */
export default function DemoCertificate({ courseId, certificate, onIssued }: DemoCertificateProps) {
  const { t } = useContentConfig();
  const styles = useStyles();
  // `busy` is compared with the keys given to `run` below, and with null for idle, so a key
  // renamed in one place must be renamed in the other.
  const { busy, run } = useAction();
  const [name, setName] = useState('');
  // Takes the fallback copy first and returns the error handler, so each action can name its own.
  // The error's own words win; the fallback is used when `messageOf` gives nothing.
  const tell = (otherwise: CopyKey) => (error: unknown) =>
    showAlert(t('courses.certificate.title'), messageOf(error) || localizedCopy(otherwise));

  // The name is sent without outer spaces, and the button measures it the same way: " A " counts
  // as one character and leaves it disabled, "Jo" is enough. If the request fails, `onIssued` is
  // not called and the typed name stays in the field.
  const issue = () =>
    run(
      'issue',
      async () => onIssued(await issuePublicDemoCertificate(courseId, name.trim())),
      tell('lang.course.certificate.generateFailed'),
    );
  // The address is asked for anew at each press and opened only once it has arrived.
  const download = () =>
    run(
      'download',
      async () => openAddress((await downloadPublicDemoCertificate(courseId)).url),
      tell('lang.course.certificate.openFailed'),
    );

  return (
    <Card>
      <Text accessibilityRole="header" style={styles.heading}>
        {t('courses.certificate.title')}
      </Text>
      {certificate ? (
        <>
          <Text style={styles.text}>
            {t('uiCopy.chetiKimetengenezwaKwaK1d8c1e')}{' '}
            <Text style={styles.strong}>{certificate.officialName}</Text>
          </Text>
          <Text style={styles.text}>
            {t('courses.demo.certificateQrHint')}{' '}
            <Text selectable style={styles.strong}>
              {certificate.certificateId}
            </Text>
          </Text>
          <AppButton
            title={localizedCopy('lit.9ab3badde0')}
            loading={busy === 'download'}
            onPress={download}
          />
        </>
      ) : (
        <>
          <Text style={styles.text}>{t('uiCopy.andikaJinaLakoUpokeeChetiChaDemoMwenyeweKa86779')}</Text>
          <AppInput
            label={t('uiCopy.jinaLakoKamiliK28158c')}
            autoCapitalize="words"
            autoComplete="name"
            maxLength={80}
            value={name}
            onChangeText={setName}
            editable={busy === null}
          />
          <AppButton
            title={localizedCopy(busy ? 'lit.b7e01097d6' : 'lit.92b7dc5e69')}
            disabled={busy !== null || name.trim().length < 2}
            onPress={issue}
          />
        </>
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
  strong: { fontWeight: typography.fontWeight.bold, color: colors.text },
}));
