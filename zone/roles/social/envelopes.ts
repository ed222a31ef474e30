export const envelopes = () => ({
  /** How many red envelopes of each kind it has opened today. */
  opened_envelopes: {} as Record<number, number | undefined>,
});
