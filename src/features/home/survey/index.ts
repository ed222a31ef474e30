export { SurveyCtrl } from './SurveyCtrl.ts';
