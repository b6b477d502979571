/** What every call to a service resolves to. */
export type ApiReply<T = unknown> = {
  success: boolean;
  errCode?: string | number;
  errMessage?: string;
  data?: T;
  taskId?: number;
};

/** The data of a paged reply; pages count from 1. */
export type PagedList<T> = { list?: T[]; total?: number };

/** Why a call did not succeed: the service's refusal, or the error of a request without an answer. */
export type Failure = { errCode?: string | number; errMessage?: string; message?: string };

/** How a store reports the end of a request. After a failure the payload is an empty value, or says why. */
export type RequestCallback<T = unknown> = (ok: boolean, payload: T) => void;

/** Yes and no as the services write them. */
export type YesNoFlag = 'y' | 'n';
