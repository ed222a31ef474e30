/*
 * Plays the maze through its views against a zone whose state the tests read and change directly,
 * and compares what the client shows with what the zone holds. seasoned supplies a player who has
 * come far enough, enter opens the map, and fight, leaveResult and takeRelic carry a battle from
 * the line-up to its reward. Choosing, crumbling and moving take time in the map, so a step first
 * waits for the view, the answer or the time that it depends on.
 */
import { expect, test, vi } from 'vitest';
import { play, type Player } from '../../../../test/player.ts';
import { Random } from '../../../../zone/battle/random.ts';
import { peopleOf } from '../../../../zone/people/people.ts';
import { g } from '../../../core/g.ts';
import { funcGroup } from '../../../core/lists/MainConst.ts';
import { IType } from '../training/EpncConst.ts';
import { EEvtSt, EEvtTp, EMapT, SGC4 } from './MzConst.ts';

const [view, question] = ['mzUi', 'aletNormalUi'];
const [potion, token] = [2900010, 1000300];

/** Somebody who has come as far as one of the zone's people. */
function seasoned(place: number) {
  // The person's own rid and account are left out; stage and name replace what he had.
  const { rid: _, account: __, ...more } = peopleOf(1)[place];
  return { ...more, stage: 70, name: '云中鹤' };
}

async function enter(player: Player) {
  g.MzCtrl.opMzUi();
  await player.until(view);
}

/** The places of the map to which the player can go, from 1. */
const open = () => g.MzCtrl.gMapDtLs()!.flatMap(({ isOpr, mapT }, place) => isOpr && mapT === EMapT.evt ? [place + 1] : []);
/**
 * The place, from 1, leads to a cell of the list, and the idx of that cell is the key of its
 * event.
 */
const typeAt = (place: number) => g.MzCtrl.cEvtDic![g.MzCtrl.gMapDtLs()![place - 1].idx].eType;

/** Fights with the line-up that is proposed; the result stands there then. */
async function fight(player: Player) {
  await player.until('embattleUi');
  await player.tap('embattleUi', 'challengeBtn');
  // watch ends at once when no fight is running, so the answer has to come first.
  await player.answer(14002);
  await watch(player);
}

/** At full speed, but no faster than what the battle shows can load. */
async function watch(player: Player) {
  while (g.EntityMgr.getIsFighting()) {
    player.hurry(300);
    await player.wait(1);
  }
}

/** As soon as all that was won is shown. */
async function leaveResult(player: Player) {
  await player.until(() => player.sees('fightSuccessUi', 'sureBtn'));
  await player.tap('fightSuccessUi', 'sureBtn');
}

async function takeRelic(player: Player) {
  await leaveResult(player);
  await player.until('mzRmSel');
  await player.tap('mzRmSel', 'choice2');
  await player.tap('mzRmSel', 'sureBtn');
  // Outlasts the party's move of 663 ms and the fog's 600 ms, so that the map has settled.
  await player.wait(1500);
}

test('历练 leads into the maze: the chosen cell is fought for, the other one crumbles, and a relic comes along', async () => {
  const player = await play(seasoned(32));
  // The mark is lit before the visit, and has gone out by the time the map is shown.
  expect(g.MzCtrl._isRed).toBe(true);
  await player.tap('mainUpUi', 'funcBtn4');
  await player.until('epncUi');
  // The row is looked up by its type, so the order of the list doesn't matter.
  await player.tapRow('epncUi', g.EpncCtrl.getLLDtls().findIndex(one => one.type === IType.hscb), 'goodsList');
  await player.until(view);
  expect([g.MzCtrl._isRed, player.read(view, 'titleLab'), open()]).toEqual([false, '迷阵 第一层', [6, 7]]);

  // A touch on the screen passes through the map's own tap handling, unlike dealEvt in later
  // tests. It meets place 6, as the index below shows.
  await player.touchAt(255, 710);
  await player.until('mzStFight');
  expect(player.read('mzStFight', 'nameLab')).not.toBe('');
  await player.tap('mzStFight', 'goBtn');
  await fight(player);
  await player.until('fightSuccessUi');
  await takeRelic(player);
  // From place 6 the player reaches 8 and 9 in the row above.
  expect([player.sees('fightSuccessUi'), player.role.maze.floor!.relics.length, g.MzCtrl.baseDt!.index, open()]).toEqual([false, 1, 6, [8, 9]]);
  await player.tap(view, 'relicsBtn');
  await player.until('mzRmBag');
  expect(player.read('mzRmBag', 'relicList.0.nameLab')).toBe(g.MzCtrl.rmLs![0].config!.name);
});

