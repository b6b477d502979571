/** The native side of React Native and Expo, as far as the app needs it: what the phone is, keeps, picks and says. */
import { resolve } from 'node:path';

import { version } from '../../package.json';
import type { Clock } from './Clock';
import { FONT_SCALE, INSETS, SCALE, WINDOW } from './device';

export type Native = Record<string, unknown>;

const PIXELS = {
  width: WINDOW.width * SCALE,
  height: WINDOW.height * SCALE,
  scale: SCALE,
  fontScale: FONT_SCALE,
  densityDpi: SCALE * 160,
};

/** What some modules tell about the phone. */
const CONSTANTS: Record<string, Native> = {
  PlatformConstants: { reactNativeVersion: { major: 0, minor: 86, patch: 3 }, Version: 34, Release: '14' },
  DeviceInfo: { Dimensions: { windowPhysicalPixels: PIXELS, screenPhysicalPixels: PIXELS } },
  SourceCode: { scriptURL: 'assets://index.android.bundle' },
  StatusBarManager: { HEIGHT: INSETS.top },
  ToastAndroid: { SHORT: 0, LONG: 1, TOP: 0, BOTTOM: 1, CENTER: 2 },
  DialogManagerAndroid: {
    buttonClicked: 'buttonClicked',
    dismissed: 'dismissed',
    buttonPositive: -1,
    buttonNegative: -2,
    buttonNeutral: -3,
  },
  RNCSafeAreaContext: { initialWindowMetrics: { insets: INSETS, frame: { x: 0, y: 0, ...WINDOW } } },
};

/** Modules that this phone lacks, which the app's packages can do without. */
const ABSENT = [
  'NativeUnimoduleProxy',
  'EXDevLauncher',
  'ExpoGo',
  'ExpoObserve',
  'ExpoUpdates',
  'PlatformLocalStorage',
];

/** What the user picks from the album. */
const PHOTO = { uri: `file://${resolve('assets/growth/invite_ground.jpg')}`, width: 1600, height: 1200 };

/** A module whose functions do nothing, which is enough for most, except for those in `known`. */
export const silentModule = (name: string, known: Native = {}) =>
  new Proxy(function () {}, {
    get(_, member) {
      if (typeof member === 'string' && member in known) return known[member];
      if (member === 'then') return undefined;
      if (member === 'getConstants') return () => CONSTANTS[name] ?? {};
      if (member === 'getColorScheme') return () => 'light';
      return () => undefined;
    },
  });

/** Gives the known modules, and a silent one for every other name. */
const withSilentOnes = (known: Native) => {
  for (const name of ABSENT) known[name] = null;
  const get = (_: Native, name: string | symbol) =>
    typeof name !== 'string' || name in known ? known[name as string] : (known[name] = silentModule(name));
  return new Proxy(known, { get });
};

/** The system's own dialog; it stands outside of the app's views. */
export type SystemDialog = { title?: string; message?: string; buttons: string[]; press: (button: string) => void };

export function createReactModules(clock: Clock, others: Native, tell: (said: string | SystemDialog) => void) {
  const granted = async () => 'granted';
  return withSilentOnes({
    NativeMicrotasksCxx: { queueMicrotask: (task: () => void) => queueMicrotask(task) },
    NativeIdleCallbacksCxx: {
      requestIdleCallback: (run: (deadline: object) => void) =>
        clock.after(50, () => run({ didTimeout: false, timeRemaining: () => 50 })),
      cancelIdleCallback: clock.cancel,
    },
    // React does less urgent drawing in slices of time, which it measures with this clock.
    NativePerformanceCxx: { now: clock.sinceStart },
    RNCAsyncStorage: createStorage(),
    RNC_AsyncSQLiteDBStorage: null,
    ToastAndroid: { getConstants: () => CONSTANTS.ToastAndroid, show: (text: string) => tell(text) },
    DialogManagerAndroid: {
      getConstants: () => CONSTANTS.DialogManagerAndroid,
      showAlert(config: Record<string, string>, _: unknown, act: (action: string, button: number) => void) {
        const names = [config.buttonPositive, config.buttonNegative, config.buttonNeutral];
        const press = (button: string) => act('buttonClicked', -1 - names.indexOf(button));
        const buttons = names.filter(name => name !== undefined);
        tell({ title: config.title, message: config.message, buttons, press });
      },
    },
    PermissionsAndroid: {
      checkPermission: async () => true,
      requestPermission: granted,
      requestMultiplePermissions: async (names: string[]) =>
        Object.fromEntries(await Promise.all(names.map(async name => [name, await granted()]))),
    },
    ...others,
  });
}

