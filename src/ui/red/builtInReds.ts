import type { EventDispatcher } from '../../engine/events.ts';
import { callByName, tell } from '../../core/g.ts';
import { bagChanged } from '../../core/lists/BackpackConst.ts';
import { update_role_attribute } from '../../core/lists/GlobalConst.ts';
import { HEROES_CHANGED_EVT } from '../../core/lists/HeroConst.ts';
import { MAGIC_WEAPON_POOL_EVT, SPIRIT_ANIMAL_WHEEL_EVT, UPDATE_POINT_VIEW_EVT, UPDATE_RED_POINT_EVT } from '../../core/lists/RecruitConst.ts';
import {
  EVT_LIMIT_GIFT_UPDATE, GIFT_PACKS_CHANGED_EVT, GROWTH_FUND_CHANGED_EVT, MONTH_CARDS_CHANGED_EVT, PRIVILEGES_KNOWN_EVT,
  PRIVILEGE_SHOP_RED_EVT, SIGN_IN_CHANGED_EVT,
} from '../../core/lists/WelfareConst.ts';
import { eventNamed } from '../../core/mvc/event.ts';
import type { CtrlName } from '../../core/names.ts';
import { FUNCTION_LEVEL_REACHED_EVT } from '../../core/role/FunOpenConst.ts';
import type { RedNode } from './RedMgr.ts';
import { RedType } from './RedType.ts';

type Key = keyof typeof RedType;

/** The predicate that lights a badge, and the events after which it may have changed, by whose model raises them. */
interface Leaf {
  ask: () => unknown;
  after: { readonly [Ctrl in CtrlName]?: string[] };
}

/**
 * The badges that no feature registers for itself: children, or a leaf. Those of a room that is still
 * on its way join the tree when it comes. Events of features can't be imported here: they stand as the texts that they are.
 */
