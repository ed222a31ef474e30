import type { Group } from '../../../engine/display/Group.ts';
import type { Label } from '../../../engine/text/Label.ts';
import { g } from '../../../core/g.ts';
import * as HtmlUtil from '../../../core/text/HtmlUtil.ts';
import { Popup } from '../../../core/view/Popup.ts';

/** What counts, between stars: about challenges, about points, and about rewards. */
const [first, second, third] = [
  [
    '1、在竞技场中，可以挑战本服中的其他玩家，提升竞技\n分数', '2、每天有*3*次免费挑战机会，可消耗仙玉购买额外次数',
    '3、每*7天*为一个赛季，每个赛季第7天*21:00*结算排名奖，\n励*23:59*结算后的竞技场积分为当前的*70%*，最低*1000*',
  ],
  [
    '1、根据自身竞技积分匹配对手，优先匹配和自己竞技积\n分接近的其他玩家', '2、挑战其他玩家胜利，自己竞技积分增加，对方积分减\n少，进攻失败不会减少积分',
    '3、战胜的对手积分比自己高越多，胜利获得的积分就越\n高，相反则越低', '4、竞技场布阵的防守阵容，将作为他人的进攻的战斗对象',
    '5、每次进攻若超过*20*回合没战胜对手，则本次进攻失败',
  ],
  [
    '1、每次挑战对手后有机会获得*名望*或其他资源，*名望*可\n用于在竞技商城中兑换道具', '2、每个赛季挑战达到指定次数即可领取对应的宝箱奖励，\n赛季结束后宝箱奖励重置',
    '3、每个赛季结束时，根据积分排名发放排名奖励',
  ],
];

const markup = (rules: string[]) => rules.join('\n').replace(/\*(.+?)\*/g, (_, words: string) => HtmlUtil.bold(HtmlUtil.color(words, '#448822')));

/** The rules of the arena. */
export class AnDesUi extends Popup {
  declare panel: Group;
  declare firstLabel: Label;
  declare secLabel: Label;
  declare thirdLabel: Label;

  constructor() {
    super('AnDesUiSk', g.ArenaCtrl, 'panel');
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    HtmlUtil.setHtml(this.firstLabel, markup(first));
    HtmlUtil.setHtml(this.secLabel, markup(second));
    HtmlUtil.setHtml(this.thirdLabel, markup(third));
  }
}
