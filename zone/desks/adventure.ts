/*
 * Runs a dungeon of several floors for one role, from the choice of heroes through fights, cells,
 * shops and games to the rewards for kills. The handlers in `desk` fetch the run with `runFor` or
 * `runOf`, check cell, hero and price, and then change `role.adventure.run` in place. A refusal
 * throws, so nothing behind it in a handler happens. Time is checked whenever the run is fetched:
 * one that is over is settled there and its leftovers are sent by letter. `told` holds a snapshot
 * of what the client was last sent, and `tell` and `tellBehind` push what differs from it.
 */
import { BOSS_SGC, EVT14_SGC, EVT15_SGC, EVT17_SGC, EVT22_SGC, EVT23_SGC, EVT24_SGC, EVT25_SGC, EVT9_SGC, NEXT_SGC } from '../../src/adventure/AdvConst.ts';
import { NOTICE_TYPE } from '../../src/core/lists/BackpackConst.ts';
import { ERoundFightType } from '../../src/core/lists/FightConst.ts';
import { FunOpenType } from '../../src/core/role/FunOpenConst.ts';
import { type Answer, type AnswerNumber, answers } from '../../src/net/schema/index.ts';
import { emptyRecord } from '../../src/net/schema/kinds.ts';
import { EType } from '../../src/tasks/AcvConst.ts';
import * as events from '../adventure/events.ts';
import { cellsOf, chancesOf, climb, fell, finds, finish, lastFloor, leave, rankOfGuard } from '../adventure/floors.ts';
import { guardSide, lifeLeft, mostHeroes, ownSide, showGuard, showHeroes, support } from '../adventure/guards.ts';
import { fightOnRecord } from '../battle/battle.ts';
import { endOfDay } from '../calendar.ts';
import { stages } from '../campaign.ts';
import { did } from '../deeds.ts';
import { answer, type Desk, type Feature, isRepeated, type Message, push, refuse } from '../desk.ts';
import { isOpenTo } from '../functions.ts';
import { type Gain, gainOf } from '../items.ts';
import { sendLetter } from '../letters.ts';
import type { Role } from '../role.ts';
import type { AdventureCell, AdventureRun } from '../roles/adventure.ts';
import { Told } from '../told.ts';
import type { Zone } from '../zone.ts';
import { joined, reward } from './bag.ts';

/** In days. */
const term = 3;
/** So many potions may be used in a run. */
const mostUses = { left_life_potion: 20, left_soul_potion: 10 };
/** The share of its life that a potion gives to a hero; and the stacks of a buff that come at once. */
const [healing, stacks] = [.5, 10];
/**
 * Bounds a single request of 11080, not the sum over a run.
 */
const mostPotionsBought = 5;
/**
 * Ids as they stand in gains. `sell` also compares a price with `coin` to find the purse that
 * pays.
 */
const [coin, heroExp, key, pills] = [4, 13, 1001080, 1000050];
/** How many of the shown things a box holds. */
const boxes = { contents: [100020, 100030, 100040, 100050, 100060], num: 2 };
/** Currencies and amounts of the bets, from 1 on. */
const bets = [null, { purse: 'coin', num: 50_000 }, { purse: 'coin', num: 200_000 }, { purse: 'gold', num: 50 }, { purse: 'gold', num: 200 }] as const;

/**
 * Handlers return this very object or spread it into a longer answer, so nobody may write to it.
 */
const done = { res: 1, msg: '' };

// ---- the run

/** Coin and heroes' experience, as much as so many minutes of idling earn. */
const coinFor = ({ stage }: Role, minutes: number): Gain => ({ base_id: coin, num: stages[stage]!.pm_coin * minutes });
/**
 * The stage must be in the table, or this throws. At 200 a minute, the 45 minutes that `gather`
 * asks for come to 9000.
 */
const practiceFor = ({ stage }: Role, minutes: number): Gain => ({ base_id: heroExp, num: stages[stage]!.pm_hero_exp * minutes });

/** What guards leave, by their ranks. */
const spoilsOf = (role: Role, rank: number): Gain[] => {
  // Rank 1 is worth 20 minutes, rank 4 is worth 35 and adds three pills.
  const minutes = 15 + rank * 5;
  return [coinFor(role, minutes), practiceFor(role, minutes), ...rank === 4 ? [{ base_id: pills, num: 3 }] : []];
};

