export const guildWar = () => ({
  /** Attacks in a war, the war whose box it has taken, and the one whose rank has paid; each war by its beginning, in seconds. */
  guildWar: { war: 0, attacks: 0, box: 0, ranked: 0 },
});
