/*
 * Lists the signed-in tutor's courses, with a link to the profile above them and a button for a
 * new course below. A delete passes through a confirming alert, then the service, and then takes
 * the course out of the held list without reading it again. One useAction serves the whole list
 * and is given the course id as its name, so the row being deleted shows loading while the buttons
 * of the others are disabled.
 */
import { deleteCreatorCourse, getCreatorCourses, type CreatorCourseListItem } from '@/api/courseCreator';
import DeskRecord from '@/components/admin/DeskRecord';
import ContinueButton from '@/components/ContinueButton';
import EmptyList from '@/components/EmptyList';
import ListRow from '@/components/ListRow';
import RefreshList from '@/components/RefreshList';
import Screen from '@/components/Screen';
import { instantPush } from '@/hooks/navigation';
import { tellFailureAs } from '@/hooks/tell';
import { useAction } from '@/hooks/useAction';
import { useScreenQuery } from '@/hooks/useScreenQuery';
import { showAlert } from '@/platform/alerts';
import { useAuth } from '@/providers/AuthProvider';
import { useContentConfig, useLocalizedCopyRevision } from '@/providers/ContentConfigProvider';
import { userKeyOf } from '@/rules/accounts';

/** A tutor's home: the courses, a new one, and what buyers read about the tutor. */
export default function ManageCoursesScreen() {
  useLocalizedCopyRevision();
  const { t } = useContentConfig();
  const { busy, run } = useAction();
  // The user's key is part of the query key, which keeps the lists of two accounts on one device
  // apart. What remains in reading drives the refresh control and the list's own load state.
  const { data, setData, ...reading } = useScreenQuery({
    queryKey: ['creator courses', userKeyOf(useAuth().currentUser)],
    queryFn: getCreatorCourses,
  });

  function remove({ id, title }: CreatorCourseListItem) {
    const heading = t('courses.manage.delete');
    const failed = tellFailureAs(heading, t('courses.common.error'));
    // Nothing is sent until the alert's destructive button calls this; the cancel button has no
    // handler.
    const act = () =>
      run(
        id,
        async () => {
          // Awaited before the list is touched: if it throws, the row stays and the failure
          // handler takes over.
          await deleteCreatorCourse(id);
          // The list may not be held at this moment, and then it stays undefined.
          setData((held) => held?.filter((course) => course.id !== id));
          // The message is handed back as a function, which leaves the moment of showing it to
          // run.
          return () => showAlert(heading, t('courses.manage.deleteSuccess'));
        },
        (error) => {
          // A failed call doesn't prove that the course still exists, for the answer alone may
          // have been lost. Reading the list again shows what is true.
          void reading.reload();
          return failed(error);
        },
      );
    showAlert(heading, t('courses.manage.deleteConfirm', { title }), [
      { text: t('common.actions.cancel'), style: 'cancel' },
      { text: heading, style: 'destructive', onPress: act },
    ]);
  }

  return (
    <Screen
      header={{ title: t('courses.manage.title'), fallbackHref: '/shops/manage' }}
      scroll={false}
      refresh={{ refreshing: reading.refreshing, onRefresh: reading.reload }}
      footer={
        <ContinueButton
          title={t('courses.manage.create')}
          onPress={() => instantPush('/courses/manage/new')}
        />
      }
    >
      <RefreshList
        data={data}
        keyExtractor={({ id }) => id}
        reading={reading}
        empty={<EmptyList icon="🎬" title={t('courses.manage.empty')} />}
        ListHeaderComponent={
          <ListRow
            icon="🧑‍🏫"
            title={t('courses.tutor.editProfile')}
            onPress={() => instantPush('/courses/manage/profile')}
          />
        }
        renderItem={({ item }) => (
          <OwnCourse
            course={item}
            deleting={busy === item.id}
            disabled={busy !== null}
            onDelete={() => remove(item)}
          />
        )}
      />
    </Screen>
  );
}

type OwnCourseProps = {
  course: CreatorCourseListItem;
  deleting: boolean;
  disabled: boolean;
  onDelete: () => void;
};

function OwnCourse({ course, deleting, disabled, onDelete }: OwnCourseProps) {
  const { t } = useContentConfig();
  // The default covers a missing count only; a null would pass through to the text.
  const { id, title, status, students = 0 } = course;
  return (
    <DeskRecord
      title={title}
      subtitle={t('courses.manage.students', { count: students })}
      state={{ label: status, tone: status === 'PUBLISHED' ? 'success' : 'warning' }}
      actions={[
        {
          label: t('courses.manage.manageButton'),
          tone: 'accent',
          disabled,
          // The id fills the [courseId] segment of the route, from which the editing screen reads
          // it.
          onPress: () => instantPush({ pathname: '/courses/manage/[courseId]', params: { courseId: id } }),
        },
        {
          label: t('courses.manage.delete'),
          tone: 'quietDanger',
          loading: deleting,
          disabled,
          onPress: onDelete,
        },
      ]}
    />
  );
}
