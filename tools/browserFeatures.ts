/** What the oldest browsers can do in which the game plays. */
import { readFileSync } from 'node:fs';

/** What the README promises. */
const OLDEST = { chrome: 88, chrome_android: 88, safari_ios: 14, firefox: 79, firefox_android: 79 };
export type OldBrowser = keyof typeof OLDEST;
const BROWSERS = Object.keys(OLDEST) as OldBrowser[];

/** A way in which a browser knows something. */
interface Way {
  version_added: string | false;
  version_removed?: string | false;
  prefix?: string;
  alternative_name?: string;
  flags?: object[];
}
/** What is known about something that browsers can do, and about its parts. */
export type Feature = { [part: string]: Feature } & {
  __compat?: { support: Partial<Record<OldBrowser, Way | Way[]>> };
};

/** The oldest browsers that lack something; undefined when nothing is known about it. */
export function lacking(feature: Feature | undefined): OldBrowser[] | undefined {
  const support = feature?.__compat?.support;
  if (!support) return undefined;
  const number = (version: string | false | undefined) => Number.parseFloat(String(version).replace('≤', ''));
  return BROWSERS.filter((browser) => {
    const ways = [support[browser] ?? []].flat().filter((way) => !way.prefix && !way.alternative_name && !way.flags);
    const oldest = OLDEST[browser];
    return !ways.some((way) => number(way.version_added) <= oldest && !(number(way.version_removed) <= oldest));
  });
}

export const { api, css, javascript } = JSON.parse(
  readFileSync(new URL('../node_modules/@mdn/browser-compat-data/data.json', import.meta.url), 'utf8'),
) as { api: Feature; css: Feature; javascript: Feature };

/** The paths of all that browsers offer to scripts and that some of the oldest ones lack. */
export function lackingPaths(places = [api, javascript.builtins], path: string[] = []): string[][] {
  return places.flatMap((place) =>
    Object.keys(place).flatMap((name) => {
      const feature = place[name];
      if (name === '__compat') return [];
      if (lacking(feature)?.length) return [[...path, name]];
      return path.length < 2 ? lackingPaths([feature], [...path, name]) : [];
    }),
  );
}
