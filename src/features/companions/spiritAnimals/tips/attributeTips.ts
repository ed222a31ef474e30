/** Tell what animals add: all together, by their entries in the handbook, and by their stages. */
import type { List } from '../../../../engine/ui/List.ts';
import { g } from '../../../../core/g.ts';
import { c_spispirit_animal_all_rate, getAttArr } from '../../../../core/role/AttrNameConst.ts';
import { AttVo } from '../../../../core/role/AttVo.ts';
import { AnimalWindow } from '../AnimalWindow.ts';
import { baseAttributes, specialAttributes } from '../growth.ts';
import { SpiritAnimalAttItem, SpiritAnimalAttPreviewItem, SpiritAnimalAttTalentItem } from './attributeRows.ts';

/** All that the player's animals have together. */
export class SpiritAnimalAttTips extends AnimalWindow {
  declare baseList: List;
  declare specList: List;

  constructor() {
    super('SpiritAnimalAttTipsSkin');
  }

  override onShow(): void {
    super.onShow();
    const all = g.SpiritAnimalCtrl.attributesOfAllAnimals();
    for (const [list, ids] of [[this.baseList, baseAttributes], [this.specList, specialAttributes]] as const) {
      this.fill(list, SpiritAnimalAttItem, ids.map(id => {
        const attVo = new AttVo();
        attVo.updateCommonAtt(id, all[id], false);
        return { attVo };
      }));
    }
  }
}

/** All levels of an animal's entry in the handbook. */
export class SpiritAnimalAttPreviewUi extends AnimalWindow {
  declare itemList: List;

  constructor() {
    super('SpiritAnimalAttPreviewUiSkin');
  }

  override onShow(): void {
    super.onShow();
    const rows = g.SpiritAnimalCtrl.getCurlModel().getSpiritAnimalBookDataVoBaseIdArr(this.exData.baseId) ?? [];
    this.fill(this.itemList, SpiritAnimalAttPreviewItem, rows.map(cofVo => {
      const forAll = cofVo.all_rate ? getAttArr({ [c_spispirit_animal_all_rate]: cofVo.all_rate }, [c_spispirit_animal_all_rate]) : [];
      return { cofVo, tmpAttrList: [...getAttArr(cofVo.attr), ...forAll] };
    }));
  }
}

/** What each stage of an animal gives. */
export class SpiritAnimalAttTalentTips extends AnimalWindow {
  declare skillList: List;

  constructor() {
    super('SpiritAnimalAttTalentTipsSkin');
  }

  override onShow(): void {
    super.onShow();
    const { baseId, showStage } = this.exData;
    const stages = g.SpiritAnimalCtrl.getCurlModel().getSpiritAnimalUpStageDataVoBaseIdArr(baseId) ?? [];
    this.fill(this.skillList, SpiritAnimalAttTalentItem, stages.filter(row => row.stage > 0).map(cofVo => ({ cofVo, isAct: showStage >= cofVo.stage })));
  }
}
