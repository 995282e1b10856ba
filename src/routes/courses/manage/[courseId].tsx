/*
 * Reads a course id and a starting stage from the route, loads that course through one editor
 * object, and draws its status, details form, modules and publish button once it is there. Editor
 * creates that object and hands it down, so the parts share two pieces of state: busy names the
 * action under way, and open tells which part is unfolded. The details, structure and video hooks
 * are built on the editor inside Parts, which mounts only when a course has been loaded. Until
 * then LoadState stands in its place.
 */
import { useLocalSearchParams } from 'expo-router';
import { useEffect, useRef } from 'react';
import { Text, View } from 'react-native';

import type { CreatorCourse } from '@/api/courseCreator';
import SmallButton from '@/components/admin/SmallButton';
import AppButton from '@/components/AppButton';
import Card from '@/components/Card';
import CertificateFields from '@/components/courseEditor/CertificateFields';
import ClosedPart from '@/components/courseEditor/ClosedPart';
import DetailsFields from '@/components/courseEditor/DetailsFields';
import ModuleCard from '@/components/courseEditor/ModuleCard';
import { useCourseDetails } from '@/components/courseEditor/useCourseDetails';
import { useCourseEditor, type CourseEditor } from '@/components/courseEditor/useCourseEditor';
import { useCourseStructure } from '@/components/courseEditor/useCourseStructure';
import { useLessonVideos } from '@/components/courseEditor/useLessonVideos';
import LoadState from '@/components/LoadState';
import Pill from '@/components/Pill';
import Revealed from '@/components/Revealed';
import Screen from '@/components/Screen';
import { useContentConfig, useLocalizedCopyRevision } from '@/providers/ContentConfigProvider';
import { firstParam } from '@/rules/routeParams';
import { themedStyles } from '@/theme/themedStyles';

/** Where a tutor writes a course, sends its videos and puts it on the market. */
export default function ManageCourseScreen() {
  const params = useLocalSearchParams();
  // Trimmed because the id serves both as the key of Editor and as the argument of its loading
  // hook: " 42 " and "42" must count as one course.
  const courseId = firstParam(params.courseId).trim();
  const beginsWithLessons = firstParam(params.stage).trim() === 'content';
  // The key remounts Editor when the route moves to another course, so React state and refs below
  // it, such as begun in Parts, start afresh for each id.
  return <Editor key={courseId} courseId={courseId} beginsWithLessons={beginsWithLessons} />;
}

type EditorProps = { courseId: string; beginsWithLessons: boolean };

function Editor({ courseId, beginsWithLessons }: EditorProps) {
  useLocalizedCopyRevision();
  const { t } = useContentConfig();
  const editor = useCourseEditor(courseId);
  // Undefined until loaded. In that time the whole editor is spread into LoadState, so it has to
  // keep carrying the fields that LoadState takes.
  const { course } = editor;
  return (
    <Screen
      header={{
        title: course?.course.title || t('courses.editor.title'),
        fallbackHref: '/courses/manage',
      }}
    >
      {course ? (
        <Parts editor={editor} course={course} beginsWithLessons={beginsWithLessons} />
      ) : (
        <LoadState {...editor} />
      )}
    </Screen>
  );
}

/**
 * The course travels beside the editor because editor.course may be undefined; here the type
 * promises one, and the code below needs no checks.
 */
type PartsProps = { editor: CourseEditor; course: CreatorCourse };

