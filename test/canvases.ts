/** Lets the client run in Node without a GPU: canvases from a package, so that text measures as it does in a browser. */
import './navigator.ts';
import { createCanvas, Image, loadImage } from '@napi-rs/canvas';
import { DOMAdapter } from 'pixi.js';
import { setImageDecoder } from '../src/engine/resources/images.ts';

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
