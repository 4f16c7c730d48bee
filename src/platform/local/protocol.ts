/**
 * The protocol between the local adapters and the local services.
 *
 * HTTP: `POST {path}` with one JSON object, and `Authorization: Bearer {token}` when signed in. The reply is
 * `{ "result": … }`, or `{ "error": { "code", "message" } }` after a failure. Dates and field operations are
 * tagged (`encodeWire`, `decodeWire`).
 *
 * WebSocket `/socket?token=…`: many streams over one connection. The app opens a stream with `SocketOpen`,
 * then both sides send `SocketData` on it until either sends `SocketClose`. After a reconnect, the app opens
 * its streams again.
 *
 * Once a session has ended, requests with its token fail as "unauthenticated" and its sockets close with
 * `SESSION_ENDED`.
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

/** `version` is 0 if the document didn't exist. */
export type WireRead = { path: string; version: number };

/** Sent to the user's devices on the stream "push". */
export interface LocalPush {
  id: string;
  title: string;
  body: string;
  /** Path within the app. */
  deepLink?: string;
  /** Reported as if the user had tapped it at once. */
  isTapped?: boolean;
}

/** Request bodies of `/database/{operation}`. */
export interface DatabaseRequests {
  get: { path: string };
  query: { query: DatabaseQuery };
  count: { query: DatabaseQuery };
  add: { collection: string; data: unknown };
  /** Refused with "aborted" if a document in `reads` has changed since. */
  commit: { reads: WireRead[]; writes: WireWrite[] };
}

/** Request bodies of `/auth/{operation}`. */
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
  /** Returns the token's user, or fails with "unauthenticated". */
  session: object;
}
