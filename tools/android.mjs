// npm run android [-- --release]: builds the app and starts it on the connected phone or emulator.
import { spawnSync } from 'node:child_process';
import { installPackages } from './lib/install.mjs';
import { makeAndroidProject } from './lib/makeAndroidProject.mjs';

if (!process.env.ANDROID_HOME) {
  console.error('There is no Android SDK: install one and name its folder in ANDROID_HOME.');
  process.exit(1);
}
installPackages();
makeAndroidProject();
// without keys, the phone uses the local services of this machine
spawnSync('adb', ['reverse', 'tcp:4600', 'tcp:4600'], { stdio: 'ignore' });
const variant = process.argv.includes('--release') ? ['--variant', 'release'] : [];
const { status } = spawnSync(process.execPath, ['node_modules/expo/bin/cli', 'run:android', ...variant], {
  stdio: 'inherit',
});
process.exitCode = status ?? 1;
