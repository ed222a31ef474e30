import { EActorType } from '../../actors/EntityConst.ts';
import type { Point } from '../../../../engine/display/DisplayObject.ts';
import { tickerTime } from '../../../../engine/ticker.ts';
import { CommandMgr } from '../commands/CommandMgr.ts';
import { MoveActor } from './MoveActor.ts';

/** What a monster is about; `none` while it walks. */
export const EMonsterAiStatus = { none: 0, attacking: 1, idle: 2, skill: 3, attacked: 4, freeRun: 5, interval: 6, dead: 7 } as const;
type AiStatus = (typeof EMonsterAiStatus)[keyof typeof EMonsterAiStatus];

const { none, attacking, idle, skill, attacked, freeRun, interval, dead } = EMonsterAiStatus;

/** Ms: a monster looks around again after at most so long. */
const longestInterval = 5000;
/** Pixels, across and down: so near it strikes, so near it comes to strike, and so far it runs back. */
const strikeRange = { x: 100, y: 10 };
const sightRange = 400;
const runLength = 500;
/** It stops so many pixels beside whom it strikes. */
const strikeDistance = 50;
/** Whoever is hit shakes up and down: a new height every so many ms. */
const SHOCK_INTERVAL_TIMER = 66;
const SHOCK_ADD_Y = [-2, -5, 0, -6, 0, -5, -1, -4];

/** A monster that roams a map, and comes to strike the player's actor. */
export class MonsterActor extends MoveActor {
  m_aiStatus: AiStatus = interval;
  private readonly m_intervalTime = Math.random() * longestInterval;
  /** Since when it waits. */
  private m_curTickTime = tickerTime();
  private m_curHp = 100_000;
  /** From when to when it shakes. */
  private shock?: { start: number; end: number };

  constructor(handler?: number) {
    super(handler);
    this.m_actorType = EActorType.monster;
    this.startCheckSelfTick();
  }

  setMaxHp(value: number): void {
    this.m_curHp = value;
  }

  /** From now on it does nothing any more. */
  dead(): void {
    this.stopMove();
    this.endSkill();
    this.m_aiStatus = dead;
  }

  isCanAttacked(): boolean {
    return this.m_aiStatus !== dead;
  }

  protected override checkSelfTick(): void {
    super.checkSelfTick();
    this.checkShock();
    if (this.m_curHp > 0) this.checkAi();
  }

  // ---- what it is about

  private checkAi() {
    const { m_aiStatus } = this;
    if (m_aiStatus === interval && tickerTime() - this.m_curTickTime > this.m_intervalTime) this.m_aiStatus = idle;
    else if (m_aiStatus === idle) this.lookAround();
    else if (m_aiStatus === skill) this.strike();
    else if (m_aiStatus === freeRun) this.walk({ x: this.x + (this.m_isFaceRight ? -runLength : runLength), y: this.y }, () => this.setIntervalStatus());
  }

  private setIntervalStatus() {
    this.m_aiStatus = interval;
    this.m_curTickTime = tickerTime();
  }

  /** How far the player's actor is away. */
  private get way(): Point | undefined {
    const { major } = CommandMgr.gInst;
    return major && { x: major.x - this.x, y: major.y - this.y };
  }

  private lookAround() {
    const { way } = this;
    if (!way || Math.abs(way.x) > sightRange && Math.abs(way.y) > sightRange) this.setIntervalStatus();
    else if (isWithinReach(way)) this.m_aiStatus = skill;
    else this.walk({ x: this.x + way.x - Math.sign(way.x || -1) * strikeDistance, y: this.y + way.y }, () => this.m_aiStatus = skill);
  }

  private walk(point: Point, arrived: () => void) {
    this.m_aiStatus = none;
    this.moveToPos(point, () => {
      this.playIdle();
      arrived();
    });
  }

  private strike() {
    const { way } = this;
    if (!way || !isWithinReach(way)) return this.setIntervalStatus();
    if (way.x) this.setIsRight(way.x > 0);
    this.m_aiStatus = attacking;
    this.playSkill('attack', () => this.setIntervalStatus());
  }

  // ---- being hit

  /** @param shockTime ms for which it shakes and can't do anything. */
  attackedByMajor(damage: number, shockTime: number): void {
    this.m_curHp = Math.max(0, this.m_curHp - damage);
    if (!shockTime || this.m_aiStatus === attacking || this.m_aiStatus === dead) return;
    this.stopMove();
    if (this.m_aiStatus !== attacked) this.playHit();
    this.m_aiStatus = attacked;
    this.shock = { start: tickerTime(), end: tickerTime() + shockTime };
  }

  private checkShock() {
    if (!this.shock || !this.m_body) return;
    const { start, end } = this.shock;
    const now = tickerTime();
    if (now < end) {
      this.m_body.y = SHOCK_ADD_Y[Math.floor((now - start) / SHOCK_INTERVAL_TIMER) % SHOCK_ADD_Y.length];
      return;
    }
    this.m_body.y = 0;
    this.shock = undefined;
    this.stopHit();
    if (this.m_aiStatus !== dead) this.m_aiStatus = idle;
  }
}

const isWithinReach = ({ x, y }: Point) => Math.abs(x) <= strikeRange.x && Math.abs(y) <= strikeRange.y;
