// npm start: serves the app and its local services. Arguments after `--` go to services/main.ts.
import { spawn } from 'node:child_process';
import { buildApp } from './lib/buildApp.mjs';
import { installPackages } from './lib/install.mjs';

await installPackages();

let log = '';
console.log('Building the app where it has changed; the first time takes about a minute …');
try {
  await buildApp('web', (text) => (log += text));
} catch (error) {
  console.error(`${log}\n${error.message}`);
  process.exit(1);
}

const services = spawn(
  process.execPath,
  ['--require', 'tsx/cjs', 'services/main.ts', ...process.argv.slice(2)],
  {
    stdio: 'inherit',
  },
);
// The terminal signals both processes; this one only waits until the services have saved and ended.
for (const signal of ['SIGINT', 'SIGTERM']) process.on(signal, () => services.kill(signal));
services.on('close', (code) => process.exit(code ?? 0));
