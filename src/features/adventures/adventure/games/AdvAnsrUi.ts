import type { Group } from '../../../../engine/display/Group.ts';
import type { Image } from '../../../../engine/display/Image.ts';
import type { Label } from '../../../../engine/text/Label.ts';
import { ArrayCollection } from '../../../../engine/ui/ArrayCollection.ts';
import type { Button } from '../../../../engine/ui/Button.ts';
import type { List } from '../../../../engine/ui/List.ts';
import { g } from '../../../../core/g.ts';
import { addTapLit, remEvtLit } from '../../../../core/utils/listeners.ts';
import { disposeDataGroup } from '../../../../core/utils/display.ts';
import { convertToChineseUnits } from '../../../../core/utils/numbers.ts';
import { Popup } from '../../../../core/view/Popup.ts';
import { VRdBase } from '../../../../core/view/VRdBase.ts';
import { HeroHeadSlot } from '../../../../ui/heads/HeroHeadSlot.ts';
import { ItemSlot } from '../../../../ui/item/ItemSlot.ts';
import { ADVENTURE_QUIZ_ANSWER_EVT, ADVENTURE_QUIZ_EVT } from '../AdvConst.ts';
import type { AdvQuizOptionVo, AdvQuizVo } from '../records.ts';

/** In ms after an answer: until the next question, and after the last one until the quiz closes. */
const [untilNext, untilEnd] = [1500, 1000];
const marks = { right: 'sys_icon_xztb', wrong: 'sys_icon_xzx' };

/** A quiz: three questions, each with four heroes to choose from. */
export class AdvAnsrUi extends Popup {
  declare questionLabel: Label;
  declare allList: List;
  declare gotList: List;
  private readonly slots: AdvAnsrSlot[];
  private quiz?: AdvQuizVo;
  private timer = 0;

  constructor() {
    super('AdvAnsrUiSk', g.AdvCtrl, 'panel');
    this.slots = [0, 1, 2, 3].map(index => new AdvAnsrSlot(this.getChildByName(`anwerItem${index}`) as Group));
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.aDEvtLit(ADVENTURE_QUIZ_EVT, event => this.show(event.getData()), this);
    this.aDEvtLit(ADVENTURE_QUIZ_ANSWER_EVT, event => this.reveal(...event.getDataArray()), this);
  }

  private show(quiz: AdvQuizVo) {
    this.quiz = quiz;
    const { cIdx, mIdx, txt, aAward, cAward, ansrLs } = quiz;
    this.questionLabel.text = `第${cIdx}/${mIdx}题：${txt}`;
    this.allList.dataProvider = new ArrayCollection(aAward);
    this.gotList.dataProvider = new ArrayCollection(aAward.map(({ base_id }) =>
      ({ base_id, quantity: cAward.find(one => one.base_id === base_id)?.quantity ?? 0 })));
    for (const [index, slot] of this.slots.entries()) slot.updateData(ansrLs[index]);
  }

  private reveal(answer: number, right: number) {
    for (const [index, slot] of this.slots.entries()) {
      slot.mark(index + 1 === right ? marks.right : index + 1 === answer ? marks.wrong : undefined);
    }
    if (!this.quiz) return;
    g.Schedule.removeTimesCall(this.timer);
    this.timer = this.quiz.cIdx < this.quiz.mIdx
      ? g.Schedule.onceCall(untilNext, () => g.AdvCtrl.send11069(), this) : g.Schedule.onceCall(untilEnd, () => g.AdvCtrl.closeAnsrUi(), this);
  }

  override onDestroy(): void {
    g.Schedule.removeTimesCall(this.timer);
    for (const one of this.slots) one.destroy();
    for (const list of [this.allList, this.gotList]) disposeDataGroup(list);
    super.onDestroy();
  }
}

/** One of the heroes: his head, his name, and the letter to answer with. */
class AdvAnsrSlot {
  private readonly head: HeroHeadSlot;
  private readonly btn: Button;
  private data?: AdvQuizOptionVo;

  constructor(private readonly view: Group) {
    this.head = new HeroHeadSlot(view.getChildByName('head') as Group);
    this.head.setLevVisible(false);
    this.btn = view.getChildByName('btn') as Button;
    addTapLit(this.btn, () => this.data && g.AdvCtrl.send11070(this.data.gridId, this.data.idx), this);
  }

  updateData(option: AdvQuizOptionVo): void {
    this.data = option;
    const { baseId, idx } = option;
    const row = g.HeroCtrl.getHeroBaseByBaseId(baseId);
    this.head.updateData({ quality: row?.star ?? 0, iconId: baseId, level: 1 });
    (this.view.getChildByName('nameLabel') as Label).text = row?.name ?? '';
    this.btn.label = String.fromCharCode(64 + idx);
    this.mark();
  }

  mark(picture?: string): void {
    const mark = this.view.getChildByName('markImg') as Image;
    mark.visible = !!picture;
    if (picture) mark.source = picture;
  }

  destroy(): void {
    remEvtLit(this.btn);
    this.head.destroy();
  }
}

/** Something to win, and how much of it. */
export class AdvAnsrAwardRndr extends VRdBase<{ base_id: number; quantity: number } | undefined> {
  declare item: Group;
  declare numLabel: Label;
  private readonly slot: ItemSlot;

  constructor() {
    super();
    this.skinName = 'AdvAnsrAwardRndrSk';
    this.slot = this.hold(new ItemSlot(this.item, false, true));
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    this.slot.updateData({ base_id: this.data.base_id });
    this.numLabel.text = convertToChineseUnits(this.data.quantity);
  }
}
