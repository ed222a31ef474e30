/*
 * Plays the maze as a client would, through the commands of its desk, on a zone whose clock the
 * tests move. begin sets up a player and gives the helpers by which a test asks, reads the floor
 * and lets time pass. explore goes through whole mazes with goOver, one cell after the other,
 * until guards hold out or three floors are done. The other tests write a cell's status, wounds or
 * coins straight into the role where the way there doesn't matter, then ask and compare the texts
 * of refusal. Most expectations hold several asks in one array, which run from left to right, so
 * their order counts.
 */
import { expect, test, vi } from 'vitest';
import { embattleType } from '../../../../src/core/lists/EmbattleConst.ts';
import { EEvtOp, EEvtSt, EEvtTp, SGC4 } from '../../../../src/features/adventures/maze/MzConst.ts';
import { ownZone } from '../../../../test/meet.ts';
import { Random } from '../../../battle/random.ts';
import { startIdling } from '../../battles/campaign.ts';
import { Message } from '../../../desk.ts';
import { maze } from '../../../desks/adventures/maze.ts';
import { peopleOf } from '../../../people/people.ts';
import { Role } from '../../../role.ts';
import { passTime } from '../../../server/time.ts';
import { type MazeCell, typeOf } from './floors.ts';
import { isFight, isInReach, wholeLife } from './rules.ts';

const day = 86_400_000;

/** A player who has come as far as one of the zone's people, and asks the maze's desk. */
function begin(place = 40) {
  // A Monday at ten: one day later is Tuesday, when the maze is laid out anew.
  let now = new Date(2026, 0, 5, 10).getTime();
  const zone = ownZone(() => now);
  // His rid and maze are left out, so that the new role doesn't take over another one's identity
  // or maze.
  const { rid: _, maze: __, ...more } = peopleOf(1)[place];
  const role = zone.store.add(Object.assign(new Role(), { ...more, stage: 70 }));
  startIdling(role, zone);
  /** The reason of a refusal, or "". */
  const ask = (command: keyof typeof maze.desk, record: object = {}): string => {
    try {
      (maze.desk[command] as (...values: unknown[]) => unknown)(role, record, zone);
      return '';
    } catch (error) {
      // Only a Message is a refusal; anything else is a real failure and has to break the test.
      if (error instanceof Message) return (error.record as { msg: string }).msg;
      throw error;
    }
  };
  // The first look lays out the floor. Without it floor() has nothing to give.
  ask(20201);
  // Read anew at each call: the rules answer a changed copy, so a floor or cell that was kept from
  // before an ask still shows the old state.
  const floor = () => role.maze.floor!;
  return { role, zone, ask, floor, pass: (time: number) => now += time, cell: (index: number) => floor().cells.find(one => one.index === index)! };
}

type Visit = ReturnType<typeof begin>;

/**
 * Offers come first, since a duel has both a helper and guards, and choose takes only lease for
 * it.
 */
const operation = ({ event_id, offers, goods }: MazeCell) => offers ? EEvtOp.lease : goods ? EEvtOp.shop : isFight(event_id) ? EEvtOp.fight : EEvtOp.use;

/** Chooses a cell, and does what is asked for there; answers whether the way is free. */
function goOver({ ask, cell }: Visit, chosen: MazeCell, choice: number): boolean {
  const { index } = chosen;
  expect(ask(20202, { index, op_type: operation(chosen), arg_list: [{ arg: chosen.offers?.[0].id }] })).toBe('');
  // The remainder picks one of the two cures that herbs or a healer have.
  if (operation(chosen) === EEvtOp.use) expect(ask(20215, { index, use: choice % 2 })).toBe('');
  // A lost fight can be tried again.
  for (let tries = 0; tries < 4 && cell(index).status === EEvtSt.seled; tries++) expect(ask(20205, { index })).toBe('');
  // Relics are counted from 1. The wise player's choice of 2 gives 2 % 3 + 1 = 3, the last one,
  // which drawRelics takes from the best quality of the cell.
  if (cell(index).status === EEvtSt.isRm) expect(ask(20212, { index, relic_index: choice % 3 + 1 })).toBe('');
  return cell(index).status === EEvtSt.fns;
}

