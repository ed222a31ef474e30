import type { Group } from '../../../engine/display/Group.ts';
import type { Label } from '../../../engine/text/Label.ts';
import { g } from '../../../core/g.ts';
import { setComponentGray } from '../../../core/utils/display.ts';
import type { ViewUiBase } from '../../../core/view/ViewUiBase.ts';
import { ItemSlot } from '../../../ui/item/ItemSlot.ts';
import type { XunBLuckVo } from './records.ts';

const places = 5;

/** Whether a reward waits to be taken. */
export const isDue = ({ status, lkVal }: XunBLuckVo, luck: number): boolean => !status && luck >= lkVal;

/** The rewards for luck, above its bar. */
export class LuckRewards {
  private readonly parts: Group[];
  private readonly slots: ItemSlot[];
  private rewards: XunBLuckVo[] = [];

  /** In parts "luck0" to "luck4" of a screen. */
  constructor(view: ViewUiBase, above: Group, tapped: (reward: XunBLuckVo) => void) {
    this.parts = Array.from({ length: places }, (_, index) => above.getChildByName(`luck${index}`) as Group);
    this.slots = this.parts.map(part => new ItemSlot(part.getChildByName('item') as Group, true));
    for (const [index, part] of this.parts.entries()) {
      view.button(part, () => {
        // Until the zone has told them there is nothing to tap.
        if (this.rewards[index]) tapped(this.rewards[index]);
      });
    }
  }

  /** Those that are taken are grey. */
  show(rewards: XunBLuckVo[], luck: number): void {
    this.rewards = rewards;
    for (const [index, part] of this.parts.entries()) {
      const reward = rewards[index];
      part.visible = !!reward;
      if (!reward) continue;
      (part.getChildByName('needLabel') as Label).text = `${reward.lkVal}`;
      this.slots[index].setIsHero(!!g.HeroCtrl.getHeroBaseByBaseId(reward.award?.base_id ?? 0));
      this.slots[index].updateData(reward.award, reward.propVo);
      this.slots[index].setRed(isDue(reward, luck));
      setComponentGray(part, !reward.status, true);
    }
  }

  destroy(): void {
    for (const slot of this.slots) slot.destroy();
  }
}
