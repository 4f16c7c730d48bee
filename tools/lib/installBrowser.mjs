import { spawnSync } from 'node:child_process';

const attempt = (command, ...args) => spawnSync(command, args, { stdio: 'ignore' }).status === 0;

const isRootWithApt = () => process.getuid?.() === 0 && attempt('apt-get', '--version');

/** Finds the browser for the journeys or tries to install one; undefined if that fails. */
export async function installBrowser() {
  const { findBrowser } = await import('./findBrowser.cjs'); // needs the installed packages
  if (findBrowser()) return findBrowser();
  console.log('No Chromium for the journeys; installing one …');
  if (isRootWithApt()) {
    attempt('apt-get', 'update');
    attempt('apt-get', 'install', '-y', '--no-install-recommends', 'chromium');
  }
  if (!findBrowser()) attempt(process.execPath, 'node_modules/playwright-core/cli.js', 'install', 'chromium');
  return findBrowser();
}
