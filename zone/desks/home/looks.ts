import figureTable from '../../../resource/config/game/figure_data.json' with { type: 'json' };
import headTable from '../../../resource/config/game/image_data.json' with { type: 'json' };
import { lookType } from '../../../src/core/lists/SettingConst.ts';
import { type Desk, type Feature, refuse } from '../../desk.ts';
import { showRank, tellLooks, tidyWardrobe, wear, worn } from '../../rules/home/looks.ts';
import { Role } from '../../role.ts';
import type { Zone } from '../../zone.ts';

type WearCommand = 12213 | 12223 | 12232 | 12242 | 12253;

/** What of a kind hangs in the wardrobe. */
function owned(role: Role, kind: number, zone: Zone) {
  tidyWardrobe(role, zone.seconds);
  return role.wardrobe.filter(({ key }) => key === kind).map(({ id, time }) => ({ id, time, state: Number(id === worn(role, kind)) }));
}

/** Heads are for who has the hero. */
const heads = (role: Role) => Object.entries(headTable[1]).map(([id, { icon }]) =>
  ({ id: Number(id), cond1: Number(role.heroes.some(hero => hero.base_id === icon)), cond2: 0 }));

/** Figures are for who has brought the hero far enough; what has no place in the list is no player's. */
const figures = (role: Role) => Object.values(figureTable[1]).filter(({ sort }) => sort).map(({ id, base_id, star }) => {
  const own = role.heroes.filter(hero => hero.base_id === base_id);
  return { id, cond1: Number(own.length > 0), cond2: Number(own.some(hero => hero.star >= star)) };
});

function change(role: Role, kind: number, command: WearCommand, id: number, allowed: { id: number }[]) {
  if (!allowed.some(one => one.id === id)) refuse(command, '尚未获得');
  wear(role, kind, id);
  return { res: 1, msg: '更换成功', id };
}

const desk = {
  12211: (role, _, zone) => ({ arr: owned(role, lookType.title, zone) }),
  12213: (role, { id }, zone) => change(role, lookType.title, 12213, id, owned(role, lookType.title, zone)),
  12221: (role, _, zone) => ({ arr: owned(role, lookType.headBorder, zone) }),
  12223: (role, { id }, zone) => change(role, lookType.headBorder, 12223, id, owned(role, lookType.headBorder, zone)),
  12231: role => ({ cur_id: worn(role, lookType.head), arr: heads(role) }),
  12232: (role, { id }) => change(role, lookType.head, 12232, id, heads(role).filter(({ cond1 }) => cond1)),
  12241: role => ({ cur_id: worn(role, lookType.figure), arr: figures(role) }),
  12242: (role, { id }) => change(role, lookType.figure, 12242, id, figures(role).filter(({ cond1, cond2 }) => cond1 && cond2)),
  12251: (role, _, zone) => {
    const arr = owned(role, lookType.bubble, zone);
    return { wear_id: worn(role, lookType.bubble), arr };
  },
  12253: (role, { id }, zone) => change(role, lookType.bubble, 12253, id, owned(role, lookType.bubble, zone)),
} satisfies Desk;

/** The dressing room: what the player could wear, and wears. */
export const looks = {
  desk, tell: tellLooks,
  beat(role, { seconds, store }) {
    if ([tidyWardrobe(role, seconds), showRank(role)].includes(true)) store.touch(role);
  },
  /** Older roles were saved with fewer looks, and with head borders under ids that are other effects now. */
  mend(role) {
    role.looks.push(...new Role().looks.filter(({ key }) => !role.looks.some(look => look.key === key)));
    const renamed = (id: number) => id >= 1000301 && id <= 1000303 ? id + 500 : id;
    for (const look of role.looks) if (look.key === lookType.headBorder) look.val = renamed(look.val);
    for (const look of role.wardrobe) if (look.key === lookType.headBorder) look.id = renamed(look.id);
  },
} satisfies Feature;
