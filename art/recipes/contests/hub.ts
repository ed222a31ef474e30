/** 斗法场: the valley of all contests, and for each of them a window into it. */
import { at, brush, circle, edged, ellipse, glint, line, outline, path, picture, type Picture, rect, tone } from '../../draw.ts';
import { between, colours, down, round } from '../../palette.ts';
import { framesOf } from '../../puppet/bake.ts';
import { drawn } from '../../puppet/drawn.ts';
import { heroOf } from '../../puppet/hero/hero.ts';
import type { Pose } from '../../puppet/rig.ts';
import { pictureFiles, sheet } from '../../register.ts';
import { heaven, inThree, land, type Mood, type MoodName, moods, page } from '../backgrounds.ts';
import { tabPictures } from '../home/mainBars.ts';
import { cast } from '../icons.ts';
import { cloud, pavilion, ridge, stars } from '../scenery.ts';
import { blade } from './blade.ts';
import { circleOfSigns, signs } from '../signs.ts';

const { gilt, night } = colours;

// ---- who fights there

const poses = {
  stand: {},
  /** The weapon is raised over the head. */
  strike: { root: [0, 0, .12], hips: [2, 4, .08], chest: [0, 0, .14], head: [0, 0, -.12], armFront: [0, 0, -1.5], foreFront: [0, 0, -.5], weapon: [0, 0, .9],
    armBack: [0, 0, .7], foreBack: [0, 0, .3], footFront: [12, 0, 0], footBack: [-12, 0, .1] },
  /** He waits for it, low on his feet. */
  guard: { hips: [-2, 5, -.05], chest: [0, 0, -.06], armFront: [0, 0, -.9], foreFront: [0, 0, -.2], weapon: [0, 0, .5], armBack: [0, 0, .4], footFront: [11, 0, 0], footBack: [-11, 0, 0] },
} satisfies Record<string, Pose['bones']>;

/** A hero on his feet; with a size below 0 he looks to the left. */
function fighter(id: string, x: number, y: number, size: number, pose: keyof typeof poses = 'stand'): string {
  const figure = heroOf(id);
  const bones = poses[pose];
  const [values] = framesOf(figure.rig, figure.parts.map(({ name, alpha = 1 }) => ({ name, alpha })), { seconds: .1, at: () => ({ bones }) });
  return ellipse(x, y, 88 * Math.abs(size), 16 * Math.abs(size), tone(night, .45)) + at(x, y, drawn(figure, values), `scale(${size} ${Math.abs(size)})`);
}

// ---- the windows

interface Window {
  title: string;
  mood: MoodName;
  seed: number;
  /** Between the mountains and the frame. */
  scene(width: number, height: number): string;
}

/** A stage of stone under the feet of those who fight. */
const stage = (x: number, y: number, width: number, glow: string): string => {
  const id = `stage${Math.round(x + y)}`;
  return round(id, [0, glow, .75], [.6, glow, .2], [1, glow, 0]) + ellipse(x, y + 16, width, width * .24, tone('#0e2630'))
    + ellipse(x, y, width, width * .24, edged('#6d8b88', 'url(#gold)', 3)) + at(x, y, circleOfSigns + circle(0, 0, 338, outline('#ffe0a0', 8, .5)), `scale(${width / 740} ${width / 740 * .24})`)
    + ellipse(x, y, width, width * .24, tone(`url(#${id})`));
};

/** A pole with a flag that has one word. */
const flag = (x: number, y: number, size: number, word: string, silk = 'url(#cinnabar)'): string => at(x, y, line('M0,0 V-128', '#14242c', 5) + line('M-1,0 V-128', '#7d8f8c', 1.2) + circle(0, -131, 4.5, edged('url(#gold)', '#3c230c', 1))
  + path('M3,-122 Q22,-116 46,-123 Q42,-90 48,-50 Q32,-57 24,-47 Q16,-57 3,-54Z', edged(silk, gilt, 1.6)) + brush(word, 25, -76, 28, `text-anchor="middle" ${tone('#ffe9bd')}`), `scale(${size} ${Math.abs(size)})`);

