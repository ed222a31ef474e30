/** What the home city has buttons for. */

/** The activities that come and go, by the key of their button's row. */
export const EActivityId = {
  rechargeGroup: 1, welfareGroup: 2, LimitedTimeActivities: 3, sevenDays: 4, sevenDayTarget: 5, premiumFund: 6, LimitedTimeGift: 7,
  luckyRoulette: 8, dailyRecharge: 9, firstCharge: 10, guideWar: 11, noobActivities: 12, wangzhe: 13, warlords: 14, autumnGift: 15,
  zhanling1: 16, zhanling2: 17, zhanling3: 18, zhongqiuActivity: 19, propitiousActivity: 20, propitiousMoney: 21, singDrinking: 22,
  crossWarlords: 23, jingShop: 24, xrscAct: 25, songliGif: 26, sfGift: 27, actBs: 28, eightDays: 29, oneGif: 30, rfmGif: 31, xsFsn: 32,
  dbGift: 33, qmbg: 34, backRwd: 35, halfGift: 36, day: 37, rechargerank: 38, themeGift_1: 39, themeGift_2: 40, themeGift_3: 41,
  themeGift_4: 42, themeGift_5: 43, themeGift_6: 44, newAct: 45, wxGameHub: 46, tmqc1: 47, tmqc2: 48, voucherrebate: 49,
  dailyUpStar: 50, superVip: 51, voucherwheel: 52, newfirstCharge: 53, devilsea: 54, addDesktop: 55,
} as const;
