/** The hubs of 历练 and 助阵: a strip of land for each mode, and the cards of what helps in battle. */
import { at, brush, circle, edged, ellipse, glint, outline, path, picture, type Picture, rect, symbol, tone } from '../../draw.ts';
import { colours, down } from '../../palette.ts';
import { animalOf } from '../../puppet/animal/animal.ts';
import { drawn } from '../../puppet/drawn.ts';
import { pictureFiles, sheet } from '../../register.ts';
import { inThree, type MoodName, vista } from '../backgrounds.ts';
import { type Cast, cast } from '../icons.ts';
import { treasureHall } from '../heroes/treasurePavilion.ts';
import { type SceneName, trainingScene } from './trainingScenes.ts';

const { gilt, night } = colours;

const land = (folder: string, name: string, mood: MoodName, seed: number) =>
  inThree(folder, () => vista(mood, seed), { middle: name, up: `${name}Up`, down: `${name}Down` });

pictureFiles({ ...land('icon/experience', 'lilianBg', 'dawn', 12), ...land('icon/zhuzhen', 'zhuzhanBg', 'night', 8) });

// ---- the modes

interface Mode {
  title: string;
  mark: Cast;
  scene: SceneName;
  mood: MoodName;
  seed: number;
}

/** By the name in their table. */
const modes = {
  ll_tower: { title: '通天塔', mark: 'pagoda_gold', scene: 'heaven', mood: 'dusk', seed: 5 },
  ll_copies: { title: '每日副本', mark: 'scroll-unfurled_gold', scene: 'copies', mood: 'spring', seed: 9 },
  ll_trial: { title: '守卫四派', mark: 'crossed-swords_silver', scene: 'gates', mood: 'autumn', seed: 3 },
  ll_boss: { title: '百宗伐逆', mark: 'dragon-head_cinnabar', scene: 'dragon', mood: 'ember', seed: 14 },
  ll_fairyland: { title: '四国秘境', mark: 'lotus-flower_jade', scene: 'islands', mood: 'dawn', seed: 21 },
  ll_maze: { title: '迷阵', mark: 'maze_azure', scene: 'maze', mood: 'night', seed: 17 },
  ll_mountain: { title: '禁制山', mark: 'mountains_jade', scene: 'mountain', mood: 'spring', seed: 27 },
  ll_floors: { title: '古神之地', mark: 'stone-tower_violet', scene: 'ruins', mood: 'night', seed: 31 },
  ll_dice: { title: '九霄天险', mark: 'rolling-dices_azure', scene: 'heights', mood: 'snow', seed: 7 },
} satisfies Record<string, Mode>;

/** What is written lies in the shade. */
const veil = '<linearGradient id="veil"><stop stop-color="#0c1f28" stop-opacity=".9"/><stop offset=".42" stop-color="#0c1f28" stop-opacity=".72"/>'
  + '<stop offset=".66" stop-color="#0c1f28" stop-opacity="0"/></linearGradient>';
const [width, height] = [696, 200];

/** The strip of a mode: what waits there, under its name. */
export function strip(mode: keyof typeof modes, isLocked = false): Picture {
  const { title, mark, scene, mood, seed } = modes[mode];
  const medal = circle(88, 100, 62, tone(night, .5)) + circle(88, 98, 58, edged('#1f4a55', isLocked ? '#8fa3a6' : 'url(#gold)', 4)) + circle(88, 98, 51, outline(gilt, 1.5, .3));
  const baseline = isLocked ? 116 : 66;
  const name = brush(title, 176, baseline, 46, `${edged('#10303a', '#10303a', 8)} opacity=".8"`) + brush(title, 176, baseline, 46, tone(isLocked ? '#d5dedb' : '#fff3d3'));
  return { ...picture(width, height, `${veil}<clipPath id="edge">${rect(2, 2, width - 4, height - 4, 20, '')}</clipPath><g clip-path="url(#edge)">${trainingScene(scene, mood, seed)}
    ${rect(0, 0, width, height, 0, tone('url(#veil)')) + (isLocked ? rect(0, 0, width, height, 0, tone('#1b2b33', .76)) : '')}</g>`
    + medal + (isLocked ? symbol('padlock', 56, 66, 64, '#d5dedb') : cast(mark, 50, 58, 76)) + name
    + rect(3, 3, width - 6, height - 6, 19, outline(isLocked ? '#8fa3a6' : 'url(#gold)', 4)) + rect(8, 8, width - 16, height - 16, 15, outline(gilt, 1.3, .4))), quality: 80 };
}