test('who comes far enough for the maze while he plays sees its mark at once', async () => {
  // Level 37 is one short of what lights the mark.
  const player = await play({ ...seasoned(32), lev: 37 });
  expect(g.MzCtrl._isRed).toBe(false);
  player.role.lev = 38;
  player.tell();
  await player.until(() => g.MzCtrl._isRed);
});

test('a lost fight costs nothing, unless the player wants it to count; a replay asks for nothing', async () => {
  const player = await play(seasoned(32));
  // Counts how often the player is asked about a defeat.
  const asked = vi.spyOn(g.MzCtrl, 'altSaveHp');
  await enter(player);
  // Guards four times as strong, so that the fight is lost.
  for (const cell of player.role.maze.floor!.cells) cell.fc *= 4;
  await player.touchAt(255, 710);
  await player.until('mzStFight');
  await player.tap('mzStFight', 'goBtn');
  await fight(player);
  await player.until('fightFailUi');
  // Whatever was opened meanwhile, it's about this fight.
  g.MzCtrl.gridIndex = SGC4;
  // The question has been put once, but no hero has lost life in the zone before it is answered.
  expect([asked.mock.calls.length, player.role.maze.floor!.life]).toEqual([1, {}]);
  await player.until(question);
  await player.tap(question, 'okBtn');
  // After the consent the zone records six heroes at 0, and what is left of the guards in the
  // chosen cell.
  await player.answer(20207);
  const { life, cells } = player.role.maze.floor!;
  const guards = cells.find(({ status }) => status === 1)!;
  expect([Object.values(life), Object.values(guards.life!).some(left => left > 0)]).toEqual([[0, 0, 0, 0, 0, 0], true]);
  // All have fallen: nobody can be sent.
  expect(g.MzCtrl.gHeroLs().map(({ hp }) => hp)).toEqual([0, 0, 0, 0, 0, 0]);
  await player.tap('fightFailUi', 'replayBtn');
  await player.wait(500);
  expect(g.EntityMgr.getIsFighting()).toBe(true);
  await watch(player);
  await player.wait(1000);
  // The replay ends in the same view, and the count stays at 1.
  expect([asked.mock.calls.length, player.sees('fightFailUi')]).toEqual([1, true]);
  await player.tap('fightFailUi', 'sureBtn');
  await player.wait(1000);
  expect([player.sees('fightFailUi'), player.sees(view, 'titleLab')]).toEqual([false, true]);
});

test('whoever goes where luck leads him comes through, and always knows what the zone knows', async () => {
  const player = await play(seasoned(50));
  // A fixed seed makes the same choices in each run.
  const random = new Random(4);
  // No fight may be lost.
  for (const cell of player.role.maze.floor!.cells) cell.fc = Math.round(cell.fc / 2);
  await enter(player);
  // What the client has built from the zone's answers, as one comparable text.
  const known = () => JSON.stringify([g.MzCtrl.mapDtLs, g.MzCtrl.cEvtDic, g.MzCtrl.rmLs, g.MzCtrl.leaseLs, g.MzCtrl.baseDt]);
  for (let steps = 0; open().length; steps++) {
    // Ten steps have to be enough for a floor; this also stops a loop that gets nowhere.
    expect(steps).toBeLessThan(10);
    const place = open()[Math.floor(random.next() * open().length)];
    const type = typeAt(place);
    g.MzCtrl.dealEvt(place);
    await act(player, type);
    await player.wait(1500);
    const before = known();
    // Asking for the whole floor rebuilds the state through rd20201. It has to equal what rd20208
    // and the other answers changed step by step.
    g.MzCtrl.sd20201();
    await player.answer(20201);
    expect(known()).toBe(before);
  }
  // The chest pays once; then the way on is open.
  const { exploit } = player.role;
  // On place 29 the first call pays the chest, 280 exploit.
  g.MzCtrl.dealEvt(29);
  await player.until('backpackGetAwardTipsUi');
  g.ViewMgr.closeView('backpackGetAwardTipsUi');
  expect([player.role.exploit - exploit, g.MzCtrl.baseDt!.isAwrd]).toEqual([280, true]);
  g.MzCtrl.sd20219();
  // With the chest taken, the same place asks about the next floor instead. The exploit gained
  // stays at 280, so nothing is paid twice.
  g.MzCtrl.dealEvt(29);
  await player.until(question);
  await player.tap(question, 'okBtn');
  await player.answer(20204);
  expect([player.role.exploit - exploit, player.read(view, 'titleLab'), open()]).toEqual([280, '迷阵 第二层', [6, 7]]);
});

