/** Conversion: a hero becomes another of his faction, with all his stars and levels. */
import { g, tell } from '../../../core/g.ts';
import { tabType } from '../../../core/lists/ShopConst.ts';
import { color } from '../../../core/text/HtmlUtil.ts';
import { openFeature } from '../../../core/view/openFeature.ts';
import { ViewConst } from '../../../core/view/ViewConst.ts';
import { CONVERSION_RESULT_EVT, type FusionMode, HERO_CONVERTED_EVT, hFViewDtType } from '../hero/HeroFuseConst.ts';
import type { Answer } from '../../../net/schema/index.ts';
import { BASE_ID_HEROTRAN } from '../../../ui/item/PropsConst.ts';
import { alertType } from '../../../ui/notices/AlertConst.ts';
import type { ConversionResult, ConversionRow, ConvertibleHero, TappedRecord } from './records.ts';

/** The role level from which heroes can be converted, and the stars that they need. */
const [openLevel, leastStar] = [70, 7];

/** The page of the activity hall that offers pills. */
const bargains = 4;
/** Language texts: about fusion; the title and the text about conversion. */
const help = { fusion: 7601, title: 5615, conversion: 5616 };
/** In questions: what becomes of whom, and what the player might regret. */
const [good, bad] = ['#448822', '#ce4848'];

export const isConversionOpen = (): boolean => g.RoleCtrl.getRoleLv() >= openLevel;

export const countPills = (): number => g.PropsCtrl.findGoodsNum(BASE_ID_HEROTRAN);

export function gHTranCgf(star: number, wakeLev: number | undefined, realm: number): ConversionRow | null {
  const rows = Object.values(g.HeroFuseCtrl.getCurlModel().gHeroTranData() ?? {});
  return rows.find(row => row.star === star && row.wake_lev === (wakeLev ?? 0) && row.realm === realm) ?? null;
}

/** The player's heroes of a faction, or all, who have the stars for it: first those who are free. */
export function gHTransData(realm: number): ConvertibleHero[] {
  const heroes = g.HeroCtrl.getHeroDataByRealm(realm).filter(({ star }) => star >= leastStar);
  const isBusy = g.HeroCtrl.gLock;
  const sorted = heroes.sort((a, b) => Number(isBusy(a)) - Number(isBusy(b)) || b.wakeLev - a.wakeLev
    || (isBusy(a) ? a.star - b.star : b.star - a.star) || a.base_id - b.base_id);
  return sorted.map(({ id, base_id, star, wakeLev, realm: own }) => ({ type: hFViewDtType.tran, id, base_id, star, wakeLev, realm: own }));
}

/** Asks whether it shall be, if there is all that it takes. */
export function cliTranBtn(): void {
  const { hBData: hero, sTIdlist } = g.HeroFuseCtrl;
  if (!hero?.tCfg) return g.ViewMgr.showTips('请选择要转化的修士！');
  const { five_num, loss: [pills] } = hero.tCfg;
  const copy = g.HeroCtrl.getHeroDataByHeroId(sTIdlist[0]);
  if (!copy || sTIdlist.length < five_num) return g.ViewMgr.showTips('材料修士数量不够');
  if (countPills() < pills.num) return g.ViewMgr.showTips('转化丹数量不够');
  const target = g.HeroCtrl.getHeroBaseByBaseId(copy.base_id)!.name;
  const str = `即将消耗${target}（5星）x${five_num}、转化丹x${pills.num}，将${color(hero.tName, good)}转化为`
    + color(g.HeroCtrl.getHName(hero.wakeLev ?? 0, target), good) + weaponText(hero, copy.base_id) + '转化后无法撤销，是否确认转化？';
  g.AlertCtrl.showAlert({ type: alertType.normal, title: '提示', rightName: '确认', str, backFun: () => sd20048(hero, copy.base_id) });
}

function weaponText({ weapon_list: [worn] = [] }: TappedRecord, targetId: number): string {
  if (!worn) return `\n(${color('当前修士没佩戴神兵将不会进行神兵转化', bad)}。)\n`;
  const level = g.BackpackCtrl.gSbStrengLev(worn);
  const named = (id = 0) => color(`${g.PropsCtrl.getItemDataConfigByBaseId(id)?.name}+${level}`, good);
  return `，并将${named(worn.base_id)}转化为${named(g.HeroCtrl.gHSBBDt(targetId)?.weapon_id)}\n`;
}

function sd20048(hero: TappedRecord, targetId: number) {
  const { id = 0, star, wakeLev = 0, stage = 0 } = hero;
  const ctrl = g.HeroFuseCtrl;
  // By the time of the answer he is somebody else.
  ctrl.tranSuiData = {
    curHeroData: hero, lastHeroData: { base_id: targetId, skin_id: g.HeroCtrl.getSkinId(targetId), star, wakeLev, stage },
  };
  ctrl.snMsg(20048, { id, obj_base_id: targetId, consume_list: ctrl.sTIdlist.map(one => ({ id: one })) });
}

export function rv20048({ res, msg }: Answer<20048>): void {
  const ctrl = g.HeroFuseCtrl;
  g.GlobalCtrl.showErrorMsg(msg);
  const result = ctrl.tranSuiData;
  ctrl.tranSuiData = null;
  if (res !== 1) return;
  ctrl.clearData();
  ctrl.initList(false);
  ctrl.sendEvent(HERO_CONVERTED_EVT, countPills());
  if (result) openHTranTip(result);
}

export function openHTranTip(result: ConversionResult): void {
  g.ViewMgr.showViewThen(ViewConst.heroTranSuccessUi, () => g.HeroFuseCtrl.sendEvent(CONVERSION_RESULT_EVT, result), ['hero1.json', 'hero/wj_bg_sx.jpg']);
}

// ---- beside it

export function showHelp(mode: FusionMode): void {
  const { gLang } = g.HeroFuseCtrl;
  if (mode === hFViewDtType.tran) g.TipsCtrl.showStringTips({ title: gLang(help.title), str: gLang(help.conversion) });
  else g.TipsCtrl.showStringTips({ str: gLang(help.fusion) });
}

/** Where pills are sold: in the hall of activities while it has bargains, or else in the shop. */
export function goAddBtn(): void {
  if (tell('DesenoActivityCtrl', 'checkDesenoActivityOpen', bargains)) openFeature('DesenoActivityCtrl', 'openDesenoActivityUi', bargains);
  else openFeature('ShopCtrl', 'openShopUi', tabType.Normal);
}
