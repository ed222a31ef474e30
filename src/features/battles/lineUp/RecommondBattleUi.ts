import type { DisplayObject } from '../../../engine/display/DisplayObject.ts';
import type { Group } from '../../../engine/display/Group.ts';
import type { Image } from '../../../engine/display/Image.ts';
import type { Label } from '../../../engine/text/Label.ts';
import { ArrayCollection } from '../../../engine/ui/ArrayCollection.ts';
import type { List, RowNotice } from '../../../engine/ui/List.ts';
import { g } from '../../../core/g.ts';
import { HBARTICLS_SGC } from '../../../core/lists/HeroConst.ts';
import { setZfIcon } from '../../../core/global/ComCt.ts';
import * as HtmlUtil from '../../../core/text/HtmlUtil.ts';
import { EBtnSoundType } from '../../../core/utils/clickEffect.ts';
import { disposeDataGroup } from '../../../core/utils/display.ts';
import { ViewUiBase } from '../../../core/view/ViewUiBase.ts';
import { FilterButtons } from '../../heroes/hero/filters/FilterButtons.ts';
import type { CustomImage } from '../../../ui/parts/CustomImage.ts';
import type { CustomTab } from '../../../ui/tabs/CustomTabs.ts';
import type { Places } from './places/Places.ts';
import { getMatrixHaloType, halos } from './Team.ts';

/** A line-up that is recommended: two for each faction. */
interface AdvisedRow {
  realm: number;
  name: string;
  /** Its heroes by their places: "id,id". */
  array: string;
  /** Why they fight well together, as markup. */
  desc: string;
}

/** The stars with which heroes are shown here: as who has got far has them. */
const shownStars = 10;

/** Line-ups that fight well, for whoever has the heroes or wants to know whom to raise. */
export class RecommondBattleUi extends ViewUiBase {
  declare closeBtn: DisplayObject;
  /** The two of a faction. */
  declare tabGroup: List;
  declare typeGroup: Group;
  declare modelGroup: Places;
  declare zhenFaBg: CustomImage;
  declare zhenFaImg: CustomImage;
  declare zhenFaBtn: Group;
  declare zhenFaNameLabel: Label;
  declare contentLab: Label;
  private factions!: FilterButtons;
  /** Base ids of those who show, by their places. */
  private heroes: number[] = [];
  /** Which of the two shows. */
  private selType = 0;

  constructor() {
    super();
    this.aSkCplLit();
    this.skinName = 'RecommondBattleSkUiSkin';
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    const buttons = [1, 2, 3, 4].map(realm => this.typeGroup.getChildByName(`item${realm}`) as Group);
    this.factions = new FilterButtons(buttons);
    for (const [i, button] of buttons.entries()) {
      (button.getChildByName('typeImg') as Image).source = HBARTICLS_SGC[i + 1];
      this.button(button, () => this.show(i, this.selType));
    }
    this.button(this.closeBtn, this.closeBackFunc, EBtnSoundType.voice3);
    this.button(this.zhenFaBtn, () => g.EmbattleCtrl.showMatrixUi(this.halo));
    this.addObjEvtLit(this.tabGroup, 'itemTap', ({ data }) => this.show(this.factions.chosen, (data as RowNotice).index), this);
    for (const [i, item] of this.modelGroup.items.entries()) this.addVTapLit(item, () => g.HeroCtrl.opHeroHBMUi({ base_id: this.heroes[i], star: shownStars }, true, false));
    this.show(0, 0);
  }

  private get rows(): AdvisedRow[] {
    const all = g.EmbattleCtrl.m_curModel.gConfData<Record<string, AdvisedRow>>('army_data_json', 2);
    return Object.values(all ?? {}).filter(row => row.realm === this.factions.chosen + 1);
  }

  /** A faction, and one of its two line-ups. */
  private show(faction: number, type: number) {
    this.factions.choose(faction);
    this.selType = type;
    const { rows } = this;
    this.tabGroup.dataProvider = new ArrayCollection<CustomTab>(rows.map(({ name: tabName }) => ({ tabName, skinName: 'HeroTabSkin' })));
    this.tabGroup.selectedIndex = type;
    const { array, desc } = rows[type];
    this.heroes = array.split(',').map(Number);
    this.modelGroup.show(this.heroes.map(base_id => ({ base_id, star: shownStars, realm: g.GlobalCtrl.getHeroCountry(base_id) })));
    setZfIcon(this.halo, this.zhenFaBg, this.zhenFaImg);
    const halo = halos().find(one => one.id === this.halo);
    this.zhenFaNameLabel.text = halo ? `${halo.name}：${halo.buff_desc}` : '';
    HtmlUtil.setHtml(this.contentLab, desc);
  }

  private get halo() {
    return getMatrixHaloType(this.heroes);
  }

  override onDestroy(): void {
    this.modelGroup.destroy();
    disposeDataGroup(this.tabGroup);
    super.onDestroy();
  }
}
