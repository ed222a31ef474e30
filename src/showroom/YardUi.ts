/*
 * Shows the role's name, coins and experience, and three heroes that fight to music. A tap on a
 * hero starts an attack; the animation itself then tells when a blow lands, which raises a number,
 * and when it is over, which brings the hero back to rest. Heroes and music load on their own, so
 * the rest of the screen doesn't wait for them. Both ways out pass through go(), which stops the
 * music and hands exData on.
 */
import type { Group } from '../engine/display/Group.ts';
import { Ease } from '../engine/ease.ts';
import { resources } from '../engine/resources/ResourceManager.ts';
import type { SoundChannel } from '../engine/sound.ts';
import type { FrameNotice, Skeleton } from '../engine/skeleton/Skeleton.ts';
import { BitmapLabel } from '../engine/text/BitmapLabel.ts';
import type { Label } from '../engine/text/Label.ts';
import { tween } from '../engine/tween.ts';
import type { Button } from '../engine/ui/Button.ts';
import { Component } from '../engine/ui/Component.ts';
import type { ProgressBar } from '../engine/ui/ProgressBar.ts';
import type { CheckBox } from '../engine/ui/ToggleButton.ts';
import type { Answer } from '../net/schema/index.ts';
import { heroFigure, playSound } from './files.ts';
import { heroes } from './shown.ts';
import type { ZoneLine } from './ZoneLine.ts';

/** The yard behind the gate: the heroes train there, and show what they can do when tapped. */
export class YardUi extends Component {
  declare heroes: Group;
  declare nameLabel: Label;
  declare coinLabel: Label;
  declare expBar: ProgressBar;
  declare musicBox: CheckBox;
  declare trainBtn: Button;
  declare kitBtn: Button;
  declare leaveBtn: Button;
  /** The line to the zone and the role; none when the yard is only looked at. */
  exData?: { line: ZoneLine; role: Answer<12011> };
  private music?: SoundChannel;

  constructor() {
    super();
    this.skinName = 'YardUiSkin';
    this.musicBox.selected = true;
    this.musicBox.addEventListener('change', this.switchMusic, this);
    this.trainBtn.addEventListener('tap', this.train, this);
    this.kitBtn.addEventListener('tap', () => this.go('kitUi'), this);
    this.leaveBtn.addEventListener('tap', this.leaveYard, this);
  }

  protected override childrenCreated(): void {
    // Whoever opens the screen sets exData after the constructor has run, so it is read here and
    // not there.
    const role = this.exData?.role;
    this.nameLabel.text = role ? `${role.name} · ${role.lev}级` : '云中鹤 · 36级';
    this.coinLabel.text = `${role?.coin ?? 12860}`;
    // In percent: 30 of 120 gives 25.
    this.expBar.value = role ? 100 * role.exp.dataNum / role.exp_max.dataNum : 64;
    // The first blow won't wait for them.
    resources.load('fightNum_hurt_fnt');
    void this.placeHeroes();
    void this.startMusic();
  }

  private async placeHeroes() {
    const places = [{ x: 148, y: 900, size: 1.45 }, { x: 566, y: 910, size: 1.45 }, { x: 350, y: 1020, size: 1.85 }];
    // The order is that of the places, and the big hero in front comes last so that it is drawn
    // over the other two. One whose files are missing leaves its place empty.
    const figures = await Promise.all([heroes[1], heroes[2], heroes[0]].map(heroFigure));
    figures.forEach((hero, index) => {
      if (!hero) return;
      const { x, y, size } = places[index];
      // A tap counts for the figure as a whole, not for one of its parts.
      Object.assign(hero, { x, y, scaleX: size, scaleY: size, touchEnabled: true, touchChildren: false });
      hero.addEventListener('tap', () => this.strike(hero), this);
      hero.addEventListener('frame', (event: FrameNotice) => event.name === 'atk' && this.showHit(hero, event.numbers[0]), this);
      hero.addEventListener('complete', () => hero.play('stand'), this);
      this.heroes.addChild(hero);
    });
  }

  private train() {
    for (const hero of this.heroes.children) this.strike(hero as Skeleton);
  }

  private strike(hero: Skeleton) {
    hero.play(Math.random() < 0.5 ? 'attack1' : 'attack2', 1);
  }

  /** A number rises over the hero's head for each blow. */
  private showHit(hero: Skeleton, blow: number) {
    void playSound('skill/1001_2');
    const number = new BitmapLabel(`-${Math.round(8000 + Math.random() * 9000)}`, 'fightNum_hurt_fnt');
    // Each further blow stands 46 higher and 20 more to the right: for the front hero at 1020 with
    // size 1.85, blow 0 starts at 1020 - 397.75 = 622.25 and blow 1 at 576.25.
    const y = hero.y - 215 * hero.scaleY - 46 * blow;
    // The number grows from the middle of its lower edge.
    const anchor = { anchorOffsetX: number.width / 2, anchorOffsetY: number.height };
    this.heroes.addChild(Object.assign(number, anchor, { x: hero.x + 20 * blow, y, touchEnabled: false }));
    tween(number).set({ scaleX: .5, scaleY: .5 }).to({ scaleX: 1, scaleY: 1 }, 160, Ease.backOut).wait(250)
      .to({ y: y - 60, alpha: 0 }, 350, Ease.quadIn).call(() => number.destroy());
  }

  private async startMusic() {
    this.music = await playSound('city', 'music');
    this.switchMusic();
    // If the yard was left while the music was loading, go() had nothing to stop yet.
    if (!this.stage) this.music?.stop();
  }

  private switchMusic() {
    // Silenced, not stopped, so that the music runs on and can be heard again at once.
    if (this.music) this.music.volume = this.musicBox.selected ? 0.5 : 0;
  }

  private leaveYard() {
    // The gate makes a line of its own, so this one is closed; on the way to the kit it stays
    // open.
    this.exData?.line.leave();
    this.go('gateUi');
  }

  private go(name: string) {
    this.music?.stop();
    this.stage!.dispatchEventWith('openView', false, { name, with: this.exData });
  }
}
