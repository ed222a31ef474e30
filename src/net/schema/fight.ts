/** Battles: reports, line-ups, assistants, duels, the hall of recorded battles. */
import { i16, i32, i64, i8, type RecordOf, text, u32, u8 } from './kinds.ts';
import { attribute, changedEffect, look, place, result, wornItem, wornWeapon } from './shapes.ts';

/**
 * Describes, as plain data, the fields of the battle messages that the client sends and receives.
 * `requests` and `answers` at the end are keyed by message number, and a number found in both
 * pairs a request with its reply. The constants before them are building blocks, nested from the
 * inside out: a hero sits in a role, a single play in an action, an action in a round, and 14002
 * gathers roles and rounds into one battle report. A one-element array stands for a list of that
 * element. Each block must be declared before the one that uses it, since a `const` cannot be read
 * before its initialiser has run.
 */
const fightHeroListVo = {
  id: i32,
  base_id: i32,
  star: u8,
  skin_id: i8,
  pos: u8,
  name: text,
  wake_lev: u8,
  lev: i16,
  stage: u8,
  anger: i32,
  hp: i64,
  hp_max: i64,
  realm: u8,
  sworn: i8,
};
/**
 * Derived from the constant, so a field added or retyped there changes this type too; the same
 * holds for the other `RecordOf` types below.
 */
export type FightHeroListVo = RecordOf<typeof fightHeroListVo>;

const fightRoleListVo = {
  id: i64,
  name: text,
  zone_id: i32,
  sex: i8,
  halo_id: i32,
  fc: u32,
  group: i8,
  hero_list: [fightHeroListVo],
  ga_list: [{ id: i32, base_id: i32 }],
  looks: [look],
};
export type FightRoleListVo = RecordOf<typeof fightRoleListVo>;

/**
 * An entry has room for one target, so a skill that hits three units needs three entries. Changes
 * to the acting unit and to the target travel in separate lists.
 */
const fightSkillPlayListVo = {
  order: i32,
  sub_order: i32,
  sub_order_id: i32,
  skill_id: i32,
  action_type: i8,
  self_group: i8,
  self_id: i32,
  self_type: i8,
  self_change_effs: [changedEffect],
  target_group: i8,
  target_id: i32,
  target_change_effs: [changedEffect],
};
export type FightSkillPlayListVo = RecordOf<typeof fightSkillPlayListVo>;

const fightSkillActionListVo = { order: i32, skill_play_list: [fightSkillPlayListVo] };
export type FightSkillActionListVo = RecordOf<typeof fightSkillActionListVo>;

/**
 * Unlike a skill play, this has a change list for the target alone; the caster is named only by
 * group and id.
 */
const fightBuffPlayListVo = {
  order: i32,
  sub_order: i32,
  sub_order_id: i32,
  auto_id: i32,
  buff_id: i32,
  action_type: i8,
  caster_group: i8,
  caster_id: i32,
  target_group: i8,
  target_id: i32,
  target_change_effs: [changedEffect],
};
export type FightBuffPlayListVo = RecordOf<typeof fightBuffPlayListVo>;

const fightBuffActionListVo = { order: i32, buff_play_list: [fightBuffPlayListVo] };
export type FightBuffActionListVo = RecordOf<typeof fightBuffActionListVo>;

/**
 * Skill and buff actions arrive in two separate lists, so position in a list says nothing about
 * how the two kinds interleave; `order` is the field they have in common.
 */
const fightRoundListVo = {
  round: i32,
  skill_action_list: [fightSkillActionListVo],
  buff_action_list: [fightBuffActionListVo],
};
export type FightRoundListVo = RecordOf<typeof fightRoundListVo>;

/**
 * Shared by the full report 14002 and the shorter 14014, so an edit here alters both. Rows carry
 * `base_id` and `group` but not the `id` found in a role's `hero_list`.
 */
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

/**
 * In 14014, `group` is the only field that links such a row to an entry of `role_list`.
 */
const gaStat = { base_id: i32, group: i8, total_dmg: u32, total_be_hurt: u32, total_heal: u32 };

/**
 * Used by all four lists of 14020. The `assist_list` of 14012 is spelled out separately, with worn
 * items but no owner fields, so a change here does not reach it.
 */
const assistHero = {
  id: i32,
  base_id: i32,
  realm: u8,
  career: u8,
  name: text,
  lev: i16,
  stage: u8,
  star: u8,
  fc: u32,
  skin_id: i8,
  wake_lev: u8,
  dragon_vein_status: u8,
  role_id: i64,
  role_name: text,
  return_end_time: i32,
};

