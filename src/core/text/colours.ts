/** Words that stand out in texts: good news, and what is missing; on paper, and in the dark. */
export const onPaper = { green: '#2D8948', red: '#CF5949' } as const;
export const inTheDark = { green: '#BBFB97', red: '#FF7461' } as const;
