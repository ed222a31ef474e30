import { EActorType } from '../../actors/EntityConst.ts';
import type { Point } from '../../../../engine/display/DisplayObject.ts';
import { type BaseAction, EActionType, EAStatus, type Priority } from '../commands/BaseAction.ts';
import { CommandMgr } from '../commands/CommandMgr.ts';
import { MajorAiMgr } from '../commands/MajorAiMgr.ts';
import { McActNameGroup } from './McActor.ts';
import { PlayerActor } from './PlayerActor.ts';

/** Knows the way from one point to another: its bends in pixels, the destination first. */
export interface Land {
  getWalkPath(fromX: number, fromY: number, toX: number, toY: number): Point[] | undefined;
}

/** So many blows follow each other in a chain. */
const MAX_NORMAL_SKILL_INDEX = 3;

/** Whom the player steers: carries out one command at a time, and finds himself something to do when he has none. */
export class MajorActor extends PlayerActor {
  /** Where he finds his ways. */
  map?: Land;
  private m_curAction?: BaseAction;
  /** What follows, the next one last. */
  private m_actionQueue: BaseAction[] = [];
  /** The next blow of the chain, from 1. */
  private m_normalSkillIndex = 1;

  constructor(handler?: number) {
    super(handler);
    this.m_actorType = EActorType.major;
    CommandMgr.gInst.major = this;
    this.startCheckSelfTick();
  }

  // ---- commands: each says whether it is taken

  setSingleAction(action: BaseAction): boolean {
    return this.setActionQueue([action]);
  }

  /** The last of the list comes first. */
  setActionQueue(actions: BaseAction[]): boolean {
    if (!this.mayFollow(actions)) return false;
    this.take(actions);
    return true;
  }

  /** A blow may also wait for the end of the present one, while the chain isn't over. */
  setNormalSpellQueue(actions: BaseAction[]): boolean {
    if (this.mayFollow(actions)) this.take(actions);
    else if (this.isStriking && !this.isFinishNormalOnce()) this.m_actionQueue = actions;
    else return false;
    return true;
  }

  /** In place of what he does: more urgent, or as urgent as what can be broken. */
  private mayFollow(actions: BaseAction[]): boolean {
    const running = this.m_curAction;
    if (!running || isOver(running)) return true;
    const priority = Math.max(...actions.map(one => one.priority)) as Priority;
    return priority > running.priority || priority === running.priority && running.isCanBreak;
  }

  private take(actions: BaseAction[]) {
    const next = actions.at(-1)?.type;
    if (this.m_curAction && !isOver(this.m_curAction)) this.m_curAction.stopAction(next === EActionType.move || next === EActionType.dir);
    this.m_curAction = undefined;
    this.m_actionQueue = actions;
  }

  /** He stops with what he does, unless it is over already, and forgets what follows. */
  clearAllAction(): void {
    this.take([]);
  }

  stopMajorSkill(): void {
    this.clearAllAction();
    this.stopAttack();
  }

  protected override checkSelfTick(): void {
    super.checkSelfTick();
    this.thinkTick();
  }

  /** Goes on with the present command, or begins the next one. */
  thinkTick(): void {
    const action = this.m_curAction ??= this.m_actionQueue.pop();
    const status = action?.doAction();
    // It may have made way for another one meanwhile.
    if (status !== EAStatus.doing && this.m_curAction === action) this.m_curAction = undefined;
    if (status === EAStatus.fail) this.m_actionQueue = [];
    if (!this.m_curAction) MajorAiMgr.gInst.checkState();
  }

  /** Walks a piece of a way; if more follow he goes on running. */
  onMoveTo(point: Point, isMoreToCome: boolean): void {
    this.moveToPos(point, () => {
      if (isMoreToCome) return;
      this.m_isDirMove = false;
      this.playIdle();
    });
    this.m_isDirMove = true;
  }

  // ---- the chain of blows

  private get isStriking(): boolean {
    return this.m_curAction?.type === EActionType.normalSpell;
  }

  /** The clip of the next blow; none after the last. */
  getNormalSkillName(): string | undefined {
    return this.isFinishNormalOnce() ? undefined : `${McActNameGroup.atk}${this.m_normalSkillIndex++}`;
  }

  isFinishNormalOnce(): boolean {
    return this.m_normalSkillIndex > MAX_NORMAL_SKILL_INDEX;
  }

  resetNormalSkillIndex(): void {
    this.m_normalSkillIndex = 1;
  }

  /** A blow has ended: the one that waits begins at once. Answers whether there is one. */
  activeThinkNormalSpell(): boolean {
    if (!this.isStriking || !this.m_actionQueue.some(one => one.type === EActionType.normalSpell)) return false;
    this.m_curAction = undefined;
    this.thinkTick();
    return true;
  }

  override destroy(): void {
    super.destroy();
    this.m_curAction = undefined;
    this.m_actionQueue = [];
    if (CommandMgr.gInst.major === this) CommandMgr.gInst.major = undefined;
  }
}

const isOver = ({ status }: BaseAction) => status === EAStatus.finish || status === EAStatus.fail;
