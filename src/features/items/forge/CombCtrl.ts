import { g, tell } from '../../../core/g.ts';
import { EItmGp } from '../../../core/lists/BackpackConst.ts';
import { CtrlBase } from '../../../core/mvc/CtrlBase.ts';
import { joined } from '../../../core/utils/join.ts';
import { ViewConst } from '../../../core/view/ViewConst.ts';
import type { Answer } from '../../../net/schema/index.ts';
import {
  type AutoCombine, cbType, FORGE_ASK_SILK_BAGS_EVT, FORGE_AUTOMATIC_PREVIEW_EVT, FORGE_EQUIPMENT_CHANGED_EVT,
  FORGE_EQUIPMENT_CHOSEN_EVT, FORGE_EQUIPMENT_MARKS_EVT, FORGE_EQUIPMENT_TARGETS_EVT, FORGE_MADE_EVT, FORGE_SEAL_CHOSEN_EVT,
  FORGE_SEAL_MARKS_EVT, FORGE_SEAL_TARGETS_EVT, FORGE_SILK_BAG_MADE_EVT,
} from './CombConst.ts';
import { CombModel } from './CombModel.ts';
import * as recipes from './recipes.ts';
import * as silk from './silk.ts';

/** The shovel of the treasure dig, and the arrows of archery. */
const [BASE_ID_SDGC, BASE_ID_ARROW] = [1000320, 1000310];

/** Combining: several things and some coins make a better one. The server does it; here the player sees what he could make. */
export class CombCtrl extends joined(CtrlBase<CombModel>, recipes, silk) {
  override m_curModel = new CombModel();
  /** The silk bag that is to be made; 0 without one. */
  choice_target_base_id = 0;
  /** The piece of equipment, or the seal, that was chosen last. */
  cur_id?: number;
  /** The ids of the silk bags that are ticked while the choice is open, and of those that were confirmed. */
  tSiChList?: number[];
  cbClLs?: number[];

  constructor() {
    super();
    this.addEventListener(FORGE_ASK_SILK_BAGS_EVT, () => this.gCombSiData());
  }

  override regNetLit(): void {
    this.aNetLit(17050, ({ res, err_code }) => this.made(res, err_code));
    this.aNetLit(17052, ({ list, ...preview }) => this.openCombAutoUi({ ...preview, goodsList: [...list] }));
    this.aNetLit(17053, ({ res, msg }) => this.made(res, msg));
    this.aNetLit(17054, this.silkMade);
  }

  override clearCtrlState(): void {
    this.choice_target_base_id = 0;
    this.cur_id = this.tSiChList = this.cbClLs = undefined;
  }

  // ---- screens

  openCombUi(): void {
    const files = ['comb.json', 'comb/tj_bg_1.jpg', 'comb/tj_bg_1_shang.png', 'comb/tj_bg_1_xia.png'];
    this.showView(ViewConst.combSystemUi, files);
  }

  closeCombUi(): void {
    this.closeView(ViewConst.combSystemUi);
  }

  openCombAutoUi(preview: AutoCombine): void {
    this.showViewThen(ViewConst.combEquipAutoUi, () => this.sendEvent(FORGE_AUTOMATIC_PREVIEW_EVT, preview));
  }

  closeCombAutoUi(): void {
    this.closeView(ViewConst.combEquipAutoUi);
  }

  /** What has come of it. */
  showRwd(): void {
    g.BackpackCtrl.showCombEndReward();
  }

  // ---- equipment and seals

  /** Lists what can be made for a slot. */
  gCombEqData(slot: number, selectsFirst = true): void {
    this.sendEvent(FORGE_EQUIPMENT_TARGETS_EVT, this.gcbDataList(slot, cbType.equip), selectsFirst);
  }

  /** Lists what can be made for a faction. */
  gCombSeData(faction: number): void {
    this.sendEvent(FORGE_SEAL_TARGETS_EVT, { list: this.gcbDataList(faction, cbType.seal), ...this.marksOf(cbType.seal) });
  }

  selectItem(base_id: number): void {
    this.cur_id = base_id;
    const base_data = g.PropsCtrl.getItemDataConfigByBaseId(base_id);
    this.sendEvent(this.gCbType(base_id) ? FORGE_SEAL_CHOSEN_EVT : FORGE_EQUIPMENT_CHOSEN_EVT, { base_id, need_data: this.gCbEqCost(base_id), base_data });
  }

  sd17050(id: number, num: number, bind: number): void {
    if (num) this.snMsg(17050, { id, num, bind });
    else g.ViewMgr.showTips('材料不足');
  }

  /** Asks what one tap would make of all there is on a page; and makes it. */
  sd17052(group: number, type: number): void {
    this.snMsg(17052, { group, type });
  }
  sd17053(group: number, type: number): void {
    this.snMsg(17053, { group, type });
  }

  private made(res: number, reason: number | string) {
    if (res) this.sendEvent(FORGE_MADE_EVT);
    else g.GlobalCtrl.showErrorMsg(reason);
  }

  private silkMade({ res, msg }: Answer<17054>) {
    if (!res) return g.GlobalCtrl.showErrorMsg(msg);
    this.tSiChList = this.cbClLs = undefined;
    this.sendEvent(FORGE_SILK_BAG_MADE_EVT);
  }

  // ---- the bag has changed

  upGoods(): void {
    const isShown = [ViewConst.combSystemUi, ViewConst.tianGongLuUi].some(name => g.ViewMgr.viewIsVisible(name));
    if (!this.cur_id || !isShown) return;
    if (this.gCbType(this.cur_id)) this.sendEvent(FORGE_SEAL_MARKS_EVT, this.marksOf(cbType.seal));
    else this.sendEvent(FORGE_EQUIPMENT_MARKS_EVT, this.marksOf(cbType.equip));
  }

  /** The same, before it, where entries are new or different. */
  uGoods({ items }: Answer<17001>): void {
    for (const { base_id } of items) {
      const group = g.PropsCtrl.getItemDataConfigByBaseId(base_id)?.group;
      if (group === EItmGp.gp1 && base_id === BASE_ID_SDGC) tell('SwingGiftCtrl', 'updateCost');
      if (base_id === BASE_ID_ARROW) tell('SwingGiftCtrl', 'countArrows');
      if (group === EItmGp.gp3) this.sendEvent(FORGE_EQUIPMENT_CHANGED_EVT);
    }
  }
}
