/** Frame animations of light: each recipe draws one moment, from 0 to 1, around its middle. */
import type { ClipFile } from '../../src/engine/formats.ts';
import { at, circle, glint, line, outline, rect, tone } from '../draw.ts';
import { dense, pack, type Plate } from '../pack.ts';
import { down, round } from '../palette.ts';
import { warnUnknown } from '../unknown.ts';
import { blessings } from './battles/effects/blessings.ts';
import { elements } from './battles/effects/elements.ts';
import { hits } from './battles/effects/hits.ts';
import { openings } from './battles/effects/opening.ts';
import { states } from './battles/effects/states.ts';
import { weather } from './battles/effects/weather.ts';
import { borders } from './borders.ts';
import { readyBoxes } from './contests/threeTeams.ts';
import { veinLights } from './adventures/dragonVein.ts';
import { trigramLights } from './adventures/exploration.ts';
import { dieRoll } from './events/die.ts';
import { beastLights } from './events/luckyBeast.ts';
import { archeryShows } from './events/archery.ts';
import { digShows } from './events/treasureDig.ts';
import { treasureLights } from './events/treasureLights.ts';
import { flyer } from './entrance/flyer.ts';
import { forgeFires } from './items/forgeFires.ts';
import { gleams } from './gleams.ts';
import { fusionLights } from './heroes/fusion.ts';
import { mirrorLights } from './companions/mirrorLights.ts';
import { beacons } from './home/guide.ts';
import { mazeLights } from './adventures/mazeLights.ts';
import { glory } from './notices.ts';
import { stamp } from './battles/results.ts';
import { rowLights } from './heroes/seals.ts';
import { dice } from './scenery.ts';

/** Light, hue and deep hue. */
type Tint = [light: string, hue: string, deep: string];

const tints: Record<string, Tint> = {
  gold: ['#fffbe2', '#ffd45e', '#e8811a'], jade: ['#f0fff4', '#7ce8b2', '#1f8f6c'], cinnabar: ['#fff0dc', '#ff8a55', '#c22a1c'],
  azure: ['#f3fdff', '#7fd4ff', '#2a6fd0'], violet: ['#fdf2ff', '#cf9bff', '#7434c4'],
};

export interface Effect {
  size: [width: number, height: number];
  frames: number;
  /** Frames a second. */
  rate: number;
  /** It has lines that must stay sharp: light doesn't need that many pixels. */
  isFine?: boolean;
  /** Its middle is where it is put, or so far above that, for what stands on the ground; and so far to the right. */
  ground?: number;
  right?: number;
  draw(time: number, tint: Tint): string;
}

const wave = (time: number) => Math.sin(time * Math.PI);
const spot = (x: number, y: number, radius: number, opacity: number) => circle(x, y, radius, tone('url(#spot)', opacity));

const onCircle = (turn: number, radius: number) => [Math.cos(turn * 2 * Math.PI) * radius, Math.sin(turn * 2 * Math.PI) * radius];

/** A point on the edge of a box around the middle, by its share of the way round. */
function around(share: number, halfWidth: number, halfHeight: number): [x: number, y: number] {
  const way = (share % 1 + 1) % 1 * 4;
  const step = way % 1 * 2 - 1;
  const [x, y] = [[step, -1], [1, step], [-step, 1], [-1, -step]][Math.floor(way)];
  return [x * halfWidth, y * halfHeight];
}

/** Two lights that run round a box, with glints left behind. */
const glitter = (halfWidth: number, halfHeight: number): Effect => ({
  size: [halfWidth * 2 + 36, halfHeight * 2 + 36], frames: 16, rate: 16, draw(time, [light, hue]) {
    const trail = (start: number) => Array.from({ length: 12 }, (_, index) => {
      const [x, y] = around(start + time / 2 - index * .014, halfWidth, halfHeight);
      return spot(x, y, 13 - index * .8, .85 - index * .07);
    }).join('');
    const roll = dice(9);
    const stars = Array.from({ length: 8 }, (_, index) => {
      const [x, y] = around(roll(), halfWidth - 3, halfHeight - 3);
      const shine = wave((time + index / 8) % 1);
      return glint(x, y, 9 * shine, index % 2 ? light : hue, shine);
    }).join('');
    return trail(0) + trail(.5) + stars;
  },
});

