export { WarlMItem, WarlOwnTeam, WarlTeam } from './pages/places.ts';
export { WarlCtSelUi, WarlCtSelUi_c } from './popups/WarlCtSelUi.ts';
export { WarlCtVUi, WarlCtVUi_c } from './popups/WarlCtVUi.ts';
export { WarlETipsUi, WarlETipsUi_c } from './popups/WarlETipsUi.ts';
export { WarlLInfoUi, WarlLInfoUi_c } from './popups/WarlLInfoUi.ts';
export { WarlMyJcItem, WarlMyJcUi, WarlMyJcUi_c } from './popups/WarlMyJcUi.ts';
export { WarlSTipsUi, WarlSTipsUi_c } from './popups/WarlSTipsUi.ts';
export { WarlTabUi, WarlTabUi_c } from './WarlTabUi.ts';
