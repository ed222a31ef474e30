/** Three silk bags that the player gives make another one that he wants. */
import { g } from '../../../core/g.ts';
import { ViewConst } from '../../../core/view/ViewConst.ts';
import {
  cbType, COMB_SILK_NEED_NUM, FORGE_SILK_BAG_CHOICES_EVT, FORGE_SILK_BAG_CHOSEN_EVT, FORGE_SILK_BAG_TARGETS_EVT,
  FORGE_SILK_BAG_TICKED_EVT, FORGE_SILK_BAGS_GIVEN_EVT, type SilkChoice,
} from './CombConst.ts';
import type { SilkRecipeRow } from './CombModel.ts';

const recipes = () => g.CombCtrl.getCurlModel().gSiCbCfgData ?? {};

export const gSiCombData = (baseId: number): SilkRecipeRow | undefined => recipes()[baseId];

// ---- what is to be made

/** Lists what can be made, and chooses the first. */
export function gCombSiData(): void {
  const targets = Object.keys(recipes()).map(Number);
  g.CombCtrl.sendEvent(FORGE_SILK_BAG_TARGETS_EVT, targets);
  if (targets.length) clickTargetItem(targets[0]);
}

export function clickTargetItem(baseId: number): void {
  setTargetSilkBaseId(baseId);
  const price = g.PropsCtrl.getRewardVo(gSiCombData(baseId)?.currency_loss[0]);
  g.CombCtrl.sendEvent(FORGE_SILK_BAG_CHOSEN_EVT, baseId, price?.quantity ?? 0);
}

export function setTargetSilkBaseId(baseId: number): void {
  g.CombCtrl.choice_target_base_id = baseId;
}
export const getTargetSilkBaseId = (): number => g.CombCtrl.choice_target_base_id;

// ---- what is given for it

/** Opens the choice: what was confirmed before is ticked. */
export function opCbChoiceUi(target: number, type: number): void {
  const ctrl = g.CombCtrl;
  ctrl.showViewThen(ViewConst.combSilkChoiceUi, () => {
    const row = type === cbType.silk ? gSiCombData(target) : undefined;
    const silks = row ? g.PropsCtrl.findGoodsByGroupAndType(row.group, row.type) : [];
    ctrl.sendEvent(FORGE_SILK_BAG_CHOICES_EVT, silks.map((goods): SilkChoice => ({ goods, select: false, type })), COMB_SILK_NEED_NUM, type);
    const confirmed = ctrl.cbClLs;
    if (!confirmed) return;
    ctrl.tSiChList = [...confirmed];
    for (const id of confirmed) ctrl.sendEvent(FORGE_SILK_BAG_TICKED_EVT, id, confirmed.length, COMB_SILK_NEED_NUM);
  });
}

export function closeSilkChoiceUi(): void {
  g.CombCtrl.tSiChList = undefined;
  g.ViewMgr.closeView(ViewConst.combSilkChoiceUi);
}

/** Ticks a silk bag, or takes the tick away: by its place in the choice, or the silk bag itself. */
export function clickSilkItem({ goods, id = goods?.id }: { goods?: { id: number }; id?: number } = {}): void {
  const ticked = g.CombCtrl.tSiChList ??= [];
  if (!id) return;
  if (ticked.includes(id)) ticked.splice(ticked.indexOf(id), 1);
  else if (ticked.length >= COMB_SILK_NEED_NUM) return g.ViewMgr.showTips('已达最大选择数量');
  else ticked.push(id);
  g.CombCtrl.sendEvent(FORGE_SILK_BAG_TICKED_EVT, id, ticked.length, COMB_SILK_NEED_NUM);
}

export const isHasChoice = (id: number): boolean => !!g.CombCtrl.tSiChList?.includes(id);

/** Confirms the choice. */
export function saveSelectSilk(): void {
  const ctrl = g.CombCtrl;
  if (!ctrl.tSiChList) return;
  ctrl.cbClLs = [...ctrl.tSiChList];
  const silks = ctrl.cbClLs.map(id => g.BackpackCtrl.GetItemById(id)).filter(one => one !== null);
  ctrl.sendEvent(FORGE_SILK_BAGS_GIVEN_EVT, silks.map(one => ({ item_data: one, base_id: one.base_id })));
}

export function sd17054(): void {
  const { cbClLs = [], choice_target_base_id } = g.CombCtrl;
  if (cbClLs.length < COMB_SILK_NEED_NUM) return g.ViewMgr.showTips('锦囊不足');
  g.CombCtrl.snMsg(17054, { aim_bid: choice_target_base_id, cost_items: cbClLs.map(item_id => ({ item_id })) });
}
