import { Texture } from 'pixi.js';
import { beforeEach, expect, test, vi } from 'vitest';
import { Group } from '../../engine/display/Group.ts';
import { Image } from '../../engine/display/Image.ts';
import { endGame } from '../../engine/end.ts';
import { resources } from '../../engine/resources/ResourceManager.ts';
import { Stage } from '../../engine/Stage.ts';
import { partUnder } from '../../engine/touch.ts';
import { startGame } from '../../game.ts';
import { BonesAni } from '../../res/BonesAni.ts';
import { loadFeatures, loadLaterRooms, setLaterRooms } from '../doors.ts';
import { g, openRooms } from '../g.ts';
import { eventNamed } from '../mvc/event.ts';
import type { ViewMgr } from './ViewMgr.ts';
import { ViewUiBase } from './ViewUiBase.ts';

/** What the screens of these tests went through. */
let seen: string[];
/** Answers the load of a screen's files. */
let loaded: Map<string, (isLoaded: boolean) => void>;
let views: ViewMgr;
let stage: Stage;

class TestScreen extends ViewUiBase {
  constructor() {
    super();
    this.skinName = '';
  }
  override onShow() {
    super.onShow();
    seen.push(`${this.m_viewName} shows${this.exData ? ` ${this.exData}` : ''}`);
  }
  override onDestroy() {
    super.onDestroy();
    seen.push(`${this.m_viewName} ends`);
  }
}
class EmlUi extends TestScreen {
  override isMainUp = true;
}
class ShopBatchBuyUi extends TestScreen {}
class GuildMainUi extends TestScreen {
  override hasPages = true;
}
class HangupUi extends TestScreen {
  override isMainUp = true;
}
class BrokenUi extends TestScreen {
  protected override childrenCreated(): void {
    throw new Error('stumbled');
  }
}

beforeEach(async () => {
  endGame();
  seen = [];
  loaded = new Map();
  stage = new Stage(720, 1280);
  resources.createGroup('features', []);
  startGame(stage);
  await loadFeatures();
  openRooms({ EmlUi, ShopBatchBuyUi, GuildMainUi, HangupUi, SurveyUi: BrokenUi });
  g.GameWorld.startEnterWorld();
  views = g.ViewMgr;
  vi.spyOn(g.ResMgr, 'loadUiUrlRes').mockImplementation((name, _, callback) => void loaded.set(name, isLoaded => callback(isLoaded, name)));
  vi.spyOn(views, 'showTips').mockImplementation(tip => void seen.push(`tip ${tip}`));
});

const shown = () => (views.systemViewNode!.children as ViewUiBase[]).filter(one => one.visible).map(one => one.m_viewName);

test('a screen stands within the call that opens it, and comes to the front for good when it is asked for again', () => {
  expect(views.showView('shopBatchBuyUi', [], 'first')).toBeUndefined();
  views.showView('hgStageShowUi');
  views.showView('surveyUi');
  views.showView('emailUi');
  const again = views.showView('shopBatchBuyUi', [], 'second');
  expect([again?.exData, shown()]).toEqual(['second', ['emailUi', 'shopBatchBuyUi']]);
  views.systemViewNode!.sortChildren();
  expect(shown()).toEqual(['emailUi', 'shopBatchBuyUi']);
  expect(seen).toEqual(['shopBatchBuyUi shows first', 'surveyUi ends', 'emailUi shows', 'shopBatchBuyUi shows second']);
});

test('a screen that covers everything hides those below and the scene, until it closes', () => {
  views.showView('shopBatchBuyUi');
  views.showView('emailUi');
  views.showView('guildMainUi');
  expect([shown(), g.GameWorld.m_openSceneNode!.visible, views.showTopParent?.name]).toEqual([['guildMainUi'], false, 'emailUi']);
  views.closeView('guildMainUi');
  stage.frame();
  expect([shown(), g.GameWorld.m_openSceneNode!.visible]).toEqual([['emailUi'], false]);
  views.closeAllView();
  stage.frame();
  expect([shown(), g.GameWorld.m_openSceneNode!.visible, views.showTopParent]).toEqual([[], true, undefined]);
});

