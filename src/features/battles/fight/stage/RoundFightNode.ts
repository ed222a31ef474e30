import type { DisplayObject, Point } from '../../../../engine/display/DisplayObject.ts';
import { Group } from '../../../../engine/display/Group.ts';
import type { Image } from '../../../../engine/display/Image.ts';
import { startTick, stopTick } from '../../../../engine/ticker.ts';
import { removeTweens, tween } from '../../../../engine/tween.ts';
import type { BonesActor } from '../../../land/actors/BonesActor.ts';
import { newShadow } from '../../../land/actors/shadow.ts';
import { EffID } from '../../../../core/global/ComCt.ts';
import { g } from '../../../../core/g.ts';
import { EBlendType } from '../../../../core/lists/GlobalConst.ts';
import { SOUND_BATTLEBEGINS } from '../../../../core/lists/LoadConst.ts';
import { setAddBlendModel } from '../../../../core/utils/display.ts';
import { EResHttpItemType } from '../../../../core/lists/NResMgrConst.ts';
import type { AnimationNode } from '../../../../res/AnimationNode.ts';
import type { BattleEffectRow } from '../FightModel.ts';
import { Rehearsal } from '../playback/Rehearsal.ts';
import { FightUi } from './FightUi.ts';
import { standOf } from './stands.ts';

const backgrounds = 'assets/unpack/fightbg/roundfightbg';
/** Fighters run in from so far behind their places. */
const runUp = 220;
/** Playback begins so long after the start effect does, in ms. */
const startTime = 870;
/** So long a battle waits for the files of its fighters, and what showed before it stays for its land, in ms. */
const [longestWait, longestChange] = [5000, 3000];
/** So long it takes to grow dark before a great skill, in ms. */
const dusk = 300;
/** Above all others. */
const topmost = 100;

/** The scene of round battles: where the fighters stand, what lies behind them, and the shows before and within a battle. */
export class RoundFightNode extends Group {
  /** Stands from the first battle on. */
  fightUi?: FightUi;
  isFighting = false;
  private m_isCovered = false;
  /** A great skill is shown. */
  private isDark = false;
  /** The land that shows; 0 until the first has come. */
  private m_curSceneId = 0;
  /** They loop on the scene as long as it shows. */
  private m_curFightEffectGroup: DisplayObject[] = [];
  /** Effects of skills in the scene. */
  private readonly m_effectGroup = new Set<DisplayObject>();
  private m_startEffect?: AnimationNode;
  private readonly rehearsal = new Rehearsal();
  private m_shockTime = 0;
  private m_beginShockTime = 0;

  constructor() {
    super();
    this.visible = false;
  }

  initFight(width: number, height: number): void {
    this.resetView(width, height);
  }

  resetView(width: number, height: number): void {
    Object.assign(this, { width, height });
    this.fightUi?.resize(width, height);
    this.showStrips();
  }

  /** It goes on unseen below a screen that covers everything. */
  set isCovered(isCovered: boolean) {
    this.m_isCovered = isCovered;
    this.visible = this.isFighting && !isCovered;
  }

  private get ui(): FightUi {
    return this.fightUi ??= this.addChild(new FightUi());
  }

  // ---- the scene shows, and is left

  showFightScene(): void {
    removeTweens(this);
    this.ui.hideTotal();
    this.isFighting = true;
    this.isCovered = this.m_isCovered;
    // Its party rests, and nothing of it is drawn.
    g.HangupCtrl.pauseHangUp = true;
    g.McMgr.keepUnused(true);
  }

  hideFightScene(): void {
    if (!this.isFighting) return;
    removeTweens(this);
    this.visible = this.isFighting = false;
    for (const effect of this.m_effectGroup) effect.destroy();
    this.m_effectGroup.clear();
    this.stopShock();
    this.finishSkillShow();
    this.ui.hideSpeedTip();
    // The last frame of a battle has enough to do.
    tween(this).wait(1).call(() => {
      g.BonesMgr.checkRemoveCache();
      g.McMgr.keepUnused(false);
    });
  }

