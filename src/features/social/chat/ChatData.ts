import type { int64 } from '../../../net/int64.ts';
import type { Answer } from '../../../net/schema/index.ts';
import { ChatShowType } from './MsgEumn.ts';

type PublicLine = Answer<10400> | Answer<10413>['arr1'][number];
type PrivateLine = Answer<10402> | Answer<10413>['arr2'][number];

/** A line of the chat: of a player, or a notice of the server, which nobody has said. */
export class ChatData {
  channel = 0;
  /** Who says it, and to whom, if to one only. */
  rid?: int64;
  t_id?: int64;
  zone_id = 0;
  name = '';
  lev = 0;
  vip_lev = 0;
  realm_lev = 0;
  looks: PublicLine['looks'] = [];
  /** As it was sent, with its tokens and faces. */
  msg = '';
  showType: (typeof ChatShowType)[keyof typeof ChatShowType] = ChatShowType.Normal;
  /** When it was said, in seconds. */
  timeInfo = 0;
  /** It came while the player was away. */
  isOffline = false;

  /** Takes over what a message says of it. */
  Update(record: PublicLine | PrivateLine): this {
    return Object.assign(this, record);
  }
}
