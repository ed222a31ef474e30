import type { DisplayObject } from '../../../../engine/display/DisplayObject.ts';
import type { Label } from '../../../../engine/text/Label.ts';
import { ArrayCollection } from '../../../../engine/ui/ArrayCollection.ts';
import type { List } from '../../../../engine/ui/List.ts';
import { g } from '../../../../core/g.ts';
import { funcGroup } from '../../../../core/lists/MainConst.ts';
import type { Notice } from '../../../../core/mvc/event.ts';
import { disposeDataGroup, setComponentGray } from '../../../../core/utils/display.ts';
import { Popup } from '../../../../core/view/Popup.ts';
import { ViewUiBase } from '../../../../core/view/ViewUiBase.ts';
import { VRdBase } from '../../../../core/view/VRdBase.ts';
import { FACTION_TOWERS_EVT, factionOf, type Milestone, scheduleOf, TOWER_BADGES_EVT, TOWER_MILESTONES_EVT } from './TowerConst.ts';

const barWidth = 549;

/** What the skin holds of each tower. */
interface TowerParts {
  button: DisplayObject;
  img: DisplayObject;
  lab: Label;
  red: DisplayObject;
  /** Lies over it while it is closed. */
  grp: DisplayObject;
  days: Label;
}

/** The towers of the four factions, and how many of their floors are passed. */
export class SCampCopyUi extends ViewUiBase {
  declare cp2: Label;
  /** How far it is to the next milestone. */
  declare cp3: DisplayObject;
  declare cp5: Label;
  declare cp6: DisplayObject;
  private towers: TowerParts[] = [];
  private open: readonly number[] = [];
  private passNum = 0;

  constructor() {
    super();
    this.aSkCplLit();
    this.vCtrl = g.DailyDungeonCtrl;
    this.skinName = 'SCampCopySk';
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    const part = <Part extends DisplayObject>(name: string) => this.getChildByName(name) as Part;
    this.towers = [0, 1, 2, 3].map(place => ({
      button: part(`cp${place + 8}`), img: part(`img${place}`), lab: part<Label>(`lab${place}`), red: part(`red${place}`),
      grp: part(`grp${place}`), days: part<Label>(`days${place}`),
    }));
    for (const [place, { button, img, days }] of this.towers.entries()) {
      days.text = scheduleOf(place + 1);
      setComponentGray(img, false);
      this.button(button, () => this.enter(place + 1));
    }
    this.cp3.width = 0;
    this.button(this.cp6, () => g.DailyDungeonCtrl.opSCpCyTip(this.passNum));
    this.aDEvtLit(FACTION_TOWERS_EVT, this.showSummary, this);
    this.aDEvtLit(TOWER_BADGES_EVT, event => {
      const { helpRed, red1, red2, red3, red4 } = event.getData();
      for (const [place, isRed] of [red1, red2, red3, red4].entries()) {
        this.towers[place].red.visible = this.open.includes(place + 1) && (helpRed || isRed);
      }
    }, this);
  }

  private showSummary(event: Notice<typeof FACTION_TOWERS_EVT>) {
    const [list, { num, nowDes = 0, nextDes }] = event.getDataArray();
    this.open = g.DailyDungeonCtrl.gOpArr();
    for (const { type, pass } of list) {
      const faction = factionOf(type);
      const tower = this.towers[faction - 1];
      if (!tower) continue;
      const isOpen = this.open.includes(faction);
      tower.lab.text = `当前: ${pass}层`;
      setComponentGray(tower.img, isOpen);
      tower.grp.visible = !isOpen;
    }
    this.passNum = num;
    this.cp2.text = `四灵塔总计通关层数：${num}层`;
    const isBeyond = !nextDes || nowDes === nextDes;
    this.cp5.text = isBeyond ? '已全部激活' : `${num}/${nextDes}`;
    this.cp3.width = isBeyond ? barWidth : Math.ceil((num - nowDes) / (nextDes - nowDes) * barWidth);
  }

  private enter(faction: number) {
    if (!this.open.includes(faction)) g.GlobalCtrl.showErrorMsg(scheduleOf(faction));
    else if (g.DailyDungeonCtrl.rMFightSta) g.MainCtrl.selectMainFunc(funcGroup.fight);
    else g.DailyDungeonCtrl.openRunManUi(faction);
  }
}

/** What passed floors of all four towers activate in the spirits of seals. */
export class SCampCyTip extends Popup {
  declare cp2: List;

  constructor() {
    super('SCampCyTipSk', g.DailyDungeonCtrl, 'panel');
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.aDEvtLit(TOWER_MILESTONES_EVT, event => this.cp2.dataProvider = new ArrayCollection(event.getData()), this);
  }

  override onDestroy(): void {
    disposeDataGroup(this.cp2);
    super.onDestroy();
  }
}

export class SCpCyTipRdr extends VRdBase<Milestone> {
  declare descLabel: Label;

  constructor() {
    super();
    this.skinName = 'SCpCyTipRdrSk';
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    const { minNum, curNum, desc, isActive } = this.data;
    this.descLabel.text = `总计通关${minNum}层${isActive ? '' : `(${curNum}/${minNum})`}，激活铸灵属性：${desc}`;
    this.descLabel.style = isActive ? 'sxtLabelStyle1' : 'sxtLabelStyle2';
  }
}
