/** What a tap on a hero does, by where its cell stands: each way leads to the feature that shows it there. */
import { g, tell } from '../../core/g.ts';
import { showLockEmbattleTypeArr } from '../../core/lists/EmbattleConst.ts';
import { EWayType, type WayType } from '../tips/TipsConst.ts';
import type { HeroCell } from './HeroItemSlot.ts';

interface Tap {
  go?(hero: HeroCell): void;
  /** A hero who can't be given away says why, and no more. */
  isForFree?: true;
  /** For whom it can be at all: to all others `go` says why not, however busy they are. */
  isPossible?(hero: HeroCell): boolean;
  /** The fallen go too. */
  isForAll?: true;
}

/** Opens the screen of a hero that the player has. */
const openHero = ({ id }: HeroCell) => {
  if (id) g.HeroCtrl.send20001(id);
};

const joinLineUp = (hero: HeroCell) => g.EmbattleCtrl.clickEmbattleHeroItem(hero);
const convert = (hero: HeroCell) => void tell('HeroFuseCtrl', 'clickHeroItem', hero);
const showStranger = (hero: HeroCell) => void tell('FriendCtrl', 'clickHeroItem', hero);

/** Everywhere else a tap opens the hero's screen. */
const taps: Partial<Record<WayType, Tap>> = {
  [EWayType.resolve]: { isForFree: true, go: hero => g.HeroCtrl.resolveClickItem(hero) },
  [EWayType.embattle]: { go: joinLineUp },
  [EWayType.travel]: { go: hero => tell('TravelCtrl', 'clickHeroItem', hero) },
  [EWayType.travel2]: { go: hero => tell('TravelCtrl', 'cancelSelectHeroItem', hero) },
  [EWayType.herofuse]: { isForFree: true, go: convert },
  [EWayType.heroFuseChoiceUi]: { isForFree: true, go: hero => tell('HeroFuseCtrl', 'choHItem', hero) },
  [EWayType.generalOfficeUi]: { isForFree: true, go: hero => tell('GnrlCtrl', 'clickHeroItem', hero.id ?? 0) },
  [EWayType.handbook]: { go: hero => g.HeroCtrl.opHeroHBMUi(hero) },
  [EWayType.expedition]: { go: joinLineUp },
  [EWayType.roleInfoUi]: { go: showStranger },
  [EWayType.heroChoiceUi]: { isForFree: true },
  [EWayType.warEmbattle]: {},
  [EWayType.expeditionPray]: { isForAll: true },
  [EWayType.comEmbattle]: { go: hero => g.ComEmbattleCtrl.clickEmbattleHeroItem(hero) },
  [EWayType.herotran]: {
    isForFree: true, go: convert,
    isPossible: ({ star = 0, wakeLev, realm = 0 }) => !!tell('HeroFuseCtrl', 'gHTranCgf', star, wakeLev, realm),
  },
  [EWayType.robot]: { go: () => g.ViewMgr.showTips('神秘玩家，直接打就行了') },
  [EWayType.mzTips]: { go: showStranger },
  [EWayType.zhwj]: { go: hero => tell('MzCtrl', 'clickHeroItem', hero) },
  [EWayType.dgnSel]: { go: hero => tell('DgnCtrl', 'clkSel', hero) },
  [EWayType.tuJian]: { go: hero => g.HeroCtrl.openHeroTJSJTips(hero) },
  [EWayType.heroStar]: { isForAll: true, go: hero => tell('TianGongLuCtrl', 'clickStarHeroItem', hero) },
  [EWayType.heroRelife]: { isForAll: true, go: hero => tell('TianGongLuCtrl', 'clickRelifeHeroItem', hero) },
  [EWayType.adventureHero]: { go: hero => tell('AdvCtrl', 'clkCzItem', hero) },
};

export function tapHero(hero: HeroCell, wayType: WayType, { isDie, isLock }: { isDie: boolean; isLock: boolean }): void {
  const { go, isForFree, isPossible, isForAll }: Tap = taps[wayType] ?? { go: openHero };
  if (isDie && !isForAll) g.ViewMgr.showTips('该修士已阵亡');
  else if (isForFree && isLock && (isPossible?.(hero) ?? true)) explainLock(hero);
  else go?.(hero);
}

/** Why a hero can't be given away. One who stands in a line-up can be taken out of all of them here. */
export function explainLock({ id = 0, field_list = [], ...hero }: HeroCell): void {
  const isLinedUp = field_list.some(kind => showLockEmbattleTypeArr.includes(kind));
  if (isLinedUp) {
    const str = '该修士已在玩法布阵中上阵，是否解除当前所有该修士的上阵？';
    g.AlertCtrl.confirm(str, () => g.HeroCtrl.csRemove(id));
  } else if (hero.lock_status) {
    g.GlobalCtrl.showErrorMsg('修士处于锁定状态中');
  } else if (hero.replace_status) {
    g.GlobalCtrl.showErrorMsg('修士处于置换状态中');
  } else if (hero.isDgn) {
    g.GlobalCtrl.showErrorMsg('该修士在龙脉槽位中已上阵');
  }
}
