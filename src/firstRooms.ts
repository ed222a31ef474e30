/** The rooms that open with the page: the framework, and what the login needs. All others are in laterRooms.ts. */
export * as core from './core/index.ts';
export * as login from './features/entrance/login/index.ts';
export * as mainScreen from './features/home/mainScreen/index.ts';
export * as net from './net/index.ts';
export * as platform from './features/entrance/platform/index.ts';
export * as res from './res/index.ts';
export * as scenery from './ui/scenery/index.ts';
export * as notices from './ui/notices/index.ts';
export * as update from './features/entrance/update/index.ts';
