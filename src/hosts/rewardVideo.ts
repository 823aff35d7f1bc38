import { showOverlay } from './overlay';
import { pageWords } from './words';

/** How long a stand-in for a reward video lasts, in seconds. */
const VIDEO_LENGTH = 5;

/** A short countdown in place of a video. Tells whether it was watched to the end. */
export function playRewardVideo(seconds = VIDEO_LENGTH): Promise<boolean> {
  const words = pageWords();
  return new Promise((done) => {
    let left = seconds;
    const finish = () => {
      clearInterval(clock);
      overlay.close();
      done(left <= 0);
    };
    const overlay = showOverlay(words.video, words.videoText.replace('%s', String(left)), [
      { text: words.close, press: finish },
    ]);
    const clock = setInterval(() => {
      left--;
      overlay.text.textContent = left > 0 ? words.videoText.replace('%s', String(left)) : words.videoDone;
      if (left > 0) return;
      clearInterval(clock);
      const button = overlay.text.parentElement?.querySelector('button');
      if (button) button.textContent = words.take;
      overlay.tell(`${words.videoDone}\n${words.take}`);
    }, 1000);
  });
}
