/** The numbers of settings: requests a day, the pieces that can be asked for, the last reward, and what one request can receive. */
export const aidSettings = { requests: 9, pieces: 11, award: 15, received: 18 } as const;

/** The tabs of the screen. */
export const aidTab = { own: 0, others: 1, records: 2 } as const;
