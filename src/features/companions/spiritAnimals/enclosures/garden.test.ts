/*
 * Plays the garden's windows through a simulated player whose zone runs the server's rules, and
 * checks what the windows show against what the player owns. The tests tap parts by window name
 * and path, and wait for a state before they read it, since answers arrive later. Some states are
 * written straight into the zone's role; the client learns of them only through a request or a
 * tell. The last test turns to the card of a single animal.
 */
import { expect, test, vi } from 'vitest';
import { play, type Player } from '../../../../../test/player.ts';
import { activate } from '../../../../../zone/rules/companions/animals/growth.ts';
import { hero } from '../../../../../zone/rules/heroes/heroes.ts';
import { g } from '../../../../core/g.ts';

const [turtle, turtlePieces, grass, jade] = [13020020, 3600002, 1002310, 2];
/**
 * The names under which the windows are opened; taps, reads and closings all find them by these.
 */
const [home, levels, garden, enclosure, pass, offer] = [
  'spiritAnimalMainUi', 'spiritAnimalHomeLevUi', 'spiritAnimalHomeListUi', 'spiritAnimalTypeInfoUi', 'spiritAnimalZlUi', 'spiritAnimalAdvZlUi',
];

/** Six strong heroes, and who leads them. */
function team(lev: number) {
  // Ids run from 1 to 6 with the order of the kinds, so in the line-up below each hero's place
  // equals its id.
  const heroes = [305030, 205030, 405030, 105060, 204080, 103010].map((kind, place) =>
    hero(place + 1, kind, { field_list: [{ type: 1 }], lev: 80, star: 6, stage: 5 }));
  return { lev, stage: 75, heroes, lineups: { 1: heroes.map(({ id }) => ({ pos: id, id })) } };
}

/** Looks at what was gained, and puts it away. */
async function accept(player: Player) {
  // The award window comes with the server's answer, so it is awaited first; closing it at once
  // would find nothing to close.
  await player.until('backpackGetAwardTipsUi');
  await player.wait(600);
  g.ViewMgr.closeView('backpackGetAwardTipsUi');
}

