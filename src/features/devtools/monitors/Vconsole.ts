import { g } from '../../../core/g.ts';
import { timeLayout } from '../../../core/utils/time.ts';
import { Group } from '../../../engine/display/Group.ts';
import { Shape } from '../../../engine/display/Shape.ts';
import { atEnd } from '../../../engine/end.ts';
import { runningSkeletons } from '../../../engine/skeleton/running.ts';
import { Label, type TextRun } from '../../../engine/text/Label.ts';
import type { TouchEvent } from '../../../engine/touch.ts';
import { ArrayCollection } from '../../../engine/ui/ArrayCollection.ts';
import { ItemRenderer } from '../../../engine/ui/ItemRenderer.ts';
import { List } from '../../../engine/ui/List.ts';
import { Scroller } from '../../../engine/ui/Scroller.ts';
import { LoadLog } from './LoadLog.ts';

/** What the console is told, and how it shows here. */
const sources = { log: ['<Log>', 0xffffff], error: ['<Error>', 0xfc0202], warn: ['<Warn>', 0x00fc00] } as const;
/** Beyond so many lines the oldest one goes with each that comes. */
const mostLines = 800;
const [buttonWidth, buttonHeight] = [80, 30];
/** Above the panel. */
const headroom = 100;

/** Shows on the device what the program writes to the console: a button in the corner of the stage opens it. */
export class Vconsole {
  private lines: TextRun[] = [];
  /** As they stood when the panel was opened. */
  private readonly shown = new ArrayCollection<TextRun>();
  /** Its caption tells how many skeletons move. */
  private readonly corner = makeButton('Vconsole', 0, 0, () => {});
  private readonly panel = Object.assign(new Group(), { name: 'ListRoot', y: headroom, visible: false });
  private readonly scroller = Object.assign(new Scroller(), { name: 'lineScroller', percentWidth: 100, percentHeight: 100 });
  private mayTap = false;

  constructor() {
    const stage = g.GameWorld.worldStage!;
    const layer = stage.addChild(Object.assign(new Group(), { name: 'VconsoleLayer', touchEnabled: false }));
    this.fillPanel(stage.width, stage.height - headroom);
    Object.assign(this.corner, { x: stage.width - buttonWidth, y: stage.height - buttonHeight });
    layer.addChild(this.panel);
    layer.addChild(this.corner);
    this.corner.addEventListener('touchBegin', () => this.mayTap = true);
    this.corner.addEventListener('touchMove', this.drag, this);
    this.corner.addEventListener('touchEnd', () => this.mayTap && this.toggle());
    for (const source of Object.keys(sources) as (keyof typeof sources)[]) this.listenTo(source);
    const timer = setInterval(() => captionOf(this.corner).text = `${runningSkeletons()}`, 1000);
    atEnd(() => clearInterval(timer));
  }

  private fillPanel(width: number, height: number) {
    const ground = new Shape();
    ground.graphics.rect(0, 0, width, height).fill({ color: 0, alpha: .9 });
    this.scroller.viewport = Object.assign(new List(), { name: 'lineList', itemRenderer: LogLine, dataProvider: this.shown });
    Object.assign(this.panel, { width, height });
    const buttons = [
      makeButton('清除界面数据', 100, -buttonHeight, () => this.clear()),
      makeButton('复制', 190, -buttonHeight, () => g.PlatformMgr.copyText(this.shown.source.map(({ text }) => text).join(''))),
      makeButton('加载日志', 280, -buttonHeight, () => LoadLog.getLog()),
    ];
    for (const one of [ground, this.scroller, ...buttons]) this.panel.addChild(one);
  }

  // ---- the lines

  /** The browser's own console hears everything first. */
  private listenTo(source: keyof typeof sources) {
    const before = console[source];
    console[source] = (...values: unknown[]) => {
      before(values);
      this.add(source, values);
    };
    atEnd(() => void (console[source] = before));
  }

  private add(source: keyof typeof sources, values: unknown[]) {
    if (this.lines.length > mostLines) this.lines.shift();
    const [tag, textColor] = sources[source];
    const time = timeLayout(Date.now() / 1000, true, true, false);
    this.lines.push({ text: `${this.lines.length ? '\n' : ''}${time} ${tag} ${values.map(plain).join(',')}`, style: { textColor } });
  }

  private clear() {
    this.lines = [];
    this.shown.source = [];
  }

  // ---- the panel

  /** Whoever moves a finger on the button drags it. */
  private drag({ stageX, stageY }: TouchEvent) {
    this.mayTap = false;
    Object.assign(this.corner, { x: stageX - buttonWidth / 2, y: stageY - buttonHeight / 2 });
  }

  private toggle() {
    this.panel.visible = !this.panel.visible;
    if (!this.panel.visible) return;
    this.shown.source = [...this.lines];
    this.scroller.validateNow();
    this.scroller.scrollV = this.scroller.contentHeight - this.scroller.height;
  }
}

/** What can't be written as a text must not stop who has written it. */
function plain(value: unknown): string {
  try {
    return String(value);
  } catch {
    return typeof value;
  }
}

/** A line of the console: only those that show are painted. */
class LogLine extends ItemRenderer<TextRun | undefined> {
  private readonly label = this.addChild(Object.assign(new Label(), { left: 0, right: 0, size: 10, lineSpacing: 3 }));

  constructor() {
    super();
    // The theme's rows are cards of paper.
    this.skinName = '';
    this.touchEnabled = false;
  }

  protected override dataChanged(): void {
    if (this.data) this.label.textFlow = [{ ...this.data, text: this.data.text.trimStart() }];
  }
}

function makeButton(caption: string, x: number, y: number, act: () => void): Group {
  const button = Object.assign(new Group(), { name: caption, x, y, width: buttonWidth, height: buttonHeight, touchEnabled: true, touchChildren: false });
  const ground = new Shape();
  ground.graphics.rect(0, 0, buttonWidth, buttonHeight).fill(0x2f8a73);
  button.addChild(ground);
  button.addChild(Object.assign(new Label(caption), { name: 'caption', size: 10, horizontalCenter: 0, verticalCenter: 0 }));
  button.addEventListener('tap', act);
  return button;
}

const captionOf = (button: Group) => button.getChildByName('caption') as Label;
