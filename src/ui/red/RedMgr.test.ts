import { beforeEach, expect, test, vi } from 'vitest';
import { Image } from '../../engine/display/Image.ts';
import { EventDispatcher, type GameEvent } from '../../engine/events.ts';
import { Stage } from '../../engine/Stage.ts';
import { g, openRooms } from '../../core/g.ts';
import { Logger } from '../../core/log/Logger.ts';
import { CtrlBase } from '../../core/mvc/CtrlBase.ts';
import { eventNamed } from '../../core/mvc/event.ts';
import { ModelBase } from '../../core/mvc/ModelBase.ts';
import { FUNCTION_LEVEL_REACHED_EVT, FUNCTIONS_KNOWN_EVT } from '../../core/role/FunOpenConst.ts';
import * as ui from '../index.ts';

class Features extends CtrlBase {
  override m_curModel = new ModelBase();
  isInitFunOpen = false;
}

/** Runs what works frame by frame, as the game's own does. */
class Frames {
  calls: (() => void)[] = [];
  addFrameCall = (call: () => void, owner: object) => this.calls.push(call.bind(owner));
  removeFrameCall = () => this.calls = [];
  isExistFrameCall = () => this.calls.length > 0;
}

const changed = eventNamed<[name?: string, value?: number]>('changed');
let model: ModelBase;
let frames: Frames;

beforeEach(() => {
  model = new ModelBase();
  openRooms(ui, { FunOpenCtrl: Features, Schedule: Frames, GameConfig: class {} });
  frames = g.Schedule as unknown as Frames;
  g.RedMgr.init();
});

const frame = () => frames.calls.forEach(call => call());
const trigger = (params?: unknown[]) => [{ name: changed, target: model as EventDispatcher, params }];

test('a leaf lights all above it, and they go dark with the last one', () => {
  const lit = new Set<string>();
  const told: string[] = [];
  g.RedMgr.addEventListener('StatusChanged', ({ data }: GameEvent<string>) => told.push(data));
  g.RedMgr.register('hall', { childs: ['shop', 'built later'] });
  g.RedMgr.register('shop', { childs: ['free', 'sale'] });
  for (const key of ['free', 'sale']) g.RedMgr.register(key, { redFunc: () => lit.has(key), events: trigger() });
  const states = (...now: string[]) => {
    lit.clear();
    now.forEach(key => lit.add(key));
    told.length = 0;
    model.sendEvent(changed);
    frame();
    return [g.RedMgr.getStatus('hall'), told];
  };
  expect(states('free')).toEqual([true, ['free', 'shop', 'hall', 'sale']]);
  expect(states('sale')).toEqual([true, ['free', 'shop', 'hall', 'sale', 'shop', 'hall']]);
  expect(states()).toEqual([false, ['sale', 'shop', 'hall']]);
  states('free');
  g.RedMgr.register('registered later', { childs: ['hall'] });
  expect(g.RedMgr.getStatus('registered later')).toBe(true);
});

test('five leaves are looked at in a frame, each once however often it is called for; asked for at once it does not wait', () => {
  const looks: number[] = [];
  for (let i = 0; i < 12; i++) g.RedMgr.register(`${i}`, { redFunc: () => looks.push(i) > 0, events: trigger() });
  model.sendEvent(changed);
  model.sendEvent(changed);
  frame();
  expect(looks).toEqual([0, 1, 2, 3, 4]);
  expect([g.RedMgr.getStatus('11'), g.RedMgr.getStatus('11', true)]).toEqual([false, true]);
  g.RedMgr.unRegister('10');
  for (let i = 0; i < 3; i++) frame();
  expect([looks, frames.calls]).toEqual([[0, 1, 2, 3, 4, 11, 5, 6, 7, 8, 9], []]);
});

