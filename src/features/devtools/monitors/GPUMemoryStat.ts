import type { Stage } from '../../../engine/Stage.ts';
import { getTimer, startTick } from '../../../engine/ticker.ts';
import type { ImageRecord, MemoryStatManager } from './MemoryStatManager.ts';
import { directions, listTextures, type Sorting, sortTypes } from './textureList.ts';

type Style = Partial<CSSStyleDeclaration>;

/** The totals, and the list, are reckoned at most once in so many ms; a tip stays as long. */
const pause = 1000;
const [grey, dark, green] = ['#cccccc', '#999999', '#66cc66'];
const [kilobyte, megabyte] = [1024, 1024 ** 2];

const linkStyle: Style = { position: 'absolute', color: '#0645ad', cursor: 'pointer', textDecoration: 'underline' };
const rowStyle: Style = { height: '24px', lineHeight: '24px', fontSize: '14px', textAlign: 'center', overflow: 'hidden', cursor: 'default', background: grey };

function add<Tag extends 'div' | 'img' | 'input'>(parent: HTMLElement, tag: Tag, style: Style, text = ''): HTMLElementTagNameMap[Tag] {
  const element = document.createElement(tag);
  Object.assign(element.style, style);
  element.textContent = text;
  parent.append(element);
  return element;
}

interface SortLink {
  element: HTMLElement;
  name: string;
  type: Sorting['type'];
}

/** The large panel: all pictures in the graphics card's memory, to be searched, sorted and looked at. */
class TextureListPanel {
  readonly root = add(document.body, 'div', {
    position: 'fixed', left: '50%', top: '50%', width: '640px', height: '600px', transform: 'translate(-50%, -50%)', overflow: 'hidden', background: 'white',
    color: 'black', font: '14px sans-serif', zIndex: '10', display: 'none',
  });
  private readonly search = add(this.root, 'input', { position: 'absolute', left: '4px', top: '4px', width: '230px', boxSizing: 'border-box' });
  private readonly sortBar = add(this.root, 'div', { position: 'absolute', left: '0', top: '30px', width: '245px', height: '30px', lineHeight: '30px' }, '排序：');
  private readonly column = add(this.root, 'div', { position: 'absolute', left: '0', top: '60px', bottom: '0', width: '250px', overflowY: 'auto' });
  private readonly info = add(this.root, 'div', { position: 'absolute', right: '3px', top: '60px', width: '380px', height: '80px', wordBreak: 'break-all', whiteSpace: 'pre-wrap', overflow: 'hidden' });
  private readonly box = add(this.root, 'div', { position: 'absolute', right: '3px', top: '150px', bottom: '100px', width: '380px', overflow: 'hidden' });
  private readonly preview = add(this.box, 'img', { position: 'absolute' });
  private readonly tip = add(this.root, 'div', {
    position: 'absolute', left: '195px', top: '270px', width: '250px', height: '60px', lineHeight: '60px', fontSize: '18px', textAlign: 'center', background: '#eeeeee', display: 'none',
  });
  private readonly links: SortLink[] = [
    { element: add(this.sortBar, 'div', { ...linkStyle, left: '40px', top: '0', width: '45px' }), name: '名称', type: sortTypes.name },
    { element: add(this.sortBar, 'div', { ...linkStyle, left: '85px', top: '0', width: '45px' }), name: '显存', type: sortTypes.size },
  ];
  private sorting: Sorting = { type: sortTypes.none, direction: directions.none };
  private selected?: HTMLElement;
  private refreshed = -pause;
  private tipTimer = 0;

  constructor(private readonly manager: MemoryStatManager) {
    this.search.onkeydown = event => {
      // The game has keys of its own.
      event.stopPropagation();
      if (event.key !== 'Enter') return;
      this.search.blur();
      this.searchImageByName();
    };
    for (const link of this.links) link.element.onclick = () => this.updateSortType(link);
    add(this.root, 'div', { ...linkStyle, left: '250px', top: '4px' }, '刷新列表').onclick = () => this.updateImageList(true);
    add(this.root, 'div', { ...linkStyle, right: '4px', top: '4px' }, '关闭').onclick = () => this.hide();
    this.showSorting();
  }

  showImageList(): void {
    if (this.root.style.display !== 'none') return this.hide();
    this.refreshed = -pause;
    this.updateImageList(false);
    this.root.style.display = 'block';
  }

  /** Forgets what was selected, and the order; what was searched for stays. */
  hide(): void {
    this.root.style.display = 'none';
    this.select();
    this.sorting = { type: sortTypes.none, direction: directions.none };
    this.showSorting();
  }

  private updateImageList(isTold: boolean) {
    if (getTimer() - this.refreshed < pause) return;
    this.refreshed = getTimer();
    this.searchImageByName();
    if (isTold) this.showTipMsg('刷新成功！');
  }

