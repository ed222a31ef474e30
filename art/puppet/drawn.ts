import { at } from '../draw.ts';
import type { Figure } from './figure.ts';

/** A figure as one drawing, standing on 0, 0: in the pose of a baked frame, or at rest. */
export function drawn(figure: Figure, values = atRest(figure)): string {
  const { rig, parts } = figure;
  const place = (bone: string, body: string): string => {
    const index = rig.findIndex(joint => joint.name === bone);
    const { parent, hidden } = rig[index];
    const [x, y, turn, wide, tall] = values.slice(index * 5);
    const placed = hidden ? '' : at(x, y, body, `rotate(${turn * 180 / Math.PI}) scale(${wide} ${tall})`);
    return placed && parent ? place(parent, placed) : placed;
  };
  return parts.map(({ bone, pictures }, index) => {
    const [alpha, picture] = values.slice(rig.length * 5 + index * 2);
    return alpha ? place(bone, pictures[picture]) : '';
  }).join('');
}

const atRest = ({ rig, parts }: Figure): number[] => [
  ...rig.flatMap(({ rest: [x, y, turn = 0], scale = 1 }) => [x, y, turn, scale, scale]),
  ...parts.flatMap(({ alpha = 1 }) => [alpha, 0]),
];
