/** Draws: their kinds, what heroes cost, and what the model of recruiting tells. Draws of other features use them too. */
import type { AnimationNode } from '../../res/AnimationNode.ts';
import type { BonesAni } from '../../res/BonesAni.ts';
import type { HeroCell } from '../../ui/heads/HeroItemSlot.ts';
import { eventNamed } from '../mvc/event.ts';

// ---- prices

/** In friendship points. */
export const FRIEND_ONCE_COUNT = 100;
export const FRIEND_TEN_COUNT = 1000;
/** So many draws are "ten", for every feature. */
export const RECRUIT_TEN_COUNT = 10;
/** In gold, without a token. */
export const FAMOUS_ONCE_GOLD = 250;
export const FAMOUS_TEN_GOLD = 2500;
/** The same where generals are wished for. */
export const PETJSETS_ONCE_GOLD = 500;
export const PETJSETS_TEN_GOLD = 5000;
/** In recruit points. */
export const POINT_COUNT = 1000;

// ---- kinds

/** By what heroes are drawn: war tokens, friendship, famous tokens or gold, recruit points; the last three belong to events. */
export const ERecruitType = { none: 0, war: 1, friend: 2, famous: 3, point: 4, swingGift: 5, swingGiftNew: 6, xjRecruit: 7 } as const;
export type RecruitType = (typeof ERecruitType)[keyof typeof ERecruitType];

/** The tabs of the recruiting hall; `realm` is given in the place of a pool, and means that of the factions. */
export const ERecruitIndex = { hero_recruit_type: 0, spirit_animal_type: 1, fabao_type: 2, realm: 4 } as const;

/** Whose draw the player is to pay with gold: heroes here, and draws of other features. */
export const EShowType = {
  recruit: 0, heroRecruit: 1, kit: 2, godAnimal: 3, godAnimalShootUp: 4, heroRecruitNew: 5, jadeDraw: 6, pjSets: 7, charger: 8, xjRecruit: 9,
} as const;
export type ShowType = (typeof EShowType)[keyof typeof EShowType];

/** The same draw once more, as a result offers it. */
export interface RecruitAgainVo {
  /** How many heroes came. */
  count: number;
  recruitType: RecruitType;
  /** Recruit points have paid: it can't be repeated. */
  isPoint: boolean;
  /** Its cost, what the player has of that, and the picture of it. */
  needCount: number;
  haveCount: number;
  iconPath: string;
}

/** A player of one of the effects that belong to a result. */
export type RecruitEffect = BonesAni | AnimationNode;

// ---- events of the showing of results

/** How it opens, ten cards, one card. */
export const RECRUIT_EFFECTS_EVT = eventNamed<[effects: RecruitEffect[]]>('EVT1');
/** What the same draw would cost, if it can be repeated. */
export const RECRUIT_AGAIN_EVT = eventNamed<[again?: RecruitAgainVo]>('EVT2');
/** For results that bring effects of their own. */
export const RECRUIT_OWN_EFFECTS_EVT = eventNamed<[effects?: RecruitEffect[]]>('EVT3');
/** The show begins. */
export const RECRUITED_HEROES_EVT = eventNamed<[heroes: HeroCell[]]>('EVT4');
export const RARE_HEROES_PRESENTED_EVT = eventNamed('EVT5');

// ---- events of the pools of heroes

