/** Where fate is asked: a tube of lots stands in smouldering incense, before the wheel of the eight signs. */
import { at, brush, circle, edged, ellipse, line, outline, path, picture, type Picture, rect, tone } from '../../draw.ts';
import { between, colours, down, round } from '../../palette.ts';
import { pictureFiles, sheet } from '../../register.ts';
import { page } from '../backgrounds.ts';
import { plaque } from '../contests/rankings.ts';
import { cloud, stars } from '../scenery.ts';
import { signs } from '../signs.ts';

const { gilt, night } = colours;
const dark = '#150b0e';

/** Round things are lit from the left. */
const rounded = (id: string, ...[shade, light, middle, deep]: string[]) => `<linearGradient id="${id}"><stop stop-color="${shade}"/>
  <stop offset=".26" stop-color="${light}"/><stop offset=".6" stop-color="${middle}"/><stop offset="1" stop-color="${deep}"/></linearGradient>`;

const bamboo = rounded('bamboo', '#b98a45', '#fbe3a6', '#e3b869', '#94652c');

/** A lot from its foot to its red head. */
function lot(length: number, half: number): string {
  const head = Math.min(half * 3.4, half + length * .14) - length;
  return path(`M${-half * .8},0 L${-half},${half - length} Q${-half},${-length} 0,${-length} Q${half},${-length} ${half},${half - length} L${half * .8},0Z`, edged('url(#bamboo)', '#5d3a16', 2))
    + path(`M${-half},${head} V${half - length} Q${-half},${-length} 0,${-length} Q${half},${-length} ${half},${half - length} V${head}Z`, edged('url(#cinnabar)', '#5d1a10', 2))
    + line(`M${-half * .4},${head + 6} V-6`, '#fff6d4', 1.6, 'opacity=".7"');
}

// ---- the shrine

/** The middle of the wheel, in the page's own pixels, and the top of the table before it. */
const [middle, table] = [540, 812];

const wheel = at(360, middle, round('heaven', [0, '#ffe3a4', .98], [.3, '#f0a050', .7], [.62, '#8a4a4c', .32], [1, '#7d4650', 0])
  + ellipse(0, 30, 900, 860, tone('url(#heaven)', .5)) + circle(0, 0, 232, tone('#0b1626')) + `<clipPath id="sky"><circle r="232"/></clipPath>
  <g clip-path="url(#sky)">${at(-360, -240, stars(21, 260, 520))}</g>` + circle(0, 40, 270, tone('url(#heaven)')) + circle(0, 0, 232, outline(dark, 24))
  + circle(0, 0, 232, outline('#8a3020', 16)) + circle(0, 0, 241, outline('url(#gold)', 3.5)) + circle(0, 0, 223, outline('url(#gold)', 3.5))
  + circle(0, 0, 168, outline(gilt, 2, .8)) + circle(0, 0, 162, outline(gilt, 1, .5)) + at(0, 0, signs('#ffe7ae'), 'scale(.79)'));

/** Red silk that is gathered at a column. */
const curtain = path('M-10,0 H136 Q134,210 96,400 Q70,540 34,640 L-10,664Z', edged('url(#silkFold)', '#3a0d0b', 3))
  + line('M28,0 Q36,300 6,620 M70,0 Q74,260 22,620 M108,0 Q106,240 46,580', '#4a100c', 8, 'opacity=".42"')
  + line('M48,0 Q54,280 14,620 M90,0 Q90,250 34,600 M122,0 Q120,220 70,500', '#ffab7a', 2.6, 'opacity=".34"')
  + path('M136,0 Q134,210 96,400 Q70,540 34,640', outline('url(#gold)', 5));

/** Between two beams, light falls through carved wood. */
const transom = rect(0, 0, 720, 100, 0, tone('#2a1512')) + Array.from({ length: 6 }, (_, index) => at(index * 120 + 60, 50, rect(-53, -40, 106, 80, 3, edged('url(#evening)', '#7a3a22', 4))
  + line('M-53,-14 H53 M-53,14 H53 M-27,-40 V40 M27,-40 V40', '#5a2415', 4.5) + path('M0,-30 L30,0 0,30 -30,0Z', outline('#5a2415', 4.5)) + circle(0, 0, 9, edged('url(#goldStuff)', '#5a2415', 3)))).join('');

const beam = down('evening', [0, '#d98a45'], [1, '#ffd58c']) + transom + rect(0, 96, 720, 74, 0, tone('#4c1d17')) + rect(0, 96, 720, 4, 0, tone('#c8743f', .7))
  + rect(0, 164, 720, 5, 0, tone('url(#gold)')) + rect(0, 169, 720, 16, 0, tone('#000', .35))
  + Array.from({ length: 10 }, (_, index) => path(`M${index * 72 + 16},136 q10,-14 20,0 t20,0 M${index * 72 + 26},144 h20`, outline(gilt, 2.2, .5))).join('');

