/*
 * Frames the two growth pages with a header for one animal and arrows that step through the owned
 * ones. updateCrtAnimal does the central work: it writes the animal's id to the controller, where
 * the pages read it, and redraws name, stars, stage, attributes and tab badges. After an arrow it
 * also sends SPIRIT_ANIMAL_CHOSEN_EVT so that the open page follows. When records change it
 * redraws the header alone, since the pages listen for that event themselves.
 */
import type { DisplayObject } from '../../../../engine/display/DisplayObject.ts';
import type { Group } from '../../../../engine/display/Group.ts';
import type { Image } from '../../../../engine/display/Image.ts';
import type { Label } from '../../../../engine/text/Label.ts';
import { ArrayCollection } from '../../../../engine/ui/ArrayCollection.ts';
import type { List } from '../../../../engine/ui/List.ts';
import { g } from '../../../../core/g.ts';
import { AttVo } from '../../../../core/role/AttVo.ts';
import { disposeDataGroup } from '../../../../core/utils/display.ts';
import { TabViewBase } from '../../../../core/view/TabViewBase.ts';
import { VRdBase } from '../../../../core/view/VRdBase.ts';
import { EResHttpItemType } from '../../../../core/lists/NResMgrConst.ts';
import type { BonesAni } from '../../../../res/BonesAni.ts';
import { getItemLbStyle } from '../../../../ui/item/PropsConst.ts';
import type { MiddleStar } from '../../../../ui/parts/MiddleStar.ts';
import { RedType } from '../../../../ui/red/RedType.ts';
import { baseAttributes } from '../growth.ts';
import {
  getSpiritAnimalDbPath, SPIRIT_ANIMAL_CHOSEN_EVT, SPIRIT_ANIMALS_CHANGED_EVT, SpiritAnimalUpStarIndexId,
} from '../SpiritAnimalConst.ts';
import { SpiritAnimalUpStageUi } from './SpiritAnimalUpStageUi.ts';
import { SpiritAnimalUpStarUi } from './SpiritAnimalUpStarUi.ts';

const { upStage, upStar } = SpiritAnimalUpStarIndexId;

interface SpiritAnimalUpAttItemVo {
  attVo: AttVo;
}

/** What the animal itself has of an attribute. */
class SpiritAnimalUpAttItem extends VRdBase<SpiritAnimalUpAttItemVo> {
  declare iconImg: Image;
  declare valueLb: Label;

  constructor() {
    super();
    this.skinName = 'SpiritAnimalUpAttItemSkin';
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    const { attId, valueStr } = this.data.attVo;
    this.iconImg.source = `sys_attr_icon_${attId}`;
    this.valueLb.text = valueStr;
  }
}

/** Where one of the player's animals grows; arrows lead to the others. */
export class SpiritAnimalUpStarMainUi extends TabViewBase {
  declare modelCon: Group;
  declare nameLb: Label;
  declare middleStar: MiddleStar;
  declare stageLb: Label;
  declare attList: List;
  declare leftBtn: DisplayObject;
  declare rightBtn: DisplayObject;
  /**
   * The owned animals in the order of the table. It is built in onShow only, so crtSelectIndex
   * stays valid while the view is open.
   */
  private animalBaseIdArr: number[] = [];
  private crtSelectIndex = 0;
  /**
   * The animal whose skeleton is loaded; 0 before the first one.
   */
  private shownAnimal = 0;
  private animalDbEff?: BonesAni;

  constructor() {
    super();
    this.isMainUp = true;
    this.vCtrl = g.SpiritAnimalCtrl;
  }

  override getSkinName(): string {
    return 'SpiritAnimalUpStarMainUiSkin';
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.attList.itemRenderer = SpiritAnimalUpAttItem;
    this.initTabList([
      { idx: upStage, label: '升阶', resName: 'ls_tab_lssj', clz: SpiritAnimalUpStageUi },
      { idx: upStar, label: '升星', resName: 'ls_tab_lssx', clz: SpiritAnimalUpStarUi },
    ]);
    this.button(this.leftBtn, () => this.go(-1));
    this.button(this.rightBtn, () => this.go(1));
    this.aDEvtLit(SPIRIT_ANIMALS_CHANGED_EVT, () => this.updateCrtAnimal(false), this);
  }

