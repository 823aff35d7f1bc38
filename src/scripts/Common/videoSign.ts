const VIDEO = 'main:video';

let isSpared = () => false;

/** Who holds a card that pays for videos without showing them sees no sign of one. */
export function sparesVideos(test: () => boolean): void {
  isSpared = test;
}

/** The sign of a video, or what stands in its place for whoever is spared them. */
export const videoSign = (instead = ''): string => (isSpared() ? instead : VIDEO);
