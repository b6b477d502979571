import { request } from 'node:http';

import { personOfId, startSession } from '../sandbox/people';

/** Asks the room service as a member. */
export function ask(userId: string, path: string, body: object) {
  const { accessToken = '' } = startSession(personOfId(userId)!);
  const headers = { Host: 'chat.localhost', 'Content-Type': 'application/json', token: accessToken };
  const port = process.env.SANDBOX_PORT ?? 7190;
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
