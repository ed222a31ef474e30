export { GldWrAward, GldWrAwdRndr } from './GldWrAward.ts';
export { GldWrUi } from './GldWrUi.ts';
export { GldWrCtInfo, GldWrFight, GldWrRank } from './popups.ts';
export { GldWrCityInfoRankRndr, GldWrRankRndr } from './rows.ts';
