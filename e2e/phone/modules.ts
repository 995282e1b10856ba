import { createHash, getRandomValues, randomUUID } from 'node:crypto';

import { expo } from '../../app.json';
import { WINDOW } from './screen';

type Answer = (error: null, found?: unknown) => void;

const ABSENT = [
  // With one of these, the app would count as loaded by a developer.
  'ExpoGo',
  'ExpoUpdates',
  'EXDevLauncher',
  // React Native does without these.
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
      reportException({ message, extraData }: { message: string; extraData: { rawStack?: string } }) {
        const [place = ''] = extraData.rawStack?.match(/\n +at .*/) ?? [];
        // React Native says so of each switch of its own that nobody has set.
        if (!message.includes('feature flag')) faults.push(message.split('\n')[0] + place);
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

/** Nothing that the packages wait for happens by itself. */
export class Emitter {
  addListener() {
    return { remove() {} };
  }
}

class WillingObject extends Emitter {
  constructor() {
    super();
    return willing(this);
  }
}
