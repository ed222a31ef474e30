/** Operations of the entity manager: the heroes, whose places in the line-up count from 1, and the monsters on the stage's map. */
import { NAttrName } from '../actors/EntityConst.ts';
import { g } from '../../../core/g.ts';
import type { DisplayObject, Point } from '../../../engine/display/DisplayObject.ts';
import { removeTweens, tween } from '../../../engine/tween.ts';
import { classes } from '../../../core/registry.ts';
import { BonesAni } from '../../../res/BonesAni.ts';
import type { EditMonsterData } from '../scene/MapData.ts';
import type { OpenSceneNode } from '../scene/OpenSceneNode.ts';
import type { GhostActor } from './GhostActor.ts';
import type { HangupHeroActor } from './HangupHeroActor.ts';

const places = [1, 2, 3, 4, 5, 6];
/** The wait for the next fight hangs on this. */
const pause = {};

// ---- the scene

export function initOpenSceneNode(node: OpenSceneNode): void {
  g.EntityMgr.m_openSceneNode = node;
}

/** A screen that covers everything spares the scene below it from being drawn. */
export function setOpenSceneVisible(visible: boolean): void {
  const { m_openSceneNode } = g.EntityMgr;
  if (m_openSceneNode) m_openSceneNode.visible = visible;
}

export function getOpenSceneVisible(): boolean {
  return !!g.EntityMgr.m_openSceneNode?.visible;
}

/** Where monsters wait on the map. */
export function getMonsterList(): readonly EditMonsterData[] | undefined {
  return g.EntityMgr.m_openSceneNode?.sceneMap?.monsterList;
}

/** The party stands at the map's entrance. */
export function updateMajorBornPos(): void {
  g.EntityMgr.m_openSceneNode?.sceneMap?.flashToSpawnPoint();
}

export function addEffectToLayer(effect: DisplayObject, isOnTop: boolean): void {
  g.EntityMgr.m_openSceneNode?.addEntityEffectChild(effect, isOnTop);
}

export function addChildToMapTopLayer(child: DisplayObject): void {
  g.EntityMgr.m_openSceneNode?.addChildToTopLayer(child);
}

// ---- the party

export function createMajor(): void {
  const { EntityMgr } = g;
  if (EntityMgr.myActor || !EntityMgr.m_openSceneNode?.sceneMap) return;
  EntityMgr.myActor = Object.assign(new classes.GhostActor(), { name: 'myActor', isOpenAimHero: true });
  EntityMgr.m_openSceneNode.addEntityChild(EntityMgr.myActor);
  EntityMgr.m_openSceneNode.setPlayer(EntityMgr.myActor);
}

export function isHangupMajorExist(): boolean {
  return !!g.EntityMgr.myActor;
}

export function isHangupMajorEmpty(): boolean {
  return !g.EntityMgr.myActor?.getChildrenCount();
}

/** The camera goes to the party at once. */
export function setIsNeedPrepareMove(isNeeded: boolean): void {
  if (isNeeded) g.EntityMgr.m_openSceneNode?.setViewToPlayer();
}

/** Puts a hero on his place; who stands there already takes his shape. */
export function addMajorHangupHero(place: number, heroId: number): void {
  const { myActor } = g.EntityMgr;
  if (!myActor) return;
  if (isHangupMajorEmpty()) setIsNeedPrepareMove(true);
  const present = myActor.getHeroByStand(place - 1);
  if (present) {
    updateHgPlayerBody(present, heroId);
    present.updateHangupInfo(heroId);
    return present.showExistHgBody();
  }
  const hero = createHgPlayerActor(heroId);
  if (!hero) return;
  hero.updateFightAttri('baseId', heroId);
  hero.name = `myHero_${place}`;
  myActor.addFightActor(hero, place - 1);
  hero.updateHangupInfo(heroId);
}

/** The camera follows the first hero who is there. */
export function udpateMajorAimHero(): void {
  const { myActor } = g.EntityMgr;
  if (myActor) myActor.aimHero = myActor.getChildren()?.find(one => one.isFinishInit);
}

export function clearAllHangupPlayer(): void {
  clearHgMajorSurplusPlayer([...places]);
}

/** Takes heroes off the map. -1 stands for no place. */
export function clearHgMajorSurplusPlayer(surplus: number[]): void {
  const { myActor } = g.EntityMgr;
  for (const place of surplus) {
    const hero = myActor?.removeChildByStand(place - 1);
    if (hero) takeAway(hero);
  }
  if (myActor?.aimHero?.isDestroy()) myActor.aimHero = undefined;
}

