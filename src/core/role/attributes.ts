/**
 * The numbers by which server and client know attributes: those below 0 are fields of the role, the others statistics of
 * heroes. These travel in maps by number, or in lists of key and value.
 */

// ---- the role's

export const
  Player_Exp = -1, Player_Coin = -2, Player_Gold = -3, Player_Level = -10, Player_Max_Exp = -11, Player_Fc = -21,
  Player_Hero_Energy = -26, Player_VipLv = -32, Player_GuildId = -36, Player_GuildName = -37, Player_GuildPos = -38,
  Player_Hero_Soul = -45, Player_Prestige = -46, Player_Exploit = -47, Player_Explore = -48, Player_Contribution = -49,
  Player_Hero_Exp = -50, Player_Travel = -51, PLAYER_VIP_EXP = -52, Player_Artifact_Soul = -53, Player_Strategy = -54,
  Player_jade = -55, Player_active = -56, recruid_point = -57, recruid_point_max = -58, PLAYER_MONEY = -59,
  EveryDay_CHARGE = -61, PLAYER_NAME = -66, PLAYER_RENAME_CNT = -69, PLAYER_PROVINCE = -70, PLAYER_CITY = -71,
  PLAYER_SECRET = -74, PLAYER_DEVOTE_SCORE = -75, PLAYER_WARE_SOUL = -76, PLAYER_KNIFE_STONE = -77, PLAYER_LOL_HONOUR = -78,
  PLAYER_WARLORDS_SCORE = -79, PLAYER_ANCIENT_IRON = -80, PLAYER_CLOTH = -81, PLAYER_SWD = -82, PLAYER_DZR = -83,
  PLAYER_HRS = -84, PLAYER_HRS_EXP = -85, PLAYER_SEAL_DESTINY = -86, PLAYER_PASS_NUM = -87, PLAYER_HELP_POINT = -88,
  PLAYER_MAGIC_WEAPON_SCORE = -89, PLAYER_NEW_JINGJIE = -90, YUAN_JING = -91, PLAYER_DEVILCRYSTAL = -92;

/** The field of the role's record that keeps an attribute. */
export const roleConst: Record<number, string> = {
  [Player_Exp]: 'exp', [Player_Coin]: 'coin', [Player_Gold]: 'gold', [Player_Level]: 'lev', [Player_Max_Exp]: 'exp_max',
  [Player_Fc]: 'fc', [Player_Hero_Energy]: 'energy', [Player_VipLv]: 'vip_lev', [Player_GuildId]: 'guild_id',
  [Player_GuildName]: 'guild_name', [Player_GuildPos]: 'guild_job', [Player_Hero_Soul]: 'hero_soul',
  [Player_Prestige]: 'prestige', [Player_Exploit]: 'exploit', [Player_Explore]: 'explore',
  [Player_Contribution]: 'contribution', [Player_Hero_Exp]: 'hero_exp', [Player_Travel]: 'travel', [PLAYER_VIP_EXP]: 'vip_exp',
  [Player_Artifact_Soul]: 'artifact_soul', [Player_Strategy]: 'strategy', [Player_jade]: 'jade', [Player_active]: 'active',
  [recruid_point]: 'call_score', [recruid_point_max]: 'call_score_max', [PLAYER_MONEY]: 'money',
  [EveryDay_CHARGE]: 'every_day_charge', [PLAYER_NAME]: 'name', [PLAYER_RENAME_CNT]: 'rename_cnt',
  [PLAYER_PROVINCE]: 'attr_role_province', [PLAYER_CITY]: 'attr_role_city', [PLAYER_SECRET]: 'attr_assets_secret',
  [PLAYER_DEVOTE_SCORE]: 'attr_assets_devote_score', [PLAYER_WARE_SOUL]: 'ware_soul', [PLAYER_KNIFE_STONE]: 'knife_stone',
  [PLAYER_LOL_HONOUR]: 'honour', [PLAYER_WARLORDS_SCORE]: 'zl_score', [PLAYER_ANCIENT_IRON]: 'ancient_iron',
  [PLAYER_CLOTH]: 'attr_assets_cloth', [PLAYER_SWD]: 'sword_door_score', [PLAYER_DZR]: 'reputation',
  [PLAYER_HRS]: 'horse_soul', [PLAYER_HRS_EXP]: 'horse_exp', [PLAYER_SEAL_DESTINY]: 'destiny',
  [PLAYER_PASS_NUM]: 'country_pass_sum', [PLAYER_HELP_POINT]: 'help_point', [PLAYER_MAGIC_WEAPON_SCORE]: 'magic_weapon_score',
  [PLAYER_NEW_JINGJIE]: 'realm_lv', [YUAN_JING]: 'crystal', [PLAYER_DEVILCRYSTAL]: 'devilcrystal',
};

