import type { Service } from '../http.ts';

/** What clients have to report: whoever runs the zone reads it where the zone speaks. */
export const reports: Service = {
  '/client/report_bug': ({ body }) => {
    const { content, name } = Object.fromEntries(new URLSearchParams(body));
    console.error(`the client of ${name} reports: ${content}`);
    return { code: 1000 };
  },
};
