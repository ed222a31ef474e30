import { randomBytes } from 'node:crypto';
import { embattleType } from '../src/core/lists/EmbattleConst.ts';
import { lookType } from '../src/core/lists/SettingConst.ts';
import { int64 } from '../src/net/int64.ts';
import type { HeroInfo } from '../src/net/schema/hero.ts';
import { answers, type Answer } from '../src/net/schema/index.ts';
import { emptyRecord } from '../src/net/schema/kinds.ts';
import type { ArenaState } from './arena/ladder.ts';
import type { BattleRecord } from './battle/battle.ts';
import type { DrawnShop } from './drawnShops.ts';
import type { DrawCount } from './draws.ts';
import { hero, isHero } from './heroes.ts';
import { type Gain, isGodAnimal, isSingle, type Item, item, purseOf } from './items.ts';
import { levels } from './levels.ts';
import type { OwnedLook } from './looks.ts';
import type { Purchases } from './shops.ts';

/** They stand in the main line-up. */
const line = { field_list: [{ type: embattleType.base }] };

/** The fields that the full role message carries, all empty. */
const Sent = class {
  constructor() {
    Object.assign(this, emptyRecord(answers[12011]));
  }
} as new () => Answer<12011>;

/**
 * All that a player owns, as it is kept on disk. A feature adds its fields here with their first values: roles from
 * before it then start with these.
 */
export class Role extends Sent {
  /** The channel that its player comes by. */
  override reg_pf = 'inside';
  /** When it was created and when it last came into the game, in seconds. */
  reg_time = 0;
  login_time = 0;
  override lev = 1;
  override exp_max = new int64(0, 100);
  /** The purse to begin with. */
  override coin = 10_000;
  override gold = 300;
  /** Friendship points, and the most recruit points that it can gather. */
  override energy = 1000;
  override call_score_max = 1000;
  /** The name that it begins with is the player's own. */
  override rename_cnt = 1;
  override looks = [
    { key: lookType.head, val: 100001, str: '' }, { key: lookType.headBorder, val: 0, str: '' },
    { key: lookType.figure, val: 20501001, str: '' }, { key: lookType.title, val: 3000001, str: '' },
    { key: lookType.bubble, val: 20000001, str: '' },
  ];
  /** What else it could wear; heads and figures come with its heroes. */
  wardrobe: OwnedLook[] = [
    { key: lookType.headBorder, id: 1000301, time: 0 },
    { key: lookType.title, id: 3000001, time: 0 }, { key: lookType.title, id: 3000002, time: 0 },
    ...[20000001, 20000002, 20000003].map(id => ({ key: lookType.bubble, id, time: 0 })),
  ];
  /** What the player has chosen in the settings, as JSON. */
  settings = '{}';
  /** The gift codes that it has used. */
  gift_codes: string[] = [];
  /** How often it has reported other players on a day. */
  reports = { day: 0, times: 0 };
  /** Three go along from the start. */
  heroes = [hero(1, 205010, line), hero(2, 103010, line), hero(3, 302020, line)];
  /** The highest id that a hero ever had. None is given out again: a late request would reach another hero. */
  last_hero_id = 3;
  /** The kinds of heroes that it ever had, each with its star in the handbook and the highest that it can have there. */
  handbook: Answer<20013>['ids'] = [];
  /** How many rewards were taken for each line-up that the handbook recommends. */
  strategy_claims: Answer<20069>['lineup_list'] = [];
  override fc = this.heroes.reduce((sum, one) => sum + one.fc, 0);
  /** The bag, and the god animals; no two entries have the same id. */
  items: Item[] = [
    item(1, 1000080, { quantity: 3 }), item(2, 2000010), item(3, 1002110), item(4, 3313010), item(5, 4203010, { quantity: 30 }),
    item(6, 3200010, { quantity: 20 }), item(7, 1002010, { quantity: 5 }),
  ];
  god_animals: Item[] = [];
  /** The highest id among the entries that are used up. None is given out again: a late request would reach another item. */
  last_used_id = 0;
  /** The magic weapons that are activated. */
  magic_weapons: { item_id: number; star: number }[] = [];
  /** How often the game was shared in a week, and the tasks whose rewards were taken for that. */
  shares = { week: 0, times: 0, taken: [] as number[] };
  /** The same tasks of a social platform's hub. */
  hub_rewards: number[] = [];
  /** Who stands where, by the kinds of line-ups: places count from 1. */
  lineups: Record<number, { pos: number; id: number }[]> = { [embattleType.base]: this.heroes.map(({ id }, i) => ({ pos: i + 1, id })) };
  /** The stage of the campaign to beat next. The last one of a chapter is still that after it's beaten, until the next one opens. */
  stage = 1;
  is_stage_beaten = false;
  /** Since when idling earns, in seconds; and how many minutes of it have been paid so far. */
  idle_since = 0;
  idled_minutes = 0;
  /** How often it has idled quickly on a day. */
  quick_idles = { day: 0, times: 0 };
  /** The stages whose boss awards, and whose gifts, are taken. */
  boss_awards: number[] = [];
  stage_gifts: number[] = [];
  /** How long it was in the game before this time, in seconds; on how many days, and on which last; and the gifts taken for that. */
  online_time = 0;
  login_days = { last: 0, count: 0 };
  login_gifts: number[] = [];
  /** How far it has come with the questionnaire: 1 when it was answered, 2 when its reward was taken. */
  survey = 0;
  /** The day on which the last red envelope was taken. */
  red_envelope_day = 0;
  /**
   * The treasure hunt, by layer: the ring, the luck, and when the ring is dealt for free again, in seconds; and the rewards for
   * luck that were taken.
   */
  hunt = { rings: {} as Record<number, HuntBox[]>, luck: { 1: 0, 2: 0 } as Record<number, number>, free: { 1: 0, 2: 0 } as Record<number, number>, taken: [] as number[] };
  /** The guides that it has followed, or knows without. */
  guides: number[] = [];
  /** Its draws, by the kinds of pools; and from when on a famous one is free, in seconds. */
  draws: Record<number | string, DrawCount> = {};
  free_famous_time = 0;
  /** The magic weapon that is certain in a week: one, or one of three; and the draws that were made for that. */
  weapon_choice = { term: 0, option: 0, ids: [] as { id: number }[], progress: 0 };
  /** The chosen cell of the wheel of spirit animals, and the luck there. */
  animal_wheel = { grid: 0, luck: 0 };
  card_draws: Record<number, Answer<30420>['draw_list'][number]> = {};
  /** How often gifts beside draws were bought in a day or week, by their ids. */
  limit_gifts: Record<number, { term: number; times: number }> = {};
  /** What it has bought in shops, by goods; and the shops that draw their goods, by their types. */
  purchases: Record<number, Purchases | undefined> = {};
  drawn_shops: Record<number, DrawnShop | undefined> = {};
  /** The boards whose leaders it has worshipped on a day; and the rewards taken there for what somebody was the first to reach. */
  worships = { day: 0, types: [] as number[] };
  first_reach_claims: number[] = [];
  /** What the city reminds it of. */
  reminders: Answer<11203>['type_list'] = [];
  arena: ArenaState = {
    season: 0, point: 0, total: 0, ever: 0, taken: [], day: 0, free: 0, offer: [], log: [], isUnread: false, next_attack: 0,
  };

