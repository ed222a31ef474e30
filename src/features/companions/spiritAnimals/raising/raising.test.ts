/*
 * Plays through the growth of spirit animals as a player would: it taps named parts of the views,
 * waits for views or records, and reads labels and badges. The three tests cover the way from
 * waking an animal to its first fight, the stars with the awakening and the last star, and feeding
 * beyond what a stage asks for. The controllers in g are shared, so each step relies on what the
 * steps before it left there. Where a test alters the role directly, it sends send32010 and waits
 * until the controller shows the change.
 */
import { expect, test } from 'vitest';
import { play, type Player } from '../../../../../test/player.ts';
import { activate } from '../../../../../zone/rules/companions/animals/growth.ts';
import { hero } from '../../../../../zone/rules/heroes/heroes.ts';
import { item } from '../../../../../zone/rules/items.ts';
import { ERoundObjType } from '../../../land/actors/EntityConst.ts';
import { g } from '../../../../core/g.ts';

const [tiger, turtle, tigerPieces, turtlePieces, grass] = [13020010, 13020020, 3600001, 3600002, 1002310];
const line = { field_list: [{ type: 1 }] };
/**
 * Numbers the entries from 900 on, so two entries get 900 and 901 and don't share an id.
 */
const bag = (...owned: [baseId: number, quantity: number][]) => owned.map(([baseId, quantity], index) => item(900 + index, baseId, { quantity }));
const [home, growth, places, entry] = ['spiritAnimalMainUi', 'spiritAnimalUpStarMainUi', 'spiritAnimalDeployListUi', 'spiritAnimalBookUpLevelUi'];

/** What floats up from now on. */
function tipsOf(): string[] {
  const tips: string[] = [];
  // Replaces showTips and doesn't put it back, so it has to be called before the action whose
  // message is checked. void discards the number that push returns.
  g.ViewMgr.showTips = tip => void tips.push(`${tip}`);
  return tips;
}

async function dismiss(player: Player, view: string) {
  await player.until(view);
  await player.wait(600);
  // Aims at the mask beside the window. The wait that follows makes sure the view is gone, so that
  // it can't catch the next tap.
  await player.touchAt(20, 1260);
  await player.until(() => !g.ViewMgr.getViewByName(view));
}

