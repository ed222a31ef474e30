import type { Group } from '../../../engine/display/Group.ts';
import type { Label } from '../../../engine/text/Label.ts';
import { Component } from '../../../engine/ui/Component.ts';
import { g } from '../../../core/g.ts';
import { EFinghtExchangType, type FightExchangeType } from '../../../core/lists/FightConst.ts';
import * as HtmlUtil from '../../../core/text/HtmlUtil.ts';
import type { ExchangeValues, SuccessInfo } from '../fight/ends/successInfo.ts';
import type { int64 } from '../../../net/int64.ts';
import { HeadSlot } from '../../../ui/heads/HeadSlot.ts';

const { guildJg, guildQd } = EFinghtExchangType;
const gain = '#8bff70';

/** What a battle against a guild's boss, or for another guild's booty, has brought; nothing of a duel. */
export class ExchangeResult extends Component {
  declare scoreCon: Group;
  declare scoreLb: Label;
  declare harmLab_0: Label;
  /** Who has lost points to whom. */
  declare headGroup: Group;
  declare atkHead: Group;
  declare atkName: Label;
  declare atkPoint: Label;
  declare defHead: Group;
  declare defName: Label;
  declare defPoint: Label;
  private heads: HeadSlot[] = [];

  constructor() {
    super();
    this.skinName = 'ExchangeResultSkin';
  }

  show(kind: FightExchangeType, result: SuccessInfo | ExchangeValues): void {
    this.scoreCon.visible = kind !== EFinghtExchangType.qiecuo;
    this.harmLab_0.visible = kind === guildJg;
    this.headGroup.visible = kind === guildQd && !!g.FightCtrl.scmd_14048;
    if (!('value1' in result)) return;
    const score = kind === guildJg ? result.value2 : result.value1;
    HtmlUtil.setHtml(this.scoreLb, HtmlUtil.color(score?.dataStr ?? 0, gain));
    this.harmLab_0.text = `总伤害：${result.value1.dataStr}`;
    if (this.headGroup.visible) this.showSides();
  }

  private showSides() {
    const change = g.FightCtrl.scmd_14048!;
    this.heads = [new HeadSlot(this.atkHead), new HeadSlot(this.defHead)];
    this.heads[0].updateData({ id: change.s_role_id, lev: change.s_lev, looks: change.s_looks });
    this.heads[1].updateData({ id: change.t_role_id, lev: change.t_lev, looks: change.t_looks });
    this.atkName.text = change.s_name;
    this.defName.text = change.t_name;
    HtmlUtil.setHtml(this.atkPoint, pointsText(change.s_point, change.s_point_change));
    HtmlUtil.setHtml(this.defPoint, pointsText(change.t_point, change.t_point_change));
  }

  override destroy(): void {
    for (const one of this.heads) one.destroy();
    super.destroy();
  }
}

/** The points, and behind them what has changed. */
function pointsText(points: int64, { dataNum: change }: int64): string {
  const mark = change > 0 ? HtmlUtil.color(`(+${change})`, '#00ff00') : change < 0 ? HtmlUtil.color(`(${change})`, '#ff0000') : '';
  return `积分：${points.dataStr}${mark}`;
}
