/** The zone's people talk among themselves, by their numbers and the clock; and they answer their friends. */
import { FunOpenType } from '../../../../src/core/role/FunOpenConst.ts';
import { ChatChannel } from '../../../../src/features/social/chat/MsgEumn.ts';
import { shareToken } from '../../../../src/features/social/chat/tokens.ts';
import { Random } from '../../../battle/random.ts';
import { isOpenTo } from '../../functions.ts';
import { guildOf, matesOf } from '../../guilds/guilds.ts';
import { kinds } from '../../heroes/handbook.ts';
import { call, isHere } from '../../../people/listed.ts';
import { isPerson } from '../../../people/people.ts';
import { isFriend } from '../../../people/relations.ts';
import type { Role } from '../../../role.ts';
import type { Zone } from '../../../zone.ts';
import { zones } from '../../../server/zones.ts';
import { circleOf, remember, speak } from './channels.ts';
import { keepHero } from './kept.ts';
import { announceHero, announceRecruiting } from './notices.ts';
import { whisper } from './private.ts';
import { replies, smallTalk } from './words.ts';

const { World, Guild, MixWorld } = ChatChannel;

/** Each such stretch of seconds brings a line, in its first part. */
const [stretch, part] = [95, 60];
/** So many are reckoned back where nobody has spoken yet. */
const reckonedBack = 20;
/** What should have been said so long ago, in seconds, is only remembered: nobody was there. */
const stale = 120;
/** After so many lines of the world there is news besides. */
const newsAfter = 5;

/** Who could speak where a player listens. Across the zones those of another one do. */
function speakersFor(role: Readonly<Role>, channel: number, zone: Zone): Readonly<Role>[] {
  if (channel === World) return zone.store.inhabitants(role.zone_id).filter(isPerson);
  if (channel === Guild) return matesOf(role, zone).filter(isPerson);
  const abroad = zone.store.inhabitants(role.zone_id % zones.length + 1).filter(isPerson);
  return abroad.filter(one => isOpenTo(one, FunOpenType.CHAT_CROSS_SER, zone));
}

/** By circle: the last stretch that has had its line. */
const spoken = new WeakMap<Zone, Map<string, number>>();

const seedOf = (circle: string, turn: number) => [...circle].reduce((sum, letter) => sum * 31 + letter.charCodeAt(0) | 0, turn * 7919);
const timeOf = (circle: string, turn: number) => turn * stretch + new Random(seedOf(circle, turn)).between(0, part);

/** Whatever is due since the last time. All in a circle hear the same, whoever's heartbeat brings it. */
export function talkOn(role: Readonly<Role>, zone: Zone): void {
  const done = spoken.get(zone) ?? new Map<string, number>();
  spoken.set(zone, done);
  for (const channel of [World, Guild, MixWorld]) {
    const circle = circleOf(role, channel, zone);
    if (!circle) continue;
    const present = Math.floor(zone.seconds / stretch);
    const last = done.get(circle);
    let turn = Math.max(last ?? 0, present - reckonedBack);
    if (timeOf(circle, turn + 1) > zone.seconds) continue;
    const speakers = speakersFor(role, channel, zone);
    while (timeOf(circle, turn + 1) <= zone.seconds) sayInTurn(speakers, channel, circle, ++turn, last !== undefined, zone);
    done.set(circle, turn);
  }
}

/** What was said before anybody listened is only remembered. */
function sayInTurn(speakers: Readonly<Role>[], channel: number, circle: string, turn: number, isNews: boolean, zone: Zone) {
  const random = new Random(seedOf(circle, turn) + 1);
  const there = speakers.filter(one => isHere(one, zone));
  const [speaker] = random.some(there.length ? there : speakers, 1);
  if (!speaker) return;
  const words = smallTalk[channel];
  // They come round without repeating themselves.
  const msg = withLinks(words[turn * 7 % words.length], speaker, random, zone);
  const time = Math.floor(timeOf(circle, turn));
  if (!isNews || zone.seconds - time > stale) return remember(circle, { number: 0, channel, speaker, msg, time }, zone);
  speak(speaker, channel, msg, zone, circle);
  if (channel === World && turn % newsAfter === 0) spreadNews(speaker, turn / newsAfter, zone);
}

/** By turns a guild looks for members, and somebody has recruited a rare hero. */
function spreadNews(speaker: Readonly<Role>, turn: number, zone: Zone) {
  const guild = guildOf(speaker, zone);
  const rare = speaker.heroes.find(one => kinds[one.base_id].star === 5);
  if (turn % 2 && guild) announceRecruiting(guild, speaker.zone_id, zone);
  else if (rare) announceHero(speaker, rare.name, zone);
}

function withLinks(words: string, speaker: Readonly<Role>, random: Random, zone: Zone): string {
  const [hero] = random.some(speaker.heroes, 1);
  const piece = hero?.eqm_list[0];
  const gear = piece ? shareToken('equip_show', piece.id, piece.base_id) : '宝贝';
  const link = () => shareToken('hero_share', keepHero(hero, speaker, zone), hero.name, speaker.reg_pf, speaker.zone_id);
  return words.includes('{hero}') && hero ? link() : words.replace('{gear}', gear);
}

// ---- friends answer

interface Reply {
  from: Role;
  to: Role;
  msg: string;
  time: number;
}

const due = new WeakMap<Zone, Reply[]>();

/** An invented friend has been spoken to: he answers in half a minute at most. */
export function answerSoon(friend: Role, player: Role, heard: string, zone: Zone): void {
  if (!isPerson(friend)) return;
  const random = new Random(zone.seconds + friend.rid.dataNum);
  const kind = /[?？吗呢么]/.test(heard) ? replies.question : /好|在|嗨|早|hi|hello/i.test(heard) ? replies.greeting : replies.other;
  const waiting = due.get(zone) ?? [];
  call(friend, zone);
  // He answers all that was said meanwhile at once.
  if (waiting.some(one => one.from === friend && one.to === player)) return;
  due.set(zone, [...waiting, { from: friend, to: player, msg: random.some(kind, 1)[0], time: zone.seconds + Math.floor(random.between(6, 20)) }]);
}

export function bringReplies(zone: Zone): void {
  const waiting = due.get(zone) ?? [];
  const ready = waiting.filter(({ time }) => time <= zone.seconds);
  if (!ready.length) return;
  due.set(zone, waiting.filter(one => !ready.includes(one)));
  // They may have parted meanwhile.
  for (const { from, to, msg } of ready) if (isFriend(to, from.rid)) whisper(from, to, msg, zone);
}
