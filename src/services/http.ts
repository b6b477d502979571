/**
 * Why a request failed, in words that a screen can show. It holds nothing of the request: its headers and body carry
 * tokens, and errors end up in logs. Code "status" means that an answer came, with an error status; the other two that
 * none came.
 */
export class RequestError extends Error {
  constructor(
    message: string,
    readonly code: 'network' | 'timeout' | 'status',
    readonly status?: number,
  ) {
    super(message);
    this.name = 'RequestError';
  }
}

type HttpOptions = {
  method?: 'GET' | 'POST';
  headers?: Record<string, string>;
  body?: unknown;
  /** Milliseconds until the request is given up. */
  timeout?: number;
  /** The status says all: nothing is read. */
  onlyStatus?: boolean;
  /** Which statuses count as an answer. */
  accepts?: (status: number) => boolean;
};

const isSuccess = (status: number) => status >= 200 && status < 300;

/** One plain request. The result is the body, parsed when it is JSON. */
export async function http(url: string, options: HttpOptions = {}): Promise<unknown> {
  const { method = 'GET', headers, body, timeout = 30000, onlyStatus, accepts = isSuccess } = options;
  const controller = new AbortController();
  const timer = setTimeout(() => controller.abort(), timeout);
  try {
    const response = await fetch(url, {
      method,
      headers,
      body: body === undefined ? undefined : JSON.stringify(body),
      signal: controller.signal,
    });
    if (!accepts(response.status))
      throw new RequestError(`服务异常（${response.status}），请稍后重试`, 'status', response.status);
    return onlyStatus ? undefined : parsed(await response.text(), response);
  } catch (error) {
    if (error instanceof RequestError) throw error;
    throw controller.signal.aborted
      ? new RequestError('请求超时，请稍后重试', 'timeout')
      : new RequestError('网络请求失败，请稍后重试', 'network');
  } finally {
    clearTimeout(timer);
  }
}

/** On Android a body that breaks off ends without an error, with what had come by then: mostly nothing. */
function parsed(text: string, { status, headers }: Response): unknown {
  if (!text && status !== 204 && headers.get('content-length') !== '0') throw new Error('The body has broken off');
  try {
    return JSON.parse(text);
  } catch (error) {
    if (/^\s*[{[]/.test(text)) throw error;
    return text;
  }
}
