/** Small pieces of SVG that the recipes share. */
import { icons } from '@iconify-json/game-icons';
import type { Box } from '../src/engine/formats.ts';
import { definitions } from './palette.ts';
import { shapes } from './shapes.ts';

/** A picture as a recipe gives it: SVG inside a box from 0, 0. */
export interface Picture {
  width: number;
  height: number;
  body: string;
  /** The middle field, where it stretches as a nine-slice. */
  grid?: Box;
  /** What is kept of a larger drawing. Only so can one be cut: half-transparent parts wholly outside crash the rasteriser. */
  part?: Box;
  /** How finely a background is kept, out of 100: one without large skies needs less than others. */
  quality?: number;
}

export const picture = (width: number, height: number, body: string, grid?: Box): Picture => ({ width, height, body, grid });

/** One recipe for many pictures, each named by the prefix and its key. */
export const family = <Row>(prefix: string, rows: Record<string, Row>, recipe: (row: Row) => Picture): Record<string, Picture> =>
  Object.fromEntries(Object.entries(rows).map(([key, row]) => [prefix + key, recipe(row)]));

/** The picture as a file of its own. */
export const toSvg = ({ width, height, body }: Picture): string =>
  `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}">${definitions}${body}</svg>`;

export const hasSymbol = (name: string): boolean => name in shapes || name in icons.icons;

/** A symbol of the icon set, or one of ours, in one colour, in a square of this size. */
export function symbol(name: string, x: number, y: number, size: number, fill: string, more = ''): string {
  const shape = shapes[name] ?? icons.icons[name]?.body;
  if (!shape) throw new Error(`The icon set has no "${name}"`);
  const body = shape.replaceAll('fill="currentColor"', '');
  return `<g transform="translate(${x} ${y}) scale(${size / 512})" fill="${fill}" ${more}>${body}</g>`;
}

const strength = (opacity: number) => opacity < 1 ? ` opacity="${+opacity.toFixed(2)}"` : '';

/** Looks: filled, only an outline, or both. A gradient of the palette is named as url(#…). */
export const tone = (fill: string, opacity = 1): string => `fill="${fill}"${strength(opacity)}`;
export const outline = (colour: string, width: number, opacity = 1): string =>
  `fill="none" stroke="${colour}" stroke-width="${width}"${strength(opacity)}`;
export const edged = (fill: string, colour: string, width: number): string =>
  `fill="${fill}" stroke="${colour}" stroke-width="${width}" stroke-linejoin="round"`;

export const rect = (x: number, y: number, width: number, height: number, radius: number, look: string): string =>
  `<rect x="${x}" y="${y}" width="${width}" height="${height}" rx="${radius}" ${look}/>`;

export const circle = (x: number, y: number, radius: number, look: string): string =>
  `<circle cx="${x}" cy="${y}" r="${radius}" ${look}/>`;

export const ellipse = (x: number, y: number, width: number, height: number, look: string): string =>
  `<ellipse cx="${x}" cy="${y}" rx="${width / 2}" ry="${height / 2}" ${look}/>`;

export const path = (line: string, look: string): string => `<path d="${line}" ${look}/>`;

/** Only a line, with round ends. */
export const line = (way: string, colour: string, width: number, more = ''): string =>
  path(way, `fill="none" stroke="${colour}" stroke-width="${width}" stroke-linecap="round" stroke-linejoin="round" ${more}`);

export const at = (x: number, y: number, body: string, turn = ''): string =>
  `<g transform="translate(${x} ${y}) ${turn}">${body}</g>`;

/** A four-pointed glint. */
export const glint = (x: number, y: number, size: number, colour: string, opacity = 1): string =>
  at(x, y, path('M0,-10 Q1.2,-1.2 10,0 Q1.2,1.2 0,10 Q-1.2,1.2 -10,0 Q-1.2,-1.2 0,-10Z', tone(colour, opacity)),
    `scale(${size / 10})`);

/** Words in the brush face, for titles and logos. */
export const brush = (text: string, x: number, y: number, size: number, look: string): string =>
  `<text x="${x}" y="${y}" font-family="Ma Shan Zheng" font-size="${size}" ${look}>${text}</text>`;

/** The same body in all four corners of a box, mirrored. */
export const corners = (width: number, height: number, body: string): string =>
  body + at(width, 0, body, 'scale(-1 1)') + at(0, height, body, 'scale(1 -1)') + at(width, height, body, 'scale(-1 -1)');
