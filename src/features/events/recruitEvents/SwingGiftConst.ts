import { eventNamed } from '../../../core/mvc/event.ts';
import type { Answer } from '../../../net/schema/index.ts';
import type { ItemRow, RewardVo } from '../../../ui/item/PropsCtrl.ts';

/** A pack at a discount: worth `origin`, sold for `price`, both in yuan, and bought `times` of `limit` times. */
export interface DiscountPack {
  /** Its charge id. */
  id: number;
  origin: number;
  price: number;
  limit: number;
  times: number;
  name: string;
  items: { rewVo: RewardVo; proVo?: ItemRow }[];
}

/** The packs that are sold at a discount, until when, and what is said about them. */
export interface LimitDtInfoVo {
  /** Their activity. */
  id: number;
  status: number;
  sTime: number;
  eTime: number;
  slogan: string;
  list: DiscountPack[];
}

/** The tabs of the hall where heroes are recruited; links name them. */
export const tabType = {
  tasks: 1, feast: 2, treasures: 3, artifacts: 4, artifactPacks: 5, skins: 6, packs: 7, market: 8, exchange: 9, payments: 10, otherPacks: 11, archery: 12,
  signIn: 13, heroStars: 14, morePacks: 15, rarities: 17, otherArtifactPacks: 20, treasureDig: 21, boss: 22, spending: 23, beastTasks: 24, beastFeast: 25, beastTreasures: 26,
  beastArtifacts: 27, otherMarket: 28, numberDraw: 29,
} as const;

/** How many draws of a kind were made today, and how many there can be. */
type Counter = { type: number; cur: number; max: number };

// ---- what the hall's model tells. An event that has opened, or is known anew, has the number of its message.

/** Recruits: heroes were drawn; a stage's reward was taken; today's draws have changed. First the one that is limited … */
export const SCMD_19036 = eventNamed('SCMD_19036');
export const SCMD_19037 = eventNamed<[drawn: Answer<19037>]>('SCMD_19037');
export const SCMD_19039 = eventNamed('SCMD_19039');
export const EVT19 = eventNamed<[counter: Counter]>('EVT19');
/** … then that of new heroes … */
export const SCMD_19078 = eventNamed('SCMD_19078');
export const SCMD_19079 = eventNamed<[drawn: Answer<19079>]>('SCMD_19079');
export const SCMD_19080 = eventNamed('SCMD_19080');
export const E21 = eventNamed<[counter: Counter]>('e21');
/** … and the one that favours a hero of choice: another was chosen. */
export const EVT26 = eventNamed('e26');
export const EVT27 = eventNamed<[drawn: Answer<19341>]>('e27');
export const EVT28 = eventNamed('e28');
export const EVT29 = eventNamed<[hero: number]>('e29');
export const EVT30 = eventNamed<[counter: Counter]>('e30');
/** What the hall's own model tells of restrictions: the draw is known anew, its wishes, something was drawn, a part of it has changed. */
export const SD_19305 = eventNamed('SD_19305');
export const SD_19306 = eventNamed<[libraries: Answer<19306>['wish_show_list']]>('SD_19306');
export const SD_19308 = eventNamed('SD_19308');
export const SD_19309 = eventNamed('SD_19309');
/** Today's draws of them. */
export const E20 = eventNamed<[counter: Counter]>('e20');

/** Markets. */
export const SCMD_19031 = eventNamed('SCMD_19031');
export const SCMD_19301 = eventNamed('SCMD_19301');

/** Packs, and that one was bought. */
export const SCMD_19035 = eventNamed<[packs: Answer<19035>]>('SCMD_19035');
export const SCMD_19038 = eventNamed<[bought: Answer<19038>]>('SCMD_19038');
export const SCMD_19076 = eventNamed('SCMD_19076');
export const SCMD_19077 = eventNamed('SCMD_19077');
export const SCMD_19083 = eventNamed<[packs: Answer<19083>]>('SCMD_19083');
export const SCMD_19084 = eventNamed<[bought: Answer<19084>]>('SCMD_19084');
export const SCMD_19091 = eventNamed<[packs: Answer<19091>]>('SCMD_19091');
export const SCMD_19092 = eventNamed<[bought: Answer<19092>]>('SCMD_19092');
/** Packs at a discount, as they are or as they are by now. */
export const EVT25 = eventNamed<[offer: LimitDtInfoVo]>('e25');

