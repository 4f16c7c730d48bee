// npm run look: contact sheets of the whole app in `dist/look`. What follows `--` picks places by parts of their names.
import { spawnSync } from 'node:child_process';
import { buildApp } from './lib/buildApp.mjs';
import { installPackages } from './lib/install.mjs';

installPackages();
await buildApp('web', () => undefined);
const { status } = spawnSync(
  process.execPath,
  ['--import', 'tsx', 'tools/look/draw.mts', ...process.argv.slice(2)],
  { stdio: 'inherit' },
);
process.exitCode = status ?? 1;
