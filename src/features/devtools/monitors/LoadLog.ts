import { g } from '../../../core/g.ts';

const legend = [
  '通道类型:1-地图,2-龙骨,3-特效,4-图标',
  '资源类型:1-小地图,2-地图块,3-序列帧,4-龙骨,5-ui特效,6-地图特效,7-挂机战斗特效,8-回合战斗特效,9-图标,10-声音',
];

/** What was loaded, by which line: nothing is written down yet, but for who hunts a fault. */
export class LoadLog {
  static readonly log: string[] = [];

  /** Copies it, with what its numbers mean. */
  static getLog(): string {
    const text = [...legend, ...LoadLog.log].join('\n');
    g.PlatformMgr.copyText(text);
    return text;
  }
}
