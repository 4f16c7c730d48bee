import { readdirSync, readFileSync, statSync } from 'node:fs';
import { join } from 'node:path';
import { gzipSync } from 'node:zlib';
import { report } from './report.mjs';

const MB = 1_000_000;

const [, entry = ''] = /src="\/([^"]*\.js)"/.exec(readFileSync('dist/web/index.html', 'utf8')) ?? [];
report(
  'Entry script of the browser build, gzip',
  gzipSync(readFileSync(join('dist/web', entry))).length / MB,
  'MB',
  1.2,
);

const folder = 'dist/android/_expo/static/js/android';
const bytecode = readdirSync(folder).find((name) => name.endsWith('.hbc')) ?? '';
report('Android bytecode', statSync(join(folder, bytecode)).size / MB, 'MB', 12);
