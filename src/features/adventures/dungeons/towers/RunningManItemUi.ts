import type { DisplayObject } from '../../../../engine/display/DisplayObject.ts';
import type { Group } from '../../../../engine/display/Group.ts';
import type { Image } from '../../../../engine/display/Image.ts';
import type { Label } from '../../../../engine/text/Label.ts';
import { ArrayCollection } from '../../../../engine/ui/ArrayCollection.ts';
import type { Button } from '../../../../engine/ui/Button.ts';
import type { List } from '../../../../engine/ui/List.ts';
import { g } from '../../../../core/g.ts';
import { getRealmIconUrl } from '../../../../core/lists/HeroConst.ts';
import { disposeDataGroup, setComponentGray, setVisibleAndLayout } from '../../../../core/utils/display.ts';
import { ViewConst } from '../../../../core/view/ViewConst.ts';
import { VRdBase } from '../../../../core/view/VRdBase.ts';
import { BonesAni } from '../../../../res/BonesAni.ts';
import type { SmallIcon } from '../../../../ui/item/SmallIcon.ts';
import type { KnownDungeon } from '../DailyDungeonModel.ts';
import type { ListedDungeon } from '../states.ts';
import { purchasesLeft, sweepsLeft } from './sweeps.ts';
import { TOWER_RECORD_WANTED_EVT } from './TowerConst.ts';

/** A floor, and how long its guard waits before he comes, in ms. */
export type Floor = ListedDungeon & { delay: number };

/** Where the guard stands, and how large he is. */
const guard = { x: 110, y: 208, scale: .8 };

/** A floor of a tower, and who guards it. */
export class RunningManItemUi extends VRdBase<Floor> {
  declare modelGroup: Group;
  declare layerLab: Label;
  declare campImg: Image;
  declare nameLab: Label;
  declare fightGroup: DisplayObject;
  declare numBmLab: Label;
  declare challengeBtn: Button;
  declare sweepGroup: Group;
  declare goldIcon: SmallIcon;
  declare sweepLab: Label;
  /** What the first clear brings. */
  declare shoutongGroup: DisplayObject;
  declare firstList: List;
  declare playBtn: DisplayObject;
  private figure?: BonesAni;
  private shownHero = 0;
  private coming = 0;

  constructor() {
    super();
    this.skinName = 'RunningManItemSkin';
    for (const part of [this.challengeBtn, this.modelGroup, this.sweepGroup]) this.button(part, this.choose);
    this.button(this.playBtn, () =>
      g.DailyDungeonCtrl.showViewThen(ViewConst.runningManChallengeVideoUi, () => g.DailyDungeonCtrl.sendEvent(TOWER_RECORD_WANTED_EVT, this.data)));
  }

  private get row(): KnownDungeon {
    return this.data.dungeon_baseVo as KnownDungeon;
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    const { pass, fc, unit_id } = this.row;
    const hero = g.RoleCtrl.getCurlModel().getUnitConfig(unit_id)?.hero_base_id ?? 0;
    const known = g.HeroCtrl.getHeroBaseByBaseId(hero);
    this.layerLab.text = `第${pass}层`;
    this.nameLab.text = known?.name ?? '';
    this.campImg.source = getRealmIconUrl(known?.realm ?? 0);
    this.numBmLab.text = `战力: ${fc}`;
    this.showGuard(hero);
    this.showWays();
  }

  // ---- who guards it

  private showGuard(hero: number) {
    if (hero === this.shownHero) return;
    this.shownHero = hero;
    g.Schedule.removeTimesCall(this.coming);
    const { delay } = this.data;
    this.data.delay = 0;
    this.coming = delay ? g.Schedule.onceCall(delay, () => this.letCome(hero)) : 0;
    if (!delay) this.letCome(hero);
  }

  private letCome(hero: number) {
    const { x, y, scale } = guard;
    this.figure ??= this.modelGroup.addChild(Object.assign(new BonesAni(), { x, y }));
    // He looks down at who comes up.
    g.GlobalCtrl.getHBonesAni(this.figure, hero, 5, 0, 0, figure => figure.scaleX = -Math.abs(figure.scaleX), scale);
  }

  // ---- what can be done there

  private showWays() {
    const { DailyDungeonCtrl } = g;
    const { id, type, next_id, first_award } = this.row;
    const { is_pass, cost_money } = this.data;
    const next = DailyDungeonCtrl.gCurDgnId(type);
    const state = DailyDungeonCtrl.getDungeonData(type)!;
    const sweeps = sweepsLeft(state);
    const isSwept = is_pass && next_id === next && sweeps + purchasesLeft(state) > 0;
    const isNext = !is_pass && id === next;
    this.challengeBtn.visible = isNext;
    this.sweepGroup.visible = isSwept;
    this.fightGroup.visible = !isSwept && !isNext;
    setComponentGray(this.modelGroup, !is_pass || isSwept);
    setVisibleAndLayout(this.goldIcon, !sweeps);
    this.sweepLab.text = sweeps ? '可扫荡' : `${cost_money} 扫荡`;
    this.shoutongGroup.visible = isNext && first_award.length > 0;
    if (isNext) this.firstList.dataProvider = new ArrayCollection(first_award.map(reward => ({ reward, isFirst: false })));
  }

  private choose() {
    const { id, type } = this.row;
    const { DailyDungeonCtrl } = g;
    if (id <= (DailyDungeonCtrl.gCurDgnId(type) || DailyDungeonCtrl.gLastDgnId(type))) DailyDungeonCtrl.clickFight(this.data);
  }

  override vRDestroy(): void {
    g.Schedule.removeTimesCall(this.coming);
    this.figure?.destroy();
    disposeDataGroup(this.firstList);
    super.vRDestroy();
  }
}
