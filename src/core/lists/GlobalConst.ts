/** What the whole client shares: the words for its files and events, and some rows of the tables of constants. */
import type { Answer } from '../../net/schema/index.ts';
import type { ItemRecord } from '../../ui/item/ItemRecord.ts';
import type { ItemRow } from '../../ui/item/PropsCtrl.ts';
import type { EquipmentTip, SilkBagTip } from '../../ui/tips/records/items.ts';
import type { PreviewRow } from '../global/GlobalCtrl.ts';
import { eventNamed } from '../mvc/event.ts';
import type { PlayerCard } from '../role/playerCard.ts';
import type { RoleChange } from '../role/RoleInfo.ts';

// ---- files

/** The folder of skeletal models. A model's files are this, its path, and one of the three endings. */
export const RES_SGC = 'assets/model/';
export const BONES_SGC = '_ske.dbbin';
export const TEX_SGC = '_tex.png';
export const DATA_SGC = '_tex.json';

/** The folder of frame animations. An effect's files are this, its path, and one of the two endings. */
export const EFFECT_PRE_PATH = 'assets/effect/';
export const JSON_POST_PATH = '.json';
export const PNG_POST_PATH = '.png';
/** The one animation in every effect's file. */
export const ANI_NAME = 'action';

/** How an effect lies over what is below it. */
export const EBlendType = { normal: 1, add: 2 } as const;

/** What follows the last "/" of a path. */
export function getSource(path: string): string {
  return path.slice(path.lastIndexOf('/') + 1);
}

/** The same for the show variant of a hero's model. */
export function f_getSource(path: string, isShow = false): string {
  return `${isShow ? 'show_' : ''}${getSource(path)}`;
}

// ---- events that many listen to

/** An item's group, then its tip, or its record and its row. */
export type PostedItem = [group: number, tip: EquipmentTip | SilkBagTip] | [group: number, item: ItemRecord | undefined, row: ItemRow];

/** On the role's model: one field changed. Carries its name, the new value, and the old one if it had any. */
export const update_role_attribute = eventNamed<RoleChange>('update_role_attribute');
/** On the role's model: the whole record was filled. */
export const update_role_data = eventNamed('update_role_data');
/** On the role's model: a look was chosen. Carries its kind. */
export const UPDATE_ROLE_LOOK = eventNamed<[kind: number]>('UPDATE_ROLE_LOOK');
/** On the role's model: carries another player's card. */
export const playerCardEvent = eventNamed<[card: PlayerCard]>('e9');
/** On the model of tips: carries the server's level and the state of its contests. */
export const serverStatusEvent = eventNamed<[status: Answer<12067>]>('e10');
/** On a number stepper or slider itself. */
export const COMMON_NUMBER_BAR_CHANGE = eventNamed('COMMON_NUMBER_BAR_CHANGE');
export const COMMON_SLIDER_CHANGED_EVT = eventNamed('COMMON_HSLIDER_BAR_CHANGE');
/** On the model of dungeons, for screens: a new day has begun on the server. Controllers override `newDay()`. */
export const NEW_DAY_EVT = eventNamed('CROSS_SKY');
export const BOX_PREVIEW_EVT = eventNamed<[rows: PreviewRow[]]>('UPBOAW_EVT');
/** An item for the message that is being written. */
export const CHAT_ITEM_EVT = eventNamed<PostedItem>('CHAT_EVT1');

// ---- rows of the tables of constants

/** Star, stage, level, career and id of the hero that the double gift shows. */
export const ID_DBG_PRE = 4;
/** Up to this stage, no battle can be left while the guide is on. */
export const OUT_FIGHT_HOOK_ID = 103;
/** What a privilege adds to the idle income. */
export const HANGUP_TQ_ADD_VAL_ID = 9;

/** Holds back features that a demonstration doesn't show. */
export const demoShield = false;

/** The state of a timed activity; both kinds of closed hide its button. */
export const activityStatus = { close: 0, open: 1, end: 2, close2: 3 } as const;
