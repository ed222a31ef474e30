import type { DisplayObject } from '../../../engine/display/DisplayObject.ts';
import type { Group } from '../../../engine/display/Group.ts';
import type { Image } from '../../../engine/display/Image.ts';
import type { Label } from '../../../engine/text/Label.ts';
import type { Button } from '../../../engine/ui/Button.ts';
import type { List } from '../../../engine/ui/List.ts';
import { g } from '../../../core/g.ts';
import * as HtmlUtil from '../../../core/text/HtmlUtil.ts';
import * as StringUtil from '../../../core/text/StringUtil.ts';
import { EBtnSoundType } from '../../../core/utils/clickEffect.ts';
import { disposeDataGroup, setComponentGray } from '../../../core/utils/display.ts';
import { getTimeFormat2 } from '../../../core/utils/time.ts';
import { ViewUiBase } from '../../../core/view/ViewUiBase.ts';
import type { CustomImage } from '../../../ui/parts/CustomImage.ts';
import { showOnlyTab } from '../../../ui/tabs/onlyTab.ts';
import {
  MOUNTAIN_FIND_TAKEN_EVT, MOUNTAIN_PASS_BADGE_EVT, MOUNTAIN_PASS_CHANGED_EVT, MOUNTAIN_SLOTS_EVT, type MountainInfo, type OreSlot,
} from './YsEctConst.ts';
import type { YsEctSlot } from './YsEctSlot.ts';

/** In ms: so long what was found flies up from its rock. */
const flight = 1000;

/** The restriction mountain: six rocks for tools, the privilege that opens two of them, and the way to its battle pass. */
export class YsEctUi extends ViewUiBase {
  declare tabBg: CustomImage;
  declare tabList: List;
  declare closeBtn: DisplayObject;
  declare helpBtn: DisplayObject;
  /** The pass, and its paid side. */
  declare ectGp: DisplayObject;
  declare zlRed: DisplayObject;
  declare battleImg: DisplayObject;
  declare privilegeGroup: DisplayObject;
  declare prgeImg: Image;
  declare stateLab: Label;
  declare prgeLab: Label;
  declare oreGroup: Group;
  declare collectBtn: Button;
  private baseDt?: MountainInfo;
  /** Those in which something waits, by their ids. */
  private found = new Set<number>();
  private ticker = 0;
  private clearing = 0;

  constructor() {
    super();
    this.isMainUp = true;
    this.aSkCplLit();
    this.vCtrl = g.YsEctCtrl;
    this.skinName = 'YsEctUiSk';
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    showOnlyTab(this, 'ls_tab_hsy', '禁制山');
    this.privilegeGroup.visible = !g.GameConfig.isShieldCharge;
    for (const [position, slot] of this.slots.entries()) this.button(slot, () => g.YsEctCtrl.opKcUi(position));
    this.button(this.ectGp, () => g.YsEctCtrl.opZlUi());
    this.button(this.battleImg, this.offerPass);
    this.button(this.privilegeGroup, () => g.YsEctCtrl.jumpPrge());
    this.button(this.helpBtn, () => g.YsEctCtrl.opHelp());
    this.button(this.collectBtn, () => g.YsEctCtrl.send20106(this.found.size > 0));
    this.button(this.closeBtn, () => g.YsEctCtrl.clsEct(), EBtnSoundType.voice3);
    this.aDEvtLit(MOUNTAIN_SLOTS_EVT, event => this.showInfo(event.getData()), this);
    this.aDEvtLit(MOUNTAIN_PASS_CHANGED_EVT, event => this.showPass(event.getData()), this);
    this.aDEvtLit(MOUNTAIN_PASS_BADGE_EVT, event => this.zlRed.visible = event.getData(), this);
    this.aDEvtLit(MOUNTAIN_FIND_TAKEN_EVT, event => this.clearSlot(event.getData()), this);
    this.ticker = g.Schedule.timesCall(1000, 0, this.tick, this);
  }

  override onDestroy(): void {
    g.Schedule.removeTimesCall(this.ticker);
    g.Schedule.removeTimesCall(this.clearing);
    disposeDataGroup(this.tabList);
    super.onDestroy();
  }

  private get slots(): YsEctSlot[] {
    return this.oreGroup.children as YsEctSlot[];
  }

  // ---- the rocks

  private showInfo(info: MountainInfo) {
    this.showPass(info);
    this.showPrivilege(info);
    this.render();
  }

  private tick() {
    const before = this.found;
    this.render();
    // The zone tells what else has changed by then.
    if ([...this.found].some(id => !before.has(id))) g.YsEctCtrl.send20101();
  }

  private render() {
    const now = g.NetMgr.getTime();
    const slots = this.baseDt?.oreLs ?? [];
    this.found = new Set(slots.filter((slot, position) => this.slots[position]?.show(slot, now)).map(({ field }) => field));
    setComponentGray(this.collectBtn, this.found.size > 0);
  }

  /** The rock is bare, unless the zone has told more of it by then. */
  private clearSlot(slot: OreSlot) {
    g.Schedule.removeTimesCall(this.clearing);
    this.clearing = g.Schedule.onceCall(flight, () => {
      if (this.baseDt?.oreLs.includes(slot)) this.slots[slot.field - 1].clear();
    });
  }

  // ---- the pass, and the privilege

  private showPass(info: MountainInfo) {
    this.baseDt = info;
    this.ectGp.visible = this.battleImg.visible = info.isOpZl && !g.GameConfig.isShieldCharge;
    this.zlRed.visible = info.isOpZl && info.isZLR;
  }

  private offerPass() {
    if (this.baseDt?.isTopZl) g.ViewMgr.showTips('已购买战令');
    else if (this.baseDt) g.YsEctCtrl.sActiveUi();
  }

  private showPrivilege({ isPrge, prgeTime }: MountainInfo) {
    this.prgeImg.source = isPrge ? 'jzs_0010' : 'jzs_0011';
    Object.assign(this.stateLab, isPrge ? { text: '已激活', style: 'ysEctActiveStyle' } : { text: '未激活', style: 'ysEctunActivatedStyle1' });
    this.prgeLab.style = isPrge ? 'ysEctActiveStyle' : 'ysEctunActivatedStyle2';
    HtmlUtil.setHtml(this.prgeLab, isPrge ? StringUtil.format(this.gLang(7307), getTimeFormat2(prgeTime - g.NetMgr.getTime())) : this.gLang(7306));
  }
}
