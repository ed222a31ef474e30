import type { DisplayObject } from '../../../../engine/display/DisplayObject.ts';
import type { Group } from '../../../../engine/display/Group.ts';
import type { Label } from '../../../../engine/text/Label.ts';
import { g } from '../../../../core/g.ts';
import { HERO_PROMOTION_PREVIEW_EVT, HJJDAN_SGC } from '../../../../core/lists/HeroConst.ts';
import { c_hero_deng_ji_shang_xian, GETATTRNAME } from '../../../../core/role/AttrNameConst.ts';
import { ATTR_POS_INDEX } from '../../../../core/role/attributes.ts';
import { setHtml } from '../../../../core/text/HtmlUtil.ts';
import { Popup } from '../../../../core/view/Popup.ts';
import type { HeroVo } from '../roster/HeroVo.ts';
import { BASE_ID_ICON } from '../../../../ui/item/PropsConst.ts';
import { onPaper, showAmount } from './amounts.ts';

interface Attribute {
  key: number;
  value: number;
}

/** What a promotion brings, and what it costs. */
export class HPUi extends Popup {
  declare upBtn: DisplayObject;
  /** Holds a row for each of the attributes that grow: `item0` to `item4`. */
  declare attrGroup: Group;
  declare talentLabel: Label;
  declare goodsLabel: Label;
  declare moneyLabel: Label;
  private hero?: HeroVo;
  /** Coin, or pills, are short. */
  private noMoney = false;
  private noGoods = false;

  constructor() {
    super('HPUiSk', g.HeroCtrl);
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.button(this.upBtn, this.promote);
    this.aDEvtLit(HERO_PROMOTION_PREVIEW_EVT, event => this.show(event.getData()), this);
  }

  private show({ data, next_attr }: { data: HeroVo; next_attr: Attribute[] }) {
    this.hero = data;
    const next = rowsOf(data, data.stage + 1, next_attr);
    const now = rowsOf(data, data.stage, data.attr_list);
    for (const [i, row] of this.attrGroup.children.entries()) showRow(row as Group, now[i], next[i]);
    setHtml(this.talentLabel, g.HeroCtrl.talentOfStage(data.base_id, data.stage + 1) ?? '');
    this.updateAsset();
  }

  /** The player's means have changed. */
  updateAsset(): void {
    const { career = 0, stage = 0 } = this.hero ?? {};
    for (const { label, base_id = 0, num } of g.HeroCtrl.getHeroStageAttrByCareerAndStage(career, stage)?.loss || []) {
      if (label === 'item') this.noGoods = !showAmount(this.goodsLabel, g.PropsCtrl.findGoodsNum(base_id), num, onPaper);
      else this.noMoney = !showAmount(this.moneyLabel, g.RoleCtrl.getRoleInfo()?.coin ?? 0, num, onPaper);
    }
  }

  private promote() {
    if (!this.hero) return;
    if (this.noMoney) g.GetWayCtrl.showGetWayUi(BASE_ID_ICON);
    else if (this.noGoods) g.GetWayCtrl.showGetWayUi({ base_id: HJJDAN_SGC, quantity: g.PropsCtrl.findGoodsNum(HJJDAN_SGC) });
    else g.HeroCtrl.send20005(this.hero.id);
  }
}

/** The highest level at a stage, if there is such a stage, and the main attributes in their usual order. */
function rowsOf({ star }: HeroVo, stage: number, attributes: Attribute[]): Attribute[] {
  const cap = g.HeroCtrl.gHLevLimit(star, stage);
  const main = ATTR_POS_INDEX.flatMap(key => attributes.find(one => one.key === key) ?? []);
  return cap ? [{ key: c_hero_deng_ji_shang_xian, value: cap }, ...main] : main;
}

function showRow(row: Group, now: Attribute | undefined, next: Attribute | undefined) {
  const show = (name: string, text: string) => (row.getChildByName(name) as Label).text = text;
  row.visible = !!now;
  if (!now) return;
  show('attrNameLabel', `${now.key === c_hero_deng_ji_shang_xian ? '等级上限' : GETATTRNAME(now.key)}：`);
  show('curValueLabel', `${now.value}`);
  show('nextValueLabel', next?.key === now.key ? `${next.value}` : '');
}
