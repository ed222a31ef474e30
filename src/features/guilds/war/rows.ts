/** Lines of the war's rankings, and what the own lines share with them. */
import type { DisplayObject } from '../../../engine/display/DisplayObject.ts';
import type { Image } from '../../../engine/display/Image.ts';
import type { Label } from '../../../engine/text/Label.ts';
import { g } from '../../../core/g.ts';
import { ERkDt } from '../../../core/lists/GldWrConst.ts';
import { convertNumber } from '../../../core/text/StringUtil.ts';
import { setReamLevLab } from '../../../core/UiUtil.ts';
import { setVisibleAndLayout } from '../../../core/utils/display.ts';
import { VRdBase } from '../../../core/view/VRdBase.ts';
import { showPlace } from '../../../ui/parts/medal.ts';
import type { GldWrRank, GldWrRankRow } from './records.ts';

/**
 * Covers the players' rankings of one city and of all cities; every other type is treated as a
 * guild ranking.
 */
const isOfPlayers = (dtType: number) => dtType === ERkDt.cPsnType1 || dtType === ERkDt.aPsnType3;

/** The colour of a name: players have that of their rank among patrons. */
const styleOf = (dtType: number, vip: number) => isOfPlayers(dtType) ? `newfontStyle${119 + vip}` : 'newfontStyle15';

/** The server's number before a name; nothing where it isn't known. */
export const prefixOf = (server: number): string => server ? `S${server}.` : '';

/**
 * Names the skin state for a tab. The rows use it too, with `Number(isPlayer)` in place of the
 * tab.
 */
export const stateOf = (tab: number): string => tab ? 'personRank' : 'guildRank';

/** The parts of a screen that tell how the player stands himself. */
interface OwnLine {
  nameLabel: Label;
  /** The realm on its plate. */
  realmGroup: DisplayObject;
  realmLabel: Label;
  hurtLabel: Label;
  rankLabel: Label;
  noRankLabel: Label;
}

export function showOwnLine(parts: OwnLine, { dtType, sName, sRank, sHurt, sSerId, sNums }: GldWrRank): void {
  const { nameLabel, realmGroup, realmLabel, hurtLabel, rankLabel, noRankLabel } = parts;
  // For players the number is 119 plus the patron rank: rank 3 gives `newfontStyle122`. For guilds
  // the rank has no effect.
  nameLabel.style = styleOf(dtType, g.RoleCtrl.getRoleInfo()?.vip_lev ?? 0);
  // The count of members follows only in the overall guild ranking, as in `S12.Name(30人)`. The own
  // line of a city ranking goes without it.
  nameLabel.text = prefixOf(sSerId) + sName + (dtType === ERkDt.aGldType2 ? `(${sNums}人)` : '');
  setVisibleAndLayout(realmGroup, isOfPlayers(dtType));
  // The record has no realm for the own line, so the player's current one is used.
  setReamLevLab(realmLabel, g.VipCtrl.jingJieLev);
  hurtLabel.text = convertNumber(sHurt.dataNum, 1);
  // Rank 0 means not ranked: one label gives way to the other, and the number is emptied.
  noRankLabel.visible = !sRank;
  rankLabel.text = sRank ? `${sRank}` : '';
}

export class GldWrRankRndr extends VRdBase<GldWrRankRow | undefined> {
  declare medalImg: Image;
  declare rankLabel: Label;
  declare nameLabel: Label;
  declare realmGroup: DisplayObject;
  declare realmLabel: Label;
  declare hurtLabel: Label;
  /** Only over all cities. */
  declare occupyLabel?: Label;

  /**
   * The skin can be replaced, so a subclass changes the looks and keeps the logic.
   */
  constructor(skin = 'GldWrRankRndrSk') {
    super();
    this.skinName = skin;
  }

  protected override dataChanged(): void {
    // A renderer may be left without data; it then keeps its last content.
    if (!this.data) return;
    const { rank, id, name, hurt, serId, dtType, nums, occupy, vip = 0, realm_lev = 0 } = this.data;
    const isPlayer = isOfPlayers(dtType);
    showPlace(this.medalImg, this.rankLabel, rank);
    this.currentState = stateOf(Number(isPlayer));
    this.hurtLabel.text = convertNumber(hurt.dataNum, 1);
    // Not every skin has this label, so it is checked first. A guild without a number shows 0.
    if (this.occupyLabel) this.occupyLabel.text = isPlayer ? '' : `${occupy ?? 0}`;
    this.nameLabel.style = styleOf(dtType, vip);
    this.nameLabel.text = (serId ? ` ${prefixOf(serId)}` : '') + name + (isPlayer ? '' : `(${nums}人)`);
    // Players show the plate even at realm 0. Guild rows bring no realm, so the default of 0 hides
    // it.
    setVisibleAndLayout(this.realmGroup, isPlayer || realm_lev > 0);
    // In the player's own row the current realm replaces the one in the ranking, which may be
    // older.
    setReamLevLab(this.realmLabel, g.RoleCtrl.getRoleInfo()?.rid.isEqual(id) ? g.VipCtrl.jingJieLev : realm_lev);
  }
}

export class GldWrCityInfoRankRndr extends GldWrRankRndr {
  constructor() {
    super('GldWrCityInfoRankRndrSk');
  }
}
