/** How the player learns what was gained: at once, or when whoever asked for it is ready to show it. */
import { g, tell } from '../../../core/g.ts';
import {
  type AwardType, FLOATING_ITEM_EVT, getAwardTipsType, NOTICE_TYPE as type, REWARD_POPUP_DRAW_EVT, REWARD_POPUP_EVT,
  UPDATE_FIGHT_REWARD,
} from '../../../core/lists/BackpackConst.ts';
import { compare } from '../../../core/utils/sorting.ts';
import { ViewConst } from '../../../core/view/ViewConst.ts';
import type { Answer } from '../../../net/schema/index.ts';
import type { HeroCell } from '../../../ui/heads/HeroItemSlot.ts';
import type { ItemDrop } from '../../../ui/notices/BagItemDropOutNode.ts';
import { BASE_ID_JADE } from '../../../ui/item/PropsConst.ts';
import type { AwardRecord } from './BagGAwItem.ts';

type Reward = Answer<17021>['list'][number];

/** What the popup of rewards shows. */
export interface AwardContent {
  type: AwardType;
  goodsList: readonly AwardRecord[];
  /** The player's heroes, before the items. */
  heroList: readonly HeroCell[];
  /** The popup was open already. */
  is_again: boolean;
}

/** A draw that can be repeated from the popup. */
export interface Draw {
  type: number;
  num: number;
}

// ---- notices

/** Whoever shows a reward later. Each keeps one; the draws of the festivals share theirs. */
export type Keeper = 'battle' | 'chain' | 'office' | 'resolving' | 'combining' | 'treasure' | 'draw' | 'adventure' | 'archery' | 'digging'
  | 'dice' | 'wheel';

function popUp(list: readonly Reward[]) {
  showAwGUi(list);
  presentHeroes(list);
}

/** By the type of its notice: how a reward shows at once, or for whom it is kept. */
const notices: Readonly<Record<number, ((list: Reward[]) => void) | Keeper>> = {
  [type.popup]: popUp,
  [type.floating]: floatUp,
  [type.both]: list => {
    floatUp(list);
    showAwGUi(list);
  },
  [type.battle]: 'battle',
  [type.office]: 'office',
  [type.resolving]: 'resolving',
  [type.combining]: 'combining',
  [type.treasure]: 'treasure',
  9: popUp,
  [type.chain]: 'chain',
  [type.draw]: 'draw', 15: 'draw', 18: 'draw',
  [type.adventure]: 'adventure',
  [type.archery]: 'archery',
  [type.digging]: 'digging',
  [type.gold]: list => floatUp(list, type.gold),
  [type.dice]: 'dice',
  [type.notice_type_19]: 'wheel',
};

/** Something was gained. */
export function scmd17021({ notice_type, list }: Answer<17021>): void {
  const place = notices[notice_type];
  if (typeof place === 'function') place(list);
  else if (place) keep(place, list);
}

function keep(keeper: Keeper, list: Reward[]) {
  const { keptRewards } = g.BackpackCtrl;
  const before = keeper === 'chain' && keptRewards.get(keeper);
  if (before) add(before, list);
  else keptRewards.set(keeper, list);
  if (keeper === 'battle') g.BackpackCtrl.sendEvent(UPDATE_FIGHT_REWARD);
}

function add(kept: Reward[], list: Reward[]) {
  for (const one of list) {
    const known = kept.find(({ base_id }) => base_id === one.base_id);
    if (known) known.num += one.num;
    else kept.push(one);
  }
}

function floatUp(list: readonly Reward[], type?: number) {
  for (const { base_id, num: count } of list.filter(one => !isHero(one))) {
    const propsVo = g.PropsCtrl.getItemDataConfigByBaseId(base_id);
    if (propsVo) g.ViewMgr.showTips({ base_id, count, propsVo, type });
  }
  presentHeroes(list);
}

const isHero = ({ base_id }: Reward) => !!g.HeroCtrl.getHeroBaseByBaseId(base_id);

