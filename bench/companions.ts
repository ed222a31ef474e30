/**
 * The player has every spirit animal and every magic weapon; his bag changes, and all their badges follow. So do those of 200 god
 * animals, when one of them has risen.
 */
import assets from '../resource/config/game/assets_data.json';
import combinations from '../resource/config/game/comb_data.json';
import functions from '../resource/config/game/function_open_data.json';
import godAnimals from '../resource/config/game/god_animal_data.json';
import heroTables from '../resource/config/game/hero_data.json';
import items from '../resource/config/game/item_data.json';
import weapons from '../resource/config/game/magic_weapon_data.json';
import animals from '../resource/config/game/spirit_animal_data.json';
import { g } from '../src/core/g.ts';
import { IEquipAttrType } from '../src/core/global/ComCt.ts';
import { storageTypeGroup } from '../src/core/lists/BackpackConst.ts';
import { registerMagicWeaponReds } from '../src/features/heroes/magicWeapons/operations/badges.ts';
import type { Answer } from '../src/net/schema/index.ts';
import { registerAnimalReds } from '../src/features/companions/spiritAnimals/badges.ts';
import { RedType } from '../src/ui/red/RedType.ts';
import type { Bench } from './kinds.ts';
import { openGame } from './tools/game.ts';

await openGame({
  assets_data_json: assets, comb_data_json: combinations, function_open_data_json: functions, god_animal_data_json: godAnimals,
  hero_data_json: heroTables, item_data_json: items, magic_weapon_data_json: weapons, spirit_animal_data_json: animals,
});
// Level and coins are set before the badges are registered, so that a test finds them from the
// start.
g.RoleCtrl.roleData = { lev: 100, coin: 1e9 } as any;
registerAnimalReds();
registerMagicWeaponReds();

const { SpiritAnimalCtrl, HeroCtrl, BackpackCtrl } = g;
const own = SpiritAnimalCtrl.getCurlModel().getSpiritAnimalUpStarAllZeroArr().map(row => row.base_id);
// Each animal gets the same middling state, and the dictionary is keyed by the same base_id that
// the record carries.
for (const base_id of own) SpiritAnimalCtrl.animalInfoDic[base_id] = { base_id, star: 3, star_lv: 2, wake_up: 0, stage: 4, stage_material_list: [] };
const treasures = HeroCtrl.getCurlModel().getMagicWeaponUpStarAllZeroArr().map(row => row.base_id);
for (const baseId of treasures) HeroCtrl.magicWeaponDic.set(baseId, 1);

/** Among 500 kinds of things are the pieces of an animal: they suffice for its next star, and then they don't. */
const kinds = [3600001, ...Object.keys(items.get_data).map(Number).slice(0, 499)];
/**
 * Ids start at 1 and kinds at 0, hence the - 1: entry 1 is the animal's piece 3600001, the one
 * that the first measurement changes.
 */
const entry = (id: number, quantity: number) => ({ id, old_id: id, pos: 0, base_id: kinds[id - 1], bind: 0, quantity, lev: 1, color: 1, exattr: [] });
const bag = BackpackCtrl as unknown as Record<'scmd17000' | 'scmd17001', (answer: Answer<17000>) => void>;
const storagetype = storageTypeGroup.backpack;
// One of each kind at first, which matches isEnough being false.
bag.scmd17000({ storagetype, items: kinds.map((_, index) => entry(index + 1, 1)) });
/**
 * Shared by both measurements. Each flips it first and then derives its amounts from it, so the
 * expected badge fits whichever of them ran before.
 */
let isEnough = false;

const artefacts = Object.keys(godAnimals[1]).map(Number);
/**
 * Takes the plain fields from an entry and overrides id, kind and attributes. The spread has to
 * stand first, or it would put id 1 and the kind of the piece back.
 */
const artefact = (id: number, level: number) => ({
  ...entry(1, 1), id, base_id: artefacts[id % artefacts.length], exattr: [{ type: IEquipAttrType.godStren, target: 0, value: level, desc: '' }],
});
const shelf = storageTypeGroup.godAnimal;
// A storage of its own, filled by a second answer; ids 1 to 200 here don't stand for the entries
// with the same ids in the bag.
bag.scmd17000({ storagetype: shelf, items: Array.from({ length: 200 }, (_, index) => artefact(index + 1, 1)) });
// Six of the 200 are in use, id 1 at position 1 among them; this is the one that rises below.
g.GACtrl.posLs = [1, 2, 3, 4, 5, 6].map(pos => ({ id: pos, pos }));
const stones = g.RoleCtrl.roleData as unknown as { knife_stone: number };

export default [
  {
    name: `a change of the bag, with ${own.length} animals and ${treasures.length} weapons`,
    run: () => {
      isEnough = !isEnough;
      // Switches between 100 pieces and 1, so that the badge has to change in each run and not
      // merely be tested again.
      bag.scmd17001({ storagetype, items: [entry(1, isEnough ? 100 : 1)] });
      // Asks for both roots, so the time includes bringing the badges of animals and weapons up to
      // date.
      for (const root of [RedType.ZzTab_SpiritAnimalMainUi, RedType.ZzTab_MagicWeaponMainUi]) g.RedMgr.getStatus(root, true);
      // Proves that the change has arrived: a run that skipped the work would look fast. One
      // animal's badge stands for the rest.
      if (g.RedMgr.getStatus(`${RedType.getSpiritAnimalUpStarRed}${own[0]}`) !== isEnough) throw new Error('A badge stays as it was');
    },
    most: 1,
  },
  {
    name: 'a god animal rises, with 200 of them',
    run: () => {
      isEnough = !isEnough;
      // Set before the answer, so that whatever the answer sets off already reads the new amount.
      // With 1,000,000 stones and level 2 the badge must show; with 0 and level 3 it must not.
      stones.knife_stone = isEnough ? 1e6 : 0;
      bag.scmd17001({ storagetype: shelf, items: [artefact(1, isEnough ? 2 : 3)] });
      // Reads the result within the measured run, and stops the bench if the badge didn't follow.
      if (g.GACtrl.chkLvUpRed(1) !== isEnough) throw new Error('A badge stays as it was');
    },
    most: 1,
  },
] satisfies Bench[];
