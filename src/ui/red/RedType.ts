/**
 * The keys of the red-dot tree. Some are only beginnings: whoever registers a badge for each of many things appends its id.
 */
const keys = [
  // welfare hall
  'WelfareHall', 'WelfareHall_SignIn', 'WelfareHall_MonthCard', 'WelfareHall_GrowUpFund', 'WelfareHall_JiTianGift',
  'WelfareHall_XianGouGift',
  // recharge hall
  'RechargeHall', 'RechargeHall_DailyGift', 'RechargeHall_GrowUpGift', 'RechargeHall_Privilege', 'RechargeHall_GodVip',
  'RechargeHall_GodVip_SIGN_RED', 'RechargeHall_GodVip_GIFT0_RED',
  // recruitment
  'Recruit_RedType', 'Recruit_RedType_free', 'Hero_recruit_RedType', 'Hero_recruit_type_friend', 'Hero_recruit_friend_Red',
  'Hero_recruit_type_famous', 'Hero_recruit_type_realm', 'Hero_recruit_point_red', 'Hero_recruit_RedType_ten',
  'FaBao_recruit_RedType', 'FaBao_recruit_RedType_ten', 'FaBao_recruit_RedType_gift', 'SP_recruit_RedType',
  'SP_recruit_RedType_ten', 'SP_recruit_RedType_gift',
  // hero upgrade hub
  'TIANGONGLU_TOTAL', 'TIANGONGLU_HeroUpStar', 'TIANGONGLU_EquipCBRed',
  // main bottom tabs and the tabs below them
  'MainTab_ZZ', 'MainTab_MD', 'ZzTab_MagicWeaponMainUi', 'ZzTab_SpiritAnimalMainUi',
  // magic weapons
  'MagicWeaponMainUi_tab', 'getMagicWeaponBookUpStarColorTipsNum', 'getMagicWeaponBookUpStarTipsNum',
  'getMagicWeaponBookUpLevelTipsNum', 'getMagicWeaponResonanceColorTipsNum', 'getMagicWeaponResonanceTipsNum',
  // spirit animals
  'SpiritAnimalMainUi_tab', 'getSpiritAnimalUpStarRed', 'getSpiritAnimalUpStageRed', 'getSpiritAnimalBookStarRed',
  'getSpiritAnimalDeployRed', 'getSpiritAnimalHomeRed', 'SpiritAnimalZlRewardRed', 'SpiritAnimalHomeTermRed',
  'SpiritAnimalHomeLevelRed', 'SpiritAnimalHomeLevelUpRed', 'SpiritAnimalHomeTypeRed', 'SpiritAnimalHomeCheckRed',
  // tasks
  'main_task_type', 'task_view_task_index', 'task_view_achieve_index',
  // contests and dungeons
  'CityArena', 'CityArena_arena', 'CityArena_swordArena', 'CityArena_threeTeams', 'Kflol_Match',
  'BabelEntrace_runningMan', 'BabelEntrace_singCamp',
  // idle campaign
  'HangupUi_zzhlCon_red', 'HangupUi_other_red', 'HangupUi_gainHg_red', 'HangupUi_bossAward_red', 'HgRevenueUi_quick_red',
  'HangupUiRed', 'HangupHaoLiUIRed',
  // player teams
  'XianYuanHaoLiUIRed', 'XianYuanHasTeamHaoLiUIRed', 'XianYuanHaoLi_box_Red', 'XianYuanHaoLi_task_Red', 'XY_Sys_Red',
  'XY_Invite_No_Team_Red', 'XY_Apply_Red',
  // treasure hunt
  'TanMi_Red',
  // friends
  'friendIconRed', 'friendSQLBRed', 'friendHYRed',
  // game hub and sharing
  'WX_GAME_HUB_MAIN', 'WX_GAME_HUB', 'WX_SHARE',
  // devil-sea hall
  'DevilSeaHallUi', 'DevilSeaHallUi_treasure', 'DevilSeaHallUi_treasure_box', 'DevilSeaHallUi_treasure_reward',
  'DevilSeaHallUi_treasure_exchange', 'DevilSeaHallUi_fight', 'DevilSeaHallUi_zhanling', 'DevilSeaHallUi_zhanling_award',
  'DevilSeaHallUi_zhanling_task', 'DevilSeaHallUi_gift', 'DevilSeaHallUi_soul',
] as const;
type Key = (typeof keys)[number];

export const RedType = {
  ...Object.fromEntries(keys.map(key => [key, key])) as { [K in Key]: K },
  /** The only one whose text isn't its name. */
  MainTab_ZZ: 'MainTab_ZZ_',
} as const;
