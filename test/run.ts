/** All that `npm test` holds the game against: types and lint are checked while it is compiled for the tests. */
import { spawn } from 'node:child_process';

const tests = spawn(process.execPath, ['node_modules/vitest/vitest.mjs', 'run'], { stdio: 'inherit' });
const check = spawn('npm run check', { shell: true });
let findings = '';
for (const stream of [check.stdout, check.stderr]) stream.setEncoding('utf8').on('data', text => findings += text);

// Behind all that the tests have to say nobody would find them.
check.on('close', code => {
  if (!code) return;
  process.exitCode = 1;
  tests.kill();
  console.error(findings);
});
tests.on('close', code => process.exitCode ||= code ?? 1);
