import type { Group } from '../../../engine/display/Group.ts';
import type { Image } from '../../../engine/display/Image.ts';
import type { Label } from '../../../engine/text/Label.ts';
import { ArrayCollection } from '../../../engine/ui/ArrayCollection.ts';
import type { Button } from '../../../engine/ui/Button.ts';
import type { List } from '../../../engine/ui/List.ts';
import { g } from '../../../core/g.ts';
import { embattleSecType, embattleType } from '../../../core/lists/EmbattleConst.ts';
import { setReamLevLab } from '../../../core/UiUtil.ts';
import { disposeDataGroup } from '../../../core/utils/display.ts';
import { Popup } from '../../../core/view/Popup.ts';
import { VRdBase } from '../../../core/view/VRdBase.ts';
import { HeroItemSlot } from '../../../ui/heads/HeroItemSlot.ts';
import { showPlace } from '../../../ui/parts/medal.ts';
import { EItemType } from '../../../ui/tips/TipsConst.ts';
import { type GldBsTargetVo, GREAT_BOSS_TARGETS_EVT } from './GldBsConst.ts';

/** From whom score can be snatched. */
export class GldBsScUi extends Popup {
  declare ownName: Label;
  declare ownScore: Label;
  declare targetList: List;
  declare emptyGroup: Group;

  constructor() {
    super('GldBsScUiSk', g.GldBsCtrl, 'panel');
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.aDEvtLit(GREAT_BOSS_TARGETS_EVT, event => {
      const { name, score, list } = event.getData();
      this.ownName.text = name;
      this.ownScore.text = name && `总积分：${score}`;
      this.emptyGroup.visible = !list.length;
      this.targetList.dataProvider = new ArrayCollection(list);
    }, this);
  }

  override onDestroy(): void {
    disposeDataGroup(this.targetList);
    super.onDestroy();
  }
}

/** One of them, with the heroes who guard it. */
export class GldBsScRndr extends VRdBase<GldBsTargetVo | undefined> {
  declare medalImg: Image;
  declare rankLabel: Label;
  declare nameLabel: Label;
  declare realmLabel: Label;
  declare guildLabel: Label;
  declare scoreLabel: Label;
  declare powerLabel: Label;
  /** What a snatch takes. */
  declare lootLabel: Label;
  declare heroGroup: Group;
  declare snatchBtn: Button;
  private readonly cells: HeroItemSlot[];

  constructor() {
    super();
    this.skinName = 'GldBsScRndrSk';
    this.cells = this.heroGroup.children.map(cell => Object.assign(this.hold(new HeroItemSlot(cell as Group)), { itemType: EItemType.itemType, isShowName: false }));
    this.button(this.snatchBtn, this.snatch);
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    const { nth, name, realm_lev, guildName, power, bsScore, qdScore, heroLs } = this.data;
    const score = bsScore + qdScore;
    showPlace(this.medalImg, this.rankLabel, nth);
    this.nameLabel.text = name;
    setReamLevLab(this.realmLabel, realm_lev);
    this.guildLabel.text = guildName;
    this.scoreLabel.text = `${score}`;
    this.powerLabel.text = `${power}`;
    this.lootLabel.text = `${Math.floor(score * (g.GldBsCtrl.m_curModel.getBaseInfo?.snatch_rate ?? 0) / 10000)}`;
    for (const [place, cell] of this.cells.entries()) cell.updateData(heroLs[place] ?? undefined);
  }

  private snatch() {
    if (!this.data) return;
    g.GldBsCtrl.setQdId(this.data.id);
    g.EmbattleCtrl.openEmbattle(embattleType.guildBossQd, embattleSecType.guildBossQd);
  }
}
