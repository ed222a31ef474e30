export { RoleInformItemUi, RoleInformUi } from './RoleInformUi.ts';
