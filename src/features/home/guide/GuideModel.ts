import { ModelBase } from '../../../core/mvc/ModelBase.ts';

/** One step of a guide: a part of a screen to tap, or a story to read. */
export interface GuideStep {
  /** Its place in the order of the guide's steps. */
  key: number;
  guideId: number;
  /** The screen that shows it. */
  uiName: string;
  /** From that screen to the part, by the names of children joined by "_". */
  targetPath: string;
  /** What the bubble beside the part says. */
  txt: string;
  /** The look of the bubble's arrow, 1 to 4. */
  arrow_type: number;
  /** 1: tapping the part saves the guide as done. */
  save: number;
  /** 1: tapping the part pauses the guide. */
  pause: number;
  /** 1: the guide can be skipped here. */
  skip: number;
  /** The story that is told in place of a tap. */
  story_id: string | number;
  /** The tab to switch to first: 1 the city, 2 the fight. */
  story_win: string | number;
  voice: string;
}

/** A line of a story. */
export interface StoryLine {
  story_id: number;
  txt_id: number;
  /** Who speaks. */
  name: string;
  /** Markup. */
  start_txt: string;
}

/** A level of the role. */
export interface LevelRow {
  /** What it takes to the next one. */
  exp: number;
  /** What reaching it brings. */
  gold: number;
}

/** A function that the level-up popup tells of, while the role's level lies in the row's range. */
export interface FunctionRow {
  id: number;
  function: string;
  open_lv: number;
  lv_min: number;
  lv_max: number;
}

/** In the table a step names its guide by `id`; what it leaves out is empty. */
type StepRow = Pick<GuideStep, 'key'> & Partial<GuideStep> & { id: number };

const emptyStep = { uiName: '', targetPath: '', txt: '', arrow_type: 1, save: 0, pause: 0, skip: 0, story_id: '', story_win: '', voice: '' };

export class GuideModel extends ModelBase {
  private functions?: FunctionRow[];

  /** The steps of a guide, in their order. */
  getGuideStepListConfigById(guideId: number): GuideStep[] {
    return this.rows<StepRow>(2).filter(({ id }) => id === guideId).sort((a, b) => a.key - b.key)
      .map(({ id, ...row }) => ({ ...emptyStep, ...row, guideId: id }));
  }

  getStoryListConfigById(storyId: number): StoryLine[] {
    return this.rows<StoryLine>(3).filter(({ story_id }) => story_id === storyId).sort((a, b) => a.txt_id - b.txt_id);
  }

  private rows<Row>(sheet: number): Row[] {
    return Object.values(this.gConfData<Record<string, Row>>('guide_data_json', sheet) ?? {});
  }

  /** The functions that open with levels, by their ids. */
  getExpConfig(): FunctionRow[] {
    return this.functions ??= Object.entries(this.gConfData<Record<string, FunctionRow>>('exp_data_json', 2) ?? {})
      .map(([id, row]) => ({ ...row, id: Number(id) })).sort((a, b) => a.id - b.id);
  }

  /** By level. */
  getLevRewardConfig(): Record<number, LevelRow> | undefined {
    return this.gConfData('exp_data_json', 1);
  }
}
