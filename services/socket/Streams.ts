import type { IncomingMessage, Server } from 'node:http';
import { type WebSocket, WebSocketServer } from 'ws';
import { SESSION_ENDED, type SocketFrame } from '@/platform/local/protocol';
import { isServiceError, ServiceError } from '@/platform/ServiceError';
import { errorText } from '../errorText';
import type { Caller } from '../http/Call';
import { isKnownOrigin } from '../http/localAccess';
import { parseJson } from '../http/parseJson';
import { readAddress } from '../http/readAddress';

/** The server's end of a stream. */
export interface ServerStream {
  readonly uid: string | null;
  /** The token of the device's session. */
  readonly session: string | null;
  send(data: unknown): void;
  /** Ends the stream for good: the app doesn't reopen it. */
  end(error?: ServiceError): void;
}

interface StreamListener {
  /** May refuse what was sent by throwing a `ServiceError`, which ends the stream. */
  onData?(data: unknown): void;
  /** Called once, however the stream ends. */
  onClose?(): void;
}

/** Accepts a new stream, or refuses it by throwing a `ServiceError`. */
export type StreamHandler = (stream: ServerStream, params: unknown) => StreamListener;

const PING_MS = 20_000;
/** Far above what the app needs: streams of a socket, sockets of a person, and bytes that wait for a slow device. */
const MOST = { streams: 20, sockets: 10, unsent: 8_000_000 } as const;

/** Runs all streams of a device over one socket. Each kind of stream has its handler. */
export class Streams {
  private readonly handlers = new Map<string, StreamHandler>();
  private readonly server = new WebSocketServer({ noServer: true, maxPayload: 1_000_000 });
  private readonly log: (text: string) => void;
  private readonly pings: ReturnType<typeof setInterval>;
  private readonly silent = new WeakSet<WebSocket>();
  private readonly tokens = new WeakMap<WebSocket, string>();
  private callerOf: (token: string | null) => Caller = () => ({ uid: null, token: null });

  constructor(log: (text: string) => void) {
    this.log = log;
    this.pings = setInterval(() => this.ping(), PING_MS);
    this.pings.unref();
  }

  register(kind: string, handler: StreamHandler): void {
    this.handlers.set(kind, handler);
  }

  attach(http: Server, callerOf: (token: string | null) => Caller): void {
    this.callerOf = callerOf;
    http.on('upgrade', (request: IncomingMessage, socket, head) => {
      const { path, query } = readAddress(request);
      if (path !== '/socket' || !isKnownOrigin(request)) {
        socket.destroy();
        return;
      }
      const token = query.get('token');
      this.server.handleUpgrade(request, socket, head, (client) => {
        if (token) this.tokens.set(client, token);
        const { uid } = callerOf(token);
        this.accept(client, uid);
        if (uid !== null) this.dropOldest(uid);
        this.dropEnded();
      });
    });
  }

  /** Closes the connections of ended sessions, so that they receive nothing more. */
  dropEnded(): void {
    for (const client of this.server.clients) {
      const token = this.tokens.get(client);
      if (token && !this.callerOf(token).token) client.close(SESSION_ENDED);
    }
  }

  /** A person's newest connections replace those that their devices may have lost. */
  private dropOldest(uid: string): void {
    const own = [...this.server.clients].filter(
      (client) => this.callerOf(this.tokens.get(client) ?? null).uid === uid,
    );
    for (const client of own.slice(0, -MOST.sockets)) client.terminate();
  }

  /** Drops every connection, as a network failure would. The devices reconnect on their own. */
  dropAll(): void {
    for (const client of this.server.clients) client.terminate();
  }

  close(): void {
    clearInterval(this.pings);
    this.dropAll();
    this.server.close();
  }

  private ping(): void {
    for (const client of this.server.clients) {
      if (this.silent.has(client)) client.terminate();
      this.silent.add(client);
      client.ping();
    }
  }

  private accept(client: WebSocket, uid: string | null): void {
    const open = new Map<number, StreamListener>();
    const write = (frame: SocketFrame) => {
      if (client.readyState !== client.OPEN) return;
      client.send(JSON.stringify(frame));
      // The device reconnects on its own, and resumes where it was.
      if (client.bufferedAmount > MOST.unsent) client.terminate();
    };

    const close = (id: number) => {
      const listener = open.get(id);
      open.delete(id);
      listener?.onClose?.();
    };
    const end = (id: number, error?: ServiceError) => {
      write({ close: id, ...(error && { error: { code: error.code, message: error.message } }) });
      close(id);
    };
    const attempt = (id: number, run: () => void) => {
      try {
        run();
      } catch (error) {
        if (!isServiceError(error)) throw error;
        end(id, error);
      }
    };

    const receive = (frame: SocketFrame) => {
      if ('open' in frame) {
        const { open: id, kind, params } = frame;
        attempt(id, () => {
          // A listener that was merely replaced would never be told that its device has gone.
          close(id);
          if (open.size >= MOST.streams) throw new ServiceError('invalid-argument', 'Too many streams.');
          const handler = this.handlers.get(kind);
          if (!handler) throw new ServiceError('unimplemented', `No such stream: ${kind}`);
          const stream: ServerStream = {
            uid,
            session: this.tokens.get(client) ?? null,
            send: (data) => write({ stream: id, data }),
            end: (error) => end(id, error),
          };
          open.set(id, handler(stream, params));
        });
      } else if ('stream' in frame) {
        attempt(frame.stream, () => open.get(frame.stream)?.onData?.(frame.data));
      } else {
        close(frame.close);
      }
    };

    // For example, a frame that is too long. The socket then closes on its own.
    client.on('error', (error) => this.log(errorText(error)));
    client.on('pong', () => this.silent.delete(client));
    client.on('message', (text) => {
      try {
        receive(parseJson(String(text)) as SocketFrame);
      } catch (error) {
        this.log(errorText(error));
      }
    });
    client.on('close', () => {
      for (const listener of open.values()) listener.onClose?.();
      open.clear();
    });
  }
}
