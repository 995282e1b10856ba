/*
 * Asks the server which course is the demo at present and redirects to that course's page, showing
 * a loading state meanwhile. If the request fails or names no course, the visitor stays here with
 * the failure and a way back.
 */
import { Redirect } from 'expo-router';
import { Text, View } from 'react-native';

import { getPublicDemoCourseSelection } from '@/api/publicDemos';
import AppButton from '@/components/AppButton';
import LoadState from '@/components/LoadState';
import Screen from '@/components/Screen';
import Spinner from '@/components/Spinner';
import { localizedCopy } from '@/content/localizedCopy';
import { instantBackOr } from '@/hooks/navigation';
import { useHomePath } from '@/hooks/useHomePath';
import { useScreenQuery } from '@/hooks/useScreenQuery';
import { useContentConfig, useLocalizedCopyRevision } from '@/providers/ContentConfigProvider';
import { themedStyles } from '@/theme/themedStyles';

/** Where links to "the" course demo land, whichever course operators show at the time. */
export default function PublicCourseDemoGatewayScreen() {
  useLocalizedCopyRevision();
  const { t } = useContentConfig();
  const styles = useStyles();
  const home = useHomePath();
  const { data, loading, ...reading } = useScreenQuery({
    queryKey: ['course-demo-selection'],
    queryFn: selectedCourse,
    onReturn: 'wait',
    forEverybody: true,
  });

  // A held answer isn't enough: while a read is running or has failed, an earlier id could be out
  // of date, so the redirect waits for a finished read without an error.
  if (data && !loading && !reading.error) {
    // Redirect replaces this route, so going back from the course doesn't land here and bounce
    // forward again.
    return <Redirect href={{ pathname: '/demo/course/[courseId]', params: { courseId: data } }} />;
  }
  // The loading flag was taken out of reading above and is set to true here, since whatever gets
  // past the redirect is either still waiting or has failed.
  return (
    <Screen>
      <View style={styles.middle}>
        <LoadState
          {...reading}
          loading
          failedTitle={t('demo.course.title')}
          skeleton={
            <>
              <Spinner large />
              <Text style={styles.text}>{t('demo.course.loadingMessage')}</Text>
            </>
          }
        />
        {reading.error ? (
          <AppButton title={t('common.actions.back')} variant="ghost" onPress={() => instantBackOr(home)} />
        ) : null}
      </View>
    </Screen>
  );
}

async function selectedCourse(): Promise<string> {
  const { courseId } = await getPublicDemoCourseSelection();
  // Throwing turns a reply without a course into a failed read, so it takes the same path as a
  // network error and the redirect is never given an empty id.
  if (!courseId) throw new Error(localizedCopy('deep.8c1333da6b61'));
  return courseId;
}

const useStyles = themedStyles(({ colors, spacing, typography }) => ({
  middle: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', gap: spacing.md },
  text: { fontSize: typography.fontSize.md, color: colors.textSecondary },
}));
