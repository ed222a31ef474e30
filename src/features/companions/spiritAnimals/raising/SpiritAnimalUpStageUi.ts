/*
 * Shows one feeding row per material for an animal's next stage and sends the feed requests.
 * showAnimal reads the table rows of the present and the next stage, combines them for each key of
 * costKeyArr and fills itemList with the result. A tap only changes chosen, an index into that
 * list, and feed later reads the chosen row back from the list's data. So what the player sees and
 * what feed decides on come from the same refresh.
 */
import type { DisplayObject } from '../../../../engine/display/DisplayObject.ts';
import type { Group } from '../../../../engine/display/Group.ts';
import type { Label } from '../../../../engine/text/Label.ts';
import type { Button } from '../../../../engine/ui/Button.ts';
import type { ProgressBar } from '../../../../engine/ui/ProgressBar.ts';
import { g } from '../../../../core/g.ts';
import { getAttArr } from '../../../../core/role/AttrNameConst.ts';
import type { AttVo } from '../../../../core/role/AttVo.ts';
import { inTheDark, onPaper } from '../../../../core/text/colours.ts';
import * as HtmlUtil from '../../../../core/text/HtmlUtil.ts';
import { VRdBase } from '../../../../core/view/VRdBase.ts';
import type { SpiritAnimalInfo } from '../../../../net/schema/companions/spiritAnimals.ts';
import { ItemSlot } from '../../../../ui/item/ItemSlot.ts';
import { getItemLbStyle } from '../../../../ui/item/PropsConst.ts';
import { showShare } from '../pages/AnimalPage.ts';
import { costKeyArr, SpiritAnimalFeedType } from '../SpiritAnimalConst.ts';
import { stageLine } from '../tips/attributeRows.ts';
import { GrowthPage } from './GrowthPage.ts';

/** A material that an animal eats. */
interface SpiritAnimalUpStageItemVo {
  /** Which item it is, and what each unit gives. */
  baseId: number;
  attVoArr: AttVo[];
  /** How much of it was ever fed, how much the next stage asks for, and how much the present one did. */
  crtVal: number;
  limit: number;
  lastLimit: number;
  /** There is no next stage. */
  isMax: boolean;
  hasNum: number;
}

class SpiritAnimalUpStageItem extends VRdBase<SpiritAnimalUpStageItemVo> {
  declare goodItem: Group;
  declare nameLb: Label;
  declare progressBar: ProgressBar;
  declare progressLb: Label;
  declare effectLb: Label;
  declare redImg: DisplayObject;
  declare maxImg: DisplayObject;
  private readonly slot: ItemSlot;

  constructor() {
    super();
    this.skinName = 'SpiritAnimalUpStageItemSkin';
    // The slot is built on goodItem, a part of the skin, so skinName has to be set first.
    this.slot = this.hold(new ItemSlot(this.goodItem, false, true));
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    const { baseId, attVoArr, crtVal, limit, lastLimit, isMax, hasNum } = this.data;
    const item = g.PropsCtrl.getItemDataConfigByBaseId(baseId);
    this.slot.updateData({ base_id: baseId });
    this.slot.setNum(hasNum, true, true);
    if (item) Object.assign(this.nameLb, { style: getItemLbStyle(item.color), text: item.name });
    // Limits count from the first stage on, so what the present stage asked for is taken off both
    // numbers: 20 fed with limits 16 and 40 shows 4 of 24. At the last stage both limits are the
    // same and would give a maximum of 0, so 1 of 1 is used for a full bar.
    const [value, maximum] = isMax ? [1, 1] : [crtVal - lastLimit, limit - lastLimit];
    // Only the bar is clipped. The label keeps the surplus, such as 18/16.
    Object.assign(this.progressBar, { maximum, value: Math.min(value, maximum) });
    this.progressLb.text = isMax ? '已满阶' : `${value}/${maximum}`;
    // At the last stage 1 < 1 is false, so the badge stays dark there whatever the bag holds.
    this.redImg.visible = value < maximum && hasNum > 0;
    const effects = attVoArr.map(one => one.attName + HtmlUtil.color(`+${one.valueStr} `, onPaper.green));
    HtmlUtil.setHtml(this.effectLb, `每颗效果：${effects.join('')}`);
    this.maxImg.visible = isMax;
  }
}

