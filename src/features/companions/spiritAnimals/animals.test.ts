/*
 * Plays spirit animals through the client's controller and screens against the rules in the zone
 * folder, and compares both sides. Most steps send a request, give the answer time to arrive, then
 * check the controller's state, the player's role, or the tips that floated up. The steps within a
 * test build on each other, so their order and the amounts in the bag matter. The last test needs
 * no client and calls the rules of growth directly.
 */
import { expect, test } from 'vitest';
import { play, playBelowNotch, type Player } from '../../../../test/player.ts';
import { activate, feed } from '../../../../zone/rules/companions/animals/growth.ts';
import { stageRow } from '../../../../zone/rules/companions/animals/tables.ts';
import { hero } from '../../../../zone/rules/heroes/heroes.ts';
import { item } from '../../../../zone/rules/items.ts';
import { Role } from '../../../../zone/role.ts';
import { g } from '../../../core/g.ts';
import { RedType } from '../../../ui/red/RedType.ts';
import { SpiritAnimalDeployType, SpiritAnimalFeedType } from './SpiritAnimalConst.ts';

/**
 * An animal, the pieces that wake it and raise its stars, and its three foods. The id of a food
 * serves both for the item in the bag and for the material that the animal has eaten.
 */
const [turtle, pieces, grass, fruit, dew] = [13020020, 3600002, 1002310, 1002320, 1002330];
const line = { field_list: [{ type: 1 }] };
/**
 * Item ids count up from 900 by place in the bag, so they are unique within one bag only.
 */
const bag = (...owned: [baseId: number, quantity: number][]) => owned.map(([baseId, quantity], index) => item(900 + index, baseId, { quantity }));

/** What floats up from now on. */
function tipsOf(): string[] {
  const tips: string[] = [];
  // Replaces the display of tips, so it has to be called before the step whose tips are to be
  // checked.
  g.ViewMgr.showTips = tip => void tips.push(`${tip}`);
  return tips;
}

/**
 * Requests return nothing to await; the pause lets the answer come in and change the controller
 * before the next check.
 */
const after = async (player: Player, act: () => void) => {
  act();
  await player.wait(500);
};

test('an animal is woken by its pieces, grows, awakens and is deployed; each step strengthens the heroes', async () => {
  const player = await play({
    lev: 60, heroes: [hero(1, 205010, line)], items: bag([pieces, 400], [grass, 40], [fruit, 8], [dew, 4]),
  });
  const { SpiritAnimalCtrl: ctrl, RedMgr } = g;
  const { role } = player;
  role.coin = 10_000_000;
  const tips = tipsOf();
  const powers = [role.fc];
  // Compares with the power at the previous call, not with that at the start, so each step has to
  // add something of its own.
  const grows = () => {
    powers.push(role.fc);
    expect(powers.at(-1)).toBeGreaterThan(powers.at(-2)!);
  };
  await player.until(() => RedMgr.getStatus(RedType.ZzTab_SpiritAnimalMainUi));
  await after(player, () => ctrl.send32012(turtle));
  // Waking costs 30 of the 400 pieces. The new animal has 0 stars but is already counted.
  expect([ctrl.getAnimalStar(turtle), ctrl.animalHasNum, role.count(pieces)]).toEqual([0, 1, 370]);
  grows();
  await after(player, () => ctrl.send32016(turtle));
  await after(player, () => ctrl.send32016(turtle));
  // The first request activates the handbook entry at 0 stars; the second wants star 1, which the
  // animal has not reached.
  expect(tips.slice(-2)).toEqual(['图鉴激活成功', '灵兽未达到1星']);
  grows();

  // What it has eaten beyond a stage stays, and counts for the next one.
  await after(player, () => ctrl.send32013(turtle, SpiritAnimalFeedType.common, fruit));
  for (const food of [grass, fruit, dew]) await after(player, () => ctrl.send32013(turtle, SpiritAnimalFeedType.all, food));
  expect([ctrl.getAnimalStage(turtle), ctrl.getAnimalStageMaterialVal(turtle, grass), role.count(grass)]).toEqual([1, 40, 0]);
  grows();

  // Written straight into the role, which spares the long way up; the client has to be told before
  // the next request.
  Object.assign(role.spirit_animals[0], { star: 14, star_lv: 4 });
  player.tell();
  for (let step = 0; step < 2; step++) await after(player, () => ctrl.send32012(turtle));
  // The first step leads from star 14 to 15, the second is refused until the animal is awakened.
  expect([role.spirit_animals[0].star, tips.at(-1)]).toEqual([15, '灵兽须先觉醒']);
  grows();
  await after(player, () => ctrl.send32014(turtle));
  await after(player, () => ctrl.send32012(turtle));
  // Three requests were paid for after waking: the step to star 15, the awakening and the step
  // after it, which leaves 316 pieces.
  expect([ctrl.animalAwakeNum, role.spirit_animals[0].star_lv, role.count(pieces)]).toEqual([1, 1, 370 - 2 - 50 - 2]);

  for (const pos of [1, 4, 2]) await after(player, () => ctrl.send32018(SpiritAnimalDeployType.up, turtle, pos));
  // Place 4 opens at level 65 and the player has 60, so only places 1 and 2 are granted. The list
  // still holds one turtle: the second time it moved instead of standing twice.
  expect([ctrl.deployArr, tips.slice(-3)]).toEqual([[turtle], ['灵兽已上阵', '主角等级达到65级开启', '灵兽已上阵']]);
});

