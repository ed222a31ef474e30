/** The forge: an open hall on a mountain at dusk, with a great bronze furnace in its middle. */
import { at, circle, edged, ellipse, family, glint, line, outline, path, picture, type Picture, rect, symbol, tone } from '../../draw.ts';
import { between, colours, down, round } from '../../palette.ts';
import { pictureFiles, sheet } from '../../register.ts';
import { cut, page } from '../backgrounds.ts';
import { cloud, ridge, stars } from '../scenery.ts';

const { gilt, night } = colours;
const dark = '#0d1a20';
/** The middle of the furnace's mouth. */
const [mouthX, mouthY] = [360, 590];

/** Evening beyond the hall, with the moon right above the furnace. */
const evening = between('evening', 140, 760, [0, '#0e2132'], [.4, '#204a5c'], [.72, '#6d8580'], [1, '#e2b27c']) + rect(0, 0, 720, 800, 0, tone('url(#evening)'))
  + stars(8, 46, 460)
  + round('halo', [0, '#fff3d0', .95], [.3, '#ffe2a6', .5], [.62, '#ffc97c', .16], [1, '#ffc97c', 0])
  + circle(mouthX, 392, 290, tone('url(#halo)')) + circle(mouthX, 392, 112, tone('#fff0cc')) + circle(mouthX, 392, 112, outline('#fffbe8', 3, .7))
  + [[330, 360, 26], [392, 420, 18], [350, 436, 11], [404, 350, 12]].map(([x, y, size]) => circle(x, y, size, tone('#ecd3a0', .32))).join('')
  + ridge({ y: 740, rise: 330, rough: .56, seed: 64, colour: '#5d8086', haze: '#dcbf90', depth: 110 }) + cloud(150, 560, 1.5, .55)
  + ridge({ y: 780, rise: 270, rough: .52, seed: 23, colour: '#35616a', haze: '#b8a17c', depth: 110, pines: 7, towers: [[592, .5]] })
  + cloud(600, 640, 1.6, .5)
  + ridge({ y: 810, rise: 190, rough: .5, seed: 91, colour: '#1c424c', haze: '#54706c', depth: 90, pines: 14 });

/** A post of dark wood, lit from the fire's side. */
const post = (x: number, turn: number): string => at(x, 0, down('wood', [0, '#3a2019'], [1, '#20130f'])
  + rect(-30, 0, 60, 840, 0, tone('url(#wood)')) + rect(22, 150, 7, 690, 0, tone('#ff9d54', .38)) + rect(-30, 0, 14, 840, 0, tone('#000', .28))
  + [232, 700].map(y => rect(-34, y, 68, 26, 4, edged('url(#gold)', '#3c230c', 2)) + line(`M-26,${y + 13} H26`, '#5c3a12', 2, 'stroke-dasharray="2 9"')).join('')
  + path('M-46,840 L-36,790 H36 L46,840Z', edged('#31424a', dark, 3)) + line('M-34,796 H34', '#a8b6ae', 2, 'opacity=".5"'), `scale(${turn} 1)`);

/** The beams above, and the tools that hang from them. */
const beams = rect(0, 0, 720, 178, 0, tone('#190f0d')) + rect(0, 60, 720, 20, 0, tone('#2c1a15')) + rect(0, 150, 720, 32, 0, tone('#3b211a'))
  + rect(0, 150, 720, 4, 0, tone('#c78343', .6)) + rect(0, 178, 720, 4, 0, tone('#000', .5))
  + Array.from({ length: 9 }, (_, index) => {
    const x = 40 + index * 80;
    return path(`M${x - 15},182 H${x + 15} L${x + 10},200 H${x - 10}Z`, edged('#4a2a1e', dark, 2)) + circle(x, 166, 7, edged('url(#gold)', '#3c230c', 1.5));
  }).join('')
  + [['3d-hammer', 112, 246, 46], ['flat-hammer', 172, 226, 40], ['halberd', 566, 226, 46]]
    .map(([name, x, y, size]) => line(`M${Number(x) + Number(size) / 2},198 V${Number(y) + 6}`, '#6b4a2a', 2)
      + symbol(`${name}`, Number(x), Number(y), Number(size), '#27424c', 'stroke="#f0b070" stroke-width="12" stroke-opacity=".7"')).join('');

