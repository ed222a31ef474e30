/** What tests and tools need beyond npm's packages, Chromium and a Chinese font: fetched where there is Debian's package manager. */
import { spawnSync } from 'node:child_process';
import { existsSync } from 'node:fs';
import { delimiter, join } from 'node:path';
import { createCanvas } from '@napi-rs/canvas';

const names = ['chromium', 'chromium-browser', 'google-chrome', 'google-chrome-stable', 'chrome'];
const elsewhere = [
  '/Applications/Google Chrome.app/Contents/MacOS/Google Chrome',
  'C:\\Program Files\\Google\\Chrome\\Application\\chrome.exe',
];

export function findChromium(): string | undefined {
  const folders = (process.env.PATH ?? '').split(delimiter);
  return [process.env.CHROMIUM ?? '', ...folders.flatMap(folder => names.map(name => join(folder, name))), ...elsewhere].find(existsSync);
}

/** Without one, Chinese letters are boxes, and narrow ones. */
function hasChineseFont(): boolean {
  const context = createCanvas(1, 1).getContext('2d');
  context.font = '100px sans-serif';
  return context.measureText('国').width > 99;
}

/** Runs before the tests, since each reads the machine's fonts when it starts. */
export default function installMissing(): void {
  const missing = [findChromium() ? [] : 'chromium', hasChineseFont() ? [] : 'fonts-noto-cjk'].flat();
  if (!missing.length) return;
  console.log(`Installing ${missing.join(' and ')}, which the tests need`);
  const run = (...words: string[]) => spawnSync('apt-get', words, { stdio: ['ignore', 'ignore', 'inherit'] });
  run('update', '-q');
  if (run('install', '-q', '-y', ...missing).status !== 0) {
    console.warn(`They could not be installed. Please install Chromium (or set CHROMIUM to its path) and a Chinese font yourself.`);
  }
}
