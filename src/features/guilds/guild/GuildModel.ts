import { ModelBase } from '../../../core/mvc/ModelBase.ts';
import { joined } from '../../../core/utils/join.ts';
import * as activity from './activity/lookups.ts';
import * as aid from './aid/lookups.ts';
import * as badges from './badges.ts';
import * as dungeon from './dungeon/lookups.ts';
import { GuildMemory, OwnMemory } from './memory.ts';
import * as skills from './skills/lookups.ts';
import * as tables from './tables.ts';
import * as worship from './worship/lookups.ts';

const Tables = joined(ModelBase, activity, aid, badges, dungeon, skills, tables, worship);

const Remembering = class extends Tables {
  constructor() {
    super();
    Object.assign(this, new GuildMemory(), new OwnMemory());
  }
} as new () => InstanceType<typeof Tables> & GuildMemory & OwnMemory;

/** What the client knows of the player's guild; every event of guilds is told here. */
export class GuildModel extends Remembering {
  /** The player has no guild any more. */
  forgetGuild(): void {
    Object.assign(this, new GuildMemory());
  }

  clearCtrlState(): void {
    Object.assign(this, new GuildMemory(), new OwnMemory());
  }
}
