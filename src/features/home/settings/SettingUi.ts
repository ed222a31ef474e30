import type { Group } from '../../../engine/display/Group.ts';
import type { Label } from '../../../engine/text/Label.ts';
import type { Button } from '../../../engine/ui/Button.ts';
import { g } from '../../../core/g.ts';
import { update_role_attribute } from '../../../core/lists/GlobalConst.ts';
import { PLIMO_TXVIDEO_H5 } from '../../../core/lists/PlatformConst.ts';
import { FIGURES_LISTED_EVT } from '../../../core/lists/SettingConst.ts';
import { PageBase } from '../../../core/view/PageBase.ts';
import { ViewConst } from '../../../core/view/ViewConst.ts';
import { HeroItemSlot } from '../../../ui/heads/HeroItemSlot.ts';
import { EItemType } from '../../../ui/tips/TipsConst.ts';
import type { FigureShow } from './FigureShow.ts';

/** Who the player is, with the ways to his name, the game's settings and the operator. */
export class SettingUi extends PageBase {
  declare figure: FigureShow;
  declare nameLabel: Label;
  declare levelLabel: Label;
  declare guildLabel: Label;
  declare zoneLabel: Label;
  declare idLabel: Label;
  declare accountLabel: Label;
  /** Six cells for those who go into battle. */
  declare heroGroup: Group;
  declare renameBtn: Button;
  declare copyBtn: Button;
  declare welfareBtn: Button;
  declare systemBtn: Button;
  declare serviceBtn: Button;
  private heroes: HeroItemSlot[] = [];

  constructor() {
    super();
    this.aSkCplLit();
    this.skinName = 'SettingMainSkin';
    this.vCtrl = g.SettingCtrl;
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.currentState = auditState();
    this.button(this.renameBtn, () => g.SettingCtrl.openChangeNameUi());
    this.button(this.copyBtn, this.copy);
    this.button(this.welfareBtn, () => g.SettingCtrl.openServiceWelfareUi());
    this.button(this.systemBtn, () => g.ViewMgr.showView(ViewConst.systemSettingUi, ['setting.json', 'setting/zb_12.png']));
    this.button(this.serviceBtn, () => g.SettingCtrl.openServiceUi());
    this.aDEvtLit(FIGURES_LISTED_EVT, this.showFigure, this);
    g.RoleCtrl.addEventListener(update_role_attribute, this.showRole, this);
    this.showRole();
    this.showHeroes();
    g.SettingCtrl.send12241();
  }

  override onDestroy(): void {
    super.onDestroy();
    g.RoleCtrl.getCurlModel().removeListenersOf(this);
    for (const one of this.heroes) one.destroy();
    this.figure.destroy();
  }

  private showRole() {
    const role = g.RoleCtrl.getRoleInfo();
    if (!role) return;
    this.nameLabel.text = role.name;
    this.levelLabel.text = `${role.lev}级`;
    this.guildLabel.text = role.guild_name || '暂无';
    this.zoneLabel.text = role.zone_name;
    this.idLabel.text = role.rid.dataStr;
    this.accountLabel.text = role.account;
  }

  /** A cell without a hero takes no room. */
  private showHeroes() {
    const lineUp = g.HeroCtrl.mainSzHeroList;
    this.heroes = this.heroGroup.children.map((cell, index) => {
      const slot = Object.assign(new HeroItemSlot(cell as Group), { itemType: EItemType.itemType, isShowName: false });
      slot.updateData(lineUp[index]);
      cell.includeInLayout = cell.visible;
      return slot;
    });
  }

  private showFigure() {
    this.figure.show(g.SettingCtrl.getCurlModel().scmd12241Data?.cur_id ?? 0);
  }

  private copy() {
    const { name, zone_name, rid, account } = g.RoleCtrl.getRoleInfo()!;
    g.PlatformMgr.copyText([name, zone_name, rid.dataStr, account].join(' '));
    g.ViewMgr.showTips('复制成功');
  }
}

/** What some stores may not see is hidden. */
function auditState() {
  if (g.GameConfig.iosAudit) return 'iosAudit';
  return g.GameConfig.wxAudit || g.PlatformMgr.isPlatform(PLIMO_TXVIDEO_H5, 'web') ? 'wxAudit' : 'normal';
}
