import type { DisplayObject } from '../../../../engine/display/DisplayObject.ts';
import type { Group } from '../../../../engine/display/Group.ts';
import type { Image } from '../../../../engine/display/Image.ts';
import type { Label } from '../../../../engine/text/Label.ts';
import { ArrayCollection } from '../../../../engine/ui/ArrayCollection.ts';
import type { List } from '../../../../engine/ui/List.ts';
import { g } from '../../../../core/g.ts';
import { ERoundFightType } from '../../../../core/lists/FightConst.ts';
import { disposeDataGroup } from '../../../../core/utils/display.ts';
import { dateOf } from '../../../../core/utils/time.ts';
import { Popup } from '../../../../core/view/Popup.ts';
import { VRdBase } from '../../../../core/view/VRdBase.ts';
import { type RecordedBoutVo, THREE_TEAMS_RECORDED_MATCH_EVT } from '../DzrConst.ts';
import { TeamHeads } from '../teams/TeamHeads.ts';
import { slotsOf } from '../teams/teams.ts';

/** The bouts of a match, which can be watched again. */
export class DzrVdUi extends Popup {
  declare name1: Label;
  declare name2: Label;
  declare scoreLab: Label;
  declare boutList: List;

  constructor() {
    super('DzrVdUiSk', g.DzrCtrl, 'panel');
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.aDEvtLit(THREE_TEAMS_RECORDED_MATCH_EVT, event => {
      const { name1, name2, scoreLab, itemList } = event.getData();
      this.name1.text = name1;
      this.name2.text = name2;
      this.scoreLab.text = scoreLab;
      this.boutList.dataProvider = new ArrayCollection(itemList);
    }, this);
  }

  override onHide(): void {
    g.DzrCtrl.cCbVdUi();
  }

  override onDestroy(): void {
    disposeDataGroup(this.boutList);
    super.onDestroy();
  }
}

/** A bout, with both teams. */
export class DzrVdItem extends VRdBase<RecordedBoutVo | undefined> {
  declare cp0: Label;
  /** By their sides: how it went, their power, and their teams. */
  declare cp1: Image;
  declare cp2: Image;
  declare cp3: Label;
  /** Plays it; where a team had no heroes there is nothing to see. */
  declare cp4: DisplayObject;
  declare cp5: Label;
  declare cp6: Label;
  declare cp7: Group;
  declare cp8: Group;
  private readonly teams: TeamHeads[];

  constructor() {
    super();
    this.skinName = 'DzrVdItSk';
    this.teams = [this.cp7, this.cp8].map(team => this.hold(new TeamHeads(team)));
    this.button(this.cp4, () => this.data && g.FightCtrl.send14047(this.data.record_id, ERoundFightType.dzrfVd));
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    const { time, loop, record_id, role_list } = this.data;
    this.cp4.visible = record_id.dataNum > 0;
    this.cp0.text = dateOf(time);
    this.cp3.text = `第${loop}回合`;
    role_list.forEach(({ result, fc, hero_list, pos_list }, side) => {
      [this.cp1, this.cp2][side].source = result === 1 ? 'lt_icon_1sheng' : 'lt_icon_2bai';
      [this.cp5, this.cp6][side].text = hero_list.length ? `战力：${fc}` : '';
      this.teams[side].show(slotsOf(hero_list.map(hero => ({ ...hero, pos: pos_list.find(({ id }) => id === hero.id)?.pos ?? 0 }))));
    });
  }
}
