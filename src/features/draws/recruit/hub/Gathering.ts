import type { Group } from '../../../../engine/display/Group.ts';
import { callLater } from '../../../../engine/ticker.ts';
import { g } from '../../../../core/g.ts';
import { EffID } from '../../../../core/global/ComCt.ts';
import { EStateGroup } from '../../../../core/world/StateMgr.ts';
import { EResHttpItemType, EResHttpType } from '../../../../core/lists/NResMgrConst.ts';
import type { RecruitEffect } from '../../../../core/lists/RecruitConst.ts';
import { playThrough } from '../../../../ui/parts/loopEffect.ts';
import { resultEffects, resultLandscape } from '../landscapes.ts';
import { SOUND_GATHERING } from '../sounds.ts';

/** Behind who stands on the altar, around him, and before everything. The second tells when the light has gathered. */
const effects = [EffID.EFF_100006304, EffID.EFF_100006305, EffID.EFF_100006306];
const leading = 1;

/** Light gathers over the altar before heroes come. */
export class Gathering {
  private players?: RecruitEffect[];
  /** How the show goes on, while light gathers. */
  private goOn?: () => void;

  constructor(private readonly places: Group[]) {
    g.SoundMgr.loadSound(SOUND_GATHERING);
  }

  /** They are kept for the next time, and come while the player looks at the page. */
  private load(): RecruitEffect[] {
    return this.players ??= effects.map((id, index) => {
      const player = g.GlobalCtrl.getComAni(id, EResHttpItemType.uiEft);
      player.touchEnabled = player.touchChildren = player.visible = false;
      return this.places[index].addChild(player);
    });
  }

  /** What the result begins with comes meanwhile, too. */
  prepare(): void {
    this.load();
    for (const id of resultEffects) g.GlobalCtrl.preLoadAniRes(id, EResHttpItemType.uiEft);
    g.ResMgr.idleLoadRemoteRes(resultLandscape, EResHttpType.icon, EResHttpItemType.icon);
  }

  play(goOn?: () => void): void {
    this.goOn = goOn;
    g.SoundMgr.playSound(SOUND_GATHERING);
    this.load().forEach((player, index) => {
      player.visible = true;
      playThrough(player, effects[index], index === leading ? () => this.finish() : undefined);
    });
  }

  /** The light has gathered: whoever was drawn is shown. */
  private finish() {
    const { goOn } = this;
    this.stop();
    goOn?.();
  }

  private stop() {
    this.goOn = undefined;
    for (const player of this.players ?? []) player.visible = false;
  }

  /** The player leaves: he sees his heroes wherever he gets to, unless that's out of the game. */
  leave(): void {
    const { goOn } = this;
    this.stop();
    if (goOn) callLater(() => g.StateMgr.isCurState(EStateGroup.main) && goOn());
  }

  destroy(): void {
    for (const player of this.players ?? []) player.destroy();
    this.players = undefined;
  }
}
