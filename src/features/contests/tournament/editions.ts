/**
 * There are two tournaments, 群仙夺魁 of a zone and 乾坤大会 between servers, with the same controller, model and screens: here stands all in
 * which they differ.
 */
import { EActivityId } from '../../../core/lists/NCityConst.ts';
import { tabType } from '../../../core/lists/ShopConst.ts';
import { ViewConst } from '../../../core/view/ViewConst.ts';

export const localEdition = {
  kind: 'local',
  name: '群仙夺魁',
  commands: {
    start: 14240, state: 14241, ownMatch: 14242, betMatch: 14243, bracket: 14244, bet: 14245, honours: 14246, worship: 14247, history: 14248,
    lastResult: 14249, sides: 14250, end: 14251, payout: 14252, rearrange: 14253, bets: 14254,
  },
  button: EActivityId.warlords,
  table: 'warlords_data_json',
  views: {
    main: ViewConst.warlordsMainUi, bet: ViewConst.warlordsContestSelectUi, videos: ViewConst.warlordsContestVedioUi,
    lastResult: ViewConst.warlordslatelyInfoUi, end: ViewConst.warlordsEndTipsUi, start: ViewConst.warlordsStartTipsUi, bets: ViewConst.warlMyJcUi,
  },
  /** What the window can't do without. */
  resources: ['warlords.json', 'warlords2.json', 'warlords/qx_34.jpg'],
  landscape: { picture: 'assets/ui/warlords/qx_34.jpg', above: 'assets/ui/warlords/qx_32.jpg', below: 'assets/ui/warlords/qx_33.jpg' },
  /** The names of the pages, and their icons. */
  tabs: [['争锋强者', 'qxdg_tab_dgqz'], ['我的争锋', 'qxdg_tab_wdjs'], ['选拔战', 'qxdg_tab_jc'], ['32强战', 'qxdg_tab_32qs'], ['夺魁战', 'qxdg_tab_gjs']],
  /** Where its prizes are spent. */
  shop: tabType.Arena,
  rule: '开服三天后每周2、4开启',
  /** Who may take part. */
  condition: '斗仙台前128名自动参加',
  /** What the best four are called. */
  titles: [3000005, 3000011, 3000012, 3000012],
  /** To who takes no part. */
  notInvited: '你竞技场未进入128名，无资格参赛',
  /** The keys of texts: its rules, and what is said when it begins. */
  helpText: 9701,
  startText: 9702,
} as const;

export const crossEdition = {
  kind: 'cross',
  name: '乾坤大会',
  commands: {
    start: 14270, state: 14271, ownMatch: 14272, betMatch: 14273, bracket: 14274, bet: 14275, honours: 14276, worship: 14277, history: 14278,
    lastResult: 14279, sides: 14280, end: 14281, payout: 14282, rearrange: 14283, bets: 14294,
  },
  button: EActivityId.crossWarlords,
  table: 'kfwarlords_data_json',
  views: {
    main: ViewConst.warlordsKfMainUi, bet: ViewConst.warlordsKfContestSelectUi, videos: ViewConst.warlordsKfContestVedioUi,
    lastResult: ViewConst.warlordsKflatelyInfoUi, end: ViewConst.warlordsKfEndTipsUi, start: ViewConst.warlordsKfStartTipsUi,
    bets: ViewConst.warKfMyJcUi,
  },
  resources: ['warlords.json', 'warlords2.json', 'warlordsKf/middle.jpg'],
  landscape: { picture: 'assets/ui/warlordsKf/middle.jpg', above: 'assets/ui/warlordsKf/top.jpg', below: 'assets/ui/warlordsKf/bottom.jpg' },
  tabs: [['乾坤大会', 'qxdg_tab_dgqz'], ['我的竞赛', 'qxdg_tab_wdjs'], ['竞猜', 'qxdg_tab_jc'], ['32强赛', 'qxdg_tab_32qs'], ['冠军赛', 'qxdg_tab_gjs']],
  shop: tabType.warlords,
  rule: '开服三天后每周六开启',
  condition: '群仙夺魁中决出的四强自动参赛',
  titles: [3000016, 3000017, 3000018, 3000018],
  notInvited: '您未进入群仙夺魁四强，无法参赛',
  helpText: 9751,
  startText: 9752,
} as const;

export type Edition = typeof localEdition | typeof crossEdition;
