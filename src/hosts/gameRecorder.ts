import { Listeners } from './Listeners';

/** Pictures in a second. */
const PACE = 30;

interface ClipWish {
  path: string;
  success: (clip: { path: string }) => void;
}

/** Films what the game draws, by the browser's own recorder. A film is known by its address in the page. */
export function gameRecorder() {
  const started = new Listeners();
  const stopped = new Listeners<{ videoPath: string }>();
  const failed = new Listeners<{ errMsg: string }>();
  let recorder: MediaRecorder | undefined;
  let film = '';

  function record(seconds: number): void {
    const canvas = document.querySelector<HTMLCanvasElement>('#game canvas');
    if (!canvas) throw new Error('nothing is drawn');
    const parts: Blob[] = [];
    const running = new MediaRecorder(canvas.captureStream(PACE));
    recorder = running;
    const end = setTimeout(() => running.stop(), seconds * 1000);
    running.onstart = () => started.tell();
    running.ondataavailable = ({ data }) => void parts.push(data);
    let failure = '';
    running.onerror = () => {
      failure = 'the recorder broke off';
    };
    // `stop` also follows an error.
    running.onstop = () => {
      clearTimeout(end);
      recorder = undefined;
      if (!failure && !parts.some(({ size }) => size)) failure = 'nothing was filmed';
      if (failure) {
        failed.tell({ errMsg: failure });
        return;
      }
      // Only the last film can still be shared.
      URL.revokeObjectURL(film);
      film = URL.createObjectURL(new Blob(parts, { type: running.mimeType }));
      stopped.tell({ videoPath: film });
    };
    running.start();
  }

  return {
    onStart: started.on,
    onStop: stopped.on,
    onError: failed.on,
    start: ({ duration }: { duration: number }) => {
      if (recorder) return;
      try {
        record(duration);
      } catch (error) {
        console.warn('the browser does not film:', (error as Error).message);
        failed.tell({ errMsg: (error as Error).message });
      }
    },
    stop: () => recorder?.stop(),
    /** No browser cuts films: the clip is the whole one. */
    clipVideo: ({ path, success }: ClipWish) => void setTimeout(() => success({ path })),
  };
}
