/** Draws of magic weapons, spirit animals and cards: what the player has of each, and what the server answers. */
import { g } from '../../../core/g.ts';
import { EActivityId } from '../../../core/lists/NCityConst.ts';
import {
  CARD_DRAWN_EVT, CARD_DRAWS_KNOWN_EVT, CARD_PLACED_EVT, CARD_TAKEN_EVT, MAGIC_WEAPON_POOL_EVT, SPIRIT_ANIMAL_WHEEL_EVT,
  SPIRIT_ANIMAL_WHEEL_WON_EVT,
} from '../../../core/lists/RecruitConst.ts';
import { FunOpenType } from '../../../core/role/FunOpenConst.ts';
import { ViewConst } from '../../../core/view/ViewConst.ts';
import type { Answer } from '../../../net/schema/index.ts';
import { type CardDraw, endOfDraw, isDrawFinished } from './records.ts';

/** Tells why something was refused; answers whether it was. */
function isRefused({ res, msg }: { res: number; msg: string }): boolean {
  if (!res) g.RecruitCtrl.tellFailure(msg);
  return !res;
}

const hasItems = (opens: number, baseId: number, count: number) =>
  g.RoleCtrl.getRoleLv() >= g.FunOpenCtrl.getFunOpenLev(opens) && !!baseId && g.PropsCtrl.getGoodsNumByBaseId(baseId) >= count;

// ---- magic weapons

/** What a draw costs; 0 without a row. */
export function getFaBaoCostId(): number {
  return g.PropsCtrl.getRewardVo(g.RecruitCtrl.getCurlModel().getMagicWeaponSeekCfg(6)?.val[0])?.base_id ?? 0;
}

export function checkIsEnoughByFaBao(count: number): boolean {
  return hasItems(FunOpenType.FA_BAO, getFaBaoCostId(), count);
}

export function recvFaBaoPool(pool: Answer<30403>): void {
  Object.assign(g.RecruitCtrl.recruitFaBaoNetInfo, pool);
  g.RecruitCtrl.sendEvent(MAGIC_WEAPON_POOL_EVT);
}

export function recvFaBao(answer: Answer<30404>): void {
  if (isRefused(answer)) return;
  const { left_times, progress, max_progress } = answer;
  Object.assign(g.RecruitCtrl.recruitFaBaoNetInfo, { left_times, progress, max_progress });
  g.RecruitCtrl.sendEvent(MAGIC_WEAPON_POOL_EVT);
}

/** Another weapon is certain from now on: the screen that has asked for that closes. */
export function recvFaBaoOption(answer: Answer<30405>): void {
  if (isRefused(answer)) return;
  const { option, ids } = answer;
  g.ViewMgr.showTips('更换成功');
  g.ViewMgr.closeView(g.RecruitCtrl.cur_faBao_opt_type === 1 ? ViewConst.recruitFaBaoSelectUi : ViewConst.recruitFaBaoCheckUi);
  Object.assign(g.RecruitCtrl.recruitFaBaoNetInfo, { option, ids });
  g.RecruitCtrl.sendEvent(MAGIC_WEAPON_POOL_EVT);
}

// ---- spirit animals

/** What a draw costs; 0 without a row. */
export function getSpiritAnimalCostId(): number {
  return g.PropsCtrl.getRewardVo(g.RecruitCtrl.getCurlModel().getSAnimalRotateCofCfg(3)?.val[0])?.base_id ?? 0;
}

export function checkIsEnoughBySpiritAnimal(count: number): boolean {
  return hasItems(FunOpenType.SPIRIT_ANIMAL, getSpiritAnimalCostId(), count);
}

export function recvSpiritAnimalPool(pool: Answer<30406>): void {
  Object.assign(g.RecruitCtrl.spiritAnimalNet, pool);
  g.RecruitCtrl.sendEvent(SPIRIT_ANIMAL_WHEEL_EVT);
}

export function recvSpiritAnimals(answer: Answer<30407>): void {
  if (isRefused(answer)) return;
  g.RecruitCtrl.spiritAnimalRewardNet = answer.grid_list;
  g.RecruitCtrl.spiritAnimalNet.lucky_val = answer.lucky_val;
  g.RecruitCtrl.sendEvent(SPIRIT_ANIMAL_WHEEL_WON_EVT);
}

