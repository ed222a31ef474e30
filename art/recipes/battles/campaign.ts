/** The screen of the idle campaign: what it earns, whom it fights, and where it leads. */
import { at, circle, edged, ellipse, family, glint, line, outline, path, picture, type Picture, rect, symbol, tone } from '../../draw.ts';
import { colours, down } from '../../palette.ts';
import { pictureFiles, sheet } from '../../register.ts';
import { medallion } from '../kit.ts';
import { roundButton } from '../home/mainScreen.ts';
import { cloud, moon, ridge } from '../scenery.ts';

const { gilt, night } = colours;

const coin = (x: number, y: number, turn = 0): string => at(x, y, ellipse(0, 0, 20, 13, edged('url(#gold)', '#8b5a1c', 1.4))
  + ellipse(0, -1, 11, 6, outline('#fff6cf', 1.2, .8)), `rotate(${turn})`);

/** What the party has gathered so far: a chest that can't be closed any more. */
const chest = picture(132, 112, down('lacquered', [0, '#c9553a'], [.5, '#9c2f21'], [1, '#641a13']) + down('lining', [0, '#2a0f0c'], [1, '#6b2417'])
  + circle(66, 46, 46, tone('url(#glow)')) + ellipse(66, 102, 112, 16, tone(night, .4))
  // The lid leans back.
  + path('M20,44 Q22,12 66,10 Q110,12 112,44 L106,48 H26Z', edged('url(#lacquered)', '#3d0f0a', 2.5))
  + path('M28,46 Q30,22 66,20 Q102,22 104,46Z', tone('url(#lining)'))
  + path('M20,44 Q22,12 66,10 Q110,12 112,44', outline('url(#gold)', 4)) + line('M44,13 V22 M88,13 V22', '#f0c667', 5)
  + [[40, 46, -8], [92, 46, 10], [58, 40, 4], [76, 41, -6], [48, 51, 6], [84, 52, -4], [66, 50, 0]].map(([x, y, turn]) => coin(x, y, turn)).join('')
  + path('M58,30 L66,22 74,30 66,44Z', edged('#8ff0d2', '#1b6a5a', 1.5)) + path('M58,30 H74 L66,44Z', tone('#2fae92', .55))
  // Its front.
  + path('M14,52 Q66,62 118,52 L112,98 Q66,108 20,98Z', edged('url(#lacquered)', '#3d0f0a', 2.5))
  + path('M14,52 Q66,62 118,52 L117,60 Q66,70 15,60Z', edged('url(#gold)', '#6b3c10', 1.2))
  + line('M36,57 L40,101 M96,57 L92,101', 'url(#gold)', 6) + line('M21,92 Q66,101 111,92', '#f0c667', 2, 'opacity=".6"')
  + circle(66, 74, 13, edged('url(#gold)', '#6b3c10', 1.6)) + path('M66,66 a4.5,4.5 0 0 1 2.5,8 l1.6,8 h-8.2 l1.6,-8 a4.5,4.5 0 0 1 2.5,-8Z', tone('#4d150d'))
  + glint(98, 30, 13, '#fffbe2') + glint(34, 34, 8, '#fffbe2'));

/** The battle against who guards the stage. */
const challenge = picture(104, 104, at(10, 10, medallion('#b5432f').body) + circle(52, 52, 42, outline('url(#gold)', 3))
  + `<g filter="url(#shadow)">${symbol('crossed-swords', 24, 22, 56, 'url(#snow)')}</g>`);

/** Lies around the view of a land. */
const frame = picture(80, 80, rect(3, 3, 74, 74, 12, outline(night, 6, .55)) + rect(3.5, 3.5, 73, 73, 11, outline('url(#gold)', 4.5))
  + rect(7, 7, 66, 66, 8, outline(gilt, 1.2, .6)), [20, 20, 40, 40]);

const ways: Record<string, Parameters<typeof roundButton>[0]> = { travel: ['tied-scroll', 'amber'], gift: ['present', 'cinnabar'], boss: ['oni', 'plum'] };

/** The colours of a season: the sky from above to the horizon, the far hills, the near ones, the light of the day, and how the hills run. */
type Season = [above: string, horizon: string, far: string, near: string, light: string, lie: number];
const seasons: Record<string, Season> = {
  1: ['#4f9aa8', '#d9f0d8', '#7fb6a6', '#2f6f5c', '#fffbe0', 1270], 2: ['#2f7fae', '#bfe6ea', '#5fa3a8', '#1f6a6a', '#fffdf0', 411],
  3: ['#8a5a6a', '#f8cf9a', '#c08a6a', '#8f3f28', '#ffe9b0', 1900], 4: ['#4a6488', '#dfe9f2', '#a9bccf', '#5f7d98', '#ffffff', 64],
};

/** A land as a postcard: it stands for the stages that lie there. */
function postcard([above, horizon, far, near, light, lie]: Season): Picture {
  const view = down(`day${lie}`, [0, above], [.7, horizon]) + rect(0, 0, 720, 400, 0, tone(`url(#day${lie})`)) + moon(500, 110, 34, light)
    + ridge({ y: 300, rise: 260, seed: lie, colour: far, haze: horizon, depth: 120 }) + cloud(200, 210, 1.5, .8)
    + ridge({ y: 440, rise: 230, seed: lie + 7, colour: near, haze: far, depth: 200, pines: 9, towers: [[190, .62]] }) + cloud(560, 330, 1.8, .75);
  return picture(340, 190, at(0, 0, view, 'scale(.4722 .475)'));
}

pictureFiles(Object.fromEntries(Object.entries(seasons).map(([map, season]) => [`map/${map}/small_${map}.png`, () => postcard(season)])));

/** A lamp behind what can be taken now. */
const ready: Picture = picture(132, 132, circle(66, 66, 65, tone('url(#light)', .75)));

sheet('hangup', {
  zx_chest: chest,
  zx_challenge: challenge,
  zx_frame: frame,
  zx_ready: ready,
  ...family('zx_fun_', ways, roundButton),
});
