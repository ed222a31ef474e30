/** Where the buttons of the city lead: by its number, the method of another feature that each calls. */
import { EActivityId, EActType, EFuncType } from '../core/lists/NCityConst.ts';
import type { Way } from '../core/view/openFeature.ts';

const swingGift: Way = ['SwingGiftCtrl', 'showSwingGiftMainUi'];
const sevenLogin: Way = ['SevenLoginCtrl', 'openSevenLoginUi'];
const battlePass: Way = ['AcvCtrl', 'openAcvAct', 1];
const treasure: Way = ['XunBCtrl', 'showTreasureView'];
const themeGift = (id: number): Way => ['RechargeCtrl', 'openThemeGiftUi', id];

/** By `EActivityId`; three have buttons that lead nowhere. */
export const activityWays: { readonly [id: number]: Way } = {
  [EActivityId.rechargeGroup]: ['RechargeCtrl', 'sRecharge'],
  [EActivityId.welfareGroup]: ['WelfareCtrl', 'openWelfareUi'],
  [EActivityId.LimitedTimeActivities]: ['DesenoActivityCtrl', 'openDesenoActivityUi'],
  [EActivityId.sevenDays]: sevenLogin,
  [EActivityId.sevenDayTarget]: ['SeTgtCtrl', 'openSevenTargetUi'],
  [EActivityId.premiumFund]: ['FundsCtrl', 'openFundsMainView'],
  [EActivityId.luckyRoulette]: treasure,
  [EActivityId.dailyRecharge]: ['RechargeCtrl', 'showDailyRechargeView'],
  [EActivityId.firstCharge]: ['RechargeCtrl', 'showRechargeSuperView'],
  [EActivityId.guideWar]: ['GldWrCtrl', 'showMainUi'],
  [EActivityId.noobActivities]: ['MxActCtrl', 'openMxActUi'],
  [EActivityId.warlords]: ['WarlordsCtrl', 'openWarMainUi'],
  [EActivityId.autumnGift]: swingGift,
  [EActivityId.zhanling1]: battlePass,
  [EActivityId.zhanling2]: battlePass,
  [EActivityId.zhanling3]: battlePass,
  [EActivityId.zhongqiuActivity]: ['MidAutumnActivityCtrl', 'openMidAutumnActivityUi'],
  [EActivityId.propitiousActivity]: ['PropitiousActivityCtrl', 'openPropitiousActivityUi'],
  [EActivityId.propitiousMoney]: ['PropitiousActivityCtrl', 'openPropitiousActivityLuckyBagUi'],
  [EActivityId.singDrinking]: swingGift,
  [EActivityId.crossWarlords]: ['WarlordsKfCtrl', 'openWarMainUi'],
  [EActivityId.jingShop]: ['SwingGiftCtrl', 'openLimitDtUi'],
  [EActivityId.xrscAct]: ['SwingGiftCtrl', 'openXrscActUi'],
  [EActivityId.songliGif]: ['SongliGifCtrl', 'openSongliGifUi'],
  [EActivityId.sfGift]: ['CityCtrl', 'openSfGift'],
  [EActivityId.actBs]: ['ActBsCtrl', 'opActBsUi'],
  [EActivityId.eightDays]: sevenLogin,
  [EActivityId.oneGif]: ['SongliGifCtrl', 'opOneGifUi'],
  [EActivityId.rfmGif]: ['SongliGifCtrl', 'opRfmGifUi'],
  [EActivityId.xsFsn]: ['DesenoActivityCtrl', 'opXsFsn'],
  [EActivityId.dbGift]: ['RechargeCtrl', 'showDbgUi'],
  [EActivityId.qmbg]: ['ElrCtrl', 'opMain'],
  [EActivityId.backRwd]: ['BackRwdCtrl', 'opBackRwdUi'],
  [EActivityId.halfGift]: ['BnqdCtrl', 'showBnqdUi'],
  // 25 is the leaderboard of what was paid today.
  [EActivityId.rechargerank]: ['RankCtrl', 'showRankRechargeListUi', 25],
  [EActivityId.themeGift_1]: themeGift(EActivityId.themeGift_1),
  [EActivityId.themeGift_2]: themeGift(EActivityId.themeGift_2),
  [EActivityId.themeGift_3]: themeGift(EActivityId.themeGift_3),
  [EActivityId.themeGift_4]: themeGift(EActivityId.themeGift_4),
  [EActivityId.themeGift_5]: themeGift(EActivityId.themeGift_5),
  [EActivityId.themeGift_6]: themeGift(EActivityId.themeGift_6),
  [EActivityId.newAct]: ['DesenoActivityCtrl', 'openNewActivityMainUI', 0],
  [EActivityId.wxGameHub]: ['WeixinCtrl', 'openWeixinShareUi'],
  [EActivityId.tmqc1]: ['RecruitCtrl', 'opTmqcMainUi', 1],
  [EActivityId.tmqc2]: ['RecruitCtrl', 'opTmqcMainUi', 2],
  [EActivityId.voucherrebate]: ['RecruitCtrl', 'openXianYuanReturnUi'],
  [EActivityId.dailyUpStar]: ['DesenoActivityCtrl', 'openDailyUpStar'],
  [EActivityId.superVip]: ['RecruitCtrl', 'openSuperVipUi'],
  [EActivityId.voucherwheel]: ['DesenoActivityCtrl', 'openVoucherWheelUi', 5301],
  [EActivityId.newfirstCharge]: ['RechargeCtrl', 'showFirstChargeView'],
  [EActivityId.devilsea]: ['DevilSeaCtrl', 'openDevilSeaHall'],
  [EActivityId.addDesktop]: ['PlatformMgr', 'addDeskTop'],
};

/** By `EFuncType`: the buildings. */
export const funcWays: { readonly [funcType: number]: Way } = {
  [EFuncType.recruit]: ['RecruitCtrl', 'showRecruitView'],
  // The page is the garden.
  [EFuncType.spiritAnimal]: ['SpiritAnimalCtrl', 'openSpiritAnimalMainUi', 3],
  [EFuncType.arena]: ['ArenaCtrl', 'openArenaMainUi'],
  [EFuncType.shop]: ['ShopCtrl', 'openShopUi'],
  [EFuncType.guild]: ['GuildCtrl', 'openGuildMainFunc'],
  [EFuncType.combEquip]: ['TianGongLuCtrl', 'openUi'],
};

/** By `EActType`: the round buttons at the foot. */
export const actionWays: { readonly [actType: number]: Way } = {
  [EActType.friend]: ['FriendCtrl', 'openFriendFunc'],
  [EActType.email]: ['EmailCtrl', 'openElUi'],
  [EActType.rank]: ['RankCtrl', 'showRankMainView'],
  [EActType.bag]: ['BackpackCtrl', 'openBagSys'],
  [EActType.task]: ['AcvCtrl', 'openAcvAct', 0],
  [EActType.chat]: ['ChatCtrl', 'openChatMainUi'],
  [EActType.xunbao]: treasure,
};

/** What the server reminds the player of, by its kind. */
export const reminderWays: { readonly [kind: number]: Way } = {
  // The private channel.
  1: ['ChatCtrl', 'openChatMainUi', 5],
  2: ['YsEctCtrl', 'opYsEct'],
  3: ['SwdCtrl', 'opMain'],
  4: ['ArenaCtrl', 'opAnUi'],
  5: ['DzrCtrl', 'opDzrUi'],
};
