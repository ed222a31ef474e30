/** A player's name, with his zone before it. */
export const nameOf = ({ name, zone_id, is_robot }: { name: string; zone_id: number; is_robot: number }): string =>
  is_robot || !zone_id ? name : `[S${zone_id}]${name}`;
