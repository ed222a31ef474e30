import type { Group } from '../../../engine/display/Group.ts';
import type { Image } from '../../../engine/display/Image.ts';
import type { Label } from '../../../engine/text/Label.ts';
import { removeTweens, tween } from '../../../engine/tween.ts';
import type { Button } from '../../../engine/ui/Button.ts';
import { g } from '../../../core/g.ts';
import { bagChanged } from '../../../core/lists/BackpackConst.ts';
import { rUiClkEft, uRUiClkEft } from '../../../core/utils/clickEffect.ts';
import { disposeDataGroup } from '../../../core/utils/display.ts';
import { addTapLit, remEvtLit } from '../../../core/utils/listeners.ts';
import { PageBase } from '../../../core/view/PageBase.ts';
import { loopEffect } from '../../../ui/parts/loopEffect.ts';
import { BTIMG_SGC, EFT_SGC, OFFICE_SUMMONS_TODAY_EVT, ZXLID_SGC } from './GnrlConst.ts';

const factions = [1, 2, 3, 4];
/** Light that rises over the altar. */
const altarEffect = 100003401;
/** How far the chosen faction's orb floats up, and in ms how long that takes. */
const [height, floating] = [20, 1000];

/** A faction's orb: a tap chooses it, one on its glass tells who may come. */
export class GnrlRlmBt {
  private realm = 0;

  constructor(private readonly view: Group, private readonly choose: (realm: number) => void) {
    addTapLit(this.part('itemGroup'), () => this.choose(this.realm), this);
    addTapLit(this.part('lookBtn'), () => g.GnrlCtrl.openProUi(this.realm), this);
    rUiClkEft(this.part('lookBtn'));
  }

  private part<Part extends Group | Image = Group>(name: string): Part {
    return this.view.getChildByName(name) as Part;
  }

  updateData(realm: number): void {
    this.setSelect(false);
    this.realm = realm;
    this.part<Image>('realmImg').source = BTIMG_SGC[realm];
  }

  setSelect(isSelected: boolean): void {
    const orb = this.part('realmGroup');
    removeTweens(orb);
    orb.y = 0;
    disposeDataGroup(this.part('effectGroup'));
    if (!isSelected) return;
    loopEffect(this.part('effectGroup'), EFT_SGC[this.realm]);
    tween(orb, { loop: true }).to({ y: -height }, floating).to({ y: 0 }, floating);
  }

  destroy(): void {
    this.setSelect(false);
    uRUiClkEft(this.part('lookBtn'));
    for (const name of ['itemGroup', 'lookBtn']) remEvtLit(this.part(name));
  }
}

/** A hero of the faction that the player chooses comes for a token. */
export class GnrlSmn extends PageBase {
  /** Holds `item0` to `item3`. */
  declare btnGroup: Group;
  declare effectGroup: Group;
  declare costLabel: Label;
  declare countLabel: Label;
  declare zhaohuanBtn: Button;
  private orbs: GnrlRlmBt[] = [];
  /** 0: none yet. */
  private select_realm = 0;

  constructor() {
    super();
    this.vCtrl = g.GnrlCtrl;
    this.skinName = 'GnrlSmnSk';
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.orbs = factions.map((realm, index) => {
      const orb = new GnrlRlmBt(this.btnGroup.getChildByName(`item${index}`) as Group, chosen => this.choose(chosen));
      orb.updateData(realm);
      return orb;
    });
    const light = loopEffect(this.effectGroup, altarEffect);
    Object.assign(light, { scaleX: 2, scaleY: 2 });
    this.button(this.zhaohuanBtn, this.summon);
    this.aDEvtLit(OFFICE_SUMMONS_TODAY_EVT, event => {
      const counter = event.getData();
      if (counter) this.countLabel.text = `${this.gLang(8301)}${counter.cur}/${counter.max}`;
    }, this);
    this.addObjEvtLit(g.BackpackCtrl.getCurlModel(), bagChanged, this.colourCost, this);
    this.colourCost();
  }

  override onShow(): void {
    super.onShow();
    g.GnrlCtrl.upDayNums();
  }

  private colourCost() {
    this.costLabel.textColor = g.PropsCtrl.findGoodsNum(ZXLID_SGC) ? 0xffffff : 0xff6b5a;
  }

  private choose(realm: number) {
    this.select_realm = realm;
    this.orbs.forEach((orb, index) => orb.setSelect(factions[index] === realm));
  }

  private summon() {
    if (this.select_realm) g.GnrlCtrl.send30301(this.select_realm, 1);
    else g.ViewMgr.showTips('请先选择一个阵营');
  }

  override onDestroy(): void {
    for (const orb of this.orbs) orb.destroy();
    disposeDataGroup(this.effectGroup);
    super.onDestroy();
  }
}
