/** The questionnaire of the zone: its questions, and how far each role has come with it. */
import { EStatus, ETopic, EType } from '../../../src/features/home/survey/SyConst.ts';
import type { Answer, Ask } from '../../../src/net/schema/index.ts';
import { gainOf } from '../items.ts';
import type { Role } from '../../role.ts';
import { keptByClient } from '../../server/told.ts';

/** Who hasn't come so far can't say much yet. */
const surveyLevel = 8;
const mostChosen = 3;
const mostLetters = 200;

export const thanks = ['gold,100', 'coin,20000', '1000080,0,1'].map(gainOf);

interface Question {
  title: string;
  /** What can be chosen; without it words are asked for. */
  options?: string[];
  /** Several can be chosen. */
  isMany?: boolean;
  isOptional?: boolean;
}

const questions: Question[] = [
  { title: '道友平日多在何时入山修行？', options: ['清晨，随鸟鸣而起', '午间，忙里偷闲', '入夜，灯下独坐', '深夜，与星月为伴'] },
  { title: '仙山的景致与音律，可合道友心意？', options: ['流连忘返', '颇为喜欢', '尚可入眼', '仍需雕琢'] },
  { title: '道友最爱哪些修行？（至多选三项）', options: ['闯关历练', '培养修士', '召贤寻仙', '布阵对战', '寻宝探秘', '与道友论道'], isMany: true },
  {
    title: '哪些地方让道友费神？（没有可不选）', options: ['不知下一步做什么', '战斗太难', '战斗太慢', '养成太繁', '字小难辨'], isMany: true,
    isOptional: true,
  },
  { title: '还有什么话，想说与仙山听？（可不填）', isOptional: true },
];

const typeOf = ({ options, isMany }: Question) => !options ? EType.write : isMany ? EType.many : EType.single;

export const questionnaire: Answer<11142> = {
  id: 1, title: '问道仙山', memo: '', start_time: 0, end_time: 0,
  rewards: thanks.map(one => ({ ...one, bind: 0 })),
  answer_list: questions.map((one, index) => ({
    id: index + 1, title: one.title, sort: index + 1, topic_type: one.options ? ETopic.options : ETopic.words, specific_type: typeOf(one),
    must: Number(!one.isOptional), option: (one.options ?? []).map((text, place) => `{${place + 1},${text}}`).join(','),
    jump: 0, topic: 0, option_list: '',
  })),
};

/** Whether there is an answer to each question, in their order, that it allows. */
export function isComplete(answers: Ask<11143>['list']): boolean {
  return answers.length === questions.length && questions.every((question, index) => {
    const { option_id, option } = answers[index];
    return option_id === index + 1 && (option ? fits(question, option) : !!question.isOptional);
  });
}

function fits({ options, isMany }: Question, answer: string): boolean {
  if (!options) return answer.length <= mostLetters;
  const chosen = answer.split(',');
  return chosen.length <= (isMany ? mostChosen : 1) && new Set(chosen).size === chosen.length
    && chosen.every(id => Number(id) - 1 in options);
}

export const stateOf = ({ lev, survey }: Readonly<Role>): Answer<11141> =>
  ({ open: Number(lev >= surveyLevel && survey !== EStatus.finished), start_time: 0, end_time: 0, status: survey });

/** What clients know: whoever reaches its level, or has answered it, hears at once how it stands. */
export const surveyState = keptByClient(11141, stateOf);
