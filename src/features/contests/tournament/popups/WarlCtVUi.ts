import type { DisplayObject } from '../../../../engine/display/DisplayObject.ts';
import type { Group } from '../../../../engine/display/Group.ts';
import type { Image } from '../../../../engine/display/Image.ts';
import type { Label } from '../../../../engine/text/Label.ts';
import { g } from '../../../../core/g.ts';
import { compareUp } from '../../../../core/utils/sorting.ts';
import { setVisibleAndLayout } from '../../../../core/utils/display.ts';
import { Popup } from '../../../../core/view/Popup.ts';
import { ComHeroHeadSlot } from '../../../../ui/heads/ComHeroHeadSlot.ts';
import { type BracketEntry, fullName, type History } from '../records.ts';
import type { TournamentCtrl } from '../TournamentCtrl.ts';
import { TOURNAMENT_MATCH_BOUTS_EVT, TOURNAMENT_PAIR_EVT } from '../WarlordsConst.ts';

type Bout = History['his_list'][number];

const places = [1, 2, 3, 4, 5, 6];

/** The bouts of a match, to be watched again. */
export class WarlCtVUi extends Popup {
  declare leftName: Label;
  declare rightName: Label;
  declare scoreLabel: Label;
  declare bout0: Group;
  declare bout1: Group;
  declare bout2: Group;
  private heads: ComHeroHeadSlot[] = [];
  /** The two, as the bracket has them. */
  private pair: BracketEntry[] = [];

  constructor(private readonly ctrl: TournamentCtrl = g.WarlordsCtrl) {
    super('WarlCtVSk', ctrl, 'panel');
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.aDEvtLit(TOURNAMENT_PAIR_EVT, event => this.pair = event.getData(), this);
    this.aDEvtLit(TOURNAMENT_MATCH_BOUTS_EVT, event => this.show(event.getData()), this);
  }

  private show({ his_list }: History) {
    const bouts = his_list.toSorted(compareUp('loop'));
    const [first, second] = this.pair;
    this.leftName.text = fullName(first);
    this.rightName.text = fullName(second);
    this.scoreLabel.text = `${first.win} : ${second.win}`;
    for (const [index, view] of [this.bout0, this.bout1, this.bout2].entries()) {
      const bout = bouts[index];
      setVisibleAndLayout(view, !!bout);
      if (bout) this.showBout(view, bout);
    }
  }

  /** The sides stand as above, whoever attacked. */
  private showBout(view: Group, { record_id, role_list }: Bout) {
    const part = <Part extends DisplayObject>(name: string) => view.getChildByName(name) as Part;
    const sides = role_list.toSorted(one => one.role_id.isEqual(this.pair[0].id) ? -1 : 1);
    for (const [index, { fc, result, hero_list, pos_list }] of sides.entries()) {
      const side = index ? 'right' : 'left';
      part<Label>(`${side}Power`).text = `战斗力：${fc}`;
      part<Image>(`${side}Verdict`).source = result === 1 ? 'lt_icon_1sheng' : 'lt_icon_2bai';
      for (const place of places) {
        const hero = hero_list.find(({ id }) => pos_list.some(one => one.id === id && one.pos === place));
        const head = new ComHeroHeadSlot(part(`${side}${place}`));
        this.heads.push(head);
        head.updateData(hero && g.HeroCtrl.get20001Data(hero, false));
      }
    }
    this.button(part('watchBtn'), () => this.ctrl.watch(record_id));
  }

  override onDestroy(): void {
    for (const head of this.heads) head.destroy();
    super.onDestroy();
  }
}

/** The same between servers. */
export class WarlCtVUi_c extends WarlCtVUi {
  constructor() {
    super(g.WarlordsKfCtrl);
  }
}
