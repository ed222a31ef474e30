import type { Group } from '../../engine/display/Group.ts';
import type { Label } from '../../engine/text/Label.ts';
import type { SkinName } from '../../engine/ui/skins.ts';
import { VRdBase } from '../../core/view/VRdBase.ts';
import { HeadSlot, type PlayerHead } from '../../ui/heads/HeadSlot.ts';

/** Another player in a list: who he is, how strong, and whether he is there. */
export abstract class PlayerRow<T> extends VRdBase<T | undefined> {
  declare head: Group;
  declare nameLabel: Label;
  declare powerLabel: Label;
  declare onlineLabel: Label;
  private readonly headSlot: HeadSlot;

  constructor(skin: SkinName) {
    super();
    this.skinName = skin;
    this.headSlot = this.hold(new HeadSlot(this.head));
  }

  /** @param absence what is said of who isn't there; nothing of who is. */
  protected showPlayer(head: PlayerHead, name: string, power: number, absence?: string): void {
    this.headSlot.updateData(head);
    this.nameLabel.text = name;
    this.powerLabel.text = `${power}`;
    Object.assign(this.onlineLabel, absence ? { text: absence, style: 'newfontStyle55' } : { text: '在线', style: 'newfontStyle19' });
  }
}