const effects: Record<string, Effect> = {
  flyer, glory, stamp,
  ...beacons, ...borders, ...forgeFires, ...gleams, ...hits, ...elements, ...blessings, ...states, ...weather, ...openings, ...rowLights, ...fusionLights, ...mazeLights, ...trigramLights, ...veinLights,
  ...readyBoxes, ...mirrorLights, ...dieRoll, ...beastLights, ...treasureLights, ...archeryShows, ...digShows,

  /** Round a large button. */
  shine: glitter(112, 30),

  /** Round a hero's card. */
  card: glitter(77, 107),

  /** A ring of ink and gold that closes and opens: something is on its way. */
  ring: { size: [120, 120], frames: 20, rate: 20, draw(time, [light, hue, deep]) {
    const arc = (radius: number, start: number, share: number, colour: string, width: number) => {
      const [from, to] = [onCircle(start, radius), onCircle(start + share, radius)];
      return line(`M${from} A${radius},${radius} 0 ${share > .5 ? 1 : 0} 1 ${to}`, colour, width);
    };
    const share = .45 + .25 * Math.sin(time * 2 * Math.PI);
    const [x, y] = onCircle(time + share, 44);
    return circle(0, 0, 44, outline('#13242d', 9, .35)) + arc(44, time, share, deep, 9) + arc(44, time, share, hue, 5)
      + spot(x, y, 15, .9) + glint(x, y, 11, light);
  } },
};

/** Effects that the game asks for by number. */
const numbered: Record<string, string> = {
  1000200: 'flyer', 1000086: 'glory', 1000176: 'shine_azure', 1000177: 'shine_azure',
  1000801: 'bamboo_jade', 1000802: 'flames_cinnabar', 1000803: 'orbits_azure', 1000306: 'gleam_azure', 1000313: 'ring_violet',
  1000308: 'ripple_jade', 1000309: 'rising_gold', 1000310: 'rising_jade', 1000311: 'ripple_gold',
  1000314: 'turnedOver', 1000315: 'dissolved', 1000316: 'openedEye_azure',
  100000201: 'opening', 1000010: 'spark', 1000018: 'gleam', 1000022: 'gleam_azure', 1000501: 'treasure', 1000502: 'treasure_violet', 1000600: 'sheen', 1000601: 'spark',
};

/** The frames side by side, and the table that plays them; the name says recipe and tint, as in "burst_jade". */
export function paintClip(name: string): Plate<ClipFile> {
  const [recipe, tint = 'gold'] = (numbered[name] ?? name).split('_');
  if (!(recipe in effects && tint in tints)) {
    warnUnknown(name);
    return paintClip('gleam');
  }
  const { size: [width, height], frames, rate, isFine, ground = 0, right = 0, draw } = effects[recipe];
  const { boxes, ...sheet } = pack(Array.from({ length: frames }, () => ({ width, height })));
  const [light, hue, deep] = tints[tint];
  const body = round('spot', [0, light], [.35, hue, .7], [1, deep, 0]) + down('beam', [0, hue, 0], [.5, hue, .5], [1, light, .95])
    + `<clipPath id="frame">${rect(-width / 2, -height / 2, width, height, 0, '')}</clipPath>`
    + boxes.map(([x, y], index) => at(x + width / 2, y + height / 2, `<g clip-path="url(#frame)">${draw(index / frames, tints[tint])}</g>`)).join('');
  const names = boxes.map((_, index) => String(index + 1));
  const plate: Plate<ClipFile> = {
    picture: { ...sheet, body },
    table: {
      frames: Object.fromEntries(names.map((frame, index) => [frame, boxes[index]])),
      clips: { action: { rate, frames: names.map(frame => [frame, right - width / 2, -height / 2 - ground]) } },
    },
  };
  return isFine ? dense(plate) : plate;
}