/**
 * 2 is claimed, 1 is reached and waiting to be claimed, 0 is not reached yet. Claimed is looked at
 * first, since a claimed target is a reached one too.
 */
const killStatus = ({ kills, claimed }: AdventureRun) =>
  events.killTargets.map(({ num }) => ({ num, status: claimed.includes(num) ? 2 : Number(kills >= num) }));

/** The run as it is now: one that is over ends here, and what was forgotten comes by letter. */
function runOf(role: Role, zone: Zone): AdventureRun | undefined {
  const { run } = role.adventure;
  if (!run) return undefined;
  // No timer ends a run. Whoever asks for it first after `end_time` settles it here, even a
  // handler that only wanted to look.
  if (run.end_time <= zone.seconds) {
    // Cleared before the letter goes out: the next call finds no run, so the leftovers are sent
    // once.
    role.adventure.run = undefined;
    // Targets that were reached but not claimed. With targets at 5, 10 and 15, 12 kills and 5
    // claimed, the award for 10 is what goes into the letter.
    const forgotten = events.killTargets.filter(({ num }) => num <= run.kills && !run.claimed.includes(num)).flatMap(({ award }) => award.map(gainOf));
    const gains = joined([...Object.values(run.finds).flat(), ...forgotten]);
    if (gains.length) sendLetter(role, { title: '古神之地', text: '本轮古神之地已经结束，尚未领取的奖励随信送上。', gains }, zone);
    // Callers may be mere readers that expect no change of the role, so the change is reported to
    // the store here.
    zone.store.touch(role);
    return undefined;
  }
  // Heroes may have been given up meanwhile.
  if (run.heroes.some(({ id }) => !role.heroes.some(one => one.id === id))) {
    run.heroes = run.heroes.filter(({ id }) => role.heroes.some(one => one.id === id));
    // 0 means that nobody is selected; it is set when the selected hero is among those given up.
    if (!run.heroes.some(({ id }) => id === run.fighter)) run.fighter = 0;
  }
  // The run may come back with an empty line-up if all its heroes were given up. Such a run still
  // exists: `describe` shows it as none, and 11065 lets the player fill it again.
  return run;
}

/**
 * For handlers that need a run with heroes in it. `command` is the number that carries the
 * refusal: the request's own, or 12096 where it should appear as a tip.
 */
function runFor(role: Role, command: AnswerNumber, zone: Zone): AdventureRun {
  const run = runOf(role, zone);
  return run?.heroes.length ? run : refuse(command, '本轮古神之地已经结束');
}

/** A cell where one of these events waits. */
function cellFor({ cells }: AdventureRun, id: number, command: AnswerNumber, ...kinds: number[]): AdventureCell {
  // An unknown id gives undefined, which is refused in the same way as a cell that is still
  // closed.
  const cell = cells.find(one => one.id === id);
  if (!cell?.is_open) refuse(command, '击败附近禁地守卫后可探索该区域');
  // A cell with `auto_open` has had its event and holds goods to be picked up, which 11063 handles
  // before it comes here.
  return cell.is_fin || cell.auto_open || !kinds.includes(cell.etype) ? refuse(command, '此处已无事可做') : cell;
}

/**
 * Allows the cell's own type if a unit stands on it. Without one the list of kinds is empty, and
 * `cellFor` then refuses whatever the type is.
 */
const guardFor = (run: AdventureRun, id: number, command: AnswerNumber) => {
  const cell = run.cells.find(one => one.id === id);
  return cellFor(run, id, command, ...cell?.unit_id ? [cell.etype] : []);
};

const fighterFor = (run: AdventureRun, id: number, command: AnswerNumber) => {
  const hero = run.heroes.find(one => one.id === id) ?? refuse(command, '该修士不在本轮阵容中');
  // Life is a share from 0 to 1, and 0 is dead. Whoever passes this check has some life left,
  // which fights and potions rely on.
  return hero.life ? hero : refuse(command, '死亡修士无法选择');
};

/** A guard has fallen. */
function countKill(role: Role, run: AdventureRun, cell: AdventureCell): void {
  // The spoils follow from the rank, and the rank from the cell's id. `remember` has to come last,
  // to compare the run as it is after the kill.
  fell(run, cell, spoilsOf(role, rankOfGuard(cell.id)));
  did(role, EType.dhhl);
  remember(role, run);
}

