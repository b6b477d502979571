/**
 * A phone that exists only in Node: as much of the native side of React Native and Expo as the app needs to start. It
 * keeps what the app stores, sends its requests to a local port, and remembers the tree of native views.
 */
import { request as httpRequest } from 'node:http';

export type NativeNode = { tag: number; name: string; props: Record<string, unknown>; children: NativeNode[] };
type Native = Record<string, unknown>;
type Answer = { status: number; headers: Record<string, string>; text: string };

const SCREEN = { width: 1080, height: 2340, scale: 3, fontScale: 1.5, densityDpi: 480 };

/** What some native modules tell the app about the device. */
const CONSTANTS: Record<string, Native> = {
  PlatformConstants: { reactNativeVersion: { major: 0, minor: 85, patch: 3 }, Version: 34, Release: '14' },
  DeviceInfo: { Dimensions: { windowPhysicalPixels: SCREEN, screenPhysicalPixels: SCREEN } },
  SourceCode: { scriptURL: 'http://localhost/bundle' },
  StatusBarManager: { HEIGHT: 24 },
  RNCSafeAreaContext: {
    initialWindowMetrics: {
      insets: { top: 24, right: 0, bottom: 0, left: 0 },
      frame: { x: 0, y: 0, width: 360, height: 780 },
    },
  },
};

/** Answers every call with nothing, which is enough for most modules. */
const silentModule = (name: string) =>
  new Proxy(function () {}, {
    get(_, member) {
      if (member === 'then') return undefined;
      if (member === 'getConstants') return () => CONSTANTS[name] ?? {};
      if (member === 'getColorScheme') return () => 'light';
      return () => undefined;
    },
  });

/** A record that makes a silent module for each name that it does not hold. */
const modules = (known: Native) =>
  new Proxy(known, {
    get: (held, name) => (name in held || typeof name !== 'string' ? held[name as string] : (held[name] = silentModule(name))),
  });

export function createPhone(servicePort: number, onLog: (line: string) => void) {
  let tree: NativeNode[] = [];
  const callable: Record<string, () => Record<string, (...args: unknown[]) => unknown>> = {};
  const emit = (event: string, values: unknown[]) => callable.RCTDeviceEventEmitter?.().emit?.(event, values);

  const send = (url: string, method: string, headers: Record<string, string>, body?: string) =>
    new Promise<Answer>((resolve, reject) => {
      // Node does not know the names under ".localhost", so the name goes along as a header.
      const { host, pathname, search } = new URL(url);
      const request = httpRequest(
        { host: '127.0.0.1', port: servicePort, method, path: pathname + search, headers: { ...headers, host } },
        response => {
          const chunks: Buffer[] = [];
          response.on('data', chunk => chunks.push(chunk));
          response.on('end', () =>
            resolve({
              status: response.statusCode ?? 0,
              headers: response.headers as Record<string, string>,
              text: Buffer.concat(chunks).toString(),
            }),
          );
        },
      );
      request.on('error', reject);
      request.end(body);
    });

  const turboModules = modules({
    NativeMicrotasksCxx: { queueMicrotask: (task: () => void) => queueMicrotask(task) },
    // React draws what can wait in slices of time.
    NativePerformanceCxx: { now: () => performance.now() },
    NativeUnimoduleProxy: null,
    EXDevLauncher: null,
    PlatformLocalStorage: null,
    RNC_AsyncSQLiteDBStorage: null,
    RNCAsyncStorage: keyValueStorage(),
    Networking: {
      addListener() {},
      removeListeners() {},
      abortRequest() {},
      async sendRequest(method: string, url: string, id: number, headers: [string, string][], data?: { string?: string }) {
        try {
          const answer = await send(url, method, Object.fromEntries(headers), data?.string);
          emit('didReceiveNetworkResponse', [id, answer.status, answer.headers, url]);
          emit('didReceiveNetworkData', [id, answer.text]);
          emit('didCompleteNetworkResponse', [id, null, false]);
        } catch (error) {
          emit('didCompleteNetworkResponse', [id, String(error), false]);
        }
      },
    },
  });

  const globals: Native = {
    __turboModuleProxy: (name: string) => turboModules[name],
    nativeModuleProxy: turboModules,
    RN$Bridgeless: true,
    RN$registerCallableModule: (name: string, module: (typeof callable)[string]) => {
      callable[name] = module;
    },
    nativeLoggingHook: (message: string, level: number) => level > 1 && onLog(message),
    nativeFabricUIManager: uiManager(roots => {
      tree = roots;
    }),
    expo: expoCore(),
    requestAnimationFrame: (task: (time: number) => void) => setTimeout(() => task(performance.now()), 16),
    cancelAnimationFrame: clearTimeout,
  };
  for (const name of Object.getOwnPropertyNames(globalThis)) {
    // The language's own objects come with the context that the bundle runs in.
    if (/^(atob|btoa|set(Timeout|Interval)|clear(Timeout|Interval)|TextEncoder|performance|console|Headers|Request|Response|FormData|Blob|Abort.*)$/.test(name)) {
      globals[name] = (globalThis as Native)[name];
    }
  }
  globals.global = globals.globalThis = globals.self = globals.window = globals;

  /** The app brings a `fetch` of its own that needs native code: this one takes its place once the bundle has loaded. */
  const fetch = async (url: string, options: { method?: string; headers?: Record<string, string>; body?: string } = {}) => {
    const { status, headers, text } = await send(String(url), options.method ?? 'GET', options.headers ?? {}, options.body);
    return {
      ok: status >= 200 && status < 300,
      status,
      headers: new Map(Object.entries(headers)),
      text: async () => text,
      json: async () => JSON.parse(text),
    };
  };

  return {
    globals,
    tree: () => tree,
    start() {
      Object.defineProperty(globals, 'fetch', { configurable: true, value: fetch });
      callable.AppRegistry?.().runApplication?.('main', { rootTag: 11, initialProps: {}, fabric: true });
    },
  };
}

