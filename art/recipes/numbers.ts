/** Bitmap fonts: numbers in the brush face, for damage, healing, combat power and levels. */
import type { BitmapFontFile } from '../../src/engine/formats.ts';
import { at, brush, edged, type Picture } from '../draw.ts';
import { pack } from '../pack.ts';
import { between } from '../palette.ts';
import { widthOf } from '../raster.ts';
import { warnUnknown } from '../unknown.ts';

interface Face {
  size: number;
  /** From top to bottom. */
  colours: [string, string];
  outline: string;
  /** How thick the outline is; a second, lighter one lies around it where `halo` is set. */
  thick?: number;
  halo?: string;
}

const gold: Face = { size: 40, colours: ['#fff6c8', '#ffb52e'], outline: '#6d3108' };

/** By resource key, without the ending _fnt. */
export const numberFaces: Record<string, Face> = {
  num1: { size: 36, colours: ['#ffffff', '#f3e6c8'], outline: '#2a2320' },
  num2: { ...gold, size: 36 },
  num3: { size: 36, colours: ['#dcffe6', '#5fd39a'], outline: '#0f4436' },
  num4: { size: 36, colours: ['#ffe1d2', '#ff6a48'], outline: '#5c1410' },
  num5: { size: 44, colours: ['#fffbe0', '#ffc23f'], outline: '#7a2a0c' },
  num7: { size: 36, colours: ['#e4f5ff', '#6fb9ef'], outline: '#15365c' },
  vipnum3: { size: 34, colours: ['#fffbdc', '#f2b632'], outline: '#7d1f14' },
  mainfightnum1: { ...gold, size: 44 },
  mainfightnum4: { ...gold, size: 52, thick: 8 },
  xrsc: { size: 48, colours: ['#fff8dc', '#ff9b3d'], outline: '#8c1c14', thick: 8 },
  firstChargeNum: { size: 56, colours: ['#fffce6', '#ffc93a'], outline: '#9c2415', thick: 9 },
  fightNum_hurt: { size: 46, colours: ['#fff6e2', '#ff7a4d'], outline: '#641712', thick: 7 },
  fightNum_zhiLiao: { size: 46, colours: ['#f0ffe2', '#54d684'], outline: '#0d4a34', thick: 7 },
  fightNum_huDun: { size: 46, colours: ['#f2fbff', '#64bdf2'], outline: '#143c68', thick: 7 },
  fightNum_baoJiHurt: { size: 66, colours: ['#fffbcf', '#ff9a1f'], outline: '#8f1a10', thick: 9, halo: '#ffe9a8' },
  fightNum_baoJiZhiLiao: { size: 66, colours: ['#fbffdb', '#4fdc7d'], outline: '#0b5238', thick: 9, halo: '#d8ffd2' },
  fightNum_allHurt: { size: 72, colours: ['#fffbd6', '#ff7d2b'], outline: '#7f1410', thick: 10, halo: '#ffd08a' },
  fightNum_allZhiLiao: { size: 72, colours: ['#fbffdf', '#3fd07c'], outline: '#0b4d35', thick: 10, halo: '#c9ffd0' },
};

const characters = [...'0123456789+-x/%.,:万亿级'];

/** The brush writes its digits narrow: wider ones are read at a glance. */
const wide = 1.16;

/** The letters side by side, and the table that says where each lies. */
export function paintNumbers(name: string): { picture: Picture; table: BitmapFontFile } {
  if (!(name in numberFaces)) warnUnknown(name);
  const { size, colours, outline, thick = 6, halo } = numberFaces[name] ?? numberFaces.num1;
  const margin = Math.ceil(thick / 2 + (halo ? 3 : 1));
  const lineHeight = size + 2 * margin;
  const baseline = Math.round(size * .86) + margin;
  const widths = characters.map(letter => widthOf(letter, size) * wide);
  const { boxes, width, height } = pack(widths.map(one => ({ width: Math.ceil(one) + 2 * margin, height: lineHeight })));
  const gradient = between('face', baseline - size * .72, baseline, [.1, colours[0]], [.9, colours[1]]);
  const table: BitmapFontFile = { size, lineHeight, letters: {} };
  const body = characters.map((letter, index) => {
    const [x, y, boxWidth, boxHeight] = boxes[index];
    table.letters[letter] = [x, y, boxWidth, boxHeight, -margin, 0, Math.round(widths[index] + thick * .3)];
    const layer = (colour: string, stroke: number) => brush(letter, 0, baseline, size, edged(colour, colour, stroke));
    return at(x + margin, y, (halo ? layer(halo, thick + 4) : '') + layer(outline, thick) + layer('url(#face)', size * .03),
      `scale(${wide} 1)`);
  }).join('');
  // Some labels write it so.
  table.letters.p = table.letters['%'];
  return { picture: { width, height, body: gradient + body }, table };
}
