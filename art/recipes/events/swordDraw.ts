/** Where flying swords are drawn: old blades stand in a valley of stone, and those of the term hover over it. */
import { at, circle, edged, ellipse, glint, line, outline, path, picture, type Picture, rect, tone } from '../../draw.ts';
import { between, colours, type Material, materials, round } from '../../palette.ts';
import { pictureFiles, sheet } from '../../register.ts';
import { heaven, inThree, land, moods, page } from '../backgrounds.ts';
import { plaque } from '../contests/rankings.ts';
import { tabPictures } from '../home/mainBars.ts';
import { cloud, dice, ridge } from '../scenery.ts';
import { circleOfSigns } from '../signs.ts';

const { night } = colours;

// ---- the swords

interface Shape {
  /** What the blade and its fittings are made of. */
  blade: Material;
  fittings: Material;
  /** Half its width at the guard, and towards the point. */
  wide: number;
  narrow: number;
  /** Its guard, from the middle to the right. */
  guard: string;
  tassel: string;
}

/** A blade with its point down, as it hangs in the air; 0, 0 is the middle of its guard. */
function sword({ blade, fittings, wide, narrow, guard, tassel }: Shape): string {
  const [light, middle, deep, edge] = materials[blade];
  const [, metal, dark, rim] = materials[fittings];
  const half = (side: number, fill: string) => path(`M0,-4 L${side * wide},-4 L${side * narrow},232 L0,292Z`, tone(fill));
  return `<g filter="url(#softShadow)">${path(`M${-wide},-4 H${wide} L${narrow},232 L0,292 L${-narrow},232Z`, edged(deep, edge, 7))}</g>`
    + half(-1, middle) + half(1, deep) + line(`M0,0 V276`, light, 2.5, 'opacity=".95"') + line(`M${-wide + 3},4 L${-narrow + 2.5},230`, light, 2, 'opacity=".8"')
    + [40, 66, 92].map(y => path(`M0,${y} l5,9 -5,9 -5,-9Z`, tone(light, .75))).join('')
    // Its guard, its grip with the cords, its pommel with the tassel.
    + at(0, 0, path(guard, edged(metal, rim, 4)) + at(0, 0, path(guard, edged(metal, rim, 4)), 'scale(-1 1)')) + rect(-8, -78, 16, 72, 5, edged(dark, rim, 4))
    + line(Array.from({ length: 7 }, (_, index) => `M-7,${-14 - index * 9} l14,-6`).join(''), metal, 2.6) + circle(0, -86, 12, edged(metal, rim, 4)) + circle(0, -86, 4, tone(light))
    + circle(0, 0, 9, edged(middle, rim, 3)) + circle(-2, -3, 3, tone('#fff', .9))
    + line('M0,-98 q16,-26 34,-8 q10,12 4,34', tassel, 3.4) + path('M32,-72 h12 l4,46 q-10,6 -20,0Z', tone(tassel)) + line('M36,-66 l-3,38 M41,-66 l1,40', '#fff2d0', 1.4, 'opacity=".5"');
}

const plainGuard = 'M0,-11 H30 Q44,-9 46,2 Q34,10 22,7 L0,11Z';
const wings = 'M0,-10 Q24,-12 40,-30 Q54,-38 64,-32 Q58,-20 48,-12 Q60,-14 62,-4 Q44,14 0,12Z';
const horns = 'M0,-10 H24 Q40,-6 46,14 Q50,30 40,38 Q38,20 26,12 L0,12Z';

const swords: Record<number, Shape> = {
  3100010: { blade: 'azure', fittings: 'silver', wide: 13, narrow: 8, guard: plainGuard, tassel: '#3f86c8' },
  3100020: { blade: 'ink', fittings: 'gold', wide: 22, narrow: 18, guard: horns, tassel: '#b98d4c' },
  3100030: { blade: 'silver', fittings: 'azure', wide: 14, narrow: 9, guard: wings, tassel: '#e8f1f2' },
  3100040: { blade: 'gold', fittings: 'cinnabar', wide: 20, narrow: 15, guard: plainGuard, tassel: '#c2402a' },
  3100050: { blade: 'jade', fittings: 'gold', wide: 15, narrow: 12, guard: horns, tassel: '#2f8a73' },
  3100060: { blade: 'cinnabar', fittings: 'ink', wide: 17, narrow: 13, guard: wings, tassel: '#5a1f2a' },
};

