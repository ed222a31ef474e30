/*
 * Answers the requests of a dungeon run: line-up, cells, fights, potions, talks, games, shops and
 * rewards for kills. A handler fetches the run, has cell, hero or goods checked by the helpers of
 * the rules, then changes the run in place and pays out through `reward`. The checks come first
 * because a refusal throws and leaves the rest undone. Cells are closed with `finish` once their
 * event is used up, or hold goods that 11063 collects later. `tellKills` and `tellRun` are plugged
 * in as the feature's tellers, before and behind the answer.
 */
import {
  BOSS_SGC, buffText, EVT14_SGC, EVT15_SGC, EVT17_SGC, EVT22_SGC, EVT23_SGC, EVT24_SGC, EVT25_SGC, EVT9_SGC, NEXT_SGC, support,
} from '../../../src/features/adventures/adventure/AdvConst.ts';
import { NOTICE_TYPE } from '../../../src/core/lists/BackpackConst.ts';
import { ERoundFightType } from '../../../src/core/lists/FightConst.ts';
import { FunOpenType } from '../../../src/core/role/FunOpenConst.ts';
import * as events from '../../rules/adventures/adventure/events.ts';
import { chancesOf, climb, finds, finish, lastFloor, leave } from '../../rules/adventures/adventure/floors.ts';
import { guardSide, lifeLeft, mostHeroes, ownSide, showGuard } from '../../rules/adventures/adventure/guards.ts';
import { describeRun, killsOf, tellKills, tellRun } from '../../rules/adventures/adventure/news.ts';
import { sell, stake } from '../../rules/adventures/adventure/payments.ts';
import {
  cellFor, coinFor, countKill, fighterFor, gather, guardFor, key, mention, newRun, remember, runFor, runOf, stockUp,
} from '../../rules/adventures/adventure/run.ts';
import { fightOnRecord } from '../../battle/battle.ts';
import { answer, type Desk, type Feature, isRepeated, type Message, refuse } from '../../desk.ts';
import { isOpenTo } from '../../rules/functions.ts';
import { type Gain, gainOf, joined } from '../../rules/items.ts';
import type { Role } from '../../role.ts';
import type { AdventureRun } from '../../roles/adventures/adventure.ts';
import type { Zone } from '../../zone.ts';
import { reward } from '../items/bag.ts';

/** The share of its life that a potion gives to a hero; and the stacks of a buff that come at once. */
const [healing, stacks] = [.5, 10];
/**
 * For one request; 11080 also compares the stock with the uses that are left.
 */
const mostPotionsBought = 5;
/** A box holds one of these, so many times. */
const boxes = { contents: [100020, 100030, 100040, 100050, 100060], num: 2 };

/** In ms: so long after the goods of a floor's last guard were taken, the same request still means these, and not the stairs behind them. */
const afterGoods = 1000;

/**
 * Shared by many answers, as it is or spread into a longer one, so it must not be written to.
 */
const done = { res: 1, msg: '' };

// ---- cells

function pay(role: Role, gains: Gain[]): void {
  if (gains.length) reward(role, gains);
}

/** To the next floor. What still lies on this one is taken along, and told there. */
function takeStairs(role: Role, run: AdventureRun, grid_id: number, zone: Zone): Message[] {
  if (run.floor >= lastFloor) refuse(11063, '当前已达最大层数');
  // Taken before `climb`, as it belongs to the floor that is being left; the role gets it once the
  // climb is done.
  const list = joined(Object.values(run.finds).flat());
  climb(run);
  remember(role, run);
  role.gain(list);
  const more = list.length ? [answer(11081, { list })] : [];
  // The result comes first, then the new floor, then the list of what was taken along, left out if
  // empty.
  return [answer(11063, { ...done, grid_id }), answer(11060, describeRun(role, 2, zone)), ...more];
}

