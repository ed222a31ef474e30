/** What landscapes are known by: a waterfall, a bridge, rocks and junks at sea. */
import { at, edged, line, path, rect, tone } from '../draw.ts';
import { between } from '../palette.ts';
import { cloud, pine } from './scenery.ts';

/** From a cliff at the left edge; its foot lies in the mist. */
export function falls(rock: string, mist: string): string {
  const strands = [196, 210, 226, 240, 256].map((x, index) => `M${x},${802 + index % 3 * 5} Q${x + 10},${900 + index * 9} ${x + 6 + index * 2},1180`).join('');
  return between('cliff', 740, 1230, [0, rock], [.45, rock], [1, mist]) + between('fall', 780, 1190, [0, '#f6fcf8', .95], [.6, '#e9f4f1', .85], [1, '#ffffff', .25])
    + path('M0,742 Q60,728 112,752 Q150,760 184,788 L196,806 176,880 190,960 168,1060 186,1240 H0Z', tone('url(#cliff)'))
    + path('M262,806 Q300,786 340,812 Q392,846 408,930 L392,1010 424,1090 440,1240 H268 L280,1060 262,960 276,880Z', tone('url(#cliff)'))
    + path('M184,790 Q226,776 266,800 Q282,960 284,1190 H172 Q196,980 184,790Z', tone('url(#fall)')) + line(strands, '#9cc3c4', 3, 'opacity=".5"')
    + line('M30,790 l12,70 M82,800 l-8,90 M128,830 l10,80 M322,850 l10,80 M366,900 l-6,70', '#0f2c36', 3, 'opacity=".2"')
    + pine(62, 740, .95, rock) + pine(120, 760, .7, rock) + pine(332, 814, .8, rock) + cloud(230, 1176, 1.5, .95) + cloud(150, 1206, 1.9, .7);
}

const deck = 'M92,964 Q360,842 628,964';

export function bridge(wood: string, mist: string): string {
  const posts = Array.from({ length: 15 }, (_, index) => {
    const share = (index + 1) / 16;
    // On the curve of the deck.
    const [x, y] = [92 + 536 * share, 964 - 244 * share * (1 - share)];
    return `M${x},${y} v-24`;
  }).join('');
  const roof = (y: number, half: number) => path(`M${360 - half},${y} q${half * .5},-4 ${half * .66},-26 h${half * .68} q${half * .16},22 ${half * .66},26 q-${half},12 -${half * 2},0Z`, edged(wood, '#d9a25a', 1.5));
  return between('crag', 900, 1230, [0, wood], [.4, wood], [1, mist])
    + path('M0,930 Q50,912 104,952 L128,972 110,1050 140,1130 128,1250 H0Z M720,930 Q670,912 616,952 L592,972 610,1050 580,1130 592,1250 H720Z', tone('url(#crag)'))
    + line(deck, '#2a1a16', 15) + line(deck, '#b9583c', 9) + line('M92,940 Q360,818 628,940', '#b9583c', 4.5) + line(posts, '#8a3d2d', 4)
    + rect(316, 852, 88, 50, 0, tone('#8a3d2d')) + [328, 350, 372].map(x => rect(x, 862, 15, 30, 2, tone('#ffdf95'))).join('') + roof(852, 76) + roof(828, 50)
    + pine(44, 924, 1.05, wood) + pine(676, 924, .95, wood);
}

/** A pillar out of the water, with pines on its head. */
export const rock = (x: number, y: number, size: number, colour: string): string => at(x, y,
  path('M-64,0 L-52,-70 -60,-118 -34,-168 -6,-190 22,-172 34,-120 58,-84 52,-40 70,0 Q0,16 -64,0Z', tone(colour))
  + line('M-30,-150 l8,60 M2,-176 l-6,80 M26,-120 l10,60 M-40,-70 l6,50', '#fff4d8', 2, 'opacity=".16"')
  + pine(-10, -184, .62, colour) + pine(28, -130, .5, colour) + line('M-84,6 H-30 M0,12 H86 M-40,20 H20', '#fff4d8', 2.5, 'opacity=".4"'), `scale(${size})`);

/** A ship with ribbed sails. */
export const junk = (x: number, y: number, size: number, colour: string): string => at(x, y,
  path('M-58,-14 Q-40,0 -34,8 H38 Q52,-4 62,-26 L44,-16 H-40Z', tone(colour)) + line('M-6,-14 V-112 M30,-14 V-82', colour, 4)
  + path('M-44,-26 Q-52,-70 -8,-112 Q20,-70 12,-26Z', tone('#d8764a')) + path('M22,-24 Q16,-56 32,-84 Q56,-56 52,-24Z', tone('#c4623c'))
  + line('M-46,-46 H13 M-40,-68 H10 M-28,-90 H4 M21,-44 H53 M25,-62 H48', '#7a2f1d', 2, 'opacity=".6"') + line('M-70,12 H60 M-40,19 H84', '#fff4d8', 2.2, 'opacity=".45"'), `scale(${size})`);
