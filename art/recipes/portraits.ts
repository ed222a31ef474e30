/** Heroes and spirit animals standing still: heads for cells, whole figures for cards. */
import { at, brush, circle, outline, picture, type Picture, tone } from '../draw.ts';
import { animalOf } from '../puppet/animal/animal.ts';
import { drawn } from '../puppet/drawn.ts';
import type { Figure } from '../puppet/figure.ts';
import { heroOf } from '../puppet/hero/hero.ts';

/** A weapon would only show its tip beside a head. */
const unarmed = (figure: Figure): Figure => ({ ...figure, parts: figure.parts.filter(part => part.name !== 'weapon') });

/** A part of the figure around the point that comes to the middle, whatever the figure's own size. */
function portrait(figure: Figure, size: [width: number, height: number], enlarged: number, [x, y]: [number, number]): Picture {
  const [width, height] = size;
  const own = figure.rig[0].scale ?? 1;
  const scale = enlarged / own;
  const body = `<clipPath id="frame${height}"><rect width="${width}" height="${height}" rx="10"/></clipPath>
    <g clip-path="url(#frame${height})">${at(width / 2, height / 2, at(-x * own, -y * own, drawn(height > width ? figure : unarmed(figure))),
      `scale(${scale})`)}</g>`;
  return { width, height, body };
}

const unknown = (width: number, height: number): Picture =>
  ({ width, height, body: circle(width / 2, height / 2, width * .4, tone('#13242d', .45))
  + brush('?', width / 2, height / 2 + 26, 76,
  'text-anchor="middle" fill="#fff1cf" stroke="#13242d" stroke-width="3" paint-order="stroke"') });

/** Nobody is known yet. */
const strangers = ['randomcard', 'wjjy_bs'];

export function heroHead(id: string): Picture {
  if (strangers.includes(id)) return unknown(100, 100);
  const figure = heroOf(id);
  const [hips, chest, { rest: [x, y], scale = 1 }] = ['hips', 'chest', 'head'].map(name => figure.rig.find(joint => joint.name === name)!);
  return portrait(figure, [100, 100], .74 / scale, [x + 3 * scale, hips.rest[1] + chest.rest[1] + y - 48 * scale]);
}
export const heroCard = (id: string): Picture => strangers.includes(id) ? unknown(150, 200)
  : portrait(heroOf(id), [150, 200], .77, [18, -118]);

/** Their faces are in the middle, however tall they are. */
export function animalHead(id: string): Picture {
  const figure = animalOf(id);
  const [, height] = figure.rig.find(joint => joint.name === 'body')!.rest;
  return portrait(figure, [100, 100], .76, [24, height * 1.2 - 46]);
}

/** A portrait as an item: a round picture in a golden ring. */
export function medal({ body }: Picture): Picture {
  return picture(100, 100, `<clipPath id="disc">${circle(50, 50, 45, '')}</clipPath>`
    + circle(50, 51.5, 47, tone('#10202a', .4)) + circle(50, 50, 46, tone('#efe3c8'))
    + `<g clip-path="url(#disc)">${at(-1, -7, body, 'scale(1.02)')}</g>`
    + circle(50, 50, 45, outline('#5c2f0a', 6)) + circle(50, 50, 45, outline('url(#gold)', 4)));
}
