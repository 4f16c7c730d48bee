import { ServiceError } from '../ServiceError';
import { SESSION_ENDED, type SocketFrame } from './protocol';

export interface Stream {
  send(data: unknown): void;
  close(): void;
}

interface StreamHandlers {
  /** Called on every connect, so that a stream can name the position from which it resumes. */
  params(): unknown;
  onData(data: unknown): void;
  /** The service ended the stream, which isn't opened again. */
  onEnd?(error?: ServiceError): void;
  onConnected?(): void;
  onDisconnected?(): void;
}

const RECONNECT_MS = [250, 500, 1000, 2000, 4000];

/** Starting a request blocks a browser noticeably, so requests wait until the page has rendered. */
const isPageVisible = () => typeof document !== 'undefined' && document.visibilityState === 'visible';

/**
 * One device's connection to the local services: plain requests, and streams over one socket that is open
 * while there are any streams. With an empty address there are no services: every request fails as
 * "unavailable", and every stream reports that it is disconnected.
 */
export class LocalConnection {
  readonly baseUrl: string;
  /** Called when the services refuse the current token. */
  onRefused?: () => void;
  private token: string | null = null;
  private socket: WebSocket | null = null;
  private streams = new Map<number, { kind: string; handlers: StreamHandlers }>();
  private nextStream = 1;
  private attempts = 0;
  private timer: ReturnType<typeof setTimeout> | undefined;

  constructor(baseUrl: string) {
    this.baseUrl = baseUrl;
  }

  /** Opens all streams again as the new user. */
  setToken(token: string | null) {
    if (token === this.token) return;
    this.token = token;
    this.disconnect();
    if (this.streams.size > 0) this.connect();
  }

  post<T>(path: string, body: unknown): Promise<T> {
    return this.request<T>('POST', path, 'application/json', JSON.stringify(body));
  }

  put<T>(path: string, content: Blob): Promise<T> {
    return this.request<T>('PUT', path, content.type, content);
  }

  private async request<T>(method: string, path: string, type: string, body: string | Blob): Promise<T> {
    const { token } = this;
    if (isPageVisible()) await new Promise((resolve) => setTimeout(resolve));
    let response: Response;
    try {
      if (!this.baseUrl) throw new Error('No services');
      response = await fetch(`${this.baseUrl}${path}`, {
        method,
        headers: {
          'content-type': type,
          ...(token === null ? {} : { authorization: `Bearer ${token}` }),
        },
        body,
      });
    } catch {
      throw new ServiceError('unavailable', 'The service is currently unavailable.');
    }
    const answer = (await response.json().catch(() => null)) as {
      result?: T;
      error?: { code: string; message: string };
    } | null;
    if (answer?.error) {
      if (answer.error.code === 'unauthenticated') this.reportRefusal(token);
      throw new ServiceError(answer.error.code, answer.error.message);
    }
    if (!answer || !response.ok)
      throw new ServiceError('unavailable', `The service answered ${response.status}.`);
    return answer.result as T;
  }

  private reportRefusal(token: string | null) {
    if (token !== null && token === this.token) this.onRefused?.();
  }

  openStream(kind: string, handlers: StreamHandlers): Stream {
    const id = this.nextStream++;
    this.streams.set(id, { kind, handlers });
    if (this.isOpen()) this.open(id);
    else if (this.baseUrl) this.connect();
    else queueMicrotask(() => handlers.onDisconnected?.());
    return {
      send: (data) => {
        if (this.isOpen()) this.write({ stream: id, data });
      },
      close: () => {
        if (!this.streams.delete(id)) return;
        if (this.isOpen()) this.write({ close: id });
        if (this.streams.size === 0) this.disconnect();
      },
    };
  }

  private isOpen = () => this.socket?.readyState === 1;

  private write(frame: SocketFrame) {
    this.socket?.send(JSON.stringify(frame));
  }

  private open(id: number) {
    const stream = this.streams.get(id);
    if (!stream) return;
    this.write({ open: id, kind: stream.kind, params: stream.handlers.params() });
    stream.handlers.onConnected?.();
  }

  private connect() {
    if (!this.baseUrl || this.socket || this.timer !== undefined) return;
    const { token } = this;
    const address = `${this.baseUrl.replace(/^http/, 'ws')}/socket?token=${encodeURIComponent(token ?? '')}`;
    const socket = new WebSocket(address);
    this.socket = socket;
    socket.onopen = () => {
      this.attempts = 0;
      for (const id of [...this.streams.keys()]) this.open(id);
    };
    socket.onmessage = (event) => {
      if (socket === this.socket) this.receive(JSON.parse(String(event.data)) as SocketFrame);
    };
    socket.onclose = ({ code }) => {
      if (socket !== this.socket) return;
      this.socket = null;
      for (const { handlers } of [...this.streams.values()]) handlers.onDisconnected?.();
      if (code === SESSION_ENDED) this.reportRefusal(token); // after a sign-out, it reconnects without a user
      if (this.streams.size === 0 || this.socket) return;
      const wait = RECONNECT_MS[Math.min(this.attempts++, RECONNECT_MS.length - 1)];
      this.timer = setTimeout(() => {
        this.timer = undefined;
        this.connect();
      }, wait);
    };
  }

  private receive(frame: SocketFrame) {
    if ('stream' in frame) this.streams.get(frame.stream)?.handlers.onData(frame.data);
    if ('close' in frame) {
      const stream = this.streams.get(frame.close);
      this.streams.delete(frame.close);
      stream?.handlers.onEnd?.(frame.error && new ServiceError(frame.error.code, frame.error.message));
    }
  }

  /** Also cancels a pending reconnect. */
  disconnect() {
    clearTimeout(this.timer);
    this.timer = undefined;
    this.attempts = 0;
    const socket = this.socket;
    this.socket = null;
    socket?.close();
  }
}
