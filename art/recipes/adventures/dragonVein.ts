/** The dragon vein: a cavern of jade through which light runs, and what rises from it. */
import { at, circle, edged, ellipse, glint, line, outline, path, picture, type Picture, rect, tone } from '../../draw.ts';
import { between, colours, down, round } from '../../palette.ts';
import { pictureFiles, sheet } from '../../register.ts';
import { inThree, page } from '../backgrounds.ts';
import { dragonAlong } from '../../puppet/dragon.ts';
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
    const points = Array.from({ length: 8 }, (_, step) => `${360 + way * step * 74 + (roll() - .5) * 34},${900 + step * (44 + 40 * (1 - Math.abs(way))) + (roll() - .5) * 14}`);
    const course = `M360,870 L${points.join(' L')}`;
    return line(course, '#58d8c0', 13, 'opacity=".16"') + line(course, '#a9ffe9', 3.2, 'opacity=".75"');
  }).join('');
}

const cavern = (): Picture => page(between('depth', 0, 1560, [0, '#06141f'], [.35, '#0d3340'], [.62, '#1d6a6c'], [1, '#0a2630']) + rect(0, 0, 720, 1560, 0, tone('url(#depth)'))
  + stars(19, 70, 700) + round('spring', [0, '#eafff6', .9], [.25, '#8cf0d6', .55], [1, '#2aa596', 0]) + circle(360, 800, 520, tone('url(#spring)', .6))
  + ridge({ y: 820, rise: 300, rough: .6, seed: 21, colour: '#1a5560', haze: '#48a49a', depth: 200 }) + cloud(160, 760, 2, .4) + cloud(590, 800, 2.2, .4)
  + ridge({ y: 930, rise: 130, rough: .55, seed: 47, colour: '#123f4a', haze: '#2f7d7c', depth: 640 }) + veins() + ellipse(360, 872, 420, 110, tone('url(#spring)')) + cloud(360, 900, 2, .3)
  + path('M0,0 H720 V300 Q700,420 664,250 Q640,170 610,330 Q580,430 548,210 Q500,120 470,170 Q430,90 360,110 Q300,100 262,190 Q226,120 190,260 Q160,420 126,240 Q90,150 62,330 Q30,430 0,300Z', tone('#071a24')));

/** It rises from the spring in the colours of light. */
function dragonOfLight(): Picture {
  const coil = (share: number): [number, number] => [190 + 108 * Math.sin(.75 - share * 9.4) * (1 - .2 * share), 104 + 500 * share];
  const trail = `M${Array.from({ length: 60 }, (_, step) => coil(step / 59).map(Math.round).join()).join(' L')}`;
  return picture(400, 640, '<filter id="halo" x="-40%" y="-20%" width="180%" height="140%"><feGaussianBlur stdDeviation="20"/></filter>'
    + '<filter id="radiant" x="-20%" y="-20%" width="140%" height="140%"><feColorMatrix values=".9 .3 0 0 .1  .1 1 0 0 .3  0 .2 .8 0 .25  0 0 0 1 0"/></filter>'
    + `<g filter="url(#halo)">${line(trail, '#6ff0d0', 74, 'opacity=".6"') + line(trail, '#f0fff8', 30, 'opacity=".6"')}</g><g filter="url(#radiant)">${dragonAlong(coil)}</g>`);
}

pictureFiles(inThree('ui/dragon', cavern, { middle: 'lm_bg_bj1', up: 'lm_bg_bj1Up', down: 'lm_bg_bj1Down' }));

/** A scale of its hide, with a gem in it: each place for a hero. */
const gem = (key: string, [rim, light, middle, deep]: string[], mark: string): Picture => picture(100, 100, down(`hide${key}`, [0, '#24676a'], [1, '#0b2a35']) + rect(2, 2, 96, 96, 18, edged(`url(#hide${key})`, rim, 3))
  + line('M8,34 Q24,56 50,38 Q76,56 92,34 M8,68 Q24,92 50,72 Q76,92 92,68', '#7fd8c4', 2, 'opacity=".3"') + round(`gem${key}`, [0, light], [.55, middle], [1, deep])
  + circle(50, 51, 35, tone(night, .5)) + circle(50, 50, 32, edged(`url(#gem${key})`, rim, 3)) + path('M25,43 A27,27 0 0 1 75,43 Q64,33 50,33 Q36,33 25,43Z', tone('#fff', .34)) + mark);

sheet('dragon', {
  lm_light: dragonOfLight,
  /** Behind the dragon that has awoken a moon of jade has risen from the spring. It's shown larger: light needs no more. */
  lm_risen: picture(300, 330, round('risen', [0, '#8cf0d6', .55], [.6, '#58d8c0', .3], [1, '#2aa596', 0]) + circle(150, 140, 149, tone('url(#risen)')) + round('jadeMoon', [0, '#f4fff9'], [.6, '#cdf7e8'], [.93, '#7fe0c8'], [1, '#4fc0ac']) + circle(150, 140, 92, tone('url(#jadeMoon)', .8))
    + round('column', [0, '#eafff6', .8], [1, '#8cf0d6', 0]) + ellipse(150, 268, 44, 120, tone('url(#column)')) + cloud(96, 206, .46, .75) + cloud(214, 90, .4, .6)),
  lm_help: medallion('#2f5a63', cast('scroll-unfurled_gold', 17, 15, 50)),
  lm_add: gem('Free', ['url(#gold)', '#e2fff0', '#4fd0a4', '#136a5c'], line('M50,36 V64 M36,50 H64', '#0c3b33', 9, 'opacity=".45"') + line('M50,36 V64 M36,50 H64', '#ffffff', 5.5)),
  lm_closed: gem('Closed', ['#a8824a', '#6b7f80', '#33525c', '#10262f'], path('M50,36 A9,9 0 0 1 55,52 L58,67 H42 L45,52 A9,9 0 0 1 50,36Z', edged('#0a1a20', '#f0c667', 2))),
  lm_rest: gem('Resting', ['url(#gold)', '#e8fbff', '#6fb4dc', '#1f4a78'], line('M50,30 V42 L58,47', '#ffffff', 4)),
  /** Below them the light of the veins still shows. */
  lm_shade: picture(40, 90, down('veinShade', [0, '#061a22', 0], [.5, '#061a22', .62], [1, '#061a22', .5]) + rect(0, 0, 40, 90, 0, tone('url(#veinShade)')), [10, 60, 20, 20]),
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
