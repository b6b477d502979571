/**
 * Stand-ins for the packages that call native code of their own: movements beside the app's thread, ciphers and calls.
 * They take their places in the text of the bundle.
 */
import { createDecipheriv } from 'node:crypto';

type Call = (...args: unknown[]) => unknown;

/** Places in the bundle's text, and what stands there instead. */
export const CHANGES: [RegExp, string][] = [
  [/(var _reactNativeWorklets = )require\(_dependencyMap\[\d+\]\);/g, '$1standIns.worklets;'],
  [/registerForEvents\(_viewTag, _fallbackEventName\) \{/, '$& standIns.listen(_viewTag, this);'],
  [/unregisterFromEvents\(_viewTag\) \{/, '$& standIns.leave(_viewTag, this);'],
  [/scrollTo = scrollToJest;/, 'scrollTo = standIns.scrollTo;'],
  // Else only styles would move, not the room that a form makes for the keyboard.
  [/if \(isAnimatedProps\) (?=\{\s+\/\/ Only update UI props)/, ''],
  [/exports\.decipher = decipher;/, 'exports.decipher = standIns.decipher;'],
  [/var library = \(\) => require\(_dependencyMap\[0\]\);(?=\s+\/\/ It follows the browsers)/, 'var library = () => standIns.calls;'],
];

type EventHandler = { eventNames: string[]; worklet: Call };
const handlers = new Map<number, Set<EventHandler>>();

/** What runs beside the app's thread when this happens to a view. */
export const workletsOf = (tag: number, eventName: string) =>
  [...(handlers.get(tag) ?? [])].filter(({ eventNames }) => eventNames.includes(eventName));

/** On this phone all runs in one thread. */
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

async function decipher(text: string, key: string) {
  const machine = createDecipheriv('aes-128-cbc', key, key);
  return machine.update(text, 'base64', 'utf8') + machine.final('utf8');
}

/** What a call offers: sound that may go either way, with nothing on the line. */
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
  decipher,
  calls,
  listen: (tag: number, handler: EventHandler) => void handlers.set(tag, (handlers.get(tag) ?? new Set()).add(handler)),
  leave: (tag: number, handler: EventHandler) => void handlers.get(tag)?.delete(handler),
  scrollTo: (view: { current?: { scrollTo?: Call } }, x: number, y: number) =>
    view.current?.scrollTo?.({ x, y, animated: false }),
};
