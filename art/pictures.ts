/**
 * The recipes by name. A picture of a sheet has its frame's name; a file of its own has its path below assets/.
 * A new picture is a line in one of the lists; what several names share is a family.
 */
import type { Picture } from './draw.ts';
import { backdrop, battlefield, city, side, vistaOf } from './recipes/backgrounds.ts';
import { buffs } from './recipes/buffs.ts';
import { buildings } from './recipes/city/buildings.ts';
import { cells } from './recipes/cells.ts';
import { drops } from './recipes/drops.ts';
import { fightBars, halo } from './recipes/fightBars.ts';
import { heads } from './recipes/heads.ts';
import { icon, isCast, numberedItem, numberedSkill, skill } from './recipes/icons.ts';
import { kit } from './recipes/kit.ts';
import { login } from './recipes/login.ts';
import { landscape } from './recipes/loginLandscape.ts';
import { mainBars, screenTab } from './recipes/mainBars.ts';
import { mainScreen } from './recipes/mainScreen.ts';
import { marks } from './recipes/marks.ts';
import { notices } from './recipes/notices.ts';
import { footShadow, ornaments } from './recipes/ornaments.ts';
import { animalHead, heroCard, heroHead, medal } from './recipes/portraits.ts';
import { campaignRoad } from './recipes/road.ts';
import { slots } from './recipes/slots.ts';
import { tipMarks } from './recipes/tipMarks.ts';
import { tipGround, tips } from './recipes/tips.ts';
import { title, words } from './recipes/words.ts';
import { warnUnknown } from './unknown.ts';

const named: Record<string, Picture | (() => Picture)> = {
  ...kit, ...marks, ...ornaments, ...buildings, ...mainBars, ...mainScreen, ...words, ...heads, ...tips, ...tipMarks, ...notices, ...slots,
  ...cells, ...drops, ...fightBars, ...login, ...buffs,
  'ui/login/loginbg.jpg': landscape,
  'ui/login/loginfixbg.jpg': side,
  'icon/hero1/wj_tab_bg.png': kit.bar_bottom,
  'unpack/ui/bonesshadow.png': footShadow,
  'ui/hangup/road.jpg': campaignRoad,
  'ui/city/zc_bg_2.jpg': () => city('up'),
  'ui/city/zc_bg_3.jpg': () => city('down'),
  'ui/city/zc_bg_4.jpg': () => city('middle'),
  ...vistaOf('ui/weixin/yxqBg', 'dawn', 4),
  ...vistaOf('ui/weixin/yxqBg2', 'dusk', 11),
};

const families: [pattern: RegExp, recipe: (...parts: string[]) => Picture | undefined][] = [
  [/^title_(.+)$/, title],
  [/^icon\/\w*[sS]kill\w*\/([a-z0-9-]+_[a-z]+)\.png$/, name => isCast(name) ? skill(name) : undefined],
  [/^icon\/\w*[sS]kill\w*\/(\d+)\.png$/, numberedSkill],
  [/^icon\/\w+\/([a-z0-9-]+_[a-z]+)\.png$/, name => isCast(name) ? icon(name) : undefined],
  [/^icon\/item\/(\d{6}|\d{8})\.png$/, id => medal(heroHead(id))],
  [/^icon\/item\/(36\d{5})\.png$/, id => medal(animalHead(id))],
  [/^icon\/item\/(\d+)\.png$/, numberedItem],
  [/^icon\/tab\/([\w-]+)_([12])\.png$/, screenTab],
  [/^icon\/hero\/(\w+)\.png$/, heroHead],
  [/^icon\/hero1\/(wj_bz_\w+)\.jpg$/, backdrop],
  [/^icon\/herocard\/(\w+)\.png$/, heroCard],
  [/^icon\/spiritAnimal\/(\w+)\.png$/, animalHead],
  [/^icon\/matrix\/halo(\d+)(bg|)\.png$/, halo],
  [/^icon\/commonBg\/sys_bg_color_(\d)\.png$/, tipGround],
  [/^unpack\/fightbg\/roundfightbg(up|down|)(\d+)(?:_[12])?\.jpg$/, battlefield],
];

export const knownNames = (): string[] => Object.keys(named);

/** What a name shows; one that nobody wrote a recipe for gets a plain picture and one warning. */
export function pictureOf(name: string): Picture {
  const recipe = named[name];
  if (recipe) return typeof recipe === 'function' ? recipe() : recipe;
  for (const [pattern, paint] of families) {
    const parts = pattern.exec(name);
    const found = parts && paint(...parts.slice(1));
    if (found) return found;
  }
  warnUnknown(name);
  return plain(name);
}

/** What the name hints at: a landscape, a medallion, a button, or a card. */
function plain(name: string): Picture {
  if (name.endsWith('.jpg')) return backdrop(name);
  if (/btn|button/i.test(name)) return kit.button_plain;
  if (/icon|tubiao/i.test(name)) return kit.medallion_teal;
  return kit.card;
}
