/** PixiJS reads `navigator` while it loads. Imported before it, this provides one in Node. */
(globalThis as { navigator?: { userAgent: string } }).navigator ??= { userAgent: '' };
