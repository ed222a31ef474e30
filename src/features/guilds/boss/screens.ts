export { GldBsRcrdCtn, GldBsRcrdRndr, GldBsRcrdUi } from './GldBsRcrdUi.ts';
export { GldBsRwrdRndr, GldBsRwrdUi } from './GldBsRwrdUi.ts';
export { GldBsScRndr, GldBsScUi } from './GldBsScUi.ts';
export { GldBsRndr, GldBsUi } from './GldBsUi.ts';
