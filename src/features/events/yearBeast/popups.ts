/** The windows over the beast: the buffs of a slot, the boxes, and the ranking. */
import type { DisplayObject } from '../../../engine/display/DisplayObject.ts';
import type { Group } from '../../../engine/display/Group.ts';
import type { Label } from '../../../engine/text/Label.ts';
import { ArrayCollection } from '../../../engine/ui/ArrayCollection.ts';
import type { Button } from '../../../engine/ui/Button.ts';
import type { List } from '../../../engine/ui/List.ts';
import { g } from '../../../core/g.ts';
import { disposeDataGroup, setComponentGray } from '../../../core/utils/display.ts';
import { Popup } from '../../../core/view/Popup.ts';
import { ViewConst } from '../../../core/view/ViewConst.ts';
import { VRdBase } from '../../../core/view/VRdBase.ts';
import { BagGAwIRen3 } from '../../../ui/item/rows.ts';
import type { CustomImage } from '../../../ui/parts/CustomImage.ts';
import { StandingHero } from '../../heroes/hero/figures/StandingHero.ts';
import { EventRanking } from '../halls/ranking/EventRanking.ts';
import { type BuffRow, ESel, type ShownBox, YEAR_BEAST_BOXES_EVT, YEAR_BEAST_BUFFS_EVT, YEAR_BEAST_RANKING_EVT } from './ActBsConst.ts';

// ---- buffs

export class ActBsBf extends Popup {
  declare buffList: List;

  constructor() {
    super('ActBsBfSk', g.ActBsCtrl, 'panel');
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.aDEvtLit(YEAR_BEAST_BUFFS_EVT, event => this.buffList.dataProvider = new ArrayCollection(event.getData()), this);
  }

  override onDestroy(): void {
    disposeDataGroup(this.buffList);
    super.onDestroy();
  }
}

export class ActBsBfRd extends VRdBase<(BuffRow & { isSel: boolean }) | undefined> {
  declare buffImg: CustomImage;
  declare nameLab: Label;
  declare effectLab: Label;
  declare scoreLab: Label;
  declare chooseBtn: Button;

  constructor() {
    super();
    this.skinName = 'ActBsBfRdSk';
    this.button(this.chooseBtn, this.choose);
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    const { buff_icon, skill_name, buff_lev, effect, score, isSel } = this.data;
    this.buffImg.loadRemoteIcon(`yearBeast/${buff_icon}.png`);
    this.nameLab.text = `${skill_name}Lv.${buff_lev}`;
    this.effectLab.text = effect;
    this.scoreLab.text = `+${score}`;
    this.offer(isSel);
  }

  private offer(isChosen: boolean) {
    this.chooseBtn.label = isChosen ? '取消选择' : '确认选择';
    this.chooseBtn.skinName = isChosen ? 'ButtonSkin' : 'CinnabarButtonSkin';
  }

  /** Who has chosen sees the beast again; who drops one may choose another. */
  private choose() {
    const { data } = this;
    if (!data) return;
    g.ActBsCtrl.send19202(data.isSel ? ESel.del : ESel.sel, data.id);
    if (!data.isSel) return g.ActBsCtrl.closeView(ViewConst.actBsBf);
    data.isSel = false;
    this.offer(false);
  }
}

// ---- boxes

export class ActBsAw extends Popup {
  declare boxList: List;

  constructor() {
    super('ActBsAwSk', g.ActBsCtrl, 'panel');
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.aDEvtLit(YEAR_BEAST_BOXES_EVT, event => this.boxList.dataProvider = new ArrayCollection(event.getData()), this);
  }

  override onDestroy(): void {
    disposeDataGroup(this.boxList);
    super.onDestroy();
  }
}

export class ActBsAwRd extends VRdBase<ShownBox | undefined> {
  declare takenImg: DisplayObject;
  declare takeBtn: Button;
  declare scoreLab: Label;
  declare wordLab: Label;
  declare itemGroup: Group;
  private cells?: BagGAwIRen3[];

  constructor() {
    super();
    this.skinName = 'ActBsAwRdSk';
    setComponentGray(this.takeBtn, false);
    this.button(this.takeBtn, () => g.ActBsCtrl.shLang(535));
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    const { isGot, awSc, itemLs } = this.data;
    this.takenImg.visible = isGot;
    for (const one of [this.takeBtn, this.scoreLab, this.wordLab]) one.visible = !isGot;
    this.scoreLab.text = `${awSc}`;
    this.cells ??= [0, 1, 2].map(() => this.hold(this.itemGroup.addChild(new BagGAwIRen3())));
    for (const [index, cell] of this.cells.entries()) {
      const item = itemLs[index];
      cell.visible = cell.includeInLayout = !!item;
      if (item) cell.updateData(item, g.PropsCtrl.getItemDataConfigByBaseId(item.base_id));
    }
  }
}

// ---- the ranking

export class ActBsRank extends EventRanking {
  private readonly beast: StandingHero;

  constructor() {
    super(g.ActBsCtrl, { title: '年兽排行榜', score: '年兽积分' });
    this.beast = this.modelGroup.addChild(Object.assign(new StandingHero(), { scaleX: .9, scaleY: .9 }));
    this.aDEvtLit(YEAR_BEAST_RANKING_EVT, event => this.showRanking(event.getData()), this);
  }

  protected override showFigure(): void {
    this.beast.hero = g.ActBsCtrl.m_curModel.gModId;
  }
}
