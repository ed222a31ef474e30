/** The idle campaign: its tables, how far a role is, and what its idling has earned. */
import constants from '../../../resource/config/game/const_define_data.json' with { type: 'json' };
import table from '../../../resource/config/game/main_guard_data.json' with { type: 'json' };
import vip from '../../../resource/config/game/vip_data.json' with { type: 'json' };
import { HANGUP_TQ_ADD_VAL_ID } from '../../../src/core/lists/GlobalConst.ts';
import type { ChapterTableRow, RewardTable, StageAwardRow, StageRow } from '../../../src/features/battles/campaign/HangupModel.ts';
import { idleGains, minuteGains, quickMinutes } from '../../../src/features/battles/campaign/yield.ts';
import type { Answer } from '../../../src/net/schema/index.ts';
import { dayOf } from '../calendar.ts';
import { shardsIn } from '../events/shards.ts';
import type { Gain } from '../items.ts';
import { hasPrivilege, hasPrivilegeToday, richIdling, swiftIdling } from '../shops/privileges.ts';
import type { Role } from '../../role.ts';
import type { Zone } from '../../zone.ts';

/** A stage, and the experience that beating its boss brings. */
export const stages = table.stageData as unknown as Record<number, (StageRow & { boss_exp: number }) | undefined>;
export const chapters: Record<number, ChapterTableRow | undefined> = table.chapterData;
/** By the stage that they are for. */
export const awards = new Map(Object.values(table.bossAwardData as unknown as Record<string, StageAwardRow>).map(row => [row.stage_id, row]));

/** New players find half an hour of it. */
const firstIdle = 30 * 60;
/** What quick idling costs on a day: the first one is free. */
export const quickPrices = [0, 50, 80, 100];

const travelPoints = 14;
/** What the privilege adds to all that idling earns, in ten thousandths. */
const privilegeBonus = constants[1][HANGUP_TQ_ADD_VAL_ID].data;

/** What a VIP rank's privilege is worth. */
const privilegeOf = (rank: number, type: string) => Object.values(vip[2]).find(row => row.lev === rank && row.type === type)?.value ?? 0;

/** Idling earns for so many minutes at most. */
export const mostMinutes = ({ vip_lev }: Readonly<Role>): number => 60 * privilegeOf(vip_lev, 'onhook_hours');

export const gainsOf = (rewards: RewardTable | undefined): Gain[] => Object.values(rewards ?? {});

// ---- how far a role is

/** The chapter that waits to be opened; 0 if none does. */
export function waitingChapter({ stage, is_stage_beaten }: Readonly<Role>): number {
  return is_stage_beaten ? stages[stage + 1]?.chapter ?? 0 : 0;
}

/** Every stage is beaten: 1, or 0. */
export function passAll(role: Readonly<Role>): number {
  return Number(role.is_stage_beaten && !waitingChapter(role));
}

export const isBeaten = (role: Readonly<Role>, stage: number): boolean => stage < role.stage || stage === role.stage && role.is_stage_beaten;

/** The present stage is beaten: on to the next one, unless that opens a chapter. */
export function advance(role: Role): void {
  if (stages[role.stage + 1]?.chapter === stages[role.stage]!.chapter) role.stage++;
  else role.is_stage_beaten = true;
}

/** What quick idlings cost today, one after another: a privilege gives one more for nothing. */
export const quickPricesOf = (role: Readonly<Role>, zone: Zone): number[] =>
  hasPrivilegeToday(role, swiftIdling, zone) ? [0, ...quickPrices] : quickPrices;

/** How often it has idled quickly today. */
export function quickIdles(role: Readonly<Role>, zone: Zone): number {
  return role.quick_idles.day === dayOf(zone.now()) ? role.quick_idles.times : 0;
}

/** What is left of that, as the client is told. */
export function quickIdlesLeft(role: Readonly<Role>, zone: Zone) {
  const left = quickPricesOf(role, zone).slice(quickIdles(role, zone));
  const paid = left.filter(price => price);
  return { left_free_count: left.length - paid.length, left_buy_count: paid.length, next_cost: paid[0] ?? 0 };
}

const listed = (ids: readonly number[]) => ids.map(id => ({ id }));

/** All that the client is told of a role's campaign. */
export function campaignOf(role: Readonly<Role>, zone: Zone): Answer<14101> {
  const opened = Array.from({ length: stages[role.stage]!.chapter }, (_, i) => ({ chapter_id: i + 1 }));
  return {
    cur_id: role.stage, last_time: role.idle_since, max_minute: mostMinutes(role), need_to_active: waitingChapter(role), pass_all: passAll(role),
    is_active: Number(hasPrivilegeToday(role, swiftIdling, zone)), show_new_task: 0, ...quickIdlesLeft(role, zone), reward_ids: listed(role.boss_awards), chapter_ids: opened,
    ids: listed(role.stage_gifts), is_activity_open: 0,
  };
}

// ---- what idling earns

export function startIdling(role: Role, zone: Zone): void {
  role.idle_since ||= zone.seconds - firstIdle;
}

/** The whole minutes that have passed since the last collecting. */
export function idleMinutes(role: Readonly<Role>, zone: Zone): number {
  return Math.max(0, Math.min(Math.floor((zone.seconds - role.idle_since) / 60), mostMinutes(role)));
}

/** What so many minutes earn at the present stage: what is counted by the minute, and the stage's things every two hours. */
export function earnedIn(role: Readonly<Role>, minutes: number, zone: Zone): Gain[] {
  const stage = stages[role.stage]!;
  const perMinute = minuteGains(stage, hasPrivilege(role, richIdling, zone) ? privilegeBonus : 0, type => privilegeOf(role.vip_lev, type));
  const counted = idleGains.map(({ baseId, name }) => ({ base_id: baseId, num: perMinute[name] * minutes }));
  // Bounty points beyond their cap are lost.
  const points = counted.find(one => one.base_id === travelPoints)!;
  points.num = Math.max(0, Math.min(points.num, privilegeOf(role.vip_lev, 'add_travel_val') - role.travel));
  const rounds = (upTo: number, num: number) => Math.floor(upTo * num / quickMinutes);
  const found = gainsOf(stage.show_reward).map(({ base_id, num }) =>
    ({ base_id, num: rounds(role.idled_minutes + minutes, num) - rounds(role.idled_minutes, num) }));
  return [...counted, ...found, ...shardsIn(role, minutes, zone)].filter(one => one.num > 0);
}

/** Pays it out. */
export function payIdling(role: Role, minutes: number, zone: Zone): Gain[] {
  const gains = earnedIn(role, minutes, zone);
  role.idled_minutes += minutes;
  role.gain(gains);
  return gains;
}