/**
 * An empty object is a request without fields. 14011, 14045 and 14047 have no entry under the same
 * number in `answers`. 14030 sends as `id` what its reply calls `record_id`.
 */
export const requests = {
  14009: { record_id: i64 },
  14010: { type: u8, sign: u8, list: [place] },
  14011: {},
  14012: { type: u8, sign: u8 },
  14013: { record_id: i64 },
  14015: { unit_id: i32, type: i32 },
  14020: { type: u8 },
  14021: { type: u8, hero_id: i32 },
  14022: { type: u8, role_id: i64 },
  14023: { type: u8, role_id: i64 },
  14024: { id: i32 },
  14030: { id: i64 },
  14031: { id: i32 },
  14040: { id: i16 },
  14041: { id: i16, record_id: i64 },
  14042: { id: i16, type: i8, record_id: i64 },
  14043: { id: i16, record_id: i64 },
  14044: { id: i16, record_id: i64 },
  14045: { record_id: i64 },
  14046: {},
  14047: { record_id: i64, type: u8 },
};

/**
 * 14002, 14014 and 14048 have no request of the same number. Replies that carry nothing of their
 * own use the shared `result`; others spell out `res` and `msg` and add fields, often ones from
 * the request, as 14041 does with `id` and `record_id` before `new_like_num`.
 */
export const answers = {
  14002: {
    type: i32,
    scene_id: i32,
    max_round: i32,
    record_type: i8,
    result: i8,
    is_skip: i8,
    role_list: [fightRoleListVo],
    round_list: [fightRoundListVo],
    hero_stat: [heroStat],
    ga_stat: [gaStat],
  },
  14009: result,
  14010: result,
  14012: {
    res: i8,
    msg: text,
    type: u8,
    sign: u8,
    pos_list: [place],
    assist_list: [{
      pos: i8,
      id: i32,
      base_id: i32,
      realm: u8,
      career: u8,
      name: text,
      lev: i16,
      stage: u8,
      star: u8,
      fc: u32,
      attr_list: [attribute],
      eqm_list: [wornItem],
      weapon_list: [wornItem],
      jinnang_list: [wornItem],
      seal_list: [wornItem],
      skin_id: i8,
      wake_lev: u8,
      jade_list: [wornItem],
      horse_list: [wornItem],
      dragon_vein_status: u8,
      magic_weapon_list: [wornWeapon],
    }],
    hp_list: [{ rid: i64, id: i32, hp: u32 }],
  },
  14013: result,
  14014: { result: i8, role_list: [{ group: i8, name: text }], hero_stat: [heroStat], ga_stat: [gaStat] },
  14015: {
    name: text,
    fc: u32,
    halo_id: i32,
    hero_list: [{ pos: u8, base_id: i32, name: text, star: u8, lev: i16, career: u8, stage: u8, realm: u8 }],
  },
  14020: {
    res: i8,
    msg: text,
    type: u8,
    select_list: [assistHero],
    friend_list: [assistHero],
    public_list: [assistHero],
    use_list: [assistHero],
  },
  14021: { res: i8, msg: text, type: u8 },
  14022: { res: i8, msg: text, type: u8, role_id: i64 },
  14023: { res: i8, msg: text, type: u8, role_id: i64 },
  14024: result,
  14030: { res: i8, msg: text, record_id: i64 },
  14031: result,
  14040: {
    res: i8,
    msg: text,
    id: i16,
    record_list: [{
      record_id: i64,
      type: i8,
      combat_type: i8,
      time: i32,
      round_now: i32,
      max_round: i32,
      result: i8,
      play_num: i32,
      share_num: i32,
      like_num: i32,
      had_liked: i8,
      had_stored: i8,
      fighter_list: [{
        role_id_1: i64,
        name_1: text,
        zone_id_1: i32,
        lev_1: i16,
        fc_1: u32,
        rank_1: i32,
        dan: u8,
        hero_list_1: [{ pos: u8, base_id: i32, lev: i16, star: u8, wake_lev: u8 }],
        ga_list_1: [{ pos: u8, base_id: i32 }],
      }],
    }],
  },
  14041: { res: i8, msg: text, id: i16, record_id: i64, new_like_num: i32 },
  14042: { res: i8, msg: text, id: i16, type: i8, record_id: i64 },
  14043: { res: i8, msg: text, id: i16, record_id: i64, share_num: i32 },
  14044: { res: i8, msg: text, id: i16, record_id: i64, play_num: i32 },
  14046: { res: i8, msg: text, like_num: i32 },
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
