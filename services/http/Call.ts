import type { IncomingMessage } from 'node:http';

/** Who asks: the user of the session whose token came along, or nobody. */
export interface Caller {
  uid: string | null;
  token: string | null;
}

export interface Call extends Caller {
  /** "/auth/signIn" */
  path: string;
  /** The address after the first part of its path: "signIn" of "/auth/signIn". */
  rest: string;
  query: URLSearchParams;
  request: IncomingMessage;
}

/** Answers a POST; what it returns becomes the reply's `result`. */
export type PostHandler = (call: Call, body: Record<string, unknown>) => unknown;

/** Takes a file. */
export type PutHandler = (call: Call, body: Buffer) => unknown;

export interface Page {
  status?: number;
  type: string;
  body: string | Buffer;
  headers?: Record<string, string>;
}

export type GetHandler = (call: Call) => Page | null | Promise<Page | null>;
