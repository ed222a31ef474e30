/** The round buttons of the main screen. */
import {
  at, brush, circle, edged, family, glint, outline, path, picture, type Picture, rect, symbol, tone,
} from '../../draw.ts';
import { sheet } from '../../register.ts';
import { cast } from '../icons.ts';
import { medallion } from '../kit.ts';

const grounds = { teal: '#2f5a63', cinnabar: '#b5432f', amber: '#9a6226', plum: '#8e2f55', jade: '#2b6f5c', azure: '#2f5b8a' };

type Button = [symbol: string, ground: keyof typeof grounds];

/** What is always there. */
const functions: Record<string, Button> = {
  bag: ['backpack', 'amber'], task: ['scroll-unfurled', 'teal'], xunbao: ['treasure-map', 'cinnabar'], friend: ['three-friends', 'jade'],
  rank: ['trophy-cup', 'plum'], email: ['envelope', 'azure'], chat: ['conversation', 'teal'],
};

/** What comes and goes: first what new players see, which comes with the city. */
const firstActivities: Record<string, Button> = {
  recharge: ['gems', 'amber'], welfare: ['present', 'cinnabar'], limited: ['hourglass', 'teal'], sevenDays: ['calendar', 'amber'],
  target: ['target-arrows', 'plum'], emerald: ['emerald', 'jade'], firstCharge: ['crown', 'cinnabar'],
};

const activities: Record<string, Button> = {
  fund: ['cash', 'jade'], limitedGift: ['stopwatch', 'cinnabar'], explore: ['compass', 'azure'],
  dailyCharge: ['two-coins', 'amber'], laurels: ['laurel-crown', 'cinnabar'], newcomer: ['sprout', 'jade'], king: ['throne-king', 'plum'],
  warlords: ['crossed-swords', 'plum'], autumn: ['maple-leaf', 'amber'], pass1: ['rank-1', 'teal'], pass2: ['rank-2', 'azure'],
  pass3: ['rank-3', 'plum'], festival: ['asian-lantern', 'cinnabar'], luckyBeast: ['lion', 'amber'], luckyBag: ['swap-bag', 'cinnabar'],
  feast: ['teapot', 'jade'], heavenAndEarth: ['yin-yang', 'azure'], discount: ['abacus', 'plum'],
  giftList: ['box-unpacking', 'teal'], newYear: ['firework-rocket', 'cinnabar'], nian: ['daemon-skull', 'plum'], eightDays: ['sunrise', 'amber'],
  bell: ['ringing-bell', 'jade'], letter: ['love-letter', 'plum'], sundial: ['sundial', 'cinnabar'], double: ['coins-pile', 'cinnabar'],
  trigrams: ['triple-yin', 'teal'], homecoming: ['paper-crane', 'azure'], halfYear: ['party-popper', 'plum'], day: ['sun', 'teal'],
  chargeRank: ['laurels-trophy', 'amber'], lotus: ['lotus', 'plum'], bamboo: ['bamboo', 'jade'], peach: ['peach', 'cinnabar'],
  ginkgo: ['ginkgo-leaf', 'amber'], snow: ['snowflake-1', 'azure'], blossom: ['flower-emblem', 'cinnabar'], newServer: ['temple-gate', 'teal'],
  share: ['share', 'jade'], fate: ['card-pickup', 'azure'], stars: ['star-swirl', 'plum'], rebate: ['receive-money', 'jade'],
  starUp: ['star-formation', 'plum'], honoured: ['diamond-trophy', 'plum'], treasure: ['open-treasure-chest', 'amber'],
  devilSea: ['big-wave', 'azure'], desktop: ['smartphone', 'azure'],
};

/** The guild war, on this server or across several. */
const wars: Record<string, Button> = { jtz: ['tower-flag', 'teal'], kfjtz: ['rally-the-troops', 'cinnabar'] };

export const roundButton = ([shape, ground]: Button): Picture => medallion(grounds[ground],
  `<g filter="url(#shadow)">${symbol(shape, 20, 19, 44, 'url(#snow)')}</g>`);

/** The red envelope of the day, in its own light. */
const envelope = picture(84, 84, circle(42, 42, 41, tone('url(#glow)')) + at(42, 43, `<g filter="url(#shadow)">
  ${rect(-22, -31, 44, 62, 6, edged('#d8352b', '#7a1712', 2.5))}</g>`
  + path('M-20,-28 Q0,2 20,-28 V-26 Q0,10 -20,-26Z', tone('#f4c04a')) + path('M-20,-29 H20 Q14,-10 0,-6 Q-14,-10 -20,-29Z', tone('#ee5a45'))
  + circle(0, 3, 13.5, edged('#f4c04a', '#9a5a16', 2)) + brush('福', 0, 10, 20, 'text-anchor="middle" fill="#b0271f"')
  + rect(-18, -27, 36, 54, 4, outline('#ffd98a', 1.3, .6)), 'rotate(-8)') + glint(66, 18, 12, '#fffbe2'));

/** Before a reminder. */
const bell = picture(34, 34, cast('ringing-bell_gold', 2, 2, 30));

/** Floats over the house of recruitment as long as ten can be called at once. */
const tenCalls = picture(104, 60,
  path('M12,4 H92 Q100,4 100,14 V34 Q100,44 92,44 H60 L52,56 44,44 H12 Q4,44 4,34 V14 Q4,4 12,4Z', edged('#c8503c', '#ffe2a0', 2.5))
  + brush('可十连', 52, 32, 26, 'text-anchor="middle" fill="#fff3d4"'));

sheet('city', {
  sys_ten_recruit: tenCalls,
  zc_fun_hb: envelope,
  zc_reminder: bell,
  ...family('zc_fun_', functions, roundButton),
  ...family('zc_act_', firstActivities, roundButton),
});

sheet('activities', {
  zc_fun_dgn: roundButton(['double-dragon', 'jade']),
  zc_fun_godAnimal: roundButton(['cauldron', 'plum']),
  zc_fun_survey: roundButton(['paint-brush', 'jade']),
  ...family('zc_act_', activities, roundButton),
  ...family('zc_icon_', wars, roundButton),
});