test('who leaves the map, or the battle, isn\'t followed by a line-up; the relic of his victory finds him', async () => {
  const player = await play(seasoned(32));
  await enter(player);
  g.MzCtrl.dealEvt(6);
  await player.until('mzStFight');
  await player.tap('mzStFight', 'goBtn');
  // The choice has reached the zone, but the line-up hasn't opened yet; closing the map now has to
  // keep it away.
  await player.answer(20202);
  await player.tap(view, 'closeBtn');
  // Well beyond the 833 ms after which the choice would open.
  await player.wait(2000);
  expect([player.sees(view), player.sees('embattleUi')]).toEqual([false, false]);

  await enter(player);
  g.MzCtrl.dealEvt(6);
  await player.until('mzStFight');
  // The cell was chosen during the first visit, so the fight now starts from fightBtn.
  await player.tap('mzStFight', 'fightBtn');
  await player.until('embattleUi');
  await player.tap('embattleUi', 'challengeBtn');
  await player.answer(14002);
  await player.wait(1000);
  // Leaves the battle while it runs; the result and the relic have to appear over the city.
  g.MainCtrl.selectMainFunc(funcGroup.city);
  await watch(player);
  await player.until('fightSuccessUi');
  await player.wait(1000);
  await takeRelic(player);
  expect([player.role.maze.floor!.relics.length, player.sees('cityMainUi')]).toEqual([1, true]);
});

test('who comes back for the last chest sees the end behind it', async () => {
  const player = await play(seasoned(32));
  const floor = player.role.maze.floor!;
  const way = [11, 21, 31, 41, 51, 61, 71, 81, 91, 108];
  // Sets up a finished way with the other cells closed, without playing the floor.
  for (const cell of floor.cells) cell.status = way.includes(cell.index) ? EEvtSt.fns : EEvtSt.dsty;
  floor.layer = 3;
  await enter(player);
  await player.wait(1500);
  // An impatient tap changes nothing.
  g.MzCtrl.dealEvt(29);
  // The second call must neither skip the rewards nor bring the end early.
  g.MzCtrl.dealEvt(29);
  await player.until('backpackGetAwardTipsUi');
  expect(player.sees('mzFinish')).toBe(false);
  // The end appears after the rewards have been touched away.
  await player.touchAt(360, 1200);
  await player.until('mzFinish');
});

/** Does what the event of a cell asks for. */
async function act(player: Player, type: number) {
  if (type === EEvtTp.type7) {
    await player.until('mzShop');
    await player.tap('mzShop', 'goBtn');
    // The first tap chooses the cell. The window comes back after the 833 ms that the map waits,
    // and is then left through another button.
    await player.wait(1200);
    await player.until('mzShop');
    return player.tap('mzShop', 'leaveBtn');
  }
  if (type === EEvtTp.type5 || type === EEvtTp.type6) {
    await player.until('mzHp');
    await player.tap('mzHp', 'useBtn');
    await player.wait(1200);
    await player.until('mzHp');
    return player.tap('mzHp', 'firstBtn');
  }
  if (type === EEvtTp.type3 || type === EEvtTp.type4) {
    await player.until('mzPub');
    await player.tap('mzPub', 'heroList.0.heroSlot');
    await player.tap('mzPub', 'sureBtn');
    // This kind ends with the choice; type4 goes on to a fight.
    if (type === EEvtTp.type3) return;
    await player.wait(1200);
    await player.until('mzPub');
    await player.tap('mzPub', 'fightBtn');
  } else {
    await player.until('mzStFight');
    await player.tap('mzStFight', 'goBtn');
  }
  await fight(player);
  await player.until('fightSuccessUi');
  // Two kinds of guards leave a relic to choose; after the others the result is simply closed.
  if (type === EEvtTp.type1 || type === EEvtTp.type2) await takeRelic(player);
  else await leaveResult(player);
}