function keyValueStorage() {
  const values = new Map<string, string>();
  type Done = (errors: null, result?: [string, string | null][]) => void;
  return {
    multiGet: (keys: string[], done: Done) => setImmediate(() => done(null, keys.map(key => [key, values.get(key) ?? null]))),
    multiSet: (pairs: [string, string][], done: Done) => {
      for (const [key, value] of pairs) values.set(key, value);
      setImmediate(() => done(null));
    },
    multiRemove: (keys: string[], done: Done) => {
      for (const key of keys) values.delete(key);
      setImmediate(() => done(null));
    },
  };
}

function expoCore() {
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
  const secrets = new Map<string, string>();
  return {
    EventEmitter: Emitter,
    NativeModule: Emitter,
    SharedObject: Emitter,
    SharedRef: Emitter,
    getViewConfig: () => ({ validAttributes: {}, directEventTypes: {} }),
    modules: modules({
      ExponentConstants: { manifest: '{"name":"app","slug":"app"}', getWebViewUserAgentAsync: async () => 'Phone in Node' },
      ExpoUpdates: null,
      ExpoNetwork: Object.assign(new Emitter(), { getNetworkStateAsync: async () => ({ isConnected: true }) }),
      ExpoSecureStore: {
        getValueWithKeyAsync: async (key: string) => secrets.get(key) ?? null,
        setValueWithKeyAsync: async (value: string, key: string) => void secrets.set(key, value),
        deleteValueWithKeyAsync: async (key: string) => void secrets.delete(key),
      },
    }),
  };
}

/** Keeps the views that React makes. React never changes a view in place: it makes copies and hands over whole trees. */
function uiManager(onTree: (roots: NativeNode[]) => void) {
  const copy = (node: NativeNode, props: object, children = node.children): NativeNode => ({
    ...node,
    props: { ...node.props, ...props },
    children: [...children],
  });
  const known: Native = {
    createNode: (tag: number, name: string, _root: number, props: Native): NativeNode => ({ tag, name, props: { ...props }, children: [] }),
    cloneNode: (node: NativeNode) => copy(node, {}),
    cloneNodeWithNewChildren: (node: NativeNode, children: NativeNode[] = []) => copy(node, {}, children),
    cloneNodeWithNewProps: (node: NativeNode, props: object) => copy(node, props),
    cloneNodeWithNewChildrenAndProps: (node: NativeNode, props: object, children: unknown) =>
      copy(node, props, Array.isArray(children) ? children : []),
    createChildSet: () => [],
    appendChild: (parent: NativeNode, child: NativeNode) => {
      parent.children.push(child);
      return parent;
    },
    appendChildToSet: (set: NativeNode[], child: NativeNode) => void set.push(child),
    completeRoot: (_root: number, set: NativeNode[]) => onTree(set),
    unstable_DefaultEventPriority: 16,
    unstable_DiscreteEventPriority: 1,
    unstable_getCurrentEventPriority: () => 16,
  };
  return new Proxy(known, { get: (held, name) => held[name as string] ?? (() => undefined) });
}
