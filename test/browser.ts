/** The browser for journeys, pictures and benchmarks. */
import { type Browser, chromium } from 'playwright-core';
import installMissing, { findChromium } from './machine.ts';

/** Opens it, with switches of the caller's own. */
export async function openBrowser(...switches: string[]): Promise<Browser> {
  installMissing();
  const executablePath = findChromium();
  if (!executablePath) throw new Error('There is no Chromium on this machine: install it, or set CHROMIUM to its path');
  const args = ['--enable-unsafe-swiftshader', '--disable-background-networking', '--mute-audio', ...switches];
  return chromium.launch({ executablePath, args });
}

/** Runs in pages of tests: without a graphics card a game at full speed would take half of the machine from the tests beside it. */
export const drawSeldom = `{
  const { requestAnimationFrame } = globalThis;
  globalThis.requestAnimationFrame = draw => setTimeout(() => requestAnimationFrame(draw), 80);
}`;
