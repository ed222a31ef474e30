/** The restriction mountain: a peak under ancient seals, and the rocks that float around it, on which tools break them. */
import { at, circle, edged, ellipse, glint, line, outline, path, picture, type Picture, rect, tone } from '../../draw.ts';
import { between, colours, round } from '../../palette.ts';
import { pictureFiles, sheet } from '../../register.ts';
import { cut, heaven, land, type Mood, page, type Part } from '../backgrounds.ts';
import { island, leaves, tree } from '../home/city/islands.ts';
import { type Cast, cast } from '../icons.ts';
import { medallion } from '../kit.ts';
import { tabPictures } from '../home/mainBars.ts';
import { cloud, dice, pine, ridge } from '../scenery.ts';
import { signs } from '../signs.ts';

const { gilt, night } = colours;

// ---- the land

const mood: Mood = { light: '#e9fff4', stars: true, sky: ['#0a1b30', '#153a52', '#2f6f78', '#7fb3a0', '#e4e2b4'],
  ridges: ['#6fa59f #d6dfb6', '#4a8689 #b9cfae', '#2d6469 #8db39f', '#1b474f #5f8f86', '#0f2f38 #0b2029'] };

/** One steep peak: its left side lies in the light, and folds run down from the top. */
function peak(top: number, foot: number, half: number): string {
  const roll = dice(977);
  const side = (way: 1 | -1) => Array.from({ length: 15 }, (_, step) => {
    const share = (step + 1) / 15;
    const shelf = step % 4 === 3 ? 22 : 0;
    return [360 + way * (half * share ** 1.45 + shelf + roll() * 15), top + (foot - top) * share - roll() * 12];
  });
  const [left, right] = [side(-1), side(1)];
  const text = (spots: number[][]) => spots.map(([x, y]) => `${x.toFixed(1)},${y.toFixed(1)}`).join(' L');
  const fold = Array.from({ length: 14 }, (_, step) => [360 + (step % 2 ? 1 : -1) * (5 + step * 1.1) + roll() * 12 + step * 6, top + (foot - top) * (step + 1) / 14]);
  const strokes = Array.from({ length: 150 }, () => {
    const [down, across] = [roll() ** .8, (roll() - .5) * 1.7];
    const [x, y] = [360 + across * half * down ** 1.45, top + 20 + (foot - top) * down];
    return `M${x.toFixed(1)},${y.toFixed(1)} q${(across * 8).toFixed(1)},${(12 + roll() * 8).toFixed(1)} ${(across * 24).toFixed(1)},${(26 + roll() * 34).toFixed(1)}`;
  });
  return between('lit', top, foot, [0, '#9fd0bd'], [.35, '#4f8f8c'], [1, '#2b6468']) + between('dim', top, foot, [0, '#4f8a8b'], [.4, '#235159'], [1, '#1c4a52'])
    + path(`M360,${top} L${text(left)} L${text(right.toReversed())}Z`, tone('url(#lit)')) + path(`M360,${top} L${text(fold)} L${text(right.toReversed())}Z`, tone('url(#dim)'))
    + line(strokes.slice(0, 95).join(''), '#0f2f38', 2.2, 'opacity=".25"') + line(strokes.slice(95).join(''), '#d8f2df', 1.8, 'opacity=".22"')
    + line(`M${text(left.toReversed())} L360,${top}`, '#f2ffe8', 2, 'opacity=".55"')
    + left.filter((_, step) => step % 4 === 3).map(([x, y]) => pine(x + 16, y + 6, .8, '#1b474f')).join('')
    + right.filter((_, step) => step % 4 === 3).map(([x, y]) => pine(x - 16, y + 6, .8, '#123840')).join('');
}

/** A seal that lies around the peak: its far half goes behind it. */
const seal = (y: number, size: number, half: 'far' | 'near'): string => `<clipPath id="${half}${y}">${rect(-400, half === 'far' ? -400 : 0, 800, 400, 0, '')}</clipPath>`
  + at(360, y, `<g clip-path="url(#${half}${y})">${circle(0, 0, 296, outline('#9ff5d0', 26, .1)) + circle(0, 0, 296, outline('#c9ffe4', 3, .75))
    + circle(0, 0, 200, outline('#c9ffe4', 2, .5))}<g opacity=".75">${signs('#c9ffe4')}</g></g>`, `scale(${size} ${size * .24})`);

/** The peak in its seals; it stands at 360, from 440 down to 1400. */
export function sealedPeak(): string {
  const seals: [number, number][] = [[640, .62], [900, .98]];
  const around = (half: 'far' | 'near') => seals.map(([y, size]) => seal(y, size, half)).join('');
  return around('far') + peak(440, 1400, 300) + around('near');
}

