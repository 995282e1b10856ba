/*
 * Opens the form on top of another screen in an in-memory router, so that going back would really
 * take it away, and checks by the path that only the replacement does.
 */
import { router } from 'expo-router';
import { renderRouter } from 'expo-router/testing-library';
import { act } from 'react';
import { Text } from 'react-native';

import { useStayWhileEditing } from './useStayWhileEditing';

function Form() {
  useStayWhileEditing();
  return <Text>Form</Text>;
}

test('back does not lose a half-filled form, and a replacement still leaves it', () => {
  const view = renderRouter({
    index: () => <Text>Home</Text>,
    create: Form,
    profile: () => <Text>Login</Text>,
  });
  act(() => router.push('/create'));
  act(() => router.back());
  expect(view.getPathname()).toBe('/create');
  act(() => router.replace('/profile'));
  expect(view.getPathname()).toBe('/profile');
});
