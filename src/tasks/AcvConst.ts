/** What tasks count, and where one goes to do it: the tables of all features that have tasks name these numbers. */
export const EType = {
  none: 0, lv: 1, fval: 2, hFrn: 3, frnGf: 4, heroLv: 5, jGld: 6, fires: 7, hEqp: 8, hStH: 9, araP: 10, dayT: 11, gnrlCs: 12, tvlLs: 13,
  dieH: 14, gldBs: 15, kGldBs: 16, araR: 17, godEqp: 18, hBags: 19, trn: 20, heroFar: 21, lvPs: 22, tvlLs1: 23, araTms: 24, qckF: 25,
  hStH1: 26, tvlLs2: 27, market: 28, mgHero: 29, login: 30, aChg: 31, gldFete: 32, hStH2: 33, tvlLs3: 34, tvlLs4: 35, tvlLs5: 36,
  weapone: 37, heroFar1: 38, treasure: 39, taxesLevy: 40, aChg1: 41, aChg2: 42, rankFight: 43, atvMth: 44, gdHelp: 45, gldBs2: 46,
  gldBs3: 47, jzmj: 48, warlord: 49, dhhl: 50, jzmj2: 51, hdbq: 52, hdsq: 53, kfLol: 54, hdjxwj: 55, hdys1: 56, hdys2: 57, maze: 58,
  maze2: 59, yytx: 60, hdzm: 61, lmcw: 62, sgzl: 63, faBao: 80, lingshou: 81, daily_task: 83, devilsea_treasure: 84,
  devilsea_challenge: 85, devilsea_challenge_damage: 86,
} as const;
