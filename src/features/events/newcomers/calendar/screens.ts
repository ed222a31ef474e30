export { LoginDay, SevLoginNewUi } from './SevLoginNewUi.ts';
export { SevenLoginUi } from './SevenLoginUi.ts';
