/** The heroes of the showroom, by their models. */
export const heroes = ['110101', '210101', '310101'];