/** What a wise player goes for first: guards who leave relics, then who comes along. */
const worth: Record<number, number | undefined> = { [EEvtTp.type2]: 4, [EEvtTp.type1]: 3, [EEvtTp.type4]: 3, [EEvtTp.type3]: 2 };

/** How many floors he comes through, of each maze. */
function explore(visit: Visit, isWise: boolean): number[] {
  const { role, ask, floor } = visit;
  return Array.from({ length: 6 }, (_, seed) => {
    // With no floor, mazeOf lays out a new first one and sends no letter for the old one.
    role.maze.floor = undefined;
    ask(20201);
    const random = new Random(seed);
    // Exploit adds up over all mazes of this role, so each maze counts from here.
    const before = role.exploit;
    for (let finished = 0; ;) {
      const open = floor().cells.filter(one => one.status === EEvtSt.nSel && isInReach(floor(), one.index));
      const value = (one: MazeCell) => worth[typeOf(one.event_id)] ?? 0;
      // With no cell left to go to, both ways give undefined, which means that the floor is done.
      const next = isWise ? open.toSorted((one, other) => value(other) - value(one))[0] : open[Math.floor(random.next() * open.length)];
      if (next && goOver(visit, next, isWise ? 2 : Math.floor(random.next() * 6))) continue;
      // The guards held out against every try: this maze ends here.
      if (next) return finished;
      // Ten cells are finished: one in each of the nine rows, as the others of a row close, and
      // the leader's. The chest opens at the first ask and is refused at the second.
      expect([floor().cells.filter(({ status }) => status === EEvtSt.fns).length, ask(20219), ask(20219)]).toEqual([10, '', '奖励已领取']);
      finished++;
      expect(role.exploit - before).toBeGreaterThanOrEqual(280 * finished);
      if (finished === 3) return finished;
      // Must follow the chest: the next floor stays shut until this one is paid.
      expect(ask(20204, { is_diff: 0 })).toBe('');
    }
  });
}

test('luck leads everybody through the first floor, a wise choice mostly through all three, and each chest pays once', () => {
  const luck = new Random(11);
  // mazeOf draws its seed from Math.random; a seeded source gives the same mazes in each run.
  vi.spyOn(Math, 'random').mockImplementation(() => luck.next());
  const visit = begin();
  const [lucky, wise] = [explore(visit, false), explore(visit, true)];
  vi.restoreAllMocks();
  expect(Math.min(...lucky)).toBeGreaterThan(0);
  expect(wise.filter(floors => floors === 3).length).toBeGreaterThan(3);
});

test('the zone refuses what can\'t be', () => {
  const visit = begin();
  const { ask, floor, role, cell } = visit;
  const first = cell(11);
  const fight = { index: 11, op_type: EEvtOp.fight, arg_list: [] };
  // None of these may leave a trace, as the status of the first cell shows afterwards.
  expect([
    ask(20202, { ...fight, index: 21 }), ask(20202, { ...fight, index: 999 }), ask(20202, { ...fight, op_type: EEvtOp.shop }), ask(20205, { index: 11 }),
    ask(20212, { index: 11, relic_index: 1 }), ask(20219), ask(20204, { is_diff: 0 }), ask(20207, { index: 11 }), ask(20218), ask(20232, { exp: 150 }),
    ask(20216, { embattle_rent_list: [{ pos: 1, id: 1 }] }), ask(30310, { id: 1 }),
  ]).toEqual([
    '此处无法前往', '此处无法前往', '此处无法这样做', '请先选择此处', '没有这件遗物', '击败首领后方可领取', '请先领取本层奖励', '没有可保留的战况', '修士们都安然无恙', '奖励尚不可领取',
    '没有这位修士', '这位修士不能置换',
  ]);
  expect(first.status).toBe(EEvtSt.nSel);
  // Cell 11 can't be chosen twice, and 12 has closed with it: both are in row 1.
  expect([ask(20202, fight), ask(20202, fight), ask(20202, { ...fight, index: 12 }), cell(12).status]).toEqual(['', '此处无法前往', '此处无法前往', EEvtSt.dsty]);
  // Nobody is left to fight.
  floor().life = Object.fromEntries(role.heroes.map(({ id }) => [id, 0]));
  expect([ask(20205, { index: 11 }), ask(20218)]).toEqual(['至少上阵一个修士', '丹药不足']);
  role.gain([{ base_id: 2900010, num: 1 }]);
  // The potion is used up, and lifts even the fallen: 0 + 3000.
  expect([ask(20218), role.count(2900010), floor().life[1]]).toEqual(['', 0, 3000]);
});

