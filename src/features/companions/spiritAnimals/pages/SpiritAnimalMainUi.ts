import type { Group } from '../../../../engine/display/Group.ts';
import { g } from '../../../../core/g.ts';
import { TabViewBase } from '../../../../core/view/TabViewBase.ts';
import { EResHttpItemType } from '../../../../core/lists/NResMgrConst.ts';
import type { BonesAni } from '../../../../res/BonesAni.ts';
import { RedType } from '../../../../ui/red/RedType.ts';
import { getSpiritAnimalDbPath, SpiritAnimalMainIndexId } from '../SpiritAnimalConst.ts';
import { SpiritAnimalBookUi } from './SpiritAnimalBookUi.ts';
import { SpiritAnimalDeployUi } from './SpiritAnimalDeployUi.ts';
import { SpiritAnimalGardenUi } from './SpiritAnimalGardenUi.ts';
import { SpiritAnimalOverviewUi } from './SpiritAnimalOverviewUi.ts';

const { overview, book, deploy, garden } = SpiritAnimalMainIndexId;

/** Who stand behind all pages, whatever the player owns. */
const [animalBaseId, heroBaseId] = [13020020, 304010];

/** The home of the spirit animals. */
export class SpiritAnimalMainUi extends TabViewBase {
  declare modelCon: Group;
  private animalDbEff?: BonesAni;
  private hero_bones?: BonesAni;

  constructor() {
    super();
    this.isMainUp = true;
    this.vCtrl = g.SpiritAnimalCtrl;
  }

  override getSkinName(): string {
    return 'SpiritAnimalMainUiSkin';
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.initTabList([
      { idx: overview, label: '灵兽总览', resName: 'ls_tab_lszl', clz: SpiritAnimalOverviewUi },
      { idx: book, label: '灵兽图鉴', resName: 'ls_tab_lstj', clz: SpiritAnimalBookUi },
      { idx: deploy, label: '灵兽上阵', resName: 'ls_tab_lssz', clz: SpiritAnimalDeployUi },
      { idx: garden, label: '豢兽园', resName: 'ls_tab_hsy', clz: SpiritAnimalGardenUi },
    ]);
    for (const tab of Object.values(SpiritAnimalMainIndexId)) this.bindTabRedType(tab, `${RedType.SpiritAnimalMainUi_tab}${tab}`);
  }

  override onShow(): void {
    super.onShow();
    this.setSelectIdx(this.exData as number | undefined ?? overview);
    this.showHero();
    this.showAnimal();
  }

  private showHero() {
    const { GlobalCtrl, HeroCtrl } = g;
    const hero = GlobalCtrl.getHBonesAni(this.hero_bones, heroBaseId, 5, HeroCtrl.getSkinId(heroBaseId), 0, undefined, .4, true);
    if (hero) this.hero_bones = this.modelCon.addChild(Object.assign(hero, { x: -90, y: 260 }));
  }

  private showAnimal() {
    this.animalDbEff ??= g.GlobalCtrl.getDb(getSpiritAnimalDbPath(animalBaseId), EResHttpItemType.uiEft);
    this.animalDbEff.playAni('stand', 0);
    this.modelCon.addChild(Object.assign(this.animalDbEff, { x: 100, y: 260, scaleX: -.8, scaleY: .8 }));
  }

  override onDestroy(): void {
    super.onDestroy();
    this.animalDbEff?.destroy();
    this.hero_bones?.destroy();
  }
}
