/** The rows of boards and of popups with ranks. */
import type { Component } from '../../../engine/ui/Component.ts';
import type { Group } from '../../../engine/display/Group.ts';
import type { Image } from '../../../engine/display/Image.ts';
import type { Label } from '../../../engine/text/Label.ts';
import { g } from '../../../core/g.ts';
import { makeMyRoleHeadDataVo } from '../../../core/global/ComCt.ts';
import { setReamLevLab } from '../../../core/UiUtil.ts';
import { setVisibleAndLayout } from '../../../core/utils/display.ts';
import { VRdBase } from '../../../core/view/VRdBase.ts';
import type { RankListVo } from '../../../net/schema/contests/rankings.ts';
import { HeadSlot } from '../../../ui/heads/HeadSlot.ts';
import type { CustomImage } from '../../../ui/parts/CustomImage.ts';
import { guildBoards } from './boards.ts';
import { RankType } from './RankConst.ts';
import type { RankListItemVo } from './records.ts';
import { isOfPower, lineOf, textOf } from './words.ts';

// ---- their records

/** The player's own row, before a board has come; where guilds stand by their names, it has his guild's. */
export function ownRow(rankType?: number): RankListItemVo {
  const { name, guild_name, fc } = g.RoleCtrl.getRoleInfo()!;
  return { isMy: true, rankType, name: guildBoards.includes(rankType ?? 0) && guild_name || name, val2: fc, heroHeadData: makeMyRoleHeadDataVo() };
}

export const rowOf = (rankType: number, entry: RankListVo): RankListItemVo => ({
  rankType, rank: entry.rank, name: entry.name, desc: entry.desc, val1: entry.val1.dataNum, val2: entry.val2, realm_lev: entry.realm_lev,
  heroHeadData: entry, rankListVo: entry,
});

// ---- what they share

/** The medals of the first three are named alike; everybody else has a number, or none. */
export function showRank(medal: Image, label: Label, rank: number | undefined, medals: 'sys_icon_pm0' | 'common_rank'): void {
  medal.visible = !!rank && rank <= 3;
  if (medal.visible) medal.source = `${medals}${rank}`;
  label.visible = !medal.visible;
  label.text = rank ? `${rank}` : '未上榜';
}

/** A player with his head. */
abstract class PlayerRow extends VRdBase<RankListItemVo | undefined> {
  declare head: Component;
  declare nameLabel: Label;
  declare realmLabel: Label;
  declare rankLabel: Label;
  private readonly headSlot: HeadSlot;

  constructor(skin: string) {
    super();
    this.skinName = skin;
    this.headSlot = this.hold(new HeadSlot(this.head));
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    this.nameLabel.text = this.data.name ?? '';
    this.headSlot.updateData(this.data.heroHeadData);
    setReamLevLab(this.realmLabel, this.realm);
    this.draw(this.data);
  }

  /** The level of his realm. */
  protected get realm(): number {
    const { isMy, rankListVo, realm_lev = 0 } = this.data!;
    return isMy ? g.VipCtrl.jingJieLev : rankListVo?.realm_lev ?? realm_lev;
  }

  protected abstract draw(row: RankListItemVo): void;
}

// ---- the rows

/** A player on a board below the first three, or the player himself. */
export class RankListItem extends PlayerRow {
  declare bg: CustomImage;
  declare powerGroup: Group;
  declare powerLabel: Label;
  declare descLabel: Label;

  constructor() {
    super('RankListItemSkin');
    // The list takes rows off and puts them on again.
    this.bg.isRemoveAutoDestory = false;
  }

  protected override draw({ isMy, rankType = 0, rank, val1 = 0, desc }: RankListItemVo): void {
    this.bg.source = `resource/assets/ui/rank/phb_bj_y1${isMy ? 2 : 1}.png`;
    this.rankLabel.text = rank ? `${rank}` : '未上榜';
    this.powerGroup.visible = isOfPower(rankType);
    this.powerLabel.text = `${val1}`;
    this.descLabel.text = textOf(rankType, val1, desc);
  }

  override vRDestroy(): void {
    super.vRDestroy();
    this.bg.destroy();
  }
}

/** Somebody who has recharged. */
export class RankRechargeListItem2 extends PlayerRow {
  declare medalImg: Image;
  declare descLabel: Label;
  declare powerLabel: Label;

  constructor() {
    super('RankRechargeListItem2Skin');
  }

  protected override get realm(): number {
    const { rankListVo } = this.data!;
    return rankListVo && g.RoleCtrl.getRoleInfo()?.rid.isEqual(rankListVo.role_id) ? g.VipCtrl.jingJieLev : super.realm;
  }

  protected override draw({ rank, val1 = 0, val2 = 0 }: RankListItemVo): void {
    showRank(this.medalImg, this.rankLabel, rank, 'sys_icon_pm0');
    this.descLabel.text = `充值${val1}元`;
    this.powerLabel.text = `${val2}`;
  }
}

/** A player in a popup that its caller has filled. */
export class RankListPopItem2 extends PlayerRow {
  /** Hidden where the server doesn't tell the realms of others. */
  declare realmGroup: Group;
  declare medalImg: Image;
  declare descLabel: Label;
  declare powerLabel: Label;

  constructor() {
    super('RankListPopItemSkin');
  }

  protected override draw(row: RankListItemVo): void {
    this.currentState = row.isMy ? 'me' : 'nor';
    setVisibleAndLayout(this.realmGroup, row.isMy || (row.rankListVo ?? row).realm_lev !== undefined);
    showRank(this.medalImg, this.rankLabel, row.rank, 'common_rank');
    this.descLabel.text = this.scoreOf(row);
    this.powerLabel.text = `战力：${this.powerOf(row)}`;
  }

  protected scoreOf({ desc = '' }: RankListItemVo): string {
    return desc;
  }

  protected powerOf({ val2 = 0 }: RankListItemVo): number {
    return val2;
  }
}

/** A player in a popup that shows a board. */
export class RankListPopItem extends RankListPopItem2 {
  protected override scoreOf({ rankType = 0, rank, val1 = 0, desc }: RankListItemVo): string {
    if (rankType !== RankType.warlords) return lineOf(rankType, val1, desc);
    return rank || val1 ? `${val1}积分` : '未参与';
  }

  protected override powerOf({ rankType = 0, val1 = 0, val2 = 0 }: RankListItemVo): number {
    return isOfPower(rankType) ? val1 : val2;
  }
}
