/** What the production build paints: all that default.res.json lists, and what the game asks for by the ids in its tables. */
import type { ResourceFile } from '../src/engine/formats.ts';
import { filesOf } from './publish.ts';
import { lands } from './recipes/land/lands.ts';
import { courts } from './recipes/battles/lineUps.ts';
import { soundNames, soundPathsOf, soundsOfSkill } from './sound/index.ts';
import { rowsOf, sheetOf } from './tables.ts';
import { titleFontPaths } from './titleFont.ts';

/** The zone's red envelope, the dragon in its vein, the beast that guilds feed, who keeps the shops, and who leads new players. */
const hosts = ['ui/3701', 'ui/qinglong', 'ui/luckyBeast', 'ui/shopkeeper', 'ui/yindao', 'ui/healer'];

/** Every path. */
export function catalogue({ resources }: ResourceFile): string[] {
  const listed = Object.values(resources).filter(row => row.url.startsWith('assets/')).flatMap(filesOf);
  const models = rowsOf<{ filePath: string }>('hero_data', 'model').map(row => row.filePath);
  const kinds = sheetOf<{ like?: number }>('hero_data', 'heroBase');
  const heroes = Object.entries(kinds).filter(([, row]) => !row.like).map(([id]) => id);
  // Who wears another dress is shown in it.
  const dressed = models.filter(path => path.startsWith('hero/') && !kinds[path.slice(5)]);
  const looks = rowsOf<{ icon: number; modelId: number }>('hero_data', 'heroQuality');
  const battlefields = sheetOf('fight_scene_data', 'fight_scene');
  const effects = rowsOf<{ res_path: string; isDb?: boolean }>('effect_data', 'aniData');
  const [skeletons, clips] = [true, false].map(isSkeleton => effects.filter(row => !!row.isDb === isSkeleton).map(row => row.res_path));
  const animals = Object.keys(sheetOf('spirit_animal_data', 'spiritAnimalAwakeData'));
  const artefacts = rowsOf<{ filePath: string }>('god_animal_data', '7').map(row => row.filePath);
  const faces = rowsOf<{ res_id: string }>('face_data', '1').map(row => `face/${row.res_id}`);
  const skills = sheetOf<{ type: number; icon?: string }>('skill_data', 'skillData');
  // The third kind strikes nobody; god animals are heard by their own ids.
  const heardSkills = [...Object.entries(skills).flatMap(([id, { type }]) => type < 3 ? soundsOfSkill(id, type === 2) : []),
    ...artefacts.flatMap(id => soundsOfSkill(id, false))];
  return [...new Set([
    ...listed, ...titleFontPaths,
    ...[...models, ...heroes.map(id => `show/hero/${id}`), ...dressed.map(path => `show/${path}`), ...skeletons, ...[...animals, ...artefacts].map(id => `spiritAnimal/${id}`), ...faces, ...hosts]
      .flatMap(path => ['ske.dbbin', 'tex.json', 'tex.png'].map(part => `assets/model/${path}_${part}`)),
    ...[0, 1, 2, 3, 4, 5, 6].flatMap(halo => [`assets/icon/matrix/halo${halo}.png`, `assets/icon/matrix/halo${halo}bg.png`]),
    ...courts.flatMap(kind => ['bg', 'topBg', 'bottomBg'].map(part => `assets/icon/hero1/wj_bz_${part}${kind}.jpg`)),
    ...Object.keys(battlefields).flatMap(scene => [`${scene}`, `up${scene}_1`, `down${scene}_2`])
      .map(name => `assets/unpack/fightbg/roundfightbg${name}.jpg`),
    ...Object.keys(lands).flatMap(id => ['json', 'jpg'].map(end => `assets/map/${id}/${id}.${end}`)),
    ...looks.flatMap(({ icon }) => ['hero', 'herocard', 'item'].map(folder => `assets/icon/${folder}/${icon}.png`)),
    ...heroes.map(id => `assets/icon/talentSkill/${id}.png`),
    ...['item', 'herocard'].flatMap(folder => ['randomcard', 'wjjy_bs'].map(stranger => `assets/icon/${folder}/${stranger}.png`)),
    ...Object.values(skills).flatMap(({ icon }) => icon ? `assets/icon/skill/${icon}.png` : []),
    ...rowsOf<{ icon: string }>('skill_talent_data', 'skillTalentData').map(row => `assets/icon/heroSkillTalent/${row.icon}.png`),
    ...Object.keys(sheetOf('vip_data', '1')).filter(Number).map(rank => `assets/icon/office/${rank}.png`),
    ...rowsOf<{ icon: string }>('item_data', 'get_data').map(row => `assets/icon/item/${row.icon}.png`),
    ...animals.map(id => `assets/icon/spiritAnimal/skill/${id}.png`),
    ...clips.flatMap(path => ['json', 'png'].map(end => `assets/effect/${path}.${end}`)),
    ...[...soundNames, 'sound/skill/1001_2', ...heardSkills, ...looks.map(({ modelId }) => `sound/hero/${modelId}_f`)].flatMap(soundPathsOf),
  ])];
}
