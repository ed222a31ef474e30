/** What a role does in its guild, whichever that is. */
export const guildLife = () => ({
  /** Its worship on a day: the level, and the boxes opened, by the progress that they need. */
  worship: { day: 0, level: 0, boxes: [] as number[] },
  /** What it has learned: by career all levels together, and how often a career was begun anew. */
  arts: { levels: [0, 0, 0, 0], resets: 0 },
});
