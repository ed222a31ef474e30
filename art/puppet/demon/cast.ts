/** Who haunts which land. The families return in later lands, in other colours. */
import type { Look } from '../hero/look.ts';
import { frog, grove, lotus, pond, shoot } from './bamboo.ts';
import { charm, orchard, petal, stump } from './blossoms.ts';
import type { Coat, Kind } from './kinds.ts';
import { cub, drummer, mask, vixen } from './maples.ts';
import { nian } from './nian.ts';
import { crab, frost, shrimp, wyrm } from './river.ts';

const coats = new Map<Kind, Coat>([
  [shoot, { robe: '#6f8f45', under: '#e6d28c', trim: '#8fbf58', gem: '#ffcf3d', hair: '#a8784a', skin: '#dfe8a8' }],
  [lotus, { robe: '#f08fae', under: '#fff0f0', trim: '#5fae6c', gem: '#ff7fae', hair: '#d8618c', skin: '#ffe9dc' }],
  [frog, { robe: '#5d6f4a', under: '#e8dba0', trim: '#6fae6c', gem: '#ffc23d', hair: '#4c7f4a', skin: '#8fc46a' }],
  [grove, { robe: '#2f5a44', under: '#d9c27a', trim: '#5f9f4a', gem: '#ffd23d', hair: '#7fae4a', skin: '#c9a66e' }],
  [pond, { robe: '#ee86a8', under: '#fff3ee', trim: '#4f9f72', gem: '#ffcf5a', hair: '#35506a', skin: '#fff0e6' }],
  [cub, { robe: '#8f3b2f', under: '#f6dcae', trim: '#e8552f', gem: '#4fb8e8', hair: '#e8833f', skin: '#fff1dc' }],
  [drummer, { robe: '#5d3f3a', under: '#e9b84e', trim: '#d9452f', gem: '#ffb03d', hair: '#9a7355', skin: '#f6e3c4' }],
  [mask, { robe: '#33303f', under: '#b8382f', trim: '#e8702f', gem: '#d8322c', hair: '#7a2a24', skin: '#f9f2e6' }],
  [vixen, { robe: '#a92a2c', under: '#f0c667', trim: '#e8452a', gem: '#e8402f', hair: '#f0823a', skin: '#fff6ea' }],
  [crab, { robe: '#2f4a63', under: '#e9c46f', trim: '#e9c46f', gem: '#5fd0ff', hair: '#d85a3f', skin: '#ffe2c4' }],
  [shrimp, { robe: '#2f6f88', under: '#dff2ee', trim: '#f0b85c', gem: '#4fd0e0', hair: '#f08a6a', skin: '#ffe0cc' }],
  [frost, { robe: '#8fc4ea', under: '#f4fcff', trim: '#a9d8f0', gem: '#3fa8f0', hair: '#c4e8fa', skin: '#f2fbff' }],
  [wyrm, { robe: '#1f5a74', under: '#f0dca8', trim: '#e0b04f', gem: '#5fe0f0', hair: '#4fc0c8', skin: '#5fa0b4' }],
  [nian, { robe: '#c23a2a', under: '#f6d48a', trim: '#ffb638', gem: '#ffd23d', hair: '#e8662a', skin: '#d9482f' }],
  [stump, { robe: '#6f5038', under: '#e9d2a0', trim: '#ff9ab8', gem: '#8fc45a', hair: '#8a5f48', skin: '#f0cfa0' }],
  [petal, { robe: '#e88fb4', under: '#fff2f6', trim: '#ffb3c9', gem: '#ff6fa0', hair: '#e0628f', skin: '#fff0f0' }],
  [charm, { robe: '#4a4f7a', under: '#e8dcc0', trim: '#d9b45e', gem: '#ff7fa4', hair: '#2c2838', skin: '#c9dcd2' }],
  [orchard, { robe: '#b83a68', under: '#ffe9d2', trim: '#ffa8c4', gem: '#8fbf5a', hair: '#4a1f38', skin: '#fff0ea' }],
]);

