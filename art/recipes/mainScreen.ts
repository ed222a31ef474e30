/** What the main screen has for itself: round buttons, the tabs at its foot, the ring around the player's head. */
import { at, brush, circle, edged, family, hasSymbol, outline, path, picture, type Picture, rect, symbol, tone } from '../draw.ts';
import { colours, down } from '../palette.ts';
import { medallion } from './kit.ts';

const grounds = { teal: '#2f5a63', cinnabar: '#b5432f', amber: '#9a6226', plum: '#8e2f55', jade: '#2b6f5c', azure: '#2f5b8a' };

type Button = [symbol: string, ground: keyof typeof grounds];

/** What is always there. */
const functions: Record<string, Button> = {
  bag: ['backpack', 'amber'], task: ['scroll-unfurled', 'teal'], xunbao: ['treasure-map', 'cinnabar'], friend: ['three-friends', 'jade'],
  rank: ['trophy-cup', 'plum'], email: ['envelope', 'azure'], chat: ['conversation', 'teal'],
  hb: ['present', 'cinnabar'],
};

/** What comes and goes. */
const activities: Record<string, Button> = {
  recharge: ['gems', 'amber'], welfare: ['present', 'cinnabar'], limited: ['hourglass', 'teal'], sevenDays: ['calendar', 'amber'],
  target: ['target-arrows', 'plum'], fund: ['cash', 'jade'], limitedGift: ['stopwatch', 'cinnabar'], explore: ['compass', 'azure'],
  dailyCharge: ['two-coins', 'amber'], laurels: ['laurel-crown', 'cinnabar'], newcomer: ['sprout', 'jade'], king: ['throne-king', 'plum'],
  warlords: ['crossed-swords', 'plum'], autumn: ['maple-leaf', 'amber'], pass1: ['rank-1', 'teal'], pass2: ['rank-2', 'azure'],
  pass3: ['rank-3', 'plum'], festival: ['asian-lantern', 'cinnabar'], luckyBeast: ['lion', 'amber'], luckyBag: ['swap-bag', 'cinnabar'],
  feast: ['teapot', 'jade'], heavenAndEarth: ['yin-yang', 'azure'], discount: ['abacus', 'plum'], emerald: ['emerald', 'jade'],
  giftList: ['box-unpacking', 'teal'], newYear: ['firework-rocket', 'cinnabar'], nian: ['daemon-skull', 'plum'], eightDays: ['sunrise', 'amber'],
  bell: ['ringing-bell', 'jade'], letter: ['love-letter', 'plum'], sundial: ['sundial', 'azure'], double: ['coins-pile', 'cinnabar'],
  trigrams: ['triple-yin', 'teal'], homecoming: ['paper-crane', 'azure'], halfYear: ['party-popper', 'plum'], day: ['sun', 'teal'],
  chargeRank: ['laurels-trophy', 'amber'], lotus: ['lotus', 'plum'], bamboo: ['bamboo', 'jade'], peach: ['peach', 'cinnabar'],
  ginkgo: ['ginkgo-leaf', 'amber'], snow: ['snowflake-1', 'azure'], blossom: ['flower-emblem', 'cinnabar'], newServer: ['temple-gate', 'teal'],
  share: ['share', 'jade'], fate: ['card-pickup', 'azure'], stars: ['star-swirl', 'plum'], rebate: ['receive-money', 'jade'],
  starUp: ['star-formation', 'azure'], honoured: ['diamond-trophy', 'plum'], treasure: ['open-treasure-chest', 'amber'],
  firstCharge: ['crown', 'cinnabar'], devilSea: ['big-wave', 'azure'], desktop: ['smartphone', 'azure'],
};

/** The guild war, on this server or across several. */
const wars: Record<string, Button> = { jtz: ['tower-flag', 'teal'], kfjtz: ['rally-the-troops', 'cinnabar'] };

export const roundButton = ([shape, ground]: Button): Picture => medallion(grounds[ground],
  `<g filter="url(#shadow)">${symbol(shape, 20, 19, 44, 'url(#snow)')}</g>`);

/** The main tabs. */
const tabs: Record<string, string> = {
  zc: 'pagoda', dy: 'cloak', md: 'crossed-swords', zz: 'meditation', ll: 'mountains',
};

const tab = (shape: string): Picture => picture(136, 112, symbol(shape, 43, 14, 50, '#9fb6b3'));

/** The one that is open lies on jade. */
const openTab = (shape: string): Picture => picture(136, 112,
  down('openTab', [0, '#43897a'], [1, '#184644'])
  + rect(3, 3, 130, 106, 16, edged('url(#openTab)', 'url(#gold)', 2.5)) + rect(6.5, 6.5, 123, 99, 13, outline(colours.gilt, 1.2, .35))
  + circle(68, 40, 46, tone('url(#glow)', .6))
  + `<g filter="url(#shadow)">${symbol(shape, 40, 10, 56, 'url(#snow)')}</g>`);

/** Lies around the player's portrait. */
const headRing = picture(108, 108, circle(54, 56, 49, outline(colours.night, 5, .4)) + circle(54, 54, 49, outline('url(#gold)', 6))
  + circle(54, 54, 45.5, outline(colours.gilt, 1.2, .7)) + circle(54, 54, 52.5, outline('#5d3a14', 1, .6)));

/** What the tabs of tabbed screens show, where their icons' names aren't those of symbols. */
const screenTabs: Record<string, string> = { yxq_tab_fx: 'share', yxq_tab_yxq: 'conversation' };

/** A tab of a tabbed screen, by its icon's name and whether it is chosen. */
export function screenTab(name: string, state: string): Picture | undefined {
  const shape = screenTabs[name] ?? name;
  if (!hasSymbol(shape)) return undefined;
  const { width, height, body } = state === '2' ? openTab(shape) : tab(shape);
  return picture(width * 1.5, height * 1.5, at(0, 0, body, 'scale(1.5)'));
}

/** Floats over the house of recruitment as long as ten can be called at once. */
const tenCalls = picture(104, 60, path('M12,4 H92 Q100,4 100,14 V34 Q100,44 92,44 H60 L52,56 44,44 H12 Q4,44 4,34 V14 Q4,4 12,4Z', edged('#c8503c', '#ffe2a0', 2.5))
  + brush('可十连', 52, 32, 26, 'text-anchor="middle" fill="#fff3d4"'));

export const mainScreen: Record<string, Picture> = {
  sys_ten_recruit: tenCalls,
  zc_head_ring: headRing,
  ...family('zc_fun_', functions, roundButton),
  ...family('zc_act_', activities, roundButton),
  ...family('zc_icon_', wars, roundButton),
  ...Object.fromEntries(Object.entries(tabs).flatMap(([name, shape]) =>
    [[`zc_icon_${name}_1`, tab(shape)], [`zc_icon_${name}_2`, openTab(shape)]])),
};