/** Who comes as a gift is presented like heroes who were drawn; where many come at once, only those of so many stars. */
function presentHeroes(list: readonly Reward[], stars = 0) {
  const heroes = new Set(list.map(({ base_id }) => base_id).filter(id => (g.HeroCtrl.getHeroBaseByBaseId(id)?.star ?? -1) >= stars));
  if (heroes.size) g.HeroCtrl.sPrevLs([...heroes]);
}

/** Has an item float up. */
export function showFtips(drop: ItemDrop): void {
  g.BackpackCtrl.sendEvent(FLOATING_ITEM_EVT, drop);
}

// ---- what is kept

/** Hands over what is kept, if there is anything. */
function release(keeper: Keeper, show: (list: Reward[]) => void = list => showAwGUi(list)) {
  const list = g.BackpackCtrl.keptRewards.get(keeper);
  if (!list) return;
  g.BackpackCtrl.keptRewards.delete(keeper);
  show(list);
}

/** What a battle has brought, until a result screen has shown it. */
export const getRealFightReward = (): Reward[] | null => g.BackpackCtrl.keptRewards.get('battle') ?? null;
export function clearFightReward(): void {
  g.BackpackCtrl.keptRewards.delete('battle');
}

/** The same of a chain of battles. */
export const gEndFightRw = (): Reward[] | null => g.BackpackCtrl.keptRewards.get('chain') ?? null;
export function clearEndFRw(): void {
  g.BackpackCtrl.keptRewards.delete('chain');
}

/** Each pops up what is kept for a feature, which is ready for it now. */
export const showFightEndReward = (): void => release('battle');
export const showHeroResolveReward = (): void => release('resolving');
export const showCombEndReward = (): void => release('combining');
export const showMidAutumnEndReward = (): void => release('draw', list => {
  showAwGUi(list);
  presentHeroes(list, 5);
});
export const showAdventureReward = (): void => release('adventure');
export const showArrowEndReward = (): void => release('archery');
export const showSdgcEndReward = (): void => release('digging', floatUp);
export const showDiceRw = (): void => release('dice');
export const showTreasureEndReward = (draw: Draw): void => release('treasure', list => showAwGUi(list, getAwardTipsType.treasure, [], draw));
export const showGenerEffectEndReward = (): void => release('office', list => showAwGUi(sortSummoned(list), getAwardTipsType.general));

/** The same by the type of its notice. */
export function openRewardUi(type: number): void {
  const keeper = notices[type];
  if (typeof keeper === 'string') release(keeper);
}

/** Swap tokens and jade come with each summon: they are added up, and stand last. */
const everySummon: readonly number[] = [1000130, BASE_ID_JADE];

function sortSummoned(list: Reward[]): Reward[] {
  const extras: Reward[] = [];
  add(extras, list.filter(one => everySummon.includes(one.base_id)));
  const others = list.filter(({ base_id }) => !everySummon.includes(base_id) && g.PropsCtrl.getItemDataConfigByBaseId(base_id));
  return [others, extras].flatMap(part => part.sort(compare('base_id')));
}

// ---- the popup

/** Shows rewards in a popup: items, and heroes of the player's. One that is open shows them in place of the earlier ones. */
export function showAwGUi(
  goodsList: readonly AwardRecord[] = [], type: AwardType = getAwardTipsType.normal, heroList: readonly HeroCell[] = [], draw?: Draw,
): void {
  const view = ViewConst.backpackGetAwardTipsUi;
  const is_again = g.ViewMgr.viewIsVisible(view);
  g.ViewMgr.showViewThen(view, () => {
    g.BackpackCtrl.sendEvent(REWARD_POPUP_EVT, { type, goodsList, heroList, is_again });
    if (draw) g.BackpackCtrl.sendEvent(REWARD_POPUP_DRAW_EVT, draw);
  });
}

/** The popup is closed: what has waited for that may come. */
export function closeGetAwardUi(): void {
  tell('MzCtrl', 'altAll');
  tell('HeroCtrl', 'alertGoSk');
}