test('from 助阵 a player of level 45 wakes a turtle, feeds it its first stage, sends it out, and sees it strike; what was done no longer glows', async () => {
  const heroes = [305030, 205030, 405030, 105060, 204080, 103010].map((kind, place) => hero(place + 1, kind, { ...line, lev: 80, star: 6, stage: 5 }));
  const player = await play({ lev: 45, stage: 75, heroes, lineups: { 1: heroes.map(({ id }) => ({ pos: id, id })) } });
  const { SpiritAnimalCtrl: ctrl } = g;
  const tips = tipsOf();
  await player.until(() => ctrl.spiritHomeLevel === 1);
  // Kept as functions so that the second request goes out only after the reward view of the first
  // has been dismissed.
  for (const collect of [() => ctrl.send32021(1), () => ctrl.send32022()]) {
    collect();
    await dismiss(player, 'backpackGetAwardTipsUi');
  }
  // 16 units of grass are just what the first stage asks for, as 0/16 shows below, so feeding uses
  // them up.
  expect([player.owns(grass), player.owns(turtlePieces)]).toEqual([16, 30]);
  await player.tap('mainUpUi', 'funcBtn3');
  await player.until('zhuZhenUi');
  expect(player.sees('zhuZhenUi', 'cp2.red')).toBe(true);
  await player.tap('zhuZhenUi', 'cp2');
  await player.until(home);
  // The turtle's row has the same place on the first two tabs. currView stands for whichever page
  // is open, so one path serves both.
  const row = 'currView.itemList.6';
  await player.tap(home, row);
  await dismiss(player, 'spiritAnimalActSuccessUi');
  const glows = (tab: number) => player.sees(home, `tabBtnGroup.tab${tab}.redIcon`);
  expect([glows(0), glows(1), glows(2), player.sees(home, `${row}.redImg`)]).toEqual([true, true, true, true]);

  await player.tap(home, row);
  await player.until(growth);
  const food = (index: number, part: string) => player.read(growth, `currView.itemList.${index}.${part}`);
  expect([0, 1, 2].map(index => food(index, 'progressLb'))).toEqual(['0/16', '0/8', '0/4']);
  // Nothing is chosen yet, so feed stops with a message and sends no request.
  await player.tap(growth, 'currView.oneUpBtn');
  expect(tips.at(-1)).toBe('请先选择消耗道具');
  // Each round taps a different row, so the choice moves on and is never let go of. The stage is
  // complete once all three materials have been fed.
  for (const index of [0, 1, 2]) {
    await player.tap(growth, `currView.itemList.${index}`);
    await player.tap(growth, 'currView.oneUpBtn');
  }
  await player.until('spiritAnimalUpStageSuccessUi');
  expect(['crtStarLb', 'nextStarLb', 'descLb'].map(part => player.read('spiritAnimalUpStageSuccessUi', part))).toEqual(['阶级 0', '1', '【1阶激活】：灵兽伤害减免+1%']);
  await dismiss(player, 'spiritAnimalUpStageSuccessUi');
  expect([player.read(growth, 'stageLb'), player.sees(growth, 'tabBtnGroup.tab0.redIcon')]).toEqual(['1阶', false]);
  await player.tap(growth, 'closeBtn');

  await player.tap(home, 'tabBtnGroup.tab1');
  await player.tap(home, row);
  await player.until(entry);
  await player.tap(entry, 'upBtn');
  await player.until(() => tips.at(-1) === '图鉴激活成功');
  // The first tap activated the entry; this one is refused because the next level asks for a star
  // that the turtle doesn't have.
  await player.tap(entry, 'upBtn');
  expect(tips.at(-1)).toBe('灵兽未达到1星');
  await player.tap(entry, 'closeBtn');
  await player.wait(600);

  await player.tap(home, 'tabBtnGroup.tab2');
  await player.tap(home, 'currView.itemList.0');
  await player.until(places);
  await player.tap(places, 'itemList.0.upBtn');
  await player.until(() => !g.ViewMgr.getViewByName(places));
  // Waking, feeding, the book entry and sending out have each been done, so the badges that glowed
  // at the start have to be dark.
  expect([ctrl.deployArr, glows(1), glows(2)]).toEqual([[turtle], false, false]);
  await player.tap(home, 'tabBtnGroup.tab0');
  expect(player.sees(home, `${row}.redImg`)).toBe(false);

  ctrl.sAHomeType = 1;
  ctrl.setChallengeHomeType();
  await player.until(() => g.EntityMgr.getIsFighting());
  // Gathers what is played in the first round into one list, so blows[0] is the very first strike,
  // and it has to come from the player's side.
  const blows = g.FightCtrl.m_roundFightData!.round_list[0].skill_action_list.flatMap(action => action.skill_play_list);
  expect(blows[0]).toMatchObject({ self_type: ERoundObjType.artifact, self_group: 1 });
  // Ends the fight so that it doesn't run on after the test.
  g.EntityMgr.fightPass(true);
});

