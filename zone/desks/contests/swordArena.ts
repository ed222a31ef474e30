import { embattleType } from '../../../src/core/lists/EmbattleConst.ts';
import { NOTICE_TYPE } from '../../../src/core/lists/BackpackConst.ts';
import type { Answer, AnswerNumber } from '../../../src/net/schema/index.ts';
import { answer, type Desk, type Feature, type Message, push, refuse } from '../../desk.ts';
import type { Role } from '../../role.ts';
import { teamOf } from '../../rules/battles/lineups.ts';
import { deployedAnimals } from '../../rules/companions/animals/places.ts';
import { amount } from '../../rules/amount.ts';
import { crowdOf } from '../../rules/contests/likes.ts';
import { awaitAttack, challenge, challengesLeft, drawOffer, priceOf, purchasesLeft, rivalBy, rivalsOf, sweep } from '../../rules/contests/swordArena/duels.ts';
import { duelsOfTheBest, ownDuels } from '../../rules/contests/swordArena/records.ts';
import { enter, fighterOf, isOn, mayFight, phases, rankOf, standings, termOf } from '../../rules/contests/swordArena/standings.ts';
import { guildSkillList } from '../../rules/guilds/guildSkills.ts';
import { atTurns } from '../../rules/phases.ts';
import { Told } from '../../server/told.ts';
import type { Zone } from '../../zone.ts';
import { reward } from '../items/bag.ts';

const mostRanked = 100;
/** So many of the best can be liked. */
const mostLiked = 3;
/** Of the lists of duels: the player's own, and those of the best. */
const ownKind = 1;

const describe = (role: Readonly<Role>, rank: number) => {
  const { rid: id, name, zone_id, guild_name, lev, looks } = role;
  return { index: amount(rank), rank, is_robot: 0, id, name, zone_id, guild_name, lev, fc: teamOf(role, embattleType.swdDf).fc, looks };
};

const isAt = (role: Readonly<Role>, zone: Zone) => mayFight(role, zone) && isOn(zone);

/** Nothing happens there for who can't fight. */
function checkIn(command: AnswerNumber, role: Role, zone: Zone) {
  if (!mayFight(role, zone)) refuse(command, '诸天论道尚未开启');
  if (!isOn(zone)) refuse(command, '本期论道已经落幕，下周一再会');
  enter(role, zone);
}

const listRivals = (role: Role, zone: Zone): Message => answer(14214, {
  res: 1, msg: '', enemy_list: isAt(role, zone) ? rivalsOf(role, zone).map(rival => describe(rival, rankOf(rival, zone))) : [],
});

/** Asked for by every client, at any level. */
function stateOf(role: Role, zone: Zone): Answer<14211> {
  const canFight = isAt(role, zone);
  const { start, end } = termOf(zone);
  return {
    res: 1, msg: '', my_rank_lev: mayFight(role, zone) ? rankOf(role, zone) : 0, remain_count: challengesLeft(role), remain_buy_count: purchasesLeft(role),
    next_time: start, end_time: end, can_challenge: Number(canFight),
  };
}

/** The client asks again for all that it shows of the arena. */
const changed = answer(14225, {});

