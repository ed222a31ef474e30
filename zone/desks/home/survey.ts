import { EStatus } from '../../../src/features/home/survey/SyConst.ts';
import { type Desk, type Feature, refuse } from '../../desk.ts';
import { isComplete, questionnaire, stateOf, surveyState, thanks } from '../../rules/home/survey.ts';
import { reward } from '../items/bag.ts';
import { note } from './reports.ts';

const desk = {
  11141: (role, _, zone) => surveyState.list(role, zone),
  11142: () => questionnaire,
  11143: (role, { list }) => {
    if (role.survey !== EStatus.open) refuse(11143, '道友已经答过了');
    if (!stateOf(role).open) refuse(11143, '问卷尚未开放');
    if (!isComplete(list)) refuse(11143, '问卷尚未答完');
    role.survey = EStatus.answered;
    note(role.name, 'answers the questionnaire', list.map(one => one.option));
    return { res: 1, msg: '' };
  },
  11144: role => {
    if (role.survey !== EStatus.answered) refuse(11144, role.survey ? '谢礼已经领取' : '请先答完问卷');
    role.survey = EStatus.finished;
    reward(role, thanks);
    return { res: 1, msg: '' };
  },
} satisfies Desk;

/** Hears what players think of the zone, and thanks them once. */
export const survey = { desk, tellBehind: surveyState.tell, missed: surveyState.missed } satisfies Feature;
