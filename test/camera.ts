/**
 * Photographs a player's game without a browser, within a second, however busy the machine is: for whoever builds a screen and wants
 * to look at it from a test. Filters and masks of light are missing; `npm run shot` shows all.
 */
import { mkdirSync, readdirSync, writeFileSync } from 'node:fs';
import { resolve } from 'node:path';
import { type Canvas, createCanvas, GlobalFonts } from '@napi-rs/canvas';
import { CanvasRenderer, canvasUtils, type Container, type ICanvas } from 'pixi.js';
import { root } from '../art/folders.ts';
import { paintTexts } from '../src/engine/text/Writing.ts';
import type { Player } from './player.ts';

const titles = resolve(root, 'node_modules/@fontsource/ma-shan-zheng/files');

let camera: { renderer: CanvasRenderer; canvas: Canvas } | undefined;

const nothing = () => 0;
/** What the renderer expects of a page. */
const page: Record<string, unknown> = {
  document: {
    body: { contains: () => true }, addEventListener: nothing,
    createElement: () => Object.assign(createCanvas(1, 1), { style: {}, remove: nothing, appendChild: nothing }),
  },
  HTMLCanvasElement: createCanvas(1, 1).constructor,
  requestAnimationFrame: nothing, cancelAnimationFrame: nothing, addEventListener: nothing, removeEventListener: nothing,
};

/** Lends the game such a page for a while: elsewhere it must not believe that it has one. */
async function onPage(work: () => Promise<void>): Promise<void> {
  const all = globalThis as Record<string, unknown>;
  const before = Object.keys(page).map(name => [name, all[name]] as const);
  Object.assign(all, page);
  try {
    await work();
  } finally {
    for (const [name, value] of before) if (value === undefined) delete all[name]; else all[name] = value;
  }
}

async function openCamera({ width, height }: Player['stage']) {
  for (const file of readdirSync(titles).filter(name => name.endsWith('.woff2'))) GlobalFonts.registerFromPath(resolve(titles, file), 'Ma Shan Zheng');
  const canvas = Object.assign(createCanvas(width, height), { addEventListener() {}, removeEventListener() {}, style: {} });
  const renderer = new CanvasRenderer();
  await renderer.init({ width, height, canvas: canvas as unknown as ICanvas, background: '#000000', skipExtensionImports: true });
  // The canvas goes back to its old blend mode without a word: it is told the mode each time, or light effects burn the rest white.
  Object.defineProperty(renderer.canvasContext, '_activeBlendMode', { get: nothing, set: nothing });
  // Texts share their sheets: what was tinted before may read otherwise by now.
  const tint = canvasUtils.getTintedCanvas;
  canvasUtils.getTintedCanvas = (sprite, colour) => {
    Object.assign(sprite.texture, { tintCache: {} });
    return tint(sprite, colour);
  };
  return { renderer, canvas };
}

/** Writes what the player sees to shots/NAME.png. */
export async function photograph(player: Player, name: string): Promise<void> {
  await onPage(async () => {
    camera ??= await openCamera(player.stage);
    paintTexts(1);
    camera.renderer.resize(player.stage.width, player.stage.height);
    camera.renderer.render(player.stage as unknown as Container);
  });
  mkdirSync('shots', { recursive: true });
  writeFileSync(`shots/${name}.png`, camera!.canvas.toBuffer('image/png'));
}
