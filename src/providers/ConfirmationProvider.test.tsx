/*
 * Checks that an open question is answered with false once another screen comes into view,
 * whichever way that happens. The real router is used, since the provider compares the keys of its
 * routes.
 */
import { screen } from '@testing-library/react-native';
import { router, Stack } from 'expo-router';
import { renderRouter } from 'expo-router/testing-library';
import { act } from 'react';
import { Text } from 'react-native';

import { ThemeProvider } from '@/theme';

import { ConfirmationProvider, useConfirmation } from './ConfirmationProvider';
import { ContentConfigProvider } from './ContentConfigProvider';

// A locked session would also answer the question with false, so it is kept unlocked here.
jest.mock('./AuthProvider', () => ({ useAuth: () => ({ sessionLocked: false }) }));

// The first two rows stay on `/help`, so only the key of the route tells the two screens apart.
test.each<[string, () => void]>([
  ['a notice opens the same screen for another deal', () => router.push('/help')],
  ['a notice puts another deal in its place', () => router.replace('/help')],
  ['the person goes back', () => router.back()],
])('a question ends with the screen that asked it: %s', async (_how, leave) => {
  const answer = jest.fn();
  function Deal() {
    const { confirm } = useConfirmation();
    return <Text onPress={() => void confirm({ title: 'Pokea kazi?', message: '' }).then(answer)}>Deal</Text>;
  }
  const view = renderRouter({
    _layout: () => (
      <ThemeProvider>
        <ContentConfigProvider>
          <ConfirmationProvider>
            <Stack />
          </ConfirmationProvider>
        </ContentConfigProvider>
      </ThemeProvider>
    ),
    index: () => <Text>Home</Text>,
    help: Deal,
  });
  act(() => router.push('/help'));
  await act(async () => screen.getByText('Deal').props.onPress());
  expect(screen.getByText('Pokea kazi?')).toBeTruthy();

  // New parameters change the navigation state but not the key of the route, so the question must
  // stay open.
  await act(async () => router.setParams({ tab: 'work' }));
  expect(answer).not.toHaveBeenCalled();
  await act(async () => leave());
  expect(answer).toHaveBeenCalledWith(false);
  expect(screen.queryByText('Pokea kazi?')).toBeNull();
  view.unmount();
});
