/** The road into the mountains, at dawn: where campaigns set out. */
import { at, circle, line, outline, path, rect, tone } from '../draw.ts';
import { between, down } from '../palette.ts';
import { pictureFiles } from '../register.ts';
import { stoneLamp } from './loginLandscape.ts';
import { cloud, dice, moon, pavilion, pine, ridge } from './scenery.ts';

/** The road begins at the pass and ends at the player's feet. */
const [pass, feet] = [792, 1560];

/** How near a place on the road is: 0 at the pass, 1 at the player's feet. */
const nearness = (y: number) => (y - pass) / (feet - pass);

/** Where the road's middle lies, and how far its edges are from that: it winds the more often the farther away. */
function roadAt(y: number): [middle: number, half: number] {
  const near = nearness(y);
  return [372 + 190 * near ** .75 * Math.sin(5.6 * Math.log(near + .13) + 1.2) * (1 - near * .45), 4 + 165 * near ** 1.45];
}

const stations = Array.from({ length: 97 }, (_, index) => pass + (feet - pass) * (index / 96) ** 1.5);

/** A line along the road, so far to its left or right. */
const along = (side: number) => stations.map(y => {
  const [middle, half] = roadAt(y);
  return `${(middle + half * side).toFixed(1)},${y.toFixed(1)}`;
});

/** Slabs of stone, smaller and smaller towards the pass. */
const slabs = Array.from({ length: 34 }, (_, index) => {
  const y = pass + (feet - pass) * (index / 33) ** 2.1;
  const [middle, half] = roadAt(y);
  return `M${middle - half * .96},${y} q${half},${half * .1} ${half * 1.92},0`;
}).join('');

const road = between('road', pass, feet, [0, '#ffe9c0'], [.2, '#e6cfa4'], [.55, '#a99d8a'], [1, '#56676b'])
  + path(`M${along(-1.12).join(' L')} L${along(1.12).reverse().join(' L')}Z`, tone('#1b3a42', .45))
  + path(`M${along(-1).join(' L')} L${along(1).reverse().join(' L')}Z`, tone('url(#road)'))
  + line(slabs, '#2c4a50', 1.6, 'opacity=".28"') + line(`M${along(-.97).join(' L')}`, '#fff3d0', 2, 'opacity=".5"');

/** A banner of those who went before. */
const banner = line('M0,0 V-128', '#3a2a22', 4.5) + circle(0, -131, 4.5, tone('#e8b565'))
  + path('M2,-124 Q24,-132 44,-122 T84,-122 Q76,-104 84,-86 Q64,-92 44,-84 T2,-84Z', tone('#b5432f'))
  + path('M2,-124 Q24,-132 44,-122 T84,-122', outline('#f0c667', 2.5)) + path('M2,-84 Q24,-76 44,-84 T84,-86', outline('#f0c667', 2.5));

/** Something beside the road, as large as it is near. */
const beside = (y: number, side: number, body: string, size = 1) => {
  const [middle, half] = roadAt(y);
  return at(middle + half * side, y, body, `scale(${(.1 + nearness(y) * 1.35) * size})`);
};

/** Pines on the slopes, the far ones first; none stands on the road. */
function forest(): string {
  const roll = dice(41);
  return Array.from({ length: 46 }, (_, index) => {
    const y = pass + 40 + (feet - pass) * .62 * (index / 45) ** 1.6;
    const [middle, half] = roadAt(y);
    const x = roll() * 720;
    const size = .22 + nearness(y) * 1.9;
    return Math.abs(x - middle) < half + 62 * size ? '' : pine(x, y, size, nearness(y) < .2 ? '#54747e' : nearness(y) < .4 ? '#2f5560' : '#1b3d48');
  }).join('');
}

/** Grass on both sides, in dry strokes. */
function grass(): string {
  const roll = dice(7);
  const tufts = Array.from({ length: 420 }, () => {
    const near = roll() ** .7;
    const size = 2 + near * 16;
    return `M${roll() * 720},${pass + 30 + near * (feet - pass)} q${size * .1},${-size * .6} ${size * .5},${-size} m${-size * .5},${size} q${-size * .1},${-size * .5} ${-size * .4},${-size * .7}`;
  }).join('');
  return line(tufts, '#9cc0ae', 1.5, 'opacity=".22"');
}

const landscape = down('dawn', [0, '#2c4a72'], [.16, '#5f7fa2'], [.3, '#c2a9b4'], [.42, '#f6c9a6'], [.52, '#ffe9c6'])
  + rect(0, 0, 720, 1560, 0, tone('url(#dawn)')) + moon(392, 590, 62, '#fffbe8')
  + ridge({ y: 800, rise: 640, rough: .57, seed: 1270, colour: '#b3a8bf', haze: '#fbdfc2', depth: 190 }) + cloud(130, 560, 1.6, .8)
  + ridge({ y: 800, rise: 560, rough: .57, seed: 978, colour: '#8b93b0', haze: '#f6d8c0', depth: 130, pines: 7 })
  + cloud(600, 660, 1.9, .85) + cloud(150, 730, 1.7, .8)
  + down('slope', [0, '#a9b0a8'], [.1, '#6f9090'], [.42, '#2e5660'], [1, '#12303b'])
  + pavilion(372, 786, .6)
  + path('M0,770 Q90,800 190,782 T372,790 T560,776 T720,800 V1560 H0Z', tone('url(#slope)'))
  + ridge({ y: 960, rise: 420, rough: .57, seed: 1900, colour: '#4c777c', haze: '#2b535d', depth: 240, pines: 9 })
  + between('evening', 980, 1560, [0, '#0f2a35', 0], [1, '#0f2a35', .9]) + rect(0, 980, 720, 580, 0, tone('url(#evening)'))
  + grass() + road + forest()
  + [[880, 1.25], [1010, -1.2], [1180, 1.16]].map(([y, side]) => beside(y, side, stoneLamp, .9)).join('')
  + [[940, -1.3], [1120, -1.22]].map(([y, side]) => beside(y, side, banner)).join('')
  + cloud(90, 850, 1.9, .45) + cloud(650, 930, 2, .35);

pictureFiles({ 'ui/hangup/campaign_road.jpg': { width: 576, height: 1248, body: at(0, 0, landscape, 'scale(.8)') } });
