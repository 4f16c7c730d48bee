// node tools/build.mjs web android: builds the platforms that aren't up to date.
import { buildApp } from './lib/buildApp.mjs';
import { installPackages } from './lib/install.mjs';

await installPackages();
try {
  for (const platform of process.argv.slice(2)) console.log(`dist/${platform}: ${await buildApp(platform)}`);
} catch (error) {
  console.error(error.message);
  process.exitCode = 1;
}