/** A candle in its stand; it burns in the landscape itself. */
const candle = (x: number) => at(x, table - 4, circle(0, -128, 120, tone('url(#glow)', .85)) + path('M-26,0 L-8,-16 V-42 H8 V-16 L26,0Z', edged('url(#goldStuff)', '#3a1d0a', 2.5))
  + ellipse(0, -42, 52, 12, edged('url(#goldStuff)', '#3a1d0a', 2.5)) + rect(-11, -104, 22, 62, 4, edged('#c8402c', '#4d100d', 2)) + rect(-7, -102, 5, 56, 2, tone('#ff9a78', .7))
  + path('M0,-148 Q13,-126 0,-108 Q-13,-126 0,-148Z', tone('#ffb84a')) + path('M0,-136 Q6,-122 0,-111 Q-6,-122 0,-136Z', tone('#fffbe2')));

/** Red lacquer with a golden key pattern; its front reaches down to where the lots are kept. */
const altar = down('altar', [0, '#b5432f'], [.5, '#84251a'], [1, '#4a120d']) + rect(0, table + 16, 720, 84, 0, tone('url(#altar)')) + rect(0, table + 16, 720, 9, 0, tone('#000', .35))
  + Array.from({ length: 15 }, (_, index) => path(`M${index * 48 + 8},${table + 74} v-24 h28 v16 h-16 v-6`, outline('url(#gold)', 2.6, .8))).join('')
  + rect(0, table + 88, 720, 4, 0, tone('url(#gold)')) + rect(0, table - 8, 720, 26, 0, tone('#d98a4f')) + rect(0, table - 8, 720, 5, 0, tone('#ffdca6'))
  + rect(0, table + 14, 720, 3, 0, tone('url(#gold)')) + ellipse(360, table + 4, 560, 24, tone('url(#glow)', .9));

/** A carpet leads up to the table. */
const floor = between('floor', table + 90, 1560, [0, '#2a1416'], [.3, '#21131a'], [1, '#110c12']) + rect(0, table + 90, 720, 760, 0, tone('url(#floor)'))
  + between('carpet', 1240, 1560, [0, '#12272e'], [1, '#24525a']) + path('M96,1240 H624 L716,1560 H4Z', tone('url(#carpet)'))
  + line('M112,1240 L28,1560 M608,1240 L692,1560', '#d9a441', 4) + line('M126,1240 L50,1560 M594,1240 L670,1560', gilt, 1.5, 'opacity=".5"')
  + at(360, 1488, circle(0, 0, 150, outline(gilt, 4, .6)) + circle(0, 0, 118, outline(gilt, 2, .5)) + `<g opacity=".5">${at(0, 0, signs(gilt), 'scale(.5)')}</g>`, 'scale(1 .3)')
  + ellipse(360, table + 480, 760, 240, tone('url(#glow)', .22));

const shrine = page(down('wall', [0, '#1a0f12'], [.4, '#341a1c'], [1, '#1a0e12']) + rect(0, 0, 720, 1560, 0, tone('url(#wall)'))
  + Array.from({ length: 13 }, (_, index) => rect(index * 60 - 2, 0, 3, 900, 0, tone('#0e0709', .7))).join('') + wheel
  + down('silkFold', [0, '#c9432e'], [.5, '#96281d'], [1, '#5a140f']) + at(0, 160, curtain) + at(720, 160, curtain, 'scale(-1 1)') + beam
  + cloud(120, 770, 1.5, .2) + cloud(600, 776, 1.5, .2) + floor + altar + candle(96) + candle(624));

pictureFiles({ 'ui/recruit/fate.jpg': { width: 576, height: 1248, body: at(0, 0, shrine.body, 'scale(.8)') } });

// ---- what stands on the table

/** Lots in a tube of lacquer; one of them says everything. */
const tube = picture(320, 400, at(160, 386, bamboo + rounded('lacquerRound', '#5d1510', '#e0583c', '#a52e20', '#43100c') + rounded('goldRound', '#8b5a1c', '#fff0b8', '#d9a441', '#6d4312')
  + ellipse(0, -2, 190, 24, tone('#000', .45)) + path('M-70,-196 H70 L74,-206 Q0,-232 -74,-206Z', tone('#2a0b08'))
  + [[-54, 306, -17], [52, 300, 16], [-36, 338, -11], [38, 330, 11], [-20, 352, -6], [22, 360, 5], [0, 340, 0], [-46, 284, -8], [46, 286, 9], [-12, 300, -3], [14, 306, 4]]
    .map(([x, length, turn]) => at(x * .8, -30, lot(length - 30, 11), `rotate(${turn})`)).join('')
  + path('M-76,-200 Q0,-172 76,-200 L66,-14 Q0,12 -66,-14Z', edged('url(#lacquerRound)', dark, 3.5))
  + path('M-76,-200 Q0,-172 76,-200 L75,-180 Q0,-152 -75,-180Z M-68,-40 Q0,-14 68,-40 L66,-14 Q0,12 -66,-14Z', edged('url(#goldRound)', '#4a2c0c', 2))
  + path('M0,-152 L44,-100 0,-48 -44,-100Z', edged('#fbf0d6', 'url(#gold)', 4)) + brush('签', 0, -80, 56, `text-anchor="middle" ${tone('#8f2a1c')}`)));

