export { DesenoActivityUi, NewActivityMainUI } from './DesenoActivityUi.ts';
