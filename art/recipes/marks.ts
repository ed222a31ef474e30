/** Small pictures with a meaning: currencies, factions, careers, ranks, stars, qualities, attributes. */
import { at, brush, circle, edged, family, line, path, picture, type Picture, rect, tone } from '../draw.ts';
import { colours, type Material, qualities } from '../palette.ts';
import { sheet } from '../register.ts';
import { type Cast, cast, icon } from './icons.ts';

const { cinnabar, night } = colours;

/** By number: what the game calls them is in its table of currencies. */
const currencies: Record<number, Cast> = {
  1: 'star-formation_azure', 2: 'emerald_jade', 4: 'two-coins_gold', 5: 'soul_violet', 6: 'laurel-crown_gold',
  7: 'crossed-swords_silver', 8: 'treasure-map_wood', 9: 'flower-emblem_jade', 10: 'shaking-hands_rose', 13: 'book-aura_azure',
  14: 'hanging-sign_wood', 16: 'crystal-shine_azure', 17: 'tied-scroll_wood', 18: 'gem-pendant_jade',
  19: 'flying-flag_cinnabar', 20: 'order-token_gold', 22: 'shatter_azure', 25: 'ticket_gold', 26: 'painted-pottery_cinnabar',
  27: 'paper-lantern_rose', 28: 'asian-lantern_cinnabar', 29: 'heart-bottle_rose', 30: 'medal_gold', 31: 'lotus_rose',
  32: 'ore_silver', 33: 'ringing-bell_gold', 34: 'gold-nuggets_gold', 36: 'stone-block_silver', 37: 'sake-bottle_azure',
  38: 'trophy-cup_gold', 39: 'firework-rocket_cinnabar', 40: 'rolled-cloth_rose', 42: 'sword-array_azure', 44: 'lotus-flower_violet',
  47: 'trumpet-flag_gold', 48: 'yin-yang_gold', 49: 'energy-sword_azure', 53: 'coinflip_wood', 73: 'monster-grasp_cinnabar',
  81: 'open-palm_jade', 82: 'magic-swirl_violet', 89: 'crystal-growth_violet', 98: 'dragon-orb_cinnabar', 99: 'dragon-orb_azure',
  1000170: 'token_cinnabar', 1000240: 'ringing-bell_gold', 1000380: 'gem-pendant_violet', 1000400: 'scroll-unfurled_rose', 1000410: 'sword-brandish_azure', 1001160: 'compass_gold',
};

const attributes: Record<string, Cast> = {
  11: 'hearts_cinnabar', 51: 'hearts_cinnabar', 53: 'broadsword_gold', 29: 'round-shield_silver', 30: 'magic-shield_azure',
  22: 'burning-embers_cinnabar', 23: 'shield-reflect_jade', 27: 'round-shield_azure', 77: 'bullseye_gold', 79: 'wingfoot_azure', levmax: 'upgrade_jade',
};

type Badge = [symbol: Cast, ground: string];

/** All, the demons' way, the immortal court, the renegades, the other world, and those without a side. */
const factions: Record<number, Badge> = {
  0: ['yin-yang_silver', '#3f5c63'], 1: ['devil-mask_violet', '#4a2763'], 2: ['fluffy-cloud_gold', '#9a6420'],
  3: ['flame_cinnabar', '#6f211b'], 4: ['moon-orbit_azure', '#22507e'], 5: ['lotus_jade', '#1f5f50'],
};

/** Attack, control, defence, support. */
const careers: Record<number, Badge> = {
  1: ['crossed-swords_cinnabar', '#6f2a20'], 2: ['magic-swirl_violet', '#4a2f6b'], 3: ['round-shield_azure', '#27496f'],
  4: ['lotus_jade', '#23604f'],
};

const badge = (size: number) => ([symbol, ground]: Badge): Picture => picture(size, size,
  circle(size / 2, size / 2 + 1, size / 2 - 2, tone(night, .4))
  + circle(size / 2, size / 2, size / 2 - 3, edged(ground, 'url(#gold)', 3))
  + circle(size / 2, size / 2, size / 2 - 3, tone('url(#shade)')) + cast(symbol, size * .2, size * .18, size * .6));

const medals: Record<number, [place: string, Material]> = { 1: ['1', 'gold'], 2: ['2', 'silver'], 3: ['3', 'wood'] };

