import { pageOption } from '../../engine/page.ts';
import { g } from '../g.ts';
import { INSIDE_PF } from '../lists/PlatformConst.ts';

/** In the page's address: `?platform=release`. */
export const platformOption = 'platform';
/** The same: `?showGm=1` shows developer information, and the way to the testers' console. */
const developerOption = 'showGm';
/** The same: `?showLog=1` has the log speak, over the game too. */
const logOption = 'showLog';

/** How the design is fitted to a stage of other proportions. */
export const EGameFixType = {
  /** The whole stage; the longer side shows more. */
  auto: 0,
  /** At most as wide as the design, with fillers beside it; a taller stage shows more. */
  fixHeight: 1,
  /** Always the design's proportions, with fillers around it. */
  fixAll: 2,
} as const;

/** A row of the settings that each channel has. */
type Settings = Record<string, any>;

/** The client's switches, and what the tables say about its channel and its texts. */
export class GameConfig {
  // ---- speed and size

  /** Pictures a second. */
  frameRate = 45;
  /** The length of a picture in ms. */
  frameTime = 1000 / this.frameRate;
  /** How fast battles play: the player's choice. */
  globalSpeed = 1.2;
  /** The same for the idle campaign. */
  globalHangUpSpeed = 1;
  /** How fast heroes walk there, in pixels a second. */
  globalHangUpMoveSpeed = 200;
  globalHangUpHeroScale = 0.8;
  globalHangUpSkillScale = 0.8;
  /** The size of effects in battles. */
  globalRoundFightEffScale = 1;
  gameFixType: (typeof EGameFixType)[keyof typeof EGameFixType] = EGameFixType.fixHeight;
  /** The height of the notch in design pixels, where the device doesn't tell one. */
  testHairHeight?: number;

  // ---- switches of the build

  /** Battle actors show their buffs in words. */
  showFight = false;
  /** Hides developer information whatever the channel says. */
  NO_GM = false;
  /** Shows it, in our own edition. */
  private isDeveloper = false;
  /** Times the handling of each packet. */
  debugCmd = false;
  /** Addresses that aren't versioned get a random one, so that no old copy is taken. */
  IS_ALL_RES_ADD_RANDOM = true;
  /** Lets the log channels speak, and opens the log console and the memory panels. */
  SHOW_LOG = false;
  /** Marks the zone chosen last in the server list. */
  needSaveServerId = true;
  /** Leaves out the looping effects that some buffs attach to actors. */
  PING_BI_FIGHT_BUFF_EFF = true;
  OPEN_GUIDE = true;
  /** The build's own word on hiding paid content. */
  _isShieldCharge = false;

  // ---- what the first version record says

  /** Connects to the stable test server. */
  localTest = false;
  /** The user agreement counts as accepted. */
  autoPolicy = false;
  /** The version that a store is reviewing. */
  auditVer?: string;
  resVersion?: string;
  /** For the trial environment of mini-games. */
  resVersionTrial?: string;

  // ---- what the host or a developer sets

  iosVersion?: string;
  wxVersion?: string;
  wxTrialEnv?: boolean;
  /** Takes the place of the channel that the build names. */
  forcePlatform?: string;
  /** Stands in for the channel in the in-house build. */
  testPlatform?: string;
  /** Takes the place of the channel's folder of resources. */
  resPath?: string;

  private settingsCome?: Promise<void>;
  private m_dynamicConfig?: Settings;
  private m_platConfig?: Record<string, Settings>;
  private m_langConfig?: Record<string, { des: string }>;

  // ---- what follows from these

  /** Being reviewed by the app store. */
  get iosAudit(): boolean {
    return !!this.iosVersion && this.iosVersion === this.auditVer;
  }

  /** Being reviewed as a mini-game. */
  get wxAudit(): boolean {
    return !!this.wxVersion && this.wxVersion === this.auditVer;
  }

  /** Paid content is hidden. */
  get isShieldCharge(): boolean {
    return this.iosAudit || this.wxAudit || this._isShieldCharge;
  }

  /** Developer information is shown. */
  get showGm(): boolean {
    return !this.NO_GM && (this.isDeveloper || this.getPlatConfigValue('showGm') === 1);
  }

  // ---- tables

  /** The id of the channel; "" if there is none, or before the build's dynamic configuration has come. */
  get platformId(): string {
    return this.forcePlatform || this.getDynamicValue('platformEx') || '';
  }

  /** Fetches the build's dynamic configuration ahead of all tables: it says where the operator's service is. Whoever asks later waits for the same. */
  loadDynamicConfig(): Promise<void> {
    return this.settingsCome ??= new Promise(done => g.ResMgr.loadUrlRes('config/global/DynamicConfig.json', 'json', settings => {
      this.m_dynamicConfig = settings;
      if (settings?.platformEx === INSIDE_PF) this.readAddress();
      done();
    }));
  }

  /** Our own edition can play the part of any other, and serves developers. */
  private readAddress() {
    this.forcePlatform ??= pageOption(platformOption) || undefined;
    this.isDeveloper = pageOption(developerOption) === '1';
    this.SHOW_LOG ||= pageOption(logOption) === '1';
  }

  /** A value of the build's dynamic configuration. */
  getDynamicValue(key: string): any {
    this.m_dynamicConfig ??= g.ResMgr.getDefaultRes('DynamicConfig_json');
    return this.m_dynamicConfig?.[key];
  }

  /** A setting of the build's channel: from its own row as it is, else from the common one. */
  getPlatConfigValue(key: string): any {
    this.m_platConfig ??= g.ResMgr.getDefaultRes('platform_data_json')?.plat;
    return (this.m_platConfig?.[this.platformId] ?? this.m_platConfig?.default)?.[key];
  }

  /** The folder of all resources. */
  getResRoot(): string {
    return this.resPath || this.getPlatConfigValue('resPath') || 'resource/';
  }

  /** The texts by key; none until the table has loaded. */
  get langConfig(): Record<string, { des: string }> | undefined {
    return this.m_langConfig ??= g.ResMgr.getDefaultRes('language_json')?.chinese;
  }

  /** The text of a key, "" if there is none. */
  getLang(key: string | number): string {
    return this.langConfig?.[key]?.des ?? '';
  }
}
