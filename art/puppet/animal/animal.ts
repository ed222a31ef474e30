/** Companions: spirit animals with big heads, all on one rig. They stand on 0, 0 and look to the right. */
import { at, ellipse, line, outline } from '../../draw.ts';
import type { Figure, Part } from '../figure.ts';
import { lots } from '../lots.ts';
import { blush, dark, eye, gleam, inlay, lighter } from '../paper.ts';
import type { Rig } from '../rig.ts';
import { attack, enter, stand } from './motions.ts';
import { type Animal, type Coat, species } from './species.ts';

/**
 * Turns an id into a companion: `animalOf` picks a species and a coat, `facesOf` draws its three
 * faces, and `bodyOf` lays the pictures on the joints made here. The joint names are the contract:
 * species key their drawings by them, `order` sorts by them, and the motions shift them. `height`
 * lifts the body with head, tail and wings, while the legs stand on the ground by themselves.
 */
const rigOf = (scale: number, height: number): Rig => [
  { name: 'figure', rest: [0, 0], scale },
  { name: 'aura', parent: 'figure', rest: [0, 0] },
  { name: 'root', parent: 'figure', rest: [0, 0] },
  { name: 'strike', parent: 'root', rest: [66, -44] },
  { name: 'hindBack', parent: 'root', rest: [-14, -3] },
  { name: 'hindFront', parent: 'root', rest: [-22, 0] },
  { name: 'foreBack', parent: 'root', rest: [22, -3] },
  { name: 'foreFront', parent: 'root', rest: [12, 0] },
  { name: 'body', parent: 'root', rest: [0, -height] },
  { name: 'tail', parent: 'body', rest: [-26, -4], loose: { length: 44, stiff: 34, calm: 4.5, along: .6 } },
  { name: 'wingBack', parent: 'body', rest: [-2, -14] },
  { name: 'wingFront', parent: 'body', rest: [-10, -8] },
  { name: 'head', parent: 'body', rest: [16, -14] },
  { name: 'earBack', parent: 'head', rest: [-20, -42], loose: { length: 22, stiff: 160, calm: 10, along: 1 } },
  { name: 'earFront', parent: 'head', rest: [24, -44], loose: { length: 22, stiff: 160, calm: 10, along: 1 } },
];

/** Calm, blinking and fierce. */
function facesOf({ muzzle, neck = 0 }: Animal, coat: Coat): string[] {
  const eyes = eye(-6, -18, coat.gem) + eye(25, -18, coat.gem);
  const below = blush(-17, -5, 12) + blush(30, -6, 7) + muzzle(coat);
  // The motions choose faces by their place in this list. `neck` lifts eyes and muzzle together,
  // for the crane by 26.
  return [
    eyes,
    line('M-13,-17 Q-6,-12 1,-17 M18,-17 Q25,-12 32,-17', dark, 2.8),
    eyes + line('M-15,-32 L0,-25 M35,-32 L19,-25', dark, 3.6),
  ].map(above => at(0, -neck, above + below));
}

/**
 * From back to front. The head comes last and covers the roots of the ears; a drawing under a name
 * that isn't here wouldn't be laid.
 */
const order = ['tail', 'wingBack', 'hindBack', 'foreBack', 'body', 'wingFront', 'hindFront', 'foreFront', 'earBack', 'earFront',
  'head'];

const auraOf = ({ gem }: Coat): string =>
  gleam(0, 0, 66, 18, gem, lighter(gem, .5)) + ellipse(0, 0, 108, 25, outline(lighter(gem, .6), 2.4));

/** Three claws of light. */
const strikeOf = ({ gem }: Coat): string => [-16, 0, 16].map(x =>
  inlay(`M${x - 16},-40 Q${x + 22},-8 ${x - 4},42 Q${x + 6},-4 ${x - 16},-40Z`, lighter(gem, .6))
    + line(`M${x - 16},-40 Q${x + 22},-8 ${x - 4},42`, gem, 1.8)).join('');

/**
 * In the order in which they are written there, which decides the ids' animals.
 */
const kinds = Object.keys(species);

/** A companion by its id; ids that follow one another are different animals, whether they rise by ones or by tens. */
export function animalOf(id: string): Figure {
  // An id without digits at its end, or with 0 there, draws a number from `lots` instead.
  const number = Number(/\d+$/.exec(id)?.[0]) || Math.floor(lots(id)() * 1000);
  // One final zero is dropped: 30 becomes 3, a crane in its first coat, and 31 stays 31, which is
  // 7 after 3 rounds of eight: a phoenix in its second coat.
  const kind = number % 10 ? number : number / 10;
  const animal = species[kinds[kind % kinds.length]];
  const coat = animal.coats[Math.floor(kind / kinds.length) % animal.coats.length];
  return { ...bodyOf(animal, coat, facesOf(animal, coat)), density: 2, motions: { stand, attack, enter } };
}

/** What it is made of, in the order in which it's laid. */
export function bodyOf(animal: Pick<Animal, 'height' | 'draw'>, coat: Coat, faces: string[]): Pick<Figure, 'rig' | 'parts'> {
  const drawn = animal.draw(coat);
  // Aura and claws stay invisible until a motion raises their alpha.
  const parts: Part[] = [
    { name: 'aura', bone: 'aura', pictures: [auraOf(coat)], alpha: 0, fine: .6 },
    ...order.filter(bone => drawn[bone]).map(bone => ({ name: bone, bone, pictures: [drawn[bone]] })),
    { name: 'face', bone: 'head', pictures: faces },
    { name: 'strike', bone: 'strike', pictures: [strikeOf(coat)], alpha: 0, fine: .7 },
  ];
  return { rig: rigOf(1.2, animal.height), parts };
}
