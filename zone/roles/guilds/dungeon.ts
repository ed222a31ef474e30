export const guildDungeon = () => ({
  /** Its fights in the dungeon of its guild on a day, the attempts that it bought, and the damage by which a sweep goes. */
  guildDungeon: { day: 0, fights: 0, bought: 0, hurt: 0 },
});
