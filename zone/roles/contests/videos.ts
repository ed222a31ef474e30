export const videos = () => ({
  videos: {
    /** The battles that he has kept, by their numbers, the newest first. */
    favourites: [] as string[],
    /** Those that he likes, the newest first, and how many he has liked today. */
    liked: [] as string[],
    liked_today: 0,
  },
});
