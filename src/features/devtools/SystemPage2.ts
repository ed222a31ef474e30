import { ArrayCollection } from '../../engine/ui/ArrayCollection.ts';
import type { Component } from '../../engine/ui/Component.ts';
import { ItemRenderer } from '../../engine/ui/ItemRenderer.ts';
import type { List } from '../../engine/ui/List.ts';
import type { Scroller } from '../../engine/ui/Scroller.ts';
import type { ViewStack } from '../../engine/ui/ViewStack.ts';
import { g } from '../../core/g.ts';
import { PageBase } from '../../core/view/PageBase.ts';

/** What a cell of the bag shows. */
interface Treasure {
  name: string;
  words: string;
  icon: string;
  ground: string;
  count: number;
}

interface Letter {
  title: string;
  words: string;
  gifts?: ArrayCollection<Treasure>;
}

const sentences = ['山中一别，已是三秋。', '昨夜观星，见紫气东来，想是道友修为又有精进。', '随信附上薄礼，望笑纳。', '洞府新茶已成，何日来饮一杯？'];

function treasure(number: number): Treasure {
  const items = Object.values(g.PropsCtrl.getCurlModel().getItemDataConfig() ?? {}).filter(one => one.type);
  const { name, desc, icon, color } = items[number * 5 % items.length];
  return {
    name, words: desc, icon: `resource/assets/icon/item/${icon}.png`, ground: `sys_icon_djbg${color}`, count: number * 37 % 200 + 1,
  };
}

function letter(number: number): Letter {
  const length = number * 5 % 7 + 1;
  const gifts = Array.from({ length: 12 }, (_, i) => treasure(number + i));
  return {
    title: `${gifts[0].name}之约 · 第${number + 1}封`,
    words: Array.from({ length }, (_, i) => sentences[(number + i) % sentences.length]).join(''),
    gifts: number % 3 ? undefined : new ArrayCollection(gifts),
  };
}

const clans = ['云中', '听雨', '青石', '白鹿', '寒江', '流萤', '扶摇'];
const callings = ['道人', '散人', '剑客', '仙姑', '真人'];

const friend = (number: number) => `${number + 1}　${clans[number % clans.length]}${callings[number % callings.length]}`;

const many = <T>(length: number, make: (number: number) => T) => new ArrayCollection(Array.from({ length }, (_, i) => make(i)));

/** A letter, as high as its words, with its gifts in a row that scrolls by itself. */
export class LetterRow extends ItemRenderer<Letter> {
  declare giftScroller: Scroller;

  constructor() {
    super();
    this.skinName = 'LetterRowSkin';
  }

  protected override dataChanged(): void {
    this.giftScroller.visible = this.giftScroller.includeInLayout = !!this.data.gifts;
  }
}

/** Long lists: a bag of 500 cells, letters of every length, a thousand friends. */
export class SystemPage2 extends PageBase {
  declare parts: ViewStack;
  declare bagList: List;
  declare letterList: List;
  declare friendList: List;
  declare card: Component & { data?: Treasure };

  constructor() {
    super();
    this.aSkCplLit();
    this.skinName = 'SystemPage2Skin';
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.bagList.requireSelection = true;
    this.bagList.dataProvider = many(500, treasure);
    this.letterList.dataProvider = many(200, letter);
    this.friendList.dataProvider = many(1000, friend);
    this.addObjEvtLit(this.bagList, 'change', this.showCard, this);
    this.showCard();
  }

  private showCard() {
    this.card.data = this.bagList.selectedItem;
  }
}
