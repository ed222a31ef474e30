/** Operations of the hall's controller: how often its draws bring what. */
import { g } from '../../../core/g.ts';
import { ViewConst } from '../../../core/view/ViewConst.ts';
import type { Grade } from '../halls/draws/DrawTable.ts';

const getModel = () => g.DesenoActivityCtrl.getCurlModel();

/** The kind of prize that a draw favours. */
const best = 1;
/** By their types. */
const restrictionNames = ['', '红色禁制', '橙色禁制', '紫色禁制', '蓝色禁制', '禁制灵纹'];

/** The rarest restrictions come five times as often as their weight says. */
export function restrictionGrades(): Grade[] {
  const { restrictions, scmd19305Data } = getModel();
  return restrictions.grades(scmd19305Data?.unique_id).map(({ type, weight }) =>
    ({ type, weight, name: restrictionNames[type], chance: `${weight / 100 * (type === best ? 5 : 1)}%` }));
}

/** Who has wished for a hero reads his name. */
export function wishGrades(): Grade[] {
  const { wishes, scmd30607Data } = getModel();
  const wished = g.HeroCtrl.getHeroBaseByBaseId(scmd30607Data?.wish_item_bid ?? 0);
  return wishes.grades(scmd30607Data?.term_id).map(grade => grade.type === best && wished ? { ...grade, name: wished.name } : grade);
}

// ---- what draws promise, and their rules

export function showJadeAwardUi(): void {
  g.DesenoActivityCtrl.showView(ViewConst.tgysAwardUi);
}
export function showPjSetsAwardUi(): void {
  g.DesenoActivityCtrl.showView(ViewConst.pjSetsAwardUi);
}
export function showChargerAwardUi(): void {
  g.DesenoActivityCtrl.showView(ViewConst.chargerAwardUi);
}
