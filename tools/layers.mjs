// Checks the layers for phones, and for browsers, where `name.web.ts` replaces `name.ts`.
import { spawn } from 'node:child_process';

const check = (target) =>
  new Promise((resolve) => {
    const command = 'node_modules/dependency-cruiser/bin/dependency-cruise.mjs';
    const child = spawn(process.execPath, [command, '--output-type', 'err', 'src', 'services', 'journeys'], {
      env: { ...process.env, LAYERS_FOR: target },
    });
    let output = '';
    child.stdout.on('data', (text) => (output += text));
    child.stderr.on('data', (text) => (output += text));
    child.on('close', (code) => resolve({ target, code, output: output.trim() }));
  });

const results = await Promise.all(['phone', 'web'].map(check));
for (const { target, output } of results) console.log(`${target}: ${output}`);
process.exitCode = results.some(({ code }) => code !== 0) ? 1 : 0;
