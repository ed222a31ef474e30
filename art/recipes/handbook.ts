/** The handbook of heroes: the names of qualities over its rows, and the sheet that tells what all entries give. */
import { brush, edged, line, path, picture, type Picture, rect, symbol, tone } from '../draw.ts';
import { colours, down, qualities } from '../palette.ts';
import { pictureFiles } from '../register.ts';
import { paper } from './kit.ts';

const { gilt, night } = colours;

/** By the picture's name: the words, and the quality whose colour they have. */
const grades: Record<string, [words: string, quality: number]> = {
  ling: ['灵 品', 1], xuan: ['玄 品', 2], xian: ['仙 品', 3], shen: ['神 品', 4], sheng: ['圣 品', 5],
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
