import { CtrlBase } from '../core/mvc/CtrlBase.ts';
import { ModelBase } from '../core/mvc/ModelBase.ts';

/** The rewards for sharing the game, and for taking part in its hub, inside a social platform. */
export class WeixinCtrl extends CtrlBase {
  override m_curModel = new ModelBase();

  updateGameHubCount(_joinTimeSec: number, _likeCount: number, _postCount: number): void {}

  sendShareCount(): void {}
}
