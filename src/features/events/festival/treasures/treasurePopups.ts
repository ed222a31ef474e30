/*
 * Fills two popups about the chest: its odds and rules, and the rewards for a number of openings.
 * The first reads the model once, in its constructor, and hands the finished lists to its base
 * class; the second is given an event on which to follow changes.
 */
import { g } from '../../../../core/g.ts';
import { DrawInfoUi } from '../../halls/draws/DrawInfoUi.ts';
import { StageRewardsUi } from '../../halls/draws/StageRewardsUi.ts';
import { FESTIVAL_TREASURES_EVT } from '../MidAutumnActivityConst.ts';
import { treasureDraw } from './requests.ts';

/** Silk bags of the highest quality. */
const red = 1;

/** The silk bags that a festival favours, its rules, and how often each kind of treasure comes. */
export class MidAutumnKitRecruitAwardInfoUi extends DrawInfoUi {
  constructor() {
    const { treasures: table, scmd19055Data: record } = g.MidAutumnActivityCtrl.getCurlModel();
    const favoured = table.chances(record?.unique_id ?? 0, red).filter(({ is_up }) => is_up);
    // Each favoured bag gets a line of its own with its own chance, ahead of the general grades.
    // The red grade is then called the other ones, so that the two kinds of line can be told
    // apart.
    const grades = [
      ...favoured.map(({ item_id = 0, type, prob: chance }) =>
        ({ type, weight: 0, chance, name: `红色锦囊 UP！${g.PropsCtrl.getItemDataConfigByBaseId(item_id)?.name ?? ''}` })),
      ...table.grades(record?.unique_id).map(grade => grade.type === red ? { ...grade, name: `其他${grade.name}` } : grade),
    ];
    super(g.MidAutumnActivityCtrl, {
      table, run: record?.unique_id, times: record, prizes: favoured.map(({ item_id = 0 }) => item_id), grades,
      showOdds: () => g.MidAutumnActivityCtrl.showHeroProbabilityUi(),
    });
  }
}

export class MidAutumnKitRecruitAwardUi extends StageRewardsUi {
  constructor() {
    super(g.MidAutumnActivityCtrl, treasureDraw, '开启', [FESTIVAL_TREASURES_EVT]);
  }
}
