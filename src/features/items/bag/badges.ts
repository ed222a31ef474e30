/** The red marks of the bag: one for each entry worth a look, which add up to those of pages, and to that of the bag. */
import { g, tell } from '../../../core/g.ts';
import * as BackpackConst from '../../../core/lists/BackpackConst.ts';
import { EActType } from '../../../core/lists/NCityConst.ts';
import type { BagItemVo } from './BackpackCtrl.ts';

const { EItmGp, BAGREDMAIN_SGC: main } = BackpackConst;

/** The mark of each group's page; all others are items. */
const pageOf: Readonly<Record<number, string>> = {
  [EItmGp.gp3]: BackpackConst.BAGREDEQUIP_SGC, [EItmGp.gp22]: BackpackConst.BAGREDEQUIP_SGC, [EItmGp.gp4]: BackpackConst.BAGREDSP_SGC,
  [EItmGp.gp11]: BackpackConst.BAGREDSB_SGC, [EItmGp.gp5]: BackpackConst.BAGREDSK_SGC, [EItmGp.gp32]: BackpackConst.SWORD_PIECES_RED,
};
const pages = [BackpackConst.BAGREDPAGE_SGC, ...new Set(Object.values(pageOf))];

/** Pieces that are marked as soon as they suffice for a whole. */
const pieces: readonly number[] = [EItmGp.gp4, EItmGp.gp32];

/** Sets all marks anew. That of the sword book hangs here too: its owner sets it again. */
export function updateRedTiShi(): void {
  g.RedCtrl.destroyRedDot(main);
  for (const entry of g.BackpackCtrl.gBagData()) mark(entry);
  for (const page of pages) g.RedCtrl.setRedDotState(page, main);
  tell('HeroCtrl', 'hangHrsBookRed');
  upBagRed();
}

function mark({ id, base_id, quantity }: BagItemVo) {
  const row = g.PropsCtrl.getItemDataConfigByBaseId(base_id);
  if (!row) return;
  const { isredpoint, group } = row;
  const needed = !isredpoint && pieces.includes(group) && g.BackpackCtrl.gHeroComb(base_id)?.num;
  if (!isredpoint && !needed) return;
  g.RedCtrl.setRedDotState(BackpackConst.BAGREDIT_SGC + id, pageOf[group] ?? BackpackConst.BAGREDPAGE_SGC, !needed || quantity >= needed);
}

/** Tells the city's button, and whoever shows the bag. */
export function upBagRed(): void {
  g.CityCtrl.setActBtnRed(EActType.bag, g.RedCtrl.getRedDotIsShow(main), main);
  g.BackpackCtrl.sendEvent(BackpackConst.BAG_BADGES_EVT);
}
