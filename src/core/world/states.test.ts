import { beforeEach, expect, test } from 'vitest';
import { endGame } from '../../engine/end.ts';
import { clock, tick } from '../../engine/ticker.ts';
import { openRooms, g } from '../g.ts';
import * as core from '../index.ts';
import { EStateGroup } from './StateMgr.ts';

let now: number;
/** What the controllers and managers were asked to do. */
let done: string[];

/** Stands for a manager or controller of which only some words matter here. */
const fake = (name: string, methods: string, more: object = {}) => ({
  [name]: class {
    static {
      Object.assign(this.prototype, Object.fromEntries(methods.split(' ').map(method => [method, (...values: unknown[]) => {
        done.push([`${name}.${method}`, ...values.filter(value => typeof value === 'string')].join(' '));
      }])));
    }

    constructor() {
      Object.assign(this, more);
    }
  },
});

beforeEach(() => {
  endGame();
  now = 0;
  clock.now = () => now;
  done = [];
  openRooms(core,
    fake('LoadCtrl', 'loadBaseResAndTheme loadGameRes'), fake('LoginCtrl', 'showLoginUi clearServerList clearCtrlState'),
    fake('PlatformMgr', 'login', { isOutside: () => true, getPlatformLoginData: () => undefined }),
    fake('ViewMgr', 'showView closeView closeAllView closeAllUpView deleteAllLoadingNameDic'), fake('RedMgr', 'init unRegisterAll'),
    fake('MainCtrl', 'selectMainFunc'), fake('ResMgr', 'idlePreloadImportantRes'), fake('SoundMgr', 'stopMusic'),
    fake('GuideCtrl', 'enterMain', { havePlayer: false }), fake('StatisticsMgr', 'reportErrorLog'),
    fake('ChatCtrl', 'enterMain clearCtrlState showChatUi'),
    ...['HeroCtrl', 'HangupCtrl', 'BackpackCtrl'].map(name => fake(name, 'enterMain clearCtrlState')));
});

/** Lets time pass in frames; tells what was done meanwhile. */
function pass(ms = 20): string[] {
  done = [];
  for (const end = now + ms; now < end;) {
    now += 10;
    tick();
  }
  return done;
}

const started = () => done.filter(one => one.endsWith('enterMain')).length;

test('a state begins with the next tick; the last request counts, and one made by a step is honoured after it', () => {
  g.StateMgr.setState(EStateGroup.main);
  g.StateMgr.setState(EStateGroup.start);
  expect([done, pass()]).toEqual([[], ['LoadCtrl.loadBaseResAndTheme']]);
  Object.assign(g.LoadCtrl, { loadGameRes: () => g.StateMgr.setState(EStateGroup.login) });
  g.StateMgr.setState(EStateGroup.load);
  expect(pass(10)).toEqual(['ViewMgr.closeView loginBgUi']);
  expect(g.StateMgr.isCurState(EStateGroup.load)).toBe(true);
  expect(pass(10)).toEqual(['ViewMgr.closeView loadUi', 'ViewMgr.closeView loginBgUi', 'LoginCtrl.showLoginUi']);
  expect([pass(180), pass(30)]).toEqual([[], ['PlatformMgr.login']]);
  g.StateMgr.setState(EStateGroup.login);
  expect(pass(10)).toEqual([...['loginUi', 'selectServerUi', 'serverListUi'].map(name => `ViewMgr.closeView ${name}`), 'LoginCtrl.showLoginUi']);
});

test('a new player meets the features one by one, until the role has a name; who leaves meets no more', () => {
  g.StateMgr.setState(EStateGroup.main);
  pass(10);
  expect([started(), done.find(one => one.endsWith('enterMain'))]).toEqual([1, 'HangupCtrl.enterMain']);
  pass(300);
  expect(started()).toBe(2);
  Object.assign(g.GuideCtrl, { havePlayer: true });
  // Nobody would hear what they ask for.
  Object.assign(g.LoginCtrl, { m_isReconnecting: true });
  pass(300);
  expect(started()).toBe(0);
  Object.assign(g.LoginCtrl, { m_isReconnecting: false });
  pass(150);
  expect(started()).toBe(2);
  Object.assign(g.GuideCtrl, { havePlayer: false });
  g.StateMgr.setState(EStateGroup.main);
  pass(160);
  g.StateMgr.setState(EStateGroup.login);
  pass(10);
  expect(done.slice(-6)).toEqual(['ViewMgr.deleteAllLoadingNameDic', 'ViewMgr.closeAllView', 'ViewMgr.closeAllUpView', 'SoundMgr.stopMusic',
    'RedMgr.unRegisterAll', 'LoginCtrl.showLoginUi']);
  expect(pass(1000).filter(one => one.endsWith('enterMain'))).toEqual([]);
});

test('a step that fails is reported, and a player whose way out fails half-way still comes to the login', () => {
  const fail = () => { throw new Error('torn'); };
  g.StateMgr.setState(EStateGroup.main);
  pass(10);
  Object.assign(g.ViewMgr, { closeAllUpView: fail });
  g.StateMgr.setState(EStateGroup.login);
  expect(pass(10).slice(-2)).toEqual([expect.stringMatching(/^StatisticsMgr.*leave.*torn/s), 'LoginCtrl.showLoginUi']);
  Object.assign(g.LoginCtrl, { showLoginUi: fail });
  g.StateMgr.setState(EStateGroup.login);
  expect(pass(10).at(-1)).toMatch(/^StatisticsMgr.*enter.*torn/s);
});
