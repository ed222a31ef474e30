/** The guild's hall from inside: lacquered walls in warm light, its great banner, and what its people's rows are made of. */
import { at, circle, edged, ellipse, family, line, outline, path, picture, type Picture, rect, tone } from '../../draw.ts';
import { colours, down, round } from '../../palette.ts';
import { pictureFiles, sheet } from '../../register.ts';
import { inThree, page } from '../backgrounds.ts';
import { circleOfSigns } from '../signs.ts';

const { gilt, night } = colours;

/** Whatever the height of the window, its lower part looks the same: the hall's own things hang from the upper edge of the screen. */
const walls = (): Picture => page(down('wall', [0, '#4a2018'], [.3, '#5a2a1e'], [.5, '#33201d'], [1, '#1a1518'])
  + '<linearGradient id="pillar"><stop stop-color="#4a130e"/><stop offset=".35" stop-color="#b8402b"/><stop offset="1" stop-color="#3a0f0c"/></linearGradient>'
  + round('warmth', [0, '#ffcf86', .75], [.5, '#e08a44', .26], [1, '#e08a44', 0]) + rect(0, 0, 720, 1560, 0, tone('url(#wall)'))
  + [56, 178, 300, 422, 544].map(x => rect(x, -10, 120, 1600, 0, outline('#c99b45', 1.5, .22)) + rect(x + 9, -10, 102, 1600, 0, outline('#c99b45', 1, .14))).join('')
  + ellipse(360, 420, 900, 760, tone('url(#warmth)')) + at(360, 1020, `<g opacity=".5">${circleOfSigns}</g>`, 'scale(.72)') + [0, 676].map(x => rect(x, 0, 44, 1560, 0, tone('url(#pillar)'))).join(''));

pictureFiles(inThree('ui/guild', walls, { middle: 'hallBg', up: 'hallBgUp', down: 'hallBgDown' }));

/** A beam with cloth below it, as wide as the screen. */
const drapes = picture(720, 92, rect(-4, 0, 728, 26, 0, edged('#3b2018', '#c99b45', 2)) + [0, 1, 2, 3, 4, 5].map(place => path(`M${place * 120},26 h120 v14 Q${place * 120 + 60},${place === 2 || place === 3 ? 74 : 96} ${place * 120},40Z`,
  edged('#8e2c1e', 'url(#gold)', 2.5)) + path(`M${place * 120 + 22},28 q8,26 34,34 M${place * 120 + 98},28 q-8,26 -34,34`, outline('#c8503c', 3, .6))).join('')
  + [0, 120, 240, 360, 480, 600, 720].map(x => circle(x, 34, 7, edged('url(#gold)', '#5c2f0a', 1.5)) + line(`M${x - 4},42 v22 M${x},42 v26 M${x + 4},42 v22`, gilt, 2.4)).join(''));

/** Where the elders stand, on a carpet with the circle of signs. */
const dais = picture(720, 120, ellipse(360, 54, 560, 84, edged('#5a2c20', '#2a120d', 2.5)) + ellipse(360, 44, 560, 84, edged('#8e3524', 'url(#gold)', 3.5)) + ellipse(360, 44, 500, 70, outline(gilt, 1.6, .7))
  + at(360, 44, circleOfSigns, 'scale(.66 .095)') + ellipse(360, 42, 360, 44, tone('#ffd98a', .3)));

/** A scroll on the wall; it hangs as long as what it says. */
const scroll = picture(120, 140, rect(8, 10, 104, 118, 2, edged('url(#paper)', '#a9713a', 2)) + rect(14, 18, 92, 102, 0, outline('#c9a468', 1.3, .8))
  + [4, 122].map(y => rect(2, y, 116, 14, 7, edged('#6a3a20', gilt, 2))).join(''), [24, 30, 72, 80]);

/** Rows show what somebody is in the guild: the light on their left, and their rim. */
const posts: Record<string, [colour: string, rim: string]> = {
  chengyuan: ['#7fa3a4', '#cfae74'], zhanglao: ['#2f9a7c', '#2f8a73'], futuanzhang: ['#8a58c0', '#7a4aac'], juntuanzhang: ['#d9472c', '#c8922e'],
};
export const row = ([colour, rim]: [string, string]) => picture(200, 72, `<linearGradient id="post${colour.slice(1)}"><stop stop-color="${colour}" stop-opacity=".95"/><stop offset=".3" stop-color="${colour}" stop-opacity=".5"/><stop offset="1" stop-color="${colour}" stop-opacity="0"/></linearGradient>`
  + rect(1.5, 2.5, 197, 69, 14, tone(night, .4)) + rect(1.5, 1.5, 197, 68, 14, edged('#fffaf0', rim, 3)) + path('M15,3 H196 V68 H15 Q3,68 3,56 V15 Q3,3 15,3Z', tone(`url(#post${colour.slice(1)})`))
  + rect(5, 5, 190, 61, 11, outline('#ffffff', 1.4, .75)), [176, 20, 8, 30]);

sheet('guildHall', { guild_drapes: drapes, guild_dais: dais });
sheet('guild', { guild_scroll: scroll });
sheet('guild3', family('row_', posts, row));
