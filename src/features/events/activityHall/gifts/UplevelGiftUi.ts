import { g } from '../../../../core/g.ts';
import { getTime6 } from '../../../../core/utils/time.ts';
import { GoalPage } from '../../halls/GoalPage.ts';
import { activityIds, HALL_LEVEL_GIFTS_EVT } from '../DesenoActivityConst.ts';
import { goalStatus } from '../goals.ts';
import { levelGiftStatus } from '../goals.ts';

/** Gifts for who is quick to reach levels: each has so many. */
export class UplevelGiftUi extends GoalPage {
  constructor() {
    super('SwingGiftRisingStarSkin', g.DesenoActivityCtrl, activityIds.levelGifts);
    this.dress('desenoActivity/sjhl');
    this.aDEvtLit(HALL_LEVEL_GIFTS_EVT, this.showGifts, this);
  }

  override onShow(): void {
    super.onShow();
    g.DesenoActivityCtrl.send19011();
  }

  private showGifts() {
    const { list, end_time } = g.DesenoActivityCtrl.getCurlModel().scmd19011Data!;
    const level = g.RoleCtrl.getRoleLv();
    this.showGoals(g.DesenoActivityCtrl.getUpLevelGiftList().map(({ lev, award }) => {
      const { status, left } = list.find(one => one.lev === lev) ?? { status: levelGiftStatus.early, left: 0 };
      return {
        text: `达到${lev}级（${level}/${lev}）`, progress: { value: level, maximum: lev }, note: `剩余${left}份`, items: g.PropsCtrl.getRewardVoList(award).flatMap(one => one ?? []),
        status: status === levelGiftStatus.due ? goalStatus.due : status === levelGiftStatus.taken ? goalStatus.taken : goalStatus.open,
        take: () => g.DesenoActivityCtrl.send19012(lev),
      };
    }));
    this.countTo(end_time, getTime6);
  }
}
