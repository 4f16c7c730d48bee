// npm run test:emulators: checks what the app relies on against the hosted services' own emulators. These
// take 300 MB, so only this command installs them, apart from the project's packages.
import { spawnSync } from 'node:child_process';
import { cpSync } from 'node:fs';
import { resolve } from 'node:path';
import { installPackages } from './lib/install.mjs';

const FOLDER = resolve('.data/emulators');

function run(command, args, options) {
  const { status } = spawnSync(command, args, { stdio: 'inherit', ...options });
  if (status !== 0) process.exit(status ?? 1);
}

await installPackages();
cpSync('tests/platform/contract/backend', FOLDER, { recursive: true });
console.log('Installing the emulators; this takes a minute or two the first time …');
run('npm', ['install', '--ignore-scripts', '--no-fund', '--no-audit', '--loglevel=error'], {
  cwd: FOLDER,
  shell: process.platform === 'win32',
});

const jest = `node "${resolve('node_modules/jest/bin/jest.js')}" --rootDir "${resolve('.')}" --config "${resolve('jest.config.js')}"`;
run(
  process.execPath,
  [
    'node_modules/firebase-tools/lib/bin/firebase.js',
    'emulators:exec',
    '--only=auth,functions',
    '--project=demo-virel',
    `${jest} --selectProjects services --testMatch "**/contract/emulators.ts"`,
  ],
  {
    cwd: FOLDER,
    // A demo project needs no account: keep the tool from looking for one on this machine.
    env: { ...process.env, CI: '1', METADATA_SERVER_DETECTION: 'none' },
  },
);
