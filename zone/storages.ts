/** Keeps what each client knows of its bag and its god animals in step with what the role owns. */
import { storageTypeGroup } from '../src/core/lists/BackpackConst.ts';
import type { Answer } from '../src/net/schema/index.ts';
import { push } from './desk.ts';
import type { Item } from './items.ts';
import type { Role } from './role.ts';

/** The storages that clients keep. */
export const kept = [storageTypeGroup.backpack, storageTypeGroup.godAnimal];

/** By storage, the entries that the client was told of, as they were then. */
const told = new WeakMap<Readonly<Role>, Map<number, Map<number, string>>>();

const storageOf = (role: Readonly<Role>, type: number): Item[] =>
  type === storageTypeGroup.backpack ? role.items : type === storageTypeGroup.godAnimal ? role.god_animals : [];

const marks = (items: Item[]) => new Map(items.map(one => [one.id, JSON.stringify(one)]));

/** The client enters anew, and will ask. */
export function forgetStorages(role: Readonly<Role>): void {
  told.set(role, new Map());
}

/** A whole storage; from now on the client hears of its changes. */
export function listStorage(role: Readonly<Role>, storagetype: number): Answer<17000> {
  const items = storageOf(role, storagetype);
  told.get(role)?.set(storagetype, marks(items));
  return { storagetype, items };
}

/** Pushes what has changed in the storages that the client knows. */
export function tellStorages(role: Readonly<Role>): void {
  for (const [storagetype, before] of told.get(role) ?? []) {
    const items = storageOf(role, storagetype);
    const now = marks(items);
    const gone = [...before.keys()].filter(id => !now.has(id)).map(id => ({ id }));
    const changed = items.filter(({ id }) => now.get(id) !== before.get(id));
    told.get(role)!.set(storagetype, now);
    if (gone.length) push(role, 17002, { storagetype, items: gone });
    if (changed.length) push(role, 17001, { storagetype, items: changed });
  }
}