/** A toothed disc on a ribbon. */
const medal = ([place, material]: [string, Material]): Picture => picture(64, 64,
  path('M16,34 L8,60 20,55 28,62 34,40Z M48,34 L56,60 44,55 36,62 30,40Z', edged(cinnabar, '#5a1611', 1.5))
  + path('M32,3 l6,5 8,-1 3,7 7,4 -2,8 2,8 -7,4 -3,7 -8,-1 -6,5 -6,-5 -8,1 -3,-7 -7,-4 2,-8 -2,-8 7,-4 3,-7 8,1Z',
    edged(`url(#${material}Stuff)`, '#4a2b12', 2))
  + circle(32, 26, 14.5, tone('#fff8e2', .5)) + brush(place, 32, 38, 32, 'text-anchor="middle" fill="#5a2413"'));

const star = (material: Material, size = 32): Picture => picture(size, size, at(size / 2, size / 2,
  path('M0,-15.5 L4.6,-5.4 15.6,-4.2 7.4,3.2 9.7,14 0,8.5 -9.7,14 -7.4,3.2 -15.6,-4.2 -4.6,-5.4Z',
    edged(`url(#${material}Stuff)`, '#3d1a10', 2.4))
  + path('M0,-11 L3.2,-3.6 -8,-3Z', tone('#fff', .55)), `scale(${size / 34})`));

/** What stars are made of, tier by tier. */
const tiers: Record<number, Material> = { 0: 'gold', 1: 'violet', 2: 'cinnabar', 3: 'azure', 4: 'rose', 5: 'jade' };

/** The words for the qualities of heroes, each on a seal of its colour; the last is that of demons. */
const ranks = Object.fromEntries([...'凡良优极绝仙神圣妖'].map((word, index) => [index + 1, [word, word === '妖' ? 8 : Math.min(6, index + 1)] as const]));

function seal([word, quality]: readonly [string, number]): Picture {
  const [deep, light, rim] = qualities[quality];
  return picture(46, 46, rect(2, 3, 42, 42, 10, tone(night, .4)) + rect(2, 2, 42, 41, 10, edged(deep, rim, 2.5))
    + rect(6, 6, 34, 15, 6, tone(light, .35)) + brush(word, 23, 33, 30, 'text-anchor="middle" fill="#fff9e4"'));
}

/** More or less than before. */
const change = (material: Material, turn = ''): Picture => picture(28, 32,
  at(14, 16, path('M0,-14 L12,0 H5.5 V13 H-5.5 V0 H-12Z', edged(`url(#${material}Stuff)`, '#1c2a2e', 2)), turn));

const lamp = (light: string, deep: string): Picture => picture(24, 24,
  circle(12, 12, 10, tone(light, .25)) + circle(12, 12, 7, edged(deep, '#eef2ea', 1.5)) + circle(10, 9.5, 2.4, tone(light)));

export const marks = {
  ...sheet('marks', {
    ...family('tubiao_', currencies, name => icon(name, 48)),
    ...family('sys_attr_icon_', attributes, name => icon(name, 36)),
    ...family('sys_icon_zy', factions, badge(40)),
    ...family('sys_icon_zhenying', factions, badge(64)),
    ...family('common_career0', careers, badge(64)),
    ...family('sys_icon_pm0', medals, medal),
    ...family('common_rank', medals, medal),
    ...family('sys_icon_pz', ranks, seal),
    ...family('common_star_0_', tiers, material => star(material)),
    ...family('common_star_1_', tiers, material => star(material)),
    ...family('common_star_2_', tiers, material => star(material)),
    ...family('common_star_3_', tiers, material => star(material)),
    sys_icon_star0: star('silver'),
    sys_icon_star1: star('gold'),
    sys_icon_star2: star('violet'),
    sys_icon_star3: star('cinnabar'),
    sys_icon_star6: star('cinnabar', 52),
    sys_icon_star10: star('azure', 52),
    common_up: change('jade'),
    common_down1: change('cinnabar', 'rotate(180)'),
    common_sel: picture(64, 56, line('M9,30 L25,46 54,10', '#0d3a30', 15) + line('M9,30 L25,46 54,10', '#7ce0b4', 9)),
  }),
  ...sheet('common3', {
    ...family('common3_hero_pos', careers, badge(40)),
  }),
  /** Beside the player's power, which the city shows. */
  ...sheet('city', { sys_attr_icon_13: icon('broadsword_gold', 36) }),
  ...sheet('login', {
    login_icon_lvdian: lamp('#c9ffd8', '#2fae6d'),
    login_icon_hongdian: lamp('#ffd9c9', '#d8402c'),
    login_icon_huidian: lamp('#eef2f1', '#7d8a8b'),
  }),
};
