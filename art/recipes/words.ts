/** Words in the brush face: titles of windows, calls in battle, the game's own name. */
import { at, brush, edged, outline, path, picture, type Picture, rect, tone } from '../draw.ts';
import { type Material, materials } from '../palette.ts';
import { pictureFiles, sheet } from '../register.ts';
import { widthOf } from '../raster.ts';
import { ornaments } from './ornaments.ts';

/** A window's title, dark on paper. */
function title(text: string): Picture {
  // The dark text starts at x 4, so the 8 leave 4 on either side, and the light copy, one further
  // right, still fits. A measured 184.3 gives 185 + 8 = 193.
  const width = Math.ceil(widthOf(text, 46)) + 8;
  return picture(width, 56, brush(text, 5, 44, 46, tone('#fff8e4', .8)) + brush(text, 4, 42, 46, tone('#5d3217')));
}

/** A call that rises over a fighter. */
function call(text: string, material: Material): Picture {
  const size = 40;
  // The fourth entry of a material is the colour of its edge. The material's name also leads to
  // its gradient, as gold to goldShine, so both must exist for a new one.
  const edge = materials[material][3];
  // Seven on either side: the edge is 9 wide and reaches 4.5 beyond the letters, which leaves 2.5
  // free.
  const width = Math.ceil(widthOf(text, size)) + 14;
  const baseline = size * .9 + 5;
  // The edge lies beneath, so its inner half doesn't thin the strokes of the letters.
  return picture(width, size + 16, brush(text, 7, baseline, size, edged(edge, edge, 9))
    + brush(text, 7, baseline, size, tone(`url(#${material}Shine)`)));
}

/** What can happen to a fighter, by the picture's name. */
const calls: Partial<Record<Material, Record<string, string>>> = {
  gold: { txt_baoji1: '暴击', txt_mabi: '麻痹', txt_wudi: '无敌', nuqi: '怒气', sys_art_zhandou4: '攻击提升', txtaddatk: '附加攻击',
    sys_art_zhandou16: '增伤', txtredatk: '伤害加深', sys_art_zhandou23: '不屈', txt_tem: '斩杀', word_tough: '防御提升', word_stand: '不倒' },
  jade: { txt_baoji2: '暴击', txt_zhongdu: '中毒', sys_art_zhandou3: '仁德', sys_art_zhandou2: '救援', sys_art_zhandou8: '复活',
    txt_zongzhiliao: '总治疗', sys_art_zhandou22: '解毒', txt_bx: '不息', word_spring: '回春' },
  azure: { txt_qingchu: '清除', nuqilan: '怒气', sys_art_zhandou13: '免疫', sys_art_zhandou12: '解控', sys_art_zhandou21: '减伤',
    sys_art_zhandou9: '吸收', dikshangh: '抵抗控制', txtredhr: '受伤减免', txtlink: '链接', txtlinkh: '链接', sys_mianyi_hurt: '免疫伤害',
    word_shield: '护盾', word_guard: '守护', word_thorns: '反震', word_sleep: '沉眠' },
  silver: { txt_shabi: '闪避', txtfin: '施放失败', txtexile: '放逐', txtweak: '虚弱', sys_art_zhandou19: '沉默', word_slow: '迟缓' },
  violet: { txt_xuanyun: '眩晕', sys_art_zhandou1: '魅惑', txt_conf: '混乱', sys_art_zhandou15: '破除无敌', sys_art_zhandou17: '禁疗',
    sys_art_zhandou10: '追猎', word_fear: '恐惧', word_seal: '封印', word_mark: '星印' },
  cinnabar: { txt_zhuoshao: '灼烧', sys_art_zhandou7: '引燃', txt_zongshanghai: '总伤害', sys_art_zhandou18: '桃花劫', fgunqiely: '分担',
    txt_bb: '冰爆', txt_bbr: '冰封', word_taunt: '嘲讽' },
};

/** The game's name over a stroke of gold, with the seal of its makers. */
const logo = picture(620, 232, brush('青石仙山', 28, 147, 136, `${edged('#0c1a20', '#0c1a20', 15)} opacity=".4"`)
  + brush('青石仙山', 26, 140, 136, edged('#234451', '#234451', 16))
  + brush('青石仙山', 26, 140, 136, tone('url(#snow)'))
  + path('M60,190 Q300,228 560,180 Q300,214 60,190Z', edged('url(#gold)', '#f7e2a8', 1))
  + path('M120,200 Q300,222 470,198 Q300,216 120,200Z', edged('url(#gold)', '#f7e2a8', 1))
  + at(572, 20, rect(0, 0, 42, 90, 7, tone('#a93322')) + rect(3, 3, 36, 84, 5, outline('#ffe2c4', 1.5, .75))
    + brush('问', 21, 39, 32, 'text-anchor="middle" fill="#fff1dc"')
    + brush('道', 21, 76, 32, 'text-anchor="middle" fill="#fff1dc"')));

/** A title on red silk, between two lanterns. */
export function silk(text: string): Picture {
  // The left end of the ribbon, mirrored below for the right one. It reaches to x 104 while the
  // silk begins at 74, so the two overlap and no gap shows. The dark triangle hangs below the
  // silk's corner at 74,116 and reads as the fold.
  const tail = path('M0,44 H104 V132 H0 L30,88Z', edged('#8f2318', '#f0c667', 3)) + path('M104,132 L74,116 H104Z', tone('#571009'));
  // The text is centred on 280, half the width, at a fixed size. Nothing measures it, so a longer
  // one would run under no limit into the lanterns' places. The dark edge lies 2 lower than the
  // golden letters and looks like their shade.
  return picture(560, 190, tail + at(560, 0, tail, 'scale(-1 1)')
    + path('M74,28 Q280,4 486,28 V116 Q280,92 74,116Z', edged('url(#cinnabar)', 'url(#gold)', 5))
    + path('M84,38 Q280,15 476,38 V105 Q280,82 84,105Z', outline('#ffe2a0', 1.8, .7))
    + at(-4, 44, ornaments.lantern.body, 'scale(.8)') + at(476, 44, ornaments.lantern.body, 'scale(.8)')
    + brush(text, 280, 88, 78, `${edged('#6d160d', '#6d160d', 10)} text-anchor="middle"`)
    + brush(text, 280, 86, 78, `${tone('url(#goldShine)')} text-anchor="middle"`));
}

/** Titles of windows, named after their words: "title_邮件". */
export const titles = (...texts: string[]): Record<string, () => Picture> =>
  Object.fromEntries(texts.map(text => [`title_${text}`, () => title(text)]));

// A title's key is made of its words, so whoever changes the words must also change what the
// screens ask for. Titles are functions and get measured when they are drawn; the logo is finished
// already.
sheet('login', { logo, ...titles('选择仙山') });
// Joins what other recipes put into common3, such as tip_card, and doesn't replace it.
sheet('common3', titles('仙路中断'));
pictureFiles({ 'ui/city/xh_artf_xchl.png': silk('新春豪礼') });
sheet('hangup', { silk_login: silk('登录豪礼'), silk_stages: silk('征战豪礼') });

// The materials settle the colours and then vanish: txt_baoji1 under gold becomes one entry of a
// flat sheet, call('暴击', 'gold'). A name listed under two materials would keep the later one
// without an error. The calls are measured and drawn on load.
sheet('fightui', {
  ...Object.fromEntries(Object.entries(calls).flatMap(([material, texts]) =>
    Object.entries(texts).map(([name, text]) => [name, call(text, material as Material)]))),
});
