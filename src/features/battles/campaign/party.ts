/** Operations of the idle campaign: the stage's map, and the party that walks there. */
import { g } from '../../../core/g.ts';
import { EBlendType } from '../../../core/lists/GlobalConst.ts';
import { funcGroup } from '../../../core/lists/MainConst.ts';
import { randomArrayIndex, takeRandom } from '../../../core/utils/data.ts';
import { setAddBlendModel } from '../../../core/utils/display.ts';
import { EResHttpItemType, EResHttpType } from '../../../core/lists/NResMgrConst.ts';
import type { AnimationNode } from '../../../res/AnimationNode.ts';
import { getEditDataFaceIsRight, NULL_MAP_ID } from './HangupConst.ts';

/** In ms: who enters a map looks around before the first fight. */
const firstRest = 500;
/** The first monster of a group has this stand; the others stand anywhere around him. */
const firstStand = 1;

// ---- the map

/** The campaign's tab has been chosen. */
export function reEnterScene(): void {
  const { m_curStageId, m_curModel } = g.HangupCtrl;
  const mapId = m_curModel.getStageMapId(m_curStageId);
  if (mapId !== NULL_MAP_ID) g.SceneMgr.enterOpenScene(mapId, m_curStageId);
}

/** The map of the present stage comes while nothing else is wanted. */
export function idlePreloadMapRes(): void {
  const { m_curStageId, m_curModel } = g.HangupCtrl;
  const mapId = m_curModel.getStageMapId(m_curStageId);
  if (mapId === NULL_MAP_ID) return;
  const file = `assets/map/${mapId}/${mapId}`;
  g.ResMgr.whenIdle(EResHttpType.icon, () => g.ResMgr.loadUrlRes(`${file}.json`, 'json'));
  g.ResMgr.idleLoadRemoteRes(`${file}.jpg`, EResHttpType.icon, EResHttpItemType.icon);
}

/**
 * The map shows, or couldn't be had: then the next choice of the tab asks for it again. The stage may be another one by now. The
 * first fight is at the second clearing.
 */
export function recvEnterSceneResult(_stageId: number, isThere: boolean): void {
  if (!isThere) return;
  g.EntityMgr.createMajor();
  bringParty();
  g.HangupCtrl.crtFightMonsterIndex = 1;
  g.EntityMgr.nextHangupFight(firstRest);
  g.HangupCtrl.comfirmUpdateChallengeView();
  g.HangupCtrl.updateStageAward();
  g.HangupCtrl.updateHgChapterInfo();
}

/** The effects that loop on a stage's map. */
export function getMapEffect(stageId: number): AnimationNode[] | null {
  const { m_curModel } = g.HangupCtrl;
  const effects = m_curModel.getMapEffectInfoByStageId(stageId);
  if (!effects) return null;
  return effects.split(';').map(id => m_curModel.getMapEffectData(Number(id))).filter(row => row !== undefined).map(row => {
    const { ani_id, offsetX, offsetY, scaleX, scaleY, angle, blend_type } = row;
    const effect = g.GlobalCtrl.getAnimation(ani_id, EResHttpItemType.mapEft);
    if (blend_type === EBlendType.add) setAddBlendModel(effect);
    return Object.assign(effect, { x: offsetX, y: offsetY, scaleX, scaleY, rotation: angle });
  });
}

// ---- the party

/** Nobody fights where the player doesn't look: on another tab, during a battle, or after play has ended. */
const isWatched = () => !!g.HangupCtrl.m_curStageId && !g.HangupCtrl.pauseHangUp && g.MainCtrl.isCurFunc(funcGroup.fight);

/** It goes back to the entrance, and from there to the first clearing: with `isRestarting` as new heroes, and at once. */
export function updateMajorBornPos(isRestarting = false): void {
  g.HangupCtrl.crtFightMonsterIndex = 0;
  if (!isRestarting) return g.EntityMgr.updateMajorBornPos();
  bringParty();
  prepareMoveMonsPoint();
}

/** The heroes of the line-up stand at the entrance, and nobody else is there. */
function bringParty() {
  finishHangupFight();
  g.EntityMgr.updateMajorBornPos();
  if (isWatched()) g.EmbattleCtrl.changeHangupHero();
}

/** The show is over: monsters and party leave the map. */
export function finishHangupFight(): void {
  g.EntityMgr.finishHangupFight();
  g.EntityMgr.clearAllHangupPlayer();
}

// ---- from clearing to clearing

/** A test battle has ended. */
export function executeFinishFight(): void {
  prepareMoveMonsPoint();
}

/** The party goes on to its next fight, if it may. */
export function prepareMoveMonsPoint(): void {
  if (!g.HangupCtrl.canPrepare || !isWatched() || !g.EntityMgr.getMonsterList()?.length) return;
  g.EntityMgr.clearTarget();
  executeMoveToMonsPoint();
}

/** Monsters wait at the next clearing: the heroes run there by themselves. */
export function executeMoveToMonsPoint(): void {
  const { EntityMgr, HangupCtrl } = g;
  const points = EntityMgr.getMonsterList()!;
  const point = points[HangupCtrl.crtFightMonsterIndex++ % points.length];
  EntityMgr.clearHangupEnemy();
  createNewMonster();
  EntityMgr.fixHangupOrientate(point, getEditDataFaceIsRight(point.direction));
  EntityMgr.startHangupFight();
}

/** Three of those who are met at this stage; the same may come twice. */
export function createNewMonster(): void {
  const { m_curModel, m_curStageId } = g.HangupCtrl;
  const known = (m_curModel.getStageMonsterGroup(m_curStageId) ?? []).map(Number).filter(Boolean);
  if (!known.length) return;
  const others = [0, 2, 3, 4, 5];
  for (const stand of [firstStand, takeRandom(others), takeRandom(others)]) {
    g.EntityMgr.addHangupMonster(stand, known[randomArrayIndex(known.length)], m_curModel.getMonsterAtkValue(m_curStageId));
  }
}
