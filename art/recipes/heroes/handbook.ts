/** The handbook of heroes: the names of qualities over its rows, and the sheet that tells what all entries give. */
import { at, brush, circle, edged, line, outline, path, picture, type Picture, rect, symbol, tone } from '../../draw.ts';
import { colours, down, qualities } from '../../palette.ts';
import { pictureFiles, sheet } from '../../register.ts';
import { paper } from '../kit.ts';
import { plaque } from '../contests/rankings.ts';
import { ridge } from '../scenery.ts';

const { gilt, night } = colours;

/** By the picture's name: the words, and the quality whose colour they have. */
const grades: Record<string, [words: string, quality: number]> = {
  ling: ['凡 品', 1], xuan: ['良 品', 2], xian: ['优 品', 3], shen: ['极 品', 4], sheng: ['圣 品', 5],
};

/** On a strip of silk, between two threads of gold. */
const grade = ([words, quality]: [string, number]): Picture => picture(420, 52,
  down('silk', [0, qualities[quality][0], .95], [1, night, .9])
  + path('M130,4 H290 L306,26 290,48 H130 L114,26Z', edged('url(#silk)', 'url(#gold)', 2))
  + line('M8,26 H106 M314,26 H412', gilt, 1.5, 'opacity=".55"') + path('M106,26 l-6,-5 -6,5 6,5Z M326,26 l-6,-5 -6,5 6,5Z', tone(gilt))
  + brush(words, 210, 37, 32, `text-anchor="middle" ${edged(qualities[quality][2], night, 3)} paint-order="stroke"`));

/** A small window with an open book. */
const gains = picture(520, 380, paper(520, 380)
  + symbol('open-book', 236, 20, 48, '#a93322') + brush('图鉴加成', 260, 114, 42, `text-anchor="middle" ${tone('#5d3217')}`)
  + rect(120, 128, 280, 1.5, 0, tone('url(#strand)')));

pictureFiles({
  ...Object.fromEntries(Object.entries(grades).map(([name, row]) => [`ui/hero/dj_${name}.png`, () => grade(row)])),
  'ui/hero/bj_tujianshuxing.png': gains,
});

/** A plan of battle: a sheet of paper with thin ink on it, and a banner that bears its name. */
function plan(): Picture {
  const land = `<clipPath id="sheet"><rect x="70" y="12" width="600" height="300" rx="10"/></clipPath><g clip-path="url(#sheet)" opacity=".2">`
    + at(60, 66, ridge({ y: 270, rise: 190, seed: 61, colour: '#a8763c', haze: '#f6ead0', depth: 60, pines: 6, towers: [[560, .5]] }), 'scale(.86)') + '</g>';
  return picture(676, 326, rect(62, 10, 610, 312, 14, tone(night, .35)) + rect(62, 5, 610, 312, 13, edged('url(#paper)', 'url(#gold)', 4)) + land
    + rect(71, 14, 592, 294, 7, outline('#c9a266', 1.4, .7)) + line('M130,240 H650', '#cfa86c', 1.5, 'opacity=".7"')
    + down('flag', [0, '#c9432e'], [.55, '#9a2a1d'], [1, '#6b1911']) + path('M14,18 H108 V276 L61,312 14,276Z', tone(night, .4))
    + path('M14,14 H108 V272 L61,308 14,272Z', edged('url(#flag)', 'url(#gold)', 4)) + path('M23,24 H99 V267 L61,296 23,267Z', outline(gilt, 1.5, .6))
    + rect(6, 4, 110, 15, 7, edged('#6b3a22', 'url(#gold)', 2.5)) + [9, 113].map(x => circle(x, 11.5, 7, edged('url(#gold)', '#5a2c10', 2))).join(''));
}

sheet('handbook', { hero_plan: plan, hero_plans: plaque('修士攻略') });
