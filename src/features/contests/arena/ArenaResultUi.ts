import type { DisplayObject } from '../../../engine/display/DisplayObject.ts';
import type { Group } from '../../../engine/display/Group.ts';
import type { Label } from '../../../engine/text/Label.ts';
import { removeTweens, tween } from '../../../engine/tween.ts';
import type { Button } from '../../../engine/ui/Button.ts';
import type { Scroller } from '../../../engine/ui/Scroller.ts';
import { EffID } from '../../../core/global/ComCt.ts';
import { g } from '../../../core/g.ts';
import { UPDATE_SUCCESS_RESULT_EVT } from '../../../core/lists/FightConst.ts';
import { SOUND_FAIL, SOUND_WIN } from '../../../core/lists/LoadConst.ts';
import * as HtmlUtil from '../../../core/text/HtmlUtil.ts';
import { BagGAwItem } from '../../items/bag/BagGAwItem.ts';
import { ResultUi } from '../../battles/results/ResultUi.ts';
import { HeadSlot } from '../../../ui/heads/HeadSlot.ts';
import { ERsl, FIGHT_RESULT_EVT, type Outcome, type Rsl } from './ArenaConst.ts';
import { changeOf, type ResultSide, sidesOf } from './sides.ts';

/** When the first reward appears, how soon the next one follows, and when a new row is scrolled to, in ms. */
const [firstItem, showItemTime, scrollDelay] = [200, 100, 50];
/** The ways out wait for so many rewards at the most. */
const mostAwaited = 5;
/** Rewards stand in rows of four. */
const [inRow, column, row] = [4, 137, 160];

/** What is called differently in the arena and in the sword duels. */
const modes = {
  [ERsl.nml]: { score: '积分', back: '返回斗仙台', name: '斗仙台' },
  [ERsl.swd]: { score: '排名', back: '返回玩法', name: '诸天论道' },
};

/** After a battle against another player: both with what it has done to their places, the rewards, and who fought best. */
abstract class ArenaResultUi extends ResultUi {
  declare selfHead: Group;
  declare otherHead: Group;
  declare myHeadGp: Group;
  declare otherHeadGp: Group;
  declare selfName: Label;
  declare enemyName: Label;
  declare selfPoint: Label;
  declare enemyPoint: Label;
  declare rewardGp: Group;
  declare awardScroll: Scroller;
  declare awardGroup: Group;
  declare confirmBtn: Button;
  declare backBtn: Button;
  private heads: HeadSlot[] = [];
  private items: BagGAwItem[] = [];

  constructor(isWon: boolean) {
    super(isWon ? SOUND_WIN : SOUND_FAIL);
    this.vCtrl = g.ArenaCtrl;
    this.skinName = isWon ? 'AnSucUiSk' : 'AnFailUiSk';
    this.showMask();
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.heads = [this.selfHead, this.otherHead].map(head => new HeadSlot(head, true));
    for (const one of [this.confirmBtn, this.backBtn]) this.button(one, () => g.ArenaCtrl.backToArena());
    this.aDEvtLit(FIGHT_RESULT_EVT, event => this.showOutcome(...event.getDataArray()), this);
    this.aDEvtLit(UPDATE_SUCCESS_RESULT_EVT, event => this.showHero(event.getData()), this);
    for (const one of this.late) one.visible = false;
  }

  /** They show when it is known how the battle went. */
  private get late(): DisplayObject[] {
    return [this.myHeadGp, this.otherHeadGp, this.rewardGp, this.confirmBtn, this.backBtn];
  }

  private showOutcome(outcome: Outcome, kind: Rsl) {
    const { score, back, name } = modes[kind];
    for (const one of [this.myHeadGp, this.otherHeadGp, this.rewardGp]) one.visible = true;
    const [own, other] = sidesOf(outcome);
    this.showSide(own, this.heads[0], this.selfName, this.selfPoint, score);
    this.showSide(other, this.heads[1], this.enemyName, this.enemyPoint, score);
    this.backBtn.label = back;
    this.wanFaLb.text = name;
    this.showAwards(outcome.award);
  }

  private showSide({ name, head, point, change }: ResultSide, slot: HeadSlot, nameLabel: Label, pointLabel: Label, score: string) {
    slot.updateData(head);
    nameLabel.text = name;
    HtmlUtil.setHtml(pointLabel, `${score}：${point}${changeOf(change)}`);
  }

  // ---- rewards

  private showAwards(awards: Outcome['award']) {
    this.clearAwards();
    this.items = awards.map(({ base_id, num }, index) => {
      const item = this.awardGroup.addChild(new BagGAwItem({ base_id, num }));
      item.setPos(68 + column * (index % inRow), 79 + row * Math.floor(index / inRow));
      item.visible = false;
      return item;
    });
    const steps = tween(this.awardGroup).wait(firstItem);
    this.items.forEach((_, index) => steps.call(() => this.reveal(index)).wait(showItemTime));
    const wait = awards.length && firstItem + showItemTime * Math.min(mostAwaited, awards.length);
    tween(this.confirmBtn).wait(wait).call(() => this.confirmBtn.visible = this.backBtn.visible = true);
  }

  /** A new row is scrolled to. */
  private reveal(index: number) {
    this.items[index].startTween();
    const rows = index / inRow;
    if (rows >= 1 && index % inRow === 0) tween(this.awardScroll).wait(scrollDelay).to({ scrollV: row * (rows - 1) + 57 }, showItemTime);
  }

  private clearAwards() {
    for (const one of [this.awardGroup, this.confirmBtn, this.awardScroll]) removeTweens(one);
    for (const one of this.items) {
      one.removeFromParent();
      one.destroy();
    }
    this.items = [];
  }

  override onDestroy(): void {
    this.clearAwards();
    for (const one of this.heads) one.destroy();
    super.onDestroy();
  }
}

export class AnSucUi extends ArenaResultUi {
  constructor() {
    super(true);
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.showTitle(EffID.EFF_1000073, EffID.EFF_1000074);
  }
}

/** Who loses may be offered to grow stronger. */
export class AnFailUi extends ArenaResultUi {
  constructor() {
    super(false);
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.showTitle(EffID.EFF_1000075, EffID.EFF_1000076);
  }

  override onDestroy(): void {
    super.onDestroy();
    g.GlobalCtrl.checkShowFailView(`${this.m_fightType}`);
  }
}
