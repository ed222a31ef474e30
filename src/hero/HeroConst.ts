/** The name of a faction; the last for none in particular. */
export function getRealmName(realm: number): string {
  return ['', '魔道', '仙庭', '逆修', '异界'][realm] || '全体';
}
