import type { Label } from '../../../../engine/text/Label.ts';
import { ArrayCollection } from '../../../../engine/ui/ArrayCollection.ts';
import type { Button } from '../../../../engine/ui/Button.ts';
import type { List } from '../../../../engine/ui/List.ts';
import type { CheckBox } from '../../../../engine/ui/ToggleButton.ts';
import { g } from '../../../../core/g.ts';
import { color, link, setHtml } from '../../../../core/text/HtmlUtil.ts';
import { disposeDataGroup } from '../../../../core/utils/display.ts';
import { openFeature } from '../../../../core/view/openFeature.ts';
import { Popup } from '../../../../core/view/Popup.ts';
import { VRdBase } from '../../../../core/view/VRdBase.ts';
import type { HeroStarUpNodeVo } from '../../../heroes/hero/records.ts';
import type { HeroMatSelfItem } from '../../../../ui/heads/heroRows.ts';
import { type AutoStarRowVo, findAllRaisable } from './automatic.ts';

/** All heroes of 4 stars who can rise now: the player takes out whom he wants to keep, and raises the others with one tap. */
export class HeroAutoStarUi extends Popup {
  declare list: List;
  declare emptyLabel: Label;
  declare upStarBtn: Button;

  constructor() {
    super('HeroAutoStarUiSkin', g.HeroCtrl, 'panel');
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    const { rows, picks } = findAllRaisable();
    g.TianGongLuCtrl.autoStarDict = picks;
    this.list.itemRenderer = HeroAutoStarItem;
    this.list.dataProvider = new ArrayCollection(rows);
    this.currentState = rows.length ? 'nor' : 'empty';
    setHtml(this.emptyLabel, `当前没有可升星的修士\n${color(link('前往获取'), '#2D8948')}`);
    this.addObjEvtLit(this.emptyLabel, 'link', () => {
      this.onHide();
      openFeature('RecruitCtrl', 'showRecruitView');
    }, this);
    this.button(this.upStarBtn, () => {
      g.HeroCtrl.sendAutoStar();
      this.onHide();
    });
  }

  override onDestroy(): void {
    disposeDataGroup(this.list);
    super.onDestroy();
  }
}

/** A hero who can rise, what he becomes, and who is given up for him. */
class HeroAutoStarItem extends VRdBase<AutoStarRowVo | undefined> {
  declare checkBox: CheckBox;
  declare target: HeroMatSelfItem;
  declare self: HeroMatSelfItem;
  declare material0: HeroMatSelfItem;
  declare material1: HeroMatSelfItem;
  declare count0: Label;
  declare count1: Label;

  constructor() {
    super();
    this.skinName = 'HeroAutoStarItemSkin';
    this.touchChildren = true;
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.aRdObjEvtLit(this.checkBox, 'change', () => {
      if (this.pick) this.pick.select = this.checkBox.selected;
    }, this);
  }

  private get pick() {
    return this.data && g.TianGongLuCtrl.autoStarDict[this.data.selfVo.id];
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    const { conf: { base_id, star, realm, career }, selfVo, cost } = this.data;
    this.checkBox.selected = !!this.pick?.select;
    this.target.data = { base_id, star: star + 1, realm, career };
    this.self.data = selfVo;
    this.showMaterial(this.material0, this.count0, cost.list[0]);
    this.showMaterial(this.material1, this.count1, cost.list[1]);
  }

  /** Heroes of a kind, or any with so many stars. */
  private showMaterial(cell: HeroMatSelfItem, count: Label, node: HeroStarUpNodeVo | undefined) {
    cell.visible = count.visible = !!node;
    if (!node) return;
    const { base_id, star, realm, num } = node;
    cell.data = { base_id, star, realm, ...base_id ? {} : { remoteIcon: 'randomcard', quality: 1 } };
    count.text = `${num}/${num}`;
  }

  override vRDestroy(): void {
    for (const cell of [this.target, this.self, this.material0, this.material1]) cell.vRDestroy();
    super.vRDestroy();
  }
}
