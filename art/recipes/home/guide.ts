/** What leads new players: a finger, its bubble, the scroll of a story; and a medallion for each function that opens. */
import { at, circle, edged, family, glint, line, outline, path, picture, rect, tone } from '../../draw.ts';
import { colours } from '../../palette.ts';
import { pictureFiles, sheet } from '../../register.ts';
import type { Effect } from '../effects.ts';
import { cast } from '../icons.ts';
import { roundButton } from './mainScreen.ts';

const { bronze, gilt, ink } = colours;

/** A hand in a wide sleeve; the tip of its finger lies at 18, 8. */
const finger = picture(116, 128, `<g filter="url(#shadow)">${
  path('M12,14 Q8,4 18,3 Q26,3 29,12 L45,46 Q50,38 58,42 Q64,36 71,43 Q78,39 84,47 Q98,62 96,84 L70,104 Q52,96 42,84 Q28,70 24,62 Q20,53 28,52 Q33,52 38,60Z',
    edged('#ffe6d2', '#8f4a32', 3))
  + line('M45,46 L52,60 M58,43 L65,57 M71,44 L77,57', '#c98568', 2.5)
  + path('M14,9 Q18,4 23,9 L25,14 Q19,12 16,15Z', tone('#f49a86', .75))
  + path('M62,106 Q84,98 98,76 L112,92 Q106,116 78,124Z', edged('url(#cinnabar)', '#5d160e', 3))
  + path('M62,106 Q84,98 98,76 L102,81 Q88,104 67,112Z', edged('url(#gold)', '#6b3c10', 1.2))
}</g>`);

const bubble = picture(120, 90, rect(3, 3, 114, 84, 18, edged('url(#paper)', ink, 2)) + rect(4.5, 4.5, 111, 81, 16.5, outline('url(#gold)', 3))
  + rect(9, 9, 102, 72, 12, outline(gilt, 1.2, .7)), [30, 30, 60, 30]);
const tail = picture(26, 22, path('M1,0 H25 L13,20Z', edged('#ead9b4', 'none', 0)) + line('M1,1 L13,20 25,1', '#d9a441', 3));

/** On which the story stands: silk on two rollers. */
const scroll = picture(200, 200, `<g filter="url(#shadow)">${rect(14, 8, 172, 184, 10, edged('url(#paper)', bronze, 2))}</g>`
  + rect(22, 16, 156, 168, 6, outline('url(#gold)', 2)) + [10, 178].map(x => rect(x, 2, 12, 196, 6, edged('url(#cinnabar)', '#5d160e', 1.5))
  + rect(x - 1, 2, 14, 12, 4, edged('url(#gold)', '#6b3c10', 1)) + rect(x - 1, 186, 14, 12, 4, edged('url(#gold)', '#6b3c10', 1))).join(''),
[60, 60, 80, 80]);
const nameBand = picture(120, 58, path('M4,8 H116 L106,29 116,50 H4 L14,29Z', edged('url(#jade)', '#123f36', 2))
  + path('M12,13 H107 L99,29 107,45 H12 L20,29Z', outline(gilt, 1.4, .8)), [40, 10, 40, 38]);

/** A function that opens with a level, by its id. */
const functions: Record<string, Parameters<typeof roundButton>[0]> = {
  20: ['star-formation', 'amber'], 50: ['kimono', 'plum'], 70: ['wingfoot', 'azure'], 95: ['two-coins', 'amber'], 115: ['paw-print', 'jade'], 130: ['compass', 'teal'], 140: ['tied-scroll', 'amber'], 170: ['lotus-flower', 'azure'],
  180: ['present', 'cinnabar'], 190: ['hourglass', 'jade'], 200: ['winged-sword', 'azure'], 230: ['linked-rings', 'plum'],
  260: ['duality-mask', 'plum'], 1000: ['cauldron', 'cinnabar'], 1020: ['spark-spirit', 'plum'], 2000: ['three-friends', 'jade'],
  2010: ['crystal-ball', 'plum'], 3000: ['mountains', 'teal'], 3015: ['checked-shield', 'cinnabar'], 3030: ['pagoda', 'azure'], 3040: ['island', 'jade'], 3060: ['maze', 'plum'],
  3080: ['mountaintop', 'teal'], 3090: ['rolling-dices', 'cinnabar'], 3110: ['stone-tablet', 'amber'], 4000: ['temple-gate', 'teal'], 5000: ['crossed-swords', 'cinnabar'],
  5020: ['crown', 'amber'], 5030: ['laurel-crown', 'azure'], 5040: ['rank-3', 'plum'], 5050: ['winged-sword', 'jade'],
  6000: ['two-coins', 'amber'], 7000: ['gem-pendant', 'azure'], 99901: ['three-friends', 'cinnabar'], 99906: ['astrolabe', 'amber'],
  99908: ['flying-flag', 'cinnabar'], 99909: ['double-dragon', 'jade'],
};

sheet('guide2', {
  guide_finger: finger, guide_bubble: bubble, guide_tail: tail, guide_scroll: scroll, guide_name: nameBand,
  guide_dice: picture(44, 44, cast('perspective-dice-six-faces-random_jade', 2, 2, 40)),
});
pictureFiles(family('icon/openfunction/', Object.fromEntries(Object.entries(functions).map(([id, row]) => [`${id}.png`, row])), roundButton));

const wave = (time: number) => Math.sin(time * Math.PI);

/** Rings that run out from what is to be tapped. */
const beacon: Effect = { size: [150, 150], frames: 24, rate: 20, draw(time, [light, hue]) {
  const ring = (late: number) => {
    const age = (time + late) % 1;
    return circle(0, 0, 24 + 46 * age, outline(hue, 5 * (1 - age) + .5, wave(age))) + circle(0, 0, 24 + 46 * age, outline(light, 1.5, .9 * wave(age)));
  };
  return circle(0, 0, 34, tone('url(#spot)', .35)) + ring(0) + ring(.5)
    + [0, 1, 2, 3].map(index => at(0, 0, glint(0, -52 - 6 * wave((time * 2 + index / 4) % 1), 8 * wave((time + index / 4) % 1), light), `rotate(${45 + index * 90 + time * 90})`)).join('');
} };

/** A ripple where a tap went wide. */
const ripple: Effect = { size: [90, 90], frames: 10, rate: 25, draw: (time, [light, hue]) =>
  circle(0, 0, 8 + 30 * time, outline(hue, 4 * (1 - time) + .5, 1 - time)) + line('M-7,-7 L7,7 M7,-7 L-7,7', light, 4, `opacity="${1 - time}"`) };

export const beacons = { beacon, ripple };