function remember({ adventure }: Role, { floor, kills }: AdventureRun): void {
  const { best } = adventure;
  // Floors count first, and kills decide between equal floors. Against a best of floor 3 with 12
  // kills, floor 3 with 14 is better and so is floor 4 with 12, but floor 2 with 20 is not.
  if (floor > best.floors || floor === best.floors && kills > best.kills) adventure.best = { floors: floor, kills };
}

// ---- what the client knows

interface Known {
  /** What only the whole run tells. */
  run: string;
  /**
   * One text for each cell, in the order of the run, so that changed cells can be sent singly.
   */
  cells: string[];
  supplies: string;
  buffs: string;
  kills: string;
}

/**
 * A role has no entry until `describe` has run for it. Until then both tellers stay silent, as the
 * client has nothing that could be out of date.
 */
const told = new Told<Known>();

const suppliesOf = ({ life_potion, soul_potion, call_shop, left_life_potion, left_soul_potion }: AdventureRun): Answer<11086> =>
  ({ life_potion, soul_potion, call_shop, left_life_potion, left_soul_potion });
/**
 * Keys of an object are texts, while the message wants numbers.
 */
const buffsOf = ({ buffs }: AdventureRun) => Object.entries(buffs).map(([buff_id, num]) => ({ buff_id: Number(buff_id), num }));
const killsOf = (run: AdventureRun): Answer<11085> => ({ kill_num: run.kills, kill_process_list: killStatus(run) });

/**
 * Texts and not references, because handlers change the run in place and an old reference would
 * show the new values. The seed is part of `run`, so a new run differs from the last even on the
 * same floor with the same heroes.
 */
const knownOf = (run: AdventureRun | undefined): Known => ({
  run: JSON.stringify(run && [run.seed, run.floor, run.heroes]), cells: run?.cells.map(cell => JSON.stringify(cell)) ?? [],
  supplies: JSON.stringify(run && suppliesOf(run)), buffs: JSON.stringify(run?.buffs), kills: JSON.stringify(run && killsOf(run)),
});

/** All of it. Nobody is listed while the player hasn't chosen. */
function describe(role: Role, sign: number, zone: Zone): Answer<11060> {
  const run = runOf(role, zone);
  // Whatever is described counts as told. A handler that answers with the whole run therefore
  // causes no second push of it afterwards.
  told.set(role, knownOf(run));
  // No run, or one without heroes: all fields are empty but the `sign` of the request.
  if (!run?.heroes.length) return { ...emptyRecord(answers[11060]), sign };
  return {
    sign, end_time: run.end_time, cur_layer: run.floor, grid_list: run.cells, kill_num: run.kills, kill_process_list: killStatus(run),
    ...suppliesOf(run), buff_list: buffsOf(run), hero_list: showHeroes(role, run), select_hero_id: run.fighter, is_skip: run.is_skip, status: 1,
  };
}

/** Life comes only with the whole run; all else by itself. */
function tellBehind(role: Role, zone: Zone): void {
  const known = told.get(role);
  if (!known) return;
  const run = runOf(role, zone);
  const now = knownOf(run);
  // A change of floor, line-up or life resends everything, so the smaller messages are skipped.
  // `describe` renews the snapshot itself.
  if (now.run !== known.run) return push(role, 11060, describe(role, 2, zone));
  // This replaces the kills in the snapshot too, which is right because `tell` has compared them
  // before the answer.
  told.set(role, now);
  if (!run) return;
  // Comparing by position works because the floor is the same here: a new floor would have changed
  // `run` and returned above.
  const grid_list = run.cells.filter((_, index) => now.cells[index] !== known.cells[index]);
  if (grid_list.length) push(role, 11064, { grid_list });
  if (now.supplies !== known.supplies) push(role, 11086, suppliesOf(run));
  if (now.buffs !== known.buffs) push(role, 11087, { buff_list: buffsOf(run) });
}

/** Rewards for kills are shown again by the answer to who takes one. */
function tell(role: Role, zone: Zone): void {
  const known = told.get(role);
  const run = known && runOf(role, zone);
  // If the run has just ended, the snapshot stays as it was, and `tellBehind` finds the
  // difference.
  if (!run) return;
  const { kills } = knownOf(run);
  if (kills === known.kills) return;
  // Replaces nothing but the kills. Storing the whole new state would hide changed cells, supplies
  // and buffs from `tellBehind`, which comes later.
  told.set(role, { ...known, kills });
  push(role, 11085, killsOf(run));
}

// ---- cells

