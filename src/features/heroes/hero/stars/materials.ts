/** What a star takes, as tables write it, and who fits: client and zone go by the same rules. */
import type { HeroStarUpNodeVo } from '../records.ts';

/** A kind of hero whose star is to rise. */
interface Kind {
  id: number;
  /** The stars with which it comes, and its faction. */
  star: number;
  realm: number;
}

type Group = Partial<Pick<HeroStarUpNodeVo, 'base_id' | 'star' | 'realm' | 'num' | 'isSelf' | 'itemIdArr'>>;

const itemsOf = (ids: string[]) => ids.map(Number).filter(id => id);

/** By the word that a group begins with: whom it asks for, by the fields that follow. */
const groups: Record<string, (kind: Kind, ...fields: string[]) => Group> = {
  self: ({ id, star, realm }, num) => ({ base_id: id, star, realm, num: Number(num), isSelf: true }),
  self_point: ({ id, realm }, star, num) => ({ base_id: id, star: Number(star), realm, num: Number(num), isSelf: true }),
  realm_rand: ({ realm }, star, num) => ({ base_id: 0, star: Number(star), realm, num: Number(num), isSelf: false }),
  realm_rand_or_other1_or_other2: ({ realm }, star, num, ...items) =>
    ({ base_id: 0, star: Number(star), realm, num: Number(num), isSelf: false, itemIdArr: itemsOf(items.slice(0, 2)) }),
  rand: (_, star, num) => ({ base_id: 0, star: Number(star), realm: 0, num: Number(num), isSelf: false }),
  random: (_, star, num, ...items) =>
    ({ base_id: 0, star: Number(star), realm: 0, num: Number(num), isSelf: false, itemIdArr: itemsOf(items) }),
};

/** From "{self,1},{realm_rand,5,2}". Copies that are asked for are reserved from there on. */
export function materialsOf(kind: Kind, text: string): HeroStarUpNodeVo[] {
  let listIndex = 0;
  let reserved = { needSelfBaseId: 0, needSelfNum: 0 };
  if (!text) return [];
  return text.split('},{').map(piece => {
    const [word, ...fields] = piece.replace('{', '').replace('}', '').split(',');
    const group = Object.hasOwn(groups, word) ? { ...groups[word](kind, ...fields), listIndex: listIndex++ } : {};
    if (word === 'self') reserved = { needSelfBaseId: kind.id, needSelfNum: Number(fields[0]) };
    return { ...group, isItem: false, ...reserved } as HeroStarUpNodeVo;
  });
}

/** Whether a hero is one of those whom a group asks for. */
export function fits(node: Pick<HeroStarUpNodeVo, 'base_id' | 'star' | 'realm'>, hero: { base_id: number; star: number; realm: number }): boolean {
  return hero.star === node.star && (!node.base_id || hero.base_id === node.base_id) && (!node.realm || hero.realm === node.realm);
}
