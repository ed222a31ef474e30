/** The recruiting hall: an altar above the clouds, before a gate as round as the moon. */
import { at, circle, edged, ellipse, line, outline, path, type Picture, rect, tone } from '../../../draw.ts';
import { between, down } from '../../../palette.ts';
import { page } from '../../backgrounds.ts';
import { stoneLamp, tree } from '../../entrance/loginLandscape.ts';
import { cloud, dice, moon, pavilion, ridge, stars } from '../../scenery.ts';
import { circleOfSigns } from '../../signs.ts';

const middle = 360;
/** Where whoever is shown stands, in the page's own pixels. */
export const altarY = 800;

/** What the light of an hour makes of it. */
interface Hour {
  sky: [number, string][];
  moon: string;
  far: [colour: string, haze: string];
  near: [colour: string, haze: string];
  /** Stone where the light meets it, and in the shade. */
  stone: [lit: string, side: string, foot: string];
  rim: string;
  gate: [body: string, rim: string];
}

const hours = {
  dusk: {
    sky: [[0, '#071a2b'], [.22, '#123b52'], [.4, '#2f7080'], [.5, '#c9b48f'], [.56, '#f3d8aa']], moon: '#fff4d6',
    far: ['#6f989c', '#e6d3ab'], near: ['#2d5a63', '#a9b9a6'], stone: ['#9db3a8', '#47696d', '#0d2630'], rim: '#f5e6b8', gate: ['#1b3c48', '#e0b765'],
  },
  night: {
    sky: [[0, '#0a0f26'], [.22, '#1c2352'], [.4, '#4a4588'], [.5, '#9a83b4'], [.56, '#e7c7c4']], moon: '#f6f0ff',
    far: ['#7b78ae', '#d9bfcf'], near: ['#3a3a72', '#a593bb'], stone: ['#a8a4c4', '#565585', '#14153a'], rim: '#f0dcff', gate: ['#262a5e', '#cfa9ee'],
  },
  spring: {
    sky: [[0, '#0b2b33'], [.22, '#17565a'], [.4, '#4a9a8c'], [.5, '#bfd6a5'], [.56, '#f7f0c8']], moon: '#fffbe0',
    far: ['#84b3a2', '#eef0cb'], near: ['#2f6f63', '#b5d0ae'], stone: ['#a9c4ae', '#4c7c70', '#0e3230'], rim: '#f4f3cc', gate: ['#17483f', '#e3c766'],
  },
  dawn: {
    sky: [[0, '#1d1230'], [.22, '#4b2444'], [.4, '#a5504f'], [.5, '#f0a86a'], [.56, '#ffe3a8']], moon: '#fff0cc',
    far: ['#b07a78', '#ffd7a0'], near: ['#6b3a4c', '#e0a58a'], stone: ['#c9a58f', '#7d4d50', '#2a1526'], rim: '#ffe2a6', gate: ['#5a2030', '#f0c060'],
  },
} satisfies Record<string, Hour>;

/** A ring of stone on two feet; clouds are carved into it. */
function gate({ gate: [body, rim] }: Hour): string {
  const y = altarY - 255;
  const carved = Array.from({ length: 24 }, (_, index) => at(0, 0, path('M-13,-262 q0,-9 9,-9 q4,-9 12,-3 q9,1 6,9', outline(rim, 2, .6)), `rotate(${index * 15})`)).join('');
  return at(middle, y, circle(0, 0, 300, tone('url(#glow)', .55)) + circle(0, 0, 262, outline('#08161d', 60, .35)) + circle(0, 0, 262, outline(body, 50))
    + circle(0, 0, 287, outline(rim, 4)) + circle(0, 0, 237, outline(rim, 4)) + circle(0, 0, 279, outline(rim, 1.4, .5))
    + circle(0, 0, 245, outline(rim, 1.4, .5)) + carved
    + [0, 90, 180, 270].map(turn => at(0, 0, circle(0, -262, 17, edged('url(#jade)', rim, 4)) + circle(-5, -267, 4, tone('#fff', .6)), `rotate(${turn})`)).join(''));
}

