/** What stands behind the results of battles: the summit that was reached at sunrise, or lost in the dusk; and who did what. */
import { at, brush, circle, edged, ellipse, line, outline, path, picture, type Picture, rect, symbol, tone } from '../../draw.ts';
import { between, colours, down } from '../../palette.ts';
import { pictureFiles, sheet } from '../../register.ts';
import { cut, page, type Part } from '../backgrounds.ts';
import type { Effect } from '../effects.ts';
import { medallion } from '../kit.ts';
import { stoneLamp } from '../entrance/loginLandscape.ts';
import { cloud, dice, moon, pavilion, pine, ridge, stars } from '../scenery.ts';
import { circleOfSigns } from '../signs.ts';

const { gilt, night } = colours;

/** Where the hero stands. */
const [middle, ground] = [360, 800];

export interface Light {
  stone: [top: string, side: string, foot: string];
  rim: string;
  mist: number;
}

/** A rock with a round place on it, above the clouds. */
export function summit({ stone: [top, side, foot], rim, mist }: Light): string {
  const roll = dice(5);
  const cracks = Array.from({ length: 34 }, () => {
    const x = 130 + roll() * 460;
    const start = ground + 36 + roll() * 60;
    return `M${x},${start} q${(x - middle) * .06},${30 + roll() * 40} ${(x - middle) * .12},${70 + roll() * 90}`;
  }).join('');
  return between('rock', ground, ground + 420, [0, side], [1, foot])
    + path(`M104,${ground + 4} Q92,${ground + 60} 62,${ground + 150} T-60,1560 H780 Q700,${ground + 240} 658,${ground + 150} Q628,${ground + 60} 616,${ground + 4}Z`,
      tone('url(#rock)'))
    + line(cracks, '#0b1c24', 3, 'opacity=".22"')
    + ellipse(middle, ground + 9, 524, 104, tone('#0b1c24', .45)) + ellipse(middle, ground, 520, 100, edged(top, rim, 3))
    + at(middle, ground, circleOfSigns, 'scale(.7 .13)')
    + cloud(90, ground + 120, 1.7, mist) + cloud(640, ground + 150, 1.9, mist) + cloud(330, ground + 230, 2.4, mist * .8);
}

/** Towards the feet of the page it is dark: buttons stand there. */
const dark = (colour: string) =>
  between('feet', 980, 1560, [0, colour, 0], [.45, colour, .8], [1, colour]) + rect(0, 980, 720, 580, 0, tone('url(#feet)'));

/** The flag of those who held the place. */
const tornFlag = at(590, ground - 6, line('M0,0 V-185', '#2c1d18', 5) + circle(0, -189, 5, tone('#8a7a5a'))
  + path('M2,-179 Q33,-172 64,-178 L55,-158 68,-145 46,-139 52,-118 30,-126 22,-104 2,-112Z', edged('#5f2f2a', '#1f0f10', 2)));

const sunrise = page(down('sunrise', [0, '#16375a'], [.2, '#48759c'], [.36, '#d9a58c'], [.46, '#ffd28a'], [.56, '#fff0c8'])
  + rect(0, 0, 720, 1560, 0, tone('url(#sunrise)')) + moon(middle, 590, 128, '#fff4cf')
  + ridge({ y: 800, rise: 300, rough: .57, seed: 71, colour: '#c99a94', haze: '#ffe3b4', depth: 170 }) + cloud(140, 600, 1.7, .85)
  + ridge({ y: 850, rise: 250, seed: 208, colour: '#93788c', haze: '#f6cfa8', depth: 190, pines: 6 })
  + pavilion(92, 748, .85) + pavilion(640, 716, .7) + cloud(620, 742, 1.8, .9) + cloud(60, 790, 1.9, .9)
  + ridge({ y: 930, rise: 170, seed: 83, colour: '#55667f', haze: '#d9b9a4', depth: 200, pines: 10 }) + cloud(360, 800, 2.6, .8)
  + summit({ stone: ['#b7a994', '#5d6a74', '#1c3743'], rim: '#ffe9bd', mist: .75 })
  + [150, 570].map(x => at(x, ground + 8, stoneLamp, 'scale(.8)')).join('') + dark('#0e2630'));

function rain(): string {
  const roll = dice(61);
  return line(Array.from({ length: 150 }, () => `M${roll() * 760},${roll() * 1250} l-9,${34 + roll() * 40}`).join(''), '#cfe0e6', 1.4, 'opacity=".2"');
}

