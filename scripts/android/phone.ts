/**
 * A phone that exists only in Node: it runs the exported Android bundle, lays its native views out with Android's own
 * engine, and can be used and drawn.
 *
 * What it can't do:
 * - Films, web pages and icons that packages bring along are plain areas. Calls have no sound.
 * - Lines are broken one after the other; Android sometimes evens them out. Views inside texts have no place.
 * - Shadows by elevation are a guess. An endless movement stands at its beginning.
 * - Fingers tap, hold, pull and scroll; nothing swipes or pinches.
 * - It says nothing about speed: time passes as fast as the app can work.
 */
import { readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import { fileURLToPath } from 'node:url';
import { createContext, runInContext } from 'node:vm';

import sharp from 'sharp';

import { datesBy } from '../../sandbox/sameDay';
import { Clock } from './Clock';
import { loadLayout } from './layout';
import { Movements } from './movements';
import { createExpo, createReactModules, type Native, silentModule, type SystemDialog } from './nativeModules';
import { createNetwork } from './network';
import { standIns } from './standIns';
import { Views } from './views';

/** The file that the app's errors name as their place. */
const APP_FILE = 'app.bundle.js';

type Callable = Record<string, (...args: unknown[]) => unknown>;

/** `folder` holds the exported app; `secrets` is what the phone keeps under lock, such as the user's session. */
export async function startPhone(folder: string, servicePort: number, secrets = new Map<string, string>()) {
  /** What would stand in the phone's log. */
  const errors: string[] = [];
  const onError = (error: unknown) => void errors.push(String((error as Error)?.stack ?? error));
  // A promise that the app leaves unhandled is the app's fault, and doesn't end this process.
  const onUnhandled = (error: unknown) => {
    onError(error);
    if (errors.at(-1)!.includes(APP_FILE)) return;
    console.error(error);
    process.exit(1);
  };
  process.on('unhandledRejection', onUnhandled).on('uncaughtException', onUnhandled);

  const said: (string | SystemDialog)[] = [];
  const modules: Record<string, () => Callable> = {};
  const broadcast = (event: string, value: unknown) => void modules.RCTDeviceEventEmitter?.().emit?.(event, value);

  const clock = new Clock(onError);
  const network = createNetwork(servicePort, clock, broadcast);
  const sizes = new Map<string, Promise<{ width: number; height: number }>>();
  const sizeOf = (uri: string) => {
    if (!sizes.has(uri)) sizes.set(uri, clock.during(measured(uri)));
    return sizes.get(uri)!;
  };
  async function measured(uri: string) {
    const { width, height } = await sharp(await bytesOf(uri, async () => (await network.send(uri)).body)).metadata();
    return { width, height };
  }

  const views = new Views({ clock, sizeOf, broadcast, onError });
  const movements = new Movements(clock, views.patch);
  views.onEvent(movements.onEvent);
  const others = {
    ...network.modules,
    NativeAnimatedModule: movements.module,
    NativeAnimatedTurboModule: movements.module,
    NativeDOMCxx: silentModule('NativeDOMCxx', views.measures),
    KeyboardController: silentModule('KeyboardController', {
      dismiss: (keepsFocus: boolean) => (keepsFocus ? views.fields.moveKeyboard(0) : views.fields.focus()),
      viewPositionInWindow: async (tag: number) => views.placeOf({ tag }) ?? {},
    }),
  };
  const turboModules = createReactModules(clock, others, what => void said.push(what));

  const globals: Native = {
    ...Object.fromEntries(LENT.map(name => [name, (globalThis as Native)[name]])),
    ...clock.globals(),
    console,
    __turboModuleProxy: (name: string) => turboModules[name],
    nativeModuleProxy: turboModules,
    RN$Bridgeless: true,
    RN$registerCallableModule: (name: string, module: () => Callable) => void (modules[name] = module),
    nativeLoggingHook: (message: string, level: number) => level > 2 && !PHONE_LACKS.test(message) && onError(message),
    nativeFabricUIManager: silentModule('nativeFabricUIManager', views.manager),
    // The package for movements beside the app's thread then runs them within that thread, as it does in unit tests.
    jest: {},
    expo: createExpo(secrets),
    standIns,
  };
  globals.global = globals.globalThis = globals.self = globals.window = globals;

  await loadLayout();
  const context = createContext(globals);
  globals.Date = datesBy(() => clock.now, runInContext('Date', context) as DateConstructor);
  runInContext(bundleIn(folder), context, { filename: APP_FILE });
  Object.defineProperty(globals, 'fetch', { configurable: true, value: network.fetch });
  modules.AppRegistry?.().runApplication?.('main', { rootTag: 11, initialProps: {}, fabric: true });
  return { clock, views, errors, said, broadcast };
}

export type Phone = Awaited<ReturnType<typeof startPhone>>;

/** A complaint of React Native about views that this phone doesn't describe. It is no fault of the app. */
const PHONE_LACKS = /getViewManagerConfig/;

/**
 * Objects of Node that the app may use as the phone's. Those of the language itself belong to the context in which the
 * bundle runs.
 */
const LENT = [
  'atob',
  'btoa',
  'TextEncoder',
  'Headers',
  'Request',
  'Response',
  'FormData',
  'Blob',
  'AbortController',
  'AbortSignal',
];

function bundleIn(folder: string) {
  const place = join(folder, '_expo/static/js/android');
  const file = readdirSync(place).find(name => name.endsWith('.js'));
  if (!file) throw new Error(`No bundle in ${place}`);
  const code = readFileSync(join(place, file), 'utf8');
  const missing = Object.keys(standIns).filter(name => !code.includes(`standIns.${name}`));
  if (missing.length) {
    throw new Error(`The app was built without the stand-ins for ${missing.join(', ')}: see scripts/android/replaced`);
  }
  return code;
}

async function bytesOf(uri: string, fetched: () => Promise<Buffer>) {
  if (uri.startsWith('file:')) return readFileSync(fileURLToPath(uri));
  if (uri.startsWith('data:')) return Buffer.from(uri.slice(uri.indexOf(',') + 1), 'base64');
  return fetched();
}
