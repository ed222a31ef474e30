export { VdoChildUi, VdoMainUi, VdoSortRndr } from './VdoMainUi.ts';
export { VdoMchRndr } from './VdoMchRndr.ts';
export { VdoChat, VdoClctUi, VdoRcrdUi } from './popups.ts';
export { VdoKfRndr, VdoRslt } from './VdoRslt.ts';
