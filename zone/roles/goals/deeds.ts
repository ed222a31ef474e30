export const deeds = () => ({
  /** How often it has done what tasks count, ever, by `EType`. */
  deeds: {} as Record<number, number | undefined>,
});
