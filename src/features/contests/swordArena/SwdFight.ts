/*
 * Shows one rival's head, name, rank, guild, power and six places of line-up, with buttons to
 * fight him or to buy a challenge. It asks the server for nothing itself: SwdCtrl sends the
 * rival's details by event from the callback that follows the opening, and the two counts come
 * with each new standing. Both buttons hand over to the controller, which remembers the chosen
 * rival, so the popup never passes his id along.
 */
import type { Group } from '../../../engine/display/Group.ts';
import type { Label } from '../../../engine/text/Label.ts';
import type { Button } from '../../../engine/ui/Button.ts';
import type { Component } from '../../../engine/ui/Component.ts';
import { g } from '../../../core/g.ts';
import { lineUp } from '../../../core/role/playerCard.ts';
import { Popup } from '../../../core/view/Popup.ts';
import type { Answer } from '../../../net/schema/index.ts';
import { HeadSlot } from '../../../ui/heads/HeadSlot.ts';
import { HeroItemSlot } from '../../../ui/heads/HeroItemSlot.ts';
import { EItemType } from '../../../ui/tips/TipsConst.ts';
import { SWORD_ARENA_RIVAL_DETAILS_EVT, SWORD_ARENA_STANDING_EVT, type SwordBase } from './SwdConst.ts';
import { nameOf } from './words.ts';

/** A rival before the duel: who he is, and who stands where in his line-up. */
export class SwdFight extends Popup {
  declare panel: Group;
  declare head: Component;
  declare nameLb: Label;
  declare rankLb: Label;
  declare guildLb: Label;
  declare fightLb: Label;
  declare challengesLb: Label;
  declare purchasesLb: Label;
  declare challengeBtn: Button;
  declare buyBtn: Button;
  private readonly headSlot: HeadSlot;
  private readonly heroes: HeroItemSlot[];

  constructor() {
    super('SwdFightSk', g.SwdCtrl, 'panel');
    // The base constructor has to run first, since the head and the groups heroSlot0 to heroSlot5
    // are read from this object right after it.
    this.headSlot = new HeadSlot(this.head, true);
    this.heroes = [0, 1, 2, 3, 4, 5].map(place => {
      const view = (this as unknown as Record<string, Group>)[`heroSlot${place}`];
      return Object.assign(new HeroItemSlot(view, true), { itemType: EItemType.itemType, isShowName: false });
    });
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.button(this.challengeBtn, () => g.SwdCtrl.send14212());
    this.button(this.buyBtn, () => g.SwdCtrl.addNums());
    this.aDEvtLit(SWORD_ARENA_RIVAL_DETAILS_EVT, event => this.showRival(event.getData()), this);
    this.aDEvtLit(SWORD_ARENA_STANDING_EVT, event => this.showCounts(event.getData()), this);
    // The standing was known before the duel could be chosen, so its counts show at once; the
    // event only brings later changes.
    if (g.SwdCtrl.bsDt) this.showCounts(g.SwdCtrl.bsDt);
  }

  private showRival(rival: Answer<14220>) {
    const { rid, lev, looks, rank, guild_name, fc } = rival;
    this.headSlot.updateData({ id: rid, level: lev, looks });
    this.nameLb.text = nameOf(rival);
    this.rankLb.text = `${rank}`;
    this.guildLb.text = guild_name || '暂无';
    this.fightLb.text = `${fc}`;
    // The position in the line-up picks the slot, so it may have six entries at most: a seventh
    // would find no slot and throw.
    lineUp(rival).forEach((hero, place) => this.heroes[place].updateData(hero));
  }

  /**
   * A purchase that succeeds moves both counts: from 0 left and 3 to buy, recvPurchase announces 1
   * and 2.
   */
  private showCounts({ remain_count, remain_buy_count }: SwordBase) {
    this.challengesLb.text = `剩余挑战次数：${remain_count}`;
    this.purchasesLb.text = `（剩余购买次数：${remain_buy_count}）`;
  }

  override onDestroy(): void {
    for (const one of [this.headSlot, ...this.heroes]) one.destroy();
    super.onDestroy();
  }
}
