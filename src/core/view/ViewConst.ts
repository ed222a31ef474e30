/** The names by which screens are opened, which class each name creates, and which screens cover everything. */

/** The class of each screen, by its constant; some were never drawn up, and opening them tells the log so. */
const classNames = {
  // the core
  viewLoadUi: 'ViewLoadUi', comAwardPreUi: 'CbAPreUi',
  // resources
  loadUi: 'LoadUi',
  // common components
  aletNormalUi: 'ComNormalAlertUi', specialGiftBuyUi: 'SpecialGiftBuyUi', equipTips: 'EquipTips', skillTips: 'SkillTips',
  talentTips: 'TalentTips', stringTips: 'StringTips', stringTipsList: 'StringTipsList', shenBingTips: 'ShenBingTips',
  silkTips: 'SilkTips', worldLevelTips: 'WorldLevelTips', sealTips: 'SealTips', ysTips: 'YsTips', hrsTips: 'HrsTips',
  changePowerUi: 'ChangePowerUi',
  // the way in
  loginBgUi: 'LoginBgUi', loginUi: 'LoginUi', ggSysUi: 'GgSysUi', selectServerUi: 'SelectServerUi',
  serverListUi: 'ServerListUi', updateUi: 'UpdateUi', disconnectUi: 'DisconnectUi', reconnectUi: 'ReconnectUi',
  WXGAMEHUB: 'WeixinGameHubTabUi',
  // battles
  fightSuccessUi: 'FightSuccessUi', fightFailUi: 'FightFailUi', fightCountUi: 'FightCountUi',
  exchangSuccessUi: 'FightExchangSuccessUi',
  // the idle campaign
  hangupUi: 'HangupUi', hgChapterUi: 'HgChapterUi', hgQuickUi: 'HgQuickUi', hgGainUi: 'HgGainUi',
  hgBossAwardUi: 'HgBossAwardUi', hgStageShowUi: 'HgStageShowUi', hgGainEftUi: 'HgGainEftUi', opGiftUi: 'OpGiftUi',
  hgRevenueUi: 'HgRevenueUi', hgRevenueInfoUi: 'HgRevenueInfoUi', hgRevenueJiaChengInfoUi: 'HgRevenueJiaChengInfoUi',
  hangupHaoLiUi: 'HangUpMain', hangupNextChapterUi: 'HangupNextChapterUi', hangupRecommend: 'HangupRecommend',
  chapterEffUi: 'ChapterEffUi',
  // city, guide, settings
  mainUpUi: 'MainUpUi', cityMainUi: 'CityMainUi', guideUi: 'GuideUi', guideNameUi: 'GuideNameUi',
  guideStoryUi: 'GuideStoryUi', guideRoleLevUi: 'GuideRoleLevUpUi', settingUi: 'SettingTabUi',
  systemSettingUi: 'SystemSettingUi', serviceUi: 'ServiceUi', serviceWelfareUi: 'ServiceWelfareUi',
  giftExchangeUi: 'GiftExchangeUi', commitBugUi: 'CommitBugUi', changNameUi: 'ChangeNameUi',
  headBorderTipsUi: 'HeadBorderTipsUi', roleInformUi: 'RoleInformUi', surveyUi: 'SurveyUi', scsmUi: 'ScsmUi',
  yybAwardUi: 'YYBAwardUi', sfGift: 'SFGiftUi', hbUi: 'HBUi',
  // heroes
  heroMainUi: 'HeroMainUi', heroSystemUi: 'HeroSystemUi', heroPromotionUi: 'HPUi', heroChoiceUi: 'HeroChoiceUi',
  heroChoiceEquipUi: 'HEqUi', heroResolveUi: 'HRlveUi', sealResolveUi: 'SeResUi', sealKSFJUi: 'SealKSFJUi',
  heroDestinyUi: 'HeroDestinyUi', heroResonanceUi: 'HeroResonanceUi', heroTjzrUi: 'HeroTjzrUi',
  heroActStarStageUi: 'HeroActStarStageUi', heroGodPowerSkillTipsUi: 'HeroGodPowerSkillTipsUi',
  heroGodPowerChangeUi: 'HeroGodPowerChangeUi', heroGodPowerOverviewUi: 'HeroGodPowerOverviewUi',
  resolveSystemUi: 'ResSysUi', heroResolveRewardUi: 'HRlveRUi', heroBuyGirdUi: 'HBuyGUi', heroAttributeResultUi: 'HAttRsUi',
  heroWakeRtUi: 'HWakeRtUi', heroAttrbuteShowUi: 'HAttSUi', heroHandBookMainUi: 'HHBMainUi', shenBingStrengthenUi: 'SBSTUi',
  shenBingCostAlertUi: 'SBCAUi', shenBingResolveUi: 'SBRUi', heroChoiceSilkUi: 'HCSUi', heroSilkInfoUi: 'HSIFUi', silkui: 'HeroSilkUi',
  heroSilkBookSystemUi: 'HSilkHBSysUi', heroPreviewUi: 'HPVUi', heroInstructionsUi: 'HInstrucUi',
  heroSealCultivateUi: 'HSCUi', heroSealDsUi: 'HeroSealDsUi', heroSealDsLevUpUi: 'HDsLvUpUi', heroSkinUi: 'HSkinUi',
  heroSkinShowUi: 'HSkinShowUi', heroComTfUi: 'HeroComTfUi', hYsQhUi: 'HYsQhUi', hrsTrn: 'HrsTrn', hrsStarSuc: 'HrsStarSuc',
  hrsBookUi: 'HrsBookUi', hrsReUi: 'HrsReUi', hResetUi: 'HResetUi', hMgJhUi: 'HMGJHUi', heroTJSJTips: 'HeroTJSJTips',
  heroTJAttrTip: 'HeroTJAttrTip', heroFuseUi: 'HFuUi', heroFuseChoiceUi: 'HFuChUi', heroTranSuccessUi: 'HTranTip',
  // the bag
  backpackSystemUi: 'BagSysUi', backpackNormalItemTips: 'BagNorTips', backpackNorGetWayTips: 'BagNorGetWayTips',
  backpackBatchUseUi: 'BagBUseUi', backpackSellGoodsUi: 'BagSGUi', backpackDebrisTipsUi: 'BagDbTipsUi',
  backpackDebrisCompoundUi: 'BagDbComUi', backpackGetAwardTipsUi: 'BagGAwTips', backpackSellSettingUi: 'BagSSUi',
  backpackSellAlertUi: 'BagAlertUi', backpackGiftSelectUi: 'BagGfSUi', backpackGiftSJUi: 'BagSJSUi', ysBkui: 'BagYsBkUi',
  sellSilk: 'BagSSilkUi', silkAlert: 'BagSSilkAUi', combSystemUi: 'CbSysUi', combEquipAutoUi: 'CbAuEqUi',
  combSilkChoiceUi: 'CbSilkCUi', cbYsSysUi: 'CbYsSysUi',
  // formations, arena, rankings
  embattleUi: 'EmbattleUi', embattleCollectUi: 'EmbattleCollectUi', embattleMatrixUi: 'EbMatrixUi',
  recommondBattleUi: 'RecommondBattleUi', embattleResonanceUi: 'EmbattleResonanceUi', rankUi: 'RankUi',
  rankListUi: 'RankListUi', rankRechargeListUi: 'RankRechargeListUi', rankListPopUi: 'RankListPop',
  rankListPopUi2: 'RankListPop2', rankRewardUi: 'RankRewardUi', rankRechargeRewardUi: 'RankRechargeRewardUi', anUi: 'AnUi',
  anAwrdUi: 'AnAwrdUi', anInfoUi: 'AnInfoUi', anSucUi: 'AnSucUi', anFailUi: 'AnFailUi', anRcrdUi: 'AnRcrdUi',
  anDesUi: 'AnDesUi', comEmbattleUi: 'ComEmbattleUi', rankRwUi: 'RankRwUi',
  // recruitment and shops
  shopUi: 'ShopTabUi', shopBatchBuyUi: 'ShopBatchBuyUi', shopExchangeTypeUi: 'ShopExchangeTypeUi', shopKfUi: 'ShopKfUi',
  marketUi: 'MarketUi', recruitMainUi: 'RecruitMainUi', recruitDesUi: 'RecruitDesUi', recruitPointUi: 'RecruitPointUi',
  recruitEffectUi: 'RecruitEffectUi', recruitTipsUi: 'RecruitGoldTips', recruitFaBaoCheckUi: 'RecruitFaBaoCheckUi',
  recruitFaBaoSelectUi: 'RecruitFaBaoSelectUi', recruitFaBaoGiftUi: 'RecruitFaBaoGiftUi',
  recruitSASelectAnimalUi: 'RecruitSpiritAnimalSelectUi', treasureUi: 'XunBUi', treasureProbabilityUi: 'XunbProUi',
  TmqcMainUiSkin: 'TmqcMainUi', TmqcCardReplaceUiSkin: 'TmqcCardReplaceUi', TmqcGiftBuyUiSkin: 'TmqcGiftBuyUi',
  TmqcHeroEffectUi: 'TmqcEffectUi',
  // recharge and welfare
  welfareUi: 'WelfareHallUi', signInAwardUi: 'SignInAwardUi', rechargeHallUi: 'RechargeHallUi',
  dailyRechargeUi: 'RechargeFirstUi', rechargeSuperUi: 'RechargeSuperUi', newFirstChargeUi: 'NewFirstChargeUi',
  dbGiftUi: 'DbGiftUi', cGUi: 'CGUi', vipUi: 'VipUi', jingJieCheckUi: 'JingJieCheckUi', godVipSignUi: 'GodVipSignUi',
  jingJieUpSuccessUi: 'JingJieUpSuccessUi', sevenLoginUi: 'SevenLoginUi', sevenLoginNewUi: 'SevLoginNewUi',
  fundsUi: 'FundsMianUi', fundsAwardUi: 'FundsAwardUi', newbieActivityUi: 'MxActUi', songliGitUi: 'SongliGifUi',
  oneGifUi: 'OneGifUi', rfmGifUi: 'RfmGifUi', limitDtUi: 'LimitDtUi', adInfo: 'AdInfoUi', backRwd: 'BackRwdUi',
  backDayRwd: 'BackDayRwdUi', bnqdUi: 'BnqdUi', themeGiftUi: 'ThemeGiftUi', dailyUpStar: 'DailyUpStarUi',
  xianYuanReturnUi: 'XianYuanReturnUi', superVipPopUi: 'SuperVipPopUi',
  // guilds
  guildMainUi: 'GuildMainUi', guildListUi: 'GuildListUi', guildCreateUi: 'GuildCreateUi', guildHallUi: 'GuildHallUi',
  guildManagerSettingUi: 'GuildManagerSettingUi', guildJoinSettingUi: 'GuildJoinSettingUi',
  guildChangeNoticeUi: 'GuildChangeNoticeUi', guildChangeNameUi: 'GuildChangeNameUi', guildActiveUi: 'GuildActiveUi',
  guildSkillUi: 'GuildSkillUi', guildSkillResetUi: 'GuildSkillResetUi', guildActiveAwardUi: 'GuildActiveAwardUi',
  guildFeteUi: 'GuildFeteUi', guildFeteAwardUi: 'GuildFateAwardUi', guildHelpSelect: 'GuildHelpSelectUi',
  guildHelpUi: 'GuildHelpUi', guildHelpAwardUi: 'GuildHelpAwardUi', guildApproveListUi: 'GuildAPpproveUi',
  guildInfoUi: 'GuildInfoUi', guildRecruitUi: 'GuildRecruitUi', guildDungeonUi: 'GuildDungeonUi',
  guildDungeonRankAwardUi: 'GuildDungeonRankAwardUi', guildMailUi: 'GdMailUi', gldWrUi: 'GldWrUi',
  gldWrCtInfo: 'GldWrCtInfo', gldWrFight: 'GldWrFight', gldWrRank: 'GldWrRank', gldWrAward: 'GldWrAward', gldBsUi: 'GldBsUi',
  gldBsScUi: 'GldBsScUi', gldBsRwrdUi: 'GldBsRwrdUi', gldBsRcrdUi: 'GldBsRcrdUi',
  // chat, friends, mail, teams
  emailUi: 'EmlUi', emailInfoUi: 'EmlInfoUi', friendSystemUi: 'FrSystemUi', frAddFriUi: 'FrAddFriUi',
  roleInfoUi: 'RoleInfoUi', chatMainUi: 'ChatMainUi', xianYuanAwardPreviewUi: 'XianYuanAwardPreviewUI',
  chatHBMain: 'ChatHBMainUi', chatHBInfo: 'ChatHBInfoUi', xianyuanCreateUi: 'XianYuanCreateUi',
  xianyuanInviteUi: 'XianYuanInviteUi', xianyuanApplyUi: 'XianYuanApplyUi', xianyuanLevelUi: 'XianYuanLevelUi',
  xianyuanChangeNameUi: 'XianYuanChangeNameUi', xianyuanListAlertUi: 'XianYuanListAlertUi',
  xianYuanHasTeamApplyUi: 'XianYuanHasTeamApplyUi',
  // adventure, maze, exploration
  adventureMainUi: 'AdvMainUi', adventureEnterUi: 'AdvEnterUi', adventureAnswerUi: 'AdvAnsrUi',
  adventureFightUi: 'AdvFightUi', adventureHeroMainUi: 'AdvHeroMainUi', adventureTarAwardUi: 'AdvAwardUi',
  adventureMyShopUi: 'AdvMyShopUi', adventureShopUi: 'AdvShopUi', adventureRankUi: 'AdvRankUi',
  adventureEventUi: 'AdvEventUi', adventureTalkUi: 'AdvTalkUi', adventureBoxUi: 'AdvBoxUi',
  adventureUseSpecialUi: 'AdvUseSpUi', adventureMorraUi: 'AdvMorraUi', adventureBatchBuyUi: 'AdvBchBuyUi',
  adventureShopBuyUi: 'AdvShopBuyUi', adventureResultUi: 'AdvRsltUi', adventureBuffUi: 'AdvBuffUi',
  adventureLotteryUi: 'AdvLtryUi', mazeZlUi: 'MaZlUi', mazeZlAdvUi: 'MaZlAdvUi', mzUi: 'MzUi', mzStFight: 'MzStFight',
  mzRmSel: 'MzRmSel', mzRmBag: 'MzRmBag', mzRmInfo: 'MzRmInfo', mzPub: 'MzPub', mzHp: 'MzHp', mzCstl: 'MzCstl',
  mzHBag: 'MzHBag', mzShop: 'MzShop', mzNext: 'MzNext', mzFinish: 'MzFinish', cngItem: 'CngItem', elrMain: 'ElrMain',
  elrRank: 'ElrRank', elrFight: 'ElrFight', elrAttr: 'ElrAttr', elrShop: 'ElrShop', elrShopBuy: 'ElrShopBuy',
  elrReset: 'ElrReset', elrFns: 'ElrFns',
  // dungeons and trials
  dailyDungeonSysUi: 'DailyCopyUi', dailyCopySDTips: 'DailyCopySDTips', dailyCopySDAllTips: 'DailyCopySDAllTips',
  eTMainUi: 'ETMainUi', eTBfUi: 'ETBfUi', eTHelpSys: 'ETHelpSys', eTDescUi: 'ETDescUi', eTFightUi: 'ETFightUi',
  epncUi: 'EpncUi', zhuZhenUi: 'ZhuZhenUi', faMainUi: 'FaMainUi', faSelectUi: 'FaSelectUi', faRankUi: 'FaRankUi',
  relicsAdvUi: 'RelicsAdvUi', runningManUi: 'RunningManUi', runningManUi2: 'RunningManUi',
  runningManChallengeUi: 'RunningManChallengeUi', runningManPassAwardUi: 'RunningManPassAwardUi',
  runningManChallengeVideoUi: 'RunningManChallengeVideoUi', sCampCopyUi: 'SCampCopyUi', sCampCyTipUi: 'SCampCyTip',
  babelEntraceUi: 'BabelEntraceUi', dgnUi: 'DgnUi', dgnDmt: 'DgnDmt', dgnRslt: 'DgnRslt', dgnSel: 'DgnSel',
  tianGongLuUi: 'TianGongLuUi', heroRelifePopUi: 'HeroRelifePopUi', heroAutoStarUi: 'HeroAutoStarUi',
  devilSeaHallUi: 'DevilSeaHallUi', devilSeaTreasureUi: 'DevilSeaTreasureUi', devilSeaFightUi: 'DevilSeaFightUi',
  devilSeaZhanlingUi: 'DevilSeaZhanlingUi', devilSeaGiftUi: 'DevilSeaGiftUi', devilSeaSoulUi: 'DevilSeaSoulUi',
  devilSeaRankUi: 'DevilSeaRankUi', devilSeaTreasureRewardPreviewUi: 'DevilSeaTreasureRewardPreviewUI',
  devilSeaTreasureExchangeUi: 'DevilSeaTreasureExchangeUi', devilSeaTrialUi: 'DevilSeaTrialUi',
  // contests with other servers
  crossFightUi: 'CFightUi', douXianTaiMainUi: 'DouXianTaiMainUi', warlordsMainUi: 'WarlTabUi',
  warlordsContestSelectUi: 'WarlCtSelUi', warlordsContestVedioUi: 'WarlCtVUi', warlordslatelyInfoUi: 'WarlLInfoUi',
  warlordsEndTipsUi: 'WarlETipsUi', warlordsStartTipsUi: 'WarlSTipsUi', warlMyJcUi: 'WarlMyJcUi',
  warKfMyJcUi: 'WarlMyJcUi_c', warlordsKfMainUi: 'WarlTabUi_c', warlordsKfContestSelectUi: 'WarlCtSelUi_c',
  warlordsKfContestVedioUi: 'WarlCtVUi_c', warlordsKflatelyInfoUi: 'WarlLInfoUi_c', warlordsKfEndTipsUi: 'WarlETipsUi_c',
  warlordsKfStartTipsUi: 'WarlSTipsUi_c', kfLolUi: 'KfLolUi', kfMatchingUi: 'KfMatUi', kfSeasonUi: 'KfSeaUi',
  kfLolSucceedUi: 'KfLSucUi', kfSeasonListUi: 'KfSeaLUi', kfLolZhanJiUi: 'KfLZJUi', kfRewardRankUi: 'KfRRankUi',
  kfCombatLogUi: 'KfCbatLUi', kfCombatVideoUi: 'KfCbatVUi', vdoMainUi: 'VdoMainUi', vdoChat: 'VdoChat',
  vdoRcrdUi: 'VdoRcrdUi', vdoClctUi: 'VdoClctUi', vdoRslt: 'VdoRslt', swdFight: 'SwdFight', swdInfo: 'SwdInfo',
  swdMain: 'SwdMain', swdRank: 'SwdRank', swdVdo: 'SwdVdo', dzrUi: 'DzrSysUi', dzrFsUi: 'DzrFsUi', dzrRUi: 'DzrRUi',
  dzrRank: 'DzrRank', dzrTzUi: 'DzrTzUi', dzrCbUi: 'DzrCbUi', dzrVdUi: 'DzrVdUi', dzrFrUi: 'DzrFrUi',
  // spirit animals and god animals
  gAUp: 'GAUp', gAHbookUi: 'GAHbookUi', gALsUi: 'GALsUi', gAMain: 'GAMain', gAResUi: 'GAResUi', gALtUi: 'GALtUi',
  gALtShop: 'GALtShop', gALtAwrdUi: 'GALtAwrdUi', gALtRslt: 'GALtRslt', gAAdtnUi: 'GAAdtnUi', gAResRewUi: 'GAResRewUi',
  gAStRslt: 'GAStRslt', gALsSysUi: 'GALsSysUi', gARslt: 'GARslt', gASkUi: 'GASkUi',
  spiritAnimalAttTips: 'SpiritAnimalAttTips', spiritAnimalInfoUi: 'SpiritAnimalInfoUi',
  spiritAnimalMainUi: 'SpiritAnimalMainUi', spiritAnimalSkillTips: 'SpiritAnimalSkillTips',
  spiritAnimalUpStarMainUi: 'SpiritAnimalUpStarMainUi', spiritAnimalActSuccessUi: 'SpiritAnimalActSuccessUi',
  spiritAnimalAttPreviewUi: 'SpiritAnimalAttPreviewUi', spiritAnimalBookUpLevelUi: 'SpiritAnimalBookUpLevelUi',
  spiritAnimalUpSuccessUi: 'SpiritAnimalUpSuccessUi', spiritAnimalAttTalentTips: 'SpiritAnimalAttTalentTips',
  spiritAnimalSkillTalentTips: 'SpiritAnimalSkillTalentTips', spiritAnimalUpStageSuccessUi: 'SpiritAnimalUpStageSuccessUi',
  spiritAnimalAwakeSuccessUi: 'SpiritAnimalAwakeSuccessUi', spiritAnimalDeployListUi: 'SpiritAnimalDeployListUi',
  spiritAnimalZlUi: 'SpiritAnimalZlUi', spiritAnimalHomeLevUi: 'SpiritAnimalHomeLevUi',
  spiritAnimalAdvZlUi: 'SpiritAnimalAdvZlUi', spiritAnimalHomeListUi: 'SpiritAnimalHomeListUi',
  spiritAnimalTypeInfoUi: 'SpiritAnimalTypeInfoUi', spiritAnimalHomeUpLevSucUi: 'SpiritAnimalHomeUpLevSucUi',
  // magic weapons, general office, travel
  travelUi: 'PostRewardMianUI', travelDispatchUi: 'PostRewardDispatchUi', travelPrivilegeUi: 'TravelPrivilegeUi',
  gnrlMain: 'GnrlMain', gnrlShop: 'GnrlShop', gnrlShopTip: 'GnrlShopTip', heroTips: 'HeroTips', gnrlPro: 'GnrlPro',
  magicWeaponUpSuccessUi: 'MagicWeaponUpSuccessUi', magicWeaponActSuccessUi: 'MagicWeaponActSuccessUi',
  magicWeaponUpStarUi: 'MagicWeaponUpStarUi', magicWeaponTips: 'MagicWeaponTips', magicWeaponRobUi: 'MagicWeaponRobUi',
  magicWeaponResonanceUi: 'MagicWeaponResonanceUi', magicWeaponResonanceTips: 'MagicWeaponResonanceTips',
  magicWeaponReplaceUi: 'MagicWeaponReplaceUi', magicWeaponChoiceUi: 'MagicWeaponChoiceUi',
  magicWeaponBookMainUi: 'MagicWeaponBookMainUi', magicWeaponAttTips: 'MagicWeaponAttTips',
  // tasks and battle passes
  taskPreviewUi: 'TaskPrv', achieveActUi: 'AcvActUi', achieveActTipsUi: 'AcvTips', zhanLingBuyLevUi: 'ZLBuyLvUi', zhanLingAdvanceUi: 'ZLAdvUi',
  seTgtUi: 'SeTgtUi', seTgtAPreUi: 'SeTgtAPreUi', taskMainUi: 'TaskMainUi', sevenTargetMainUi: 'SevenTargetMainUi', gzlUi: 'GzlUi', gzlActUi: 'GzlActUi',
  ysEctZlUi: 'YsEctZlUi', ysEctAdvUi: 'YsEctAdvUi',
  ysEctKcUi: 'YsEctKcUi', ysEctUi: 'YsEctUi', zhanLingUi: 'ZhanLingUi', zhanLingAdvUi: 'ZhanLingAdvZlUi',
  zhanLingAdv2Ui: 'ZhanLingAdvZl2Ui',
  // timed activities
  rankTaxesUi: 'RankTaxesViewUi', desenoActivityUi: 'DesenoActivityUi', newActivityMainUi: 'NewActivityMainUI',
  newCycleExchangeShopUi: 'NewCycleExchangeShopUi', cycleExchangeShopUi: 'CycleExchangeShopMainUi',
  cycleExchangeShopBatchBuyUi: 'CycleExchangeShopBatchBuyUi', rankQuickUi: 'RankQuickUi', rankTravelUi: 'RankTravelUi',
  rankFireUi: 'RankFireUi', rankMaoXianUi: 'RankMaoXianUi',
  godAnimalLottoShootUpAwardInfoUi: 'GodAnimalLottoShootUpAwardInfoUi', godAnimalLottoShootUpProbabilityUi: 'GodAnimalLottoShootUpProbabilityUi',
  xsFsn: 'XsFsn', pjSetsAwardUi: 'PjSetsAwardUi', pjSetsProUi: 'PjSetsProbabilityUi', pjSetsWishUi: 'PjSetsWishUi', chargerAwardUi: 'ChargerAwardUi', chargerProUi: 'ChargerProbabilityUi', tgysProbabilityUi: 'TgysProUi',
  tgysActWishUi: 'TgysActWishUi', tgysAwardUi: 'TgysAwardUi', sfResetUi: 'SFResetUi',
  // recruit events
  swingGiftMainUi: 'SwingGiftMainUi', swingGiftHeroRecruitAwardUi: 'SwingGiftHeroRecruitAwardUi',
  swingGiftHeroRecruitAwardInfoUi: 'SwingGiftHeroRecruitAwardInfoUi', swingGiftHeroProbabilityUi: 'SwingGiftHeroProbabilityUi',
  swingGiftEffectUi: 'SwingGiftEffectUi',
  swingGiftEffectNewUi: 'SwingGiftEffectNewUi', swingGiftHeroRecruitAwardNewUi: 'SwingGiftHeroRecruitAwardNewUi',
  swingGiftHeroRecruitAwardInfoNewUi: 'SwingGiftHeroRecruitAwardInfoNewUi',
  swingGiftHeroProbabilityNewUi: 'SwingGiftHeroProbabilityNewUi', xrscActUi: 'XrscActUi', ybShopBuyUi: 'YbShopBuy',
  sdgcSeUi: 'SdgcSeUi', sdgcRewUi: 'SdgcActRewUi', sdgcTipUi: 'SdgcActTipUi', sdgcSureUi: 'SdgcSeSureUi',
  sdgcBuyUi: 'SdgzBuyUi', hyBsShopUi: 'HyBossShopUi', hyBsShopBatchUi: 'HyBossShopBatchBuyUi',
  hyBsProgressUi: 'HyBossProgressUi', xjAwardUi: 'XjRecruitAwardUi', xjInfoUi: 'XjRecruitInfoUi', xjPropUi: 'XjProbUi',
  xjSelUi: 'XjHeroSeUi',
  // festivals
  taxesLevyUi: 'TaxLyUi', midAutumnActivityUi: 'MidAutumnActivityMainUi',
  midAutumnActivityAwardPreviewUi: 'MidAutumnActivityAwardPreviewUi',
  midAutumnKitRecruitAwardUi: 'MidAutumnKitRecruitAwardUi', midAutumnKitRecruitAwardInfoUi: 'MidAutumnKitRecruitAwardInfoUi', midAutumnKitRecruitProbabilityUi: 'MidAutumnKitRecruitProbabilityUi',
  midAutumnActivityShopBatchBuyUi: 'MidAutumnActivityShopBatchBuyUi',
  midAutumnActivityShopMainUi: 'MidAutumnActivityShopMainUi', propitiousActivityMainUi: 'PropitiousActivityMainUi',
  propitiousActivityLevelAwardUi: 'PropitiousActivityLevelAwardUi',
  propitiousActivityShopMain: 'PropitiousActivityShopMainUi', propitiousActivityLuckyBagUi: 'PropitiousActivityLuckyBagUi',
  propitiousActivityShopBatchBuyUi: 'PropitiousActivityShopBatchBuyUi',
  propitiousActivityRankAwardUi: 'PropitiousActivityRankAwardUi', actBsUi: 'ActBsUi', actBsBf: 'ActBsBf', actBsAw: 'ActBsAw',
  actBsRank: 'ActBsRank', diceUi: 'DiceTabUi', diceRwardUi: 'DRwardUi', dBuyUi: 'DBuyUi', voucherWheelUi: 'VoucherWheelUi',
  // developers' tools
  gmUi: 'GmUi', systemExample: 'SystemExample', hgModelTest: 'HgModelTest',
} as const;

