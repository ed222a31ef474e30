import { type Item, item } from '../../rules/items.ts';

export const bag = () => ({
  /** The bag, and the god animals; no two entries have the same id. */
  items: [
    item(1, 1000080, { quantity: 3 }), item(2, 2000010), item(3, 1002110), item(4, 3313010), item(5, 4203010, { quantity: 30 }),
    item(6, 3200010, { quantity: 20 }), item(7, 1002010, { quantity: 5 }),
  ],
  god_animals: [] as Item[],
  /** The highest id among the entries that are used up. None is given out again: a late request would reach another item. */
  last_used_id: 0,
});
