import type { List } from '../../../../engine/ui/List.ts';
import { ArrayCollection } from '../../../../engine/ui/ArrayCollection.ts';
import type { SkinName } from '../../../../engine/ui/skins.ts';
import { g } from '../../../../core/g.ts';
import type { Label } from '../../../../engine/text/Label.ts';
import { setHtml } from '../../../../core/text/HtmlUtil.ts';
import { disposeDataGroup } from '../../../../core/utils/display.ts';
import { ViewUiBase } from '../../../../core/view/ViewUiBase.ts';

/** Says what animals do for all heroes. */
export const showShare = (label: Label): void => setHtml(label, '全部灵兽属性的<font color=#BBFB97>20%</font>加成给全体修士');

/** A page of the animals' home: it is drawn anew whenever it shows, and after what concerns it. */
export abstract class AnimalPage extends ViewUiBase {
  declare itemList: List;

  constructor(skin: SkinName) {
    super();
    this.name = skin.slice(0, -'Skin'.length);
    this.aSkCplLit();
    this.vCtrl = g.SpiritAnimalCtrl;
    this.skinName = skin;
  }

  protected abstract refresh(): void;

  override onShow(): void {
    super.onShow();
    this.refresh();
  }

  /** Fills a list, which the page empties in the end. */
  protected fill(list: List, records: unknown[]): void {
    if (list.dataProvider) (list.dataProvider as ArrayCollection).source = records;
    else list.dataProvider = new ArrayCollection(records);
  }

  override onDestroy(): void {
    disposeDataGroup(this.itemList);
    super.onDestroy();
  }
}
