import { readFileSync } from 'node:fs';
import { url as debuggerUrl } from 'node:inspector';
import { setTimeout as wait } from 'node:timers/promises';
import { createContext, runInContext } from 'node:vm';
import { Worker } from 'node:worker_threads';

import { createModules, Emitter } from './modules';
import { createNetwork } from './network';
import { createScreen, INSETS, KEYBOARD_TOP, WINDOW, type View } from './screen';

const PATIENCE_MS = 10_000;

/**
 * The test runner's limits could not end an endless loop in the app: this ends the process that has hung for 30 s.
 * Where there is a debugger, the app may only stand at a breakpoint.
 */
const watchdog = new Worker(
  `let end;
  require('node:worker_threads').parentPort.on('message', ({ hasDebugger }) => {
    clearTimeout(end);
    if (hasDebugger) return;
    end = setTimeout(() => {
      require('node:fs').writeSync(2, '\\nThe app has hung for 30 s, as in an endless loop. Its test ends by SIGKILL.\\n');
      process.kill(process.pid, 'SIGKILL');
    }, 30_000);
  });`,
  { eval: true },
);
watchdog.unref();
setInterval(() => watchdog.postMessage({ hasDebugger: Boolean(debuggerUrl()) }), 1000).unref();

/** What React Native lets a phone call: it starts the app, and tells it of events. */
type Callable = {
  runApplication(name: string, options: object): void;
  emit(event: string, payload: unknown): void;
};

export type Phone = Awaited<ReturnType<typeof startPhone>>;

/** Runs the app's script for Android, as a phone does that has kept `storage` since the last time. */
export async function startPhone(script: string, backendUrl: string, storage = new Map<string, string>()) {
  const faults: string[] = [];
  const callables: Record<string, () => Callable> = {};
  const emit = (event: string, payload: unknown) => callables.RCTDeviceEventEmitter!().emit(event, payload);
  const timers = createTimers();
  const screen = await createScreen();
  const network = createNetwork(backendUrl, emit);
  const modules = createModules(storage, faults, network.modules);

  // Of its own, it has only the language, like a phone.
  const context = createContext({
    ...timers.globals,
    TextEncoder,
    atob,
    btoa,
    HermesInternal: { hasPromise: () => true },
    RN$Bridgeless: true,
    RN$registerCallableModule: (name: string, make: () => Callable) => (callables[name] = make),
    __nativeComponentRegistry__hasComponent: () => true,
    nativeFabricUIManager: screen.manager,
    nativeLoggingHook() {},
    nativeModuleProxy: modules,
    nativePerformanceNow: () => performance.now(),
    expo: {
      modules,
      EventEmitter: Emitter,
      NativeModule: Emitter,
      SharedObject: Emitter,
      SharedRef: Emitter,
      getViewConfig: () => ({ validAttributes: {}, directEventTypes: {} }),
    },
  });
  runInContext('global = globalThis', context);
  runInContext(readFileSync(script, 'utf8'), context, { filename: script });
  callables.AppRegistry!().runApplication('main', { rootTag: 1, initialProps: {}, fabric: true });

  /** What bears that name, as soon as it takes touches. */
  async function find(name: string, type = ''): Promise<View> {
    // Counted, as a breakpoint may take longer than that.
    for (let waited = 0; waited < PATIENCE_MS; waited += 50) {
      const found = screen
        .shown()
        .findLast((view) => nameOf(view) === name && view.type.includes(type) && takesTouches(view));
      if (found) return found;
      await wait(50);
    }
    const names = screen.shown().map(nameOf).filter(Boolean);
    throw new Error([`"${name}" is not on the screen, but: ${names.join(' · ')}`, ...faults].join('\n'));
  }

  return {
    /** What the app tells of its own faults. */
    faults,
    shown: screen.shown,
    async sees(text: string): Promise<void> {
      await find(text);
    },
    async press(name: string): Promise<void> {
      const view = await find(name);
      const touch = {
        target: view.tag,
        identifier: 0,
        pageX: view.left,
        pageY: view.top,
        timestamp: Date.now(),
      };
      screen.send(view, 'topTouchStart', { ...touch, touches: [touch], changedTouches: [touch] });
      screen.send(view, 'topTouchEnd', { ...touch, touches: [], changedTouches: [touch] });
    },
    async type(field: string, text: string): Promise<void> {
      screen.send(await find(field, 'TextInput'), 'topChange', { text, eventCount: 1 });
    },
    /** Goes where a tapped link leads, and waits until nothing more is asked for. Some chats never rest. */
    async open(address: string): Promise<void> {
      emit('url', { url: `vumaro://${address}` });
      for (let [quiet, waited] = [0, 0]; quiet < 300 && waited < 3000; waited += 50) {
        await wait(50);
        quiet = network.isBusy() ? 0 : quiet + 50;
      }
    },
    async setKeyboard(isOpen: boolean): Promise<void> {
      // It counts without the system's bar below it.
      const height = WINDOW.height - KEYBOARD_TOP - INSETS.bottom;
      emit(isOpen ? 'keyboardDidShow' : 'keyboardDidHide', { endCoordinates: { height } });
      await wait(50);
    },
    close(): void {
      timers.close();
      network.close();
    },
  };
}

/** Its name for screen readers, or else its words. */
const nameOf = (view: View) =>
  String(
    view.props.accessibilityLabel ?? view.props.placeholder ?? (view.type === 'RCTText' ? wordsIn(view) : ''),
  );

export const wordsIn = ({ props, children }: View): string =>
  String(props.text ?? children.map(wordsIn).join(''));

/** Buttons pass over touches while they are new, so that a second press does not reach them, and while they are busy. */
const takesTouches = ({ props, parent }: View): boolean =>
  props.pointerEvents !== 'none' &&
  !(props.accessibilityState as { disabled?: boolean } | null)?.disabled &&
  (!parent || takesTouches(parent));

type Task = (...given: unknown[]) => void;

/** A phone's timers have numbers. */
function createTimers() {
  const running = new Map<number, NodeJS.Timeout>();
  let last = 0;
  let isClosed = false;
  const keep = (timer: NodeJS.Timeout) => {
    if (isClosed) clearTimeout(timer);
    running.set(++last, timer);
    return last;
  };
  const clear = (id: number) => {
    clearTimeout(running.get(id));
    running.delete(id);
  };
  return {
    globals: {
      setTimeout: (task: Task, ms: number, ...given: unknown[]) => keep(setTimeout(task, ms, ...given)),
      setInterval: (task: Task, ms: number, ...given: unknown[]) => keep(setInterval(task, ms, ...given)),
      requestAnimationFrame: (task: Task) => keep(setTimeout(() => task(performance.now()), 16)),
      clearTimeout: clear,
      clearInterval: clear,
      cancelAnimationFrame: clear,
    },
    close(): void {
      isClosed = true;
      running.forEach((timer) => clearTimeout(timer));
    },
  };
}
