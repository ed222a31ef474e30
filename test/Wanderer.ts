/** A player who knows nothing and tries everything: he taps whatever takes taps, the least tapped first, and beside windows. */
import { type DisplayObject, pixi } from '../src/engine/display/DisplayObject.ts';
import { Image } from '../src/engine/display/Image.ts';
import { EditableText } from '../src/engine/text/EditableText.ts';
import { Label } from '../src/engine/text/Label.ts';
import { Component } from '../src/engine/ui/Component.ts';
import { List } from '../src/engine/ui/List.ts';
import { Scroller } from '../src/engine/ui/Scroller.ts';
import { g } from '../src/core/g.ts';
import { openFeature, type Way } from '../src/core/view/openFeature.ts';
import { dailyWays, taskWays } from '../src/features/goals/tasks/ways.ts';
import { actionWays, activityWays, funcWays, reminderWays } from '../src/features/home/city/ways.ts';
import { itemWays } from '../src/features/items/bag/ways.ts';
import { findTargets, inspect } from './inspect.ts';
import { openViews, pathOf } from './parts.ts';
import type { Player } from './player.ts';

/** After so many taps without a new screen he begins anew, … */
const boredom = 60;
/** … or where he has tapped everything so often. */
const enough = 2;
/** … and so many he tries to get out of what is open: a battle that goes on behind the city alone may take forty. */
const stubbornness = 80;

/** The city with its bars, from which every way begins, and what may float over it. */
const home = ['cityMainUi', 'mainUpUi', 'chatHBUi', 'chatUi'];

/** Names of buttons, or of their skins, that usually lead out of a screen; the last is the city's tab. */
const exits = /(close|back|return|quit|leave|exit|skip|pass|confirm|sure|ok|cancel)[^.]*$|funcBtn1$/i;

const ways = [...new Map([activityWays, funcWays, actionWays, reminderWays, taskWays, dailyWays, itemWays]
  .flatMap(table => Object.values(table) as (Way | readonly Way[])[])
  .flatMap(one => typeof one[0] === 'string' ? [one as Way] : one as readonly Way[])
  // These only say that there is nothing.
  .filter(([ctrl]) => ctrl !== 'GlobalCtrl' && ctrl !== 'GmCtrl')
  .map(way => [JSON.stringify(way), way])).values()];

interface Tap {
  path: string;
  /** Whether it looks as if it led out of the screen. */
  isExit?: boolean;
  act: () => Promise<void> | void;
}

export class Wanderer {
  /** Hears that he begins anew. */
  onBeginning?: () => void;
  /** The screens that he has seen, each with the taps that led there. */
  readonly seen = new Map<string, string>();
  /** What was wrong, with his last taps. */
  readonly faults = new Map<string, string>();
  /** What looks wrong to a machine, with the picture that shows it. */
  readonly blemishes = new Map<string, string>();
  /** The skins of the pages that he has seen. */
  private readonly pages = new Set<unknown>();
  /** How often he has tapped each part, and how often something came of it. */
  private readonly taps = new Map<string, { count: number; effects: number }>();
  /** His last taps. */
  private trail: string[] = [];
  /** How many taps ago he saw a new screen. */
  private idle = boredom;
  /** Whether something says that a feature isn't open yet. */
  private wasClosed = false;
  /** The way that he takes next. */
  private next: number;

  /** @param random decides between equals; @param look sees each new screen, and each new page of one. */
  constructor(
    private readonly player: Player, private readonly name: string,
    private readonly random: () => number, private readonly look?: (picture: string) => Promise<void>,
  ) {
    this.next = Math.floor(random() * ways.length);
  }

  async step(): Promise<void> {
    if (this.idle >= boredom) await this.beginAnew();
    const choices = this.choices();
    const count = ({ path }: Tap) => this.taps.get(path)?.count ?? 0;
    const least = Math.min(...choices.map(count));
    if (least >= enough) this.idle = boredom;
    const equals = choices.filter(one => count(one) === least);
    await this.do(equals[Math.floor(this.random() * equals.length)]);
  }

  /** Parts that he has tapped in vain, more than once. */
  get dead(): string[] {
    const isDead = (path: string, { count, effects }: { count: number; effects: number }) => count > 1 && !effects && !path.includes(', ');
    return [...this.taps].filter(([path, record]) => isDead(path, record)).map(([path]) => path);
  }

  private choices(): Tap[] {
    const { stage } = this.player;
    const targets = findTargets(stage).map(({ part, x, y }): Tap => ({
      path: nameOf(part),
      isExit: [nameOf(part), part instanceof Component && part.skinName].some(name => typeof name === 'string' && exits.test(name)),
      act: () => this.player.touchAt(x, y).then(() => part instanceof EditableText && part.stage ? part.type('道友') : undefined),
    }));
    const top = openViews().at(-1);
    const beside = [[360, 1250], [360, 30], [6, 640]].map(([x, y]): Tap =>
      ({ path: `${top}, beside at ${x} ${y}`, act: () => this.player.touchAt(x, y) }));
    return [...targets, ...beside, ...scrollersIn(stage).map(one => scrolling(one))];
  }

  private async do({ path, act }: Tap): Promise<void> {
    const { player } = this;
    const before = pictureOf(player.stage);
    const record = this.taps.get(path) ?? { count: 0, effects: 0 };
    this.taps.set(path, record);
    this.trail = [...this.trail.slice(-7), path];
    await this.mindful(async () => {
      await act();
      await player.wait(g.GameWorld.isFighting ? 1500 : 350);
    });
    record.count++;
    if (pictureOf(player.stage) !== before) record.effects++;
    await this.lookAround();
  }