function mountain(): string {
  const [far, high, middle, low, shore] = land(mood, 61);
  return heaven(mood, 360, 452) + round('pillar', [0, '#d9ffec', .55], [1, '#d9ffec', 0]) + ellipse(360, 460, 190, 900, tone('url(#pillar)'))
    + ridge({ ...far, y: 900, rise: 300, rough: .57, depth: 160 }) + cloud(130, 700, 1.8, .7) + cloud(610, 640, 1.6, .7)
    + ridge({ ...high, y: 1010, rise: 240, depth: 180, pines: 6 }) + sealedPeak()
    + cloud(120, 1010, 2, .6) + cloud(610, 1080, 2.4, .75) + cloud(110, 1200, 2.4, .7) + cloud(600, 1210, 2.2, .6)
    + ridge({ ...middle, y: 1330, rise: 150, rough: .5, depth: 150, pines: 14 }) + cloud(520, 1260, 2.4, .6)
    + ridge({ ...low, y: 1440, rise: 120, rough: .5, depth: 130, pines: 12 }) + ridge({ ...shore, y: 1520, rise: 70, rough: .5 });
}

const parts = (path: string, names: readonly [middle: string, up: string, down: string], body: () => string) => Object.fromEntries(
  (['middle', 'up', 'down'] satisfies Part[]).map((part, index) => [`${path}/${names[index]}.jpg`, () => cut(page(body()), part)]));

pictureFiles({
  ...parts('icon/ysEct', ['jzs_0001', 'jzs_0002', 'jzs_0003'], mountain),
  /** Behind the rewards of the pass: the same mountain, later in the evening. */
  ...parts('ui/ysEct', ['jzsBg', 'jzsBgUp', 'jzsBgDown'], () => mountain() + rect(0, 0, 720, 1560, 0, tone('#081a26', .5))),
});

tabPictures({ ls_tab_hsy: 'mountaintop', jzs_tab_jzzl: 'scroll-unfurled' });

// ---- the rocks

const rock = (seed: number, more: string): Picture => picture(220, 200, at(110, 116, island(seed) + more, 'scale(.72)'));

/** Lies flat on the rock. */
const spell = (colour: string, strength: number): string => at(0, 2, circle(0, 0, 292, outline(colour, 12, strength)) + circle(0, 0, 196, outline(colour, 8, strength))
  + `<g opacity="${strength}">${signs(colour)}</g>`, 'scale(.33 .1)');

const beam = round('beam', [0, '#d9ffec', .95], [1, '#7cf0c0', 0]) + ellipse(0, -46, 170, 200, tone('url(#beam)'));

const vacant = rock(5, tree(-92, 4, .42, leaves.jade, 4) + spell('#eafff2', .8)
  + at(0, -54, circle(0, 3, 37, tone(night, .45)) + circle(0, 0, 36, edged('url(#jade)', 'url(#gold)', 4)) + line('M-16,0 H16 M0,-16 V16', '#f4fff4', 8)));

const atWork = rock(9, spell('#ffd98a', .95) + ellipse(0, -20, 190, 130, tone('url(#glow)', .9))
  + path('M-58,4 L-46,-40 -22,-62 4,-48 34,-66 58,-28 66,6 Q0,22 -58,4Z', edged('#5d7f86', '#1b3b45', 4)) + path('M-46,-40 L-22,-62 4,-48 -6,-6 -34,2Z', tone('#a9c9c4', .8))
  + line('M4,-48 L14,-18 2,4 M14,-18 L40,-6', '#ffe9a0', 4) + at(44, -92, cast('war-pick_gold', -40, -40, 80), 'rotate(18)')
  + glint(12, -44, 24, '#fffbe2') + glint(-30, -78, 11, '#ffe9a0') + glint(66, -44, 10, '#ffe9a0'));

const found = rock(5, beam + spell('#c9ffe4', 1) + at(0, -46, cast('crystal-growth_jade', -62, -62, 124)) + glint(-50, -92, 17, '#ffffff') + glint(58, -64, 13, '#ffffff') + glint(34, -116, 10, '#eafff2'));

/** The privilege: it shines for who has it. */
const crest = (mark: Cast, ground: string, light: string): Picture => picture(96, 96, light + circle(48, 51, 41, tone(night, .45)) + circle(48, 48, 41, edged(ground, 'url(#gold)', 4.5))
  + circle(48, 48, 35, outline(gilt, 1.5, .5)) + cast(mark, 17, 14, 62));

sheet('ysEct', {
  jzs_0005: vacant, jzs_0006: atWork, jzs_0007: found,
  jzs_0010: crest('mountains_gold', 'url(#jade)', circle(48, 48, 48, tone('url(#light)', .7))), jzs_0011: crest('mountains_silver', '#2b444d', ''),
  jzs_pass: medallion('#8e2f55', cast('scroll-unfurled_gold', 17, 15, 50)), jzs_offer: medallion('#2f6b5d', cast('open-treasure-chest_gold', 14, 10, 56)),
});
