/** Letters as the mailbox shows them. */
import { g } from '../../../core/g.ts';
import { escape } from '../../../core/text/HtmlUtil.ts';
import type { Answer } from '../../../net/schema/index.ts';
import { guildMail } from './EmailConst.ts';

type Sent = Answer<16000>['mails'][number];

/** Something that lies in a letter. */
export interface Attachment extends ReturnType<typeof attachment> {}

const attachment = (baseInfo: { base_id: number; bind: number; quantity: number; attach_status: number; exattr?: Sent['items'][number]['exattr'] }) =>
  ({ baseInfo, propVo: g.PropsCtrl.getItemDataConfigByBaseId(baseInfo.base_id) });

export interface Mail extends ReturnType<typeof paraseInfo> {}

export function paraseInfo(sent: Sent) {
  const { id, status, type, mailtype, attach_status } = sent;
  return {
    id, status, type, mailtype, time: sent.send_time, fRid: sent.from_rid, fName: sent.from_name, tRid: sent.to_rid, tName: sent.to_name,
    sub: sent.subject, isSpe: sent.is_special, fjStatus: attach_status,
    assets: sent.assets.map(one => attachment({ base_id: one.type, bind: 1, quantity: one.val, attach_status })),
    items: sent.items.map(({ base_id, bind, quantity, exattr }) => attachment({ base_id, bind, quantity, exattr, attach_status })),
    // Members of a guild write to each other as they like: that shows as it was typed.
    content: mailtype === guildMail ? escape(sent.content) : markupOf(sent.content),
  };
}

/** Texts and tokens in braces by turns: one that begins with "link_1" leads to a page; of all else shows what stands before a comma. */
function markupOf(text: string): string {
  const pieces = text.split(/(\{.+?\})/);
  if (pieces.length === 1) return text;
  return pieces.map(piece => {
    const [first, address = '', words = ''] = piece.split(',').map(field => field.replace('{', '').replace('}', ''));
    return first === 'link_1' ? `<a href='event:link_1,${escape(address)}'><u>${words}</u></a>` : first;
  }).join('');
}

/** Currencies first. */
export const attachmentsOf = ({ assets, items }: Mail): Attachment[] => [...assets, ...items];

export const isUntaken = (mail: Mail): boolean => !mail.fjStatus && attachmentsOf(mail).length > 0;
