/** A player for tests: plays the real client against a zone of its own, without a browser, on a clock that stands between steps. */
import { existsSync, mkdtempSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { format } from 'node:util';
import { expect, type MockInstance, onTestFinished, vi } from 'vitest';
import { catalogue } from '../art/catalogue.ts';
import { readResources } from '../art/serve.ts';
import { g } from '../src/core/g.ts';
import type { DisplayObject } from '../src/engine/display/DisplayObject.ts';
import { endGame } from '../src/engine/end.ts';
import { storage } from '../src/engine/page.ts';
import { setImageDecoder } from '../src/engine/resources/images.ts';
import { resources } from '../src/engine/resources/ResourceManager.ts';
import { Socket } from '../src/engine/socket.ts';
import { Stage } from '../src/engine/Stage.ts';
import { EditableText } from '../src/engine/text/EditableText.ts';
import { clock } from '../src/engine/ticker.ts';
import { partUnder } from '../src/engine/touch.ts';
import { List } from '../src/engine/ui/List.ts';
import { Scroller } from '../src/engine/ui/Scroller.ts';
import { startGame } from '../src/game.ts';
import { tellAll } from '../zone/server/changes.ts';
import type { Gate } from '../zone/desk.ts';
import { startZone } from '../zone/index.ts';
import { Role } from '../zone/role.ts';
import type { Zone } from '../zone/zone.ts';
import { decodeImage } from './canvases.ts';
import { NearLine } from './line.ts';
// The game loads them by itself; here they are there at once, whatever the clock says.
import 'virtual:theme';
import 'virtual:screens';
import '../src/laterRooms.ts';
import '../src/featureRooms.ts';
import '../src/eventRooms.ts';
import '../src/features/devtools/monitors/monitors.ts';
import { isShown, isWithin } from '../src/core/utils/display.ts';
import { findPart, listIn, openViews, pathOf } from './parts.ts';

const frameTime = 1000 / 45;
/** Here every name is painted; players find only what the catalogue lists. */
const built = new Set(catalogue(await readResources()));
/** Zones write all the time, which would take longer than many a test: here seldom, into memory, and at their end. */
const anHour = 3_600_000;
const fastFolder = existsSync('/dev/shm') ? '/dev/shm' : tmpdir();
/** How long an answer may take, by the game's clock, before the player gives up. */
const patience = 10_000;

/** Starts a zone and the game, and logs in; the role has what is given here. */
export async function play(role?: Partial<Role>): Promise<Player> {
  return enter(await openGame(), role);
}

/** The same on a tall phone with a notch. */
export async function playBelowNotch(role?: Partial<Role>): Promise<Player> {
  const player = await openGame();
  const notch = vi.spyOn(g.GameWorld, 'haireHeight', 'get').mockReturnValue(90);
  onTestFinished(() => notch.mockRestore());
  player.stage.resize(720, 1560);
  return enter(player, role);
}

async function enter(player: Player, role: Partial<Role> = {}): Promise<Player> {
  const name = role.name ?? '云中鹤';
  player.zone.store.add(Object.assign(new Role(), { account: name, zone_id: 1, name, ...role }));
  await player.login(name);
  return player;
}

/**
 * Starts a zone and the game, with options in the page's address ("?platform=release"), and stays at its first screen. The zone finds what
 * it has `saved` before, by the names of its files.
 */
export async function openGame(options = '', firstView = 'loginUi', saved: Record<string, string> = {}): Promise<Player> {
  const folder = mkdtempSync(join(fastFolder, 'player-'));
  for (const [file, content] of Object.entries(saved)) writeFileSync(join(folder, file), content);
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout', 'setInterval', 'clearInterval', 'Date'], now: new Date(2026, 0, 5, 10) });
  const server = await startZone({ folder, gatherTime: anHour, now: () => Date.now() });
  const player = new Player(server.zone, `http://127.0.0.1:${server.port}`);
  onTestFinished(async () => {
    await player.close();
    await server.close();
    vi.useRealTimers();
    rmSync(folder, { recursive: true });
    expect(player.complaints, 'what the game and the zone complained of').toEqual([]);
  });
  await player.open(options);
  await player.until(firstView);
  return player;
}

export class Player {
  readonly stage = new Stage(720, 1280);
  /** Errors that the game and the zone reported: the test fails with them, unless it takes out those that it expects. */
  readonly complaints: string[] = [];
  /** The commands that came from the zone since the last thing the player did. */
  private heard: number[] = [];
  /** Packets that came and wait: the client takes one a frame. */
  private packets = 0;
  /** Files under way: the clock stands still for them. */
  private loading = 0;
  private isReloading = false;
  private now = 0;
  private readonly ears = [
    vi.spyOn(console, 'error').mockImplementation((...words) => void this.complaints.push(format(...words))),
    vi.spyOn(console, 'log').mockImplementation(() => {}),
    vi.spyOn(console, 'warn').mockImplementation((...words) => void process.stderr.write(`${format(...words)}\n`)),
  ];

  /** Nobody listens, and music takes seconds to compose: sounds come without any. */
  private readonly silent: string[] = [];

  constructor(readonly zone: Zone, private readonly origin: string) {}

  async open(options: string): Promise<void> {
    clock.now = () => this.now;
    // The zone may send the player on to another address.
    const address = new URL((await fetch(`${this.origin}/${options}`)).url);
    vi.stubGlobal('location', Object.assign(address, { reload: () => this.isReloading = true }));
    const fetchNow = globalThis.fetch;
    vi.stubGlobal('fetch', (address: string, options?: RequestInit) => this.load(async () => {
      const headers = { ...options?.headers, Referer: location.href };
      const isSound = address.includes('/audio/');
      if (isSound) this.silent.push(address);
      const answer = isSound ? new Response() : await fetchNow(new URL(address, this.origin), { ...options, headers });
      const asset = /assets\/.*/.exec(address)?.[0];
      if (asset && answer.ok && !built.has(asset)) this.complaints.push(`the production build lacks ${asset}: see art/catalogue.ts`);
      return new Response(await answer.arrayBuffer(), { status: answer.status, headers: answer.headers });
    }));
    setImageDecoder(bytes => this.load(() => decodeImage(bytes)));
    Socket.connect = () => new NearLine(this.zone, command => {
      this.heard.push(command);
      this.packets++;
    }) as unknown as WebSocket;
    startGame(this.stage);
  }

  /** The page loads anew: of the game before, only what the browser keeps is left. */
  private restart() {
    this.isReloading = false;
    this.stage.removeChildren();
    endGame();
    startGame(this.stage);
  }

  private async load<T>(read: () => Promise<T>): Promise<T> {
    this.loading++;
    try {
      return await read();
    } finally {
      this.loading--;
    }
  }

  /** Nothing of this game may reach into the next one. */
  async close(): Promise<void> {
    while (this.loading) await new Promise<void>(setImmediate);
    this.stage.removeChildren();
    endGame();
    for (const sound of this.silent) resources.destroy(sound);
    storage.clear();
    vi.unstubAllGlobals();
    vi.unstubAllEnvs();
    for (const ear of this.ears) ear.mockRestore();
  }

  /** From the login screen into the city. */
  async login(name: string): Promise<void> {
    await this.giveAccount(name);
    await this.enterZone();
  }

  /** From the login screen to the zone that is proposed. */
  async giveAccount(name: string): Promise<void> {
    this.type('loginUi', 'input', name);
    await this.tap('loginUi', 'loginBtn');
    await this.until('selectServerUi');
  }

  /** From the zone that is chosen into the city; news that lie over it are put away first. */
  async enterZone(): Promise<void> {
    if (this.sees('ggSysUi')) {
      await this.tap('ggSysUi', 'cp0');
      await this.wait(600);
    }
    await this.tap('selectServerUi', 'cp4');
    await this.until('cityMainUi');
    // What play asks for at its beginning comes too.
    while (this.packets) await this.frame();
  }

  // ---- time

  /** Lets the game run for some milliseconds of its own time. */
  async wait(ms: number): Promise<void> {
    for (const end = this.now + ms; this.now < end;) await this.frame();
  }

  /** The same at full speed, while nothing is on its way from the zone or from afar; hours go by with fewer pictures. */
  hurry(ms: number, between = frameTime): void {
    for (const end = this.now + ms; this.now < end;) this.draw(between);
  }

  /** Waits until the zone has sent a command, and the client has dealt with all that came. */
  async answer(command: number): Promise<void> {
    for (const end = this.now + patience; !this.heard.includes(command) || this.packets;) {
      if (this.now > end) throw new Error(`No ${command} came; what came: ${this.heard.join(', ') || 'nothing'}`);
      await this.frame();
    }
  }

  /** Waits until a screen has opened, or until something else holds. */
  async until(view: string | (() => unknown)): Promise<void> {
    const isThere = typeof view === 'string' ? () => this.sees(view) : view;
    for (const end = this.now + patience; !isThere();) {
      if (this.now > end) throw new Error(`${view} doesn't come; what is open: ${openViews().join(', ')}`);
      await this.frame();
    }
    if (typeof view !== 'string') return;
    // It comes with a movement, and nobody taps what still flies.
    await this.wait(600);
  }

  private async frame() {
    // Files and pictures arrive in real time, whatever the clock says.
    do await new Promise<void>(setImmediate); while (this.loading);
    if (this.isReloading) this.restart();
    this.draw();
    if (this.packets) this.packets--;
  }

  private draw(passed = frameTime) {
    this.now += passed;
    vi.advanceTimersByTime(passed);
    this.stage.frame();
  }

  // ---- fingers

  /**
   * Taps a part of a screen, as a finger would: what covers it gets the tap, and the test fails. What lies further on in a
   * list is scrolled to. A part in a row is named "list.3.getBtn".
   */
  async tap(view: string, part: string): Promise<void> {
    for (const { index, 1: row } of part.matchAll(/\.(\d+)/g)) {
      await this.showRow(this.part(view, part.slice(0, index)), Number(row));
    }
    await this.touch(this.part(view, part));
  }

  /** Taps a row of a screen's list; without a name, of the first that shows. */
  async tapRow(view: string, index: number, name?: string): Promise<void> {
    const list = name ? this.part(view, name) : listIn(this.part(view));
    if (!list) throw new Error(`${view} shows no list`);
    await this.touch(await this.showRow(list, index));
  }

  /** Goes through a list from its start until a row is there: only those that show are built. */
  private async showRow(list: DisplayObject, index: number): Promise<DisplayObject> {
    if (!(list instanceof List)) throw new Error(`${pathOf(list)} is no list`);
    if (index >= list.count) throw new Error(`${pathOf(list)} has only ${list.count} rows`);
    const scroller = list.parent as Scroller;
    for (let page = 0; !list.getRow(index); page++) {
      if (!isShown(list) || page > list.count) throw new Error(`${pathOf(list)} doesn't show its row ${index}`);
      scroller.scrollH = page * scroller.width;
      scroller.scrollV = page * scroller.height;
      await this.frame();
    }
    return list.getRow(index)!;
  }

  private async touch(part: DisplayObject) {
    await this.scrollTo(part);
    const { x, y } = middleOf(part);
    const under = partUnder(this.stage, x, y);
    if (!isWithin(under, part)) throw new Error(`${pathOf(part)} can't be tapped: ${whyNot(part, under)}`);
    await this.touchAt(x, y);
  }

  /** Taps a place of the stage, whatever lies there. */
  async touchAt(x: number, y: number): Promise<void> {
    this.heard = [];
    // He sees what he taps.
    while (this.stage.touches.isSurprised(x, y)) await this.frame();
    this.stage.touches.begin(x, y);
    await this.wait(50);
    this.stage.touches.end(x, y);
    await this.wait(50);
  }

  /** Drags what lies at a part to another one, as a finger would, and lets go there. */
  async drag(view: string, from: string, to: string): Promise<void> {
    const [start, end] = [from, to].map(path => middleOf(this.part(view, path)));
    this.stage.touches.begin(start.x, start.y);
    for (let step = 1; step <= 5; step++) {
      this.stage.touches.move(start.x + (end.x - start.x) * step / 5, start.y + (end.y - start.y) * step / 5);
      await this.frame();
    }
    this.heard = [];
    this.stage.touches.end(end.x, end.y);
    await this.wait(50);
  }

  /** Whoever wants to tap something brings it into view first. */
  private async scrollTo(part: DisplayObject) {
    for (let one = part.parent; one; one = one.parent) {
      if (!(one instanceof Scroller)) continue;
      const { x, y } = one.globalToLocal(middleOf(part).x, middleOf(part).y);
      if (x < 0 || x > one.width) one.scrollH += x - one.width / 2;
      if (y < 0 || y > one.height) one.scrollV += y - one.height / 2;
      await this.frame();
    }
  }

  type(view: string, part: string, text: string): void {
    const field = this.part(view, part);
    if (!(field instanceof EditableText)) throw new Error(`${pathOf(field)} can't be typed into`);
    field.type(text);
  }

  // ---- eyes

  /** What the zone keeps of the role in play: whoever changes it changes what the player owns. */
  get role(): Role {
    return this.zone.store.find(g.RoleCtrl.getRoleInfo()!.rid)!;
  }

  /** The client hears what has changed about the role, as after each request. */
  tell(): void {
    this.zone.store.touch(this.role);
    tellAll(this.zone);
  }

  /** The zone answers a command in another way, until the test takes that back. */
  spoil(command: keyof Gate, reply: () => unknown): MockInstance {
    const spoilt = vi.spyOn(this.zone.gate as Record<keyof Gate, () => unknown>, command).mockImplementation(reply);
    onTestFinished(() => spoilt.mockRestore());
    return spoilt;
  }

  /** The text that a part shows. */
  read(view: string, part: string): string {
    const one = this.part(view, part) as DisplayObject & { text?: string; label?: string };
    return one.text ?? one.label ?? '';
  }

  /** Whether a screen, or a part of it, can be seen. */
  sees(view: string, part?: string): boolean {
    const one = this.find(view, part);
    return !!one && isShown(one);
  }

  /** How many of an item or a currency the player has, by what the game knows. */
  owns(baseId: number): number {
    return g.PropsCtrl.getGoodsNumByBaseId(baseId);
  }

  private part(view: string, part?: string): DisplayObject {
    const one = this.find(view, part);
    if (!one) throw new Error(this.find(view) ? `${view} has no ${part}` : `${view} isn't open: ${openViews().join(', ')}`);
    return one;
  }

  private find(view: string, part?: string): DisplayObject | null {
    return findPart(this.stage, view, part);
  }
}

export const middleOf = (part: DisplayObject) => part.localToGlobal(part.width / 2, part.height / 2);

function whyNot(part: DisplayObject, under?: DisplayObject): string {
  if (!isShown(part)) return 'it is hidden';
  return under && part.touchEnabled ? `${pathOf(under)} covers it` : 'it takes no touches';
}
