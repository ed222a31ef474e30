/** The operator's HTTP service: each feature adds its paths. */
import type { Service } from '../server/http.ts';
import { channel } from './channel.ts';
import { giftCodes } from './giftCodes.ts';
import { noticeBoard } from './notices.ts';
import { orders } from './orders.ts';
import { reports } from './reports.ts';
import { servers } from './servers.ts';
import { superInfo } from './superInfo.ts';
import { updates } from './updates.ts';
import { versions } from './versions.ts';

export const service: Service = { ...channel, ...giftCodes, ...noticeBoard, ...orders, ...reports, ...servers, ...superInfo, ...updates, ...versions };
