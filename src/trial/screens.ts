export { ETDescRndr, ETDescUi } from './ETDescUi.ts';
export { ETHelpOtRndr, ETHelpOtUi, ETHelpRndr, ETHelpSys, ETHelpUi } from './ETHelpSys.ts';
