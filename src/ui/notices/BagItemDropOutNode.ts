import type { Group } from '../../engine/display/Group.ts';
import type { Image } from '../../engine/display/Image.ts';
import { growFromMiddle } from '../../engine/display/press.ts';
import type { Label } from '../../engine/text/Label.ts';
import { Component } from '../../engine/ui/Component.ts';
import { g } from '../../core/g.ts';
import { ICON_PATH_NAME, NOTICE_TYPE } from '../../core/lists/BackpackConst.ts';
import { getDropOutItemLbStyle } from '../item/PropsConst.ts';
import type { ItemRow } from '../item/PropsCtrl.ts';
import { HeldIcon } from '../parts/HeldIcon.ts';

/** An item that the player has gained, or lost. */
export interface ItemDrop {
  base_id: number;
  /** Below 0: so many are gone. */
  count: number;
  propsVo: ItemRow;
  /** The type of its notice, if that matters: gold tells what the VIP rank has added. */
  type?: number;
}

/** An item that floats up: its icon, its name and how many. */
export class BagItemDropOutNode extends Component {
  /** All of it: it comes in by this, while the node itself rises. */
  declare tweenGroup: Group;
  declare itemName: Label;
  declare lblInfo: Label;
  declare imgIcon: Image;
  declare imgBg: Image;
  /** In the light of the quality. */
  declare ribbon: Image;
  private readonly icon: HeldIcon;

  constructor({ count, propsVo: { name, color, icon }, type }: ItemDrop) {
    super();
    this.skinName = 'bagItemDropOutSkin';
    this.itemName.text = name;
    if (color) this.itemName.style = getDropOutItemLbStyle(color);
    this.lblInfo.text = `${count > 0 ? 'x' : ''}${count}${type === NOTICE_TYPE.gold ? privilege() : ''}`;
    this.imgBg.source = `sys_icon_djbg${color}`;
    this.ribbon.source = `drop_ribbon${color}`;
    this.icon = new HeldIcon(this.imgIcon);
    this.icon.load(`${ICON_PATH_NAME[1]}/${icon}.png`);
  }

  /** As it stands before it comes in. */
  init(): void {
    growFromMiddle(this.tweenGroup);
    Object.assign(this.tweenGroup, { scaleX: 2, scaleY: 2, alpha: 0.4 });
  }

  onDestroy(): void {
    this.icon.release();
  }
}

/** What the player's VIP rank has added. */
function privilege(): string {
  const rank = g.RoleCtrl.getRoleInfo()?.vip_lev ?? 0;
  const value = g.VipCtrl.getTqCfg(rank, 'goldpointing_pro')?.value ?? 0;
  return value > 0 ? `(${g.VipCtrl.getCurlModel().getTQNameByVipLv(rank)}加成${value / 100}%)` : '';
}