test('screens wait for their files behind one wheel; what was asked last counts, and who closes them spares them', () => {
  views.showView('emailUi', ['email.json'], 'old');
  views.showView('guildMainUi', ['guild.json']);
  views.showView('shopBatchBuyUi', ['shop.json']);
  views.showView('emailUi', ['email.json'], 'new');
  views.closeView('shopBatchBuyUi');
  loaded.get('emailUi')!(true);
  loaded.get('shopBatchBuyUi')!(true);
  expect([seen, views.isUpViewVisible('viewLoadUi')]).toEqual([['emailUi shows new'], true]);
  loaded.get('guildMainUi')!(false);
  expect([seen.at(-1), views.isUpViewVisible('viewLoadUi'), views.getViewByName('guildMainUi')])
    .toEqual(['tip 资源加载失败，请稍后再试', false, undefined]);
});

test('a wheel also turns while the pictures of a screen come that fills the window; a popup opens without them', () => {
  vi.spyOn(resources, 'getAsset').mockImplementation((source, answer, owner) => source !== 'ground' && answer.call(owner, undefined, source));
  const ground = () => Object.assign(new Image('ground'), { width: 720, height: 1280 });
  const state = () => [views.isUpViewVisible('viewLoadUi'), stage.showsOldPicture];
  const open = (name: string, page?: number) => {
    views.showViewThen(name, view => view.addChild(ground()), [], page);
    stage.frame();
    return state();
  };
  const close = () => {
    views.closeAllView();
    stage.frame();
    return state();
  };
  expect([open('shopBatchBuyUi'), open('guildMainUi', 1), close()]).toEqual([[false, false], [true, true], [false, false]]);
  // What has shown before lies in the browser; another page of the same screen doesn't.
  expect([open('guildMainUi', 1), close(), open('guildMainUi', 2)]).toEqual([[false, true], [false, false], [true, true]]);
});

test('a closed screen no longer holds the animations that it showed', () => {
  const given = vi.spyOn(g.BonesMgr, 'removeLoadBones');
  views.showView('guildMainUi');
  const player = new BonesAni('a_ske.dbbin', 'a_tex.json', 'a_tex.png', 'a');
  const effect = new BonesAni('b_ske.dbbin', 'b_tex.json', 'b_tex.png', 'b');
  views.getViewByName('guildMainUi')!.addChild(new Group()).addChild(player).addChild(effect);
  given.mockClear();
  views.closeView('guildMainUi');
  expect(given.mock.calls).toEqual([['b_ske.dbbin', effect], ['a_ske.dbbin', player]]);
});

test('nobody waits for a screen that was given up', () => {
  views.showView('emailUi', ['email.json']);
  views.closeView('emailUi');
  expect(views.isUpViewVisible('viewLoadUi')).toBe(false);
  views.showView('emailUi', ['email.json']);
  expect(views.isUpViewVisible('viewLoadUi')).toBe(true);
  views.deleteAllLoadingNameDic();
  loaded.get('emailUi')!(false);
  expect([seen, views.isUpViewVisible('viewLoadUi')]).toEqual([[], false]);
});

test('a screen stands above those that were asked for earlier, also when all others closed while one loaded', () => {
  views.showView('emailUi');
  views.showView('guildMainUi', ['guild.json']);
  views.closeView('emailUi');
  loaded.get('guildMainUi')!(true);
  views.showView('shopBatchBuyUi');
  expect(shown()).toEqual(['guildMainUi', 'shopBatchBuyUi']);
});

test('the campaign that returns after a battle covers no window that was opened meanwhile', () => {
  views.showView('emailUi');
  views.showView('shopBatchBuyUi');
  views.showView('hangupUi');
  // It takes neither time nor the main bar from the screen that hides it.
  expect([shown(), views.showTopParent?.name]).toEqual([['emailUi', 'shopBatchBuyUi'], 'emailUi']);
  views.closeView('emailUi');
  stage.frame();
  expect([shown(), views.showTopParent?.name]).toEqual([['hangupUi', 'shopBatchBuyUi'], 'hangupUi']);
});

