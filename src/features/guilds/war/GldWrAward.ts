import type { DisplayObject } from '../../../engine/display/DisplayObject.ts';
import type { Group } from '../../../engine/display/Group.ts';
import type { Image } from '../../../engine/display/Image.ts';
import type { Label } from '../../../engine/text/Label.ts';
import { ArrayCollection } from '../../../engine/ui/ArrayCollection.ts';
import type { List } from '../../../engine/ui/List.ts';
import { g } from '../../../core/g.ts';
import { BOXIC_SGC, BOXNAME, BOXNAME_2, GUILD_WAR_AWARDS_EVT, GUILD_WAR_BOX_TIME_EVT } from '../../../core/lists/GldWrConst.ts';
import { disposeDataGroup } from '../../../core/utils/display.ts';
import { getTimeFormat } from '../../../core/utils/time.ts';
import { Popup } from '../../../core/view/Popup.ts';
import { VRdBase } from '../../../core/view/VRdBase.ts';
import { ItemSlot } from '../../../ui/item/ItemSlot.ts';
import type { GldWrAwardInfo, GldWrBox } from './records.ts';

/** Guilds below the third place have the last kind. */
const ofKind = <T>(list: readonly T[], kind: number) => list[Math.min(Math.max(kind, 1), list.length) - 1];

/** The boxes of a guild after a war: each member takes one. */
export class GldWrAward extends Popup {
  declare boxGroup: Group;
  declare boxList: List;
  declare emptyGroup: Group;
  declare timeLabel: Label;
  declare helpBtn: DisplayObject;

  constructor() {
    super('GldWrAwardSk', g.GldWrCtrl, 'panel');
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.button(this.helpBtn, () => g.GldWrCtrl.showHelp2());
    this.aDEvtLit(GUILD_WAR_AWARDS_EVT, event => this.show(event.getData()), this);
    this.aDEvtLit(GUILD_WAR_BOX_TIME_EVT, event => {
      this.timeLabel.text = `请在${getTimeFormat(event.getData())}内领取宝箱`;
      this.timeLabel.visible = true;
    }, this);
  }

  private show({ nums, bType, boxLs }: GldWrAwardInfo) {
    this.boxGroup.visible = nums > 0;
    this.emptyGroup.visible = !nums;
    if (!nums) return;
    this.boxList.dataProvider = new ArrayCollection(boxLs);
    this.title = ofKind(BOXNAME, bType);
  }

  override onDestroy(): void {
    disposeDataGroup(this.boxList);
    g.GldWrCtrl.clearAward();
    super.onDestroy();
  }
}

/** A box: closed, or what was in it and who has it. */
export class GldWrAwdRndr extends VRdBase<GldWrBox | undefined> {
  declare boxImg: Image;
  declare item: Group;
  declare rewardGroup: Group;
  declare rewardLabel: Label;
  declare nameLabel: Label;
  private slot?: ItemSlot;

  constructor() {
    super();
    this.skinName = 'GldWrAwdRndrSk';
    this.button(this.boxImg, () => this.data && !this.data.isDone && g.GldWrCtrl.send18132(this.data.posId + 1));
  }

  protected override dataChanged(): void {
    this.visible = !!this.data;
    if (!this.data) return;
    const { isDone, bType, name = '', item } = this.data;
    this.boxImg.visible = !isDone;
    this.item.visible = this.rewardGroup.visible = isDone;
    this.nameLabel.text = isDone ? name : ofKind(BOXNAME_2, bType);
    if (!isDone) this.boxImg.source = ofKind(BOXIC_SGC, bType);
    if (!isDone || !item) return;
    const row = g.PropsCtrl.getItemDataConfigByBaseId(item.base_id);
    this.slot ??= this.hold(new ItemSlot(this.item));
    this.slot.updateData(item, row);
    this.rewardLabel.text = row?.name ?? '';
  }
}
