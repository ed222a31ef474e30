/** Where one goes to do what a task counts. */
import { funcGroup } from '../../../core/lists/MainConst.ts';
import { ERecruitIndex, ERecruitType } from '../../../core/lists/RecruitConst.ts';
import { type Way, way } from '../../../core/view/openFeature.ts';
import { tabType } from '../../../core/lists/ShopConst.ts';
import { EType } from './AcvConst.ts';

/** Tabs of the welfare hall, of the activity hall, of the hall at the devils' sea, a page of the dungeons, and the board of power. */
const welfare = { signIn: 0, monthCard: 1 };
const mounts = 13;
const devils = { treasure: 0, fight: 1 };
const experience = 1;
const power = 2;

const [city, heroes, assistants, fight] = [funcGroup.city, funcGroup.hero, funcGroup.zhuzhen, funcGroup.fight]
  .map(tab => way('MainCtrl', 'selectMainFunc', tab));
const recruiting = [city, way('RecruitCtrl', 'showRecruitView')];
const friends = [way('FriendCtrl', 'openFriendFunc')];
const arena = [way('ArenaCtrl', 'opAnUi')];
const bounties = [way('TravelCtrl', 'openTravelViewWithOut')];
const guildDungeon = [way('GuildCtrl', 'openGuildDungeonUiWithOut')];
const endlessTrial = [way('ETCtrl', 'opLessUi')];
const recharge = [way('RechargeCtrl', 'sRecharge')];
const fairyland = [way('DailyDungeonCtrl', 'openFaMainUi')];
const mountain = [way('YsEctCtrl', 'opYsEct')];
const maze = [way('MzCtrl', 'opMzUi')];
const quickIdling = way('HangupCtrl', 'openQuickViewOutside');
const towerGate = way('DailyDungeonCtrl', 'opSCpCyUi');
const dungeons = way('DailyDungeonCtrl', 'openDDgn', experience);
const guildFete = way('GuildCtrl', 'openGuildFeteUiWithOut');
const guildHelp = way('GuildCtrl', 'openGuildHelpUi', 0);
const guildBoss = way('GldBsCtrl', 'openGldBsUi');
const dice = way('DiceCtrl', 'opDiceUi');
const devilsFight = [way('DevilSeaCtrl', 'openDevilSeaHall', devils.fight)];

/** By `EType`: what is opened, one after the other. */
export const taskWays: { readonly [type: number]: readonly Way[] | undefined } = {
  [EType.lv]: [fight],
  [EType.fval]: [heroes],
  [EType.hFrn]: friends,
  [EType.frnGf]: friends,
  [EType.heroLv]: [heroes],
  [EType.jGld]: [way('GuildCtrl', 'openGuildMainFunc')],
  [EType.hEqp]: [fight],
  [EType.hStH]: recruiting,
  [EType.araP]: arena,
  [EType.dayT]: [dungeons],
  [EType.gnrlCs]: [way('RecruitCtrl', 'showRecruitView', undefined, ERecruitType.point)],
  [EType.tvlLs]: bounties,
  [EType.dieH]: [way('HeroCtrl', 'openHeroResolveUi')],
  [EType.gldBs]: guildDungeon,
  [EType.kGldBs]: guildDungeon,
  [EType.araR]: arena,
  [EType.godEqp]: [heroes],
  [EType.hBags]: [way('ShopCtrl', 'openShopUi', tabType.Kit)],
  // The tower itself follows behind its entrance.
  [EType.trn]: [way('DailyDungeonCtrl', 'opSCpCyUi', 0, true)],
  [EType.heroFar]: endlessTrial,
  [EType.lvPs]: [fight],
  [EType.tvlLs1]: bounties,
  [EType.araTms]: arena,
  [EType.qckF]: [quickIdling],
  [EType.hStH1]: recruiting,
  [EType.tvlLs2]: bounties,
  [EType.market]: [way('ShopCtrl', 'openShopUi', tabType.Normal)],
  [EType.mgHero]: [heroes],
  [EType.login]: [way('WelfareCtrl', 'openWelfareUi', welfare.signIn)],
  [EType.aChg]: recharge,
  [EType.gldFete]: [guildFete],
  [EType.hStH2]: recruiting,
  [EType.tvlLs3]: bounties,
  [EType.tvlLs4]: bounties,
  [EType.tvlLs5]: bounties,
  [EType.weapone]: [assistants],
  [EType.heroFar1]: endlessTrial,
  [EType.treasure]: [way('XunBCtrl', 'showTreasureView')],
  [EType.taxesLevy]: [way('TaxLyCtrl', 'openTaxLyUi')],
  [EType.aChg1]: recharge,
  [EType.aChg2]: recharge,
  [EType.rankFight]: [way('RankCtrl', 'showRankView', power)],
  [EType.atvMth]: [way('WelfareCtrl', 'openWelfareUi', welfare.monthCard)],
  [EType.gdHelp]: [guildHelp],
  [EType.gldBs2]: guildDungeon,
  [EType.gldBs3]: guildDungeon,
  [EType.jzmj]: fairyland,
  [EType.warlord]: [way('WarlordsCtrl', 'openWarMainUi')],
  [EType.dhhl]: [way('AdvCtrl', 'clkAdv')],
  [EType.jzmj2]: fairyland,
  [EType.hdbq]: fairyland,
  // Leads nowhere.
  [EType.hdsq]: [],
  [EType.kfLol]: [way('KfLolCtrl', 'openKfLolUi')],
  [EType.hdjxwj]: [heroes],
  [EType.hdys1]: mountain,
  [EType.hdys2]: mountain,
  [EType.maze]: maze,
  [EType.maze2]: maze,
  [EType.yytx]: [dice],
  [EType.hdzm]: [way('DesenoActivityCtrl', 'openDesenoActivityUi', mounts)],
  [EType.lmcw]: [way('DgnCtrl', 'opMain')],
  [EType.sgzl]: [towerGate],
  [EType.faBao]: [way('RecruitCtrl', 'showRecruitView', ERecruitIndex.fabao_type)],
  [EType.lingshou]: [way('RecruitCtrl', 'showRecruitView', ERecruitIndex.spirit_animal_type)],
  [EType.daily_task]: [way('AcvCtrl', 'openAcvAct', 0)],
  [EType.devilsea_treasure]: [way('DevilSeaCtrl', 'openDevilSeaHall', devils.treasure)],
  [EType.devilsea_challenge]: devilsFight,
  [EType.devilsea_challenge_damage]: devilsFight,
  [EType.greatBoss]: [guildBoss],
  [EType.scoreSnatch]: [guildBoss],
};

/** By ids of daily tasks; the first asks for nothing but coming. */
export const dailyWays: { readonly [taskId: number]: Way | undefined } = {
  2: friends[0],
  3: way('RecruitCtrl', 'showRecruitView'),
  4: arena[0],
  5: quickIdling,
  6: towerGate,
  7: guildDungeon[0],
  8: guildFete,
  9: endlessTrial[0],
  10: bounties[0],
  11: dungeons,
  12: guildHelp,
  13: guildBoss,
  14: guildBoss,
  15: fairyland[0],
  16: dice,
};
