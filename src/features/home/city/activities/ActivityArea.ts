import { Group } from '../../../../engine/display/Group.ts';
import { g } from '../../../../core/g.ts';
import { EActivityId } from '../../../../core/lists/NCityConst.ts';
import { rUiClkEft } from '../../../../core/utils/clickEffect.ts';
import type { ActivityButton } from './ActivityButtons.ts';
import { CityMainActBtn } from './CityMainActBtn.ts';

/** Guides find a button by the name of its activity. */
const names = new Map<number, string>(Object.entries(EActivityId).map(([name, id]) => [id, name]));

/** The buttons of activities: rows of five from the right, a column at the left edge, and one at the right. */
export class ActivityArea extends Group {
  /** Which button stood where when they were placed last. */
  private stood = new Map<string, CityMainActBtn>();

  private get buttons(): CityMainActBtn[] {
    return this.children as CityMainActBtn[];
  }

  /** Those that stay are kept: features report one after the other when play begins. */
  show(rows: readonly ActivityButton[]): void {
    const shown = rows.filter(isShown).map(row => this.buttons.find(one => one.btnData === row) ?? makeButton(row));
    for (const one of this.buttons.filter(one => !shown.includes(one))) one.destroy();
    shown.forEach((one, index) => this.addChildAt(one, index));
    this.update();
  }

  /** A second has gone, or a feature has changed something. */
  update(): void {
    for (const one of this.buttons) one.update();
    this.place();
  }

  showWarScope(isAcrossServers: boolean): void {
    this.buttons.find(one => one.btnData.icon_name === 'guildWar')?.showScope(isAcrossServers);
  }

  /** Where the words of a region end, 1 being the block, 2 the column at the left, 3 that at the right; 0 without one. */
  endOf(region: number): number {
    return Math.max(0, ...this.buttons.filter(one => one.btnData.icon_type === region).map(one => one.y + one.wordsEnd));
  }

  /** At the right, buttons without a time stand closer. */
  private place() {
    const counts = [0, 0, 0, 0];
    let rightY = -6;
    for (const one of this.buttons) {
      const region = one.btnData.icon_type;
      const index = counts[region]++;
      if (region === 1) Object.assign(one, { x: 513 - 100 * (index % 5), y: 122 * Math.floor(index / 5) });
      else if (region === 2) Object.assign(one, { x: 15, y: 143 * index });
      else Object.assign(one, { x: 610, y: rightY });
      if (region === 3) rightY += one.height;
    }
    this.findMoved();
  }

  /** When play begins, buttons come one after the other, and take each other's places. */
  private findMoved() {
    const stand = new Map(this.buttons.map(one => [`${one.x} ${one.y}`, one]));
    for (const [place, one] of stand) if ((this.stood.get(place) ?? one) !== one) g.GameWorld.worldStage!.touches.replace(one);
    this.stood = stand;
  }
}

function makeButton(row: ActivityButton): CityMainActBtn {
  const button = Object.assign(new CityMainActBtn(row), { name: names.get(row.id) });
  button.group.addEventListener('tap', () => g.CityCtrl.clickActivityBtn(row.id));
  rUiClkEft(button.group, 1.1);
  return button;
}

/** What is paid for isn't offered everywhere. */
function isShown({ id, is_recharge }: ActivityButton): boolean {
  const { isShieldCharge, iosAudit } = g.GameConfig;
  return !is_recharge || !isShieldCharge || iosAudit && id === EActivityId.rechargeGroup;
}
