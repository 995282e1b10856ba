/*
 * Shows its children until one of them throws while rendering, then a plain screen with a retry
 * button. React first calls `getDerivedStateFromError`, whose result switches `render` to that
 * screen, and then `componentDidCatch`, which only logs. Retrying clears the error and mounts the
 * children under a new key, so their earlier state is gone. Errors thrown in event handlers or in
 * asynchronous code do not reach a React error boundary.
 */
import { Component, type ErrorInfo, type ReactNode } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';

import { localizedCopy } from '@/content/localizedCopy';
import { builtInText } from '@/content/operatorTexts';
import { mobileSafeLogger } from '@/platform/logger';
import { startAfresh } from '@/platform/startAfresh';

/**
 * `error` decides which of the two screens is drawn, and null means that nothing has failed.
 * `retryKey` grows by one with each retry.
 */
type State = { error: unknown; retryKey: number };

/**
 * Catches what fails while the app renders and offers to start it afresh. It lies outside every provider,
 * so its colours are fixed and its texts are the built-in Swahili ones.
 */
export default class StartupErrorBoundary extends Component<{ children: ReactNode }, State> {
  state: State = { error: null, retryKey: 0 };

  /**
   * JavaScript can throw null or undefined, which `render` would take for no failure, so an
   * `Error` stands in for them. The result is merged into the state, which leaves `retryKey` as it
   * was.
   */
  static getDerivedStateFromError(error: unknown): Partial<State> {
    return { error: error ?? new Error('Unknown drawing failure') };
  }

  componentDidCatch(error: unknown, info: ErrorInfo) {
    mobileSafeLogger.error('APP_STARTUP_RENDER_FAILED', { error, componentStack: info.componentStack });
  }

  /**
   * An arrow property keeps `this` bound when the button calls it. The reset is handed to
   * `startAfresh` as a callback, and it changes both fields in one update, so the children never
   * return under the old key. If they fail again, the retry screen comes back.
   */
  retry = () => startAfresh(() => this.setState(({ retryKey }) => ({ error: null, retryKey: retryKey + 1 })));

  render() {
    if (!this.state.error) {
      return (
        <View key={this.state.retryKey} style={styles.app}>
          {this.props.children}
        </View>
      );
    }
    const retryLabel = builtInText('system.startupError.retryButton', 'sw');
    return (
      <View style={styles.screen}>
        <Text style={styles.brand}>{localizedCopy('lit.86ea566630')}</Text>
        <Text accessibilityRole="header" style={styles.title}>
          {builtInText('system.startupError.title', 'sw')}
        </Text>
        <Text style={styles.message}>{builtInText('system.startupError.message', 'sw')}</Text>
        <Pressable
          accessibilityRole="button"
          accessibilityLabel={retryLabel}
          onPress={this.retry}
          style={({ pressed }) => [styles.button, pressed && styles.pressed]}
        >
          <Text style={styles.buttonLabel}>{retryLabel}</Text>
        </Pressable>
      </View>
    );
  }
}

/**
 * `app` needs `flex: 1` because the boundary puts a view of its own around the children, and
 * without it they would have no full height to fill.
 */
const styles = StyleSheet.create({
  app: { flex: 1 },
  screen: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 14,
    padding: 24,
    backgroundColor: '#FFFFFF',
  },
  brand: { fontSize: 14, fontWeight: '900', letterSpacing: 4, color: '#16A66B' },
  title: { fontSize: 26, fontWeight: '900', textAlign: 'center', color: '#10231B' },
  message: { maxWidth: 420, fontSize: 16, lineHeight: 24, textAlign: 'center', color: '#52615A' },
  button: {
    minWidth: 180,
    minHeight: 50,
    marginTop: 10,
    paddingHorizontal: 24,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 16,
    backgroundColor: '#16A66B',
  },
  pressed: { opacity: 0.84 },
  buttonLabel: { fontSize: 16, fontWeight: '800', color: '#FFFFFF' },
});