  /** Takes in what was gained: into the purse, among the heroes, or to the other items. */
  gain(gains: readonly Gain[]): void {
    for (const { base_id, num } of gains) {
      const purse = purseOf(base_id);
      if (purse) this.earn(purse, num);
      else if (isHero(base_id)) this.recruit(Array<number>(num).fill(base_id));
      else if (isSingle(base_id)) this.store(base_id, Array<number>(num).fill(1));
      else if (!this.stack(base_id, num)) this.store(base_id, [num]);
    }
    this.rise();
  }

  /** Heroes join the player, who has room for them; `more` tells what is different from their tables. */
  recruit(baseIds: number[], more: Partial<HeroInfo> = {}): void {
    // Roles from before this was counted.
    this.last_hero_id = Math.max(this.last_hero_id, ...this.heroes.map(one => one.id));
    for (const base_id of baseIds) this.heroes.push(hero(++this.last_hero_id, base_id, more));
  }

  /** Experience makes levels, as many as it suffices for, and each of them brings its gold. */
  rise(): void {
    for (let next; (next = levels[this.lev + 1]) && this.exp.dataNum >= levels[this.lev]!.exp;) {
      this.exp.dataNum -= levels[this.lev]!.exp;
      this.lev++;
      this.gold += next.gold;
    }
    this.exp_max.dataNum = levels[this.lev]?.exp ?? 0;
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

/** A box in the ring of a treasure hunt; `is_reward` is 1 until it is won. */
type HuntBox = Answer<30601>['treasure_list'][number]['item_list'][number];

/** What all players of the zone share; grows as `Role` does. */
export class World {
  /** When the zone opened, in seconds: its day 1 begins then. */
  open_time = 0;
  /** So many milliseconds the zone's clock is ahead of the true time: testers set it. */
  clock_lead = 0;
  lev = 1;
  /** What players have won in treasure hunts lately, the oldest first. */
  hunt_records: Answer<30601>['record_list'] = [];
  /** The newest battles, and the number of the last one. */
  battles: BattleRecord[] = [];
  last_battle = 0;
  /** By zone and reward of its boards: who was the first to reach it, and when, in seconds. */
  first_reaches: Record<number, Record<number, { rid: int64; time: number } | undefined> | undefined> = {};
  /** With this the zone vouches for what it will be shown again. */
  secret = randomBytes(32).toString('hex');
}
