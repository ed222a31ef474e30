import type { DisplayObject } from '../../../engine/display/DisplayObject.ts';
import type { Group } from '../../../engine/display/Group.ts';
import { Ease } from '../../../engine/ease.ts';
import type { Label } from '../../../engine/text/Label.ts';
import type { TouchEvent } from '../../../engine/touch.ts';
import { removeTweens, tween } from '../../../engine/tween.ts';
import { ArrayCollection } from '../../../engine/ui/ArrayCollection.ts';
import type { List } from '../../../engine/ui/List.ts';
import { g } from '../../../core/g.ts';
import { setZfIcon } from '../../../core/global/ComCt.ts';
import { disposeDataGroup } from '../../../core/utils/display.ts';
import type { ItemRecord } from '../../../ui/item/ItemRecord.ts';
import type { CustomImage } from '../../../ui/parts/CustomImage.ts';
import { Places } from './Places.ts';
import type { Team } from './Team.ts';

/** Those that are deployed, as items. */
function spiritAnimals(): ItemRecord[] {
  const { SpiritAnimalCtrl } = g;
  return SpiritAnimalCtrl.deployArr.filter(SpiritAnimalCtrl.getAnimalInfo)
    .map(base_id => ({ base_id, star: SpiritAnimalCtrl.getAnimalStar(base_id), isShowGrayStar: true }));
}

/** A hero who is being dragged: from which place, and by which finger. */
interface Drag {
  from: number;
  touchId: number;
}

/** A player's team: he drags heroes from place to place, or off the board. */
export class TeamBoard extends Places {
  declare _nameTxt: Label;
  /** The spirit animals that go along. */
  declare atkSpiritAnimalList: List;
  /** The power of the team. */
  declare cp14: Label;
  declare haloGp: Group;
  declare haloBg: CustomImage;
  /** The halo; a tap tells of all of them. */
  declare cp22: CustomImage;
  /** Carries the figure that is dragged. */
  declare cp24: Group;
  /** Where heroes are dropped who leave. */
  declare hitImage: DisplayObject;
  /** What follows when heroes have changed places, or one has left. */
  changed = (): void => {};
  private team!: Team;
  private halo?: number;
  private drag?: Drag;
  /** The power as it shows: it counts up and down. */
  private count = 0;

  protected override childrenCreated(): void {
    super.childrenCreated();
    this._nameTxt.text = g.RoleCtrl.getRoleInfo()?.name ?? '';
    this.atkSpiritAnimalList.dataProvider = new ArrayCollection(spiritAnimals());
  }

  /** Shows a team, as it is now. */
  showTeam(team: Team): void {
    const isOther = this.team !== team;
    if (this.drag) this.items[this.drag.from].updateData(this.items[this.drag.from].hero);
    this.drag = undefined;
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

  /** A finger goes down anywhere on the stage. */
  pick({ target, touchId, stageX, stageY }: TouchEvent): void {
    const from = this.items.findIndex(item => item.contains(target));
    if (this.drag || !this.items[from]?.hero) return;
    this.drag = { from, touchId };
    this.items[from].lift(this.cp24);
    this.hitImage.visible = true;
    this.carry(stageX, stageY);
  }

  /** The place under the finger lights up. */
  move({ touchId, stageX, stageY }: TouchEvent): void {
    if (this.drag?.touchId !== touchId) return;
    this.carry(stageX, stageY);
    for (const item of this.items) item.setLigthImgStatus(item.isUnder(stageX, stageY));
  }

  private carry(x: number, y: number) {
    Object.assign(this.cp24, this.globalToLocal(x, y));
  }

  /** Dropped on a place he changes with whoever stands there; beside all of them he goes back. */
  drop({ touchId, stageX, stageY }: TouchEvent): void {
    if (this.drag?.touchId !== touchId) return;
    const { from } = this.drag;
    const to = this.items.findIndex(item => item.isUnder(stageX, stageY));
    this.drag = undefined;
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
