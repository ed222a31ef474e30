/** What is broken down on one page: god animals, or flying swords. */
export const EUiT = { ui0: 0, ui1: 1 } as const;
