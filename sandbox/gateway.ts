/**
 * The media gateway that carries the voices of the voice rooms. It is a program of its own, which starts with the first
 * visit to such a room and ends with this process, however that ends.
 */
import { spawn } from 'node:child_process';
import { randomBytes } from 'node:crypto';
import { mkdtemp, rm, writeFile } from 'node:fs/promises';
import { tmpdir } from 'node:os';
import { join } from 'node:path';

import { WebSocket } from 'ws';

import { pause } from '@/lib/times';

import { type GatewayHandle, GatewaySession } from '../src/features/voice/engine/MediaGateway';
import { servicePort } from './server';

// Node.js has no sockets of its own before version 22.
globalThis.WebSocket ??= WebSocket as unknown as typeof globalThis.WebSocket;

type Gateway = { serverUrl: string; apiSecret: string; rooms: GatewayHandle };

let running: Promise<Gateway | undefined> | undefined;
const opened = new Map<string, Promise<unknown>>();

/** The address where the voices of a room meet, and the secret for it. Without a gateway the room is silent. */
export async function voicesOf(roomId: string) {
  const gateway = await (running ??= start());
  if (!gateway) return {};
  const { serverUrl, apiSecret, rooms } = gateway;
  const create = () => rooms.send({ request: 'create', room: roomId, audiocodec: 'opus', publishers: 50 });
  if (!opened.has(roomId)) opened.set(roomId, create());
  await opened.get(roomId);
  return { serverUrl, apiSecret };
}

/** Ends the conversation of a room, so that nobody there is heard any more. */
export async function silence(roomId: string) {
  if (!opened.delete(roomId)) return;
  const gateway = await running;
  await gateway?.rooms.send({ request: 'destroy', room: roomId });
}

async function start(): Promise<Gateway | undefined> {
  // In tests the app has the port right after that of the services.
  const port = servicePort() + 2;
  const apiSecret = randomBytes(24).toString('hex');
  const serverUrl = `ws://127.0.0.1:${port}`;
  const folder = await mkdtemp(join(tmpdir(), 'gateway-'));
  try {
    await writeSettings(folder, port, apiSecret);
    const program = spawn('setpriv', ['--pdeathsig', 'KILL', 'janus', '--configs-folder', folder], { stdio: 'ignore' });
    const end = new Promise<never>((_, reject) => {
      program.once('error', reject);
      program.once('exit', () => reject(new Error('it has ended')));
    });
    const whenLost = () => {
      // The next visit to a voice room starts another gateway, which needs this one's port.
      program.kill();
      running = undefined;
      opened.clear();
    };
    const session = await Promise.race([firstSession(serverUrl, apiSecret, whenLost), end]);
    return { serverUrl, apiSecret, rooms: await session.attach('janus.plugin.videoroom', () => {}) };
  } catch (error) {
    console.warn('The voice rooms are silent: the media gateway (Debian package "janus") did not start.', error);
    return undefined;
  } finally {
    // The gateway has read its settings by now. They hold the secret, so they don't stay on the disk.
    await rm(folder, { recursive: true });
  }
}

async function writeSettings(folder: string, port: number, apiSecret: string) {
  const others = (names: string[]) => names.map(name => `libjanus_${name}.so`).join(',');
  const files = {
    'janus.jcfg': `
      general: { api_secret = "${apiSecret}" }
      nat: { ice_enforce_list = "lo" }
      plugins: { disable = "${others(OTHER_PLUGINS)}" }
      transports: { disable = "${others(OTHER_TRANSPORTS)}" }`,
    'janus.transport.websockets.jcfg': `general: { ws = true, ws_ip = "127.0.0.1", ws_port = ${port} }`,
    'janus.plugin.videoroom.jcfg': 'general: { string_ids = true }',
  };
  for (const [name, text] of Object.entries(files)) await writeFile(join(folder, name), text);
}

const OTHER_PLUGINS = [
  ...['audiobridge', 'duktape', 'echotest', 'lua', 'nosip'],
  ...['recordplay', 'sip', 'streaming', 'textroom', 'videocall', 'voicemail'],
];
const OTHER_TRANSPORTS = ['http', 'mqtt', 'nanomsg', 'pfunix', 'rabbitmq'];

/** Asks again and again, since the gateway needs a moment until it answers. */
async function firstSession(serverUrl: string, apiSecret: string, whenLost: () => void): Promise<GatewaySession> {
  for (let attempt = 1; ; attempt++) {
    try {
      return await GatewaySession.open(serverUrl, apiSecret, whenLost);
    } catch (error) {
      if (attempt === 100) throw error;
      await pause(100);
    }
  }
}