/** The colours that a land gives to all who serve there, and who they are: the lord first, each with what is his own. */
const lands: { livery?: Partial<Coat>; demons: [kind: Kind, own?: Partial<Coat>][] }[] = [
  { demons: [[grove], [shoot], [shoot, { hair: '#c9a04e', trim: '#c4c04a', robe: '#8a8a3f', skin: '#f2e8b4', gem: '#ff8a3d' }],
    [lotus, { robe: '#9fd08a', under: '#fbffe8', trim: '#4f9a58', gem: '#ffe25a', hair: '#7fae5a' }]] },
  { demons: [[pond], [frog], [lotus], [lotus, { robe: '#a98fdc', under: '#f6f0ff', trim: '#3f8a7a', gem: '#b58cff', hair: '#7a62b8' }]] },
  { demons: [[vixen], [drummer], [mask], [cub], [cub, { robe: '#e9dcc8', under: '#d8452f', trim: '#f0a83d', gem: '#ff8a3d', hair: '#f7f0e6' }]] },
  { demons: [[wyrm], [crab], [shrimp], [frost], [frost,
    { robe: '#8fd8c8', under: '#f2fffa', trim: '#a8e4d4', gem: '#2fc0a0', hair: '#c8f4e6' }]] },
  { demons: [[orchard], [stump], [charm], [petal], [petal,
    { robe: '#d8483f', under: '#ffeadc', trim: '#ffb08a', gem: '#ff5a3d', hair: '#c8322f' }],
    [charm, { robe: '#8a3446', under: '#f4dcc8', trim: '#e9b45e', gem: '#ffa8c0', hair: '#3a2028', skin: '#d8d6cc' }]] },
  { livery: { robe: '#4a4f3a', under: '#e6d9a0', trim: '#b8aa45', gem: '#ff9a3d' },
    demons: [[grove, { hair: '#a8a04a', skin: '#a87a52' }], [shoot, { hair: '#76805a', skin: '#e6e0b0' }], [frog, { skin: '#5f9fa0' }],
      [lotus, { robe: '#7f8fd0', hair: '#5a68a8' }], [lotus, { robe: '#e8a85a', hair: '#b8703a' }], [frog, { skin: '#c9a24a' }]] },
  { livery: { robe: '#5a2f52', under: '#ffcf8a', trim: '#f0884a', gem: '#ff6a5a' },
    demons: [[vixen, { hair: '#8f4f7a' }], [drummer, { hair: '#7a5568' }], [mask, { hair: '#4a2a4a' }], [cub, { hair: '#c8607a' }],
      [cub, { hair: '#6a5a8f', gem: '#b08aff' }],
      [mask, { hair: '#d9ccd8', skin: '#fff4ea' }]] },
  { livery: { robe: '#dfe8f4', under: '#6f8fc0', trim: '#9fb8dc', gem: '#5fa8ff' },
    demons: [[wyrm, { hair: '#f2f7fc', skin: '#b4c8e4', under: '#8fa8d8' }], [crab, { hair: '#7f9fd0', skin: '#f0f4fa' }],
      [shrimp, { hair: '#a8bce4' }], [frost, { hair: '#e4f0ff' }],
      [frost, { robe: '#c4b4ec', hair: '#dccff8', gem: '#9a74f0' }], [shrimp, { robe: '#5f7fb8', hair: '#f0f5fc' }]] },
  { livery: { robe: '#4f7fb8', under: '#fffaf0', trim: '#e6f0ff', gem: '#7fbf6a' },
    demons: [[orchard, { hair: '#26344f' }], [stump, { hair: '#77806f', skin: '#e6dcb8', robe: '#4f5f58' }],
      [charm, { robe: '#3f6a6f', gem: '#7fb8ff', trim: '#e0c474' }],
      [petal, { hair: '#6f9ce0', gem: '#5fa0ff' }], [petal, { robe: '#f0ead8', hair: '#f7f2e4', gem: '#f0b83a', under: '#a8c48a' }],
      [charm, { robe: '#6a6fa8', gem: '#ffe08a', trim: '#e6e0f4' }]] },
  { livery: { robe: '#3a2428', under: '#ffb03d', trim: '#ff7a2a', gem: '#ff9a2a' },
    demons: [[vixen, { hair: '#d8432a', skin: '#ffe9c4' }], [drummer, { hair: '#6a4a48' }], [mask, { hair: '#c23a1f' }],
      [cub, { hair: '#b8402f' }], [cub, { hair: '#4a3a44', gem: '#ff5a3a' }],
      [mask, { hair: '#2f2428', skin: '#ffdcb8' }]] },
  { livery: { robe: '#a8622a', under: '#fff0c4', trim: '#ffcf4a', gem: '#8fa04a' },
    demons: [[orchard, { hair: '#4a2a1f' }], [stump, { hair: '#7a5a3f', robe: '#6f4a2a' }], [charm, { robe: '#7a3f2a', gem: '#ffb83d' }],
      [petal, { hair: '#f0b83a', robe: '#e8a84a', gem: '#ff9a3d' }],
      [petal, { hair: '#d8603a', robe: '#c8583a', gem: '#ff7a3d' }], [charm, { robe: '#5f6038', gem: '#ff8a4a' }]] },
  { livery: { robe: '#26344a', under: '#e9d9a8', trim: '#e0b95a', gem: '#5fe0c0' },
    demons: [[wyrm, { hair: '#f0d27a', skin: '#4f7078' }], [crab, { hair: '#4f8f88', skin: '#f0ead0' }], [shrimp, { hair: '#d0b878' }],
      [frost, { robe: '#9fdccc', hair: '#c8f0e4' }],
      [frost, { robe: '#e4cc8a', hair: '#f6e6b4', gem: '#f0a83a' }], [crab, { hair: '#cda04a', skin: '#fff0cc' }]] },
  { livery: { robe: '#2a1f4a', under: '#d8b8ff', trim: '#c88aff', gem: '#ff6fb0' }, demons: [[wyrm, { hair: '#a86ae0', skin: '#5f5a9c' }]] },
  { demons: [[nian]] },
];

/** All belong to the other world. What is said here of hair and hats is hidden by what they have instead. */
const plain = { faction: 4, fringe: 'back', headwear: 'pin', tail: 'short', shoulders: 'collar', skirt: 'panel' } as const;

/** By a base id such as 603010, which is the lord of the third land; none for others. */
export function demonBy(id: string): { kind?: Kind; look: Look } | undefined {
  const [, land, place] = /^6(\d\d)0(\d)0$/.exec(id) ?? [];
  if (!land) return undefined;
  const { livery, demons } = lands[Number(land) - 1];
  const [kind, own] = demons[Number(place) - 1];
  return { kind, look: { ...plain, ...kind.look, ...coats.get(kind)!, ...livery, ...own } };
}
