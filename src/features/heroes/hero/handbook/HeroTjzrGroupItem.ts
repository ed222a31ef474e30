import type { DisplayObject } from '../../../../engine/display/DisplayObject.ts';
import type { Group } from '../../../../engine/display/Group.ts';
import type { Image } from '../../../../engine/display/Image.ts';
import type { Label } from '../../../../engine/text/Label.ts';
import { ArrayCollection } from '../../../../engine/ui/ArrayCollection.ts';
import type { List } from '../../../../engine/ui/List.ts';
import { g } from '../../../../core/g.ts';
import { setHtml } from '../../../../core/text/HtmlUtil.ts';
import { disposeDataGroup, setComponentGray } from '../../../../core/utils/display.ts';
import { VRdBase } from '../../../../core/view/VRdBase.ts';
import type { StrategyRow } from '../kinds/rows.ts';
import { HeroItemSlot } from '../../../../ui/heads/HeroItemSlot.ts';
import { EItemType, EWayType } from '../../../../ui/tips/TipsConst.ts';

/** A recommended line-up: what it is good at, or at length why; its heroes; and the next reward for them. */
export class HeroTjzrGroupItem extends VRdBase<StrategyRow | undefined> {
  declare _nameTxt: Label;
  declare _descTxt0: Label;
  declare _descTxt1: Label;
  declare _itemList: List;
  /** To the long text, and back. */
  declare _btn1: Group;
  declare _btn2: Group;
  declare _finishTxt: Label;
  declare _moneyGp: Group;
  declare moneyBtnCon: Group;
  declare _moneyBtn: DisplayObject;
  declare _numTxt: Label;
  declare _moneyRed: Image;
  declare _targetTxt: Label;
  private canClaim = false;

  constructor() {
    super();
    this.skinName = 'HeroTjzrGroupItemSkin';
    this.currentState = 'status1';
    this.button(this._btn1, () => this.currentState = 'status2');
    this.button(this._btn2, () => this.currentState = 'status1');
    this.button(this.moneyBtnCon, () => this.canClaim && g.HeroCtrl.send20070(this.data!.id));
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    const { id, name, desc_highlights, desc } = this.data;
    this._nameTxt.text = name;
    this._descTxt0.text = desc_highlights;
    this._descTxt1.text = desc;
    this._itemList.dataProvider = new ArrayCollection(g.HeroCtrl.getHeroTjzrKinds(id));
    const isFinished = g.HeroCtrl.isGetAllHeroTjzrReward(id);
    this._finishTxt.visible = isFinished;
    this._moneyGp.visible = this._targetTxt.visible = !isFinished;
    if (!isFinished) this.showReward(this.data);
  }

  private showReward({ id, reward }: StrategyRow) {
    const count = g.HeroCtrl.getHasActiveCountById(id);
    const collected = count ? `<font color=0x5FA73C>${count}</font>` : '0';
    setHtml(this._targetTxt, `收集（${collected}/${g.HeroCtrl.getHeroTjzrKinds(id).length}）`);
    const next = g.PropsCtrl.getRewardVo(reward[g.HeroCtrl.getHeroTjzrRewardCount(id)]);
    if (next) this._numTxt.text = `${next.quantity}`;
    this.canClaim = g.HeroCtrl.isCanRewardHeroTjzrById(id);
    setComponentGray(this._moneyBtn, this.canClaim);
    this._moneyRed.visible = this.canClaim;
  }

  override vRDestroy(): void {
    disposeDataGroup(this._itemList);
    super.vRDestroy();
  }
}

/** A hero of a recommended line-up; dark until the player has had him. */
export class HeroTjzrHeadItem extends VRdBase<number | undefined> {
  declare headItem: Group;
  declare coreBg: Group;
  declare maskBg: Image;
  declare txt: Label;
  private readonly slot: HeroItemSlot;

  constructor() {
    super();
    this.skinName = 'HeroTjzrHeadItemSkin';
    this.slot = this.hold(Object.assign(new HeroItemSlot(this.headItem), {
      wayType: EWayType.handbook, itemType: EItemType.itemType, isShowName: false, isShowLev: false,
    }));
  }

  protected override dataChanged(): void {
    const row = this.data && g.HeroCtrl.getHeroBaseByBaseId(this.data);
    if (!row) return;
    this.slot.updateData({ base_id: this.data!, star: 5 });
    this.coreBg.visible = row.is_core > 0;
    this.maskBg.visible = !g.HeroCtrl.getHeroTuJianListById(this.data!);
    this.txt.text = row.position;
  }
}
