/**
 * One listener for many services: the first part of the host name says which one is meant ("kv.localhost"). Each
 * service is an app of its own, to which the files of `services/` add their calls.
 */
import type { IncomingMessage, Server } from 'node:http';
import type { AddressInfo } from 'node:net';

import { serve } from '@hono/node-server';
import { Hono } from 'hono';
import { type WebSocket, WebSocketServer } from 'ws';

const origins = new Map<string, Hono>();
type Greet = (socket: WebSocket, path: string) => void;
const greeters = new Map<string, Greet>();
let port = 8090;

/** The app that answers under these names. */
export function origin(...names: string[]) {
  const app = new Hono();
  for (const name of names) origins.set(name, app);
  return app;
}

/** Says who takes the sockets that are opened to a name. */
export const onSocket = (name: string, greet: Greet) => void greeters.set(name, greet);

const nameOf = (host = '') => host.split('.')[0] ?? '';

/** Where a service can be reached, for replies that name another one. */
export const addressOf = (name: string) => `http://${name}.localhost:${port}`;

/** The port on which all services answer. */
export const servicePort = () => port;

export async function listen(wantedPort: number) {
  // The services are there for this machine only.
  const server = serve({ fetch: answer, port: wantedPort, hostname: '127.0.0.1' });
  await new Promise<void>((resolve, reject) => {
    server.once('listening', resolve);
    server.once('error', reject);
  });
  port = (server.address() as AddressInfo).port;
  const sockets = takeSockets(server as Server);
  const stop = () => {
    for (const socket of sockets) socket.terminate();
    return new Promise<void>(resolve => server.close(() => resolve()));
  };
  return { port, stop };
}

function takeSockets(server: Server) {
  const sockets = new WebSocketServer({ noServer: true });
  server.on('upgrade', (request: IncomingMessage, stream, head) => {
    const greet = greeters.get(nameOf(request.headers.host));
    if (!greet) return stream.destroy();
    sockets.handleUpgrade(request, stream, head, socket => greet(socket, request.url ?? ''));
  });
  return sockets.clients;
}

async function answer(request: Request) {
  // The browser's own question before a call to another origin. It would only fill the log.
  if (request.method === 'OPTIONS') return new Response(null, { status: 204, headers: permissions(request) });

  const start = performance.now();
  const url = new URL(request.url);
  const response = await responseTo(request, url);
  for (const [name, value] of Object.entries(permissions(request))) response.headers.set(name, value);
  if (process.env.SANDBOX_QUIET !== '1') {
    const time = Math.round(performance.now() - start);
    console.log(
      `${request.method} ${url.host}${url.pathname}${harmless(url.searchParams)} ${response.status} ${time} ms`,
    );
  }
  return response;
}

async function responseTo(request: Request, url: URL) {
  if (url.pathname === '/health') return new Response('ok');
  const service = origins.get(nameOf(url.hostname));
  if (!service) return new Response(`No service is called ${url.hostname}.`, { status: 404 });
  const response = await service.fetch(request);
  // A copy, since the headers of some answers can't be changed.
  return new Response(response.body, response);
}

const permissions = (request: Request) => ({
  'Access-Control-Allow-Origin': '*',
  'Access-Control-Allow-Methods': 'GET, POST, PUT, DELETE',
  'Access-Control-Allow-Headers': request.headers.get('Access-Control-Request-Headers') ?? '*',
  'Access-Control-Max-Age': '86400',
});

/** A query for the log, without its secrets. */
function harmless(query: URLSearchParams) {
  const parts = [...query].map(
    ([name, value]) => `${name}=${/token|code|secret|pass|pwd|mobile/i.test(name) ? '…' : value}`,
  );
  return parts.length ? `?${parts.join('&')}` : '';
}
