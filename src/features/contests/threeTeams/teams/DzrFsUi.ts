import type { Group } from '../../../../engine/display/Group.ts';
import type { Label } from '../../../../engine/text/Label.ts';
import { ArrayCollection } from '../../../../engine/ui/ArrayCollection.ts';
import type { Button } from '../../../../engine/ui/Button.ts';
import type { List } from '../../../../engine/ui/List.ts';
import type { CheckBox } from '../../../../engine/ui/ToggleButton.ts';
import { g } from '../../../../core/g.ts';
import { ECebType } from '../../../../core/lists/EmbattleConst.ts';
import { disposeDataGroup } from '../../../../core/utils/display.ts';
import { Popup } from '../../../../core/view/Popup.ts';
import { VRdBase } from '../../../../core/view/VRdBase.ts';
import { teamSet, type TeamVo, THREE_TEAMS_LINE_UPS_EVT } from '../DzrConst.ts';
import { TeamHeads } from './TeamHeads.ts';

/** The three teams that fight for the player while he is away, and which of them others may not see. */
export class DzrFsUi extends Popup {
  declare teamList: List;
  declare saveBtn: Button;
  /** Each swaps two neighbours. */
  declare swapBtn0: Group;
  declare swapBtn1: Group;

  constructor() {
    super('DzrFsUiSk', g.DzrCtrl, 'panel');
    // What was marked isn't lost by a tap beside it.
    this.setMaskClickFunc(() => {});
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    const { DzrCtrl } = g;
    this.button(this.saveBtn, () => DzrCtrl.fsEmbSave());
    this.button(this.swapBtn0, () => DzrCtrl.sd31817(ECebType.type29, ECebType.type30));
    this.button(this.swapBtn1, () => DzrCtrl.sd31817(ECebType.type30, ECebType.type31));
    this.aDEvtLit(THREE_TEAMS_LINE_UPS_EVT, event => {
      const [set, teams] = event.getDataArray();
      if (set === teamSet.defence) this.teamList.dataProvider = new ArrayCollection(teams);
    }, this);
  }

  override onHide(): void {
    g.DzrCtrl.closeFsUi();
  }

  override onDestroy(): void {
    disposeDataGroup(this.teamList);
    super.onDestroy();
  }
}

export class DzrFsItem extends VRdBase<TeamVo | undefined> {
  /** Its heroes, its power and its name. */
  declare cp1: Group;
  declare cp2: Label;
  declare cp5: Label;
  declare cp3: Button;
  /** Others may not see it. */
  declare cp4: CheckBox;
  private readonly heads: TeamHeads;

  constructor() {
    super();
    this.skinName = 'DzrFsItemSk';
    this.heads = this.hold(new TeamHeads(this.cp1));
    this.button(this.cp3, () => this.data && g.DzrCtrl.opEmb(teamSet.defence, this.data.type));
    this.aRdObjEvtLit(this.cp4, 'change', this.mark, this);
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    const { heroLs, fc, tname, type, isHide } = this.data;
    this.heads.show(heroLs);
    this.cp2.text = `战力：${fc}`;
    this.cp5.text = tname;
    this.cp4.selected = isHide;
    g.DzrCtrl.changeHLs(type, isHide);
  }

  private mark() {
    if (!this.data) return;
    if (this.cp4.selected && g.DzrCtrl.checkMax(true)) this.cp4.selected = false;
    else g.DzrCtrl.changeHLs(this.data.type, this.cp4.selected);
  }
}
