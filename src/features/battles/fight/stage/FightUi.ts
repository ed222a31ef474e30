import { getAsset } from '../../../../engine/assets.ts';
import type { DisplayObject } from '../../../../engine/display/DisplayObject.ts';
import type { Group } from '../../../../engine/display/Group.ts';
import type { Image } from '../../../../engine/display/Image.ts';
import type { BitmapLabel } from '../../../../engine/text/BitmapLabel.ts';
import type { Label } from '../../../../engine/text/Label.ts';
import { sendAhead } from '../../../../engine/display/upload.ts';
import { removeTweens, tween } from '../../../../engine/tween.ts';
import type { Button } from '../../../../engine/ui/Button.ts';
import { setZfIcon } from '../../../../core/global/ComCt.ts';
import { g } from '../../../../core/g.ts';
import { SPEED_2_HOOK_ID } from '../../../../core/lists/FightConst.ts';
import { ViewUiBase } from '../../../../core/view/ViewUiBase.ts';
import type { CustomImage } from '../../../../ui/parts/CustomImage.ts';
import type { SideInfo } from '../field/Side.ts';

/** How a sum of blows, or of healing, is announced. */
const totals = {
  damage: { picture: 'txt_zongshanghai', font: 'fightNum_allHurt_fnt' },
  healing: { picture: 'txt_zongzhiliao', font: 'fightNum_allZhiLiao_fnt' },
};

/** The layers of a battle, and over them the names of both sides, the round, and the buttons. */
export class FightUi extends ViewUiBase {
  /** What shakes: the pictures behind the fighters. */
  declare backdrop: Group;
  declare fightBg: CustomImage;
  declare fightBgUp: CustomImage;
  declare fightBgDown: CustomImage;
  declare m_sceneEffCon: Group;
  declare m_shadowBatchNode: Group;
  /** Darkens all behind the fighters of a great skill. */
  declare m_skillShadowBg: Image;
  declare m_effectDownNode: Group;
  declare m_heroCon: Group;
  declare m_effectUpNode: Group;
  /** The layer of words and numbers. */
  declare m_sceneBelowUpNode: Group;
  /** Its origin is the window's corner; that of the layers before it is the middle. */
  declare m_sceneUpNode: Group;
  declare fightUpNode: Group;
  declare atkNameLb: Label;
  declare atkPowerLb: Label;
  declare defNameLb: Label;
  declare defPowerLb: Label;
  declare atkZhenFaCon: Group;
  declare atkZhenFaIcon: CustomImage;
  declare atkZhenFaIconBg: CustomImage;
  declare defZhenFaCon: Group;
  declare defZhenFaIcon: CustomImage;
  declare defZhenFaIconBg: CustomImage;
  declare m_roundText: BitmapLabel;
  declare btnCon: Group;
  declare passBtn: Button;
  declare pauseBtn: Button;
  declare playScaleGroup: Group;
  declare playScaleBtn: Label;
  /** What it takes to have more than one speed. */
  declare speedHint: Label;
  declare m_scaleTips: Group;
  declare scaleTipsLab: Label;
  declare m_allFloat: Group;
  declare m_allFloatImage: Image;
  declare m_allFloatLabel: BitmapLabel;
  /** The speed of the next battle, from 1, and how many there are to choose from. */
  private speed = 1;
  private speeds = 1;
  private total = 0;

  constructor() {
    super();
    this.aSkCplLit();
    this.skinName = 'FightUiSkin';
    this.button(this.passBtn, () => g.EntityMgr.fightPass());
    this.button(this.playScaleGroup, this.chooseSpeed);
    this.button(this.pauseBtn, this.togglePause);
    this.addVTapLit(this.atkZhenFaCon, () => g.EntityMgr.showFightMatrixView(true));
    this.addVTapLit(this.defZhenFaCon, () => g.EntityMgr.showFightMatrixView(false));
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    // Effects, words and numbers come and go all the time.
    for (const layer of [this.m_heroCon, this.m_sceneBelowUpNode, this.fightUpNode]) layer.prepareApart();
    this.pauseBtn.visible = !!g.GameConfig.showGm;
    for (const { font } of Object.values(totals)) getAsset(font, sendAhead, this);
    if (g.GameWorld.isLiuHaiPing) this.fightUpNode.y = g.GameWorld.haireHeight;
  }

