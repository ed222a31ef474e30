import table from '../../../resource/config/game/guild_dungeon_data.json' with { type: 'json' };
import { NOTICE_TYPE } from '../../../src/core/lists/BackpackConst.ts';
import { embattleType } from '../../../src/core/lists/EmbattleConst.ts';
import { ERoundFightType } from '../../../src/core/lists/FightConst.ts';
import { FunOpenType } from '../../../src/core/role/FunOpenConst.ts';
import { Positions } from '../../../src/features/guilds/guild/GuildConst.ts';
import type { Answer } from '../../../src/net/schema/index.ts';
import { EType } from '../../../src/features/goals/tasks/AcvConst.ts';
import { amount } from '../../rules/amount.ts';
import { fightOnRecord } from '../../battle/battle.ts';
import { sideOf } from '../../battle/lineups.ts';
import type { Side } from '../../battle/sides.ts';
import { dayOf } from '../../rules/calendar.ts';
import { did } from '../../rules/deeds.ts';
import { answer, type Desk, type Feature, push, refuse } from '../../desk.ts';
import { isOpenTo } from '../../rules/functions.ts';
import { earnActivity, guildDeed } from '../../rules/guilds/guildActivity.ts';
import {
  bossIds, bossOf, catchUp, describeBoss, describeBosses, dungeonOf, gainsOfFight, type GuildDungeon, rally, strike, tellBosses,
} from '../../rules/guilds/guildDungeon.ts';
import { countGiven, type Guild, guildFor, guildOf, tellMembers } from '../../rules/guilds/guilds.ts';
import type { Gain } from '../../rules/items.ts';
import type { Role } from '../../role.ts';
import { keptByClient } from '../../server/told.ts';
import type { Zone } from '../../zone.ts';
import { joined, reward } from '../items/bag.ts';

const attempts = 2;
const prices: Record<number, { gold: number } | undefined> = table[3];
/** A boss outlasts most: what was done to it by then counts. */
const rounds = 5;
const attack = 13;
const [inspiringPrice, mostInspiring, inspiringTime, percentEach] = [20, 10, 3600, 2];

// ---- what is the player's own

function today({ guildDungeon: own }: Readonly<Role>, zone: Zone): Role['guildDungeon'] {
  const day = dayOf(zone.now());
  return own.day === day ? own : { ...own, day, fights: 0, bought: 0 };
}

const attemptsLeft = (role: Readonly<Role>, zone: Zone) => {
  const { fights, bought } = today(role, zone);
  return attempts + bought - fights;
};

const inspiringOf = (dungeon: GuildDungeon | undefined, zone: Zone) =>
  dungeon && dungeon.inspired.end > zone.seconds ? dungeon.inspired : { count: 0, end: 0 };

const state = keptByClient(18052, (role, zone): Answer<18052> => {
  const guild = guildOf(role, zone);
  const { fights, bought, hurt } = today(role, zone);
  const { count, end } = inspiringOf(guild?.dungeon, zone);
  return {
    max_count: guild ? attempts + bought : 0, fight_count: guild ? fights : 0, buy_count: bought, max_hurt: amount(hurt), gw_count: count, gw_end_time: end,
    next_mass_time: guild?.dungeon?.next_rally ?? 0,
  };
});

// ---- fights

/** The dungeon for who may act there. */
function enter(command: 18053 | 18054 | 18055 | 18056 | 18057, role: Role, zone: Zone, leastPost?: number): { guild: Guild; dungeon: GuildDungeon } {
  const guild = guildFor(command, role, zone, leastPost);
  if (!isOpenTo(role, FunOpenType.SECT_SECRET_ZONE, zone)) refuse(command, '宗门秘境尚未开启');
  return { guild, dungeon: dungeonOf(guild, role.zone_id, zone) };
}

/** The same for who attacks a boss: mates may have felled it meanwhile. */
function enterFight(command: 18053 | 18054, id: number, role: Role, zone: Zone) {
  const entered = enter(command, role, zone);
  if (id !== entered.dungeon.boss) {
    push(role, 18050, describeBosses(entered.dungeon));
    refuse(command, '首领已被同门击败');
  }
  if (attemptsLeft(role, zone) <= 0) refuse(command, '挑战次数不足');
  return entered;
}

/** A fight is over, or as good as that: answers all that it brings. */
function settle(role: Role, { guild, dungeon }: { guild: Guild; dungeon: GuildDungeon }, hurt: number, zone: Zone): Gain[] {
  const { boss } = dungeon;
  const own = today(role, zone);
  const gains = joined([...gainsOfFight(boss, hurt), ...strike(guild, dungeon, role.rid.dataNum, hurt, role.zone_id, zone)]);
  const isFelled = dungeon.boss !== boss;
  // Who only gives the last blow keeps the damage of his fight before.
  role.guildDungeon = { ...own, fights: own.fights + 1, hurt: isFelled ? Math.max(own.hurt, hurt) : hurt };
  countGiven(role, gains);
  for (const kind of [EType.gldBs, EType.gldBs2, EType.gldBs3]) did(role, kind);
  if (isFelled) did(role, EType.kGldBs);
  earnActivity(role, guildDeed.dungeon, zone);
  return gains;
}

