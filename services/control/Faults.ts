import { setTimeout } from 'node:timers/promises';
import { ServiceError } from '@/platform/ServiceError';

/** Delays or fails one kind of request, for tests. */
export interface Fault {
  /**
   * A request such as "http-getPlayStats", "auth signIn", "read users/{uid}" or "write users/{uid}". A "*" at
   * the end matches anything.
   */
  target: string;
  delayMs?: number;
  /** The error code to answer with. */
  fail?: string;
  /** Carries out the request first, so that only the answer is late or lost. */
  isAfterwards?: boolean;
  /** The number of requests affected. All of them by default. */
  times?: number;
}

const matches = (target: string, name: string): boolean =>
  target.endsWith('*') ? name.startsWith(target.slice(0, -1)) : target === name;

export class Faults {
  private list: Fault[] = [];

  add(fault: Fault): void {
    this.list.push({ ...fault });
  }

  clear(target?: string): void {
    this.list = target === undefined ? [] : this.list.filter((fault) => fault.target !== target);
  }

  /** Runs a request, disturbed by the first fault that matches it. */
  async around<T>(name: string, run: () => T | Promise<T>): Promise<T> {
    const fault = this.list.find(({ target }) => matches(target, name));
    if (!fault) return run();
    if (fault.times !== undefined && --fault.times <= 0) this.list.splice(this.list.indexOf(fault), 1);
    const result = fault.isAfterwards ? await run() : undefined;
    // An answer delayed beyond the end of a test must not keep the process alive.
    if (fault.delayMs) await setTimeout(fault.delayMs, undefined, { ref: false });
    if (fault.fail) throw new ServiceError(fault.fail, `Made to fail: ${name}`);
    return fault.isAfterwards ? (result as T) : run();
  }
}
