/** How a watched battle went, and a row for battles of the ladder: nothing shows them yet. */
import { g } from '../../../core/g.ts';
import { Popup } from '../../../core/view/Popup.ts';
import { VRdBase } from '../../../core/view/VRdBase.ts';
import type { Group } from '../../../engine/display/Group.ts';
import type { Image } from '../../../engine/display/Image.ts';
import type { Label } from '../../../engine/text/Label.ts';
import { tween } from '../../../engine/tween.ts';
import type { Button } from '../../../engine/ui/Button.ts';
import { HeadSlot } from '../../../ui/heads/HeadSlot.ts';
import type { CustomImage } from '../../../ui/parts/CustomImage.ts';
import { sealOf, type Video, VIDEO_RESULT_EVT, type Watched } from './VdoConst.ts';

/** The light behind both turns once in so many milliseconds. */
const turn = 3000;

export class VdoRslt extends Popup {
  declare cp10: Group;
  declare cp11: Group;
  declare cp20: Image;
  declare cp21: Image;
  declare cp30: Label;
  declare cp31: Label;
  declare cp4: Image;
  /** Statistics, another look at the battle, and the way out. */
  declare cp2: Button;
  declare cp3: Button;
  declare cp5: Button;
  private heads: HeadSlot[] = [];

  constructor() {
    super('VdoRsltSk', g.VdoCtrl, 'panel');
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.heads = [this.cp10, this.cp11].map(head => new HeadSlot(head, true));
    tween(this.cp4, { loop: true }).to({ rotation: 360 }, turn);
    this.button(this.cp2, () => g.FightCtrl.showFightCountUi());
    this.button(this.cp3, () => {
      this.onHide();
      g.FightCtrl.replayCurRoundFight();
    });
    this.button(this.cp5, this.onHide);
    this.aDEvtLit(VIDEO_RESULT_EVT, event => this.show(event.getData()), this);
  }

  private show({ atkNm, defNm, isSuc, atkHd, defHd }: Watched) {
    this.cp30.text = atkNm;
    this.cp31.text = defNm;
    this.cp20.source = sealOf(isSuc);
    this.cp21.source = sealOf(!isSuc);
    [atkHd, defHd].forEach((player, side) => this.heads[side].updateData(player));
  }

  override onDestroy(): void {
    for (const head of this.heads) head.destroy();
    super.onDestroy();
  }
}

/** Who fought on the ladder, from which tiers, and who won. */
export class VdoKfRndr extends VRdBase<Video> {
  declare lbName0: Label;
  declare lbName1: Label;
  declare imgIc0: CustomImage;
  declare imgIc1: CustomImage;
  declare imgSeal0: Image;
  declare imgSeal1: Image;
  declare playBtn: Button;

  constructor() {
    super();
    this.skinName = 'VdoKfRndrSk';
    this.button(this.playBtn, () => g.VdoCtrl.replayGame(this.data.record_id));
  }

  protected override dataChanged(): void {
    const { fighter_list, result } = this.data;
    [this.lbName0, this.lbName1].forEach((label, side) => label.text = fighter_list[side].name_1);
    [this.imgSeal0, this.imgSeal1].forEach((seal, side) => seal.source = sealOf(result === side + 1));
    [this.imgIc0, this.imgIc1].forEach((icon, side) => {
      const tier = g.VdoCtrl.getGradCfg(fighter_list[side].dan);
      icon.visible = !!tier;
      if (tier) icon.loadRemoteIcon(`kflol/kf_icon_dwx${tier.prefix}.png`);
    });
  }
}
