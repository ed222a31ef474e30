import { embattleType } from '../src/core/lists/EmbattleConst.ts';
import { int64 } from '../src/net/int64.ts';
import { answers, type Answer } from '../src/net/schema/index.ts';
import { emptyRecord } from '../src/net/schema/kinds.ts';
import { hero } from './heroes.ts';

/** They stand in the main line-up. */
const line = { field_list: [{ type: embattleType.base }] };

/** The fields that the full role message carries, all empty. */
const Sent = class {
  constructor() {
    Object.assign(this, emptyRecord(answers[12011]));
  }
} as new () => Answer<12011>;

/**
 * All that a player owns, as it is kept on disk. A feature adds its fields here with their first values: roles from
 * before it then start with these.
 */
export class Role extends Sent {
  /** When it was created, in seconds. */
  reg_time = 0;
  override lev = 1;
  override exp_max = new int64(0, 100);
  /** The purse to begin with. */
  override coin = 10_000;
  override gold = 300;
  /** The name that it begins with is the player's own. */
  override rename_cnt = 1;
  /** What the player has chosen in the settings, as JSON. */
  settings = '{}';
  /** Three go along from the start. */
  heroes = [hero(1, 205010, line), hero(2, 103010, line), hero(3, 302020, line)];
}

/** What all players of the zone share; grows as `Role` does. */
export class World {
  /** When the zone opened, in seconds: its day 1 begins then. */
  open_time = 0;
  lev = 1;
}
