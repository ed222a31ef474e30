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

// ---- what the hall's model tells.

/** The feast draws heroes for a limited time. */
export const FEAST_DRAW_EVT = eventNamed('SCMD_19036');
export const FEAST_HEROES_DRAWN_EVT = eventNamed<[drawn: Answer<19037>]>('SCMD_19037');
export const FEAST_STAGES_EVT = eventNamed('SCMD_19039');
export const FEAST_DRAWS_TODAY_EVT = eventNamed<[counter: Counter]>('EVT19');
export const NEW_HERO_DRAW_EVT = eventNamed('SCMD_19078');
export const NEW_HEROES_DRAWN_EVT = eventNamed<[drawn: Answer<19079>]>('SCMD_19079');
export const NEW_HERO_STAGES_EVT = eventNamed('SCMD_19080');
export const NEW_HERO_DRAWS_TODAY_EVT = eventNamed<[counter: Counter]>('e21');
/** The player chooses himself which hero this draw favours. */
export const FAVOURED_HERO_DRAW_EVT = eventNamed('e26');
export const FAVOURED_HEROES_DRAWN_EVT = eventNamed<[drawn: Answer<19341>]>('e27');
export const FAVOURED_HERO_STAGES_EVT = eventNamed('e28');
export const FAVOURED_HERO_CHOSEN_EVT = eventNamed<[hero: number]>('e29');
export const FAVOURED_HERO_DRAWS_TODAY_EVT = eventNamed<[counter: Counter]>('e30');
/** Told by the model of the activity hall, as are the next three; the last of them when a part of the draw's record has changed. */
export const RESTRICTION_DRAW_EVT = eventNamed('SD_19305');
export const RESTRICTION_WISHES_EVT = eventNamed<[libraries: Answer<19306>['wish_show_list']]>('SD_19306');
export const RESTRICTIONS_DRAWN_EVT = eventNamed('SD_19308');
export const RESTRICTION_DRAW_CHANGED_EVT = eventNamed('SD_19309');
export const RESTRICTION_DRAWS_TODAY_EVT = eventNamed<[counter: Counter]>('e20');

export const LIMITED_MARKET_EVT = eventNamed('SCMD_19031');
export const RARITIES_MARKET_EVT = eventNamed('SCMD_19301');

export const HERO_PACK_EVT = eventNamed<[packs: Answer<19035>]>('SCMD_19035');
export const HERO_PACK_BOUGHT_EVT = eventNamed<[bought: Answer<19038>]>('SCMD_19038');
export const ARTIFACT_PACK_EVT = eventNamed('SCMD_19076');
export const ARTIFACT_PACK_BOUGHT_EVT = eventNamed('SCMD_19077');
export const SKIN_PACK_EVT = eventNamed<[packs: Answer<19083>]>('SCMD_19083');
export const SKIN_PACK_BOUGHT_EVT = eventNamed<[bought: Answer<19084>]>('SCMD_19084');
export const RESTRICTION_PACK_EVT = eventNamed<[packs: Answer<19091>]>('SCMD_19091');
export const RESTRICTION_PACK_BOUGHT_EVT = eventNamed<[bought: Answer<19092>]>('SCMD_19092');
/** They are known anew, or one was bought. */
export const DISCOUNT_PACKS_EVT = eventNamed<[offer: LimitDtInfoVo]>('e25');

export const DAY_REWARDS_EVT = eventNamed('SCMD_19033');
export const PAYMENT_REWARDS_EVT = eventNamed('SCMD_19040');
export const SPENT_JADE_REWARDS_EVT = eventNamed('e24');
export const HERO_STAR_REWARDS_EVT = eventNamed('SCMD_19081');

export const ARCHERY_TARGETS_EVT = eventNamed<[targets: Answer<19085>]>('SCMD_19085');
export const ARCHERY_SHOT_EVT = eventNamed<[shot: Answer<19086>]>('SCMD_19086');
export const ARCHERY_ARROWS_BOUGHT_EVT = eventNamed('SCMD_19087');

/** Of a task that brings a number: not done, done, won with it, and its prize taken. */
export const numberStatus = { open: 0, done: 1, won: 2, taken: 3 } as const;

export const NUMBER_DRAW_EVT = eventNamed<[draw: Answer<19170>]>('EVT9');

/** A final treasure, as its popups show it: `status` 1 while it is ticked; and the layer where the player is. */
export type TreasureOption = Answer<19221>['option_list'][number] & { curLayer: number; status: number };

export const TREASURE_DIG_EVT = eventNamed<[dig: Answer<19221>]>('SD_19221');
export const DIG_BOARD_EVT = eventNamed<[board: Answer<19222>]>('SD_19222');
export const DIG_FINAL_TREASURE_CHOSEN_EVT = eventNamed<[chosen: Answer<19223>]>('SD_19223');
export const DIG_CELL_DUG_EVT = eventNamed<[dug: Answer<19224>]>('SD_19224');
export const DIG_LAYER_ENTERED_EVT = eventNamed<[layer: number]>('SD_19225');
export const DIG_LAYER_PRIZES_EVT = eventNamed<[prizes: Answer<19226>]>('SD_19226');
export const DIG_PRIZE_LIST_EVT = eventNamed<[prizes: Answer<19228>]>('SD_19228');
/** Told to a popup of the dig when it opens, as are the next three. */
export const DIG_TREASURE_OPTIONS_EVT = eventNamed<[options: Answer<19221>['option_list'], chosen: number]>('EVT3');
export const DIG_PRIZES_ASKED_EVT = eventNamed<[layer: number]>('EVT4');
export const DIG_RULES_EVT = eventNamed<[lower: number, upper: number, run: number]>('EVT5');
export const DIG_REPLACE_TREASURE_EVT = eventNamed<[treasure: TreasureOption]>('EVT6');
export const DIG_TREASURE_TICKED_EVT = eventNamed<[id: number]>('EVT7');
/** There may be more of them, or fewer. */
export const DIG_SPADES_CHANGED_EVT = eventNamed('EVT8');
export const DIG_SPADE_PRICES_EVT = eventNamed<[prices: Answer<19232>]>('EVT10');

export const EVENT_BOSS_EVT = eventNamed('EVT11');
export const EVENT_BOSS_CHALLENGE_BOUGHT_EVT = eventNamed<[left: Answer<19315>]>('EVT12');
export const EVENT_BOSS_SHOP_EVT = eventNamed('EVT14');
export const EVENT_BOSS_GOODS_BOUGHT_EVT = eventNamed('EVT15');
export const EVENT_BOSS_SCORE_EVT = eventNamed<[score: number]>('EVT16');
export const EVENT_BOSS_STAGE_REWARDS_EVT = eventNamed('EVT17');
/** In a battle, so far. */
export const EVENT_BOSS_LIFE_LOST_EVT = eventNamed<[percent: number]>('EVT18');

/** What can be exchanged for what, until when, and how many points the player has. */
export type ExchangeShop = Pick<Answer<19089>, 'activity_id' | 'end_time' | 'point' | 'list'>;

/** Also the shop for who helps others to come back: it has the same page. */
export const PAWNSHOP_EVT = eventNamed<[shop: ExchangeShop]>('EVT1');
export const NEW_PLAYER_OFFER_EVT = eventNamed<[offer: Answer<19088>]>('e22');
