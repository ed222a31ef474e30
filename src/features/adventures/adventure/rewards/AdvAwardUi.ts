import type { DisplayObject } from '../../../../engine/display/DisplayObject.ts';
import type { Label } from '../../../../engine/text/Label.ts';
import { ArrayCollection } from '../../../../engine/ui/ArrayCollection.ts';
import type { Button } from '../../../../engine/ui/Button.ts';
import type { List } from '../../../../engine/ui/List.ts';
import { g } from '../../../../core/g.ts';
import { disposeDataGroup } from '../../../../core/utils/display.ts';
import { Popup } from '../../../../core/view/Popup.ts';
import { VRdBase } from '../../../../core/view/VRdBase.ts';
import { ADVENTURE_KILL_PROGRESS_EVT, ADVENTURE_KILL_TARGETS_EVT } from '../AdvConst.ts';
import type { AdvTargetRow } from '../AdvModel.ts';
import type { AdvKillVo } from '../records.ts';

type Target = AdvTargetRow & { status: number };

const statusOf = (kills: AdvKillVo[], num: number) => kills.find(one => one.num === num)?.status ?? 0;

/** Rewards for kills. */
export class AdvAwardUi extends Popup {
  declare list: List;
  private readonly targets = new ArrayCollection<Target>();

  constructor() {
    super('AdvAwardUiSk', g.AdvCtrl, 'panel');
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.list.itemRenderer = AdvAwardRndr;
    this.list.dataProvider = this.targets;
    this.aDEvtLit(ADVENTURE_KILL_TARGETS_EVT, event => {
      const { award, info } = event.getData();
      this.targets.source = award.map(row => ({ ...row, status: statusOf(info, row.num) }));
    }, this);
    this.aDEvtLit(ADVENTURE_KILL_PROGRESS_EVT, event => {
      for (const row of this.targets.source) {
        row.status = statusOf(event.getData(), row.num);
        this.targets.itemUpdated(row);
      }
    }, this);
  }

  override onDestroy(): void {
    disposeDataGroup(this.list);
    super.onDestroy();
  }
}

const [open, waiting, taken] = [0, 1, 2];

export class AdvAwardRndr extends VRdBase<Target | undefined> {
  declare descLabel: Label;
  declare itemList: List;
  declare goBtn: Button;
  declare getBtn: Button;
  declare doneImg: DisplayObject;

  constructor() {
    super();
    this.skinName = 'AdvAwardRndrSk';
    this.button(this.goBtn, () => g.AdvCtrl.closeAwardUi());
    this.button(this.getBtn, () => this.data && g.AdvCtrl.send11084(this.data.num));
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    const { desc, num, award, status } = this.data;
    this.descLabel.text = `${desc}(${g.AdvCtrl.getKillNum()}/${num})`;
    this.itemList.dataProvider = new ArrayCollection(award.map(text => g.PropsCtrl.getRewardVo(text)));
    this.goBtn.visible = status === open;
    this.getBtn.visible = status === waiting;
    this.doneImg.visible = status === taken;
  }

  override vRDestroy(): void {
    super.vRDestroy();
    disposeDataGroup(this.itemList);
  }
}