/** Flags of stone that run towards the furnace, in its light. */
const floor = between('floor', 770, 1200, [0, '#3a3a3a'], [.25, '#26333a'], [1, '#101d24']) + rect(0, 780, 720, 780, 0, tone('url(#floor)'))
  + line([-420, -250, -110, 0, 110, 250, 420].map(x => `M${360 + x * .62},780 L${360 + x * 2.4},1300`).join('')
    + [806, 842, 894, 966, 1062, 1190, 1350].map(y => `M0,${y} H720`).join(''), '#081116', 2.4, 'opacity=".7"')
  + line([808, 844, 896, 968, 1064].map(y => `M0,${y} H720`).join(''), '#d59a64', 1.2, 'opacity=".22"')
  + round('pool', [0, '#ffb25c', .62], [.5, '#e8702c', .22], [1, '#e8702c', 0]) + ellipse(mouthX, 810, 760, 250, tone('url(#pool)'));

/** Clouds that are cast in bronze. */
const scroll = (x: number, y: number, turn: number) => at(x, y,
  line('M0,0 q-16,-2 -16,-16 q2,-14 16,-13 q11,2 10,12 q-2,8 -9,7 M0,0 H34', '#ffdf9a', 3.4, 'opacity=".75"'), `scale(${turn} 1)`);

/** Three-legged, with two ears; the fire glows through its door. Its mouth lies on 0, 0. */
export const cauldron: string = '<linearGradient id="bronze"><stop stop-color="#2a1c12"/><stop offset=".16" stop-color="#8f6430"/><stop offset=".36" stop-color="#d8a555"/><stop offset=".62" stop-color="#8a5c2b"/><stop offset="1" stop-color="#21150e"/></linearGradient>'
  + round('coals', [0, '#fffbe0'], [.3, '#ffd766'], [.65, '#ff7a24'], [1, '#8e2410'])
  + ellipse(0, 196, 330, 44, tone('#000', .5))
  + [-1, 1].map(side => at(0, 0, path('M74,120 Q96,150 88,196 H116 Q124,140 106,96Z', edged('url(#bronze)', dark, 3.5)), `scale(${side} 1)`)).join('')
  + [-1, 1].map(side => at(0, 0, path('M96,4 V-44 Q96,-62 112,-62 H134 Q150,-62 150,-44 V-2 H130 V-40 Q130,-44 126,-44 H120 Q116,-44 116,-40 V8Z',
    edged('url(#bronze)', dark, 3.5)) + line('M102,-2 V-44 Q102,-56 112,-56 H134', '#ffe2a0', 2, 'opacity=".6"'), `scale(${side} 1)`)).join('')
  + path('M-142,4 C-160,60 -136,146 -70,160 H70 C136,146 160,60 142,4Z', edged('url(#bronze)', dark, 4))
  + path('M-142,4 C-160,60 -136,146 -70,160 H70 C136,146 160,60 142,4Z', tone('url(#shade)'))
  + line('M-147,40 Q0,62 147,40 M-146,48 Q0,70 146,48 M-128,112 Q0,134 128,112', '#3a2410', 3) + line('M-147,43 Q0,65 147,43', '#ffdf9a', 1.6, 'opacity=".6"')
  + scroll(-92, 98, 1) + scroll(92, 98, -1)
  + circle(0, 94, 43, edged('#2a180e', 'url(#gold)', 5)) + circle(0, 94, 36, tone('url(#coals)'))
  + line('M-22,66 V122 M0,58 V130 M22,66 V122 M-36,94 H36', '#2a150c', 5) + circle(0, 94, 60, tone('url(#glow)', .55))
  + ellipse(0, 2, 300, 52, edged('url(#bronze)', dark, 4)) + ellipse(0, 1, 292, 46, outline('#ffe6ac', 1.8, .7))
  + ellipse(0, 3, 258, 36, edged('url(#coals)', '#3a1c0c', 3))
  + ellipse(0, -2, 170, 16, tone('#fff8d6', .8));

