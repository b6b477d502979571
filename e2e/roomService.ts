import { once } from 'node:events';
import { request } from 'node:http';
import { WebSocket } from 'ws';

import { personOfId, startSession } from '../sandbox/people';

const port = process.env.SANDBOX_PORT ?? 7190;
const tokenOf = (userId: string) => startSession(personOfId(userId)!).accessToken ?? '';

/** Opens the connection of a member, without which the service soon takes them out of the room again. */
export async function connect(userId: string) {
  const address = `ws://127.0.0.1:${port}/ws/test/${encodeURIComponent(tokenOf(userId))}`;
  const socket = new WebSocket(address, { headers: { Host: 'chat.localhost' } });
  await once(socket, 'open');
}

/** Asks the room service as a member. */
export function ask(userId: string, path: string, body: object) {
  const headers = { Host: 'chat.localhost', 'Content-Type': 'application/json', token: tokenOf(userId) };
  return new Promise<{ success: boolean; data: string }>((resolve, reject) => {
    const call = request({ host: '127.0.0.1', port, path: `/voice/room/${path}`, method: 'POST', headers }, reply => {
      let text = '';
      reply.on('data', part => (text += part));
      reply.on('end', () => resolve(JSON.parse(text)));
    });
    call.on('error', reject);
    call.end(JSON.stringify(body));
  });
}
