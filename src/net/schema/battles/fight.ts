/** Battles: reports, duels. */
import { i16, i32, i64, i8, type RecordOf, text, u32, u8 } from '../kinds.ts';
import { changedEffect, look, result } from '../shapes.ts';

/** A hero as it enters a battle. */
const fightHeroListVo = {
  /** By which the plays of this battle name it. */
  id: i32,
  base_id: i32,
  star: u8,
  skin_id: i8,
  /** 1 to 6. */
  pos: u8,
  name: text,
  wake_lev: u8,
  lev: i16,
  stage: u8,
  anger: i32,
  hp: i64,
  hp_max: i64,
  /** 0 the realm that its kind has. */
  realm: u8,
  /** 1 sworn: it shows an aura. */
  sworn: i8,
};
export type FightHeroListVo = RecordOf<typeof fightHeroListVo>;

/** One of the two sides of a battle. */
const fightRoleListVo = {
  id: i64,
  name: text,
  zone_id: i32,
  sex: i8,
  /** The halo that its line-up gives. */
  halo_id: i32,
  fc: u32,
  /** 1 attacks, from the left; 2 defends. */
  group: i8,
  hero_list: [fightHeroListVo],
  /** The animals that fight beside the heroes. */
  ga_list: [{ id: i32, base_id: i32 }],
  looks: [look],
};
export type FightRoleListVo = RecordOf<typeof fightRoleListVo>;

/** What one use of a skill does to one target. */
const fightSkillPlayListVo = {
  /** The action that it belongs to, and the step within that. */
  order: i32,
  sub_order: i32,
  /** Numbers the steps of the whole battle, and so ties what buffs do to what skills do. */
  sub_order_id: i32,
  /** 0 an effect without a skill. */
  skill_id: i32,
  /** 1 an attack, 2 an extra attack, 3 an extra skill. */
  action_type: i8,
  self_group: i8,
  self_id: i32,
  /** 1 a hero, 2 an animal. */
  self_type: i8,
  self_change_effs: [changedEffect],
  target_group: i8,
  target_id: i32,
  target_change_effs: [changedEffect],
};
export type FightSkillPlayListVo = RecordOf<typeof fightSkillPlayListVo>;

/** What skills do in an action of a round; `order` counts the actions from 1. */
const fightSkillActionListVo = { order: i32, skill_play_list: [fightSkillPlayListVo] };
export type FightSkillActionListVo = RecordOf<typeof fightSkillActionListVo>;

/** What a buff does to the hero that carries it. */
const fightBuffPlayListVo = {
  order: i32,
  sub_order: i32,
  sub_order_id: i32,
  /** Stays the same from the buff's start to its end. */
  auto_id: i32,
  buff_id: i32,
  /** 0 it ends, 1 it starts, 2 it takes effect, 3 it failed to start. */
  action_type: i8,
  caster_group: i8,
  caster_id: i32,
  target_group: i8,
  target_id: i32,
  target_change_effs: [changedEffect],
};
export type FightBuffPlayListVo = RecordOf<typeof fightBuffPlayListVo>;

/** What buffs do in an action of a round. */
const fightBuffActionListVo = { order: i32, buff_play_list: [fightBuffPlayListVo] };
export type FightBuffActionListVo = RecordOf<typeof fightBuffActionListVo>;

const fightRoundListVo = {
  round: i32,
  skill_action_list: [fightSkillActionListVo],
  buff_action_list: [fightBuffActionListVo],
};
export type FightRoundListVo = RecordOf<typeof fightRoundListVo>;

/** What a hero did in a battle, and what it took. */
const heroStat = {
  base_id: i32,
  group: i8,
  star: u8,
  lev: i16,
  wake_lev: u8,
  name: text,
  total_dmg: u32,
  total_be_hurt: u32,
  total_heal: u32,
  is_die: i8,
};

/** The same of an animal. */
const gaStat = { base_id: i32, group: i8, total_dmg: u32, total_be_hurt: u32, total_heal: u32 };

export const requests = {
  /** Plays a recorded battle. Like every battle it comes as 14002. */
  14009: { record_id: i64 },
  /** What each hero did in a recorded battle; answered by 14014, or refused under this number. */
  14013: { record_id: i64 },
  /** The enemies of a stage, a city …; `type` is the line-up that will fight them. */
  14015: { unit_id: i32, type: i32 },
  /** Fights a friendly duel with a player. */
  14030: { id: i64 },
  /** Shows a battle that advertises an offer: 1 the first recharge, 2 the activity for newcomers. */
  14031: { id: i32 },

  /** Plays a record as a video of the ranked ladder (type 101) or of the multi-team arena (103). */
  14047: { record_id: i64, type: u8 },
};

export const answers = {
  /** A battle from its first to its last blow, for the client to play. */
  14002: {
    /** The battle's mode: a stage of the campaign, the arena … */
    type: i32,
    scene_id: i32,
    max_round: i32,
    /** 0 fought just now, above 0 a record. */
    record_type: i8,
    /** 1 won, any other lost. */
    result: i8,
    is_skip: i8,
    role_list: [fightRoleListVo],
    round_list: [fightRoundListVo],
    hero_stat: [heroStat],
    ga_stat: [gaStat],
  },
  14009: result,
  14013: result,
  14014: { result: i8, role_list: [{ group: i8, name: text }], hero_stat: [heroStat], ga_stat: [gaStat] },
  14015: {
    name: text,
    fc: u32,
    halo_id: i32,
    hero_list: [{ pos: u8, base_id: i32, name: text, star: u8, lev: i16, career: u8, stage: u8, realm: u8 }],
  },
  14030: { res: i8, msg: text, record_id: i64 },
  14031: result,
  /** Attacker (`s_`) and target (`t_`) of a raid for guild boss points: what they have, and what it changed. */
  14048: {
    s_role_id: i64,
    s_name: text,
    s_lev: i16,
    s_looks: [look],
    s_point: i64,
    s_point_change: i64,
    t_role_id: i64,
    t_name: text,
    t_lev: i16,
    t_looks: [look],
    t_point: i64,
    t_point_change: i64,
  },
};
