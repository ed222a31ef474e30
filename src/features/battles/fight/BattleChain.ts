import { g } from '../../../core/g.ts';

/**
 * Battles that were fought at once, and are watched one after another: the report of each is asked for when the one before has ended.
 * Whatever cuts the chain, its end is told once, and leaves neither heroes on the scene nor a battle that passes for the next one.
 */
export class BattleChain<Id = number> {
  /** Those whose reports haven't come. */
  private left: Id[] = [];
  /** One was asked for, and not yet answered. */
  private isAsking = false;

  /** `ask` sends for a report; `finish` leads to the result. */
  constructor(private readonly ask: (id: Id) => void, private readonly finish: () => void) {}

  /** They are being watched. */
  get isOn(): boolean {
    return g.FightCtrl.chain === this;
  }

  get isEmpty(): boolean {
    return !this.left.length;
  }

  begin(ids: readonly Id[]): void {
    this.left = [...ids];
    g.FightCtrl.chain = this;
    this.goOn();
  }

  /** A battle has ended: the next one follows, or the result. In contests a skipped one ends so too. */
  goOn(): void {
    if (!this.isOn) return;
    if (this.isEmpty) return this.leave();
    this.isAsking = true;
    this.ask(this.left[0]);
  }

  /** The report that was asked for follows; one that is refused is passed over. */
  answered(isComing: boolean): void {
    if (!this.isAsking) return;
    this.isAsking = false;
    this.left.shift();
    if (!isComing) this.goOn();
  }

  /** No answer comes to what was asked for: the server has refused it in its own way, unless the battle is there all the same. */
  unheard(): void {
    this.answered(g.FightCtrl.isBattleOn());
  }

  /** The line stands again: what was asked for over the old one never comes. */
  lineStands(): void {
    if (this.isAsking) this.leave();
  }

  /** While heroes wait on the scene for the next battle they leave it first; that ends in `stop`. */
  private leave() {
    this.left = [];
    this.isAsking = false;
    if (g.FightCtrl.m_isShowEndless && !g.EntityMgr.getIsFighting()) g.EntityMgr.fightPass(true);
    else this.stop();
  }

  /** The player has seen enough, or there is nothing more to see. */
  stop(): void {
    if (!this.isOn) return;
    this.forget();
    this.finish();
  }

  /** Play has ended: nobody wants to see a result. */
  forget(): void {
    this.left = [];
    this.isAsking = g.FightCtrl.m_isShowEndless = false;
    if (this.isOn) g.FightCtrl.chain = undefined;
  }
}
