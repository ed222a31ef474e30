import type { Group } from '../../../../engine/display/Group.ts';
import type { Image } from '../../../../engine/display/Image.ts';
import type { Label } from '../../../../engine/text/Label.ts';
import { g } from '../../../../core/g.ts';
import { addTapLit, remEvtLit } from '../../../../core/utils/listeners.ts';
import type { AnimationNode } from '../../../../res/AnimationNode.ts';
import type { BonesAni } from '../../../../res/BonesAni.ts';
import { loopEffect } from '../../../../ui/parts/loopEffect.ts';
import { EAwardStatus } from '../../arena/ArenaConst.ts';
import type { BoxVo } from '../DzrConst.ts';

/** By their order: a box closed, open, and as it shines while it waits to be opened. */
const looks = [['sys_icon_qdbx1', 'sys_icon_qdbx2', 1000007], ['sys_icon_qdbx3', 'sys_icon_qdbx4', 1000008], ['sys_icon_qdbx5', 'sys_icon_qdbx6', 1000009]] as const;

/** A box that a day's challenges open, over a part of the hall. */
export class DzrBoxItem {
  private box?: BoxVo;
  private shine?: AnimationNode | BonesAni;
  private readonly group: Group;

  constructor(view: Group, private readonly index: number) {
    this.group = view.getChildByName('itemGroup') as Group;
    addTapLit(this.group, this.tap, this);
  }

  setDt(box: BoxVo): void {
    this.box = box;
    const [closed, open, effect] = looks[this.index];
    const isReady = box.status === EAwardStatus.canGain;
    const image = this.group.getChildByName('img') as Image;
    (this.group.getChildByName('txt') as Label).text = `${box.num}次`;
    image.source = box.status === EAwardStatus.have ? open : closed;
    image.visible = !isReady;
    if (!isReady) this.endShine();
    else this.shine ??= Object.assign(loopEffect(this.group.getChildByName('eff') as Group, effect), { x: 39, y: 61 });
  }

  /** One that is ready opens; another one tells what is in it. */
  private tap() {
    if (this.box?.status === EAwardStatus.canGain) g.DzrCtrl.sd31806(this.box.num);
    else if (this.box) g.DzrCtrl.lookBox(this.box.num);
  }

  private endShine() {
    this.shine?.destroy();
    this.shine = undefined;
  }

  destroy(): void {
    remEvtLit(this.group);
    this.endShine();
  }
}
