import type { DisplayObject } from '../../../engine/display/DisplayObject.ts';
import type { Group } from '../../../engine/display/Group.ts';
import type { Label } from '../../../engine/text/Label.ts';
import { ArrayCollection } from '../../../engine/ui/ArrayCollection.ts';
import type { List } from '../../../engine/ui/List.ts';
import type { CheckBox } from '../../../engine/ui/ToggleButton.ts';
import { g } from '../../../core/g.ts';
import { disposeDataGroup } from '../../../core/utils/display.ts';
import { Popup } from '../../../core/view/Popup.ts';
import type { GuideStep } from '../../home/guide/GuideCtrl.ts';
import { ItemSlot } from '../../../ui/item/ItemSlot.ts';
import { MOUNTAIN_TOOL_PREVIEW_EVT, MOUNTAIN_TOOLS_EVT } from './YsEctConst.ts';
import type { ToolRow } from './YsEctModel.ts';

/** The choice of a tool for a slot of the mountain. */
export class YsEctKcUi extends Popup {
  /** Each with its item, its name and its box. */
  declare toolGroup: Group;
  declare goodsList: List;
  declare timeLab: Label;
  /** Holds the button that confirms, "cp4", and a mark that a guide puts there. */
  declare guideGp: Group;
  declare guideImg: DisplayObject;
  private readonly cells: ItemSlot[];
  private tools: ToolRow[] = [];
  private slotId = 0;
  private chosen = -1;

  constructor() {
    super('YsEctKcSk', g.YsEctCtrl, 'panel');
    this.cells = this.places.map(place => new ItemSlot(place.getChildByName('item') as Group, false, true));
  }

  private get places(): Group[] {
    return this.toolGroup.children as Group[];
  }

  private partOf<Part extends DisplayObject>(position: number, name: string): Part {
    return (this.places[position].getChildByName('pick') as Group).getChildByName(name) as Part;
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    for (const [position, place] of this.places.entries()) this.addVTapLit(place, () => this.choose(position));
    this.button(this.guideGp.getChildByName('cp4')!, this.confirm);
    this.aDEvtLit(MOUNTAIN_TOOLS_EVT, event => this.fill(...event.getDataArray()), this);
    this.aDEvtLit(MOUNTAIN_TOOL_PREVIEW_EVT, event => {
      const { ids, nTime } = event.getData();
      this.goodsList.dataProvider = new ArrayCollection(ids);
      this.timeLab.text = `破解时间：${nTime}`;
    }, this);
  }

  /** The best tool that the player has is chosen, or else the first. */
  private fill(tools: ToolRow[], position: number) {
    this.tools = tools.slice(0, this.places.length);
    this.slotId = position + 1;
    const counts = this.tools.map(({ shovel_id }) => g.PropsCtrl.findGoodsNum(shovel_id));
    for (const [index, { shovel_id }] of this.tools.entries()) {
      this.cells[index].updateData({ base_id: shovel_id });
      this.cells[index].setNum(counts[index], true, true);
      this.partOf<Label>(index, 'nameLab').text = g.PropsCtrl.getItemNameByBaseId(shovel_id);
    }
    this.choose(Math.max(0, counts.findLastIndex(count => count > 0)));
  }

  private choose(position: number) {
    const tool = this.tools[position];
    if (!tool || position === this.chosen) return;
    this.chosen = position;
    for (const index of this.places.keys()) this.partOf<CheckBox>(index, 'box').selected = index === position;
    g.YsEctCtrl.selOre(tool.shovel_id);
  }

  private confirm() {
    const tool = this.tools[this.chosen];
    if (tool) g.YsEctCtrl.send20102(tool.shovel_id, this.slotId);
    else g.YsEctCtrl.shLang(7206);
  }

  override guideProgress(step: GuideStep) {
    this.guideImg.visible = step.targetPath === 'guideGp_cp4';
    return super.guideProgress(step);
  }

  override onNextStep(step: GuideStep): void {
    this.guideImg.visible = false;
    super.onNextStep(step);
  }

  override onDestroy(): void {
    for (const cell of this.cells) cell.destroy();
    disposeDataGroup(this.goodsList);
    super.onDestroy();
  }
}
