import { setTimeout } from 'node:timers/promises';
import { ServiceError } from '@/platform/ServiceError';

/** A disturbance of one kind of request, set by a test. */
export interface Fault {
  /** "http-getPlayStats", "auth signIn", "read users/{uid}", "write users/{uid}"; a "*" at the end stands for anything. */
  target: string;
  delayMs?: number;
  /** The code of the failure to answer with. */
  fail?: string;
  /** Do the work first: the answer is what gets lost or late. */
  isAfterwards?: boolean;
  /** How many requests it hits; all of them when absent. */
  times?: number;
}

const matches = (target: string, name: string): boolean =>
  target.endsWith('*') ? name.startsWith(target.slice(0, -1)) : target === name;

export class Faults {
  private list: Fault[] = [];

  add(fault: Fault): void {
    this.list.push({ ...fault });
  }

  /** Without a target, all of them. */
  clear(target?: string): void {
    this.list = target === undefined ? [] : this.list.filter((fault) => fault.target !== target);
  }

  /** Runs the request as its first matching fault demands. */
  async around<T>(name: string, run: () => T | Promise<T>): Promise<T> {
    const fault = this.list.find(({ target }) => matches(target, name));
    if (!fault) return run();
    if (fault.times !== undefined && --fault.times <= 0) this.list.splice(this.list.indexOf(fault), 1);
    const result = fault.isAfterwards ? await run() : undefined;
    // An answer that never comes in a test's time doesn't keep the process from ending.
    if (fault.delayMs) await setTimeout(fault.delayMs, undefined, { ref: false });
    if (fault.fail) throw new ServiceError(fault.fail, `Made to fail: ${name}`);
    return fault.isAfterwards ? (result as T) : run();
  }
}
