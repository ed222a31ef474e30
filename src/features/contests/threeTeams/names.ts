/** A player's name, with his zone before it; that of others alone. */
export const nameOf = ({ name, server, is_robot }: { name: string; server: number; is_robot?: number }): string =>
  is_robot || !server ? name : `[S${server}]${name}`;
