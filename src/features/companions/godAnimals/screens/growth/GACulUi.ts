import type { DisplayObject } from '../../../../../engine/display/DisplayObject.ts';
import type { Group } from '../../../../../engine/display/Group.ts';
import type { Image } from '../../../../../engine/display/Image.ts';
import { Label } from '../../../../../engine/text/Label.ts';
import { removeTweens, tween } from '../../../../../engine/tween.ts';
import { g } from '../../../../../core/g.ts';
import { GOD_ANIMAL_LEVEL_EVT } from '../../GAConst.ts';
import { Player_dmg, Player_hp_max, Player_phy_def, Player_spell_def } from '../../../../../core/role/AttrNameConst.ts';
import { color, setHtml } from '../../../../../core/text/HtmlUtil.ts';
import { convertNumber } from '../../../../../core/text/StringUtil.ts';
import { PageBase } from '../../../../../core/view/PageBase.ts';
import type { LevelVo } from '../../records.ts';
import { enough, short } from '../colours.ts';
import { showSkills } from './skillCells.ts';

/** In ms: between two levels while the button is held, and how long a gain floats. */
const [pause, floating] = [200, 1000];

/** Its level rises, as long as the player holds the button. */
export class GACulUi extends PageBase {
  override m_viewName = 'levUp';
  declare levLabel: Label;
  declare addLevLabelGroup: Group;
  /** It can rise no further. */
  declare lvSxLabel: Label;
  declare costGroup: Group;
  declare iconImg: Image;
  declare moneyLabel: Label;
  declare btnGroup: Group;
  declare shengJiRed: DisplayObject;
  declare dmgLabel: Label;
  declare smLabel: Label;
  declare wufangLabel: Label;
  declare fafangLabel: Label;
  declare skillGroup: Group;
  declare skillLevLabel: Label;
  declare descLabel: Label;
  declare lookImg: DisplayObject;
  private shown?: LevelVo;
  /** What the next level lacks, with the amount that there is. */
  private lacking?: { base_id: number; quantity: number };
  /** Runs while the button is held. */
  private repeat = 0;

  constructor() {
    super();
    this.vCtrl = g.GACtrl;
    this.skinName = 'GACulUiSk';
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.button(this.btnGroup, this.raise);
    this.addObjEvtLit(this.btnGroup, 'touchBegin', this.hold, this);
    for (const end of ['touchEnd', 'touchCancel', 'releaseOutside']) this.addObjEvtLit(this.btnGroup, end, this.letGo, this);
    this.button(this.lookImg, () => this.shown && g.GACtrl.openSkillUi(this.shown.base_id));
    this.aDEvtLit(GOD_ANIMAL_LEVEL_EVT, event => this.show(event.getData()), this);
  }

  override onHide(): void {
    this.letGo();
  }

  // ---- one level after the other

  private hold() {
    this.letGo();
    this.repeat = g.Schedule.timesCall(pause, 0, this.raise, this);
  }

  private letGo() {
    g.Schedule.removeTimesCall(this.repeat);
    this.repeat = 0;
  }

  private get canRise() {
    return !!this.shown?.id && this.shown.lev < this.shown.maxLev && !this.lacking;
  }

  private raise() {
    if (this.canRise) return g.GACtrl.send31303(this.shown!.id);
    this.letGo();
    if (this.lacking) g.GetWayCtrl.showGetWayUi(this.lacking);
  }

  // ---- what it is now

  private show(one: LevelVo) {
    const before = this.shown;
    this.shown = one;
    if (before?.id === one.id && one.lev > before.lev) this.floatGain(one.lev - before.lev);
    this.levLabel.text = `${one.lev}/${one.maxLev}`;
    const isTop = one.lev >= one.maxLev;
    this.lvSxLabel.visible = isTop && !!one.id;
    this.costGroup.visible = this.btnGroup.visible = !isTop && !!one.id;
    this.showCost(one);
    const labels: Record<number, Label> = { [Player_dmg]: this.dmgLabel, [Player_hp_max]: this.smLabel, [Player_phy_def]: this.wufangLabel, [Player_spell_def]: this.fafangLabel };
    for (const { key, value } of one.attrList ?? []) if (labels[key]) labels[key].text = `${value}`;
    if (before?.base_id === one.base_id && before.id === one.id && before.star === one.star) return;
    showSkills(this.skillGroup, one.skillList ?? []);
    this.skillLevLabel.text = `Lv.${one.star + 1}`;
    setHtml(this.descLabel, one.skillDesc ?? '');
  }

  private showCost({ costList, lev, maxLev }: LevelVo) {
    if (!costList) return;
    this.lacking = undefined;
    for (const { base_id, quantity } of costList) {
      const owned = g.PropsCtrl.getNumVlaueByMoneyBaseId(base_id);
      if (owned < quantity) this.lacking = { base_id, quantity: owned };
      this.iconImg.source = g.PropsCtrl.getMoneyImgByMoneyBaseId(base_id);
      setHtml(this.moneyLabel, `${color(convertNumber(owned, 0), owned < quantity ? short : enough)}/${quantity}`);
    }
    this.shengJiRed.visible = !this.lacking && lev < maxLev;
  }

  private floatGain(gained: number) {
    const label = Object.assign(new Label(), { style: 'newfontStyle9', text: `+${gained}`, width: 113, textAlign: 'center' });
    this.addLevLabelGroup.addChild(label);
    tween(label).to({ y: -20, alpha: 0 }, floating).call(() => label.removeFromParent());
  }

  override onDestroy(): void {
    this.letGo();
    for (const one of this.addLevLabelGroup.children) removeTweens(one);
    showSkills(this.skillGroup, []);
    super.onDestroy();
  }
}
