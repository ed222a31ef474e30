import { g } from '../../../core/g.ts';
import { EBtnSoundType } from '../../../core/utils/clickEffect.ts';
import { disposeDataGroup, setComponentGray } from '../../../core/utils/display.ts';
import { ViewUiBase } from '../../../core/view/ViewUiBase.ts';
import { VRdBase } from '../../../core/view/VRdBase.ts';
import type { Group } from '../../../engine/display/Group.ts';
import type { Image } from '../../../engine/display/Image.ts';
import type { Label } from '../../../engine/text/Label.ts';
import { ArrayCollection } from '../../../engine/ui/ArrayCollection.ts';
import type { Button } from '../../../engine/ui/Button.ts';
import type { List } from '../../../engine/ui/List.ts';
import type { Scroller } from '../../../engine/ui/Scroller.ts';
import type { CustomImage } from '../../../ui/parts/CustomImage.ts';
import { CROSS_SERVER_BADGES_EVT, CROSS_SERVER_CONTESTS_EVT, IFightType } from './CFConst.ts';
import type { Contest } from './CFModel.ts';

/** All contests between servers in a list. */
export class CFightUi extends ViewUiBase {
  declare cp1: Button;
  declare cp2: Scroller;
  declare cp3: List;
  private readonly contests = new ArrayCollection<Contest>();

  constructor() {
    super();
    this.aSkCplLit();
    this.vCtrl = g.CFightCtrl;
    this.skinName = 'CFightUiSk';
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.cp2.top! += g.GameWorld.haireHeight;
    this.cp3.dataProvider = this.contests;
    this.button(this.cp1, this.onHide, EBtnSoundType.voice3);
    this.aDEvtLit(CROSS_SERVER_CONTESTS_EVT, event => {
      this.cp2.stopAnimation();
      this.cp2.scrollV = 0;
      this.contests.source = event.getData();
    }, this);
    this.aDEvtLit(CROSS_SERVER_BADGES_EVT, () => this.contests.source = g.CFightCtrl.getDataList(), this);
  }

  override onDestroy(): void {
    disposeDataGroup(this.cp3);
    super.onDestroy();
  }
}

/** The looks of a condition that is met, and of one that isn't. */
const [met, unmet] = ['newfontStyle81', 'newfontStyle8'];

/** A contest: its picture, what it asks for while it is closed, and its badge. */
export class CFightItemRdr extends VRdBase<Contest> {
  /** Two conditions, with their marks. */
  declare cp0: Group;
  declare cp6: Label;
  declare cp7: Label;
  declare cp8: Image;
  declare cp9: Image;
  declare cp1: CustomImage;
  /** What it says while it is open, and while it isn't. */
  declare cp2: Label;
  declare cp3: Label;
  declare cp4: Image;

  constructor() {
    super();
    this.skinName = 'CFightItemSk';
    this.button(this, () => g.CFightCtrl.clickItem(this.data));
  }

  protected override dataChanged(): void {
    const { type, fin, bgImg, cond1, role_cond, world_lev, role_lev, isOpen, ...texts } = this.data;
    const isReached = world_lev >= cond1 && role_lev >= role_cond;
    const mayEnter = !!fin && isOpen && isReached;
    this.cp1.loadRemoteIcon(`crossFight/${bgImg}.png`);
    setComponentGray(this.cp1, mayEnter);
    setComponentGray(this.cp2, !!fin);
    this.cp2.text = fin ? texts.down_txt : '敬请期待';
    this.cp3.text = texts.up_txt;
    this.cp2.visible = mayEnter || !fin;
    // Of the sword arena it is said only to whom the world isn't ready for.
    this.cp3.visible = !!fin && !mayEnter && (type !== IFightType.swd || !isReached);
    this.cp0.visible = !!fin && !mayEnter;
    this.cp4.visible = mayEnter && g.CFightCtrl.getRed(type);
    this.showCondition(this.cp6, this.cp8, texts.cond1_txt, isReached);
    this.showCondition(this.cp7, this.cp9, texts.cond2_txt, isOpen);
  }

  private showCondition(label: Label, mark: Image, text: string, isMet: boolean) {
    label.text = text;
    label.style = isMet ? met : unmet;
    mark.visible = !!text;
    setComponentGray(mark, isMet);
  }
}