/** An animal is fed: each material fills its own part of the way to the next stage. */
export class SpiritAnimalUpStageUi extends GrowthPage {
  declare descLb: Label;
  declare stageLb: Label;
  declare nextGp: DisplayObject;
  declare nextStageLb: Label;
  declare nextDesLb: Label;
  declare maxDesLb: Label;
  declare upBtn: Button;
  declare oneUpBtn: Button;
  declare tipsBtn: Group;
  declare talentBtn: Group;
  /** The material that is to be fed; -1: none yet. */
  private chosen = -1;

  constructor() {
    super('SpiritAnimalUpStageUiSkin');
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.itemList.itemRenderer = SpiritAnimalUpStageItem;
    showShare(this.descLb);
    this.addObjEvtLit(this.itemList, 'itemTap', () => this.choose(this.itemList.selectedIndex), this);
    this.button(this.upBtn, () => this.feed(SpiritAnimalFeedType.common));
    this.button(this.oneUpBtn, () => this.feed(SpiritAnimalFeedType.all));
    this.button(this.tipsBtn, () => g.TipsCtrl.showStringTips({ str: this.gLang(11002) }));
    this.button(this.talentBtn, () => g.SpiritAnimalCtrl.openSpiritAnimalAttTalentTips(this.baseId, g.SpiritAnimalCtrl.getAnimalStage(this.baseId)));
  }

  /** A second tap lets go of it. */
  private choose(index: number) {
    this.chosen = index === this.chosen ? -1 : index;
    // After a second tap the list still has the row selected, so the selection is written back as
    // -1.
    this.itemList.selectedIndex = this.chosen;
  }

  protected showAnimal({ base_id, stage }: SpiritAnimalInfo, isAnother: boolean): void {
    const { SpiritAnimalCtrl: ctrl } = g;
    const [present, next] = [stage, stage + 1].map(one => ctrl.getCurlModel().getSpiritAnimalUpStageDataVoBy_BaseId_Stage(base_id, one));
    if (!present) return;
    // The choice survives a refresh of the same animal, so that it can be fed unit by unit without
    // choosing again. For another animal it is dropped.
    if (isAnother) this.chosen = -1;
    this.stageLb.text = `阶级${stage}`;
    this.nextStageLb.text = `${stage + 1}`;
    this.nextGp.visible = this.nextDesLb.visible = !!next;
    this.maxDesLb.visible = !next;
    // Colours the first plus sign and what follows it: of 【1阶激活】：灵兽伤害减免+1% only +1% turns green.
    if (next) HtmlUtil.setHtml(this.nextDesLb, stageLine(next).replace(/\+.*/, value => HtmlUtil.color(value, inTheDark.green)));
    else this.maxDesLb.text = stageLine(present);
    // With no next stage the present row stands in, so the rows can still show what each material
    // gives.
    const target = next ?? present;
    this.fill(this.itemList, costKeyArr.map((key): SpiritAnimalUpStageItemVo => {
      const material = target[`${key}_base`];
      return {
        baseId: material, attVoArr: getAttArr(target[`${key}_attr`]), crtVal: ctrl.getAnimalStageMaterialVal(base_id, material),
        limit: target[`${key}_limit`], lastLimit: present[`${key}_limit`], isMax: !next, hasNum: g.PropsCtrl.findGoodsNum(material),
      };
    }));
    // Puts the highlight back in step with chosen once the rows are filled.
    this.itemList.selectedIndex = this.chosen;
  }

  private feed(type: number) {
    // Index -1 or a list without data gives no row, which counts as nothing chosen.
    const material = this.itemList.dataProvider?.getItemAt(this.chosen) as SpiritAnimalUpStageItemVo | undefined;
    if (!material) return g.GlobalCtrl.showErrorMsg('请先选择消耗道具');
    const { baseId, crtVal, limit, isMax, hasNum } = material;
    // Comes before the limits are looked at, so a material that the bag lacks leads to where it
    // can be got, even if its part is already full.
    if (hasNum < 1) return g.GetWayCtrl.showGetWayUi(baseId);
    // Taken now because send may run only after the player has confirmed, and this.baseId is read
    // anew from the controller at each use.
    const animal = this.baseId;
    const send = () => g.SpiritAnimalCtrl.send32013(animal, type, baseId);
    if (crtVal < limit) return send();
    if (isMax) return g.GlobalCtrl.showErrorMsg('已满阶');
    // Reached when the part is full but a next stage exists: at 16 fed of 16 the request goes out
    // only once the player agrees.
    g.AlertCtrl.confirm('当前进度已满，溢出的值将会保留，是否继续喂食？', send);
  }
}
