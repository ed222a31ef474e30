/** So many can be opened or made by one request. */
export const mostAtOnce = 32767;
