import { Redirect } from 'expo-router';
import type { ReactNode } from 'react';

import Screen from '@/components/Screen';
import Spinner from '@/components/Spinner';
import { useFeatureAvailability } from '@/hooks/useFeatureAvailability';

type HealthScaffoldProps = {
  title: string;
  children: ReactNode;
  /** The one thing to press next. */
  footer?: ReactNode;
};

/** The frame of every health screen: nothing of them shows unless the operators have opened the area. */
export default function HealthScaffold({ title, children, footer }: HealthScaffoldProps) {
  const { availability, loading } = useFeatureAvailability();
  if (loading) return <Spinner large style={{ flex: 1 }} />;
  if (availability?.zuzoRuzavEnabled !== true) return <Redirect href="/dashboard" />;
  return (
    <Screen header={{ title }} footer={footer}>
      {children}
    </Screen>
  );
}
