export { SpiritAnimalBookUpLevelUi } from './spiritAnimals/book/SpiritAnimalBookUpLevelUi.ts';
export { SpiritAnimalDeployListUi } from './spiritAnimals/deploy/SpiritAnimalDeployListUi.ts';
export { SpiritAnimalHomeLevUi, SpiritAnimalHomeListUi } from './spiritAnimals/enclosures/gardenLevels.ts';
export { SpiritAnimalAdvZlUi, SpiritAnimalZlUi } from './spiritAnimals/enclosures/passScreens.ts';
export { SpiritAnimalHomeLevItem, SpiritAnimalHomeListItem, SpiritAnimalHomeUpLevItem } from './spiritAnimals/enclosures/rows.ts';
export { SpiritAnimalTypeInfoUi } from './spiritAnimals/enclosures/SpiritAnimalTypeInfoUi.ts';
export { SpiritAnimalZlItem } from './spiritAnimals/enclosures/SpiritAnimalZlItem.ts';
export { SpiritAnimalMainUi } from './spiritAnimals/pages/SpiritAnimalMainUi.ts';
export {
  SpiritAnimalActSuccessUi, SpiritAnimalAwakeSuccessUi, SpiritAnimalHomeUpLevSucUi, SpiritAnimalUpStageSuccessUi, SpiritAnimalUpSuccessUi,
} from './spiritAnimals/raising/celebrations.ts';
export { SpiritAnimalUpStarMainUi } from './spiritAnimals/raising/SpiritAnimalUpStarMainUi.ts';
export { SpiritAnimalSkillImgItem } from './spiritAnimals/SpiritAnimalSkillImgItem.ts';
export { SpiritAnimalAttPreviewUi, SpiritAnimalAttTalentTips, SpiritAnimalAttTips } from './spiritAnimals/tips/attributeTips.ts';
export { SpiritAnimalInfoUi } from './spiritAnimals/tips/SpiritAnimalInfoUi.ts';
export { SpiritAnimalSkillTalentTips, SpiritAnimalSkillTips } from './spiritAnimals/tips/skillTips.ts';
