/** Where one goes to do what a task counts. */
import { funcGroup } from '../core/lists/MainConst.ts';
import { type Way, way } from '../core/view/openFeature.ts';
import { ERecruitIndex, ERecruitType } from '../recruit/RecruitConst.ts';
import { tabType } from '../shop/ShopConst.ts';
import { EType } from './AcvConst.ts';

/** Tabs of the welfare hall, of the activity hall, of the hall at the devils' sea, a page of the dungeons, and the board of power. */
const welfare = { signIn: 0, monthCard: 1 };
const mounts = 13;
/**
 * The treasure's task opens the hall with 0, both challenges with 1.
 */
const devils = { treasure: 0, fight: 1 };
const experience = 1;
/**
 * Handed to `showRankView` for `rankFight`.
 */
const power = 2;

/**
 * Names and tabs are matched by position alone: a tab put in, taken out or moved in the one list
 * needs the same in the other, or tasks would lead to the wrong tab without any error. Each
 * becomes a call of `selectMainFunc` with its tab.
 */
const [city, heroes, assistants, fight] = [funcGroup.city, funcGroup.hero, funcGroup.zhuzhen, funcGroup.fight]
  .map(tab => way('MainCtrl', 'selectMainFunc', tab));
/**
 * The order counts: `jumpToFunc` opens the city's tab first and the recruiting view after it. It
 * asks only of the last way whether it is closed. If recruiting is closed, the city is dropped and
 * just the last way goes to `openFeature`, so the player stays on the tab where he was.
 */
const recruiting = [city, way('RecruitCtrl', 'showRecruitView')];
const friends = [way('FriendCtrl', 'openFriendFunc')];
/**
 * Lists with a name are shared by several task types: this one serves `araP`, `araR` and `araTms`.
 * A step added here changes all three; a type that should go elsewhere needs a list of its own in
 * the table.
 */
const arena = [way('ArenaCtrl', 'opAnUi')];
/**
 * Shared by `tvlLs` and `tvlLs1` to `tvlLs5`.
 */
const bounties = [way('TravelCtrl', 'openTravelViewWithOut')];
/**
 * Shared by `gldBs`, `kGldBs`, `gldBs2` and `gldBs3`; `jGld` goes to the guild's main view
 * instead.
 */
const guildDungeon = [way('GuildCtrl', 'openGuildDungeonUiWithOut')];
const endlessTrial = [way('ETCtrl', 'opLessUi')];
const recharge = [way('RechargeCtrl', 'sRecharge')];
/**
 * Serves `hdbq` as well as the two `jzmj` types, though its name doesn't tell.
 */
const fairyland = [way('DailyDungeonCtrl', 'openFaMainUi')];
const mountain = [way('YsEctCtrl', 'opYsEct')];
const maze = [way('MzCtrl', 'opMzUi')];
/**
 * Damage is counted in the same place as the challenge itself, so both types share this way. The
 * argument after the method's name is passed on when `jumpToFunc` spreads the way into
 * `openFeature`.
 */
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
  [EType.dayT]: [way('DailyDungeonCtrl', 'openDDgn', experience)],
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
  [EType.qckF]: [way('HangupCtrl', 'openQuickViewOutside')],
  [EType.hStH1]: recruiting,
  [EType.tvlLs2]: bounties,
  [EType.market]: [way('ShopCtrl', 'openShopUi', tabType.Normal)],
  [EType.mgHero]: [heroes],
  [EType.login]: [way('WelfareCtrl', 'openWelfareUi', welfare.signIn)],
  [EType.aChg]: recharge,
  [EType.gldFete]: [way('GuildCtrl', 'openGuildFeteUiWithOut')],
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
  [EType.gdHelp]: [way('GuildCtrl', 'openGuildHelpUi', 0)],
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
  [EType.yytx]: [way('DiceCtrl', 'opDiceUi')],
  [EType.hdzm]: [way('DesenoActivityCtrl', 'openDesenoActivityUi', mounts)],
  [EType.lmcw]: [way('DgnCtrl', 'opMain')],
  [EType.sgzl]: [way('DailyDungeonCtrl', 'opSCpCyUi')],
  [EType.faBao]: [way('RecruitCtrl', 'showRecruitView', ERecruitIndex.fabao_type)],
  [EType.lingshou]: [way('RecruitCtrl', 'showRecruitView', ERecruitIndex.spirit_animal_type)],
  [EType.daily_task]: [way('AcvCtrl', 'openAcvAct', 0)],
  [EType.devilsea_treasure]: [way('DevilSeaCtrl', 'openDevilSeaHall', devils.treasure)],
  [EType.devilsea_challenge]: devilsFight,
  [EType.devilsea_challenge_damage]: devilsFight,
};
