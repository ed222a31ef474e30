import type { Label } from '../../../../engine/text/Label.ts';
import { g } from '../../../../core/g.ts';
import { escape, setHtml } from '../../../../core/text/HtmlUtil.ts';
import { Popup } from '../../../../core/view/Popup.ts';
import type { LastResult } from '../records.ts';
import type { TournamentCtrl } from '../TournamentCtrl.ts';
import { TOURNAMENT_LAST_RESULT_EVT } from '../WarlordsConst.ts';

/** How the player did in the last contest, and in all so far: shown once. */
export class WarlLInfoUi extends Popup {
  declare nameLabel: Label;
  declare rankLabel: Label;
  declare joinLabel: Label;
  declare winLabel: Label;
  declare praiseLabel: Label;
  /** Who takes part without having asked for it is told why. */
  declare conditionLabel: Label;

  constructor(private readonly ctrl: TournamentCtrl = g.WarlordsCtrl) {
    super('WarlLInfoSk', ctrl, 'panel');
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.nameLabel.text = this.ctrl.edition.name;
    this.conditionLabel.text = `（${this.ctrl.edition.condition}）`;
    this.aDEvtLit(TOURNAMENT_LAST_RESULT_EVT, event => this.show(event.getData()), this);
  }

  override onShow(): void {
    super.onShow();
    this.ctrl.askLastResult();
  }

  private show({ rank, join, win }: LastResult) {
    const { honours } = this.ctrl.m_curModel;
    if (honours) honours.is_recent_record = 1;
    for (const [label, value] of [[this.rankLabel, rank], [this.joinLabel, join], [this.winLabel, win]] as const) label.text = `${value}`;
    setHtml(this.praiseLabel, `恭喜 <font color='#FFD621'>${escape(g.RoleCtrl.getRoleInfo()?.name ?? '')}</font> 获得以上成就`);
  }
}

/** The same between servers. */
export class WarlLInfoUi_c extends WarlLInfoUi {
  constructor() {
    super(g.WarlordsKfCtrl);
  }
}