const windows = {
  dfc_bg_003: { title: '斗仙台', mood: 'dusk', seed: 29, scene: () => pavilion(206, 118, .5) + pavilion(574, 112, .55) + cloud(230, 130, 1.2, .8) + cloud(560, 134, 1.2, .8)
    + stage(390, 192, 440, '#ffd98a') + flag(190, 186, 1, '斗') + flag(590, 186, -1, '') + fighter('205010', 328, 192, .84, 'strike') + fighter('105020', 462, 194, -.84, 'guard')
    + circle(398, 94, 46, tone('url(#light)', .9)) + glint(398, 94, 40, '#fffbe2') + glint(420, 72, 14, '#fff3c4') + glint(376, 120, 11, '#fff3c4') },
  /** One stands above all others. */
  dfc_bg_004: { title: '群仙夺魁', mood: 'ember', seed: 14, scene: (width, height) => {
    const step = (x: number, top: number, wide: number) => down(`step${x}`, [0, '#a8643c'], [1, '#2b1620']) + rect(x - wide / 2, top, wide, height - top, 4, edged(`url(#step${x})`, 'url(#gold)', 2.5)) + ellipse(x, top + 2, wide, 12, edged('#e9b56a', '#5c2f0a', 1.5));
    return circle(width / 2, 96, 118, tone('url(#glow)', .9)) + at(width / 2, 96, Array.from({ length: 16 }, (_, index) => at(0, 0, path('M-5,0 L-13,-150 H13 L5,0Z', tone('url(#rays)', index % 2 ? .35 : .6)), `rotate(${index * 22.5})`)).join(''))
      + step(64, 196, 88) + step(width - 56, 204, 88) + step(width / 2, 170, 100)
      + fighter('305030', 64, 198, .52) + fighter('405010', width - 56, 206, -.52) + fighter('205030', width / 2, 172, .64, 'strike') + glint(86, 84, 14, '#fff3c4') + glint(190, 70, 10, '#fff3c4');
  } },
  /** Heaven and earth turn above the peaks. */
  dfc_bg_005: { title: '乾坤大会', mood: 'night', seed: 21, scene: width => at(width / 2, 124, circle(0, 0, 470, tone('url(#glow)', .55)) + circle(0, 0, 290, tone('#0b1a2e', .72)) + circle(0, 0, 290, outline('#ffe3a0', 9, .9)) + circle(0, 0, 205, outline('#ffe3a0', 5, .7)) + signs('#ffe3a0')
      + circle(0, 0, 150, edged('#eef7f2', '#ffe3a0', 6)) + path('M0,-150 A150,150 0 0 1 0,150 A75,75 0 0 1 0,0 A75,75 0 0 0 0,-150Z', tone('#123044')) + circle(0, -75, 22, tone('#123044')) + circle(0, 75, 22, tone('#eef7f2')), 'scale(.33)')
      + cloud(60, 216, .9, .8) + cloud(width - 50, 222, .9, .8) + fighter('405020', 56, 220, .54) + fighter('305010', width - 46, 222, -.54, 'guard') },
  /** Steps lead up to a gate of light. */
  dfc_bg_006: { title: '天道大比', mood: 'dawn', seed: 4, scene: (width, height) => {
    const tread = Array.from({ length: 11 }, (_, index) => {
      const share = (index / 10) ** 1.4;
      const [y, half] = [96 + share * (height - 86), 20 + share * 92];
      return rect(width / 2 - half, y, half * 2, 7 + share * 14, 2, edged('#fbf1d6', '#8a6a6a', 1)) + rect(width / 2 - half, y + 4 + share * 5, half * 2, 4 + share * 10, 1, tone('#8f7f9e', .75));
    }).join('');
    return ellipse(width / 2, 70, 300, 220, tone('url(#light)', .9)) + pavilion(width / 2, 90, .62, { roof: '#3c5f8a', rib: '#ffe3a0', wall: '#b5533c' }, 3) + cloud(70, 112, .8, .95) + cloud(266, 108, .8, .95) + tread
      + cloud(40, 196, .9, .9) + cloud(300, 204, .9, .9) + fighter('204030', width / 2 - 6, 214, .5);
  } },
  /** Who meditates among his swords. */
  dfc_bg_007: { title: '诸天论道', mood: 'night', seed: 47, scene: width => {
    const ring = (from: number, count: number, radius: number, size: number) => Array.from({ length: count }, (_, index) => {
      const turn = from + index * (-2 * from) / (count - 1);
      const angle = turn * Math.PI / 180;
      return blade(width / 2 + Math.sin(angle) * radius, 150 - Math.cos(angle) * radius * .72, size, turn);
    }).join('');
    return round('spirit', [0, '#c9b6ff', .95], [.4, '#8f7af0', .5], [1, '#6a5ae0', 0]) + circle(width / 2, 120, 150, tone('url(#spirit)')) + at(width / 2, 132, circle(0, 0, 300, outline('#e3d9ff', 5, .45)) + circle(0, 0, 240, outline('#e3d9ff', 3, .4)), 'scale(.33)')
      + ring(-98, 9, 80, .58) + stage(width / 2, 216, 210, '#a890ff') + fighter('205020', width / 2, 216, .6);
  } },
  /** A palace far away in the mist, whose gate nobody has opened yet. */
  dfc_bg_008: { title: '神战', mood: 'snow', seed: 9, scene: width => pavilion(width / 2 + 16, 128, .6, { roof: '#4d6f80', rib: '#c7d6dc', wall: '#6d8a99' }) + cloud(40, 136, 1, .9) + cloud(120, 142, 1, .9) },
  /** Three flags, and who fights under them. */
  dfc_bg_009: { title: '群英会', mood: 'autumn', seed: 64, scene: width => [['天', 116, 'url(#cinnabar)'], ['地', 176, '#2f6a62'], ['人', 236, '#6a3f86']].map(([word, x, silk]) => flag(Number(x), 132, .8, `${word}`, `${silk}`)).join('')
    + cloud(60, 138, .9, .7) + cloud(width - 40, 142, .9, .7) + fighter('405010', 128, 148, .4) + fighter('205030', 190, 152, .46, 'strike') + fighter('105020', 254, 148, -.4) },
  /** A mirror remembers each battle. */
  dfc_videos: { title: '录像馆', mood: 'autumn', seed: 33, scene: width => at(width - 64, 92, circle(0, 0, 92, tone('url(#glow)', .9)) + circle(0, 3, 62, tone(night, .5)) + circle(0, 0, 60, edged('#1d4a58', 'url(#gold)', 7)) + circle(0, 0, 52, outline(gilt, 1.4, .6))
      + `<clipPath id="mirror">${circle(0, 0, 51, '')}</clipPath><g clip-path="url(#mirror)">${round('pool', [0, '#bff0ee'], [.6, '#4f9fae'], [1, '#1d4a58']) + circle(0, 0, 54, tone('url(#pool)')) + fighter('305030', -22, 40, .42, 'strike') + fighter('404010', 26, 42, -.42, 'guard')}</g>` + cast('play-button_gold', -21, -21, 42), 'scale(.78)') },
} satisfies Record<string, Window>;

