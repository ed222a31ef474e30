/** Where spirit animals live: the garden and the hall of growth, their tabs, and the pictures of their skills. */
import { at, circle, ellipse, line, outline, path, picture, type Picture, rect, symbol, tone } from '../../draw.ts';
import { colours, down, round } from '../../palette.ts';
import { animalOf } from '../../puppet/animal/animal.ts';
import { drawn } from '../../puppet/drawn.ts';
import { pictureFiles, sheet } from '../../register.ts';
import { inThree, vista } from '../backgrounds.ts';
import { type Cast, cast, skill } from '../icons.ts';
import { medallion } from '../kit.ts';
import { tabPictures } from '../home/mainBars.ts';
import { cloud, pine } from '../scenery.ts';

const { gilt, night } = colours;
const folder = 'ui/spiritAnimal';

// ---- enclosures

/** An animal on a meadow that floats among clouds. */
const meadow = (id: number, light: string, deep: string): Picture => picture(200, 168,
  round('halo', [0, '#fff6d6', .7], [1, '#fff6d6', 0]) + circle(100, 74, 74, tone('url(#halo)'))
  + down(`soil${id}`, [0, deep], [1, '#3a2a24']) + path('M16,118 Q22,104 100,102 T184,118 Q172,146 134,152 Q106,168 92,154 Q34,148 16,118Z', tone(`url(#soil${id})`))
  + ellipse(100, 116, 172, 32, tone(light)) + line('M26,118 q8,-9 12,0 M60,125 q7,-10 12,0 M128,126 q8,-10 13,0 M160,118 q6,-9 11,0', deep, 2.4)
  + pine(42, 114, .5, deep) + pine(166, 114, .42, deep)
  + at(96, 122, drawn(animalOf(`${id}`)), 'scale(.66)') + cloud(70, 148, .3, .8) + cloud(136, 153, .26, .65));

pictureFiles({
  ...inThree(folder, () => vista('spring', 41), { up: 'hsyBgUp', middle: 'hsyBg', down: 'hsyBgDown' }),
  ...inThree(folder, () => vista('dusk', 23), { up: 'lssjBgUp', middle: 'lssjBg', down: 'lssjBgDown' }),
  [`${folder}/hsy_icon_lingshou.png`]: () => meadow(13020040, '#9fd486', '#3f7f56'),
  [`${folder}/hsy_icon_xuanshou.png`]: () => meadow(13020010, '#e8c27c', '#94643a'),
  [`${folder}/hsy_icon_xianshou.png`]: () => meadow(13020030, '#a9d6e6', '#3f7190'),
  [`${folder}/hsy_icon_mijing.png`]: () => meadow(13020050, '#c8a9ea', '#6a4596'),
});

// ---- marks and buttons

const button = (fill: string, shape: string): Picture => medallion(fill, symbol(shape, 18, 17, 48, 'url(#snow)'));
const teal = '#2f5a63';

/** Behind an enclosure, in its light. */
const ground = (key: string, top: string, bottom: string): Picture => picture(60, 120, down(key, [0, top], [1, bottom])
  + rect(1.5, 1.5, 57, 117, 16, `fill="url(#${key})" stroke="url(#gold)" stroke-width="2.5"`) + rect(5.5, 5.5, 49, 109, 12, outline(gilt, 1.2, .3)), [22, 40, 16, 40]);

/** Goods in a round cell; around it the time runs. */
const food = (name: Cast): Picture => picture(64, 64, circle(32, 32, 24, tone('#10242c', .85)) + cast(name, 13, 12, 38));

sheet('spiritAnimal', {
  ls_help: button(teal, 'help'), ls_attributes: button(teal, 'upgrade'), ls_resolve: button('#9a6226', 'fire-bowl'), ls_exchange: button('#9a6226', 'card-exchange'),
  ls_recruit: button('#b5432f', 'ringing-bell'), ls_levels: button(teal, 'wooden-fence'), ls_reward: button('#9a6226', 'open-chest'), ls_pass: button('#8e2f55', 'scroll-unfurled'),
  /** Over an animal that isn't there yet, and over one that can be woken. */
  ls_asleep: picture(60, 60, rect(0, 0, 60, 60, 14, tone(night, .5)), [20, 20, 20, 20]),
  ls_ready: picture(60, 60, rect(3, 3, 54, 54, 13, outline('#ffe9a0', 6, .5)) + rect(3, 3, 54, 54, 13, outline('#ffc93c', 3)), [20, 20, 20, 20]),
  ls_deployed: picture(64, 30, rect(1, 1, 62, 28, 8, `fill="#a93322" stroke="url(#gold)" stroke-width="2"`)),
  /** Before lines about its skill; from one value to the next; and what has risen. */
  ls_skill: picture(66, 28, rect(1, 1, 64, 26, 8, `fill="#2f5a63" stroke="url(#gold)" stroke-width="2"`)
    + `<text x="33" y="20" font-size="17" font-weight="bold" text-anchor="middle" fill="#fff3d3">技能</text>`),
  ls_arrow: picture(26, 22, path('M2,7 H13 V1 L25,11 L13,21 V15 H2Z', tone('url(#gold)'))),
  ls_rise: picture(22, 26, path('M11,1 L21,13 H15 V25 H7 V13 H1Z', tone('url(#jade)'))),
  hsy_bg_01: ground('meadow', '#33685a', '#183c3a'), hsy_bg_02: ground('steppe', '#6b5134', '#37291f'), hsy_bg_03: ground('heights', '#3d5577', '#1e2b47'),
  hsy_icon_cailiao01: food('high-grass_jade'), hsy_icon_cailiao02: food('berries-bowl_violet'), hsy_icon_cailiao03: food('droplets_azure'),
  hsy_track: picture(64, 64, circle(32, 32, 28, outline('#0c1a20', 6, .8))),
  hsy_ring: picture(64, 64, circle(32, 32, 28, outline('#8ff0c4', 6))),
});

/** The garden shares the mountain's. */
tabPictures({
  ls_tab_lszl: 'elephant', ls_tab_lstj: 'open-book', ls_tab_lssz: 'paw-print', ls_tab_lssj: 'plant-seed', ls_tab_lssx: 'falling-star',
});

const skills: Record<string, Cast> = {
  13020010: 'claw-slashes_cinnabar', 13020020: 'tied-scroll_jade', 13020030: 'feathered-wing_silver', 13020040: 'mushroom-gills_rose',
  13020050: 'big-wave_azure', 13020060: 'pestle-mortar_wood', 13020070: 'flame-claws_gold', 13020080: 'moon-claws_violet',
};

/** What an animal does in battle, by its id; none for others. */
export const animalSkill = (id: string): Picture | undefined => skills[id] && skill(skills[id]);
