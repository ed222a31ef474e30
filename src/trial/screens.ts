export { ETDescRndr, ETDescUi } from './ETDescUi.ts';
