/** What shows at the head of the idle campaign's windows: the camp, the race of sun and moon, the road through the chapters. */
import { at, brush, circle, edged, ellipse, line, outline, path, picture, type Picture, rect, tone } from '../../draw.ts';
import { colours, down } from '../../palette.ts';
import { pictureFiles, sheet } from '../../register.ts';
import { cast } from '../icons.ts';
import { paper } from '../kit.ts';
import { roundButton } from '../home/mainScreen.ts';
import { cloud, moon, pavilion, pine, ridge, stars } from '../scenery.ts';

const { gilt, night } = colours;

/** A scene of 720 in width, as it lies in a window of 660: its upper corners are those of the window. */
function head(height: number, scene: string): Picture {
  return picture(644, height, `<clipPath id="idle${height}"><path d="M0,${height} V14 Q0,0 14,0 H630 Q644,0 644,14 V${height}Z"/></clipPath>
    <g clip-path="url(#idle${height})">${at(0, 0, scene, `scale(${644 / 720})`)}${rect(0, height - 46, 644, 46, 0, tone('url(#shade)'))}</g>`
    + rect(0, height - 3, 644, 3, 0, tone('url(#gold)')));
}

// ---- the camp

const cloth = '#d9b27a';

/** Light falls out of its entrance. */
const tent = ellipse(0, 2, 250, 26, tone(night, .45))
  + down('cloth', [0, '#f0d3a0'], [.5, cloth], [1, '#8d5f3c'])
  + path('M0,-118 Q-34,-52 -112,0 H112 Q34,-52 0,-118Z', edged('url(#cloth)', '#3a2418', 3))
  + line('M0,-118 Q-20,-50 -58,0 M0,-118 Q20,-50 62,0', '#7a5030', 2, 'opacity=".5"')
  + path('M0,-92 Q-12,-44 -32,0 H30 Q12,-44 0,-92Z', edged('#ffdf95', '#5a3418', 2)) + path('M0,-92 Q-4,-40 -10,0 H-32 Q-12,-44 0,-92Z', tone('#b5432f'))
  + path('M0,-92 Q6,-40 14,0 H30 Q12,-44 0,-92Z', tone('#98351f')) + line('M0,-118 V-138', '#3a2418', 4)
  + path('M0,-138 Q16,-146 30,-136 T54,-136 Q46,-126 52,-116 Q36,-122 24,-116 T0,-118Z', edged('#b5432f', '#5a1a12', 1.5))
  + path('M-112,0 Q-56,-12 0,-8 T112,0', outline(gilt, 2, .55));

/** The flames themselves burn on the screen. */
const hearth = circle(0, -16, 150, tone('url(#glow)', .9)) + ellipse(0, 6, 104, 24, tone(night, .5))
  + [-38, -20, 0, 20, 38].map((x, index) => ellipse(x, 9 + index % 2 * 3, 24, 15, edged('#63757a', '#1c2d34', 1.5))).join('')
  + line('M-30,4 L24,-8 M30,4 L-24,-8', '#4a2a1a', 9) + line('M-30,2 L24,-10 M30,2 L-24,-10', '#a8673a', 2.5)
  + path('M0,-62 Q22,-34 18,-16 Q14,-2 0,-2 Q-16,-2 -19,-16 Q-20,-28 -10,-38 Q-8,-28 -4,-30 Q-8,-44 0,-62Z', edged('#ff9a3c', '#d8501f', 2))
  + path('M2,-38 Q12,-22 8,-10 Q4,-4 0,-4 Q-10,-5 -9,-16 Q-6,-22 2,-38Z', tone('#fff0b0'));

const sword = (turn: number) => at(0, 0, path('M-4,0 L-4,-66 Q0,-76 4,-66 V0 L0,8Z', edged('#dfe9ea', '#2a3a40', 1.8)) + path('M0,-70 V4 L4,0 V-66Z', tone('#8fa4aa'))
  + rect(-13, -4, 26, 6, 3, edged('url(#gold)', '#5c2f0a', 1.4)) + rect(-3.5, 2, 7, 20, 2, edged('#7a2a20', '#2a0f0c', 1.4)), `rotate(${180 + turn}) translate(0 58)`);