export function recvSpiritAnimalGrid(answer: Answer<30408>): void {
  if (isRefused(answer)) return;
  g.RecruitCtrl.spiritAnimalNet.grid = answer.grid;
  g.ViewMgr.closeView(ViewConst.recruitSASelectAnimalUi);
  g.RecruitCtrl.sendEvent(SPIRIT_ANIMAL_WHEEL_EVT);
}

// ---- cards

/** The button in the city that leads to a draw. */
const buttonOf = (drawId: number) => EActivityId.tmqc1 - 1 + drawId;

const isOver = (draw: CardDraw) => endOfDraw(draw) <= g.NetMgr.getTime() || isDrawFinished(draw);

export function getDrawInfoByDrawId(drawId: number): CardDraw | undefined {
  return g.RecruitCtrl.drawIdDic.get(drawId);
}

export function opTmqcMainUi(drawId: number): void {
  g.ViewMgr.showView(ViewConst.TmqcMainUiSkin, [], drawId);
}

/** Takes the buttons of all draws out of the city. */
export function clearTmqcActIcon(): void {
  for (const drawId of configured()) g.CityCtrl.delAcivityBtn(buttonOf(drawId));
}

const configured = () => Object.keys(g.RecruitCtrl.getCurlModel().getTmqcCfg() ?? {}).map(Number);

export function recvCardDraws({ draw_list }: Answer<30420>): void {
  if (!draw_list.length) return clearTmqcActIcon();
  const { drawIdDic } = g.RecruitCtrl;
  drawIdDic.clear();
  for (const drawId of configured()) {
    const draw = draw_list.find(one => one.draw_id === drawId);
    if (!draw || isOver(draw)) {
      g.CityCtrl.delAcivityBtn(buttonOf(drawId));
      continue;
    }
    drawIdDic.set(drawId, draw);
    g.CityCtrl.addAcivityBtn(buttonOf(drawId));
    g.CityCtrl.setAcivityBtnTime(buttonOf(drawId), endOfDraw(draw));
    markDraw(draw);
  }
  g.RecruitCtrl.sendEvent(CARD_DRAWS_KNOWN_EVT);
}

/** Until a card is taken, heroes wait there for nothing. */
function markDraw({ draw_id, status }: CardDraw) {
  g.CityCtrl.setAcivityBtnRed(buttonOf(draw_id), !status);
}

/** Without a group (-1) only the count has changed. */
export function recvCard(answer: Answer<30421>): void {
  const { draw_id, count, group_id, ids } = answer;
  const draw = !isRefused(answer) && getDrawInfoByDrawId(draw_id);
  if (!draw) return;
  draw.count = count;
  if (group_id < 0) return;
  const card = draw.group_list.find(one => one.group_id === group_id);
  if (card) card.ids = ids;
  else draw.group_list.push({ group_id, ids });
  g.RecruitCtrl.sendEvent(CARD_DRAWN_EVT, draw_id, group_id);
}

/** The new card has taken another's place, or is thrown away. */
export function recvCardPlace(answer: Answer<30422>): void {
  const { draw_id, group_id } = answer;
  const draw = !isRefused(answer) && getDrawInfoByDrawId(draw_id);
  if (!draw) return;
  const fresh = draw.group_list.find(one => !one.group_id);
  draw.group_list = draw.group_list.filter(one => one !== fresh);
  const place = draw.group_list.find(one => one.group_id === group_id);
  if (fresh && place) place.ids = fresh.ids;
  g.RecruitCtrl.sendEvent(CARD_PLACED_EVT, draw_id, group_id);
}

export function recvTakenCard(answer: Answer<30423>): void {
  const { draw_id, group_id } = answer;
  const draw = !isRefused(answer) && getDrawInfoByDrawId(draw_id);
  if (!draw) return;
  draw.status = 1;
  markDraw(draw);
  g.RecruitCtrl.sendEvent(CARD_TAKEN_EVT, draw_id, group_id);
}

/** Another day: the buttons of draws that are over go. */
export function checkTmqcActIcon(): void {
  for (const [drawId, draw] of g.RecruitCtrl.drawIdDic) if (isOver(draw)) g.CityCtrl.delAcivityBtn(buttonOf(drawId));
}
