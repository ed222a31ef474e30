import type { Service } from '../http.ts';

/** The zones to choose from: all of them are served by this process. */
export const servers: Service = {
  '/resource/config/global/InsideListConfig.json': ({ host }) => {
    const zones = ['听雨轩', '望月台'].map((name, index) => ({
      zone_id: index + 1,
      zone_name: `${'一二'[index]}区 ${name}`,
      platform: 'inside',
      ip: host.hostname,
      port2: Number(host.port || 80),
      open_time: 0,
      is_maintain: '0',
      isnew: Number(index === 1),
      recomed: Number(index === 0),
      forbid_create_role: 0,
      roles: [],
      host: host.origin,
    }));
    return { success: 1, popup_notice: 0, message: { is_white: 0, default_zone: zones[0], server_list: zones } };
  },
};
