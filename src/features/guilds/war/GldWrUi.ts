import type { DisplayObject } from '../../../engine/display/DisplayObject.ts';
import type { Group } from '../../../engine/display/Group.ts';
import type { Image } from '../../../engine/display/Image.ts';
import type { Label } from '../../../engine/text/Label.ts';
import { g } from '../../../core/g.ts';
import {
  GUILD_WAR_BOX_RED, GUILD_WAR_BOX_TIME_EVT, GUILD_WAR_CITIES_EVT, GUILD_WAR_PHASE_EVT, GUILD_WAR_SERVERS_EVT, GUILD_WAR_STATE_EVT,
  TICK_SGC,
} from '../../../core/lists/GldWrConst.ts';
import type { Notice } from '../../../core/mvc/event.ts';
import { changeShuStr, escape, setHtml } from '../../../core/text/HtmlUtil.ts';
import { setVisibleAndLayout } from '../../../core/utils/display.ts';
import { getTimeFormat } from '../../../core/utils/time.ts';
import { GuildScreen, guildTab } from '../guild/GuildScreen.ts';
import type { GldWrBase, GldWrCity } from './records.ts';

const cities = 10;
const servers = 4;

/** The map of the war: ten cities, who holds them, and how long the attacks last. */
export class GldWrUi extends GuildScreen {
  /** Holds the cities, "city0" to "city9". */
  declare buttonGroup: Group;
  declare phaseLabel: Label;
  declare attacksLabel: Label;
  /** "lbSer0" to "lbSer3", and the mark at the player's own. */
  declare serverGroup: Group;
  declare ownMark: DisplayObject;
  declare rewardBtn: DisplayObject;
  declare rewardRed: DisplayObject;
  declare rankBtn: DisplayObject;
  declare helpBtn: DisplayObject;
  declare acrossBtn: DisplayObject;
  private wrBaseDt?: GldWrBase;
  private slots: GldWrCityUi[] = [];
  private ticks = 0;
  private timer = 0;
  /** The record whose phase has run out already, and when: it turns once, also if the server still tells the same. */
  private turned?: GldWrBase;
  private turnedAt = 0;

  constructor() {
    super('GldWrUiSk', [guildTab('zmdbp_tab_zmdb', '宗门大比')], g.GldWrCtrl);
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.slots = Array.from({ length: cities }, (_, index) => {
      const group = this.buttonGroup.getChildByName(`city${index}`) as Group;
      this.button(group, () => g.GldWrCtrl.showCtInfo(index));
      return new GldWrCityUi(group);
    });
    this.button(this.rewardBtn, () => g.GldWrCtrl.showAward());
    this.button(this.rankBtn, () => g.GldWrCtrl.showARank());
    this.button(this.helpBtn, () => g.GldWrCtrl.showHelp0());
    this.button(this.acrossBtn, () => g.GldWrCtrl.showAwKf());
    this.aDEvtLit(GUILD_WAR_STATE_EVT, event => this.showBase(event.getData()), this);
    this.aDEvtLit(GUILD_WAR_CITIES_EVT, this.showCities, this);
    this.aDEvtLit(GUILD_WAR_PHASE_EVT, event => this.wrBaseDt = event.getData(), this);
    this.aDEvtLit(GUILD_WAR_SERVERS_EVT, this.showServers, this);
    this.timer = g.Schedule.timesCall(1000, 0, () => this.tick());
  }

  /** Its way back leads to the city. */
  override onHide(): void {
    g.GldWrCtrl.closeMainUi();
  }

  private showBase(base: GldWrBase) {
    this.wrBaseDt = base;
    this.attacksLabel.text = `挑战剩余次数：${base.maxNums - base.doneNums}`;
    this.attacksLabel.visible = base.isOpen;
    this.serverGroup.visible = this.acrossBtn.visible = base.isKf;
    this.tick();
  }

  private showCities(event: Notice<typeof GUILD_WAR_CITIES_EVT>) {
    const isKf = this.wrBaseDt?.isKf;
    if (isKf === undefined) return;
    for (const [index, city] of (event.getDataArray() ?? []).entries()) this.slots[index]?.update(city, isKf);
  }

  private showServers(event: Notice<typeof GUILD_WAR_SERVERS_EVT>) {
    const { sSerId, serIdLs } = event.getData();
    setVisibleAndLayout(this.ownMark, serIdLs.includes(sSerId));
    for (let index = 0; index < servers; index++) {
      const label = this.serverGroup.getChildByName(`lbSer${index}`) as Label;
      const id = serIdLs[index];
      label.text = id ? `S${id}` : '';
      setVisibleAndLayout(label, !!id);
      if (id && id === sSerId) this.serverGroup.addChildAt(this.ownMark, index + 1);
    }
  }

  /** A second has gone, or the server has told more. */
  private tick() {
    const base = this.wrBaseDt;
    if (!base) return;
    // The older badges tell nobody when they change.
    this.rewardRed.visible = g.RedCtrl.getRedDotIsShow(GUILD_WAR_BOX_RED);
    if (++this.ticks % TICK_SGC === 0 && base.isOpen) g.GldWrCtrl.send18126();
    const now = g.NetMgr.getTime();
    const end = base.isOpen ? base.eTime : base.sTime;
    const left = getTimeFormat(Math.max(0, end - now));
    setHtml(this.phaseLabel, base.isOpen ? `挑战剩余时间：<font color='#9CFF88'>${left}</font>` : `每<font color='#9CFF88'>周一、三、五</font>开启：${left}`);
    if (!base.isOpen && base.awrdTime >= now) g.GldWrCtrl.sendEvent(GUILD_WAR_BOX_TIME_EVT, base.awrdTime - now);
    if (!end || end > now || base === this.turned || end === this.turnedAt) return;
    Object.assign(this, { turned: base, turnedAt: end });
    g.GldWrCtrl.resetStatus();
  }

  override onDestroy(): void {
    g.Schedule.removeTimesCall(this.timer);
    this.slots = [];
    super.onDestroy();
  }
}

/** A city of the map, drawn into a group of the screen. */
export class GldWrCityUi {
  private readonly content: Group;
  private readonly guildGp: Group;
  private readonly layoutGp: Group;

  constructor(private readonly group: Group) {
    this.content = group.getChildByName('comGp') as Group;
    this.guildGp = this.content.getChildByName('guildGp') as Group;
    this.layoutGp = this.guildGp.getChildByName('layoutGp') as Group;
    group.touchChildren = false;
    group.visible = false;
  }

  update({ gldId, gldName, cityIcon, serId, isSelf }: GldWrCity, isKf: boolean): void {
    const isHeld = !gldId.isEqualNum(0);
    const flag = this.guildGp.getChildByName('flagImg') as Image;
    const name = this.layoutGp.getChildByName('nameLb') as Label;
    const server = this.layoutGp.getChildByName('serverGp') as Group;
    this.group.visible = true;
    flag.visible = name.visible = isHeld;
    server.getChildByName('kfImg')!.visible = isKf && isHeld;
    (server.getChildByName('serLb') as Label).text = isKf && isHeld ? `S${serId}` : '';
    (this.content.getChildByName('cityImg') as Image).source = `jt_pic_cheng${cityIcon}`;
    (this.content.getChildByName('cityNameImg') as Image).source = `jt_pic_chengname${cityIcon}`;
    if (!isHeld) return;
    flag.source = isSelf ? 'jt_pic_qi2' : 'jt_pic_qi1';
    setHtml(name, escape(changeShuStr(gldName)));
  }
}
