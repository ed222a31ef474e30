/** The guild's arts: somebody sits among the stars, and each career's six arts shine around him. */
import { at, circle, edged, ellipse, glint, line, outline, path, picture, type Picture, rect, tone } from '../../draw.ts';
import { between, colours, round } from '../../palette.ts';
import { pictureFiles, sheet } from '../../register.ts';
import { inThree, page } from '../backgrounds.ts';
import { tabPictures } from '../home/mainBars.ts';
import { type Cast, cast } from '../icons.ts';
import { cloud, dice, ridge } from '../scenery.ts';

const { gilt, night } = colours;
const { cos, PI, sin } = Math;

interface Career {
  ground: string;
  /** The sky from the night above to the light around the middle. */
  sky: [night: string, deep: string, light: string];
  /** What the robe is woven of. */
  robe: [light: string, deep: string];
  sign: 'cinnabar' | 'violet' | 'azure' | 'jade';
  tab: string;
  /** Luck in blows, or against them. */
  luck: string[];
}

const [blows, guards] = [['bullseye', 'lightning-arc'], ['dodging', 'static-guard']];

const careers: Career[] = [
  { ground: 'hong', sky: ['#14060f', '#4a1119', '#c9532f'], robe: ['#ffe2b0', '#c8452c'], sign: 'cinnabar', tab: 'crossed-swords', luck: blows },
  { ground: 'zi', sky: ['#0d0824', '#33195e', '#9a5cc4'], robe: ['#f6deff', '#7a45b4'], sign: 'violet', tab: 'magic-swirl', luck: blows },
  { ground: 'lan', sky: ['#040e22', '#0f3768', '#4f97cc'], robe: ['#dcf4ff', '#2f70b4'], sign: 'azure', tab: 'round-shield', luck: guards },
  { ground: 'lv', sky: ['#031417', '#0c4039', '#4fae86'], robe: ['#e6ffe0', '#2a8a6a'], sign: 'jade', tab: 'lotus', luck: guards },
];

const hair = '#2a1a2c';

/** Whoever sits there has closed his eyes; light gathers between his hands. */
function sage([light, deep]: Career['robe']): string {
  const petal = 'M0,0 Q-30,-12 -28,-44 Q-10,-38 0,-18 Q10,-38 28,-44 Q30,-12 0,0Z';
  return between('silk', -90, 50, [0, light], [.45, deep], [1, '#1a1226'])
    + circle(0, -70, 250, tone('url(#halo)')) + [150, 128].map((radius, index) => circle(0, -78, radius, outline('#fff4cf', index ? 1.4 : 3, .55))).join('')
    + [-4, 4, -3, 3, -2, 2, -1, 1, 0].map(place => at(place * 25, 70 - Math.abs(place) * 5, path(petal, edged('#fff1d8', deep, 2)), `scale(.92 -.92) rotate(${place * 7})`)).join('')
    + ellipse(0, 42, 236, 34, edged('#ffe9b8', deep, 2)) + rect(-11, -98, 22, 18, 4, tone('#f0c9ac'))
    + path('M0,-88 C18,-88 28,-82 38,-72 C58,-52 60,-34 68,-16 C74,-4 84,2 98,8 C118,18 112,38 90,42 C60,50 26,48 0,48 C-26,48 -60,50 -90,42 C-112,38 -118,18 -98,8 C-84,2 -74,-4 -68,-16 C-60,-34 -58,-52 -38,-72 C-28,-82 -18,-88 0,-88Z', edged('url(#silk)', '#fff1c8', 3))
    + line('M-16,-84 L8,-40 M16,-84 L-14,-30 M-46,-40 Q-36,-8 -18,6 M46,-40 Q36,-8 18,6 M-92,26 Q-40,44 14,22 M92,26 Q50,40 26,32', '#fff1c8', 2.6, 'opacity=".75"')
    + circle(0, -136, 45, edged(hair, '#fff1c8', 2.5)) + [-37, 37].map(x => circle(x, -120, 8, tone('#f6d3b8'))).join('') + ellipse(0, -122, 72, 68, tone('#ffe9d2'))
    + path('M-39,-118 Q-44,-162 0,-164 Q44,-162 39,-118 Q34,-142 4,-148 Q-32,-142 -39,-118Z', tone(hair)) + [-1, 1].map(side => path(`M${side * 38},-122 Q${side * 46},-96 ${side * 36},-66 Q${side * 30},-92 ${side * 33},-118Z`, tone(hair))).join('')
    + line('M-22,-118 q7,6 14,0 M8,-118 q7,6 14,0', '#3a1f2a', 2.8) + line('M-5,-101 q5,4 10,0', '#b8543f', 2.4) + [-24, 24].map(x => ellipse(x, -108, 12, 7, tone('#f6a08c', .6))).join('')
    + circle(0, -134, 3.4, tone('#d9472c')) + circle(0, -194, 15, edged(hair, '#fff1c8', 2.5)) + line('M-22,-190 H22', gilt, 4)
    + ellipse(0, 14, 62, 24, edged('#ffe9d2', deep, 2)) + circle(0, -8, 44, tone('url(#light)')) + circle(0, -8, 9, tone('#fffdf0'));
}

