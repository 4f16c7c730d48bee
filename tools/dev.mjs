// npm run dev: starts the services and Expo's development server, which reloads the app on changes.
import { spawn } from 'node:child_process';
import { installPackages } from './lib/install.mjs';

await installPackages();

const servicesUrl = process.env.EXPO_PUBLIC_SERVICES_URL ?? 'http://localhost:4600';
const start = (args, env = {}) =>
  spawn(process.execPath, args, { stdio: 'inherit', env: { ...process.env, ...env } });

const children = [
  start([
    '--require',
    'tsx/cjs',
    'services/main.ts',
    '--port',
    new URL(servicesUrl).port,
    ...process.argv.slice(2),
  ]),
  start(['node_modules/expo/bin/cli', 'start', '--offline', '--web'], {
    EXPO_PUBLIC_SERVICES_URL: servicesUrl,
  }),
];
const stop = () => {
  for (const child of children) child.kill('SIGTERM');
};
for (const signal of ['SIGINT', 'SIGTERM']) process.on(signal, stop);
for (const child of children) child.on('close', stop);
