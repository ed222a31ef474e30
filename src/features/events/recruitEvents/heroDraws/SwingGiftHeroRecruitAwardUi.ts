import { g } from '../../../../core/g.ts';
import { VRdBase } from '../../../../core/view/VRdBase.ts';
import { DrawInfoUi } from '../../halls/draws/DrawInfoUi.ts';
import { StageRewardsUi } from '../../halls/draws/StageRewardsUi.ts';
import { chosen, feast, type HeroDraw, newcomers } from './heroDraws.ts';

/** What so many draws bring at the feast. */
export class SwingGiftHeroRecruitAwardUi extends StageRewardsUi {
  constructor(draw = feast) {
    super(g.SwingGiftCtrl, draw, '招募', draw.changes);
  }
}

/** Whom a draw promises, its rules, and how often each grade comes. */
class HeroInfoUi extends DrawInfoUi {
  constructor({ table: tableOf, record: recordOf }: HeroDraw) {
    const [table, record] = [tableOf(), recordOf()];
    const run = record?.unique_id;
    const [promised] = table.chances(run ?? 0, 1);
    const hero = promised?.hero_id ?? 0;
    const [best, ...others] = table.grades(run);
    super(g.SwingGiftCtrl, {
      table, run, times: record, prizes: [hero], grades: [{ ...best, name: `${best?.name}：${g.HeroCtrl.getHeroBaseByBaseId(hero)?.name}` }, ...others],
    });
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

// ---- and where the player chooses who is promised

export class XjRecruitAwardUi extends SwingGiftHeroRecruitAwardUi {
  constructor() {
    super(chosen);
  }
}

export class XjRecruitInfoUi extends HeroInfoUi {
  constructor() {
    super(chosen);
  }
}

/** An item, its kind, and how often it comes. */
export class SwingGiftRecruitProbabilityUi extends VRdBase<{ name: string; kind: string; prob: string } | undefined> {
  constructor() {
    super();
    this.skinName = 'SwingGiftRecruitProbabilitySkin';
  }
}