// The steps build on each other: the enclosure's level won in the fight gives the energy that the
// pass pays for, so none of them can be moved or left out.
test('from 助阵 a player of level 45 takes the garden\'s first reward and its produce, wins an enclosure\'s next level, and is paid by the pass', async () => {
  const player = await play(team(45));
  const { SpiritAnimalCtrl: ctrl } = g;
  // The garden's state arrives after play has begun, and the windows opened below draw from it.
  await player.until(() => ctrl.spiritHomeLevel === 1);
  await player.tap('mainUpUi', 'funcBtn3');
  await player.until('zhuZhenUi');
  await player.tap('zhuZhenUi', 'cp2');
  await player.until(home);
  await player.tap(home, 'tabBtnGroup.tab3');
  // Gives the visible badges in the order of this list, whatever order they lit in, so the results
  // can be compared as arrays.
  const glowing = () => ['rewardRed', 'getRed', 'checkRed', 'passRed'].filter(part => player.sees(home, `currView.${part}`));
  expect(glowing()).toEqual(['rewardRed', 'getRed', 'checkRed']);

  await player.tap(home, 'currView.rewardBtn');
  await player.until(levels);
  await player.tap(levels, 'itemList.0.getBtn');
  await accept(player);
  // What was taken moves to the end.
  expect([player.read(levels, 'itemList.0.desLb'), player.read(levels, 'itemList.0.getBtn'), player.owns(turtlePieces)]).toEqual(['豢兽园等级达到2级', '未达成', 30]);
  await player.tap(levels, 'closeBtn');
  await player.wait(600);
  await player.tap(home, 'currView.getBtn');
  await accept(player);
  // Two of three badges go out with the reward and the produce taken; checkRed stays, because an
  // enclosure can still rise.
  expect([player.owns(grass), glowing()]).toEqual([16, ['checkRed']]);

  await player.tap(home, 'currView.checkBtn');
  await player.until(garden);
  expect([player.read(garden, 'itemList.0.paceLb1'), player.sees(garden, 'itemList.0.redImg')]).toEqual(['30分/个', true]);
  await player.tap(garden, 'itemList.0.lookBtn');
  await player.until(enclosure);
  // The next level shortens the wait from 30 to 28.6 minutes for each product, brings 100 energy,
  // and asks for a garden of level 1, which this one already has.
  expect(['nextRewardLb', 'nextValueLb', 'limitLb2'].map(part => player.read(enclosure, part))).toEqual(['28.6分/个', '100', '豢兽园等级达到1级(1/1)']);
  await player.tap(enclosure, 'upBtn');
  await player.until('embattleUi');
  await player.tap('embattleUi', 'challengeBtn');
  await player.until(() => g.EntityMgr.getIsFighting());
  // Called only once the fight is running; the window of success is what shows that it counted.
  g.EntityMgr.fightPass(true);
  await player.until('fightSuccessUi');
  await player.tap('fightSuccessUi', 'backWanFaBtn');
  // The enclosure went from 0 to 1, and its 100 energy lights the badge of the pass.
  expect([ctrl.getProduceInfo(1)!.lv, glowing()]).toEqual([1, ['checkRed', 'passRed']]);

  // Jade is compared with what was there before, so the sums don't depend on what the player
  // starts with.
  const before = player.owns(jade);
  await player.tap(home, 'currView.passBtn');
  await player.until(pass);
  await player.tap(pass, 'onekeyBtn');
  await accept(player);
  expect([player.owns(jade) - before, player.read(pass, 'valueLb'), player.sees(pass, 'tabList.0.redImg')]).toEqual([30, '灵气值：100', false]);
  await player.tap(pass, 'buyBtn');
  await player.until(offer);
  await player.tap(offer, 'cp9');
  // The paid side can only be claimed once the purchase has arrived, so the second claim waits for
  // it.
  await player.until(() => ctrl.isBuyTermById(1));
  await player.tap(pass, 'onekeyBtn');
  await accept(player);
  // Both sums count from the same start: 30 from the free side, then 130 in all, so the paid side
  // gave 100.
  expect([player.owns(jade) - before, player.sees(pass, 'buyBtn')]).toEqual([130, false]);
  await player.tap(pass, 'closeBtn');
  await player.until(() => !g.ViewMgr.getViewByName(pass));

  // Once all enclosures have risen as far as the garden allows, nothing is left to do.
  expect(glowing()).toEqual(['checkRed']);
  // Written into the zone's role, past the client; the request that follows fetches the new
  // levels.
  for (const one of player.role.animal_garden!.enclosures) one.lv = 1;
  ctrl.send32019();
  await player.until(() => !player.sees(home, 'currView.checkRed'));
  ctrl.send32025(1);
  await player.until(() => !glowing().length);
});

test('the garden isn\'t asked for while goods wait and nobody looks', async () => {
  const player = await play({ lev: 45 });
  const { SpiritAnimalCtrl: ctrl } = g;
  // The test needs goods that wait from the start, or the quiet minute below would prove nothing.
  await player.until(() => ctrl.isCanGetHomeTypeProduceReward());
  // The spy counts calls and still lets them through, so the garden works as usual.
  const asked = vi.spyOn(ctrl, 'send32019');
  const minute = async () => {
    // Calls from earlier steps are forgotten, so each result speaks for its own minute of 60,000
    // milliseconds.
    asked.mockClear();
    await player.wait(60_000);
    return asked.mock.calls.length > 0;
  };
  expect(await minute()).toBe(false);
  // The same wait after this request does see the garden asked for, which shows that the false
  // above wasn't just a timer that never runs.
  ctrl.send32022();
  expect(await minute()).toBe(true);
});

