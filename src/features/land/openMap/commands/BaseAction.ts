import type { MajorActor } from '../actors/MajorActor.ts';

/** Which action may take the place of another. */
export const EAPriority = { low: 0, middle: 1, high: 2 } as const;
export type Priority = (typeof EAPriority)[keyof typeof EAPriority];

export const EAStatus = { ready: 0, doing: 1, finish: 2, fail: 3 } as const;
export type Status = (typeof EAStatus)[keyof typeof EAStatus];

export const EActionType = { move: 0, dir: 1, spell: 2, normalSpell: 3 } as const;
export type ActionType = (typeof EActionType)[keyof typeof EActionType];

/** A command that an actor carries out, frame by frame. */
export abstract class BaseAction {
  abstract readonly type: ActionType;
  readonly priority: Priority = EAPriority.low;
  /** Whether another one of the same priority may take its place. */
  readonly isCanBreak: boolean = true;
  private m_status: Status = EAStatus.ready;

  constructor(protected readonly m_entity: MajorActor) {}

  get status(): Status {
    return this.m_status;
  }

  doAction(): Status {
    if (this.m_status === EAStatus.ready && this.isExecute()) this.m_status = EAStatus.doing;
    if (this.m_status === EAStatus.doing) this.onDoing();
    return this.m_status;
  }

  /** Another one takes its place. @param isWalkingOn that one walks too: nobody needs to stand still in between. */
  stopAction(isWalkingOn = false): void {
    this.m_status = EAStatus.fail;
    this.onFail(isWalkingOn);
  }

  finishAction(): void {
    this.m_status = EAStatus.finish;
  }

  /** Whether it can begin. One that can't has already finished or failed. */
  protected isExecute(): boolean {
    return true;
  }

  protected abstract onDoing(): void;

  protected onFail(_isWalkingOn: boolean): void {}
}
