/** PixiJS reads the navigator while it loads: import this first. */
(globalThis as { navigator?: unknown }).navigator ??= { userAgent: 'node', maxTouchPoints: 0 };
