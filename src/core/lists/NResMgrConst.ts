/** The channels over which remote files come: each carries one download at a time. */
export const EResHttpType = { map: 1, model: 2, effect: 3, icon: 4 } as const;
export type ResChannel = (typeof EResHttpType)[keyof typeof EResHttpType];

/** What a remote file is for: that decides its place among those that wait, and how an effect plays. */
export const EResHttpItemType = {
  none: 0,
  /** Small pictures of maps, and pieces of large ones. */
  mini: 1, tile: 2,
  /** Frame animations of actors. */
  mc: 3,
  bones: 4,
  /** Effects of screens, maps, the idle campaign, and round battles. */
  uiEft: 5, mapEft: 6, hgFightEft: 7, roundFightEft: 8,
  icon: 9, sound: 10,
} as const;
export type ResKind = (typeof EResHttpItemType)[keyof typeof EResHttpItemType];
