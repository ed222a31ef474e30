export { AnAwrdRd, AnAwrdUi } from './AnAwrdUi.ts';
export { AnFailUi, AnSucUi } from './ArenaResultUi.ts';
export { AnDesUi } from './AnDesUi.ts';
export { AnInfoUi } from './AnInfoUi.ts';
export { AnRcrdRd, AnRcrdUi } from './AnRcrdUi.ts';
export { AnUi } from './AnUi.ts';
