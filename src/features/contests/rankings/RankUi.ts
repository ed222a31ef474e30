import type { Component } from '../../../engine/ui/Component.ts';
import { ColorMatrixFilter } from '../../../engine/display/filters.ts';
import type { Group } from '../../../engine/display/Group.ts';
import type { Image } from '../../../engine/display/Image.ts';
import type { Label } from '../../../engine/text/Label.ts';
import { ArrayCollection } from '../../../engine/ui/ArrayCollection.ts';
import type { List } from '../../../engine/ui/List.ts';
import { g } from '../../../core/g.ts';
import { disposeDataGroup, setComponentGray } from '../../../core/utils/display.ts';
import { TabViewBase } from '../../../core/view/TabViewBase.ts';
import { VRdBase } from '../../../core/view/VRdBase.ts';
import type { RankListVo } from '../../../net/schema/contests/rankings.ts';
import { HeadSlot } from '../../../ui/heads/HeadSlot.ts';
import { rankTypeArrDic, RankUiIndex } from './boards.ts';
import { RANKING_BOARD_EVT, RANKING_BOARDS_WORSHIPPED_EVT, RANKING_REWARDS_TAKEN_EVT, RankType } from './RankConst.ts';
import { Statue } from './Statue.ts';
import { getRankTypeStr, lineOf } from './words.ts';

/** A board, and who leads it. */
interface RankUiItemVo extends Plot {
  rankType: number;
  first_data?: RankListVo;
  /** Its leader, or a reward, waits for the player. */
  needMoBai: boolean;
  needReward: boolean;
}

/** Where a shrine stands. */
interface Plot {
  x: number;
  y: number;
  isGreat: boolean;
}

/** Below the hall's name: the first shrine is the great one, and the others follow in pairs. */
function plotOf(index: number, count: number): Plot {
  const isGreat = !index;
  const isAlone = index === count - 1 && index % 2 === 1;
  return { isGreat, x: isGreat ? 0 : isAlone ? 174 : index % 2 ? 0 : 349, y: isGreat ? 56 : 604 + Math.floor((index - 1) / 2) * 438 };
}

const rowOf = (rankType: number): Omit<RankUiItemVo, keyof Plot> => ({
  rankType, first_data: g.RankCtrl.m_curModel.getRankDataByType(rankType)?.list[0],
  needMoBai: g.RankCtrl.getOneRankMoBaiRed(rankType), needReward: g.RankCtrl.getOneRankRewardRed(rankType),
});

const openBoards = (tab: number) => rankTypeArrDic[tab].filter(type => g.RankCtrl.isOpen(type));

const tabs = [
  { idx: RankUiIndex.shi_li, label: '实力榜单', resName: 'phb_tab_slbd' }, { idx: RankUiIndex.mao_xian, label: '冒险榜单', resName: 'phb_tab_mxbd' },
];

/** A figure of metal: how much of its light is red, green and blue. */
const castIn = (...colour: [red: number, green: number, blue: number]) =>
  new ColorMatrixFilter([...colour.flatMap(share => [.34 * share, .56 * share, .2 * share, 0, .07 * share]), 0, 0, 0, 1, 0]);

/** The leader of the first board lives; those of the others are cast, each in a pose of his own. */
const statues = { silver: { pose: 42, filters: [castIn(.92, 1.03, 1.1)] }, bronze: { pose: 28, filters: [castIn(1.2, .84, .56)] } };

/** The hall of the best: a shrine for the leader of each board. */
export class RankUi extends TabViewBase {
  declare boardList: List;
  private readonly rows = new ArrayCollection<RankUiItemVo>();

  constructor() {
    super();
    this.isMainUp = true;
    this.vCtrl = g.RankCtrl;
  }

  override getSkinName(): string {
    return 'RankUiSkin';
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.boardList.itemRendererSkinName = ({ isGreat }: Plot) => isGreat ? 'RankGreatItemSkin' : 'RankUiItemSkin';
    this.boardList.dataProvider = this.rows;
    for (const event of [RANKING_BOARD_EVT, RANKING_BOARDS_WORSHIPPED_EVT, RANKING_REWARDS_TAKEN_EVT]) this.aDEvtLit(event, this.refresh, this);
    this.initTabList(tabs.map(tab => ({ ...tab, checkOpenFun: () => openBoards(tab.idx).length > 0 })));
    this.setSelectIdx(RankUiIndex.shi_li);
    this.showBadges();
  }

  override onTabChanged(): void {
    const boards = openBoards(this.getSelectIdx());
    this.rows.source = boards.map((type, index) => ({ ...rowOf(type), ...plotOf(index, boards.length) }));
    for (const type of boards) g.RankCtrl.send15001(type, 1, 1);
  }

  private refresh() {
    this.showBadges();
    for (const row of this.rows.source) this.rows.itemUpdated(Object.assign(row, rowOf(row.rankType)));
  }

  private showBadges() {
    for (const { idx } of tabs) this.setRed(idx, g.RankCtrl.getOneRankUiIndexRed(idx));
  }

  override onDestroy(): void {
    disposeDataGroup(this.boardList);
    super.onDestroy();
  }
}

/** A shrine: the leader's statue, and what is written of him. */
export class RankUiItem extends VRdBase<RankUiItemVo> {
  declare titleLabel: Label;
  declare nameLabel: Label;
  declare valueLabel: Label;
  declare place: Group;
  declare head: Component;
  declare nobodyImg: Image;
  declare worshipBtn: Group;
  declare worshipRed: Image;
  declare rewardRed: Image;
  private readonly statue = this.hold(new Statue());
  private headSlot!: HeadSlot;

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.place.addChild(this.statue);
    // A tap on it opens the board, like everywhere on the row.
    this.headSlot = this.hold(new HeadSlot(this.head, true));
    this.aRdTapLit(this, () => g.RankCtrl.showRankListUi(this.data.rankType));
    this.vSRegRdClkEft(this.worshipBtn, undefined, undefined, true);
    this.aRdTapLit(this.worshipBtn, event => {
      event.stopPropagation();
      this.worship();
    });
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    const { rankType, first_data: first, needMoBai, needReward, x, y, isGreat } = this.data;
    Object.assign(this, { x, y });
    const metal = x ? 'bronze' : 'silver';
    const { pose, filters } = isGreat ? { pose: 0, filters: [] } : statues[metal];
    this.place.filters = filters;
    if (!isGreat) this.currentState = metal;
    this.titleLabel.text = getRankTypeStr(rankType);
    this.nameLabel.text = (rankType === RankType.guild ? first?.desc : first?.name) ?? '虚位以待';
    this.valueLabel.text = first ? lineOf(rankType, first.val1.dataNum, first.desc) : '';
    this.statue.show(first?.looks, pose);
    this.nobodyImg.visible = !first;
    this.headSlot.updateData(first);
    setComponentGray(this.worshipBtn, needMoBai);
    this.worshipRed.visible = needMoBai;
    this.rewardRed.visible = needReward;
  }

  private worship() {
    const { rankType, needMoBai } = this.data;
    const model = g.RankCtrl.m_curModel;
    if (needMoBai) g.RankCtrl.send15006(rankType);
    else if (model.worship_dic[rankType]) g.ViewMgr.showTips('今日已膜拜');
    else if (model.getIsMaxWorship()) g.ViewMgr.showTips('今日膜拜次数已用完');
  }
}
