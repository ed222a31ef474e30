import type { EditableText } from '../../../engine/text/EditableText.ts';
import { g } from '../../../core/g.ts';
import { countFaces, countLetters, mostFaces, mostLetters } from './tokens.ts';

/** The message that is being written. It can carry one link: a word in brackets stands for it, until it is sent. */
export class Draft {
  private link?: { word: string; token: string };

  constructor(private readonly input: EditableText) {}

  addFace(id: number): void {
    if (countFaces(this.input.text) < mostFaces) this.input.text += `[#${id}]`;
    else tellTooManyFaces();
  }

  /** The link before is gone: where its word still stands, the new one takes its place. */
  addLink(name: string, token: string): void {
    const word = `[${++g.ChatCtrl.getCurlModel().goods_index}.${name}]`;
    const { text } = this.input;
    const before = this.link?.word;
    this.input.text = before && text.includes(before) ? text.replace(before, () => word) : text + word;
    this.link = { word, token };
  }

  /** The message as it is sent: the draft is empty then. None that breaks the rules; it stays to be mended. */
  take(): string | undefined {
    const { link } = this;
    const message = link ? this.input.text.replace(link.word, () => link.token) : this.input.text;
    if (countFaces(message) > mostFaces) return tellTooManyFaces();
    if (countLetters(message) > mostLetters) return void g.ViewMgr.showTips(`发言不能超过${mostLetters}字`);
    this.link = undefined;
    this.input.text = '';
    return message;
  }
}

const tellTooManyFaces = () => void g.ViewMgr.showTips(`发言中不能超过${mostFaces}个表情`);