/** Given names without a class: they open nothing. */
const empty = {
  eTRankUi: '', rankViewUi: '', quickActivityRankAwardUi: '', rankPropitious: '', warlordsAwardRankUi: '', dGOverUi: '',
} as const;

/** The names that differ from their constants. */
const texts = {
  sealKSFJUi: 'SealKSFJUi', anUi: 'arenaUi', anAwrdUi: 'arenaAwardUi', anInfoUi: 'arenaInfoUi', anSucUi: 'arenaFightSucUi',
  anFailUi: 'arenaFightFailUi', anRcrdUi: 'arenaRecordUi', anDesUi: 'arenaDesUi', cGUi: 'createGiftUi',
  limitDtUi: 'limitDiscountUi', xianYuanHasTeamApplyUi: 'XianYuanHasTeamApplyUi', gnrlMain: 'generalOfficeSystemUi',
  swingGiftHeroRecruitAwardNewUi: 'SwingGiftHeroRecruitAwardNewUi', gmUi: 'GmUi',
} as const;

type Constant = keyof typeof classNames | keyof typeof empty;
type Text<K> = K extends keyof typeof texts ? (typeof texts)[K] : K;

const textOf = (id: string): string => (texts as Record<string, string>)[id] ?? id;

/** The names: a screen is opened by `ViewConst.emailUi`, and never known by another text. */
export const ViewConst = Object.fromEntries(Object.keys({ ...classNames, ...empty }).map(id => [id, textOf(id)])) as {
  readonly [K in Constant]: Text<K>;
};

