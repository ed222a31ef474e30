import type { Answer } from '../../net/schema/index.ts';
import type { int64 } from '../../net/int64.ts';
import { g } from '../g.ts';
import { update_role_attribute, update_role_data } from '../lists/GlobalConst.ts';
import { otherNames, unkept } from './roleFields.ts';

type Sent = Answer<12011>;
type OtherName = keyof typeof otherNames;

/** All that the server tells of the role, under the game's names. */
type Told = Omit<Sent, OtherName | (typeof unkept)[number]> & { [K in OtherName as (typeof otherNames)[K]]: Sent[K] };

type Attribute = number | string | int64;
type AttributeName = { [Name in keyof RoleInfo]-?: RoleInfo[Name] extends Attribute | undefined ? Name : never }[keyof RoleInfo];

/** An attribute's name, its new value, and the old one if it had any: who has asked for `lev` knows that they are numbers. */
export type RoleChange = { [Name in AttributeName]: [name: Name, value: NonNullable<RoleInfo[Name]>, before?: RoleInfo[Name]] }[AttributeName];

const Fields = class {} as new () => Told;

/** The player's own role. Its changes are told on the model of `RoleCtrl`, by the name of the field. */
export class RoleInfo extends Fields {
  /** Crystals of the devil sea. */
  devilcrystal = 0;
  /** Activity points, and the level of the realm: known once the server has told them. */
  active?: number;
  realm_lv?: number;

  /** Takes over the full role message; currencies without a field there come in a list, by number. */
  update(message: Sent): void {
    for (const [name, value] of Object.entries(message)) {
      if (!(unkept as readonly string[]).includes(name)) this.write(otherNames[name as OtherName] ?? name, value);
    }
    this.zone_name = g.LoginCtrl.getServerNameByZoneId(this.zone_id) ?? '';
    for (const { key, val } of message.assets_list) {
      const field = g.PropsCtrl.getAssetDataVo(key)?.label;
      if (field) this.write(field, val);
    }
    g.RoleCtrl.getCurlModel().sendEvent(update_role_data);
  }

  /** Sets a field, and tells it if that changes anything. */
  SetRoleAttribute(field: string, value: unknown): void {
    if (!isSame(this.read(field), value)) this.dispatchUpdateAttrByKey(field, value);
  }

  dispatchUpdateAttrByKey(field: string, value: unknown): void {
    const before = this.read(field);
    this.write(field, value);
    g.RoleCtrl.getCurlModel().sendEvent(update_role_attribute, ...[field, value, before] as RoleChange);
  }

  /** A field by its name; the table of currencies may name further ones. */
  read(field: string): unknown {
    return (this as unknown as Record<string, unknown>)[field];
  }

  private write(field: string, value: unknown) {
    (this as unknown as Record<string, unknown>)[field] = value;
  }

  get isHasGuild(): boolean {
    return !!this.guild_id && !this.guild_id.isEqualNum('0');
  }

  /** The chosen look of a kind; the last one counts. */
  getLookByType(type: number): number | undefined {
    return this.looks.findLast(one => one.key === type)?.val;
  }
}

/** Large numbers are equal when both of their words are. */
function isSame(one: unknown, other: unknown): boolean {
  const [a, b] = [one, other] as (int64 | undefined)[];
  return one === other || !!a?.isEqual && !!b?.isEqual && a.isEqual(b);
}
