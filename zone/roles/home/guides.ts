export const guides = () => ({
  /** The guides that it has followed, or knows without. */
  guides: [] as number[],
});
