/** The colours of a land in its season. */
import { leaves } from '../home/city/islands.ts';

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
  /** Where bushes have other colours than trees. */
  bushes?: readonly (readonly string[])[];
  /** The needles of its firs; snow lies on them where the ground is white. */
  firs?: readonly string[];
  isSnowy?: boolean;
  flowers: string[];
  mist: string;
}

const all = {
  spring: {
    ground: ['#5f9a84', '#3f7a68'], patches: ['#9cc78f', '#2b5f5b'], rim: '#c9e3a4', bank: ['#6f7f6c', '#3a5150'],
    road: ['#e3d2a6', '#b99f78'], water: ['#7cc4bd', '#256a7c'],
    crowns: [leaves.jade, leaves.jade, leaves.plum], firs: ['#9fc98a', '#4f8f6c', '#2b6350'],
    flowers: ['#fff4d6', '#f7b9c0', '#ffe08a'], mist: '#eaf6ec',
  },
  marsh: {
    ground: ['#4f9a92', '#2f6f72'], patches: ['#8fcdb0', '#1f5560'], rim: '#bfe8c4', bank: ['#6a8580', '#2f4d56'],
    road: ['#ead9b4', '#b7a283'], water: ['#68b9bb', '#1f5f7c'], crowns: [leaves.jade, leaves.jade, ['#d8f0b0', '#7fb878', '#3a7462']],
    flowers: ['#fff4d6', '#f6b3bd', '#d8c6ff'], mist: '#e6f4f6',
  },
  maple: {
    ground: ['#b08a52', '#8a6a42'], patches: ['#e0b66a', '#6e4f3c'], rim: '#f3d48a', bank: ['#8c7562', '#4a3a3c'],
    road: ['#ecdcb8', '#bfa184'], water: ['#6fb0ae', '#2a5f74'], crowns: [leaves.maple, leaves.maple, leaves.ginkgo],
    firs: ['#8aa86a', '#54764f', '#34543f'], flowers: ['#ffcf7a', '#e9773f', '#fff0c8'], mist: '#fbeedd',
  },
  snow: {
    ground: ['#dfe9ee', '#bccfda'], patches: ['#ffffff', '#9db6c8'], rim: '#ffffff', bank: ['#8ea3b0', '#4b6476'],
    road: ['#e8e4da', '#aeb2b3'], water: ['#7fb6cb', '#27587a'],
    crowns: [leaves.plum], bushes: [['#ffffff', '#cfe0e8', '#7d9ba6'], ['#ffffff', '#d9e6ec', '#5f8f8c']],
    firs: ['#f4fbff', '#5f8f8c', '#2f5d66'], isSnowy: true, flowers: ['#ffffff', '#f6b3bd'], mist: '#ffffff',
  },
} satisfies Record<string, Look>;

export type LookName = keyof typeof all;
export const looks: Record<LookName, Look> = all;
