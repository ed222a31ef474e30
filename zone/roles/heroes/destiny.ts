export const destiny = () => ({
  /** The master level of destiny. */
  destiny_master: 0,
});
