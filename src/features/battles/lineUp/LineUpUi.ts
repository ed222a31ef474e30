import type { DisplayObject } from '../../../engine/display/DisplayObject.ts';
import type { Button } from '../../../engine/ui/Button.ts';
import type { ItemRenderer } from '../../../engine/ui/ItemRenderer.ts';
import { g } from '../../../core/g.ts';
import { HERO_TAPPED } from '../../../core/lists/EmbattleConst.ts';
import type { Notice } from '../../../core/mvc/event.ts';
import { EBtnSoundType } from '../../../core/utils/clickEffect.ts';
import { ViewUiBase } from '../../../core/view/ViewUiBase.ts';
import type { HeroVo } from '../../heroes/hero/roster/HeroVo.ts';
import type { Landscape } from '../../../ui/parts/Landscape.ts';
import type { Candidate, HeroPicker } from './picking/HeroPicker.ts';
import type { TeamBoard } from './places/TeamBoard.ts';
import type { Teams } from './Teams.ts';

/** The strongest first; those who are as strong stay in their order. */
export const byPower = (heroes: readonly HeroVo[]): HeroVo[] => heroes.toSorted((one, other) => other.fc - one.fc);

/** A screen on which a player sets one team, or several: the board with its six places, and the heroes to choose from. */
export abstract class LineUpUi extends ViewUiBase {
  declare landscape: Landscape;
  declare board: TeamBoard;
  declare picker: HeroPicker;
  /** Sets the team by itself. */
  declare onKeyBtn: Button;
  /** Saves. */
  declare cp9: Button;
  declare closeBtn: DisplayObject;
  /** None until the saved ones have come. */
  protected teams?: Teams;

  protected override childrenCreated(): void {
    super.childrenCreated();
    const { board, picker } = this;
    board.changed = () => this.showChanges();
    picker.wanted = (filter, byCareer) => this.candidates(filter, byCareer);
    picker.marked = hero => this.marked(hero);
    this.button(this.closeBtn, () => this.closeUi(), EBtnSoundType.voice3);
    this.button(this.cp9, () => this.save());
    this.button(this.onKeyBtn, () => this.setAlone());
    this.button(board.cp22, () => g.EmbattleCtrl.showMatrixUi(this.teams?.current.halo));
    this.aDEvtLit(HERO_TAPPED, this.tapHero, this);
    this.addStageEvt(event => board.pick(event), event => board.drop(event), event => board.move(event));
  }

  override onDestroy(): void {
    this.board.destroy();
    this.picker.destroy();
    super.onDestroy();
  }

  protected showBackground(kind: number): void {
    const [picture, above, below] = ['bg', 'topBg', 'bottomBg'].map(part => `assets/icon/hero1/wj_bz_${part}${kind}.jpg`);
    Object.assign(this.landscape, { picture, above, below });
  }

  /** Teams came: nobody has changed them yet. */
  protected showTeams(teams: Teams): void {
    this.teams = teams;
    this.board.showTeam(teams.current);
  }

  /** The present team has changed. */
  protected showChanges(): void {
    if (!this.teams) return;
    this.board.showTeam(this.teams.current);
    this.picker.mark();
  }

  // ---- choosing

  /** Who may fight, in the order of the list: of a faction, or of a career; 0 for all. */
  protected candidates(filter: number, byCareer: boolean): HeroVo[] {
    const { HeroCtrl } = g;
    return HeroCtrl.sortHeroList(byCareer ? HeroCtrl.getHeroDataByCareer(filter) : HeroCtrl.getHeroDataByRealm(filter));
  }

  protected marked(hero: HeroVo): Omit<Candidate, 'hero'> {
    return { isChosen: !!this.teams?.current.has(hero), troop: 0 };
  }

  /** Why a hero can't join; "" if he can. */
  protected refusal(hero: HeroVo): string {
    return this.teams!.refusal(hero);
  }

  /** He leaves the team in which he stands, or joins the present one. */
  private tapHero(event: Notice<typeof HERO_TAPPED>) {
    if (!this.teams) return;
    const hero = event.getData() as HeroVo;
    const team = this.teams.teamOf(hero);
    const refusal = team ? '' : this.refusal(hero);
    if (refusal) return g.GlobalCtrl.showErrorMsg(refusal);
    if (team) team.remove(hero);
    else this.teams.current.add(hero);
    this.showChanges();
    if (!team) this.joined([hero]);
  }

  /** Heroes have joined by a tap, or all at once. */
  protected joined(_heroes: HeroVo[]): void {}

  /** Who is put into a team that sets itself, the first first: the strongest of those that the list shows. */
  protected strongest(): HeroVo[] {
    const { filter, isByCareer } = this.picker;
    return byPower(isByCareer ? g.HeroCtrl.getHeroDataByCareer(filter) : g.HeroCtrl.getHeroDataByRealm(filter));
  }

  protected setAlone(): void {
    if (!this.teams) return;
    this.teams.fill(this.strongest(), hero => !this.refusal(hero));
    this.showChanges();
    this.joined(this.teams.current.heroes);
  }

  protected abstract save(): void;

  protected closeUi(): void {
    this.closeBackFunc();
  }

  protected set rows(Row: new () => ItemRenderer) {
    this.picker.itemRenderer = Row;
  }
}
