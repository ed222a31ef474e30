/**
 * npm run shot VIEW [-- --tall]: enters the game, opens a screen by name and writes its picture to shots/; with `--login` it
 * opens it before the login, without a name it takes the login screen. Prints what looks wrong to a machine, and what the
 * page had to complain about.
 */
import { mkdirSync } from 'node:fs';
import { openBrowser } from './browser.ts';
import { serveGame } from './serve.ts';

const words = process.argv.slice(2);
const view = words.find(word => !word.startsWith('--'));
const values = `${JSON.stringify(view)}, ${words.includes('--login') || !view}`;
const size = words.includes('--wide') ? { width: 1280, height: 800 } : { width: 720, height: words.includes('--tall') ? 1560 : 1280 };

const game = await serveGame();
const browser = await openBrowser();
try {
  const page = await browser.newPage({ viewport: size });
  page.on('console', line => {
    const told = line.type() === 'error' || line.type() === 'warning';
    if (told && !/GL Driver Message|^not built yet/.test(line.text())) console.log(`console: ${line.text()}`);
  });
  page.on('pageerror', error => console.log(`page: ${error.stack}`));
  await page.goto(game.address);
  const faults: string[] = await page.evaluate(`import('/test/inPage.ts').then(tools => tools.showInPage(${values}))`);
  mkdirSync('shots', { recursive: true });
  const file = `shots/${view ?? 'start'}${size.height > 1280 ? '-tall' : size.width > 720 ? '-wide' : ''}.png`;
  await page.screenshot({ path: file });
  console.log([file, ...faults].join('\n'));
} finally {
  await browser.close();
  await game.close();
}
