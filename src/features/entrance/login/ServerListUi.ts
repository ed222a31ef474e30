import { g } from '../../../core/g.ts';
import { disposeDataGroup } from '../../../core/utils/display.ts';
import { Popup } from '../../../core/view/Popup.ts';
import { VRdBase } from '../../../core/view/VRdBase.ts';
import type { DisplayObject } from '../../../engine/display/DisplayObject.ts';
import type { Group } from '../../../engine/display/Group.ts';
import type { Image } from '../../../engine/display/Image.ts';
import type { Label } from '../../../engine/text/Label.ts';
import { ArrayCollection } from '../../../engine/ui/ArrayCollection.ts';
import type { List } from '../../../engine/ui/List.ts';
import type { Panel } from '../../../engine/ui/Panel.ts';
import { EServerType, ZONE_ROWS_EVT, ZONE_TAB_CHOSEN_EVT, ZONE_TABS_EVT } from './LoginConst.ts';
import { stateIcon } from './SelectServerUi.ts';
import type { BigServerItemVo, SmallServerItemVo } from './ZoneChoice.ts';

/** All zones to choose from, page by page. */
export class ServerListUi extends Popup {
  declare panel: Panel;
  /** The tabs, and the zones of the one that is chosen. */
  declare bigList: List;
  declare smallList: List;
  /** Says that a tab has no zones. */
  declare emptyLabel: Label;
  private readonly tabs = new ArrayCollection<BigServerItemVo>();
  private readonly zones = new ArrayCollection<SmallServerItemVo>();

  constructor() {
    super('ServerListUiSkin', g.LoginCtrl);
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.bigList.itemRenderer = BigServerRender;
    this.bigList.dataProvider = this.tabs;
    this.smallList.itemRenderer = SmallServerRender;
    this.smallList.dataProvider = this.zones;
    this.addObjEvtLit(this.panel, 'close', this.onHide, this);
    this.aDEvtLit(ZONE_TABS_EVT, event => this.tabs.source = event.getData(), this);
    this.aDEvtLit(ZONE_TAB_CHOSEN_EVT, event => this.selectTab(event.getData()), this);
    this.aDEvtLit(ZONE_ROWS_EVT, event => this.showZones(event.getData() ?? []), this);
  }

  override onHide(): void {
    g.LoginCtrl.closeServerList();
  }

  override onDestroy(): void {
    super.onDestroy();
    disposeDataGroup(this.bigList);
    disposeDataGroup(this.smallList);
  }

  private showZones(zones: SmallServerItemVo[]) {
    this.zones.source = zones;
    this.emptyLabel.visible = !zones.length;
  }

  private selectTab(index: number) {
    this.tabs.source.forEach((tab, i) => tab.isSelect = i === index);
    this.tabs.refresh();
  }
}

/** A tab: recommended zones, those with a role, or a page. */
export class BigServerRender extends VRdBase<BigServerItemVo> {
  declare gp: Group;
  declare nameLabel: Label;

  constructor() {
    super();
    this.skinName = 'BigServerItemSkin';
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.button(this.gp, () => g.LoginCtrl.selectBigServer(this.data.index));
  }

  protected override dataChanged(): void {
    super.dataChanged();
    if (!this.data) return;
    this.currentState = ['recomedState', 'roleState'][this.data.index] ?? 'otherState';
    this.nameLabel.textColor = this.data.isSelect ? 0xa95503 : 0x6c7590;
  }
}

/** A zone: a tap enters it. */
export class SmallServerRender extends VRdBase<SmallServerItemVo> {
  declare gp: Group;
  declare stateImg: Image;
  declare roleImg: DisplayObject;
  declare roleLvLabel: Label;
  declare newImage: DisplayObject;

  constructor() {
    super();
    this.skinName = 'SmallServerItemSkin';
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.button(this.gp, () => g.LoginCtrl.connectServerFormList(this.data.serverType, this.data.index));
  }

  protected override dataChanged(): void {
    super.dataChanged();
    if (!this.data) return;
    const { serverType, isMaintain, isNew, roleLv } = this.data;
    const isOwn = serverType === EServerType.self;
    this.stateImg.source = stateIcon(isMaintain, isNew);
    this.roleImg.visible = this.roleLvLabel.visible = isOwn;
    this.roleLvLabel.text = `${roleLv}级`;
    this.newImage.visible = isNew && !isOwn;
  }
}
