/** The rooms that open with the page: the framework, and what the login needs. All others are in laterRooms.ts. */
import * as core from './core/index.ts';
import * as login from './login/index.ts';
import * as mainScreen from './mainScreen/index.ts';
import * as net from './net/index.ts';
import * as platform from './platform/index.ts';
import * as res from './res/index.ts';
import * as scenery from './scenery/index.ts';
import * as notices from './ui/notices/index.ts';
import * as update from './update/index.ts';

export const firstRooms = [core, net, res, notices, mainScreen, platform, login, update, scenery];
export type FirstRooms = typeof core & typeof net & typeof res & typeof notices & typeof mainScreen & typeof platform & typeof login
  & typeof update & typeof scenery;
