import type { DisplayObject } from '../../../../engine/display/DisplayObject.ts';
import { g } from '../../../../core/g.ts';
import { getTime6, getTimeFormat2 } from '../../../../core/utils/time.ts';
import { RankType } from '../../../contests/rankings/RankConst.ts';
import { EType } from '../../../goals/tasks/AcvConst.ts';
import { GoalPage } from '../../halls/GoalPage.ts';
import { activityIds, HALL_TAX_REWARDS_EVT } from '../DesenoActivityConst.ts';
import { type StageEvent, stageEvents } from './rankEvents.ts';

/** Rewards for one kind of play, by which the players are ranked too. */
abstract class RankEventPage extends GoalPage {
  declare rankBtn: DisplayObject;
  declare awardBtn: DisplayObject;

  constructor(activity: number, scene: string, board: number, showAwards: () => void) {
    super('TaxesActivitySkin', g.DesenoActivityCtrl, activity);
    this.dress(scene);
    this.rankBtn.visible = !g.GameConfig.iosAudit;
    this.button(this.rankBtn, () => g.RankCtrl.showRankView(board));
    this.button(this.awardBtn, showAwards);
  }
}

/** Who levies taxes most. */
export class TaxesActivityUi extends RankEventPage {
  constructor(activity: number = activityIds.taxes) {
    super(activity, 'desenoActivity/lshl', RankType.taxes, () => g.DesenoActivityCtrl.openTaxesRankAwardView());
    this.aDEvtLit(HALL_TAX_REWARDS_EVT, event => void (event.getData() === this.activity && this.showRewards()), this);
  }

  override onShow(): void {
    super.onShow();
    g.DesenoActivityCtrl.send19021(this.activity);
  }

  private showRewards() {
    const { DesenoActivityCtrl: ctrl } = g;
    const { tax_times, end_time } = ctrl.getCurlModel().scmd19021Data.get(this.activity)!;
    this.showGoals(ctrl.getTaxesList(this.activity).map(row => ({
      text: `${row.name}（${tax_times}/${row.client_value}）`, progress: { value: tax_times, maximum: row.client_value }, status: ctrl.getTaxesStatus(row),
      items: g.PropsCtrl.getRewardVoList(row.award).flatMap(one => one ?? []),
      take: () => ctrl.send19023(this.activity, row.id), go: () => g.AcvCtrl.jumpToFunc(row.type),
    })));
    this.countTo(end_time, getTime6);
  }
}

interface Words {
  scene: string;
  /** The text that explains it. */
  help?: number;
  tell: (times: number) => string;
  go: () => void;
  format?: (seconds: number) => string;
}

/** The others tell their rewards along with what was done. */
abstract class StageEventPage extends RankEventPage {
  declare wenHaoBtn: DisplayObject;

  constructor(activity: number, private readonly kind: StageEvent, private readonly words: Words, showAwards: () => void) {
    super(activity, words.scene, stageEvents[kind].board, showAwards);
    this.wenHaoBtn.visible = !!words.help;
    this.button(this.wenHaoBtn, () => g.TipsCtrl.showTipsByNum(words.help!));
    this.aDEvtLit(stageEvents[kind].told, this.showRewards, this);
  }

  override onShow(): void {
    super.onShow();
    g.DesenoActivityCtrl.askStages(this.kind, this.activity);
  }

  private showRewards() {
    const record = g.DesenoActivityCtrl.getCurlModel().stageRecords.get(this.kind);
    if (record?.activity_id !== this.activity) return;
    const { tell, go, format = getTimeFormat2 } = this.words;
    this.showGoals(record.list.toSorted((one, other) => one.times - other.times).map(({ times, status, items }) => ({
      text: `${tell(times)}（${record.times}/${times}）`, progress: { value: record.times, maximum: times }, status, items, take: () => g.DesenoActivityCtrl.takeStage(this.kind, this.activity, times), go,
    })));
    this.countTo(record.end_time, format);
  }
}

const jumpTo = (task: number) => () => g.AcvCtrl.jumpToFunc(task);

export class QuickActivityUi extends StageEventPage {
  constructor(activity: number) {
    super(activity, 'quick', { scene: 'desenoActivity/lshl', tell: times => `快速作战${times}次`, go: jumpTo(EType.qckF) }, () => g.DesenoActivityCtrl.openQuickRankAwardView());
  }
}

export class TravelActivityUi extends StageEventPage {
  constructor(activity: number) {
    super(activity, 'travel', { scene: 'desenoActivity/lshl', tell: times => `游历接取${times}次`, go: jumpTo(EType.tvlLs2), format: getTime6 },
      () => g.DesenoActivityCtrl.openTravelRankAwardView());
  }
}

export class FireActivityUi extends StageEventPage {
  constructor(activity: number) {
    super(activity, 'fire', { scene: 'desenoActivity/lshl', tell: times => `单骑救主完成${times}次事件`, go: jumpTo(EType.maze), help: 7730 },
      () => g.DesenoActivityCtrl.openFireRankAwardView());
  }
}

export class MaoXianActivityUi extends StageEventPage {
  constructor(activity: number) {
    super(activity, 'maoxian', { scene: 'desenoActivity/lshl', tell: times => `大汉皇陵累计通关${times}层`, go: () => g.AdvCtrl.clkAdv(), help: 15003 },
      () => g.DesenoActivityCtrl.openMaoXianRankAwardView());
  }
}