test('notices above the screens cover a window that grows', () => {
  const notice = views.showUpView('viewLoadUi')!;
  views.resizeAllShowUi(720, 1560);
  expect([notice.width, notice.height]).toEqual([720, 1560]);
});

test('one call fills a screen, whether it is new or was open', () => {
  const fill = (view: ViewUiBase) => void seen.push(`filled ${view.m_viewName}`);
  views.showViewThen('emailUi', fill);
  views.showViewThen('emailUi', fill);
  views.showViewThen('guildMainUi', fill, ['guild.json']);
  expect(seen).toEqual(['emailUi shows', 'filled emailUi', 'filled emailUi']);
  loaded.get('guildMainUi')!(true);
  views.showViewThen('shopBatchBuyUi', fill, ['shop.json']);
  views.closeView('shopBatchBuyUi');
  views.showView('shopBatchBuyUi');
  expect(seen.slice(3)).toEqual(['guildMainUi shows', 'filled guildMainUi', 'shopBatchBuyUi shows']);
});

test('screens of a room come when one of them is asked for, behind the wheel, and are then there at once', async () => {
  class LateUi extends TestScreen {}
  const load = vi.fn().mockRejectedValueOnce(new Error('no line')).mockResolvedValue({ GuildListUi: LateUi, GuildHallUi: LateUi });
  setLaterRooms(async () => [[['GuildListUi', 'GuildHallUi'], load]]);
  await loadLaterRooms();
  const ask = async () => {
    views.showViewThen('guildListUi', view => void seen.push(`filled ${view.m_viewName}`));
    seen.push(`wheel ${views.isUpViewVisible('viewLoadUi')}`);
    await new Promise(setImmediate);
  };
  await ask();
  await ask();
  expect(seen).toEqual(['wheel true', 'tip 资源加载失败，请稍后再试', 'wheel true', 'guildListUi shows', 'filled guildListUi']);
  views.showView('guildHallUi');
  expect([seen.at(-1), views.isUpViewVisible('viewLoadUi'), load.mock.calls.length]).toEqual(['guildHallUi shows', false, 2]);
});

test('a screen that ends lets go of all that it listened to, and a closing one that is wanted again stays', () => {
  views.showView('emailUi');
  const view = views.getViewByName('emailUi')!;
  const part = view.addChild(new Group());
  const news = eventNamed('news');
  view.vCtrl = g.MainCtrl;
  view.aDEvtLit(news, () => seen.push('news'));
  view.addVTapLit(part, () => seen.push('old tap'));
  view.addVTapLit(part, () => seen.push('tap'));
  view.vRegUiClkEft(part);
  view.setTweenObject(part);
  view.onHide();
  views.showView('emailUi');
  g.MainCtrl.sendEvent(news);
  part.dispatchEventWith('tap');
  expect([seen, part.hasEventListener('touchBegin'), view.m_isHideTweenning]).toEqual([['emailUi shows', 'emailUi shows', 'news', 'tap'], true, false]);
  views.closeView('emailUi');
  g.MainCtrl.sendEvent(news);
  part.dispatchEventWith('tap');
  expect([seen.slice(4), part.hasEventListener('touchBegin')]).toEqual([['emailUi ends'], false]);
});

test('a closing window and its mask let taps through; opened again meanwhile, they take them', () => {
  const picture = (name: string) => Object.assign(new Image(Texture.WHITE), { name, width: 720, height: 1280 });
  g.GameWorld.m_viewNode.addChildAt(picture('button below'), 0);
  views.showView('emailUi');
  const view = views.getViewByName('emailUi')!;
  const window = view.addChild(picture('window'));
  view.showMask();
  view.setMaskClickFunc();
  view.m_maskImage!.name = 'mask';
  view.setTweenObject(window);
  view.validateNow();
  const touched = () => partUnder(stage, 300, 300)?.name;
  expect(touched()).toBe('window');
  view.onHide();
  expect(touched()).toBe('button below');
  views.showView('emailUi');
  expect(touched()).toBe('mask');
});
