/** The trial without end: a stair of stone up into the night, past the gates of the four factions. */
import { at, brush, circle, edged, outline, path, picture, type Picture, rect, tone } from '../../draw.ts';
import { colours, down } from '../../palette.ts';
import { pictureFiles, sheet } from '../../register.ts';
import { heaven, inThree, land, moods, page } from '../backgrounds.ts';
import { type Cast, cast, icon } from '../icons.ts';
import { medallion } from '../kit.ts';
import { tabPictures } from '../home/mainBars.ts';
import { seal } from '../goals/passes.ts';
import { cloud, ridge } from '../scenery.ts';
import { silk } from '../words.ts';

const { gilt, night } = colours;

/** Each faction has its colour and its sign. */
const factions: [colour: string, sign: string][] = [['#8c3450', '魔'], ['#2d6fa0', '仙'], ['#b0602a', '逆'], ['#4c7d4a', '异']];

const stone = edged('#2f4a5a', '#0c1c28', 3);

/** Two pillars under a roof, and a banner between them. */
const gate = (x: number, y: number, size: number, [colour, sign]: [string, string]): string => at(x, y, rect(-96, -150, 24, 152, 3, stone) + rect(72, -150, 24, 152, 3, stone)
  + rect(-112, -8, 56, 14, 3, stone) + rect(56, -8, 56, 14, 3, stone)
  + path('M-140,-150 Q-80,-168 -70,-196 H70 Q80,-168 140,-150 Q70,-158 0,-158 Q-70,-158 -140,-150Z', edged('#1c3a4a', gilt, 3))
  + rect(-40, -154, 80, 84, 3, edged(colour, gilt, 3)) + path('M-40,-72 L0,-48 40,-72Z', edged(colour, gilt, 3))
  + brush(sign, 0, -92, 54, `text-anchor="middle" ${tone('#ffefc4')}`)
  + circle(-84, -120, 26, tone('url(#glow)')) + circle(84, -120, 26, tone('url(#glow)')) + circle(-84, -120, 6, tone('#ffe7b0')) + circle(84, -120, 6, tone('#ffe7b0')), `scale(${size})`);

/** Steps that grow wider towards who looks at them. */
function steps(from: number, to: number): string {
  const count = 34;
  const edge = (step: number) => (step / count) ** 1.6;
  return Array.from({ length: count }, (_, step) => {
    const [top, low] = [edge(step), edge(step + 1)].map(part => from + (to - from) * part);
    const half = 34 + 215 * edge(step);
    return rect(360 - half, top, half * 2, low - top, 0, edged('#2c4a5d', '#132b3b', 1.5)) + rect(360 - half, top, half * 2, (low - top) * .3, 0, tone('#5d8094'));
  }).join('');
}

function pass(): Picture {
  const mood = moods.night;
  const [far, high, middle, low, shore] = land(mood, 57);
  return page(heaven(mood, 360, 300)
    + ridge({ ...far, y: 690, rise: 330, rough: .57, depth: 160 }) + cloud(150, 520, 1.7, .55)
    + ridge({ ...high, y: 780, rise: 250, depth: 200, pines: 6 }) + cloud(590, 650, 1.8, .6)
    + ridge({ ...middle, y: 900, rise: 190, rough: .5, depth: 220, pines: 12 }) + cloud(250, 800, 2, .5)
    + down('pass', [0, '#1d4258'], [1, '#0a1f2e']) + path('M0,960 Q230,880 325,560 H395 Q490,880 720,960 V1560 H0Z', tone('url(#pass)'))
    + steps(570, 1420) + gate(360, 585, .34, factions[3]) + gate(360, 660, .46, factions[2]) + gate(360, 758, .62, factions[1])
    + cloud(80, 1010, 2, .4) + cloud(650, 1040, 2, .4) + gate(360, 890, .85, factions[0])
    + ridge({ ...low, y: 1480, rise: 60, rough: .5, depth: 100, pines: 8 }) + cloud(120, 1400, 2.4, .3) + ridge({ ...shore, y: 1540, rise: 50, rough: .5 }));
}

/** What buffs do. */
const buffs: Cast[] = [
  'sword-clash_cinnabar', 'heart-plus_rose', 'rock_gold', 'bullseye_cinnabar', 'hammer-drop_gold', 'wingfoot_azure', 'sharp-smile_silver', 'shield_jade', 'sprout_jade',
  'burning-embers_gold', 'terror_violet', 'shield-bash_silver',
];

const button = (colour: string, symbol: Cast) => medallion(colour, cast(symbol, 17, 15, 50));

pictureFiles({
  ...inThree('ui/endlesstrial', pass, { middle: 'swzmBg', up: 'swzmBgUp', down: 'swzmBgDown' }),
  ...inThree('ui/zhanling', pass, { middle: 'zhanLing_2', up: 'zhanLing_2Up', down: 'zhanLing_2Down' }),
  'ui/zhanling/zl_title_2_1.png': () => silk('守关之证'), 'ui/zhanling/zl_icon_2_1.png': () => seal('守关之证'),
  ...Object.fromEntries(buffs.map((name, place) => [`icon/buff/${31001 + place}.png`, () => icon(name, 104)])),
});
tabPictures({ swsp_tab_swsp: 'guarded-tower', army_trial: 'guarded-tower', swzl_tab: 'medal' });

/** Where the strongest stand. */
const crown = (sign: string, ground: string): Picture => picture(64, 64, circle(32, 32, 27, edged(ground, 'url(#gold)', 4)) + circle(32, 32, 21, outline('#fff3d3', 1.5, .5))
  + brush(sign, 32, 45, 36, `text-anchor="middle" ${tone('#fff6dc')}`));

sheet('endlesstrial', {
  et_rank0: crown('壹', '#b0602a'), et_rank1: crown('贰', '#5b7890'), et_rank2: crown('叁', '#7a5236'),
  et_card: picture(200, 300, rect(4, 4, 192, 292, 16, edged('#f6ead0', 'url(#gold)', 5)) + rect(14, 14, 172, 272, 10, outline('#b98a4a', 1.5, .6)), [30, 30, 140, 240]),
  et_help: button('#2b7a86', 'team-upgrade_gold'), et_pass: button('#9a6226', 'medal_gold'), et_rules: button('#2f5a63', 'scroll-unfurled_gold'),
  et_box: icon('open-treasure-chest_gold', 84),
  et_stage: picture(360, 84, path('M10,42 L44,8 H316 L350,42 L316,76 H44Z', edged(`${night}`, 'url(#gold)', 4)) + path('M24,42 L50,17 H310 L336,42 L310,67 H50Z', outline(gilt, 1.4, .5))),
});