const camp = head(220, down('evening', [0, '#0c1f33'], [.4, '#23506a'], [.75, '#9a8f86'], [1, '#f0c890'])
  + rect(0, 0, 720, 180, 0, tone('url(#evening)')) + stars(12, 70, 130) + moon(606, 58, 27, '#fff4d6')
  + ridge({ y: 172, rise: 130, rough: .57, seed: 61, colour: '#5f8a91', haze: '#e2c79c', depth: 70 }) + cloud(150, 112, 1, .5)
  + ridge({ y: 196, rise: 100, seed: 87, colour: '#33646b', haze: '#7ea2a5', depth: 80, pines: 9 }) + pavilion(470, 118, .34) + cloud(560, 150, 1.2, .5)
  + down('meadow', [0, '#2f5c58'], [1, '#12303a']) + path('M0,182 Q180,164 360,174 T720,176 V260 H0Z', tone('url(#meadow)'))
  + [[30, 214, 1.1], [690, 206, 1.25], [640, 190, .8], [82, 190, .7]].map(([x, y, size]) => pine(x, y, size, '#12303a')).join('')
  + at(196, 216, tent, 'scale(.92)') + at(360, 216, hearth)
  + at(300, 212, sword(12), 'scale(.9)') + at(438, 210, sword(-10), 'scale(.9)')
  + ellipse(520, 224, 150, 20, tone(night, .45)) + cast('swap-bag_wood', 556, 156, 66) + cast('open-treasure-chest_gold', 464, 138, 92));

// ---- sun and moon

const hourglass = circle(0, 0, 128, tone('url(#glow)')) + circle(0, 0, 74, outline(gilt, 1.6, .5)) + circle(0, 0, 84, outline(gilt, 1, .35))
  + Array.from({ length: 12 }, (_, hour) => at(0, 0, rect(-1.5, -84, 3, hour % 3 ? 8 : 14, 1, tone(gilt, .8)), `rotate(${hour * 30})`)).join('')
  + cast('hourglass_gold', -54, -56, 108);

const chase = head(200, '<linearGradient id="dayAndNight"><stop stop-color="#f2a765"/><stop offset=".3" stop-color="#f3cf9a"/><stop offset=".5" stop-color="#6f8fa2"/>'
  + '<stop offset=".72" stop-color="#1d4465"/><stop offset="1" stop-color="#0a1730"/></linearGradient>'
  + rect(0, 0, 720, 224, 0, tone('url(#dayAndNight)')) + at(420, 0, stars(5, 90, 190), 'scale(.42 1)')
  + Array.from({ length: 16 }, (_, ray) => at(120, 92, path('M0,0 L7,-150 H-7Z', tone('#fff0c0', .28)), `rotate(${ray * 22.5})`)).join('')
  + circle(120, 92, 44, tone('#fff6d8')) + circle(120, 92, 56, outline('#fff6d8', 2, .5))
  + circle(604, 80, 96, tone('url(#glow)', .35))
  + path('M622,42 A40,40 0 1 1 566,98 A38,38 0 0 0 622,42Z', tone('#f4f6e8'))
  + ridge({ y: 196, rise: 96, rough: .57, seed: 33, colour: '#5d7f92', haze: '#c9b9a8', depth: 60 }) + cloud(230, 140, 1.3, .75) + cloud(500, 146, 1.3, .5)
  + ridge({ y: 226, rise: 84, seed: 71, colour: '#24485a', haze: '#55788a', depth: 70, pines: 12 }) + pavilion(240, 158, .3) + pavilion(486, 150, .36)
  + at(360, 108, hourglass));

// ---- the chapters