test('a full garden is collected once, and its enclosures yield faster with each fight that is won', async () => {
  const heroes = [305030, 205030, 405030, 105060, 204080, 103010].map((kind, place) => hero(place + 1, kind, { ...line, lev: 100, star: 10, stage: 6 }));
  // Hero ids run from 1 to 6 and double as places in the line-up.
  const lineups = { 1: heroes.map(({ id }) => ({ pos: id, id })) };
  const player = await play({ lev: 47, heroes, lineups });
  const { SpiritAnimalCtrl: ctrl } = g;
  const { role } = player;
  await player.until(() => ctrl.spiritHomeLevel === 1);
  const waiting = () => Object.values(ctrl.produceDic).flatMap(one => Object.values(one!.list).map(({ quantity }) => quantity));
  // Numeric keys are walked in ascending order, so the amounts go by kind of enclosure and then by
  // item id, whatever order the server sent.
  expect(waiting()).toEqual([16, 8, 4, 4]);
  for (let time = 0; time < 2; time++) await after(player, () => ctrl.send32022());
  // The second request adds nothing: grass stays at 16 instead of rising to 32.
  expect([role.count(grass), role.count(dew), waiting()]).toEqual([16, 8, []]);

  ctrl.sAHomeType = 1;
  await after(player, () => ctrl.setChallengeHomeType());
  // The won level and the 100 points are there before the fight on the screen has ended.
  expect([ctrl.getProduceInfo(1)!.lv, ctrl.reiki_val, ctrl.isCanGetZlRed()]).toEqual([1, 100, true]);
  await after(player, () => ctrl.send32025(1));
  expect(ctrl.isCanGetZlRed()).toBe(false);

  // The result tells of the level that was won, and of the next one; behind it lies the garden.
  await player.until(() => g.EntityMgr.getIsFighting());
  g.EntityMgr.fightPass(true);
  await player.until('fightSuccessUi');
  const result = (part: string) => player.read('fightSuccessUi', `spiritAnimalCon.${part}`);
  // Minutes for each item, so the smaller number at level 2 is the better yield.
  expect(['levLb', 'rewardLb', 'nextLevLb', 'nextRewardLb'].map(result)).toEqual(['等级：1', '28.6分/个', '2', '27.3分/个']);
  // The fight raised the enclosure; the level of the garden itself is still 1.
  expect(player.read('spiritAnimalMainUi', 'currView.levLb')).toBe('豢兽园：1级');
});

