import type { Group } from '../../engine/display/Group.ts';
import { HeadCell } from './HeadCell.ts';

/** A hero's portrait and level, and nothing else. */
export class HeroHeadSlot extends HeadCell {
  constructor(view: Group | undefined) {
    super(view, true, 'heroIcon');
  }

  updateData(hero?: { quality: number; iconId: number; level: number } | null): void {
    if (!this.view || !hero) return;
    this.setSource('bgQuality', `sys_icon_djbg${Math.min(hero.quality, 6)}`);
    this.portrait?.load(`hero/${hero.iconId}.png`);
    this.setText('heroLv', hero.level);
  }

  setLevVisible(shown: boolean): void {
    this.showPart('heroLv', shown);
  }
}
