// npm start: the app and its local services at one address. What follows `--` goes to the services (services/main.ts).
import { spawn } from 'node:child_process';
import { buildApp } from './lib/buildApp.mjs';
import { installPackages } from './lib/install.mjs';

installPackages();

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
// The terminal sends its signals to both; this process only waits for the services to save and end.
for (const signal of ['SIGINT', 'SIGTERM']) process.on(signal, () => services.kill(signal));
services.on('close', (code) => process.exit(code ?? 0));
