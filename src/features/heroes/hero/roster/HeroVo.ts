import { g } from '../../../../core/g.ts';
import { Player_guild_shuchu_lev } from '../../../../core/role/attributes.ts';
import { int64 } from '../../../../net/int64.ts';
import type { HeroInfo } from '../../../../net/schema/heroes/hero.ts';
import type { Answer } from '../../../../net/schema/index.ts';

/** A hero as the server sends it; of other players it tells less. */
export type SentHero = Answer<12064>['hero_list'][number] & Partial<HeroInfo>;
export type Attributes = SentHero['attr_list'];

/** A hero as the game knows it: one of the player's own, or of somebody else. */
export interface HeroVo extends ReturnType<typeof heroVo> {
  /** 1: it stands in the line-up by which it was sorted last. */
  isTroops?: number;
}

/** What the skills of the player's guild do for a career. */
function guildLevel(career: number): Attributes[number] {
  return { key: Player_guild_shuchu_lev - 1 + career, value: g.GuildCtrl.m_curModel.getTotalLevByCareer(career) ?? 0 };
}

/** `more`: what the guild of another player adds. */
export function heroVo(
  { wake_lev, dragon_vein_status, attr_list, jade_list, magic_weapon_list, field_list = [], star_stage_list = [],
    pos_talent_list = [], ...hero }: SentHero,
  isOwn: boolean, more: Attributes,
) {
  const worn = <Piece>(pieces: Piece[]) => pieces.map(piece => ({ ...piece, hero_id: hero.id }));
  return {
    ...hero,
    wakeLev: wake_lev,
    isDgn: dragon_vein_status === 1,
    /** The player who looks at it. */
    role_id: g.RoleCtrl.getRoleInfo()?.rid ?? new int64(0, 0),
    attr_list: [...attr_list, ...isOwn ? [guildLevel(hero.career)] : more],
    eqm_list: worn(hero.eqm_list),
    weapon_list: worn(hero.weapon_list),
    jinnang_list: worn(hero.jinnang_list),
    seal_list: worn(hero.seal_list).map(seal => ({ ...seal, notMy: !isOwn })),
    ysList: worn(jade_list),
    horse_list: worn(hero.horse_list),
    magic_weapon_list: worn(magic_weapon_list).map(weapon => ({ ...weapon, id: weapon.base_id })),
    /** The kinds of line-up in which it stands. */
    field_list: field_list.map(({ type }) => type),
    /** The star stages that it has activated, each as 1. */
    starStageDic: Object.fromEntries(star_stage_list.map(({ stage_id }) => [stage_id, 1])),
    /** The talents of its god power, by position. */
    godPowerDic: Object.fromEntries(pos_talent_list.map(({ pos, talent_id }) => [pos, talent_id])),
  };
}
