import type { DisplayObject } from '../../../engine/display/DisplayObject.ts';
import type { Image } from '../../../engine/display/Image.ts';
import { g } from '../../../core/g.ts';
import { tabType } from '../../../core/lists/ShopConst.ts';
import { FunOpenType } from '../../../core/role/FunOpenConst.ts';
import { EBtnSoundType } from '../../../core/utils/clickEffect.ts';
import { openFeature, way, type Way } from '../../../core/view/openFeature.ts';
import { ViewUiBase } from '../../../core/view/ViewUiBase.ts';
import { GUILD_BADGES_EVT } from './GuildConst.ts';

/** A house of the guild: where it leads, the function that opens it, and whether something waits there. */
interface House {
  way: Way;
  needs: number;
  isLit?: () => boolean;
}

const lit = (flag: Parameters<typeof g.GuildCtrl.m_curModel.isGuildFlagLit>[0]) => () => g.GuildCtrl.m_curModel.isGuildFlagLit(flag);

/** By the names of their parts. */
const houses: Readonly<Record<string, House>> = {
  hall: { way: way('GuildCtrl', 'openGuildInfoUi'), needs: FunOpenType.GUILD, isLit: lit('guild_info_flag') },
  active: { way: way('GuildCtrl', 'openGuildActiveUi'), needs: FunOpenType.SECT_ACTIVITY, isLit: lit('guild_active_flag') },
  skill: { way: way('GuildCtrl', 'openGuildSkillUi'), needs: FunOpenType.SECT_SKILL, isLit: lit('guild_skill_flag') },
  worship: { way: way('GuildCtrl', 'openGuildFeteUi'), needs: FunOpenType.ANCESTRAL_HALL, isLit: lit('guild_fete_flag') },
  shop: { way: way('ShopCtrl', 'openShopUi', tabType.Guild), needs: FunOpenType.GUILD_SHOP },
  help: { way: way('GuildCtrl', 'openGuildHelpUi', 0), needs: FunOpenType.SECT_AID, isLit: lit('guild_help_flag') },
  dungeon: { way: way('GuildCtrl', 'openGuildDungeonUi'), needs: FunOpenType.SECT_SECRET_ZONE, isLit: lit('guild_dungeon_flag') },
  war: { way: way('GldWrCtrl', 'showMainUi'), needs: FunOpenType.SECT_CONTEST, isLit: () => g.GuildCtrl.m_curModel.isGuildWarLit() },
  boss: { way: way('GldBsCtrl', 'openGldBsUi'), needs: FunOpenType.BZFN_DUNGEON, isLit: () => g.GuildCtrl.m_curModel.isGreatBossLit() },
};

/** The guild's home: a mountain with a house for each thing that members do. */
export class GuildMainUi extends ViewUiBase {
  declare mailBtn: DisplayObject;
  declare closeBtn: DisplayObject;

  constructor() {
    super();
    this.isMainUp = true;
    this.aSkCplLit();
    this.vCtrl = g.GuildCtrl;
    this.skinName = 'GuildMainUiSkin';
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    for (const [name, house] of Object.entries(houses)) this.button(this.getChildByName(`${name}Gp`)!, () => this.enter(house));
    this.mailBtn.visible = g.FunOpenCtrl.check(FunOpenType.GUILD_MAIL, false);
    this.button(this.mailBtn, () => g.GuildCtrl.openGdMailUi());
    this.button(this.closeBtn, this.onHide, EBtnSoundType.voice3);
    this.aDEvtLit(GUILD_BADGES_EVT, this.update, this);
  }

  override onShow(): void {
    super.onShow();
    this.update();
  }

  private enter({ way: target, needs }: House) {
    if (g.FunOpenCtrl.check(needs)) openFeature(...target);
  }

  /** A house that is closed to the player has a dark plate, and no badge. */
  private update() {
    for (const [name, { needs, isLit }] of Object.entries(houses)) {
      const isLocked = !g.FunOpenCtrl.check(needs, false);
      (this.getChildByName(`${name}Plate`) as Image).source = isLocked ? 'zc_artf_titleBg1' : 'zc_artf_titleBg';
      this.getChildByName(`${name}Red`)!.visible = !isLocked && !!isLit?.();
    }
  }
}
