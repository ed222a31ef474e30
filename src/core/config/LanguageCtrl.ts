import { g } from '../g.ts';
import { CtrlBase } from '../mvc/CtrlBase.ts';
import { ModelBase } from '../mvc/ModelBase.ts';

/** An entry of the language table. */
interface LanguageRow {
  des: string;
}

export class LanguageModel extends ModelBase {
  /** All texts by key; none until the table has loaded. */
  getChinese(): Record<string, LanguageRow> | undefined {
    return g.GameConfig.langConfig;
  }
}

/** The language table's entries as a whole. */
export class LanguageCtrl extends CtrlBase<LanguageModel> {
  override m_curModel = new LanguageModel();

  /** "" for 0. */
  getChineseText(key: number): LanguageRow | '' | undefined {
    return key === 0 ? '' : this.m_curModel.getChinese()?.[key];
  }
}
