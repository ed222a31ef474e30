import { setAssetAdapter } from '../../engine/assets.ts';
import { isMobile, pageEvents } from '../../engine/page.ts';
import { resources } from '../../engine/resources/ResourceManager.ts';
import { pause, resume } from '../../engine/ticker.ts';
import { Component } from '../../engine/ui/Component.ts';
import { classOf } from '../registry.ts';
import { g, passOver, tell } from '../g.ts';
import { Logger, printf } from '../log/Logger.ts';

/** What the page puts on the stage: it prepares what everything stands on, and starts the game's world. */
export class Main extends Component {
  constructor() {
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
    if (g.GameConfig.SHOW_LOG) this.openDeveloperTools();
  }

  /** What developers see beside the game where the log speaks. */
  private openDeveloperTools() {
    const Console = classOf('Vconsole');
    if (Console) new Console();
    else passOver('Vconsole');
    for (const name of ['MemoryStatManager', 'GPUMemoryStat'] as const) tell(name, 'setup', this.stage);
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