const furnace = at(mouthX, mouthY, circle(0, -20, 250, tone('url(#glow)', .9)) + cauldron);

/** A round table of stone, on which something lies ready. */
const stand = (x: number): string => at(x, 630,
  path('M-40,20 Q-28,90 -46,176 H46 Q28,90 40,20Z', edged('#33464d', dark, 3)) + path('M14,20 Q12,90 30,176 H46 Q28,90 40,20Z', tone('#0a1418', .4))
  + line('M-30,92 H30 M-34,100 H34', '#8fa39d', 1.6, 'opacity=".5"') + ellipse(0, 176, 122, 20, edged('#2b3b42', dark, 3))
  + ellipse(0, 16, 148, 34, edged('#24343b', dark, 3)) + ellipse(0, 8, 148, 34, edged('#55686a', dark, 3)) + ellipse(0, 7, 124, 24, outline('#e9b878', 1.8, .55)));

export const hall: Picture = page(evening + floor + post(30, 1) + post(690, -1) + beams + stand(130) + stand(590) + furnace);

pictureFiles({
  'ui/comb/tj_bg_1.jpg': () => cut(hall, 'middle'),
  'ui/comb/tj_bg_1_shang.png': () => cut(hall, 'up'),
  'ui/comb/tj_bg_1_xia.png': () => cut(hall, 'down'),
});

/** Light from below: what is made floats in it. */
const halo = picture(240, 240, round('risen', [0, '#fff8dc', .95], [.35, '#ffd98a', .55], [1, '#ff9a3c', 0])
  + circle(120, 120, 118, tone('url(#risen)'))
  + Array.from({ length: 16 }, (_, index) => at(120, 120, path(`M-3,-52 L0,${index % 2 ? -92 : -114} L3,-52Z`, tone('#fff1c0', .5)), `rotate(${index * 22.5})`)).join(''));

const spark = picture(16, 16, round('spark', [0, '#fffbe2'], [.3, '#ffd25a', .95], [.6, '#ff8a2a', .5], [1, '#ff5a1a', 0]) + circle(8, 8, 8, tone('url(#spark)')));

/** A strip of the forge's dark wood, with a fire's line above. */
const counter = picture(64, 64, rect(1, 1, 62, 62, 14, edged('url(#lacquer)', 'url(#gold)', 2)) + rect(5, 5, 54, 54, 11, outline(gilt, 1.2, .22))
  + rect(6, 6, 52, 14, 9, tone('#fff', .05)), [22, 22, 20, 20]);

/** By the place on a hero: what belongs there. */
const places: Record<number, string> = { 1: 'broadsword', 2: 'robe', 3: 'crown', 4: 'boots' };

/** The sign of a place where a hero wears nothing. */
export const emptyPlace = (shape: string): Picture => picture(64, 64, symbol(shape, 4, 5, 56, night, 'opacity=".35"') + symbol(shape, 4, 3, 56, '#d9c79c', 'opacity=".8"'));

sheet('comb', {
  comb_halo: halo, comb_spark: spark, comb_counter: counter,
  bb_art_4jn: picture(64, 64, symbol('swap-bag', 6, 6, 52, '#c9d4cd')),
  bb_art_4jn2: picture(64, 64, circle(32, 32, 30, tone('url(#glow)', .7)) + symbol('swap-bag', 6, 6, 52, 'url(#snow)') + glint(50, 14, 9, '#fff')),
});

sheet('common3', family('hero_equip_icon', places, emptyPlace));
