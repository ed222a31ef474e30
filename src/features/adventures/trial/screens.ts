export { ETBfRndr, ETBfUi } from './ETBfUi.ts';
export { ETDescRndr, ETDescUi } from './ETDescUi.ts';
export { ETFightUi } from './ETFightUi.ts';
export { ETHelpOtRndr, ETHelpOtUi, ETHelpRndr, ETHelpSys, ETHelpUi } from './ETHelpSys.ts';
export { ETMainUi } from './ETMainUi.ts';
