/*
 * Shows the same details and certificate fields as the editor of an existing course, but fed by
 * useNewCourse, which holds the form, the chosen files and the saving. The screen keeps no state
 * of its own: each field reports its change to the hook and is drawn again from what the hook
 * returns.
 */
import Card from '@/components/Card';
import ContinueButton from '@/components/ContinueButton';
import CertificateFields from '@/components/courseEditor/CertificateFields';
import DetailsFields from '@/components/courseEditor/DetailsFields';
import { useNewCourse } from '@/components/courseEditor/useNewCourse';
import Screen from '@/components/Screen';
import { useContentConfig, useLocalizedCopyRevision } from '@/providers/ContentConfigProvider';
import { themedStyles } from '@/theme/themedStyles';

/** Where a tutor begins a course. Once it is saved, its lessons are written. */
export default function NewCourseScreen() {
  useLocalizedCopyRevision();
  const { t } = useContentConfig();
  const styles = useStyles();
  // busy locks every field and the button, while saving only decides whether the button shows
  // loading, so the form can be locked without a save running. The cover has just the uri of the
  // chosen picture here, and no upload state. The certificate values stay grouped in more.
  const { form, change, fault, cover, pickCover, busy, saving, save, ...more } = useNewCourse();
  return (
    <Screen
      header={{ title: t('courses.manage.create'), fallbackHref: '/courses/manage' }}
      footer={
        <ContinueButton
          title={t('uiCopy.hifadhiEndeleaKce21d3')}
          loading={saving}
          disabled={busy}
          onPress={save}
        />
      }
    >
      <Card style={styles.form}>
        <DetailsFields
          form={form}
          change={change}
          fault={fault}
          cover={{ uri: cover?.uri, onPick: pickCover }}
          disabled={busy}
        />
        <CertificateFields
          enabled={more.certificate}
          onToggle={more.setCertificate}
          templateName={more.template?.fileName}
          onPickTemplate={more.pickTemplate}
          disabled={busy}
        />
      </Card>
    </Screen>
  );
}

const useStyles = themedStyles(({ spacing }) => ({ form: { gap: spacing.md } }));
