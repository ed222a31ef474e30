/**
 * Lines of the chat and notices are texts with tokens in braces: "{equip_show,7,300101}" names a piece of gear, "{open_1,10,我要招募,#177a06}"
 * leads to a feature. Here they become markup; faces ("[#12]") stay, for whoever shows the text.
 */
import { g } from '../../../core/g.ts';
import { escape } from '../../../core/text/HtmlUtil.ts';
import { format } from '../../../core/text/StringUtil.ts';

/** The colour of links to what somebody shares. */
const green = '#177a06';
const shared = (event: string, text: string) => `<font color='${green}'><a href='event:${event}'>[${text}]</a></font>`;
/** Of items by their quality, on paper. */
const qualities = ['#5d3217', '#0a9c5a', '#0075cf', '#914bba', '#b87302', '#b73e3e', '#9d9106'];
const colourOf = ({ color }: { color: number }) => qualities[color] ?? qualities[0];
const coloured = (colour: string, text: string) => `<font color='${colour}'>${text}</font>`;

/** Makes markup of a token's fields, which are escaped. */
type Token = (...fields: string[]) => string;
/** One that is missing is empty. */
const mostFields = 7;

const dungeon = (title: string, path: string): Token => (name, floor, record) =>
  `${title}通关录像分享${shared(`share_running,${record}`, `${name} VS ${path}${floor}层`)}点击可观看`;

/** An item by its base id, the second field; one that the tables don't know says nothing. */
const item = (tag: string, count: number): Token => (id, baseId, ...kept) => {
  const row = g.PropsCtrl.getItemDataConfigByBaseId(Number(baseId));
  if (!row) return '';
  const event = [tag, id, baseId, ...kept].slice(0, count + 1).join(',');
  return coloured(colourOf(row), `<a href='event:${event}'>[${escape(row.name)}]</a>`);
};

/** What players write into their lines by sharing something. */
const ofPlayers: Readonly<Record<string, Token>> = {
  share_running: dungeon('通天塔', '试练塔'),
  share_singcamp_wei: dungeon('四国之路', '大逆之路'),
  share_singcamp_shu: dungeon('四国之路', '仙汉之路'),
  share_singcamp_wu: dungeon('四国之路', '东魔之路'),
  share_singcamp_qun: dungeon('四国之路', '异之路'),
  hero_share: (id, hero, platform, zone) => `大家看看我这个${shared(`hero_share,${id},${platform},${zone}`, hero)}如何？点击英雄名查看`,
  qiecuo_share: (record, first, second) => `实时切磋录像分享${shared(`qiecuo_share,${record}`, `${first} VS ${second}`)}点击可观看`,
  video: (kind, record, first, second) => `${kind}录像分享${shared(`video,${record}`, `${first} VS ${second}`)}点击可观看`,
  item_show: item('item_show', 2),
  equip_show: item('equip_show', 2),
  magical_show: item('magical_show', 5),
  seal_show: item('seal_show', 5),
  jade_show: item('jade_show', 5),
  team_id: (id, name) =>
    `${format(g.GameConfig.getLang(16002), name)}<font color='${green}'><u><a href='event:team_id,${id}'>点击申请</a></u></font>`,
};

/** What the server says besides. */
const ofServer: Readonly<Record<string, Token>> = {
  ...ofPlayers,
  str_1: (text, colour) => coloured(colour, text),
  role_1: (...fields) => coloured(fields[6], fields[2]),
  handle_1: (action, text, colour, value) => coloured(colour, `<a href='event:handle_1,${action},${value}'>${text}</a>`),
  open_1: (id, text, colour) => coloured(colour, `<a href='event:open_1,${id}'>${text}</a>`),
  item_5: (baseId, count) => {
    const row = g.PropsCtrl.getItemDataConfigByBaseId(Number(baseId));
    return row ? `${coloured(colourOf(row), escape(row.name))}x${count}` : '';
  },
};

/** Texts and tokens by turns. */
const cut = (text: string) => text.split(/(\{[^{}\n]+\})/);

function tokenOf(element: string, known: Readonly<Record<string, Token>>, isWhole = false): string | undefined {
  const [tag, ...fields] = element.slice(1, -1).split(',');
  if (!Object.hasOwn(known, tag) || isWhole && fields.length < known[tag].length) return undefined;
  return known[tag](...Array.from({ length: mostFields }, (_, index) => escape(fields[index] ?? '')));
}

/** A notice as markup. Beside tokens only what stands before a comma shows, and ";" is one. */
export function OneMethod(text: string): string {
  const elements = cut(text);
  if (elements.length === 1) return text;
  return elements.map((element, index) => {
    const [first] = element.split(',');
    if (index % 2) return tokenOf(element, ofServer) ?? first.replace(/[{}]/g, '');
    return first === ';' ? '，' : first;
  }).join('');
}

/** What a player has said, as markup: only what players can share is more than it looks like, and only if nothing of it is missing. */
export const markupOfPlayer = (text: string): string =>
  cut(text).map((element, index) => index % 2 && tokenOf(element, ofPlayers, true) || escape(element)).join('');