test('a player wakes an animal at home, sees what opens the places, and collects what has grown', async () => {
  const player = await play({ lev: 50, items: bag([pieces, 30]) });
  const home = 'spiritAnimalMainUi';
  g.SpiritAnimalCtrl.openSpiritAnimalMainUi();
  await player.until(home);
  const row = (field: string) => player.read(home, `currView.itemList.6.${field}`);
  // The bag holds exactly the 30 pieces that waking costs, so a tap on this row is enough.
  expect([row('nameLb'), row('progressLb')]).toEqual(['负书龟', '30/30']);
  await player.tap(home, 'currView.itemList.6');
  await player.until('spiritAnimalActSuccessUi');
  g.SpiritAnimalCtrl.closeSpiritAnimalActSuccessUi();
  // The success window opens on the answer to 32012, while the count changes only with the record
  // that this answer makes the client request through 32011.
  await player.until(() => g.SpiritAnimalCtrl.animalHasNum === 1);
  expect([row('stageLb'), row('progressLb')]).toEqual(['0阶', '0/2']);

  const tips = tipsOf();
  await player.tap(home, 'tabBtnGroup.tab2');
  await player.tap(home, 'currView.itemList.2');
  expect(tips).toEqual(['主角等级达到55级开启']);
  await player.tap(home, 'tabBtnGroup.tab3');
  await player.tap(home, 'currView.getBtn');
  await player.until(() => player.role.count(grass) === 16);
});

test('who plays next on the same device finds his own garden, and badges of his own', async () => {
  const player = await play({ lev: 50, items: bag([pieces, 30]) });
  // The second player owns no pieces, so the badge for raising the turtle must be dark for him
  // while the others are lit.
  player.zone.store.add(Object.assign(new Role(), { account: '白鹿', zone_id: 1, name: '白鹿', lev: 50 }));
  const lit = () => [`${RedType.getSpiritAnimalUpStarRed}${turtle}`, RedType.SpiritAnimalHomeTermRed, RedType.ZzTab_SpiritAnimalMainUi, RedType.MainTab_ZZ]
    .map(key => g.RedMgr.getStatus(key));
  await player.wait(1500);
  expect(lit()).toEqual([true, true, true, true]);
  g.LoginCtrl.backToLogin();
  await player.until('loginUi');
  // Leaving has to empty the controller; without a garden record its level reads as 0.
  expect([g.SpiritAnimalCtrl.spiritHomeLevel, g.SpiritAnimalCtrl.SC_32024]).toEqual([0, undefined]);
  await player.login('白鹿');
  // A badge that has to stay dark offers no moment to wait for, hence a fixed pause.
  await player.wait(1500);
  expect([g.SpiritAnimalCtrl.spiritHomeLevel, ...lit()]).toEqual([1, false, true, true, true]);
});

test('below a notch the main bar comes down, and covers no button of animals and magic weapons', async () => {
  const player = await playBelowNotch({ lev: 50, stage: 41 });
  const home = 'spiritAnimalMainUi';
  g.SpiritAnimalCtrl.openSpiritAnimalMainUi();
  await player.until(home);
  await player.tap(home, 'currView.attBtn');
  await player.until('spiritAnimalAttTips');
  g.SpiritAnimalCtrl.closeSpiritAnimalAttTips();
  g.SpiritAnimalCtrl.closeSpiritAnimalMainUi();
  g.HeroCtrl.openMagicWeaponBookMainUi();
  await player.until('magicWeaponBookMainUi');
  const tips = tipsOf();
  await player.tap('magicWeaponBookMainUi', 'upLevelBtn');
  // The tip proves that the tap reached the button and not something lying over it.
  expect(tips).toEqual(['未达到升级条件']);
});

test('animals at their best are not fed on', () => {
  const role = { spirit_animals: [] } as never;
  const animal = activate(role, turtle);
  const last = stageRow(turtle, 20)!;
  // Feeds each material with the amounts from the row of stage 20, the last one: the animal climbs
  // from 0 to 20 and stops, as there is no row for 21.
  for (const key of ['inferior', 'medium', 'advanced'] as const) feed(animal, last[`${key}_base`], last[`${key}_limit`]);
  expect([animal.stage, stageRow(turtle, 21)]).toEqual([20, undefined]);
});
