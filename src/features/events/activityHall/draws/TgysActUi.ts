import type { DisplayObject } from '../../../../engine/display/DisplayObject.ts';
import type { Group } from '../../../../engine/display/Group.ts';
import type { Label } from '../../../../engine/text/Label.ts';
import { ArrayCollection } from '../../../../engine/ui/ArrayCollection.ts';
import type { List } from '../../../../engine/ui/List.ts';
import { EffID } from '../../../../core/global/ComCt.ts';
import { g } from '../../../../core/g.ts';
import { ECjType } from '../../../../core/lists/RechargeConst.ts';
import type { Notice } from '../../../../core/mvc/event.ts';
import { disposeDataGroup } from '../../../../core/utils/display.ts';
import { Popup } from '../../../../core/view/Popup.ts';
import { VRdBase } from '../../../../core/view/VRdBase.ts';
import type { Answer } from '../../../../net/schema/index.ts';
import { loopEffect } from '../../../../ui/parts/loopEffect.ts';
import { DrawPage } from '../../halls/draws/DrawPage.ts';
import {
  RESTRICTION_DRAW_CHANGED_EVT, RESTRICTION_DRAW_EVT, RESTRICTION_DRAWS_TODAY_EVT, RESTRICTION_WISHES_EVT, RESTRICTIONS_DRAWN_EVT,
} from '../../recruitEvents/SwingGiftConst.ts';
import { tabType } from '../DesenoActivityConst.ts';
import { jadeDraw } from './restrictions.ts';
import { type Wish, WishCell } from './WishCell.ts';

/** So many draws a day gold can pay for. */
const goldDaily = 20;

/** Restrictions are drawn, old signs that heroes wear. */
export class TgysActUi extends DrawPage {
  declare wishBtn: DisplayObject;
  declare wishRed: DisplayObject;
  /** Leads to packs with tokens. */
  declare addBtn2: DisplayObject;
  /** How many were drawn today. */
  declare cpL7: Label;
  /** Light that never rests. */
  declare idleGroup: Group;

  constructor() {
    super('TgysActSkin', g.DesenoActivityCtrl, jadeDraw);
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.act(this.wishBtn, () => g.DesenoActivityCtrl.showJadeWishUi());
    this.act(this.addBtn2, () => g.DesenoActivityCtrl.addAssets2(tabType.jjth));
    for (const event of [RESTRICTION_DRAW_EVT, RESTRICTIONS_DRAWN_EVT, RESTRICTION_DRAW_CHANGED_EVT]) this.aDEvtLit(event, this.refresh, this);
    g.SwingGiftCtrl.addEventListener(RESTRICTION_DRAWS_TODAY_EVT, this.showToday, this);
    Object.assign(loopEffect(this.idleGroup, EffID.EFF_1000064), { scaleX: 2, scaleY: 2 });
  }

  protected override showAward(): void {
    g.DesenoActivityCtrl.showJadeAwardUi();
  }

  override onShow(): void {
    super.onShow();
    g.DesenoActivityCtrl.send19305();
  }

  protected override refresh(): void {
    super.refresh();
    const { scmd19305Data: record } = g.DesenoActivityCtrl.getCurlModel();
    if (!record) return;
    this.wishRed.visible = !record.first_red_status;
    this.draws.ybTimeLab.text = `仙玉次数：${record.remain_draw_num}/${goldDaily}`;
    this.showToday();
  }

  protected override showToday(): void {
    const today = g.RechargeCtrl.getCjInfo(ECjType.tgys);
    if (today) this.cpL7.text = `${this.gLang(8301)}${today.cur}/${today.max}`;
  }

  override onDestroy(): void {
    g.SwingGiftCtrl.removeEventListener(RESTRICTION_DRAWS_TODAY_EVT, this.showToday, this);
    disposeDataGroup(this.idleGroup);
    super.onDestroy();
  }
}

type Library = Answer<19306>['wish_show_list'][number];

/** A library, and what the player chooses of it. */
interface Choice extends Library {
  chosen?: number;
}

/** One restriction of each library can be wished for. What is chosen counts when the window closes. */
export class TgysActWishUi extends Popup {
  declare cpL1: List;
  private choices: Choice[] = [];

  constructor() {
    super('TgysActWishSkin', g.DesenoActivityCtrl, 'panel');
    this.cpL1.itemRenderer = TgysWishItem;
    this.aDEvtLit(RESTRICTION_WISHES_EVT, this.show, this);
  }

  override onShow(): void {
    super.onShow();
    g.DesenoActivityCtrl.send19306();
    g.DesenoActivityCtrl.send19310();
  }

  private show(event: Notice<typeof RESTRICTION_WISHES_EVT>) {
    this.choices = event.getData().map(library => ({ ...library, chosen: library.items.find(({ is_wish }) => is_wish)?.base_id }));
    this.cpL1.dataProvider = new ArrayCollection(this.choices);
  }

  override closeBackFunc(): void {
    const list = this.choices.flatMap(({ lib_id, chosen: base_id }) => base_id ? [{ lib_id, base_id }] : []);
    if (list.length) g.DesenoActivityCtrl.send19307(list);
    super.closeBackFunc();
  }

  override onDestroy(): void {
    disposeDataGroup(this.cpL1);
    super.onDestroy();
  }
}

export class TgysWishItem extends VRdBase<Choice | undefined> {
  declare cpL1: Label;
  declare wishList: List;

  constructor() {
    super();
    this.skinName = 'TgysWishItemSkin';
    this.wishList.itemRenderer = WishCell;
  }

  protected override dataChanged(): void {
    const { data } = this;
    if (!data) return;
    this.cpL1.text = data.lib_name;
    this.wishList.dataProvider = new ArrayCollection(data.items.map(({ base_id }): Wish => ({
      base_id, isChosen: data.chosen === base_id, choose: () => {
        data.chosen = base_id;
        this.dataChanged();
      },
    })));
  }

  override vRDestroy(): void {
    disposeDataGroup(this.wishList);
    super.vRDestroy();
  }
}