/** The rings of an old star chart, with a mark for each hour. */
const chart = [250, 300].map(radius => circle(0, 0, radius, outline(gilt, 1.6, .38))).join('')
  + line(Array.from({ length: 72 }, (_, index) => {
    const turn = index * PI / 36;
    return `M${cos(turn) * 300},${sin(turn) * 300} L${cos(turn) * (index % 6 ? 308 : 318)},${sin(turn) * (index % 6 ? 308 : 318)}`;
  }).join(''), gilt, 1.6, 'opacity=".45"');

const heaven = ({ sky: [dark, deep, light], robe }: Career, seed: number): Picture => {
  const roll = dice(seed);
  return page(between('ether', 0, 1560, [0, dark], [.36, deep], [.62, deep], [1, dark]) + rect(0, 0, 720, 1560, 0, tone('url(#ether)'))
    + round('aura', [0, light, .95], [.4, light, .42], [1, light, 0]) + round('halo', [0, '#fff6d8', .85], [.4, '#ffe2a0', .3], [1, '#ffe2a0', 0])
    + ellipse(360, 592, 1040, 980, tone('url(#aura)')) + [[90, 330, 1.9], [640, 420, 2.1], [110, 800, 2.2], [600, 860, 2]].map(([x, y, size]) => at(x, y, cloud(0, 0, size, .13), 'rotate(-24)')).join('')
    + Array.from({ length: 190 }, () => circle(Math.round(roll() * 720), Math.round(roll() * 1100), .7 + roll() * 1.5, tone('#fff9e4', .3 + roll() * .6))).join('')
    + Array.from({ length: 22 }, () => glint(roll() * 720, roll() * 1000, 4 + roll() * 8, '#fffbe2', .45 + roll() * .5)).join('')
    + at(360, 592, chart) + at(360, 640, sage(robe), 'scale(.94)')
    + ridge({ y: 1290, rise: 170, seed: seed + 9, colour: deep, haze: dark, depth: 200, pines: 8, towers: [[120, .7], [610, .6]] }) + cloud(160, 1190, 2.4, .2) + cloud(600, 1230, 2.4, .2)
    + ridge({ y: 1440, rise: 120, rough: .5, seed: seed + 31, colour: dark, haze: dark, pines: 9 }));
};

/** Life, attack, harder blows, thicker skin. */
const common = ['heart-plus', 'sword-brandish', 'explosion-rays', 'shield-reflect'];

for (const [place, career] of careers.entries()) {
  const { ground, sign, tab, luck } = career;
  pictureFiles(inThree('ui/guild', () => heaven(career, 40 + place * 7), { middle: `zmjnBg_${ground}`, up: `zmjnBgUp_${ground}`, down: `zmjnBgDown_${ground}` }));
  pictureFiles(Object.fromEntries([...common, ...luck].map((symbol, index) => [`icon/guildSkill/${place + 1}_${index + 1}.png`, () => picture(104, 104, cast(`${symbol}_${sign}` as Cast, 22, 20, 60))])));
  tabPictures({ [`zmjn_tab_${place + 1}`]: tab });
}

sheet('guildArts', {
  guild_art_chosen: picture(152, 152, circle(76, 76, 75, tone('url(#glow)')) + circle(76, 76, 64, outline('#fff0b0', 3)) + circle(76, 76, 69, outline(gilt, 1.4, .7))
    + [0, 90, 180, 270].map(turn => at(76, 76, path('M0,-76 l6,9 -6,9 -6,-9Z', edged('#fff6cf', '#8b5a1c', 1.5)), `rotate(${turn})`)).join('')),
  /** An art's place in the sky; its ring fills with its level. */
  guild_art: picture(112, 112, circle(56, 56, 54, tone(night, .5)) + circle(56, 56, 50, edged('#0d1a28', '#6b5a40', 5)) + circle(56, 56, 45, tone('url(#shade)')) + circle(56, 56, 44, outline(gilt, 1.2, .35))),
  guild_art_ring: picture(112, 112, circle(56, 56, 50, outline('#8b5a1c', 9)) + circle(56, 56, 50, outline('url(#gold)', 6.5)) + circle(56, 56, 52, outline('#fff8d8', 1.6, .8))),
  guild_art_way: picture(132, 30, ellipse(66, 15, 130, 26, tone('url(#glow)')) + path('M2,15 Q66,10 130,15 Q66,20 2,15Z', tone('#fff3c0')) + glint(40, 15, 9, '#fffbe2') + glint(66, 15, 15, '#fffbe2') + glint(94, 15, 9, '#fffbe2')),
});
