/** What every call to a service resolves to. */
export type ApiReply<T = unknown> = {
  success: boolean;
  errCode?: string | number;
  errMessage?: string;
  data?: T;
  taskId?: number;
};

/** The data of a paged reply; pages count from 1. */
export type PagedList<T> = {
  list?: T[];
  total?: number;
  /** How many entries came, including unreadable ones: a page that is not full is the last. */
  sent?: number;
};

/** Why a call did not succeed: the service's refusal, or the error of a request without an answer. */
export type Failure = { errCode?: string | number; errMessage?: string; message?: string; status?: number };

/** Why a call has failed, in words for the user. */
export const reasonOf = ({ errMessage, message }: Failure = {}, otherwise = '请求失败') =>
  errMessage || message || otherwise;

/** How a request ended. `answered` tells a refusal from a request without an answer. */
export type Outcome<T> = { ok: true; data: T | undefined } | { ok: false; failure: Failure; answered: boolean };

/** The end of a request without an answer. */
export const unanswered = (failure: Failure = {}) => ({ ok: false, failure, answered: false }) as const;

/**
 * Whether the same request may succeed later: there was no answer, or an error of the service itself. After a status
 * that blames the request the answer would be the same.
 */
export const isLost = (outcome: Outcome<unknown>) =>
  !outcome.ok && !outcome.answered && !blamesRequest(outcome.failure.status);

/**
 * Whether a status from 400 to 499 says that the request is wrong. A time-out (408) and too many requests (429) only
 * say that it came at a bad moment.
 */
const blamesRequest = (status = 0) => status >= 400 && status < 500 && status !== 408 && status !== 429;

/**
 * How a store reports the end of a request. After a failure the payload is an empty value, or says why: it follows from
 * the flag.
 */
export type RequestCallback<T = unknown, F = Empty<T>> = (
  ...end: [ok: true, payload: T] | [ok: false, payload: F]
) => void;

type Empty<T> = T extends unknown[] ? T : Partial<T>;

/** Calls the callback of a request, if there is one. */
export function complete<T, F>(done: RequestCallback<T, F> | undefined, ok: boolean, payload: T | F) {
  (done as ((ok: boolean, payload: T | F) => void) | undefined)?.(ok, payload);
}

/** Yes and no as the services write them. */
export type YesNoFlag = 'y' | 'n';
