import { texts } from './language';

/** What can go wrong with the saved game. */
export default texts({
  title: { zh: '存档', ft: '存檔', en: 'Your saved game', jp: '記録', kr: '기록' },
  NotStored: {
    zh: '进度存不下来：浏览器没有空间了，或不允许保存。关掉页面，之后的进度就没有了。',
    ft: '進度存不下來：瀏覽器沒有空間了，或不允許儲存。關掉頁面，之後的進度就沒有了。',
    en: "Your progress can't be saved: the browser has no room left or doesn't allow it. Whatever you do from now on is gone when the page closes.",
    jp: '進み具合を記録できません。ブラウザの空きがないか、保存が許されていません。ページを閉じると、この先の進みは消えます。',
    kr: '진행을 기록할 수 없어요. 브라우저에 남은 공간이 없거나 저장이 막혀 있어요. 페이지를 닫으면 이제부터의 진행은 사라져요.',
  },
  Unreadable: {
    zh: '存档有一部分读不出来，这部分重新开始了。其余的都还在。',
    ft: '存檔有一部分讀不出來，這部分重新開始了。其餘的都還在。',
    en: 'A part of your saved game could not be read and begins anew. Everything else is still there.',
    jp: '記録の一部を読めなかったので、その部分は初めからになります。ほかは残っています。',
    kr: '기록의 일부를 읽지 못해 그 부분은 처음부터 시작해요. 나머지는 그대로예요.',
  },
  PlayedElsewhere: {
    zh: '游戏在另一个页面打开了，只有那边的进度会保存。',
    ft: '遊戲在另一個頁面打開了，只有那邊的進度會儲存。',
    en: 'The game was opened in another tab, and only that one is saved.',
    jp: 'ゲームが別のページで開かれました。記録されるのはそちらだけです。',
    kr: '게임이 다른 페이지에서 열렸어요. 그쪽 진행만 기록돼요.',
  },
  NewerRelease: {
    zh: '您已经走到了更远的镇子，现在这一版的路还没修到那里。存档原样留着，新版一回来就能接着走。',
    ft: '您已經走到了更遠的鎮子，現在這一版的路還沒修到那裡。存檔原樣留著，新版一回來就能接著走。',
    en: 'You have come further than the road goes in this version of the game. Your journey is kept as it is, and goes on as soon as the newer version is back.',
    jp: 'この版の道は、あなたがいる町まで届いていません。記録はそのまま残してあります。新しい版が戻れば、続きから歩けます。',
    kr: '지금 버전의 길은 당신이 있는 고을까지 닿지 않아요. 기록은 그대로 두었으니 새 버전이 돌아오면 이어서 걸을 수 있어요.',
  },
  lookAgain: { zh: '再看看', ft: '再看看', en: 'Look again', jp: 'もう一度見る', kr: '다시 보기' },
  noSale: {
    zh: '现在存不了档，先不卖给您了',
    ft: '現在存不了檔，先不賣給您了',
    en: 'Nothing can be saved just now, so nothing is sold',
    jp: '今は記録できないので、お売りできません',
    kr: '지금은 기록할 수 없어서 팔 수 없어요',
  },
  playHere: { zh: '在这里继续', ft: '在這裡繼續', en: 'Play on here', jp: 'ここで続ける', kr: '여기서 계속' },
});