// ---- heroes'

export const
  Player_speed = 10, Player_hp_max = 11, Player_hp = 12, Player_dmg = 13, Player_defence = 14, Player_critrate = 17,
  Player_critdmg = 18, Player_tenacity = 19, Player_hitrate = 20, Player_evasion = 21, Player_dmg_enhance = 22,
  Player_dmg_reduce = 23, Player_fc = 24, Player_phy_def_per = 27, Player_spell_def_per = 28, Player_phy_def = 29,
  Player_spell_def = 30, Player_anti_stun = 31, Player_anti_recover = 32, Player_anti_jump = 33, Player_anti_posion = 35,
  Player_defy_defence = 38, Player_dmg_add = 39, Player_defy_tenacity_critrate = 42, Player_speed_per = 50,
  Player_hp_max_per = 51, Player_hp_per = 52, Player_dmg_per = 53, Player_defence_per = 54, Player_critrate_per = 57,
  Player_critdmg_per = 58, Player_tenacity_per = 59, Player_hitrate_per = 60, Player_evasion_per = 61,
  Player_crit_enhance = 62, Player_crit_reduce = 63, Player_anti_stun_per = 64, Player_anti_recover_per = 65,
  Player_anti_jump_per = 66, Player_anti_posion_per = 67, Player_ratio_npc_exp = 68, Player_ratio_gain_exp = 69,
  Player_critdmg_reduce = 70, Player_dmg_redunce_fixed = 71, Player_defence_redunce_fixed = 72,
  Player_critrate_redunce_fixed = 73, Player_tenacity_redunce_fixed = 74, Player_hitrate_redunce_fixed = 75,
  Player_evasion_redunce_fixed = 76, Player_crit_pro_per = 77, Player_again_crit_per = 78, Player_evasion_pro_per = 79,
  Player_hit_pro_per = 80, Player_block_pro_per = 81, Player_hitrate_pro_per = 82, Player_base_anger = 83,
  Player_cure_pro_per = 84, Player_dosis_curativa_per = 85, Player_pvp_dmg_enhance = 86, Player_pvp_dmg_reduce = 87,
  Player_fight_hp_max_per = 88, Player_fight_dmg_per = 89, Player_fight_crit_pro_per = 90, Player_fight_again_crit_per = 91,
  Player_fight_critdmg = 92, Player_fight_critdmg_reduce = 93, Player_fight_hitrate_pro_per = 94,
  Player_fight_evasion_pro_per = 95, Player_fight_dmg_enhance = 96, Player_fight_dmg_reduce = 97, Player_skill_hurt_per = 98,
  Player_skill_cure_per = 99, Player_general_hurt_per = 100, Player_skill_burn_hurt_per = 101,
  Player_general_burn_hurt_per = 102, Player_skill_burn_crit_per = 103, Player_general_burn_crit_per = 104,
  Player_fight_defence_per = 105, Player_burn_hurt_reduce = 106, Player_hp_max_level_add = 107, Player_dmg_level_add = 108,
  Player_defence_level_add = 109, Player_attack_burn_crit_per = 110, Player_dmg_abs = 111, Player_hp_max_abs = 112,
  Player_phy_def_abs = 113, Player_spell_def_abs = 114, Player_injury_reduce = 115, Player_hurt_by_realm_wei_add = 116,
  Player_hurt_by_realm_shu_add = 117, Player_hurt_by_realm_wu_add = 118, Player_hurt_by_realm_qun_add = 119,
  Player_realm_wei_dmg_reduce = 120, Player_realm_shu_dmg_reduce = 121, Player_realm_qun_dmg_reduce = 122,
  Player_realm_wu_dmg_reduce = 123, Player_ga_rehp_resist = 124, Player_injury_enhance = 125,
  Player_wei_fight_dmg_enhance = 126, Player_shu_fight_dmg_enhance = 127, Player_shu_fight_dmg_reduce = 128,
  Player_qun_fight_dmg_enhance = 129, Player_ga_light_resist = 130, Player_cure_per = 131;

