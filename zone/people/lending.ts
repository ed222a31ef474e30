/** Heroes lent between players: who lends whom, who may be picked, and how he goes into a battle beside others. */
import constants from '../../resource/config/game/base_data.json' with { type: 'json' };
import { embattleHelpType } from '../../src/core/lists/EmbattleConst.ts';
import type { int64 } from '../../src/net/int64.ts';
import type { HeroInfo } from '../../src/net/schema/heroes/hero.ts';
import type { Answer, AnswerNumber } from '../../src/net/schema/index.ts';
import { strongestShare } from '../../src/features/adventures/trial/limits.ts';
import { sideAt } from '../battle/lineups.ts';
import type { Side } from '../battle/sides.ts';
import { dayOf } from '../rules/calendar.ts';
import { refuse } from '../desk.ts';
import type { Role } from '../role.ts';
import type { LentHero } from '../roles/social/lending.ts';
import type { Zone } from '../zone.ts';
import { friendsOf, names } from './friends.ts';
import { isPerson } from './people.ts';

const { emdless: trial, singCamp: towers } = embattleHelpType;

export const isLendingKind = (kind: number): boolean => kind === trial || kind === towers;

const towerShare = constants[1][3].value / 10_000;
/** How many may help in the towers in a day. */
const towerHelpers = constants[1][5].value;
const factions = 4;
/** Who finds fewer than this whom he may borrow gets helpful neighbours besides; for the towers so many of each faction. */
const enough: Readonly<Record<number, number>> = { [trial]: 12, [towers]: 4 };

/** A hero, and whose he is. */
export interface Helper {
  owner: Readonly<Role>;
  hero: Readonly<HeroInfo>;
}

/** The strongest of a faction; 0 for all, and without any. */
const best = ({ heroes }: Readonly<Role>, realm = 0) => Math.max(0, ...heroes.filter(one => !realm || one.realm === realm).map(({ fc }) => fc));

/** How strong a hero may be who helps a player; in the towers he is held against those of his own faction. */
const limitOf = (role: Readonly<Role>, kind: number, realm: number) => kind === trial ? best(role) * strongestShare : best(role, realm) * towerShare;

const isOver = (role: Readonly<Role>, kind: number, { hero }: Helper) => hero.fc > limitOf(role, kind, hero.realm);

// ---- lenders

/** Invented people always lend one who is about as strong as the borrower's best; in the towers each a hero of his own faction. */
function heroOfPerson(owner: Readonly<Role>, role: Readonly<Role>, kind: number): HeroInfo | undefined {
  const faction = owner.rid.dataNum % factions + 1;
  const ofFaction = owner.heroes.filter(({ realm }) => realm === faction);
  const choice = kind === towers && ofFaction.length ? ofFaction : owner.heroes;
  const far = ({ fc, realm }: HeroInfo) => Math.abs(fc - best(role, kind === towers ? realm : 0));
  return choice.toSorted((one, other) => far(one) - far(other))[0];
}

function lentBy(owner: Readonly<Role>, role: Readonly<Role>, kind: number): Helper[] {
  const hero = isPerson(owner) ? heroOfPerson(owner, role, kind) : owner.heroes.find(({ id }) => id === owner.lending.lent[kind]);
  return hero ? [{ owner, hero }] : [];
}

/** Whom a player's friends and guild mates lend; if few of them can help him, the neighbours whose heroes come nearest to his own. */
function offersFor(role: Readonly<Role>, kind: number, zone: Zone): Helper[] {
  const friends = friendsOf(role);
  const isMate = ({ guild_id }: Readonly<Role>) => !!role.guild_id.dataNum && guild_id.isEqual(role.guild_id);
  const others = zone.store.inhabitants(role.zone_id).filter(one => one !== role);
  const known = others.filter(one => names(friends, one.rid) || isMate(one));
  const offers = known.flatMap(owner => lentBy(owner, role, kind));
  const neighbours = others.filter(one => isPerson(one) && !known.includes(one)).flatMap(owner => lentBy(owner, role, kind))
    .filter(one => !isOver(role, kind, one)).toSorted((one, other) => other.hero.fc - one.hero.fc);
  const groupOf = ({ hero }: Helper) => kind === towers ? hero.realm : 0;
  const helpful = [...offers.filter(one => !isOver(role, kind, one)), ...neighbours];
  const first = helpful.filter((one, place) => helpful.slice(0, place).filter(other => groupOf(other) === groupOf(one)).length < enough[kind]);
  return [...offers, ...first.filter(one => neighbours.includes(one))];
}

// ---- borrowers

/** Those who have helped today. */
const usedToday = ({ lending: { used } }: Readonly<Role>, kind: number, zone: Zone) => used.day === dayOf(zone.now()) ? used.heroes[kind] ?? [] : [];

/** The heroes themselves, as far as they are still there. */
function helpersIn(list: readonly LentHero[], role: Readonly<Role>, zone: Zone): Helper[] {
  return list.flatMap(({ owner: id, hero: heroId }) => {
    const owner = zone.store.inhabitants(role.zone_id).find(({ rid }) => rid.isEqual(id));
    const hero = owner?.heroes.find(one => one.id === heroId);
    return owner && hero ? [{ owner, hero }] : [];
  });
}

