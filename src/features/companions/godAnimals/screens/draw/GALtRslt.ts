import type { DisplayObject } from '../../../../../engine/display/DisplayObject.ts';
import type { Group } from '../../../../../engine/display/Group.ts';
import type { Label } from '../../../../../engine/text/Label.ts';
import { startTick, stopTick } from '../../../../../engine/ticker.ts';
import { removeTweens, tween } from '../../../../../engine/tween.ts';
import { g } from '../../../../../core/g.ts';
import { GOD_ANIMAL_PRESENTED_EVT } from '../../GAConst.ts';
import { SOUND_GAINSOUND1 } from '../../../../../core/lists/LoadConst.ts';
import { Popup } from '../../../../../core/view/Popup.ts';
import { Artefact } from '../Artefact.ts';

/** In ms, and in degrees each frame. */
const [opening, turning] = [200, .5];

/** An artefact of the highest quality has come: it shows alone in its light, and then all else that the draw has brought. */
export class GALtRslt extends Popup {
  declare group: Group;
  /** Its title, and the stars at both sides of it. */
  declare img1: DisplayObject;
  declare img2: DisplayObject;
  declare img3: DisplayObject;
  declare lightImage: DisplayObject;
  /** Beyond it the light isn't seen. */
  declare lightWindow: Group;
  declare modelGroup: Group;
  declare nameLab: Label;
  declare attrLab: Label;
  private readonly artefact: Artefact;

  constructor() {
    super('GALtRsltSk', g.GACtrl);
    this.setMaskClickFunc(this.closeGetAwardUi);
    this.artefact = new Artefact(this.modelGroup);
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    const shining = [this.img1, this.img2, this.img3, this.lightImage];
    for (const one of shining) one.visible = false;
    this.lightWindow.clip = { x: 0, y: 0, width: this.lightWindow.width, height: this.lightWindow.height };
    startTick(this.turn, this);
    this.addVTapLit(this.group, this.closeGetAwardUi);
    this.aDEvtLit(GOD_ANIMAL_PRESENTED_EVT, event => this.setData(event.getData()), this);
    this.group.scaleY = 0;
    tween(this.group).to({ scaleY: 1 }, opening).call(() => {
      for (const one of shining) one.visible = true;
      g.SoundMgr.playSound(SOUND_GAINSOUND1);
    });
  }

  private turn() {
    this.lightImage.rotation += turning;
  }

  private setData(baseId: number) {
    const row = g.GACtrl.getBaseInfo(baseId);
    this.nameLab.text = row?.name ?? '';
    this.attrLab.text = row?.position ?? '';
    this.artefact.show(baseId);
  }

  private closeGetAwardUi() {
    g.BackpackCtrl.showMidAutumnEndReward();
    g.GACtrl.closeGetAwardUi();
  }

  override onDestroy(): void {
    stopTick(this.turn, this);
    removeTweens(this.group);
    this.artefact.clear();
    super.onDestroy();
  }
}
