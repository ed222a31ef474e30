import type { Group } from '../../../../engine/display/Group.ts';
import type { Image } from '../../../../engine/display/Image.ts';
import type { Label } from '../../../../engine/text/Label.ts';
import { ArrayCollection } from '../../../../engine/ui/ArrayCollection.ts';
import type { Button } from '../../../../engine/ui/Button.ts';
import type { List } from '../../../../engine/ui/List.ts';
import { g } from '../../../../core/g.ts';
import {
  HERO_CAREER_SGC, HERO_LEFT_LINEUPS_EVT, HERO_MATERIAL_COUNT_EVT, HERO_STAR_GAINED_EVT, HERO_STARS_RESET_EVT, HEROES_CHANGED_EVT,
  HEROES_GAINED_STARS_EVT, starUpDataType,
} from '../../../../core/lists/HeroConst.ts';
import { inTheDark } from '../../../../core/text/colours.ts';
import { color, setHtml } from '../../../../core/text/HtmlUtil.ts';
import { format } from '../../../../core/text/StringUtil.ts';
import { disposeDataGroup } from '../../../../core/utils/display.ts';
import { PageBase } from '../../../../core/view/PageBase.ts';
import type { HeroFilterUpStar } from '../../../heroes/hero/resolve/filters.ts';
import { HeroItemRdBase } from '../../../heroes/hero/filters/HeroItemRdBase.ts';
import type { HeroStarUpNodeVo } from '../../../heroes/hero/records.ts';
import type { StarUpMaterial } from '../../../heroes/hero/stars/choices.ts';
import { HeroStarUpItem } from '../../../heroes/hero/stars/HeroStarUpItem.ts';
import { HeroItemSlot } from '../../../../ui/heads/HeroItemSlot.ts';
import type { MiddleStar } from '../../../../ui/parts/MiddleStar.ts';
import { EItemType, EWayType } from '../../../../ui/tips/TipsConst.ts';
import { copiesOf, type HeroKind } from './automatic.ts';
import { WORKSHOP_STAR_HERO_EVT } from './TianGongLuConst.ts';

const nobodyText = 9504;
const nobodyPicked = '请选择需要升星的修士';

/** Heroes of 4 stars gain their fifth: the player picks a kind, and the best of it rises; or all rise who can. */
export class HeroUpStarBatchUi extends PageBase {
  declare heroList: HeroFilterUpStar;
  declare selfItem: Group;
  declare nameLabel: Label;
  declare starView: MiddleStar;
  declare careerImg: Image;
  /** Whether the player has one to raise. */
  declare countLabel: Label;
  declare itemList: List;
  declare upStarBtn: Button;
  declare autoBtn: Button;
  private selfSlot!: HeroItemSlot;
  /** The hero who rises; −1 without one. */
  private selfId = -1;
  private readonly materials = new ArrayCollection<StarUpMaterial>();

  constructor() {
    super();
    this.vCtrl = g.HeroCtrl;
    this.skinName = 'HeroUpStarBatchSkin';
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.selfSlot = Object.assign(new HeroItemSlot(this.selfItem, true), { itemType: EItemType.itemType, isShowName: false, isShowLev: false });
    this.itemList.itemRenderer = HeroStarUpItem;
    this.itemList.dataProvider = this.materials;
    this.heroList.setEmptyStr(format(this.gLang(nobodyText), ''));
    this.button(this.upStarBtn, this.raise);
    this.button(this.autoBtn, () => g.TianGongLuCtrl.openAutoStarUi());
  }

  override onShow(): void {
    super.onShow();
    this.removeAllDataListener();
    this.aDEvtLit(WORKSHOP_STAR_HERO_EVT, this.selectHero, this);
    for (const event of [HERO_STARS_RESET_EVT, HERO_LEFT_LINEUPS_EVT]) this.aDEvtLit(event, this.refresh, this);
    for (const event of [HERO_STAR_GAINED_EVT, HEROES_GAINED_STARS_EVT])
      this.aDEvtLit(event as typeof HEROES_GAINED_STARS_EVT, () => g.TianGongLuCtrl.clickStarHeroItem(null), this);
    this.aDEvtLit(HERO_MATERIAL_COUNT_EVT, event => this.updateItemNum(event.getData()), this);
    this.aDEvtLit(HEROES_CHANGED_EVT, () => this.heroList.updateAllHero(), this);
    g.TianGongLuCtrl.clickStarHeroItem(null);
    this.selectHero();
  }

  override onHide(): void {
    this.removeAllDataListener();
  }

