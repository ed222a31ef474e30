import { g } from '../../../core/g.ts';
import { embattleSecType, embattleType, HERO_TAPPED, LINE_UP_CAME_EVT, MARKED_HALO_EVT } from '../../../core/lists/EmbattleConst.ts';
import { CtrlBase } from '../../../core/mvc/CtrlBase.ts';
import { ModelBase } from '../../../core/mvc/ModelBase.ts';
import { ViewConst } from '../../../core/view/ViewConst.ts';
import type { Answer, Ask } from '../../../net/schema/index.ts';
import type { HeroCell } from '../../../ui/heads/HeroItemSlot.ts';

type Places = Answer<14012>['pos_list'];

/** The party on the campaign's map has no more heroes than this. */
const partySize = 3;

/** Who fights, and at which place: it fetches and saves line-ups. How one is set, its screens know. */
export class EmbattleCtrl extends CtrlBase {
  override m_curModel = new ModelBase();
  /** The line-up in hand, and the battle that it is set for. */
  m_embattle_type: number = embattleType.base;
  m_embattleSgin = 0;
  /** The party of the idle campaign: base ids of heroes by their places, from 1. */
  m_hangupHeroData = new Map<number, number>();
  /** The last line-up that came. */
  scmd14012Data?: Answer<14012>;
  /** The line-up that is on its way. */
  private asked?: Ask<14012>;
  /** What is to be saved, and what follows it: the first is on its way. */
  private saves: { lineUp: Ask<14010>; saved: () => void }[] = [];

  override regNetLit(): void {
    this.aNetLit(14012, this.scmd14012Handler);
    this.aNetLit(14010, this.scmd14010Handler);
    g.NetMgr.addUnheardListener(14010, () => this.scmd14010Handler({ res: 0, msg: '' }), this);
  }

  override reqDataBeforeEnter(): void {
    this.send14012(embattleType.base, embattleSecType.hangup);
  }

  /** Answers that the line has lost won't come any more. */
  override finishAutoConnect(): void {
    this.saves = [];
    if (this.asked) this.snMsg(14012, this.asked);
  }

  override clearCtrlState(): void {
    this.m_embattle_type = embattleType.base;
    this.m_embattleSgin = 0;
    this.m_hangupHeroData.clear();
    this.scmd14012Data = this.asked = undefined;
    this.saves = [];
  }

  // ---- fetching and saving

  /** Asks for a line-up, and for which battle. */
  send14012(type: number, sign: number): void {
    this.asked = { type, sign };
    this.snMsg(14012, this.asked);
  }

  private scmd14012Handler(lineUp: Answer<14012>) {
    this.asked = undefined;
    if (!lineUp.res) return g.GlobalCtrl.showErrorMsg(lineUp.msg);
    this.scmd14012Data = lineUp;
    this.updateBoneCache(lineUp.pos_list);
    if (lineUp.type === embattleType.base) this.setParty(lineUp.pos_list);
    this.sendEvent(LINE_UP_CAME_EVT, lineUp);
  }

  /** The models of these heroes stay loaded. */
  private updateBoneCache(places: Places) {
    const heroes = places.flatMap(({ id }) => g.HeroCtrl.getHeroDataByHeroId(id) ?? []);
    g.BonesMgr.updateForeverCache(heroes.flatMap(one => g.GlobalCtrl.getHeroModelRes(one.base_id, undefined, one.skin_id)?.bonesDataUrl ?? []));
  }

  /**
   * Saves a line-up; what follows it waits until the server has agreed. Answers don't say which line-up they are for: the next one leaves
   * when nothing can come any more that was meant for the last.
   */
  send14010(lineUp: Ask<14010>, saved: () => void): void {
    const isFirst = !this.isSaving;
    this.saves = [...isFirst ? [] : this.saves, { lineUp, saved }];
    if (isFirst) this.saveNext();
  }

  get isSaving(): boolean {
    return g.NetMgr.waitsFor(14010);
  }

  private saveNext() {
    const [next] = this.saves;
    if (next) this.snMsg(14010, next.lineUp);
  }

  private scmd14010Handler({ res, msg }: Pick<Answer<14010>, 'res' | 'msg'>) {
    const save = this.saves.shift();
    if (!res) {
      g.GlobalCtrl.showErrorMsg(msg);
    } else if (save) {
      if (save.lineUp.type === embattleType.base) this.setParty(save.lineUp.list);
      save.saved();
    }
    this.saveNext();
  }

  // ---- the party of the idle campaign

  /** The main line-up is the campaign's party too, and trains in the city. */
  private setParty(places: Places) {
    const heroes = places.toSorted((one, other) => one.pos - other.pos).flatMap(({ pos, id }) => {
      const baseId = g.HeroCtrl.getHeroDataByHeroId(id)?.base_id;
      return baseId ? [[pos, baseId] as const] : [];
    });
    this.m_hangupHeroData = new Map(heroes.slice(0, partySize));
    g.CityCtrl.setTrainees([...this.m_hangupHeroData.values()]);
    this.changeHangupHero();
  }

  /** Puts the party on the campaign's map; who no longer belongs to it leaves. */
  changeHangupHero(): void {
    for (const [place, baseId] of this.m_hangupHeroData) g.EntityMgr.addMajorHangupHero(place, baseId);
    g.EntityMgr.hideHgMajorSurplusPlayer([1, 2, 3, 4, 5, 6].filter(place => !this.m_hangupHeroData.has(place)));
    g.EntityMgr.udpateMajorAimHero();
  }

  // ---- screens

  /** The player sets a line-up, for a battle or for later. Whoever opens it has made sure that the battle may take place. */
  openEmbattle(type: number, battle: number = embattleSecType.none): void {
    this.open(ViewConst.embattleUi, type, battle);
  }

  /** The same for the line-ups of all modes, side by side. */
  openEmbattleCollect(type: number, battle: number = embattleSecType.none): void {
    this.open(ViewConst.embattleCollectUi, type, battle);
  }

  private open(view: string, type: number, battle: number) {
    this.m_embattle_type = type;
    this.m_embattleSgin = battle;
    this.showView(view, ['hero1.json']);
  }

  /** Line-ups that fight well. */
  openRecommondBattle(): void {
    this.showView(ViewConst.recommondBattleUi, ['hero1.json']);
  }

  /** All halos, with the one of a line-up marked. */
  showMatrixUi(halo = 0): void {
    this.showViewThen(ViewConst.embattleMatrixUi, () => this.sendEvent(MARKED_HALO_EVT, halo));
  }

  /** A hero was tapped where a line-up is set: he joins it, or leaves. */
  clickEmbattleHeroItem(hero: HeroCell): void {
    this.sendEvent(HERO_TAPPED, hero);
  }
}
