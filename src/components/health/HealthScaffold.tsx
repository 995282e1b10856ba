import { Redirect } from 'expo-router';
import type { ReactNode } from 'react';

import LoadState from '@/components/LoadState';
import Screen from '@/components/Screen';
import Skeleton from '@/components/Skeleton';
import Spinner from '@/components/Spinner';
import { localizedCopy } from '@/content/localizedCopy';
import { useFeatureAvailability } from '@/hooks/useFeatureAvailability';
import { useOnReturn } from '@/hooks/useOnReturn';

import type { HealthReading } from './useHealthSummary';

type HealthScaffoldProps = {
  title: string;
  children: ReactNode;
  /** The one thing to press next. */
  footer?: ReactNode;
  /** The record that the screen is about. Until it is there, its waiting or failing shows in place of the children. */
  health?: HealthReading;
  /** Off for a screen whose list scrolls by itself. */
  scrollable?: boolean;
};

/** The frame of every health screen: nothing of them shows unless the operators have opened the area. */
export default function HealthScaffold({ title, children, footer, health, scrollable }: HealthScaffoldProps) {
  const { availability, loading, refresh } = useFeatureAvailability();
  useOnReturn(() => void refresh());

  if (loading) return <Spinner large style={{ flex: 1 }} />;
  if (availability?.zuzoRuzavEnabled !== true) return <Redirect href="/dashboard" />;
  return (
    <Screen
      header={{ title }}
      footer={footer}
      scroll={scrollable}
      refresh={health && { refreshing: health.refreshing, onRefresh: () => void health.load() }}
    >
      {health && !health.summary ? (
        <LoadState
          loading={health.loading}
          error={health.error}
          reload={health.load}
          refreshing={health.refreshing}
          failedTitle={localizedCopy('lit.4c38634341')}
          skeleton={<Skeleton shape="facts" />}
        />
      ) : (
        children
      )}
    </Screen>
  );
}
