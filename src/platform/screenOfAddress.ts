import { getStateFromPath as readAddress } from 'expo-router/build/fork/getStateFromPath';

type Screens = Record<string, string | { path?: string; screens?: Screens }>;

/**
 * Stands in for the router's reading of an address; metro.config.js gives it to the router. The router's own prepares
 * the patterns of all screens anew each time, and does so several times a press. Here it gets only those screens whose
 * address can begin like the one that is read.
 */
export const getStateFromPath: typeof readAddress = (address, options, segments) => {
  const [path = ''] = address.split(/[?#]/);
  const firstWord = path.split('/').find(Boolean) ?? '';
  const screens = options?.screens && likely(options.screens as Screens, firstWord);
  return readAddress(
    address,
    screens ? { ...options, screens: screens as typeof options.screens } : options,
    segments,
  );
};

function likely(screens: Screens, firstWord: string): Screens {
  const kept = Object.entries(screens).flatMap(([name, screen]): [string, Screens[string]][] => {
    const path = typeof screen === 'string' ? screen : (screen.path ?? '');
    if (path) return /^[:*]/.test(path) || path.split('/')[0] === firstWord ? [[name, screen]] : [];
    if (typeof screen === 'string' || !screen.screens) return [[name, screen]];
    return [[name, { ...screen, screens: likely(screen.screens, firstWord) }]];
  });
  return Object.fromEntries(kept);
}
