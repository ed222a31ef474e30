/** What a remote file is for: that decides over which channel it comes, and how an effect plays. */
export const EResHttpItemType = {
  none: 0, mini: 1, tile: 2, mc: 3, bones: 4, uiEft: 5, mapEft: 6,
  /** Effects of the idle campaign, and of round battles. */
  hgFightEft: 7, roundFightEft: 8,
  icon: 9, sound: 10,
} as const;
export type ResKind = (typeof EResHttpItemType)[keyof typeof EResHttpItemType];
