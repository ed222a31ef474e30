import { g } from '../../../core/g.ts';
import { setComponentGray } from '../../../core/utils/display.ts';
import { timeLayout } from '../../../core/utils/time.ts';
import { VRdBase } from '../../../core/view/VRdBase.ts';
import type { DisplayObject } from '../../../engine/display/DisplayObject.ts';
import type { Group } from '../../../engine/display/Group.ts';
import type { Image } from '../../../engine/display/Image.ts';
import type { Label } from '../../../engine/text/Label.ts';
import { ComHeroHeadSlot } from '../../../ui/heads/ComHeroHeadSlot.ts';
import type { CustomImage } from '../../../ui/parts/CustomImage.ts';
import { EMchType, EOpClct, SGC0, sealOf, type Video } from './VdoConst.ts';

const { mcht2, mcht3, mcht6, mcht7 } = EMchType;
type Fighter = Video['fighter_list'][number];

const places = [0, 1, 2, 3, 4, 5];

/** One of the two who fought: his name and his team. */
class Team {
  private readonly heads: ComHeroHeadSlot[];

  constructor(private readonly view: Group, private readonly isLeft: boolean) {
    this.heads = places.map(place => new ComHeroHeadSlot(this.part<Group>('gpHero').getChildByName(`cpHero${place}`) as Group));
  }

  private part<Part extends DisplayObject>(name: string, place = this.view): Part {
    return place.getChildByName(name) as Part;
  }

  show(fighter: Fighter, isRanked: boolean, tier = ''): void {
    const info = this.part<Group>('gpInfo');
    const { name_1: name, zone_id_1: zone, lev_1: lev, fc_1: power, rank_1: rank } = fighter;
    this.part<Label>('lbInfo', info).text = this.isLeft ? `${name}[S${zone}]` : `[S${zone}]${name}`;
    this.part<Label>('lbLv', info).text = `${lev}级`;
    this.part<Label>('lbFight').text = `战力:${power}`;
    this.part<Label>('lbGrad').text = tier;
    this.part<Label>('lbRank').text = rank ? `排名:${rank}` : '未上榜';
    for (const name of ['lbRank', 'imgRkBg']) this.part(name).visible = isRanked;
    this.showHeroes(fighter);
    this.showAnimals(fighter);
  }

  private showHeroes({ hero_list_1: heroes }: Fighter) {
    for (const place of places) {
      const hero = heroes.find(({ pos }) => pos === place + 1);
      const { realm, career } = hero && g.HeroCtrl.getHeroBaseByBaseId(hero.base_id) || {};
      this.heads[place].updateData(hero && { ...hero, wakeLev: hero.wake_lev, realm, career });
    }
  }

  /** The places of animals that somebody of this level has; who has none yet shows nothing of it. */
  private showAnimals({ lev_1: lev, ga_list_1: animals }: Fighter) {
    const open = g.VdoCtrl.getBOpenPos(lev);
    const group = this.part<Group>('gpBuff');
    group.visible = open > 0;
    for (const place of places) {
      const animal = animals.find(({ pos }) => pos === place + 1);
      this.part(`lock${place}`, group).visible = place >= open;
      this.part<Image>(`buff${place}`, group).source = place < open && animal ? `ft${animal.base_id}` : 'ftnull';
    }
  }

  destroy(): void {
    for (const head of this.heads) head.destroy();
  }
}

/** A recorded battle: who fought, how it ended, and what can be done with it. */
export class VdoMchRndr extends VRdBase<Video | undefined> {
  declare cp20: Group;
  /** What kind of battle it was, its rounds, and when it was fought. */
  declare cp10: Label;
  declare cp12: Label;
  declare cp11: Label;
  /** How often it was played, shared and liked. */
  declare cp6: Label;
  declare cp7: Label;
  declare cp8: Label;
  /** Whether the left one has won, and the right one. */
  declare cp13: Image;
  declare cp14: Image;
  /** Shares it; keeps it, or lets it go; likes it, which a mark asks for; plays it. */
  declare cp1: Group;
  declare cp2: Group;
  declare cp3: Group;
  declare cp4: Group;
  declare cp5: Label;
  declare cp9: Group;
  /** The signs of their tiers on the ladder. */
  declare imgIc0: CustomImage;
  declare imgIc1: CustomImage;
  private readonly teams: Team[];

  constructor() {
    super();
    this.skinName = 'VdoMchRndrSk';
    this.teams = [0, 1].map(side => this.hold(new Team(this.cp20.getChildByName(`group${side}`) as Group, !side)));
    this.button(this.cp1, () => this.data && g.VdoCtrl.shareFunc(this.data, this.cp1.localToGlobal()));
    this.button(this.cp2, () => this.data && g.VdoCtrl.send14042(this.data.record_id, EOpClct.add));
    this.button(this.cp3, () => this.data && g.VdoCtrl.send14042(this.data.record_id, EOpClct.cancel));
    this.button(this.cp4, () => this.data && g.VdoCtrl.send14041(this.data.record_id));
    this.button(this.cp9, () => this.data && g.VdoCtrl.replayGame(this.data.record_id));
  }

  protected override dataChanged(): void {
    const video = this.data;
    this.visible = !!video;
    if (!video) return;
    const { type, result, fighter_list: fighters } = video;
    this.cp10.text = this.titleOf(video);
    this.cp11.text = timeLayout(video.time);
    this.cp12.text = `${video.round_now}/${video.max_round}回合`;
    for (const [label, count] of [[this.cp6, video.play_num], [this.cp7, video.share_num], [this.cp8, video.like_num]] as const) label.text = `${count}`;
    [this.cp13, this.cp14].forEach((seal, side) => seal.source = sealOf(result === side + 1));
    this.cp2.visible = !video.had_stored;
    this.cp3.visible = !!video.had_stored;
    fighters.forEach((fighter, side) => {
      const tier = type === mcht6 ? g.VdoCtrl.getGradCfg(fighter.dan) : undefined;
      this.teams[side].show(fighter, type === mcht2 || type === mcht6, tier?.name);
      const icon = [this.imgIc0, this.imgIc1][side];
      icon.visible = !!tier;
      if (tier) icon.loadRemoteIcon(`kflol/kf_icon_dwx${tier.prefix}.png`);
    });
    this.showLike(video);
  }

  private titleOf({ type, combat_type, fighter_list: [first] }: Video): string {
    const name = SGC0[type - 1] ?? '';
    if (type === mcht6) return `${name}${combat_type === 1 ? '-常规赛' : '-仙尊赛'}`;
    const round = type === mcht3 ? g.VdoCtrl.getCurlModel().getCfgByType(type, first.rank_1)?.ft_txt : undefined;
    return round ? `${name}-${round}` : name;
  }

  /** Nobody likes his own battles, or one twice. */
  private showLike({ type, had_liked, fighter_list }: Video) {
    const own = g.RoleCtrl.getRoleInfo()?.rid;
    const canLike = !had_liked && type !== mcht7 && !fighter_list.some(({ role_id_1: id }) => own && id.isEqual(own));
    setComponentGray(this.cp4, canLike, true);
    this.cp5.visible = canLike && g.VdoCtrl._likeNums > 0;
  }
}
