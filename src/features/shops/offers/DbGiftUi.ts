import type { DisplayObject } from '../../../engine/display/DisplayObject.ts';
import type { Group } from '../../../engine/display/Group.ts';
import type { Label } from '../../../engine/text/Label.ts';
import { ArrayCollection } from '../../../engine/ui/ArrayCollection.ts';
import type { Button } from '../../../engine/ui/Button.ts';
import type { List } from '../../../engine/ui/List.ts';
import { g } from '../../../core/g.ts';
import { EItmGp } from '../../../core/lists/BackpackConst.ts';
import { ID_DBG_PRE } from '../../../core/lists/GlobalConst.ts';
import { DOUBLE_GIFT_EVT, EDbgType, tabType } from '../../../core/lists/RechargeConst.ts';
import * as HtmlUtil from '../../../core/text/HtmlUtil.ts';
import * as StringUtil from '../../../core/text/StringUtil.ts';
import { disposeDataGroup } from '../../../core/utils/display.ts';
import { convertActivityTime } from '../../../core/utils/time.ts';
import { Popup } from '../../../core/view/Popup.ts';
import { Countdown } from '../../../core/world/Countdown.ts';
import type { Answer } from '../../../net/schema/index.ts';
import { loopEffect } from '../../../ui/parts/loopEffect.ts';

/** Light round the way to the battle, and round the piece of equipment. */
const [battleLight, equipmentLight] = [1000313, 1000306];
/** So wide is a cell with the gap to the next one. */
const cellWidth = 125;

/** A gift for who pays enough while it is offered, and a battle that shows the hero of whom it holds pieces. */
export class DbGiftUi extends Popup {
  declare timeLab: Label;
  declare goodList: List;
  declare effectGroup: Group;
  declare heroBtn: Button;
  declare fightBtn: DisplayObject;
  declare getBtn: Button;
  declare redImg: DisplayObject;
  declare goBtn: Button;
  declare gainLab: DisplayObject;
  private readonly countdown = new Countdown();

  constructor() {
    super('DbGiftUiSkin', g.RechargeCtrl, 'panel');
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    Object.assign(loopEffect(this.effectGroup, battleLight), { x: 607, y: 559, scaleX: 2, scaleY: 2 });
    this.button(this.heroBtn, this.showHero);
    this.button(this.fightBtn, () => g.RechargeCtrl.watchDbg());
    this.button(this.getBtn, () => g.RechargeCtrl.sd12311());
    this.button(this.goBtn, () => g.RechargeCtrl.showRechargeView(tabType.type4));
    this.aDEvtLit(DOUBLE_GIFT_EVT, event => this.show(event.getData()), this);
  }

  /** As far as the table of constants has him grown. */
  private showHero() {
    const [star, stage, lev, career, base_id] = `${g.GlobalCtrl.gConstVByK(ID_DBG_PRE) ?? ''}`.split(',').map(Number);
    if (base_id) g.HeroCtrl.opHeroHBMUi({ base_id, star, stage, lev, career, wakeLev: 0 }, true, false, false, false);
  }

  private show({ status, list, end_time }: Answer<12310>) {
    this.getBtn.visible = this.redImg.visible = status === EDbgType.act;
    this.gainLab.visible = status === EDbgType.gain;
    this.goBtn.visible = status < EDbgType.act;
    this.goodList.dataProvider = new ArrayCollection(list.map(({ item_id: base_id, num: quantity }) => [{ base_id, quantity }]));
    this.lightEquipment(list);
    this.countdown.start(end_time, left =>
      HtmlUtil.setHtml(this.timeLab, left ? StringUtil.format(this.gLang(7307), convertActivityTime(left)) : ''));
  }

  private lightEquipment(list: Answer<12310>['list']) {
    const place = list.findIndex(({ item_id }) => g.PropsCtrl.getItemDataConfigByBaseId(item_id)?.group === EItmGp.gp3);
    if (place < 0 || this.effectGroup.children.length > 1) return;
    Object.assign(loopEffect(this.effectGroup, equipmentLight), { x: 360 + (place - (list.length - 1) / 2) * cellWidth, y: 815 });
  }

  override onDestroy(): void {
    this.countdown.stop();
    disposeDataGroup(this.goodList);
    disposeDataGroup(this.effectGroup);
    super.onDestroy();
  }
}
