/** 诸天论道: a court among the stars, around which swords from all heavens have gathered. */
import { at, brush, circle, edged, ellipse, glint, line, outline, path, picture, type Picture, rect, symbol, tone } from '../../draw.ts';
import { between, colours, down, round } from '../../palette.ts';
import { pictureFiles, sheet } from '../../register.ts';
import { heaven, inThree, land, type Mood, page } from '../backgrounds.ts';
import { tabPictures } from '../home/mainBars.ts';
import { medallion } from '../kit.ts';
import { cloud, pavilion, ridge } from '../scenery.ts';
import { circleOfSigns } from '../signs.ts';
import { blade } from './blade.ts';

const { gilt, night } = colours;

const mood: Mood = { light: '#f1ebff', stars: true, sky: ['#0a0d2a', '#1c2158', '#47449a', '#8f7cc8', '#e6c8d6'],
  ridges: ['#8a83c4 #e0c6dc', '#6560a8 #b9a6d0', '#403f84 #8a80bc', '#29295e #5c5794 ', '#171a40 #12142f'] };

/** Swords around a light, their points outwards. */
const wheel = (x: number, y: number, count: number, radius: number, size: number, start = 0): string => Array.from({ length: count }, (_, index) => {
  const turn = start + index * 360 / count;
  const angle = turn * Math.PI / 180;
  return blade(x + Math.sin(angle) * radius, y - Math.cos(angle) * radius, size, turn, '#cfc4ff');
}).join('');

/** Pale bands of far stars. */
const streams = (): string => [[-24, 300, .2], [18, 420, .16], [-8, 560, .12]].map(([turn, y, opacity]) => at(360, y, ellipse(0, 0, 1100, 74, tone('url(#mist)', opacity)), `rotate(${turn})`)).join('');

function court(): Picture {
  const [far, high, middle, low, shore] = land(mood, 57);
  return page(heaven(mood, 360, 440) + streams()
    + round('spirit', [0, '#efe8ff', .95], [.3, '#b9a6ff', .5], [1, '#8f7af0', 0]) + circle(360, 440, 340, tone('url(#spirit)'))
    + at(360, 440, circle(0, 0, 232, outline('#efe8ff', 2, .45)) + circle(0, 0, 222, outline('#efe8ff', 1, .35)) + circle(0, 0, 132, outline('#efe8ff', 1.5, .35)))
    + wheel(360, 440, 12, 186, 1.05) + wheel(360, 440, 12, 128, .55, 15)
    + ridge({ ...far, y: 770, rise: 210, rough: .57, depth: 120 }) + cloud(110, 650, 1.6, .6) + cloud(620, 670, 1.7, .6)
    + ridge({ ...high, y: 850, rise: 170, depth: 130, pines: 5 }) + pavilion(92, 760, .7, { roof: '#2c2f72', rib: '#d9c6ff', wall: '#8a3d5d' }) + pavilion(636, 772, .76, { roof: '#2c2f72', rib: '#d9c6ff', wall: '#8a3d5d' })
    + cloud(360, 780, 2.8, .75) + ridge({ ...middle, y: 930, rise: 90, rough: .5, depth: 120, pines: 10 })
    + between('floor', 860, 1560, [0, low.haze], [.2, middle.colour], [.55, low.colour], [1, shore.colour]) + path('M0,900 Q360,840 720,900 V1560 H0Z', tone('url(#floor)'))
    + ellipse(360, 1010, 1010, 420, tone(night, .35)) + between('stone', 790, 1220, [0, '#a9a2d6'], [.4, '#6a669f'], [1, '#2c2d5c'])
    + ellipse(360, 990, 990, 400, edged('#25265a', '#14163a', 3)) + ellipse(360, 974, 970, 386, edged('url(#stone)', '#e6d6a8', 3)) + ellipse(360, 974, 900, 350, outline('#fff2cf', 2, .4))
    + at(360, 978, circleOfSigns, 'scale(1.24 .49)') + ellipse(360, 960, 620, 200, tone('url(#spirit)', .6))
    + cloud(80, 1190, 2.2, .28) + cloud(650, 1210, 2.2, .25) + between('feet', 1000, 1300, [0, '#0e1030', 0], [1, '#0e1030', .85]) + rect(0, 1000, 720, 560, 0, tone('url(#feet)')));
}

pictureFiles(inThree('ui/sword', court, { middle: 'jm_bg_middle', up: 'jm_bg_top', down: 'jm_bg_bottom' }));
tabPictures({ ztld_tab_ztld: 'sword-array', army_swdDf: 'sword-array' });

