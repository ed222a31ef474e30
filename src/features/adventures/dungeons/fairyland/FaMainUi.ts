import type { DisplayObject } from '../../../../engine/display/DisplayObject.ts';
import type { Group } from '../../../../engine/display/Group.ts';
import type { Image } from '../../../../engine/display/Image.ts';
import type { Label } from '../../../../engine/text/Label.ts';
import type { Button } from '../../../../engine/ui/Button.ts';
import type { List } from '../../../../engine/ui/List.ts';
import { g } from '../../../../core/g.ts';
import type { Notice } from '../../../../core/mvc/event.ts';
import { EBtnSoundType } from '../../../../core/utils/clickEffect.ts';
import { disposeDataGroup, setComponentGray } from '../../../../core/utils/display.ts';
import { getTimeFormat } from '../../../../core/utils/time.ts';
import { ViewUiBase } from '../../../../core/view/ViewUiBase.ts';
import { Countdown } from '../../../../core/world/Countdown.ts';
import { RankType } from '../../../contests/rankings/RankConst.ts';
import { daySeconds, dayStart } from '../../../../core/utils/serverDay.ts';
import type { CustomImage } from '../../../../ui/parts/CustomImage.ts';
import { showOnlyTab } from '../../../../ui/tabs/onlyTab.ts';
import { dailyDungeonType, DUNGEON_STATE_EVT, FAIRYLAND_PRIVILEGE_EVT } from '../DailyDungeonConst.ts';
import type { DungeonState } from '../states.ts';
import { attemptText, copyOf } from './FairylandConst.ts';

/** The four lands of the fairyland, of which some are open today. */
export class FaMainUi extends ViewUiBase {
  declare buildCom0: Group;
  declare buildCom1: Group;
  declare buildCom2: Group;
  declare buildCom3: Group;
  declare countLb: Label;
  declare rankBtn: DisplayObject;
  declare ruleBtn: DisplayObject;
  declare awardBtn: DisplayObject;
  declare tabBg: CustomImage;
  declare tabList: List;
  declare backBtn: Button;
  private buildings: FaMainBuildUi[] = [];
  private state?: DungeonState;
  private readonly closing = new Countdown();

  constructor() {
    super();
    this.isMainUp = true;
    this.aSkCplLit();
    this.vCtrl = g.DailyDungeonCtrl;
    this.skinName = 'FaUiSk';
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    const { DailyDungeonCtrl, GameConfig, RankCtrl } = g;
    showOnlyTab(this, 'sgmj_tab_sgm', '四国秘境');
    this.rankBtn.visible = !GameConfig.iosAudit;
    this.button(this.rankBtn, () => RankCtrl.showRankListUi(RankType.fairyland));
    this.button(this.ruleBtn, () => DailyDungeonCtrl.openRuleUi());
    this.button(this.awardBtn, () => DailyDungeonCtrl.openFaAwaUi());
    this.button(this.backBtn, () => DailyDungeonCtrl.closeFaUi(), EBtnSoundType.voice3);
    this.buildings = [this.buildCom0, this.buildCom1, this.buildCom2, this.buildCom3].map((part, place) => {
      const building = new FaMainBuildUi(part, place + 1);
      this.button(part, () => building.isOpen && DailyDungeonCtrl.openFaSelUi(building.copy));
      return building;
    });
    this.aDEvtLit(DUNGEON_STATE_EVT, this.stateCame, this);
    this.aDEvtLit(FAIRYLAND_PRIVILEGE_EVT, event => event.getData() && this.state && this.showAttempts({ ...this.state, isActive: 1 }), this);
  }

  override onDestroy(): void {
    this.closing.stop();
    disposeDataGroup(this.tabList);
    super.onDestroy();
  }

  private stateCame(event: Notice<typeof DUNGEON_STATE_EVT>) {
    const state = event.getData();
    if (state.type !== dailyDungeonType.fairyland) return;
    this.state = state;
    const open = new Set(state.dungeon_data_list.map(({ dungeon_id }) => copyOf(dungeon_id)));
    for (const building of this.buildings) building.update(open.has(building.copy));
    this.showTime();
    this.showAttempts(state);
  }

  private showAttempts(state: DungeonState) {
    this.countLb.text = attemptText(state);
  }

  /** Until the server's day is over. */
  private showTime() {
    this.closing.start(dayStart(g.NetMgr.getTime()) + daySeconds, left => {
      for (const building of this.buildings) if (building.isOpen) building.showTime(`${getTimeFormat(left)}后结束`);
    });
  }
}

/** A land with its palace: it hides until one knows whether it is open. */
class FaMainBuildUi {
  isOpen = false;
  private readonly building: Image;
  private readonly lock: Image;
  private readonly nameLb: Label;
  private readonly timeLb: Label;

  constructor(private readonly view: Group, readonly copy: number) {
    const buildGp = view.getChildByName('buildGp') as Group;
    const timeGp = buildGp.getChildByName('timeGp') as Group;
    this.building = buildGp.getChildByName('buildImg') as Image;
    this.lock = buildGp.getChildByName('lockImg') as Image;
    this.nameLb = timeGp.getChildByName('nameLb') as Label;
    this.timeLb = timeGp.getChildByName('timeLb') as Label;
    this.nameLb.text = g.DailyDungeonCtrl.m_curModel.gShowData(copy)?.name ?? '';
    this.building.source = `sgmj_build_${copy}`;
    view.touchChildren = view.visible = false;
  }

  update(isOpen: boolean): void {
    this.isOpen = this.view.touchEnabled = isOpen;
    this.view.visible = true;
    this.lock.visible = !isOpen;
    setComponentGray(this.building, isOpen);
    this.nameLb.style = this.timeLb.style = isOpen ? 'faBuildStyle1' : 'faBuildStyle2';
    if (!isOpen) this.showTime('今日未开启');
  }

  showTime(text: string): void {
    this.timeLb.text = text;
  }
}