/** Each chapter has its gate on the way up. */
const gates: [x: number, y: number, size: number][] = [[76, 196, .62], [222, 168, .54], [366, 146, .46], [500, 122, .4], [612, 86, .34]];

const road = line(`M-10,216 Q30,206 ${gates.map(([x, y]) => `${x},${y + 4}`).join(' T')}`, '#ffe9bd', 3.5, 'stroke-dasharray="1 11" opacity=".95"');

const journey = head(200, down('morning', [0, '#2f5f8a'], [.35, '#7fa3ba'], [.6, '#f3c9a4'], [1, '#fff0cf'])
  + rect(0, 0, 720, 224, 0, tone('url(#morning)')) + moon(650, 60, 30, '#fffbe8')
  + ridge({ y: 176, rise: 150, rough: .57, seed: 978, colour: '#8fb0b4', haze: '#ffe3bf', depth: 60 }) + cloud(170, 92, 1.2, .7)
  + ridge({ y: 206, rise: 130, seed: 208, colour: '#5b8f90', haze: '#f0d9b4', depth: 70, pines: 6 }) + cloud(420, 160, 1.7, .7)
  + ridge({ y: 236, rise: 96, seed: 83, colour: '#2b645f', haze: '#84ae9a', depth: 70, pines: 12 }) + cloud(80, 214, 1.4, .5)
  + road + gates.map(([x, y, size]) => pavilion(x, y, size, undefined, 2)).join(''));

/** Names of windows, which these show as pictures. */
const dark = tone('#5d3217');

/** The name of their window, as the picture that it shows. */
const journeyName = picture(132, 48, brush('征途', 66, 38, 40, `text-anchor="middle" ${dark}`));

/** The same at its head for what idling has earned. */
const gainsName = picture(200, 52, brush('挂机奖励', 100, 40, 44, `text-anchor="middle" ${dark}`));

/** The sheet on which that is counted, with hills at its foot; it grows with the rows of things. */
const gainsSheet = picture(660, 400, paper(660, 400) + '<clipPath id="sheet"><rect x="15" y="240" width="630" height="145" rx="12"/></clipPath>'
  + `<g clip-path="url(#sheet)" opacity=".3">${ridge({ y: 345, rise: 110, rough: .56, seed: 208, colour: '#c9a066', haze: '#f4e6c4', depth: 60 })}${
    ridge({ y: 395, rise: 80, seed: 83, colour: '#a9773f', haze: '#ecd9b0', depth: 60, pines: 8 })}</g>`);

pictureFiles({
  'icon/commonBg/sys_bg_ejtc2.png': () => gainsSheet,
  'icon/hangup/zxcg_lb_guajijiangli.png': gainsName,
  'icon/hangup/zxcg_bj_y4.png': () => journey,
  'icon/hangup/zxcg_bj_y5.png': journeyName,
  'icon/hangup/zxcg_bj_y13.png': () => chase,
});

/** The seal on a chapter that is passed. */
const passed = picture(132, 132, at(66, 66, circle(0, 0, 58, `fill="#fff8e6" fill-opacity=".7" stroke="#a3301f" stroke-width="5"`)
  + circle(0, 0, 49, outline('#a3301f', 1.6, .8)) + brush('已通关', 0, 12, 32, 'text-anchor="middle" fill="url(#cinnabarStuff)" stroke="#a3301f" stroke-width="1"'),
'rotate(-12)'));

/** Explains something. */
const help = picture(48, 48, circle(24, 25.5, 21, tone(night, .35)) + circle(24, 24, 21, edged('url(#jade)', gilt, 2.5))
  + path('M9,21 A16,16 0 0 1 39,21 A24,19 0 0 0 9,21Z', tone('#fff', .2)) + brush('？', 24, 36, 32, 'text-anchor="middle" fill="#fffaf0"'));

sheet('hangup', {
  idle_camp: camp, idle_help: help, chapter_passed: passed,
  idle_income: roundButton(['open-treasure-chest', 'amber']), idle_quick: roundButton(['hourglass', 'teal']),
});
