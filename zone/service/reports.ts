import { harmless } from '../server/harmless.ts';
import type { Service } from '../server/http.ts';

const taken = () => ({ code: 1000 });

/** What clients report. */
export const reports: Service = {
  '/Client/load_loss': taken,
  '/Client/update_player': taken,
  '/Client/player_task': taken,
  '/client/chat': taken,
  /** The channel's page gets it. */
  '/uploadrole/Release': ({ form }) => form,
  /** Whoever runs the zone reads it where the zone speaks. */
  '/client/report_bug': ({ form: { name, content } }) => {
    console.error(harmless(`the client of ${name} reports: ${content}`));
    return taken();
  },
};
