import { readdirSync, readFileSync, statSync } from 'node:fs';
import { join } from 'node:path';
import { gzipSync } from 'node:zlib';
import { report } from './report.mjs';

const MB = 1_000_000;

const scripts = [...readFileSync('dist/web/index.html', 'utf8').matchAll(/src="\/([^"]*\.js)"/g)];
const zipped = scripts.reduce(
  (sum, [, path = '']) => sum + gzipSync(readFileSync(join('dist/web', path))).length,
  0,
);
report('Scripts that the browser loads first, gzip', zipped / MB, 'MB', 0.76);

const folder = 'dist/android/_expo/static/js/android';
const bytecode = readdirSync(folder).find((name) => name.endsWith('.hbc')) ?? '';
report('Android bytecode', statSync(join(folder, bytecode)).size / MB, 'MB', 12);