/** How many were made today, and how many there can be. */
export const RECRUIT_DAILY_DRAWS_EVT = eventNamed<[counter?: { type: number; cur: number; max: number }]>('EVT6');
/** Carries whether a draw for war tokens is free, and a famous one; and whether neither a free one nor a token is left for that. */
export const UPDATE_FREE_VIEW_EVT = eventNamed<[war: boolean, famous: boolean, isSpent: boolean]>('UPDATE_FREE_VIEW_EVT');
/** Carries when the next draw for war tokens is free, and the next famous one, in words. */
export const UPDATE_TIME_VIEW_EVT = eventNamed<[war: string, famous: string]>('UPDATE_TIME_VIEW_EVT');
/** What the player has: war tokens, friendship points, famous tokens. */
export const RECRUIT_CURRENCIES_EVT = eventNamed<[war: number, friendship: number, famous: number]>('UPDATE_CURRENY_VIEW_EVT');
/** Carries the recruit points, and the most that there can be. */
export const UPDATE_POINT_VIEW_EVT = eventNamed<[points: number, most: number]>('UPDATE_POINT_VIEW_EVT');
/** Carries whether the player has yet to recharge, whether he can draw, his recruit points, and what he has recharged. */
export const RECRUIT_POINT_DRAW_EVT = eventNamed<[isLocked: boolean, canDraw: boolean, points: number, money: number]>('UPDATE_ITEM_VIEW_EVT');
/** Carries false when heroes were drawn, and how the show goes on once the page has gathered its light; true when it's over. */
export const VIEW_VISIBLE_EVT = eventNamed<[isOver: boolean, goOn?: () => void]>('VIEW_VISIBLE_EVT');
/** Carries whether the famous tokens don't suffice for ten draws. */
export const UPDATE_TEN_RECRUIT_EVT = eventNamed<[isShort: boolean]>('UPDATE_TEN_RECRUIT_EVT');
/** Carries how many draws are to be paid with gold, and whose. */
export const RECRUIT_GOLD_QUESTION_EVT = eventNamed<[count: number, way: ShowType]>('UPDATE_TIPS_VIEW_EVT');
export const UPDATE_RED_POINT_EVT = eventNamed('UPDATE_RED_POINT_EVT');
/** False when one begins. */
export const RECRUIT_DRAW_ENDED_EVT = eventNamed<[hasEnded: boolean]>('IS_RECRUIT_RET_EVT');
/** Whether its mark shows, and the famous draws until then. */
export const RECRUIT_GUARANTEE_EVT = eventNamed<[isShown: boolean, left: number]>('MUST_IS_SHOW_EVT');
/** Carries the pool whose rules are to be read. */
export const OPEN_RECRUIT_RULE_EVT = eventNamed<[type: RecruitType]>('OPEN_RECRUIT_RULE_EVT');

// ---- events of the other pools

/** The pool of magic weapons has changed; the player has changed his choice, and carries how many it holds. */
export const MAGIC_WEAPON_POOL_EVT = eventNamed('FABAO_RECRUIT_INFO');
export const MAGIC_WEAPON_POOL_CHOICE_EVT = eventNamed<[chosen: number]>('FABAO_RECRUIT_SELF_EVT');
/** The wheel of spirit animals has changed; something was won there; the player has chosen another cell. */
export const SPIRIT_ANIMAL_WHEEL_EVT = eventNamed('SPIRIT_ANIMAL_RECRUIT_INFO');
export const SPIRIT_ANIMAL_WHEEL_WON_EVT = eventNamed('SPIRIT_ANIMAL_RECRUIT_PLAY');
export const SPIRIT_ANIMAL_WHEEL_CHOICE_EVT = eventNamed('SPIRIT_ANIMAL_RECRUIT_SELF_EVT');

type CardNotice = [draw_id: number, group_id: number];

export const CARD_DRAWS_KNOWN_EVT = eventNamed('TMQC_MAIN_EVT');
export const CARD_DRAWN_EVT = eventNamed<CardNotice>('TMQC_DRAWCARD_EVT');
export const CARD_SEEN_EVT = eventNamed<CardNotice>('TMQC_DRAWCARD_FINISH_EVT');
export const CARD_TAKEN_EVT = eventNamed<CardNotice>('TMQC_DRAWCARD_GET_EVT');
export const CARD_PLACED_EVT = eventNamed<CardNotice>('TMQC_DRAWCARD_REPLACE_EVT');
