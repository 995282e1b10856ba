import { AppState } from 'react-native';

/** Whether the person has the app before them. */
export const appLifecycle = {
  isActive: (): boolean => AppState.currentState === 'active',
  onChange(listener: (active: boolean) => void): () => void {
    const subscription = AppState.addEventListener('change', (state) => listener(state === 'active'));
    return () => subscription.remove();
  },
};
