// node tools/build.mjs web android: builds what has changed since the last time.
import { buildApp } from './lib/buildApp.mjs';
import { installPackages } from './lib/install.mjs';

installPackages();
try {
  for (const platform of process.argv.slice(2)) console.log(`dist/${platform}: ${await buildApp(platform)}`);
} catch (error) {
  console.error(error.message);
  process.exitCode = 1;
}
