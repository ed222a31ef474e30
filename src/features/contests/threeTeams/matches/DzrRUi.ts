import type { DisplayObject } from '../../../../engine/display/DisplayObject.ts';
import type { Group } from '../../../../engine/display/Group.ts';
import type { Image } from '../../../../engine/display/Image.ts';
import type { Label } from '../../../../engine/text/Label.ts';
import { ArrayCollection } from '../../../../engine/ui/ArrayCollection.ts';
import type { Button } from '../../../../engine/ui/Button.ts';
import type { List } from '../../../../engine/ui/List.ts';
import { g } from '../../../../core/g.ts';
import { disposeDataGroup, setComponentGray } from '../../../../core/utils/display.ts';
import { SectionToChinese } from '../../../../core/utils/numbers.ts';
import { Popup } from '../../../../core/view/Popup.ts';
import { VRdBase } from '../../../../core/view/VRdBase.ts';
import { HeadSlot } from '../../../../ui/heads/HeadSlot.ts';
import { itemType } from '../../../../ui/heads/NComHeroHeadConst.ts';
import { loopEffect } from '../../../../ui/parts/loopEffect.ts';
import { VictoryBanner } from '../../../../ui/parts/VictoryBanner.ts';
import { type BoutVo, type ResultVo, THREE_TEAMS_RESULT_EVT } from '../DzrConst.ts';
import { TeamHeads } from '../teams/TeamHeads.ts';

/** What lies over a defeat, and its place. */
const gloom = { id: 1000038, x: 360, y: 301 };

/** Up, and down: an arrow and a colour each. */
const [rise, fall] = [['sys_icon_1shang', 'newfontStyle28'], ['sys_icon_2shang', 'newfontStyle24']];

/** How a match went: both with what it has done to their points, the rewards, and its bouts. */
export class DzrRUi extends Popup {
  /** By their sides, 0 who has challenged: "head0", "nameLb0", "scoreLb0", "changeImg0", "changeLb0". */
  declare effGroup: Group;
  /** The word as it stands, with its ornaments. */
  declare stillGroup: Group;
  declare bgImg: Image;
  declare img0: Image;
  declare img2: Image;
  declare img3: Image;
  declare img4: Image;
  declare boutsLb: Label;
  declare rewardList: List;
  declare boutList: List;
  declare backBtn: Button;
  private heads: HeadSlot[] = [];
  private effect?: { destroy(): void };

  constructor() {
    super('DzrRUiSk', g.DzrCtrl);
  }

  private part<Part = Label>(name: string): Part {
    return (this as unknown as Record<string, Part>)[name];
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.heads = [0, 1].map(side => new HeadSlot(this.part<Group>(`head${side}`), true));
    this.button(this.backBtn, () => g.DzrCtrl.cBackBtn());
    this.aDEvtLit(THREE_TEAMS_RESULT_EVT, event => this.showResult(event.getData()), this);
  }

  private showResult(result: ResultVo) {
    const { isWin, aScore, awardLs, itLs } = result;
    this.showSide(0, { name: result.lName, looks: result.lLooks, lev: result.lLev, score: result.lScore, change: result.lChange }, isWin);
    this.showSide(1, { name: result.rName, looks: result.rLooks, lev: result.rLev, score: result.rScore, change: result.rChange }, !isWin);
    this.boutsLb.text = aScore;
    this.rewardList.dataProvider = new ArrayCollection(awardLs);
    this.boutList.dataProvider = new ArrayCollection(itLs);
    this.celebrate(isWin);
  }

  private showSide(side: number, one: { name: string; looks: ResultVo['lLooks']; lev: number; score: number; change: number }, hasWon: boolean) {
    this.heads[side].updateData({ looks: one.looks, lev: one.lev }, false);
    this.part(`nameLb${side}`).text = one.name;
    this.part(`scoreLb${side}`).text = `积分：${one.score}`;
    const [arrow, style] = hasWon ? rise : fall;
    this.part<Image>(`changeImg${side}`).source = arrow;
    Object.assign(this.part(`changeLb${side}`), { text: one.change > 0 ? `+${one.change}` : `${one.change}`, style });
  }

  private celebrate(isWin: boolean) {
    this.effect?.destroy();
    this.bgImg.visible = !isWin;
    setComponentGray(this.img0, isWin);
    this.img2.source = this.img3.source = isWin ? 'zz_pic_sl3' : 'zz_pic_sl5';
    this.img4.source = isWin ? 'zz_pic_sl1' : 'zz_pic_sl4';
    this.effect = isWin ? new VictoryBanner(this.effGroup, this.stillGroup) : Object.assign(loopEffect(this.effGroup, gloom.id), { x: gloom.x, y: gloom.y });
  }

  override onHide(): void {
    g.DzrCtrl.cResuiltUi();
  }

  override onDestroy(): void {
    this.effect?.destroy();
    for (const one of this.heads) one.destroy();
    for (const list of [this.rewardList, this.boutList]) disposeDataGroup(list);
    super.onDestroy();
  }
}

/** A bout: both with their heads, names, teams, and how it went. */
export class DzrRItem extends VRdBase<BoutVo | undefined> {
  declare cp1: Label;
  declare cp2: Group;
  declare cp3: Label;
  declare cp4: Group;
  declare cp5: Label;
  declare cp6: Group;
  declare cp7: Image;
  declare cp8: Image;
  declare cp9: Group;
  /** Who has done what in it. */
  declare cp10: DisplayObject;
  private readonly heads: HeadSlot[];
  private readonly teams: TeamHeads[];

  constructor() {
    super();
    this.skinName = 'DzrRItSk';
    this.heads = [this.cp2, this.cp4].map(head => this.hold(new HeadSlot(head, true)));
    this.teams = [this.cp6, this.cp9].map(team => this.hold(new TeamHeads(team, itemType.dzrHero)));
    this.button(this.cp10, () => this.data && g.FightCtrl.sd14013(this.data.vid));
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    const { num, vid, lName, rName, lLooks, rLooks, lResult, rResult, lHeroLs, rHeroLs } = this.data;
    this.cp1.text = `第${SectionToChinese(num)}场`;
    [lLooks, rLooks].forEach((looks, side) => this.heads[side].updateData({ looks }, false));
    [lHeroLs, rHeroLs].forEach((heroes, side) => this.teams[side].show(heroes));
    this.cp3.text = lName;
    this.cp5.text = rName;
    [this.cp7, this.cp8].forEach((mark, side) => mark.source = [lResult, rResult][side] ? 'lt_icon_1sheng' : 'lt_icon_2bai');
    this.cp10.visible = vid.dataNum > 0;
  }
}
