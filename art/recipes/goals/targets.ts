/** Targets of the first days: a sword on a peak at daybreak, and steel that goes through the fire. */
import { at, circle, edged, ellipse, glint, outline, picture, type Picture, rect, tone } from '../../draw.ts';
import { colours, down, round } from '../../palette.ts';
import { pictureFiles, sheet } from '../../register.ts';
import { inThree, page, vista } from '../backgrounds.ts';
import { stamp } from '../cells.ts';
import { type Cast, cast } from '../icons.ts';
import { tabPictures } from '../home/mainBars.ts';
import { cloud, moon, ridge } from '../scenery.ts';
import { silk } from '../words.ts';

const { bronze, gilt, night } = colours;

// ---- the land behind all of it

const land = (): Picture => page(at(0, -330, vista('dawn', 52).body) + ridge({ y: 1300, rise: 150, rough: .5, seed: 81, colour: '#35566f', haze: '#1b3448', depth: 140, pines: 12 })
  + cloud(160, 1180, 2.4, .4) + cloud(600, 1230, 2.4, .35) + ridge({ y: 1470, rise: 110, rough: .5, seed: 97, colour: '#1f3c52', haze: '#12283a', pines: 9 }));

pictureFiles(inThree('icon/sevenTarget', land, { middle: 'qrmb_0001', up: 'qrmb_0002', down: 'qrmb_0003' }));

// ---- a period: its title, and the scroll that its boxes stand on

/** A strip of land in a frame, dim enough for what stands before it. */
const strip = (sky: string[], ridges: [far: string, near: string], seed: number, mark: Cast): Picture => picture(696, 196, rect(3, 5, 690, 188, 18, tone(night, .45))
  + down('eve', [0, sky[0]], [.55, sky[1]], [1, sky[2]]) + '<clipPath id="strip"><rect x="3" y="3" width="690" height="188" rx="18"/></clipPath><g clip-path="url(#strip)">'
  + rect(0, 0, 696, 196, 0, tone('url(#eve)')) + moon(560, 64, 34, '#fff3cf')
  + ridge({ y: 150, rise: 110, rough: .56, seed, colour: ridges[0], haze: sky[2], depth: 60 }) + cloud(420, 116, .8, .6)
  + ridge({ y: 196, rise: 84, rough: .52, seed: seed + 31, colour: ridges[1], haze: ridges[1], pines: 8 })
  + `<g opacity=".32">${cast(mark, 590, 18, 92)}</g>` + down('veil', [0, night, .3], [.5, night, .5], [1, night, .78]) + rect(0, 0, 696, 196, 0, tone('url(#veil)')) + '</g>'
  + rect(3, 3, 690, 188, 18, outline('url(#gold)', 3.5)) + rect(8, 8, 680, 178, 14, outline(gilt, 1.3, .4)));

pictureFiles({
  'icon/sevenTarget/qrmbStrType1.png': silk('小试锋芒'), 'icon/sevenTarget/qrmbStrType2.png': silk('百炼成钢'),
  'icon/sevenTarget/qrmbBgType1.png': () => strip(['#2b4a74', '#7f8fb0', '#f3c9a4'], ['#5f7696', '#2c4a60'], 33, 'broadsword_silver'), 'icon/sevenTarget/qrmbBgType2.png': () => strip(['#2a1422', '#8a3a30', '#f0a45c'], ['#7a3c34', '#3a1c22'], 12, 'anvil_gold'),
});
tabPictures({ qrmb_tab_xsfm: 'broadsword', qrmb_tab_blcg: 'anvil' });

// ---- days

/** A wooden tablet with a cord; the one that is chosen is lit. */
function tablet(id: string, light: string, deep: string, rim: string, more = ''): Picture {
  return picture(124, 92, down(id, [0, light], [1, deep]) + rect(4, 8, 116, 82, 14, tone(night, .4)) + rect(4, 4, 116, 82, 14, edged(`url(#${id})`, rim, 3))
    + rect(9, 9, 106, 72, 10, outline(gilt, 1.2, .5)) + more);
}

const shine = round('lit', [0, '#ffe9a8', .6], [1, '#ffe9a8', 0]) + ellipse(62, 45, 130, 90, tone('url(#lit)'));

// ---- what stands on the bar, and seals

const mark = picture(24, 24, circle(12, 12, 9, edged('url(#gold)', '#5c2f0a', 2)) + circle(12, 12, 3.5, tone('#fffbe2')));

const sold = picture(116, 74, at(58, 37, at(-47, -47, stamp('已售罄', '#43565c', 'ink')), 'scale(1.15)'));

sheet('sevenTarget', {
  target_day: tablet('dayOff', '#33545c', '#1a323b', bronze), target_day_on: tablet('dayOn', '#d8653f', '#8f2a1c', 'url(#gold)', shine + glint(104, 18, 9, '#fffbe2')),
  target_day_shut: picture(124, 92, rect(4, 4, 116, 82, 14, tone(night, .45))), target_mark: mark, target_sold: sold,
});
