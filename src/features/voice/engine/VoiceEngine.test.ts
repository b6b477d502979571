import { afterEach, beforeEach, expect, test, vi } from 'vitest';

import { loudness } from './MediaConnection';
import { VoiceEngine } from './VoiceEngine';

type Body = { request: string; [field: string]: unknown };
type OnMessage = (data: object) => void;

/**
 * Has to be hoisted: vi.mock factories are moved above the imports, where an ordinary const of
 * this module would not be initialised yet.
 */
const gateway = vi.hoisted(() => ({
  sessions: 0,
  sent: [] as Body[],
  hear: (() => {}) as OnMessage,
  track: { enabled: true, stop: vi.fn() },
  isMissing: false,
  /** What goes over the line after the first track. */
  changes: [] as boolean[],
  peer: {} as { connectionState: string; onconnectionstatechange: () => void },
  /** Whether the microphone was open when others were connected to it. */
  connectedWhile: [] as boolean[],
}));

vi.mock('./MediaGateway', () => ({
  GatewaySession: {
    open: async () => {
      gateway.sessions++;
      return {
        attach: async (_plugin: string, onMessage: OnMessage) => {
          gateway.hear = onMessage;
          // The void drops the new length that push returns, so a send resolves to undefined.
          return { send: async (body: Body) => void gateway.sent.push(body), trickle: async () => {} };
        },
        destroy: async () => {},
      };
    },
  },
}));

vi.mock('@/platform/network', () => ({ onNetworkBack: () => ({ remove: () => {} }) }));

vi.mock('@/platform/webrtc', () => ({
  openMicrophone: async () => {
    if (gateway.isMissing) throw new Error('There is none');
    return { getAudioTracks: () => [gateway.track], getTracks: () => [gateway.track] };
  },
  // Each new connection is written into the same gateway.peer object, so a test that sets its
  // state or calls its handler reaches the latest connection.
  createConnection: () =>
    Object.assign(gateway.peer, {
      connectionState: 'new',
      onconnectionstatechange: () => {},
      addTransceiver: () => {
        gateway.connectedWhile.push(gateway.track.enabled);
        // Notes false when the sender's track is taken away with null, and true when one is put
        // in.
        return { sender: { replaceTrack: async (track: object | null) => void gateway.changes.push(!!track) } };
      },
      createOffer: async () => ({ type: 'offer', sdp: '' }),
      setLocalDescription: async () => {},
      getStats: async () => [],
      // Closing throws, so tests that end a call do it with a connection that can't be closed. The
      // first test still expects the microphone to be stopped and a leave request to go out.
      close: () => {
        throw new Error('The connection is broken');
      },
    }),
}));

let engine: VoiceEngine;
const onMissing = vi.fn();
const onShut = vi.fn(async () => {});

beforeEach(() => {
  // This replaces Date as well, so the engine's measure of how long a call lasted follows the
  // simulated time.
  vi.useFakeTimers();
  const track = { enabled: true, stop: vi.fn() };
  // The fields are reset in place, because the mocks hold on to this one object. The track is new
  // so that its count of stops begins at zero.
  Object.assign(gateway, { sessions: 0, sent: [], connectedWhile: [], changes: [], isMissing: false, track });
  engine = new VoiceEngine(onMissing, onShut);
  engine.setJanusRoomInfo({ roomId: '7', serverUrl: 'ws://gateway', apiSecret: 'secret' });
  engine.setJanusUserInfo({ userId: '1001', nickname: '阿星' });
});
afterEach(() => vi.useRealTimers());

/**
 * Advancing by nothing still runs timers that are due and lets pending promises go on.
 */
const settle = () => vi.advanceTimersByTimeAsync(0);

test('a voice goes out only from a seat with an open microphone, and never after leaving', async () => {
  // Both settings are made before there is a call, so this also covers that the engine hands them
  // to the call it creates later.
  engine.setInSeat(true);
  engine.webRtcToggleAudio(false);
  engine.createJanusSession();
  await settle();
  expect(gateway.sent).toMatchObject([{ request: 'join', room: '7', ptype: 'publisher', id: '1001' }]);

  gateway.hear({ videoroom: 'joined', private_id: 1 });
  await settle();
  expect(gateway.sent.at(-1)).toEqual({ request: 'configure', audio: true, video: false });
  // The line is set up with audio although the microphone is closed, but the track was already
  // disabled when it was connected. Otherwise a moment of sound could get out.
  expect(gateway.connectedWhile).toEqual([false]);

  engine.webRtcToggleAudio(true);
  expect(gateway.track.enabled).toBe(true);
  engine.setInSeat(false);
  expect(gateway.track.enabled).toBe(false);
  // Without a seat the phone's microphone is free for others; the line stays.
  expect(gateway.track.stop).toHaveBeenCalledOnce();
  engine.setInSeat(true);
  await settle();
  expect(gateway.track.enabled).toBe(true);
  // Losing the seat took the track off the line and regaining it put one back. The count of
  // requests is still 2, join and configure, so neither change needed a new negotiation.
  expect([gateway.changes, gateway.sent.length]).toEqual([[false, true], 2]);

  const warn = vi.spyOn(console, 'warn').mockImplementation(() => {});
  engine.webRtcLeaveRoom();
  // Checked before settle: the microphone must be shut within the call to leave, not once the
  // gateway has been told.
  expect(gateway.track).toMatchObject({ enabled: false });
  expect(gateway.track.stop).toHaveBeenCalled();
  await settle();
  expect(gateway.sent.at(-1)).toEqual({ request: 'leave' });
  // Leaving twice must be harmless, since by then the engine holds no call.
  engine.webRtcLeaveRoom();
  warn.mockRestore();
});

