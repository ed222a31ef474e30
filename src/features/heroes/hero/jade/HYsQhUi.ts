import type { DisplayObject } from '../../../../engine/display/DisplayObject.ts';
import type { Group } from '../../../../engine/display/Group.ts';
import { Label } from '../../../../engine/text/Label.ts';
import { removeTweens, tween } from '../../../../engine/tween.ts';
import { ArrayCollection } from '../../../../engine/ui/ArrayCollection.ts';
import type { Button } from '../../../../engine/ui/Button.ts';
import type { List } from '../../../../engine/ui/List.ts';
import type { ProgressBar } from '../../../../engine/ui/ProgressBar.ts';
import { g } from '../../../../core/g.ts';
import { EffID } from '../../../../core/global/ComCt.ts';
import {
  JADE_EXPERIENCE_EVT, JADE_MATERIALS_EVT, JADE_STRENGTHENED_EVT, JADE_STRENGTHENING_EVT,
} from '../../../../core/lists/HeroConst.ts';
import { color, setHtml } from '../../../../core/text/HtmlUtil.ts';
import { disposeDataGroup, setVisibleAndLayout } from '../../../../core/utils/display.ts';
import { Popup } from '../../../../core/view/Popup.ts';
import { attributeJade, type HYsQhItRenVo, type YsQhUiVo } from './jadeStrengthening.ts';
import { showJadeStars } from '../../../../ui/heads/YsItemSlot.ts';
import { ItemSlot } from '../../../../ui/item/ItemSlot.ts';
import { getItemLbStyle } from '../../../../ui/item/PropsConst.ts';
import { playOnce } from '../../../../ui/parts/playOnce.ts';
import { HYsQhAttRen, HYsQhItRen } from './strengtheningRows.ts';

/** What plays when it has succeeded: round the jade, over its stars, and over its attributes. */
const [success, flash] = [1000288, EffID.EFF_1000150];

/** Feeds a jade that a hero wears. */
export class HYsQhUi extends Popup {
  declare item: Group;
  declare nameLabel: Label;
  declare limitLabel: Label;
  declare levelLabel: Label;
  declare bar: ProgressBar;
  declare barLabel: Label;
  /** It has no star yet. */
  declare firstMark: DisplayObject;
  declare nowStars: Group;
  declare arrowImg: DisplayObject;
  declare thenStars: Group;
  declare attrList: List;
  declare descLabel: Label;
  declare materialList: List;
  declare emptyLabel: Label;
  declare moreBtn: Button;
  declare strengthenBtn: Button;
  declare floatGroup: Group;
  declare effect1: Group;
  declare effect2: Group;
  declare effect3: Group;
  private readonly cell: ItemSlot;
  private readonly materials = new ArrayCollection<HYsQhItRenVo>();
  private isForAttributes = false;

  constructor() {
    super('HYsQhUiSk', g.HeroCtrl, 'panel');
    this.cell = new ItemSlot(this.item, true);
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.attrList.itemRenderer = HYsQhAttRen;
    this.materialList.itemRenderer = HYsQhItRen;
    this.materialList.dataProvider = this.materials;
    this.button(this.moreBtn, () => g.HeroCtrl.atYsQh());
    this.button(this.strengthenBtn, () => g.HeroCtrl.send20054());
    this.aDEvtLit(JADE_STRENGTHENING_EVT, event => this.show(event.getData()), this);
    this.aDEvtLit(JADE_MATERIALS_EVT, event => {
      this.materials.source = event.getData();
      this.emptyLabel.visible = !this.materials.length;
    }, this);
    this.aDEvtLit(JADE_EXPERIENCE_EVT, event => this.float(event.getData()), this);
    this.aDEvtLit(JADE_STRENGTHENED_EVT, this.flash, this);
  }

  private show({ baseDt, lev, addLev, maxLev, sxDexc, eExp, tExp, sType, attLs, qhDesc }: YsQhUiVo) {
    this.cell.updateData([], baseDt);
    Object.assign(this.nameLabel, { text: baseDt.name, style: getItemLbStyle(baseDt.color) });
    this.limitLabel.text = sxDexc;
    setHtml(this.levelLabel, `强化等级:  ${lev}${addLev ? color(`+${addLev}`, '#2D8948') : ''}`);
    const isFull = lev + addLev >= maxLev;
    this.bar.value = isFull ? 100 : eExp / tExp * 100;
    this.barLabel.text = isFull ? '等级已达上限' : `${eExp}/${tExp}`;
    setVisibleAndLayout(this.firstMark, !lev);
    showJadeStars(this.nowStars, lev);
    setVisibleAndLayout(this.arrowImg, !!addLev);
    showJadeStars(this.thenStars, addLev ? lev + addLev : 0);
    this.isForAttributes = sType === attributeJade;
    this.attrList.visible = this.isForAttributes;
    this.descLabel.visible = !this.isForAttributes;
    this.attrList.dataProvider = new ArrayCollection(attLs);
    this.descLabel.text = qhDesc;
  }

  /** Several may float at once. */
  private float(text: string) {
    const label = Object.assign(new Label(), { style: 'ysQhStyle1', text, width: 200, textAlign: 'center' });
    this.floatGroup.addChild(label);
    tween(label).to({ y: -80, alpha: .2 }, 1000).call(() => label.removeFromParent());
  }

  private flash() {
    this.stopEffects();
    playOnce(this.effect1, success);
    playOnce(this.effect2, flash);
    if (this.isForAttributes) playOnce(this.effect3, flash);
  }

  private stopEffects() {
    for (const layer of [this.effect1, this.effect2, this.effect3]) disposeDataGroup(layer);
  }

  override onHide(): void {
    g.HeroCtrl.cHYsQhUi();
  }

  override onDestroy(): void {
    this.stopEffects();
    for (const one of this.floatGroup.children) removeTweens(one);
    disposeDataGroup(this.attrList);
    disposeDataGroup(this.materialList);
    this.cell.destroy();
    super.onDestroy();
  }
}