  /** The pictures of a scene, and the effects that loop on it. */
  changeSceneId(sceneId: number, effects: readonly BattleEffectRow[] | null): void {
    if (sceneId === this.m_curSceneId) return;
    this.m_curSceneId = 0;
    const { fightBg } = this.ui;
    fightBg.loadCb = () => {
      this.m_curSceneId = sceneId;
      this.showStrips();
    };
    // One that couldn't be had the last time is asked for anew.
    fightBg.removeIcon();
    fightBg.loadRemoteIcon(`${backgrounds}${sceneId}.jpg`, true);
    this.showSceneEffects(effects ?? []);
  }

  /** A window that is higher than the design shows more of the land. */
  private showStrips() {
    if (!this.m_curSceneId || g.GameWorld.isEqualHeight) return;
    this.ui.fightBgUp.loadRemoteIcon(`${backgrounds}up${this.m_curSceneId}_1.jpg`, true);
    this.ui.fightBgDown.loadRemoteIcon(`${backgrounds}down${this.m_curSceneId}_2.jpg`, true);
  }

  private showSceneEffects(rows: readonly BattleEffectRow[]) {
    for (const effect of this.m_curFightEffectGroup) effect.destroy();
    this.m_curFightEffectGroup = rows.map(({ ani_id, angle, delay, blend_type, scaleX, scaleY, offsetX, offsetY }) => {
      const effect = this.ui.m_sceneEffCon.addChild(g.GlobalCtrl.getAnimation(ani_id, EResHttpItemType.mapEft));
      Object.assign(effect, { rotation: angle, scaleX, scaleY, x: offsetX, y: offsetY });
      if (blend_type === EBlendType.add) setAddBlendModel(effect);
      effect.playAni(-1, delay);
      return effect;
    });
  }

  // ---- the fighters

  /** Puts a fighter on the stand of his place in the line-up, from 0 to 5. */
  addBonesActor(actor: BonesActor, place: number, isAttacker: boolean): void {
    const { x, y, number } = standOf(place, isAttacker);
    actor.updateFightAttri('x', x);
    actor.updateFightAttri('y', y);
    actor.updateFightAttri('oriZindex', y);
    actor.updateFightAttri('stand', number);
    Object.assign(actor, { x, y, zIndex: number });
    this.ui.m_heroCon.addChild(actor);
  }

  private get actors(): BonesActor[] {
    return (this.ui.m_heroCon.children as readonly BonesActor[]).filter(one => one.getFightAttri('stand') !== undefined);
  }

  newShadowItem(): Image {
    return this.ui.m_shadowBatchNode.addChild(newShadow());
  }

  /** Animals come in only for their skills. */
  addArtifactActor(actor: BonesActor): void {
    Object.assign(actor, { visible: false, zIndex: topmost });
    this.ui.m_heroCon.addChild(actor);
  }

  /** Lifts an attacker over all others until he is back. */
  actorJump(actor: BonesActor): void {
    actor.zIndex = topmost;
  }

  finishCurJump(): void {
    for (const actor of this.actors) actor.zIndex = actor.getFightAttri('stand')!;
  }

  /** Before a dark ground only those whose stands are in the map show: who acts (true) above the others. */
  startSkillShow(stands: ReadonlyMap<number, boolean>): void {
    this.darken(1, dusk / 2);
    for (const actor of this.actors) {
      const isActing = stands.get(actor.getFightAttri('stand')!);
      actor.visible = isActing !== undefined;
      if (isActing) actor.zIndex = topmost;
    }
  }

  finishSkillShow(): void {
    if (!this.isDark) return;
    this.darken(0, dusk / 2);
    for (const actor of this.actors) actor.visible = true;
    this.finishCurJump();
  }

  /** Night falls behind the fighters, or day breaks. */
  private darken(alpha: 0 | 1, time: number) {
    if (this.isDark === !!alpha) return;
    this.isDark = !!alpha;
    const shade = this.ui.m_skillShadowBg;
    removeTweens(shade);
    if (alpha) Object.assign(shade, { visible: true, alpha: 0 });
    tween<DisplayObject>(shade).to({ alpha }, time).set({ visible: !!alpha });
  }

