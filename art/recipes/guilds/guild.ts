/** Guilds: a mountain with a house for each thing that members do together, the guilds' flags, and the seals of their posts. */
import { at, brush, circle, edged, ellipse, family, glint, line, outline, path, picture, type Picture, rect, tone } from '../../draw.ts';
import { colours, down, round } from '../../palette.ts';
import { pictureFiles, sheet } from '../../register.ts';
import { heaven, inThree, land, type Mood, page } from '../backgrounds.ts';
import { cottage, mansion, type Paint, plinth, tower } from '../home/city/houses.ts';
import { fall, island, leaves, tree } from '../home/city/islands.ts';
import { lampPost, pole, stall, sword } from '../home/city/yards.ts';
import { type Cast, cast } from '../icons.ts';
import { medallion } from '../kit.ts';
import { bamboo } from '../land/plants.ts';
import { tabPictures } from '../home/mainBars.ts';
import { cloud, ridge } from '../scenery.ts';

const { gilt, night } = colours;

// ---- the mountain, in the first light

const mood: Mood = { light: '#fffbe4', sky: ['#173a55', '#3a7186', '#8db9ae', '#e9d5a6', '#ffe9c2'],
  ridges: ['#9dbcb4 #f7e4bd', '#74a39f #e6dbb8', '#4d8586 #c4cda9', '#2f656a #96b298', '#174450 #123743'] };

const mountain = (): Picture => {
  const [far, high, middle, low, shore] = land(mood, 23);
  return page(heaven(mood, 548, 330)
    + ridge({ ...far, y: 760, rise: 380, rough: .57, depth: 160 }) + cloud(140, 500, 1.8, .8)
    + ridge({ ...high, y: 900, rise: 330, depth: 200, pines: 6, towers: [[96, .7]] }) + cloud(600, 690, 2, .85) + cloud(90, 790, 1.9, .8)
    + ridge({ ...middle, y: 1080, rise: 270, rough: .53, depth: 220, pines: 10, towers: [[640, .85]] }) + cloud(360, 960, 2.6, .85) + cloud(660, 1050, 1.8, .7)
    + ridge({ ...low, y: 1290, rise: 210, rough: .5, depth: 200, pines: 14 }) + cloud(140, 1210, 2.5, .75) + cloud(610, 1280, 2.2, .7)
    + ridge({ ...shore, y: 1470, rise: 120, rough: .5, pines: 10 }) + cloud(330, 1420, 2.6, .4));
};

pictureFiles(inThree('ui/guild', mountain, { middle: 'guild_main_bg', up: 'guildBgUp', down: 'guildBgDown' }));
tabPictures({ zm_tab_zmdt: 'pagoda' });

// ---- its houses

const dusk: Paint = { tiles: ['#6d8fc4', '#2b4274'], wall: '#a33a28' };
const amber: Paint = { tiles: ['#d98a4a', '#8f4526'], wall: '#a33a28' };
const jade: Paint = { tiles: ['#5aa58b', '#24604f'], wall: '#8c4a2c' };
const slate: Paint = { tiles: ['#6c9ca6', '#274c5b'], wall: '#a33a28' };
const plum: Paint = { tiles: ['#a276b4', '#553468'], wall: '#93384a' };

const banner = (x: number, colour: string) => at(x, 0, pole(0) + path('M3,-110 H27 V-50 L15,-60 3,-50Z', edged(colour, gilt, 1.8)));

/** Smoke rises from it for those who came before. */
const censer = at(0, 22, ellipse(0, -50, 26, 74, tone('url(#mist)', .5)) + path('M-16,-20 H16 L12,-4 H-12Z', edged('url(#goldStuff)', '#3a1d0a', 2))
  + line('M-10,-3 L-13,6 M10,-3 L13,6 M0,-3 V6', '#3a1d0a', 4) + line('M-5,-22 V-36 M0,-22 V-40 M5,-22 V-36', '#a33a28', 2) + circle(0, -41, 2.4, tone('#ffd45e')));

/** A gate of stone that leads somewhere else. */
const portal = round('deep', [0, '#f6e6ff'], [.35, '#b98cf0'], [1, '#3a1b63']) + circle(0, -54, 96, tone('url(#glow)', .55))
  + path('M-70,6 L-62,-78 -44,-112 0,-128 44,-112 62,-78 70,6Z', edged('#6f8b8b', '#1d3a44', 3)) + path('M-62,-78 L-44,-112 0,-128 0,-112 -38,-96 -50,-60Z', tone('#b5c8be', .75))
  + path('M-40,4 V-58 Q-40,-96 0,-98 Q40,-96 40,-58 V4Z', edged('url(#deep)', gilt, 3.5)) + line('M-20,-40 Q0,-74 20,-46 Q18,-18 -6,-28 Q-14,-44 4,-46', '#fff3ff', 3, 'opacity=".8"')
  + glint(-18, -74, 8, '#ffffff') + glint(22, -24, 7, '#ffffff');

