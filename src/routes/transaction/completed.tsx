import { Redirect } from 'expo-router';

/** An old address of the completed screen. */
export default function TransactionCompletedScreen() {
  return <Redirect href="/completed" />;
}
