/** Symbols cast in a material, for items, currencies and skills. */
import { edged, hasSymbol, outline, path, picture, type Picture, rect, symbol, tone } from '../draw.ts';
import { type Material, materials, round } from '../palette.ts';

/** A symbol of the icon set and what it is made of, as in "lotus-flower_jade". */
export type Cast = `${string}_${Material}`;

const split = (name: Cast) => name.split('_') as [string, Material];

export function isCast(name: string): name is Cast {
  const [shape, material] = split(name as Cast);
  return hasSymbol(shape) && material in materials;
}

/**
 * Like a piece of jewellery: a dark line sets it off from any ground, its upper edges catch the light, its lower ones lie in the
 * shade, and a gloss lies over its shoulder.
 */
export function cast(name: Cast, x: number, y: number, size: number): string {
  const [shape, material] = split(name);
  const [light, , deep, edge] = materials[material];
  const layer = (fill: string, lower = 0, width = 0) => symbol(shape, x, y + lower * size / 512, size, fill,
    width ? `stroke="${fill}" stroke-width="${width}" stroke-linejoin="round"` : '');
  return `<g filter="url(#shadow)">${layer(light, -4, 58)}</g>` + layer(edge, 0, 36) + layer(light, -7) + layer(deep, 8)
    + layer(`url(#${material}Stuff)`) + layer('url(#polish)');
}

export const icon = (name: Cast, size = 96): Picture => picture(size, size, cast(name, size * .08, size * .07, size * .84));

/** A skill: its symbol before a glow of the same hue. */
export function skill(name: Cast): Picture {
  const material = split(name)[1];
  const [light, middle, deep, edge] = materials[material];
  return picture(96, 96, round(`${material}Glow`, [0, middle], [.85, deep], [1, edge])
    + rect(2, 2, 92, 92, 14, edged(`url(#${material}Glow)`, 'url(#gold)', 3))
    + path('M8,58 Q30,40 48,52 T90,38 V80 Q90,90 80,90 H16 Q8,90 8,80Z', tone(edge, .35))
    + rect(5.5, 5.5, 85, 85, 11, outline(light, 1.5, .4)) + cast(name, 14, 12, 68));
}

/** What an item or a skill shows that is only known by a number: always the same, out of these. */
const treasures = `potion-ball round-potion standing-potion medicine-pills lotus lotus-flower mushroom-gills peach
  herbs-bundle ginkgo-leaf bamboo scroll-unfurled tied-scroll secret-book spell-book token ticket gems emerald cut-diamond
  crystal-growth minerals ore gold-nuggets gem-pendant ring necklace feather paper-crane broadsword bow-arrow round-shield
  leather-armor boots gloves belt dragon-orb cauldron teapot wine-bottle ringing-bell flute handheld-fan paint-brush
  old-lantern compass key locked-chest open-treasure-chest`.split(/\s+/);
const powers = `fireball flame-spin fire-breath lightning-storm lightning-trio ice-spear snowflake-1 frozen-orb big-wave
  waterfall whirlwind tornado leaf-swirl vine-whip stone-spear earth-spit sword-brandish sword-spin sword-array
  crossed-slashes spinning-blades saber-slash magic-swirl magic-shield shield-reflect healing sun-radiations moon-claws
  star-swirl poison-cloud dragon-breath dragon-spiral wing-cloak angel-wings meditation mighty-force fist punch-blast
  beams-aura aura ghost death-zone soul-vessel`.split(/\s+/);
const stuffs: Material[] = ['gold', 'jade', 'cinnabar', 'azure', 'violet', 'silver', 'rose', 'wood'];

const drawn = (number: number, shapes: string[], materials: Material[]): Cast =>
  `${shapes[number * 29 % shapes.length]}_${materials[number * 3 % materials.length]}`;

export const numberedItem = (number: string): Picture => icon(drawn(Number(number), treasures, stuffs));
export const numberedSkill = (number: string): Picture => skill(drawn(Number(number), powers, stuffs.slice(0, 5)));
