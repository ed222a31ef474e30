/** Promotions: a hero who has reached the highest level of his stage rises to the next one. */
import { g } from '../../../../core/g.ts';
import { attrResultUiType, HERO_PROMOTION_PREVIEW_EVT } from '../../../../core/lists/HeroConst.ts';
import { c_hero_deng_ji_shang_xian } from '../../../../core/role/AttrNameConst.ts';
import { ViewConst } from '../../../../core/view/ViewConst.ts';
import type { Answer } from '../../../../net/schema/index.ts';
import type { HeroVo } from '../roster/HeroVo.ts';

/** Asks what a promotion would bring: the answer opens its screen. */
export function send20008(heroId: number, stage: number): void {
  g.HeroCtrl.snMsg(20008, { id: heroId, stage });
}

export function on20008({ id, attr_list }: Answer<20008>): void {
  const hero = g.HeroCtrl.getHeroDataByHeroId(id);
  if (hero) opHPUi(hero, attr_list);
}

/** Shows what a promotion costs, and the attributes that it leads to. */
export function opHPUi(hero: HeroVo, next_attr: { key: number; value: number }[]): void {
  g.ViewMgr.showViewThen(ViewConst.heroPromotionUi, () => g.HeroCtrl.sendEvent(HERO_PROMOTION_PREVIEW_EVT, { data: hero, next_attr }), ['hero.json']);
}

export function cHPUi(): void {
  g.ViewMgr.closeView(ViewConst.heroPromotionUi);
}

export function send20005(heroId: number): void {
  g.HeroCtrl.keepHero(heroId);
  g.HeroCtrl.snMsg(20005, { id: heroId });
}

/** He is promoted: a popup compares him with what he was. */
export function on20005({ res, msg, id }: Answer<20005>): void {
  if (!res) return g.GlobalCtrl.showErrorMsg(msg);
  cHPUi();
  const now = g.HeroCtrl.getHeroDataByHeroId(id);
  const before = g.HeroCtrl.lastStarUpDt;
  if (!now || !before) return;
  const capOf = ({ star, stage }: HeroVo) => g.HeroCtrl.gHLevLimit(star, stage);
  g.HeroCtrl.openHeroAttributeResultUi({
    lastHeroData: before, curHeroData: now, uitype: attrResultUiType.tupo, tianfuLabel: talentOfStage(now.base_id, now.stage),
    list: [
      { key: c_hero_deng_ji_shang_xian, last_value: capOf(before), cur_value: capOf(now) },
      ...g.HeroCtrl.compareMainAttributes(before, now),
    ],
  });
  g.SoundMgr.playSound('ui/normalAdvanced');
}

/** The last stage of the table brings no talent. */
const withoutTalent = 6;

/** What the talent does that a stage brings: "无" if there is none, and nothing for a stage that the tables don't know. */
export function talentOfStage(baseId: number, stage: number): string | undefined {
  const row = g.HeroCtrl.getHeroTalentLevDataByStage(stage);
  if (!row) return undefined;
  return row.stage !== withoutTalent && g.HeroCtrl.gHTLsByBidALev(baseId, row.level)?.dec || '无';
}

/** He has the level for the next stage, and the player the pills and the coin. A stage never exceeds the stars. */
export function getHeroIsCanStageUp(hero: HeroVo | null | undefined): boolean {
  const role = g.RoleCtrl.getRoleInfo();
  if (!hero || !role || hero.isDgn || hero.stage === hero.star) return false;
  const { need_lev = Infinity } = g.HeroCtrl.getStageConfigByStage(hero.stage) ?? {};
  const loss = g.HeroCtrl.getHeroStageAttrByCareerAndStage(hero.career, hero.stage)?.loss;
  if (hero.lev < need_lev || !loss) return false;
  return loss.every(({ label, base_id = 0, num }) => (label === 'item' ? g.PropsCtrl.findGoodsNum(base_id) : role.coin) >= num);
}