test('a microphone that is not there is told, and looked for again when it is opened', async () => {
  const warn = vi.spyOn(console, 'warn').mockImplementation(() => {});
  gateway.isMissing = true;
  engine.setInSeat(true);
  engine.createJanusSession();
  await settle();
  gateway.hear({ videoroom: 'joined', private_id: 1 });
  await settle();
  // Nobody has asked for an open microphone yet, so its absence is not reported.
  expect(onMissing).not.toHaveBeenCalled();
  engine.webRtcToggleAudio(true);
  await settle();
  expect(onMissing).toHaveBeenCalledOnce();

  gateway.isMissing = false;
  // Asking again with the same value is a new attempt and not ignored as unchanged. The single
  // entry below shows that the microphone was connected once, already open.
  engine.webRtcToggleAudio(true);
  await settle();
  expect(gateway.connectedWhile).toEqual([true]);
  warn.mockRestore();
});

test('a call that has lost its way begins again, and a gateway that lets nobody in is asked for anew', async () => {
  const warn = vi.spyOn(console, 'warn').mockImplementation(() => {});
  // Settles first, so that gateway.hear belongs to the newest session before the event is
  // delivered.
  const join = async (event: object) => {
    await settle();
    gateway.hear(event);
  };
  engine.createJanusSession();
  // An earlier call of the same user has not ended yet.
  await join({ videoroom: 'event', error_code: 436 });
  await vi.advanceTimersByTimeAsync(1000);
  expect(gateway.sent).toContainEqual({ request: 'kick', room: '7', id: '1001' });
  engine.setInSeat(true);
  await join({ videoroom: 'joined' });
  await settle();
  // The refusal counted 1 and cost a pause of 1000 ms, then the second session joined. Having
  // joined sets the count back to 0 when that call is lost.
  expect([gateway.sessions, gateway.connectedWhile]).toEqual([2, [false]]);

  // The gateway was restarted, and doesn't know the room.
  gateway.peer.connectionState = 'failed';
  gateway.peer.onconnectionstatechange();
  await vi.advanceTimersByTimeAsync(2000);
  // The lost call waited 2000 ms as the second failure in a row. Two refusals follow, with pauses
  // of 4000 and 8000 ms. Only after the second does the count reach REFUSALS, so onShut runs once,
  // just before the fifth session opens. Had joining not reset the count, onShut would already
  // have run after the first of them.
  for (const pause of [4000, 8000]) {
    expect(onShut).not.toHaveBeenCalled();
    await join({ videoroom: 'event', error_code: 426 });
    await vi.advanceTimersByTimeAsync(pause);
  }
  expect([gateway.sessions, onShut.mock.calls.length]).toEqual([5, 1]);

  await join({ videoroom: 'event', error_code: 426 });
  engine.webRtcLeaveRoom();
  // Longer than LONGEST_PAUSE, so an attempt that was still planned would show up as a sixth
  // session.
  await vi.advanceTimersByTimeAsync(120_000);
  expect([gateway.sessions, onShut.mock.calls.length]).toEqual([5, 1]);
  warn.mockRestore();
});

test('a call whose sound never gets through begins anew ever more rarely, and soon again once one has worked', async () => {
  const warn = vi.spyOn(console, 'warn').mockImplementation(() => {});
  // Joins, lets the call live for the given time, breaks it and returns the simulated milliseconds
  // until the next session opens, measured in steps of 500.
  const breakOffAfter = async (time: number) => {
    await settle();
    gateway.hear({ videoroom: 'joined' });
    await vi.advanceTimersByTimeAsync(time);
    gateway.peer.connectionState = 'failed';
    gateway.peer.onconnectionstatechange();
    // Copies the number, so that the loop can compare it with the live count.
    const { sessions } = gateway;
    const lostAt = Date.now();
    while (gateway.sessions === sessions) await vi.advanceTimersByTimeAsync(500);
    return Date.now() - lostAt;
  };
  engine.setInSeat(true);
  engine.createJanusSession();
  const pauses = [];
  for (let lost = 0; lost < 8; lost++) pauses.push(await breakOffAfter(15_000));
  expect(pauses.slice(0, 4)).toEqual([1000, 2000, 4000, 8000]);
  // Doubling alone would give 64,000 ms for the seventh pause and the limit is 60,000, so both
  // remaining pauses lie well above this bound.
  expect(Math.min(...pauses.slice(6))).toBeGreaterThanOrEqual(30_000);
  // 120,000 ms is longer than STEADY, so that call has worked and the pauses start over at 1000.
  // The next one lasts only 15,000 ms, counts as a failure and doubles the pause to 2000.
  expect([await breakOffAfter(120_000), await breakOffAfter(15_000)]).toEqual([1000, 2000]);
  engine.webRtcLeaveRoom();
  warn.mockRestore();
});

test('decibels become a level from 0 to 1', () => {
  // The scale is linear from -50 to 0 decibels and clamped at both ends: -30 gives (-30 + 50) / 50
  // = 0.4, and 3 stays at 1.
  expect([-Infinity, -60, -50, -30, -25, 0, 3].map(loudness)).toEqual([0, 0, 0, 0.4, 0.5, 1, 1]);
});
