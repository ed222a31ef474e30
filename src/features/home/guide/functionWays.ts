/** Where the functions lead that a new level opens, by their ids in `exp_data`: one that leads nowhere yet isn't celebrated. */
import { funcGroup } from '../../../core/lists/MainConst.ts';
import { type Way, way } from '../../../core/view/openFeature.ts';

export const functionWays: Readonly<Record<number, Way | undefined>> = {
  50: way('HeroCtrl', 'openSkinUi', 0),
  95: way('TaxLyCtrl', 'openTaxLyUi'),
  115: way('SpiritAnimalCtrl', 'openSpiritAnimalMainUi'),
  130: way('XunBCtrl', 'showTreasureView'),
  140: way('TravelCtrl', 'openTravelViewWithOut'),
  170: way('VipCtrl', 'openVipUi'),
  180: way('HangupCtrl', 'openBossAwardView'),
  190: way('HangupCtrl', 'openQuickView'),
  200: way('MainCtrl', 'selectMainFunc', funcGroup.hero),
  // Small teams have a page among the friends.
  230: way('FriendCtrl', 'openFriendFunc'),
  260: way('HeroFuseCtrl', 'openHFuUi'),
  1000: way('TianGongLuCtrl', 'openUi'),
  // Heroes are resolved on a page of the workshop.
  1020: way('TianGongLuCtrl', 'openUi', 3),
  2010: way('HeroCtrl', 'openMagicWeaponBookMainUi'),
  3000: way('EpncCtrl', 'showMain'),
  3015: way('ETCtrl', 'opLessUi'),
  3030: way('DailyDungeonCtrl', 'opSCpCyUi', 0, false),
  3040: way('DailyDungeonCtrl', 'openFaMainUi'),
  3060: way('MzCtrl', 'opMzUi'),
  3080: way('YsEctCtrl', 'opYsEct'),
  3090: way('DiceCtrl', 'opDiceUi'),
  3110: way('AdvCtrl', 'clkAdv'),
  4000: way('GuildCtrl', 'openGuildMainFunc'),
  5000: way('ArenaCtrl', 'openArenaMainUi'),
  5020: way('WarlordsCtrl', 'openWarMainUi'),
  5030: way('WarlordsKfCtrl', 'openWarMainUi'),
  5040: way('KfLolCtrl', 'openKfLolUi'),
  5050: way('SwdCtrl', 'opMain'),
  6000: way('ShopCtrl', 'openMarketUi'),
  7000: way('MainCtrl', 'selectMainFunc', funcGroup.hero),
  99901: way('GnrlCtrl', 'openMainUi'),
  99906: way('GACtrl', 'showUpUi'),
  99908: way('DzrCtrl', 'opDzrUi'),
  99909: way('DgnCtrl', 'opMain'),
};
