/** The hubs of 历练 and 助阵: a strip of land for each mode, and the cards of what helps in battle. */
import { brush, circle, edged, glint, outline, picture, type Picture, rect, symbol, tone } from '../draw.ts';
import { colours, down } from '../palette.ts';
import { pictureFiles, sheet } from '../register.ts';
import { inThree, type MoodName, vista } from './backgrounds.ts';
import { type Cast, cast } from './icons.ts';

/**
 * Paints two landscapes in three parts, a wide strip for each mode in an open and a locked state,
 * and the cards and emblems of one sheet. A strip is a window cut from a whole landscape, with
 * shade, medal, name and rim laid over it in that order. Landscapes and strips wait until they are
 * asked for; the sheet is built on load.
 */
const { gilt, night } = colours;

const land = (folder: string, name: string, mood: MoodName, seed: number) =>
  inThree(folder, () => vista(mood, seed), { middle: name, up: `${name}Up`, down: `${name}Down` });

pictureFiles({ ...land('icon/experience', 'lilianBg', 'dawn', 12), ...land('icon/zhuzhen', 'zhuzhanBg', 'night', 8) });

// ---- the modes

interface Mode {
  /**
   * Brushed at a fixed size of 46 from x 176 on; nothing measures or shrinks a longer one.
   */
  title: string;
  /**
   * Gives way to a padlock while the mode is locked.
   */
  mark: Cast;
  mood: MoodName;
  /**
   * Together with the mood it settles the land, which the open and the locked strip share.
   */
  seed: number;
}

/** By the name in their table. */
const modes: Record<string, Mode> = {
  ll_tower: { title: '通天塔', mark: 'pagoda_gold', mood: 'dusk', seed: 5 },
  ll_copies: { title: '每日副本', mark: 'scroll-unfurled_gold', mood: 'spring', seed: 9 },
  ll_trial: { title: '守卫四派', mark: 'crossed-swords_silver', mood: 'ember', seed: 3 },
  ll_boss: { title: '百宗伐逆', mark: 'dragon-head_cinnabar', mood: 'autumn', seed: 14 },
  ll_fairyland: { title: '四国秘境', mark: 'lotus-flower_jade', mood: 'dawn', seed: 21 },
  ll_maze: { title: '迷阵', mark: 'maze_azure', mood: 'night', seed: 17 },
  ll_mountain: { title: '禁制山', mark: 'mountains_jade', mood: 'spring', seed: 27 },
  ll_floors: { title: '古神之地', mark: 'stone-tower_violet', mood: 'night', seed: 31 },
  ll_dice: { title: '九霄天险', mark: 'rolling-dices_azure', mood: 'snow', seed: 7 },
};

/** What is written lies in the shade. */
const veil = '<linearGradient id="veil"><stop stop-color="#0c1f28" stop-opacity=".82"/><stop offset="1" stop-color="#0c1f28" stop-opacity=".25"/></linearGradient>';

/** Where the strip is cut out of its land. */
const [width, height, top] = [696, 200, 640];

export function strip({ title, mark, mood, seed }: Mode, isLocked: boolean): Picture {
  // A locked strip is dimmed evenly, an open one from .82 at the left, under the medal and the
  // name, to .25 at the right.
  const shade = isLocked ? rect(0, top, width, height, 0, tone('#1b2b33', .62)) : rect(0, top, width, height, 0, tone('url(#veil)'));
  const medal = circle(88, top + 100, 62, tone(night, .5)) + circle(88, top + 98, 58, edged('#1f4a55', isLocked ? '#8fa3a6' : 'url(#gold)', 4)) + circle(88, top + 98, 51, outline(gilt, 1.5, .3));
  // The wide dark edge goes first and the coloured letters over it; the other way round it would
  // eat into them. An open name sits 66 below the strip's top, a locked one 116, nearer the
  // middle.
  const name = brush(title, 176, top + (isLocked ? 116 : 66), 46, `${edged('#10303a', '#10303a', 8)} opacity=".8"`) + brush(title, 176, top + (isLocked ? 116 : 66), 46, tone(isLocked ? '#d5dedb' : '#fff3d3'));
  // Everything keeps the coordinates of the land, so the picture counts as 640 + 200 = 840 high
  // and part cuts out the last 200. The rim is centred 3 from the edge and 4 wide, covering 1 to
  // 5, which hides the clipped edge at 2. Medal and name stay outside the clipped group, after the
  // shade, so it doesn't dim them. Padlock and icon both centre on x 88: 56 + 32 and 50 + 38.
  return { width, height: top + height, part: [0, top, width, height], quality: 80,
    body: `${veil}<clipPath id="strip">${rect(2, top + 2, width - 4, height - 4, 20, '')}</clipPath><g clip-path="url(#strip)">${vista(mood, seed).body}${shade}</g>`
      + medal + (isLocked ? symbol('padlock', 56, top + 66, 64, '#d5dedb') : cast(mark, 50, top + 58, 76)) + name
      + rect(3, top + 3, width - 6, height - 6, 19, outline(isLocked ? '#8fa3a6' : 'url(#gold)', 4)) + rect(8, top + 8, width - 16, height - 16, 15, outline(gilt, 1.3, .4)) };
}

// Two files for a mode: ll_tower.png is open, ll_tower_no.png locked.
pictureFiles(Object.fromEntries(Object.entries(modes).flatMap(([name, mode]) => [
  [`icon/experience/${name}.png`, () => strip(mode, false)], [`icon/experience/${name}_no.png`, () => strip(mode, true)]])));

// ---- what helps

const card = (ground: [string, string], rim: string, light: string): Picture => picture(330, 300,
  rect(4, 8, 322, 288, 26, tone(night, .4)) + down(`card${ground[0].slice(1)}`, [0, ground[0]], [1, ground[1]])
  + rect(4, 4, 322, 288, 24, edged(`url(#card${ground[0].slice(1)})`, rim, 4.5)) + rect(12, 12, 306, 272, 18, outline(gilt, 1.5, .35)) + light
  + rect(28, 212, 274, 62, 16, tone(night, .42)));

/**
 * The icon is centred across, 34 + 100 + 34 = 168, but its middle lies at y 80, a little above the
 * disc's 84.
 */
const emblem = (mark: Cast, ground: string): Picture => picture(168, 168, circle(84, 84, 84, tone('url(#glow)', .55))
  + circle(84, 86, 72, tone(night, .4)) + circle(84, 84, 70, edged(ground, 'url(#gold)', 5)) + circle(84, 84, 61, outline('#fff2c9', 1.6, .4))
  + cast(mark, 34, 30, 100) + glint(138, 36, 12, '#fffbe2') + glint(30, 124, 8, '#fffbe2'));

sheet('zhuzhen', {
  zhuzhan_bg_001: card(['#2f7a72', '#14404a'], 'url(#gold)', circle(165, 118, 130, tone('url(#light)', .5))),
  zhuzhan_bg_002: card(['#2a454f', '#152c36'], '#7d949a', ''),
  zhuzhan_weapons: emblem('magic-lamp_gold', '#8e4a24'), zhuzhan_animals: emblem('turtle_jade', '#245a63'),
  zhuzhan_later: picture(168, 168, circle(84, 84, 64, tone(night, .35)) + symbol('padlock', 44, 38, 80, '#8fa3a6')),
});
