/** The feast: a terrace over the mountains at dusk, lanterns above long tables. */
import { at, ellipse, line, path, rect, tone } from '../../draw.ts';
import { colours, down } from '../../palette.ts';
import { pictureFiles, sheet } from '../../register.ts';
import { inThree, page, vista } from '../backgrounds.ts';
import { plaque } from '../contests/rankings.ts';
import { tabPictures } from '../home/mainBars.ts';
import { cast } from '../icons.ts';
import { ornaments } from '../ornaments.ts';
import { cloud, pavilion } from '../scenery.ts';

/**
 * Paints one tall background, a terrace at dusk with two laid tables and four lanterns, and
 * registers it together with two titles and a tab. The parts are strings of markup joined from
 * back to front: view, pavilions, floor, tables, lanterns.
 */
const { night } = colours;

/** A low table with what stands on it. */
const table = (dishes: string): string => ellipse(0, 40, 150, 16, tone(night, .3)) + rect(-128, -10, 256, 22, 8, tone('#6d3a20')) + rect(-132, -18, 264, 16, 8, tone('#9c5a30'))
  + [-104, 92].map(x => rect(x, 12, 14, 28, 4, tone('#5a2e18'))).join('') + dishes;

/**
 * The dishes end between y -20 and -16, about where the table top begins at -18. Both tables share
 * this one string.
 */
const served = cast('teapot_jade', -96, -78, 62) + cast('sake-bottle_azure', -28, -80, 60) + cast('peach_rose', 40, -72, 54);

/**
 * The right table is the left one mirrored by its negative scale, so both teapots stand on the
 * outer side. A lantern is moved left by 55 of its own units, scaled with it: 66 for size 1.2.
 */
const terrace = () => page(vista('dusk', 23).body + cloud(360, 690, 3.2, .6) + pavilion(110, 690, 1.6) + pavilion(612, 690, 1.6)
  + down('boards', [0, '#b98a58'], [.3, '#8a5c38'], [1, '#3c2a26']) + path('M0,850 Q360,806 720,850 V1560 H0Z', tone('url(#boards)'))
  + [920, 1010, 1130, 1290].map(y => line(`M0,${y} Q360,${y - 34} 720,${y}`, '#2e1d18', 2.5, 'opacity=".35"')).join('')
  + at(104, 930, table(served), 'scale(.8)') + at(616, 930, table(served), 'scale(-.8 .8)')
  + [[60, 160, 1.2], [660, 150, 1.2], [178, 96, .8], [548, 92, .8]].map(([x, y, size]) => at(x - 55 * size, y + 90, ornaments.lantern.body, `scale(${size})`)).join(''));

pictureFiles(inThree('ui/swingGift', terrace, { up: 'jq_bg_tyjyUp', middle: 'jq_bg_tyjy', down: 'jq_bg_tyjyDown' }));

// gifts.ts fills a sheet of the same name, with another key.
sheet('swingGift', { feast_title: plaque('群贤宴'), newcomers_title: plaque('新秀招募') });

tabPictures({ qxy_tab_qxy: 'sake-bottle' });
