/** What lets an item stand out where it has no cell: the ribbon on which it floats up, and the light behind it in its tips. */
import { circle, family, outline, picture, type Picture, rect, tone } from '../draw.ts';
import { across, qualities } from '../palette.ts';
import { sheet } from '../register.ts';

/** A dark ribbon that fades at both ends, with the light of a quality on it. */
function ribbon(quality: number): Picture {
  const [deep, light] = qualities[quality];
  const [glow, thread] = [`dropGlow${quality}`, `dropThread${quality}`];
  return picture(320, 60, across(glow, deep, .4) + across(thread, light, 1)
    + rect(0, 0, 320, 60, 0, tone('url(#band)')) + rect(0, 0, 320, 60, 0, tone(`url(#${glow})`))
    + rect(0, 1, 320, 2, 0, tone(`url(#${thread})`)) + rect(0, 57, 320, 2, 0, tone(`url(#${thread})`)), [130, 20, 60, 20]);
}

sheet('common3', {
  ...family('drop_ribbon', { 0: 0, 1: 1, 2: 2, 3: 3, 4: 4, 5: 5, 6: 6 }, ribbon),
  item_halo: picture(140, 140, circle(70, 70, 69, tone('url(#mist)', .7)) + circle(70, 70, 52, tone('#fff6d8', .3))
    + circle(70, 70, 52, outline('#fff0b8', 2, .9)) + circle(70, 70, 57, outline('#fff0b8', 1, .5))),
});