const desk = {
  11060: (role, { sign }, zone) => describeRun(role, sign, zone),
  11065: (role, { list }, zone) => {
    if (!isOpenTo(role, FunOpenType.GSZD_DUNGEON, zone)) refuse(11065, '古神之地尚未开启');
    const running = runOf(role, zone);
    if (running?.heroes.length) refuse(11065, '本轮修士已经选定');
    const heroes = list.map(({ id }) => role.heroes.find(one => one.id === id) ?? refuse(11065, '没有这位修士'));
    if (!heroes.length || heroes.length > mostHeroes) refuse(11065, '请选择一至六名修士');
    if (isRepeated(heroes.map(one => one.base_id))) refuse(11065, '不能同时上阵2个相同修士');
    if (heroes.some(({ career }) => career === support)) refuse(11065, '不能上阵治疗修士');
    // A run whose heroes were all given up is continued with its floor and kills. A new one is
    // made only if there is none.
    const run = running ?? newRun(zone);
    // Life is a share, and 1 is full. This holds for a refilled line-up too.
    run.heroes = heroes.map(({ id }) => ({ id, life: 1 }));
    run.fighter = heroes[0].id;
    role.adventure.run = run;
    remember(role, run);
    return done;
  },
  11063: (role, { grid_id }, zone) => {
    const run = runFor(role, 11063, zone);
    // Looked for before `cellFor`, which is asked for events that are still to be used, while this
    // cell has goods lying on it.
    const waiting = run.cells.find(({ id, auto_open, is_fin }) => id === grid_id && auto_open && !is_fin);
    const cell = waiting ?? cellFor(run, grid_id, 11063, EVT17_SGC, EVT23_SGC, NEXT_SGC);
    if (!waiting && cell.etype === NEXT_SGC) {
      // If goods were taken here at 5000, requests up to 5999 are refused and one at 6000 climbs.
      // A run that has no such time yet counts as 0 and passes.
      if (zone.now() < (run.stairs_from ?? 0)) refuse(11063, '此处已无事可做');
      return takeStairs(role, run, grid_id, zone);
    }
    if (waiting) {
      pay(role, run.finds[grid_id] ?? []);
    } else if (cell.etype === EVT17_SGC) {
      if (!role.count(key)) refuse(11063, '钥匙数量不足！');
      role.spend(key, 1);
      // Draws one of the five kinds; two of it are given.
      const [base_id] = chancesOf(run, grid_id).some(boxes.contents, 1);
      reward(role, [{ base_id, num: boxes.num }]);
    } else {
      pay(role, gather(role, run, cell.eid));
    }
    finish(run, cell);
    // Stairs without goods returned above, so this is reached only when goods on the stairs' cell
    // were just taken. A second tap that was meant for them then doesn't climb by accident.
    if (cell.etype === NEXT_SGC) run.stairs_from = zone.now() + afterGoods;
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
    // The life that is left carries over into the hero's next fight. If the guard wins, what it
    // has left is kept for its cell in the same way.
    hero.life = lifeLeft(own);
    if (isWon) countKill(role, run, cell);
    else run.wounds[grid_id] = lifeLeft(guard);
    // The order is result, report, state of the run, and after a victory the progress of the
    // kills.
    return [answer(11066, { ...done, grid_id }), report, answer(11060, describeRun(role, 3, zone)), ...isWon ? [answer(11085, killsOf(run))] : []];
  },
  11075: (role, { hero_id }, zone) => {
    const run = runFor(role, 11075, zone);
    // Its result isn't needed: it is called to refuse a hero who is dead or not in the line-up.
    fighterFor(run, hero_id, 11075);
    run.fighter = hero_id;
    return { ...done, hero_id };
  },
  11077: (role, { grid_id }, zone) => {
    // A mere look, so a missing run, a closed cell and a fallen guard all end in the same tip.
    const run = runOf(role, zone);
    const cell = run?.cells.find(({ id, is_open, is_fin, unit_id }) => id === grid_id && is_open && !is_fin && unit_id);
    return run && cell ? { grid_id, hero_list: [showGuard(role, run, cell)] } : refuse(12096, '此处已无守卫');
  },
  11089: (role, { is_skip }, zone) => {
    runFor(role, 11089, zone).is_skip = Number(is_skip === 1);
    return done;
  },

  // ---- potions
  11078: (role, { hero_id }, zone) => {
    const run = runFor(role, 11078, zone);
    const hero = fighterFor(run, hero_id, 11078);
    // Stock and remaining uses are separate counts, and each potion lowers both.
    if (!run.life_potion) refuse(11078, '蛟龙髓液不足');
    if (!run.left_life_potion) refuse(11078, '本轮使用次数已用完');
    if (hero.life >= 1) refuse(11078, '该修士并未受伤');
    run.life_potion--;
    run.left_life_potion--;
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
    // Counts like a guard beaten in a fight, though no hero fights or loses life.
    countKill(role, run, cell);
    return [answer(11079, { res: 1, msg: '使用成功', grid_id }), answer(11060, describeRun(role, 2, zone))];
  },
  11080: (role, { num }, zone) => {
    const run = runFor(role, 11080, zone);
    // A negative number must not get further: it would pass the later checks and lower the stock.
    if (num < 1 || num > mostPotionsBought) refuse(11080, `一次可购买1至${mostPotionsBought}份`);
    // With no uses left the next check would refuse any number too; this one gives the plainer
    // reason.
    if (!run.left_soul_potion) refuse(11080, '本轮使用次数已用完');
    // Nobody can buy more than the run lets them use. With 6 uses left and 3 in stock, 3 more are
    // sold but 4 are refused.
    if (run.soul_potion + num > run.left_soul_potion) refuse(11080, `本轮至多还可使用${run.left_soul_potion}份，已有${run.soul_potion}份`);
    if (role.gold < num * BOSS_SGC) refuse(11080, '仙玉不足');
    role.spendGold(num * BOSS_SGC);
    run.soul_potion += num;
    return done;
  },

  // ---- talks and choices
  11072: (role, { grid_id }, zone) => {
    const run = runFor(role, 12096, zone);
    const { desc, answers: replies } = events.talkAt(run, cellFor(run, grid_id, 12096, EVT14_SGC, EVT15_SGC));
    // Numbered from 1 for the client, which is why 11073 looks up `index - 1`.
    return { grid_id, list: replies.map(({ talk }, index) => ({ index: index + 1, desc, talk, loss: 0 })) };
  },
  11073: (role, { grid_id, index }, zone) => {
    const run = runFor(role, 11073, zone);
    const cell = cellFor(run, grid_id, 11073, EVT14_SGC, EVT15_SGC);
    // A number outside the list finds no reply and is refused while nothing has changed yet.
    const { buff, heal, supply, award = [], minutes } = events.talkAt(run, cell).answers[index - 1] ?? refuse(11073, '没有这个选择');
    if (buff) {
      // Choosing the same buff again adds to it: after two such talks it stands at 20.
      run.buffs[buff] = (run.buffs[buff] ?? 0) + stacks;
      mention(role, buffText(buff, stacks));
    }
    if (heal) {
      // Passes over the dead and stops at full life, so with .3 a hero at .8 ends at 1.
      for (const hero of run.heroes) if (hero.life) hero.life = Math.min(1, hero.life + heal);
      mention(role, `修士恢复${heal * 100}%气血`);
    }
    if (supply) stockUp(role, run, supply);
    pay(role, [...award.map(gainOf), ...minutes ? [coinFor(role, minutes)] : []]);
    finish(run, cell);
    return done;
  },

  // ---- the quiz
  11069: (role, { grid_id }, zone) => {
    const run = runFor(role, 12096, zone);
    const { id, eid } = cellFor(run, grid_id, 12096, EVT9_SGC);
    const quiz = run.quizzes[id] ??= { asked: 0, right: 0, is_open: false };
    // The count rises only if no question is open. Whoever asks twice gets the same question again
    // and loses none.
    if (!quiz.is_open) Object.assign(quiz, { asked: quiz.asked + 1, is_open: true });
    const { text, options: [option1, option2, option3, option4] } = events.questionAt(run, id, quiz.asked);
    return {
      grid_id, eid, index: quiz.asked, correct: quiz.right, desc: text, option1: `${option1}`, option2: `${option2}`, option3: `${option3}`,
      option4: `${option4}`, rule: events.quizRule(coinFor(role, 1).num),
    };
  },
  11070: (role, { grid_id, answer: chosen }, zone) => {
    const run = runFor(role, 11070, zone);
    const cell = cellFor(run, grid_id, 11070, EVT9_SGC);
    const quiz = run.quizzes[grid_id];
    if (!quiz?.is_open) refuse(11070, '请先查看题目');
    // Found by the same run, cell and count as when it was shown, so the answer is judged against
    // the question on the screen.
    const { right } = events.questionAt(run, grid_id, quiz.asked);
    // Must close with each answer, as the reply gives away the right one.
    quiz.is_open = false;
    if (chosen === right) quiz.right++;
    if (quiz.asked >= events.questions) {
      // Reckoned with the coin of one minute at the role's stage, the same figure that 11069 puts
      // into the rules.
      pay(role, events.quizPrize(quiz.right, coinFor(role, 1).num));
      finish(run, cell);
    }
    return { ...done, answer: chosen, real_answer: right };
  },

  // ---- games of chance
  11074: (role, { grid_id, bet, guess }, zone) => {
    const run = runFor(role, 11074, zone);
    const cell = cellFor(run, grid_id, 11074, EVT22_SGC);
    // Comes before `stake`, so that a wrong guess is refused before the bet is dealt with.
    if (![1, 2, 3].includes(guess)) refuse(11074, '请先下注');
    const { base_id, num } = stake(role, bet, 11074);
    const tar_guess = 1 + Math.floor(Math.random() * 3);
    // What is won waits on the cell, or the purse would tell the end before the hands do. So does the stake of who ties.
    const returned = events.beats(guess, tar_guess) ? 2 : Number(guess === tar_guess);
    // 2 for a win, 1 for a tie, 0 for a loss: a bet of 50 leaves 100, 50 or nothing. After a loss
    // there is nothing to collect, so the cell closes at once.
    if (returned) {
      leave(run, cell, [{ base_id, num: num * returned }]);
      // The cell shows coin whichever currency was staked.
      cell.icon = finds.coin;
    } else {
      finish(run, cell);
    }
    return { ...done, bet, guess, tar_guess };
  },
  11091: (role, { grid_id }, zone) => {
    const { eid } = cellFor(runFor(role, 12096, zone), grid_id, 12096, EVT25_SGC);
    return { grid_id, eid, lottery_list: events.lotteryPrizes };
  },
  11092: (role, { grid_id }, zone) => {
    const run = runFor(role, 11092, zone);
    const cell = cellFor(run, grid_id, 11092, EVT25_SGC);
    // The place on the wheel goes into the answer, the item to the bag, so both come from this one
    // draw.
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
    // `sell` hands back what was bought, and giving it to the role is left to the caller here and
    // in the other two shops.
    reward(role, [sell(role, run, events.treasuresOf(run), aid, 11062)]);
    return { ...done, aid };
  },
  11067: (role, { grid_id }, zone) => {
    const run = runFor(role, 12096, zone);
    // Called just to refuse a cell that has no trader to offer; the goods come from the run and
    // the id.
    cellFor(run, grid_id, 12096, EVT24_SGC);
    return { grid_id, list: events.waresAt(run, grid_id) };
  },
  11068: (role, { id, grid_id }, zone) => {
    const run = runFor(role, 11068, zone);
    cellFor(run, grid_id, 11068, EVT24_SGC);
    reward(role, [sell(role, run, events.waresAt(run, grid_id), id, 11068)]);
    return { ...done, id };
  },
  11082: (role, _, zone) => {
    const run = runFor(role, 11082, zone);
    if (!run.call_shop) refuse(11082, '商贩令不足');
    run.call_shop--;
    // Has to rise before the goods are listed, since they are worked out from the run with this
    // call in it.
    run.calls++;
    return { res: 1, msg: '云游商贩应召而来', num: run.call_shop, list: events.waresOfMerchant(run) };
  },
  11083: (role, { id }, zone) => {
    const run = runFor(role, 11083, zone);
    // Without a call the list is empty, so there is no good that an id could match.
    reward(role, [sell(role, run, run.calls ? events.waresOfMerchant(run) : [], id, 11083)]);
    return { ...done, id };
  },

  // ---- rewards for kills
  11084: (role, { num }, zone) => {
    const run = runFor(role, 11084, zone);
    const target = events.killTargets.find(one => one.num === num) ?? refuse(11084, '没有这项奖励');
    if (run.kills < num) refuse(11084, '击败守卫数量不足');
    if (run.claimed.includes(num)) refuse(11084, '奖励已领取');
    // Noted on the run, so a second request for the same target is refused above.
    run.claimed.push(num);
    reward(role, target.award.map(gainOf));
    return done;
  },
} satisfies Desk;

/** The adventure: six heroes, who go one by one, wear down the guards of ten floors. */
export const adventure = {
  desk,
  tell: tellKills,
  tellBehind: tellRun,
  // Once the feature is open the state is sent with or without a run, so the client doesn't go on
  // with an old one.
  missed: (role, zone) => isOpenTo(role, FunOpenType.GSZD_DUNGEON, zone) ? [answer(11060, describeRun(role, 2, zone))] : [],
  // Called for what fetching does on the side; the run itself is dropped, since `newDay` returns
  // nothing.
  newDay: (role, zone) => void runOf(role, zone),
} satisfies Feature;