/** In the light that it sheds. */
const hovering = (shape: Shape): Picture => picture(220, 460, round('aura', [0, materials[shape.blade][0], .8], [.5, materials[shape.blade][1], .35], [1, materials[shape.blade][1], 0])
  + ellipse(110, 240, 216, 440, tone('url(#aura)')) + at(110, 138, sword(shape)) + glint(84, 190, 13, '#ffffff') + glint(146, 320, 9, '#fffbe6') + glint(70, 388, 7, '#fffbe6'));

pictureFiles(Object.fromEntries(Object.entries(swords).map(([id, shape]) => [`icon/flyingSword/${id}.png`, () => hovering(shape)])));

// ---- the valley

/** Blades that nobody has called yet stand in the ground, the nearer the larger. */
function planted(): string {
  const roll = dice(61);
  const kinds = Object.values(swords);
  return Array.from({ length: 26 }, (_, index) => ({ depth: Math.sqrt(index / 26), side: index % 2 ? 1 : -1 })).map(({ depth, side }) => {
    const [x, y, size] = [360 + side * (150 + roll() * 190 + depth * 40), 850 + depth * 500, .16 + depth * .42];
    const shape = { ...kinds[Math.floor(roll() * kinds.length)], blade: 'ink', fittings: 'wood' } as const;
    return at(x, y, ellipse(0, 4, 70, 14, tone(night, .5)) + `<clipPath id="ground${Math.round(y)}"><rect x="-90" y="-420" width="180" height="420"/></clipPath>`
      + at(0, 0, at(0, -190, sword(shape), `rotate(${(roll() - .5) * 26})`), `scale(1)`).replace('<g ', `<g clip-path="url(#ground${Math.round(y)})" `), `scale(${size})`);
  }).join('');
}

/** A sword as high as a mountain, of stone, with a chain about it. */
const monument = at(360, 300, `<g opacity=".85">${path('M-40,0 H40 L30,420 0,520 -30,420Z', edged('#3a6474', '#142f3c', 5)) + path('M0,0 H40 L30,420 0,520Z', tone('#1f4452', .75)) + line('M0,6 V500', '#cfe6e2', 3, 'opacity=".5"')
  + path('M-128,-14 Q-60,-34 0,-26 Q60,-34 128,-14 Q110,18 60,14 H-60 Q-110,18 -128,-14Z', edged('#4d7a84', '#142f3c', 5)) + rect(-17, -150, 34, 128, 8, edged('#2b5260', '#142f3c', 5)) + circle(0, -166, 27, edged('#4d7a84', '#142f3c', 5))}</g>`
  + circle(0, -166, 9, tone('#bff3ff', .9)));

const valley = (): Picture => {
  const mood = moods.night;
  const [far, high, middle, , shore] = land(mood, 9);
  return page(heaven(mood, 560, 300) + ridge({ ...far, y: 700, rise: 300, rough: .57, depth: 150 }) + circle(360, 440, 430, tone('url(#glow)', .35))
    + monument + cloud(200, 640, 2, .6) + cloud(560, 690, 2.2, .7) + ridge({ ...high, y: 800, rise: 190, depth: 160, pines: 6, towers: [[84, .7]] }) + cloud(360, 760, 3, .75)
    + between('stone', 800, 1560, [0, '#7fa9a8'], [.16, '#3f6c78'], [1, shore.colour]) + path('M0,838 Q360,792 720,838 V1560 H0Z', tone('url(#stone)'))
    + line('M0,900 Q360,850 720,900 M0,1010 Q360,950 720,1010 M0,1160 Q360,1090 720,1160', middle.colour, 4, 'opacity=".35"')
    + at(360, 930, circle(0, 0, 330, tone('url(#glow)', .45)) + circleOfSigns, 'scale(.86 .34)') + planted() + cloud(80, 960, 2, .25) + cloud(660, 1060, 2.2, .22));
};

pictureFiles(inThree('ui/desenoActivity', valley, { up: 'fjzmBgUp', middle: 'fjzmBg', down: 'fjzmBgDown' }));

sheet('desenoActivity', {
  sword_title: plaque('飞剑招募'),
  /** Below a sword: its name, on paper. */
  sword_name: picture(200, 44, path('M12,2 H188 L198,22 188,42 H12 L2,22Z', edged('url(#paper)', 'url(#gold)', 2.5)) + path('M17,7 H183 L190,22 183,37 H17 L10,22Z', outline('#b98d4c', 1, .5)), [60, 10, 80, 24]),
});
tabPictures({ fjzm_tab_fjzm: 'sword-array' });
