/** What each line-up is set for: against whom, and what begins the battle. A new mode adds its row. */
import { embattleSecType as battles, embattleType as kinds } from '../../../core/lists/EmbattleConst.ts';
import { type Way, way } from '../../../core/view/openFeature.ts';

export interface Start {
  /** An `embattleType`, and the `embattleSecType` with which it is opened; 0 if none is given. */
  type: number;
  sign?: number;
  /** Who knows the number of the enemies that wait there; 0: the server knows them by the kind. Without it none are shown. */
  enemy?: Way | 0;
  /** What begins the battle; without it the line-up is only saved. */
  fight?: Way;
  /** It begins together with the save, which the server takes first. */
  isAtOnce?: true;
  /** It is told who helps out. */
  takesHelper?: true;
}

const stage = way('HangupCtrl', 'getCurStageUnitId');

/** A daily dungeon, fought by the main team: its number there. */
const dungeon = (sign: number, id: number): Start =>
  ({ type: kinds.base, sign, enemy: way('DailyDungeonCtrl', 'getCurUnitId', id), fight: way('DailyDungeonCtrl', 'inRManFight') });

export const starts: Start[] = [
  { type: kinds.base, enemy: stage },
  { type: kinds.base, sign: battles.hangup, enemy: stage, fight: way('HangupCtrl', 'reqChanllgeStage'), isAtOnce: true },
  dungeon(battles.runningMan, 1), dungeon(battles.lingshi, 2), dungeon(battles.expedition, 3), dungeon(battles.hero, 4),
  dungeon(battles.faBao, 5),
  { type: kinds.base, sign: battles.spiritAnimal_home, enemy: way('SpiritAnimalCtrl', 'getCurHomeUnitId'),
    fight: way('SpiritAnimalCtrl', 'setChallengeHomeType'), isAtOnce: true },
  { type: kinds.arena, sign: battles.arena, enemy: way('ArenaCtrl', 'getEmbattleOrder'), fight: way('ArenaCtrl', 'setChnlgeEmyStart'),
    isAtOnce: true },
  { type: kinds.trial, enemy: way('ETCtrl', 'getEmBattleFightIndex'), fight: way('ETCtrl', 'opEBuffUi'), isAtOnce: true, takesHelper: true },
  { ...dungeon(battles.runningMan, 1), type: kinds.runningMan },
  { type: kinds.guildDungeon, sign: battles.guildDungeon, enemy: way('GuildCtrl', 'getGuildDungeonUnitId'),
    fight: way('GuildCtrl', 'send18053Msg') },
  { type: kinds.guildBossJg, sign: battles.guildBossJg, enemy: 0, fight: way('GldBsCtrl', 'jgHandler') },
  { type: kinds.guildBossQd, sign: battles.guildBossQd, enemy: way('GldBsCtrl', 'getQdId'), fight: way('GldBsCtrl', 'qdHandler') },
  // The four factions, in their order.
  ...[0, 1, 2, 3].flatMap((faction): Start[] => [
    { type: kinds.fairyland_wei + faction, sign: battles.fairyland_wei + faction, enemy: way('DailyDungeonCtrl', 'getFairyLandUnitId'),
      fight: way('DailyDungeonCtrl', 'intoFaFight') },
    { type: kinds.singCamp_wei + faction, sign: battles.singCamp_wei + faction, enemy: way('DailyDungeonCtrl', 'getCurUnitId', 8 + faction),
      fight: way('DailyDungeonCtrl', 'intoScFight'), takesHelper: true },
  ]),
  { type: kinds.gldWr, sign: battles.gldWr, enemy: way('GldWrCtrl', 'getChallengeUnitId'), fight: way('GldWrCtrl', 'chanllegeHdr') },
  { type: kinds.actBs, sign: battles.actBs, enemy: way('ActBsCtrl', 'getEmbattleOrder', battles.actBs), fight: way('ActBsCtrl', 'send19203') },
  { type: kinds.actBs, sign: battles.hyBoss, enemy: way('ActBsCtrl', 'getEmbattleOrder', battles.hyBoss), fight: way('SwingGiftCtrl', 'send19314') },
  { type: kinds.maze, sign: battles.maze, enemy: way('MzCtrl', 'getEmBattleFightIndex'), fight: way('MzCtrl', 'chanllenge') },
  { type: kinds.qmbg, sign: battles.qmbg, fight: way('ElrCtrl', 'chanllenge') },
  { type: kinds.devilsea, enemy: way('DevilSeaCtrl', 'getChallengeUnitId'), fight: way('DevilSeaCtrl', 'send19376'), isAtOnce: true },
];

export const startOf = (type: number, sign: number): Start | undefined => starts.find(one => one.type === type && (one.sign ?? 0) === sign);
