import type { Desk, Feature } from '../../desk.ts';

const desk = {
  11101: role => ({ content: role.settings }),
  11102: (role, { content }) => {
    role.settings = content;
    return { res: 1, code: 0 };
  },
} satisfies Desk;

/** Keeps each player's settings as the client writes them. */
export const settings = { desk } satisfies Feature;
