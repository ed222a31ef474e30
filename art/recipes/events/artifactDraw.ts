/** The pavilion of artifacts: shelves of treasures round a gate to the evening sky, before which the promised one hovers. */
import { at, circle, edged, ellipse, line, outline, path, type Picture, rect, tone } from '../../draw.ts';
import { between, colours, down } from '../../palette.ts';
import { pictureFiles, sheet } from '../../register.ts';
import { inThree, page, vista } from '../backgrounds.ts';
import { plaque } from '../contests/rankings.ts';
import { tabPictures } from '../home/mainBars.ts';
import { type Cast, cast } from '../icons.ts';

const { bronze, gilt, night } = colours;

/** What stands on the shelves: where from the middle, how large a niche, and the treasure in it. */
const treasures: [x: number, y: number, width: number, height: number, thing: Cast][] = [
  [-330, 250, 96, 118, 'painted-pottery_azure'], [-228, 250, 110, 84, 'scroll-unfurled_wood'], [-228, 342, 110, 110, 'jug_violet'], [-330, 376, 96, 92, 'crystal-ball_jade'],
  [-330, 476, 78, 130, 'bookshelf_wood'], [-330, 614, 78, 96, 'gong_azure'], [-330, 718, 96, 112, 'cauldron_gold'], [-228, 760, 110, 92, 'mirror-mirror_silver'], [-330, 838, 96, 92, 'lotus-flower_rose'],
  [234, 250, 96, 92, 'harp_jade'], [118, 250, 110, 110, 'pagoda_gold'], [118, 368, 110, 84, 'tied-scroll_wood'], [234, 350, 96, 118, 'round-potion_cinnabar'],
  [252, 476, 78, 96, 'gem-pendant_violet'], [252, 580, 78, 130, 'ringing-bell_gold'], [234, 718, 96, 92, 'astrolabe_azure'], [118, 760, 110, 92, 'teapot_jade'], [234, 818, 96, 112, 'bonsai-tree_jade'],
];

/**
 * Here x counts from the page's left edge, while the list counts from the middle; pavilion adds
 * the 360. The gradients inside and shelf are defined there as well, so a niche needs that page
 * around it.
 */
const niche = ([x, y, width, height, thing]: (typeof treasures)[number]): string => {
  // Measured by the shorter side, so that a treasure fits both tall and wide niches.
  const size = Math.min(width, height) * .74;
  // Glow behind, treasure before it, board and gilt frame last. In a niche of 110 by 84 the
  // treasure is about 62 wide; its box ends at 76, just above the board at 77.
  return at(x, y, rect(0, 0, width, height, 6, edged('url(#inside)', '#1b0f0a', 3)) + ellipse(width / 2, height * .55, width * 1.1, height, tone('url(#glow)', .75))
    + cast(thing, (width - size) / 2, height - size - 8, size) + rect(-2, height - 7, width + 4, 9, 2, tone('url(#shelf)')) + rect(1.5, 1.5, width - 3, height - 3, 5, outline('url(#gold)', 1.6)));
};

/** Through it the mountains look in. */
const gate = at(360, 596, `<clipPath id="gate"><circle r="232"/></clipPath><g clip-path="url(#gate)">${at(-360, -850, vista('autumn', 17).body)}</g>`
  + circle(0, 0, 240, outline('#1b0f0a', 26)) + circle(0, 0, 240, outline('url(#shelf)', 20)) + circle(0, 0, 251, outline('url(#gold)', 3.5)) + circle(0, 0, 229, outline('url(#gold)', 3)));

/**
 * Runs the full height of the page, with four gold bands, each with a thinner one beneath. Placed
 * at -8 and 682, both pillars lose 8 of their 46 to the page's edge.
 */
const pillar = (x: number) => rect(x, 0, 46, 1560, 0, tone('url(#column)')) + [150, 620, 1010, 1400].map(y => rect(x, y, 46, 12, 2, tone('url(#gold)')) + rect(x, y + 18, 46, 4, 2, tone('url(#gold)', .7))).join('');
/**
 * The dark strip below is the beam's shadow, so whatever it should fall on has to be painted
 * earlier.
 */
const beam = (y: number, tall: number) => rect(0, y + tall, 720, 14, 0, tone(night, .45)) + rect(0, y, 720, tall, 0, tone('url(#shelf)')) + rect(0, y, 720, 3, 0, tone(bronze)) + rect(0, y + tall - 4, 720, 4, 0, tone('url(#gold)', .8));

/** Three steps of white stone, with light over them. */
const dais = at(360, 968, [[620, 96, 34], [500, 74, 12], [390, 56, -10]].map(([width, height, y]) => ellipse(0, y + 20, width, height, tone('#4c4036')) + ellipse(0, y, width, height, edged('#e9dcc0', '#8a6a42', 3))).join('')
  + ellipse(0, -10, 330, 44, outline('url(#gold)', 4)) + ellipse(0, -10, 270, 34, outline('#b98d4c', 2, .7)) + ellipse(0, -16, 420, 120, tone('url(#glow)', .7)));

/**
 * The order makes the depth. A half-dark sheet dims wall and treasures down to 940; the gate comes
 * after it and keeps its full light. The nine brackets start at 100, where the upper beam ends,
 * and reach 100 + 30 + 66 = 196, where the lower one begins. The thirteen floor lines are 66 apart
 * at the back and 190 at the front, with the seventh upright at 360. The pillars come last and
 * stand before everything else.
 */
const pavilion = (): Picture => page(between('wall', 0, 1560, [0, '#2a1712'], [.5, '#45261a'], [1, '#1b0f0c']) + rect(0, 0, 720, 1560, 0, tone('url(#wall)'))
  + down('shelf', [0, '#8a5432'], [.45, '#5d3521'], [1, '#311a10']) + down('inside', [0, '#2a1a14'], [1, '#7a4d2a'])
  + '<linearGradient id="column"><stop stop-color="#3a120d"/><stop offset=".45" stop-color="#a8402c"/><stop offset=".7" stop-color="#74261a"/><stop offset="1" stop-color="#2d0d0a"/></linearGradient>'
  + circle(360, 600, 480, tone('url(#glow)', .45)) + treasures.map(([x, ...rest]) => niche([x + 360, ...rest])).join('') + rect(0, 0, 720, 940, 0, tone('#1a0e0c', .5)) + gate + beam(60, 40) + beam(196, 26)
  + Array.from({ length: 9 }, (_, index) => at(40 + index * 80, 100, path('M-26,0 H26 L18,30 H-18Z', edged('url(#column)', gilt, 2)) + rect(-8, 30, 16, 66, 2, tone('url(#shelf)')))).join('')
  + between('floor', 930, 1560, [0, '#7a4a2c'], [.3, '#4c2b1c'], [1, '#1d100c']) + rect(0, 940, 720, 620, 0, tone('url(#floor)')) + rect(0, 936, 720, 7, 0, tone('url(#gold)', .8))
  + Array.from({ length: 13 }, (_, index) => line(`M${360 + (index - 6) * 66},942 L${360 + (index - 6) * 190},1560`, '#1d100c', 2.5, 'opacity=".5"')).join('')
  + dais + pillar(-8) + pillar(682));

// The pavilion is handed over as a function, not as a finished picture, just like the range of the
// archery.
pictureFiles(inThree('ui/godAnimal', pavilion, { up: 'ss_bg_hdcqUp', middle: 'ss_bg_hdcq', down: 'ss_bg_hdcqDown' }));

sheet('godAnimal', { artifact_title: plaque('神器宝阁') });
tabPictures({ sqbg_tab_sqbg: 'pagoda' });
