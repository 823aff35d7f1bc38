// The drawing library asks for the browser's name while it loads. The players need nothing else of a page.
(globalThis as { navigator?: { userAgent: string } }).navigator ??= { userAgent: '' };
