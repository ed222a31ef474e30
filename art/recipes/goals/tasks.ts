/** What there is to do: the court of the school on a clear morning, the summit for what was reached, and boxes for the day's work. */
import { at, brush, circle, edged, ellipse, glint, line, outline, path, picture, type Picture, rect, tone } from '../../draw.ts';
import { between, colours, down, round } from '../../palette.ts';
import { pictureFiles, sheet } from '../../register.ts';
import { cut, page, type Part } from '../backgrounds.ts';
import { mansion, tower } from '../home/city/houses.ts';
import { island, leaves, tree } from '../home/city/islands.ts';
import { type Cast, cast } from '../icons.ts';
import { bamboo, bush } from '../land/plants.ts';
import { stoneLamp } from '../entrance/loginLandscape.ts';
import { tabPictures } from '../home/mainBars.ts';
import { cloud, moon, ridge, stars } from '../scenery.ts';
import { silk } from '../words.ts';

const { bronze, gilt, night } = colours;

// ---- the court on a clear morning

const slate = { tiles: ['#5f8f97', '#27505c'], wall: '#a8402e' } satisfies Parameters<typeof mansion>[1];

const joints = Array.from({ length: 13 }, (_, place) => `M${360 + (place - 6) * 34},1236 L${360 + (place - 6) * 150},1560`).join('');
const rows = [1262, 1300, 1354, 1430].map(y => `M0,${y} H720`).join('');

const morning = page(between('clear', 0, 980, [0, '#3d8aa6'], [.3, '#7fbcc4'], [.6, '#cfe3cf'], [.85, '#fbe9bd'], [1, '#ffe2ae']) + rect(0, 0, 720, 1560, 0, tone('url(#clear)'))
  + moon(560, 420, 54, '#fffbe6')
  + ridge({ y: 880, rise: 330, rough: .56, seed: 42, colour: '#8fc0bd', haze: '#f4ecc8', depth: 150 }) + cloud(150, 640, 1.8, .9) + cloud(600, 590, 1.5, .8)
  + ridge({ y: 980, rise: 280, rough: .54, seed: 160, colour: '#5fa09a', haze: '#dfe8c4', depth: 180, pines: 6, towers: [[92, .7]] }) + cloud(560, 800, 2.2, .85)
  + ridge({ y: 1090, rise: 210, rough: .52, seed: 77, colour: '#3b7d74', haze: '#b9d4a8', depth: 170, pines: 14 }) + cloud(200, 990, 2.4, .8)
  + ridge({ y: 1240, rise: 130, rough: .5, seed: 210, colour: '#2f6a5e', haze: '#9cc48e', depth: 120, pines: 12 }) + cloud(560, 1130, 2.2, .55)
  + between('floor', 1230, 1560, [0, '#d9dcb4'], [.25, '#a9c09c'], [1, '#3d7468']) + path('M0,1244 Q360,1216 720,1244 V1560 H0Z', tone('url(#floor)'))
  + line(joints + rows, '#3f6a5e', 2, 'opacity=".28"')
  + at(360, 1240, mansion(110, slate), 'scale(2)')
  + at(96, 1262, tree(0, 0, 1.9, leaves.ginkgo, 5)) + at(640, 1266, tree(0, 0, 2, leaves.plum, 8))
  + at(30, 1300, bamboo(4), 'scale(1.1)') + at(690, 1310, bush(5, leaves.jade), 'scale(1.6)')
  + [196, 524].map(x => at(x, 1306, stoneLamp, 'scale(.9)')).join(''));

// ---- the summit

const vermilion = { tiles: ['#e0a45a', '#8a4a24'], wall: '#b03a2a' } satisfies Parameters<typeof tower>[0];