/** A way through the night, before which lights are seen well. */
const passage = ({ moon: light, gate: [, rim], sky: [[, above]] }: Hour): string => at(middle, altarY - 150,
  `<radialGradient id="passage"><stop offset="0" stop-color="#5c3f74"/><stop offset=".5" stop-color="#2a2358"/><stop offset="1" stop-color="${above}"/></radialGradient>
  <clipPath id="beyond"><circle r="254"/></clipPath>` + circle(0, 0, 330, tone('url(#glow)', .4)) + circle(0, 0, 254, tone('url(#passage)'))
  + `<g clip-path="url(#beyond)">${at(-360, -270, stars(12, 260, 620))}${cloud(-120, 120, 1.2, .16)}${cloud(140, 60, 1, .12)}</g>`
  + circle(0, 0, 254, outline(above, 16, .8)) + circle(0, 0, 254, outline(rim, 5)) + circle(0, 0, 243, outline(light, 1.5, .5)) + circle(0, 0, 266, outline(light, 1.5, .4)));

/** Two steps of stone with a round floor, and what lies in the dark below. */
function altar({ stone: [lit, side, foot], rim, near: [, haze] }: Hour): string {
  const tier = (y: number, wide: number, deep: number, tall: number) => {
    const half = wide / 2;
    return path(`M${middle - half},${y} v${tall} A${half},${deep / 2} 0 0 0 ${middle + half},${y + tall} v${-tall}Z`, edged('url(#side)', '#0b1c24', 2))
      + ellipse(middle, y, wide, deep, edged(lit, rim, 3)) + ellipse(middle, y, wide - 26, deep - 10, outline('#20424b', 2, .5));
  };
  const roll = dice(4);
  const joints = line(Array.from({ length: 26 }, () => {
    const x = 60 + roll() * 600;
    return `M${x},${altarY + 92 + Math.sqrt(Math.max(0, 1 - ((x - 360) / 330) ** 2)) * 52} v${16 + roll() * 20}`;
  }).join(''), '#0b1c24', 2, 'opacity=".35"');
  return `<linearGradient id="side"><stop offset="0" stop-color="${foot}"/><stop offset=".3" stop-color="${side}"/>
    <stop offset=".62" stop-color="${lit}"/><stop offset="1" stop-color="${foot}"/></linearGradient>`
    + cloud(40, altarY + 40, 1.9, .7) + cloud(690, altarY + 50, 1.9, .7)
    + tier(altarY + 62, 690, 130, 46) + joints + tier(altarY, 520, 98, 34) + at(middle, altarY, circleOfSigns, 'scale(.72 .135)')
    + [70, 650].map(x => at(x, altarY + 66, stoneLamp, 'scale(.95)')).join('')
    + between('depth', altarY + 110, 1560, [0, haze, 0], [.12, foot, .75], [.4, foot], [1, '#07131a']) + rect(0, altarY + 110, 720, 800, 0, tone('url(#depth)'))
    + cloud(120, altarY + 178, 2, .22) + cloud(600, altarY + 196, 2.2, .2);
}

/** The whole page, 720 wide and 1560 high; `isEmpty` has a passage in place of gate and moon, and no trees. */
export function hall(name: keyof typeof hours, isEmpty = false): Picture {
  const hour: Hour = hours[name];
  const [far, near] = [hour.far, hour.near].map(([colour, haze]) => ({ colour, haze }));
  const trees = at(-30, altarY + 58, tree(2), 'scale(.86)') + at(752, altarY + 64, tree(7), 'scale(-.82 .82)');
  return page(down('sky', ...hour.sky) + rect(0, 0, 720, 1560, 0, tone('url(#sky)')) + stars(8, 190, 620) + (isEmpty ? '' : moon(middle, altarY - 255, 176, hour.moon))
    + ridge({ ...far, y: 800, rise: 260, rough: .57, seed: 61, depth: 170, towers: [[96, .7], [628, .62]] }) + cloud(150, 640, 1.6, .7)
    + ridge({ ...near, y: 880, rise: 170, rough: .52, seed: 204, depth: 190, pines: 12 }) + cloud(590, 780, 1.9, .8) + cloud(120, 800, 1.9, .7)
    + (isEmpty ? passage : gate)(hour) + pavilion(52, altarY - 40, .62) + pavilion(672, altarY - 40, .62) + altar(hour) + (isEmpty ? '' : trees));
}
