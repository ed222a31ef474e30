import type { DisplayObject } from '../../../../engine/display/DisplayObject.ts';
import type { Label } from '../../../../engine/text/Label.ts';
import { ArrayCollection } from '../../../../engine/ui/ArrayCollection.ts';
import type { Button } from '../../../../engine/ui/Button.ts';
import type { List } from '../../../../engine/ui/List.ts';
import { g } from '../../../../core/g.ts';
import { onPaper } from '../../../../core/text/colours.ts';
import * as HtmlUtil from '../../../../core/text/HtmlUtil.ts';
import { disposeDataGroup } from '../../../../core/utils/display.ts';
import { Popup } from '../../../../core/view/Popup.ts';
import { VRdBase } from '../../../../core/view/VRdBase.ts';
import { getRewardVoList } from '../../../../ui/item/rewards.ts';
import { TOWER_REWARD_TAKEN_EVT } from '../DailyDungeonConst.ts';
import type { KnownDungeon } from '../DailyDungeonModel.ts';
import { kindOfTower } from './TowerConst.ts';

type RewardingFloor = KnownDungeon & { get_pass: number };

/** Of a floor's reward: it waits, or is taken. */
const [due, taken] = [-2, 1];

/** Rewards for floors of the tower that shows: those that wait first, those that are taken last. */
export class RunningManPassAwardUi extends Popup {
  declare list: List;
  private readonly floors = new ArrayCollection<RewardingFloor>();

  constructor() {
    super('RunningManPassAwardSkin', g.DailyDungeonCtrl, 'panel');
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.list.dataProvider = this.floors;
    this.aDEvtLit(TOWER_REWARD_TAKEN_EVT, event => {
      const floor = this.floors.source.find(({ id }) => id === event.getData());
      if (!floor) return;
      floor.get_pass = taken;
      this.floors.itemUpdated(floor);
    }, this);
  }

  override onShow(): void {
    super.onShow();
    const { DailyDungeonCtrl } = g;
    this.floors.source = DailyDungeonCtrl.gDgnPassAwaCfg(kindOfTower(DailyDungeonCtrl.RmType))
      .sort((one, other) => one.get_pass - other.get_pass || one.id - other.id);
  }

  override onDestroy(): void {
    disposeDataGroup(this.list);
    super.onDestroy();
  }
}

export class RunningManPassAwardItemUi extends VRdBase<RewardingFloor> {
  declare descLab: Label;
  declare awardList: List;
  declare getBtn: Button;
  declare goBtn: Button;
  declare completeImg: DisplayObject;

  constructor() {
    super();
    this.skinName = 'RunningManPassAwardItemSkin';
    this.button(this.getBtn, () => g.DailyDungeonCtrl.send11006(this.data.id));
    this.button(this.goBtn, () => g.DailyDungeonCtrl.closeView('runningManPassAwardUi'));
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    const { name, pass = 0, pass_award, get_pass, type } = this.data;
    const { DailyDungeonCtrl } = g;
    const reached = DailyDungeonCtrl.gBaseCfg(DailyDungeonCtrl.gLastDgnId(type))?.pass ?? 0;
    HtmlUtil.setHtml(this.descLab, `通关${name}（${HtmlUtil.color(reached, reached >= pass ? onPaper.green : onPaper.red)}/${pass}）`);
    this.awardList.dataProvider = new ArrayCollection(getRewardVoList(pass_award || []).map(one => [one]));
    this.getBtn.visible = get_pass === due;
    this.completeImg.visible = get_pass === taken;
    this.goBtn.visible = get_pass !== due && get_pass !== taken;
  }

  override vRDestroy(): void {
    disposeDataGroup(this.awardList);
    super.vRDestroy();
  }
}
