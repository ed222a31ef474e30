import { g, tell } from '../core/g.ts';
import { embattleSecType, embattleType } from '../core/lists/EmbattleConst.ts';
import { CtrlBase } from '../core/mvc/CtrlBase.ts';
import type { Answer } from '../net/schema/index.ts';

/** The party on the campaign's map has no more heroes than this. */
const partySize = 3;

/** Who fights, and at which place. */
export class EmbattleCtrl extends CtrlBase {
  /** The party of the idle campaign: base ids of heroes by their places, from 1. */
  m_hangupHeroData = new Map<number, number>();

  override regNetLit(): void {
    this.aNetLit(14012, this.scmd14012Handler);
  }

  override reqDataBeforeEnter(): void {
    this.send14012(embattleType.base, embattleSecType.hangup);
  }

  override clearCtrlState(): void {
    this.m_hangupHeroData.clear();
  }

  /** Asks for a line-up, and for which battle. */
  send14012(type: number, sign: number): void {
    this.snMsg(14012, { type, sign });
  }

  /** The main line-up is the campaign's party too. */
  private scmd14012Handler({ res, msg, type, pos_list }: Answer<14012>) {
    if (!res) return g.GlobalCtrl.showErrorMsg(msg);
    if (type !== embattleType.base) return;
    const heroes = pos_list.flatMap(({ pos, id }) => {
      const baseId = g.HeroCtrl.getHeroDataByHeroId(id)?.base_id;
      return baseId ? [[pos, baseId] as const] : [];
    });
    this.m_hangupHeroData = new Map(heroes);
    this.changeHangupHero();
  }

  /** Puts the party on the campaign's map. */
  changeHangupHero(): void {
    for (const [place, baseId] of [...this.m_hangupHeroData].slice(0, partySize)) tell('EntityMgr', 'addMajorHangupHero', place, baseId);
    tell('EntityMgr', 'udpateMajorAimHero');
  }

  /** The player chooses his heroes for a battle. As long as that has no screen, those of the line-up fight. */
  openEmbattle(_type: number, battle: number = embattleSecType.none): void {
    if (battle === embattleSecType.hangup) g.HangupCtrl.reqChanllgeStage();
  }
}