test('a leaf can wait for events with certain values, and for a function to open', () => {
  const redFunc = vi.fn(() => true);
  g.RedMgr.register('vip', { redFunc, events: trigger(['vip_lev']), funOpenId: 7 });
  const looks = (tell: () => void) => {
    redFunc.mockClear();
    tell();
    frame();
    return redFunc.mock.calls.length;
  };
  expect(looks(() => model.sendEvent(changed, 'coin', 5))).toBe(0);
  expect(looks(() => model.sendEvent(changed, 'vip_lev', 5))).toBe(1);
  expect(looks(() => model.sendEvent(changed))).toBe(1);
  expect(looks(() => g.FunOpenCtrl.sendEvent(FUNCTION_LEVEL_REACHED_EVT, 8))).toBe(0);
  expect(looks(() => g.FunOpenCtrl.sendEvent(FUNCTION_LEVEL_REACHED_EVT, 7))).toBe(1);
  expect(looks(() => g.FunOpenCtrl.sendEvent(FUNCTIONS_KNOWN_EVT))).toBe(1);
  g.RedMgr.unRegisterAll();
  expect(looks(() => model.sendEvent(changed))).toBe(0);
});

test('parents whose children are still being collected are registered with all below them; a key is registered once', () => {
  const refusals = vi.spyOn(Logger, 'warn').mockImplementation(() => {});
  g.RedMgr.addTmpRegisterType('weapons', 'orange');
  for (const id of [1, 2]) {
    g.RedMgr.addTmpRegisterType('orange', `weapon${id}`);
    g.RedMgr.register(`weapon${id}`, { redFunc: () => id === 2, events: trigger() });
  }
  g.RedMgr.addTmpRegisterType('purple', 'weapon3', false);
  g.RedMgr.tmpRegisterType('weapons', true);
  g.RedMgr.register('weapons', { childs: [] });
  g.RedMgr.register('both', { childs: [], redFunc: () => true });
  model.sendEvent(changed);
  frame();
  expect(['weapons', 'orange', 'purple', 'both'].map(key => g.RedMgr.getStatus(key))).toEqual([true, true, false, false]);
  expect(refusals).toHaveBeenCalledTimes(2);
  refusals.mockRestore();
});

test('the halls light up as soon as their controllers are there; those that are still to come hinder nobody', () => {
  const claimable = new Set<string>();
  class Welfare extends CtrlBase {
    override m_curModel = new ModelBase();
    getSignInRed = () => claimable.has('signIn');
    getMonthCardRed = () => false;
    getGrowUpFundRed = () => false;
    getWelLimitGiftRed = () => false;
    dailyGiftRed = () => false;
    privilegeRed = () => false;
    isHasRedLimitGift = (kind: number) => claimable.has(`gift${kind}`);
  }
  openRooms({ WelfareCtrl: Welfare });
  g.RedMgr.init();
  const welfare = (g as unknown as Record<string, CtrlBase>).WelfareCtrl;
  const lit = (...now: string[]) => {
    claimable.clear();
    now.forEach(one => claimable.add(one));
    for (const type of ['SCMD_30101', 'SCMD_30112', 'EVT_LIMIT_GIFT_UPDATE']) welfare.sendEvent(eventNamed(type));
    frame();
    return ['WelfareHall', 'FaBao_recruit_RedType', 'SP_recruit_RedType', 'Recruit_RedType'].map(key => g.RedMgr.getStatus(key));
  };
  expect(lit('signIn')).toEqual([true, false, false, false]);
  expect(lit('gift2')).toEqual([false, false, true, true]);
});

test('a badge shows what its last key says; forgotten off the stage it is dropped, unless it belongs to a main tab', () => {
  const stage = new Stage(720, 1280);
  const badges = ['free', 'free', 'MainTab_MD'].map(key => ({ key, badge: stage.addChild(new Image()) }));
  let lit = false;
  for (const key of ['free', 'sale', 'MainTab_MD']) g.RedMgr.register(key, { redFunc: () => lit, events: trigger() });
  g.RedBindMgr.bindRedType('sale', badges[0].badge);
  for (const { key, badge } of badges) g.RedBindMgr.bindRedType(key, badge);
  const shown = (now: boolean) => {
    lit = now;
    model.sendEvent(changed);
    frame();
    return badges.map(({ badge }) => badge.visible);
  };
  expect(badges.map(({ badge }) => badge.visible)).toEqual([false, false, false]);
  expect(shown(true)).toEqual([true, true, true]);
  for (const { badge } of badges.slice(1)) badge.removeFromParent();
  expect(shown(false)).toEqual([false, true, false]);
});
