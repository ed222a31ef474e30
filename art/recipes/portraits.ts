/** Heroes and spirit animals standing still: heads for cells, whole figures for cards. */
import { at, brush, circle, type Picture, tone } from '../draw.ts';
import { animalOf } from '../puppet/animal/animal.ts';
import type { Figure } from '../puppet/figure.ts';
import { heroOf } from '../puppet/hero/hero.ts';

/** The figure at rest, standing on 0, 0; a weapon would only show its tip beside a head. */
function still({ rig, parts }: Figure, armed: boolean): string {
  const joints = new Map(rig.map(joint => [joint.name, joint]));
  const place = (bone: string, body: string): string => {
    const { parent, rest: [x, y, turn = 0], scale = 1, hidden } = joints.get(bone)!;
    const placed = hidden ? '' : at(x, y, body, `rotate(${turn * 180 / Math.PI}) scale(${scale})`);
    return placed && parent ? place(parent, placed) : placed;
  };
  return parts.filter(part => part.alpha !== 0 && (armed || part.name !== 'weapon')).map(part =>
    place(part.bone, part.pictures[0])).join('');
}

/** A part of the figure around the point that comes to the middle. */
function portrait(figure: Figure, size: [width: number, height: number], scale: number, [x, y]: [number, number]): Picture {
  const [width, height] = size;
  const body = `<clipPath id="frame${height}"><rect width="${width}" height="${height}" rx="10"/></clipPath>
    <g clip-path="url(#frame${height})">${at(width / 2, height / 2, at(-x, -y, still(figure, height > width)),
      `scale(${scale})`)}</g>`;
  return { width, height, body };
}

const unknown = (width: number, height: number): Picture =>
  ({ width, height, body: circle(width / 2, height / 2, width * .4, tone('#13242d', .45))
  + brush('?', width / 2, height / 2 + 26, 76,
  'text-anchor="middle" fill="#fff1cf" stroke="#13242d" stroke-width="3" paint-order="stroke"') });

export const heroHead = (id: string): Picture => id === 'randomcard' ? unknown(100, 100)
  : portrait(heroOf(id), [100, 100], 0.84, [4, -138]);
export const heroCard = (id: string): Picture => id === 'randomcard' ? unknown(150, 200)
  : portrait(heroOf(id), [150, 200], .9, [16, -98]);
export const animalHead = (id: string): Picture => portrait(animalOf(id), [100, 100], .5, [4, -76]);