/** The same, but they stay at hand. */
export function hideHgMajorSurplusPlayer(surplus: number[]): void {
  const { myActor } = g.EntityMgr;
  for (const place of surplus) {
    const hero = myActor?.getHeroByStand(place - 1);
    hero?.resetHgBody();
    if (hero) myActor!.updateFightActorPos(place - 1);
  }
}

export function majorStopMove(): void {
  g.EntityMgr.myActor?.stopAllMove();
}

export function clearTarget(): void {
  g.EntityMgr.myActor?.clearTarget();
  g.EntityMgr.enemyActor?.clearTarget();
}

export function removeHangupMajorPlayer(hero: HangupHeroActor): void {
  takeAway(hero);
}

// ---- the monsters

/** Their stands count from 0. */
export function addHangupMonster(stand: number, heroId: number, attack: number): void {
  const { GlobalCtrl } = g;
  const monster = createHgPlayerActor(heroId);
  if (!monster) return;
  monster.name = `enemyHero_${stand}`;
  leaderOfMonsters().addFightActor(monster, stand);
  const skill = GlobalCtrl.getHeroHangupSkillId(heroId);
  monster.setHangupSkillId(skill);
  monster.setSkillDistance(GlobalCtrl.getHangupSkillDistance(skill));
  monster.setHangupAtkValue(attack);
  monster.setShowRect(GlobalCtrl.getHeroRect(heroId));
}

function leaderOfMonsters(): GhostActor {
  const { EntityMgr } = g;
  if (EntityMgr.enemyActor) return EntityMgr.enemyActor;
  const leader = Object.assign(new classes.GhostActor(), { name: 'enemyActor' });
  EntityMgr.m_openSceneNode?.addEntityChild(leader);
  return EntityMgr.enemyActor = leader;
}

/** The monsters take their stands around a point. */
export function fixHangupOrientate({ x, y }: Point, isRight: boolean): void {
  const { myActor, enemyActor } = g.EntityMgr;
  if (!myActor || !enemyActor) return;
  enemyActor.setIsRight(isRight);
  enemyActor.updatePos(x, y);
}

export function clearHangupEnemy(): void {
  const { enemyActor } = g.EntityMgr;
  for (const monster of enemyActor?.getChildren() ?? []) takeAway(monster);
  enemyActor?.clearAllChild();
}

/** A stage's guard is challenged: the monsters leave the map. */
export function prepareHangupFight(): void {
  clearHangupEnemy();
}

export function removeHangupEnemyPlayer(monster: HangupHeroActor): void {
  takeAway(monster);
  g.EntityMgr.enemyActor?.removeChildByIt(monster);
}

// ---- their fight

export function startHangupFight(): void {
  const { EntityMgr } = g;
  EntityMgr.isHangUping = true;
  g.HgRealTimeAiMgr.startFightAi(EntityMgr.myActor, EntityMgr.enemyActor);
}

/** The monsters are beaten: the party goes on to the next ones after so many ms. */
export function nextHangupFight(ms = 100): void {
  removeTweens(pause);
  tween(pause).wait(ms).call(() => g.HangupCtrl.prepareMoveMonsPoint());
}

/** Nobody fights any more, nor will by himself. */
export function finishHangupFight(): void {
  g.EntityMgr.isHangUping = false;
  removeTweens(pause);
  g.HgRealTimeAiMgr.finishFightAi();
  clearHangupEnemy();
}

// ---- their bodies

/** Nobody without a model: he would never be ready, and the others would wait for him. */
export function createHgPlayerActor(heroId: number, star = 5): HangupHeroActor | undefined {
  const files = g.GlobalCtrl.getHeroModelRes(heroId, star, 0);
  if (!files) return undefined;
  const actor = new classes.HangupHeroActor();
  actor.updateAttr(NAttrName.speed, g.GameConfig.globalHangUpMoveSpeed);
  g.EntityMgr.m_openSceneNode?.addEntityChild(actor);
  const { bonesDataUrl, texDataUrl, texUrl, bonesName } = files;
  actor.setBody(new BonesAni(bonesDataUrl, texDataUrl, texUrl, bonesName));
  actor.playIdle();
  return actor;
}

export function updateHgPlayerBody(actor: HangupHeroActor, heroId: number): void {
  if (!actor.isDestroy()) actor.setBaseId(heroId, true);
}

function takeAway(actor: HangupHeroActor) {
  removeTweens(actor);
  actor.destroy();
  actor.removeFromParent();
}
