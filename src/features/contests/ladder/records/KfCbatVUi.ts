import type { DisplayObject } from '../../../../engine/display/DisplayObject.ts';
import type { Group } from '../../../../engine/display/Group.ts';
import type { Image } from '../../../../engine/display/Image.ts';
import type { Label } from '../../../../engine/text/Label.ts';
import { ArrayCollection } from '../../../../engine/ui/ArrayCollection.ts';
import type { List } from '../../../../engine/ui/List.ts';
import { g } from '../../../../core/g.ts';
import { ERoundFightType } from '../../../../core/lists/FightConst.ts';
import { disposeDataGroup } from '../../../../core/utils/display.ts';
import { numberToChinese } from '../../../../core/utils/numbers.ts';
import { dateOf } from '../../../../core/utils/time.ts';
import { Popup } from '../../../../core/view/Popup.ts';
import { VRdBase } from '../../../../core/view/VRdBase.ts';
import { ComHeroHeadSlot } from '../../../../ui/heads/ComHeroHeadSlot.ts';
import { type KfLolBoutVo, LADDER_MATCH_BOUTS_EVT } from '../KfLolConst.ts';

/** The bouts of a match, which can be watched again. */
export class KfCbatVUi extends Popup {
  /** Both names, and how many bouts each has won. */
  declare cp0: Label;
  declare cp1: Label;
  declare cp3: Label;
  declare cp5: List;

  constructor() {
    super('KfCbVUiSk', g.KfLolCtrl, 'panel');
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.aDEvtLit(LADDER_MATCH_BOUTS_EVT, event => {
      const { name1, name2, scoreLab, itemList } = event.getData();
      this.cp0.text = name1;
      this.cp1.text = name2;
      this.cp3.text = scoreLab;
      this.cp5.dataProvider = new ArrayCollection(itemList);
    }, this);
  }

  override onDestroy(): void {
    disposeDataGroup(this.cp5);
    super.onDestroy();
  }
}

/** What a row tells of each of the two: their team, how it went, its power, and their names. */
type Side = [team: Group, result: Image, power: Label, name: Label];

/** A bout, with both teams. */
export class KfCbatVIRdr extends VRdBase<KfLolBoutVo | undefined> {
  /** When it was, and which bout; plays it, if there was anything to see. */
  declare cp0: Label;
  declare cp1: Label;
  declare cp2: DisplayObject;
  /** By their order in `Side`: the player's begin at 10, the other's at 20. */
  private readonly sides: Side[];
  private readonly heads: ComHeroHeadSlot[][];

  constructor() {
    super();
    this.skinName = 'KfCbVIRdrSk';
    this.sides = [10, 20].map(first => [0, 1, 2, 3].map(part => this.getChildByName(`cp${first + part}`)) as unknown as Side);
    this.heads = this.sides.map(([team]) => [1, 2, 3, 4, 5, 6].map(place => this.hold(new ComHeroHeadSlot(team.getChildByName(`item${place}`) as Group))));
    this.button(this.cp2, () => this.data && g.FightCtrl.send14047(this.data.videoId, ERoundFightType.kflolVd));
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    const { time, boutNum, videoId, sides } = this.data;
    this.cp2.visible = videoId.dataNum > 0;
    this.cp0.text = dateOf(time);
    this.cp1.text = `第${numberToChinese(boutNum)}回合`;
    sides.forEach(({ name, teamNum, power, isWon, heroList }, index) => {
      const [, result, powerLabel, nameLabel] = this.sides[index];
      nameLabel.text = `${name}队伍${teamNum}`;
      powerLabel.text = power ? `战力：${power}` : '';
      result.source = isWon ? 'kf_artf_s' : 'kf_artf_b';
      this.heads[index].forEach((head, place) => head.updateData(heroList[place]));
    });
  }
}
