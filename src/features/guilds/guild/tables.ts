/** Operations of the guilds' model: their settings. */
import { g } from '../../../core/g.ts';

interface GuildTable {
  cfg: Record<number, { val: number | string } | undefined>;
  /** By level: the experience that fills it. */
  4: Record<number, { exp: number } | undefined>;
}

export function getGuildConfig(): GuildTable | undefined {
  return g.ResMgr.getDefaultRes('guild_data_json');
}

/** A setting by its number; 0 if there is none. */
export function getGuildCfgVal(key: number): number | string {
  return getGuildConfig()?.cfg[key]?.val ?? 0;
}

/** The experience that fills a level of the guild. */
export function getGuildLevExp(level: number): number {
  return getGuildConfig()?.[4][level]?.exp ?? 0;
}
