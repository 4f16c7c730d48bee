import { spawn } from 'node:child_process';
import { createHash } from 'node:crypto';
import { existsSync, mkdirSync, readdirSync, readFileSync, renameSync, rmSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';

const SOURCES = [
  'src',
  'assets',
  'public',
  'patches',
  'index.ts',
  'app.json',
  'app.config.js',
  'babel.config.js',
  'metro.config.js',
];

const filesIn = (path) =>
  readdirSync(path, { recursive: true, withFileTypes: true })
    .filter((entry) => entry.isFile())
    .map((entry) => join(entry.parentPath, entry.name));

/** Changes with every source, package and setting that ends up in the built app. */
function stampOfSources(environment) {
  const hash = createHash('sha256');
  const settingFiles = readdirSync('.').filter((name) => name.startsWith('.env'));
  const files = [...SOURCES, 'package-lock.json', ...settingFiles]
    .filter((path) => existsSync(path))
    .flatMap((path) => (SOURCES.includes(path) && !path.includes('.') ? filesIn(path) : [path]));
  for (const file of files.sort()) hash.update(`${file}\0`).update(readFileSync(file));
  for (const [name, value] of Object.entries(environment).sort()) {
    if (name.startsWith('EXPO_PUBLIC_')) hash.update(`${name}=${value}\0`);
  }
  return hash.digest('hex');
}

const run = (args, environment, onOutput) =>
  new Promise((resolve) => {
    const child = spawn(process.execPath, ['node_modules/expo/bin/cli', ...args], {
      env: { ...environment, CI: '1', EXPO_OFFLINE: '1', EXPO_NO_TELEMETRY: '1' },
    });
    child.stdout.on('data', onOutput);
    child.stderr.on('data', onOutput);
    child.on('close', resolve);
  });

/**
 * Builds the app for "web" or "android" into `dist/{platform}` or another folder, unless that is up to date.
 * The folder is replaced only when the build is complete, so a running server can keep serving the old one.
 */
export async function buildApp(
  platform,
  onOutput = (text) => process.stdout.write(text),
  { folder = `dist/${platform}`, env = {} } = {},
) {
  const environment = { ...process.env, ...env };
  const stampFile = `${folder}.stamp`;
  const stamp = stampOfSources(environment);
  const isBuilt = existsSync(folder) && existsSync(stampFile) && readFileSync(stampFile, 'utf8') === stamp;
  if (isBuilt) return 'up to date';

  const fresh = `${folder}.${process.pid}`;
  const old = `${fresh}.old`;
  mkdirSync('dist', { recursive: true });
  try {
    const code = await run(['export', '--platform', platform, '--output-dir', fresh], environment, onOutput);
    if (code !== 0) throw new Error(`The app could not be built for ${platform}.`);
    if (existsSync(folder)) renameSync(folder, old);
    renameSync(fresh, folder);
    writeFileSync(stampFile, stamp);
  } finally {
    rmSync(fresh, { recursive: true, force: true });
    rmSync(old, { recursive: true, force: true });
  }
  return 'built';
}
