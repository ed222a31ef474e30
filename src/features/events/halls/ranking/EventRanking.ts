/*
 * Fills a ranking window from one Ranking that a subclass hands to showRanking. The first goes to
 * the upper part, the other rows become the list's data, and the player's own place and score are
 * written below. The subclass draws the first's figure through showFigure, which is called last
 * and only if there is a first. The list builds an EventRankRow for its rows, and both it and the
 * window use showTitle and the same helpers for head and name.
 */
import type { DisplayObject } from '../../../../engine/display/DisplayObject.ts';
import type { Group } from '../../../../engine/display/Group.ts';
import type { Image } from '../../../../engine/display/Image.ts';
import type { Label } from '../../../../engine/text/Label.ts';
import { ArrayCollection } from '../../../../engine/ui/ArrayCollection.ts';
import type { List } from '../../../../engine/ui/List.ts';
import { lookOf, lookType } from '../../../../core/lists/SettingConst.ts';
import type { CtrlBase } from '../../../../core/mvc/CtrlBase.ts';
import { disposeDataGroup } from '../../../../core/utils/display.ts';
import { Popup } from '../../../../core/view/Popup.ts';
import { VRdBase } from '../../../../core/view/VRdBase.ts';
import { HeadSlot, type PlayerHead } from '../../../../ui/heads/HeadSlot.ts';
import { showVipName } from '../../../../ui/heads/vipName.ts';
import type { CustomImage } from '../../../../ui/parts/CustomImage.ts';
import { showPlace } from '../../../../ui/parts/medal.ts';

export interface RankRow {
  rank: number;
  name: string;
  /**
   * The score, shown as it is, without shortening.
   */
  aSc: number;
  head: PlayerHead;
  /** Stands beside the score, where that isn't all. */
  note?: string;
}

export interface Ranking {
  /**
   * 0 means the player has no place, and the window then says so in words.
   */
  mRank: number;
  mSc: number;
  mNote?: string;
  /**
   * Not taken from rankLs and not added to it: whoever fills this decides whether the first also
   * stands in the list.
   */
  first?: RankRow;
  rankLs: RankRow[];
}

/** What an event calls its ranking, and its score. */
interface Words {
  title?: string;
  score: string;
}

/**
 * A row with a note shows no title. The former picture goes first, because the same image is
 * filled again for other data and would otherwise keep a title the new row lacks. A title 12 loads
 * designation/12.png.
 */
function showTitle(picture: CustomImage, { head: { looks = [] }, note }: RankRow) {
  const title = note ? 0 : lookOf(looks, lookType.title);
  picture.removeIcon();
  if (title) picture.loadRemoteIcon(`designation/${title}.png`);
}

/** Who is ahead in an event, in a window: the first on top, and the player's own place below. */
export abstract class EventRanking extends Popup {
  /**
   * These parts are filled while super runs. A plain field in place of declare could set them back
   * to undefined afterwards.
   */
  declare modelGroup: Group;
  declare firstGroup: Group;
  declare firstHead: Group;
  declare officeImg: CustomImage;
  declare nameLab: Label;
  declare titleImg: CustomImage;
  declare scoreLab: Label;
  declare cengLabel: Label;
  declare descLab: Label;
  declare emptyLab: DisplayObject;
  declare rankList: List;
  declare ownRank: Label;
  declare ownScore: Label;
  declare myCengLabel: Label;
  private readonly head: HeadSlot;

  constructor(ctrl: CtrlBase<any>, private readonly words: Words) {
    super('RankTaxesViewSkin', ctrl, 'panel');
    this.head = new HeadSlot(this.firstHead);
    // Nobody is known yet, so the upper part stays hidden until showRanking gets a first.
    this.firstGroup.visible = this.modelGroup.visible = false;
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    if (this.words.title) this.title = this.words.title;
    this.descLab.text = `${this.words.score}：`;
    this.rankList.itemRenderer = EventRankRow;
  }

  /** Shows the first's figure, or another one in its place. */
  protected abstract showFigure(first: RankRow): void;

  protected showRanking({ first, rankLs, mRank, mSc, mNote = '' }: Ranking): void {
    this.emptyLab.visible = !first;
    this.firstGroup.visible = this.modelGroup.visible = !!first;
    this.ownRank.text = mRank ? `${mRank}` : '未上榜';
    this.ownScore.text = `${mSc}`;
    this.myCengLabel.text = mNote;
    // A row sees nothing but its own data, so the score's name is copied into each; the spread
    // leaves the caller's rows as they were.
    this.rankList.dataProvider = new ArrayCollection(rankLs.map(row => ({ ...row, word: this.words.score })));
    // The labels above keep their old content here, which doesn't show as their groups are hidden.
    if (!first) return;
    this.head.updateData(first.head);
    showVipName(this.nameLab, this.officeImg, first.name, first.head.looks);
    showTitle(this.titleImg, first);
    this.scoreLab.text = `${this.words.score}：${first.aSc}`;
    this.cengLabel.text = first.note ?? '';
    this.showFigure(first);
  }

  override onDestroy(): void {
    this.head.destroy();
    disposeDataGroup(this.rankList);
    super.onDestroy();
  }
}

export class EventRankRow extends VRdBase<RankRow & { word: string } | undefined> {
  declare medalImg: Image;
  declare rankLab: Label;
  declare headGroup: Group;
  declare officeImg: CustomImage;
  declare nameLab: Label;
  declare titleImg: CustomImage;
  declare cengLabel: Label;
  declare descLab: Label;
  declare scoreLab: Label;
  private readonly head: HeadSlot;

  constructor() {
    super();
    this.skinName = 'RankTaxesItemSkin';
    this.head = this.hold(new HeadSlot(this.headGroup));
  }

  protected override dataChanged(): void {
    // Data may be undefined, and then the row is left as it is.
    if (!this.data) return;
    const { rank, name, head, aSc, note = '', word } = this.data;
    showPlace(this.medalImg, this.rankLab, rank);
    this.head.updateData(head);
    showVipName(this.nameLab, this.officeImg, name, head.looks);
    showTitle(this.titleImg, this.data);
    this.cengLabel.text = note;
    this.descLab.text = word;
    this.scoreLab.text = `${aSc}`;
  }
}
