/** Paints a land as seen from above at a slant: roads lie between raised banks, water still lower. */
import { type Picture, tone } from '../../draw.ts';
import { between } from '../../palette.ts';
import { cloud, dice } from '../scenery.ts';
import { groundOf } from './ground.ts';
import { type Land, lands, size } from './lands.ts';
import { looks } from './looks.ts';
import { bridges, everywhere, land, roads, water } from './surface.ts';
import { things } from './things.ts';

const { width, height } = size;

/** Mist around the land, and the evening over it. */
function air(mist: string, roll: () => number): string {
  const banks = Array.from({ length: 26 }, (_, index) => {
    const [along, aside] = [index / 26, roll() * 60];
    const [x, y] = [[along * width, aside], [aside - 20, along * height], [width - 40 + aside, along * height]][index % 3];
    return cloud(x, y, 2 + roll(), .55);
  });
  return between('evening', 0, height, [0, mist, .4], [.12, mist, 0], [.75, '#123440', 0], [1, '#123440', .5])
    + everywhere(tone('url(#evening)')) + banks.join('');
}

/** A map's picture, by its id. */
export const landPicture = (id: string): Picture | undefined => id in lands ? pictureOfLand(lands[Number(id)]) : undefined;

export function pictureOfLand(one: Land): Picture {
  const ground = groundOf(one);
  const look = looks[one.look];
  const roll = dice(one.entrance[0] + one.clearings[0][1]);
  const body = water(ground, look, roll) + roads(ground, look, roll) + bridges(ground) + land(ground, look, roll)
    + things(ground, look, roll) + air(look.mist, roll);
  return { width, height, quality: 74, body };
}
