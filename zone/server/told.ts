/** What clients have been told: with each entering a client begins anew. */
import type { Answer, AnswerNumber } from '../../src/net/schema/index.ts';
import { answer, type Message, present, push, refuse } from '../desk.ts';
import type { Role } from '../role.ts';
import type { Session } from '../session.ts';
import type { Zone } from '../zone.ts';
import { copied, isSame } from './copies.ts';

/** Something that a role's client knows. */
export class Told<T> {
  private readonly known = new WeakMap<Session, T>();

  get(role: Readonly<Role>): T | undefined {
    const session = present.get(role);
    return session && this.known.get(session);
  }

  set(role: Readonly<Role>, value: T): void {
    const session = present.get(role);
    if (session) this.known.set(session, value);
  }
}

/**
 * A message that clients ask for once and keep: from then on they hear of each change. Its `tell` and `missed` go into the feature's
 * record, its `list` answers the request.
 */
export function keptByClient<N extends AnswerNumber>(command: N, read: (role: Role, zone: Zone) => Answer<N>) {
  const told = new Told<string>();
  const list = (role: Role, zone: Zone) => {
    const record = read(role, zone);
    told.set(role, JSON.stringify(record));
    return record;
  };
  return {
    list,
    tell(role: Role, zone: Zone): void {
      const known = told.get(role);
      if (known !== undefined && known !== JSON.stringify(read(role, zone))) push(role, command, list(role, zone));
    },
    missed: (role: Role, zone: Zone): Message[] => [answer(command, list(role, zone))],
  };
}

/** The same for events that share a command: each has its own message. Clients ask for them again by themselves when the line had dropped. */
export function keptByEvents<N extends AnswerNumber>(command: N, activities: readonly number[], read: (role: Role, activity: number, zone: Zone) => Answer<N>) {
  const events = new Map(activities.map(activity => [activity, keptByClient(command, (role, zone) => read(role, activity, zone))]));
  return {
    list: (role: Role, activity: number, zone: Zone): Answer<N> => events.get(activity)?.list(role, zone) ?? refuse(12096, '活动已结束'),
    tell(role: Role, zone: Zone): void {
      for (const event of events.values()) event.tell(role, zone);
    },
  };
}

/** Things with ids, in a list that clients keep: they hear which are gone, changed or new. */
export class ToldList<One extends { id: number }> {
  private readonly told = new Told<Map<number, One>>();

  /** Who keeps a copy of each anyway, the same one while nothing changes, may lend it. */
  constructor(private readonly lent: (one: One, role: Readonly<Role>) => One | undefined = () => undefined) {}

  knows(role: Readonly<Role>): boolean {
    return !!this.told.get(role);
  }

  /** The client is told all of it. */
  mark(role: Readonly<Role>, list: readonly One[]): void {
    const before = this.told.get(role);
    this.told.set(role, new Map(list.map(one => {
      const known = before?.get(one.id);
      return [one.id, this.lent(one, role) ?? (known && isSame(one, known) ? known : copied(one))];
    })));
  }

  /** What is other than the client knows, and will know now; nothing for who hasn't asked. */
  news(role: Readonly<Role>, list: readonly One[]): { gone: { id: number }[]; changed: One[]; fresh: One[] } | undefined {
    const before = this.told.get(role);
    if (!before) return undefined;
    this.mark(role, list);
    const now = this.told.get(role)!;
    return {
      gone: [...before.keys()].filter(id => !now.has(id)).map(id => ({ id })),
      changed: list.filter(({ id }) => before.has(id) && now.get(id) !== before.get(id)),
      fresh: list.filter(({ id }) => !before.has(id)),
    };
  }
}
