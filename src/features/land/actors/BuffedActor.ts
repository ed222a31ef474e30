import { g } from '../../../core/g.ts';
import type { DisplayObject } from '../../../engine/display/DisplayObject.ts';
import { BodyActor } from './BodyActor.ts';
import { type FightBuffIconVo, noIcon } from './FightBuffIcon.ts';
import { type StatusMark, TopView } from './TopView.ts';

/** One of the buffs that he carries: which, and of what kind. */
interface Buff {
  onlyId: number;
  tagBuffId: number;
}

/** An actor who carries buffs: their icons over his head, their effects around him. Types are those of `EBuffActType`. */
export class BuffedActor extends BodyActor {
  protected m_topNode?: TopView;
  private readonly m_buffIdGroup = new Map<number, number[]>();
  private buffItemVoArr: FightBuffIconVo[] = [];
  private readonly m_buffEffectGroup = new Map<number, DisplayObject[]>();
  /** Buffs that are over, but whose effects stay until his next turn. */
  private m_nextHitBuffTypeGroup: number[] = [];

  // ---- what stands over his head

  /** Animals have none. */
  createTopView(): void {
    this.m_topNode ??= this.addChild(new TopView());
    this.updateHpPos();
  }

  protected updateHpPos(): void {
    if (this.m_topNode) this.m_topNode.y = this.getBodyBounds().top;
  }

  override setShowRect(rect: NonNullable<ReturnType<BodyActor['getShowRect']>>): void {
    super.setShowRect(rect);
    this.updateHpPos();
  }

  setTopNodeVisible(visible: boolean): void {
    if (this.m_topNode) this.m_topNode.visible = visible;
  }

  /** A mark beside his bars; without one that only goes. */
  setStatusMark(kind: StatusMark, mark?: DisplayObject): void {
    if (this.m_topNode) this.m_topNode.setMark(kind, mark, this.m_isFaceRight);
    else mark?.destroy();
  }

  // ---- buffs

  /** Buffs that show alike share an icon. */
  addBuff(type: number, { onlyId, tagBuffId }: Buff): void {
    const ids = this.m_buffIdGroup.get(type) ?? [];
    this.m_buffIdGroup.set(type, [...ids, onlyId]);
    const row = g.FightCtrl.getCurlModel().getBuffData(tagBuffId);
    if (!row?.icon || row.icon === noIcon) return;
    const icon = this.getBuffVo(row.show_type);
    if (icon) icon.count++;
    else this.buffItemVoArr.push({ buffId: tagBuffId, cofVo: row, count: 1 });
    this.showBuffIcons();
  }

  /** Whether he carries no other of the type. */
  removeBuff(type: number, { onlyId, tagBuffId }: Buff): boolean {
    const ids = this.m_buffIdGroup.get(type) ?? [];
    const place = ids.indexOf(onlyId);
    if (place >= 0) {
      ids.splice(place, 1);
      this.loseIcon(tagBuffId);
    }
    return !ids.length;
  }

  private loseIcon(buffId: number) {
    const row = g.FightCtrl.getCurlModel().getBuffData(buffId);
    const icon = row?.icon && row.icon !== noIcon ? this.getBuffVo(row.show_type) : undefined;
    if (!icon) return;
    icon.count--;
    if (!icon.count) this.buffItemVoArr = this.buffItemVoArr.filter(one => one !== icon);
    this.showBuffIcons();
  }

  private showBuffIcons() {
    this.m_topNode?.showBuffs([...this.buffItemVoArr]);
  }

  isBuffExist(type: number): boolean {
    return !!this.m_buffIdGroup.get(type)?.length;
  }

  getBuffVo(showType: number): FightBuffIconVo | undefined {
    return this.buffItemVoArr.find(({ cofVo }) => cofVo.show_type === showType);
  }

  clearAllBuff(): void {
    this.m_buffIdGroup.clear();
    this.buffItemVoArr = [];
    this.showBuffIcons();
  }

  // ---- their effects, which go on as long as he carries one of the type

  addBuffEffect(type: number, effect: DisplayObject, isUpper: boolean, nodeType: number): void {
    this.m_buffEffectGroup.set(type, [...this.m_buffEffectGroup.get(type) ?? [], effect]);
    this.addEffect(effect, isUpper, nodeType);
  }

  isBuffEffectExist(type: number): boolean {
    return !!this.m_buffEffectGroup.get(type)?.length;
  }

  removeBuffEffect(type: number): void {
    for (const effect of this.m_buffEffectGroup.get(type) ?? []) effect.destroy();
    this.m_buffEffectGroup.delete(type);
  }

  clearAllBuffEffect(): void {
    for (const type of [...this.m_buffEffectGroup.keys()]) this.removeBuffEffect(type);
  }

  setBuffVisible(visible: boolean): void {
    for (const effect of [...this.m_buffEffectGroup.values()].flat()) effect.visible = visible;
  }

  set nextHitBuffType(type: number) {
    this.m_nextHitBuffTypeGroup.push(type);
  }

  get nextHitBuffTypeGroup(): readonly number[] {
    return this.m_nextHitBuffTypeGroup;
  }

  /** Some of the waiting types are done with. */
  dropNextHitBuffTypes(...types: number[]): void {
    this.m_nextHitBuffTypeGroup = this.m_nextHitBuffTypeGroup.filter(type => !types.includes(type));
  }

  override clearOldInfo(): void {
    this.clearAllBuff();
    this.clearAllBuffEffect();
    this.m_nextHitBuffTypeGroup = [];
    super.clearOldInfo();
  }

  override destroy(): void {
    this.clearAllBuffEffect();
    super.destroy();
    this.m_topNode?.destroy();
    this.m_topNode = undefined;
  }
}
