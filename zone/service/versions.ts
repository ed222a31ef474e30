import type { Service } from '../server/http.ts';

/** The versions that a client asks for before it loads anything: without one it takes the one that it was built with. */
export const versions: Service = {
  '/Client/get_ver_first': () => ({ audit_ver: '', res_ver: '', res_ver_trial: '', localTest: 0, auto_policy: 1 }),
};