test('the garden rises for coin once its owner has the level, and its windows say when there is nothing above', async () => {
  // Level 46 is one short of the 47 that the garden asks for, while the coin is more than enough,
  // so the level alone holds it back.
  const player = await play({ ...team(46), coin: 123_456 });
  const { SpiritAnimalCtrl: ctrl } = g;
  const { role } = player;
  await player.until(() => ctrl.spiritHomeLevel === 1);
  ctrl.openSpiritAnimalHomeListUi();
  await player.until(garden);
  const shows = () => [player.read(garden, 'descLb'), player.read(garden, 'costLb'), player.sees(garden, 'redImg')];
  // 123,456 coin is shown in units of ten thousand, rounded to two places: 12.35万. The cost of
  // 22,000 stays in full.
  expect(shows()).toEqual(['主角等级达到47级可升级豢兽园(46/47)', '12.35万/22000', false]);
  g.ViewMgr.closeView(garden);
  // The level is raised in the zone and then told to the client. That brings up the window for a
  // new level, which is closed before the garden is opened again.
  role.lev = 47;
  player.tell();
  await player.until('guideRoleLevUi');
  g.ViewMgr.closeView('guideRoleLevUi');
  ctrl.openSpiritAnimalHomeListUi();
  await player.until(garden);
  await player.tap(garden, 'upBtn');
  await player.until('spiritAnimalHomeUpLevSucUi');
  g.ViewMgr.closeView('spiritAnimalHomeUpLevSucUi');
  // 123,456 less the cost of 22,000 leaves 101,456. The garden is at 2, and its badge is out.
  expect([player.read(garden, 'homeLevLb'), role.coin, player.sees(garden, 'redImg')]).toEqual(['2', 101_456, false]);

  // Garden and enclosures are put at 20, their last level, so the cost disappears and each row can
  // show that it is complete.
  Object.assign(role.animal_garden!, { lv: 20 });
  for (const one of role.animal_garden!.enclosures) one.lv = 20;
  ctrl.send32019();
  await player.until(() => ctrl.spiritHomeLevel === 20);
  expect([player.sees(garden, 'costGp'), player.sees(garden, 'itemList.0.maxImg')]).toEqual([false, true]);
  ctrl.openSpiritAnimalTypeInfoUi(4);
  await player.until(enclosure);
  // No row follows level 20, so the enclosure's window shows its note in place of the next level
  // and the button.
  expect(['maxLb', 'nextGp', 'upGp'].map(part => player.sees(enclosure, part))).toEqual([true, false, false]);
  g.ViewMgr.closeView(enclosure);

  // All four at their best have the energy for the last of the pass.
  ctrl.send32024();
  await player.until(() => ctrl.reiki_val === 8000);
  ctrl.openSpiritAnimalZlUi();
  await player.until(pass);
  // Tabs count from 0, so this is the third; its first row stands at 4600, within the 8000
  // reached.
  await player.tapRow(pass, 2, 'tabList');
  expect(player.read(pass, 'itemList.0.numLb')).toBe('4600');
});

test('a card shows an animal at its best, or as another player has it', async () => {
  const player = await play({ lev: 50 });
  const card = 'spiritAnimalInfoUi';
  const reads = () => ['nameLb', 'stageLb', 'crtSkilltem.lvLb', 'desLb'].map(part => player.read(card, part));
  g.SpiritAnimalCtrl.openSpiritAnimalInfoUiBySuiPianId(turtlePieces);
  await player.until(card);
  // Opened by the id of its pieces, the card shows stage 20 and an awakened skill of level 7,
  // although this player was given no animal.
  expect([reads(), player.sees(card, 'crtSkilltem.awakeImg')]).toEqual([['负书龟', '20阶', 'LV.7', '攻击前排敌人，造成主力平均攻击42%的伤害'], true]);
  g.ViewMgr.closeView(card);

  // The bound is strict, so the player of this test, at level 50, can't be the one found.
  const other = player.zone.store.find(player.zone.store.inhabitants(1).find(one => one.lev > 50)!.rid)!;
  Object.assign(activate(other, turtle), { star: 5, stage: 3 });
  // The animal is also put in a place, since the other player's window is expected to list it
  // first.
  other.animal_places = [{ pos: 1, base_id: turtle }];
  g.RoleCtrl.Send12064(other.rid, 1);
  await player.until('roleInfoUi');
  await player.tap('roleInfoUi', 'animalList.0.cell');
  await player.until(card);
  // The same animal as its owner has it: stage 3 as set above, skill level 1 with 18% instead of
  // 42%, and not awakened.
  expect([reads(), player.sees(card, 'crtSkilltem.awakeImg')]).toEqual([['负书龟', '3阶', 'LV.1', '攻击前排敌人，造成主力平均攻击18%的伤害'], false]);
  await player.tap(card, 'crtSkilltem');
  await player.until('spiritAnimalSkillTips');
});
