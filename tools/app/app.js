/**
 * A page that plays a publisher's app: it sells, shows videos and says who plays. A real app does the same with a store,
 * a network of advertisers and accounts.
 */
const PAID = 'appPaid';

/**
 * All that was ever paid. What the game has saved in its last minutes may be lost with its process: it is told again.
 *
 * This page has nowhere else to write, but a real app must not keep its list in the web view: the same end of the process
 * takes it along with the goods. It writes to a file or database of its own, which is on the disk before the game is told.
 */
const paid = () => JSON.parse(localStorage.getItem(PAID) ?? '[]');

/** The game receives answers after its call has returned. */
const answer = (tell) => setTimeout(() => tell(globalThis.AppSDKManager.Instance));

/** Covers the game with a question of the app. */
function ask(question, answers) {
  const sheet = document.createElement('dialog');
  sheet.style.cssText = 'padding:24px;border:0;border-radius:16px;font:18px sans-serif;text-align:center;';
  sheet.append(question);
  for (const [text, choose] of Object.entries(answers)) {
    const button = document.createElement('button');
    button.textContent = text;
    button.style.cssText = 'display:block;width:100%;min-width:220px;margin-top:14px;padding:14px;font:inherit;';
    button.onclick = () => {
      sheet.remove();
      answer(choose);
    };
    sheet.append(button);
  }
  document.body.append(sheet);
  sheet.showModal();
}

/** When this returns, a real app consumes the purchase in its store. It throws until the game has saved the goods. */
const deliver = (game, purchase) => game.OnCommonEvent('onPurchaseSuccess', purchase);

const METHODS = {
  PurchaseGoods({ shopID, price }) {
    const pay = (game) => {
      // The store's own name for the payment, as a text: a large number would be rounded.
      const purchase = { shopID, token: `receipt-${Date.now()}` };
      // A real app writes outside the web view.
      localStorage.setItem(PAID, JSON.stringify([...paid(), purchase]));
      deliver(game, purchase);
    };
    ask(`${shopID}: ${price}`, { Pay: pay, Cancel: (game) => game.OnCommonEvent('onPurchaseFail', 'cancelled') });
  },
  queryPurchasesList() {
    for (const purchase of paid()) answer((game) => deliver(game, purchase));
  },
  ShowVideoAd() {
    const close = (game) => game.OnRewardVideoAdLoadEvent('onAdClose');
    const reward = (game) => {
      game.OnRewardVideoAdLoadEvent('onRewardVerify');
      close(game);
    };
    ask('A video of your advertisers', { 'Watch to the end': reward, 'Close early': close });
  },
};

let hasAsked = false;
function askForName() {
  hasAsked = true;
  ask('Who plays?', { 'Log in as Yun': (game) => game.OnLogin('yun-7', 'Yun'), 'Play as a guest': () => {} });
}

globalThis.QuorvaneApp = {
  invoke(_iosClass, _androidClass, method, argument) {
    console.log('the game calls', method, argument);
    // From its first call on the game listens.
    if (!hasAsked) askForName();
    METHODS[method]?.(argument && JSON.parse(argument));
    return '';
  },
};