/** Takes what lies on a cell that only has to be asked for; answers whether it is a supply of the run. */
function gather(role: Role, run: AdventureRun, find: number): Gain[] {
  // Supplies are counted on the run and fall through to the empty list at the end; the other finds
  // are returned for the caller to pay out.
  if (find === finds.lifePotion) run.life_potion++;
  if (find === finds.soulPotion) run.soul_potion++;
  if (find === finds.token) run.call_shop++;
  if (find === finds.key) return [{ base_id: key, num: 1 }];
  if (find === finds.coin) return [coinFor(role, 45)];
  if (find === finds.heroExp) return [practiceFor(role, 45)];
  return find === finds.pills ? [{ base_id: pills, num: 3 }] : [];
}

/**
 * Many cells bring no gains, and an empty list doesn't reach `reward`.
 */
function pay(role: Role, gains: Gain[]): void {
  if (gains.length) reward(role, gains);
}

/** To the next floor. What still lies on this one is taken along, and told there. */
function takeStairs(role: Role, run: AdventureRun, grid_id: number, zone: Zone): Message[] {
  if (run.floor >= lastFloor) refuse(11063, '当前已达最大层数');
  // Collected before `climb`, as these finds belong to the floor that is being left.
  const list = joined(Object.values(run.finds).flat());
  climb(run);
  // After `climb`, so that the best result counts the floor just reached.
  remember(role, run);
  role.gain(list);
  const more = list.length ? [answer(11081, { list })] : [];
  // First the result, then the new floor as a whole, and last the list of what was taken along, if
  // there was anything.
  return [answer(11063, { ...done, grid_id }), answer(11060, describe(role, 2, zone)), ...more];
}

/** A good is paid for, once. */
function sell(role: Role, run: AdventureRun, goods: Answer<11061>['list'], id: number, command: AnswerNumber): void {
  const one = goods.find(({ aid }) => aid === id) ?? refuse(command, '没有这件商品');
  if (one.is_sell) refuse(command, '商品已出售');
  // Any price that isn't in coin is paid from gold.
  const purse = one.loss_item === coin ? 'coin' : 'gold';
  if (role[purse] < one.loss_num) refuse(command, purse === 'coin' ? '灵石不足' : '仙玉不足');
  role[purse] -= one.loss_num;
  // Treasures, traders on cells and the merchant who is called all note their sales in this one
  // list.
  run.sold.push(id);
  reward(role, [{ base_id: one.gain_item, num: one.gain_num }]);
}

