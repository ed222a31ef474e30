/** Where members help each other: an old tree that shines in the night. Wishes hang on it, and a lantern for each who has helped. */
import { at, circle, edged, ellipse, glint, line, outline, path, picture, type Picture, rect, tone } from '../../draw.ts';
import { between, colours, down, round } from '../../palette.ts';
import { pictureFiles, sheet } from '../../register.ts';
import { heaven, inThree, land, moods, page } from '../backgrounds.ts';
import { stamp } from '../cells.ts';
import { tabPictures } from '../home/mainBars.ts';
import { cloud, dice, ridge } from '../scenery.ts';

const { gilt, night } = colours;
const [cord, wood] = ['#c8341f', '#3a1d10'];

// ---- the tree

/** From the trunk into the crown: the way, and how thick. */
const boughs: [way: string, thick: number][] = [['M346,800 Q336,640 190,570 Q110,540 40,560', 38], ['M380,800 Q392,640 530,570 Q610,540 680,560', 38], ['M352,790 Q336,600 240,440', 32],
  ['M374,790 Q394,600 480,440', 32], ['M362,780 V440', 30]];

const trunk = path('M236,1200 Q316,1150 322,1020 Q308,900 330,800 Q340,740 300,690 L424,684 Q384,750 398,820 Q420,920 402,1020 Q408,1150 490,1200 Q420,1172 396,1190 Q362,1164 330,1192 Q304,1172 236,1200Z',
  edged('url(#bark)', wood, 4)) + line('M322,1160 Q360,1040 342,900 Q340,800 362,720 M352,1164 Q384,1010 364,880 M394,1150 Q376,1060 388,960 Q392,880 376,800', '#f6c27a', 3.5, 'opacity=".45"');

/** A cloud of leaves that the light reaches from above; the colours go from light to deep. */
function foliage([x, y, size]: Cloud, colours: readonly string[], roll: () => number): string {
  const spread = (index: number, count: number, part: number) => {
    const far = Math.sqrt((index + .5) / count) * size * part;
    return [Math.cos(index * 2.4) * far * 1.35, Math.sin(index * 2.4) * far * .62];
  };
  const layer = (count: number, part: number, rise: number, puff: number) => Array.from({ length: count }, (_, index) => {
    const [left, top] = spread(index + roll() * .5, count, part);
    return circle(left - rise * .3, top - rise, size * puff * (.75 + roll() * .5), '');
  }).join('');
  const fans = Array.from({ length: Math.round(size * .8) }, (_, index) => {
    const [left, top] = spread(index + roll(), size * .8, 1.04);
    return `<path d="M0,0 Q-7,-3 -6,-10 Q0,-13 6,-10 Q7,-3 0,0Z" transform="translate(${left.toFixed(1)} ${(top - size * .1).toFixed(1)}) rotate(${Math.round(roll() * 360)}) scale(${(.55 + roll() * .6).toFixed(2)})"/>`;
  }).join('');
  const [light, warm, middle, deep] = colours;
  return at(x, y, `<g fill="${deep}">${layer(16, 1, 0, .3)}</g><g fill="${middle}">${layer(18, .9, size * .12, .24)}</g>`
    + `<g fill="${warm}">${layer(15, .68, size * .25, .15)}</g><g fill="${light}">${fans}</g>`);
}

type Cloud = readonly [x: number, y: number, size: number];
const behind: Cloud[] = [[90, 400, 96], [210, 320, 104], [360, 280, 116], [510, 320, 104], [630, 400, 96], [360, 400, 110]];
const before: Cloud[] = [[30, 510, 84], [690, 510, 84], [140, 470, 88], [580, 470, 88], [260, 410, 90], [460, 410, 90], [360, 470, 92], [212, 528, 60], [508, 528, 60]];

/** Paper on red cords: what others have wished for. */
function wishes(): string {
  const roll = dice(41);
  return Array.from({ length: 24 }, (_, index) => {
    const [x, y, length] = [24 + index * 29, 520 + roll() * 40, 22 + roll() * 50];
    return line(`M${x},${y} v${length}`, cord, 2) + rect(x - 6, y + length, 12, 26, 2, tone(index % 3 ? '#f4563a' : '#fff0c8')) + line(`M${x},${y + length + 6} v14`, index % 3 ? gilt : '#b3472c', 1.8);
  }).join('');
}

