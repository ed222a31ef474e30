import type { DisplayObject } from '../../../../engine/display/DisplayObject.ts';
import { Group } from '../../../../engine/display/Group.ts';
import type { Image } from '../../../../engine/display/Image.ts';
import type { Label } from '../../../../engine/text/Label.ts';
import type { Button } from '../../../../engine/ui/Button.ts';
import { Component } from '../../../../engine/ui/Component.ts';
import { g } from '../../../../core/g.ts';
import { COMMON_NUMBER_BAR_CHANGE } from '../../../../core/lists/GlobalConst.ts';
import { addTapLit, remEvtLit } from '../../../../core/utils/listeners.ts';
import { Popup } from '../../../../core/view/Popup.ts';
import type { ComNumberBarUi } from '../../../../ui/parts/ComNumberBarUi.ts';
import { IconCell } from '../../../../ui/parts/IconCell.ts';
import {
  ADVENTURE_POTION_EVT, ADVENTURE_POTION_GUARD_EVT, ADVENTURE_POTION_HERO_EVT, ADVENTURE_POTION_SALE_EVT, ADVENTURE_SUPPLIES_EVT,
} from '../AdvConst.ts';
import { AdvHeroSlot, selectHero } from '../heroes/AdvHeroSlot.ts';
import { itemType } from '../heroes/NAdvHeroItemCnt.ts';
import type { AdvBatchBuyVo, AdvGridVo, AdvHeroVo, AdvUseTarget } from '../records.ts';

/** What each potion is. */
const potions = {
  1: { name: '蛟龙髓液', effect: '效果：使用后可为修士回复50%的生命', icon: 'gszd_icon_15', lack: '请选择使用目标' },
  2: { name: '绝命禁制', effect: '效果：使用后可直接击杀1个禁地守卫', icon: 'gszd_icon_16', lack: '请选择击杀目标' },
};
const forLife = 1;

/** Three stand side by side; the window is as high as one row of them, or two. */
const [mostColumns, lowHeight, fullHeight] = [3, 620, 798];

/** A potion is used: on a hero who is to live, or on a guard who isn't. */
export class AdvUseSpUi extends Popup {
  declare panel: Group;
  declare nameLabel: Label;
  declare effectLabel: Label;
  declare iconImg: Image;
  declare heldLabel: Label;
  declare leftLabel: Label;
  declare addBtn: DisplayObject;
  declare targetGroup: Group;
  declare emptyLabel: Label;
  declare useBtn: Button;
  declare cancelBtn: Button;
  private kind: 1 | 2 = forLife;
  private heroes: AdvHeroSlot[] = [];
  private guards: AdvUseSpBsItem[] = [];

  constructor() {
    super('AdvUseSpUiSk', g.AdvCtrl, 'panel');
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.button(this.addBtn, () => g.AdvCtrl.openBchBuyUi());
    this.button(this.useBtn, this.use);
    this.button(this.cancelBtn, this.onCLickMaskImg);
    this.aDEvtLit(ADVENTURE_POTION_EVT, event => {
      const [kind, targets, held, left, heroId] = event.getDataArray();
      this.show(kind === forLife ? forLife : 2, targets, heroId);
      this.showCounts(held, left);
    }, this);
    this.aDEvtLit(ADVENTURE_SUPPLIES_EVT, event => {
      const [life, soul, , lifeLeft, soulLeft] = event.getDataArray();
      if (this.kind === forLife) this.showCounts(life, lifeLeft);
      else this.showCounts(soul, soulLeft);
    }, this);
    this.aDEvtLit(ADVENTURE_POTION_HERO_EVT, event => void selectHero(this.heroes, event.getData()), this);
    this.aDEvtLit(ADVENTURE_POTION_GUARD_EVT, event => {
      for (const one of this.guards) one.select(one.data.id === event.getData());
    }, this);
  }

