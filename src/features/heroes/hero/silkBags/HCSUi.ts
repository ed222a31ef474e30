import type { DisplayObject } from '../../../../engine/display/DisplayObject.ts';
import type { Group } from '../../../../engine/display/Group.ts';
import type { Image } from '../../../../engine/display/Image.ts';
import type { Label } from '../../../../engine/text/Label.ts';
import { ArrayCollection } from '../../../../engine/ui/ArrayCollection.ts';
import type { Button } from '../../../../engine/ui/Button.ts';
import type { List } from '../../../../engine/ui/List.ts';
import type { RadioButton } from '../../../../engine/ui/RadioButton.ts';
import { g } from '../../../../core/g.ts';
import { BAG_ENTRIES_GONE_EVT } from '../../../../core/lists/BackpackConst.ts';
import { GEAR_CHOICE_EVT, GEAR_OFFERS_EVT, ICType } from '../../../../core/lists/HeroConst.ts';
import { color, setHtml } from '../../../../core/text/HtmlUtil.ts';
import { format } from '../../../../core/text/StringUtil.ts';
import { disposeDataGroup } from '../../../../core/utils/display.ts';
import { Popup } from '../../../../core/view/Popup.ts';
import { VRdBase } from '../../../../core/view/VRdBase.ts';
import { gearChoices } from '../gear/choices/kinds.ts';
import { choicePage, type HCSRItemVo } from '../gear/choices/records.ts';
import { ItemSlot } from '../../../../ui/item/ItemSlot.ts';
import { getItemLbStyle } from '../../../../ui/item/PropsConst.ts';
import { EWayType } from '../../../../ui/tips/TipsConst.ts';

/** Where a hero gets a silk bag, a jade or a flying sword: from the bag, or from another hero. */
export class HCSUi extends Popup {
  declare tab0: RadioButton;
  declare tab1: RadioButton;
  declare choiceList: List;
  /** Shows where there is nothing to choose, and leads to more. */
  declare emptyBox: DisplayObject;
  declare emptyLabel: Label;
  private kind: number = ICType.silk;
  private page: number = choicePage.bag;
  private readonly offers = new ArrayCollection<HCSRItemVo>();

  constructor() {
    super('HCSUiSk', g.HeroCtrl, 'panel');
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.choiceList.itemRenderer = HCSRItem;
    this.choiceList.dataProvider = this.offers;
    this.emptyBox.visible = false;
    this.addObjEvtLit(this.tab0.group, 'change', () => this.select(Number(this.tab0.group!.selectedValue)), this);
    this.addObjEvtLit(this.emptyLabel, 'link', () => {
      g.HeroCtrl.linkTo(this.kind);
      this.onHide();
    }, this);
    this.aDEvtLit(GEAR_CHOICE_EVT, event => this.show(event.getDataArray()[1]), this);
    this.aDEvtLit(GEAR_OFFERS_EVT, event => {
      const [offers, page, kind] = event.getDataArray();
      // What other heroes wear may come late.
      if (page === this.page && kind === this.kind) this.list(offers);
    }, this);
    g.BackpackCtrl.addEventListener(BAG_ENTRIES_GONE_EVT, this.bagChanged, this);
  }

  private show(kind: number) {
    this.kind = kind;
    const { title, tabs } = gearChoices[kind];
    this.title = title;
    [this.tab0.label, this.tab1.label] = tabs;
    this.tab0.selected = true;
    this.select(choicePage.bag);
  }

  /** What was sold meanwhile can't be put on. */
  private bagChanged() {
    if (this.page === choicePage.bag) this.select(this.page);
  }

  private select(page: number) {
    this.page = page;
    g.HeroCtrl.gHCSilkDt(page, this.kind);
  }

  private list(offers: HCSRItemVo[]) {
    this.offers.source = offers;
    this.emptyBox.visible = !offers.length;
    if (offers.length) return;
    const { nothing, source: [place, verb] } = gearChoices[this.kind];
    const way = color(`<u><a href='event:'>${place}</a></u>`, '#2D8948');
    setHtml(this.emptyLabel, this.page === choicePage.bag ? format('[0]\n前往[1][2]', nothing[0], way, verb) : nothing[1]);
  }

  override onDestroy(): void {
    g.BackpackCtrl.removeEventListener(BAG_ENTRIES_GONE_EVT, this.bagChanged, this);
    disposeDataGroup(this.choiceList);
    super.onDestroy();
  }
}

/** A piece, what it does, and the button that puts it on. */
export class HCSRItem extends VRdBase<HCSRItemVo> {
  declare goods: Group;
  declare nameLabel: Label;
  declare descLabel: Label;
  /** It suits the hero. */
  declare suitMark: DisplayObject;
  declare ownerLabel: Label;
  declare wearBtn: Button;
  declare redImg: Image;
  private readonly cell: ItemSlot;

  constructor() {
    super();
    this.skinName = 'HeroSilkRendererSkin';
    this.cell = this.hold(new ItemSlot(this.goods));
    this.redImg.visible = false;
    this.button(this.wearBtn, this.wear);
  }

  protected override dataChanged(): void {
    const { data } = this;
    const row = data && g.PropsCtrl.getItemDataConfigByBaseId(data.silk_base_id);
    if (!row) return;
    const { star, num, exattr, pageIndex, vType, silk_id: id } = data;
    // The tip of a silk bag that nobody wears offers to sell it.
    this.cell.wayType = vType === ICType.silk && pageIndex === choicePage.bag ? EWayType.backpack : EWayType.normal;
    this.cell.updateData({ id, base_id: row.base_id, star, quantity: num, exattr }, row);
    Object.assign(this.nameLabel, { text: row.name, style: getItemLbStyle(row.color) });
    this.descLabel.text = data.silk_desc;
    this.suitMark.visible = data.is_sy;
    this.ownerLabel.text = data.hero_name ?? '';
    this.wearBtn.label = gearChoices[vType].buttons[pageIndex];
    this.currentState = pageIndex === choicePage.heroes ? 'worn' : 'free';
  }

  private wear() {
    const { data } = this;
    if (!data) return;
    const { putOn, takeOver } = gearChoices[data.vType];
    if (data.hero_id) takeOver({ ...data, hero_id: data.hero_id });
    else putOn(data);
  }
}
