import { g } from '../../../core/g.ts';
import { randomArrayIndex } from '../../../core/utils/data.ts';
import { startTick, stopTick } from '../../../engine/ticker.ts';
import { removeTweens, tween } from '../../../engine/tween.ts';
import { AttackEffects } from './AttackEffects.ts';
import { dropAwards } from './awards.ts';
import type { GhostActor } from './GhostActor.ts';
import type { HangupHeroActor } from './HangupHeroActor.ts';

/** What the next frame brings: nothing, targets for all who have none, or the end. */
export const EHgRealTimeAiStatus = { none: 0, checkAtk: 1, finish: 2 } as const;
type Status = (typeof EHgRealTimeAiStatus)[keyof typeof EHgRealTimeAiStatus];

/** How many blows they bear: the party always wins. */
const lives = { hero: 5000, monster: 3 };
/** In ms: from the start to the first targets, and from the last death to the end. */
const waits = { start: 200, end: 300 };

/** The party's fight with a group of monsters on the stage's map. It is a show: the server knows nothing of it, and it earns nothing. */
export class HgRealTimeAiMgr {
  private m_status: Status = EHgRealTimeAiStatus.none;
  /** The party, and the monsters; none while nobody fights. */
  private m_atkGhost?: GhostActor;
  private m_defGhost?: GhostActor;
  private readonly effects = new AttackEffects();
  /** The monsters have seen the party. */
  private isNoticed = false;

  /** A fight that is still on gives way. Without monsters it ends with the next frame, and the next one follows. */
  startFightAi(party?: GhostActor, monsters?: GhostActor): void {
    removeTweens(this);
    startTick(this.tick, this);
    if (!party || !monsters || monsters.getIsChildrenDead()) {
      this.m_status = EHgRealTimeAiStatus.finish;
      return;
    }
    this.m_atkGhost = party;
    this.m_defGhost = party.enemies = monsters;
    this.isNoticed = false;
    for (const hero of party.getChildren() ?? []) {
      this.prepare(hero, lives.hero);
      hero.setShowEffectCb((skillId, attacker) => this.effects.show(skillId, attacker));
      hero.resetHpProgress();
    }
    for (const monster of monsters.getChildren() ?? []) this.prepare(monster, lives.monster);
    party.setActorsHpVisible(false);
    monsters.setActorsHpVisible(true);
    this.m_status = EHgRealTimeAiStatus.none;
    this.goOnAfter(waits.start, EHgRealTimeAiStatus.checkAtk);
  }

  private prepare(fighter: HangupHeroActor, lifeCount: number) {
    fighter.setMaxLifeCount(lifeCount);
    fighter.setRemoveCallback(actor => this.recvRemoveActor(actor));
  }

  private goOnAfter(ms: number, status: Status) {
    tween(this).wait(ms).call(() => this.m_status = status);
  }

  private tick() {
    if (g.HangupCtrl.pauseHangUp) return;
    if (this.m_status === EHgRealTimeAiStatus.checkAtk) this.checkAtk(this.m_atkGhost!, this.m_defGhost!);
    else if (this.m_status === EHgRealTimeAiStatus.finish) {
      this.finishFightAi();
      g.EntityMgr.nextHangupFight();
    }
  }

  private checkAtk(party: GhostActor, monsters: GhostActor) {
    if (!party.isAllFinishInit || !monsters.isAllFinishInit) return;
    // Whoever falls lies there until he has left his awards.
    if (!monsters.getChildrenCount()) {
      this.m_status = EHgRealTimeAiStatus.none;
      this.goOnAfter(waits.end, EHgRealTimeAiStatus.finish);
      return;
    }
    giveTargets(party, monsters);
    giveTargets(monsters, party);
    party.keepTogether(monsters);
    if (!this.isNoticed) this.isNoticed = monsters.notice(party);
  }

  /** Somebody has fallen: he leaves the map, and leaves something there. */
  private recvRemoveActor(actor: HangupHeroActor) {
    const { EntityMgr } = g;
    this.m_atkGhost?.removeChildByIt(actor);
    if (!EntityMgr.getIsFighting() && EntityMgr.getOpenSceneVisible()) dropAwards(actor);
    EntityMgr.removeHangupEnemyPlayer(actor);
  }

  /** Ends the fight at once, if there is one; no other follows by itself. */
  finishFightAi(): void {
    stopTick(this.tick, this);
    removeTweens(this);
    this.m_status = EHgRealTimeAiStatus.none;
    this.m_atkGhost?.setActorsHpVisible(false);
    this.m_atkGhost?.resetChildrenIdle();
    this.m_defGhost?.setActorsHpVisible(g.GameConfig.showGm);
    this.m_atkGhost = this.m_defGhost = undefined;
    this.effects.clear();
  }
}

/** Whoever has no target gets one by chance: of those who are after him, or else of those whom the fewest are after. */
function giveTargets(attackers: GhostActor, defenders: GhostActor) {
  const targets = defenders.getCanAtkedChildren();
  if (!targets) return;
  const countPursuers = (target: HangupHeroActor) => attackers.getChildren()!.filter(one => one.target === target).length;
  for (const one of attackers.getCanFightChildren() ?? []) {
    const ranks = targets.map(target => target.target === one ? -1 : countPursuers(target));
    const choices = targets.filter((_, index) => ranks[index] === Math.min(...ranks));
    one.attackHero(choices[randomArrayIndex(choices.length)]);
  }
}
