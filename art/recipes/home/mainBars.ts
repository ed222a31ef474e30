/** The bars of the main screen: the tabs at its foot, and at its top what lies around the player's portrait and name. */
import { circle, edged, line, outline, path, picture, type Picture, rect, symbol, tone } from '../../draw.ts';
import { colours, down } from '../../palette.ts';
import { pictureFiles, sheet } from '../../register.ts';
import { cast } from '../icons.ts';

const { bronze, gilt, night } = colours;

/** The main tabs. */
const tabs: Record<string, string> = {
  zc: 'pagoda', dy: 'cloak', md: 'crossed-swords', zz: 'meditation', ll: 'mountains',
};

const tab = (shape: string): Picture => picture(136, 112, symbol(shape, 43, 14, 50, '#b4c8c2'));

/** The one that is open lies on jade. */
const openTab = (shape: string): Picture => picture(136, 112,
  down('openTab', [0, '#43897a'], [1, '#184644'])
  + rect(3, 3, 130, 106, 16, edged('url(#openTab)', 'url(#gold)', 2.5)) + rect(6.5, 6.5, 123, 99, 13, outline(gilt, 1.2, .35))
  + circle(68, 40, 46, tone('url(#glow)', .6))
  + `<g filter="url(#shadow)">${symbol(shape, 40, 10, 56, 'url(#snow)')}</g>`);

/** As many stand side by side as there is room for, and the ground of the open one is as wide as that: `tab_open`. */
const small = (shape: string): Picture => picture(108, 168, symbol(shape, 18, 22, 72, '#b4c8c2'));
const smallOpen = (shape: string): Picture => picture(108, 168, circle(54, 60, 54, tone('url(#glow)', .6)) + symbol(shape, 15, 18, 78, 'url(#snow)'));

/** What the tabs of a screen show, by their icons' names. */
export function tabPictures(tabsOfScreen: Record<string, string>, folder = 'tab'): void {
  pictureFiles(Object.fromEntries(Object.entries(tabsOfScreen).flatMap(([name, shape]) =>
    [[`icon/${folder}/${name}_1.png`, small(shape)], [`icon/${folder}/${name}_2.png`, smallOpen(shape)]])));
}

tabPictures({ yxq_tab_fx: 'share', yxq_tab_yxq: 'conversation' });

/** Lies over a tab that waits for a level. */
const lock = picture(124, 32, rect(1, 1, 122, 30, 15, edged('#10212a', 'url(#gold)', 1.75)) + rect(4, 4, 116, 24, 12, outline(gilt, 1, .2))
  + circle(17, 16, 13, tone('url(#glow)', .7)) + cast('padlock_gold', 6, 4, 22));

/** Lies around the player's portrait. */
const headRing = picture(108, 108, circle(54, 56, 49, outline(night, 5, .4)) + circle(54, 54, 49, outline('url(#gold)', 6))
  + circle(54, 54, 45.5, outline(gilt, 1.2, .7)) + circle(54, 54, 52.5, outline('#5d3a14', 1, .6)));

/** The groove of the experience, under a thread of gold. */
const groove = picture(24, 16, rect(0, 0, 24, 16, 0, tone(night)) + rect(0, 0, 24, 1.5, 0, tone(bronze, .8))
  + rect(0, 1.5, 24, 4, 0, tone('#000', .35)), [8, 6, 8, 4]);

/** The experience itself: light that is brightest at its tip. */
const experience = picture(48, 12, down('experience', [0, '#d6fff0'], [.35, '#5fe3bd'], [1, '#1f9c82'])
  + '<linearGradient id="tip"><stop stop-color="#fbfff0" stop-opacity="0"/><stop offset="1" stop-color="#fbfff0" stop-opacity=".85"/></linearGradient>'
  + rect(0, 0, 48, 12, 0, tone('url(#experience)')) + rect(20, 0, 28, 12, 0, tone('url(#tip)')), [2, 2, 14, 8]);

/** Plum silk with a crown, for the title of a VIP rank. */
const title = picture(96, 32, down('silk', [0, '#a2457a'], [1, '#57204a'])
  + path('M1.5,2 H94.5 L86,16 94.5,30 H1.5 L10,16Z', edged('url(#silk)', 'url(#gold)', 2))
  + line('M12,5.5 H84', gilt, 1, 'opacity=".5"') + cast('crown_gold', 16, 5, 22), [44, 8, 30, 16]);

sheet('city', {
  ...Object.fromEntries(Object.entries(tabs).flatMap(([name, shape]) =>
    [[`zc_icon_${name}_1`, tab(shape)], [`zc_icon_${name}_2`, openTab(shape)]])),
  zc_lock: lock, zc_head_ring: headRing, zc_exp_track: groove, zc_exp: experience, zc_vip: title,
});
