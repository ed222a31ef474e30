/*
 * Shows a hero's cell together with a progress bar, a red mark and a label. `updateData` hides
 * everything first, keeps the record, fills the cell and then passes life or a count to
 * `updateProgressBar`, which reads the kept record to tell the two apart. What the owner sets goes
 * straight through to the inner cell. Without a view there is no cell, and the setters for it do
 * nothing.
 */
import type { DisplayObject } from '../../engine/display/DisplayObject.ts';
import type { Group } from '../../engine/display/Group.ts';
import type { Label } from '../../engine/text/Label.ts';
import type { ProgressBar } from '../../engine/ui/ProgressBar.ts';
import { g } from '../../core/g.ts';
import { EWayType, type WayType } from '../tips/TipsConst.ts';
import { type HeroCell, HeroItemSlot } from './HeroItemSlot.ts';

/** A hero, and what its bar shows: its life, or how many of something there are. */
export interface HeroBarCell extends HeroCell {
  hpValue?: number | null;
  maxHpValue?: number;
  curNum?: number;
  maxNum?: number;
  is_select?: boolean;
}

/** Where heroes of others stand too: each is shown as its record says. */
const expeditions: WayType[] = [EWayType.expedition, EWayType.expeditionPray, EWayType.mzTips];

/** A hero's cell with a bar under it. */
export class HIBarSlot {
  private readonly cell?: HeroItemSlot;
  private readonly parts: Partial<Record<'progress' | 'red' | 'progressLabel', DisplayObject>> = {};
  private record?: HeroBarCell;

  constructor(private view: Group | undefined, noTap = false) {
    if (!view) return;
    const part = <Part extends DisplayObject>(name: string) => view.getChildByName(name) as Part;
    this.cell = Object.assign(new HeroItemSlot(part<Group>('goodsItem'), noTap), { wayType: EWayType.herofuse, isShowLev: false });
    this.cell.updateData();
    this.parts = { progress: part('progress'), red: part('red'), progressLabel: part('progressLabel') };
  }

  setItemType(itemType: number, isShowName = false): void {
    if (this.cell) Object.assign(this.cell, { itemType, isShowName });
  }
  setWayType(wayType: WayType): void {
    if (this.cell) this.cell.wayType = wayType;
  }
  setSelect(isTicked: boolean): void {
    this.cell?.setSelect(isTicked);
  }
  setYuanZhu(isShown: boolean): void {
    this.cell?.setYuanZhu(isShown);
  }
  setLock(isLocked: boolean): void {
    this.cell?.setLockStatus(isLocked);
  }

  private get isExpedition() {
    return expeditions.includes(this.cell!.wayType);
  }

  updateData(hero?: HeroBarCell | null): void {
    this.resetView();
    if (!this.view || !hero) return;
    // Has to come before the bar is filled, since `updateProgressBar` takes from it whether the
    // numbers are life.
    this.record = hero;
    this.view.visible = true;
    this.showHero(hero);
    const { hpValue, maxHpValue = 0, curNum, maxNum, is_select } = hero;
    // A life of 0 counts as given, so a fallen hero still gets his bar. Where a record has both
    // life and a count, life is shown.
    if (hpValue !== undefined && hpValue !== null) this.updateProgressBar(hpValue, maxHpValue);
    else if (curNum !== undefined && maxNum !== undefined) this.updateProgressBar(curNum, maxNum);
    // Left out, the tick stays as the cell has it.
    if (is_select !== undefined) this.setSelect(is_select);
  }

  /** A hero of the player's shows as it is now, anybody else's only who it is. */
  private showHero(hero: HeroBarCell) {
    const cell = this.cell!;
    if (this.isExpedition) {
      cell.isShowLev = true;
      return cell.updateData(hero);
    }
    const { base_id, id = 0, star, realm, wakeLev } = hero;
    const own = g.HeroCtrl.getHeroDataByHeroId(id);
    // Replaces whatever way the owner has set, unless it is one of the expeditions, which returned
    // above.
    cell.wayType = own ? EWayType.herotran : EWayType.herofuse;
    // The level isn't passed on for a hero of somebody else.
    cell.updateData(own ?? { base_id, id, star, realm, wakeLev });
  }

  updateProgressBar(value: number, maximum: number): void {
    const { progress, red, progressLabel } = this.parts as { progress: ProgressBar; red: DisplayObject; progressLabel: Label };
    Object.assign(progress, { minimum: 0, maximum, value, visible: true });
    if (progress.labelDisplay) progress.labelDisplay.visible = false;
    // Shown from a full bar on: at 5 of 5 or 7 of 5, but not at 4 of 5.
    red.visible = value >= maximum && !this.isExpedition;
    const isLife = this.record?.hpValue !== undefined && this.record.hpValue !== null;
    // Only life decides this: 0 marks the hero as fallen, while a count of 0 says nothing about
    // him.
    if (isLife) this.cell!.setDie(!value);
    // A count reads like "3/5"; for life the label stays empty.
    Object.assign(progressLabel, { visible: true, text: isLife ? '' : `${value}/${maximum}` });
  }

  /**
   * Needs a slot with a view, as `setBarVis` and `updateProgressBar` do: without one there is no
   * bar to change.
   */
  setProgressPos(_x: number, y: number): void {
    this.parts.progress!.y = y;
  }

  setBarVis(isShown: boolean): void {
    this.parts.progress!.visible = isShown;
  }

  resetView(): void {
    if (!this.view) return;
    this.view.visible = false;
    this.cell!.resetView();
    // Only `updateProgressBar` shows these again, so a hero without numbers has no bar.
    for (const part of Object.values(this.parts)) part.visible = false;
  }

  destroy(): void {
    // Goes first: once the view is dropped, `resetView` returns at once and the cell would not be
    // reset.
    this.resetView();
    this.view = this.record = undefined;
    this.cell?.destroy();
  }
}
