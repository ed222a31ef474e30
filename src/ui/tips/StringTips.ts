import { growFromMiddle } from '../../engine/display/press.ts';
import type { Label } from '../../engine/text/Label.ts';
import { ArrayCollection } from '../../engine/ui/ArrayCollection.ts';
import type { Button } from '../../engine/ui/Button.ts';
import type { List } from '../../engine/ui/List.ts';
import type { Scroller } from '../../engine/ui/Scroller.ts';
import { g } from '../../core/g.ts';
import type { Notice } from '../../core/mvc/event.ts';
import * as HtmlUtil from '../../core/text/HtmlUtil.ts';
import { disposeDataGroup } from '../../core/utils/display.ts';
import { VRdBase } from '../../core/view/VRdBase.ts';
import { ClearTip } from './TipSheets.ts';
import type { TextTip } from './TipsCtrl.ts';
import { TEXT_TIP_EVT } from './TipsConst.ts';

/** A sheet with words to read, as high as they need; more than fits is scrolled. */
abstract class TextSheet extends ClearTip {
  declare scroller: Scroller;
  declare btn: Button;

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.aDEvtLit(TEXT_TIP_EVT, this.show, this);
    this.button(this.btn, this.onHide);
  }

  private show(event: Notice<typeof TEXT_TIP_EVT>) {
    const tip = event.getData();
    // Both sheets hear of each text.
    if (!this.write(tip)) return;
    this.title = tip.title || '说明';
    this.scroller.stopAnimation();
    this.scroller.scrollV = 0;
    this.validateNow();
    const room = g.GameWorld.winHeight - this.panel.height;
    this.panel.y = tip.y ? Math.min(tip.y, room) : room / 2;
    growFromMiddle(this.panel);
  }

  /** Answers whether the text is of the kind that this sheet shows. */
  protected abstract write(tip: TextTip): boolean;
}

/** The help behind every question mark: one text. */
export class StringTips extends TextSheet {
  declare textLabel: Label;

  constructor() {
    super('StringTipsSkin');
  }

  protected override write({ str }: TextTip): boolean {
    if (str !== undefined) showReadable(this.textLabel, str);
    return str !== undefined;
  }
}

/** A long text in pieces, as agreements are. */
export class StringTipsList extends TextSheet {
  declare list: List;

  constructor() {
    super('StringTipsListSkin');
    this.list.itemRenderer = StringTipsListItemRenderer;
  }

  protected override write({ strList }: TextTip): boolean {
    if (strList) this.list.dataProvider = new ArrayCollection(strList);
    return !!strList;
  }

  override onDestroy(): void {
    super.onDestroy();
    disposeDataGroup(this.list);
  }
}

export class StringTipsListItemRenderer extends VRdBase<string> {
  declare lab: Label;

  protected override dataChanged(): void {
    if (this.data !== undefined) showReadable(this.lab, this.data);
  }
}

/** Headings, which texts write as bold words. */
const headingColour = 0xa93322;

/** Paragraphs stand apart, by a line of very small letters between them, and headings have a colour of their own. */
function showReadable(label: Label, markup: string) {
  label.textFlow = HtmlUtil.parser(markup.replace(/\n+/g, '\n<font size="3">\n</font>'))
    .map(({ text, style }) => ({ text, style: style?.bold ? { textColor: headingColour, ...style } : style }));
}
