// npm run look: draws all screens on contact sheets in `dist/look`. Arguments after `--` select by name.
import { spawnSync } from 'node:child_process';
import { buildApp } from './lib/buildApp.mjs';
import { installPackages } from './lib/install.mjs';

await installPackages();
await buildApp('web', () => undefined);
const { status } = spawnSync(
  process.execPath,
  ['--import', 'tsx', 'tools/look/draw.mts', ...process.argv.slice(2)],
  { stdio: 'inherit' },
);
process.exitCode = status ?? 1;
