/** Keeps what each client knows of its bag and its god animals in step with what the role owns. */
import { storageTypeGroup } from '../../src/core/lists/BackpackConst.ts';
import type { Answer } from '../../src/net/schema/index.ts';
import { answer, type Message, push } from '../desk.ts';
import type { Item } from '../rules/items.ts';
import type { Role } from '../role.ts';
import { ToldList } from './told.ts';

/** The storages that clients keep. */
const kept = [storageTypeGroup.backpack, storageTypeGroup.godAnimal].map(type => ({ type, told: new ToldList<Item>() }));

const storageOf = (role: Readonly<Role>, type: number): Item[] =>
  type === storageTypeGroup.backpack ? role.items : type === storageTypeGroup.godAnimal ? role.god_animals : [];

/** A whole storage; from now on the client hears of its changes. */
export function listStorage(role: Readonly<Role>, storagetype: number): Answer<17000> {
  const items = storageOf(role, storagetype);
  kept.find(({ type }) => type === storagetype)?.told.mark(role, items);
  return { storagetype, items };
}

export const listStorages = (role: Readonly<Role>): Message[] => kept.map(({ type }) => answer(17000, listStorage(role, type)));

/** Pushes what has changed in the storages that the client knows. */
export function tellStorages(role: Readonly<Role>): void {
  for (const { type: storagetype, told } of kept) {
    const news = told.news(role, storageOf(role, storagetype));
    if (!news) continue;
    const changed = [...news.changed, ...news.fresh];
    if (news.gone.length) push(role, 17002, { storagetype, items: news.gone });
    if (changed.length) push(role, 17001, { storagetype, items: changed });
  }
}
