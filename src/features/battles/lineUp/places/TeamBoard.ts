import type { DisplayObject } from '../../../../engine/display/DisplayObject.ts';
import type { Group } from '../../../../engine/display/Group.ts';
import { Ease } from '../../../../engine/ease.ts';
import type { Label } from '../../../../engine/text/Label.ts';
import type { TouchEvent } from '../../../../engine/touch.ts';
import { removeTweens, tween } from '../../../../engine/tween.ts';
import { ArrayCollection } from '../../../../engine/ui/ArrayCollection.ts';
import type { List } from '../../../../engine/ui/List.ts';
import { g } from '../../../../core/g.ts';
import { setZfIcon } from '../../../../core/global/ComCt.ts';
import { disposeDataGroup } from '../../../../core/utils/display.ts';
import type { ItemRecord } from '../../../../ui/item/ItemRecord.ts';
import type { CustomImage } from '../../../../ui/parts/CustomImage.ts';
import { CommonItemRen } from '../../../../ui/item/rows.ts';
import { MovablePlaces } from './MovablePlaces.ts';
import type { Team } from '../Team.ts';

/** Those that are deployed, as items. */
function spiritAnimals(): ItemRecord[] {
  const { SpiritAnimalCtrl } = g;
  return SpiritAnimalCtrl.deployArr.filter(SpiritAnimalCtrl.getAnimalInfo)
    .map(base_id => ({ base_id, star: SpiritAnimalCtrl.getAnimalStar(base_id), isShowGrayStar: true }));
}

/** Small between names and numbers: a finger finds it beyond its edges too. */
class SpiritAnimalCell extends CommonItemRen {
  declare itemGroup: Group;
  declare upGroup: Group;

  protected override childrenCreated(): void {
    super.childrenCreated();
    const hitArea = { contains: (x: number, y: number) => Math.abs(x - 50) <= 63 && Math.abs(y - 50) <= 63 };
    // Whichever of them shrinks under the finger.
    for (const part of [this, this.itemGroup, this.upGroup]) part.hitArea = hitArea;
  }
}

/** A player's team: he drags heroes from place to place, or off the board. */
export class TeamBoard extends MovablePlaces {
  declare _nameTxt: Label;
  /** The spirit animals that go along. */
  declare atkSpiritAnimalList: List;
  /** The power of the team. */
  declare cp14: Label;
  declare haloGp: Group;
  declare haloBg: CustomImage;
  /** The halo; a tap tells of all of them. */
  declare cp22: CustomImage;
  /** Where heroes are dropped who leave. */
  declare hitImage: DisplayObject;
  /** What follows when heroes have changed places, or one has left. */
  changed = (): void => {};
  private team!: Team;
  private halo?: number;
  /** The power as it shows: it counts up and down. */
  private count = 0;

  protected override childrenCreated(): void {
    super.childrenCreated();
    this._nameTxt.text = g.RoleCtrl.getRoleInfo()?.name ?? '';
    this.atkSpiritAnimalList.itemRenderer = SpiritAnimalCell;
    this.atkSpiritAnimalList.dataProvider = new ArrayCollection(spiritAnimals());
  }

  /** Shows a team, as it is now. */
  showTeam(team: Team): void {
    const isOther = this.team !== team;
    this.putBack();
    this.hitImage.visible = false;
    this.team = team;
    this.show(team.places);
    this.countTo(team.power, isOther ? 0 : 450);
    this.showHalo(team.halo);
  }

  /** One that the team has just gained or lost swells for a moment. */
  private showHalo(halo: number) {
    if (this.halo !== undefined && halo !== this.halo) {
      removeTweens(this.haloGp);
      tween(this.haloGp).to({ scaleX: 1.4, scaleY: 1.4 }, 140, Ease.quadOut).to({ scaleX: 1, scaleY: 1 }, 320, Ease.backOut);
    }
    this.halo = halo;
    setZfIcon(halo, this.haloBg, this.cp22);
  }

  private countTo(power: number, ms: number) {
    removeTweens(this);
    tween(this as { power: number }).to({ power }, ms, Ease.quadOut);
  }

  get power(): number {
    return this.count;
  }
  set power(power: number) {
    this.count = power;
    this.cp14.text = `${Math.round(power)}`;
  }

  // ---- dragging

  override pick(event: TouchEvent): void {
    super.pick(event);
    this.hitImage.visible = this.isDragging;
  }

  /** Dropped on a place he changes with whoever stands there; beside all of them he goes back. */
  protected override dropped(from: number, to: number, { stageX, stageY }: TouchEvent): void {
    if (to < 0 && this.isDroppedOut(stageX, stageY)) this.team.places[from] = undefined;
    else if (to >= 0) this.swap(from, to);
    this.hitImage.visible = false;
    this.items[from].updateData(this.team.places[from]);
    this.changed();
  }

  private swap(from: number, to: number) {
    this.team.swap(from, to);
    this.items[from].exchange(this.items[to]);
    this.items[to].updateData(this.team.places[to]);
  }

  private isDroppedOut(x: number, y: number): boolean {
    const { hitImage } = this;
    const at = hitImage.globalToLocal(x, y);
    return at.x >= 0 && at.y >= 0 && at.x < hitImage.width && at.y < hitImage.height;
  }

  override destroy(): void {
    for (const one of [this, this.haloGp]) removeTweens(one);
    disposeDataGroup(this.atkSpiritAnimalList);
    super.destroy();
  }
}
