import { useNavigation } from 'expo-router';
import { useEffect } from 'react';

/** What replaces the whole way here, such as a sign-out, is not a slip of the thumb. */
const ALWAYS_ALLOWED = ['REPLACE', 'RESET'];

/** Keeps a half-filled form from being lost to the back button. */
export function useStayWhileEditing() {
  const navigation = useNavigation();
  useEffect(
    () =>
      navigation.addListener('beforeRemove', (event) => {
        if (!ALWAYS_ALLOWED.includes(event.data.action.type)) event.preventDefault();
      }),
    [navigation],
  );
}