function Parts({ editor, course, beginsWithLessons }: PartsProps & { beginsWithLessons: boolean }) {
  const { t } = useContentConfig();
  const styles = useStyles();
  const details = useCourseDetails(editor, course);
  const structure = useCourseStructure(editor, course);
  const videos = useLessonVideos(editor);
  // One busy value covers all actions. A button compares it with its own name to show loading, and
  // with null to be disabled, so adding a module, saving and publishing can't be started over one
  // another from here.
  const { busy, open } = editor;
  const { modules } = course;
  const { status, moduleCount, lessonCount } = course.course;
  // Any status other than PUBLISHED is treated alike: a warning pill, and a button that publishes
  // rather than unpublishes.
  const published = status === 'PUBLISHED';

  // A ref rather than state, since setting it must not cause another render.
  const begun = useRef(false);
  const { addModule } = structure;
  // Without a dependency list this runs after every render; begun lets only the first run go
  // further.
  useEffect(() => {
    if (begun.current) return;
    // Set before the modules are looked at, so the question is settled once. If the tutor later
    // deletes the last module, no new one appears by itself.
    begun.current = true;
    // With stage "content" and 0 modules one is added; with 2 modules, or any other stage, nothing
    // happens.
    if (beginsWithLessons && !modules.length) void addModule();
  });

  // Counts in the facts line come from the course record, while the cards come from the modules
  // array, whose final index marks the last card: of 3 modules, position 2. On the publish button,
  // published outranks open: a published course gets quietDanger whatever is unfolded, and an
  // unpublished one gets secondary or primary.
  return (
    <>
      <View style={styles.status}>
        <Pill badge label={status} tone={published ? 'success' : 'warning'} />
        <Text style={styles.facts}>
          {[
            t('courses.card.moduleCount', { count: moduleCount }),
            t('courses.card.videoCount', { count: lessonCount }),
            details.price,
          ].join(' • ')}
        </Text>
      </View>
      <Details editor={editor} course={course} details={details} />

      <View style={styles.head}>
        <Text accessibilityRole="header" style={styles.heading}>
          {t('courses.details.contents')}
        </Text>
        <SmallButton
          label={t('courses.editor.addModule')}
          tone="accent"
          loading={busy === 'module-add'}
          disabled={busy !== null}
          onPress={addModule}
        />
      </View>
      {modules.map((module, position) => (
        <ModuleCard
          key={module.id}
          editor={editor}
          structure={structure}
          videos={videos}
          module={module}
          position={position}
          last={position === modules.length - 1}
        />
      ))}

      <AppButton title={t('courses.editor.preview')} variant="secondary" onPress={details.preview} />
      <AppButton
        title={t(published ? 'courses.editor.unpublish' : 'courses.editor.publish')}
        // What is open has a next step of its own.
        variant={published ? 'quietDanger' : open ? 'secondary' : 'primary'}
        loading={busy === 'publish' || busy === 'unpublish'}
        disabled={busy !== null}
        onPress={published ? details.unpublish : details.publish}
      />
    </>
  );
}

type DetailsProps = PartsProps & { details: ReturnType<typeof useCourseDetails> };

function Details({ editor, course: { course, certificate }, details }: DetailsProps) {
  const { t } = useContentConfig();
  const styles = useStyles();
  const { busy, open, setOpen, drafts } = editor;
  const { form, change, fault, priceLocked } = details;
  // Since open holds a single part, opening another one folds this card. Unsaved fields are told
  // by the keys in drafts.details, so the closed card can still mark them.
  if (open?.part !== 'details') {
    // The title is taken from form, the values the fields work on, and the category from the
    // loaded course. Filtering drops a missing category, so that no separator stands alone before
    // the price.
    return (
      <Card style={styles.closed}>
        <ClosedPart
          label={t('courses.editor.title')}
          title={form.title}
          about={[course.categoryName, details.price].filter(Boolean).join(' · ')}
          unsaved={Object.keys(drafts.details).length > 0}
          onOpen={() => setOpen({ part: 'details' })}
        />
      </Card>
    );
  }
  // All inputs are held while any action runs, but only "save" makes the button show loading and
  // only "cover" marks the picture as uploading. A template that is ready without a file name is
  // shown as "template"; one that is not ready passes undefined.
  return (
    <Revealed when>
      <Card style={styles.form}>
        <DetailsFields
          form={form}
          change={change}
          fault={fault}
          cover={{ uri: course.coverImageUrl, uploading: busy === 'cover', onPick: details.pickCover }}
          disabled={busy !== null}
          priceLocked={priceLocked}
        />
        <CertificateFields
          enabled={certificate.enabled}
          onToggle={details.toggleCourseCertificate}
          templateName={certificate.templateReady ? (certificate.templateFileName ?? 'template') : undefined}
          onPickTemplate={details.pickCourseCertificateTemplate}
          uploading={details.templateProgress}
          disabled={busy !== null}
        />
        <AppButton
          title={t('uiCopy.hifadhiEndeleaKce21d3')}
          loading={busy === 'save'}
          disabled={busy !== null}
          onPress={details.save}
        />
      </Card>
    </Revealed>
  );
}

const useStyles = themedStyles(({ colors, spacing, typography }) => ({
  status: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: spacing.sm },
  facts: { fontSize: typography.fontSize.sm, color: colors.textSecondary },
  closed: { paddingVertical: spacing.xs },
  form: { gap: spacing.md },
  head: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm },
  heading: {
    flex: 1,
    fontSize: typography.fontSize.lg,
    fontWeight: typography.fontWeight.extraBold,
    color: colors.text,
  },
}));
