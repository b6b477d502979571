/** The phone's way to its services, which all answer on one local port. */
import { readFileSync } from 'node:fs';
import { request as httpRequest } from 'node:http';
import { setTimeout as pause } from 'node:timers/promises';
import { fileURLToPath } from 'node:url';

import { WebSocket } from 'ws';

import type { Clock } from './Clock';

type Emit = (event: string, value: unknown) => void;
type Headers = Record<string, string>;
/**
 * The content of a part is either a text or the file that `uri` names.
 */
type FormPart = { headers: [string, string][]; string?: string; uri?: string };
type RequestBody = { string?: string; formData?: FormPart[] };

/**
 * Must not occur inside any part, as it would end that part early.
 */
const BOUNDARY = 'a-part-of-the-form-ends-here';
/** Milliseconds after which a room has answered a message. */
const ANSWER = 15;

export function createNetwork(port: number, clock: Clock, emit: Emit) {
  const sockets = new Map<number, WebSocket>();

  // Resolves for every status, 404 and 500 included, and rejects only if no response comes about.
  const send = (url: string, method = 'GET', headers: Headers = {}, body?: string | Buffer) => {
    // Node does not know the names under ".localhost", so the name goes along as a header.
    const { host, pathname, search } = new URL(url);
    // `host` stands last so that it wins over a header of that name in `headers`.
    const options = { host: '127.0.0.1', port, method, path: pathname + search, headers: { ...headers, host } };
    return clock.during(
      new Promise<{ status: number; headers: Headers; body: Buffer; brokeOff: boolean }>((resolve, reject) => {
        const request = httpRequest(options, response => {
          const chunks: Buffer[] = [];
          // A response that breaks off raises an error, which would end the process if nobody
          // listened. Nothing needs doing here, as "close" follows.
          response.on('data', chunk => chunks.push(chunk as Buffer)).on('error', () => {});
          // "close" also comes after a broken connection, where "end" doesn't. If 40 of 100
          // promised bytes arrive, the promise resolves with those 40 and `brokeOff` set.
          response.on('close', () =>
            resolve({
              brokeOff: !response.complete,
              status: response.statusCode ?? 0,
              headers: response.headers as Headers,
              body: Buffer.concat(chunks),
            }),
          );
        });
        request.on('error', reject);
        request.end(body);
      }),
    );
  };

  const Networking = {
    addListener() {},
    removeListeners() {},
    // A request runs on after this, and its events are still sent.
    abortRequest() {},
    async sendRequest(method: string, url: string, id: number, headers: [string, string][], data?: RequestBody) {
      const given = Object.fromEntries(headers);
      // The receiver can split the form only if this names the same boundary that `formOf` writes.
      if (data?.formData) given['content-type'] = `multipart/form-data; boundary=${BOUNDARY}`;
      try {
        // `formOf` runs inside the `try`, so a file that can't be read is reported to the app as a
        // failed request too.
        const answer = await send(url, method, given, data?.formData ? formOf(data.formData) : data?.string);
        // React Native expects this order: status and headers, then the body, then the end. The
        // `id` ties the events to their request.
        emit('didReceiveNetworkResponse', [id, answer.status, answer.headers, url]);
        emit('didReceiveNetworkData', [id, answer.body.toString()]);
        // Null means success. A body that broke off is delivered first and only then reported as
        // an error; the final `false` says that it wasn't a timeout.
        emit('didCompleteNetworkResponse', [id, answer.brokeOff ? 'unexpected end of stream' : null, false]);
      } catch (error) {
        emit('didCompleteNetworkResponse', [id, String(error), false]);
      }
    },
  };

  const WebSocketModule = {
    addListener() {},
    removeListeners() {},
    connect(url: string, protocols: string[] | null, { headers = {} }: { headers?: Headers }, id: number) {
      const { host, pathname, search } = new URL(url);
      // The media gateway, which is addressed by number, has a port of its own.
      const isLocal = host.startsWith('127.');
      // Any other address is led to the local port without encryption, and its real name goes
      // along in the `host` header.
      const address = isLocal ? url : `ws://127.0.0.1:${port}${pathname}${search}`;
      const socket = new WebSocket(address, protocols ?? [], { headers: isLocal ? headers : { ...headers, host } });
      sockets.set(id, socket);
      // "close" counts as well, because a connection that fails never opens and the promise would
      // stay pending.
      void clock.during(new Promise<void>(done => socket.on('open', done).on('close', done)));
      socket.on('open', () => emit('websocketOpen', { id, protocol: socket.protocol }));
      socket.on('message', (data, isBinary) => {
        const type = isBinary ? 'binary' : 'text';
        // Events carry binary messages as base64, and `type` tells the app to decode them.
        emit('websocketMessage', { id, type, data: (data as Buffer).toString(isBinary ? 'base64' : 'utf8') });
      });
      // Without a listener, Node would throw the error; "close" comes after it.
      socket.on('error', error => emit('websocketFailed', { id, message: error.message }));
      socket.on('close', (code, reason) => emit('websocketClosed', { id, code, reason: String(reason) }));
    },
    send(text: string, id: number) {
      sockets.get(id)?.send(text);
      // Nothing tells which message answers this one, so a fixed time is granted instead.
      void clock.during(pause(ANSWER));
    },
    sendBinary: (base64: string, id: number) => sockets.get(id)?.send(Buffer.from(base64, 'base64')),
    ping: (id: number) => sockets.get(id)?.ping(),
    close(code: number, reason: string, id: number) {
      const socket = sockets.get(id);
      // Android ignores `close` on a socket that is not open yet.
      if (socket?.readyState === WebSocket.OPEN) socket.close(code, reason);
    },
  };

  /**
   * Takes the place of the app's own `fetch`, which needs native code. Like that one it doesn't tell when a body has
   * broken off.
   */
  async function fetch(url: string, options: { method?: string; headers?: Headers; body?: string } = {}) {
    const { status, headers, body } = await send(String(url), options.method, options.headers, options.body);
    return {
      ok: status >= 200 && status < 300,
      status,
      headers: new Map(Object.entries(headers)),
      // Node writes header names in small letters, and a `Map` is exact, so look for
      // `content-type`, not `Content-Type`.
      text: async () => body.toString(),
      json: async () => JSON.parse(body.toString()),
    };
  }

  return { send, fetch, modules: { Networking, WebSocketModule } };
}

/**
 * Each part is a boundary line, its headers, an empty line and the content. The last boundary ends
 * in two more dashes, which closes the form. Pieces are joined as buffers, since turning a picture
 * into text would damage its bytes.
 */
function formOf(parts: FormPart[]) {
  const pieces = parts.flatMap(({ headers, string = '', uri }) => [
    Buffer.from(`--${BOUNDARY}\r\n${headers.map(([name, value]) => `${name}: ${value}\r\n`).join('')}\r\n`),
    uri ? readFileSync(fileURLToPath(uri)) : Buffer.from(string),
    Buffer.from('\r\n'),
  ]);
  return Buffer.concat([...pieces, Buffer.from(`--${BOUNDARY}--\r\n`)]);
}
