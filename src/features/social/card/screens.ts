export { RInfoUiIRdr, RoleAnimalRdr, RoleInfoUi, RoleSmallBtnRdr } from './RoleInfoUi.ts';
