import type { DisplayObject } from '../../../../engine/display/DisplayObject.ts';
import type { Group } from '../../../../engine/display/Group.ts';
import type { Button } from '../../../../engine/ui/Button.ts';
import { g } from '../../../../core/g.ts';
import * as HtmlUtil from '../../../../core/text/HtmlUtil.ts';
import { rUiClkEft, uRUiClkEft } from '../../../../core/utils/clickEffect.ts';
import { setComponentGray } from '../../../../core/utils/display.ts';
import { addTapLit, remEvtLit } from '../../../../core/utils/listeners.ts';
import { ViewConst } from '../../../../core/view/ViewConst.ts';
import { alertType } from '../../../../ui/notices/AlertConst.ts';
import { type HeroCell, HeroItemSlot } from '../../../../ui/heads/HeroItemSlot.ts';
import { EWayType } from '../../../../ui/tips/TipsConst.ts';
import type { CardGroup } from '../records.ts';

/** Where cards are shown: to be taken, or to give way to a new one. */
export const cardKind = { taking: 0, replacing: 1 } as const;

/** So many cards fill all places. */
const allPlaces = 4;

/** Nobody is there yet. */
const nobody: HeroCell = { base_id: 0, star: -1, quality: 1, remoteIcon: 'wjjy_bs' };

/** The heroes of a card, as a result shows them; `isFresh`: it has just been drawn. */
export function showCard(drawId: number, { group_id, ids }: CardGroup, isFresh: boolean): void {
  g.RecruitCtrl.showGainHeroEffect(ViewConst.TmqcHeroEffectUi, [...ids], undefined, [drawId, group_id, isFresh]);
}

/** The best hero of a card stands for it. */
function bestOf({ ids }: CardGroup): HeroCell {
  const quality = (baseId: number) => g.HeroCtrl.getHeroBaseByBaseId(baseId)!.quality;
  const [best] = ids.map(one => one.base_id).filter(id => g.HeroCtrl.getHeroBaseByBaseId(id)).sort((a, b) => quality(b) - quality(a) || a - b);
  return best ? g.HeroCtrl.getHeroInfoDataByParam(best) : nobody;
}

/** A card of heroes over its view, with what can be done with it. */
export class TmqcHeroItem {
  private readonly slot: HeroItemSlot;
  private readonly searchBtn: Button;
  private readonly getBtn: Button;
  /** Hangs there until a card is drawn. */
  private readonly lot: DisplayObject;
  private drawId = 0;
  private card?: CardGroup;

  constructor(view: Group, private readonly kind: number) {
    const body = view.getChildByName('gp') as Group;
    this.searchBtn = body.getChildByName('searchBtn') as Button;
    this.getBtn = body.getChildByName('getBtn') as Button;
    this.lot = body.getChildByName('lot')!;
    this.getBtn.label = kind === cardKind.replacing ? '替换' : '领取';
    this.slot = Object.assign(new HeroItemSlot(body.getChildByName('heroCom') as Group), {
      wayType: EWayType.tmqc, isShowDestiny: true, isShowLev: false,
    });
    for (const [button, act] of [[this.searchBtn, this.look], [this.getBtn, this.take]] as const) {
      rUiClkEft(button);
      addTapLit(button, act, this);
    }
  }

  updateDrawCard(drawId: number, status: number, card?: CardGroup): void {
    Object.assign(this, { drawId, card });
    this.slot.isShowPz = this.slot.isShowCareer = !!card;
    this.slot.updateData(card ? bestOf(card) : nobody, false);
    this.lot.visible = !card;
    this.searchBtn.visible = !!card;
    this.getBtn.visible = !!card && card.group_id > 0;
    setComponentGray(this.getBtn, status !== 1, true);
    if (this.kind === cardKind.taking) this.getBtn.label = status === 1 ? '已领取' : '领取';
  }

  private look() {
    if (this.drawId && this.card) showCard(this.drawId, this.card, false);
  }

  /** Takes the card, or has the new one take its place. Who could draw on is asked first. */
  private take() {
    const { drawId: draw_id, card } = this;
    if (!draw_id || !card) return;
    const { group_id } = card;
    if (this.kind === cardKind.replacing) return g.RecruitCtrl.snMsg(30422, { draw_id, group_id });
    const claim = () => g.RecruitCtrl.snMsg(30423, { draw_id, group_id });
    const { count = 0, group_list = [] } = g.RecruitCtrl.getDrawInfoByDrawId(draw_id) ?? {};
    if (!count || group_list.length < allPlaces) return claim();
    g.AlertCtrl.showAlert({
      type: alertType.normal, title: '提示', rightName: '确认', backFun: claim,
      str: `您还可抽取${HtmlUtil.color(count, '#1FA755')}次，或许能遇到更心仪\n的修士，是否确认领取？`,
    });
  }

  destroy(): void {
    for (const button of [this.searchBtn, this.getBtn]) {
      uRUiClkEft(button);
      remEvtLit(button);
    }
    this.slot.destroy();
    this.card = undefined;
  }
}