export const helperIn = (lent: LentHero, role: Readonly<Role>, zone: Zone): Helper | undefined => helpersIn([lent], role, zone)[0];

const isBy = (id: int64) => ({ owner }: LentHero) => owner.isEqual(id);

/** Whom a player has picked, and whom he has used today. */
export const picksOf = (role: Readonly<Role>, kind: number, zone: Zone): { picked: Helper[]; used: Helper[] } =>
  ({ picked: helpersIn(role.lending.picked[kind] ?? [], role, zone), used: helpersIn(usedToday(role, kind, zone), role, zone) });

export function pick(role: Role, kind: number, id: int64, zone: Zone): void {
  const offer = offersFor(role, kind, zone).find(({ owner }) => owner.rid.isEqual(id)) ?? refuse(14022, '对方没有派遣修士');
  // Whose hero has gone since may lend another one.
  if (picksOf(role, kind, zone).picked.some(({ owner }) => owner === offer.owner)) refuse(14022, '已经选择了该修士');
  if (usedToday(role, kind, zone).some(isBy(id))) refuse(14022, '今日已借用过该修士');
  if (isOver(role, kind, offer)) refuse(14022, '该修士战力过高，无法借用');
  role.lending.picked[kind] = [...(role.lending.picked[kind] ?? []).filter(one => !isBy(id)(one)), { owner: id, hero: offer.hero.id }];
}

export function drop(role: Role, kind: number, id: int64): void {
  const picked = role.lending.picked[kind] ?? [];
  if (!picked.some(isBy(id))) refuse(14023, '没有选择该修士');
  role.lending.picked[kind] = picked.filter(one => !isBy(id)(one));
}

// ---- in battle

/** The hero whom a player wants at his side; refused under the command's number unless he was picked and hasn't helped today. */
export function helperOf(command: AnswerNumber, role: Readonly<Role>, kind: number, owner: int64, zone: Zone): Helper {
  const lent = role.lending.picked[kind]?.find(isBy(owner));
  const used = usedToday(role, kind, zone);
  if (used.some(isBy(owner))) refuse(command, '该修士今日已出战');
  if (kind === towers && used.length >= towerHelpers) refuse(command, '今日借用次数已用完');
  return (lent && helperIn(lent, role, zone)) ?? refuse(command, '没有借用该修士');
}

/** He has helped: not again today. */
export function useHelper(role: Role, kind: number, { owner, hero }: Helper, zone: Zone): void {
  const { lending } = role;
  const day = dayOf(zone.now());
  if (lending.used.day !== day) lending.used = { day, heroes: {} };
  (lending.used.heroes[kind] ??= []).push({ owner: owner.rid, hero: hero.id });
}

/** A side with a helper at a place of it; he fights as strongly as he does at home. Refused if he can't stand there. */
export function joinedBy(command: AnswerNumber, side: Side, { owner, hero }: Helper, pos: number): Side {
  if (!Number.isInteger(pos) || pos < 1 || pos > 6 || side.fighters.some(one => one.pos === pos)) refuse(command, '没有这个位置');
  if (side.fighters.some(({ base_id }) => base_id === hero.base_id)) refuse(command, '不能上阵2个同样的修士');
  const { fighters, fc } = sideAt(owner, [{ pos, id: hero.id }]);
  return { ...side, fc: side.fc + fc, fighters: [...side.fighters, ...fighters] };
}

// ---- what clients are told

function describe({ owner, hero }: Helper): Answer<14020>['select_list'][number] {
  const { id, base_id, realm, career, name, lev, stage, star, fc, skin_id, wake_lev, dragon_vein_status } = hero;
  return {
    id, base_id, realm, career, name, lev, stage, star, fc, skin_id, wake_lev, dragon_vein_status,
    role_id: owner.rid, role_name: owner.name, return_end_time: 0,
  };
}

/** The towers' line-ups show who has helped already, the trial's only who still can. */
export function listsOf(role: Readonly<Role>, type: number, zone: Zone): Answer<14020> {
  const lists = { select_list: [], friend_list: [], public_list: [], use_list: [] };
  if (!isLendingKind(type)) return { res: 1, msg: '', type, ...lists };
  const { picked, used } = picksOf(role, type, zone);
  const isIn = (list: Helper[]) => ({ owner }: Helper) => list.some(one => one.owner === owner);
  const free = offersFor(role, type, zone).filter(one => !isIn(picked)(one) && !isIn(used)(one));
  const own = role.heroes.filter(({ id }) => id === role.lending.lent[type]).map(hero => ({ owner: role, hero }));
  return {
    res: 1, msg: '', type, select_list: picked.filter(one => type === towers || !isIn(used)(one)).map(describe), friend_list: free.map(describe),
    public_list: own.map(describe), use_list: used.map(describe),
  };
}
