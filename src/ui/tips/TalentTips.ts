import type { Image } from '../../engine/display/Image.ts';
import type { Label } from '../../engine/text/Label.ts';
import { ArrayCollection } from '../../engine/ui/ArrayCollection.ts';
import type { List } from '../../engine/ui/List.ts';
import type { g } from '../../core/g.ts';
import type { Notice } from '../../core/mvc/event.ts';
import * as HtmlUtil from '../../core/text/HtmlUtil.ts';
import { disposeDataGroup } from '../../core/utils/display.ts';
import { VRdBase } from '../../core/view/VRdBase.ts';
import { DarkTip } from './TipSheets.ts';
import { TALENTS_TIP_EVT } from './TipsConst.ts';

type Talent = ReturnType<typeof g.HeroCtrl.gHTalentDLs>[number];

/** A hero's talents: those that it has, and those to come. */
export class TalentTips extends DarkTip {
  declare list: List;

  constructor() {
    super('TalentTipsSkin');
    this.list.itemRenderer = TalentTipsItemRenderer;
    this.aDEvtLit(TALENTS_TIP_EVT, this.show, this);
  }

  private show(event: Notice<typeof TALENTS_TIP_EVT>) {
    this.list.dataProvider = new ArrayCollection(event.getData());
  }

  override onDestroy(): void {
    super.onDestroy();
    disposeDataGroup(this.list);
  }
}

/** The room that the mark of an effect takes at the start of the text. */
const besideMark = ' '.repeat(12);

export class TalentTipsItemRenderer extends VRdBase<Talent> {
  declare txImg: Image;
  declare descLabel: Label;

  constructor() {
    super();
    this.skinName = 'TalentTipsItemRendererSkin';
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    const { talent_data: { performance, dec, wake_dec }, isActivate, wakeLev } = this.data;
    this.currentState = isActivate ? 'hasAct' : 'noAct';
    this.txImg.visible = performance === 1;
    HtmlUtil.setHtml(this.descLabel, (performance === 1 ? besideMark : '') + (wakeLev > 0 ? wake_dec : dec));
  }
}
