import type { Group } from '../engine/display/Group.ts';
import type { Image } from '../engine/display/Image.ts';
import { Ease } from '../engine/ease.ts';
import type { GameEvent } from '../engine/events.ts';
import { BitmapLabel } from '../engine/text/BitmapLabel.ts';
import { removeTweens, tween } from '../engine/tween.ts';
import { g } from '../core/g.ts';
import type { NotifyViewEvent } from '../core/mvc/NotifyViewEvent.ts';
import { ViewUiBase } from '../core/view/ViewUiBase.ts';
import { type ActivityRow, SET_ACTIVITY_BTN_RED_EVT, SHOW_ACTIVITY_BTN_EVT, trainees } from './CityCtrl.ts';
import { CityMainActBtn } from './CityMainActBtn.ts';

/** The buildings, as the controller numbers them. */
const buildings = [1, 2, 3, 4, 5, 6];

/** The round buttons at the foot, as the controller numbers them. */
const actions = { friend: 1, email: 2, rank: 3, bag: 9, task: 10, chat: 12, xunbao: 13 };

/** The home city: its houses in the clouds, the heroes in the court, and the way to everything that the game offers. */
export class CityMainUi extends ViewUiBase {
  declare courtGroup: Group;
  declare woodenMan: Image;
  declare actGroup: Group;

  constructor() {
    super();
    this.isMainUp = this.isMainDown = true;
    this.aSkCplLit();
    this.skinName = 'CityMainUiSkin';
    this.vCtrl = g.CityCtrl;
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.actGroup.y += g.GameWorld.haireHeight;
    for (const building of buildings) this.addButton(`gp${building}`, () => g.CityCtrl.selectFunc(building), 1.05);
    for (const [name, action] of Object.entries(actions)) this.addButton(`${name}FunGp`, () => g.CityCtrl.selectAction(action));
    for (const [index, hero] of trainees.entries()) Object.assign(this.getChildByName(`trainee${index}`)!, { hero });
    this.aDEvtLit(SHOW_ACTIVITY_BTN_EVT, this.showActivityBtns, this);
    this.aDEvtLit(SET_ACTIVITY_BTN_RED_EVT, this.showReds, this);
    this.addObjEvtLit(this.courtGroup, 'blow', this.showBlow, this);
    g.CityCtrl.initShowBtnList();
  }

  override onDestroy(): void {
    super.onDestroy();
    removeTweens(this.woodenMan);
  }

  private addButton(name: string, tapped: () => void, scale?: number) {
    const button = this.getChildByName(name)!;
    this.addVTapLit(button, tapped);
    this.vSRegUiClkEft(button, scale);
  }

  // ---- activities

  private showActivityBtns(event: NotifyViewEvent) {
    for (const one of [...this.actGroup.children]) one.destroy();
    const rows: ActivityRow[] = event.getData();
    const counts = [0, 0, 0, 0];
    for (const row of rows) {
      const button = new CityMainActBtn(row);
      Object.assign(button, { name: `activity${row.id}` }, places[row.icon_type](counts[row.icon_type]++));
      this.actGroup.addChild(button);
      this.addVTapLit(button, () => g.CityCtrl.clickActivityBtn(row.id));
      this.vSRegUiClkEft(button);
    }
    this.showReds();
  }

  private showReds() {
    for (const { red, btnData } of this.actGroup.children as CityMainActBtn[]) red.visible = g.CityCtrl.hasRed(btnData.id);
  }

  // ---- the court

  /** A hero has struck: the wooden man shakes, and a number rises over him. */
  private showBlow({ data: blow }: GameEvent) {
    const man = this.woodenMan;
    removeTweens(man);
    tween(man).set({ rotation: 9 }).to({ rotation: -5 }, 110, Ease.sineInOut).to({ rotation: 2 }, 110, Ease.sineInOut).to({ rotation: 0 }, 110);
    const number = new BitmapLabel(`-${Math.round(8000 + Math.random() * 9000)}`, 'fightNum_hurt_fnt');
    const y = man.y - 230 - 40 * blow;
    Object.assign(number, { anchorOffsetX: number.width / 2, anchorOffsetY: number.height, x: man.x + 16 * blow, y, touchEnabled: false });
    this.courtGroup.addChild(number);
    tween(number).set({ scaleX: .5, scaleY: .5 }).to({ scaleX: 1, scaleY: 1 }, 160, Ease.backOut).wait(250)
      .to({ y: y - 60, alpha: 0 }, 350, Ease.quadIn).call(() => number.destroy());
  }
}

/** Where the buttons stand by their kind: rows of five from the right, a column at the left edge, one at the right. */
const places: Record<number, (index: number) => { x: number; y: number }> = {
  1: index => ({ x: 513 - 100 * (index % 5), y: 122 * Math.floor(index / 5) }),
  2: index => ({ x: 15, y: 143 * index }),
  3: index => ({ x: 610, y: 122 * index - 6 }),
};
