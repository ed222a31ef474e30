/** The bag: a cabinet by lamplight, with what lies on its shelves, its painted doors, and the icons of its pages. */
import { at, circle, edged, ellipse, line, outline, path, picture, type Picture, rect, tone } from '../../draw.ts';
import { colours, down, round } from '../../palette.ts';
import { sheet } from '../../register.ts';
import { tabPictures } from '../home/mainBars.ts';
import { cloud, moon, pavilion, type Ridge, ridge } from '../scenery.ts';

const { gilt } = colours;

/** The whole cabinet: a carved beam above, a post at each side, and warm light on its back. Its middle stretches. */
function cabinet(): Picture {
  const post = (x: number) => rect(x, 50, 26, 400, 0, tone('url(#bagPost)')) + rect(x + 25, 50, 2, 400, 0, tone('#120807'))
    + [130, 416].map(y => rect(x - 3, y, 32, 14, 3, edged('url(#gold)', '#5a2c10', 1.6))).join('');
  const waves = (y: number) => Array.from({ length: 10 }, (_, index) => path(`M${index * 72 + 16},${y} q10,-9 20,0 t20,0`, outline(gilt, 2, .5))).join('');
  return picture(720, 450, '<linearGradient id="bagPost"><stop stop-color="#3d0f0b"/><stop offset=".4" stop-color="#b5432f"/><stop offset="1" stop-color="#4d130d"/></linearGradient>'
    + rect(0, 0, 720, 450, 0, tone('#22120e')) + Array.from({ length: 12 }, (_, index) => rect(index * 60, 50, 2, 400, 0, tone('#120807', .8))).join('')
    + round('lampfall', [0, '#ffce84', .8], [.5, '#e08a45', .3], [1, '#8a4a28', 0]) + '<clipPath id="cabinetTop"><rect width="720" height="220"/></clipPath><g clip-path="url(#cabinetTop)">'
    + ellipse(92, 90, 420, 250, tone('url(#lampfall)')) + ellipse(628, 90, 420, 250, tone('url(#lampfall)')) + '</g>'
    + post(0) + post(693) + rect(0, 0, 720, 52, 0, tone('#5a2a1b')) + rect(0, 24, 720, 2, 0, tone('#a35c36')) + waves(12) + waves(39) + rect(0, 50, 720, 3, 0, tone('url(#gold)'))
    + rect(27, 132, 666, 12, 0, tone('#9a5730')) + rect(27, 132, 666, 2.5, 0, tone('#f6c586'))
    + rect(0, 428, 720, 22, 0, tone('#5a2a1b')) + rect(0, 428, 720, 3, 0, tone('#d99a5a')), [60, 230, 600, 160]);
}

/** The name of a page hangs over it. */
const sign = picture(280, 88, [52, 228].map(x => line(`M${x},0 V18`, '#e9bb62', 4, 'stroke-dasharray="3 5"')).join('')
  + down('bagSign', [0, '#8a4a2a'], [.5, '#5a2415'], [1, '#35130b']) + rect(6, 18, 268, 70, 12, tone('#000', .4))
  + rect(6, 14, 268, 68, 12, edged('url(#bagSign)', 'url(#gold)', 4)) + rect(14, 22, 252, 52, 7, outline(gilt, 1.4, .55)));

/** One place on a shelf, in the light of its own lamp; it goes on from place to place. */
const niche = picture(132, 157, round('nook', [0, '#ffcf86', .62], [.5, '#d98545', .3], [1, '#8a4a28', 0])
  + down('board', [0, '#d08a50'], [.3, '#9a5730'], [1, '#4f2716']) + rect(0, 0, 132, 157, 0, tone('#27140f'))
  + '<clipPath id="nookEdge"><rect width="132" height="157"/></clipPath><g clip-path="url(#nookEdge)">' + ellipse(66, 14, 190, 210, tone('url(#nook)')) + '</g>'
  + rect(0, 0, 132, 8, 0, tone('#000', .42)) + rect(0, 0, 2.5, 146, 0, tone('#120807', .75)) + rect(129.5, 0, 2.5, 146, 0, tone('#120807', .75))
  + rect(0, 144, 132, 13, 0, tone('url(#board)')) + rect(0, 144, 132, 2.5, 0, tone('#f6c586')) + rect(0, 154, 132, 3, 0, tone('#1b0d0a', .85)));

const gilded = { roof: '#94601f', rib: '#ffe3a0', wall: '#6b2a1c' };

/** Lacquered doors below the shelves, with a landscape in gold; its sky stretches. */
function doors(): Picture {
  const gold = (colour: string, haze: string, more: Omit<Ridge, 'colour' | 'haze'>) => at(0, 0, ridge({ colour, haze, ...more }), 'scale(.917 1)');
  const leaf = (x: number) => rect(x, 6, 318, 748, 8, outline('#170a07', 5)) + rect(x + 3, 9, 312, 742, 6, outline('url(#gold)', 2.6)) + rect(x + 13, 19, 292, 722, 4, outline(gilt, 1.3, .45))
    + [[x + 13, 19, 1, 1], [x + 305, 19, -1, 1], [x + 13, 741, 1, -1], [x + 305, 741, -1, -1]].map(([left, top, across, along]) =>
      at(left, top, path('M0,40 V0 H40 M8,30 V8 H30', outline('#e9bb62', 2.6, .85)), `scale(${across} ${along})`)).join('');
  const pull = (x: number) => circle(x, 430, 15, edged('url(#gold)', '#2a1206', 2.4)) + circle(x, 430, 6, tone('#7a4a16')) + circle(x, 456, 20, outline('#1d0d05', 8)) + circle(x, 456, 20, outline('#f0c667', 4.4));
  return picture(660, 760, down('lacquerDoor', [0, '#3b1310'], [.5, '#521a14'], [1, '#2a0d0b']) + rect(0, 0, 660, 760, 6, tone('#1b0d0a')) + rect(6, 6, 648, 748, 6, tone('url(#lacquerDoor)'))
    + '<clipPath id="doorEdge"><rect x="10" y="10" width="640" height="740" rx="5"/></clipPath><g clip-path="url(#doorEdge)">'
    + moon(486, 196, 54, '#f6cf7c') + pavilion(176, 302, .66, gilded) + gold('#a8712c', '#5c2a18', { y: 520, rise: 250, rough: .57, seed: 41, depth: 120 }) + cloud(180, 380, 1.4, .22) + cloud(540, 420, 1.5, .2)
    + gold('#d19a3e', '#6b3319', { y: 610, rise: 190, rough: .54, seed: 92, depth: 130, pines: 9 }) + cloud(330, 540, 2, .2) + pavilion(520, 606, .78, gilded)
    + gold('#7a4a1c', '#3a1610', { y: 720, rise: 130, seed: 17, depth: 90, pines: 12 })
    + [[92, 112, 1], [146, 138, .8], [60, 152, .7]].map(([x, y, size]) => at(x, y, path('M2,3 Q13,0 22,12 Q31,0 42,3 Q31,4 22,16 Q13,4 2,3Z', tone('#f0c667')), `scale(${size})`)).join('') + '</g>'
    + leaf(9) + leaf(333) + pull(300) + pull(360), [60, 70, 540, 30]);
}

sheet('backpack', { bag_cabinet: cabinet, bag_sign: sign, bag_niche: niche, bag_doors: doors });

tabPictures({ beibao_tab_dj: 'knapsack', beibao_tab_sp: 'shatter', fb_tab_zbfb01: 'breastplate', jzxt_tab_jz01: 'rune-stone' });
