/** A term of a battle pass: whether its paid side was bought, and the steps whose rewards were taken on each side. */
export const passTerm = () => ({ is_bought: false, free: [] as number[], paid: [] as number[] });

export const passes = () => ({
  /** By the ids of terms. */
  pass_terms: {} as Record<number, ReturnType<typeof passTerm> | undefined>,
});