/** The class that a name creates. */
export const mapClass: ReadonlyMap<string, string> = new Map(
  Object.entries(classNames).map(([id, Class]) => [textOf(id), Class]),
);

/** Screens that hide all that lies below them, besides those with tabs. */
export const fullScreenViewName: ReadonlySet<string> = new Set([
  'WXGAMEHUB', 'fightSuccessUi', 'fightFailUi', 'hangupHaoLiUi', 'cityMainUi', 'settingUi', 'heroMainUi', 'heroSystemUi',
  'heroResolveUi', 'sealResolveUi', 'heroDestinyUi', 'heroTjzrUi', 'heroHandBookMainUi', 'heroFuseUi', 'backpackSystemUi',
  'combSystemUi', 'embattleUi', 'embattleCollectUi', 'rankUi', 'rankListUi', 'anUi', 'comEmbattleUi', 'shopUi', 'shopKfUi',
  'marketUi', 'recruitMainUi', 'recruitEffectUi', 'treasureUi', 'welfareUi', 'rechargeHallUi', 'vipUi', 'fundsUi',
  'guildMainUi', 'guildActiveUi', 'guildSkillUi', 'guildFeteUi', 'guildHelpUi', 'guildInfoUi', 'guildDungeonUi', 'gldWrUi',
  'gldBsUi', 'emailUi', 'friendSystemUi', 'adventureMainUi', 'mazeZlUi', 'mzUi', 'elrMain', 'dailyDungeonSysUi', 'eTMainUi',
  'epncUi', 'faMainUi', 'relicsAdvUi', 'runningManUi', 'runningManUi2', 'sCampCopyUi', 'babelEntraceUi', 'dgnUi',
  'tianGongLuUi', 'devilSeaHallUi', 'douXianTaiMainUi', 'warlordsMainUi', 'warlordsKfMainUi', 'kfLolUi', 'vdoMainUi',
  'swdMain', 'dzrUi', 'gAUp', 'gAMain', 'gALtUi', 'spiritAnimalMainUi', 'spiritAnimalZlUi', 'gnrlMain',
  'magicWeaponBookMainUi', 'taskMainUi', 'seTgtUi', 'gzlUi', 'ysEctZlUi', 'ysEctUi', 'zhanLingUi', 'desenoActivityUi',
  'newActivityMainUi', 'cycleExchangeShopUi', 'swingGiftMainUi', 'midAutumnActivityUi', 'midAutumnActivityShopMainUi',
  'propitiousActivityMainUi', 'propitiousActivityShopMain', 'actBsUi', 'diceUi', 'voucherWheelUi',
].map(textOf));
