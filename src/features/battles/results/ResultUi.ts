import type { Group } from '../../../engine/display/Group.ts';
import type { Label } from '../../../engine/text/Label.ts';
import { g } from '../../../core/g.ts';
import { ERoundFightType } from '../../../core/lists/FightConst.ts';
import { SOUND_FAIL } from '../../../core/lists/LoadConst.ts';
import { funcGroup } from '../../../core/lists/MainConst.ts';
import { ViewUiBase } from '../../../core/view/ViewUiBase.ts';
import type { SuccessInfo } from '../fight/ends/successInfo.ts';
import { EResHttpItemType } from '../../../core/lists/NResMgrConst.ts';
import { WrapMode } from '../../../core/lists/WrapMode.ts';
import { AnimationNode } from '../../../res/AnimationNode.ts';
import { playAction } from '../../../ui/parts/loopEffect.ts';
import { BestHero } from './BestHero.ts';

/** What the screens after a battle share: the word that tells how it went, the best hero, statistics, and watching it again. */
export abstract class ResultUi extends ViewUiBase {
  declare effGroup: Group;
  declare wanFaLb: Label;
  declare nameLb: Label;
  declare heroModelCon: Group;
  declare countBtn: Group;
  declare replayBtn: Group;
  private hero?: BestHero;

  constructor(private readonly sound: string) {
    super();
    g.SoundMgr.playSound(sound);
    this.aSkCplLit();
    this.vCtrl = g.FightCtrl;
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.hero = new BestHero(this.heroModelCon, this.nameLb, this.sound === SOUND_FAIL);
    this.button(this.countBtn, () => g.FightCtrl.showFightCountUi());
    this.button(this.replayBtn, this.replay);
  }

  /** The kind of battle that it is about, as told by whoever opened it. */
  get m_fightType(): number {
    return this.exData ?? ERoundFightType.none;
  }

  /** The word comes with a show, and then goes on with a quieter one, if it has one. */
  protected showTitle(comes: number, stays: number): void {
    const title = this.effGroup.addChild(g.GlobalCtrl.getComAni(comes, EResHttpItemType.uiEft));
    if (title instanceof AnimationNode) return title.playAni(-1);
    title.bonesCompleteCb = () => playAction(title, stays, WrapMode.LOOP);
    playAction(title, comes, WrapMode.ONCE);
  }

  protected showHero({ bestHero }: SuccessInfo): void {
    if (bestHero) this.hero!.show(bestHero);
  }

  protected close(): void {
    g.ViewMgr.closeView(this.m_viewName);
  }

  protected replay(): void {
    g.FightCtrl.replayCurRoundFight();
    g.MainCtrl.selectMainFunc(funcGroup.fight);
  }

  override onDestroy(): void {
    super.onDestroy();
    this.hero?.destroy();
  }
}

/** Whom the player has fought. */
export const opponentOf = ({ role_list }: SuccessInfo): string => role_list?.[1]?.name ?? '';
