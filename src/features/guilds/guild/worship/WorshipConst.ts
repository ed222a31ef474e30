/** The levels of worship, and the boxes that it opens: both have these numbers. */
export const worshipPlaces = [1, 2, 3] as const;
