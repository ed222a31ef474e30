export { ETCtrl } from './ETCtrl.ts';
