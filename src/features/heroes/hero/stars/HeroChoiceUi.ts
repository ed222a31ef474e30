import type { DisplayObject } from '../../../../engine/display/DisplayObject.ts';
import type { Label } from '../../../../engine/text/Label.ts';
import { ArrayCollection } from '../../../../engine/ui/ArrayCollection.ts';
import type { Button } from '../../../../engine/ui/Button.ts';
import type { List } from '../../../../engine/ui/List.ts';
import { g } from '../../../../core/g.ts';
import {
  HERO_MATERIAL_TICKED_EVT, HERO_MATERIAL_WANTED_EVT, HEROES_CHANGED_EVT, starUpDataType,
} from '../../../../core/lists/HeroConst.ts';
import { disposeDataGroup } from '../../../../core/utils/display.ts';
import { openFeature } from '../../../../core/view/openFeature.ts';
import { Popup } from '../../../../core/view/Popup.ts';
import type { HeroStarUpNodeVo } from '../records.ts';
import { candidatesFor, HCItemRen, type HCItemRenVo } from './HCItemRen.ts';

/** Where the player chooses whom, or what, he gives for a star. */
export class HeroChoiceUi extends Popup {
  declare itermList: List;
  declare okBtn: Button;
  declare cancleBtn: Button;
  /** Leads to new heroes, where there is nobody to choose. */
  declare addCon: DisplayObject;
  declare xuanZeLb: Label;
  private nodeData?: HeroStarUpNodeVo;
  private readonly candidates = new ArrayCollection<HCItemRenVo>();

  constructor() {
    super('HeroChoiceUiSkin', g.HeroCtrl);
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.itermList.itemRenderer = HCItemRen;
    this.itermList.dataProvider = this.candidates;
    this.button(this.okBtn, this.confirm);
    this.button(this.cancleBtn, this.onHide);
    this.button(this.addCon, () => {
      openFeature('RecruitCtrl', 'showRecruitView');
      this.onHide();
    });
    this.aDEvtLit(HERO_MATERIAL_WANTED_EVT, event => this.show(event.getData().nodeData), this);
    this.aDEvtLit(HEROES_CHANGED_EVT, () => g.HeroCtrl.reqHeroChoieveData(), this);
    this.aDEvtLit(HERO_MATERIAL_TICKED_EVT, event => {
      const { idList, itemVo } = event.getData();
      this.count(idList.length);
      const row = this.candidates.source.find(one => one.onlyId === itemVo.onlyId);
      if (row) this.candidates.itemUpdated(row);
    }, this);
  }

  private show(node: HeroStarUpNodeVo) {
    this.nodeData = node;
    g.HeroCtrl.cTStarUp(node.listIndex);
    g.HeroCtrl.initTempList(node.listIndex);
    this.candidates.source = candidatesFor(node);
    this.addCon.visible = !this.candidates.length;
    this.count(g.HeroCtrl.getStarUpSaveCtrNum(node.listIndex, true));
  }

  private count(chosen: number) {
    this.xuanZeLb.text = `已选择：${chosen}/${this.nodeData?.num ?? 0}`;
  }

  private confirm() {
    if (this.nodeData) g.HeroCtrl.saveStarUpDataByType(this.nodeData.listIndex);
    this.onHide();
  }

  override onDestroy(): void {
    g.HeroCtrl.cTStarUp(starUpDataType.all);
    disposeDataGroup(this.itermList);
    super.onDestroy();
  }
}
