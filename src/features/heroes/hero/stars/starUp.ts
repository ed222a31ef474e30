/** Stars, and the stages of high ones: what the player gives for them, and what they bring. */
import { g } from '../../../../core/g.ts';
import { getAwardTipsType } from '../../../../core/lists/BackpackConst.ts';
import {
  attrResultUiType, HERO_GROWN_EVT, HERO_STAR_GAINED_EVT, HEROES_GAINED_STARS_EVT, starUpDataType, starUpViewType,
} from '../../../../core/lists/HeroConst.ts';
import { c_hero_star } from '../../../../core/role/AttrNameConst.ts';
import { ViewConst } from '../../../../core/view/ViewConst.ts';
import { tween } from '../../../../engine/tween.ts';
import type { Answer, Ask } from '../../../../net/schema/index.ts';
import { ONE_STAR_GAINED_EVT } from '../HeroFuseConst.ts';
import type { HeroVo } from '../roster/HeroVo.ts';
import { compareMainAttributes } from '../results/results.ts';

/** In ms: the result of a star that came by a conversion waits for the effect of that. */
const conversionTime = 1000;

/** Whose star rises next: a hero by himself, or one who is being converted. */
export function setViewType(type: number): void {
  g.HeroCtrl.viewType = type;
}

// ---- asking for it

/** All that is chosen, as it travels: copies apart from other heroes, items by kind. */
function chosenMaterials(): Omit<Ask<20071>, 'id' | 'star_stage'> {
  const { HeroCtrl } = g;
  const chosen = { self_list: [] as { id: number }[], loss_list: [] as { id: number }[], item_list: [] as { key: number; value: number }[] };
  for (const index of [starUpDataType.list1, starUpDataType.list2, starUpDataType.list3]) {
    const heroes = HeroCtrl.getIsSelfType(index) ? chosen.self_list : chosen.loss_list;
    for (const { id, baseId, isItem } of HeroCtrl.getTmpOrSaveArr(index, false)) {
      const known = chosen.item_list.find(one => one.key === baseId);
      if (!isItem) heroes.push({ id });
      else if (known) known.value++;
      else chosen.item_list.push({ key: baseId, value: 1 });
    }
  }
  return chosen;
}

export function send20006(heroId: number): void {
  g.HeroCtrl.keepHero(heroId);
  g.HeroCtrl.snMsg(20006, { up_list: [{ id: heroId, ...chosenMaterials() }] });
}

/** The stars of all heroes who were chosen for that together. */
export function sendAutoStar(): void {
  const rows = g.TianGongLuCtrl.autoStarDict;
  if (!rows) return;
  const ids = (heroes: { id: number }[]) => heroes.map(({ id }) => ({ id }));
  const up_list = Object.entries(rows).filter(([, row]) => row.select).map(([id, { selfList, lossList }]) =>
    ({ id: Number(id), self_list: ids(selfList), loss_list: ids(lossList), item_list: [] }));
  for (const { id } of up_list) g.HeroCtrl.keepHero(id);
  g.HeroCtrl.snMsg(20006, { up_list });
}

export function send20071(heroId: number, star_stage: number): void {
  g.HeroCtrl.keepHero(heroId);
  g.HeroCtrl.snMsg(20071, { id: heroId, star_stage, ...chosenMaterials() });
}

// ---- what has come of it

export function on20006({ res, msg, up_star_info }: Answer<20006>): void {
  const { HeroCtrl } = g;
  g.GlobalCtrl.showErrorMsg(msg);
  if (res !== 1 || !up_star_info.length) return;
  if (up_star_info.length > 1) return showBatch(up_star_info);
  const [{ id, star }] = up_star_info;
  g.HeroFuseCtrl.sendEvent(ONE_STAR_GAINED_EVT);
  HeroCtrl.clearSaveStarUpChoiceData(starUpDataType.all);
  g.HeroFuseCtrl.initList(false);
  HeroCtrl.sendEvent(HERO_STAR_GAINED_EVT, star);
  const hero = HeroCtrl.getHeroDataByHeroId(id);
  if (hero && HeroCtrl.lastStarUpDt) showResult(HeroCtrl.lastStarUpDt, hero, star);
}

function showBatch(risen: Answer<20006>['up_star_info']) {
  const heroes = risen.flatMap(({ id }) => g.HeroCtrl.getHeroDataByHeroId(id) ?? []);
  g.BackpackCtrl.showAwGUi([], getAwardTipsType.normal, heroes);
  g.HeroCtrl.sendEvent(HEROES_GAINED_STARS_EVT);
}

function showResult(lastHeroData: HeroVo, curHeroData: HeroVo, star: number) {
  const { HeroCtrl } = g;
  const talent = HeroCtrl.getHeroTalentLevDataByStarAndStage(star, 0);
  const result = {
    lastHeroData, curHeroData, uitype: attrResultUiType.shengxing,
    tianfuLabel: talent && (HeroCtrl.gHTLsByBidALev(curHeroData.base_id, talent.level)?.dec ?? ''),
    list: [{ key: c_hero_star, cur_value: curHeroData.star, last_value: lastHeroData.star }, ...compareMainAttributes(lastHeroData, curHeroData)],
  };
  const show = () => HeroCtrl.openHeroAttributeResultUi(result);
  if (HeroCtrl.viewType === starUpViewType.heroStarUp) show();
  else tween(result).wait(conversionTime).call(show);
}

/** The hero comes by himself, with the new stage. */
export function rv20071({ res, msg }: Answer<20071>): void {
  if (res !== 1) return g.GlobalCtrl.showErrorMsg(msg);
  closeHeroActStarStageUi();
  g.HeroCtrl.sendEvent(HERO_GROWN_EVT);
}

// ---- the stages of a high star

export function openHeroActStarStageUi(heroId: number, star_stage: number): void {
  g.ViewMgr.showView(ViewConst.heroActStarStageUi, ['hero.json'], { heroId, star_stage });
}

export function closeHeroActStarStageUi(): void {
  g.ViewMgr.closeView(ViewConst.heroActStarStageUi);
}
