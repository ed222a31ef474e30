import type { Image } from '../../../../engine/display/Image.ts';
import type { Label } from '../../../../engine/text/Label.ts';
import { ArrayCollection } from '../../../../engine/ui/ArrayCollection.ts';
import type { Button } from '../../../../engine/ui/Button.ts';
import type { List } from '../../../../engine/ui/List.ts';
import type { Scroller } from '../../../../engine/ui/Scroller.ts';
import { g } from '../../../../core/g.ts';
import type { Notice } from '../../../../core/mvc/event.ts';
import { disposeDataGroup } from '../../../../core/utils/display.ts';
import { Popup } from '../../../../core/view/Popup.ts';
import { VRdBase } from '../../../../core/view/VRdBase.ts';
import type { CustomImage } from '../../../../ui/parts/CustomImage.ts';
import { CAMPAIGN_CHAPTERS_EVT } from '../HangupConst.ts';
import type { ChapterRow } from '../records.ts';

/** From one row of the list to the next. */
const rowPitch = 84;

/** The chapters of the main line: what each earns, and what opens it. */
export class HgChapterUi extends Popup {
  declare bgImage: CustomImage;
  declare titleImage: CustomImage;
  declare scroll: Scroller;
  declare chapterList: List;
  /** What a minute in the chosen chapter earns: experience of the role and of heroes, coin, bounty points. */
  declare curreny1: Label;
  declare curreny2: Label;
  declare curreny3: Label;
  declare curreny4: Label;
  /** What it can bring. */
  declare itemGroup0: List;
  /** It is passed; how far the party is in it; or what is still missing. */
  declare comImg: Image;
  declare guaJi: Label;
  declare tipText: Label;
  declare btn_close: Button;

  constructor() {
    super('HgChapterUiSkin', g.HangupCtrl);
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.addLoadIcon(this.bgImage, 'hangup/zxcg_bj_y4.png');
    this.addLoadIcon(this.titleImage, 'hangup/zxcg_bj_y5.png');
    this.button(this.btn_close, this.onHide);
    this.addObjEvtLit(this.chapterList, 'change', this.showChapter, this);
    this.aDEvtLit(CAMPAIGN_CHAPTERS_EVT, this.showChapters, this);
  }

  override onHide(): void {
    g.HangupCtrl.closeChapterView();
  }

  private showChapters(event: Notice<typeof CAMPAIGN_CHAPTERS_EVT>) {
    const [rows, present] = event.getDataArray();
    const index = Math.max(0, present - 1);
    this.chapterList.dataProvider = new ArrayCollection(rows.toReversed());
    this.chapterList.selectedIndex = index;
    this.showChapter();
    this.validateNow();
    this.scroll.scrollV = Math.min(rowPitch * index, this.scroll.contentHeight - this.scroll.height);
  }

  private showChapter() {
    const { isPass, hgContent, limitLv, isLock, awardsInfo, itemData }: ChapterRow = this.chapterList.selectedItem;
    const { roleExp, heroExp, coinCount, intelligence } = awardsInfo ?? {};
    [roleExp, heroExp, coinCount, intelligence].forEach((rate = 0, index) =>
      this[`curreny${index + 1}` as 'curreny1'].text = `${rate}/m`);
    this.itemGroup0.dataProvider = new ArrayCollection(itemData);
    this.comImg.visible = isPass;
    this.guaJi.text = isPass ? '' : hgContent ?? '';
    this.tipText.text = limitLv ? `解锁条件：达到${limitLv}级` : isLock ? '上一回通关后解锁' : '';
  }

  override onDestroy(): void {
    super.onDestroy();
    for (const list of [this.chapterList, this.itemGroup0]) disposeDataGroup(list);
  }
}

/** A chapter of the list: it looks otherwise while it is locked, and while it is chosen. */
export class HgChapterItem extends VRdBase<ChapterRow | undefined> {
  /** The name as it is written on each of the looks. */
  declare comText: Label;
  declare noText: Label;
  declare selectText: Label;

  constructor() {
    super();
    this.skinName = 'HgChapterItem2Skin';
  }

  protected override dataChanged(): void {
    for (const label of [this.comText, this.noText, this.selectText]) label.text = `第${this.data?.num}章`;
    this.showState();
  }

  protected override ownStates(): string[] {
    const isLocked = !!this.data?.limitLv || !!this.data?.isLock;
    return isLocked ? ['locked', ...super.ownStates()] : super.ownStates();
  }
}
