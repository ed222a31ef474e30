import type { DisplayObject } from '../../../../engine/display/DisplayObject.ts';
import type { Group } from '../../../../engine/display/Group.ts';
import type { Label } from '../../../../engine/text/Label.ts';
import { g } from '../../../../core/g.ts';
import { VRdBase } from '../../../../core/view/VRdBase.ts';
import { ItemSlot } from '../../../../ui/item/ItemSlot.ts';
import { RedType } from '../../../../ui/red/RedType.ts';
import type { AnimalBookRow } from '../rows.ts';
import { SPIRIT_ANIMAL_HANDBOOK_EVT, SPIRIT_ANIMALS_CHANGED_EVT } from '../SpiritAnimalConst.ts';
import { AnimalPage, showShare } from './AnimalPage.ts';

/** An entry of the handbook. What isn't there yet counts -1. */
interface SpiritAnimalBookItemVo {
  zeroCofVo: AnimalBookRow;
  /** None at its last level. */
  nextCfgVo?: AnimalBookRow;
  base_id: number;
  animalStar: number;
  bookStar: number;
  /** It is activated; it can be; it can be raised. */
  isHas: boolean;
  canAct: boolean;
  canUpStar: boolean;
}

function describe(zeroCofVo: AnimalBookRow): SpiritAnimalBookItemVo {
  const { SpiritAnimalCtrl: ctrl } = g;
  const { base_id } = zeroCofVo;
  const bookStar = ctrl.getAnimalBookStar(base_id);
  const isDue = g.RedMgr.getStatus(`${RedType.getSpiritAnimalBookStarRed}${base_id}`, true);
  return {
    zeroCofVo, nextCfgVo: ctrl.getCurlModel().getSpiritAnimalBookDataVo_BaseId_star(base_id, bookStar + 1), base_id, animalStar: ctrl.getAnimalStar(base_id),
    bookStar, isHas: bookStar >= 0, canAct: bookStar < 0 && isDue, canUpStar: bookStar >= 0 && isDue,
  };
}

/** What its next level asks of the animal. */
const need = ({ star }: AnimalBookRow) => star ? `需灵兽${star}星` : '需唤醒灵兽';

class SpiritAnimalBookItem extends VRdBase<SpiritAnimalBookItemVo> {
  declare goodItem: Group;
  declare nameLb: Label;
  declare levelLb: Label;
  declare needLb: Label;
  declare asleepImg: DisplayObject;
  declare readyGp: DisplayObject;
  declare redImg: DisplayObject;
  private readonly slot: ItemSlot;

  constructor() {
    super();
    this.skinName = 'SpiritAnimalBookItemSkin';
    this.slot = this.hold(new ItemSlot(this.goodItem, true));
    this.button(this, () => g.SpiritAnimalCtrl.openSpiritAnimalBookUpLevelUi(this.data!.base_id));
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    const { zeroCofVo, nextCfgVo, base_id, bookStar: star, isHas, canAct, canUpStar } = this.data;
    this.slot.updateData({ base_id, star, isShowGrayStar: true, remoteIcon: `animal_${base_id}` });
    this.nameLb.text = zeroCofVo.name;
    this.levelLb.text = isHas ? `图鉴${star}级` : '未激活';
    this.needLb.text = canAct ? '可激活' : canUpStar ? '可升级' : nextCfgVo ? need(nextCfgVo) : '已满级';
    this.asleepImg.visible = !isHas && !canAct;
    this.readyGp.visible = canAct;
    this.redImg.visible = canUpStar;
  }
}

/** The handbook of the animals: each entry follows its animal's stars. */
export class SpiritAnimalBookUi extends AnimalPage {
  declare descLb: Label;
  declare countLb: Label;
  declare attBtn: Group;
  declare tipsBtn: Group;

  constructor() {
    super('SpiritAnimalBookUiSkin');
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.itemList.itemRenderer = SpiritAnimalBookItem;
    showShare(this.descLb);
    this.button(this.attBtn, () => g.SpiritAnimalCtrl.openSpiritAnimalAttTips());
    this.button(this.tipsBtn, () => g.TipsCtrl.showStringTips({ str: this.gLang(11004) }));
    this.aDEvtLit(SPIRIT_ANIMALS_CHANGED_EVT, this.refresh, this);
    this.aDEvtLit(SPIRIT_ANIMAL_HANDBOOK_EVT, this.refresh, this);
  }

  protected refresh(): void {
    const entries = g.SpiritAnimalCtrl.getCurlModel().getSpiritAnimalBookAllZeroArr();
    this.fill(this.itemList, entries.map(describe).reverse());
    this.countLb.text = `${g.SpiritAnimalCtrl.animalHasNum}/${entries.length}`;
  }
}