function createStorage() {
  const values = new Map<string, string>();
  type Done = (errors: null, result?: [string, string | null][]) => void;
  return {
    multiGet: (keys: string[], done: Done) =>
      done(
        null,
        keys.map(key => [key, values.get(key) ?? null]),
      ),
    multiSet(pairs: [string, string][], done: Done) {
      for (const [key, value] of pairs) values.set(key, value);
      done(null);
    },
    multiRemove(keys: string[], done: Done) {
      for (const key of keys) values.delete(key);
      done(null);
    },
  };
}

/** `secrets` is the phone's protected store, with the user's session for example. */
export function createExpo(secrets: Map<string, string>) {
  class Emitter {
    addListener() {
      return { remove() {} };
    }
    removeAllListeners() {}
    emit() {}
    listenerCount() {
      return 0;
    }
  }
  class VideoPlayer extends Emitter {
    play() {}
    pause() {}
    release() {}
    replace() {}
    async replaceAsync() {}
  }
  const photoContext = {
    resize: () => photoContext,
    renderAsync: async () => ({ ...PHOTO, saveAsync: async () => PHOTO }),
  };
  return {
    EventEmitter: Emitter,
    NativeModule: Emitter,
    SharedObject: Emitter,
    SharedRef: Emitter,
    getViewConfig: () => EXPO_VIEW,
    modules: withSilentOnes({
      ExponentConstants: {
        manifest: JSON.stringify({ name: 'app', slug: 'app', version }),
        // Some phones have Chinese model names, which must not break any request.
        getWebViewUserAgentAsync: async () => 'Phone in Node 手机',
      },
      ExponentImagePicker: {
        launchImageLibraryAsync: async () => ({
          canceled: false,
          assets: [{ ...PHOTO, mimeType: 'image/jpeg', fileName: 'photo.jpg' }],
        }),
      },
      ExpoImageManipulator: { Context: Emitter, Image: Emitter, manipulate: () => photoContext },
      ExpoVideo: { VideoPlayer, isPictureInPictureSupported: () => false },
      ApkInstaller: { downloadDirectories: () => ['/downloads'], canRequestPackageInstalls: () => true },
      ExpoNetwork: Object.assign(new Emitter(), { getNetworkStateAsync: async () => ({ isConnected: true }) }),
      ExpoSecureStore: {
        getValueWithKeyAsync: async (key: string) => secrets.get(key) ?? null,
        setValueWithKeyAsync: async (value: string, key: string) => void secrets.set(key, value),
        deleteValueWithKeyAsync: async (key: string) => void secrets.delete(key),
      },
    }),
  };
}

/** The props and events of Expo's views: pictures, gradients and films. */
const EXPO_VIEW = {
  validAttributes: Object.fromEntries(
    (
      'source contentFit contentPosition tintColor blurRadius placeholder ' +
      'colors locations startPoint endPoint borderRadii nativeControls'
    )
      .split(' ')
      .map(name => [name, true]),
  ),
  directEventTypes: Object.fromEntries(
    ['LoadStart', 'Load', 'Error', 'Display', 'Progress', 'FirstFrameRender'].map(name => [
      `top${name}`,
      { registrationName: `on${name}` },
    ]),
  ),
};
