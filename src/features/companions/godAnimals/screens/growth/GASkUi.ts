import type { Label } from '../../../../../engine/text/Label.ts';
import { ArrayCollection } from '../../../../../engine/ui/ArrayCollection.ts';
import { ItemRenderer } from '../../../../../engine/ui/ItemRenderer.ts';
import type { List } from '../../../../../engine/ui/List.ts';
import { g } from '../../../../../core/g.ts';
import { GOD_ANIMAL_SKILLS_EVT } from '../../GAConst.ts';
import { setHtml } from '../../../../../core/text/HtmlUtil.ts';
import { disposeDataGroup } from '../../../../../core/utils/display.ts';
import { Popup } from '../../../../../core/view/Popup.ts';
import type { SkillVo } from '../../records.ts';

/** What an artefact does in battle from a star on. */
export class GASkRndr extends ItemRenderer<SkillVo> {
  declare nameLabel: Label;
  declare conditionLabel: Label;
  declare descLabel: Label;

  constructor() {
    super();
    this.skinName = 'GASkRndrSk';
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    const { name, desc, lv } = this.data;
    this.nameLabel.text = `${name} Lv.${lv + 1}`;
    this.conditionLabel.text = `神器${lv}星激活`;
    setHtml(this.descLabel, desc);
  }
}

/** All that it can learn. */
export class GASkUi extends Popup {
  declare itemList: List;

  constructor() {
    super('GASkUiSk', g.GACtrl, 'panel');
    this.itemList.itemRenderer = GASkRndr;
    this.aDEvtLit(GOD_ANIMAL_SKILLS_EVT, event => this.itemList.dataProvider = new ArrayCollection(event.getData()), this);
  }

  override onDestroy(): void {
    disposeDataGroup(this.itemList);
    super.onDestroy();
  }
}
