export { SpiritAnimalBookUpLevelUi } from './animals/book/SpiritAnimalBookUpLevelUi.ts';
export { SpiritAnimalDeployListUi } from './animals/deploy/SpiritAnimalDeployListUi.ts';
export { SpiritAnimalHomeLevUi, SpiritAnimalHomeListUi } from './animals/enclosures/gardenLevels.ts';
export { SpiritAnimalAdvZlUi, SpiritAnimalZlUi } from './animals/enclosures/passScreens.ts';
export { SpiritAnimalHomeLevItem, SpiritAnimalHomeListItem, SpiritAnimalHomeUpLevItem } from './animals/enclosures/rows.ts';
export { SpiritAnimalTypeInfoUi } from './animals/enclosures/SpiritAnimalTypeInfoUi.ts';
export { SpiritAnimalZlItem } from './animals/enclosures/SpiritAnimalZlItem.ts';
export { SpiritAnimalMainUi } from './animals/pages/SpiritAnimalMainUi.ts';
export {
  SpiritAnimalActSuccessUi, SpiritAnimalAwakeSuccessUi, SpiritAnimalHomeUpLevSucUi, SpiritAnimalUpStageSuccessUi, SpiritAnimalUpSuccessUi,
} from './animals/raising/celebrations.ts';
export { SpiritAnimalUpStarMainUi } from './animals/raising/SpiritAnimalUpStarMainUi.ts';
export { SpiritAnimalSkillImgItem } from './animals/SpiritAnimalSkillImgItem.ts';
export { SpiritAnimalAttPreviewUi, SpiritAnimalAttTalentTips, SpiritAnimalAttTips } from './animals/tips/attributeTips.ts';
export { SpiritAnimalInfoUi } from './animals/tips/SpiritAnimalInfoUi.ts';
export { SpiritAnimalSkillTalentTips, SpiritAnimalSkillTips } from './animals/tips/skillTips.ts';
