import { Redirect } from 'expo-router';

/** An old address of the activity list. */
export default function TransactionsScreen() {
  return <Redirect href="/activity" />;
}
