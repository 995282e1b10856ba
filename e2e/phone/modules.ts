import { createHash, getRandomValues, randomUUID } from 'node:crypto';

import { expo } from '../../app.json';
import { WINDOW } from './screen';

type Listener = (...payload: unknown[]) => void;
type Answer = (error: null, found?: unknown) => void;

/** Without the first ones, the app counts as installed by its own package; without the others, it goes by defaults. */
const ABSENT = [
  'ExpoGo',
  'ExpoUpdates',
  'EXDevLauncher',
  'NativePerformanceCxx',
  'NativeReactNativeFeatureFlagsCxx',
];

/**
 * The native halves of React Native and of the packages. Only those that the app cannot do without do something;
 * whatever else it asks for is allowed, and does nothing.
 */
export function createModules(
  storage: Map<string, string>,
  faults: string[],
  others: Record<string, object>,
) {
  const display = { ...WINDOW, scale: 2, fontScale: 1 };
  const known: Record<string, object> = {
    ...others,
    Appearance: { getColorScheme: () => 'light' },
    AppState: { getConstants: () => ({ initialAppState: 'active' }) },
    DeviceInfo: { getConstants: () => ({ Dimensions: { window: display, screen: display } }) },
    ExceptionsManager: {
      reportException({ message }: { message: string }) {
        // React Native says so of each switch of its own that nobody has set.
        if (!message.includes('feature flag')) faults.push(message.split('\n')[0]!);
      },
    },
    IntentAndroid: { getInitialURL: async () => null },
    NativeMicrotasksCxx: { queueMicrotask },
    PlatformLocalStorage: {
      multiGet: (keys: string[], answer: Answer) =>
        answer(
          null,
          keys.map((key) => [key, storage.get(key) ?? null]),
        ),
      multiSet(pairs: [string, string][], answer: Answer) {
        for (const [key, value] of pairs) storage.set(key, value);
        answer(null);
      },
      multiRemove(keys: string[], answer: Answer) {
        for (const key of keys) storage.delete(key);
        answer(null);
      },
      getAllKeys: (answer: Answer) => answer(null, [...storage.keys()]),
    },
    ExpoCrypto: {
      getRandomValues,
      randomUUID,
      digestStringAsync: async (algorithm: string, text: string) =>
        createHash(algorithm.replace('-', '')).update(text).digest('hex'),
    },
    ExponentConstants: { executionEnvironment: 'standalone', manifest: JSON.stringify(expo) },
    ExpoSecureStore: {
      getValueWithKeyAsync: async (key: string) => storage.get(`secret/${key}`) ?? null,
      setValueWithKeyAsync: async (value: string, key: string) => void storage.set(`secret/${key}`, value),
      deleteValueWithKeyAsync: async (key: string) => void storage.delete(`secret/${key}`),
    },
  };
  const made: Record<string, object> = {};
  return new Proxy(known, {
    get(_, name: string) {
      if (ABSENT.includes(name)) return undefined;
      return (made[name] ??= willing(Object.assign(new Emitter(), known[name])));
    },
  });
}

/** Lets a module have every function and every class that it is asked for. */
function willing<Module extends object>(module: Module): Module {
  return new Proxy(module, {
    get(_, name) {
      if (name in module || typeof name !== 'string' || name === 'then') return Reflect.get(module, name);
      if (/^[A-Z]/.test(name)) return WillingObject;
      return () => (name.endsWith('Async') ? Promise.resolve({ granted: true, status: 'granted' }) : {});
    },
  });
}

export class Emitter {
  private readonly listeners = new Map<string, Set<Listener>>();

  addListener(event: string, listener: Listener) {
    const listeners = this.listeners.get(event) ?? new Set();
    this.listeners.set(event, listeners.add(listener));
    return { remove: () => listeners.delete(listener) };
  }

  emit(event: string, ...payload: unknown[]): void {
    this.listeners.get(event)?.forEach((listener) => listener(...payload));
  }
}

class WillingObject extends Emitter {
  constructor() {
    super();
    return willing(this);
  }
}