const grove = (): Picture => {
  const mood = moods.night;
  const [far, high, middle] = land(mood, 12);
  const roll = dice(5);
  return page(heaven(mood, 360, 300) + ridge({ ...far, y: 900, rise: 260, depth: 160 }) + cloud(120, 800, 1.9, .3)
    + ridge({ ...high, y: 1010, rise: 210, depth: 180, pines: 9, towers: [[66, .7], [664, .6]] }) + cloud(610, 960, 2, .28)
    + ridge({ ...middle, y: 1110, rise: 130, rough: .5, depth: 160, pines: 12 })
    + round('shine', [0, '#ffe9a8', .95], [.35, '#f6b850', .5], [1, '#f0a840', 0]) + ellipse(360, 480, 1120, 900, tone('url(#shine)'))
    + down('hill', [0, '#8a8b4a'], [.2, '#4c6a48'], [.6, '#1c3d3c'], [1, '#0c2229']) + path('M0,1180 Q360,1080 720,1180 V1560 H0Z', tone('url(#hill)'))
    + ellipse(360, 1180, 620, 110, tone('url(#glow)', .75)) + behind.map(one => foliage(one, ['#f2b450', '#d6923a', '#bb7529', '#7a4520'], roll)).join('')
    + between('bark', 440, 1190, [0, '#b87238'], [.4, '#9a562c'], [.7, '#6f3d22'], [1, '#4a2816'])
    + boughs.map(([way, thick]) => line(way, wood, thick + 7)).join('') + trunk + boughs.map(([way, thick]) => line(way, 'url(#bark)', thick) + line(way, '#f0b468', 4, 'opacity=".4"')).join('') + ellipse(360, 610, 560, 240, tone('url(#glow)', .8))
    + before.map(one => foliage(one, ['#fff6c4', '#ffd76c', '#f3b840', '#b87428'], roll)).join('')
    + wishes() + Array.from({ length: 36 }, () => glint(roll() * 720, 300 + roll() * 780, 3 + roll() * 6, '#fff6c8', .4 + roll() * .5)).join('')
    + Array.from({ length: 46 }, () => ellipse(40 + roll() * 640, 1150 + roll() * 190, 9, 5, tone(roll() > .5 ? '#f2c14e' : '#c98a34', .8))).join(''));
};

pictureFiles(inThree('ui/guild', grove, { middle: 'zmyj_0001_1', up: 'zmyj_0001_2_shang', down: 'zmyj_0001_2_xia' }));
tabPictures({ zmyz_tab_0: 'asian-lantern', zmyz_tab_1: 'shaking-hands', zmyz_tab_2: 'tied-scroll' });

// ---- what hangs on it

/** A wish on a wooden board under its own little roof. */
const board = picture(300, 440, line('M64,74 L150,4 236,74', cord, 5) + circle(150, 8, 8, edged(cord, '#6a1a10', 2))
  + down('plank', [0, '#fbeccb'], [.5, '#f0d7a4'], [1, '#d8b070']) + path('M18,96 L150,60 282,96 V414 Q282,432 264,432 H36 Q18,432 18,414Z', `${edged('url(#plank)', '#6b3a1c', 5)} filter="url(#shadow)"`)
  + line('M30,180 Q150,168 270,186 M30,260 Q120,276 270,256 M30,340 Q180,328 270,344 M30,396 Q140,404 270,392', '#b98247', 1.6, 'opacity=".4"')
  + path('M28,106 L150,73 272,106 V410 Q272,422 260,422 H40 Q28,422 28,410Z', outline('#b98247', 1.6, .8))
  + path('M2,100 L150,56 298,100 L290,78 150,36 10,78Z', edged('#8e2c1e', 'url(#gold)', 3)) + [64, 236].map(x => circle(x, 78, 6, edged('url(#gold)', wood, 2))).join(''));

