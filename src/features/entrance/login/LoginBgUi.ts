import { g } from '../../../core/g.ts';
import { setHtml } from '../../../core/text/HtmlUtil.ts';
import { ViewUiBase } from '../../../core/view/ViewUiBase.ts';
import { EStateGroup } from '../../../core/world/StateMgr.ts';
import type { Group } from '../../../engine/display/Group.ts';
import type { Image } from '../../../engine/display/Image.ts';
import type { Label } from '../../../engine/text/Label.ts';
import type { Button } from '../../../engine/ui/Button.ts';
import { classes } from '../../../core/registry.ts';
import { fadeIn } from '../../../ui/parts/fade.ts';
import { REVIEW_VERSION_KNOWN_EVT, VERSION_TEXT_EVT } from './LoginConst.ts';

/** Who greets the player. */
const greeter = { path: 'hero/104010', scale: 2 };

/** The landscape behind the login, with the game's name, its version, and what the law wants said. */
export class LoginBgUi extends ViewUiBase {
  declare topGroup: Group;
  /** Tells the version. */
  declare brLb: Label;
  declare bonesGroup: Group;
  /** The landscape, and what a channel puts in its place. */
  declare prebgImg: Group;
  declare channelbgImg: Image;
  declare logoImg: Image;
  declare ageTips: Button;
  /** The licence notices; the last is markup. */
  declare warning1: Label;
  declare warning2: Label;
  declare warning3: Label;
  declare warning4: Label;
  private readonly hero = new classes.BonesAni();

  constructor() {
    super();
    this.aSkCplLit();
    this.skinName = 'LoginBgUiSkin';
    this.vCtrl = g.LoginCtrl;
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.makeRoomForNotch();
    this.showGreeter();
    this.button(this.ageTips, () => g.PlatformMgr.showAgeTips());
    this.addObjEvtLit(this.warning4, 'link', () => g.PlatformMgr.openUrl(g.GameConfig.getPlatConfigValue('recordUrl') ?? ''), this);
    this.aDEvtLit(VERSION_TEXT_EVT, event => this.brLb.text = event.getData(), this);
    this.aDEvtLit(REVIEW_VERSION_KNOWN_EVT, this.updateWaring, this);
    this.updateWaring();
    this.logoImg.source = g.GameConfig.getPlatConfigValue('logoName') ?? 'logo';
    this.channelbgImg.source = g.GameConfig.getPlatConfigValue('loginBgName');
    this.prebgImg.visible = !this.channelbgImg.source;
  }

  /** What stands at the top moves down; the game's name only where the window isn't high enough for both. */
  private makeRoomForNotch() {
    const { haireHeight, winHeight, DESIGN_RESOLUTION: { height } } = g.GameWorld;
    this.topGroup.y += haireHeight;
    this.logoImg.verticalCenter! += Math.max(0, haireHeight - (winHeight - height) / 2);
  }

  private showGreeter() {
    const hero = this.bonesGroup.addChild(this.hero);
    hero.scaleX = hero.scaleY = greeter.scale;
    hero.bonesLoadedCb = () => {
      fadeIn(hero, 400);
      this.useFreeLine();
    };
    hero.playAni('stand');
    hero.loadBonesByUrl(greeter.path);
  }

  /** While the player logs in, the game's files begin to come; not where a newer version is looked for. */
  private useFreeLine() {
    if (g.StateMgr.isCurState(EStateGroup.login)) g.LoadCtrl.preloadGameRes();
  }

  private updateWaring() {
    const lines = g.PlatformMgr.getWarningInfo();
    for (const [index, label] of [this.warning1, this.warning2, this.warning3, this.warning4].entries()) {
      label.visible = label.includeInLayout = !!lines[index];
      if (index < 3) label.text = lines[index] ?? '';
      else setHtml(label, lines[index] ?? '');
    }
  }
}
