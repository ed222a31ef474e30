/** Where spirit animals live: the garden and the hall of growth, their tabs, and the pictures of their skills. */
import { at, circle, edged, ellipse, family, line, outline, path, picture, type Picture, rect, symbol, tone } from '../../draw.ts';
import { between, colours, down, round } from '../../palette.ts';
import { animalOf } from '../../puppet/animal/animal.ts';
import { drawn } from '../../puppet/drawn.ts';
import { pictureFiles, sheet } from '../../register.ts';
import { sheetOf } from '../../tables.ts';
import { inThree, page, vista } from '../backgrounds.ts';
import { type Cast, cast, skill } from '../icons.ts';
import { medallion } from '../kit.ts';
import { cottage } from '../home/city/houses.ts';
import { leaves, tree } from '../home/city/islands.ts';
import { tabPictures } from '../home/mainBars.ts';
import { cloud, dice, pine, ridge } from '../scenery.ts';

const { gilt } = colours;
const folder = 'ui/spiritAnimal';

// ---- enclosures

/** An animal on a meadow that floats among clouds. */
const meadow = (id: number, light: string, deep: string): Picture => picture(200, 168,
  round('halo', [0, '#fff6d6', .7], [1, '#fff6d6', 0]) + circle(100, 74, 74, tone('url(#halo)'))
  + down(`soil${id}`, [0, deep], [1, '#3a2a24']) + path('M16,118 Q22,104 100,102 T184,118 Q172,146 134,152 Q106,168 92,154 Q34,148 16,118Z', tone(`url(#soil${id})`))
  + ellipse(100, 116, 172, 32, tone(light)) + line('M26,118 q8,-9 12,0 M60,125 q7,-10 12,0 M128,126 q8,-10 13,0 M160,118 q6,-9 11,0', deep, 2.4)
  + pine(42, 114, .5, deep) + pine(166, 114, .42, deep)
  + at(96, 122, drawn(animalOf(`${id}`)), 'scale(.66)') + cloud(70, 148, .3, .8) + cloud(136, 153, .26, .65));

// ---- the home

/** A cliff from which water falls into the mist. */
const waterfall = between('cliff', 270, 600, [0, '#5d9c93'], [.45, '#7fb3a4'], [1, '#dcebc4']) + path('M250,620 Q286,560 300,470 Q306,400 336,352 Q366,326 402,338 L452,338 Q480,300 530,296 Q590,262 640,290 Q690,280 740,250 V620Z', tone('url(#cliff)'))
  + line('M318,420 q-8,50 -22,90 M340,372 q-6,60 -18,110 M500,330 q10,60 4,120 M560,300 q-6,70 8,130 M622,300 q10,60 2,110 M680,290 q-4,70 8,140 M362,352 q-8,40 -6,90', '#2f6a66', 3, 'opacity=".3"')
  + path('M402,336 H452 Q462,440 468,590 H388 Q396,440 402,336Z', tone('#edfaf5')) + line('M414,340 Q408,460 404,580 M427,340 V580 M440,340 Q446,460 452,580', '#a3d2d4', 2.6, 'opacity=".85"')
  + pine(372, 342, .6, '#2b645f') + pine(484, 312, .7, '#2b645f') + pine(604, 284, .6, '#2b645f') + pine(340, 360, .45, '#2b645f') + cloud(428, 574, 1, .95);

/** Tufts and flowers, larger the nearer they are. */
function flowers(): string {
  const roll = dice(83);
  return Array.from({ length: 190 }, (_, index) => {
    const near = (index / 190) ** 1.3;
    const [x, y, size] = [roll() * 720, 592 + near * 960, .6 + near * 1.5];
    const bloom = ['#fff6d8', '#f7b4bd', '#ffe08a', '#d9c2f4'][index % 4];
    return at(x, y, line('M0,0 l-4,-10 M0,0 l1,-13 M0,0 l6,-9', '#4c8a5c', 2.2, 'opacity=".75"') + (index % 3 ? '' : circle(-4, -12, 3.4, tone(bloom)) + circle(7, -11, 2.8, tone(bloom))), `scale(${size})`);
  }).join('');
}