const desk = {
  14211: (role, _, zone) => {
    if (isAt(role, zone)) {
      enter(role, zone);
      awaitAttack(role, zone);
    }
    const news = role.sword_arena.isUnread ? [answer(14223, { res: 1, msg: '' })] : [];
    return [answer(14211, stateOf(role, zone)), listRivals(role, zone), ...news];
  },
  14212: (role, { id }, zone) => {
    checkIn(14212, role, zone);
    const rival = rivalBy(id, role, zone) ?? refuse(14212, '对手名次已变，请重新选择');
    if (challengesLeft(role) < 1) refuse(14212, '今日挑战次数已用完');
    const { outcome, report } = challenge(role, rival, zone);
    return [answer(14212, { res: 1, msg: '' }), report, answer(14219, outcome), changed];
  },
  /** Other rivals. */
  14213: (role, _, zone) => {
    checkIn(14213, role, zone);
    drawOffer(role, zone);
    return [answer(14213, { res: 1, msg: '' }), listRivals(role, zone)];
  },
  14215: (role, _, zone) => {
    if (!mayFight(role, zone)) refuse(14215, '诸天论道尚未开启');
    const { name, guild_name, lev, looks, sword_arena: { best } } = role;
    const rank_list = standings(zone).ranks.slice(0, mostRanked).flatMap((number, index) => {
      const one = fighterOf(number, zone);
      return one ? { ...describe(one, index + 1), realm_lev: one.realm_lv } : [];
    });
    return {
      res: 1, msg: '', my_rank: rankOf(role, zone), my_max_rank: best, my_fc: teamOf(role, embattleType.swdDf).fc, my_name: name,
      my_guild_name: guild_name, my_lev: lev, my_looks: looks, rank_list,
    };
  },
  14216: (role, _, zone) => {
    if (!mayFight(role, zone)) refuse(14216, '诸天论道尚未开启');
    const { week, ranks } = standings(zone);
    const top_rank_list = ranks.slice(0, mostLiked).flatMap((number, index) => {
      const one = fighterOf(number, zone);
      const crowd = crowdOf(number, ({ sword_arena: own }) => own.week === week && own.liked.includes(number), zone);
      return one ? { ...describe(one, index + 1), thumb_num: crowd, is_thumb: Number(role.sword_arena.liked.includes(number)) } : [];
    });
    return { res: 1, msg: '', top_rank_list };
  },
  14217: (role, { type }, zone) => {
    if (!mayFight(role, zone)) refuse(14217, '诸天论道尚未开启');
    return { res: 1, msg: '', type, my_list: type === ownKind ? ownDuels(role, zone) : duelsOfTheBest(zone) };
  },
  14218: (role, { rank, id }, zone) => {
    if (!mayFight(role, zone)) refuse(14218, '诸天论道尚未开启');
    enter(role, zone);
    const { liked } = role.sword_arena;
    if (rank < 1 || rank > mostLiked || standings(zone).ranks[rank - 1] !== id.dataNum) refuse(14218, '三甲已有变动，请重新查看');
    if (liked.includes(id.dataNum)) refuse(14218, '本期已为这位道友点过赞');
    liked.push(id.dataNum);
    return { res: 1, msg: '', rank };
  },
  14220: (role, { id }, zone) => {
    const one = mayFight(role, zone) && rankOf({ rid: id }, zone) ? zone.store.look(id) : undefined;
    if (!one) refuse(12096, '对手名次已变，请重新选择');
    const { rid, zone_id, name, lev, guild_name, looks } = one;
    return {
      res: 1, rid, zone_id, name, lev, guild_name, looks, rank: rankOf(one, zone), is_robot: 0, ...teamOf(one, embattleType.swdDf),
      ga_list: deployedAnimals(one), guild_skill_list: guildSkillList(one),
    };
  },
  14221: (role, _, zone) => {
    checkIn(14221, role, zone);
    if (purchasesLeft(role) < 1) refuse(14221, '今日购买次数已用完');
    const price = priceOf(role);
    if (role.gold < price) refuse(14221, '仙玉不足');
    role.spendGold(price);
    role.sword_arena.bought++;
    return { res: 1, msg: '' };
  },
  14222: (role, _, zone) => {
    checkIn(14222, role, zone);
    if (challengesLeft(role) < 1) refuse(14222, '今日挑战次数已用完');
    reward(role, sweep(role), NOTICE_TYPE.popup);
    return [answer(14222, { res: 1, msg: '' }), changed];
  },
  14224: role => {
    role.sword_arena.isUnread = false;
  },
} satisfies Desk;

/** Whether a client has heard that its player may fight. */
const isTold = new Told<boolean>();

/** 诸天论道, between the players of all zones. */
export const swordArena = {
  desk,
  /** A new level, or a new day, has opened it. */
  tell(role, zone) {
    const isOpen = mayFight(role, zone);
    if (isOpen && isTold.get(role) === false) push(role, 14225, {});
    isTold.set(role, isOpen);
  },
  /** Those who were offered yesterday may have outgrown him by now. */
  newDay(role) {
    Object.assign(role.sword_arena, { used: 0, bought: 0, offer: [] });
  },
  // Each day brings new challenges, and Sunday evening the prizes.
  beat: atTurns(phases, (role, zone) => {
    if (!mayFight(role, zone)) return;
    standings(zone);
    push(role, 14225, {});
  }),
  missed: () => [changed],
} satisfies Feature;
