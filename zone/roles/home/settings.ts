export const settings = () => ({
  /** What the player has chosen in the settings, as JSON. */
  settings: '{}',
  /** How often it has reported other players on a day. */
  reports: { day: 0, times: 0 },
});
