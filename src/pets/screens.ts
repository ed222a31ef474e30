export { SpiritAnimalBookLevelAttItem } from './animals/book/SpiritAnimalBookLevelAttItem.ts';
export { SpiritAnimalDeployListItem } from './animals/deploy/SpiritAnimalDeployListItem.ts';
export { SpiritAnimalHomeLevItem, SpiritAnimalHomeListItem, SpiritAnimalHomeUpLevItem } from './animals/enclosures/rows.ts';
export { SpiritAnimalZlItem } from './animals/enclosures/SpiritAnimalZlItem.ts';
export { SpiritAnimalMainUi } from './animals/pages/SpiritAnimalMainUi.ts';
export { SpiritAnimalSkillImgItem } from './animals/SpiritAnimalSkillImgItem.ts';
export { SpiritAnimalAttItem, SpiritAnimalAttPreviewItem, SpiritAnimalAttTalentItem } from './animals/tips/attributeRows.ts';
export { SpiritAnimalSkillItem, SpiritAnimalSkillTalentItem } from './animals/tips/skillRows.ts';