  override onShow(): void {
    super.onShow();
    const { SpiritAnimalCtrl: ctrl } = g;
    const { animalBaseId, indexId = upStage } = this.exData as { animalBaseId: number; indexId?: number };
    // Pages read it as soon as they show.
    ctrl.crtUpStarAnimalBaseId = animalBaseId;
    // Keeps the rows whose animal has a record. filter calls getAnimalInfo detached from the
    // controller and adds the index and the array as arguments, so it must not depend on its this
    // or be misled by them.
    this.animalBaseIdArr = ctrl.getCurlModel().getSpiritAnimalUpStarAllZeroArr().map(row => row.base_id).filter(ctrl.getAnimalInfo);
    // An animal that isn't in the list gives -1, which becomes 0. updateCrtAnimal then puts the
    // first owned animal in the controller instead.
    this.crtSelectIndex = Math.max(0, this.animalBaseIdArr.indexOf(animalBaseId));
    this.updateCrtAnimal(false);
    // Comes last because the page that opens reads the controller's animal, which updateCrtAnimal
    // may just have replaced.
    this.setSelectIdx(indexId);
  }

  private go(step: number) {
    // Holds the index at either end: with two animals, a step of 1 from index 1 gives min(1, 2) =
    // 1. An empty list gives -1, for which updateCrtAnimal finds no id and returns.
    this.crtSelectIndex = Math.min(this.animalBaseIdArr.length - 1, Math.max(0, this.crtSelectIndex + step));
    this.updateCrtAnimal(true);
  }

  private updateCrtAnimal(isAnother: boolean) {
    const { SpiritAnimalCtrl: ctrl } = g;
    const baseId = this.animalBaseIdArr[this.crtSelectIndex];
    if (!baseId) return;
    ctrl.crtUpStarAnimalBaseId = baseId;
    const item = g.PropsCtrl.getItemDataConfigByBaseId(baseId);
    if (item) Object.assign(this.nameLb, { style: getItemLbStyle(item.color), text: item.name });
    this.middleStar.setGrayStarNum(ctrl.getAnimalStar(baseId));
    this.stageLb.text = `${ctrl.getAnimalStage(baseId)}阶`;
    this.showAttributes(baseId);
    this.leftBtn.visible = this.crtSelectIndex > 0;
    this.rightBtn.visible = this.crtSelectIndex < this.animalBaseIdArr.length - 1;
    // The badge key is the type followed by the animal's id, so both tabs have to be bound again
    // when the animal changes.
    this.bindTabRedType(upStage, `${RedType.getSpiritAnimalUpStageRed}${baseId}`);
    this.bindTabRedType(upStar, `${RedType.getSpiritAnimalUpStarRed}${baseId}`);
    // Has to follow the assignment of crtUpStarAnimalBaseId: the refresh that it sets off in
    // GrowthPage looks the animal up there.
    if (isAnother) ctrl.sendEvent(SPIRIT_ANIMAL_CHOSEN_EVT);
    this.showAnimal(baseId);
  }

  private showAttributes(baseId: number) {
    const own = g.SpiritAnimalCtrl.attributesOf(baseId);
    // One entry for each of baseAttributes in their order, also for an attribute that the animal
    // has nothing of.
    this.attList.dataProvider = new ArrayCollection(baseAttributes.map((id): SpiritAnimalUpAttItemVo => {
      const attVo = new AttVo();
      attVo.updateCommonAtt(id, own[id], false);
      return { attVo };
    }));
  }

  private showAnimal(baseId: number) {
    // Changed records come through here too, for example after each feeding. Without this check
    // the skeleton would load and start over each time.
    if (baseId === this.shownAnimal) return;
    this.shownAnimal = baseId;
    const path = getSpiritAnimalDbPath(baseId);
    // The first animal creates the skeleton in modelCon, and later ones only load other bones into
    // it, so there is never more than one to destroy.
    if (this.animalDbEff) this.animalDbEff.loadBonesByUrl(path);
    else this.animalDbEff = this.modelCon.addChild(g.GlobalCtrl.getDb(path, EResHttpItemType.uiEft));
    this.animalDbEff.playAni('stand', 0);
  }

  override onDestroy(): void {
    super.onDestroy();
    disposeDataGroup(this.attList);
    // Undefined if no animal was ever shown, as with an empty list.
    this.animalDbEff?.destroy();
  }
}
