import type { Label } from '../../engine/text/Label.ts';
import { ArrayCollection } from '../../engine/ui/ArrayCollection.ts';
import type { Button } from '../../engine/ui/Button.ts';
import type { List } from '../../engine/ui/List.ts';
import { g } from '../../core/g.ts';
import { EVT44 } from '../../core/lists/HeroConst.ts';
import { setHtml } from '../../core/text/HtmlUtil.ts';
import { disposeDataGroup } from '../../core/utils/display.ts';
import { Popup } from '../../core/view/Popup.ts';
import { GoodsRndr } from '../../ui/item/GoodsRndr.ts';

/** The language text that follows the hero's name. */
const goesBack = 8401;

/** Asks whether a hero is to go back to level 1, and shows what that returns. The answer closes it. */
export class HResetUi extends Popup {
  declare descLabel: Label;
  declare goodsList: List;
  declare cancelBtn: Button;
  declare sureBtn: Button;
  private heroId = 0;

  constructor() {
    super('HResetUiSk', g.HeroCtrl, 'panel');
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.goodsList.itemRenderer = GoodsRndr;
    this.button(this.cancelBtn, this.onHide);
    this.button(this.sureBtn, () => g.HeroCtrl.clickReset(this.heroId));
    this.aDEvtLit(EVT44, event => {
      const [name, returned, heroId] = event.getDataArray();
      this.heroId = heroId;
      setHtml(this.descLabel, `${name}${this.gLang(goesBack)}`);
      this.goodsList.dataProvider = new ArrayCollection(returned);
    }, this);
  }

  override onDestroy(): void {
    disposeDataGroup(this.goodsList);
    super.onDestroy();
  }
}
