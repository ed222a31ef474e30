/** Names and limits that all screens of spirit animals share. */
import { eventNamed } from '../../../core/mvc/event.ts';

// ---- raised on the tables' model, without data

export const SPIRIT_ANIMALS_CHANGED_EVT = eventNamed('EVT_UPDATE_ANIMAL_INFO');
export const SPIRIT_ANIMALS_DEPLOYED_EVT = eventNamed('EVT_UPDATE_ANIMAL_DEPLOY_INFO');
export const SPIRIT_ANIMAL_HANDBOOK_EVT = eventNamed('EVT_UPDATE_ANIMAL_BOOK_INFO');
/** Another animal stands on the screen of growth. */
export const SPIRIT_ANIMAL_CHOSEN_EVT = eventNamed('EVT_CHANGE_SELECT_ANIMAL');
export const SPIRIT_GARDEN_CHANGED_EVT = eventNamed('EVT_UPDATE_SA_HOME_INFO');
export const SPIRIT_GARDEN_PASS_EVT = eventNamed('EVT_UPDATE_SA_ZL_INFO');

/** Skills above this star are awakened ones. */
export const CAN_WAKE_STAR = 15;
/** So many animals can be deployed. */
export const MAX_POS_NUM = 8;

/** Tabs: of the main screen, of the screen of growth, and of the skill's tip. */
export const SpiritAnimalMainIndexId = { overview: 0, book: 1, deploy: 2, garden: 3 } as const;
export const SpiritAnimalUpStarIndexId = { upStage: 0, upStar: 1 } as const;
export const SkillTipsIndexId = { star: 0, awake: 1 } as const;

/** One unit, or all there are. */
export const SpiritAnimalFeedType = { common: 0, all: 1 } as const;
export const SpiritAnimalDeployType = { up: 0, down: 1 } as const;
const SpiritAnimalUpStageTypeKey = { inferior: 'inferior', medium: 'medium', advanced: 'advanced' } as const;
export type MaterialKey = keyof typeof SpiritAnimalUpStageTypeKey;
/** Terms of the garden's pass. */
export const SpiritAnimalTermId = { type1: 1, type2: 2, type3: 3 } as const;

/** The materials of a stage, in the order in which all show them. */
export const costKeyArr: readonly MaterialKey[] = ['inferior', 'medium', 'advanced'];

/** Where the skeleton of an animal lies. */
export function getSpiritAnimalDbPath(id: number): string {
  return `spiritAnimal/${id}`;
}
