import type { DisplayObject } from '../../../../engine/display/DisplayObject.ts';
import type { Group } from '../../../../engine/display/Group.ts';
import type { Label } from '../../../../engine/text/Label.ts';
import { ArrayCollection } from '../../../../engine/ui/ArrayCollection.ts';
import type { Button } from '../../../../engine/ui/Button.ts';
import type { List } from '../../../../engine/ui/List.ts';
import { g } from '../../../../core/g.ts';
import { disposeDataGroup } from '../../../../core/utils/display.ts';
import { Popup } from '../../../../core/view/Popup.ts';
import { VRdBase } from '../../../../core/view/VRdBase.ts';
import { HeroItemSlot } from '../../../../ui/heads/HeroItemSlot.ts';
import { EItemType } from '../../../../ui/tips/TipsConst.ts';
import { EEvtOp, EEvtSt, MAZE_ENCOUNTER_STATE_EVT, MAZE_HEROES_FOR_HIRE_EVT, type MzPubHeroVo } from '../MzConst.ts';

/** A hero who would come along. */
export class MzPubRd extends VRdBase<MzPubHeroVo | undefined> {
  declare selImg: DisplayObject;
  declare heroSlot: Group;
  declare fightLab: Label;
  declare infoBtn: DisplayObject;
  private readonly slot: HeroItemSlot;

  constructor() {
    super();
    this.touchChildren = true;
    this.skinName = 'MzPubRdSk';
    this.slot = this.hold(Object.assign(new HeroItemSlot(this.heroSlot, true), { itemType: EItemType.itemType, isShowName: false }));
    this.button(this.heroSlot, () => {
      if (this.data?.isCanMv) g.MzCtrl.sPubIdx(this.data.index);
    });
    this.button(this.infoBtn, () => g.FriendCtrl.clickHeroItem(this.data?.heroDt));
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    const { heroDt, isSel } = this.data;
    this.slot.updateData(heroDt);
    this.fightLab.text = `战力 ${heroDt.fc}`;
    this.selImg.visible = isSel;
  }
}

/** Heroes for hire: one of several, or one who wants to be beaten first. */
export class MzPub extends Popup {
  declare descLab: Label;
  /** Why there is nothing to do: the player only looks from afar. */
  declare farLab: DisplayObject;
  declare heroList: List;
  declare sureBtn: Button;
  declare fightBtn: DisplayObject;
  private pubDtLs: MzPubHeroVo[] = [];

  constructor() {
    super('MzPubSk', g.MzCtrl, 'panel');
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.button(this.sureBtn, this.hire);
    this.button(this.fightBtn, () => {
      g.MzCtrl.opBtle();
      this.onHide();
    });
    this.aDEvtLit(MAZE_HEROES_FOR_HIRE_EVT, event => this.show(event.getData()), this);
    this.aDEvtLit(MAZE_ENCOUNTER_STATE_EVT, event => {
      const { isCanMv, evtSt } = event.getData();
      this.farLab.visible = !isCanMv && evtSt === EEvtSt.nSel;
      this.sureBtn.visible = isCanMv && evtSt === EEvtSt.nSel;
      this.fightBtn.visible = isCanMv && evtSt === EEvtSt.seled;
    }, this);
  }

  private show(offer: MzPubHeroVo[]) {
    this.pubDtLs = offer;
    const isAlone = offer.length === 1;
    this.descLab.text = this.gLang(isAlone ? 7705 : 7713);
    this.sureBtn.label = isAlone ? '前 往' : '确 定';
    this.heroList.dataProvider = new ArrayCollection(offer.map(one => ({ ...one })));
  }

  private hire() {
    const place = this.pubDtLs.length === 1 ? 0 : g.MzCtrl.gPubIdx();
    const id = this.pubDtLs[place]?.heroDt.id ?? 0;
    if (id > 0) g.MzCtrl.sd20202(EEvtOp.lease, id);
    else g.ViewMgr.showTips('未选择租赁的修士');
    this.onHide();
  }

  override onDestroy(): void {
    disposeDataGroup(this.heroList);
    super.onDestroy();
  }
}