/** A drum that calls everybody. */
const drum = at(0, 12, line('M-30,2 L-22,-26 M30,2 L22,-26', '#3d2018', 6) + ellipse(0, -44, 78, 80, edged('#b33524', '#3d1410', 3)) + ellipse(0, -44, 60, 62, edged('#fdf1d6', gilt, 3))
  + cast('yin-yang_ink', -18, -62, 36));

/** The sea of mist from which a great demon looks. */
const demon = circle(0, -66, 130, tone('url(#glow)', .5)) + path('M-78,6 L-66,-52 -34,-88 -14,-70 12,-102 40,-80 70,-40 80,6Z', edged('#5a3a4e', '#20101f', 3))
  + cast('spiked-dragon-head_cinnabar', -48, -118, 96);

const houses: Record<string, string> = {
  hall: island(21) + tree(-100, 4, .8, leaves.maple) + tree(100, 4, .8, leaves.maple, 4) + mansion(80, dusk) + banner(-96, '#b33524') + banner(76, '#b33524'),
  worship: island(8) + tree(96, 2, .84, leaves.ginkgo) + tree(-98, 2, .8, leaves.ginkgo, 5) + mansion(66, plum) + censer,
  skill: island(5) + fall(84, 18, 80) + tree(-86, 4, .9, leaves.jade) + tower(slate) + lampPost(78, 12),
  help: island(12) + at(-88, 4, bamboo(4), 'scale(.62)') + cottage(0, 46, jade) + stall(78, '#2f8a73') + lampPost(-52, 14),
  active: island(17) + tree(-98, 2, .8, leaves.plum) + cottage(-44, 38, amber) + at(58, 6, drum) + banner(92, '#2d5f9e'),
  dungeon: island(3) + tree(96, 4, .8, leaves.jade, 3) + tree(-100, 4, .66, leaves.jade) + portal,
  shop: island(9) + tree(100, 0, .8, leaves.plum, 5) + cottage(0, 44, amber) + stall(-82, '#c8503c') + stall(76, '#7a4a9a'),
  boss: island(14) + demon,
  war: island(6) + plinth(84, 40) + banner(-98, '#b33524') + banner(70, '#2d5f9e') + sword(0) + at(-46, 6, sword(0), 'scale(.7) rotate(-10)') + at(48, 6, sword(0), 'scale(.7) rotate(24)'),
};

const house = (drawing: string) => picture(300, 370, at(150, 225, drawing));

/** A round button. */
const mark = (colour: string, symbol: Cast) => medallion(colour, cast(symbol, 17, 15, 50));

sheet('guild', {
  ...family('guild_house_', houses, house),
  guild_mail: mark('#2d5f9e', 'envelope_gold'),
  guild_edit: picture(56, 56, circle(28, 29, 25, tone(night, .4)) + circle(28, 28, 25, edged('url(#jade)', 'url(#gold)', 3)) + cast('quill-ink_gold', 11, 10, 34)),
  guild_act: picture(64, 64, circle(32, 33, 29, tone(night, .4)) + circle(32, 32, 29, edged('url(#lacquer)', 'url(#gold)', 3)) + cast('cog_gold', 13, 13, 38)),
  guild_nobody: picture(160, 130, `<g opacity=".55">${cast('pagoda_ink', 25, 5, 110)}</g>`),
});

// ---- flags and posts

const cloths: Record<string, [light: string, deep: string]> = {
  1: ['#d9573c', '#8a2418'], 2: ['#3f9c84', '#185548'], 3: ['#4f86c9', '#1f4275'], 4: ['#9c62b8', '#4d2466'], 5: ['#dc9a3c', '#8a4d14'], 6: ['#55686f', '#1d2f38'],
};

/** Two words fit below each other; lists show it at half the size. */
const flag = ([light, deep]: [string, string]) => picture(192, 256, at(0, 0, line('M6,4 H90', '#3d2018', 7) + line('M6,3 H90', '#b98550', 3) + circle(6, 4, 5, tone(gilt)) + circle(90, 4, 5, tone(gilt))
  + down(`cloth${light.slice(1)}`, [0, light], [1, deep]) + path('M14,8 H82 V108 L48,124 14,108Z', edged(`url(#cloth${light.slice(1)})`, 'url(#gold)', 3.5)) + path('M20,14 H76 V104 L48,117 20,104Z', outline(gilt, 1.4, .6))
  + path('M16,10 H34 V114 L16,106Z', tone('#fff', .1)), 'scale(2)'));

const seals: Record<string, [word: string, fill: string, rim: string]> = {
  chengyuan: ['团员', '#5b7f86', '#dbe7e2'], zhanglao: ['长老', 'url(#jade)', 'url(#gold)'], futuanzhang: ['副掌门', '#6a3f9c', 'url(#gold)'], juntuanzhang: ['掌门', 'url(#cinnabar)', 'url(#gold)'],
};

const seal = ([word, fill, rim]: [string, string, string]) => picture(92, 36, rect(1.5, 3, 89, 32, 9, tone(night, .35)) + rect(1.5, 1.5, 89, 32, 9, edged(fill, rim, 2.5))
  + brush(word, 46, 26, 25, 'text-anchor="middle" fill="#fff6dc"'));

sheet('guild3', { ...family('qizhi', cloths, flag), ...family('', seals, seal) });
