/**
 * What the local adapters and the local services say to each other.
 *
 * HTTP: `POST {path}` with one JSON object, `Authorization: Bearer {token}` when signed in. An answer is
 * `{ "result": … }`, a failure `{ "error": { "code", "message" } }`. Dates and field operations are tagged
 * (`encodeWire`, `decodeWire`).
 *
 * WebSocket `/socket?token=…`: many streams over one connection. The app opens a stream with `SocketOpen`,
 * both sides then send `SocketData` on it until either says `SocketClose`. After a reconnect the app opens
 * its streams again.
 *
 * A token whose session has ended is refused whatever is asked with it: requests fail as "unauthenticated",
 * sockets close with `SESSION_ENDED`.
 */
import type { DatabaseQuery } from '../database/Database';

export const SESSION_ENDED = 4401;

type SocketOpen = { open: number; kind: string; params: unknown };
type SocketData = { stream: number; data: unknown };
type SocketClose = { close: number; error?: { code: string; message: string } };
export type SocketFrame = SocketOpen | SocketData | SocketClose;

export type WireWrite =
  | { kind: 'set'; path: string; data: unknown; merge: boolean }
  | { kind: 'update'; path: string; data: unknown }
  | { kind: 'delete'; path: string };

/** `version` 0 stands for a document that did not exist. */
export type WireRead = { path: string; version: number };

/** What the stream "push" carries to the person's devices. */
export interface LocalPush {
  id: string;
  title: string;
  body: string;
  /** Address within the app. */
  deepLink?: string;
  /** Reported as if the person had tapped it at once. */
  isTapped?: boolean;
}

/** Requests of the database paths `/database/{operation}`. */
export interface DatabaseRequests {
  get: { path: string };
  query: { query: DatabaseQuery };
  count: { query: DatabaseQuery };
  add: { collection: string; data: unknown };
  /** Refused with "aborted" when a read document has changed since. */
  commit: { reads: WireRead[]; writes: WireWrite[] };
}

/** Requests of the authentication paths `/auth/{operation}`. */
export interface AuthRequests {
  createAccount: { email: string; password: string };
  signIn: { email: string; password: string };
  sendPhoneCode: { phoneNumber: string };
  confirmPhoneCode: { verificationId: string; code: string };
  signInWithGoogle: { idToken: string };
  sendPasswordReset: { email: string };
  sendVerificationEmail: object;
  deleteAccount: object;
  signOut: object;
  /** The user of the token, or a failure "unauthenticated". */
  session: object;
}
