/*
 * One route holds three screens, chosen by the `show` parameter: a request form, the history, or
 * the menu when `show` is missing or unknown. A menu row pushes the same route again with its own
 * `show`, so the choice travels in the navigation parameters and no state is shared. Overtime is
 * the exception, with a route of its own.
 */
import { useLocalSearchParams } from 'expo-router';

import ListRow from '@/components/ListRow';
import Screen from '@/components/Screen';
import EmployeeWorkspaceHeader from '@/components/work/EmployeeWorkspaceHeader';
import MyRequests from '@/components/work/MyRequests';
import RequestForm from '@/components/work/RequestForm';
import { requestTitle } from '@/components/work/requestTexts';
import { instantPush } from '@/hooks/navigation';
import { useContentConfig } from '@/providers/ContentConfigProvider';
import type { RequestType } from '@/rules/work';

/**
 * Kept apart from `WORDS` only because the overtime row stands between the two groups; the lookup
 * of a form joins them again.
 */
const MONEY_AND_LEAVE = [
  ['💵', 'SALARY_ADVANCE'],
  ['🏦', 'STAFF_LOAN'],
  ['🌴', 'LEAVE'],
] as const;
const WORDS = [
  ['📣', 'COMPLAINT'],
  ['💡', 'SUGGESTION'],
] as const;

/** The menu; its forms and the history lie on top of it, each under `show`, so that back always leads here. */
export default function EmployeeRequestsScreen() {
  const { show } = useLocalSearchParams<{ show?: string }>();
  // The parameter can be any text, so it is looked up, not cast: `LEAVE` yields 'LEAVE', while
  // `history` or an unknown word yields undefined.
  const form = [...MONEY_AND_LEAVE, ...WORDS].find(([, type]) => type === show)?.[1];
  if (form) return <RequestForm type={form} />;
  return show === 'history' ? <MyRequests /> : <Menu />;
}

function Menu() {
  const { t } = useContentConfig();
  const open = (show: RequestType | 'history') =>
    instantPush({ pathname: '/work/requests', params: { show } });
  const rowsOf = (forms: readonly (readonly [icon: string, type: RequestType])[]) =>
    forms.map(([icon, type]) => (
      <ListRow key={type} icon={icon} title={requestTitle(t, type)} onPress={() => open(type)} />
    ));
  return (
    <Screen>
      <EmployeeWorkspaceHeader title={t('hr.requests.title')} />
      {rowsOf(MONEY_AND_LEAVE)}
      <ListRow icon="⏱️" title={t('hr.requests.overtime')} onPress={() => instantPush('/work/overtime')} />
      {rowsOf(WORDS)}
      <ListRow icon="🗂️" title={t('hr.requests.history')} onPress={() => open('history')} />
    </Screen>
  );
}
