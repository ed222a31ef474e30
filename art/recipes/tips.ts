/** What the tips of gear are made of, in the colours of the qualities. */
import { at, circle, corners, edged, family, line, outline, path, picture, type Picture, rect, tone } from '../draw.ts';
import { colours, down, qualities } from '../palette.ts';
import { pictureFiles, sheet } from '../register.ts';
import { cloud, moon, pavilion, ridge } from './scenery.ts';

/** A colour between two. */
function mixed(from: string, to: string, share: number): string {
  const parts = [1, 3, 5].map(start => {
    const [one, other] = [from, to].map(colour => parseInt(colour.slice(start, start + 2), 16));
    return Math.round(one + (other - one) * share).toString(16).padStart(2, '0');
  });
  return `#${parts.join('')}`;
}

/** A hand scroll for the name: between the rollers lies paper with a breath of the quality's colour, bound in its silk. */
function titleScroll(quality: number): Picture {
  const [deep, light, rim] = qualities[quality];
  const silk = mixed(deep, colours.ink, .12);
  const roller = rect(0, 2, 11, 60, 4.5, edged('url(#gold)', '#5a3210', 1.5)) + rect(1.5, 13, 8, 38, 2, tone('#7a3a20', .5))
    + circle(5.5, 7, 2.2, tone('#fff6cf', .8)) + circle(5.5, 57, 2.2, tone('#fff6cf', .5));
  const binding = rect(9, 8, 22, 48, 2, tone(silk)) + path('M20,15 l7,8 -7,8 -7,-8Z M20,33 l7,8 -7,8 -7,-8Z', outline(rim, 1.4, .75))
    + rect(29, 8, 2.5, 48, 0, tone('url(#gold)'));
  return picture(160, 64,
    rect(10, 12, 140, 49, 3, tone(colours.night, .3))
    + down(`sheet${quality}`, [0, mixed(light, '#ffffff', .6)], [.45, mixed(light, '#fffdf4', .9)], [1, mixed(light, '#fff6e0', .45)])
    + rect(10, 8, 140, 48, 2, tone(`url(#sheet${quality})`))
    + rect(30, 8, 100, 4, 0, tone(silk)) + rect(30, 52, 100, 4, 0, tone(silk))
    + rect(30, 13.5, 100, 1.2, 0, tone(deep, .45)) + rect(30, 49.3, 100, 1.2, 0, tone(deep, .45))
    + binding + at(160, 0, binding, 'scale(-1 1)') + roller + at(160, 0, roller, 'scale(-1 1)'), [48, 20, 64, 24]);
}

/** The head of the card: mountains in the light of the quality. Its upper corners are those of the card. */
function tipGround(quality: number): Picture {
  const [deep, light] = qualities[quality];
  const dark = mixed(deep, colours.night, .52);
  const middle = mixed(deep, colours.night, .18);
  const seed = 41 + 100 * (quality % 5 + 1);
  const land = ridge({ y: 214, rise: 150, seed, rough: .56, depth: 60, colour: mixed(deep, light, .3), haze: mixed(light, '#fff6e0', .3) })
    + cloud(560, 150, .9, .5)
    + ridge({ y: 240, rise: 120, seed: seed + 22, rough: .54, depth: 70, colour: middle, haze: mixed(deep, light, .5), pines: 7 })
    + pavilion(612, 160, .4) + cloud(150, 196, 1.1, .45)
    + ridge({ y: 262, rise: 80, seed: seed + 46, rough: .5, colour: dark, haze: dark, pines: 12 });
  return picture(568, 176, '<clipPath id="head"><path d="M0,176 V14 Q0,0 14,0 H554 Q568,0 568,14 V176Z"/></clipPath>'
    + down(`air${quality}`, [0, dark], [.55, deep], [1, mixed(deep, light, .75)])
    + `<g clip-path="url(#head)">${rect(0, 0, 568, 176, 0, tone(`url(#air${quality})`))}${
      at(0, 0, moon(560, 62, 24, mixed(light, '#ffffff', .6)) + land, 'scale(.79)') + rect(0, 0, 568, 176, 0, tone('url(#shade)'))}</g>`
    + rect(0, 173, 568, 3, 0, tone('url(#gold)')));
}

/** Paper with a golden rim. The corners leave room for what lies close to the edge. */
const card = picture(120, 120, rect(3, 3, 114, 114, 20, edged('url(#paper)', 'url(#gold)', 6))
  + rect(6.5, 6.5, 107, 107, 17, outline('#fffdf2', 1.5, .9)) + rect(13, 13, 94, 94, 13, outline(colours.bronze, 1.5, .8))
  + corners(120, 120, line('M13,40 V30 Q13,13 30,13 H40', colours.cinnabar, 3.5)), [48, 48, 24, 24]);

sheet('common3', {
  tip_card: card,
});

sheet('common2', {
  ...family('bb_bg_tips', { 0: 0, 1: 1, 2: 2, 3: 3, 4: 4, 5: 5, 6: 6 }, titleScroll),
  /** Before the heading of a group. */
  tip_mark: picture(18, 18, path('M9,.5 L17.5,9 9,17.5 .5,9Z', edged('url(#cinnabar)', '#7a2015', 1)) + path('M9,4.5 L13.5,9 9,13.5 4.5,9Z', outline('#ffe2c0', 1.2, .8))),
});

pictureFiles(Object.fromEntries([0, 1, 2, 3, 4, 5, 6].map(quality =>
  [`icon/commonBg/sys_bg_color_${quality}.png`, () => tipGround(quality)])));
