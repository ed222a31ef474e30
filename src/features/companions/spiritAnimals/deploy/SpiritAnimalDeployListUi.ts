/*
 * Lists the candidates for one place and, behind them, the animal that already stands there.
 * onShow gathers the player's animals through the controller, turns each into a record and hands
 * them to SpiritAnimalDeployListItem, which sends the choice. If there are no records, a link to
 * recruiting takes the list's place.
 */
import type { DisplayObject } from '../../../../engine/display/DisplayObject.ts';
import type { Label } from '../../../../engine/text/Label.ts';
import type { List } from '../../../../engine/ui/List.ts';
import { g } from '../../../../core/g.ts';
import { ERecruitIndex } from '../../../../core/lists/RecruitConst.ts';
import * as HtmlUtil from '../../../../core/text/HtmlUtil.ts';
import { openFeature } from '../../../../core/view/openFeature.ts';
import { AnimalWindow } from '../AnimalWindow.ts';
import type { AnimalStarRow } from '../rows.ts';
import { SpiritAnimalDeployListItem, type SpiritAnimalDeployListItemVo } from './SpiritAnimalDeployListItem.ts';

/** Who can stand in a place, the highest animals first; who stands there comes last. */
export class SpiritAnimalDeployListUi extends AnimalWindow {
  declare itemList: List;
  declare itemListScro: DisplayObject;
  /** Nobody can: the way to more animals. */
  declare gotoGroup: DisplayObject;
  declare gotoTxt0: Label;

  constructor() {
    super('SpiritAnimalDeployListUiSkin');
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    HtmlUtil.setHtml(this.gotoTxt0, HtmlUtil.link('前往获取'));
    this.addObjEvtLit(this.gotoTxt0, 'link', () => openFeature('RecruitCtrl', 'showRecruitView', ERecruitIndex.spirit_animal_type), this);
  }

  override onShow(): void {
    super.onShow();
    const { SpiritAnimalCtrl: ctrl } = g;
    const { pos } = this.exData as { pos: number };
    const tables = ctrl.getCurlModel();
    // Gives one record or none, as an array, so that flatMap drops animals the player doesn't have
    // and those without a skill row for their star.
    const describe = (starCofVo: AnimalStarRow | undefined, isDeploy: boolean): SpiritAnimalDeployListItemVo[] => {
      const animalInfo = starCofVo && ctrl.getAnimalInfo(starCofVo.base_id);
      const skillCofVo = animalInfo && tables.getSpiritAnimalSkillDataMinSkillCofVo(animalInfo.base_id, animalInfo.star);
      if (!skillCofVo) return [];
      const { base_id: animalBaseId, star, wake_up } = animalInfo;
      return [{ starCofVo, animalInfo, animalBaseId, skillCofVo, star, isAwake: !!wake_up, pos, isDeploy }];
    };
    // The rows at star zero serve as the list of all animals; the star shown comes from
    // animalInfo. The order is by base id, the largest first, not by star.
    const free = tables.getSpiritAnimalUpStarAllZeroArr().filter(row => !ctrl.animalIsFight(row.base_id)).flatMap(row => describe(row, false))
      .sort((one, other) => other.animalBaseId - one.animalBaseId);
    // An empty place has no base id; 0 then finds no animal, and the list holds free ones only.
    const standing = ctrl.getAnimalInfo(ctrl.getAnimalDeployBaseId(pos) ?? 0);
    const records = [
      ...free, ...standing ? describe(tables.getSpiritAnimalUpStarVoBy_BaseId_Star_Star_lv(standing.base_id, standing.star, standing.star_lv), true) : [],
    ];
    this.fill(this.itemList, SpiritAnimalDeployListItem, records);
    // One record is enough to hide the link, even if it is just the animal that stands here.
    this.gotoGroup.visible = !records.length;
    this.itemListScro.visible = records.length > 0;
  }
}