/** A disc of light on which a rival has come down. */
const stand = picture(180, 74, round('ray', [0, '#efe6ff', .9], [.6, '#a890ff', .35], [1, '#a890ff', 0]) + ellipse(90, 42, 180, 60, tone(night, .35))
  + ellipse(90, 38, 168, 52, edged('#3c3a7c', '#1a1b45', 2)) + ellipse(90, 32, 164, 48, edged('#7f78bd', 'url(#gold)', 3)) + ellipse(90, 32, 140, 38, outline('#fff2cf', 1.4, .55)) + ellipse(90, 32, 150, 44, tone('url(#ray)')));

/** Nobody stands there yet: only a sword waits. */
const nobody = picture(120, 160, ellipse(60, 146, 90, 16, tone(night, .4)) + `<g opacity=".75">${blade(60, 74, .92, 180, '#c9c3e6')}</g>` + ellipse(60, 146, 46, 12, tone('#5a558f')));

const board = picture(120, 100, rect(1.5, 1.5, 117, 97, 14, `fill="#12143a" fill-opacity=".78" stroke="url(#gold)" stroke-width="2.4"`) + rect(6, 6, 108, 88, 10, outline(gilt, 1.1, .35)), [24, 24, 72, 52]);

const plate = picture(80, 40, rect(1, 1, 78, 38, 10, `fill="#0d0f2e" fill-opacity=".8" stroke="#b9a0e8" stroke-opacity=".7" stroke-width="1.4"`), [16, 12, 48, 16]);

/** A ribbon with a rank. */
const ribbon = picture(60, 34, path('M2,3 H58 L50,17 58,31 H2 L10,17Z', edged('#5a4bb0', 'url(#gold)', 2)) + line('M12,7 H48', '#fff', 1.4, 'opacity=".3"'), [20, 8, 20, 18]);

/** The outcome of a duel between two heads. */
const result = (word: string, ground: string, rim: string): Picture => picture(84, 84, circle(42, 44, 39, tone(night, .35)) + circle(42, 42, 38, edged(ground, rim, 4)) + circle(42, 42, 32, outline(gilt, 1.2, .4))
  + brush(word, 42, 58, 46, `text-anchor="middle" ${tone('#fff3d3')}`));

const sign = (name: string) => symbol(name, 20, 19, 44, '#fff3d3');

/** The best three stand before a hall of stars. */
const podium = (): Picture => picture(600, 380, between('dusk', 0, 380, [0, '#171a4c'], [.5, '#4f4a9c'], [1, '#c9a9cc']) + `<clipPath id="edge">${rect(0, 0, 600, 380, 16, '')}</clipPath><g clip-path="url(#edge)">${rect(0, 0, 600, 380, 0, tone('url(#dusk)'))}`
  + round('spirit', [0, '#efe8ff', .9], [1, '#8f7af0', 0]) + circle(300, 130, 210, tone('url(#spirit)')) + wheel(300, 130, 11, 118, .62) + cloud(90, 250, 1.1, .6) + cloud(520, 250, 1.1, .6)
  + [[110, 300, '贰'], [490, 310, '叁'], [300, 268, '壹']].map(([x, y, word]) => down(`step${x}`, [0, '#7b74bd'], [1, '#25265a']) + rect(Number(x) - 84, Number(y), 168, 120, 6, edged(`url(#step${x})`, 'url(#gold)', 2.5))
    + ellipse(Number(x), Number(y) + 2, 168, 22, edged('#a9a2dc', 'url(#gold)', 2)) + brush(`${word}`, Number(x), Number(y) + 62, 44, `text-anchor="middle" ${tone(gilt, .55)}`)).join('')
  + glint(236, 60, 12, '#fff') + glint(372, 84, 9, '#fff') + `</g>${rect(1.5, 1.5, 597, 377, 15, outline('url(#gold)', 3))}`);
pictureFiles({ 'ui/sword/ztld_podium.png': podium });

sheet('sword', {
  ztld_stand: stand, ztld_nobody: nobody, ztld_board: board, ztld_plate: plate, ztld_rank: ribbon,
  ztld_dxt_25: result('胜', 'url(#cinnabar)', 'url(#gold)'), ztld_dxt_26: result('败', '#53646c', '#b9c6c8'),
  ztld_reward: medallion('#8e2f55', sign('open-treasure-chest')), ztld_defend: medallion('#2f5a63', sign('shield')), ztld_record: medallion('#2f5a63', sign('scroll-unfurled')),
  ztld_shop: medallion('#b5432f', sign('shop')), ztld_rules: medallion('#2f5a63', sign('help')),
  com_icon_dianzan_1: picture(40, 40, circle(20, 20, 18, edged('#3a3a70', gilt, 2)) + symbol('thumb-up', 8, 7, 24, '#dcd4f2')),
  com_icon_dianzan_2: picture(40, 40, circle(20, 20, 18, edged('url(#cinnabar)', gilt, 2)) + symbol('thumb-up', 8, 7, 24, '#fff3c4')),
  ztld_line: picture(60, 4, line('M2,2 H58', gilt, 1.6, 'opacity=".5"')),
});
