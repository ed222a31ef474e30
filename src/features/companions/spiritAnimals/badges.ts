/** The badges of spirit animals: one for each animal, each place, and each thing to do in the garden. */
import type { EventDispatcher } from '../../../engine/events.ts';
import { g } from '../../../core/g.ts';
import { bagChanged } from '../../../core/lists/BackpackConst.ts';
import { update_role_attribute } from '../../../core/lists/GlobalConst.ts';
import { FunOpenType } from '../../../core/role/FunOpenConst.ts';
import type { RedTrigger } from '../../../ui/red/RedMgr.ts';
import { RedType } from '../../../ui/red/RedType.ts';
import { canDeploy, canUpBookStar, canUpStage, canUpStar } from './animals.ts';
import {
  isCanGetHomeTypeProduceReward, isCanUpLevSpirilAnimalHome, isCheckLevelReward, isShowSpiritAnimalTypeRed,
} from './garden.ts';
import { isCanGetZlRed } from './pass.ts';
import {
  SPIRIT_ANIMAL_HANDBOOK_EVT, SPIRIT_ANIMALS_CHANGED_EVT, SPIRIT_ANIMALS_DEPLOYED_EVT, SPIRIT_GARDEN_CHANGED_EVT,
  SPIRIT_GARDEN_PASS_EVT, SpiritAnimalMainIndexId,
} from './SpiritAnimalConst.ts';

/**
 * Pairs one dispatcher with any number of its event names, giving one trigger per name, so the
 * lists below can be joined by spreading.
 */
const after = (target: EventDispatcher, ...names: RedTrigger['name'][]): RedTrigger[] => names.map(name => ({ name, target }));

/**
 * A badge with a condition of its own: redFunc is paired with the events that can change its
 * answer. An event left out of the list would leave the badge stale, so whatever a condition reads
 * has to be covered there.
 */
function leaf(key: string, redFunc: () => boolean, events: RedTrigger[]): void {
  g.RedMgr.register(key, { redFunc, events, funOpenId: FunOpenType.SPIRIT_ANIMAL });
}

/** A badge for each of them below one for all. */
function leaves(root: string, ids: readonly number[], redFunc: (id: number) => boolean, events: RedTrigger[]): void {
  // The id follows the root without a separator, and the parent's child list is built the same
  // way. SpiritAnimalBookUpLevelUi composes these keys too, so a change of the pattern has to be
  // made in all three places.
  for (const id of ids) leaf(`${root}${id}`, () => redFunc(id), events);
  g.RedMgr.register(root, { childs: ids.map(id => `${root}${id}`) });
}

/** As play begins. */
export function registerAnimalReds(): void {
  // The ids of animals and places are read from the tables once, here, so the tables have to be
  // there before this runs.
  const { overview, book, deploy, garden } = SpiritAnimalMainIndexId;
  const tables = g.SpiritAnimalCtrl.getCurlModel();
  const animals = tables.getSpiritAnimalUpStarAllZeroArr().map(row => row.base_id);
  const places = Object.values(tables.getSpiritAnimalDeployDataConfig()).map(row => row.pos);
  const role = after(g.RoleCtrl.getCurlModel(), update_role_attribute);
  const bag = after(g.BackpackCtrl.getCurlModel(), bagChanged);
  // The animals' and the garden's events are heard on the model that getCurlModel returns, the
  // same object that answers the table lookups.
  const own = after(tables, SPIRIT_ANIMALS_CHANGED_EVT);
  const home = after(tables, SPIRIT_GARDEN_CHANGED_EVT);

  // Both conditions look at the animal and at goods in the bag, hence the two sources. The
  // handbook's condition below compares stars only and needs no bag.
  leaves(RedType.getSpiritAnimalUpStarRed, animals, canUpStar, [...own, ...bag]);
  leaves(RedType.getSpiritAnimalUpStageRed, animals, canUpStage, [...own, ...bag]);
  leaves(RedType.getSpiritAnimalBookStarRed, animals, canUpBookStar, [...own, ...after(tables, SPIRIT_ANIMAL_HANDBOOK_EVT)]);
  // canDeploy counts who stands where and, through checkPosIsOpen, compares the role's level with
  // the place's, so a level gained can open a place and light its badge.
  leaves(RedType.getSpiritAnimalDeployRed, places, canDeploy, [...own, ...after(tables, SPIRIT_ANIMALS_DEPLOYED_EVT), ...role]);
  leaf(RedType.SpiritAnimalHomeLevelUpRed, isCanUpLevSpirilAnimalHome, [...home, ...role]);
  leaf(RedType.SpiritAnimalHomeLevelRed, isCheckLevelReward, home);
  leaf(RedType.SpiritAnimalHomeTermRed, isCanGetHomeTypeProduceReward, home);
  leaf(RedType.SpiritAnimalZlRewardRed, isCanGetZlRed, after(tables, SPIRIT_GARDEN_PASS_EVT));
  leaf(RedType.SpiritAnimalHomeTypeRed, isShowSpiritAnimalTypeRed, home);
  // These two leaves hang below this badge and below the garden's own, which also counts rewards,
  // produce and the pass.
  g.RedMgr.register(RedType.SpiritAnimalHomeCheckRed, { childs: [RedType.SpiritAnimalHomeLevelUpRed, RedType.SpiritAnimalHomeTypeRed] });
  g.RedMgr.register(RedType.getSpiritAnimalHomeRed, { childs: [
    RedType.SpiritAnimalHomeLevelUpRed, RedType.SpiritAnimalHomeLevelRed, RedType.SpiritAnimalHomeTermRed, RedType.SpiritAnimalZlRewardRed,
    RedType.SpiritAnimalHomeTypeRed,
  ] });

  const tab = (index: number) => `${RedType.SpiritAnimalMainUi_tab}${index}`;
  g.RedMgr.register(tab(overview), { childs: [RedType.getSpiritAnimalUpStarRed, RedType.getSpiritAnimalUpStageRed, RedType.SP_recruit_RedType] });
  g.RedMgr.register(tab(book), { childs: [RedType.getSpiritAnimalBookStarRed] });
  g.RedMgr.register(tab(deploy), { childs: [RedType.getSpiritAnimalDeployRed] });
  g.RedMgr.register(tab(garden), { childs: [RedType.getSpiritAnimalHomeRed] });
  // The numbers passed to tab are the values of SpiritAnimalMainIndexId, not positions in this
  // array; the index that map adds is ignored.
  g.RedMgr.register(RedType.ZzTab_SpiritAnimalMainUi, { childs: [overview, book, deploy, garden].map(tab) });
}
