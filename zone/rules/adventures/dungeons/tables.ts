/** The tables of all dungeons, and what their rewards are to a player. */
import table from '../../../../resource/config/game/dungeon_data.json' with { type: 'json' };
import type { BoxRow, DungeonRow, KindRow, PriceRow } from '../../../../src/features/adventures/dungeons/DailyDungeonModel.ts';
import type { DungeonReward } from '../../../../src/features/adventures/dungeons/rewards.ts';
import { nthPrice } from '../../../../src/features/shops/shop/prices.ts';
import { earnedIn } from '../../battles/campaign.ts';
import type { Gain } from '../../items.ts';
import type { Role } from '../../../role.ts';
import type { Zone } from '../../../zone.ts';

type Rows<Row> = Readonly<Record<number, Row | undefined>>;

export const dungeonRows = table.baseConfig as unknown as Rows<DungeonRow>;
export const kindRows: Rows<KindRow> = table.typeConfig;
export const boxRows: Rows<BoxRow> = table.costAwardConfig;
const prices: PriceRow[] = Object.values(table.costConfig);

const rowsByKind = new Map<number, DungeonRow[]>();
for (const row of Object.values(table.baseConfig) as unknown as DungeonRow[]) rowsByKind.set(row.type, [...rowsByKind.get(row.type) ?? [], row]);

/** From the easiest on. */
export const dungeonsOf = (kind: number): readonly DungeonRow[] => rowsByKind.get(kind) ?? [];

const pricesOf = (kind: number) => prices.filter(({ type }) => type === kind);
/** How many attempts of a kind are for sale in a day, and what the n-th costs. */
export const mostSold = (kind: number): number => pricesOf(kind).length;
export const priceOfNth = (kind: number, number: number): number | undefined => nthPrice(pricesOf(kind), number)?.gold;

/** Hours are worth what the player's campaign brings in them. */
export const gainsFrom = (role: Readonly<Role>, rewards: readonly DungeonReward[], zone: Zone): Gain[] => rewards.map(({ base_id, num = 0, hours = 0 }) =>
  ({ base_id, num: num + (hours && earnedIn(role, hours * 60, zone).find(one => one.base_id === base_id)?.num || 0) }));
