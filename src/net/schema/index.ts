/** All messages between client and zone, joined from the areas. */
import * as activityHall from './activityHall.ts';
import * as adventure from './adventure.ts';
import * as animals from './animals.ts';
import * as arena from './arena.ts';
import * as bag from './bag.ts';
import * as chat from './chat.ts';
import * as city from './city.ts';
import * as developer from './developer.ts';
import * as devilSea from './devilSea.ts';
import * as dungeon from './dungeon.ts';
import * as festival from './festival.ts';
import * as fight from './fight.ts';
import * as friends from './friends.ts';
import * as gifts from './gifts.ts';
import * as guild from './guild.ts';
import * as guildWar from './guildWar.ts';
import * as hangup from './hangup.ts';
import * as hero from './hero.ts';
import * as ladder from './ladder.ts';
import * as login from './login.ts';
import * as mail from './mail.ts';
import * as map from './map.ts';
import * as maze from './maze.ts';
import * as moments from './moments.ts';
import * as recharge from './recharge.ts';
import * as recruit from './recruit.ts';
import * as recruitEvents from './recruitEvents.ts';
import * as role from './role.ts';
import * as settings from './settings.ts';
import * as shop from './shop.ts';
import * as tasks from './tasks.ts';
import * as teams from './teams.ts';
import * as travel from './travel.ts';
import * as warlords from './warlords.ts';
import * as welfare from './welfare.ts';
import type { RecordOf } from './kinds.ts';
import * as known from './known.ts';

export const requests = {
  ...activityHall.requests,
  ...adventure.requests,
  ...animals.requests,
  ...arena.requests,
  ...bag.requests,
  ...chat.requests,
  ...city.requests,
  ...developer.requests,
  ...devilSea.requests,
  ...dungeon.requests,
  ...festival.requests,
  ...fight.requests,
  ...friends.requests,
  ...gifts.requests,
  ...guild.requests,
  ...guildWar.requests,
  ...hangup.requests,
  ...hero.requests,
  ...ladder.requests,
  ...login.requests,
  ...mail.requests,
  ...map.requests,
  ...maze.requests,
  ...moments.requests,
  ...recharge.requests,
  ...recruit.requests,
  ...recruitEvents.requests,
  ...role.requests,
  ...settings.requests,
  ...shop.requests,
  ...tasks.requests,
  ...teams.requests,
  ...travel.requests,
  ...warlords.requests,
  ...welfare.requests,
};

export const answers = {
  ...activityHall.answers,
  ...adventure.answers,
  ...animals.answers,
  ...arena.answers,
  ...bag.answers,
  ...chat.answers,
  ...city.answers,
  ...developer.answers,
  ...devilSea.answers,
  ...dungeon.answers,
  ...festival.answers,
  ...fight.answers,
  ...friends.answers,
  ...gifts.answers,
  ...guild.answers,
  ...guildWar.answers,
  ...hangup.answers,
  ...hero.answers,
  ...ladder.answers,
  ...login.answers,
  ...mail.answers,
  ...map.answers,
  ...maze.answers,
  ...moments.answers,
  ...recharge.answers,
  ...recruit.answers,
  ...recruitEvents.answers,
  ...role.answers,
  ...settings.answers,
  ...shop.answers,
  ...tasks.answers,
  ...teams.answers,
  ...travel.answers,
  ...warlords.answers,
  ...welfare.answers,
};

Object.assign(known.requests, requests);
Object.assign(known.answers, answers);

export type RequestNumber = keyof typeof requests;
export type AnswerNumber = keyof typeof answers;

/** The record that a request carries. */
export type Ask<N extends RequestNumber> = RecordOf<(typeof requests)[N]>;
/** The record that an answer or a push carries. */
export type Answer<N extends AnswerNumber> = RecordOf<(typeof answers)[N]>;