  private show(kind: 1 | 2, targets: AdvUseTarget[], heroId: number) {
    this.kind = kind;
    const { name, effect, icon } = potions[kind];
    this.nameLabel.text = name;
    this.effectLabel.text = effect;
    this.iconImg.source = icon;
    this.addBtn.visible = kind !== forLife;
    this.emptyLabel.visible = !targets.length;
    this.clear();
    Object.assign(this.targetGroup.layout!, { columns: Math.min(targets.length, mostColumns) });
    this.panel.height = targets.length > mostColumns ? fullHeight : lowHeight;
    const isLife = kind === forLife;
    const views = targets.map(() => this.targetGroup.addChild(Object.assign(new Component(), { skinName: isLife ? 'AdvHeroItemSk' : 'AdvUseSpBsUiSk' })));
    if (!isLife) {
      this.guards = (targets as AdvGridVo[]).map((guard, index) => new AdvUseSpBsItem(views[index], guard));
      return;
    }
    this.heroes = (targets as AdvHeroVo[]).map((hero, index) => {
      const slot = new AdvHeroSlot(views[index]);
      slot.setSlotType(itemType.advUseUiHero);
      slot.updateData(hero);
      return slot;
    });
    selectHero(this.heroes, heroId);
  }

  private showCounts(held: number, left: number) {
    this.heldLabel.text = `${potions[this.kind].name}剩余：${held}`;
    this.leftLabel.text = `本轮剩余使用次数：${left}`;
  }

  private use() {
    const hero = this.heroes.find(({ isSelected }) => isSelected);
    const guard = this.guards.find(({ isSelected }) => isSelected);
    if (hero) g.AdvCtrl.send11078(hero.data!.heroDt.id);
    else if (guard) g.AdvCtrl.send11079(guard.data.id);
    else g.ViewMgr.showTips(potions[this.kind].lack);
  }

  private clear() {
    for (const one of [...this.heroes, ...this.guards]) one.destroy();
    this.heroes = [];
    this.guards = [];
    this.targetGroup.removeChildren();
  }

  override onDestroy(): void {
    this.clear();
    super.onDestroy();
  }
}

/** A guard who can be killed at once. */
class AdvUseSpBsItem extends IconCell {
  isSelected = false;
  private readonly group: Group;

  constructor(view: Group, readonly data: AdvGridVo) {
    super(view, 'heroIcon');
    this.group = this.part<Group>('itemGroup')!;
    addTapLit(this.group, () => g.AdvCtrl.clkUseSpclBs(data), this);
    const { bossBsId, isBsGrid, bossLv } = data;
    const colour = isBsGrid ? 5 : bossLv;
    this.icon?.load(`hero/${bossBsId}.png`);
    this.setSource('bgQuality', g.PropsCtrl.getQualityByColor(colour));
    this.part<Label>('nameLabel')!.style = `gszdSwStyle${colour}`;
    this.setText('nameLabel', isBsGrid ? '禁地首领' : `禁地守卫\nLV.${bossLv}`);
    this.select(false);
  }

  select(isSelected: boolean): void {
    this.isSelected = isSelected;
    this.showPart('gouGroup', isSelected);
  }

  override destroy(): void {
    remEvtLit(this.group);
    super.destroy();
  }
}

/** Soul potions are bought several at a time. */
export class AdvBchBuyUi extends Popup {
  declare nameLabel: Label;
  declare priceLabel: Label;
  declare totalLabel: Label;
  declare moneyImg1: Image;
  declare moneyImg2: Image;
  declare numberBar: ComNumberBarUi;
  declare buyBtn: Button;
  declare cancelBtn: Button;
  private offer?: AdvBatchBuyVo;

  constructor() {
    super('AdvBchBuyUiSk', g.AdvCtrl, 'panel');
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.button(this.cancelBtn, this.onCLickMaskImg);
    this.button(this.buyBtn, this.buy);
    this.addObjEvtLit(this.numberBar, COMMON_NUMBER_BAR_CHANGE, this.showTotal, this);
    this.aDEvtLit(ADVENTURE_POTION_SALE_EVT, event => {
      this.offer = event.getData();
      const { name, price, pType, maxNum } = this.offer;
      this.nameLabel.text = name;
      this.priceLabel.text = `${price}`;
      for (const image of [this.moneyImg1, this.moneyImg2]) image.source = g.PropsCtrl.getMoneyImgByMoneyBaseId(pType);
      this.numberBar.setMaxNum(maxNum);
      this.numberBar.setCurNum(1);
    }, this);
  }

  private showTotal() {
    this.totalLabel.text = `${(this.offer?.price ?? 0) * this.numberBar.getCurNumber()}`;
  }

  private buy() {
    const count = this.numberBar.getCurNumber();
    if (!count) return g.ViewMgr.showTips('购买数量不能为0');
    g.AdvCtrl.send11080(count);
    g.AdvCtrl.closeBchBuyUi();
  }
}
