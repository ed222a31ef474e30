/*
 * Fills three long lists with made-up rows. Each row is worked out from its number alone by
 * remainders, so the lists look the same every time. The cell selected in the bag is shown on the
 * card, and closing leads back to the kit with exData untouched.
 */
import { ArrayCollection } from '../engine/ui/ArrayCollection.ts';
import { Component } from '../engine/ui/Component.ts';
import { ItemRenderer } from '../engine/ui/ItemRenderer.ts';
import type { List } from '../engine/ui/List.ts';
import type { Panel } from '../engine/ui/Panel.ts';
import type { Scroller } from '../engine/ui/Scroller.ts';
import { iconCount } from './shown.ts';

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

const names = ['龙魂珠', '回春丹', '玄铁令', '紫霄符', '千年灵芝', '九转金丹', '凤羽', '太虚镜'];
const uses = ['可使英雄突破至悟道之境。', '服下后恢复全队生命。', '持此令者可入通天塔九层，一日之内不限次数。'];
const sentences = ['山中一别，已是三秋。', '昨夜观星，见紫气东来，想是道友修为又有精进。', '随信附上薄礼，望笑纳。', '洞府新茶已成，何日来饮一杯？'];

/**
 * The factors mix the rows: number 7 gets the eighth name, the second use, ground 49 % 5 + 1 = 5
 * and count 259 % 200 + 1 = 60. Counts lie between 1 and 200.
 */
function treasure(number: number): Treasure {
  return {
    name: names[number % names.length], words: uses[number % uses.length], icon: `resource/assets/icon/item/${number % iconCount + 1}.png`,
    ground: `sys_icon_djbg${number * 7 % 5 + 1}`, count: number * 37 % 200 + 1,
  };
}

/**
 * One to seven sentences, and gifts for every third letter from the first on: number 3 has 15 % 7
 * + 1 = 2 sentences, the fourth and then the first, and treasures 3 to 14.
 */
function letter(number: number): Letter {
  const length = number * 5 % 7 + 1;
  const gifts = Array.from({ length: 12 }, (_, i) => treasure(number + i));
  return {
    title: `${names[number % names.length]}之约 · 第${number + 1}封`,
    words: Array.from({ length }, (_, i) => sentences[(number + i) % sentences.length]).join(''),
    gifts: number % 3 ? undefined : new ArrayCollection(gifts),
  };
}

/**
 * Seven clans and five callings give 35 different friends before a name comes again.
 */
const clans = ['云中', '听雨', '青石', '白鹿', '寒江', '流萤', '扶摇'];
const callings = ['道人', '散人', '剑客', '仙姑', '真人'];

const many = <T>(length: number, make: (number: number) => T) => new ArrayCollection(Array.from({ length }, (_, i) => make(i)));

/** A letter, as high as its words, with its gifts in a row that scrolls by itself. */
export class LetterRow extends ItemRenderer<Letter> {
  declare giftScroller: Scroller;

  constructor() {
    super();
    this.skinName = 'LetterRowSkin';
  }

  protected override dataChanged(): void {
    // Merely hidden, the scroller would still take up its room in the row. Both are set either
    // way, as a row may be given another letter.
    this.giftScroller.visible = this.giftScroller.includeInLayout = !!this.data.gifts;
  }
}

/** Long lists: a bag of 500 cells, letters of every length, a thousand friends. */
export class ListsUi extends Component {
  declare panel: Panel;
  declare bagList: List;
  declare letterList: List;
  declare friendList: List;
  declare card: Component & { data?: Treasure };
  exData?: unknown;

  constructor() {
    super();
    this.skinName = 'ListsUiSkin';
    this.bagList.requireSelection = true;
    this.bagList.dataProvider = many(500, treasure);
    this.letterList.dataProvider = many(200, letter);
    this.friendList.dataProvider = many(1000, number => `${number + 1}　${clans[number % clans.length]}${callings[number % callings.length]}`);
    this.bagList.addEventListener('change', this.showCard, this);
    this.panel.addEventListener('close', () => this.stage!.dispatchEventWith('openView', false, { name: 'kitUi', with: this.exData }), this);
    this.showCard();
  }

  private showCard() {
    this.card.data = this.bagList.selectedItem;
  }
}
