/** The browser for journeys, pictures and benchmarks: the machine's own Chromium, fetched where a package manager can. */
import { execFileSync } from 'node:child_process';
import { existsSync } from 'node:fs';
import { delimiter, join } from 'node:path';
import { type Browser, chromium } from 'playwright-core';

const names = ['chromium', 'chromium-browser', 'google-chrome', 'google-chrome-stable', 'chrome'];
const elsewhere = [
  '/Applications/Google Chrome.app/Contents/MacOS/Google Chrome',
  'C:\\Program Files\\Google\\Chrome\\Application\\chrome.exe',
];

function find(): string | undefined {
  const folders = (process.env.PATH ?? '').split(delimiter);
  return [process.env.CHROMIUM ?? '', ...folders.flatMap(folder => names.map(name => join(folder, name))), ...elsewhere].find(existsSync);
}

/** Debian's own packages; with a Chinese font, or every text would be boxes. */
function install() {
  const run = (...words: string[]) => execFileSync('apt-get', words, { stdio: ['ignore', 'ignore', 'inherit'] });
  try {
    run('update', '-q');
    run('install', '-q', '-y', 'chromium', 'fonts-noto-cjk');
  } catch {
    throw new Error('There is no Chromium on this machine, and none could be installed: install it, or set CHROMIUM to its path.');
  }
}

/** Opens it, with switches of the caller's own. */
export async function openBrowser(...switches: string[]): Promise<Browser> {
  if (!find()) install();
  const args = ['--enable-unsafe-swiftshader', '--disable-background-networking', '--mute-audio', ...switches];
  return chromium.launch({ executablePath: find(), args });
}