  override onDestroy(): void {
    this.removeAllDataListener();
    g.TianGongLuCtrl.currStarUpHero = null;
    this.heroList.onDestroy();
    this.selfSlot.destroy();
    disposeDataGroup(this.itemList);
    super.onDestroy();
  }

  private refresh() {
    this.currentState = g.TianGongLuCtrl.currStarUpHero ? 'preview' : 'tips';
    this.heroList.refreshHeroList();
  }

  // ---- who rises

  private selectHero() {
    const kind = g.TianGongLuCtrl.currStarUpHero;
    this.heroList.updateAllHero();
    g.HeroCtrl.clearSaveStarUpChoiceData(starUpDataType.all);
    if (kind) this.showKind(kind);
    this.currentState = kind ? 'preview' : 'tips';
  }

  private showKind(kind: HeroKind) {
    const { base_id, star, realm, career, name } = kind;
    this.selfSlot.updateData({ base_id, star, realm, career });
    this.nameLabel.text = name;
    this.starView.starNum = star + 1;
    this.careerImg.source = HERO_CAREER_SGC[career];
    this.updateCost(kind);
  }

  /** All that his star takes is chosen by itself, as far as it is free; the player can choose others. */
  private updateCost({ base_id, star }: HeroKind) {
    const { HeroCtrl, PropsCtrl } = g;
    this.selfId = copiesOf(base_id)[0]?.id ?? -1;
    this.showCount();
    const need = HeroCtrl.getHeroStarUpDataListByStar(base_id, star);
    HeroCtrl.starUpSelfArr = [];
    for (const node of need?.list ?? []) this.fill(node);
    const items = (need?.need_item_arr ?? []).flatMap(item => item ?? []).map(item =>
      ({ isItem: true as const, base_id: item.base_id, num: item.quantity, selfId: this.selfId, crtNum: PropsCtrl.findGoodsNum(item.base_id) }));
    this.materials.source = [...need?.list ?? [], ...items];
  }

  private fill(node: HeroStarUpNodeVo) {
    const { HeroCtrl } = g;
    if (node.isSelf) HeroCtrl.starUpSelfArr.push(node.listIndex);
    node.selfId = this.selfId;
    const free = HeroCtrl.getHeroListByNodeData(node, this.selfId).filter(hero => !HeroCtrl.gLock(hero));
    for (const hero of free.slice(0, node.num)) HeroCtrl.addStarUpSaveChoiceData(node.listIndex, hero);
    this.count(node, HeroCtrl.getStarUpSaveCtrNum(node.listIndex));
  }

  private count(node: HeroStarUpNodeVo, chosen: number) {
    node.crtNum = chosen;
    node.isShowRed = g.HeroCtrl.checkStarUpItemRedByNode(node, false, false, this.selfId);
  }

  private showCount() {
    const count = this.selfId < 0 ? 0 : 1;
    setHtml(this.countLabel, `${color(count, count ? inTheDark.green : inTheDark.red)}/1`);
  }

  private updateItemNum({ nodeIndex, num }: { nodeIndex: number; num: number }) {
    for (const row of this.itemList.children as HeroStarUpItem[]) {
      if (!row.data || row.data.isItem || row.data.listIndex !== nodeIndex) continue;
      this.count(row.data, num);
      row.update();
    }
    this.showCount();
  }

  private raise() {
    if (!g.TianGongLuCtrl.currStarUpHero) g.ViewMgr.showTips(nobodyPicked);
    else if (this.selfId < 0) g.ViewMgr.showTips('本体不足');
    else g.HeroCtrl.send20006(this.selfId);
  }
}

/** A kind of hero with his next star: a mark tells that he can have it at once. */
export class HeroItemRd_UpStar extends HeroItemRdBase {
  constructor() {
    super();
    this.itemSolt.wayType = EWayType.heroStar;
  }

  private get kind() {
    return this.data as unknown as HeroKind | undefined;
  }

  protected override dataChanged(): void {
    const { kind } = this;
    this.itemSolt.updateData(kind && { base_id: kind.base_id, star: kind.star + 1, realm: kind.realm, career: kind.career });
    this.update();
  }

  override update(): void {
    const { kind } = this;
    this.itemSolt.setSelect(!!kind && kind.base_id === g.TianGongLuCtrl.currStarUpHero?.base_id);
    this.itemSolt.showRed(!!kind && g.TianGongLuCtrl.canAutoStar(kind));
    // Of whom the player has none, only a shade stands among the stars.
    this.alpha = !kind || copiesOf(kind.base_id).length ? 1 : .5;
  }
}
