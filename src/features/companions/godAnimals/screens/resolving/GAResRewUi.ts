import { g } from '../../../../../core/g.ts';
import { EUiST, EUiT, GOD_ANIMAL_BREAKING_QUESTION_EVT } from '../../GAConst.ts';
import { color } from '../../../../../core/text/HtmlUtil.ts';
import { ReturnsPopup } from '../../../../heroes/hero/resolve/ReturnsPopup.ts';
import type { BreakingVo } from '../../records.ts';
import { enough } from '../colours.ts';

/** The language text on what a flying sword gives back. */
const swordText = 8103;
const green = (text: string | number) => color(text, enough);
const artefactText = `分解神器可获得上古玄铁，若神器有进行升级、升星培养，也会${green('100%返还')}所消耗的${green('锻器石、神器元魂')}，同时会把神器分解成对应数量的${green('上古玄铁')}。本次分解所得如下：`;

/** Asks whether artefacts, flying swords or their pieces are to be broken down. */
export class GAResRewUi extends ReturnsPopup {
  private pieces = { id: 0, quantity: 0 };

  constructor() {
    super('GAResRewUiSk', g.GACtrl, 'panel');
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.aDEvtLit(GOD_ANIMAL_BREAKING_QUESTION_EVT, event => this.show(...event.getDataArray()), this);
  }

  private show({ list, viewType, pieceId = 0, pieceNum = 0, name }: BreakingVo, uiType: number) {
    this.pieces = { id: pieceId, quantity: pieceNum };
    this.title = uiType === EUiT.ui1 ? '飞剑分解' : '神器分解';
    const wholeText = uiType === EUiT.ui1 ? this.gLang(swordText) : artefactText;
    this.ask(viewType === EUiST.item ? wholeText : `本次分解${green(pieceNum)}个【${name}】可获得以下资源：`, list ?? []);
  }

  protected agree(): void {
    g.GACtrl.resRedUiClick(this.pieces);
  }
}
