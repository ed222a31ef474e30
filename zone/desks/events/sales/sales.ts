import { activityIds } from '../../../../src/features/events/activityHall/DesenoActivityConst.ts';
import { NOTICE_TYPE } from '../../../../src/core/lists/BackpackConst.ts';
import { recordOfDress } from '../../../battle/shows.ts';
import { type Desk, type Feature, push } from '../../../desk.ts';
import type { Role } from '../../../role.ts';
import { amount } from '../../../rules/amount.ts';
import { hallOf, timesOf } from '../../../rules/events/calendar.ts';
import { guestOf } from '../../../rules/events/guests.ts';
import { enterRun, runOf } from '../../../rules/events/runs.ts';
import { missingSkin, skinOf } from '../../../rules/events/skins.ts';
import { type Gain, gainOf } from '../../../rules/items.ts';
import { products, type Sale } from '../../../rules/shops/pay.ts';
import { keptByEvents } from '../../../server/told.ts';
import type { Zone } from '../../../zone.ts';
import { reward } from '../../items/bag.ts';
import { prizesFor } from '../games/archery.ts';

/** Something that an event sells so often in a run, worth seven times what its price buys in gold. */
interface Ware {
  charge_id: number;
  limit: number;
  items: Gain[];
}

const ware = (charge_id: number, limit: number, ...items: string[]): Ware => ({ charge_id, limit, items: items.map(gainOf) });
const worth = (price: number) => price * 7;

// ---- packs, by the command that lists them

type PackCommand = 19035 | 19076 | 19083 | 19091;

const {
  festivalPacks, feastPacks, beastPacks, artifactPacks, beastArtifactPacks, jade, skins, festivalMarket, feastMarket, beastMarket, rarities,
} = activityIds;

const packs: Record<PackCommand, Record<number, Ware>> = {
  19035: {
    [feastPacks]: ware(17002, 3, '1000180,0,10', '1000080,0,4', '1002150,0,1', '1000050,0,40'),
    [festivalPacks]: ware(17001, 3, '1000180,0,8', '1000080,0,6', '1002150,0,1', '1000050,0,30'),
    [beastPacks]: ware(17006, 3, '1000180,0,8', '1000190,0,8', '1002150,0,1', '1000050,0,30'),
  },
  19076: {
    [artifactPacks]: ware(17011, 3, '1000270,0,15', '1000430,0,40', '1000080,0,4'),
    [beastArtifactPacks]: ware(17012, 3, '1000270,0,15', '1000430,0,40', '1000240,0,4'),
  },
  19083: { [skins]: ware(17021, 1, '1000050,0,60', '1000080,0,8') },
  19091: { [jade]: ware(17013, 3, '2580510,0,1', '1002150,0,4', '1000080,0,8') },
};

// ---- markets: the first row of each is free

type MarketCommand = 19031 | 19301;

const markets: Record<MarketCommand, Record<number, Ware[]>> = {
  19031: {
    [festivalMarket]: [
      ware(17101, 1, 'gold,60', '1000050,0,5'), ware(17102, 3, '1000080,0,1', '1000050,0,15'), ware(17103, 2, '1000180,0,6', '1000050,0,40'),
      ware(17104, 1, '1002150,0,2', '1000080,0,8'),
    ],
    [feastMarket]: [
      ware(17111, 1, 'gold,60', '1002110,0,5'), ware(17112, 3, '1000180,0,1', '1002110,0,20'), ware(17113, 2, '1000120,0,5', '1000050,0,40'),
      ware(17114, 1, '1002150,0,2', '1000180,0,8'),
    ],
    [beastMarket]: [
      ware(17121, 1, 'gold,60', '1000150,0,10'), ware(17122, 3, '1001160,0,1', '1000150,0,20'), ware(17123, 2, '1001160,0,5', '1000160,0,6'),
      ware(17124, 1, '1002150,0,2', '1000240,0,8'),
    ],
  },
  19301: {
    [rarities]: [
      ware(17131, 1, 'gold,60', '1000160,0,1'), ware(17132, 3, '1000240,0,1', '1000160,0,2'), ware(17133, 2, '1000120,0,5', '1001200,0,20'),
      ware(17134, 1, '1002070,0,2', '1000120,0,6'),
    ],
    // The list asks for a market, its page for a pack.
    [jade]: [],
  },
};

const timesBought = (role: Readonly<Role>, activity: number, { charge_id }: Ware, zone: Zone) => runOf(role, activity, zone)?.bought[charge_id] ?? 0;
const quantities = (gains: Gain[]) => gains.map(({ base_id, num: quantity }) => ({ base_id, quantity }));
const idsOf = (events: Record<number, unknown>) => Object.keys(events).map(Number);

/** What all of them are told alike. */
function frame(role: Role, activity_id: number, zone: Zone) {
  const times = timesOf(role, activity_id, zone);
  return { activity_id, entrance: hallOf(role, activity_id, zone), status: Number(!!times), end_time: times?.end_time ?? 0 };
}

