import type { DisplayObject } from '../engine/display/DisplayObject.ts';
import { Group } from '../engine/display/Group.ts';
import { CtrlBase } from '../core/mvc/CtrlBase.ts';
import { ModelBase } from '../core/mvc/ModelBase.ts';
import { g } from '../core/g.ts';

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

/** A level of the role. */
export interface LevelRow {
  /** What it takes to the next one. */
  exp: number;
  /** What reaching it brings. */
  gold: number;
}

export class GuideModel extends ModelBase {
  /** By level. */
  getLevRewardConfig(): Record<number, LevelRow> | undefined {
    return this.gConfData('exp_data_json', 1);
  }
}

/** Leads a new player through the first steps. */
export class GuideCtrl extends CtrlBase<GuideModel> {
  override m_curModel = new GuideModel();
  /** A guide is running. */
  readonly isGuideIng: boolean = false;

  /** The role has a name of the player's choice. */
  get havePlayer(): boolean {
    return !!g.RoleCtrl.getRoleInfo()?.rename_cnt;
  }

  /** The part that a step or a path names; with `skipFirst` a step's path begins with its second name. */
  getTarget(step: GuideStep | string | undefined, root: DisplayObject | undefined, skipFirst = false): DisplayObject | undefined {
    if (!step || !root) return undefined;
    const path = typeof step === 'string' ? step.split('_') : step.targetPath.split('_').slice(skipFirst ? 1 : 0);
    let one: DisplayObject | null = root;
    for (const name of path) {
      if (!(one instanceof Group)) break;
      one = one.getChildByName(name);
    }
    return one ?? undefined;
  }

  // ---- no guide is built yet: none runs, and no screen gets a step

  /** Points at a part. */
  openGuideUi(_target: DisplayObject, _step: GuideStep, _extra?: unknown): void {}

  /** The part of a step was tapped. */
  clickGuideStep(_step: GuideStep): void {}
}
