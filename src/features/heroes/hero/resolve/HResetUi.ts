import { g } from '../../../../core/g.ts';
import { HERO_LEVEL_RESET_EVT } from '../../../../core/lists/HeroConst.ts';
import { ReturnsPopup } from './ReturnsPopup.ts';

/** The language text that follows the hero's name. */
const goesBack = 8401;

/** Asks whether a hero is to go back to level 1. The answer closes it. */
export class HResetUi extends ReturnsPopup {
  private heroId = 0;

  constructor() {
    super('HResetUiSk', g.HeroCtrl, 'panel');
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.aDEvtLit(HERO_LEVEL_RESET_EVT, event => {
      const [name, returned, heroId] = event.getDataArray();
      this.heroId = heroId;
      this.ask(`${name}${this.gLang(goesBack)}`, returned);
    }, this);
  }

  protected agree(): void {
    g.HeroCtrl.clickReset(this.heroId);
  }
}
