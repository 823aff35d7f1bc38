const VIDEO = 'main:video';

let isSpared = () => false;

/** Sets the test whether the player has a card that pays for videos without showing them. */
export function sparesVideos(test: () => boolean): void {
  isSpared = test;
}

/** The sign of a video, or the text that replaces it for a player who need not watch any. */
export const videoSign = (instead = ''): string => (isSpared() ? instead : VIDEO);
