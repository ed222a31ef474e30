/** A player for tests: plays the real client against a zone of its own, without a browser, on a clock that stands between steps. */
import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { onTestFinished, vi } from 'vitest';
import type { DisplayObject } from '../src/engine/display/DisplayObject.ts';
import { Socket } from '../src/engine/socket.ts';
import { Stage } from '../src/engine/Stage.ts';
import { EditableText } from '../src/engine/text/EditableText.ts';
import { clock } from '../src/engine/ticker.ts';
import { partUnder } from '../src/engine/touch.ts';
import { loadOtherSkins } from '../src/engine/ui/theme.ts';
import { startGame } from '../src/game.ts';
import { startZone } from '../zone/index.ts';
import { Role } from '../zone/role.ts';
import { NearLine } from './line.ts';
import { findPart, isWithin, pathOf } from './parts.ts';

type LocalZone = Awaited<ReturnType<typeof startZone>>;

const frameTime = 1000 / 45;
/** How long an answer may take, by the game's clock, before the player gives up. */
const patience = 10_000;

/** Starts a zone and the game, and logs in; the role has what is given here. */
export async function play(role: Partial<Role> = {}): Promise<Player> {
  const player = await openGame();
  const name = role.name ?? '云中鹤';
  player.zone.zone.store.add(Object.assign(new Role(), { account: name, zone_id: 1, name, ...role }));
  await player.login(name);
  return player;
}

/** Starts a zone and the game, and stays at its first screen. */
export async function openGame(): Promise<Player> {
  const folder = mkdtempSync(join(tmpdir(), 'player-'));
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout', 'setInterval', 'clearInterval', 'Date'], now: new Date(2026, 0, 5, 10) });
  const zone = await startZone({ folder, now: () => Date.now() });
  const player = new Player(zone);
  onTestFinished(async () => {
    player.close();
    await zone.close();
    vi.useRealTimers();
    vi.unstubAllGlobals();
    rmSync(folder, { recursive: true });
  });
  await player.open();
  return player;
}

export class Player {
  readonly stage = new Stage(720, 1280);
  /** The commands that came from the zone since the last thing the player did. */
  private heard: number[] = [];
  /** Files under way: the clock stands still for them. */
  private loading = 0;
  private now = 0;

  constructor(readonly zone: LocalZone) {}

  async open(): Promise<void> {
    const origin = `http://127.0.0.1:${this.zone.port}`;
    const fetchNow = globalThis.fetch;
    clock.now = () => this.now;
    vi.stubGlobal('location', new URL(origin));
    vi.stubGlobal('fetch', async (address: string, options?: RequestInit) => {
      // Nobody listens, and music takes seconds to compose.
      if (address.includes('/audio/')) return new Response(new ArrayBuffer(0));
      this.loading++;
      try {
        const answer = await fetchNow(new URL(address, origin), options);
        const body = await answer.arrayBuffer();
        return new Response(body, { status: answer.status, headers: answer.headers });
      } finally {
        this.loading--;
      }
    });
    Socket.connect = () => new NearLine(this.zone.zone, command => this.heard.push(command)) as unknown as WebSocket;
    await startGame(this.stage);
    await loadOtherSkins();
    await this.wait(100);
  }

  close(): void {
    this.stage.removeChildren();
  }

  async login(name: string): Promise<void> {
    this.type('gateUi', 'nameInput', name);
    await this.tap('gateUi', 'enterBtn');
    await this.answer(12011);
    await this.wait(100);
  }

  // ---- time

  /** Lets the game run for some milliseconds of its own time. */
  async wait(ms: number): Promise<void> {
    for (const end = this.now + ms; this.now < end;) await this.frame();
  }

  /** Waits until the zone has sent a command. */
  async answer(command: number): Promise<void> {
    for (const end = this.now + patience; !this.heard.includes(command);) {
      if (this.now > end) throw new Error(`No ${command} came; what came: ${this.heard.join(', ') || 'nothing'}`);
      await this.frame();
    }
  }

  private async frame() {
    // Files and pictures arrive in real time, whatever the clock says.
    do await new Promise<void>(setImmediate); while (this.loading);
    this.now += frameTime;
    vi.advanceTimersByTime(frameTime);
    this.stage.frame();
  }

  // ---- fingers

  /** Taps a part of a screen, as a finger would: what covers it gets the tap, and the test fails. */
  async tap(view: string, part: string): Promise<void> {
    await this.touch(this.part(view, part));
  }

  /** Taps a row of a screen's list. */
  async tapRow(view: string, index: number, list?: string): Promise<void> {
    const rows = this.part(view, list) as DisplayObject & { getRow(index: number): DisplayObject | undefined };
    const row = rows.getRow(index);
    if (!row) throw new Error(`${pathOf(rows)} shows no row ${index}`);
    await this.touch(row);
  }

  private async touch(part: DisplayObject) {
    const { x, y } = part.localToGlobal(part.width / 2, part.height / 2);
    const under = partUnder(this.stage, x, y);
    if (!isWithin(under, part)) throw new Error(`${pathOf(part)} can't be tapped: ${under ? `${pathOf(under)} covers it` : 'it takes no touches'}`);
    this.heard = [];
    this.stage.touches.begin(x, y);
    await this.wait(50);
    this.stage.touches.end(x, y);
    await this.wait(50);
  }

  type(view: string, part: string, text: string): void {
    const field = this.part(view, part);
    if (!(field instanceof EditableText)) throw new Error(`${pathOf(field)} can't be typed into`);
    field.type(text);
  }

  // ---- eyes

  /** The text that a part shows. */
  read(view: string, part: string): string {
    const one = this.part(view, part) as DisplayObject & { text?: string; label?: string };
    return one.text ?? one.label ?? '';
  }

  /** Whether a screen, or a part of it, can be seen. */
  sees(view: string, part?: string): boolean {
    let one: DisplayObject | null = this.find(view, part);
    if (!one) return false;
    for (; one && one !== this.stage; one = one.parent) if (!one.visible || !one.alpha) return false;
    return !!one;
  }

  private part(view: string, part?: string): DisplayObject {
    const one = this.find(view, part);
    if (!one) throw new Error(this.find(view) ? `${view} has no ${part}` : `${view} isn't open: ${this.stage.children.map(screen => screen.name).join(', ')}`);
    return one;
  }

  private find(view: string, part?: string): DisplayObject | null {
    return findPart(this.stage, view, part);
  }
}
