/*
 * Posts JSON to the running services and unwraps their replies. `controlOf` binds the services'
 * URL and returns a function whose action decides both the path and the types of request and
 * reply; `post` does the sending, and also serves requests outside `control/`, such as signing in.
 */
import type { ControlRequests } from '../../services/control/controlRequests';
import type { OutgoingMessage } from '../../services/mail/Outbox';
import type { VoiceNote } from '../../services/voice/startVoice';

/** What the app has reported to its telemetry services, and what the services have sent. */
interface Received {
  events: { userId: string | null; event: string; properties?: Record<string, unknown> }[];
  reports: { userId: string | null; message: string; extra?: Record<string, unknown> }[];
  outbox: OutgoingMessage[];
  voice: VoiceNote[];
}

/**
 * An action without an entry here has a reply of type `null`.
 */
interface Replies {
  clock: { now: number };
  push: { devices: number };
  received: Received;
}

/** Sends a request that only tests may send: see `ControlRequests`. */
export type Control = <K extends keyof ControlRequests>(
  action: K,
  request: ControlRequests[K],
) => Promise<K extends keyof Replies ? Replies[K] : null>;

export async function post<T>(url: string, path: string, request: object): Promise<T> {
  const response = await fetch(`${url}/${path}`, {
    method: 'POST',
    headers: { 'content-type': 'application/json' },
    body: JSON.stringify(request),
  });
  const { result, error } = await response.json();
  // Failures are recognised by the body's `error`, whatever the HTTP status.
  if (error) throw new Error(`${path}: ${error.code}, ${error.message}`);
  return result;
}

export const controlOf =
  (url: string): Control =>
  (action, request) =>
    post(url, `control/${action}`, request);
