import type { DisplayObject } from '../../../../engine/display/DisplayObject.ts';
import type { Image } from '../../../../engine/display/Image.ts';
import type { Label } from '../../../../engine/text/Label.ts';
import { g } from '../../../../core/g.ts';
import { convertActivityTime } from '../../../../core/utils/time.ts';
import { VRdBase } from '../../../../core/view/VRdBase.ts';
import { Countdown } from '../../../../core/world/Countdown.ts';
import type { SkinVo } from './wardrobe.ts';
import { HeldIcon } from '../../../../ui/parts/HeldIcon.ts';

/** A skin in the list of a hero's: its picture, and whether the player has it. */
export class HSkinItem extends VRdBase<SkinVo> {
  /** The frame round the one that the screen shows. */
  declare cp0: DisplayObject;
  declare cp1: DisplayObject;
  /** For good, until when, or not at all. */
  declare cp2: Label;
  declare cp3: Image;
  declare cp4: Image;
  declare cp5: Label;
  /** The mark of the one that is worn. */
  declare cp6: DisplayObject;
  private readonly countdown = new Countdown();
  private readonly icon: HeldIcon;

  constructor() {
    super();
    this.skinName = 'HSkItemSk';
    this.icon = new HeldIcon(this.cp4);
    this.button(this.cp1, () => this.data && g.HeroCtrl.skItemClick(this.data));
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    const { skin_id, name, source_data, isCur, isWear, time } = this.data;
    this.cp3.source = skin_id ? 'sys_bg_wujiangpf2' : 'sys_bg_wujiangpf1';
    this.cp5.text = name;
    if (source_data) this.icon.load(`herocard/${source_data.icon}.png`);
    else this.icon.release();
    this.cp0.visible = isCur;
    this.cp6.visible = isWear;
    if (time) this.countdown.start(time, left => this.tell(left && convertActivityTime(left)));
    else this.countdown.stop();
    if (!time) this.tell(time === 0 && '永久');
  }

  private tell(time: string | false | 0) {
    Object.assign(this.cp2, { text: time || '未获得', style: time ? 'newfontStyle45' : 'newfontStyle84' });
  }

  override vRDestroy(): void {
    this.countdown.stop();
    this.icon.release();
    super.vRDestroy();
  }
}