const desk = {
  11060: (role, { sign }, zone) => describe(role, sign, zone),
  11065: (role, { list }, zone) => {
    if (!isOpenTo(role, FunOpenType.GSZD_DUNGEON, zone)) refuse(11065, '古神之地尚未开启');
    // A run without heroes may be left over after all of them were given up. It keeps its floor,
    // cells and kills, and just gets a new line-up.
    const running = runOf(role, zone);
    if (running?.heroes.length) refuse(11065, '本轮修士已经选定');
    const heroes = list.map(({ id }) => role.heroes.find(one => one.id === id) ?? refuse(11065, '没有这位修士'));
    if (!heroes.length || heroes.length > mostHeroes) refuse(11065, '请选择一至六名修士');
    // Compares the kind of hero and not its own id, so two copies of one hero are refused as well.
    if (isRepeated(heroes.map(one => one.base_id))) refuse(11065, '不能同时上阵2个相同修士');
    if (heroes.some(({ career }) => career === support)) refuse(11065, '不能上阵治疗修士');
    // The seed is a whole number from 0 to 2^31 - 1. The spread of `mostUses` sets how many
    // potions may still be used, while the potions in stock begin at 0.
    const run: AdventureRun = running ?? {
      seed: Math.floor(Math.random() * 2 ** 31), end_time: endOfDay(zone.seconds, term), floor: 1, cells: [], heroes: [], fighter: 0, wounds: {}, finds: {},
      quizzes: {}, sold: [], calls: 0, kills: 0, claimed: [], life_potion: 0, soul_potion: 0, call_shop: 0, ...mostUses, buffs: {}, is_skip: 0,
    };
    // All start with full life, also when they refill a run that is under way.
    run.heroes = heroes.map(({ id }) => ({ id, life: 1 }));
    run.fighter = heroes[0].id;
    // Needs the finished object, since the cells are worked out from the run. A run that is
    // continued keeps the cells it has.
    if (!running) run.cells = cellsOf(run);
    role.adventure.run = run;
    remember(role, run);
    return done;
  },
  11063: (role, { grid_id }, zone) => {
    const run = runFor(role, 11063, zone);
    // Goods left on a cell have to be found first, because `cellFor` refuses cells with
    // `auto_open`.
    const waiting = run.cells.find(({ id, auto_open, is_fin }) => id === grid_id && auto_open && !is_fin);
    const cell = waiting ?? cellFor(run, grid_id, 11063, EVT17_SGC, EVT23_SGC, NEXT_SGC);
    if (!waiting && cell.etype === NEXT_SGC) return takeStairs(role, run, grid_id, zone);
    if (waiting) {
      pay(role, run.finds[grid_id] ?? []);
    } else if (cell.etype === EVT17_SGC) {
      // Checked before the draw and the spending, so a role without a key loses nothing.
      if (!role.count(key)) refuse(11063, '钥匙数量不足！');
      role.spend(key, 1);
      // One of the five kinds is drawn, and the role gets two of it.
      const [base_id] = chancesOf(run, grid_id).some(boxes.contents, 1);
      reward(role, [{ base_id, num: boxes.num }]);
    } else {
      pay(role, gather(role, run, cell.eid));
    }
    // Closes the cell for goods, boxes and finds alike. The stairs returned earlier and don't come
    // here.
    finish(run, cell);
    return { ...done, grid_id };
  },

  // ---- fights
  11066: (role, { grid_id, hero_id }, zone) => {
    const run = runFor(role, 11066, zone);
    const cell = guardFor(run, grid_id, 11066);
    const hero = fighterFor(run, hero_id, 11066);
    run.fighter = hero_id;
    const { isWon, sides: [own, guard], report } = fightOnRecord({
      type: ERoundFightType.adventure, sides: [ownSide(role, run, hero_id), guardSide(role, run, cell)],
    }, zone);
    // Wounds last: the next fight of this hero starts from what is left. A guard who wins keeps
    // its remaining life under the cell's id in `wounds`.
    hero.life = lifeLeft(own);
    if (isWon) countKill(role, run, cell);
    else run.wounds[grid_id] = lifeLeft(guard);
    // `describe` has already put the new kills into the snapshot, so `tell` will find no
    // difference. That is why 11085 is added here after a victory.
    return [answer(11066, { ...done, grid_id }), report, answer(11060, describe(role, 3, zone)), ...isWon ? [answer(11085, killsOf(run))] : []];
  },
  11075: (role, { hero_id }, zone) => {
    const run = runFor(role, 11075, zone);
    // Called for its refusals alone: the hero must be in the line-up and alive.
    fighterFor(run, hero_id, 11075);
    run.fighter = hero_id;
    return { ...done, hero_id };
  },
  11077: (role, { grid_id }, zone) => {
    const run = runOf(role, zone);
    // Only looks, so it asks `runOf`. A cell that is closed, finished or without a unit is the
    // same here as no cell.
    const cell = run?.cells.find(({ id, is_open, is_fin, unit_id }) => id === grid_id && is_open && !is_fin && unit_id);
    return run && cell ? { grid_id, hero_list: [showGuard(role, run, cell)] } : refuse(12096, '此处已无守卫');
  },
  11089: (role, { is_skip }, zone) => {
    // Any value but 1 switches it off.
    runFor(role, 11089, zone).is_skip = Number(is_skip === 1);
    return done;
  },

  // ---- potions
  11078: (role, { hero_id }, zone) => {
    const run = runFor(role, 11078, zone);
    const hero = fighterFor(run, hero_id, 11078);
    // Two counts must allow it: potions in stock, and uses left in this run. `fighterFor` has
    // refused the dead, so a potion revives nobody.
    if (!run.life_potion) refuse(11078, '蛟龙髓液不足');
    if (!run.left_life_potion) refuse(11078, '本轮使用次数已用完');
    if (hero.life >= 1) refuse(11078, '该修士并未受伤');
    run.life_potion--;
    run.left_life_potion--;
    // A hero at .3 rises to .8, one at .7 stops at 1.
    hero.life = Math.min(1, hero.life + healing);
    return { res: 1, msg: '使用成功', hero_id };
  },
  11079: (role, { grid_id }, zone) => {
    const run = runFor(role, 11079, zone);
    const cell = guardFor(run, grid_id, 11079);
    if (!run.soul_potion) refuse(11079, '绝命禁制不足');
    if (!run.left_soul_potion) refuse(11079, '本轮使用次数已用完');
    run.soul_potion--;
    run.left_soul_potion--;
    // Goes the same way as a won fight, with the same spoils and the same effect on the best
    // result, but costs no hero any life.
    countKill(role, run, cell);
    return [answer(11079, { res: 1, msg: '使用成功', grid_id }), answer(11060, describe(role, 2, zone))];
  },
  11080: (role, { num }, zone) => {
    const run = runFor(role, 11080, zone);
    // Needed before the price: a negative number would pass the check of the purse and then fill
    // it.
    if (num < 1 || num > mostPotionsBought) refuse(11080, `一次可购买1至${mostPotionsBought}份`);
    if (role.gold < num * BOSS_SGC) refuse(11080, '仙玉不足');
    role.gold -= num * BOSS_SGC;
    run.soul_potion += num;
    return done;
  },

  // ---- talks and choices
  11072: (role, { grid_id }, zone) => {
    const run = runFor(role, 12096, zone);
    const { desc, answers: replies } = events.talkAt(run, cellFor(run, grid_id, 12096, EVT14_SGC, EVT15_SGC));
    // Choices are numbered from 1; 11073 subtracts 1 again to find the one chosen.
    return { grid_id, list: replies.map(({ talk }, index) => ({ index: index + 1, desc, talk, loss: 0 })) };
  },
  11073: (role, { grid_id, index }, zone) => {
    const run = runFor(role, 11073, zone);
    const cell = cellFor(run, grid_id, 11073, EVT14_SGC, EVT15_SGC);
    // An index outside the list finds nothing and is refused before anything has changed.
    const { buff, heal = 0, supply, award = [], minutes } = events.talkAt(run, cell).answers[index - 1] ?? refuse(11073, '没有这个选择');
    if (buff) run.buffs[buff] = (run.buffs[buff] ?? 0) + stacks;
    // The dead stay dead. Without `heal` the sum adds 0 and changes nobody.
    for (const hero of run.heroes) if (hero.life) hero.life = Math.min(1, hero.life + heal);
    if (supply === 'life_potion' || supply === 'call_shop') run[supply]++;
    pay(role, [...award.map(gainOf), ...minutes ? [coinFor(role, minutes)] : []]);
    finish(run, cell);
    return done;
  },

  // ---- the quiz
  11069: (role, { grid_id }, zone) => {
    const run = runFor(role, 12096, zone);
    const { id, eid } = cellFor(run, grid_id, 12096, EVT9_SGC);
    const quiz = run.quizzes[id] ??= { asked: 0, right: 0, is_open: false };
    // Moves on to the next question only after the last was answered. Asking again meanwhile shows
    // the same one and doesn't use it up.
    if (!quiz.is_open) Object.assign(quiz, { asked: quiz.asked + 1, is_open: true });
    const { text, options: [option1, option2, option3, option4] } = events.questionAt(run, id, quiz.asked);
    return {
      grid_id, eid, index: quiz.asked, correct: quiz.right, desc: text, option1: `${option1}`, option2: `${option2}`, option3: `${option3}`,
      option4: `${option4}`, rule: events.quizRule,
    };
  },
  11070: (role, { grid_id, answer: chosen }, zone) => {
    const run = runFor(role, 11070, zone);
    const cell = cellFor(run, grid_id, 11070, EVT9_SGC);
    const quiz = run.quizzes[grid_id];
    if (!quiz?.is_open) refuse(11070, '请先查看题目');
    // The same run, cell and count as in 11069, hence the question that the player has seen.
    const { right } = events.questionAt(run, grid_id, quiz.asked);
    // Closed with the first answer, or a player could correct a wrong one after seeing
    // `real_answer`.
    quiz.is_open = false;
    if (chosen === right) quiz.right++;
    // The last answer pays by the number of right ones and closes the cell; until then it stays
    // open for the next question.
    if (quiz.asked >= events.questions) {
      pay(role, events.quizPrize(quiz.right));
      finish(run, cell);
    }
    return { ...done, answer: chosen, real_answer: right };
  },

  // ---- games of chance
  11074: (role, { grid_id, bet, guess }, zone) => {
    const run = runFor(role, 11074, zone);
    const cell = cellFor(run, grid_id, 11074, EVT22_SGC);
    const stake = bets[bet];
    // Bet 0 is null and one beyond the list is undefined, so both are refused here.
    if (!stake || ![1, 2, 3].includes(guess)) refuse(11074, '请先下注');
    if (role[stake.purse] < stake.num) refuse(11074, stake.purse === 'coin' ? '灵石不足' : '仙玉不足');
    role[stake.purse] -= stake.num;
    const tar_guess = 1 + Math.floor(Math.random() * 3);
    // What is won waits on the cell, or the purse would tell the end before the hands do. So does the stake of who ties.
    const returned = events.beats(guess, tar_guess) ? 2 : Number(guess === tar_guess);
    // With 50,000 staked, a win leaves 100,000 on the cell, a tie leaves the 50,000, and a loss
    // closes the cell with nothing.
    if (returned) leave(run, cell, [{ base_id: stake.purse === 'coin' ? coin : 2, num: stake.num * returned }]);
    else finish(run, cell);
    return { ...done, bet, guess, tar_guess };
  },
  11091: (role, { grid_id }, zone) => {
    const { eid } = cellFor(runFor(role, 12096, zone), grid_id, 12096, EVT25_SGC);
    return { grid_id, eid, lottery_list: events.lotteryPrizes };
  },
  11092: (role, { grid_id }, zone) => {
    const run = runFor(role, 11092, zone);
    const cell = cellFor(run, grid_id, 11092, EVT25_SGC);
    const { pos: gain_pos, base_id, num } = events.drawLot(run, grid_id);
    // The client keeps the notice until its wheel stands still.
    reward(role, [{ base_id, num }], NOTICE_TYPE.adventure);
    finish(run, cell);
    return { ...done, gain_pos };
  },

  // ---- shops
  11061: (role, _, zone) => ({ list: events.treasuresOf(runFor(role, 12096, zone)) }),
  11062: (role, { aid }, zone) => {
    const run = runFor(role, 11062, zone);
    // The goods are worked out again from the run, so price and contents don't come from the
    // request, which names just an id.
    sell(role, run, events.treasuresOf(run), aid, 11062);
    return { ...done, aid };
  },
  11067: (role, { grid_id }, zone) => {
    const run = runFor(role, 12096, zone);
    cellFor(run, grid_id, 12096, EVT24_SGC);
    return { grid_id, list: events.waresAt(run, grid_id) };
  },
  11068: (role, { id, grid_id }, zone) => {
    const run = runFor(role, 11068, zone);
    cellFor(run, grid_id, 11068, EVT24_SGC);
    sell(role, run, events.waresAt(run, grid_id), id, 11068);
    return { ...done, id };
  },
  11082: (role, _, zone) => {
    const run = runFor(role, 11082, zone);
    if (!run.call_shop) refuse(11082, '商贩令不足');
    run.call_shop--;
    // Counted before the goods are listed, so that `waresOfMerchant` sees the new call.
    run.calls++;
    return { res: 1, msg: '云游商贩应召而来', num: run.call_shop, list: events.waresOfMerchant(run) };
  },
  11083: (role, { id }, zone) => {
    const run = runFor(role, 11083, zone);
    // Before the first call there are no goods, so `sell` refuses any id.
    sell(role, run, run.calls ? events.waresOfMerchant(run) : [], id, 11083);
    return { ...done, id };
  },

  // ---- rewards for kills
  11084: (role, { num }, zone) => {
    const run = runFor(role, 11084, zone);
    // The number must be exactly that of a target; a number in between is refused even if the
    // kills would suffice.
    const target = events.killTargets.find(one => one.num === num) ?? refuse(11084, '没有这项奖励');
    if (run.kills < num) refuse(11084, '击败守卫数量不足');
    if (run.claimed.includes(num)) refuse(11084, '奖励已领取');
    run.claimed.push(num);
    reward(role, target.award.map(gainOf));
    return done;
  },
} satisfies Desk;

/** The adventure: six heroes, who go one by one, wear down the guards of ten floors. */
export const adventure = {
  desk,
  tell,
  tellBehind,
  // Sent even without a run, as an empty record, so that the client drops one that ended while the
  // line was down. `describe` renews the snapshot as well.
  missed: (role, zone) => isOpenTo(role, FunOpenType.GSZD_DUNGEON, zone) ? [answer(11060, describe(role, 2, zone))] : [],
  // Fetching is enough to settle a run that is over, so the letter comes even to a player who
  // doesn't open the adventure.
  newDay: (role, zone) => void runOf(role, zone),
} satisfies Feature;
