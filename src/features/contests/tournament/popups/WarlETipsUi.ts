import type { DisplayObject } from '../../../../engine/display/DisplayObject.ts';
import type { Group } from '../../../../engine/display/Group.ts';
import type { Label } from '../../../../engine/text/Label.ts';
import { removeTweens, tween } from '../../../../engine/tween.ts';
import { EffID } from '../../../../core/global/ComCt.ts';
import { g } from '../../../../core/g.ts';
import { SOUND_GAINSOUND1 } from '../../../../core/lists/LoadConst.ts';
import { dateOf } from '../../../../core/utils/time.ts';
import { Popup } from '../../../../core/view/Popup.ts';
import { HeadSlot } from '../../../../ui/heads/HeadSlot.ts';
import { loopEffect } from '../../../../ui/parts/loopEffect.ts';
import { lastStart } from '../evenings.ts';
import { fullName } from '../records.ts';
import type { TournamentCtrl } from '../TournamentCtrl.ts';

/** In ms: how long the scroll unrolls. */
const unrolling = 200;

/** The contest is over: its best four. */
export class WarlETipsUi extends Popup {
  declare scroll: Group;
  declare effGroup: Group;
  declare nameLabel: Label;
  declare timeLabel: Label;
  declare champion1: Group;
  declare champion2: Group;
  declare champion3: Group;
  declare champion4: Group;
  private heads: HeadSlot[] = [];
  private glory?: { destroy(): void };

  constructor(private readonly ctrl: TournamentCtrl = g.WarlordsCtrl) {
    super('WarlETipsSk', ctrl);
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.addVTapLit(this.scroll, this.onHide);
    this.nameLabel.text = this.ctrl.edition.name;
    const start = lastStart(this.ctrl.edition.kind, g.NetMgr.getTime());
    this.timeLabel.text = `比赛时间：${dateOf(start)} 21:00:00`;
    for (const champion of this.ctrl.m_curModel.champions?.top_list ?? []) this.showChampion(champion);
    tween(this.scroll).set({ scaleY: 0 }).to({ scaleY: 1 }, unrolling).call(() => {
      this.glory = loopEffect(this.effGroup, EffID.EFF_1000085);
      g.SoundMgr.playSound(SOUND_GAINSOUND1);
    });
  }

  private showChampion(one: NonNullable<TournamentCtrl['m_curModel']['champions']>['top_list'][number]) {
    const view = this[`champion${one.pos as 1 | 2 | 3 | 4}`];
    const part = <Part extends DisplayObject>(name: string) => view.getChildByName(name) as Part;
    part<Label>('name').text = fullName(one);
    part<Label>('power').text = `战力：${one.fc}`;
    const head = new HeadSlot(part('head'));
    head.updateData(one);
    this.heads.push(head);
  }

  override onShow(): void {
    super.onShow();
    this.ctrl.askLastResult();
  }

  override onDestroy(): void {
    removeTweens(this.scroll);
    this.glory?.destroy();
    for (const head of this.heads) head.destroy();
    super.onDestroy();
  }
}

/** The same between servers. */
export class WarlETipsUi_c extends WarlETipsUi {
  constructor() {
    super(g.WarlordsKfCtrl);
  }
}
