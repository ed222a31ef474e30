/** The maze of a role: laid out for as strong as its heroes are, and anew each week. */
import { FunOpenType } from '../../../../src/core/role/FunOpenConst.ts';
import { nextWeekday } from '../../calendar.ts';
import { isOpenTo } from '../../functions.ts';
import { heroIds } from '../../heroes/heroes.ts';
import { powerOfBest, strongestTeam } from '../../battles/lineups.ts';
import { sendLetter } from '../../letters.ts';
import { placeAmongPeople } from '../../../people/people.ts';
import type { Role } from '../../../role.ts';
import type { Zone } from '../../../zone.ts';
import { type GuardTeam, layFloor, type MazeCell, type Strength } from './floors.ts';
import { chestOf } from './goods.ts';
import { isBeaten, type Maze } from './rules.ts';

export const isOpen = (role: Readonly<Role>, zone: Zone): boolean => isOpenTo(role, FunOpenType.MaZe, zone);

/** Long adventures begin on days of their own: this one on Tuesdays. */
const tuesday = 2;
const [teamSize, guardsAtHand] = [6, 20];

/** That of the best six. */
function strengthOf(role: Readonly<Role>): Strength {
  const [{ lev, star, stage }] = strongestTeam(role.heroes);
  return { power: powerOfBest(role), lev, star, stage };
}

/** Of the zone's people those who are nearest to the player. */
function teamsFor(role: Readonly<Role>, zone: Zone): GuardTeam[] {
  const people = zone.store.inhabitants(role.zone_id).filter(({ rid }) => placeAmongPeople(rid) !== undefined);
  const far = ({ lev }: Readonly<Role>) => Math.abs(lev - role.lev);
  return people.toSorted((one, other) => far(one) - far(other)).slice(0, guardsAtHand).map(({ rid: id, name, lev, looks, heroes }) =>
    ({ id, name, lev, looks, heroes: heroes.slice(0, teamSize).map(({ base_id, lev: level, star, stage }, place) => ({ base_id, lev: level, star, stage, pos: place + 1 })) }));
}

/** Better ones may be hired only by who has such himself. */
const mostStars = (baseId: number) => Number(`${baseId}`[2]);

export function layOut(role: Readonly<Role>, zone: Zone, layer: number, isDifficult: boolean, seed: number): MazeCell[] {
  const strength = strengthOf(role);
  const kinds = heroIds.filter(baseId => mostStars(baseId) <= Math.max(4, strength.star));
  return layFloor({ seed, layer, isDifficult, strength, teams: teamsFor(role, zone), kinds });
}

/** The maze ends: the chest of a leader whom he has beaten comes by letter. */
function end(role: Role, maze: Maze, zone: Zone) {
  if (!isBeaten(maze) || maze.is_paid) return;
  const text = '本期迷阵已经散去，首领所守的宝箱尚未开启，其中之物随信送上。';
  sendLetter(role, { title: '迷阵宝箱', text, gains: chestOf(role, maze, zone) }, zone);
}

/** Heroes may have been given up meanwhile: nothing heals them. */
function withoutLost(maze: Maze, { heroes }: Readonly<Role>): Maze {
  const isThere = (id: string) => [...heroes, ...maze.hired].some(one => one.id === Number(id));
  const life = Object.entries(maze.life);
  return life.every(([id]) => isThere(id)) ? maze : { ...maze, life: Object.fromEntries(life.filter(([id]) => isThere(id))) };
}

/** A new one if the last one's time is over; none before the maze is open to him. */
export function mazeOf(role: Role, zone: Zone): Maze | undefined {
  const { maze } = role;
  if (!isOpen(role, zone)) return undefined;
  if (maze.floor && maze.reset_time > zone.seconds) {
    maze.floor = withoutLost(maze.floor, role);
  } else {
    if (maze.floor) end(role, maze.floor, zone);
    const seed = Math.floor(Math.random() * 2 ** 26);
    const cells = layOut(role, zone, 1, false, seed);
    maze.floor = { layer: 1, is_difficult: false, seed, cells, relics: [], hired: [], places: [], life: {}, is_paid: false };
    Object.assign(maze, { reset_time: nextWeekday(zone.seconds, tuesday), is_visited: false });
  }
  return maze.floor;
}