/** Levels of guild skills, by career. */
export const
  Player_guild_shuchu_lev = 1000001, Player_guild_kongzhi_lev = 1000002, Player_guild_roudun_lev = 1000003,
  Player_guild_fuzhu_lev = 1000004;
export const ADDITION_ATTR_LIST = [
  Player_guild_shuchu_lev, Player_guild_kongzhi_lev, Player_guild_roudun_lev, Player_guild_fuzhu_lev,
];
export const ADDITION_ATTR_NAME_LIST = ['输出', '控制', '肉盾', '辅助'].map(career => `宗门技能等级-${career}`);

/** Rows of the preview of a hero's growth: the cap of its level, and its stars. */
export const c_hero_deng_ji_shang_xian = 2000001, c_hero_star = 2000002;
/** What the spirit animals add to all heroes. */
export const c_spispirit_animal_all_rate = 2000003;

/** Every statistic of heroes, ascending. */
export const COMMON_ALL_ATT_ID_ARR = [[10, 14], [17, 24], [27, 33], [35, 35], [38, 39], [42, 42], [50, 54], [57, 131]]
  .flatMap(([first, last]) => Array.from({ length: last - first + 1 }, (_, i) => first + i));

/** What rates count as the whole. */
export const ATT_BASE_RATIO = 10000;

/** Those whose values are rates. */
export const THOUSAND_ATTR_LIST = [
  77, 78, 18, 70, 82, 79, 22, 23, 84, 85, 86, 87, 53, 51, 27, 28, 54, c_spispirit_animal_all_rate,
];

/** The usual order: health, attack, physical defence, spell defence. */
export const ATTR_POS_INDEX = [11, 13, 29, 30];
/** Attack, health, evasion, resistance to critical hits. */
export const SGC0 = [13, 11, 79, 78];
/** What the screen of a hero's attributes shows first, and among the special ones. */
export const BASE_ATTR_LIST = [13, 53, 11, 51, 29, 27, 30, 28];
export const SPECIAL_ATTR_LIST = [77, 78, 18, 70, 82, 79, 22, 23, 84, 85, 86, 87];
/** What magic weapons add up. */
export const magicWeaponAllAttrNameArr = [11, 13, 29, 30, 51, 22, 53, 23];

const names: Record<number, string> = {
  11: '生命', 13: '攻击', 18: '暴伤加成', 22: '伤害加成', 23: '伤害减免', 27: '物防加成', 28: '法防加成', 29: '物防', 30: '法防', 51: '生命加成', 53: '攻击加成',
  54: '防御加成', 70: '暴伤减免', 77: '暴击几率', 78: '抗暴几率', 79: '闪避几率', 80: '会心几率', 81: '格挡几率', 82: '命中几率', 84: '治疗几率', 85: '被治疗量',
  86: 'PVP增伤', 87: 'PVP减伤', 125: '终伤加成',
  [c_spispirit_animal_all_rate]: '灵兽全体加成',
};

export function GETATTRNAME(id: number): string {
  return names[id] ?? `${id}`;
}

/** Whether its values are rates. */
export function ISSPECIALPROPETRY(id: number): boolean {
  return THOUSAND_ATTR_LIST.includes(id);
}

const icons: Record<number, number> = { 11: 11, 51: 11, 13: 13, 53: 13, 29: 29, 30: 30 };

export function GETATTRTYPEICONIMG(id: number): string {
  return icons[id] ? `sys_attr_icon_${icons[id]}` : '';
}
