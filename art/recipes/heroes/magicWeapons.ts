/** Where heroes wear magic weapons: an old tree on a mountain, which bears them like fruit. */
import { at, circle, ellipse, glint, line, outline, path, picture, type Picture, rect, tone } from '../../draw.ts';
import { between, colours, down, round } from '../../palette.ts';
import { pictureFiles, sheet } from '../../register.ts';
import { cut, page } from '../backgrounds.ts';
import { cloud, dice, moon, pavilion, ridge, stars } from '../scenery.ts';

const { gilt, night } = colours;

/** The valley on which it looks down. */
const valley = (): Picture => page(between('eve', 0, 1300, [0, '#0b1a2c'], [.3, '#17384c'], [.62, '#356a74'], [.84, '#a9a684'], [1, '#e8cb98'])
  + rect(0, 0, 720, 1560, 0, tone('url(#eve)')) + stars(17, 130, 640) + moon(360, 480, 128, '#fff0cc')
  + ridge({ y: 1010, rise: 330, rough: .57, seed: 83, colour: '#5b8b90', haze: '#c9c3a0', depth: 150 }) + pavilion(96, 868, .5) + pavilion(640, 884, .42)
  + cloud(130, 930, 2, .7) + cloud(610, 950, 2.1, .7)
  + ridge({ y: 1150, rise: 210, seed: 29, colour: '#2f5f69', haze: '#7d9d94', depth: 180, pines: 10 }) + cloud(360, 1110, 3, .55)
  + ridge({ y: 1300, rise: 130, rough: .5, seed: 57, colour: '#17404a', haze: '#0d252e', depth: 120, pines: 8 }) + cloud(90, 1270, 2.2, .3) + cloud(650, 1280, 2.2, .3));

/** What it bears hangs here, from the lowest branches up to the top. */
const places = [[110, 768], [390, 768], [250, 606], [110, 486], [390, 486], [250, 368], [250, 228], [250, 88]];

/** From the root to the top, and to the sides. */
const trunk = 'M246,880 C262,800 226,730 250,650 C268,590 238,520 250,430 C260,360 240,300 250,228 C256,180 248,130 250,96';
const branches = ['M244,838 C210,800 160,822 110,772', 'M252,830 C296,796 340,820 390,772', 'M250,590 C214,530 160,556 110,490', 'M250,580 C290,530 340,556 390,490'];

/** A cloud of needles: round above, flat below, with light on its back. */
const puff = (x: number, y: number, size: number, shade: 'far' | 'near') => at(x, y,
  path('M-62,10 C-74,-6 -58,-22 -42,-20 C-38,-36 -14,-42 -2,-32 C10,-44 38,-38 40,-22 C58,-26 72,-6 60,10 C40,20 -40,20 -62,10Z', tone(`url(#${shade})`))
  + line('M-54,-8 q8,-14 20,-8 q6,-16 24,-10 M8,-30 q16,-6 24,8 q14,-2 18,10', '#bfe6c4', 2, `opacity="${shade === 'near' ? .6 : .3}"`)
  + line('M-44,8 l-6,7 M-24,12 l-3,8 M0,13 v8 M24,12 l3,8 M44,8 l6,7', '#10343b', 2, 'opacity=".45"'), `scale(${size})`);

/** What grows around a place, behind it and below. */
const foliage = ([x, y]: number[], roll: () => number) => {
  const some = () => (roll() - .5) * 14;
  return puff(x - 46 + some(), y - 34, .86, 'far') + puff(x + 48 + some(), y - 30, .82, 'far') + puff(x - 62, y + 18 + some(), .78, 'near')
    + puff(x + 64, y + 22 + some(), .76, 'near') + puff(x + some(), y + 50, .9, 'near');
};

const tree = (): Picture => {
  const roll = dice(12);
  const wood = (colour: string, wide: number, more = '') => line(trunk, colour, wide, more) + line(branches.join(''), colour, wide * .55, more);
  return picture(540, 870, down('far', [0, '#2c6f68'], [1, '#143f48']) + down('near', [0, '#4f9c80'], [.5, '#2a6d64'], [1, '#16454b']) + round('fruit', [0, '#ffe6a6', .85], [.45, '#ffd98a', .32], [1, '#ffd98a', 0])
    + at(20, 0, places.map(place => foliage(place, roll)).join('') + wood('#0e1f24', 30) + wood('#5a3a22', 23) + wood('#b98d4c', 7, 'opacity=".75" transform="translate(-4 0)"')
    + wood('#ffe3a0', 1.6, 'opacity=".6" transform="translate(-6 0)"')
    + places.map(([x, y]) => circle(x, y, 88, tone('url(#fruit)'))).join(''))
    + Array.from({ length: 16 }, () => glint(50 + roll() * 440, 40 + roll() * 780, 4 + roll() * 6, '#fff3cf', .8)).join(''));
};

pictureFiles({
  'icon/hero1/HeroMagicWeaponUiBg.jpg': () => cut(valley(), 'middle'),
  'icon/hero1/HeroMagicWeaponUiBg_up.jpg': () => cut(valley(), 'up'),
  'icon/hero1/HeroMagicWeaponUiBg_down.jpg': () => cut(valley(), 'down'),
  'icon/hero1/weaponTree.png': tree,
});

sheet('hero1', {
  /** Nothing hangs there yet. */
  weapon_place: picture(116, 116, circle(58, 60, 52, tone(night, .4)) + down('hollowFruit', [0, '#14303a'], [1, '#2f5a63']) + circle(58, 58, 50, tone('url(#hollowFruit)', .92))
    + circle(58, 58, 50, outline('url(#gold)', 4)) + circle(58, 58, 43, outline(gilt, 1.3, .45)) + ellipse(58, 32, 62, 24, tone('#fff', .07))),
});
