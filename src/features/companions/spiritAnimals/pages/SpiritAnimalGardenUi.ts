import type { DisplayObject } from '../../../../engine/display/DisplayObject.ts';
import type { Group } from '../../../../engine/display/Group.ts';
import type { Image } from '../../../../engine/display/Image.ts';
import type { Shape } from '../../../../engine/display/Shape.ts';
import type { Label } from '../../../../engine/text/Label.ts';
import type { Button } from '../../../../engine/ui/Button.ts';
import { toRewardList } from '../../../../core/global/ComCt.ts';
import { g } from '../../../../core/g.ts';
import { setHtml } from '../../../../core/text/HtmlUtil.ts';
import { setVisibleAndLayout } from '../../../../core/utils/display.ts';
import { VRdBase } from '../../../../core/view/VRdBase.ts';
import type { CustomImage } from '../../../../ui/parts/CustomImage.ts';
import { pie } from '../../../../ui/parts/pie.ts';
import { RedType } from '../../../../ui/red/RedType.ts';
import { lookOf, pictureOf } from '../enclosures/looks.ts';
import type { ProduceInfo } from '../garden.ts';
import type { EnclosureRow, GardenRow } from '../rows.ts';
import { SPIRIT_GARDEN_CHANGED_EVT } from '../SpiritAnimalConst.ts';
import { AnimalPage } from './AnimalPage.ts';

interface SpiritAnimalGardenItemVo {
  type: number;
  /** What the server has told of it; none until then. */
  netVo?: ProduceInfo;
  /** The enclosure at its level, and the garden at its own. */
  cofVo?: EnclosureRow;
  homeCofVo?: GardenRow;
}

/** A product that grows, in seconds: since when, how long one takes, and until when there is room. */
interface Growing {
  start: number;
  each: number;
  end: number;
}

/** How much of the next one has grown; whole while there is no room for more, and the moment that one is ripe. */
function shareOf({ start, each, end }: Growing, now: number): number {
  const grown = now >= end ? each : now - start;
  return Math.min(1, (grown % each || grown) / each);
}

/** An enclosure, and its products, each in a ring that fills. */
class SpiritAnimalGardenItem extends VRdBase<SpiritAnimalGardenItemVo> {
  declare bgImg: Image;
  declare typeImg: CustomImage;
  declare nameLb: Label;
  declare lvLb: Label;
  /** Of the first product, and of the second. */
  declare itemGp1: Group;
  declare itemGp2: Group;
  declare foodImg1: Image;
  declare ringImg1: Image;
  declare ringImg2: Image;
  declare numLb1: Label;
  declare numLb2: Label;
  private growing: { ring: Image; product: Growing }[] = [];
  private readonly masks = new Map<Image, Shape>();
  private timer = 0;

  constructor() {
    super();
    this.skinName = 'SpiritAnimalGardenItemSkin';
    this.button(this, () => g.SpiritAnimalCtrl.openSpiritAnimalTypeInfoUi(this.data!.type));
  }

  protected override dataChanged(): void {
    this.stop();
    if (!this.data) return;
    const { type, netVo, cofVo } = this.data;
    const { ground, food } = lookOf(type);
    this.bgImg.source = ground;
    this.typeImg.source = pictureOf(type);
    this.foodImg1.source = food;
    if (!cofVo) return;
    this.nameLb.style = `spiritAnimalStyle${type}`;
    setHtml(this.nameLb, cofVo.name);
    this.lvLb.text = `Lv.${netVo?.lv ?? 0}`;
    this.growing = [
      ...this.showProduct(1, 'items_one', cofVo.time_one, this.itemGp1, this.numLb1, this.ringImg1),
      ...this.showProduct(2, 'items_two', cofVo.time_two, this.itemGp2, this.numLb2, this.ringImg2),
    ];
    this.drawRings();
    if (this.isGrowing) this.timer = g.Schedule.timesCall(1000, 0, this.tick, this);
  }

