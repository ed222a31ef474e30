import type { Group } from '../../../../engine/display/Group.ts';
import type { Label } from '../../../../engine/text/Label.ts';
import { ArrayCollection } from '../../../../engine/ui/ArrayCollection.ts';
import type { Button } from '../../../../engine/ui/Button.ts';
import type { List } from '../../../../engine/ui/List.ts';
import { g } from '../../../../core/g.ts';
import { ECebType } from '../../../../core/lists/EmbattleConst.ts';
import { disposeDataGroup } from '../../../../core/utils/display.ts';
import { Popup } from '../../../../core/view/Popup.ts';
import { VRdBase } from '../../../../core/view/VRdBase.ts';
import { HeadSlot } from '../../../../ui/heads/HeadSlot.ts';
import { itemType } from '../../../../ui/heads/NComHeroHeadConst.ts';
import { type PreviewVo, teamSet, type TeamVo, THREE_TEAMS_LINE_UPS_EVT, THREE_TEAMS_MATCH_PREVIEW_EVT } from '../DzrConst.ts';
import { nameOf } from '../names.ts';
import { TeamHeads } from '../teams/TeamHeads.ts';

/** Of the two in a match, who is challenged. */
const defending = 2;

/** Before a match: three teams of a rival at the left, and the player's own, whose order he can still change. */
export class DzrTzUi extends Popup {
  /** By their sides, 0 the rival: "head0", "nameLb0", "levelLb0", "scoreLb0", "teamList0". */
  declare teamList0: List;
  declare teamList1: List;
  declare editBtn: Button;
  declare fightBtn: Button;
  /** Each swaps two neighbours. */
  declare swapBtn0: Group;
  declare swapBtn1: Group;
  private heads: HeadSlot[] = [];
  private preview?: PreviewVo;

  constructor() {
    super('DzrTzSk', g.DzrCtrl, 'panel');
  }

  private part<Part>(name: string): Part {
    return (this as unknown as Record<string, Part>)[name];
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    const { DzrCtrl } = g;
    this.heads = [0, 1].map(side => new HeadSlot(this.part<Group>(`head${side}`), true));
    this.button(this.editBtn, () => DzrCtrl.clickTzzr());
    this.button(this.fightBtn, () => this.preview && DzrCtrl.sd31802(this.preview.order, this.preview.id));
    this.button(this.swapBtn0, () => DzrCtrl.sd31817(ECebType.type26, ECebType.type27));
    this.button(this.swapBtn1, () => DzrCtrl.sd31817(ECebType.type27, ECebType.type28));
    this.aDEvtLit(THREE_TEAMS_MATCH_PREVIEW_EVT, event => this.showSides(event.getData()), this);
    this.aDEvtLit(THREE_TEAMS_LINE_UPS_EVT, event => {
      const [set, teams] = event.getDataArray();
      if (set === teamSet.attack) this.teamList1.dataProvider = new ArrayCollection(teams);
    }, this);
  }

  private showSides(preview: PreviewVo) {
    this.preview = preview;
    for (const one of preview.roleLs) {
      const side = one.is_atk === defending ? 0 : 1;
      this.heads[side].updateData({ looks: one.look }, false);
      this.part<Label>(`nameLb${side}`).text = nameOf({ ...one, is_robot: Number(!one.role_id.dataNum) });
      this.part<Label>(`levelLb${side}`).text = `${one.lev}级`;
      this.part<Label>(`scoreLb${side}`).text = `积分：${one.score}`;
      this.part<List>(`teamList${side}`).dataProvider = new ArrayCollection(one.ls);
    }
  }

  override onHide(): void {
    g.DzrCtrl.cTzUi();
  }

  override onDestroy(): void {
    for (const one of this.heads) one.destroy();
    for (const list of [this.teamList0, this.teamList1]) disposeDataGroup(list);
    super.onDestroy();
  }
}

export class DzrTzItem extends VRdBase<TeamVo | undefined> {
  declare cp1: Group;
  declare cp2: Label;
  declare cp3: Label;
  private readonly heads: TeamHeads;

  constructor() {
    super();
    this.skinName = 'DzrTzItSk';
    this.heads = this.hold(new TeamHeads(this.cp1, itemType.dzrHero));
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    const { heroLs, fc, tname, isHide } = this.data;
    this.heads.show(heroLs, isHide);
    this.cp2.text = `战力：${isHide ? '???' : fc}`;
    this.cp3.text = tname;
  }
}
