/** Operations of the war's controller: its screens, and the way from a city into the battle. */
import { g } from '../../../core/g.ts';
import { GUILD_WAR_CITY_EVT, GUILD_WAR_TARGET_EVT } from '../../../core/lists/GldWrConst.ts';
import { embattleSecType, embattleType } from '../../../core/lists/EmbattleConst.ts';
import { funcGroup } from '../../../core/lists/MainConst.ts';
import { FunOpenType } from '../../../core/role/FunOpenConst.ts';
import { ViewConst } from '../../../core/view/ViewConst.ts';
import { getRewardVoList } from '../../../ui/item/rewards.ts';

const sheet = 'guildWar3.json';
const texts = { map: 1103, city: 1111, boxes: 1113, notAcross: 1115 };

/** The map; with the city that was looked at last, if wanted. */
export function showMainUi(opensCity = false): void {
  if (!g.FunOpenCtrl.check(FunOpenType.SECT_CONTEST)) return;
  if (!g.RoleCtrl.getRoleInfo()?.isHasGuild) return g.ViewMgr.showTips('尚未加入宗门');
  g.GldWrCtrl.bOpenCityInfo = opensCity;
  g.GldWrCtrl.showView(ViewConst.gldWrUi, [sheet, 'guildWar/zmdbp_bg.jpg']);
}

/** For who looks for the war of several servers. */
export function jumpKfMain(): void {
  if (g.GldWrCtrl.isKf()) showMainUi();
  else g.ViewMgr.showLangTips(texts.notAcross);
}

/** The map has just been made. */
export function exeGldWrUi(): void {
  for (const command of [18125, 18126, 18134, 18135] as const) g.GldWrCtrl.snMsg(command);
  if (g.GldWrCtrl.bOpenCityInfo) showCtInfo();
  g.GldWrCtrl.bOpenCityInfo = false;
}

export function closeMainUi(): void {
  g.MainCtrl.selectMainFunc(funcGroup.city);
  g.GldWrCtrl.closeView(ViewConst.gldWrUi);
}

/** A city, by its place on the map; without one the city before. */
export function showCtInfo(index = g.GldWrCtrl.cityIdx): void {
  g.GldWrCtrl.cityIdx = index;
  g.GldWrCtrl.showView(ViewConst.gldWrCtInfo, [sheet]);
}

export function exeCtInfo(): void {
  const city = g.GldWrCtrl.getCityDt();
  if (!city) return;
  g.GldWrCtrl.send18127(city.cityId);
  g.GldWrCtrl.sendEvent(GUILD_WAR_CITY_EVT, city);
}

export function showFightUi(): void {
  if (!g.GldWrCtrl.wrBaseDt?.isOpen) return g.ViewMgr.showTips('挑战未开启');
  const city = g.GldWrCtrl.getCityDt();
  if (!city) return;
  city.items = getRewardVoList(g.GldWrCtrl.m_curModel.getGlbConfigs()?.win_award.value).filter(one => one !== null);
  g.GldWrCtrl.showViewThen(ViewConst.gldWrFight, () => g.GldWrCtrl.sendEvent(GUILD_WAR_TARGET_EVT, city), [sheet]);
}

/** Lines up against the city's defenders. */
export function chanllenge(): void {
  const { isEnter } = g.GldWrCtrl;
  if (g.GldWrCtrl.getAttacksLeft() <= 0) return g.ViewMgr.showTips('剩余挑战次数不足');
  if (!isEnter) return g.ViewMgr.showTips('需在挑战阶段前加入宗门才能挑战');
  if (!g.FightCtrl.gCanFight()) return;
  g.EmbattleCtrl.openEmbattle(embattleType.gldWr, embattleSecType.gldWr);
  g.GldWrCtrl.closeView(ViewConst.gldWrFight);
}

/** The line-up is saved: the battle begins. */
export function chanllegeHdr(): void {
  const city = g.GldWrCtrl.getCityDt();
  if (city) g.GldWrCtrl.snMsg(18133, { city_id: city.cityId });
}

export function showARank(): void {
  g.GldWrCtrl.showViewThen(ViewConst.gldWrRank, () => g.GldWrCtrl.send18129(), [sheet]);
}

export function showAward(): void {
  g.GldWrCtrl.showViewThen(ViewConst.gldWrAward, () => {
    g.GldWrCtrl.send18131();
    g.GldWrCtrl.send18134();
  }, [sheet]);
}

export function showHelp0(): void {
  g.TipsCtrl.showTipsByNum(texts.map);
}
export function showHelp1(): void {
  g.TipsCtrl.showTipsByNum(texts.city);
}
export function showHelp2(): void {
  g.TipsCtrl.showTipsByNum(texts.boxes);
}
