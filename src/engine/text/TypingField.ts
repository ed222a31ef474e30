import { pixi } from '../display/DisplayObject.ts';
import { startTick, stopTick } from '../ticker.ts';
import type { EditableText } from './EditableText.ts';
import { type Look, lookOf, ruler } from './looks.ts';

const plain = 'position:fixed;left:0;top:0;margin:0;padding:0;border:0;outline:0;border-radius:0;background:none;appearance:none;'
  + 'resize:none;overflow:hidden;transform-origin:0 0;box-sizing:border-box;user-select:text;';

/**
 * The page's own input element, laid exactly over a text while it is edited: so phones show their keyboard, and
 * Chinese can be composed.
 */
export class TypingField {
  private readonly element: HTMLInputElement | HTMLTextAreaElement;
  private style = '';

  /** None where there is no page, as in tests. */
  static over(text: EditableText): TypingField | undefined {
    const canvas = text.stage?.renderer?.canvas as HTMLCanvasElement | undefined;
    return canvas?.parentElement ? new TypingField(text, canvas) : undefined;
  }

  private constructor(private readonly text: EditableText, private readonly canvas: HTMLCanvasElement) {
    const element = this.element = document.createElement(text.multiline ? 'textarea' : 'input');
    if (text.password) (element as HTMLInputElement).type = 'password';
    element.autocomplete = 'off';
    element.spellcheck = false;
    element.value = text.text;
    if (text.maxChars) element.maxLength = text.maxChars;
    // While a word is being composed, its parts are nobody's business yet.
    element.addEventListener('input', event => {
      this.coverLabel();
      if (!(event as InputEvent).isComposing) text.type(element.value);
    });
    element.addEventListener('compositionend', () => text.type(element.value));
    element.addEventListener('keydown', event => {
      event.stopPropagation();
      if ((event as KeyboardEvent).key === 'Enter' && !(event as KeyboardEvent).isComposing) text.enter();
    });
    element.addEventListener('blur', () => text.blur());
    document.body.append(element);
    this.follow();
    this.coverLabel();
    element.focus({ preventScroll: true });
    startTick(this.follow, this);
  }

  /** The cursor keeps its distance from the end: what was refused stood before it. */
  show(text: string): void {
    const { element } = this;
    if (element.value !== text) {
      const behind = element.value.length - (element.selectionEnd ?? 0);
      element.value = text;
      const cursor = Math.max(0, text.length - behind);
      element.setSelectionRange(cursor, cursor);
    }
    this.coverLabel();
  }

  close(): void {
    stopTick(this.follow, this);
    this.element.remove();
    pixi(this.text).renderable = true;
    // Some phones leave the page shifted after their keyboard has gone.
    window.scrollTo(0, 0);
  }

  /** The label is drawn only for its prompt. */
  private coverLabel() {
    pixi(this.text).renderable = !this.element.value;
  }

  /** Keeps to the label's place, size and look, wherever the stage moves it. */
  private follow(): void {
    const { text, canvas } = this;
    const look = lookOf(text.settings);
    const { x, y } = canvas.getBoundingClientRect();
    const origin = text.localToGlobal(0, 0);
    const right = text.localToGlobal(1, 0);
    const down = text.localToGlobal(0, 1);
    const matrix = [right.x - origin.x, right.y - origin.y, down.x - origin.x, down.y - origin.y, x + origin.x, y + origin.y];
    // A single line stands in the middle of a box with room for what hangs below the letters.
    const lineHeight = text.multiline ? look.lineHeight + text.lineSpacing : look.lineHeight * 1.5;
    const top = text.upperEdge + look.ascent - feetInPage(look, lineHeight);
    const style = `${plain}width:${text.width}px;height:${text.multiline ? text.height : lineHeight}px;`
      + `font:${look.css};line-height:${lineHeight}px;letter-spacing:${text.letterSpacing}px;`
      + `color:#${text.textColor.toString(16).padStart(6, '0')};text-align:${text.textAlign};`
      + `transform:matrix(${matrix}) translateY(${top}px)`;
    if (style !== this.style) this.element.style.cssText = this.style = style;
  }
}

/** How far below the top of its line a page sets the feet of the letters: that depends on the font. */
function feetInPage(look: Look, lineHeight: number): number {
  const context = ruler();
  context.font = look.css;
  const { fontBoundingBoxAscent, fontBoundingBoxDescent } = context.measureText('国');
  return (lineHeight + fontBoundingBoxAscent - fontBoundingBoxDescent) / 2;
}
