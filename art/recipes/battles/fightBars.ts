/** What stands over fighters' heads, and the medallion at the head of a battle. */
import { brush, circle, edged, outline, path, picture, type Picture, rect, symbol, tone } from '../../draw.ts';
import { colours, down } from '../../palette.ts';
import { sheet } from '../../register.ts';
import { button } from '../kit.ts';

const { gilt, night } = colours;

/** Behind the bar of hit points and the pips of anger, dark enough for any headgear below; with room for the faction on the left. */
const plate = picture(136, 39, path('M30,2 H128 Q135,2 135,10 Q135,18 128,18 H113 L106,30.5 H30Z', edged('#0d2029', 'url(#gold)', 1.6))
  + circle(17, 17, 16, tone(night)) + circle(17, 17, 15.5, outline('url(#gold)', 1.8)));

const bar = (name: string, light: string, middle: string, deep: string): Picture => picture(24, 10,
  down(name, [0, light], [.45, middle], [1, deep]) + rect(0, 0, 24, 10, 5, tone(`url(#${name})`)) + rect(3, 1.5, 18, 2, 1, tone('#fff', .45)),
  [6, 3, 12, 4]);

const pip = (fill: string, rim: string, more = '') => picture(16, 14, `<path d="M8 1 L15 7 8 13 1 7Z" fill="${fill}" stroke="${rim}" stroke-width="1.6"/>${more}`);

/** "战" on cinnabar, in a ring of gold. */
const medallion = picture(104, 104, down('seal', [0, '#e46a44'], [1, '#8f2416']) + circle(52, 52, 48, tone(night, .5))
  + circle(52, 50, 46, edged('url(#seal)', 'url(#gold)', 5)) + circle(52, 50, 39, outline(gilt, 1.4, .6)) + brush('战', 25, 69, 54, tone('#fff6df')));

/** What a line-up's factions give its side: a sign in a ring, none for a mixed one. */
export function halo(number: string, isGround: string): Picture {
  const faction = Number(number) % factions.length;
  if (isGround) return picture(64, 64, circle(32, 32, 29, edged('#142c35', 'url(#gold)', 3)) + circle(32, 32, 24, outline(gilt, 1, .4)));
  return picture(64, 64, symbol(factions[faction], 14, 14, 36, '#f7e2a8'));
}
const factions = ['yin-yang', 'mountains', 'flame', 'wave-crest', 'lotus-flower', 'pentacle', 'star-formation'];

/** A piece of a small bar, which stretches in its middle. */
const piece = (name: string, light: string, deep: string): Picture =>
  picture(7, 8, down(name, [0, light], [1, deep]) + rect(0, 0, 7, 8, 3, tone(`url(#${name})`)), [3, 3, 1, 2]);

// Over those who walk an open map: the bar's frame, what is lost and what is left, and the marks of its quarters.
sheet('openmap', {
  xuetiao_di: picture(9, 10, rect(0, 0, 9, 10, 4, tone(night, .85)), [4, 4, 1, 2]),
  hongse_xue: piece('lost', '#ff8a6a', '#a82a1c'),
  lvsexue: piece('left', '#a8f5b4', '#2a9a58'),
  zc11: picture(2, 8, rect(0, 0, 2, 8, 0, tone(night, .7))),
});

sheet('fightui', {
  zz_name_bg: plate,
  zz_name_xue_bg: picture(24, 10, rect(0, 0, 24, 10, 5, tone(night, .8)), [6, 3, 12, 4]),
  zz_name_xue1: bar('life', '#c9ffd0', '#4fce74', '#1d7d49'),
  zz_name_xue2: bar('loss', '#ffe2c4', '#f08a4a', '#b1391f'),
  zdbx_4: pip('#ffc94d', '#fff2c4', '<path d="M8 3.4 L11.6 7 8 7Z" fill="#fff" opacity=".7"/>'),
  zdbx_5: pip('#10212a', '#5f7f86'),
  fight_medallion: medallion,
  /** The button that sets the speed, and what lies on it. */
  fight_button: button('lacquer'),
  fight_speed: picture(44, 44, `<g filter="url(#shadow)">${symbol('fast-forward-button', 3, 3, 38, '#f6c64b')}</g>`),
  /** Hangs from the bar, with the round on it. */
  fight_round: picture(120, 44,
    path('M2,1 H118 L108,34 Q106,41 98,41 H22 Q14,41 12,34Z', edged('url(#lacquer)', 'url(#gold)', 2.5)) + path('M9,3 L16,32 Q17,36 23,36 H97 Q103,36 104,32 L111,3', outline(gilt, 1, .35)), [40, 10, 40, 10]),
});
