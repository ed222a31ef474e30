/*
 * Shows an enclosure at its present level beside the next one, and opens the line-up for the fight
 * that raises it. onShow finds the level, reads the rows for it and for the one above, and gives
 * them to showPresent and showNext. At the last level the second row is missing, so the comparison
 * and the button give way to a note. The fight itself is handed to the line-up's controller, with
 * the enclosure left on the garden's controller for it.
 */
import type { DisplayObject } from '../../../../engine/display/DisplayObject.ts';
import type { Group } from '../../../../engine/display/Group.ts';
import type { Label } from '../../../../engine/text/Label.ts';
import { ArrayCollection } from '../../../../engine/ui/ArrayCollection.ts';
import type { Button } from '../../../../engine/ui/Button.ts';
import type { List } from '../../../../engine/ui/List.ts';
import { toRewardList } from '../../../../core/global/ComCt.ts';
import { g } from '../../../../core/g.ts';
import { embattleSecType, embattleType } from '../../../../core/lists/EmbattleConst.ts';
import { setHtml } from '../../../../core/text/HtmlUtil.ts';
import { disposeDataGroup, setComponentGray, setVisibleAndLayout } from '../../../../core/utils/display.ts';
import { Popup } from '../../../../core/view/Popup.ts';
import type { HeroItemRecord } from '../../../../ui/heads/heroRows.ts';
import type { SmallIcon } from '../../../../ui/item/SmallIcon.ts';
import type { CustomImage } from '../../../../ui/parts/CustomImage.ts';
import { EItemType } from '../../../../ui/tips/TipsConst.ts';
import type { EnclosureRow } from '../rows.ts';
import { colourOf, pictureOf } from './looks.ts';
import { paceOf } from './rows.ts';
import { standing } from './standing.ts';

/** So many guards find room. */
const most = 6;

/**
 * The energy of a level is the quantity of the first reward in its row, and 0 if the row has none.
 */
const energyOf = (row: EnclosureRow) => toRewardList(row, 'lv_reward')?.[0]?.quantity ?? 0;

/** An enclosure: what grows in it, what its next level would change, and who guards that. */
export class SpiritAnimalTypeInfoUi extends Popup {
  declare nameLb: Label;
  declare levLb: Label;
  declare valueLb: Label;
  declare typeImg: CustomImage;
  declare itemList: List;
  /** How fast its products grow; the second one only where there is one. */
  declare smallIcon1: SmallIcon;
  declare smallIcon2: SmallIcon;
  declare rewardLb: Label;
  declare rewardLb2: Label;
  declare itemGp2: Group;
  /** The same at its next level. */
  declare nextGp: DisplayObject;
  declare nextLevLb: Label;
  declare nextValueLb: Label;
  declare nextRewardLb: Label;
  declare nextRewardLb2: Label;
  declare nextItemGp2: Group;
  /** What the fight for it asks for: power, and the garden's level. */
  declare limitLb1: Label;
  declare limitLb2: Label;
  declare heroList: List;
  declare upGp: DisplayObject;
  declare upBtn: Button;
  declare maxLb: DisplayObject;

  constructor() {
    super('SpiritAnimalTypeInfoUiSkin', g.SpiritAnimalCtrl, 'panel');
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.button(this.upBtn, this.fight);
  }

  /** Which one. */
  private get type(): number {
    // The window is opened with the bare number of the enclosure, not with an object around it.
    return this.exData as number;
  }

  override onShow(): void {
    super.onShow();
    const { SpiritAnimalCtrl: ctrl } = g;
    // An enclosure the controller knows nothing of counts as level 0, which has a row of its own
    // to show; its next level is then 1.
    const level = ctrl.getProduceInfo(this.type)?.lv ?? 0;
    const rowAt = (lv: number) => ctrl.getCurlModel().getSpiritAnimalProduceCofById(this.type, lv);
    const row = rowAt(level);
    if (!row) return;
    this.showPresent(row);
    const next = rowAt(level + 1);
    // Both parts depend on the same row, so the button can't be seen without the conditions it is
    // subject to. At level 20, if no row for 21 exists, both vanish and maxLb appears.
    this.nextGp.visible = this.upGp.visible = !!next;
    this.maxLb.visible = !next;
    if (next) this.showNext(next);
    else this.currentState = 'last';
  }

