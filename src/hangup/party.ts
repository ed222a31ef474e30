/** Operations of the idle campaign: the stage's map, and the party that walks there. */
import { g } from '../core/g.ts';
import { EBlendType } from '../core/lists/GlobalConst.ts';
import { NULL_MAP_ID } from '../core/lists/HangupConst.ts';
import { funcGroup } from '../core/lists/MainConst.ts';
import { setAddBlendModel } from '../core/utils/display.ts';
import { removeTweens, tween } from '../engine/tween.ts';
import { EResHttpItemType, EResHttpType } from '../registry/NResMgrConst.ts';
import type { AnimationNode } from '../res/AnimationNode.ts';

/** The party rests so long at the entrance, and at each clearing; in ms. */
const rests = { entrance: 500, clearing: 1200 };
/** The rests hang on this. */
const rest = {};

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

/** The map shows, or couldn't be had: then the next choice of the tab asks for it again. */
export function recvEnterSceneResult(_stageId: number, isThere: boolean): void {
  if (!isThere) return;
  g.EntityMgr.createMajor();
  updateMajorBornPos(true);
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

/** It goes back to the entrance, to begin anew or to wait there; nobody walks where the player doesn't look. */
export function updateMajorBornPos(isRestarting = false): void {
  const { EntityMgr, HangupCtrl, EmbattleCtrl, MainCtrl } = g;
  HangupCtrl.crtFightMonsterIndex = 0;
  if (HangupCtrl.pauseHangUp || !MainCtrl.isCurFunc(funcGroup.fight)) return;
  EntityMgr.updateMajorBornPos();
  if (!isRestarting) return;
  finishHangupFight();
  EmbattleCtrl.changeHangupHero();
  walkOnAfter(rests.entrance);
}

/** The party leaves the map. */
export function finishHangupFight(): void {
  resetCurMoveCount();
  g.EntityMgr.clearAllHangupPlayer();
}

/** It doesn't go on by itself. */
export function resetCurMoveCount(): void {
  removeTweens(rest);
}

function walkOnAfter(ms: number) {
  resetCurMoveCount();
  tween(rest).wait(ms).call(prepareMoveMonsPoint);
}

/** Each hero runs to his own place at the next clearing; when all have come, they rest. Until there are monsters, nobody fights there. */
export function prepareMoveMonsPoint(): void {
  const { HangupCtrl, EntityMgr } = g;
  const { myActor } = EntityMgr;
  const points = EntityMgr.getMonsterList() ?? [];
  const point = points[HangupCtrl.crtFightMonsterIndex++ % points.length];
  if (!HangupCtrl.canPrepare || !myActor || !point) return;
  const heroes = myActor.getChildren() ?? [];
  let underWay = heroes.length;
  for (const hero of heroes) {
    const { x, y } = myActor.getFightActorPos(myActor.standOf(hero));
    hero.navTo(point.x + x, point.y + y, () => {
      if (!--underWay) walkOnAfter(rests.clearing);
    });
  }
}
