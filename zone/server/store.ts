import { existsSync, mkdirSync, readdirSync, readFileSync, renameSync, rmSync } from 'node:fs';
import { open } from 'node:fs/promises';
import { join } from 'node:path';
import { int64 } from '../../src/net/int64.ts';
import { Records } from '../battle/Records.ts';
import { asTheyWere, championsOf, firstPlayerId, inhabitantsOf, zoneOfPerson } from '../people/people.ts';
import { grownUp } from '../people/growth.ts';
import { Role, World } from '../role.ts';
import { copied } from './copies.ts';
import { isServer, isZone } from './zones.ts';

/** What could not be written waits so long for the next attempt, in milliseconds. */
const retryTime = 5000;

/** This file names the drafts that wait to be put in their places; all of them are whole. */
const batch = 'batch';

/** What has a file of its own. */
type Kept = Role | World | Records;

/** The zone's memory: a file for each role, one for the world and one for battles, each always whole on disk. */
export class Store {
  readonly world = new World();
  /** Whoever changes it touches it. */
  readonly records = new Records();
  /** Those of players, and those of the zones' people that have changed or were asked for. */
  private readonly roles = new Map<string, Role>();
  /** The zones whose people are among them, and the level that the best of these had reached then. */
  private readonly populated = new Map<number, number>();
  /** The level that the best of all zones' people have reached now; the zone tells it. */
  reached = () => grownUp;
  private level?: number;
  /** What may have changed since it was last written. */
  private readonly touched = new Set<Kept>();
  /** What may have changed since the players were told. */
  readonly untold = new Set<Role>();
  /** What each file holds. */
  private readonly written = new Map<string, string>();
  private nextId = firstPlayerId;
  private timer?: NodeJS.Timeout;
  private writing = Promise.resolve();
  private isClosed = false;
  /** Hears of each attempt to write that fails. */
  onFailure?: () => void;

  /**
   * @param mend brings up to date what older versions have saved; it throws for a role that can't be played.
   * @param gatherTime how long changes are gathered before they are written, in milliseconds.
   */
  constructor(private readonly folder: string, private readonly mend: (role: Role) => void = () => {}, private readonly gatherTime = 200) {
    mkdirSync(folder, { recursive: true });
    this.finishBatch();
    for (const file of readdirSync(folder)) {
      this.nextId = Math.max(this.nextId, parseInt(file) + 1 || 0);
      if (/^(\d+|world|battles)\.json$/.test(file)) this.load(file);
    }
  }

  /** A role to look at. */
  look(rid: int64): Readonly<Role> | undefined {
    const zoneId = zoneOfPerson(rid);
    if (zoneId !== undefined) this.populate(zoneId);
    return this.roles.get(rid.dataStr);
  }

  /** The same for who is only shown: of zones that nobody has asked for yet the best are known without all their people. */
  glimpse(rid: int64): Readonly<Role> | undefined {
    const zoneId = zoneOfPerson(rid);
    const isUnknown = zoneId !== undefined && isServer(zoneId) && !this.populated.has(zoneId);
    return isUnknown && championsOf(zoneId, this.level).find(one => one.rid.isEqual(rid)) || this.look(rid);
  }

  /** A role that is about to be changed. */
  find(rid: int64): Role | undefined {
    const known = this.look(rid);
    const role = known && this.own(known);
    if (role) this.touch(role);
    return role;
  }

  /** Every player's role, to look at; `find` the one that you change. */
  all(): Readonly<Role>[] {
    return [...this.roles.values()].filter(({ rid }) => zoneOfPerson(rid) === undefined);
  }

  /** Who lives in a zone, its invented people included; to look at as well. With a day they are as far as they had come when it began. */
  inhabitants(zoneId: number, day?: number): Readonly<Role>[] {
    this.populate(zoneId);
    const now = [...this.roles.values()].filter(role => role.zone_id === zoneId);
    const then = day === undefined ? undefined : this.levelOn(day);
    return then === undefined || then === this.populated.get(zoneId) || !isZone(zoneId) ? now : asTheyWere(now, inhabitantsOf(zoneId, then));
  }

  /** The level that the best of the people had reached when a day began; none before the first that is known. */
  private levelOn(day: number): number | undefined {
    const { levels_by_day: levels } = this.world;
    return levels[Math.max(...Object.keys(levels).map(Number).filter(one => one <= day))];
  }

  /** Time has passed, or players have: the people may have come further. */
  growPeople(): void {
    this.level = this.reached();
  }

  /** The same when a day begins: its contests are settled with the people as they are now. */
  growForDay(day: number): void {
    this.growPeople();
    if (day in this.world.levels_by_day) return;
    this.world.levels_by_day[day] = this.level!;
    this.touch(this.world);
  }

  private populate(zoneId: number) {
    const now = this.level ??= this.reached();
    if (this.populated.get(zoneId) === now || !isServer(zoneId)) return;
    const make = (reached: number) => isZone(zoneId) ? inhabitantsOf(zoneId, reached) : championsOf(zoneId, reached);
    const before = this.world.people_levels[zoneId] ?? grownUp;
    const younger = before === now ? [] : make(before);
    this.populated.set(zoneId, now);
    this.world.people_levels[zoneId] = now;
    for (const [index, made] of make(now).entries()) {
      const id = made.rid.dataStr;
      const known = this.roles.get(id);
      if (known && !younger.length) continue;
      // Two of him would be written into one file.
      if (known) this.touched.delete(known);
      this.roles.set(id, made as Role);
      if (known && !Object.isFrozen(known)) this.keepDeeds(known, younger[index], made);
    }
  }

