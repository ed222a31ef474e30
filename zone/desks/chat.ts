import type { Desk, Feature } from '../desk.ts';

const desk = {
  10418: (_, { id }) => ({ id, chat_log_list: [] }),
  31704: () => ({ res: 0, msg: '传音阁尚未开张，红包先收好' }),
} satisfies Desk;

/** The chat: nobody reads there yet, so no envelope is lost. */
export const chat = { desk } satisfies Feature;
