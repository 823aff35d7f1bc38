/** The drawing library asks for the browser's name while it loads; imported first, this answers for it in Node. */
(globalThis as { navigator?: { userAgent: string } }).navigator ??= { userAgent: '' };
