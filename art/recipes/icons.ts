/** Symbols cast in a material, for items, currencies and skills. */
import { path, type Picture, rect, symbol } from '../draw.ts';
import { type Material, materials } from '../palette.ts';

/** A symbol with light from above, a dark line around it and a shadow. */
export function cast(name: string, material: Material, x: number, y: number, size: number): string {
  const edge = materials[material][3];
  return `<g filter="url(#shadow)">${symbol(name, x, y, size, edge, `stroke="${edge}" stroke-width="30" stroke-linejoin="round"`)
  }${symbol(name, x, y, size, `url(#${material}Stuff)`)}</g>`;
}

export const icon = (name: string, material: Material, size = 96): Picture =>
  ({ width: size, height: size, body: cast(name, material, size * .08, size * .07, size * .84) });

/** A skill: its symbol before a glow of the same hue. */
export function skill(name: string, material: Material): Picture {
  const [light, middle, deep, edge] = materials[material];
  return { width: 96, height: 96, body: `<radialGradient id="${material}Glow" cx=".5" cy=".45" r=".7"><stop offset="0" stop-color="${middle}"/>
    <stop offset=".6" stop-color="${deep}"/><stop offset="1" stop-color="${edge}"/></radialGradient>`
    + rect(2, 2, 92, 92, 14, `fill="url(#${material}Glow)" stroke="url(#gold)" stroke-width="3"`)
    + path('M8,58 Q30,40 48,52 T90,38 V80 Q90,90 80,90 H16 Q8,90 8,80Z', `fill="${edge}" opacity=".35"`)
    + rect(5.5, 5.5, 85, 85, 11, `fill="none" stroke="${light}" stroke-opacity=".4" stroke-width="1.5"`)
    + cast(name, material === 'ink' ? 'silver' : material, 14, 12, 68) };
}

/** What an item or a skill shows that is only known by a number: always the same, out of these. */
const treasures = `potion-ball round-potion standing-potion medicine-pills lotus lotus-flower mushroom-gills peach herbs-bundle ginkgo-leaf bamboo
  scroll-unfurled tied-scroll secret-book spell-book token ticket gems emerald cut-diamond crystal-growth minerals ore gold-nuggets gem-pendant
  ring necklace feather paper-crane broadsword bow-arrow round-shield leather-armor boots gloves belt dragon-orb cauldron teapot wine-bottle
  ringing-bell flute handheld-fan paint-brush old-lantern compass key locked-chest open-treasure-chest`.split(/\s+/);
const powers = `fireball flame-spin fire-breath lightning-storm lightning-trio ice-spear snowflake-1 frozen-orb big-wave waterfall whirlwind tornado
  leaf-swirl vine-whip stone-spear earth-spit sword-brandish sword-spin sword-array crossed-slashes spinning-blades saber-slash magic-swirl
  magic-shield shield-reflect healing sun-radiations moon-claws star-swirl poison-cloud dragon-breath dragon-spiral wing-cloak angel-wings
  meditation mighty-force fist punch-blast beams-aura aura ghost death-zone soul-vessel`.split(/\s+/);
const stuffs: Material[] = ['gold', 'jade', 'cinnabar', 'azure', 'violet', 'silver', 'rose', 'wood'];

const drawn = <Choice>(list: Choice[], number: string, step: number) => list[Number(number) * step % list.length];

export const numberedItem = (number: string): Picture => icon(drawn(treasures, number, 29), drawn(stuffs, number, 3));
export const numberedSkill = (number: string): Picture => skill(drawn(powers, number, 11), drawn(stuffs.slice(0, 5), number, 3));
