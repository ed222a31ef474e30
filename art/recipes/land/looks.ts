/** The colours of a land in its season. */
import { leaves } from '../city/islands.ts';

export interface Look {
  /** Grass or snow, from the far end to the near one; its light and dark patches, and the light on its edge. */
  ground: [far: string, near: string];
  patches: [light: string, dark: string];
  rim: string;
  /** The bank that falls from it to the road. */
  bank: [above: string, below: string];
  road: [light: string, deep: string];
  water: [shallow: string, deep: string];
  crowns: readonly (readonly string[])[];
  flowers: string[];
  mist: string;
}

export const looks = {
  spring: {
    ground: ['#5f9a84', '#3f7a68'], patches: ['#9cc78f', '#2b5f5b'], rim: '#c9e3a4', bank: ['#6f7f6c', '#3a5150'],
    road: ['#e3d2a6', '#b99f78'], water: ['#7cc4bd', '#256a7c'], crowns: [leaves.jade, leaves.jade, leaves.plum],
    flowers: ['#fff4d6', '#f7b9c0', '#ffe08a'], mist: '#eaf6ec',
  },
} satisfies Record<string, Look>;

export type LookName = keyof typeof looks;
