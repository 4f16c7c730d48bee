import { Clock } from '../../../services/Clock';
import { DocumentStore } from '../../../services/database/DocumentStore';
import { RecurringJobs } from '../../../services/RecurringJobs';

test('a failed job is logged, and the other due jobs still run', () => {
  const log = jest.fn();
  const clock = new Clock(() => 0, log);
  const run = jest.fn();
  clock.after(1000, () => {
    throw new Error('Out of tune');
  });
  clock.after(2000, run);
  clock.moveTo(3000);
  expect(log).toHaveBeenCalledWith(expect.stringContaining('Out of tune'));
  expect(run).toHaveBeenCalledTimes(1);
});

test('after the clock was set back, a delay keeps its length, and a job for a certain time waits for that time', () => {
  const clock = new Clock(() => 0);
  clock.moveTo(9000);
  const runs: string[] = [];
  clock.after(1000, () => runs.push('span'));
  clock.at(10_000, () => runs.push('moment'));
  clock.moveTo(2000);
  clock.moveTo(2999);
  expect(runs).toEqual([]);
  clock.moveTo(3000);
  expect(runs).toEqual(['span']);
  clock.moveTo(10_000);
  expect(runs).toEqual(['span', 'moment']);
  clock.stop();
});

describe('recurring jobs', () => {
  const DAY = 86_400_000;
  const HOUR = DAY / 24;
  const NINE = 9 * HOUR;

  function open(stored = {}, day = 10) {
    const clock = new Clock(
      () => day * DAY,
      (failure) => {
        throw new Error(failure);
      },
    );
    const store = new DocumentStore(clock);
    store.load(stored);
    const jobs = new RecurringJobs(clock, store);
    const runs: string[] = [];
    const add = (name: string, every: number, missed: 'each' | 'last', from?: number) =>
      jobs.add({
        name,
        every,
        missed,
        ...(from && { from }),
        run: (due) => runs.push(`${name} ${due.getTime() / DAY}`),
      });
    add('daily', DAY, 'each');
    add('every other day', 2 * DAY, 'each', DAY + NINE);
    add('hourly', HOUR, 'last');
    return { clock, store, jobs, takeRuns: () => runs.splice(0) };
  }

  test('run in order for every time that the clock has skipped, or only for the last one', () => {
    const { clock, takeRuns } = open();
    clock.moveTo(10.99 * DAY);
    expect(takeRuns()).toEqual([`hourly ${10 + 23 / 24}`]);
    clock.moveTo(13.5 * DAY);
    expect(takeRuns()).toEqual([
      'daily 11',
      'hourly 13.5',
      'every other day 11.375',
      'daily 12',
      'daily 13',
      'every other day 13.375',
    ]);
    clock.moveTo(13.5 * DAY + 1);
    expect(takeRuns()).toEqual([]);
  });

  test('catch up after the services were down, and repeat days after the clock was set back', () => {
    const first = open();
    first.clock.moveTo(11 * DAY);
    const { clock, jobs, takeRuns } = open(first.store.dump(), 13);
    clock.moveTo(13 * DAY);
    expect(takeRuns()).toEqual(['hourly 13', 'every other day 11.375', 'daily 12', 'daily 13']);
    clock.moveTo(12 * DAY);
    jobs.planAgain();
    expect(takeRuns()).toEqual([]);
    clock.moveTo(13 * DAY);
    expect(takeRuns()).toEqual(['hourly 13', 'daily 13']);
  });
});
