/** The release of a page, which the build has written into it. Empty during development. */
const releaseOf = (page: Document): string =>
  page.querySelector<HTMLMetaElement>('meta[name="release"]')?.content ?? '';

const own = typeof document === 'undefined' ? '' : releaseOf(document);
const hashes = new URLSearchParams(own);

/** The list of a bundle's files that belongs to this page, whatever has been released since. */
export function listOf(bundle: string): { file: string; isLasting: boolean } {
  const hash = hashes.get(bundle);
  return { file: hash ? `manifest.${hash}.json` : 'manifest.json', isLasting: hash !== null };
}

let newer: string | null = null;

/** The release that the server had when it was asked last, when it is another than this page's. */
export const newerRelease = (): string | null => newer;

/** Reads the page that the server has now. Fails when it is none of this game's. */
export function noteServerPage(text: string): void {
  if (!own) return;
  const release = releaseOf(new DOMParser().parseFromString(text, 'text/html'));
  // Networks with a login page (hotels, trains) first answer every request with that page.
  if (!release) throw new Error('the answer is no page of the game');
  newer = release === own ? null : release;
}
