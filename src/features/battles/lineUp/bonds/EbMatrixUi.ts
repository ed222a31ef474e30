import type { Label } from '../../../../engine/text/Label.ts';
import { ArrayCollection } from '../../../../engine/ui/ArrayCollection.ts';
import type { List } from '../../../../engine/ui/List.ts';
import { g } from '../../../../core/g.ts';
import { setZfIcon } from '../../../../core/global/ComCt.ts';
import { MARKED_HALO_EVT } from '../../../../core/lists/EmbattleConst.ts';
import { disposeDataGroup, setComponentGray } from '../../../../core/utils/display.ts';
import { Popup } from '../../../../core/view/Popup.ts';
import { VRdBase } from '../../../../core/view/VRdBase.ts';
import type { HaloRow } from '../../../heroes/hero/kinds/rows.ts';
import type { CustomImage } from '../../../../ui/parts/CustomImage.ts';
import { halos } from '../Team.ts';

interface Halo extends HaloRow {
  /** The line-up has it. */
  isSelect: boolean;
}

/** All halos; the one that a line-up has is in colour. */
export class EbMatrixUi extends Popup {
  declare cp1: List;

  constructor() {
    super('EbMatrixUiSk', g.EmbattleCtrl);
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.aDEvtLit(MARKED_HALO_EVT, event => this.updateView(event.getData()), this);
  }

  private updateView(halo: number) {
    this.cp1.dataProvider = new ArrayCollection<Halo>(halos().map(row => ({ ...row, isSelect: row.id === halo })));
  }

  override onDestroy(): void {
    disposeDataGroup(this.cp1);
    super.onDestroy();
  }
}

/** What one halo takes, and what it gives. */
export class EbMatrixIRdr extends VRdBase<Halo | undefined> {
  declare _iconBg: CustomImage;
  declare _iconImg: CustomImage;
  declare cp3: Label;
  declare cp2: Label;
  declare cp4: Label;

  constructor() {
    super();
    this.skinName = 'EbMIRdrSk';
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    const { id, name, desc, buff_desc, isSelect } = this.data;
    setZfIcon(id, this._iconBg, this._iconImg);
    for (const image of [this._iconBg, this._iconImg]) setComponentGray(image, isSelect);
    this.cp3.text = name;
    this.cp2.text = desc;
    this.cp4.text = buff_desc;
    this.cp4.style = isSelect ? 'ebmatrixStyle2' : 'ebmatrixStyle1';
    this.currentState = isSelect ? 'held' : 'usual';
  }

  override vRDestroy(): void {
    super.vRDestroy();
    this._iconBg.destroy();
    this._iconImg.destroy();
  }
}
