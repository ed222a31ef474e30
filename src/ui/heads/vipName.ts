import type { Label } from '../../engine/text/Label.ts';
import { lookOf, lookType } from '../../core/lists/SettingConst.ts';
import type { CustomImage } from '../parts/CustomImage.ts';

/** Between the emblem and the name. */
const gap = 6;

/** A name as its player's VIP rank has it: with the rank's emblem before it, and in its colour. */
export function showVipName(label: Label, emblem: CustomImage, text: string, looks: readonly { key: number; val: number }[] = []): void {
  const rank = lookOf(looks, lookType.vip) ?? 0;
  Object.assign(label, { text, style: rank ? `newfontStyle${119 + rank}` : 'newfontStyle79', x: emblem.x });
  emblem.removeIcon();
  // Somebody else's may still stand there.
  emblem.visible = false;
  emblem.loadCb = () => {
    emblem.visible = true;
    label.x = emblem.x + emblem.width + gap;
  };
  if (rank) emblem.loadRemoteIcon(`office/${rank}.png`);
}
