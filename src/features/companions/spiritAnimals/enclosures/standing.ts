import { color } from '../../../../core/text/HtmlUtil.ts';

/** What the player has of what is asked for: green once that is enough. */
export const standing = (have: number, need: number, text: string | number = have): string => color(`${text}`, have >= need ? '#2D8948' : '#CF5949');