  private showProduct(id: number, column: 'items_one' | 'items_two', each: number, group: Group, count: Label, ring: Image) {
    const { netVo, cofVo, homeCofVo } = this.data!;
    const item = toRewardList(cofVo, column)?.[0];
    setVisibleAndLayout(group, !!item);
    if (!item) return [];
    count.text = `${netVo?.list[item.base_id]?.quantity ?? 0}`;
    const start = (g.SpiritAnimalCtrl.getSC_32019()?.last_time ?? 0) - (netVo?.type_remain_dic[id] ?? 0);
    return [{ ring, product: { start, each, end: start + (homeCofVo?.time_limit ?? 0) } }];
  }

  private get isGrowing(): boolean {
    return this.growing.some(({ product }) => product.end > g.NetMgr.getTime());
  }

  private tick() {
    this.drawRings();
    if (!this.isGrowing) this.stop();
  }

  private drawRings() {
    for (const { ring, product } of this.growing) {
      const radius = ring.width / 2;
      const mask = pie(radius, shareOf(product, g.NetMgr.getTime()), this.masks.get(ring));
      if (ring.mask === mask) continue;
      this.masks.set(ring, ring.parent!.addChild(Object.assign(mask, { x: ring.x + radius, y: ring.y + radius })));
      ring.mask = mask;
    }
  }

  private stop() {
    g.Schedule.removeTimesCall(this.timer);
    this.timer = 0;
  }

  override vRDestroy(): void {
    super.vRDestroy();
    this.stop();
    // Masks that stay would keep their place on the graphics card.
    for (const [ring, mask] of this.masks) {
      ring.mask = null;
      mask.destroy();
    }
    this.masks.clear();
  }
}

/** The garden in which the animals' food grows. */
export class SpiritAnimalGardenUi extends AnimalPage {
  declare levLb: Label;
  declare tipsBtn: Group;
  declare passBtn: Group;
  declare rewardBtn: Group;
  declare checkBtn: Group;
  declare getBtn: Button;
  declare passRed: DisplayObject;
  declare rewardRed: DisplayObject;
  declare checkRed: DisplayObject;
  declare getRed: DisplayObject;

  constructor() {
    super('SpiritAnimalGardenUiSkin');
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.itemList.itemRenderer = SpiritAnimalGardenItem;
    this.passBtn.visible = !g.GameConfig.isShieldCharge;
    this.button(this.tipsBtn, () => g.TipsCtrl.showTipsByNum(11006));
    this.button(this.passBtn, () => g.SpiritAnimalCtrl.openSpiritAnimalZlUi());
    this.button(this.rewardBtn, () => g.SpiritAnimalCtrl.openSpiritAnimalHomeLevUi());
    this.button(this.checkBtn, () => g.SpiritAnimalCtrl.openSpiritAnimalHomeListUi());
    this.button(this.getBtn, () => g.SpiritAnimalCtrl.send32022());
    this.bindRedType(RedType.SpiritAnimalZlRewardRed, this.passRed);
    this.bindRedType(RedType.SpiritAnimalHomeLevelRed, this.rewardRed);
    this.bindRedType(RedType.SpiritAnimalHomeCheckRed, this.checkRed);
    this.bindRedType(RedType.SpiritAnimalHomeTermRed, this.getRed);
    this.aDEvtLit(SPIRIT_GARDEN_CHANGED_EVT, this.refresh, this);
  }

  override onShow(): void {
    super.onShow();
    g.SpiritAnimalCtrl.send32019();
  }

  protected refresh(): void {
    const { SpiritAnimalCtrl: ctrl } = g;
    const tables = ctrl.getCurlModel();
    const homeCofVo = tables.getSpiritAnimalHomeCfgByLv(ctrl.spiritHomeLevel);
    this.levLb.text = `豢兽园：${ctrl.spiritHomeLevel}级`;
    this.fill(this.itemList, tables.getProduceTypeArr().map((type): SpiritAnimalGardenItemVo => {
      const netVo = ctrl.getProduceInfo(type);
      return { type, netVo, cofVo: tables.getSpiritAnimalProduceCofById(type, netVo?.lv ?? 0), homeCofVo };
    }));
  }
}
