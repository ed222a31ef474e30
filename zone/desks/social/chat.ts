import { FunOpenType } from '../../../src/core/role/FunOpenConst.ts';
import { ChatChannel } from '../../../src/features/social/chat/MsgEumn.ts';
import {
  countFaces, countLetters, isShare, mostFaces, mostLetters, pause, speakingLevel,
} from '../../../src/features/social/chat/tokens.ts';
import { type Desk, type Feature, type Orders, refuse } from '../../desk.ts';
import { isOpenTo } from '../../rules/functions.ts';
import { isFriend } from '../../people/relations.ts';
import type { Role } from '../../role.ts';
import { backlog, catchUp, linesBy, missedLines, speak } from '../../rules/social/talk/channels.ts';
import { gearOf, keepHero, keptIn } from '../../rules/social/talk/kept.ts';
import { proclaim } from '../../rules/social/talk/notices.ts';
import { answerSoon, bringReplies, talkOn } from '../../rules/social/talk/people.ts';
import { forgetTalk, missedTalks, talksOf, whisper } from '../../rules/social/talk/private.ts';
import type { Zone } from '../../zone.ts';

const { World, Guild, MixWorld, Private } = ChatChannel;

const errors = {
  levelLow: 10400001, guildless: 10400002, silent: 10400003, tooSoon: 10400004, faces: 10400005, letters: 10400006, strangers: 10400007,
  unknown: 10400008,
};
const outdated = '分享已过期';

/** What keeps a player from speaking on a channel. */
function faultOf(role: Readonly<Role>, channel: number, zone: Zone): number | undefined {
  if (channel === World) return role.lev < speakingLevel ? errors.levelLow : undefined;
  if (channel === Guild) return role.guild_id.dataNum ? undefined : errors.guildless;
  if (channel === MixWorld) return isOpenTo(role, FunOpenType.CHAT_CROSS_SER, zone) ? undefined : errors.levelLow;
  return errors.silent;
}

function checkWords(msg: string) {
  if (countFaces(msg) > mostFaces) refuse(10499, errors.faces);
  if (countLetters(msg) > mostLetters) refuse(10499, errors.letters);
}

/** When somebody last spoke to many, by channel, in seconds. */
const spokenAt = new WeakMap<Readonly<Role>, Map<number, number>>();

/** Who shows something isn't held back; but then he waits as well. */
function takeTurn(role: Readonly<Role>, channel: number, msg: string, zone: Zone) {
  if (channel === Guild) return;
  const times = spokenAt.get(role) ?? new Map<number, number>();
  if (!isShare(msg) && zone.seconds - (times.get(channel) ?? 0) < pause) refuse(10499, errors.tooSoon);
  spokenAt.set(role, times.set(channel, zone.seconds));
}

const desk = {
  10400: (role, { channel, msg }, zone) => {
    const fault = faultOf(role, channel, zone);
    if (fault) refuse(10499, fault);
    if (!msg.trim()) return;
    checkWords(msg);
    takeTurn(role, channel, msg, zone);
    speak(role, channel, msg, zone);
  },
  10402: (role, { id, msg }, zone) => {
    const other = zone.store.find(id);
    if (!other || other === role) refuse(10499, errors.unknown);
    if (!isFriend(role, id) || !isFriend(other, role.rid)) refuse(10499, errors.strangers);
    if (!msg.trim()) return;
    checkWords(msg);
    whisper(role, other, msg, zone);
    answerSoon(other, role, msg, zone);
  },
  10411: (role, { hero_id, sign }, zone) => {
    const fault = faultOf(role, sign, zone);
    if (fault) refuse(10411, '尚不能在此分享');
    const hero = role.heroes.find(one => one.id === hero_id) ?? refuse(10411, '没有这位修士');
    return { res: 1, msg: '', hero_id, id: keepHero(hero, role, zone), sign };
  },
  10413: (role, _, zone) => {
    talkOn(role, zone);
    return { arr1: backlog(role, zone), arr2: talksOf(role, zone) };
  },
  10414: (role, { rid }) => forgetTalk(role, rid),
  10415: role => ({ eqm_list: gearOf(role) }),
  10416: (role, { hero_id, id }, zone) => {
    const piece = gearOf(role).find(one => one.id === id && one.hero_id === hero_id) ?? refuse(10416, '此物已不在身边');
    return { res: 1, msg: '', base_id: piece.base_id, platform: role.reg_pf, zone_id: role.zone_id, id, cache_id: keptIn(zone).gear.keep(piece) };
  },
  10417: (_, { query_id }, zone) => {
    const { group, id, base_id, exattr } = keptIn(zone).gear.get(query_id) ?? refuse(10417, outdated);
    return { res: 1, msg: '', group, id, base_id, exattr };
  },
  10418: (role, { id }, zone) => {
    const other = zone.store.find(id);
    const said = other ? linesBy(other, zone).map(({ channel, msg: content }) => ({ channel, content })) : [];
    const toHim = role.talks.filter(one => one.from.isEqual(id)).map(({ msg: content }) => ({ channel: Private, content }));
    return { id, chat_log_list: [...said, ...toHim] };
  },
  12091: (_, { query_id }, zone) => ({ res: 1, msg: '', ...keptIn(zone).heroes.get(query_id) ?? refuse(12091, outdated) }),
} satisfies Desk;

const orders = {
  /** Rolls over the game of everybody in the zone. */
  公告: (role, words, zone) => proclaim(words.join(' '), role.zone_id, zone),
} satisfies Orders;

/** The chat: what players say, show each other, and hear from the zone's people. */
export const chat = {
  desk, orders,
  missed: (role, zone) => [...missedLines(role, zone), ...missedTalks(role, zone)],
  beat: (role, zone) => {
    talkOn(role, zone);
    catchUp(role, zone);
    bringReplies(zone);
  },
} satisfies Feature;
