import type { Desk } from '../desk.ts';

/** The chat: nobody reads there yet, so no envelope is lost. */
export const chat = {
  10418: (_, { id }) => ({ id, chat_log_list: [] }),
  31704: () => ({ res: 0, msg: '传音阁尚未开张，红包先收好' }),
} satisfies Desk;