/** The whole guild was inspired: all strike harder. */
function inspire(side: Side, percent: number): Side {
  const stronger = (attributes: Record<number, number>) => ({ ...attributes, [attack]: Math.round(attributes[attack] * (1 + percent / 100)) });
  return { ...side, fighters: side.fighters.map(one => ({ ...one, attributes: stronger(one.attributes) })) };
}

const done = { res: 1, msg: '' };

const desk = {
  18050: (role, _, zone) => {
    const guild = guildOf(role, zone) ?? refuse(12096, '您还没有宗门');
    return describeBosses(dungeonOf(guild, role.zone_id, zone));
  },
  18051: (role, { id }, zone) => {
    const guild = guildOf(role, zone) ?? refuse(12096, '您还没有宗门');
    const dungeon = dungeonOf(guild, role.zone_id, zone);
    if (!bossIds.includes(id) || id > dungeon.boss) refuse(12096, '通关前一关后解锁');
    return describeBoss(dungeon, id, role.zone_id, zone);
  },
  18052: (role, _, zone) => state.list(role, zone),
  18053: (role, { id }, zone) => {
    const entered = enterFight(18053, id, role, zone);
    const { guild, dungeon } = entered;
    const boss = bossOf(dungeon);
    const own = inspire(sideOf(role, embattleType.guildDungeon), percentEach * inspiringOf(dungeon, zone).count);
    const { sides, report } = fightOnRecord({ type: ERoundFightType.guild, sides: [own, boss], rounds }, zone);
    const hurt = boss.fighters[0].hp! - sides[1].fighters[0].hp!;
    const list = settle(role, entered, hurt, zone);
    role.gain(list);
    tellBosses(guild, dungeon, role.zone_id, zone);
    return [answer(18053, { ...done, hurt: amount(hurt) }), answer(17021, { notice_type: NOTICE_TYPE.battle, list }), report];
  },
  18054: (role, { id }, zone) => {
    const entered = enterFight(18054, id, role, zone);
    const { hurt } = role.guildDungeon;
    if (!hurt) refuse(18054, '尚未挑战过秘境首领');
    reward(role, settle(role, entered, hurt, zone), NOTICE_TYPE.popup);
    tellBosses(entered.guild, entered.dungeon, role.zone_id, zone);
    return done;
  },
  18055: (role, _, zone) => {
    const { guild, dungeon } = enter(18055, role, zone);
    const { count } = inspiringOf(dungeon, zone);
    if (count >= mostInspiring) refuse(18055, '当前已达到鼓舞上限');
    if (role.gold < inspiringPrice) refuse(18055, '仙玉不足');
    role.spendGold(inspiringPrice);
    earnActivity(role, guildDeed.inspiring, zone);
    dungeon.inspired = { count: count + 1, end: zone.seconds + inspiringTime };
    tellMembers(guild, role.zone_id, zone, 18058, { gw_count: count + 1, gw_end_time: dungeon.inspired.end });
    return { res: 1, msg: '鼓舞成功' };
  },
  18056: (role, _, zone) => {
    const { guild, dungeon } = enter(18056, role, zone, Positions.ScoutLeader);
    if (dungeon.next_rally > zone.seconds) refuse(18056, '冷却中，请耐心等待时间结束');
    rally(guild, dungeon, role.zone_id, zone);
    tellMembers(guild, role.zone_id, zone, 18059, { next_mass_time: dungeon.next_rally });
    tellBosses(guild, dungeon, role.zone_id, zone);
    return { res: 1, msg: '鼓声响起，同门纷纷赶来' };
  },
  18057: (role, { type }, zone) => {
    enter(18057, role, zone);
    if (attemptsLeft(role, zone) > 0) refuse(18057, '当前仍有秘境次数，无需购买');
    const own = today(role, zone);
    const { gold } = prices[own.bought + 1] ?? refuse(18057, '当前购买次数已达本日上限');
    if (role.gold < gold) refuse(18057, '仙玉不足');
    role.spendGold(gold);
    role.guildDungeon = { ...own, bought: own.bought + 1 };
    return { ...done, type };
  },
} satisfies Desk;

/** The dungeon of the guild: each member wounds its boss twice a day, and all together fell it. */
export const guildDungeon = {
  desk,
  tell: state.tell,
  missed: state.missed,
  newDay: state.tell,
  beat(role, zone) {
    const guild = guildOf(role, zone);
    if (guild?.dungeon && guild.dungeon.seen + 60 <= zone.seconds) {
      if (catchUp(guild, role.zone_id, zone)) tellBosses(guild, guild.dungeon, role.zone_id, zone);
      zone.store.touch(zone.store.world);
    }
    state.tell(role, zone);
  },
} satisfies Feature;
