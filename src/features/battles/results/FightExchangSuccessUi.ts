import type { Group } from '../../../engine/display/Group.ts';
import type { Label } from '../../../engine/text/Label.ts';
import type { Button } from '../../../engine/ui/Button.ts';
import { g } from '../../../core/g.ts';
import { DUEL_RESULT_EVT, DUEL_SIDES_EVT, EFinghtExchangType, type FightExchangeType } from '../../../core/lists/FightConst.ts';
import { funcGroup } from '../../../core/lists/MainConst.ts';
import * as HtmlUtil from '../../../core/text/HtmlUtil.ts';
import { Popup } from '../../../core/view/Popup.ts';
import type { ExchangeValues, SuccessInfo } from '../fight/ends/successInfo.ts';
import type { int64 } from '../../../net/int64.ts';
import type { FightRoleListVo } from '../../../net/schema/battles/fight.ts';
import { VictoryBanner } from '../../../ui/parts/VictoryBanner.ts';
import { channels, chatChannel, shareDuel, shareWord } from './duelShare.ts';

/** So much lower than elsewhere its banner hangs. */
const bannerDrop = 47;

const { qiecuo, guildJg } = EFinghtExchangType;
const [harm, gain] = ['#ff3a3a', '#8bff70'];

/** A duel or a battle against a guild's boss was won: a banner, what it has brought, and the chat to tell it to. No battle opens it. */
export class FightExchangSuccessUi extends Popup {
  declare descLab: Label;
  declare qieCuoGroup: Group;
  declare guildBossGroup: Group;
  declare txtLabel1: Label;
  declare txtLabel2: Label;
  declare bgGroup: Group;
  /** The banner as it stands, for who hasn't got its layers yet. */
  declare winBg: Group;
  declare countBtn: Group;
  declare replayBtn: Group;
  declare wordBtn: Button;
  declare guideBtn: Button;
  private role_list: readonly FightRoleListVo[] = [];
  private banner?: VictoryBanner;
  private curChannel = 0;

  constructor() {
    super('FightExchangSuccessUiSkin', g.FightCtrl);
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.button(this.countBtn, () => g.FightCtrl.showFightCountUi());
    this.button(this.replayBtn, () => {
      g.FightCtrl.replayCurRoundFight();
      g.MainCtrl.selectMainFunc(funcGroup.fight);
    });
    this.button(this.wordBtn, () => shareDuel(this.role_list, this.curChannel));
    this.button(this.guideBtn, () => shareDuel(this.role_list, channels.Guild));
    this.banner = new VictoryBanner(this.bgGroup, this.winBg, bannerDrop);
    this.aDEvtLit(DUEL_SIDES_EVT, event => this.role_list = event.getData(), this);
    this.aDEvtLit(DUEL_RESULT_EVT, event => {
      const [kind, result] = event.getDataArray();
      this.showResult(kind, result);
    }, this);
  }

  private showResult(kind: FightExchangeType, result: SuccessInfo | ExchangeValues) {
    this.qieCuoGroup.visible = kind === qiecuo;
    this.guildBossGroup.visible = kind !== qiecuo;
    this.descLab.text = kind === guildJg ? '您挑战了百宗伐逆' : '您成功击溃了对方！';
    this.curChannel = chatChannel();
    this.wordBtn.label = shareWord(this.curChannel);
    if (!('value1' in result)) return;
    const points = (score?: int64) => `获得积分：${HtmlUtil.color(score?.dataStr ?? 0, gain)}`;
    const isHarm = kind === guildJg;
    HtmlUtil.setHtml(this.txtLabel1, isHarm ? `造成伤害：${HtmlUtil.color(result.value1.dataStr, harm)}` : points(result.value1));
    HtmlUtil.setHtml(this.txtLabel2, isHarm ? points(result.value2) : '');
  }

  override onHide(): void {
    g.FightCtrl.closeExchangSuccessUi();
  }

  override onDestroy(): void {
    this.banner?.destroy();
    super.onDestroy();
  }
}
