import type { Label } from '../../../../engine/text/Label.ts';
import { ArrayCollection } from '../../../../engine/ui/ArrayCollection.ts';
import type { List } from '../../../../engine/ui/List.ts';
import type { DisplayObject } from '../../../../engine/display/DisplayObject.ts';
import { g } from '../../../../core/g.ts';
import { setHtml } from '../../../../core/text/HtmlUtil.ts';
import { disposeDataGroup, setComponentGray } from '../../../../core/utils/display.ts';
import { Popup } from '../../../../core/view/Popup.ts';
import { CngItemRd } from '../../../../ui/heads/heroRows.ts';
import type { CustomImage } from '../../../../ui/parts/CustomImage.ts';
import { exchangeToken, MAZE_EXCHANGEABLE_HEROES_EVT, MAZE_ITEM_COUNT_EVT } from '../MzConst.ts';

const help = '五星赤炎子、青石翁，可换作鹤归云、陆沉舟或紫微\n'
  + '<font color=\'#67b6ff\'>概率同限时招募；原修士修炼所费，尽数返还</font>';

/** Of the window, while its heroes fill one row at most, and with more of them. */
const [low, high, inRow] = [650, 876, 3];

/** A hero of a few kinds is exchanged for another one, by chance. */
export class CngItem extends Popup {
  declare panel: DisplayObject;
  declare descLab: Label;
  declare heroList: List;
  declare emptyGp: DisplayObject;
  declare itemGp: DisplayObject;
  declare itemImg: CustomImage;
  declare countLab: Label;
  declare useBtn: DisplayObject;

  constructor() {
    super('MzCstlSk', g.MzCtrl, 'panel');
    this.currentState = 'exchange';
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    setHtml(this.descLab, help);
    this.heroList.itemRenderer = CngItemRd;
    const row = g.PropsCtrl.getItemDataConfigByBaseId(exchangeToken);
    this.addLoadIcon(this.itemImg, `item/${row?.icon}.png`);
    this.button(this.itemGp, () => g.BackpackCtrl.showItemTips([], row, true));
    this.button(this.useBtn, () => g.MzCtrl.sd30310());
    this.aDEvtLit(MAZE_EXCHANGEABLE_HEROES_EVT, event => {
      const heroes = event.getData();
      this.heroList.dataProvider = new ArrayCollection(heroes);
      this.panel.height = heroes.length > inRow ? high : low;
      this.emptyGp.visible = !heroes.length;
      setComponentGray(this.useBtn, heroes.some(hero => hero.is_herotran_choice));
    }, this);
    this.aDEvtLit(MAZE_ITEM_COUNT_EVT, event => {
      const { base_id, quantity } = event.getData();
      if (base_id === exchangeToken) this.countLab.text = `${quantity}`;
    }, this);
  }

  override onDestroy(): void {
    disposeDataGroup(this.heroList);
    super.onDestroy();
  }
}