/** Rewards for days, for payments, for jade spent, for stars. */
export const SCMD_19033 = eventNamed('SCMD_19033');
export const SCMD_19040 = eventNamed('SCMD_19040');
export const EVT24 = eventNamed('e24');
export const SCMD_19081 = eventNamed('SCMD_19081');

/** Archery: an arrow has hit; arrows were bought. */
export const SCMD_19085 = eventNamed<[targets: Answer<19085>]>('SCMD_19085');
export const SCMD_19086 = eventNamed<[shot: Answer<19086>]>('SCMD_19086');
export const SCMD_19087 = eventNamed('SCMD_19087');

/** Of a task that brings a number: not done, done, won with it, and its prize taken. */
export const numberStatus = { open: 0, done: 1, won: 2, taken: 3 } as const;

/** The draw of numbers. */
export const EVT9 = eventNamed<[draw: Answer<19170>]>('EVT9');

/** A final treasure, as its popups show it: `status` 1 while it is ticked; and the layer where the player is. */
export type TreasureOption = Answer<19221>['option_list'][number] & { curLayer: number; status: number };

/** The treasure dig; its board is new; the final treasure was chosen; a cell was dug; the next layer was entered; what layers hold. */
export const SD_19221 = eventNamed<[dig: Answer<19221>]>('SD_19221');
export const SD_19222 = eventNamed<[board: Answer<19222>]>('SD_19222');
export const SD_19223 = eventNamed<[chosen: Answer<19223>]>('SD_19223');
export const SD_19224 = eventNamed<[dug: Answer<19224>]>('SD_19224');
export const SD_19225 = eventNamed<[layer: number]>('SD_19225');
export const SD_19226 = eventNamed<[prizes: Answer<19226>]>('SD_19226');
export const SD_19228 = eventNamed<[prizes: Answer<19228>]>('SD_19228');
/** For its popups: what can be the final treasure, and which is; the layer whose prizes are asked for; its rules; a final treasure in place of another. */
export const EVT3 = eventNamed<[options: Answer<19221>['option_list'], chosen: number]>('EVT3');
export const EVT4 = eventNamed<[layer: number]>('EVT4');
export const EVT5 = eventNamed<[lower: number, upper: number, run: number]>('EVT5');
export const EVT6 = eventNamed<[treasure: TreasureOption]>('EVT6');
/** A final treasure was ticked. */
export const EVT7 = eventNamed<[id: number]>('EVT7');
/** There may be more of what digging costs, or fewer; what that costs. */
export const EVT8 = eventNamed('EVT8');
export const EVT10 = eventNamed<[prices: Answer<19232>]>('EVT10');

/** The boss; a challenge was bought; its shop; something was bought there; the points for it; what lost health earns. */
export const EVT11 = eventNamed('EVT11');
export const EVT12 = eventNamed<[left: Answer<19315>]>('EVT12');
export const EVT14 = eventNamed('EVT14');
export const EVT15 = eventNamed('EVT15');
export const EVT16 = eventNamed<[score: number]>('EVT16');
export const EVT17 = eventNamed('EVT17');
/** In a battle he has lost so many percent of his life. */
export const EVT18 = eventNamed<[percent: number]>('EVT18');

/** What can be exchanged for what, until when, and how many points the player has. */
export type ExchangeShop = Pick<Answer<19089>, 'activity_id' | 'end_time' | 'point' | 'list'>;

/** The pawnshop, or the same for who helps others to come back; the offer for new players. */
export const EVT1 = eventNamed<[shop: ExchangeShop]>('EVT1');
export const EVT22 = eventNamed<[offer: Answer<19088>]>('e22');
