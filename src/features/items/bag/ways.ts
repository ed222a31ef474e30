/** Where items can be had: by the value in the row of a way, the method of another feature that it calls. */
import { tell } from '../../../core/g.ts';
import { funcGroup } from '../../../core/lists/MainConst.ts';
import { marketTab, tabType as shop } from '../../../core/lists/ShopConst.ts';
import { openFeature, type Way, way } from '../../../core/view/openFeature.ts';

/** Tabs of the daily dungeons, of the hall at the devils' sea, and how heroes are recruited. */
const dungeon = { coin: 0, exp: 1, hero: 2, rune: 4, magicWeapon: 5 };
const devils = { treasure: 0, pass: 2, gift: 3, soul: 4 };
const recruit = { heroes: 0, spiritAnimals: 1, magicWeapons: 2, byPoints: 4 };

const shopWay = (tab: number) => way('ShopCtrl', 'openShopUi', tab);
const dungeonWay = (page: number) => way('DailyDungeonCtrl', 'openDDgn', page);
const devilsWay = (tab: number) => way('DevilSeaCtrl', 'openDevilSeaHall', tab);

const tasks = way('AcvCtrl', 'openAcvAct', 0);
const godAnimals = way('GACtrl', 'showUpUi');
const pointRecruiting = way('RecruitCtrl', 'showRecruitView', recruit.heroes, recruit.byPoints);

/** 25, 53 and 72 lead nowhere. */
export const itemWays: { readonly [value: number]: Way } = {
  1: shopWay(shop.Normal),
  2: shopWay(shop.Hero),
  3: shopWay(shop.Expedition),
  4: shopWay(shop.Arena),
  5: shopWay(shop.Guild),
  6: shopWay(shop.Treasure),
  7: shopWay(shop.Spirit),
  8: way('ShopCtrl', 'openMarketUi', marketTab.Weapon),
  9: shopWay(shop.Kit),
  10: way('GuildCtrl', 'openGuildDungeonUi'),
  11: way('GuildCtrl', 'openGuildActiveUi'),
  12: way('GuildCtrl', 'openGuildHelpUi', 0),
  13: way('GldWrCtrl', 'showMainUi'),
  14: way('GlobalCtrl', 'showErrorMsg', '暂未开放'),
  15: way('GuildCtrl', 'openGuildFeteUi'),
  16: way('MainCtrl', 'selectMainFunc', funcGroup.fight),
  17: dungeonWay(dungeon.coin),
  18: dungeonWay(dungeon.exp),
  19: dungeonWay(dungeon.hero),
  20: way('TravelCtrl', 'openTravelViewWithOut'),
  21: pointRecruiting,
  22: way('RecruitCtrl', 'showRecruitView'),
  23: way('TaxLyCtrl', 'openTaxLyUi'),
  24: way('DailyDungeonCtrl', 'opSCpCyUi', 0, true),
  26: way('ETCtrl', 'opLessUi'),
  27: way('ArenaCtrl', 'opAnUi'),
  28: tasks,
  29: dungeonWay(dungeon.magicWeapon),
  30: dungeonWay(dungeon.rune),
  31: way('WelfareCtrl', 'openWelfareUi'),
  32: way('RechargeCtrl', 'sRecharge'),
  33: way('VipCtrl', 'openVipUi'),
  34: way('BackpackCtrl', 'openBagSys'),
  35: tasks,
  36: way('HeroCtrl', 'openHeroResolveUi'),
  37: way('XunBCtrl', 'showTreasureView'),
  38: way('FriendCtrl', 'openFriendFunc'),
  39: way('MainCtrl', 'selectMainFunc', funcGroup.hero),
  // The inner part of the demons' land.
  40: way('XunBCtrl', 'showTreasureView', 1),
  41: way('GnrlCtrl', 'openMainUi', 1),
  42: way('WarlordsCtrl', 'openWarMainUi'),
  43: way('GldBsCtrl', 'openGldBsUi'),
  44: way('HeroFuseCtrl', 'openHFuUi'),
  45: way('CombCtrl', 'openCombUi'),
  46: way('ChatCtrl', 'openChatMainUi'),
  47: way('DesenoActivityCtrl', 'openCycleExchangeShopMainUi', 103),
  48: way('AdvCtrl', 'clkAdv'),
  49: way('PropitiousActivityCtrl', 'openPropitiousActivityShopMainUi'),
  51: way('WarlordsKfCtrl', 'openWarMainUi'),
  52: way('DailyDungeonCtrl', 'openFaMainUi'),
  54: godAnimals,
  56: godAnimals,
  57: way('SwingGiftCtrl', 'selectTab', 2),
  58: way('KfLolCtrl', 'openKfLolUi'),
  59: shopWay(shop.kfLol),
  61: way('GldWrCtrl', 'jumpKfMain'),
  62: way('SwdCtrl', 'opMain'),
  63: shopWay(shop.Swd),
  64: way('YsEctCtrl', 'opYsEct'),
  66: way('ActBsCtrl', 'opActBsUi'),
  // The tabs of the hall: what is on sale for a time, heroes by wishes, mounts.
  68: way('DesenoActivityCtrl', 'openDesenoActivityUi', 4),
  69: way('MzCtrl', 'opMzUi'),
  70: way('DzrCtrl', 'opDzrUi'),
  71: way('DesenoActivityCtrl', 'openDesenoActivityUi', 12),
  73: way('DesenoActivityCtrl', 'openDesenoActivityUi', 13),
  74: way('DiceCtrl', 'opDiceUi'),
  75: shopWay(shop.hrs),
  76: way('DgnCtrl', 'opMain'),
  77: way('DailyDungeonCtrl', 'opSCpCyUi', 0, false),
  79: way('SwingGiftCtrl', 'selectTab', 11),
  80: way('ElrCtrl', 'opMain'),
  // The page is the garden.
  81: way('SpiritAnimalCtrl', 'openSpiritAnimalMainUi', 3),
  // The tabs of the workshop: spirit animals and heroes are taken apart.
  82: way('TianGongLuCtrl', 'openUi', 6),
  83: way('WelfareCtrl', 'openLimitGift', 1),
  84: way('WelfareCtrl', 'openLimitGift', 2),
  85: shopWay(shop.Spirit),
  86: shopWay(shop.Exchange),
  87: way('RecruitCtrl', 'showRecruitView', recruit.magicWeapons),
  88: way('RecruitCtrl', 'showRecruitView', recruit.spiritAnimals),
  89: way('TianGongLuCtrl', 'openUi', 3),
  90: pointRecruiting,
  91: devilsWay(devils.treasure),
  92: devilsWay(devils.gift),
  93: devilsWay(devils.pass),
  94: devilsWay(devils.soul),
  10000: way('MzCtrl', 'opZhdjUi'),
};

