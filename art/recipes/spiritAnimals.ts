/** Where spirit animals live: the garden and the hall of growth, their tabs, and the pictures of their skills. */
import type { Picture } from '../draw.ts';
import { pictureFiles } from '../register.ts';
import { inThree, vista } from './backgrounds.ts';
import { type Cast, skill } from './icons.ts';
import { tabPictures } from './mainBars.ts';

const folder = 'ui/spiritAnimal';

pictureFiles({
  ...inThree(folder, () => vista('spring', 41), { up: 'hsyBgUp', middle: 'hsyBg', down: 'hsyBgDown' }),
  ...inThree(folder, () => vista('dusk', 23), { up: 'lssjBgUp', middle: 'lssjBg', down: 'lssjBgDown' }),
});

/** The garden shares the mountain's. */
tabPictures({
  ls_tab_lszl: 'elephant', ls_tab_lstj: 'open-book', ls_tab_lssz: 'paw-print', ls_tab_lssj: 'plant-seed', ls_tab_lssx: 'falling-star',
});

const skills: Record<string, Cast> = {
  13020010: 'claw-slashes_cinnabar', 13020020: 'tied-scroll_jade', 13020030: 'feathered-wing_silver', 13020040: 'mushroom-gills_rose',
  13020050: 'big-wave_azure', 13020060: 'mortar_wood', 13020070: 'flame-claws_gold', 13020080: 'moon-claws_violet',
};

/** What an animal does in battle, by its id; none for others. */
export const animalSkill = (id: string): Picture | undefined => skills[id] && skill(skills[id]);