  /** Somebody who has grown keeps what has happened to him meanwhile. */
  private keepDeeds(known: Role, before: Readonly<Role>, made: Readonly<Role>) {
    const deeds = Object.entries(known).filter(([key, value]) => JSON.stringify(value) !== JSON.stringify(before[key as keyof Role]));
    if (!deeds.length) return;
    const grown = this.own(made);
    Object.assign(grown, Object.fromEntries(deeds));
    this.touch(grown);
  }

  /** Gives a new role its id, and keeps it. */
  add(role: Role): Role {
    role.rid = new int64(0, 0);
    role.rid.dataNum = this.nextId++;
    this.roles.set(role.rid.dataStr, role);
    this.touch(role);
    return role;
  }

  /** It has changed, or will before this call of a desk is over: it is written soon. */
  touch(one: Kept): void {
    this.touched.add(one);
    if (one instanceof Role) this.untold.add(one);
    this.writeIn(this.gatherTime);
  }

  /** People who haven't changed yet are the same in all stores: one who is about to gets a life of his own. */
  private own(role: Readonly<Role>): Role {
    if (!Object.isFrozen(role)) return role as Role;
    const person = copied(role) as Role;
    this.roles.set(person.rid.dataStr, person);
    this.written.set(fileOf(person), JSON.stringify(role));
    return person;
  }

  private writeIn(time: number) {
    this.timer ??= setTimeout(() => void this.flush(), time);
  }

  /** Writes all changes now. */
  flush(): Promise<void> {
    clearTimeout(this.timer);
    this.timer = undefined;
    return this.writing = this.writing.then(() => this.write());
  }

  /** Writes all changes, the last time. */
  close(): Promise<void> {
    this.isClosed = true;
    return this.flush();
  }

  private load(file: string) {
    const path = join(this.folder, file);
    try {
      const content = readFileSync(path, 'utf8');
      const saved = JSON.parse(content, revive);
      if (file === 'world.json') {
        this.loadWorld(saved);
      } else if (file === 'battles.json') {
        restore(this.records, saved);
      } else {
        const id = (saved.rid as int64).dataStr;
        if (`${id}.json` !== file) throw new Error(`It holds the role ${id}`);
        const role = restore(new Role(), saved);
        this.mend(role);
        this.roles.set(id, role);
      }
      this.written.set(file, content);
    } catch (error) {
      const aside = `${path}.damaged-${Date.now()}`;
      renameSync(path, aside);
      console.error(`zone: ${path} is damaged and was set aside as ${aside}:`, error);
    }
  }

  /** Older ones held the battles too. */
  private loadWorld({ battles, last_battle: last, ...saved }: Record<string, unknown>) {
    restore(this.world, saved);
    if (!battles) return;
    restore(this.records, { battles, last });
    this.touch(this.records);
  }

  /** All drafts first, then the batch: what changed together, a trade say, also counts together. */
  private async write() {
    let touched: Kept[] = [];
    try {
      if (!existsSync(this.folder)) this.beginAnew();
      this.finishBatch();
      touched = [...this.touched];
      this.touched.clear();
      const changed = touched.map(one => ({ file: fileOf(one), content: JSON.stringify(one) }))
        .filter(({ file, content }) => this.written.get(file) !== content);
      await Promise.all(changed.map(({ file, content }) => writeDraft(this.draftOf(file), content)));
      if (!changed.length) return;
      await writeDraft(this.draftOf(batch), JSON.stringify(changed.map(({ file }) => file)));
      renameSync(this.draftOf(batch), join(this.folder, batch));
      for (const { file, content } of changed) this.written.set(file, content);
      this.finishBatch();
    } catch (error) {
      console.error('zone: roles could not be saved:', error);
      // Another store may have the folder by now.
      if (this.isClosed) return;
      for (const one of touched) this.touched.add(one);
      this.writeIn(retryTime);
      this.onFailure?.();
    }
  }

  /** Puts the drafts in their places; whoever was killed while doing so goes on when he begins again. */
  private finishBatch() {
    const list = join(this.folder, batch);
    if (!existsSync(list)) return;
    for (const file of JSON.parse(readFileSync(list, 'utf8')) as string[]) {
      if (existsSync(this.draftOf(file))) renameSync(this.draftOf(file), join(this.folder, file));
    }
    rmSync(list);
  }

  /** Somebody has deleted the folder: all that it held is written again. */
  private beginAnew() {
    mkdirSync(this.folder, { recursive: true });
    this.written.clear();
    for (const one of [this.world, this.records, ...this.all()]) this.touched.add(one as Kept);
  }

  private draftOf(file: string) {
    return join(this.folder, `${file}.draft`);
  }
}

function fileOf(one: Kept): string {
  if (one instanceof Role) return `${one.rid.dataStr}.json`;
  return one instanceof World ? 'world.json' : 'battles.json';
}

async function writeDraft(path: string, content: string) {
  const file = await open(path, 'w');
  try {
    await file.writeFile(content);
    await file.sync();
  } finally {
    await file.close();
  }
}

/** Ids come back as what they were. */
function revive(_key: string, value: unknown): unknown {
  if (!isRecord(value) || !('m_highInt' in value)) return value;
  return new int64(Number(value.m_highInt), Number(value.m_lowInt));
}

/** Lays what was saved over the first values; what the file doesn't have keeps them. */
function restore<T extends object>(target: T, saved: object): T {
  for (const [key, value] of Object.entries(saved)) {
    const present = target[key as keyof T];
    if (present instanceof Object && !(value instanceof Object)) throw new TypeError(`${key} is ${value}`);
    if (isRecord(present) && isRecord(value)) restore(present, value);
    else target[key as keyof T] = value;
  }
  return target;
}

const isRecord = (value: unknown): value is Record<string, unknown> =>
  value instanceof Object && !Array.isArray(value) && !(value instanceof int64);
