export { CustomImage } from './CustomImage.ts';
export { MiddleStar } from './MiddleStar.ts';
