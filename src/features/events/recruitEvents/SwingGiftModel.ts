import { EActivityId } from '../../../core/lists/NCityConst.ts';
import type { Answer } from '../../../net/schema/index.ts';
import { DrawTable } from '../halls/draws/DrawTable.ts';
import { HallModel } from '../halls/HallModel.ts';
import { ChoiceTable } from './heroDraws/ChoiceTable.ts';

const sheets = { runs: 1, library: 2, chances: 5 };

/** What is known of each event, by the message that tells it; most only from the moment on that they are open. */
export class SwingGiftModel extends HallModel {
  /** Markets. */
  scmd19031Data?: Answer<19031>;
  scmd19301Data?: Answer<19301>;
  /** Recruits: the limited one, that of new heroes, and the one that favours a hero of choice. */
  scmd19036Data?: Answer<19036>;
  scmd19078Data?: Answer<19078>;
  scmd19340Data?: Answer<19340>;
  /** Artifacts at a discount. */
  scmd19076Data?: Answer<19076>;
  /** Rewards for days, for payments, for jade spent, for stars. */
  scmd19033Data?: Answer<19033>;
  scmd19040Data?: Answer<19040>;
  scmd19325Data?: Answer<19325>;
  scmd19081Data?: Answer<19081>;
  /** Archery, the draw of numbers, the treasure dig. */
  scmd19085Data?: Answer<19085>;
  scmd19170Data?: Answer<19170>;
  scmd19221Data?: Answer<19221>;
  /** The boss, and the player's points for its shop; that shop; and what the health that it has lost earns. */
  scmd19313Data?: Answer<19313>;
  scmd19316Data?: Answer<19316>;
  scmd19319Data?: Answer<19319>;

  readonly recruits = new DrawTable('activity_famous_call_data_json', sheets);
  readonly newRecruits = new DrawTable('activity_new_hero_call_data_json', sheets);
  readonly chosenRecruits = new ChoiceTable('activity_new_hero_choose_data_json', sheets, () => this.favoured?.base_id);

  constructor() {
    super(EActivityId.singDrinking);
  }

  /** The hero whom the player has chosen at 19340. */
  get favoured(): Answer<19340>['up_list'][number] | undefined {
    return this.scmd19340Data?.up_list.find(({ status }) => status);
  }

  /** What players read of a run of the treasure dig: its rules, and the names and chances of its prizes, both divided by commas. */
  getSdgzBaseCfg(run: number): { desc: string; desc1: string; desc2: string } | undefined {
    return this.gConfData('activity_shu_treasure_data_json', 1)?.[run];
  }

  override clearCtrlState(): void {
    super.clearCtrlState();
    this.scmd19031Data = this.scmd19301Data = undefined;
    this.scmd19036Data = this.scmd19078Data = this.scmd19340Data = undefined;
    this.scmd19076Data = this.scmd19033Data = this.scmd19040Data = this.scmd19325Data = this.scmd19081Data = undefined;
    this.scmd19085Data = this.scmd19170Data = this.scmd19221Data = undefined;
    this.scmd19313Data = this.scmd19316Data = this.scmd19319Data = undefined;
  }
}
