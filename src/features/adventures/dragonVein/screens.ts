export { DgnUi, DgnUiRd } from './DgnUi.ts';
export { DgnDmt, DgnRslt, DgnSel, DgnSelRd } from './popups.ts';