/** The one that is drawn, seen from nearby. */
const drawnLot = picture(120, 420, at(60, 410, bamboo + lot(398, 42) + line('M-36,-96 Q0,-84 36,-96', '#94652c', 3) + line('M-36,-90 Q0,-78 36,-90', '#fff3cc', 2)
  + circle(0, -176, 33, outline('#a3301f', 4)) + brush('缘', 0, -161, 43, `text-anchor="middle" ${tone('#a3301f')}`)));

/** A bowl of bronze, full of ashes, with sticks of incense on both sides of what stands in it. */
const stick = (x: number, turn: number) => at(x, -40, line('M0,0 V-118', '#a5562f', 5) + line('M0,-102 V-118', '#ff8a3d', 5) + circle(0, -120, 11, tone('url(#glow)')) + circle(0, -120, 3.4, tone('#fff3c0')), `rotate(${turn})`);
const bowl = picture(420, 240, at(210, 200, rounded('bronze', '#3a2614', '#e0b060', '#946329', '#2a1a0e') + ellipse(0, 26, 340, 30, tone('#000', .5))
  + path('M-120,0 L-134,32 H-98 L-88,6Z M120,0 L134,32 H98 L88,6Z', edged('url(#bronze)', dark, 3))
  + path('M-196,-46 C-190,14 -110,24 0,24 C110,24 190,14 196,-46Z', edged('url(#bronze)', dark, 3.5))
  + ellipse(0, -46, 396, 42, edged('url(#bronze)', dark, 3)) + ellipse(0, -45, 362, 30, edged('#6d6259', '#2a1a0e', 2)) + ellipse(0, -50, 240, 14, tone('#a79b8c', .6))
  + [-158, -140, -122].map((x, index) => stick(x, index * 5 - 12)).join('') + [122, 140, 158].map((x, index) => stick(x, index * 5 + 2)).join('')
  + path('M-176,-12 Q0,14 176,-12', outline(gilt, 2, .7))
  + Array.from({ length: 9 }, (_, index) => path(`M${index * 30 - 134},${4 - Math.abs(index - 4) * 1.6} q10,-13 17,0 t-5,12`, outline(gilt, 2.2, .6))).join('')));

/** A thread of smoke, which curls as it rises. */
const smoke = picture(60, 150, `<linearGradient id="thread1" x1="0" y1="1" x2="0" y2="0"><stop stop-color="#fff6e0" stop-opacity=".75"/><stop offset="1" stop-color="#fff6e0" stop-opacity="0"/></linearGradient>`
  + path('M30,148 C6,116 50,96 30,66 C14,42 42,28 34,2', 'fill="none" stroke="url(#thread1)" stroke-width="13" stroke-linecap="round" opacity=".45"')
  + path('M30,148 C6,116 50,96 30,66 C14,42 42,28 34,2', 'fill="none" stroke="url(#thread1)" stroke-width="5" stroke-linecap="round"'));

/** A place for what was drawn: as long as it's empty, a lot hangs in it face down. */
const place: Picture = picture(176, 352, bamboo + down('hollowWood', [0, '#170c0d'], [1, '#35191a']) + rect(4, 2, 168, 346, 14, edged('url(#hollowWood)', 'url(#gold)', 3))
  + rect(11, 9, 154, 332, 9, outline(gilt, 1.2, .35)) + ellipse(88, 170, 150, 290, tone('url(#glow)', .5)) + line('M88,10 V46', '#c8402c', 3.5)
  + circle(88, 46, 7, edged('url(#jade)', gilt, 2)) + at(91, 304, path('M-34,0 V-236 Q-34,-252 0,-252 Q34,-252 34,-236 V0 Q0,9 -34,0Z', tone(night, .5)))
  + at(88, 300, path('M-34,0 V-236 Q-34,-252 0,-252 Q34,-252 34,-236 V0 Q0,9 -34,0Z', edged('url(#bamboo)', '#5d3a16', 2.5))
    + path('M-34,-196 V-236 Q-34,-252 0,-252 Q34,-252 34,-236 V-196 Q0,-188 -34,-196Z', edged('url(#cinnabar)', '#5d1a10', 2.5))
    + line('M-34,-92 Q0,-84 34,-92', '#94652c', 2.4) + line('M-34,-88 Q0,-80 34,-88', '#fff3cc', 1.6) + line('M-24,-182 V-8', '#fff8dc', 2.4, 'opacity=".6"')
    + circle(0, -138, 25, outline('#a3301f', 3)) + brush('缘', 0, -127, 32, `text-anchor="middle" ${tone('#a3301f')}`)
    + brush('?', 0, -28, 46, `text-anchor="middle" ${tone('#8a5a2c')}`)));

sheet('tmqc', { fate_tube: tube, fate_lot: drawnLot, fate_bowl: bowl, fate_smoke: smoke, fate_place: place, fate_title: plaque('签中有缘人') });
