/*
 * Lists duels on two pages and starts a replay of the one that is tapped. A tab asks SwdCtrl for
 * its page, which comes by the same event whether the controller still has it or must ask the
 * server first; SwdVdoRd draws each duel. Closing goes through the controller, since it keeps the
 * pages and the mark that the records are open.
 */
import type { DisplayObject } from '../../../engine/display/DisplayObject.ts';
import type { Group } from '../../../engine/display/Group.ts';
import type { Image } from '../../../engine/display/Image.ts';
import type { Label } from '../../../engine/text/Label.ts';
import { ArrayCollection } from '../../../engine/ui/ArrayCollection.ts';
import type { Component } from '../../../engine/ui/Component.ts';
import type { List } from '../../../engine/ui/List.ts';
import type { RadioButton } from '../../../engine/ui/RadioButton.ts';
import { g } from '../../../core/g.ts';
import { disposeDataGroup } from '../../../core/utils/display.ts';
import { timeLayout } from '../../../core/utils/time.ts';
import { Popup } from '../../../core/view/Popup.ts';
import { VRdBase } from '../../../core/view/VRdBase.ts';
import { HeadSlot } from '../../../ui/heads/HeadSlot.ts';
import { EVType, SWORD_ARENA_DUELS_EVT, type SwordDuel } from './SwdConst.ts';

/** Duels that can be watched again: the player's own, and those of the best. */
export class SwdVdo extends Popup {
  declare panel: Group;
  declare tabBtn0: RadioButton;
  declare tabBtn1: RadioButton;
  declare duelList: List;
  declare emptyTips: DisplayObject;

  constructor() {
    super('SwdVdoSk', g.SwdCtrl, 'panel');
    // Also while it opens.
    this.setMaskClickFunc(this.onHide);
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    // This has to match opVideo, which asks for the player's own duels on opening.
    this.tabBtn0.selected = true;
    this.addVTapLit(this.tabBtn0, () => g.SwdCtrl.send14217(EVType.self));
    // A page that has duels is fetched once and then shown from the controller's memory; one that
    // came back empty is asked for again at each tap.
    this.addVTapLit(this.tabBtn1, () => g.SwdCtrl.send14217(EVType.top));
    this.aDEvtLit(SWORD_ARENA_DUELS_EVT, event => {
      const duels = event.getData();
      this.duelList.dataProvider = new ArrayCollection(duels);
      this.emptyTips.visible = !duels.length;
    }, this);
  }

  override onHide(): void {
    // clsVideo closes the view and also forgets the pages and the mark, so the next opening
    // fetches new records. Closing the view alone would leave both behind.
    g.SwdCtrl.clsVideo();
  }

  override onDestroy(): void {
    disposeDataGroup(this.duelList);
    super.onDestroy();
  }
}

/** A duel: who attacked stands at the left. */
export class SwdVdoRd extends VRdBase<SwordDuel | undefined> {
  declare head0: Component;
  declare head1: Component;
  declare rankLb0: Label;
  declare rankLb1: Label;
  declare nameLb0: Label;
  declare nameLb1: Label;
  declare zoneLb0: Label;
  declare zoneLb1: Label;
  declare resultImg: Image;
  declare timeLb: Label;
  declare replayBtn: DisplayObject;
  private readonly heads: HeadSlot[];

  constructor() {
    super();
    this.skinName = 'SwdVdoRdSk';
    // Index 0 is the attacker and 1 the defender, the same order as the sides in dataChanged.
    this.heads = [this.head0, this.head1].map(head => this.hold(new HeadSlot(head)));
    // The data is read at the tap and not when the row is built, so a row that was given another
    // duel replays that one.
    this.button(this.replayBtn, () => this.data && g.SwdCtrl.replayVdo(this.data.record_id));
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    const { time, is_atk_win, atk_id, atk_name, atk_zone_id, atk_rank, atk_looks, def_id, def_name, def_zone_id, def_rank, def_looks } = this.data;
    this.timeLb.text = timeLayout(time, true, true, true);
    // The result is the attacker's, whoever looks on: a player who defended and lost sees the same
    // picture as the one who beat him.
    this.resultImg.source = is_atk_win ? 'ztld_dxt_25' : 'ztld_dxt_26';
    const sides = [
      { id: atk_id, name: atk_name, zone: atk_zone_id, rank: atk_rank, looks: atk_looks },
      { id: def_id, name: def_name, zone: def_zone_id, rank: def_rank, looks: def_looks },
    ];
    sides.forEach(({ id, name, zone, rank, looks }, side) => {
      // The side completes the name of the part: "rank" for the defender, side 1, is rankLb1.
      const part = (kind: string) => (this as unknown as Record<string, Label>)[`${kind}Lb${side}`];
      part('rank').text = `排名：${rank || '未上榜'}`;
      part('name').text = name;
      // A zone of 0 leaves the text empty, and zone 12 gives "区服：[S12]".
      part('zone').text = zone ? `区服：[S${zone}]` : '';
      this.heads[side].updateData({ id, looks });
    });
  }
}
