const LOOPBACK = /^(localhost|127(\.\d+){3}|\[::1\])$/;

/** Data of a player is only sent over encrypted connections; a server on the same machine needs none. */
export function isSafeLine(address: string): boolean {
  const url = URL.canParse(address) ? new URL(address) : undefined;
  return url !== undefined && (/^(https|wss):$/.test(url.protocol) || LOOPBACK.test(url.hostname));
}
