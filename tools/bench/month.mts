import crypto from 'node:crypto';
import { mkdtempSync, readdirSync, rmSync, statSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { mock } from 'node:test';
import { createRandom } from '../../services/random';
import { startServices } from '../../services/startServices';
import { DAY } from '../../src/format/durations';
import { report } from './report.mjs';

/** How often the seeded people act. */
const STEP_MS = 10_000;
const DAYS = 28;
const MB = 1_000_000;

/** Returns a function that reads how many milliseconds this process has been busy, whatever else runs. */
function startWatch(): () => number {
  const start = performance.now();
  const before = process.cpuUsage();
  return () => {
    const { user, system } = process.cpuUsage(before);
    return Math.min(performance.now() - start, (user + system) / 1000);
  };
}

/** The seeded community lives through four weeks. Then the services restart with the data that it has left. */
mock.timers.enable({ apis: ['setTimeout', 'Date'], now: Date.UTC(2026, 8, 16, 12) });
const random = createRandom('month');
Object.assign(crypto, {
  randomBytes: (size: number) => Buffer.from(Array.from({ length: size }, () => random.between(0, 255))),
});

const folder = mkdtempSync(join(tmpdir(), 'month-'));
const options = { port: 0, dataFile: join(folder, 'services.json'), hasLife: true, log: console.error };
const services = await startServices(options);
let longest = 0;
for (let passed = 0; passed < DAYS * DAY; passed += STEP_MS) {
  const readWatch = startWatch();
  mock.timers.tick(STEP_MS);
  await new Promise(setImmediate);
  longest = Math.max(longest, readWatch());
}
await services.close();
const size = readdirSync(folder).reduce((sum, name) => sum + statSync(join(folder, name)).size, 0);
report('Data after a month of the seeded community', size / MB, 'MB', 25);
report('  longest pause of the services', longest, 'ms', 200);

const readWatch = startWatch();
const restarted = await startServices(options);
report('  restart', readWatch() / 1000, 's', 3);
await restarted.close();
rmSync(folder, { recursive: true });
process.exit(0);
