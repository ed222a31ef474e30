import type { Button } from '../../../engine/ui/Button.ts';
import { ArrayCollection } from '../../../engine/ui/ArrayCollection.ts';
import { ItemRenderer } from '../../../engine/ui/ItemRenderer.ts';
import type { List } from '../../../engine/ui/List.ts';
import { g } from '../../../core/g.ts';
import { SettingPopup } from './popups.ts';
import type { Question } from './SettingModel.ts';

/** Where the button for reports stands: beside the one for customer service, or alone. */
const [beside, alone] = [366, 236];

/** What players ask often, with the ways to customer service and to reporting a fault. */
export class ServiceUi extends SettingPopup {
  declare questionList: List;
  declare contactBtn: Button;
  declare bugBtn: Button;

  constructor() {
    super('ServiceSkin');
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.questionList.dataProvider = new ArrayCollection(g.SettingCtrl.getCurlModel().gQueCfg);
    const { isShowKf } = g.SettingCtrl;
    this.contactBtn.visible = this.contactBtn.includeInLayout = isShowKf;
    this.bugBtn.x = isShowKf ? beside : alone;
    this.button(this.contactBtn, () => g.SettingCtrl.contactService());
    this.button(this.bugBtn, () => g.SettingCtrl.openCommitBugUi());
  }
}

/** A question and its answer. */
export class SerItem extends ItemRenderer<Question> {
  constructor() {
    super();
    this.skinName = 'SerIRdrSk';
  }
}