  private async lookAround(): Promise<void> {
    this.idle++;
    const news = openViews().filter(view => view && !this.seen.has(view));
    for (const view of news) this.seen.set(view, this.trail.join(' > '));
    if (news.length) this.idle = 0;
    if (this.look) await this.lookAt(news);
  }

  /** Looks at new screens, and at new pages of the one on top, once they stand still. */
  private async lookAt(news: string[]): Promise<void> {
    const top = openViews().findLast(view => view && !home.includes(view)) ?? home[0];
    const pages = pagesIn(this.player.stage).filter(page => !this.pages.has(page));
    for (const page of pages) this.pages.add(page);
    const picture = news.length ? news.at(-1)! : pages.length && `${top}-${pages.at(-1)}`;
    if (!picture) return;
    await this.mindful(() => this.player.wait(600));
    await this.look!(picture);
    const view = this.player.stage.getChildByName(top);
    if (!view) return;
    for (const blemish of inspect(this.player.stage, view)) if (!this.blemishes.has(blemish)) this.blemishes.set(blemish, picture);
  }

  /** Keeps what the game or the zone complain of. */
  private async mindful(act: () => Promise<void>): Promise<void> {
    try {
      await act();
    } catch (error) {
      this.note(`thrown: ${(error as Error).stack}`);
    }
    for (const complaint of this.player.complaints.splice(0)) this.note(complaint);
    const isClosed = textsIn(this.player.stage).some(text => text.includes('暂未开放'));
    if (isClosed && !this.wasClosed) this.note(`暂未开放: ${this.trail.at(-1)}`);
    this.wasClosed = isClosed;
  }

  private note(fault: string) {
    if (!this.faults.has(fault)) this.faults.set(fault, this.trail.join(' > '));
  }

  /** Back in the city he takes the next way that he knows of. */
  private async beginAnew(): Promise<void> {
    this.onBeginning?.();
    await this.goHome();
    const way = ways[this.next++ % ways.length];
    this.trail = [`[${way.join(' ')}]`];
    await this.mindful(async () => {
      openFeature(...way);
      await this.player.wait(1000);
    });
    await this.lookAround();
    this.idle = 0;
  }

  private async goHome(): Promise<void> {
    const { player } = this;
    // He has logged out.
    if (player.sees('loginBgUi')) return this.mindful(() => this.reload());
    const others = () => openViews().filter(view => view && !home.includes(view));
    const tried: string[] = [];
    const count = ({ path }: Tap) => tried.filter(one => one === path).length;
    while (tried.length < stubbornness && (others().length || g.GameWorld.isFighting)) {
      const choices = this.choices().toReversed();
      const ends = choices.filter(({ isExit }) => isExit);
      const beside = choices.filter(({ path }) => path.includes(', beside'));
      // Now and then something else may help.
      const [tap] = (tried.length % 5 === 4 ? choices : ends.length ? ends : beside).toSorted((one, other) => count(one) - count(other));
      tried.push(tap.path);
      await this.do(tap);
    }
    if (player.sees('cityMainUi') && !others().length) return;
    this.note(`can't leave ${others().join(', ')}`);
    await this.mindful(() => this.reload());
  }

  /** As in a browser: he logs in again. */
  private async reload(): Promise<void> {
    location.reload();
    await this.player.until('loginUi');
    await this.player.login(this.name);
  }
}

/** Few rows are tabs or ways, each for itself; of many, one is like the other. */
function nameOf(part: DisplayObject): string {
  const row = part.parent instanceof List && part.parent.count < 12 ? `.${part.parent.children.indexOf(part)}` : '';
  return `${pathOf(part)}${row}`;
}

function* shownIn(one: DisplayObject): Generator<DisplayObject> {
  if (!one.visible || !one.alpha || !pixi(one).isDisplayObject) return;
  yield one;
  for (const child of one.children) yield* shownIn(child);
}

/** The skins of all that is as large as a page. */
const pagesIn = (stage: DisplayObject) => [...shownIn(stage)].flatMap(one =>
  one instanceof Component && one.width > 450 && one.height > 300 && typeof one.skinName === 'string' ? one.skinName : []);

const scrollersIn = (stage: DisplayObject) => [...shownIn(stage)].filter((one): one is Scroller =>
  one instanceof Scroller && (one.contentHeight > one.height + 2 || one.contentWidth > one.width + 2));

const scrolling = (one: Scroller): Tap => ({
  path: `${pathOf(one)}, scrolled`,
  act() {
    const { scrollV, scrollH, width, height, contentWidth, contentHeight } = one;
    one.scrollV = scrollV + height >= contentHeight - 2 ? 0 : scrollV + height * .8;
    one.scrollH = scrollH + width >= contentWidth - 2 ? 0 : scrollH + width * .8;
  },
});

const textsIn = (stage: DisplayObject) => [...shownIn(stage)].flatMap(one => one instanceof Label ? one.text : []);

/** What there is to see, without times that run. */
function pictureOf(stage: DisplayObject): string {
  const parts: string[] = [];
  for (const one of shownIn(stage)) {
    if (one instanceof Label) parts.push(one.text.replace(/\d+[:：]\d+|\d+秒/g, ''));
    else parts.push(one.name, one instanceof Image && typeof one.source === 'string' ? one.source : '');
  }
  return parts.join('|');
}