pictureFiles(Object.fromEntries((Object.keys(modes) as (keyof typeof modes)[]).flatMap(name => [
  [`icon/experience/${name}.png`, () => strip(name)], [`icon/experience/${name}_no.png`, () => strip(name, true)]])));

// ---- what helps: each card looks into its place

const [cardWidth, cardHeight] = [680, 340];
const view = (key: string, body: string): Picture => picture(cardWidth, cardHeight, `<clipPath id="${key}">${rect(4, 4, cardWidth - 8, cardHeight - 8, 24, '')}</clipPath><g clip-path="url(#${key})">${body}</g>`);

const shown = (mark: Cast, x: number, y: number, size: number): string => circle(x, y, size * .95, tone('url(#glow)')) + cast(mark, x - size / 2, y - size / 2, size);
const weapons = view('shelf', at(-20, -602, treasureHall().body) + rect(96, 196, 488, 18, 5, edged('#7b4c2e', 'url(#gold)', 2.5)) + path('M110,214 H570 L556,228 H124Z', tone('#1b0f0a', .7))
  + shown('painted-pottery_azure', 150, 146, 100) + shown('crystal-ball_jade', 242, 150, 92) + shown('magic-lamp_gold', 346, 118, 168) + shown('ringing-bell_cinnabar', 452, 148, 96) + shown('spell-book_violet', 538, 150, 92)
  + glint(428, 40, 15, '#fffbe2') + glint(272, 96, 10, '#fffbe2') + glint(572, 96, 10, '#fffbe2'));
const beasts = [[150, 250, 13020030, 1], [338, 262, 13020020, 1.1], [530, 252, 13020040, 1.05]] as const;
const animals = view('garden', at(-20, -640, vista('spring', 41).body) + path('M0,218 Q180,196 360,214 T680,206 V340 H0Z', tone('#8fc285')) + path('M0,244 Q220,224 420,244 T680,238 V340 H0Z', tone('#6da672'))
  + beasts.map(([x, y, id, size]) => ellipse(x, y, 130, 18, tone(night, .25)) + at(x, y, drawn(animalOf(`${id}`)), `scale(${size})`)).join(''));

const frame = (rim: string, ground: string): Picture => picture(120, 140, rect(4, 4, 112, 132, 24, ground) + rect(4, 4, 112, 132, 24, outline(rim, 4.5)) + rect(11, 11, 98, 118, 18, outline(gilt, 1.4, .4)), [36, 36, 36, 36]);

const emblem = (mark: Cast, ground: string): Picture => picture(112, 112, circle(56, 58, 50, tone(night, .45))
  + circle(56, 55, 50, edged(ground, 'url(#gold)', 4.5)) + circle(56, 55, 43, outline('#fff2c9', 1.4, .4)) + cast(mark, 20, 18, 72));

sheet('zhuzhen', {
  zhuzhan_bg_001: frame('url(#gold)', tone(night, 0)), zhuzhan_bg_002: frame('#7d949a', tone('#152c36', .82)),
  zhuzhan_view_weapons: weapons, zhuzhan_view_animals: animals,
  zhuzhan_band: picture(80, 96, down('band', [0, '#0c1f28', 0], [.35, '#0c1f28', .78], [1, '#0c1f28', .9]) + path('M0,0 H80 V74 Q80,96 58,96 H22 Q0,96 0,74Z', tone('url(#band)')), [24, 10, 32, 50]),
  zhuzhan_weapons: emblem('magic-lamp_gold', '#8e4a24'), zhuzhan_animals: emblem('turtle_jade', '#245a63'),
  zhuzhan_later: picture(60, 60, symbol('padlock', 4, 4, 52, '#8fa3a6')),
});
