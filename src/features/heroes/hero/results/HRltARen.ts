import type { DisplayObject } from '../../../../engine/display/DisplayObject.ts';
import type { Group } from '../../../../engine/display/Group.ts';
import { Ease } from '../../../../engine/ease.ts';
import type { Label } from '../../../../engine/text/Label.ts';
import { removeTweens, tween } from '../../../../engine/tween.ts';
import { c_hero_deng_ji_shang_xian, c_hero_star, GETATTRNAME } from '../../../../core/role/AttrNameConst.ts';
import { VRdBase } from '../../../../core/view/VRdBase.ts';
import type { HeroAttrResultRowVo } from '../records.ts';
import { resultKeys } from './results.ts';

const names: Record<number, string> = {
  [c_hero_deng_ji_shang_xian]: '等级上限', [c_hero_star]: '星级', [resultKeys.power]: '战力', [resultKeys.cap]: '等级上限',
};

/** Where a row waits, and in ms how soon the next one follows, and how long it slides. */
const [outside, next, slide] = [900, 60, 300];

/** A value before and after: it slides in when it's its turn. */
export class HRltARen extends VRdBase<HeroAttrResultRowVo | undefined> {
  declare cp0: Group;
  /** The arrow between the values, and room for an effect. */
  declare cp2: DisplayObject;
  declare cp3: Group;
  declare nameLb: Label;
  declare oldValLb: Label;
  declare nextValLb: Label;

  constructor() {
    super();
    this.skinName = 'HRltARenSk';
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    const { key, last_value, cur_value } = this.data;
    const isHead = key === c_hero_deng_ji_shang_xian || key === c_hero_star;
    this.nameLb.text = names[key] ?? GETATTRNAME(key);
    this.oldValLb.text = `${last_value}`;
    this.nextValLb.text = `${cur_value}`;
    for (const label of [this.nameLb, this.oldValLb, this.nextValLb]) label.size = isHead ? 26 : 22;
    this.height = isHead ? 50 : 36;
    removeTweens(this.cp0);
    this.cp0.x = outside;
    tween(this.cp0).wait(next * this.itemIndex).to({ x: 0 }, slide, Ease.quintIn);
  }

  override vRDestroy(): void {
    removeTweens(this.cp0);
    this.cp3.removeChildren();
    super.vRDestroy();
  }
}
