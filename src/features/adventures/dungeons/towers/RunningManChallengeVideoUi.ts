import type { DisplayObject } from '../../../../engine/display/DisplayObject.ts';
import type { Group } from '../../../../engine/display/Group.ts';
import type { Label } from '../../../../engine/text/Label.ts';
import type { Button } from '../../../../engine/ui/Button.ts';
import { g } from '../../../../core/g.ts';
import type { Notice } from '../../../../core/mvc/event.ts';
import { setComponentGray, setVisibleAndLayout } from '../../../../core/utils/display.ts';
import { Popup } from '../../../../core/view/Popup.ts';
import { ViewConst } from '../../../../core/view/ViewConst.ts';
import { ChatChannel } from '../../../social/chat/MsgEumn.ts';
import { HeadSlot } from '../../../../ui/heads/HeadSlot.ts';
import { TeamRow } from './TeamRow.ts';
import { type ClearRecord, TOWER_CLEAR_RECORD_EVT, TOWER_RECORD_WANTED_EVT } from './TowerConst.ts';

/** The weakest team that has passed a floor, and its battle. */
export class RunningManChallengeVideoUi extends Popup {
  declare infoGp: DisplayObject;
  declare noGp: DisplayObject;
  declare head: Group;
  declare nameTxt: Label;
  declare powerTxt: Label;
  /** Shows the player's own victory to others. */
  declare shareBtn: Button;
  declare playBtn: Button;
  private headSlot!: HeadSlot;
  private team!: TeamRow;
  private info?: ClearRecord;

  constructor() {
    super('RunningManChallengeVideoSkin', g.DailyDungeonCtrl, 'panel');
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.headSlot = new HeadSlot(this.head);
    this.team = new TeamRow([0, 1, 2, 3, 4, 5].map(place => this.getChildByName(`item${place}`) as Group));
    this.button(this.playBtn, this.play);
    this.button(this.shareBtn, () => {
      g.DailyDungeonCtrl.shareVideo(this.info!, ChatChannel.World);
      this.onHide();
    });
    this.aDEvtLit(TOWER_RECORD_WANTED_EVT, event => g.DailyDungeonCtrl.send11015(event.getData().dungeon_id), this);
    this.aDEvtLit(TOWER_CLEAR_RECORD_EVT, this.show, this);
  }

  private show(event: Notice<typeof TOWER_CLEAR_RECORD_EVT>) {
    this.info = event.getData();
    const { minfc_record_id, minfc_role_id: role_id, minfc_role_name, minfc_value, minfc_looks: looks, lev, self_record_id, hero_list = [] } = this.info;
    const exists = minfc_record_id.dataNum > 0;
    this.infoGp.visible = exists;
    this.noGp.visible = !exists;
    setComponentGray(this.playBtn, exists);
    setVisibleAndLayout(this.shareBtn, self_record_id.dataNum > 0);
    if (!exists) return;
    this.nameTxt.text = minfc_role_name;
    this.powerTxt.text = `战力：${minfc_value}`;
    this.headSlot.updateData({ role_id, lev, looks });
    this.headSlot.setLevVisible(false);
    this.team.show(hero_list);
  }

  private play() {
    const record = this.info?.minfc_record_id;
    if (!record) return;
    if (!record.dataNum) return g.GlobalCtrl.showErrorMsg('没有通关录像');
    g.FightCtrl.send14009(record);
    this.onHide();
    for (const name of [ViewConst.runningManUi, ViewConst.runningManUi2, ViewConst.runningManChallengeUi]) g.ViewMgr.closeView(name);
  }

  override onDestroy(): void {
    this.team.destroy();
    this.headSlot.destroy();
    super.onDestroy();
  }
}
