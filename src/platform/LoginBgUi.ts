import { g } from '../core/g.ts';
import { ViewUiBase } from '../core/view/ViewUiBase.ts';
import { EStateGroup } from '../core/world/StateMgr.ts';
import type { Group } from '../engine/display/Group.ts';
import { classes } from '../registry/registry.ts';
import { fadeIn } from '../ui/parts/fade.ts';

/** Who greets the player. */
const greeter = { path: 'hero/104010', scale: 1.75 };

/** The landscape behind the login. */
export class LoginBgUi extends ViewUiBase {
  declare bonesGroup: Group;
  private readonly hero = new classes.BonesAni();

  constructor() {
    super();
    this.aSkCplLit();
    this.skinName = 'LoginBgUiSkin';
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    const hero = this.bonesGroup.addChild(this.hero);
    hero.scaleX = hero.scaleY = greeter.scale;
    hero.bonesLoadedCb = () => void fadeIn(hero, 400).call(() => this.useFreeLine());
    hero.playAni('stand');
    hero.loadBonesByUrl(greeter.path);
  }

  /** While the player logs in, the game's files begin to come; not where a newer version is looked for. */
  private useFreeLine() {
    if (g.StateMgr.isCurState(EStateGroup.login)) g.LoadCtrl.preloadGameRes();
  }
}
