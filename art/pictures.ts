/** What a name shows. A picture of a sheet has its frame's name; a file of its own has its path below assets/. */
import type { Picture } from './draw.ts';
import { backdrop, battlefield } from './recipes/backgrounds.ts';
import { godPower } from './recipes/heroes/destiny.ts';
import { halo } from './recipes/battles/fightBars.ts';
import { icon, isCast, numberedItem, numberedSkill, skill } from './recipes/icons.ts';
import { kit } from './recipes/kit.ts';
import { landPicture } from './recipes/land/picture.ts';
import { court } from './recipes/battles/lineUps.ts';
import { animalHead, heroCard, heroHead, medal } from './recipes/portraits.ts';
import { rankEmblem } from './recipes/shops/vipRanks.ts';
import './recipes/index.ts';
import { animalSkill } from './recipes/companions/spiritAnimals.ts';
import { allFiles, allSheets, type Recipe } from './register.ts';
import { warnUnknown } from './unknown.ts';

const named: Record<string, Recipe> = Object.assign({}, ...allSheets().values(), allFiles());

/** Files whose names are ids, or say what they show. */
const families: [pattern: RegExp, recipe: (...parts: string[]) => Picture | undefined][] = [
  [/^icon\/heroSkillTalent\/([a-z0-9-]+_[a-z]+)\.png$/, name => isCast(name) ? godPower(name) : undefined],
  [/^icon\/\w*[sS]kill\w*\/([a-z0-9-]+_[a-z]+)\.png$/, name => isCast(name) ? skill(name) : undefined],
  [/^icon\/\w*[sS]kill\w*\/(\d+)\.png$/, numberedSkill],
  [/^icon\/\w+\/([a-z0-9-]+_[a-z]+)\.png$/, name => isCast(name) ? icon(name) : undefined],
  [/^icon\/item\/(\d{6}|\d{8}|randomcard|wjjy_bs)\.png$/, id => medal(heroHead(id))],
  [/^icon\/item\/(36\d{5})\.png$/, id => medal(animalHead(id))],
  [/^icon\/item\/(\d+)\.png$/, numberedItem],
  [/^icon\/hero\/(\w+)\.png$/, heroHead],
  [/^icon\/hero1\/wj_bz_(bg|topBg|bottomBg)(\d+)\.jpg$/, court],
  [/^icon\/hero1\/(wj_bz_\w+)\.jpg$/, backdrop],
  [/^icon\/herocard\/(\w+)\.png$/, heroCard],
  [/^icon\/spiritAnimal\/(\w+)\.png$/, animalHead],
  [/^icon\/spiritAnimal\/skill\/(\d+)\.png$/, animalSkill],
  [/^icon\/office\/(\d+)\.png$/, rankEmblem],
  [/^icon\/matrix\/halo(\d+)(bg|)\.png$/, halo],
  [/^map\/\d+\/(\d+)\.jpg$/, landPicture],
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
