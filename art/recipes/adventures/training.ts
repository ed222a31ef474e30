/** The hub of 历练: a strip of land for each mode. */
import { brush, circle, edged, outline, picture, type Picture, rect, symbol, tone } from '../../draw.ts';
import { colours } from '../../palette.ts';
import { pictureFiles } from '../../register.ts';
import { inThree, type MoodName, vista } from '../backgrounds.ts';
import { type Cast, cast } from '../icons.ts';
import { type SceneName, trainingScene } from './trainingScenes.ts';

const { gilt, night } = colours;

pictureFiles(inThree('icon/experience', () => vista('dawn', 12), { middle: 'lilianBg', up: 'lilianBgUp', down: 'lilianBgDown' }));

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
  ll_floors: { title: '古神之地', mark: 'stupa_violet', scene: 'ruins', mood: 'night', seed: 31 },
  ll_dice: { title: '剑行天下', mark: 'rolling-dices_azure', scene: 'heights', mood: 'snow', seed: 7 },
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