/** At the right edge of who is higher than this lie the prizes. */
const shelf = { height: 200, width: 66 };

/** The land behind each; what is written below lies in the shade. */
function view({ title, mood: name, seed, scene }: Window, width: number, height: number): Picture {
  const { sky, ridges, ...mood }: Mood = moods[name];
  const [far, high, middle] = ridges.map(pair => pair.split(' '));
  const written = (look: string) => brush(title, 20, 47, 40, look);
  return picture(width, height, `<clipPath id="edge">${rect(2, 2, width - 4, height - 4, 20, '')}</clipPath><g clip-path="url(#edge)">`
    + between('sky', 0, height * .8, [0, sky[1]], [.4, sky[2]], [.75, sky[3]], [1, sky[4]]) + rect(0, 0, width, height, 0, tone('url(#sky)')) + (mood.stars ? at(0, 0, stars(seed, 50, 110 * 720 / width), `scale(${width / 720})`) : '')
    + circle(width * .62, 60, 130, tone('url(#mist)', .35))
    + at(width > 400 ? 0 : -140, 0, ridge({ y: 156, rise: 110, rough: .57, seed, colour: far[0], haze: far[1], depth: 70 }) + cloud(330, 118, 1.3, .6)
      + ridge({ y: 196, rise: 90, seed: seed + 37, colour: high[0], haze: high[1], depth: 70, pines: 5 }))
    + between('ground', 176, height, [0, high[1], .2], [.3, middle[0]], [1, middle[0]]) + rect(0, 176, width, height, 0, tone('url(#ground)'))
    + scene(width - (height > shelf.height ? shelf.width : 0), height)
    + between('shade', height - 96, height, [0, '#0c1f28', 0], [.45, '#0c1f28', .66], [1, '#0c1f28', .92]) + rect(0, height - 96, width, 96, 0, tone('url(#shade)')) + '</g>'
    + written(`${edged('#10303a', '#10303a', 8)} opacity=".8"`) + written(tone('#fff3d3'))
    + rect(3, 3, width - 6, height - 6, 19, outline('url(#gold)', 4)) + rect(8, 8, width - 16, height - 16, 15, outline(gilt, 1.2, .4)));
}

