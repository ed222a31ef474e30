/** The one rig of all heroes, dressed by their looks. */
import { demonBy } from '../demon/cast.ts';
import type { Kind } from '../demon/kinds.ts';
import type { Figure, Part } from '../figure.ts';
import type { Motion, Rig } from '../rig.ts';
import { textsOf } from './blows.ts';
import { beltOf, bootOf, chestOf, foreArmOf, sashOf, shouldersOf, skirtOf, sleeveOf, upperArmOf } from './clothes.ts';
import { hairOf, lockOf, tailOf } from './hair.ts';
import { facesOf, headOf } from './head.ts';
import { auraOf, ornamentOf, puff, strikeOf } from './light.ts';
import type { Look } from './look.ts';
import { lookOf } from './lookOf.ts';
import { dust, greeting, motionsOf, rest } from './motions.ts';
import { styleOf, weaponOf } from './weapons.ts';

/** A hero stands on 0, 0, some 215 high and looking to the right; the first bone makes him as tall as he is. */
const rigOf = (scale: number): Rig => [
  { name: 'figure', rest: [0, 0], scale },
  { name: 'aura', parent: 'figure', rest: [0, 0] },
  { name: 'root', parent: 'figure', rest: [0, 0] },
  { name: 'strike', parent: 'root', rest: [62, -76] },
  ...dust.map((name): Rig[number] => ({ name, parent: 'figure', rest: [-20, 0] })),
  { name: 'hips', parent: 'root', rest: [0, -64] },
  { name: 'footBack', parent: 'root', rest: [-11, -7] },
  { name: 'footFront', parent: 'root', rest: [12, -6] },
  { name: 'skirt', parent: 'hips', rest: [0, 0], loose: { length: 60, stiff: 170, calm: 13, along: .3 } },
  { name: 'sash', parent: 'hips', rest: [12, 3], loose: { length: 26, stiff: 40, calm: 5, along: 0 } },
  { name: 'chest', parent: 'hips', rest: [0, -2] },
  { name: 'beishi', parent: 'chest', rest: [0, -6], hidden: true },
  { name: 'armBack', parent: 'chest', rest: [-17, -37, .42] },
  { name: 'foreBack', parent: 'armBack', rest: [0, 21, -.14] },
  { name: 'sleeveBack', parent: 'foreBack', rest: [0, 13], loose: { length: 20, stiff: 60, calm: 7, along: .35 } },
  { name: 'armFront', parent: 'chest', rest: [21, -37, -.5] },
  { name: 'foreFront', parent: 'armFront', rest: [0, 21, -.5] },
  { name: 'sleeveFront', parent: 'foreFront', rest: [0, 13], loose: { length: 20, stiff: 60, calm: 7, along: .35 } },
  { name: 'weapon', parent: 'foreFront', rest: [0, 26, 1.5] },
  { name: 'head', parent: 'chest', rest: [1, -47] },
  { name: 'tail', parent: 'head', rest: [0, -10], loose: { length: 52, stiff: 38, calm: 5.5, along: .25 } },
  { name: 'lockBack', parent: 'head', rest: [-34, -26], loose: { length: 26, stiff: 70, calm: 7, along: .85 } },
  { name: 'lockFront', parent: 'head', rest: [41, -28], loose: { length: 26, stiff: 70, calm: 7, along: .85 } },
];

const partsOf = (look: Look): Part[] => [
  { name: 'aura', bone: 'aura', pictures: [auraOf(look)], alpha: 0, fine: .7 },
  { name: 'beishi', bone: 'beishi', pictures: [ornamentOf(look)], fine: .6 },
  { name: 'tail', bone: 'tail', pictures: [tailOf(look)] },
  { name: 'footBack', bone: 'footBack', pictures: [bootOf(look)] },
  { name: 'footFront', bone: 'footFront', pictures: [bootOf(look)] },
  { name: 'skirt', bone: 'skirt', pictures: [skirtOf(look)] },
  { name: 'chest', bone: 'chest', pictures: [chestOf(look)] },
  { name: 'belt', bone: 'hips', pictures: [beltOf(look)] },
  { name: 'sash', bone: 'sash', pictures: [sashOf(look)] },
  { name: 'sleeveBack', bone: 'sleeveBack', pictures: [sleeveOf(look)] },
  { name: 'armBack', bone: 'armBack', pictures: [upperArmOf(look)] },
  { name: 'foreBack', bone: 'foreBack', pictures: [foreArmOf(look)] },
  { name: 'weapon', bone: 'weapon', pictures: [weaponOf(look)] },
  { name: 'sleeveFront', bone: 'sleeveFront', pictures: [sleeveOf(look)] },
  { name: 'armFront', bone: 'armFront', pictures: [upperArmOf(look)] },
  { name: 'foreFront', bone: 'foreFront', pictures: [foreArmOf(look)] },
  { name: 'shoulders', bone: 'chest', pictures: [shouldersOf(look)] },
  { name: 'lockBack', bone: 'lockBack', pictures: [lockOf(look)] },
  { name: 'head', bone: 'head', pictures: [headOf(look)] },
  { name: 'face', bone: 'head', pictures: facesOf(look) },
  { name: 'lockFront', bone: 'lockFront', pictures: [lockOf(look)] },
  { name: 'hair', bone: 'head', pictures: [hairOf(look)] },
  { name: 'strike', bone: 'strike', pictures: [strikeOf(look, styleOf(look))], alpha: 0, fine: .7 },
  ...dust.map(name => ({ name, bone: name, pictures: [puff], alpha: 0, fine: .5 })),
];

/** The same parts as a demon has them; a face that he can't make is his usual one. */
function disguised(parts: Part[], { draw, faces }: Kind, look: Look): Part[] {
  const own: Record<string, string | undefined> = draw(look);
  const [calm, ...others] = faces(look);
  return parts.map(part => part.name === 'face'
    ? { ...part, pictures: part.pictures.map((_, index) => index ? others[index - 1] ?? calm : calm) }
    : { ...part, pictures: [own[part.name] ?? part.pictures[0]] }).filter(({ pictures }) => pictures[0]);
}

/** Pixels in the game for one of the drawing's: heroes stand some 185 high in battles. */
const size = .86;

/** A hero by his id, or a demon; larger for the screens that show him off. */
export function heroOf(id: string, large = false, more: Record<string, Motion> = {}): Figure {
  const { look, kind } = demonBy(id) ?? { look: lookOf(id) };
  const rig = rigOf(size * look.stature * (large ? 2 : 1)).map(joint => ({ ...joint, ...kind?.joints?.[joint.name] }));
  const parts = kind ? disguised(partsOf(look), kind, look) : partsOf(look);
  return { rig, parts, texts: textsOf(id), density: large ? 2.4 : 1.7, motions: { ...motionsOf(styleOf(look), look.stature), ...more } };
}

/** Those whom one meets on a screen: healers, pedlars, well-wishers, and large before the others who leads new players. */
export const hostOf = (name: string): Figure => heroOf(name, name === 'yindao', { bainian: greeting, animation: rest });
