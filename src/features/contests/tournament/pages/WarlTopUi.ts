import type { DisplayObject } from '../../../../engine/display/DisplayObject.ts';
import type { Group } from '../../../../engine/display/Group.ts';
import type { Label } from '../../../../engine/text/Label.ts';
import type { Button } from '../../../../engine/ui/Button.ts';
import { g } from '../../../../core/g.ts';
import { embattleType } from '../../../../core/lists/EmbattleConst.ts';
import { setHtml } from '../../../../core/text/HtmlUtil.ts';
import { setComponentGray } from '../../../../core/utils/display.ts';
import { getTimeFormat3 } from '../../../../core/utils/time.ts';
import { Countdown } from '../../../../core/world/Countdown.ts';
import type { CustomImage } from '../../../../ui/parts/CustomImage.ts';
import { ARENA_STANDING_EVT } from '../../arena/ArenaConst.ts';
import { Statue } from '../../rankings/Statue.ts';
import { fullName } from '../records.ts';
import type { TournamentCtrl } from '../TournamentCtrl.ts';
import { TOURNAMENT_HONOURS_EVT, TOURNAMENT_STATE_EVT, TOURNAMENT_WORSHIPPED_EVT } from '../WarlordsConst.ts';
import { TournamentPage } from './TournamentPage.ts';

const green = (text: number | string) => `<font color='#A6E46A'>${text}</font>`;
const rankText = (rank: number) => rank ? green(rank) : '未上榜';

/** The best four of the last contest, who can be worshipped, and when the next one is. */
export class WarlTopUi extends TournamentPage {
  declare item0: Group;
  declare item1: Group;
  declare item2: Group;
  declare item3: Group;
  declare condLab: Label;
  declare timeLab: Label;
  declare rankLab: Label;
  declare worshipLab: Label;
  /** The way into the contest of a zone is its arena. */
  declare douxianGrp: Group;
  declare douxianRankLab: Label;
  declare gotoBtn: DisplayObject;
  declare buzhenBtn: DisplayObject;
  declare helpBtn: DisplayObject;
  private readonly statues = [0, 1, 2, 3].map(() => new Statue());
  private readonly countdown = new Countdown();

  constructor(ctrl: TournamentCtrl) {
    super('WarlTopSk', ctrl);
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    const { condition, titles, helpText, kind } = this.ctrl.edition;
    this.condLab.text = `参赛条件：${condition}`;
    for (const [index, item] of this.items.entries()) {
      this.addLoadIcon(item.getChildByName('titleImg') as CustomImage, `designation/${titles[index]}.png`);
      (item.getChildByName('modelGrp') as Group).addChild(this.statues[index]);
      this.button(item.getChildByName('worshipBtn')!, () => this.ctrl.worship(index + 1));
    }
    this.button(this.buzhenBtn, this.setLineUp);
    this.button(this.helpBtn, () => g.TipsCtrl.showStringTips({ str: this.ctrl.gLang(helpText) }));
    this.aDEvtLit(TOURNAMENT_HONOURS_EVT, this.showHonours, this);
    this.aDEvtLit(TOURNAMENT_WORSHIPPED_EVT, this.showStatues, this);
    this.aDEvtLit(TOURNAMENT_STATE_EVT, this.showTime, this);
    this.douxianGrp.visible = kind === 'local';
    if (kind === 'cross') return void Object.assign(this.buzhenBtn, { right: undefined, horizontalCenter: 0 });
    this.button(this.gotoBtn, () => g.ArenaCtrl.opAnUi());
    g.ArenaCtrl.addEventListener(ARENA_STANDING_EVT, this.showArenaRank, this);
    g.ArenaCtrl.send14201();
  }

  private get items() {
    return [this.item0, this.item1, this.item2, this.item3];
  }

  override onShow(): void {
    super.onShow();
    this.ctrl.askHonours();
    this.showStatues();
    this.showTime();
  }

  override onHide(): void {
    this.countdown.stop();
    super.onHide();
  }

  private setLineUp() {
    if (this.model.isRunning) g.ViewMgr.showTips('活动期间无法布阵');
    else if (this.model.state) g.EmbattleCtrl.openEmbattle(embattleType.warlords);
  }

  private showArenaRank() {
    setHtml(this.douxianRankLab, `我的斗仙排名：${green(g.ArenaCtrl.arenaSelfInfo?.pos ?? 0)}`);
  }

  private showHonours() {
    const { worship = 0, rank = 0, max_rank = 0 } = this.model.honours ?? {};
    this.worshipLab.text = `受膜拜：${worship}`;
    setHtml(this.rankLab, `当前排名：${rankText(rank)}（历史最高排名：${rankText(max_rank)}）`);
    this.showStatues();
  }

  private showStatues() {
    const best = this.model.honours?.top_list ?? [];
    for (const [index, item] of this.items.entries()) {
      const one = best.find(({ pos }) => pos === index + 1);
      const part = <Part extends DisplayObject>(name: string) => item.getChildByName(name) as Part;
      this.statues[index].show(one?.looks);
      part<Label>('nameLab').text = one ? fullName(one) : '虚位以待';
      part<Label>('numLab').text = one ? `膜拜 ${one.worship}` : '';
      const button = part<Button>('worshipBtn');
      const isFree = one?.is_worship === 0;
      button.visible = !!one;
      button.label = one?.is_worship ? '已膜拜' : '膜拜';
      button.touchEnabled = isFree;
      setComponentGray(button, isFree);
    }
  }

  private showTime() {
    this.countdown.stop();
    const { rule } = this.ctrl.edition;
    const next = this.model.getOpenTime();
    const isOpen = () => setHtml(this.timeLab, `活动时间：${green('开启中')}`);
    if (next < 0) this.timeLab.text = `活动时间：${rule}`;
    else if (!next) isOpen();
    else this.countdown.start(next, left => left ? setHtml(this.timeLab, `活动时间：${rule}${green(`（${left < 60 ? `${left}秒` : getTimeFormat3(left)}后开启）`)}`) : isOpen());
  }

  override onDestroy(): void {
    this.countdown.stop();
    g.ArenaCtrl.removeEventListener(ARENA_STANDING_EVT, this.showArenaRank, this);
    for (const statue of this.statues) statue.destroy();
    super.onDestroy();
  }
}
