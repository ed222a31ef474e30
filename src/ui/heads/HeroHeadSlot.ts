import type { Group } from '../../engine/display/Group.ts';
import { IconCell } from '../parts/IconCell.ts';

/** A hero's portrait and level, and nothing else. */
export class HeroHeadSlot extends IconCell {
  constructor(view: Group | undefined) {
    super(view, 'heroIcon');
  }

  updateData(hero?: { quality: number; iconId: number; level: number } | null): void {
    if (!this.view || !hero) return;
    this.setSource('bgQuality', `sys_icon_djbg${Math.min(hero.quality, 6)}`);
    this.icon?.load(`hero/${hero.iconId}.png`);
    this.setText('heroLv', hero.level);
  }

  setLevVisible(shown: boolean): void {
    this.showPart('heroLv', shown);
  }
}
