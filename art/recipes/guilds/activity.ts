/** What members do for their guild: each deed beats the great drum, until it is full of light. */
import { at, circle, edged, glint, line, outline, path, picture, type Picture, rect, tone } from '../../draw.ts';
import { between, colours, down, round } from '../../palette.ts';
import { pictureFiles, sheet } from '../../register.ts';
import { inThree, page } from '../backgrounds.ts';
import { tabPictures } from '../home/mainBars.ts';
import { type Cast, cast } from '../icons.ts';
import { cloud, ridge, stars } from '../scenery.ts';
import { row } from './hall.ts';
import { offerings } from './life.ts';

const { gilt, night } = colours;
const wood = '#2a120d';

/** Night still lies over the land, and the drum is already lit. */
const daybreak = (): Picture => page(between('morning', 0, 1000, [0, '#0f1a36'], [.34, '#2f2f5c'], [.56, '#7a4468'], [.74, '#d47a58'], [.9, '#ffc98a']) + rect(0, 0, 720, 1560, 0, tone('url(#morning)')) + stars(9, 90, 460)
  + cloud(130, 560, 1.9, .16) + cloud(600, 640, 2.1, .2) + ridge({ y: 900, rise: 240, rough: .56, seed: 88, colour: '#6a4a70', haze: '#d88a68', depth: 150 }) + cloud(360, 880, 2.6, .4)
  + ridge({ y: 1060, rise: 200, seed: 45, colour: '#3f3558', haze: '#7a4a66', depth: 180, pines: 8 }) + ridge({ y: 1260, rise: 170, rough: .5, seed: 17, colour: '#241f3c', haze: '#151428', depth: 240, pines: 12 }));

pictureFiles(inThree('ui/guild', daybreak, { middle: 'zmhy_10', up: 'zmhy_8', down: 'zmhy_9' }));
tabPictures({ zm_tab_zmhy: 'drum' });

const deeds: Record<string, [symbol: Cast, ground: string]> = {
  1: ['magic-portal_violet', '#3a1b63'], 2: ['book-aura_azure', '#27496f'], 3: ['drum_cinnabar', '#7c2a1c'], 4: ['swap-bag_gold', '#7a4a16'], ...Object.fromEntries(
    Object.entries(offerings).map(([level, offered]) => [Number(level) + 4, offered])),
};
pictureFiles(Object.fromEntries(Object.entries(deeds).map(([type, [symbol, disc]]) => [`icon/guildActive/${type}.png`, () => picture(84, 84, circle(42, 43, 40, tone(night, .35))
  + circle(42, 42, 39, edged(disc, 'url(#gold)', 3)) + circle(42, 42, 39, tone('url(#shade)')) + cast(symbol, 16, 14, 54))])));

// ---- the drum

const studs = Array.from({ length: 28 }, (_, index) => at(150, 150, circle(0, -131, 5.5, edged('url(#goldStuff)', '#5c2f0a', 1.5)), `rotate(${index * 360 / 28})`)).join('');

/** Its barrel from the front, in red lacquer; the skin lies in it. */
const barrel = picture(300, 300, circle(150, 154, 146, tone(night, .4)) + down('barrel', [0, '#e0583a'], [.5, '#a93322'], [1, '#5e1610']) + circle(150, 150, 144, edged('url(#barrel)', wood, 4))
  + circle(150, 150, 140, outline('#ffb48a', 2, .45)) + studs + circle(150, 150, 120, edged('#3a1a12', 'url(#gold)', 4)));

const hide = (isLit: boolean) => picture(232, 232, isLit
  ? round('blaze', [0, '#fffdf0'], [.5, '#ffe79a'], [.85, '#ffb93e'], [1, '#f08a24']) + circle(116, 116, 115, tone('url(#blaze)')) + circle(116, 116, 100, outline('#fffbe0', 3, .8))
    + Array.from({ length: 24 }, (_, index) => at(116, 116, path('M-3,-74 L0,-112 3,-74Z', tone('#fffbe0', .7)), `rotate(${index * 15})`)).join('') + glint(52, 60, 12, '#ffffff') + glint(180, 84, 9, '#ffffff')
  : round('leather', [0, '#c9a878'], [.7, '#a67f54'], [1, '#6d4a2e']) + circle(116, 116, 115, tone('url(#leather)')) + circle(116, 116, 100, outline('#5d3a22', 2, .5))
    + line('M40,80 Q116,60 190,86 M30,140 Q110,160 204,132', '#7a5636', 2, 'opacity=".4"'));

/** In the middle of the drum, where it tells the level. */
const boss = picture(136, 136, circle(68, 70, 64, tone(night, .35)) + circle(68, 68, 62, edged('url(#paper)', 'url(#gold)', 6)) + circle(68, 68, 54, outline('#b98d4c', 1.5, .7)));

/** A cord from the beam, with a hook for what hangs on it. */
const hook = (x: number, length: number) => line(`M${x},30 v${length}`, '#c8341f', 4) + circle(x, 30 + length, 5, edged('url(#gold)', '#5c2f0a', 1.5));

/** The frame in which it hangs; prizes hang from its beam. */
const frame = picture(720, 340, [212, 508].map(x => rect(x - 14, 24, 28, 296, 4, edged('#7c2a1c', wood, 3)) + line(`M${x - 6},30 V312`, '#d9694a', 4, 'opacity=".6"') + path(`M${x - 40},336 L${x - 24},308 H${x + 24} L${x + 40},336Z`, edged('#5e1f14', 'url(#gold)', 2.5))).join('')
  + hook(62, 34) + hook(166, 34) + hook(606, 14) + path('M6,44 Q20,44 26,22 H694 Q700,44 714,44 L708,8 Q700,2 690,6 H30 Q20,2 12,8Z', edged('#8e2c1e', 'url(#gold)', 3.5)) + line('M34,14 H686', '#e8836a', 3, 'opacity=".6"')
  + [212, 508].map(x => rect(x - 19, 2, 38, 32, 4, edged('url(#goldStuff)', '#5c2f0a', 2))).join('') + line('M290,26 V80 M430,26 V80', '#5c2f0a', 9) + line('M290,26 V80 M430,26 V80', gilt, 5));

sheet('guildDrum', {
  /** Shown much larger. */
  guild_dawn: picture(64, 64, round('morningLight', [0, '#ffb45c', .95], [.5, '#ff8a4a', .45], [1, '#f0603c', 0]) + circle(32, 32, 32, tone('url(#morningLight)'))),
  guild_drum: barrel, guild_drum_frame: frame, guild_drum_skin: hide(false), guild_drum_light: hide(true), guild_drum_boss: boss,
  /** A deed, with the light of the drum on it. */
  guild_deed: row(['#f2a93c', '#cfae74']),
  guild_levels: picture(48, 48, cast('open-treasure-chest_gold', 2, 2, 44)),
});
