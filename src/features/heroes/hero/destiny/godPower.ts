/** God powers: heroes of high stars have places for them, and the player chooses a talent for each. */
import { g } from '../../../../core/g.ts';
import { toParseArr } from '../../../../core/global/ComCt.ts';
import { ViewConst } from '../../../../core/view/ViewConst.ts';
import type { SkillTalentRow } from '../../../battles/fight/FightModel.ts';
import type { Answer, Ask } from '../../../../net/schema/index.ts';
import type { HeroVo } from '../roster/HeroVo.ts';
import type { GodPowerRow } from '../kinds/rows.ts';
import { isCanSuperStar } from '../stars/needs.ts';
import { tables } from '../kinds/tables.ts';

/** A place of a hero. */
export interface GodPowerPlace {
  cofVo: GodPowerRow;
  /** The hero has the stars for it. */
  isOpen: boolean;
  /** The chosen talent; 0 for none. */
  selectTalent: number;
}

/** A place on the hero's page, or in the overview. */
export interface HeroGodPowerSkillItemVo extends GodPowerPlace {
  talentArr: number[];
  /** The chosen one, or else the first that it offers. */
  showTalent: number;
  talentCofVo?: SkillTalentRow;
  /** The player can choose, and hasn't. */
  isRed: boolean;
}

/** A talent that a place offers. */
export interface HeroGodPowerSkillSelectItemVo {
  talentId: number;
  talentCofVo?: SkillTalentRow;
  /** Its place is. */
  isOpen: boolean;
}

/** A place in the window where talents are chosen. */
export interface HeroGodPowerChangeItemVo extends GodPowerPlace {
  talentItemVoArr: HeroGodPowerSkillSelectItemVo[];
  /** The chosen one; -1 for none. */
  talentSelectIndex: number;
}

const talentOf = (id: number) => g.FightCtrl.getCurlModel().getSkillTalentCfgVo(id);

/** All places in their order; without a hero all are closed. */
function placesOf(hero: HeroVo | null): GodPowerPlace[] {
  return Object.values(tables().getHeroGodPowerPosConfig()).sort((a, b) => a.pos - b.pos).map(cofVo => ({
    cofVo, isOpen: !!hero && hero.star >= cofVo.star, selectTalent: hero?.godPowerDic[cofVo.pos] ?? 0,
  }));
}

const offeredAt = ({ cofVo }: GodPowerPlace) => toParseArr<number>(cofVo, 'talent_ids') ?? [];

export function getGodPowers(heroId: number): HeroGodPowerSkillItemVo[] {
  return placesOf(g.HeroCtrl.getHeroDataByHeroId(heroId)).map(place => {
    const talentArr = offeredAt(place);
    const showTalent = place.selectTalent || (talentArr[0] ?? 0);
    return { ...place, talentArr, showTalent, talentCofVo: talentOf(showTalent), isRed: place.isOpen && !place.selectTalent };
  });
}

export function getGodPowerChoices(heroId: number): HeroGodPowerChangeItemVo[] {
  return placesOf(g.HeroCtrl.getHeroDataByHeroId(heroId)).map(place => {
    const offered = offeredAt(place);
    return {
      ...place, talentSelectIndex: offered.indexOf(place.selectTalent),
      talentItemVoArr: offered.map(talentId => ({ talentId, talentCofVo: talentOf(talentId), isOpen: place.isOpen })),
    };
  });
}

/** Whether a hero has an open place without a talent. */
export function getHeroGodPowerRed(hero: HeroVo): boolean {
  return isCanSuperStar(hero) && placesOf(hero).some(({ isOpen, selectTalent }) => isOpen && !selectTalent);
}

// ---- windows

export function openheroGodPowerChangeUi(heroId: number): void {
  g.ViewMgr.showView(ViewConst.heroGodPowerChangeUi, ['hero.json', 'hero1.json'], { heroId });
}
export function closeheroGodPowerChangeUi(): void {
  g.ViewMgr.closeView(ViewConst.heroGodPowerChangeUi);
}

export function openheroGodPowerOverviewUi(heroId: number): void {
  g.ViewMgr.showView(ViewConst.heroGodPowerOverviewUi, ['hero.json', 'hero1.json'], { heroId });
}
export function closeheroGodPowerOverviewUi(): void {
  g.ViewMgr.closeView(ViewConst.heroGodPowerOverviewUi);
}

export function openHeroGodPowerSkillTipsUi(talentId: number): void {
  g.ViewMgr.showView(ViewConst.heroGodPowerSkillTipsUi, ['hero.json', 'hero1.json'], { talentId });
}
export function closeHeroGodPowerSkillTipsUi(): void {
  g.ViewMgr.closeView(ViewConst.heroGodPowerSkillTipsUi);
}

// ---- the server

/** Saves what was chosen for a hero. */
export function send20072(id: number, pos_talent_list: Ask<20072>['pos_talent_list']): void {
  g.HeroCtrl.snMsg(20072, { id, pos_talent_list });
}

export function on20072({ res, msg }: Answer<20072>): void {
  if (res !== 1) return g.GlobalCtrl.showErrorMsg(msg);
  g.ViewMgr.showTips('神通保存成功');
  closeheroGodPowerChangeUi();
}
