import type { GameEvent } from '../events.ts';
import { Label } from './Label.ts';
import { TypingField } from './TypingField.ts';

/**
 * A text that the player types. Raises "focus", "blur", "change" for what is typed, and "enter" at the end of a single line.
 * It is drawn as a label, and while it is edited in a page, the page's own input element lies over it.
 */
export class EditableText extends Label {
  /** How many characters may be typed; 0: any number. */
  maxChars = 0;
  /** The characters that may be typed, as in the brackets of a regular expression: "0-9A-Z". */
  restrict = '';
  /** Several lines: enter begins a new one. */
  multiline = false;
  private content = '';
  private promptShown = '';
  private promptTint = 0x8c8c8c;
  private hidden = false;
  private edited = false;
  private field?: TypingField;

  constructor() {
    super();
    this.addEventListener('tap', this.focus, this);
  }

  override get text(): string {
    return this.content;
  }
  override set text(value: string) {
    this.content = `${value ?? ''}`;
    this.showContent();
    this.field?.show(this.content);
  }

  /** Stands there while nothing is typed. */
  get prompt(): string {
    return this.promptShown;
  }
  set prompt(value: string) {
    this.promptShown = value;
    this.showContent();
  }

  get promptColor(): number {
    return this.promptTint;
  }
  set promptColor(value: number) {
    this.promptTint = value;
    this.showContent();
  }

  /** Shows dots instead of the characters. */
  get password(): boolean {
    return this.hidden;
  }
  set password(value: boolean) {
    this.hidden = value;
    this.showContent();
  }

  private showContent() {
    if (this.content) this.textFlow = [{ text: this.hidden ? '●'.repeat(this.content.length) : this.content }];
    else this.textFlow = this.promptShown ? [{ text: this.promptShown, style: { textColor: this.promptTint } }] : [];
  }

  focus(): void {
    if (this.edited || !this.stage) return;
    this.edited = true;
    this.field = TypingField.over(this);
    this.stage.addEventListener('touchBegin', this.touchedElsewhere, this, true);
    this.dispatchEventWith('focus');
  }

  blur(): void {
    if (!this.edited) return;
    this.edited = false;
    this.stage?.removeEventListener('touchBegin', this.touchedElsewhere, this, true);
    this.field?.close();
    this.field = undefined;
    this.dispatchEventWith('blur');
  }

  private touchedElsewhere(event: GameEvent) {
    if (event.target !== this) this.blur();
  }

  /** The player has typed: this is the whole text now, as far as it is allowed. */
  type(text: string): void {
    const allowed = this.allowed(text);
    if (allowed === this.content) return this.field?.show(allowed);
    this.text = allowed;
    this.dispatchEventWith('change');
  }

  private allowed(text: string): string {
    if (!this.multiline) text = text.replace(/[\r\n]/g, '');
    if (this.restrict) text = text.match(new RegExp(`[${this.restrict}]`, 'gu'))?.join('') ?? '';
    return this.maxChars ? [...text].slice(0, this.maxChars).join('') : text;
  }

  /** The player has pressed enter: that ends the editing of a single line. */
  enter(): void {
    if (this.multiline) return;
    this.dispatchEventWith('enter');
    this.blur();
  }

  override leaveStage(): void {
    this.blur();
    super.leaveStage();
  }

  // ---- drawing

  protected override get wraps(): boolean {
    return this.multiline;
  }

  /** What doesn't fit is cut off, as in any input field. */
  override paint(resolution: number): void {
    super.paint(resolution);
    const { width, height } = this;
    this.clip = this.textWidth > width || this.textHeight > height ? { x: 0, y: 0, width, height } : undefined;
  }
}
