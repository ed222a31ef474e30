/*
 * Shows titled sections of rules in a popup. `ETCtrl.opETdescUi` opens the window and sends the
 * sections with `TRIAL_RULES_EVT`; the window holds no rules itself and stays empty until that
 * event comes.
 */
import type { Label } from '../../../engine/text/Label.ts';
import { ArrayCollection } from '../../../engine/ui/ArrayCollection.ts';
import type { List } from '../../../engine/ui/List.ts';
import { g } from '../../../core/g.ts';
import * as HtmlUtil from '../../../core/text/HtmlUtil.ts';
import { disposeDataGroup } from '../../../core/utils/display.ts';
import { Popup } from '../../../core/view/Popup.ts';
import { VRdBase } from '../../../core/view/VRdBase.ts';
import { type RulesSection, TRIAL_RULES_EVT } from './ETConst.ts';

/** The rules of any feature, section by section. */
export class ETDescUi extends Popup {
  declare list: List;

  constructor() {
    super('ETDescUiSk', g.ETCtrl, 'panel');
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    // A later event replaces the whole list, so sections of two features don't mix.
    this.aDEvtLit(TRIAL_RULES_EVT, event => this.list.dataProvider = new ArrayCollection(event.getData()), this);
  }

  override onDestroy(): void {
    disposeDataGroup(this.list);
    super.onDestroy();
  }
}

export class ETDescRndr extends VRdBase<RulesSection> {
  declare titleLabel: Label;
  declare descLabel: Label;

  constructor() {
    super();
    this.skinName = 'ETDescRndrSk';
  }

  protected override dataChanged(): void {
    this.titleLabel.text = this.data.title;
    // The description is markup; the title is set as plain text, so tags in it would show as they
    // stand.
    HtmlUtil.setHtml(this.descLabel, this.data.desc);
  }
}