/** A meadow in the morning, high up between the mountains. */
const pasture = (): Picture => page(between('morning', 0, 620, [0, '#4d9db0'], [.4, '#9fd3cc'], [.75, '#f0ecc4'], [1, '#fdf4d2']) + rect(0, 0, 720, 1560, 0, tone('url(#morning)'))
  + round('sunrise', [0, '#fffdf0', .95], [.4, '#fff3c4', .5], [1, '#fff3c4', 0]) + circle(200, 420, 330, tone('url(#sunrise)')) + cloud(120, 250, 1.3, .9) + cloud(600, 210, 1.2, .85) + cloud(420, 300, .9, .6)
  + ridge({ y: 560, rise: 250, rough: .57, seed: 52, colour: '#93c0b4', haze: '#f0ecc9', depth: 120 }) + waterfall
  + ridge({ y: 610, rise: 130, seed: 88, colour: '#6aa592', haze: '#cfe0b4', depth: 90, pines: 12, towers: [[640, .5]] }) + cloud(140, 556, 1.4, .7) + cloud(620, 560, 1.2, .6)
  + between('lawn', 580, 1560, [0, '#c9e0a0'], [.08, '#a5cd8a'], [.3, '#79b07a'], [1, '#3f7f62']) + path('M0,604 Q180,574 380,590 T720,580 V1560 H0Z', tone('url(#lawn)'))
  + path('M430,590 Q330,640 380,700 Q460,800 240,960 Q120,1100 200,1560 H520 Q420,1160 520,980 Q640,800 480,690 Q420,640 470,590Z', tone('#efe2b4', .5)) + flowers()
  + tree(-12, 650, 1.9, leaves.plum, 11) + tree(716, 622, 1.5, leaves.jade, 4));

/** What stands on the meadow beside its keeper, on each page. */
const place = (body: string): Picture => picture(160, 190, at(80, 176, ellipse(0, 2, 136, 20, tone('#254a44', .3)) + body));
const trunk = '#5d3a22';
const places = {
  overview: cottage(0, 43, { tiles: ['#d9a860', '#8f5a2c'], wall: '#8c4a2c' }),
  book: rect(-42, -16, 84, 18, 4, edged('#6b7f80', '#2f4a50', 2.5)) + path('M-34,-16 V-112 Q-34,-146 0,-146 Q34,-146 34,-112 V-16Z', edged('#8fa5a2', '#2f4a50', 3)) + path('M-26,-20 V-110 Q-26,-137 0,-137 Q26,-137 26,-110 V-20Z', outline('#dfe9dc', 1.6, .6))
    + symbol('paw-print', -20, -124, 40, '#2f4a50') + line('M-16,-70 H16 M-16,-58 H16 M-16,-46 H10 M-16,-34 H14', '#2f4a50', 3, 'opacity=".6"'),
  deploy: line('M-46,0 V-150 M46,0 V-132', trunk, 6) + path('M-43,-146 H6 L-6,-122 6,-98 H-43Z', edged('#b33524', '#5a1611', 2.5)) + symbol('paw-print', -36, -138, 32, '#ffe9b0') + path('M43,-128 H0 L10,-110 0,-92 H43Z', edged('#2d5f9e', '#122d52', 2.5))
    + cast('djembe_wood', -34, -70, 72),
  garden: line('M-66,0 V-70 M66,0 V-70 M-22,0 V-88 M22,0 V-88', trunk, 8) + line('M-66,-52 H-22 M-66,-24 H-22 M22,-52 H66 M22,-24 H66', '#b98550', 7) + path('M-44,-84 Q0,-128 44,-84 L36,-78 Q0,-106 -36,-78Z', edged('#8f5a2c', trunk, 2.5)) + symbol('paw-print', -12, -82, 24, '#ffe9b0')
    + cast('high-grass_jade', -66, -34, 40) + cast('high-grass_jade', 28, -34, 40),
};

// ---- its inhabitants