const sizes: Record<string, [width: number, height: number]> = { dfc_bg_003: [688, 250], dfc_bg_008: [148, 168], dfc_bg_009: [306, 168], dfc_videos: [214, 168] };
pictureFiles(Object.fromEntries(Object.entries(windows).map(([name, one]) => [`ui/douXianTai/${name}.png`, () => view(one, ...sizes[name] ?? [338, 282])])));

/** The contests between servers, in a list of their own. */
const lines = { kf_zhulu: windows.dfc_bg_005, kf_duanwei: windows.dfc_bg_006, kf_swd: windows.dfc_bg_007, kf_dzr: windows.dfc_bg_009 };
pictureFiles(Object.fromEntries(Object.entries(lines).map(([name, one]) => [`icon/crossFight/${name}.png`, () => view(one, 696, 240)])));

// ---- the valley, and small marks

/** A valley at dusk, with fires on the summits around it. */
function valley(): Picture {
  const mood: Mood = moods.dusk;
  const [far, high, middle, low, shore] = land(mood, 83);
  return page(heaven(mood, 360, 400) + ridge({ ...far, y: 760, rise: 330, rough: .57, depth: 160 }) + cloud(120, 600, 1.7, .8) + cloud(600, 640, 1.7, .8)
    + ridge({ ...high, y: 880, rise: 280, depth: 190, pines: 6, towers: [[110, .8], [610, .8]] }) + cloud(330, 800, 2.2, .8)
    + ridge({ ...middle, y: 1030, rise: 230, depth: 200, pines: 12, towers: [[360, 1]] }) + cloud(90, 990, 2, .7) + cloud(640, 1000, 2.1, .7)
    + ridge({ ...low, y: 1220, rise: 190, rough: .5, depth: 190, pines: 14 }) + cloud(360, 1180, 2.6, .5) + ridge({ ...shore, y: 1430, rise: 120, rough: .5, pines: 9 }));
}

pictureFiles(inThree('ui/douXianTai', valley, { middle: 'dfcBg', up: 'dfcBgUp', down: 'dfcBgDown' }));
tabPictures({ dfc_tab_dfc: 'crossed-swords' });

sheet('douXianTai', {
  /** It is fought between servers. */
  dfc_cross: picture(64, 30, path('M3,2 H61 V28 H3 L10,15Z', edged('url(#cinnabar)', gilt, 1.8)) + brush('跨服', 36, 22, 21, `text-anchor="middle" ${tone('#fff3d3')}`)),
  dfc_lock: picture(30, 32, cast('padlock_silver', 1, 1, 28)),
});
