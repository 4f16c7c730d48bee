import { spawn, spawnSync } from 'node:child_process';
import { once } from 'node:events';
import { existsSync, readFileSync } from 'node:fs';

const OLDEST_NODE = [20, 19];

/** The packages in a lockfile, without the optional ones, which only some machines need. */
const versions = (file) =>
  Object.entries(JSON.parse(readFileSync(file, 'utf8')).packages)
    .filter(([path, { optional }]) => path !== '' && !optional)
    .map(([path, { version }]) => `${path}@${version}`);

function isComplete() {
  const installed = 'node_modules/.package-lock.json';
  if (!existsSync(installed)) return false;
  const present = new Set(versions(installed));
  return versions('package-lock.json').every((entry) => present.has(entry));
}

/** Every install applies the patches too, but one may be newer than the installed packages. */
const isPatched = () =>
  spawnSync(process.execPath, ['node_modules/patch-package/index.js', '--error-on-fail']).status === 0;

/**
 * Ends only after npm, which would otherwise delete the files of the next installation. On a signal npm unpacks all the
 * rest before it cleans up, so it runs in a process group of its own, which is killed instead. Windows has no such
 * groups: there Ctrl-C reaches npm too, and this waits.
 */
async function runNpm(args) {
  const isWindows = process.platform === 'win32';
  const npm = spawn('npm', args, { stdio: 'inherit', shell: isWindows, detached: !isWindows });
  let isStopped = false;
  const stop = () => {
    isStopped = true;
    if (!isWindows) process.kill(-npm.pid, 'SIGKILL');
  };
  const signals = ['SIGINT', 'SIGTERM', 'SIGHUP'];
  for (const signal of signals) process.on(signal, stop);
  const [status] = await once(npm, 'close').catch(() => [null]);
  for (const signal of signals) process.off(signal, stop);
  if (isStopped) process.exit(1);
  return status;
}

/** Installs missing packages and applies the patches, so that any command works on a fresh machine. */
export async function installPackages() {
  const [major, minor] = process.versions.node.split('.').map(Number);
  if (major < OLDEST_NODE[0] || (major === OLDEST_NODE[0] && minor < OLDEST_NODE[1])) {
    console.error(`Virel needs Node.js ${OLDEST_NODE.join('.')} or newer; this is ${process.versions.node}.`);
    process.exit(1);
  }
  if (isComplete() && isPatched()) return;
  console.log('Installing the packages (npm ci); this takes a minute or two …');
  const status = await runNpm(['ci', '--no-fund', '--no-audit', '--loglevel=error']);
  if (status !== 0) {
    console.error('The packages could not be installed: see above.');
    process.exit(1);
  }
}
