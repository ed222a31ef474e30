/** Of counts: there is enough, or not. */
export const [enough, short] = ['#448822', '#ce4848'];
