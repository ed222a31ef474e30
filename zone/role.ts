import { randomBytes } from 'node:crypto';
import { join } from '../src/core/utils/join.ts';
import { int64 } from '../src/net/int64.ts';
import type { HeroInfo } from '../src/net/schema/heroes/hero.ts';
import { answers, type Answer } from '../src/net/schema/index.ts';
import { emptyRecord } from '../src/net/schema/kinds.ts';
import type { WheelWin } from './rules/events/wheel.ts';
import type { Standings } from './rules/contests/swordArena/standings.ts';
import type { Guild } from './rules/guilds/guilds.ts';
import type { WarMemory } from './rules/guilds/war.ts';
import { hero, isHero } from './rules/heroes/heroes.ts';
import { type Gain, isGodAnimal, isSingle, type Item, item, purseOf } from './rules/items.ts';
import { levels, vipRanks } from './rules/levels.ts';
import { mistStone } from './roles/events/devilSea.ts';
import { belongings } from './roles/index.ts';
import type { TournamentMemory } from './rules/contests/tournament/contest.ts';
import type { Envelope } from './rules/social/envelopes/envelopes.ts';
import type { Team } from './rules/social/teams/team.ts';

type Owned = ReturnType<(typeof belongings)[number]>;
type Taking<One> = One extends unknown ? (one: One) => void : never;
/** All that the features keep with a role. */
type Belongings = Taking<Owned> extends (all: infer All) => void ? All : never;

// Two features that keep something under one name are an error: that shows at the start, for all roles.
join(...belongings.map(make => make() as object));

/** The fields that the full role message carries, all empty, and the first belongings. */
const Beginning = class {
  constructor() {
    Object.assign(this, emptyRecord(answers[12011]), ...belongings.map(make => make()));
  }
} as new () => Answer<12011> & Belongings;

/** All that a player owns, as it is kept on disk: here his purse and his level, in `roles/` what belongs to features. */
export class Role extends Beginning {
  /** The channel that its player comes by. */
  override reg_pf = 'inside';
  /** When it was created, when it last came into the game and when it left, in seconds. */
  reg_time = 0;
  login_time = 0;
  left_time = 0;
  /** The last day that began for it, and the last one of which its client has heard. */
  day = 0;
  told_day = 0;
  override lev = 1;
  override exp_max = new int64(0, 100);
  /** The purse to begin with. */
  override coin = 10_000;
  override gold = 300;
  /** Friendship points. */
  override energy = 1000;
  /** The name that it begins with is the player's own. */
  override rename_cnt = 1;
  override fc = this.heroes.reduce((sum, one) => sum + one.fc, 0);

  /** Takes in what was gained: into the purse, among the heroes, or to the other items. */
  gain(gains: readonly Gain[]): void {
    for (const { base_id, num } of gains) {
      const purse = purseOf(base_id);
      if (purse) this.earn(purse, num);
      else if (base_id === mistStone) this.devil_sea.points += num;
      else if (isHero(base_id)) this.recruit(Array<number>(num).fill(base_id));
      else if (isSingle(base_id)) this.store(base_id, Array<number>(num).fill(1));
      else if (!this.stack(base_id, num)) this.store(base_id, [num]);
    }
    this.rise();
  }

  /** Heroes join the player, who has room for them; `more` tells what is different from their tables. */
  recruit(baseIds: number[], more: Partial<HeroInfo> = {}): void {
    for (const base_id of baseIds) this.heroes.push(hero(++this.last_hero_id, base_id, { skin_id: this.worn_skins[base_id] ?? 0, ...more }));
  }

  /** Experience makes levels and VIP ranks, as many as it suffices for, and each level brings its gold. */
  rise(): void {
    for (let next; (next = levels[this.lev + 1]) && this.exp.dataNum >= levels[this.lev]!.exp;) {
      this.exp.dataNum -= levels[this.lev]!.exp;
      this.lev++;
      this.gold += next.gold;
    }
    this.exp_max.dataNum = levels[this.lev]?.exp ?? 0;
    while (this.vip_exp >= (vipRanks[this.vip_lev + 1]?.vip_exp ?? Infinity)) this.vip_lev++;
  }

