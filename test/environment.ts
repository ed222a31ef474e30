/** Lets the client run in Node without a GPU: canvases from a package, so that text measures as it does in a browser. */
import './navigator.ts';
import { createCanvas, Image, loadImage } from '@napi-rs/canvas';
import { DOMAdapter } from 'pixi.js';
import { afterAll, vi } from 'vitest';
import { closeRooms } from '../src/core/g.ts';
import { endGame } from '../src/engine/end.ts';
import { storage } from '../src/engine/page.ts';
import { setImageDecoder } from '../src/engine/resources/images.ts';
import { Socket } from '../src/engine/socket.ts';
import { clock } from '../src/engine/ticker.ts';

DOMAdapter.set({
  createCanvas: (width = 1, height = 1) => createCanvas(width, height) as any,
  createImage: () => new Image() as any,
  getCanvasRenderingContext2D: () => createCanvas(1, 1).getContext('2d').constructor as any,
  getWebGLRenderingContext: () => class {} as any,
  getNavigator: () => navigator as any,
  getBaseUrl: () => 'http://localhost/',
  getFontFaceSet: () => null,
  fetch: (address: any, options: any) => fetch(address, options),
  parseXML: () => null as any,
});

export const decodeImage = (bytes: ArrayBuffer): Promise<unknown> => loadImage(Buffer.from(bytes));

setImageDecoder(decodeImage);

/** What waits for its time when this file ends. */
const timers: NodeJS.Timeout[] = [];
const starts: Record<string, Function> = { setTimeout, setInterval };
for (const [name, start] of Object.entries(starts)) {
  const startAndKeep = (...words: unknown[]) => timers[timers.push(start(...words)) - 1];
  Object.assign(globalThis, { [name]: Object.assign(startAndKeep, start) });
}

const { now } = clock;
const { connect } = Socket;
const globals = new Set(Object.keys(globalThis));

/** The next file finds all as this one has found it: they share their modules. */
afterAll(() => {
  endGame();
  closeRooms();
  storage.clear();
  vi.useRealTimers();
  vi.restoreAllMocks();
  vi.unstubAllGlobals();
  vi.unstubAllEnvs();
  for (const timer of timers) clearTimeout(timer);
  Object.assign(globalThis, starts);
  clock.now = now;
  Socket.connect = connect;
  for (const name of Object.keys(globalThis)) if (!globals.has(name)) delete (globalThis as Record<string, unknown>)[name];
});
