import type { FrameNotice } from '../../engine/skeleton/Skeleton.ts';
import { g } from '../../core/g.ts';
import { StandingHero } from '../../hero/StandingHero.ts';

/** The sound of a blow. */
const blowSound = 'skill/1001_2';

/** A hero who trains in the court. Raises "blow" with each blow. */
export class Trainee extends StandingHero {
  constructor() {
    super();
    g.SoundMgr.loadSound(blowSound);
    this.figure.bonesFrameCb = ({ name }: FrameNotice) => {
      if (name === 'atk') this.dispatchEventWith('blow', true);
    };
  }

  protected override act(isTapped: boolean): void {
    this.figure.playAni(Math.random() < .7 ? 'attack1' : 'attack2');
    if (isTapped) g.SoundMgr.playSound(blowSound);
  }
}
