/** How members of small teams and other players show: a head, a name, the zone that they come from. */
import type { Group } from '../../../engine/display/Group.ts';
import type { Label } from '../../../engine/text/Label.ts';
import { ArrayCollection } from '../../../engine/ui/ArrayCollection.ts';
import { VRdBase } from '../../../core/view/VRdBase.ts';
import type { ImmortalFateInfo, XYMemberInfo } from '../../../net/schema/social/teams.ts';
import { HeadSlot } from '../../../ui/heads/HeadSlot.ts';

export const zoneTag = (zoneId: number): string => zoneId ? `S${zoneId}` : '';

/** The captain comes first; the second place may be empty. */
export function placesOf({ id, member_list: [first, second] }: ImmortalFateInfo): (XYMemberInfo | undefined)[] {
  return first?.role_id.isEqual(id) ? [first, second] : [second, first];
}

/** For a list of `XYMemberCell`. */
export const membersOf = (team: ImmortalFateInfo): ArrayCollection<{ member?: XYMemberInfo }> =>
  new ArrayCollection(team.member_list.slice(0, 2).map(member => ({ member })));

/** A member in a row that shows a team. */
export class XYMemberCell extends VRdBase<{ member?: XYMemberInfo } | undefined> {
  declare head: Group;
  declare tagLabel: Label;
  declare nameLabel: Label;
  private readonly slot: HeadSlot;

  constructor() {
    super();
    this.skinName = 'XYMemberCellSkin';
    this.slot = this.hold(new HeadSlot(this.head));
  }

  protected override dataChanged(): void {
    const member = this.data?.member;
    this.visible = !!member;
    if (!member) return;
    this.slot.updateData(member);
    this.tagLabel.text = zoneTag(member.zone_id);
    this.nameLabel.text = member.role_name;
  }
}
