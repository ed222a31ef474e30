/** The words for the chat. */

/** What the channels are called, by their numbers. */
export const ChatChannelName: Record<number, string | undefined> = {
  0: '综合', 1: '世界', 2: '队伍', 3: '场景', 4: '宗门', 5: '私聊', 7: '弹幕', 8: '跨服', 9: '群聊', 10: '固队', 11: '个人', 12: '传音', 13: '招募',
  14: '同省', 15: '仙缘', 100: '传闻', 101: '系统', 102: '抢答',
};

/** Stands in a text where a face is drawn. */
export const FACE_STATIC_CHAR = ' '.repeat(6);
