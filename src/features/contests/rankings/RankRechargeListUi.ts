import { NEW_DAY_EVT } from '../../../core/lists/GlobalConst.ts';
import type { Group } from '../../../engine/display/Group.ts';
import type { Image } from '../../../engine/display/Image.ts';
import type { Label } from '../../../engine/text/Label.ts';
import { ArrayCollection } from '../../../engine/ui/ArrayCollection.ts';
import type { List } from '../../../engine/ui/List.ts';
import { g } from '../../../core/g.ts';
import { disposeDataGroup } from '../../../core/utils/display.ts';
import { compareUp } from '../../../core/utils/sorting.ts';
import { VRdBase } from '../../../core/view/VRdBase.ts';
import { RankType } from './RankConst.ts';
import { RankListUi } from './RankListUi.ts';

/** The rewards of some days, by their set. */
interface DaysRow {
  id: number;
  min_day: number;
  max_day: number;
  rank_reward_type: number;
}

/** From `rank_max`, the better rank, to `rank_min`: what those get who have recharged for `rank_limit` yuan. */
interface BandRow {
  id: number;
  rank_reward_type: number;
  rank_max: number;
  rank_min: number;
  rank_limit: number;
  reward: string[];
}

function rowsOf<Row extends { id: number }>(part: number): Row[] {
  const rows = g.RechargeCtrl.getCurlModel().gConfData<Record<string, Row>>('activity_recharge_rank_data_json', part) ?? {};
  return Object.values(rows).sort(compareUp('id'));
}

/** The set of rewards for a day of the server; after the last day that has one, that stays. */
export function getRechargeRankAwardTypeByActIdAndDay(day: number): number | undefined {
  const rows = rowsOf<DaysRow>(1);
  return (rows.find(({ min_day, max_day }) => min_day <= day && day <= max_day) ?? rows.at(-1))?.rank_reward_type;
}

const getRechargeRankRewardConfigByType = (set: number | undefined) => rowsOf<BandRow>(2).filter(row => row.rank_reward_type === set);

/** Who has recharged most today, and what that brings. */
export class RankRechargeListUi extends RankListUi {
  declare chargeBtn: Group;

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.currentState = 'rechargeRank';
    this.rows.source = getRechargeRankRewardConfigByType(getRechargeRankAwardTypeByActIdAndDay(g.NetMgr.getTheServerDay()));
    this.button(this.chargeBtn, () => g.RankCtrl.showRankRechargeUi(RankType.dailyCharge));
    g.DailyDungeonCtrl.addEventListener(NEW_DAY_EVT, this.askAgain, this);
  }

  private askAgain() {
    g.RankCtrl.send15001(this.rankType!);
  }

  /** The list tells of rewards. */
  protected override showPlayers(): void {}

  override onDestroy(): void {
    g.DailyDungeonCtrl.removeEventListener(NEW_DAY_EVT, this.askAgain, this);
    super.onDestroy();
  }
}

/** Some ranks, and what they get. */
export class RankRechargeListItem extends VRdBase<BandRow> {
  declare medalImg: Image;
  declare rankLabel: Label;
  declare descLabel: Label;
  declare goodsList: List;

  constructor() {
    super();
    this.skinName = 'RankRechargeListItemSkin';
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    const { rank_max: best, rank_min: last, rank_limit, reward } = this.data;
    this.medalImg.visible = last <= 3;
    if (this.medalImg.visible) this.medalImg.source = `sys_icon_pm0${last}`;
    this.rankLabel.visible = !this.medalImg.visible;
    this.rankLabel.text = best === last ? `${best}` : `${best}-${last}`;
    this.descLabel.text = `本轮活动期间充值达${rank_limit}元`;
    this.goodsList.dataProvider = new ArrayCollection(g.PropsCtrl.getRewardVoList(reward));
  }

  override vRDestroy(): void {
    super.vRDestroy();
    disposeDataGroup(this.goodsList);
  }
}
