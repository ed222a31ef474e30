import type { Group } from '../../engine/display/Group.ts';
import { Ease } from '../../engine/ease.ts';
import { removeTweens, tween } from '../../engine/tween.ts';
import { setComponentGray } from '../../core/utils/display.ts';
import { IconCell } from '../parts/IconCell.ts';

/** What its owner may say of the hero in a cell. */
export class HeroMarks extends IconCell {
  /** It can't be given away. */
  isLock = false;
  /** It has fallen: its cell only says so. */
  isDie = false;
  itemScale = 1;

  setLockStatus(isLocked: boolean): void {
    this.isLock = isLocked;
    this.showPart('lockGroup', isLocked);
  }

  setDie(isDead: boolean, isGray = true): void {
    this.isDie = isDead;
    this.showPart('dieGroup', isDead);
    this.setLvVisible(true);
    const body = this.part('upGroup');
    if (body && isGray) setComponentGray(body, !isDead);
  }

  setSelect(isTicked: boolean): void {
    this.showPart('gouGroup', isTicked);
  }

  /** The same by a status: 1 is a tick. */
  setExcute(status: number): void {
    this.setSelect(status === 1);
  }

  /** It stands in the main line-up, or helps another one; it is in use. */
  setShangZhen(isShown: boolean): void {
    this.showPart('shangzhenzhong', isShown);
  }
  setYuanZhu(isShown: boolean): void {
    this.showPart('yuanzhu', isShown);
  }
  setUse(isShown: boolean): void {
    this.showPart('useGroup', isShown);
  }

  /** It is away on an errand. */
  setCarryOut(isShown: boolean): void {
    this.showPart('carryOut', isShown);
  }

  /** In the handbook: nobody has ever had it; it can be activated, for a reward; it can gain a star. */
  setHave(isShown: boolean): void {
    this.showPart('isHave', isShown);
  }
  setJiHuo(isShown: boolean, reward: number | string = '0'): void {
    this.showPart('jihuo', isShown);
    this.setText('mony', reward);
  }
  setShengXing(isShown: boolean): void {
    this.showPart('shengxing', isShown);
  }

  setIsHeXin(isShown: boolean): void {
    this.showPart('hexin', isShown);
  }

  setGray(isShown: boolean): void {
    this.showPart('grayImg', isShown);
  }

  /** The button that leads to its page in the handbook. */
  setOpHeroHBMUi(isShown: boolean): void {
    this.showPart('opHeroHBMUi', isShown);
  }

  showRed(isShown: boolean): void {
    this.showPart('redImg', isShown);
  }

  setLvVisible(isShown: boolean): void {
    this.showPart('goodNum', isShown);
  }

  setLevCount(isShown: boolean): void {
    this.showPart('numGroup', isShown);
    this.setLvVisible(isShown);
  }

  // ---- the cell as a whole

  setScale(scale: number): void {
    this.itemScale = scale;
    this.place({ scaleX: scale, scaleY: scale });
  }

  setAnchor(x: number, y: number): void {
    this.place({ anchorOffsetX: x, anchorOffsetY: y });
  }

  setPos(x: number, y: number): void {
    this.place({ x, y });
  }

  private place(values: Partial<Group>) {
    if (this.view) Object.assign(this.view, values);
  }

  /** It swells once, in joy. */
  setTween(): void {
    if (!this.view) return;
    const [scale, large] = [this.itemScale, this.itemScale + .1];
    removeTweens(this.view);
    tween(this.view).to({ scaleX: large, scaleY: large }, 250, Ease.backOut).to({ scaleX: scale, scaleY: scale }, 250, Ease.backOut);
  }
}
