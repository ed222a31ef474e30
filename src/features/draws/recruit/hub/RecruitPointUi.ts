import type { DisplayObject } from '../../../../engine/display/DisplayObject.ts';
import type { Label } from '../../../../engine/text/Label.ts';
import { ArrayCollection } from '../../../../engine/ui/ArrayCollection.ts';
import type { Button } from '../../../../engine/ui/Button.ts';
import type { List } from '../../../../engine/ui/List.ts';
import { g } from '../../../../core/g.ts';
import { getRealmArr, getRealmName } from '../../../../core/lists/HeroConst.ts';
import { ERecruitType, POINT_COUNT, RECRUIT_POINT_DRAW_EVT } from '../../../../core/lists/RecruitConst.ts';
import type { Notice } from '../../../../core/mvc/event.ts';
import * as HtmlUtil from '../../../../core/text/HtmlUtil.ts';
import { disposeDataGroup } from '../../../../core/utils/display.ts';
import { Popup } from '../../../../core/view/Popup.ts';
import { VRdBase } from '../../../../core/view/VRdBase.ts';
import type { HeroItemRecord } from '../../../../ui/heads/heroRows.ts';
import { RedType } from '../../../../ui/red/RedType.ts';
import { EItemType } from '../../../../ui/tips/TipsConst.ts';

/** The rarest heroes of a faction. */
export class RecruitPointItem extends VRdBase<{ realm: number; quality: number }> {
  declare nameLab: Label;
  declare itemBox: List;

  constructor() {
    super();
    this.skinName = 'RecruitPointItemSkin';
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    const { realm, quality } = this.data;
    this.nameLab.text = getRealmName(realm);
    const kinds = Object.entries(g.HeroCtrl.getCurlModel().getHeroBaseData() ?? {});
    const heroes = kinds.filter(([, row]) => row.realm === realm && row.quality === quality);
    this.itemBox.dataProvider = new ArrayCollection(heroes.map(([id]): HeroItemRecord =>
      ({ data: g.HeroCtrl.getHeroInfoDataByParam(Number(id)), type: EItemType.itemType, isShowName: true })));
  }

  override vRDestroy(): void {
    super.vRDestroy();
    disposeDataGroup(this.itemBox);
  }
}

/** Recruit points bring a hero of the highest grade, once the player has recharged enough. */
export class RecruitPointUi extends Popup {
  declare noticeLabel: Label;
  declare pointLab: Label;
  declare itemBox: List;
  declare recruitBtn: Button;
  declare imgRed: DisplayObject;
  private isLocked = false;
  private canDraw = false;

  constructor() {
    super('RecruitPointUiSkin', g.RecruitCtrl);
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.button(this.recruitBtn, this.recruit);
    this.bindRedType(RedType.Hero_recruit_point_red, this.imgRed);
    this.aDEvtLit(RECRUIT_POINT_DRAW_EVT, this.show, this);
    this.itemBox.dataProvider = new ArrayCollection(getRealmArr().map(realm => ({ realm, quality: 4 })));
  }

  override onDestroy(): void {
    super.onDestroy();
    disposeDataGroup(this.itemBox);
  }

  private show(event: Notice<typeof RECRUIT_POINT_DRAW_EVT>) {
    const [isLocked, canDraw, points, money] = event.getDataArray();
    Object.assign(this, { isLocked, canDraw });
    this.noticeLabel.visible = isLocked;
    const needed = g.RecruitCtrl.getCurlModel().getPointNeedCharge();
    HtmlUtil.setHtml(this.noticeLabel, `累计充值${needed}元后解锁，已充值：${HtmlUtil.color(money, '#DA7C2A')}元`);
    HtmlUtil.setHtml(this.pointLab, `当前积分：${HtmlUtil.color(points, points >= POINT_COUNT ? '#606D93' : '#CD3E3E')}`);
  }

  private recruit() {
    if (!this.canDraw) {
      return g.ViewMgr.showTips(this.isLocked ? `累充达到${g.RecruitCtrl.getCurlModel().getPointNeedCharge()}元后解锁` : '招募积分不足！');
    }
    if (!g.RecruitCtrl.m_isRecruiting) g.RecruitCtrl.reqRecruitHero(ERecruitType.point);
  }
}
