import { setAssetAdapter } from '../../engine/assets.ts';
import { isMobile, pageEvents } from '../../engine/page.ts';
import { resources } from '../../engine/resources/ResourceManager.ts';
import type { Stage } from '../../engine/Stage.ts';
import { pause, resume } from '../../engine/ticker.ts';
import { Component } from '../../engine/ui/Component.ts';
import { g } from '../g.ts';
import { Logger, printf } from '../log/Logger.ts';

/** What the page puts on the stage: it prepares what everything stands on, and starts the game's world. */
export class Main extends Component {
  /** @param openMonitors opens what developers see beside the game. */
  constructor(private readonly openMonitors: (stage: Stage) => Promise<void>) {
    super();
    Logger.init();
    Object.assign(this, { skinName: '', percentWidth: 100, percentHeight: 100 });
  }

  protected override childrenCreated(): void {
    printf(`isMobile: ${isMobile()}`);
    pageEvents().addEventListener('pause', this.exePause, this);
    pageEvents().addEventListener('resume', this.exeResume, this);
    setAssetAdapter(resources);
    const { stage } = this;
    this.addChild(g.GameWorld);
    printf(`Main.createChildren: stageWidth, stageHeight = ${stage!.width}, ${stage!.height}`);
    g.GameWorld.initWorld(stage!, stage!.width, stage!.height);
    // By then it is known whether the log speaks.
    g.GameConfig.loadDynamicConfig().then(() => {
      if (g.GameConfig.SHOW_LOG) this.openMonitors(stage!);
    });
  }

  // ---- a phone takes the game away, and gives it back

  private exePause() {
    if (!isMobile()) return;
    printf('pause');
    pause();
    g.GameWorld.exePause();
  }

  private exeResume() {
    if (!isMobile()) return;
    printf('resume');
    resume();
    g.GameWorld.exeResume();
  }
}