// ---- festivals

/** Tabs in the halls where activities take place: recruit events, mid-autumn, great festivals. */
const recruits = (tab: number) => way('SwingGiftCtrl', 'selectTab', tab);
const autumn = (tab: number) => way('MidAutumnActivityCtrl', 'selectTab', tab);
const great = (tab: number) => way('PropitiousActivityCtrl', 'selectTab', tab);

/** An activity, and where it is: always there, or as the `entrance` of its record says. */
type Activity = readonly [id: number, place: Way | { readonly [entrance: number]: Way }];

/** When these are over, their shops stay open for some hours. */
const [luckyBeast, boss] = [2201, 4201];

/** By value: activities of which the first that the server lists counts. */
export const activityWays: { readonly [value: number]: readonly Activity[] } = {
  50: [[1101, recruits(2)], [1102, autumn(2)], [1103, { 1: recruits(25), 3: great(2) }]],
  55: [[2501, recruits(4)], [2502, autumn(4)], [2503, { 1: recruits(27), 3: great(4) }]],
  60: [[3101, { 1: recruits(12), 2: autumn(23) }]],
  65: [[3501, { 1: recruits(21), 2: autumn(14), 3: great(14) }]],
  67: [[3601, { 1: recruits(29), 2: autumn(15), 3: great(15) }]],
  78: [[4401, { 1: recruits(2), 2: autumn(2), 3: great(2) }]],
  // The tasks of festivals, what takes turns there, and treasures of old.
  10001: [[1902, autumn(1)], [1903, great(1)]],
  10002: [[luckyBeast, autumn(18)]],
  10003: [[boss, { 1: recruits(22), 2: autumn(24) }]],
  10004: [[2001, recruits(3)], [2002, autumn(3)], [2003, { 1: recruits(26), 3: great(3) }]],
};

/** Goes to the first activity that there is, if it's open; answers whether there is one. */
export function openActivity(activities: readonly Activity[]): boolean {
  const model = tell('DesenoActivityCtrl', 'getCurlModel');
  const present = activities.find(([id]) => model?.getActDat(id));
  if (!present) return false;
  const [id, place] = present;
  const { status, entrance } = model!.getActDat(id)!;
  const found = isWay(place) ? place : place[entrance];
  if (found && (status === 1 || id === luckyBeast || id === boss)) openFeature(...found);
  return true;
}

const isWay = (place: Activity[1]): place is Way => Array.isArray(place);
