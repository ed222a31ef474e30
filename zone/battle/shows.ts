/** Battles that are fought to be watched, where an offer shows what it brings: always the same ones. */
import { IEquipAttrType } from '../../src/core/lists/BackpackConst.ts';
import { ERoundFightType, FightPreViewId } from '../../src/core/lists/FightConst.ts';
import { skins } from '../rules/events/skins.ts';
import { fight } from './fight.ts';
import { godCompanions } from '../rules/companions/godAnimals/blows.ts';
import { setLevel } from '../rules/heroes/growth.ts';
import { together } from '../rules/heroes/heroes.ts';
import { silkGains } from '../rules/heroes/silkBags.ts';
import { item, nameOf } from '../rules/items.ts';
import { sideOfUnit } from './lineups.ts';
import type { Side } from './sides.ts';

type Report = ReturnType<typeof fight>['report'];

const watch = (attackers: Side, defenders: number, seed: number): Report =>
  fight({ type: ERoundFightType.preView, scene: 1, sides: [attackers, sideOfUnit(defenders)], seed }).report;
const show = (attackers: number, defenders: number, seed: number) => () => watch(sideOfUnit(attackers), defenders, seed);

/** An artifact at its highest strikes along in each of the first rounds. */
const showArtifact = (base_id: number, seed: number) => () => {
  const side = sideOfUnit(900021);
  const one = item(1, base_id);
  setLevel(one, IEquipAttrType.godStren, 60);
  setLevel(one, IEquipAttrType.godStar, 5);
  const companions = godCompanions({ god_animals: [one], god_places: [1, 2, 3].map(pos => ({ id: 1, pos })) }, side.fighters[0].attributes);
  return watch({ ...side, name: nameOf({ base_id }), companions }, 900012, seed);
};

/** Each of a team wears the same silk bag. */
const showSilkBag = (base_id: number, seed: number) => () => {
  const side = sideOfUnit(900021);
  const worn = [{ id: 1, base_id, pos: 1, exattr: [] }];
  const fighters = side.fighters.map(one => ({ ...one, attributes: together(one.attributes, silkGains({ base_id: one.base_id, jinnang_list: worn })) }));
  return watch({ ...side, name: nameOf({ base_id }), fighters }, 900012, seed);
};

/** Who leads the team wears another dress, or is somebody else. */
const showDress = (attackers: number, dress: { base_id?: number; skin_id: number }, seed: number) => () => {
  const { fighters: [first, ...others], ...side } = sideOfUnit(attackers);
  return watch({ ...side, fighters: [{ ...first, ...dress }, ...others] }, 900012, seed);
};

/** By `FightPreViewId`. */
export const previews: Record<number, (() => Report) | undefined> = {
  [FightPreViewId.NewFirstCharge]: show(900011, 900012, 1), [FightPreViewId.MxAct]: show(900021, 900022, 2),
};

/** What looks like the record of a battle, under a number that no record of a player has. */
export const showRecords = { doubleGift: 30_001, feast: 30_011, artifacts: 30_021, archery: 30_031, dresses: 30_041, treasures: 30_051 } as const;

/** The record that shows a dress, by its item. */
export const recordOfDress = (item: number): number => showRecords.dresses + skins.findIndex(({ item_id }) => item_id === item);

/** The teams of the heroes whom the feast promises by turns. */
const guests = [900031, 900032, 900033, 900034];
/** Those that the pavilion promises. */
const artifacts = [13040020, 13040070];

/** The silk bags that lie among treasures of old, by turns. */
const silkBags = [9060060, 9060070, 9060130];

/** Those for whom archery has new clothes. */
const archers = [900031, 900033];

export const shownRecords: typeof previews = {
  [showRecords.doubleGift]: show(900021, 900012, 3),
  ...Object.fromEntries(archers.map((team, turn) => [showRecords.archery + turn, showDress(team, { skin_id: 1 }, 11 + turn)])),
  ...Object.fromEntries(skins.map(({ hero_id: base_id, skin_id }, index) => [showRecords.dresses + index, showDress(900034, { base_id, skin_id }, 13 + index)])),
  ...Object.fromEntries(guests.map((team, turn) => [showRecords.feast + turn, show(team, 900012, 4 + turn)])),
  ...Object.fromEntries(artifacts.map((one, turn) => [showRecords.artifacts + turn, showArtifact(one, 8 + turn)])),
  ...Object.fromEntries(silkBags.map((one, turn) => [showRecords.treasures + turn, showSilkBag(one, 21 + turn)])),
};
