/** The full role message names some fields otherwise than the game does. */
export const otherNames = {
  province: 'attr_role_province', city: 'attr_role_city', secret: 'attr_assets_secret', devote_score: 'attr_assets_devote_score',
  cloth: 'attr_assets_cloth', sword_door: 'sword_door_score', seal_destiny_exp: 'destiny', regress_point: 'help_point',
} as const;

const sentNames = new Map<string, string>(Object.entries(otherNames).map(([sent, field]) => [field, sent]));

/** The message's name for a field of the game. */
export const sentName = (field: string): string => sentNames.get(field) ?? field;

/** What it carries, and nobody keeps. */
export const unkept = [
  'career', 'realm', 'sex', 'map_id', 'map_base_id', 'xpos', 'ypos', 'gold_bind', 'coin_bind', 'guild_iden_name', 'assets_list',
] as const;
