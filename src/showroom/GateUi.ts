/*
 * Leads a player from a typed name into the yard. The list of zones is read once to show the
 * zone's name and again when the button is tapped; then a ZoneLine logs in and reports back by
 * events. A refusal, a closed line, a missing zone or an empty name end in stay(), which opens the
 * button again, while success hands the open line and the role to the yard.
 */
import type { Group } from '../engine/display/Group.ts';
import type { GameEvent } from '../engine/events.ts';
import { storage } from '../engine/page.ts';
import type { EditableText } from '../engine/text/EditableText.ts';
import type { Label } from '../engine/text/Label.ts';
import type { Button } from '../engine/ui/Button.ts';
import { Component } from '../engine/ui/Component.ts';
import { fadeIn } from '../ui/fade.ts';
import { heroFigure, load } from './files.ts';
import { heroes } from './shown.ts';
import { ZoneLine, type ZoneRow } from './ZoneLine.ts';

/** The way in: a name, and a button that leads to the zone. */
export class GateUi extends Component {
  declare heroGroup: Group;
  declare zoneLabel: Label;
  declare nameInput: EditableText;
  declare enterBtn: Button;
  declare tipLabel: Label;
  private readonly line = new ZoneLine();

  constructor() {
    super();
    this.skinName = 'GateUiSkin';
    this.nameInput.text = storage.getItem('showroomName') ?? '云中鹤';
    this.enterBtn.addEventListener('tap', this.enter, this);
    this.line.addEventListener('entered', this.entered, this);
    this.line.addEventListener('refused', ({ data }: GameEvent) => this.stay(data), this);
    this.line.addEventListener('close', () => this.stay('仙山云深，暂时无路可通'), this);
  }

  protected override childrenCreated(): void {
    void this.findZone();
    void this.placeHero();
  }

  private async findZone(): Promise<ZoneRow | undefined> {
    const list = await load<{ message: { default_zone: ZoneRow } }>('resource/config/global/InsideListConfig.json', 'json');
    const zone = list?.message.default_zone;
    this.zoneLabel.text = zone?.zone_name ?? '仙山云深，暂时无路可通';
    return zone;
  }

  private async placeHero() {
    const hero = await heroFigure(heroes[0]);
    // The files may come after the screen has gone, or not at all.
    if (!hero || !this.stage) return;
    hero.scaleX = hero.scaleY = 1.75;
    this.heroGroup.addChild(hero);
    fadeIn(hero, 400);
    // Those in the yard come meanwhile.
    void Promise.all(heroes.map(heroFigure));
  }

  private async enter() {
    const name = this.nameInput.text.trim();
    if (!name) return this.stay('请先报上道号');
    // Kept before the login, so the name is there next time even if the zone refuses it.
    storage.setItem('showroomName', name);
    // Shut before the wait below, so that a second tap can't start another login meanwhile.
    this.enterBtn.enabled = false;
    this.tipLabel.text = '正在进入仙山…';
    const zone = await this.findZone();
    if (zone) this.line.enter(zone, name);
    else this.stay('仙山云深，暂时无路可通');
  }

  private entered({ data: role }: GameEvent) {
    // The line lives on in the yard, so its later events, such as a close, must not reach this
    // screen any more.
    this.line.removeListenersOf(this);
    this.stage?.dispatchEventWith('openView', false, { name: 'yardUi', with: { line: this.line, role } });
  }

  /** Says why the gate stays shut. */
  private stay(reason: string) {
    this.tipLabel.text = reason;
    this.enterBtn.enabled = true;
  }
}
