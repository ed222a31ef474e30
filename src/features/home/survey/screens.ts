export { SurveyUi } from './SurveyUi.ts';
