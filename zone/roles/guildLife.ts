/** What a role does in its guild, whichever that is. */
export const guildLife = () => ({
  /** Its worship on a day: the level, and the boxes opened, by the progress that they need. */
  worship: { day: 0, level: 0, boxes: [] as number[] },
});
