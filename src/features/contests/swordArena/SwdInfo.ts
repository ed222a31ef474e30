/*
 * Shows up to three champions as statues with their names, guilds and likes. SwdCtrl asks for them
 * when the popup opens, and its event fills the three cells by their index. A tap sends that same
 * index back to the controller, which looks the champion up in its own list; once a like is
 * granted it sends the whole list again, and the cells are redrawn the same way.
 */
import type { DisplayObject } from '../../../engine/display/DisplayObject.ts';
import type { Group } from '../../../engine/display/Group.ts';
import type { Image } from '../../../engine/display/Image.ts';
import type { Label } from '../../../engine/text/Label.ts';
import { Component } from '../../../engine/ui/Component.ts';
import { g } from '../../../core/g.ts';
import { Popup } from '../../../core/view/Popup.ts';
import { Statue } from '../rankings/Statue.ts';
import { SWORD_ARENA_CHAMPIONS_EVT, type SwordChampion } from './SwdConst.ts';
import { nameOf } from './words.ts';

/** The best three of all zones, whom everybody can like. */
export class SwdInfo extends Popup {
  declare panel: Group;
  private champions: SwdInfoRoleUi[] = [];

  constructor() {
    super('SwdInfoSk', g.SwdCtrl, 'panel');
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    // The index in this array is also the index in the controller's list, so the order of the
    // parts decides who gets the like.
    this.champions = [0, 1, 2].map(place => (this as unknown as Record<string, SwdInfoRoleUi>)[`roleCom${place}`]);
    this.champions.forEach((one, place) => {
      for (const part of [one.place, one.likeBtn]) this.button(part, () => g.SwdCtrl.send14218(place));
    });
    this.aDEvtLit(SWORD_ARENA_CHAMPIONS_EVT, event => {
      const list = event.getData();
      // With only two champions, list[2] is undefined and the third cell hides itself.
      this.champions.forEach((one, place) => one.show(list[place]));
    }, this);
  }

  override onDestroy(): void {
    for (const one of this.champions) one.destroy();
    super.onDestroy();
  }
}

/** One of the best three. */
export class SwdInfoRoleUi extends Component {
  declare place: Group;
  declare nameLb: Label;
  declare guildLb: Label;
  declare likeBtn: DisplayObject;
  declare likeImg: Image;
  declare likesLb: Label;
  private readonly statue = new Statue();

  constructor() {
    super();
    this.skinName = 'SwdInfoRoleSk';
    this.place.addChild(this.statue);
    // His body as a whole: the parts of a figure take no touches.
    this.place.hitArea = { contains: (x, y) => Math.abs(x) < 150 && y > -400 && y < 0 };
    this.visible = false;
  }

  /** How far down his feet are. */
  set stand(y: number) {
    // The touch area is measured from here, so it moves along: 400 upwards from y, and 150 to
    // either side.
    this.place.y = y;
  }

  show(champion?: SwordChampion): void {
    this.visible = !!champion;
    if (!champion) return;
    const { looks, guild_name, thumb_num, is_thumb } = champion;
    this.statue.show(looks);
    this.nameLb.text = nameOf(champion);
    this.guildLb.text = guild_name || '暂无';
    this.likesLb.text = `${thumb_num}`;
    this.likeImg.source = `com_icon_dianzan_${is_thumb ? 2 : 1}`;
    // Whoever has been liked already takes no more taps on this button; is_thumb of 0 leaves it
    // open.
    this.likeBtn.touchEnabled = !is_thumb;
  }

  override destroy(): void {
    // The statue was created here and not by the skin, so the cell itself has to end it.
    this.statue.destroy();
    super.destroy();
  }
}
