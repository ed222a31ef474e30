/** The texts that players agree to, and who the game is for. */
import { g } from '../../../core/g.ts';
import { getGameUrl, PLIMO_VANTORO } from '../../../core/lists/PlatformConst.ts';

/** Shows the user agreement (0) or the privacy policy (any other type), which lie beside the game. */
export function handleUserAgree(type: number): void {
  const [name, title] = type === 0 ? ['agreement', '用户协议'] : ['privacy', '隐私协议'];
  const platform = g.PlatformMgr.getPlatformName();
  const edition = platform === PLIMO_VANTORO ? 'vantoro' : 'plimo2';
  // Without a setting the game lies where the page does.
  const folder = getGameUrl(platform) || '.';
  g.Http.httpGet(`${folder}/doc/${edition}_${name}_split.txt?v=${Math.random()}`, 3, (text = '') => {
    const strList = `\n${text.replaceAll('&nbsp;', '')}`.split('[split]');
    g.LoadCtrl.whenScreensLoaded(() => g.TipsCtrl.showStringTipsList({ title, strList }));
  }, () => g.ViewMgr.showTips(`获取${title}失败，请检查网络后重试`));
}

export function showAgeTips(): void {
  g.LoadCtrl.whenScreensLoaded(() => g.TipsCtrl.showStringTips(ageTips));
}

const ageTips = {
  title: '适龄提示',
  str: [
    '1、本游戏是一款修仙题材的策略卡牌游戏，适用于年满16周岁及以上的用户，未成年人应在监护人的监护下使用。',
    '2、本游戏讲述异世来客偶然落入仙岛的虚构故事，主要玩法为抽取卡牌与挑战关卡，不会与现实生活相混淆。',
    '3、本游戏有用户实名认证系统。未满8周岁的用户不能付费；8周岁以上未满16周岁的用户，单次充值不超过50元，每月累计不超过200元；'
      + '16周岁以上未满18周岁的用户，单次充值不超过100元，每月累计不超过400元。未成年人仅可在周五、周六、周日和法定节假日每日20时至21时'
      + '登录游戏，时间结束后将被强制下线。',
    '4、本游戏以虚构的世界与卡牌的搭配组合为主要乐趣，有助于锻炼用户的逻辑思维能力。',
  ].join('\n\n'),
};