  private searchImageByName() {
    this.select();
    this.column.replaceChildren();
    for (const record of listTextures(this.manager.bitmap_dict, this.search.value, this.sorting)) {
      const row = add(this.column, 'div', rowStyle, record.name);
      row.onmouseenter = () => row !== this.selected && (row.style.background = dark);
      row.onmouseleave = () => row !== this.selected && (row.style.background = grey);
      row.onclick = () => this.selectedImageItem(row, record);
    }
  }

  /** The first press sorts downwards, each further one the other way round. */
  private updateSortType({ type }: SortLink) {
    const before = type === this.sorting.type ? this.sorting.direction : directions.up;
    this.sorting = { type, direction: before === directions.up ? directions.down : directions.up };
    this.showSorting();
    this.searchImageByName();
  }

  private showSorting() {
    const { type: current, direction } = this.sorting;
    for (const { element, name, type } of this.links) element.textContent = name + (type !== current ? '' : direction === directions.up ? '▲' : '▼');
  }

  private select(row?: HTMLElement) {
    if (this.selected) this.selected.style.background = grey;
    this.selected = row;
    if (row) row.style.background = green;
  }

  private selectedImageItem(row: HTMLElement, { id, src }: ImageRecord) {
    this.select(row);
    this.info.textContent = `路径：${src.replace(location.origin, '')}`;
    this.preview.src = src;
    // It may have gone since.
    const record = this.manager.bitmap_dict[id];
    if (!record) return;
    const { width, height, size } = record;
    this.info.textContent += `\n尺寸：${width} x ${height}\n显存：${(size / kilobyte).toFixed(2)}KB`;
    const { clientWidth, clientHeight } = this.box;
    const scale = Math.min(clientWidth / width, clientHeight / height);
    const [shownWidth, shownHeight] = [width * scale, height * scale];
    Object.assign(this.preview.style, {
      width: `${shownWidth}px`, height: `${shownHeight}px`, left: `${(clientWidth - shownWidth) / 2}px`, top: `${(clientHeight - shownHeight) / 2}px`,
    });
  }

  private showTipMsg(text: string, isError = false) {
    clearTimeout(this.tipTimer);
    this.tip.textContent = text;
    Object.assign(this.tip.style, { color: isError ? '#ff0000' : '#00cc00', display: 'block' });
    this.tipTimer = window.setTimeout(() => this.tip.style.display = 'none', pause);
  }
}

/** A small panel of the page over the game: how much memory images, texts and drawings take. */
export class GPUMemoryStat {
  private manager?: MemoryStatManager;
  private list?: TextureListPanel;
  private lines: [element: HTMLElement, name: string, read: (manager: MemoryStatManager) => number][] = [];
  private refreshed = -pause;

  /** Where there is no page, as in an app's own runtime, nothing shows. */
  setup(_stage: Stage, manager: MemoryStatManager): void {
    if (this.manager || typeof document === 'undefined') return;
    this.manager = manager;
    const panel = add(document.body, 'div', { position: 'absolute', left: '0', top: '0', width: '124px', background: 'black', color: 'white', font: '12px sans-serif', zIndex: '10' }, 'gpu memorys：');
    this.lines = [
      [add(panel, 'div', {}), 'image', one => one.gpu_image_memory], [add(panel, 'div', {}), 'text', one => one.gpu_text_memory],
      [add(panel, 'div', {}), 'graphics', one => one.gpu_graphics_memory],
    ];
    add(panel, 'div', { cursor: 'pointer', textDecoration: 'underline' }, '显示纹理列表').onclick = () => this.showImageList();
    letDrag(panel);
    startTick(this.updateMemoryInfo, this);
  }

  showImageList(): void {
    this.list ??= new TextureListPanel(this.manager!);
    this.list.showImageList();
  }

  private updateMemoryInfo() {
    if (getTimer() - this.refreshed < pause) return;
    this.refreshed = getTimer();
    for (const [element, name, read] of this.lines) element.textContent = `${name}：${(read(this.manager!) / megabyte).toFixed(2)} MB`;
  }
}

/** Whoever holds it with the mouse moves it. */
function letDrag(panel: HTMLElement) {
  const place = { x: 0, y: 0 };
  let grip: typeof place | undefined;
  panel.addEventListener('mousedown', ({ clientX, clientY }) => grip = { x: clientX - place.x, y: clientY - place.y });
  document.addEventListener('mousemove', ({ clientX, clientY }) => {
    if (!grip) return;
    Object.assign(place, { x: clientX - grip.x, y: clientY - grip.y });
    panel.style.transform = `translate3d(${place.x}px, ${place.y}px, 0)`;
  });
  document.addEventListener('mouseup', () => grip = undefined);
}