  private showPresent(row: EnclosureRow) {
    setHtml(this.nameLb, `<font color=${colourOf(this.type)}>${row.name}</font>`);
    this.levLb.text = `等级：${row.enclosure_lv}`;
    this.valueLb.text = `灵气值：${energyOf(row)}`;
    this.typeImg.source = pictureOf(this.type);
    // Either list may be missing, and an empty one takes its place, so an enclosure with one
    // product shows just that.
    const [first, second] = [toRewardList(row, 'items_one') ?? [], toRewardList(row, 'items_two') ?? []];
    this.itemList.dataProvider = new ArrayCollection([...first, ...second]);
    this.smallIcon1.data = first[0]?.base_id ?? 0;
    this.rewardLb.text = paceOf(row.time_one);
    // Without a second product its group is hidden and leaves the layout; what the next two lines
    // put into it then isn't seen.
    setVisibleAndLayout(this.itemGp2, second.length > 0);
    this.smallIcon2.data = second[0]?.base_id ?? 0;
    this.rewardLb2.text = paceOf(row.time_two);
  }

  private showNext(next: EnclosureRow) {
    const { SpiritAnimalCtrl: ctrl, RoleCtrl } = g;
    const { enclosure_lv, time_one, time_two, items_two, fight_num, home_lv, unit_id } = next;
    this.nextLevLb.text = `${enclosure_lv}`;
    this.nextValueLb.text = `${energyOf(next)}`;
    this.nextRewardLb.text = paceOf(time_one);
    setVisibleAndLayout(this.nextItemGp2, items_two.length > 0);
    this.nextRewardLb2.text = paceOf(time_two);
    // The power held counts as 1 as long as there is no role info. Both lines show what is held
    // against what is asked, such as (1/1) for a garden of level 1 where 1 is needed.
    setHtml(this.limitLb1, `主线战力达到${fight_num}(${standing(RoleCtrl.getRoleInfo()?.fc ?? 1, fight_num)}/${fight_num})`);
    setHtml(this.limitLb2, `豢兽园等级达到${home_lv}级(${standing(ctrl.spiritHomeLevel, home_lv)}/${home_lv})`);
    setComponentGray(this.upBtn, ctrl.isCanUpLevSpiritAnimalType(this.type), true);
    // Without guards the method ends here and heroList keeps what it had, so a step that must run
    // in any case belongs above this line.
    const guards = RoleCtrl.getCurlModel().getUnitHeroConfig(unit_id) ?? [];
    if (!guards.length) return;
    // The array comes from the configuration, and sort works in place, so a copy is sorted. The
    // guards are put in order of their places before the cut: of seven at places 1 to 7, the one
    // at 7 is dropped.
    this.heroList.dataProvider = new ArrayCollection([...guards].sort((one, other) => one.pos - other.pos).slice(0, most).map(
      ({ hero_base_id: base_id, lev, star, wake_lev: wakeLev }): HeroItemRecord => ({ type: EItemType.itemType, data: { base_id, lev, star, wakeLev } }),
    ));
  }

  private fight() {
    // Has to come before the line-up opens: openEmbattle is told only the kind of fight, not which
    // enclosure it is for.
    g.SpiritAnimalCtrl.sAHomeType = this.type;
    g.EmbattleCtrl.openEmbattle(embattleType.base, embattleSecType.spiritAnimal_home);
  }

  override onDestroy(): void {
    // Both lists were given their data by this window, so they are emptied before the base class
    // goes on.
    for (const list of [this.itemList, this.heroList]) disposeDataGroup(list);
    super.onDestroy();
  }
}