/** A sword that somebody has left behind. */
const leftSword = (x: number, y: number, turn: number) => at(x, y, path('M-5,0 L-4,-92 H4 L5,0 0,8Z', edged('#9fb2ba', '#16252d', 2))
  + rect(-20, -100, 40, 9, 4, edged('#8a6a3a', '#16252d', 2)) + rect(-4, -132, 8, 33, 3, tone('#4a2f22'))
  + circle(0, -136, 7, edged('#8a6a3a', '#16252d', 2)),
`rotate(${turn}) scale(.9)`);

const nightfall = page(down('nightfall', [0, '#0a1520'], [.2, '#182b3a'], [.38, '#39505e'], [.48, '#6d7f84'], [.56, '#9aa49f'])
  + rect(0, 0, 720, 1560, 0, tone('url(#nightfall)')) + stars(9, 30, 240) + moon(510, 430, 46, '#dfe9ea')
  + cloud(470, 440, 1.5, .5) + cloud(180, 330, 2, .18)
  + ridge({ y: 800, rise: 330, rough: .57, seed: 501, colour: '#5b6f78', haze: '#9aa6a2', depth: 170 }) + cloud(140, 640, 1.7, .4)
  + ridge({ y: 860, rise: 260, seed: 77, colour: '#3d525d', haze: '#7d8c8c', depth: 190, pines: 8 }) + cloud(600, 760, 1.9, .4)
  + ridge({ y: 930, rise: 170, seed: 19, colour: '#273b46', haze: '#5a6c70', depth: 200, pines: 12 }) + pine(640, 800, 1.9, '#1a2c36')
  + tornFlag + summit({ stone: ['#5d6a6e', '#33444d', '#101f28'], rim: '#8fa0a3', mist: .3 })
  + leftSword(520, 822, 16) + leftSword(196, 828, -22) + rain() + dark('#0a171f'));

const parts: Record<string, Part> = { '': 'middle', _up: 'up', _down: 'down' };
const scene = (name: string, whole: Picture) => Object.fromEntries(Object.entries(parts).map(([end, part]) =>
  [`ui/fight/${name}${end}.jpg`, () => cut(whole, part)]));

/** At the head of the statistics: over each side how it went. */
function log(isWon: boolean): Picture {
  const side = (seal: number, shape: string, isWinner: boolean) => path(shape, tone(isWinner ? '#e9b9a0' : '#cfd0c2', .6))
    + circle(seal, 52, 34, tone(night, .3))
    + circle(seal, 50, 34, edged(isWinner ? 'url(#cinnabar)' : 'url(#grey)', isWinner ? 'url(#gold)' : '#e8e6da', 4))
    + brush(isWinner ? '胜' : '败', seal, 66, 46, `text-anchor="middle" ${tone('#fff6df')}`);
  return picture(640, 100, side(54, 'M8,6 H332 L308,94 H8Z', isWon) + side(586, 'M632,6 H340 L316,94 H632Z', !isWon));
}

pictureFiles({
  ...scene('fight_bg_win', sunrise), ...scene('fight_bg_fail', nightfall),
  'icon/fight/fight_bg_log_1.png': () => log(true), 'icon/fight/fight_bg_log_0.png': () => log(false),
});

/** A word that is stamped on a banner, and stays. */
export const stamp: Effect = { size: [420, 220], frames: 8, rate: 24, isFine: true, draw(time, [light, hue, deep]) {
  const fallen = 1 - (1 - Math.min(1, time * 1.6)) ** 3;
  const write = (look: string) => brush('胜利', 0, 52, 150, `text-anchor="middle" ${look}`);
  return at(0, 0, write(edged(deep, deep, 14)) + write(edged(light, hue, 2)), `scale(${1.35 - .35 * fallen})`);
} };

const sign = (name: string) => symbol(name, 20, 19, 44, '#fff3d3');

sheet('fightui', {
  fight_count: medallion('#2f5a63', sign('histogram')),
  fight_replay: medallion('#2f5a63', sign('anticlockwise-rotation')),
  fight_recruit: medallion('#b5432f', sign('magic-portal')),
  fight_train: medallion('#9a6226', sign('upgrade')),
  fight_equip: medallion('#8e2f55', sign('broadsword')),
  fight_hangUp: medallion('#2f5a63', sign('hourglass')),
  /** Hangs beside the hero, with his name. */
  fight_banner: picture(64, 200, rect(2, 6, 60, 10, 5, edged('#6b3a22', gilt, 2))
    + rect(6, 14, 52, 172, 0, edged('url(#cinnabar)', 'url(#gold)', 3))
    + rect(12, 20, 40, 160, 0, outline(gilt, 1.2, .6)) + path('M6,186 L32,198 58,186Z', edged('#98291c', 'url(#gold)', 2)), [20, 40, 24, 120]),
});
