import type { Label } from '../../../../engine/text/Label.ts';
import { g } from '../../../../core/g.ts';
import { Popup } from '../../../../core/view/Popup.ts';
import { DrawInfoUi } from '../../halls/draws/DrawInfoUi.ts';
import type { DrawStages } from '../../halls/draws/DrawStages.ts';
import { feast, type HeroDraw, newcomers } from './heroDraws.ts';

/** What so many draws bring at the feast. */
export class SwingGiftHeroRecruitAwardUi extends Popup {
  declare recruitLab: Label;
  declare stages: DrawStages;

  constructor(private readonly draw = feast) {
    super('SwingGiftHeroRecruitAwardSkin', g.SwingGiftCtrl, 'panel');
    for (const [place, cell] of this.stages.cells.entries()) this.button(cell, () => this.stages.tap(place, draw.claim));
    for (const event of draw.changes) this.aDEvtLit(event, this.refresh, this);
    this.refresh();
  }

  private refresh() {
    const record = this.draw.record();
    this.recruitLab.text = `当前已招募次数 : ${record?.cur_stage ?? 0}`;
    if (record) this.stages.show(record);
  }

  override onDestroy(): void {
    this.stages.onDestroy();
    super.onDestroy();
  }
}

/** Whom a draw promises, its rules, and how often each grade comes. */
class HeroInfoUi extends DrawInfoUi {
  constructor({ table, record: recordOf }: HeroDraw) {
    const record = recordOf();
    super(g.SwingGiftCtrl, { table: table(), run: record?.unique_id, times: record });
  }
}

export class SwingGiftHeroRecruitAwardInfoUi extends HeroInfoUi {
  constructor() {
    super(feast);
  }
}

// ---- the same for new heroes

export class SwingGiftHeroRecruitAwardNewUi extends SwingGiftHeroRecruitAwardUi {
  constructor() {
    super(newcomers);
  }
}

export class SwingGiftHeroRecruitAwardInfoNewUi extends HeroInfoUi {
  constructor() {
    super(newcomers);
  }
}