function offer(role: Role, activity: number, one: Ware, zone: Zone) {
  const { name: gift_name, price } = products[one.charge_id]!;
  const items = quantities(itemsOf(role, activity, one, zone));
  return { ...frame(role, activity, zone), gift_name,
    list: [{ charge_id: one.charge_id, items, buy_times: timesBought(role, activity, one, zone), limit: one.limit, origin: worth(price), price }] };
}

/** The dress that comes with its pack: one that the player lacks, and doesn't win at archery meanwhile; or the one that he has bought. */
const dressFor = (role: Readonly<Role>, zone: Zone) => runOf(role, skins, zone)?.count || missingSkin(role, prizesFor(role, zone));

function itemsOf(role: Role, activity: number, { items }: Ware, zone: Zone): Gain[] {
  const dress = activity === skins && dressFor(role, zone);
  return dress ? [{ base_id: dress, num: 1 }, ...items] : items;
}

const lists = {
  19035: keptByEvents(19035, idsOf(packs[19035]), (role, activity, zone) => {
    const { hero: hero_base_id, record } = guestOf(zone);
    return { ...offer(role, activity, packs[19035][activity], zone), unique_id: 0, hero_base_id, skid_id: 0, record_id: amount(record) };
  }),
  19076: keptByEvents(19076, idsOf(packs[19076]), (role, activity, zone) => offer(role, activity, packs[19076][activity], zone)),
  19083: keptByEvents(19083, idsOf(packs[19083]), (role, activity, zone) => {
    const dress = dressFor(role, zone);
    const { hero_id: hero_base_id = 0, skin_id: skid_id = 0 } = skinOf(dress) ?? {};
    return { ...offer(role, activity, packs[19083][activity], zone), hero_base_id, skid_id, record_id: amount(dress && recordOfDress(dress)) };
  }),
  19091: keptByEvents(19091, idsOf(packs[19091]), (role, activity, zone) =>
    ({ ...offer(role, activity, packs[19091][activity], zone), hero_base_id: 0, skid_id: 0 })),
  19031: keptByEvents(19031, idsOf(markets[19031]), (role, activity, zone) => describeMarket(role, activity, markets[19031][activity], zone)),
  19301: keptByEvents(19301, idsOf(markets[19301]), (role, activity, zone) => describeMarket(role, activity, markets[19301][activity], zone)),
};

function describeMarket(role: Role, activity: number, wares: Ware[], zone: Zone) {
  const good_list = wares.map(one => ({ charge_id: one.charge_id, left_times: one.limit - timesBought(role, activity, one, zone), items: quantities(one.items) }));
  return { ...frame(role, activity, zone), unique_id: 0, good_list };
}

// ---- the till

const saleOf = (activity: number, one: Ware, told: (role: Role, buy_times: number, zone: Zone) => void): Sale => ({
  obstacle(role, zone) {
    const times = timesOf(role, activity, zone);
    if (!times || zone.seconds >= times.end_time) return '活动已结束';
    return timesBought(role, activity, one, zone) >= one.limit ? '购买次数已用完' : undefined;
  },
  deliver(role, zone) {
    const gains = itemsOf(role, activity, one, zone);
    const run = enterRun(role, activity, zone)!;
    if (activity === skins) run.count = dressFor(role, zone);
    const buy_times = run.bought[one.charge_id] = (run.bought[one.charge_id] ?? 0) + 1;
    reward(role, gains, NOTICE_TYPE.popup);
    told(role, buy_times, zone);
  },
});

const boughtBy = { 19035: 19038, 19076: 19077, 19083: 19084, 19091: 19092 } as const;
const commandsOf = <Command extends number>(all: Record<Command, unknown>) => Object.keys(all).map(Number) as Command[];

const packSales = commandsOf(packs).flatMap(command => Object.entries(packs[command]).map(([id, one]) => {
  const activity = Number(id);
  return [one.charge_id, saleOf(activity, one, (role, buy_times, zone) => {
    // The client counts along.
    lists[command].list(role, activity, zone);
    push(role, boughtBy[command], { res: 1, msg: '', activity_id: activity, charge_id: one.charge_id, buy_times });
  })] as const;
}));

const marketSales = commandsOf(markets).flatMap(command => Object.entries(markets[command]).flatMap(([id, wares]) => wares.map(one =>
  [one.charge_id, saleOf(Number(id), one, () => {})] as const)));

const desk = {
  19031: (role, { activity_id }, zone) => lists[19031].list(role, activity_id, zone),
  19035: (role, { activity_id }, zone) => lists[19035].list(role, activity_id, zone),
  19076: (role, { activity_id }, zone) => lists[19076].list(role, activity_id, zone),
  19083: (role, { activity_id }, zone) => lists[19083].list(role, activity_id, zone),
  19091: (role, { activity_id }, zone) => lists[19091].list(role, activity_id, zone),
  19301: (role, { activity_id }, zone) => lists[19301].list(role, activity_id, zone),
} satisfies Desk;

/** What events sell for money. */
export const eventSales = {
  desk, sales: Object.fromEntries([...packSales, ...marketSales]),
  tell(role, zone) {
    for (const list of Object.values(lists)) list.tell(role, zone);
  },
} satisfies Feature;