const summit = page(between('late', 0, 1100, [0, '#1c2a52'], [.3, '#51588e'], [.55, '#b98496'], [.78, '#f5bd8a'], [1, '#ffe6b4']) + rect(0, 0, 720, 1560, 0, tone('url(#late)'))
  + stars(8, 90, 420) + moon(360, 1010, 150, '#fff2c8')
  + ridge({ y: 980, rise: 300, rough: .57, seed: 133, colour: '#8d7f9f', haze: '#f7cfa6', depth: 170 }) + cloud(120, 800, 2, .8) + cloud(620, 760, 2, .8)
  + ridge({ y: 1110, rise: 210, rough: .54, seed: 91, colour: '#6a5f88', haze: '#e8b39a', depth: 160, pines: 8 }) + cloud(90, 1040, 2.2, .75) + cloud(660, 1060, 2.2, .7)
  + at(360, 1200, island(3) + at(0, 0, tower(vermilion), 'scale(.95)') + tree(-92, 8, .9, leaves.maple, 3) + tree(96, 10, .8, leaves.maple, 6), 'scale(1.35)')
  + cloud(90, 1300, 2.6, .9) + cloud(640, 1296, 2.6, .85) + cloud(360, 1336, 2.8, .8)
  + ridge({ y: 1500, rise: 120, rough: .5, seed: 58, colour: '#4a4a78', haze: '#232850', pines: 12 }) + cloud(200, 1420, 2.8, .45));

const inThree = (middle: string, whole: Picture) => Object.fromEntries(
  ([['', 'middle'], ['Up', 'up'], ['Down', 'down']] satisfies [string, Part][]).map(([ending, part]) => [`icon/task/${middle}${ending}.jpg`, () => cut(whole, part)]));

pictureFiles({ ...inThree('rwcj-rcrwBg', morning), ...inThree('rwcjBg', summit) });
tabPictures({ rwcj_tab_rw: 'scroll-quill', rwcj_tab_cj: 'trophy-cup' });

// ---- what stands before them

/** The day's activity lies in a disc of jade. */
const medal = picture(132, 132, round('disc', [0, '#5fae9a'], [.6, '#2b7464'], [1, '#164a42'])
  + circle(66, 70, 60, tone(night, .45)) + circle(66, 66, 60, edged('url(#disc)', 'url(#gold)', 5)) + circle(66, 66, 52, outline(gilt, 1.5, .6))
  + Array.from({ length: 24 }, (_, index) => at(66, 66, line('M0,-56 V-53', gilt, 2.4), `rotate(${index * 15})`)).join(''));

const chest = (mark: Cast, light = ''): Picture => picture(96, 92, light + ellipse(48, 82, 76, 13, tone(night, .5)) + cast(mark, 8, 2, 80));
const shining = circle(48, 46, 46, tone('url(#light)', .95)) + glint(14, 18, 12, '#fffbe2') + glint(84, 26, 9, '#fffbe2');

/** A task on paper: one whose reward waits is lit, one that is done has faded. */
const card = (id: string, light: string, deep: string, rim: string, inner: string): Picture => picture(80, 80, down(id, [0, light], [1, deep])
  + rect(2, 4, 76, 75, 14, tone(night, .35)) + rect(2, 2, 76, 74, 14, edged(`url(#${id})`, rim, 3)) + rect(7, 7, 66, 64, 10, outline(inner, 1.4, .8)), [24, 24, 32, 32]);

const done = picture(116, 66, at(58, 33, rect(-52, -25, 104, 50, 8, 'fill="#fff8e6" fill-opacity=".9" stroke="#a3301f" stroke-width="4"')
  + rect(-45, -18, 90, 36, 4, outline('#a3301f', 1.4, .75)) + brush('已领取', 0, 11, 31, 'text-anchor="middle" fill="#a3301f"'), 'rotate(-8) scale(.92)'));

/** Below the boxes: what is in the next one. */
const strip = picture(60, 60, rect(0, 0, 60, 60, 12, tone(night, .55)) + rect(.75, .75, 58.5, 58.5, 11, outline(bronze, 1.2, .55)), [16, 16, 28, 28]);

sheet('tasks', {
  task_title: silk('每日任务'), acv_title: silk('修行成就'), task_medal: medal, task_strip: strip, task_done: done,
  rwcj_icon_001: chest('chest_wood'), rwcj_icon_002: chest('open-treasure-chest_gold', shining), rwcj_icon_003: chest('open-treasure-chest_silver'),
  task_box0: chest('chest_wood'), task_box1: chest('chest_silver'), task_box2: chest('chest_jade'), task_box3: chest('chest_gold'),
  task_card: card('plainCard', '#fffaf0', '#f0e0bb', 'url(#gold)', '#d9b878'),
  task_card_due: card('dueCard', '#fff6cf', '#ffd98a', 'url(#gold)', '#e08a3c'),
  task_card_done: card('doneCard', '#e6e2d2', '#c9c6b4', bronze, '#b5b09c'),
});
