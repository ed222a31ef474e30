import type { Group } from '../../../../engine/display/Group.ts';
import type { Image } from '../../../../engine/display/Image.ts';
import type { GameEvent } from '../../../../engine/events.ts';
import type { Label } from '../../../../engine/text/Label.ts';
import { ArrayCollection } from '../../../../engine/ui/ArrayCollection.ts';
import type { Button } from '../../../../engine/ui/Button.ts';
import type { List, RowNotice } from '../../../../engine/ui/List.ts';
import { g } from '../../../../core/g.ts';
import { forTimeOnline, LOGIN_GIFTS_CHANGED_EVT } from '../../../../core/lists/WelfareConst.ts';
import { color, setHtml } from '../../../../core/text/HtmlUtil.ts';
import { disposeDataGroup, setComponentGray } from '../../../../core/utils/display.ts';
import { getTimeFormat } from '../../../../core/utils/time.ts';
import { ViewUiBase } from '../../../../core/view/ViewUiBase.ts';
import { VRdBase } from '../../../../core/view/VRdBase.ts';
import { Countdown } from '../../../../core/world/Countdown.ts';
import type { LoginGiftRow } from '../../../shops/recharge/WelfareModel.ts';
import { ItemSlot } from '../../../../ui/item/ItemSlot.ts';
import { AbsLayout } from '../../../../ui/parts/AbsLayout.ts';
import { RedType } from '../../../../ui/red/RedType.ts';
import { EWayType } from '../../../../ui/tips/TipsConst.ts';

const nextColour = '#bbfb97';

/** A gift for coming here, as it stood when the page was drawn. */
export class HangupLoginItemVo {
  readonly isGet: boolean;

  constructor(readonly cofVo: LoginGiftRow) {
    this.isGet = g.WelfareCtrl.getLogin10IsGet(cofVo.id);
  }

  /** Time online counts on. */
  get isCanGet(): boolean {
    return g.WelfareCtrl.getLogin10IsCanGet(this.cofVo.id);
  }
}

/** The gifts for staying online, and for coming back. */
export class HangupLogin extends ViewUiBase {
  declare giftList: List;
  declare getAllBtn: Button;
  /** When the next gift is due. */
  declare nextLab: Label;
  private readonly gifts = new ArrayCollection<HangupLoginItemVo>();
  private readonly countdown = new Countdown();

  constructor() {
    super();
    this.aSkCplLit();
    this.skinName = 'HangupLoginSkin';
    this.vCtrl = g.WelfareCtrl;
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.giftList.layout = new HangupLoginLayout();
    this.giftList.dataProvider = this.gifts;
    this.addObjEvtLit(this.giftList, 'itemTap', ({ data }: GameEvent<RowNotice>) => {
      if ((data.item as HangupLoginItemVo).isCanGet) this.takeAll();
      else (data.row as HangupLoginItem).explain();
    }, this);
    this.button(this.getAllBtn, this.takeAll);
    this.aDEvtLit(LOGIN_GIFTS_CHANGED_EVT, this.showGifts, this);
  }

  override onShow(): void {
    super.onShow();
    g.WelfareCtrl.send30122();
  }

  private showGifts() {
    this.gifts.source = g.WelfareCtrl.getCurlModel().getWelfareLoginArr().map(row => new HangupLoginItemVo(row));
    setComponentGray(this.getAllBtn, this.due.length > 0);
    this.showNext();
  }

  private get due(): HangupLoginItemVo[] {
    return this.gifts.source.filter(gift => gift.isCanGet);
  }

  /** Whatever is due goes with one tap. */
  private takeAll() {
    const ids = this.due.map(({ cofVo }) => ({ id: cofVo.id }));
    if (ids.length) g.WelfareCtrl.send30123(ids);
    else g.GlobalCtrl.showErrorMsg('没有可领取的奖励');
  }

  // ---- the next gift

  private showNext() {
    this.countdown.stop();
    const state = g.WelfareCtrl.login10Data;
    if (!state) return;
    const next = this.gifts.source.find(gift => !gift.isGet && !gift.isCanGet)?.cofVo;
    if (next?.type !== forTimeOnline) return this.tellNext(next ? '次日0点可领' : '');
    this.countdown.start(state.login_time - state.online_time + next.time, left => {
      if (left) this.tellNext(getTimeFormat(left));
      else g.WelfareCtrl.send30122();
    });
  }

  private tellNext(when: string) {
    setHtml(this.nextLab, when && `下一档奖励：${color(when, nextColour)}`);
  }

  override onDestroy(): void {
    super.onDestroy();
    this.countdown.stop();
    disposeDataGroup(this.giftList);
  }
}

/** One of them. */
export class HangupLoginItem extends VRdBase<HangupLoginItemVo | undefined> {
  declare goodItem: Group;
  declare countLab: Label;
  declare timeLab: Label;
  /** Behind what can be taken. */
  declare canGetImg: Image;
  declare gotImg: Image;
  declare redImg: Image;
  private readonly slot: ItemSlot;

  constructor() {
    super();
    this.skinName = 'HangupLoginItemSkin';
    this.slot = this.hold(Object.assign(new ItemSlot(this.goodItem, true), { wayType: EWayType.normal, isShowNum: false }));
    this.slot.isShowQBg(false);
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    const { cofVo: { id, type, time, award }, isGet, isCanGet } = this.data;
    const reward = g.PropsCtrl.getRewardVo(award[0]);
    this.slot.updateData([], reward && g.PropsCtrl.getItemDataConfigByBaseId(reward.base_id));
    this.countLab.text = `${reward?.quantity ?? ''}`;
    this.timeLab.text = type === forTimeOnline ? `${time / 60}分钟` : `${time}天`;
    this.canGetImg.visible = isCanGet;
    this.gotImg.visible = isGet;
    this.bindRedType(RedType.HangupUiRed + id, this.redImg);
  }

  /** Tells what is in it. */
  explain(): void {
    this.slot.clickItemHandler();
  }
}

/** Twelve gifts, in rows that grow wider. */
export class HangupLoginLayout extends AbsLayout {
  protected override initItemPosArr(): void {
    this.itemPosArr = [
      [145, 0], [290, 0], [428, 0],
      [65, 168], [210, 168], [355, 168], [499, 168],
      [0, 338], [138, 338], [276, 338], [414, 338], [552, 338],
    ].map(([x, y]) => ({ x, y }));
  }
}