/** All of it, for cards; the glade behind it stays. */
function whole(id: string): Picture {
  const figure = animalOf(id);
  const [, height] = figure.rig.find(joint => joint.name === 'body')!.rest;
  return picture(140, 140, ellipse(72, 128, 90, 14, tone('#1c4438', .35)) + at(70, 128, drawn(figure), `scale(${Math.min(.72, 26 / -height)})`));
}
const glade = picture(136, 140, '<clipPath id="glade"><rect width="136" height="140" rx="12"/></clipPath><g clip-path="url(#glade)">' + down('air', [0, '#8fc9c4'], [.55, '#f3efc8']) + rect(0, 0, 136, 140, 0, tone('url(#air)')) + circle(96, 40, 52, tone('url(#light)', .8))
  + path('M0,92 Q24,58 44,78 Q66,44 92,76 Q112,62 136,86 V140 H0Z', tone('#8dbfae')) + down('grass2', [0, '#b9d992'], [1, '#6fa874']) + path('M0,104 Q68,90 136,102 V140 H0Z', tone('url(#grass2)')) + '</g>' + rect(1, 1, 134, 138, 11, outline('#fff8dc', 2, .7)));

const animals = Object.keys(sheetOf('spirit_animal_data', 'spiritAnimalAwakeData'));
pictureFiles(Object.fromEntries(animals.map(id => [`icon/item/animal_${id}.png`, () => whole(id)])));

pictureFiles({
  ...inThree(folder, pasture, { up: 'hsyBgUp', middle: 'hsyBg', down: 'hsyBgDown' }),
  ...inThree(folder, () => vista('dusk', 23), { up: 'lssjBgUp', middle: 'lssjBg', down: 'lssjBgDown' }),
  [`${folder}/hsy_icon_lingshou.png`]: () => meadow(13020040, '#9fd486', '#3f7f56'),
  [`${folder}/hsy_icon_xuanshou.png`]: () => meadow(13020010, '#e8c27c', '#94643a'),
  [`${folder}/hsy_icon_xianshou.png`]: () => meadow(13020030, '#a9d6e6', '#3f7190'),
  [`${folder}/hsy_icon_mijing.png`]: () => meadow(13020050, '#c8a9ea', '#6a4596'),
});

// ---- marks and buttons

const button = (fill: string, shape: string): Picture => medallion(fill, symbol(shape, 18, 17, 48, 'url(#snow)'));
const teal = '#2f5a63';

/** The land of an enclosure, in its own light. */
const land = (key: string, [high, low, far, near]: string[]): Picture => picture(340, 232, `<clipPath id="${key}">${rect(3, 3, 334, 226, 18, '')}</clipPath><g clip-path="url(#${key})">` + down(`${key}Air`, [0, high], [1, low]) + rect(0, 0, 340, 232, 0, tone(`url(#${key}Air)`))
  + circle(104, 118, 120, tone('url(#light)', .45)) + path('M0,150 Q40,88 78,122 Q120,66 168,118 Q214,84 250,124 Q296,92 340,134 V232 H0Z', tone(far)) + cloud(60, 150, .8, .5) + cloud(290, 158, .7, .45)
  + path('M0,196 Q70,166 160,186 T340,178 V232 H0Z', tone(near)) + pine(286, 184, .62, near) + pine(316, 184, .46, near) + pine(22, 192, .5, near) + cloud(150, 222, 1.1, .4)
  + down(`${key}Dusk`, [0, '#0c1a20', .55], [.3, '#0c1a20', 0]) + rect(0, 0, 340, 90, 0, tone(`url(#${key}Dusk)`)) + '</g>' + rect(2.5, 2.5, 335, 227, 18, outline('url(#gold)', 3.5)) + rect(7.5, 7.5, 325, 217, 14, outline(gilt, 1.2, .4)));

/** Goods in a round cell; around it the time runs. */
const food = (name: Cast): Picture => picture(64, 64, circle(32, 32, 24, tone('#10242c', .85)) + cast(name, 13, 12, 38));

/** A place in the line of animals: paper with a meadow, and tracks of who has gone over it. */
const run = picture(548, 128, '<clipPath id="run"><rect x="2" y="2" width="544" height="124" rx="13"/></clipPath>' + down('runPaper', [0, '#fffdf6'], [1, '#f6edd2'])
  + `<g clip-path="url(#run)">${rect(0, 0, 548, 128, 0, tone('url(#runPaper)'))}${
    path('M120,128 Q210,84 300,104 Q390,66 470,92 Q520,78 548,86 V128Z', tone('#8fbf8c', .3))}${path('M190,128 Q300,100 390,116 Q480,94 548,108 V128Z', tone('#5f9d7c', .3))}${
    [[262, 78, 62], [304, 44, 78], [346, 66, 66], [388, 30, 80], [436, 24, 86], [482, 30, 96]].map(([x, y, turn]) =>
      at(x, y, symbol('paw', -15, -15, 30, '#7f9a64', 'opacity=".34"'), `rotate(${turn})`)).join('')}</g>`
  + rect(1.5, 1.5, 545, 125, 13, outline('#d5b980', 2.5)), [400, 40, 2, 4]);