  // ---- the two sides

  setPlayer(attacker: SideInfo | undefined, defender: SideInfo | undefined): void {
    this.atkNameLb.text = attacker?.name ?? '';
    this.atkPowerLb.text = `${attacker?.fc ?? 0}`;
    this.defNameLb.text = defender?.name ?? '';
    this.defPowerLb.text = `${defender?.fc ?? 0}`;
    this.updatePauseBtn();
  }

  updateHaloIcon(halo: number, isAttacker: boolean): void {
    if (isAttacker) setZfIcon(halo, this.atkZhenFaIconBg, this.atkZhenFaIcon);
    else setZfIcon(halo, this.defZhenFaIconBg, this.defZhenFaIcon);
  }

  /** The battle is over: the pictures of its halos are given back. */
  resetView(): void {
    for (const image of [this.atkZhenFaIcon, this.atkZhenFaIconBg, this.defZhenFaIcon, this.defZhenFaIconBg]) image.removeIcon();
  }

  // ---- pause, for testers

  private togglePause() {
    g.RoundFightAiMgr.isPause = !g.RoundFightAiMgr.isPause;
    this.updatePauseBtn();
  }

  updatePauseBtn(): void {
    this.pauseBtn.label = g.RoundFightAiMgr.isPause ? '继续\n战斗' : '暂停\n战斗';
  }

  // ---- the speed of the next battle

  get curPlayScale(): number {
    return this.speed;
  }

  setPlayScale(speed: number, speeds: number): void {
    this.speed = speed;
    this.speeds = speeds;
    this.playScaleBtn.text = `x${speed}`;
    this.speedHint.text = speeds < 2 ? `过${g.HangupCtrl.m_curModel.getStageName(SPEED_2_HOOK_ID)}开启` : '';
  }

  private chooseSpeed() {
    const { speed, speeds } = this;
    if (speeds < 2) return this.tellSpeed('梦道3-4关开启2倍速率');
    this.setPlayScale(speed < speeds ? speed + 1 : 1, speeds);
    this.tellSpeed(speeds === 2 && speed === 2 ? '梦道5-2关或仙师4阶开启3倍速率' : '设置成功，将会在下次战斗起效');
  }

  private tellSpeed(text: string) {
    this.scaleTipsLab.text = text;
    removeTweens(this.m_scaleTips);
    Object.assign(this.m_scaleTips, { visible: true, alpha: 1 });
    tween(this.m_scaleTips).wait(500).to({ alpha: 0 }, 200).wait(30).set({ visible: false });
  }

  hideSpeedTip(): void {
    removeTweens(this.m_scaleTips);
    this.m_scaleTips.visible = false;
  }

  // ---- what an act has done in all

  addToTotal(isDamage: boolean, amount: number): void {
    const { picture, font } = isDamage ? totals.damage : totals.healing;
    this.total += amount;
    this.m_allFloat.visible = true;
    this.m_allFloatImage.source = picture;
    Object.assign(this.m_allFloatLabel, { font, text: `${this.total}` });
    removeTweens(this.m_allFloat);
    this.scaleTotal(.5);
    tween<DisplayObject>(this.m_allFloat).to({ scaleX: 1.3, scaleY: 1.3 }, 100).to({ scaleX: 1, scaleY: 1 }, 100);
  }

  private scaleTotal(scale: number) {
    Object.assign(this.m_allFloat, { scaleX: scale, scaleY: scale });
  }

  hideTotal(): void {
    this.total = 0;
    this.m_allFloat.visible = false;
  }
}
