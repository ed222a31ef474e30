import { beforeEach, expect, test } from 'vitest';
import { g, openRooms } from '../../../core/g.ts';
import { SettingCtrl } from './SettingCtrl.ts';

/** What was saved, and what can be heard. */
let saved: object[];
let heard: string[];
let arrive: (content: string) => void;

beforeEach(() => {
  saved = [];
  heard = [];
  openRooms({
    SettingCtrl,
    NetMgr: class {
      addNetEventListener(command: number, handler: (event: object) => void) {
        if (command === 11101) arrive = content => handler({ netData: { content } });
      }
      sendMsg(command: number, { content }: { content: string }) {
        // Parsing the text keeps a snapshot, so later changes to the settings can't alter a save
        // already recorded.
        if (command === 11102) saved.push(JSON.parse(content));
      }
    },
    SoundMgr: class {
      resumeMusic = () => heard.push('music');
      quietMusic = () => heard.push('no music');
      resumeSound = () => heard.push('sounds');
      quietSound = () => heard.push('no sounds');
    },
    GlobalCtrl: class {},
  });
  g.SettingCtrl.regNetLit();
});

// A missing switch counts as on and is saved by itself: rfScale alone gives two saves, first with
// music, then with sound added. When both are there, nothing is saved.
test.each([
  ['', ['music', 'sounds'], [{ music: true }, { music: true, sound: true }]],
  ['{"rfScale":2}', ['music', 'sounds'], [{ rfScale: 2, music: true }, { rfScale: 2, music: true, sound: true }]],
  ['{"music":false,"sound":true,"other":7}', ['no music', 'sounds'], []],
])('the settings "%s" give %j', (content, sounds, saves) => {
  arrive(content);
  expect([heard, saved]).toEqual([sounds, saves]);
});

test('a switch is saved with all that the server knew before', () => {
  arrive('{"music":true,"sound":true,"other":7}');
  g.SettingCtrl.changeMusic(false);
  expect([heard.at(-1), saved]).toEqual(['no music', [{ music: false, sound: true, other: 7 }]]);
});

test("one role's settings are never saved for the next, who hears nothing until his own have come", () => {
  arrive('{"music":true,"sound":true}');
  g.SettingCtrl.clearCtrlState();
  g.SettingCtrl.setSysSetValue('rfScale', 3);
  // The first two entries come from the settings that arrived, so the slice leaves what clearing
  // the state caused.
  expect([g.SettingCtrl.getSysSetValue('music'), saved, heard.slice(2)]).toEqual([null, [], ['no music', 'no sounds']]);
});
