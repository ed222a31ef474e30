/** Questionnaires. */
import { i16, i32, i8, text } from '../kinds.ts';
import { result } from '../shapes.ts';

export const requests = {
  /** How the questionnaire stands. */
  11141: {},
  /** Its questions. */
  11142: {},
  /** The player's answers to all of them. */
  11143: {
    list: [{
      /** The question. */
      option_id: i32,
      /** Its `specific_type`. */
      type: i8,
      /** The options chosen, by their ids with commas between them, or the text written. */
      option: text,
    }],
  },
  /** Takes the reward for answering. */
  11144: {},
};

export const answers = {
  11141: {
    /** 1 open. */
    open: i8,
    start_time: i32,
    end_time: i32,
    /** 0 not answered yet, 1 answered, 2 finished. */
    status: i8,
  },
  11142: {
    id: i32,
    title: text,
    memo: text,
    start_time: i32,
    end_time: i32,
    rewards: [{ base_id: i32, bind: i8, num: i16 }],
    answer_list: [{
      id: i16,
      title: text,
      sort: i16,
      /** 1 offers options, 2 asks for a text. */
      topic_type: i16,
      /** Of options: 1 choose one, 3 choose several. */
      specific_type: i16,
      /** 1 when it can't be left out. */
      must: i8,
      /** The options: `{id,text},{id,text}`. */
      option: text,
      jump: i8,
      topic: i16,
      option_list: text,
    }],
  },
  11143: result,
  11144: result,
};