test('a pedlar sells each thing once, and only to who can pay', () => {
  const { ask, floor, role, cell } = begin();
  const { index, goods } = floor().cells.find(one => typeOf(one.event_id) === EEvtTp.type7)!;
  // Good 3 is put in front and taken out of the rest, so that it is there exactly once.
  Object.assign(cell(index), { status: EEvtSt.seled, goods: [3, ...goods!.filter(id => id !== 3)] });
  role.coin = 30_000;
  const buy = (shop_id: number) => ask(20214, { index, shop_id, num: 1 });
  // One purchase takes 20,000 of the 30,000; the second try takes nothing.
  expect([buy(9), buy(3), buy(3), role.coin, role.count(1000050)]).toEqual(['没有这件商品', '', '该商品已售罄', 10_000, 5]);
  role.coin = 0;
  expect(buy(cell(index).goods!.find(id => [2, 5].includes(id))!)).toBe('灵石不足');
});

test('hired heroes fight along; on Tuesday the maze is another one, they are gone, and a forgotten chest comes by letter', () => {
  const { ask, floor, role, zone, pass, cell } = begin();
  const { index, offers } = floor().cells.find(one => typeOf(one.event_id) === EEvtTp.type3)!;
  // Stands for the choice itself: hire looks for the offer whose id is in hired.
  Object.assign(cell(index), { status: EEvtSt.seled, hired: offers![1].id });
  expect([ask(20205, { index }), floor().hired]).toEqual(['', [offers![1]]]);
  const twice = [2, 3].map(pos => ({ pos, id: offers![1].id }));
  expect([ask(20216, { embattle_rent_list: twice }), floor().places]).toEqual(['不能上阵2个同样的修士', []]);
  // He stands alone, against guards whom a child could beat.
  role.lineups[embattleType.maze] = [];
  ask(20216, { embattle_rent_list: [{ pos: 2, id: offers![1].id }] });
  Object.assign(cell(11), { fc: 100, status: EEvtSt.seled });
  // Only who fought has an entry in life, so the hired one's id is the only key.
  expect([ask(20205, { index: 11 }), cell(11).status, Object.keys(floor().life)]).toEqual(['', EEvtSt.isRm, [`${offers![1].id}`]]);
  expect(floor().life[offers![1].id]).toBeLessThanOrEqual(wholeLife);

  const { seed } = floor();
  role.day = 1;
  passTime(role, zone);
  expect(floor().seed).toBe(seed);
  // A beaten leader with an unpaid chest is what makes the old maze send its letter when it ends.
  cell(SGC4).status = EEvtSt.fns;
  pass(day);
  passTime(role, zone);
  expect([floor().seed === seed, floor().hired, floor().life, cell(SGC4).status]).toEqual([false, [], {}, EEvtSt.nSel]);
  expect(role.letters.find(({ subject }) => subject === '迷阵宝箱')?.items).toMatchObject([{ base_id: 4104020, quantity: 7 }]);
});

test('herbs heal who is hurt worst of those who are still there', () => {
  const { ask, floor, role, cell } = begin();
  const [gone, hurt] = role.heroes;
  // The one who is gone has the least life. If he still counted, healWorst would choose him, and
  // the other would stay at 5000.
  floor().life = { [gone.id]: 100, [hurt.id]: 5000 };
  role.heroes = role.heroes.slice(1);
  const { index } = floor().cells.find(one => typeOf(one.event_id) === EEvtTp.type5)!;
  cell(index).status = EEvtSt.seled;
  expect([ask(20215, { index, use: 1 }), floor().life]).toEqual(['', { [hurt.id]: wholeLife }]);
});