  // ---- the start

  /** Both sides are about to come: what showed before stays until they and their land are there, and the start effect. */
  awaitFighters(): void {
    this.ui.btnCon.visible = false;
    this.m_startEffect?.destroy();
    this.m_startEffect = this.ui.m_sceneUpNode.addChild(g.GlobalCtrl.getAnimation(EffID.EFF_100000201, EResHttpItemType.uiEft));
    g.GameWorld.worldStage?.keepPicture(longestChange, 0, () => g.EntityMgr.isAllPlayerCreated);
  }

  /** As soon as all have been built and loaded, they run in under the start effect; then the battle begins. */
  playStartShow(begin: () => void): void {
    const deadline = longestWait / g.GameConfig.frameTime;
    let frames = 0;
    const wait = () => {
      const isReady = g.EntityMgr.isReadyToFight(frames++ > deadline) && !g.GameWorld.worldStage?.showsOldPicture;
      if (!isReady) return void tween(this).wait(1).call(wait);
      this.runIn();
      g.EntityMgr.preloads.loadBuffs();
      g.FightFloatMgr.prepare();
      this.rehearsal.begin(this.actors[0]);
      this.showStartEffect(begin);
    };
    wait();
  }

  private runIn() {
    for (const actor of this.actors) {
      const [x, y] = [actor.getFightAttri('x')!, actor.getFightAttri('y')!];
      if (!actor.visible) actor.x = x + (x < 0 ? -runUp : runUp);
      actor.visible = true;
      actor.playRunToPos({ x, y });
    }
  }

  private showStartEffect(begin: () => void) {
    Object.assign(this.m_startEffect!, { x: this.width / 2, y: this.height / 2 }).playAni(1);
    g.SoundMgr.playSound(SOUND_BATTLEBEGINS);
    tween(this).wait(startTime).call(() => {
      this.rehearsal.end();
      begin();
    });
  }

  /** What belongs to this battle only is let go. */
  resetHaloIcon(): void {
    removeTweens(this);
    this.rehearsal.end();
    this.fightUi?.resetView();
    this.fightUi?.hideTotal();
    this.m_startEffect?.destroy();
    this.m_startEffect = undefined;
  }

  // ---- effects

  addSceneEffect(effect: DisplayObject, isAbove: boolean): void {
    (isAbove ? this.ui.m_effectUpNode : this.ui.m_effectDownNode).addChild(effect);
    this.m_effectGroup.add(effect);
  }

  /** One that has been played goes at once. */
  dropSceneEffect(effect: DisplayObject): void {
    if (this.m_effectGroup.delete(effect)) effect.destroy();
  }

  /** The layer of words and numbers. */
  get sceneBelowUpNode(): Group {
    return this.ui.m_sceneBelowUpNode;
  }

  fightShock(duration: number): void {
    if (!(duration > 0)) return;
    this.m_shockTime = duration;
    this.m_beginShockTime = 0;
    startTick(this.shake, this);
  }

  private shake(now: number) {
    this.m_beginShockTime ||= now;
    if (now - this.m_beginShockTime >= this.m_shockTime) return this.stopShock();
    const { backdrop } = this.ui;
    const way = backdrop.x > 0 ? -10 : 10;
    Object.assign(backdrop, { x: way, y: -way });
  }

  private stopShock() {
    stopTick(this.shake, this);
    Object.assign(this.ui.backdrop, { x: 0, y: 0 });
  }

  /** A great skill holds its breath before it begins: it grows dark. */
  showSkillNameEffect(soundPath: string, done: () => void): void {
    this.darken(1, dusk);
    tween(this).wait(dusk).call(() => {
      if (soundPath) g.SoundMgr.playSkillSound(soundPath);
      done();
    });
  }

  /** Where the window's middle is, for who places things on the battle from outside. */
  get centre(): Point {
    return { x: this.width / 2, y: this.height / 2 };
  }
}
