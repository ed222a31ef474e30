/** The general office at dawn, where each faction has its orb. */
import { at, brush, circle, edged, glint, outline, path, picture, type Picture, tone } from '../../draw.ts';
import { colours, round } from '../../palette.ts';
import { pictureFiles, sheet } from '../../register.ts';
import { cut } from '../backgrounds.ts';
import { cast, type Cast } from '../icons.ts';
import { hall } from './recruit/hall.ts';

pictureFiles({
  'ui/generalOffice/jjf_bg_zhaohuan.jpg': () => cut(hall('dawn'), 'middle'),
  'ui/generalOffice/jjf_bg_zhaohuan_shang.jpg': () => cut(hall('dawn'), 'up'),
  'ui/generalOffice/jjf_bg_zhaohuan_xia.jpg': () => cut(hall('dawn'), 'down'),
});

/** A great pearl in a ring of gold, with the faction's sign in it and its name on a ribbon. */
const orb = (name: string, sign: Cast, light: string, deep: string): Picture => picture(140, 140,
  round(`orb${deep.slice(1)}`, [0, '#ffffff', .95], [.3, light], [.8, deep], [1, '#120d1c']) + circle(70, 74, 62, tone(colours.night, .4))
  + circle(70, 68, 62, edged(`url(#orb${deep.slice(1)})`, 'url(#gold)', 5)) + circle(70, 68, 53, outline('#fff4d0', 1.6, .6))
  + cast(sign, 38, 28, 64) + path('M28,40 A50,50 0 0 1 112,40 A66,46 0 0 0 28,40Z', tone('#fff', .22)) + glint(104, 30, 12, '#fff')
  + at(70, 114, path('M-56,-17 H56 L48,0 56,17 H-56 L-48,0Z', edged('url(#cinnabar)', 'url(#gold)', 2.4)) + brush(name, 0, 10, 28, 'text-anchor="middle" fill="#fff6df"')));

sheet('generalOffice', {
  jjf_icon_zywei: orb('魔道', 'devil-mask_violet', '#c79bff', '#4a2763'), jjf_icon_zyshu: orb('仙庭', 'fluffy-cloud_gold', '#ffd88a', '#9a6420'),
  jjf_icon_zywu: orb('逆修', 'flame_cinnabar', '#ff9a7a', '#7a211b'), jjf_icon_zyqun: orb('异界', 'moon-orbit_azure', '#8fd0ff', '#22507e'),
  /** The token that calls them, over the altar. */
  jjf_pic_ling: () => picture(200, 200, circle(100, 100, 98, tone('url(#glow)', .9)) + cast('yin-yang_gold', 36, 36, 128) + glint(148, 48, 18, '#fff')),
  jjf_icon_swap: () => picture(48, 48, cast('card-exchange_violet', 4, 4, 40)),
});
