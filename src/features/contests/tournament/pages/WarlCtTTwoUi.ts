import type { RadioButton } from '../../../../engine/ui/RadioButton.ts';
import { g } from '../../../../core/g.ts';
import type { BracketEntry } from '../records.ts';
import type { TournamentCtrl } from '../TournamentCtrl.ts';
import { BracketPage } from './BracketPage.ts';

const [of32, of16, of8] = [2, 3, 4];
const quarters = '一二三四';
/** Who has won so many bouts has won the match. */
const enough = 2;

/** The place of an entry: first the eight of the last 32, then the four whom they leave, and the two who fight for the quarter. */
function placeOf({ stage, zone_s, group }: BracketEntry): number {
  if (stage === of32) return (zone_s - 1) * 2 + group - 1;
  return stage === of16 ? 7 + zone_s : 12 + Math.floor((zone_s - 1) / 2);
}

/** From the last 32 to the last four: a quarter of the bracket at a time. */
export class WarlCtTTwoUi extends BracketPage {
  /** The first of four tabs, one for each quarter. */
  declare tab0: RadioButton;

  constructor(ctrl: TournamentCtrl) {
    super('WarlCtTTwoSk', ctrl, 14, '选拔赛结束后，在此揭晓32强');
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.tab0.selected = true;
    this.addObjEvtLit(this.tab0.group, 'change', () => this.showBracket(), this);
  }

  protected override showBracket(): void {
    this.markOwnQuarter();
    const entries: BracketEntry[] = [];
    const quarter = Number(this.tab0.group!.selectedValue) + 1;
    for (const one of this.bracket?.list ?? []) {
      if (one.zone === quarter && one.stage >= of32 && one.stage <= of8) entries[placeOf(one)] = one;
    }
    this.draw(entries, entries.slice(12).find(({ win }) => win >= enough));
  }

  /** Who takes part finds himself without going through all tabs. */
  private markOwnQuarter() {
    const own = this.bracket?.list.find(({ id }) => g.RoleCtrl.getRoleInfo()?.rid.isEqual(id))?.zone;
    for (const [index, tab] of this.tab0.group!.buttons.entries()) tab.label = `第${quarters[index]}组${index + 1 === own ? '·我' : ''}`;
  }
}
