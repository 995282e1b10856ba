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
  const view = renderRouter({ index: () => <Text>Home</Text>, form: Form, login: () => <Text>Login</Text> });
  act(() => router.push('/form'));
  act(() => router.back());
  expect(view.getPathname()).toBe('/form');
  act(() => router.replace('/login'));
  expect(view.getPathname()).toBe('/login');
});