/** Here a wish is still to be written. */
const place = picture(136, 136, circle(68, 68, 66, tone('url(#glow)')) + circle(68, 68, 54, edged('#2b211c', 'url(#gold)', 5)) + circle(68, 68, 54, tone('url(#hollow)'))
  + circle(68, 68, 44, outline(gilt, 1.5, .5)) + line('M68,46 V90 M46,68 H90', '#fff0b8', 9) + line('M68,46 V90 M46,68 H90', '#ffd45e', 4));

/** A small lantern on a cord; it burns once somebody has come. */
const lantern = (x: number, isLit: boolean) => at(x, 0, line('M0,0 V18', cord, 3) + (isLit ? circle(0, 42, 44, tone('url(#glow)')) : '')
  + ellipse(0, 42, 46, 44, isLit ? edged('#ff7a3c', '#a32a14', 2.5) : edged('#5a463c', '#2a1a14', 2.5)) + ellipse(0, 42, 24, 42, isLit ? tone('#ffd98a') : outline('#7d675a', 1.5))
  + (isLit ? ellipse(0, 44, 14, 26, tone('#fffbe0')) : '') + rect(-13, 16, 26, 7, 3, edged(isLit ? '#f0c667' : '#8a7454', wood, 1.5)) + rect(-13, 61, 26, 7, 3, edged(isLit ? '#f0c667' : '#8a7454', wood, 1.5))
  + line('M-4,69 V84 M0,69 V88 M4,69 V84', isLit ? cord : '#6a4a40', 2.5));
const lanterns = (isLit: boolean) => picture(270, 92, [45, 135, 225].map(x => lantern(x, isLit)).join(''));

/** Mountains in thin ink, where a scroll has nothing more to say. */
const ink = picture(600, 170, '<linearGradient id="thin" x2="0" y2="1"><stop stop-color="#666"/><stop offset=".5" stop-color="#666"/><stop offset="1"/></linearGradient>'
  + `<mask id="dry">${rect(0, 0, 600, 170, 0, tone('url(#thin)'))}</mask><g mask="url(#dry)"><g transform="scale(.84 1)">${ridge({ y: 140, rise: 130, rough: .57, seed: 52, colour: '#b3b59a', haze: '#e6d8b4', depth: 50 })}`
  + `${ridge({ y: 166, rise: 80, seed: 73, colour: '#8d9a86', haze: '#e0d2ac', depth: 40, pines: 7 })}</g></g>`);

/** What the guild gives to whoever got all his wishes. */
const chest = picture(220, 190, circle(110, 100, 96, tone('url(#glow)')) + ellipse(110, 168, 190, 24, tone(night, .45))
  + down('lacquer2', [0, '#d9603f'], [.5, '#a83323'], [1, '#6a1c14']) + path('M26,84 Q24,26 70,24 H150 Q196,26 194,84Z', edged('url(#lacquer2)', '#3a0f0a', 4))
  + rect(26, 84, 168, 82, 8, edged('url(#lacquer2)', '#3a0f0a', 4)) + path('M36,74 Q38,36 72,34 H148', outline('#ffb48a', 3, .6))
  + [56, 164].map(x => path(`M${x - 11},26 H${x + 11} V166 H${x - 11}Z`, edged('url(#goldStuff)', '#5c2f0a', 2))).join('') + rect(22, 78, 176, 15, 5, edged('url(#goldStuff)', '#5c2f0a', 2.5))
  + rect(88, 66, 44, 48, 9, edged('url(#goldStuff)', '#5c2f0a', 2.5)) + circle(110, 86, 7, tone('#3a0f0a')) + path('M106,88 H114 L117,104 H103Z', tone('#3a0f0a'))
  + [56, 164].map(x => circle(x, 142, 4, tone('#fff0b8'))).join('') + glint(44, 44, 13, '#ffffff') + glint(176, 60, 9, '#ffffff'));

sheet('guildAid', {
  zmyj_0002: chest, guild_ink: ink, guild_wish: board, guild_wish_place: place, guild_lanterns: lanterns(true), guild_lanterns_off: lanterns(false),
});
sheet('guild', { guild_aided: picture(140, 96, at(70, 48, at(-47, -47, stamp('已完成', '#a3301f', 'cinnabar')), 'scale(1.4)')) });
