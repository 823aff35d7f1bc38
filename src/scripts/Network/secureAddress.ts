const LOOPBACK = /^(localhost|127(\.\d+){3}|\[::1\])$/;

/** Only encrypted lines carry what belongs to a player; a server on the same machine needs none. */
export function isSafeLine(address: string): boolean {
  const url = URL.canParse(address) ? new URL(address) : undefined;
  return url !== undefined && (/^(https|wss):$/.test(url.protocol) || LOOPBACK.test(url.hostname));
}
