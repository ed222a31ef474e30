/** The window of a hero's silk bags. */
import { at, circle, edged, ellipse, line, outline, path, picture, type Picture, rect, tone } from '../../draw.ts';
import { colours, down, round } from '../../palette.ts';
import { pictureFiles, sheet } from '../../register.ts';
import { cast } from '../icons.ts';
import { cloud, pavilion, ridge, stars } from '../scenery.ts';

const { cinnabar, gilt } = colours;

/** A knot in the cord, between two bags. */
const knot = path('M0,-10 L10,0 0,10 -10,0Z', edged(cinnabar, 'url(#gold)', 2.5)) + line('M-3,12 V24 M0,12 V28 M3,12 V24', '#d8623f', 1.8);

/** How far the cord reaches from its middle. */
const reach = 225;

/** A night on the mountain: the bags hang on a cord around the hero, and the moon stands behind him. */
const night = (): Picture => picture(604, 590, '<clipPath id="window"><rect width="604" height="590" rx="18"/></clipPath><g clip-path="url(#window)">'
  + down('dark', [0, '#142a4a'], [.5, '#33597d'], [.8, '#7f9aa6'], [1, '#b9c0b0']) + rect(0, 0, 604, 590, 0, tone('url(#dark)')) + at(0, 0, stars(27, 60, 240))
  + round('halo', [0, '#fff3cf', .9], [.45, '#ffe9b8', .35], [1, '#ffe9b8', 0]) + circle(302, 285, 250, tone('url(#halo)')) + circle(302, 285, 112, tone('#fff6dc'))
  + at(-50, 0, ridge({ y: 430, rise: 150, seed: 61, colour: '#4a7389', haze: '#a9bdb8', depth: 90 }) + pavilion(110, 404, .5) + pavilion(610, 404, .5)
    + cloud(180, 424, 1.5, .6) + cloud(560, 430, 1.4, .6) + ridge({ y: 480, rise: 70, seed: 19, colour: '#2c5566', haze: '#6f929a', depth: 110, pines: 9 }))
  + down('turf', [0, '#2b5a60'], [1, '#12303a']) + path('M0,440 Q302,388 604,440 V590 H0Z', tone('url(#turf)')) + ellipse(302, 412, 290, 66, edged('#3f7a78', 'url(#gold)', 3)) + ellipse(302, 412, 246, 50, outline(gilt, 1.4, .6))
  + at(302, 295, circle(0, 0, reach, outline('#0d1f2c', 9, .45)) + circle(0, 0, reach, outline('#c9913f', 5)) + circle(0, 0, reach, outline('#fff0c0', 1.5, .8))
    + Array.from({ length: 16 }, (_, index) => (index * 22.5 + 11.25) * Math.PI / 180).map(angle => at(reach * Math.cos(angle), reach * Math.sin(angle), knot)).join(''))
  + '</g>' + rect(2, 2, 600, 586, 16, outline('url(#gold)', 5)) + rect(7, 7, 590, 576, 12, outline(gilt, 1.4, .5)));

pictureFiles({ 'ui/hero/silk_night.png': night });

sheet('hero1', {
  /** On the button that opens it. */
  hero_silk: picture(44, 44, circle(22, 22, 20, edged('#3b2450', 'url(#gold)', 2.5)) + cast('swap-bag_gold', 9, 8, 26)),
});
