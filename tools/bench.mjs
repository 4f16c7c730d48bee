// npm run bench: measures the app. Arguments after `--` choose from: size start tap list studio group month.
import { spawnSync } from 'node:child_process';
import { buildApp } from './lib/buildApp.mjs';
import { installPackages } from './lib/install.mjs';

await installPackages();
const asked = process.argv.slice(2);
const isAsked = (name) => asked.length === 0 || asked.includes(name);
const quiet = () => undefined;
const measure = (name) => {
  const options = ['--expose-gc', '--import', 'tsx', '--require', './tools/bench/withoutPhone.cjs'];
  spawnSync(process.execPath, [...options, `tools/bench/${name}.mts`], { stdio: 'inherit' });
};

if (['size', 'start', 'tap', 'list'].some(isAsked)) await buildApp('web', quiet);
if (isAsked('size')) {
  await buildApp('android', quiet);
  measure('size');
}
if (isAsked('start')) measure('start');
if (isAsked('tap')) measure('tap');
if (isAsked('list')) {
  await buildApp('web', quiet, { folder: 'dist/kit', env: { EXPO_PUBLIC_ENV_DEV: 'true' } });
  measure('list');
}
for (const name of ['studio', 'group', 'month']) if (isAsked(name)) measure(name);