const rows: { [K in Key]?: Key[] | Leaf } = {
  MainTab_ZZ: ['ZzTab_MagicWeaponMainUi', 'ZzTab_SpiritAnimalMainUi'],

  WelfareHall: [
    'WelfareHall_SignIn', 'WelfareHall_MonthCard', 'WelfareHall_GrowUpFund', 'WelfareHall_JiTianGift', 'WelfareHall_XianGouGift',
  ],
  WelfareHall_SignIn: { ask: () => tell('WelfareCtrl', 'getSignInRed'), after: { WelfareCtrl: [SIGN_IN_CHANGED_EVT] } },
  WelfareHall_MonthCard: { ask: () => tell('WelfareCtrl', 'getMonthCardRed'), after: { WelfareCtrl: [MONTH_CARDS_CHANGED_EVT] } },
  WelfareHall_GrowUpFund: { ask: () => tell('WelfareCtrl', 'getGrowUpFundRed'), after: { WelfareCtrl: [GROWTH_FUND_CHANGED_EVT] } },
  WelfareHall_JiTianGift: {
    ask: () => tell('DesenoActivityCtrl', 'getJiTianHaoLiRed'), after: { DesenoActivityCtrl: ['SCMD_19101'] },
  },
  WelfareHall_XianGouGift: { ask: () => tell('WelfareCtrl', 'getWelLimitGiftRed'), after: { WelfareCtrl: [GIFT_PACKS_CHANGED_EVT] } },

  RechargeHall: ['RechargeHall_DailyGift', 'RechargeHall_GrowUpGift', 'RechargeHall_Privilege', 'RechargeHall_GodVip'],
  RechargeHall_DailyGift: { ask: () => tell('WelfareCtrl', 'dailyGiftRed'), after: { WelfareCtrl: [GIFT_PACKS_CHANGED_EVT] } },
  RechargeHall_Privilege: { ask: () => tell('WelfareCtrl', 'privilegeRed'), after: { WelfareCtrl: [PRIVILEGES_KNOWN_EVT, PRIVILEGE_SHOP_RED_EVT] } },

  Recruit_RedType: ['Hero_recruit_RedType', 'FaBao_recruit_RedType', 'SP_recruit_RedType'],
  Hero_recruit_RedType: ['Hero_recruit_type_famous', 'Hero_recruit_type_friend', 'Hero_recruit_type_realm', 'Hero_recruit_point_red'],
  Hero_recruit_type_famous: ['Recruit_RedType_free', 'Hero_recruit_RedType_ten', 'Hero_recruit_point_red'],
  Hero_recruit_type_friend: ['Hero_recruit_friend_Red', 'Hero_recruit_point_red'],
  Recruit_RedType_free: { ask: () => tell('RecruitCtrl', 'isHasFreeRecruit'), after: { RecruitCtrl: [UPDATE_RED_POINT_EVT] } },
  Hero_recruit_friend_Red: { ask: () => tell('RecruitCtrl', 'isEnoughFriendRecruit', 10), after: { RoleCtrl: [update_role_attribute] } },
  Hero_recruit_type_realm: {
    ask: () => tell('GnrlCtrl', 'isEnoughRealmRecruit', 5),
    after: { RecruitCtrl: [UPDATE_RED_POINT_EVT], BackpackCtrl: [bagChanged] },
  },
  Hero_recruit_RedType_ten: {
    ask: () => tell('RecruitCtrl', 'isHasTenRecruit'), after: { RecruitCtrl: [UPDATE_RED_POINT_EVT], BackpackCtrl: [bagChanged] },
  },
  Hero_recruit_point_red: {
    ask: () => tell('RecruitCtrl', 'checkRecruitPointRed'), after: { RecruitCtrl: [UPDATE_RED_POINT_EVT, UPDATE_POINT_VIEW_EVT] },
  },
  // Draws of magic weapons; their limited gifts are of kind 1, those of spirit animals of kind 2.
  FaBao_recruit_RedType: ['FaBao_recruit_RedType_ten', 'FaBao_recruit_RedType_gift'],
  FaBao_recruit_RedType_ten: {
    ask: () => tell('RecruitCtrl', 'checkIsEnoughByFaBao', 10),
    after: { RecruitCtrl: [MAGIC_WEAPON_POOL_EVT], BackpackCtrl: [bagChanged] },
  },
  FaBao_recruit_RedType_gift: {
    ask: () => tell('WelfareCtrl', 'isHasRedLimitGift', 1),
    after: { RecruitCtrl: [MAGIC_WEAPON_POOL_EVT], WelfareCtrl: [EVT_LIMIT_GIFT_UPDATE] },
  },
  SP_recruit_RedType: ['SP_recruit_RedType_ten', 'SP_recruit_RedType_gift'],
  SP_recruit_RedType_ten: {
    ask: () => tell('RecruitCtrl', 'checkIsEnoughBySpiritAnimal', 10),
    after: { RecruitCtrl: [SPIRIT_ANIMAL_WHEEL_EVT], BackpackCtrl: [bagChanged] },
  },
  SP_recruit_RedType_gift: {
    ask: () => tell('WelfareCtrl', 'isHasRedLimitGift', 2),
    after: { RecruitCtrl: [SPIRIT_ANIMAL_WHEEL_EVT], WelfareCtrl: [EVT_LIMIT_GIFT_UPDATE] },
  },

  main_task_type: ['task_view_task_index', 'task_view_achieve_index'],
  task_view_task_index: { ask: () => tell('AcvCtrl', 'updateTaskViewRed'), after: { AcvCtrl: ['EVT8', 'EVT5'] } },
  task_view_achieve_index: { ask: () => tell('AcvCtrl', 'gHvGain'), after: { AcvCtrl: ['EVT8', 'EVT5'] } },

  // The tower of heaven is the dungeon of kind 1.
  BabelEntrace_runningMan: { ask: () => tell('DailyDungeonCtrl', 'gRedSta', 1), after: { DailyDungeonCtrl: ['EVT1'] } },
  BabelEntrace_singCamp: { ask: () => tell('DailyDungeonCtrl', 'getSingCampRed'), after: { DailyDungeonCtrl: ['e9'] } },

  TIANGONGLU_TOTAL: ['TIANGONGLU_HeroUpStar', 'TIANGONGLU_EquipCBRed'],
  TIANGONGLU_HeroUpStar: {
    ask: () => tell('TianGongLuCtrl', 'getHeroUpStarRed'), after: { HeroCtrl: [HEROES_CHANGED_EVT], FunOpenCtrl: [FUNCTION_LEVEL_REACHED_EVT] },
  },
  TIANGONGLU_EquipCBRed: {
    ask: () => tell('CombCtrl', 'checkEquipCbRed'),
    after: { BackpackCtrl: [bagChanged], RoleCtrl: [update_role_attribute], CombCtrl: ['e18'] },
  },
  TanMi_Red: { ask: () => tell('XunBCtrl', 'getRedState'), after: { BackpackCtrl: [bagChanged], XunBCtrl: ['e3'] } },
};

/** As the tree takes them: those whose controllers have come. */
export function builtInReds(): [redType: string, node: RedNode][] {
  return Object.entries(rows).flatMap(([key, row]) => {
    const node = Array.isArray(row) ? { childs: row.map(one => RedType[one]) } : leaf(row);
    return node ? [[RedType[key as Key], node]] : [];
  });
}

function leaf({ ask, after }: Leaf): RedNode | undefined {
  const events = Object.entries(after).flatMap(([name, types]) => {
    const target = callByName(name, 'getCurlModel') as EventDispatcher | undefined;
    return target ? types.map(type => ({ name: eventNamed(type), target })) : [];
  });
  return events.length ? { redFunc: () => !!ask(), events } : undefined;
}