  private earn(purse: string, amount: number) {
    const purses = this as unknown as Record<string, number | int64 | undefined>;
    const now = purses[purse];
    if (now instanceof int64) now.dataNum += amount;
    else purses[purse] = (now ?? 0) + amount;
  }

  /** Lays it to what there is of it; answers whether there is any. */
  private stack(base_id: number, quantity: number): boolean {
    const stack = this.items.find(one => one.base_id === base_id && !one.bind);
    if (stack) stack.quantity += quantity;
    return !!stack;
  }

  /** An entry for each quantity. */
  private store(base_id: number, quantities: number[]) {
    const storage = isGodAnimal(base_id) ? this.god_animals : this.items;
    let id = [...this.items, ...this.god_animals].reduce((highest, one) => Math.max(highest, one.id), this.last_used_id);
    for (const quantity of quantities) storage.push(item(++id, base_id, { quantity }));
  }

  /** How many of an item lie in the bag. */
  count(base_id: number): number {
    return this.items.reduce((sum, one) => one.base_id === base_id ? sum + one.quantity : sum, 0);
  }

  /** Pays in gold, which events count; the caller has made sure that there is so much. */
  spendGold(amount: number): void {
    this.gold -= amount;
    if (amount) this.spent_on[this.day] = (this.spent_on[this.day] ?? 0) + amount;
  }

  /** Gives items of the bag away; the caller has made sure that there are so many. */
  spend(base_id: number, quantity: number): void {
    for (const one of this.items.filter(entry => entry.base_id === base_id)) {
      const part = Math.min(one.quantity, quantity);
      this.take(one, part);
      quantity -= part;
    }
  }

  /** Takes some of an entry out of the bag. */
  take(entry: Item, quantity: number): void {
    entry.quantity -= quantity;
    if (entry.quantity) return;
    this.items.splice(this.items.indexOf(entry), 1);
    this.last_used_id = Math.max(this.last_used_id, entry.id);
  }
}

/** What all players of the zone share; grows as `Role` does. */
export class World {
  /** When the zone opened, in seconds: its day 1 begins then. */
  open_time = 0;
  /** So many milliseconds the zone's clock is ahead of the true time: testers set it. */
  clock_lead = 0;
  /** What players have won in treasure hunts lately, the oldest first. */
  hunt_records: Answer<30601>['record_list'] = [];
  /** What players have won at the voucher wheel lately, the oldest first. */
  wheel_wins: WheelWin[] = [];
  /** How often players have watched, shared and liked a battle, by its number. */
  video_views: Record<string, number[] | undefined> = {};
  /** The sword arena of all zones; none before the first week. */
  sword_arena: Standings = { week: 0, ranks: [], isPaid: true };
  /** By zone: the level that the best of its people have reached. */
  people_levels: Record<number, number | undefined> = {};
  /** The same for all zones when a day began, by the days on which somebody has played. */
  levels_by_day: Record<number, number> = {};
  /** By zone and tower's floor: the weakest who has passed it, and the battle. */
  weakest_clears: Record<number, Record<number, { rid: int64; fc: number; record: number } | undefined> | undefined> = {};
  /** By zone and reward of its boards: who was the first to reach it, and when, in seconds. */
  first_reaches: Record<number, Record<number, { rid: int64; time: number } | undefined> | undefined> = {};
  /** By zone; none until somebody asks. And how many players have founded. */
  guilds: Record<number, Guild[] | undefined> = {};
  founded_guilds = 0;
  /** By zone: the red envelopes of the day. And the number of the last one. */
  envelopes: Record<number, Envelope[] | undefined> = {};
  last_envelope = 0;
  /** Small teams, whose members may come from any zone; none until somebody asks. */
  teams?: Team[];
  /** The last war of each zone's guilds; 0 is the one that several zones fight together. */
  guild_wars: Record<number, WarMemory | undefined> = {};
  /** The joint ones before that, the newest first. */
  joint_wars: WarMemory[] = [];
  /** By zone; 0 is the one between servers. And how long each part of an evening takes, if testers want it so, in seconds. */
  tournaments: Record<number, TournamentMemory | undefined> = {};
  tournament_pace = 0;
  /** So many seconds the eight trigrams are ahead of the calendar: testers open them on any day. */
  trigrams_lead = 0;
  /** With this the zone vouches for what it will be shown again. */
  secret = randomBytes(32).toString('hex');
}
