import { g } from '../core/g.ts';

/** The in-house edition: it has no channel, and asks for no password. */
export const INSIDE_PF = 'inside';

/** The channel that the game came by. Only the in-house edition is built: it answers itself what a channel's app would. */
export class PlatformMgr {
  /** What kind of app the game runs in ("Android"): none in a browser. */
  readonly channelType: string = '';

  getPlatformName(): string {
    return g.GameConfig.forcePlatform || g.GameConfig.getDynamicValue('platformEx') || '';
  }

  isPlatform(id: string): boolean {
    return this.getPlatformName() === id;
  }

  /** Whether it is somebody else's channel, with a login of its own. */
  isOutside(): boolean {
    return !['', 'none', INSIDE_PF].includes(this.getPlatformName());
  }

  /** What the channel's login has answered: nothing in-house. */
  getPlatformLoginData(): object | undefined {
    return undefined;
  }

  /** Starts the channel's login. */
  login(): void {
    g.ViewMgr.showTips('该渠道暂未开放');
  }

  /** Asks for the height of the screen's notch: a browser has none to tell. */
  adjustHairSize(): void {
    g.Schedule.onceCall(16, () => g.LoadCtrl.finishLoadGameRes(0));
  }
}