/** Where an animal's skill will be. */
const noSkill = picture(96, 96, rect(2, 2, 92, 92, 13, edged('#efe2c0', '#d0b684', 2.5)) + symbol('magic-swirl', 18, 18, 60, '#9b8457', 'opacity=".45"'));

sheet('spiritAnimal', {
  ls_run: run, ls_skill_none: noSkill,
  ls_help: button(teal, 'help'), ls_attributes: button(teal, 'upgrade'), ls_resolve: button('#9a6226', 'fire-bowl'), ls_exchange: button('#9a6226', 'card-exchange'),
  ls_recruit: button('#b5432f', 'ringing-bell'), ls_levels: button(teal, 'wooden-fence'), ls_reward: button('#9a6226', 'open-chest'), ls_pass: button('#8e2f55', 'scroll-unfurled'),
  ...family('ls_place_', places, place), ls_glade: glade,
  /** Over an animal that isn't there yet, and over one that can be woken. */
  ls_asleep: picture(60, 60, rect(0, 0, 60, 60, 14, tone('#122c4c', .56)) + rect(4, 4, 52, 52, 10, outline('#b9cdec', 1.5, .35)), [20, 20, 20, 20]),
  ls_ready: picture(60, 60, rect(3, 3, 54, 54, 13, outline('#ffe9a0', 6, .5)) + rect(3, 3, 54, 54, 13, outline('#ffc93c', 3)), [20, 20, 20, 20]),
  ls_deployed: picture(64, 30, rect(1, 1, 62, 28, 8, `fill="#a93322" stroke="url(#gold)" stroke-width="2"`)),
  /** Before lines about its skill; from one value to the next; and what has risen. */
  ls_skill: picture(66, 28, rect(1, 1, 64, 26, 8, `fill="#2f5a63" stroke="url(#gold)" stroke-width="2"`)
    + `<text x="33" y="20" font-size="17" font-weight="bold" text-anchor="middle" fill="#fff3d3">技能</text>`),
  ls_arrow: picture(26, 22, path('M2,7 H13 V1 L25,11 L13,21 V15 H2Z', tone('url(#gold)'))),
  ls_rise: picture(22, 26, path('M11,1 L21,13 H15 V25 H7 V13 H1Z', tone('url(#jade)'))),
  hsy_bg_01: land('valley', ['#2f6f6c', '#a9d6b4', '#4f9582', '#2c6a58']), hsy_bg_02: land('steppe', ['#7a4a3a', '#f0c384', '#b07a4c', '#6f4630']), hsy_bg_03: land('heights', ['#2a4a78', '#b4d4e4', '#5f8fb4', '#33587e']),
  hsy_icon_cailiao01: food('high-grass_jade'), hsy_icon_cailiao02: food('berries-bowl_violet'), hsy_icon_cailiao03: food('droplets_azure'),
  hsy_track: picture(64, 64, circle(32, 32, 28, outline('#0c1a20', 6, .8))),
  hsy_ring: picture(64, 64, circle(32, 32, 28, outline('#8ff0c4', 6))),
});

/** The garden shares the mountain's. */
tabPictures({
  ls_tab_lszl: 'fox', ls_tab_lstj: 'open-book', ls_tab_lssz: 'paw-print', ls_tab_lssj: 'plant-seed', ls_tab_lssx: 'falling-star',
});

const skills: Record<string, Cast> = {
  13020010: 'claw-slashes_cinnabar', 13020020: 'tied-scroll_jade', 13020030: 'feathered-wing_silver', 13020040: 'mushroom-gills_rose',
  13020050: 'big-wave_azure', 13020060: 'pestle-mortar_wood', 13020070: 'flame-claws_gold', 13020080: 'moon-claws_violet',
};

/** What an animal does in battle, by its id; none for others. */
export const animalSkill = (id: string): Picture | undefined => skills[id] && skill(skills[id]);
