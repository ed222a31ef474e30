import { g } from '../../../core/g.ts';
import { startTick, stopTick } from '../../../engine/ticker.ts';
import { BuffedActor } from './BuffedActor.ts';
import { DamageSums } from './DamageSums.ts';
import { EAttrType } from './NFightFloatConst.ts';

/** What is known of a fighter. */
export interface FightAttributes {
  baseId: number;
  star: number;
  skinId: number;
  level: number;
  stage: number;
  /** 1 to 6 in his line-up, and the number of his stand on the field. */
  pos: number;
  stand: number;
  /** Where he stands when he does nothing, and how far in front. */
  x: number;
  y: number;
  oriZindex: number;
  curHp: number;
  maxHp: number;
  anger: number;
  name: string;
  campId: number;
}

/** The trailing bar reaches the other in so many frames. */
const drainFrames = 14;

/** A fighter: his hit points and anger, what keeps him on his feet, and the damage that is still on its way to him. */
export class BonesActor extends BuffedActor {
  /** Each of them keeps him standing without hit points: a last skill, unyielding, a life that hangs on a thread. */
  isDeadUseSkill = false;
  isUnyield = false;
  isBlh = false;
  /** His death says that nobody can bring him back. */
  wdBanRe = false;
  /** Hears the share of hit points that he has lost, in percent. */
  hpCutCb?: (lost: number) => void;
  private readonly m_fightAttri: Partial<FightAttributes> = {};
  /** Words that float up when their time has come. */
  private readonly m_dyShowFloatSts = new Set<number>();
  private readonly sums = new DamageSums(amount => this.landLate(amount));
  /** What the trailing bar shows while it goes down, and by how much it does so each frame. */
  private m_tempHp = 0;
  private m_tickReduceHp = 0;
  private m_isPrepareMoveHp = false;

  protected override get baseId(): number {
    return this.m_fightAttri.baseId ?? 0;
  }

  // ---- attributes

  getFightAttri<K extends keyof FightAttributes>(name: K): FightAttributes[K] | undefined {
    return this.m_fightAttri[name] as FightAttributes[K] | undefined;
  }

  updateFightAttri<K extends keyof FightAttributes>(name: K, value: FightAttributes[K]): void {
    if (this.isDestroy()) return;
    this.m_fightAttri[name] = value as Partial<FightAttributes>[K];
    if (name === 'curHp' || name === 'maxHp') this.showHp();
    else if (name === 'baseId') this.updateDir();
    else if (name === 'anger') this.m_topNode?.showAnger(value as number);
    else if (name === 'campId') this.m_topNode?.showCamp(value as number);
    else if (name === 'name' && this.m_topNode) this.m_topNode.nameLb.text = value as string;
  }

  private showHp() {
    const { curHp, maxHp } = this.m_fightAttri;
    if (curHp === undefined || !maxHp) return;
    this.m_topNode?.showHp(curHp / maxHp, this.m_isPrepareMoveHp ? undefined : curHp / maxHp);
    this.hpCutCb?.(Math.floor((maxHp - curHp) / maxHp * 1000) / 10);
  }

  // ---- hit points and anger

  /** Never below 0, nor above the maximum. */
  addCurHp(change: number): void {
    const { curHp, maxHp } = this.m_fightAttri;
    if (curHp === undefined || maxHp === undefined) return;
    this.updateFightAttri('curHp', Math.min(Math.max(curHp + change, 0), maxHp));
  }

  changeAnger(change: number): void {
    this.updateFightAttri('anger', Math.max((this.m_fightAttri.anger ?? 0) + change, 0));
  }

  getHpIsOut(): boolean {
    return this.m_fightAttri.curHp === 0;
  }

  override getIsDead(): boolean {
    return this.getHpIsOut() && !this.isDeadUseSkill && !this.isUnyield && !this.isBlh;
  }

  /** He loses hit points; with `isTrailing` one bar stays behind until `startHpMoving`. */
  skillCutHp(amount: number, isTrailing = false): void {
    const { curHp } = this.m_fightAttri;
    if (!curHp || amount <= 0) return;
    if (isTrailing || this.m_isPrepareMoveHp) this.m_tempHp = Math.max(this.m_tempHp, curHp);
    if (isTrailing) this.m_isPrepareMoveHp = true;
    this.addCurHp(-amount);
  }

  /** The trailing bar slides down to the other. */
  startHpMoving(): void {
    const { curHp } = this.m_fightAttri;
    if (!this.m_isPrepareMoveHp || curHp === undefined) return;
    this.m_tickReduceHp = (this.m_tempHp - curHp) / drainFrames;
    startTick(this.checkHpMoving, this);
  }

  private checkHpMoving() {
    const { curHp = 0, maxHp } = this.m_fightAttri;
    if (curHp < this.m_tempHp && maxHp) {
      this.m_tempHp = Math.max(this.m_tempHp - this.m_tickReduceHp, curHp);
      this.m_topNode?.showTrailingHp(this.m_tempHp / maxHp);
    } else {
      this.stopHpMoving();
    }
  }

  private stopHpMoving() {
    this.m_isPrepareMoveHp = false;
    this.m_tempHp = 0;
    stopTick(this.checkHpMoving, this);
  }

  // ---- the damage of a skill with several blows, by the key of the change

  markSkillCutHpTotal(act: string, key: number, total: number, blows: number): void {
    this.sums.open(act, key, total, blows);
  }

  /** A blow lands; answers what he really loses by it. */
  takeBlow(key: number, blow: number, share: number): number {
    const amount = this.sums.take(key, blow, share);
    this.skillCutHp(amount, true);
    return amount;
  }

  /** The skill has ended: what hasn't landed lands now. */
  settleBlows(): void {
    this.sums.settleAll();
  }

  private landLate(amount: number) {
    const wasDead = this.getIsDead();
    this.skillCutHp(amount, true);
    if (!wasDead && this.getIsDead()) g.RoundFightAiMgr.removeExceptionalActor(this);
  }

  // ---- words that wait

  set dyFloatSt(kind: number) {
    this.m_dyShowFloatSts.add(kind);
  }

  isDyFloatSt(kind: number): boolean {
    return this.m_dyShowFloatSts.has(kind);
  }

  remDyFloatSt(kind: number): void {
    this.m_dyShowFloatSts.delete(kind);
    if (kind === EAttrType.unyield) this.exeUnyeildSt();
  }

  /** Who stands without hit points is half transparent. */
  private exeUnyeildSt() {
    if (this.m_body) this.m_body.alpha = this.isUnyield ? 0.5 : 1;
  }

  // ---- a new life, or none

  override clearOldInfo(): void {
    for (const name of Object.keys(this.m_fightAttri)) delete this.m_fightAttri[name as keyof FightAttributes];
    this.sums.clear();
    this.stopHpMoving();
    this.m_dyShowFloatSts.clear();
    this.isDeadUseSkill = this.isUnyield = this.isBlh = this.wdBanRe = false;
    this.exeUnyeildSt();
    super.clearOldInfo();
  }

  override destroy(): void {
    this.sums.clear();
    this.stopHpMoving();
    this.hpCutCb = undefined;
    super.destroy();
  }
}
