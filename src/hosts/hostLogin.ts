import { showOverlay } from './overlay';
import { wishedFor } from './wishes';
import { pageWords } from './words';

/** The ways in which a host's login can fail, for `?login=silent` and the like in the address. */
const MISHAPS = ['refused', 'late', 'silent'] as const;
/** Milliseconds until a late host answers. */
const LATE = 5000;

export type Answers = {
  success?: (result: unknown) => void;
  fail?: (error: unknown) => void;
  complete?: () => void;
};

interface Style {
  left: number;
  top: number;
  width: number;
  height: number;
}

const GRANT = 'pageGrant';
const USER_INFO = 'scope.userInfo';

/** Where the player's answer can't be stored, the host asks at each visit. */
const isGranted = () => {
  try {
    return localStorage.getItem(GRANT) === 'yes';
  } catch {
    return false;
  }
};
const grant = () => {
  try {
    localStorage.setItem(GRANT, 'yes');
  } catch {}
};

const user = () => ({ userInfo: { nickName: pageWords().player, avatarUrl: '' }, success: true });

/** The calls by which a host tells who plays. */
export function hostLogin() {
  const mishap = wishedFor('login', MISHAPS);
  const answer =
    (result: () => unknown) =>
    ({ success, fail, complete }: Answers = {}): void => {
      if (mishap === 'silent') return;
      const tell = () => {
        if (mishap === 'refused') fail?.({ errMsg: 'refused' });
        else success?.(result());
        complete?.();
      };
      setTimeout(tell, mishap === 'late' ? LATE : 0);
    };
  return {
    login: answer(() => ({ code: 'page-code', anonymousCode: 'page-anonymous' })),
    getSetting: answer(() => ({ authSetting: { [USER_INFO]: isGranted() } })),
    getUserInfo: answer(user),
    /** Only one host is asked like this, and its players always agree. */
    authorize: answer(grant),
    createUserInfoButton: ({ style }: { style: Style }) => hostButton(style),
  };
}

/** An invisible button of the page over a button of the game: only a tap on it lets the host ask the player. */
function hostButton({ left, top, width, height }: Style) {
  // On a wide screen the game doesn't fill the page.
  const game = document.querySelector('#game canvas')!.getBoundingClientRect();
  const [across, down] = [game.width / innerWidth, game.height / innerHeight];
  const button = document.createElement('button');
  button.setAttribute('aria-label', pageWords().allow);
  button.style.cssText =
    `position:fixed;z-index:40;left:${game.left + left * across}px;top:${game.top + top * down}px;` +
    `width:${width * across}px;height:${height * down}px;` +
    'opacity:0;border:0;padding:0;cursor:pointer;';
  document.body.append(button);
  return {
    onTap: (callback: (result: object) => void) => button.addEventListener('click', () => askForName(callback)),
    show: () => {
      button.hidden = false;
    },
    hide: () => {
      button.hidden = true;
    },
    destroy: () => button.remove(),
  };
}

function askForName(tell: (result: object) => void): void {
  const words = pageWords();
  const end = (result: () => object) => () => {
    overlay.close();
    tell(result());
  };
  const agree = () => {
    grant();
    return user();
  };
  const overlay = showOverlay(words.allow, words.allowText, [
    { text: words.yes, isMain: true, press: end(agree) },
    { text: words.no, press: end(() => ({ errMsg: 'refused' })) },
  ]);
}
