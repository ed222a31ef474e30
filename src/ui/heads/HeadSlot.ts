import type { DisplayObject } from '../../engine/display/DisplayObject.ts';
import type { Group } from '../../engine/display/Group.ts';
import type { TouchEvent } from '../../engine/touch.ts';
import { g } from '../../core/g.ts';
import { embattleType } from '../../core/lists/EmbattleConst.ts';
import { lookOf, lookType, tabType } from '../../core/lists/SettingConst.ts';
import { setComponentGray } from '../../core/utils/display.ts';
import { openFeature } from '../../core/view/openFeature.ts';
import { ViewConst } from '../../core/view/ViewConst.ts';
import type { int64 } from '../../net/int64.ts';
import { qualityColor } from '../item/PropsConst.ts';
import { IconCell } from '../parts/IconCell.ts';
import { loopEffect } from '../parts/loopEffect.ts';
import { EHeadWayType, type HeadWayType } from '../tips/TipsConst.ts';

/** A player, as the messages of the server describe him. */
export interface PlayerHead {
  /** The role's id; the first counts where there are both. */
  role_id?: int64;
  id?: int64;
  /** The second counts where there are both. */
  level?: number;
  lev?: number;
  /** The portrait of who has chosen none. */
  icon?: number | string;
  /** By `lookType`. */
  looks?: readonly { key: number; val: number }[];
}

/** A player's head in a cell, with what he wears around it. A tap opens his card, or the settings on one's own. */
export class HeadSlot extends IconCell {
  wayType: HeadWayType = EHeadWayType.normal;
  /** An empty cell keeps its frame; otherwise it is hidden. */
  needNoHeroBg = true;
  isUseClick = true;
  /** Whether it is marked as selected. */
  getStatus = false;
  private player?: PlayerHead;
  private border?: DisplayObject;

  constructor(view: Group | undefined, noTap = false) {
    super(view, 'iconImg', noTap ? undefined : view?.getChildByName('headGroup'));
  }

  /** Shows a player, or an empty cell. One that isn't kept only shows: a tap means whoever was kept last. */
  updateData(player?: PlayerHead | null, isKept = true): void {
    if (!this.view) return;
    this.resetView();
    if (!player) {
      this.player = undefined;
      if (this.needNoHeroBg) this.setFrame(qualityColor.noHero);
      return;
    }
    this.setFrame(qualityColor.color5);
    if (isKept) this.player = player;
    this.view.visible = true;
    this.setText('levTxt', player.lev ?? player.level ?? '');
    this.showLooks(player);
  }

  private resetView() {
    this.icon?.release();
    this.border?.destroy();
    this.border = undefined;
    if (this.wayType === EHeadWayType.warlordsFirst) this.view!.visible = true;
    else if (!this.needNoHeroBg) this.view!.visible = false;
    this.setText('levTxt', '');
    this.showPart('back', false);
    this.showPart('emptyHead', true);
  }

  private setFrame(colour: number) {
    this.setSource('bgImg', g.PropsCtrl.getHeroItemBgByColor(colour)!);
  }

  private showLooks({ icon, looks = [] }: PlayerHead) {
    const settings = g.SettingCtrl.getCurlModel();
    const worn = (kind: number) => lookOf(looks, kind);
    const head = worn(lookType.head);
    const portrait = head && settings.getHeadConfigById(head)?.icon || icon;
    if (portrait) this.icon?.load(`hero/${portrait}.png`);
    this.showBorder(settings.getHeadBorderConfigById(worn(lookType.headBorder) ?? 0)?.id);
    this.showPart('back', (worn(lookType.back) ?? 0) > g.NetMgr.getTime());
  }

  /** The border's id is that of its effect. */
  private showBorder(id: number | undefined) {
    const place = id && this.part<Group>('borderGroup');
    if (place) this.border = loopEffect(place, id);
  }

  protected override iconCame(): void {
    this.showPart('emptyHead', false);
  }

  // ---- what its owner adds

  updateLev(level: number): void {
    this.setText('levTxt', level);
  }

  setLevVisible(shown: boolean): void {
    this.showPart('levTxt', shown);
  }

  updateVip(level: number): void {
    this.showPart('vipFontBmp', level > 0);
    this.showPart('vipLevBmp', level > 0);
    this.setText('vipLevBmp', level);
  }

  setUseStatus(shown: boolean): void {
    this.showPart('usingGroup', shown);
  }

  setUseStatus2(shown: boolean): void {
    this.showPart('usingGroup2', shown);
  }

  setSelectStatus(selected: boolean): void {
    this.showPart('selectGroup', selected);
    this.getStatus = selected;
  }

  /** True: in colour. */
  setGray(normal: boolean): void {
    if (this.view) setComponentGray(this.view, normal);
  }

  setVisible(shown: boolean): void {
    if (this.view) this.view.visible = shown;
  }

  // ---- taps

  override itemClick(event: TouchEvent): void {
    const { player, wayType } = this;
    if (!this.isUseClick || !player) return;
    if (wayType === EHeadWayType.mainUpUi) return openFeature('SettingCtrl', 'openSettingUi');
    if (wayType === EHeadWayType.setting) return g.SettingCtrl.openSettingUi(tabType.ChangeLook);
    if (wayType === EHeadWayType.chat_province) return g.ViewMgr.showTips('同省频道中无法查看');
    const id = player.role_id ?? player.id;
    if (wayType === EHeadWayType.warlordsGuess) return askCard(id, embattleType.warlords);
    if (id && g.RoleCtrl.getRoleInfo()?.rid.isEqual(id)) {
      if (g.ViewMgr.viewIsVisible(ViewConst.rankListUi)) g.ViewMgr.showTips('这是你自己');
    } else {
      askCard(id, embattleType.base);
    }
    event.stopImmediatePropagation();
  }

  override destroy(): void {
    if (this.view) this.resetView();
    super.destroy();
    this.player = undefined;
  }
}

/** The answer opens the player's card; heads of no player in particular have none. */
function askCard(id: int64 | undefined, lineup: number) {
  if (id) g.RoleCtrl.Send12064(id, lineup);
}
