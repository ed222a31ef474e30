/** The operator's HTTP service: each feature adds its paths. */
import type { Service } from '../http.ts';
import { reports } from './reports.ts';
import { servers } from './servers.ts';
import { versions } from './versions.ts';

export const service: Service = { ...reports, ...servers, ...versions };