test('finished cells count for the pass: its rewards come once, those of the paid side as soon as that is bought', async () => {
  const player = await play(seasoned(32));
  const passView = 'mazeZlUi';
  // Enough for the first two rows but not for the third, as the buttons show below.
  player.role.maze.pass.exp = 310;
  player.tell();
  await enter(player);
  expect([player.sees(view, 'zlRed'), player.read(view, 'stateLab')]).toEqual([true, '未激活']);
  await player.tap(view, 'zlGp');
  await player.until(passView);
  const buttons = () => [0, 1, 2].map(row => player.read(passView, `itemList.${row}.getBtn`));
  const take = async (row: number) => {
    await player.tap(passView, `itemList.${row}.getBtn`);
    await player.wait(800);
  };
  await take(0);
  await take(1);
  // The free side of both rows is taken and has brought one potion; the buttons stay for the paid
  // side.
  expect([buttons(), g.MzCtrl.zlRed, player.owns(potion)]).toEqual([['继续领取', '继续领取', '未达成'], false, 1]);
  // With the free side taken, the same button leads to the offer.
  await take(0);
  await player.until('mazeZlAdvUi');
  await player.tap('mazeZlAdvUi', 'buyBtn');
  await player.wait(4000);
  expect([player.role.money, buttons()]).toEqual([68, ['领 取', '领 取', '未达成']]);
  await take(0);
  await take(1);
  // The paid side brings the second potion, and an image takes the place of the button.
  expect([player.sees(passView, 'itemList.0.getBtn'), player.sees(passView, 'itemList.0.getImg'), g.MzCtrl.zlRed, player.owns(potion)]).toEqual([false, true, false, 2]);
});

test('a potion heals all, and a token exchanges a hero for another one', async () => {
  const player = await play(seasoned(32));
  player.role.recruit([105020]);
  player.role.gain([{ base_id: potion, num: 1 }, { base_id: token, num: 1 }]);
  player.tell();
  await enter(player);
  // One hero has fallen and one is wounded. The potion adds 3000 to both, so it brings back the
  // fallen one too.
  player.role.maze.floor!.life = { 1: 0, 2: 5000 };
  await player.tap(view, 'cstlBtn');
  await player.until('mzCstl');
  await player.tap('mzCstl', 'useBtn');
  await player.until(question);
  await player.tap(question, 'okBtn');
  await player.answer(20218);
  await player.wait(300);
  expect([player.role.maze.floor!.life, player.read('mzCstl', 'countLab')]).toEqual([{ 1: 3000, 2: 8000 }, '0']);
  g.ViewMgr.closeView('mzCstl');

  // Kept to tell the new hero from the others afterwards.
  const before = player.role.heroes.map(({ id }) => id);
  g.MzCtrl.opZhdjUi();
  await player.until('cngItem');
  // The button is tapped before and after a hero is picked; the second tap carries out the
  // exchange.
  await player.tap('cngItem', 'useBtn');
  await player.tapRow('cngItem', 0, 'heroList');
  await player.tap('cngItem', 'useBtn');
  await player.until('heroPreviewUi');
  const [came] = player.role.heroes.filter(({ id }) => !before.includes(id));
  // The token is spent and the window closed; which of the three heroes comes is left open.
  expect([player.owns(token), player.sees('cngItem'), [205010, 305010, 405020].includes(came.base_id)]).toEqual([0, false, true]);
});
