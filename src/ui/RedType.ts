/** The keys of the red-dot tree. */
export const RedType = {
  /** Two of the main tabs. */
  MainTab_ZZ: 'MainTab_ZZ_',
  MainTab_MD: 'MainTab_MD',
} as const;
