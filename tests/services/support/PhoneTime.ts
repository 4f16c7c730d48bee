import { setImmediate } from 'node:timers/promises';
import type { WebSocket } from 'ws';
import type { Clock } from '@/features/studio/engine/Clock';
import type { LocalConnection } from '@/platform/local/LocalConnection';
import { wait } from './device';

/** The services deliver a message shortly after it was published. */
const DELIVERY_MS = 25;
const LONGEST_WAIT_S = 200;

interface Job {
  at: number;
  run: () => void;
}

/**
 * The clock of all phones. It advances only while a test waits for something, and only when nothing is in
 * flight between the phones and the services. So a busy machine never makes an answer late.
 */
export class PhoneTime implements Clock {
  private time = Date.now();
  private jobs: Job[] = [];
  private step: Promise<void> | undefined;
  private settling: Promise<void> | undefined;
  private readonly sockets = new Set<WebSocket>();
  private readonly requests = new Set<Promise<unknown>>();
  /** Counts what the phones have sent. */
  private sent = 0;
  private settled = 0;

  constructor() {
    const { sockets, count } = this;
    const Socket = globalThis.WebSocket as unknown as typeof WebSocket;
    const CountedSocket = class extends Socket {
      constructor(url: string) {
        super(url);
        count();
        sockets.add(this);
        this.on('close', () => sockets.delete(this));
      }
      override send(data: string) {
        count();
        super.send(data);
      }
    };
    Object.assign(globalThis, { WebSocket: CountedSocket });
  }

  now = () => this.time;

  after(ms: number, run: () => void): () => void {
    const job = { at: this.time + ms, run };
    this.jobs.push(job);
    return () => {
      this.jobs = this.jobs.filter((other) => other !== job);
    };
  }

  follow(connection: LocalConnection): void {
    const { post } = connection;
    connection.post = <T>(path: string, body: unknown) => {
      this.count();
      const request = post.call(connection, path, body).finally(() => this.requests.delete(request));
      this.requests.add(request);
      return request as Promise<T>;
    };
  }

  /** Lets this many seconds pass on the phones. */
  async live(seconds: number): Promise<void> {
    let isOver = false;
    this.after(seconds * 1000, () => {
      isOver = true;
    });
    await this.until(() => isOver);
  }

  async until(isTrue: () => boolean | Promise<boolean>): Promise<void> {
    const latest = this.time + LONGEST_WAIT_S * 1000;
    await this.settle();
    while (!(await isTrue())) {
      if (this.time > latest) throw new Error('The condition was never met');
      this.step ??= this.goOn().finally(() => {
        this.step = undefined;
      });
      await this.step;
    }
  }

  private count = () => {
    this.sent++;
  };

  /** Advances to the next moment at which something happens. */
  private async goOn() {
    this.time = Math.min(...this.jobs.map(({ at }) => at), this.time + 1000);
    const due = this.jobs.filter(({ at }) => at <= this.time);
    this.jobs = this.jobs.filter(({ at }) => at > this.time);
    for (const { run } of due) run();
    await this.settle();
  }

  private settle(): Promise<void> {
    this.settling ??= this.waitForAll().finally(() => {
      this.settling = undefined;
    });
    return this.settling;
  }

  private async waitForAll() {
    await setImmediate();
    while (this.sent !== this.settled || this.requests.size > 0) {
      this.settled = this.sent;
      await Promise.allSettled(this.requests);
      await wait(DELIVERY_MS);
      // Sockets keep the order. The first ping follows what the phones have sent, the second what the
      // services have answered.
      await this.pingAll();
      await this.pingAll();
      await setImmediate();
    }
  }

  private async pingAll() {
    const open = [...this.sockets].filter(({ readyState, OPEN }) => readyState <= OPEN);
    await Promise.all(
      open.map(
        (socket) =>
          new Promise<void>((resolve) => {
            const onAnswer = () => {
              socket.off('pong', onAnswer).off('close', onAnswer);
              resolve();
            };
            socket.on('pong', onAnswer).on('close', onAnswer);
            if (socket.readyState === socket.OPEN) socket.ping();
            else socket.once('open', () => socket.ping());
          }),
      ),
    );
  }
}
