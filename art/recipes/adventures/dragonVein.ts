/** The dragon vein: a cavern of jade through which light runs, and what rises from it. */
import { at, circle, edged, glint, line, outline, path, picture, type Picture, rect, tone } from '../../draw.ts';
import { between, colours, round } from '../../palette.ts';
import { pictureFiles, sheet } from '../../register.ts';
import { inThree, page } from '../backgrounds.ts';
import type { Effect } from '../effects.ts';
import { cast } from '../icons.ts';
import { medallion } from '../kit.ts';
import { cloud, dice, ridge, stars } from '../scenery.ts';

const { gilt, night } = colours;

/** Veins of light in the ground: each runs from the spring outwards. */
function veins(): string {
  const roll = dice(71);
  return Array.from({ length: 15 }, (_, index) => {
    const way = (index / 15 - .5) * 2;
    const points = Array.from({ length: 8 }, (_, step) => `${360 + way * step * 68 + (roll() - .5) * 34},${930 + step * (34 + 40 * (1 - Math.abs(way))) + (roll() - .5) * 14}`);
    const course = `M360,900 L${points.join(' L')}`;
    return line(course, '#58d8c0', 13, 'opacity=".16"') + line(course, '#a9ffe9', 3.2, 'opacity=".75"');
  }).join('');
}

const cavern = (): Picture => page(between('depth', 0, 1560, [0, '#06141f'], [.35, '#0d3340'], [.62, '#1d6a6c'], [1, '#0a2630']) + rect(0, 0, 720, 1560, 0, tone('url(#depth)'))
  + stars(19, 70, 700) + round('spring', [0, '#eafff6', .9], [.25, '#8cf0d6', .55], [1, '#2aa596', 0]) + circle(360, 780, 520, tone('url(#spring)', .6))
  + ridge({ y: 820, rise: 300, rough: .6, seed: 21, colour: '#1a5560', haze: '#48a49a', depth: 200 }) + cloud(160, 760, 2, .4) + cloud(590, 800, 2.2, .4)
  + ridge({ y: 930, rise: 130, rough: .55, seed: 47, colour: '#123f4a', haze: '#2f7d7c', depth: 640 }) + veins() + cloud(360, 930, 2.6, .45)
  + path('M0,0 H720 V300 Q700,420 664,250 Q640,170 610,330 Q580,430 548,210 Q500,120 470,170 Q430,90 360,110 Q300,100 262,190 Q226,120 190,260 Q160,420 126,240 Q90,150 62,330 Q30,430 0,300Z', tone('#071a24')));

pictureFiles(inThree('ui/dragon', cavern, { middle: 'lm_bg_bj1', up: 'lm_bg_bj1Up', down: 'lm_bg_bj1Down' }));

sheet('dragon', {
  lm_help: medallion('#2f5a63', cast('scroll-unfurled_gold', 17, 15, 50)),
  lm_add: picture(60, 60, circle(30, 30, 26, tone(night, .45)) + line('M30,16 V44 M16,30 H44', '#8ff0c4', 6)),
  lm_rest: picture(60, 60, circle(30, 30, 27, edged('#17303b', '#8fb7c4', 3)) + line('M30,14 V30 L41,37', '#d5f4ff', 4)),
  /** What an envoy stands on. */
  lm_dais: picture(190, 70, at(95, 36, circle(0, 0, 86, edged('#17414b', 'url(#gold)', 4)) + circle(0, 0, 70, outline('#8ff0c4', 2.5, .8)) + circle(0, 0, 46, outline(gilt, 2, .5)), 'scale(1 .34)')),
});

// ---- light

const { PI, sin, cos } = Math;

/** Rings run outwards, and a pillar of light stands up with sparks in it. */
export const veinLights: Record<string, Effect> = {
  ripple: { size: [240, 240], frames: 18, rate: 18, draw: (time, [light, hue]) => [0, .22, .44].map(start => {
    const way = Math.min(1, Math.max(0, (time - start) / .56));
    return way && circle(0, 0, 112 * way, outline(way < .5 ? light : hue, 9 * (1 - way) + .5, 1 - way));
  }).filter(Boolean).join('') + circle(0, 0, 90 * sin(time * PI), tone('url(#spot)', .8 * (1 - time))) },
  rising: { size: [240, 240], frames: 18, rate: 18, draw(time, [light, hue]) {
    const roll = dice(33);
    return rect(-34, -112, 68, 224, 30, tone('url(#spot)', .7 * sin(time * PI))) + Array.from({ length: 22 }, () => {
      const [angle, start, far] = [roll() * 2 * PI, roll() * .5, 18 + roll() * 80];
      const way = Math.min(1, Math.max(0, (time - start) / .5));
      return glint(cos(angle) * far, 96 - way * 190, 9 * sin(way * PI), way < .5 ? light : hue, sin(way * PI));
    }).join('');
  } },
};
