import type { DisplayObject } from '../../../../engine/display/DisplayObject.ts';
import type { Group } from '../../../../engine/display/Group.ts';
import type { Label } from '../../../../engine/text/Label.ts';
import { g } from '../../../../core/g.ts';
import { getStarTypeStr } from '../../../../core/lists/HeroConst.ts';
import * as HtmlUtil from '../../../../core/text/HtmlUtil.ts';
import { setVisibleAndLayout } from '../../../../core/utils/display.ts';
import { ViewUiBase } from '../../../../core/view/ViewUiBase.ts';
import { HeroItemSlot } from '../../../../ui/heads/HeroItemSlot.ts';
import { EItemType } from '../../../../ui/tips/TipsConst.ts';
import { aloneFrom } from './bonds.ts';
import type { Resonance } from './resonance.ts';

/** In ms, how long it is read. */
const duration = 1000;

/** Tells for a moment who resonates with whom. */
export class EmbattleResonanceUi extends ViewUiBase {
  declare group: Group;
  declare _titleTxt: Label;
  /** Says that a hero of many stars resonates by himself. */
  declare descTxt: Label;
  declare item1: Group;
  declare item2: Group;
  declare addImg: DisplayObject;
  private cells: HeroItemSlot[] = [];

  constructor() {
    super();
    this.aSkCplLit();
    this.skinName = 'EmbattleResonanceUiSkin';
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.setTweenObject(this.group);
    const settings = { itemType: EItemType.itemType, isShowName: false, isShowLev: false };
    this.cells = [this.item1, this.item2].map(item => Object.assign(new HeroItemSlot(item, true), settings));
  }

  setData({ group, heroData: { star } }: Resonance): void {
    g.Schedule.removeTimesCallByCallback(this.onHide, this);
    g.Schedule.onceCall(duration, this.onHide, this);
    const row = g.HeroCtrl.getHeroResonanceConfigById(group)!;
    HtmlUtil.setHtml(this._titleTxt, `${HtmlUtil.parseHtml(`${row.group_name}：`, '#A9FF70')}${row.buff_desc}`);
    this.descTxt.visible = star >= aloneFrom;
    this.descTxt.text = `修士已达${getStarTypeStr(star)}，自身上阵即可激活共鸣`;
    const kinds = row.group_hero.split(',').map(Number);
    for (const [i, cell] of this.cells.entries()) cell.updateData(kinds[i] ? { base_id: kinds[i], star: 5 } : null);
    setVisibleAndLayout(this.addImg, kinds.length > 1);
    setVisibleAndLayout(this.item2, kinds.length > 1);
  }

  override onDestroy(): void {
    g.Schedule.removeTimesCallByCallback(this.onHide, this);
    for (const cell of this.cells) cell.destroy();
    super.onDestroy();
  }
}
