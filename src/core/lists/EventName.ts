import { eventNamed } from '../mvc/event.ts';

/** Events that `sendGlobalEvent` tells everybody, without data. */
export const EventName = {
  /** All features have come: from now on it is known where each way leads. */
  FEATURES_THERE: eventNamed('FEATURES_THERE'),
  /** A screen has come or gone. */
  SCREENS_CHANGED: eventNamed('SCREENS_CHANGED'),
  /** Another screen hosts the main screen's top bar. */
  UPDATE_TOPUI_PARENT: eventNamed('UPDATE_TOPUI_PARENT'),
  /** Another screen hosts the bottom menu. */
  UPDATE_BOTTOM_MENU_UI_PARENT: eventNamed('UPDATE_BOTTOM_MENU_UI_PARENT'),
};
