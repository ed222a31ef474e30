import { g } from '../../../../core/g.ts';
import { DrawInfoUi } from '../../halls/draws/DrawInfoUi.ts';
import { StageRewardsUi } from '../../halls/draws/StageRewardsUi.ts';
import { feast, type HeroDraw, newcomers } from './heroDraws.ts';

/** What so many draws bring at the feast. */
export class SwingGiftHeroRecruitAwardUi extends StageRewardsUi {
  constructor(draw = feast) {
    super(g.SwingGiftCtrl, draw, '招募', draw.changes);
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
