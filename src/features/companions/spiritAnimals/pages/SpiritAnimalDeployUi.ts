import type { DisplayObject } from '../../../../engine/display/DisplayObject.ts';
import type { Group } from '../../../../engine/display/Group.ts';
import type { Label } from '../../../../engine/text/Label.ts';
import type { List } from '../../../../engine/ui/List.ts';
import { g } from '../../../../core/g.ts';
import { disposeDataGroup, setVisibleAndLayout } from '../../../../core/utils/display.ts';
import { VRdBase } from '../../../../core/view/VRdBase.ts';
import type { SpiritAnimalInfo } from '../../../../net/schema/companions/spiritAnimals.ts';
import { ItemSlot } from '../../../../ui/item/ItemSlot.ts';
import { getItemLbStyle } from '../../../../ui/item/PropsConst.ts';
import { RedType } from '../../../../ui/red/RedType.ts';
import type { AnimalPlaceRow, AnimalSkillRow } from '../rows.ts';
import { SPIRIT_ANIMALS_DEPLOYED_EVT } from '../SpiritAnimalConst.ts';
import type { SpiritAnimalSkillImgItem } from '../SpiritAnimalSkillImgItem.ts';
import { AnimalPage } from './AnimalPage.ts';

/** A place, and who is there; of an empty one star and stage are -1. */
interface SpiritAnimalDeployItemVo {
  cofVo: AnimalPlaceRow;
  animalBaseId: number;
  animalInfo?: SpiritAnimalInfo;
  stage: number;
  star: number;
  isOpen: boolean;
}

/** The skill of who is there; nothing of an empty place. */
interface SpiritAnimalDeploySkillItemVo {
  skillCofVo?: AnimalSkillRow;
  isAwake?: boolean;
  animalBaseId?: number;
}

class SpiritAnimalDeployItem extends VRdBase<SpiritAnimalDeployItemVo> {
  declare goodItem: Group;
  declare roundLb: Label;
  declare nameLb: Label;
  declare stageLb: Label;
  declare addImg: DisplayObject;
  declare lockImg: DisplayObject;
  declare redImg: DisplayObject;
  private readonly slot: ItemSlot;

  constructor() {
    super();
    this.skinName = 'SpiritAnimalDeployItemSkin';
    this.slot = this.hold(new ItemSlot(this.goodItem, true));
    this.button(this, this.choose);
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    const { cofVo: { pos, wake_up_num }, animalBaseId: base_id, stage, star, isOpen } = this.data;
    const animal = base_id ? g.PropsCtrl.getItemDataConfigByBaseId(base_id) : undefined;
    this.slot.updateData(animal && { base_id, star, isShowGrayStar: true, remoteIcon: `animal_${base_id}` });
    this.roundLb.text = `第${pos}回合出手`;
    this.nameLb.style = animal ? getItemLbStyle(animal.color) : '';
    this.nameLb.text = animal?.name ?? (isOpen ? '可上阵' : wake_up_num ? '觉醒数量不足' : '主角等级不足');
    this.stageLb.text = `${stage}阶`;
    setVisibleAndLayout(this.stageLb, !!animal);
    this.addImg.visible = !animal && isOpen;
    this.lockImg.visible = !animal && !isOpen;
    this.bindRedType(`${RedType.getSpiritAnimalDeployRed}${pos}`, this.redImg);
  }

  /** Who is to stand there; or what opens the place. */
  private choose() {
    const { isOpen, cofVo: { pos, desc } } = this.data!;
    if (isOpen) g.SpiritAnimalCtrl.openSpiritAnimalDeployListUi(pos);
    else g.GlobalCtrl.showErrorMsg(desc);
  }
}

class SpiritAnimalDeploySkillItem extends VRdBase<SpiritAnimalDeploySkillItemVo> {
  declare skillItem: SpiritAnimalSkillImgItem;
  declare emptyImg: DisplayObject;

  constructor() {
    super();
    this.skinName = 'SpiritAnimalDeploySkillItemSkin';
    this.button(this, this.explain);
  }

  protected override dataChanged(): void {
    const { skillCofVo, isAwake = false, animalBaseId = 0 } = this.data ?? {};
    this.skillItem.visible = !!skillCofVo;
    this.emptyImg.visible = !skillCofVo;
    if (skillCofVo) this.skillItem.data = { animalBaseId, skillLv: skillCofVo.skill_lv!, isAwake };
  }

  private explain() {
    const { skillCofVo, animalBaseId } = this.data ?? {};
    if (skillCofVo && animalBaseId) g.SpiritAnimalCtrl.openSpiritAnimalSkillTips(animalBaseId, skillCofVo.skill_lv!);
    else g.GlobalCtrl.showErrorMsg('上阵灵兽后可激活灵兽技能');
  }
}

/** Who strikes along in battles: eight places, one for each round. */
export class SpiritAnimalDeployUi extends AnimalPage {
  declare skillList: List;
  declare tipsBtn: Group;

  constructor() {
    super('SpiritAnimalDeployUiSkin');
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.itemList.itemRenderer = SpiritAnimalDeployItem;
    this.skillList.itemRenderer = SpiritAnimalDeploySkillItem;
    this.button(this.tipsBtn, () => g.TipsCtrl.showStringTips({ str: this.gLang(11005) }));
    this.aDEvtLit(SPIRIT_ANIMALS_DEPLOYED_EVT, this.refresh, this);
  }

  protected refresh(): void {
    const { SpiritAnimalCtrl: ctrl } = g;
    const tables = ctrl.getCurlModel();
    const places = Object.values(tables.getSpiritAnimalDeployDataConfig()).map((cofVo): SpiritAnimalDeployItemVo => {
      const animalBaseId = ctrl.getAnimalDeployBaseId(cofVo.pos) ?? 0;
      const animalInfo = ctrl.getAnimalInfo(animalBaseId);
      return { cofVo, animalBaseId, animalInfo, stage: animalInfo?.stage ?? -1, star: animalInfo?.star ?? -1, isOpen: ctrl.checkPosIsOpen(cofVo.pos) };
    });
    this.fill(this.itemList, places);
    this.fill(this.skillList, places.map(({ animalBaseId, animalInfo }): SpiritAnimalDeploySkillItemVo => animalInfo ? {
      skillCofVo: tables.getSpiritAnimalSkillDataMinSkillCofVo(animalBaseId, animalInfo.star), isAwake: !!animalInfo.wake_up, animalBaseId,
    } : {}));
  }

  override onDestroy(): void {
    disposeDataGroup(this.skillList);
    super.onDestroy();
  }
}