test('an animal gains a star step by step, has to be awakened on the way, and is at its best in the end', async () => {
  const player = await play({ lev: 60, heroes: [hero(1, 205010, line)], items: bag([tigerPieces, 60], [turtlePieces, 400]) });
  const { role } = player;
  role.coin = 10_000_000;
  // activate returns the record, so the state is set on it directly. Star 15 is where the tiger's
  // awakening is due, and at step 4 the turtle needs one more upgrade to gain its first star.
  Object.assign(activate(role, tiger), { star: 15 });
  Object.assign(activate(role, turtle), { star_lv: 4 });
  player.tell();
  const { SpiritAnimalCtrl: ctrl } = g;
  ctrl.send32010();
  await player.until(() => ctrl.animalHasNum === 2);
  ctrl.openSpiritAnimalUpStarMainUi(turtle, 1);
  await player.until(growth);
  const reads = (...parts: string[]) => parts.map(part => player.read(growth, `currView.${part}`));
  const sees = (...parts: string[]) => parts.map(part => player.sees(growth, `currView.${part}`));
  // Entries 0 to 3 are the steps and entry 4 is the closing one, with the rate that the new star
  // adds. The cost reads as owned against needed.
  expect(reads('itemList.4.nameLb', 'itemList.4.valueLb', 'costList.0.numLb')).toEqual(['灵兽生命加成', '+3%', '400/2']);
  await player.tap(growth, 'currView.upBtn');
  await player.until('spiritAnimalUpSuccessUi');
  expect(player.read('spiritAnimalUpSuccessUi', 'crtStarLb')).toBe('星级 0');
  await dismiss(player, 'spiritAnimalUpSuccessUi');

  // The tiger comes before the turtle, so one step to the left reaches index 0, where the left
  // arrow disappears.
  await player.tap(growth, 'leftBtn');
  expect([player.read(growth, 'nameLb'), player.sees(growth, 'leftBtn'), ...sees('awakeGp', 'starGp')]).toEqual(['啸林虎', false, true, false]);
  await player.tap(growth, 'currView.awakeBtn');
  await player.until('spiritAnimalAwakeSuccessUi');
  expect(player.read('spiritAnimalAwakeSuccessUi', 'nextStarLb')).toBe('升星上限20');
  await dismiss(player, 'spiritAnimalAwakeSuccessUi');
  // The awakening has raised the cap to 20, so at star 15 the ordinary way with its button is
  // back.
  expect(sees('awakeGp', 'starGp', 'upBtn', 'skillItem.awakeImg')).toEqual([false, true, true, true]);

  // The tiger was activated first and so is record 0. The change is made on the role, and the
  // client learns of it through send32010.
  Object.assign(role.spirit_animals[0], { star: 20 });
  ctrl.send32010();
  await player.until(() => ctrl.getAnimalStar(tiger) === 20);
  expect(sees('maxImg', 'upBtn')).toEqual([true, false]);
  // At star 20 the list shows the way from 19, so its closing entry describes what the last star
  // brought.
  expect(reads('itemList.4.nameLb')).toEqual(['技能提升']);
});

test('who has fed an animal enough of a material is asked before more of it waits for the next stage', async () => {
  const player = await play({ lev: 60, heroes: [hero(1, 205010, line)], items: bag([grass, 20]) });
  activate(player.role, turtle);
  const { SpiritAnimalCtrl: ctrl } = g;
  ctrl.send32010();
  await player.until(() => ctrl.animalHasNum === 1);
  const tips = tipsOf();
  ctrl.openSpiritAnimalUpStarMainUi(turtle);
  await player.until(growth);
  // A second tap lets go of what was chosen.
  for (let tap = 0; tap < 2; tap++) await player.tap(growth, 'currView.itemList.0');
  await player.tap(growth, 'currView.upBtn');
  expect(tips).toEqual(['请先选择消耗道具']);
  await player.tap(growth, 'currView.itemList.0');
  // Waits for each unit to arrive, because feed decides by the amount in the row that was last
  // drawn. After 16 units the part is full.
  for (let unit = 1; unit <= 16; unit++) {
    await player.tap(growth, 'currView.upBtn');
    await player.until(() => ctrl.getAnimalStageMaterialVal(turtle, grass) === unit);
  }
  await player.tap(growth, 'currView.oneUpBtn');
  await player.until('aletNormalUi');
  g.AlertCtrl.closeNormalAlertUi();
  // Closing the question without agreeing sends nothing: 16 stay fed, and 4 of the 20 remain in
  // the bag.
  expect([ctrl.getAnimalStageMaterialVal(turtle, grass), player.owns(grass)]).toEqual([16, 4]);

  // What is missing leads to the garden; who comes back from there with it sees that he can go on.
  await player.tap(growth, 'currView.itemList.1');
  await player.tap(growth, 'currView.upBtn');
  await player.until('backpackNorGetWayTips');
  ctrl.send32022();
  // No animal is fed here; only the bag gains something. The badge therefore lights up through the
  // bag listener of GrowthPage.
  await player.until(() => player.sees(growth, 'currView.itemList.1.redImg'));
});
