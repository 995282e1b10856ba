/*
 * Checks that the boundary swaps a failing child for its retry screen, and that pressing retry
 * mounts the child again instead of reusing it.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { useState } from 'react';
import { Text } from 'react-native';

import StartupErrorBoundary from './StartupErrorBoundary';

test('what fails while it is drawn gives way to a retry, which builds the app anew', () => {
  let broken = true;
  let builds = 0;
  function App() {
    // The initialiser runs when a component is mounted, so a higher number on screen proves a new
    // mount.
    const [build] = useState(() => ++builds);
    if (broken) throw new Error('cannot be drawn');
    return <Text>App {build}</Text>;
  }
  const silence = jest.spyOn(console, 'error').mockImplementation(() => {});

  render(
    <StartupErrorBoundary>
      <App />
    </StartupErrorBoundary>,
  );
  expect(screen.getByText('App haijafunguka vizuri')).toBeVisible();
  // React may try a failing render more than once, so the count is read here, not assumed.
  const buildsBefore = builds;

  broken = false;
  fireEvent.press(screen.getByRole('button', { name: 'JARIBU TENA' }));
  expect(screen.getByText(`App ${buildsBefore + 1}`)).toBeVisible();
  silence.mockRestore();
});
