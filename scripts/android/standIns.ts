/**
 * Stand-ins for the packages that call native code of their own: movements beside the app's thread, ciphers and calls.
 * The files in `replaced` put them into the bundle.
 */
import { webcrypto } from 'node:crypto';

type Call = (...args: unknown[]) => unknown;

type EventHandler = { eventNames: string[]; worklet: Call };
/** A handler names its view by the tag, or at first by the view itself. */
type Named = number | { __nativeTag: number };
const tagOf = (view: Named) => (typeof view === 'number' ? view : view.__nativeTag);
const handlers = new Map<number, Set<EventHandler>>();

/** The handlers that would run beside the app's thread when this event happens to a view. */
export const workletsOf = (tag: number, eventName: string) =>
  [...(handlers.get(tag) ?? [])].filter(({ eventNames }) => eventNames.includes(eventName));

/** On this phone everything runs in one thread. */
const worklets = {
  __esModule: true,
  RuntimeKind: { ReactNative: 1, UI: 2, Worker: 3 },
  WorkletsModule: {},
  serializableMappingCache: new Map(),
  createSerializable: (value: unknown) => value,
  createShareable: (value: unknown) => value,
  createSynchronizable: (value: unknown) => value,
  makeShareable: (value: unknown) => value,
  createWorkletRuntime: () => ({}),
  isWorkletFunction: () => true,
  getUIRuntimeHolder: () => ({}),
  getUISchedulerHolder: () => ({}),
  executeOnUIRuntimeSync: (task: Call) => task,
  runOnUISync: (task: Call, ...args: unknown[]) => task(...args),
  runOnUI: soon,
  runOnJS: soon,
  runOnRuntime: (_: unknown, task: Call) => task,
  scheduleOnUI: (task: Call, ...args: unknown[]) => soon(task)(...args),
  scheduleOnRN: (task: Call, ...args: unknown[]) => soon(task)(...args),
};

function soon(task: Call) {
  return (...args: unknown[]) => queueMicrotask(() => task(...args));
}

type UpdateProps = { default: Call; updatePropsJestWrapper: Call };

/**
 * The package's function for tests takes every change for one of styles. So the function for props is called after it.
 */
const updateProps = (original: UpdateProps) => ({
  __esModule: true,
  ...original,
  updatePropsJestWrapper(views: unknown, updates: unknown, ...others: unknown[]) {
    original.updatePropsJestWrapper(views, updates, ...others);
    original.default(views, updates, true);
  },
});

const cipher = {
  subtle: webcrypto.subtle,
  stringToBuffer: (text: string, encoding: BufferEncoding) => new Uint8Array(Buffer.from(text, encoding)).buffer,
  bufferToString: (bytes: ArrayBuffer, encoding: BufferEncoding) => Buffer.from(bytes).toString(encoding),
};

/** The description that a call offers to the other side: sound in both directions. Nothing is ever sent. */
const OFFER = [
  'v=0',
  'o=- 1 2 IN IP4 127.0.0.1',
  's=-',
  't=0 0',
  'a=group:BUNDLE 0',
  'm=audio 9 UDP/TLS/RTP/SAVPF 111',
  'c=IN IP4 0.0.0.0',
  'a=ice-ufrag:abcd',
  'a=ice-pwd:abcdefghijklmnopqrstuvwx',
  `a=fingerprint:sha-256 ${Array(32).fill('AB').join(':')}`,
  'a=setup:actpass',
  'a=mid:0',
  'a=sendonly',
  'a=rtcp-mux',
  'a=rtpmap:111 opus/48000/2',
  '',
].join('\r\n');
const ANSWER = OFFER.replace('sendonly', 'recvonly').replace('actpass', 'active');

const calls = {
  RTCPeerConnection: class {
    onicecandidate?: (event: object) => void;
    ontrack?: (event: object) => void;
    addTransceiver() {}
    close() {}
    createOffer = async () => ({ type: 'offer', sdp: OFFER });
    createAnswer = async () => ({ type: 'answer', sdp: ANSWER });
    setLocalDescription = async () => this.onicecandidate?.({ candidate: null });
    setRemoteDescription = async () => this.ontrack?.({ track: { kind: 'audio' } });
    getStats = async () => new Map([['a', { kind: 'audio', type: 'media-source', audioLevel: 0.3 }]]);
  },
  MediaStream: class {
    constructor(public tracks: unknown[]) {}
  },
  mediaDevices: {
    async getUserMedia() {
      const track = { kind: 'audio', enabled: true, stop() {} };
      return { getTracks: () => [track], getAudioTracks: () => [track] };
    },
  },
};

export const standIns = {
  worklets,
  updateProps,
  cipher,
  calls,
  listen: (view: Named, handler: EventHandler) =>
    void handlers.set(tagOf(view), (handlers.get(tagOf(view)) ?? new Set()).add(handler)),
  leave: (view: Named, handler: EventHandler) => void handlers.get(tagOf(view))?.delete(handler),
  scrollTo: (view: { current?: { scrollTo?: Call } }, x: number, y: number) =>
    view.current?.scrollTo?.({ x, y, animated: false }),
};
