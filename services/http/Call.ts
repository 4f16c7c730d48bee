import type { IncomingMessage } from 'node:http';

/** The user whose session token came with the request. Both fields are null without a valid one. */
export interface Caller {
  uid: string | null;
  token: string | null;
}

export interface Call extends Caller {
  /** For example "/auth/signIn". */
  path: string;
  /** The path without its first part: "signIn" for "/auth/signIn". */
  rest: string;
  query: URLSearchParams;
  request: IncomingMessage;
}

/** Answers a POST request. The returned value becomes the reply's `result`. */
export type PostHandler = (call: Call, body: Record<string, unknown>) => unknown;

export type PutHandler = (call: Call, body: Buffer) => unknown;

export interface Page {
  status?: number;
  type: string;
  body: string | Buffer;
  headers?: Record<string, string>;
}

export type GetHandler = (call: Call) => Page | null | Promise<Page | null>;
