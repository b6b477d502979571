/**
 * Talks to the media gateway that carries the voices. Every message holds the gateway's secret, so no log may show one.
 *
 *     const session = await GatewaySession.open(serverUrl, apiSecret, whenItIsLost);
 *     const handle = await session.attach('janus.plugin.videoroom', (data, jsep) => …);
 *     await handle.send({ request: 'join', … });
 */
import { randomString } from '@/lib/texts';

/** What both sides of a connection say about their media. */
export type Jsep = { type: 'offer' | 'answer'; sdp: string };
export type PluginData = Record<string, unknown>;
type OnMessage = (data: PluginData, jsep?: Jsep) => void;

type Message = {
  janus: string;
  transaction?: string;
  /** The handle that an event comes from. */
  sender?: number;
  data?: { id: number };
  plugindata?: { data?: PluginData };
  jsep?: Jsep;
  error?: { code: number; reason: string };
};
type Fields = Record<string, unknown>;

/** How messages are sent: over a WebSocket, or as HTTP requests. */
type Transport = {
  send(message: Fields): void;
  /** Called once the session has its number. */
  startReceiving?(sessionId: number): void;
  close(): void;
};
type Callbacks = { receive: (message: Message) => void; lose: () => void };

/** The gateway drops a session that is silent for a minute. */
const KEEP_ALIVE = 25_000;
const ANSWER_TIMEOUT = 10_000;

export class GatewaySession {
  private id?: number;
  private isOver = false;
  private transport!: Transport;
  private keepAlive?: ReturnType<typeof setInterval>;
  private waiting = new Map<string, (answer: Message) => void>();
  private handles = new Map<number, OnMessage>();

  private constructor(
    private secret: string,
    private onLost: () => void,
  ) {}

  /** Rejects without an answer, or when the gateway refuses. Calls `onLost` when the session ends by itself later. */
  static async open(address: string, secret: string, onLost: () => void) {
    const session = new GatewaySession(secret, onLost);
    try {
      session.transport = await openTransport(address, secret, { receive: session.receive, lose: session.lose });
      const { data } = await session.request({ janus: 'create' });
      session.id = data!.id;
      session.transport.startReceiving?.(session.id);
      session.keepAlive = setInterval(() => session.request({ janus: 'keepalive' }).catch(session.lose), KEEP_ALIVE);
      return session;
    } catch (error) {
      session.end();
      throw error;
    }
  }

  async attach(plugin: string, onMessage: OnMessage, opaqueId?: string) {
    const { data } = await this.request({ janus: 'attach', plugin, ...(opaqueId && { opaque_id: opaqueId }) });
    this.handles.set(data!.id, onMessage);
    return new GatewayHandle(data!.id, this);
  }

  forget(handleId: number) {
    this.handles.delete(handleId);
  }

  async destroy() {
    try {
      if (!this.isOver) await this.request({ janus: 'destroy' });
    } finally {
      this.end();
    }
  }

  /**
   * Resolves with the first answer: the result itself, or a confirmation that the message has arrived. Without any
   * answer the connection counts as lost.
   */
  request(fields: Fields) {
    return new Promise<Message>((resolve, reject) => {
      const transaction = randomString(12);
      const finish = (act: () => void) => {
        clearTimeout(timer);
        this.waiting.delete(transaction);
        act();
      };
      const timer = setTimeout(() => {
        finish(() => reject(new Error('The media gateway is silent')));
        this.lose();
      }, ANSWER_TIMEOUT);
      this.waiting.set(transaction, answer =>
        finish(() => (answer.error ? reject(new Error(answer.error.reason)) : resolve(answer))),
      );
      this.post({ ...fields, transaction });
    });
  }

  private post(fields: Fields) {
    if (this.isOver) return;
    const transaction = randomString(12);
    this.transport.send({ transaction, ...(this.id && { session_id: this.id }), apisecret: this.secret, ...fields });
  }

  private receive = (message: Message) => {
    // An event may arrive before the confirmation of its request.
    this.waiting.get(message.transaction ?? '')?.(message);
    if (message.janus === 'event')
      this.handles.get(message.sender ?? 0)?.(message.plugindata?.data ?? {}, message.jsep);
    else if (message.janus === 'timeout') this.lose();
  };

  private lose = () => {
    if (this.isOver) return;
    this.end();
    if (this.id) this.onLost();
  };

  private end() {
    this.isOver = true;
    clearInterval(this.keepAlive);
    this.handles.clear();
    const error = { code: 0, reason: 'The session with the media gateway is over' };
    for (const answer of [...this.waiting.values()]) answer({ janus: 'error', error });
    this.transport?.close();
  }
}

/** One use of a plugin, with a media connection of its own. */
export class GatewayHandle {
  constructor(
    readonly id: number,
    private session: GatewaySession,
  ) {}

  /** Returns the plugin's direct answer. Most requests are answered later by an event. */
  async send(body: Fields, jsep?: Jsep) {
    const answer = await this.request({ janus: 'message', body, ...(jsep && { jsep }) });
    return answer.plugindata?.data;
  }

  /** Sends an address at which this side can be reached (an ICE candidate); null means that there are no more. */
  trickle(candidate: object | null) {
    return this.request({ janus: 'trickle', candidate: candidate ?? { completed: true } });
  }

  async detach() {
    this.session.forget(this.id);
    await this.request({ janus: 'detach' });
  }

  private request = (fields: Fields) => this.session.request({ ...fields, handle_id: this.id });
}

const openTransport = (address: string, secret: string, ends: Callbacks) =>
  address.startsWith('http') ? Promise.resolve(httpTransport(address, secret, ends)) : socketTransport(address, ends);

function socketTransport(address: string, { receive, lose }: Callbacks) {
  return new Promise<Transport>((resolve, reject) => {
    const socket = new WebSocket(address, 'janus-protocol');
    const transport: Transport = { send: message => socket.send(JSON.stringify(message)), close: () => socket.close() };
    const fail = () => reject(new Error('The media gateway cannot be reached'));
    socket.onopen = () => resolve(transport);
    socket.onmessage = ({ data }) => receive(JSON.parse(String(data)) as Message);
    socket.onerror = fail;
    socket.onclose = () => {
      fail();
      lose();
    };
  });
}

/** Sends each message as an HTTP request. One more request always waits for the gateway's events. */
function httpTransport(address: string, secret: string, { receive, lose }: Callbacks): Transport {
  const abort = new AbortController();
  const { signal } = abort;
  const ask = async (path: string, options?: RequestInit) => {
    const answer = await fetch(address + path, { ...options, signal });
    return (await answer.json()) as Message | Message[];
  };
  const listen = async (sessionId: number) => {
    const query = `?maxev=10&apisecret=${encodeURIComponent(secret)}`;
    while (!signal.aborted) for (const message of [await ask(`/${sessionId}${query}`)].flat()) receive(message);
  };
  return {
    send({ session_id: session, handle_id: handle, ...message }) {
      const path = [session, handle].flatMap(id => (id ? [`/${String(id)}`] : [])).join('');
      ask(path, { method: 'POST', body: JSON.stringify(message) }).then(
        answer => [answer].flat().forEach(receive),
        lose,
      );
    },
    startReceiving: sessionId => void listen(sessionId).catch(lose),
    close: () => abort.abort(),
  };
}
