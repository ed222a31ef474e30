/** Where the buttons of the city lead: by its number, the method of another feature that each calls. */
import { EActivityId, EActType, EFuncType } from '../../../core/lists/NCityConst.ts';
import { type Way, way } from '../../../core/view/openFeature.ts';

const swingGift = way('SwingGiftCtrl', 'showSwingGiftMainUi');
const sevenLogin = way('SevenLoginCtrl', 'openSevenLoginUi');
const battlePass = way('AcvCtrl', 'openAcvAct', 1);
const treasure = way('XunBCtrl', 'showTreasureView');
const themeGift = (id: number) => way('RechargeCtrl', 'openThemeGiftUi', id);

/** By `EActivityId`; three have buttons that lead nowhere. */
export const activityWays: { readonly [id: number]: Way } = {
  [EActivityId.rechargeGroup]: way('RechargeCtrl', 'sRecharge'),
  [EActivityId.welfareGroup]: way('WelfareCtrl', 'openWelfareUi'),
  [EActivityId.LimitedTimeActivities]: way('DesenoActivityCtrl', 'openDesenoActivityUi'),
  [EActivityId.sevenDays]: sevenLogin,
  [EActivityId.sevenDayTarget]: way('SeTgtCtrl', 'openSevenTargetUi'),
  [EActivityId.premiumFund]: way('FundsCtrl', 'openFundsMainView'),
  [EActivityId.luckyRoulette]: treasure,
  [EActivityId.dailyRecharge]: way('RechargeCtrl', 'showDailyRechargeView'),
  [EActivityId.firstCharge]: way('RechargeCtrl', 'showRechargeSuperView'),
  [EActivityId.guideWar]: way('GldWrCtrl', 'showMainUi'),
  [EActivityId.noobActivities]: way('MxActCtrl', 'openMxActUi'),
  [EActivityId.warlords]: way('WarlordsCtrl', 'openWarMainUi'),
  [EActivityId.autumnGift]: swingGift,
  [EActivityId.zhanling1]: battlePass,
  [EActivityId.zhanling2]: battlePass,
  [EActivityId.zhanling3]: battlePass,
  [EActivityId.zhongqiuActivity]: way('MidAutumnActivityCtrl', 'openMidAutumnActivityUi'),
  [EActivityId.propitiousActivity]: way('PropitiousActivityCtrl', 'openPropitiousActivityUi'),
  [EActivityId.propitiousMoney]: way('PropitiousActivityCtrl', 'openPropitiousActivityLuckyBagUi'),
  [EActivityId.singDrinking]: swingGift,
  [EActivityId.crossWarlords]: way('WarlordsKfCtrl', 'openWarMainUi'),
  [EActivityId.jingShop]: way('SwingGiftCtrl', 'openLimitDtUi'),
  [EActivityId.xrscAct]: way('SwingGiftCtrl', 'openXrscActUi'),
  [EActivityId.songliGif]: way('SongliGifCtrl', 'openSongliGifUi'),
  [EActivityId.sfGift]: way('CityCtrl', 'openSfGift'),
  [EActivityId.actBs]: way('ActBsCtrl', 'opActBsUi'),
  [EActivityId.eightDays]: sevenLogin,
  [EActivityId.oneGif]: way('SongliGifCtrl', 'opOneGifUi'),
  [EActivityId.rfmGif]: way('SongliGifCtrl', 'opRfmGifUi'),
  [EActivityId.xsFsn]: way('DesenoActivityCtrl', 'opXsFsn'),
  [EActivityId.dbGift]: way('RechargeCtrl', 'showDbgUi'),
  [EActivityId.qmbg]: way('ElrCtrl', 'opMain'),
  [EActivityId.backRwd]: way('BackRwdCtrl', 'opBackRwdUi'),
  [EActivityId.halfGift]: way('BnqdCtrl', 'showBnqdUi'),
  // 25 is the leaderboard of what was paid today.
  [EActivityId.rechargerank]: way('RankCtrl', 'showRankRechargeListUi', 25),
  [EActivityId.themeGift_1]: themeGift(EActivityId.themeGift_1),
  [EActivityId.themeGift_2]: themeGift(EActivityId.themeGift_2),
  [EActivityId.themeGift_3]: themeGift(EActivityId.themeGift_3),
  [EActivityId.themeGift_4]: themeGift(EActivityId.themeGift_4),
  [EActivityId.themeGift_5]: themeGift(EActivityId.themeGift_5),
  [EActivityId.themeGift_6]: themeGift(EActivityId.themeGift_6),
  [EActivityId.newAct]: way('DesenoActivityCtrl', 'openNewActivityMainUI', 0),
  [EActivityId.wxGameHub]: way('WeixinCtrl', 'openWeixinShareUi'),
  [EActivityId.tmqc1]: way('RecruitCtrl', 'opTmqcMainUi', 1),
  [EActivityId.tmqc2]: way('RecruitCtrl', 'opTmqcMainUi', 2),
  [EActivityId.voucherrebate]: way('RecruitCtrl', 'openXianYuanReturnUi'),
  [EActivityId.dailyUpStar]: way('DesenoActivityCtrl', 'openDailyUpStar'),
  [EActivityId.superVip]: way('RecruitCtrl', 'openSuperVipUi'),
  [EActivityId.voucherwheel]: way('DesenoActivityCtrl', 'openVoucherWheelUi', 5301),
  [EActivityId.newfirstCharge]: way('RechargeCtrl', 'showFirstChargeView'),
  [EActivityId.devilsea]: way('DevilSeaCtrl', 'openDevilSeaHall'),
  [EActivityId.addDesktop]: way('PlatformMgr', 'addDeskTop'),
};

/** By `EFuncType`: the buildings. */
export const funcWays: { readonly [funcType: number]: Way } = {
  [EFuncType.recruit]: way('RecruitCtrl', 'showRecruitView'),
  // The page is the garden.
  [EFuncType.spiritAnimal]: way('SpiritAnimalCtrl', 'openSpiritAnimalMainUi', 3),
  [EFuncType.arena]: way('ArenaCtrl', 'openArenaMainUi'),
  [EFuncType.shop]: way('ShopCtrl', 'openShopUi'),
  [EFuncType.guild]: way('GuildCtrl', 'openGuildMainFunc'),
  [EFuncType.combEquip]: way('TianGongLuCtrl', 'openUi'),
};

/** By `EActType`: the round buttons at the foot. */
export const actionWays: { readonly [actType: number]: Way } = {
  [EActType.friend]: way('FriendCtrl', 'openFriendFunc'),
  [EActType.email]: way('EmailCtrl', 'openElUi'),
  [EActType.rank]: way('RankCtrl', 'showRankMainView'),
  [EActType.bag]: way('BackpackCtrl', 'openBagSys'),
  [EActType.task]: way('AcvCtrl', 'openAcvAct', 0),
  // Nobody else serves customers here.
  [EActType.kefu]: way('GmCtrl', 'openConsole'),
  [EActType.chat]: way('ChatCtrl', 'openChatMainUi'),
  [EActType.xunbao]: treasure,
  [EActType.dgn]: way('DgnCtrl', 'opMain'),
  [EActType.godAnimal]: way('GACtrl', 'showUpUi'),
};

/** What the server reminds the player of, by its kind. */
export const reminderWays: { readonly [kind: number]: Way } = {
  // The private channel.
  1: way('ChatCtrl', 'openChatMainUi', 5),
  2: way('YsEctCtrl', 'opYsEct'),
  3: way('SwdCtrl', 'opMain'),
  4: way('ArenaCtrl', 'opAnUi'),
  5: way('DzrCtrl', 'opDzrUi'),
};
