import type { Service } from '../server/http.ts';

/** Whom players can turn to who have paid very much: here, the house itself. */
export const superInfo: Service = {
  '/Client/super_info': () => ({ code: 1000, data: { qq: '仙山客服', qrcode_url: 'assets/ui/superVip/contact.png' } }),
};
