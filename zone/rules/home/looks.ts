/** What players can wear, and keeping them in step with what they wear. */
import bubbleTable from '../../../resource/config/game/bubble_data.json' with { type: 'json' };
import titleTable from '../../../resource/config/game/designation_data.json' with { type: 'json' };
import borderTable from '../../../resource/config/game/image_frame_data.json' with { type: 'json' };
import { lookType } from '../../../src/core/lists/SettingConst.ts';
import type { BubbleRow, HeadBorderRow } from '../../../src/features/home/settings/SettingModel.ts';
import type { Random } from '../../battle/random.ts';
import { push } from '../../desk.ts';
import type { Role } from '../../role.ts';
import { Told } from '../../server/told.ts';

/** A title, head border or chat bubble in a wardrobe. */
export interface OwnedLook {
  /** Its kind, by `lookType`. */
  key: number;
  id: number;
  /** When it runs out, in seconds; 0 never. */
  time: number;
}

const borders: HeadBorderRow[] = Object.values(borderTable[1]);
const bubbles: BubbleRow[] = Object.values(bubbleTable[1]);

/** What items give to wear when they are used, and for how long. Titles have the ids of their items. */
const worth = new Map<number | undefined, OwnedLook>([
  ...Object.values(titleTable[1]).map(({ id }) => [id, { key: lookType.title, id, time: 0 }] as const),
  ...borders.map(({ item_id, id, time }) => [item_id, { key: lookType.headBorder, id, time }] as const),
  ...bubbles.map(({ item_id, id, time }) => [item_id, { key: lookType.bubble, id, time }] as const),
]);

/** The messages that tell of a new look. */
const news: Record<number, 12214 | 12224 | 12252> = { [lookType.title]: 12214, [lookType.headBorder]: 12224, [lookType.bubble]: 12252 };

/** Hangs what an item gives into the wardrobe, or makes it last longer; answers whether that was of any use. */
export function unpackLook(role: Role, baseId: number, now: number): boolean {
  const look = worth.get(baseId);
  if (!look) return false;
  const { key, id, time } = look;
  let owned = role.wardrobe.find(one => one.key === key && one.id === id);
  if (owned && !owned.time) return false;
  if (!owned) role.wardrobe.push(owned = { key, id, time: 0 });
  if (time) owned.time = Math.max(owned.time, now) + time;
  push(role, news[key], { id, time: owned.time });
  return true;
}

/** What has run out is gone, also from who wears it; borders for what was paid come in. Answers whether anything has changed. */
export function tidyWardrobe(role: Role, now: number): boolean {
  const before = role.wardrobe;

  for (const { id, show } of borders) {
    const isDue = show && role.money >= show && !role.wardrobe.some(one => one.key === lookType.headBorder && one.id === id);
    if (isDue) role.wardrobe = [...role.wardrobe, { key: lookType.headBorder, id, time: 0 }];
  }
  const isOver = ({ time }: OwnedLook) => time > 0 && time <= now;
  if (role.wardrobe.some(isOver)) {
    for (const { key, id } of role.wardrobe.filter(isOver)) if (worn(role, key) === id) wear(role, key, 0);
    role.wardrobe = role.wardrobe.filter(one => !isOver(one));
  }
  return role.wardrobe !== before;
}

export const worn = (role: Readonly<Role>, kind: number): number => role.looks.find(({ key }) => key === kind)?.val ?? 0;

export function wear(role: Role, kind: number, id: number): void {
  role.looks = role.looks.map(look => look.key === kind ? { ...look, val: id } : look);
}

/** Whoever has a VIP rank shows it beside his name; answers whether he has a new one. */
export function showRank(role: Role): boolean {
  if (worn(role, lookType.vip) === role.vip_lev) return false;
  wear(role, lookType.vip, role.vip_lev);
  return true;
}

/** The zone's people wear what everybody can have. */
export function dressUp(role: Role, random: Random): void {
  showRank(role);
  const choices = { [lookType.title]: [0, 3000001, 3000002], [lookType.bubble]: bubbles.map(({ id }) => id) };
  for (const [kind, ids] of Object.entries(choices)) wear(role, Number(kind), random.some(ids, 1)[0]);
}

/** What clients know: the full role message tells them. */
const told = new Told<Role['looks']>();

/** Pushes the looks that have changed since. */
export function tellLooks(role: Readonly<Role>): void {
  const known = told.get(role);
  const list = role.looks.filter(look => !known?.includes(look));
  told.set(role, role.looks);
  if (known && list.length) push(role, 12201, { list });
}
