import { g, tell } from '../../../core/g.ts';
import { ECebType, HERO_TAPPED, TEAMS_CAME } from '../../../core/lists/EmbattleConst.ts';
import { CtrlBase } from '../../../core/mvc/CtrlBase.ts';
import { ModelBase } from '../../../core/mvc/ModelBase.ts';
import { ViewConst } from '../../../core/view/ViewConst.ts';
import type { Answer } from '../../../net/schema/index.ts';
import type { HeroCell } from '../../../ui/heads/HeroItemSlot.ts';

/** Contests in which several teams fight for a player: they are set and saved together. */
export class ComEmbattleCtrl extends CtrlBase {
  override m_curModel = new ModelBase();
  /** The kinds of the teams that are being set, in their order. */
  teamLs: readonly number[] = [ECebType.type20, ECebType.type21];
  /** The one that shows. */
  m_curTeam: number = ECebType.type20;
  /** Whether the player may set them all, or only the first. */
  sAllTeam = false;

  override regNetLit(): void {
    this.aNetLit(14310, ({ list }) => this.embattleBackList(list));
    this.aNetLit(14311, this.on14311);
  }

  openComEmbattleUi(teams: readonly number[], isAll = true, first = 0): void {
    this.teamLs = teams;
    this.sAllTeam = isAll;
    this.m_curTeam = first || teams[0];
    this.showView(ViewConst.comEmbattleUi, ['embattle.json', 'hero1.json']);
  }

  /** Who came from the league's search for a rival goes back to it. */
  closeComEmbattleUi(): void {
    this.closeView(ViewConst.comEmbattleUi);
    tell('KfLolCtrl', 'backToMatching');
  }

  /** The teams came, as they were saved last. */
  embattleBackList(teams: Answer<14310>['list']): void {
    this.sendEvent(TEAMS_CAME, { teams });
  }

  private on14311({ res, msg }: Answer<14311>) {
    if (!res) return g.GlobalCtrl.showErrorMsg(msg);
    g.GlobalCtrl.showErrorMsg('保存成功');
    this.snMsg(14310);
  }

  /** A hero was tapped where teams are set: he joins the one that shows, or leaves his own. */
  clickEmbattleHeroItem(hero: HeroCell): void {
    this.sendEvent(HERO_TAPPED, hero);
  }
}
