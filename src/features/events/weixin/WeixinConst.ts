/** The words for rewards that the player earns on a social platform. */
import { eventNamed } from '../../../core/mvc/event.ts';

/** For what: sharing the game, or taking part in its hub. Each has a tab. */
export const EWxType = { share: 1, gameHub: 2 } as const;
export type WxType = (typeof EWxType)[keyof typeof EWxType];

/** The shares that the server counts: those of this week. */
export const EWxShareType = { week: 1 } as const;

/** The tasks of the hub, by their ids. */
export const EWxGameHubID = { join: 1, like: 2, post: 3 } as const;

// ---- events of the model

/** Rewards were taken, or it has become known which. */
export const UPDATE_WEIXIN_INFO = eventNamed('UPDATE_WEIXIN_INFO');
export const UPDATE_WEIXIN_GAME_HUB_COUNT = eventNamed('UPDATE_WEIXIN_GAME_HUB_COUNT');
export const UPDATE_WEIXIN_SHARE_COUNT = eventNamed('UPDATE_WEIXIN_SHARE_COUNT');
