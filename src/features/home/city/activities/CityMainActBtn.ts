import type { DisplayObject } from '../../../../engine/display/DisplayObject.ts';
import type { Group } from '../../../../engine/display/Group.ts';
import type { Image } from '../../../../engine/display/Image.ts';
import type { Label } from '../../../../engine/text/Label.ts';
import { Component } from '../../../../engine/ui/Component.ts';
import { g, tell } from '../../../../core/g.ts';
import { destroyAnimations } from '../../../../core/utils/display.ts';
import { convertActivityTime } from '../../../../core/utils/time.ts';
import { loopEffect } from '../../../../ui/parts/loopEffect.ts';
import type { ActivityButton } from './ActivityButtons.ts';

/** Its height, and that with a text below. */
const [noTimeH, hasTimeH] = [88, 122];

/** What stands around the time that is left, where it isn't the time alone. */
const words: Record<string, (left: string) => string> = {
  gldwr: left => `挑战阶段\n${left}`,
  warlords: left => `${left}\n后开启`,
  actBsEnd: () => '结算中',
};

/** An activity's button in the city, with what is left of its time. */
export class CityMainActBtn extends Component {
  declare group: Group;
  declare icon: Image;
  declare red: DisplayObject;
  declare timeGp: Group;
  declare timeTxt: Label;
  declare effectGroup: Group;

  constructor(readonly btnData: ActivityButton) {
    super();
    this.skinName = 'CityMainActBtnSkin';
    if (btnData.icon_name === 'guildWar') this.showScope(!!tell('GldWrCtrl', 'isKf'));
    this.icon.addEventListener('loaded', this.update, this);
    if (btnData.effect) loopEffect(this.effectGroup, btnData.effect);
  }

  override destroy(): void {
    super.destroy();
    destroyAnimations(this.effectGroup);
  }

  /** Shows the state of its badge and its time; called each second too. */
  update(): void {
    const { isRed, timeData } = this.btnData;
    this.red.visible = !!isRed;
    const text = !timeData ? '' : 'desc' in timeData ? timeData.desc : countdown(timeData.time, timeData.timeType);
    this.timeTxt.text = text;
    this.timeGp.visible = !!text;
    this.height = text ? hasTimeH : noTimeH;
    // Its words don't stand there without their picture.
    this.alpha = this.icon.isComing ? 0 : 1;
  }

  /** Where its name ends, or the time below that. */
  get wordsEnd(): number {
    return this.timeGp.visible ? this.timeGp.y + this.timeTxt.textHeight : noTimeH - 8;
  }

  /** The guild war: fought across servers, or on this one. */
  showScope(isAcrossServers: boolean): void {
    this.icon.source = isAcrossServers ? 'zc_icon_kfjtz' : 'zc_icon_jtz';
  }
}

/** Nothing once the end has come. */
function countdown(end: number, kind: string): string {
  const left = Math.ceil(end - g.NetMgr.getTime());
  if (left <= 0) return '';
  const time = convertActivityTime(left);
  return words[kind]?.(time) ?? time;
}
