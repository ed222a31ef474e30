import { randomArrayIndex } from '../../../../core/utils/data.ts';
import type { Point } from '../../../../engine/display/DisplayObject.ts';
import { tickerTime } from '../../../../engine/ticker.ts';
import { CommandMgr } from './CommandMgr.ts';

/** Walks from point to point, never to the same one twice in a row. */
export class FreeWalkAi {
  private m_curPosIndex = -1;

  constructor(private readonly points: readonly Point[]) {}

  /** The actor has no command. */
  onDoing(): void {
    const others = this.points.map((_, index) => index).filter(index => index !== this.m_curPosIndex);
    if (!others.length) return;
    this.m_curPosIndex = others[randomArrayIndex(others.length)];
    CommandMgr.gInst.majorMove({ ...this.points[this.m_curPosIndex] });
  }
}

/** Does so for as many ms as `spaceTime` says, and then stands. */
export class MapAutoAi extends FreeWalkAi {
  private readonly end: number;

  constructor({ posGroup, spaceTime }: { posGroup: readonly Point[]; spaceTime: number }) {
    super(posGroup);
    this.end = tickerTime() + spaceTime;
  }

  override onDoing(): void {
    if (tickerTime() < this.end) super.onDoing();
  }
}

/** What the player's actor does by himself while he has no command. */
export class MajorAiMgr {
  static readonly gInst = new MajorAiMgr();
  /** None while he only stands. */
  private ai?: FreeWalkAi;

  setState(ai?: FreeWalkAi): void {
    this.ai = ai;
  }

  /** He also gives up what he does just now. */
  stopAi(): void {
    this.setState();
    CommandMgr.gInst.major?.clearAllAction();
  }

  checkState(): void {
    this.ai?.onDoing();
  }
}
