/** The book of flying swords: a pair that the player has owned can be activated, and strengthens all his heroes. */
import { g } from '../../../../core/g.ts';
import { BAGREDMAIN_SGC, SWORDS_RED } from '../../../../core/lists/BackpackConst.ts';
import { SWORD_BOOK_BADGE_EVT, SWORD_BOOK_PAIRS_EVT, SWORD_BOOK_RED } from '../../../../core/lists/HeroConst.ts';
import { GETATTRLISTBYATTR } from '../../../../core/role/AttrNameConst.ts';
import { FunOpenType } from '../../../../core/role/FunOpenConst.ts';
import { ViewConst } from '../../../../core/view/ViewConst.ts';
import type { Answer } from '../../../../net/schema/index.ts';
import { tables } from '../kinds/tables.ts';
import type { SwordPairRow } from '../gear/TrinketTables.ts';
import { itemOf } from '../gear/pieces.ts';
import { type HrsBIRdrVo, pairPowerKey, pairStatus } from './records.ts';

/** So many heroes fight together: what a pair is worth counts for each of them. */
const teamSize = 6;

export function opHrsBooKUi(): void {
  g.HeroCtrl.showViewThen(ViewConst.hrsBookUi, sd20063);
}

/** Asks for the book, if swords are open to the player. */
export function sd20063(): boolean {
  if (!g.FunOpenCtrl.check(FunOpenType.FEI_JIAN, false)) return false;
  g.HeroCtrl.snMsg(20063);
  return true;
}

/** Activates a pair. */
export function sd20064(id: number): void {
  g.HeroCtrl.snMsg(20064, { id });
}

export function gHrsBookCfg(id: number): SwordPairRow | undefined {
  return Object.values(tables().gHrsBook()).find(({ handbook_id }) => handbook_id === id);
}

export function on20063({ horse_book_list }: Answer<20063>): void {
  g.HeroCtrl.bookRed = horse_book_list.some(({ status }) => status === pairStatus.ready);
  sHrsBookRed();
  if (!g.ViewMgr.viewIsVisible(ViewConst.hrsBookUi)) return;
  const order = [pairStatus.ready, pairStatus.open] as number[];
  const rank = ({ status }: HrsBIRdrVo) => order.includes(status) ? order.indexOf(status) : order.length;
  const pairs = horse_book_list.flatMap(one => pairOf(one) ?? []);
  g.HeroCtrl.sendEvent(SWORD_BOOK_PAIRS_EVT, pairs.sort((one, other) => rank(one) - rank(other) || one.id - other.id));
}

function pairOf({ handbood_id: id, status, horse_id, horse_id2 }: Answer<20063>['horse_book_list'][number]): HrsBIRdrVo | undefined {
  const row = gHrsBookCfg(id);
  if (!row) return undefined;
  const { horse_id1: bId1, horse_id2: bId2, title: titleName, attr, power } = row;
  return {
    id, status, titleName, bId1, bId2, data1: itemOf({ base_id: bId1 }), data2: itemOf({ base_id: bId2 }),
    isJh1: horse_id === bId1, isJh2: horse_id2 === bId2,
    attrList: [...GETATTRLISTBYATTR(attr, true), { key: pairPowerKey, value: teamSize * power }],
  };
}

// ---- its badge

/** Has it show: on the page of the bag, and on the tab of swords. */
export function sHrsBookRed(): void {
  hangHrsBookRed();
  g.BackpackCtrl.upBagRed();
  g.HeroCtrl.sendEvent(SWORD_BOOK_BADGE_EVT, g.HeroCtrl.bookRed);
}

/** The bag makes all of its badges anew now and then: this one, which hangs there, comes back with it. */
export function hangHrsBookRed(): void {
  g.RedCtrl.setRedDotState(SWORD_BOOK_RED, SWORDS_RED, g.HeroCtrl.bookRed);
  g.RedCtrl.setRedDotState(SWORDS_RED, BAGREDMAIN_SGC);
}
