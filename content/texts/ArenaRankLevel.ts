import { texts } from './language';

/** The nine ranks of the arena, by their names in the code. */
export default texts({
  Bronze: { zh: '青铜', ft: '青銅', en: 'Bronze', jp: '青銅', kr: '청동' },
  Silver: { zh: '白银', ft: '白銀', en: 'Silver', jp: '白銀', kr: '백은' },
  Gold: { zh: '黄金', ft: '黃金', en: 'Gold', jp: '黄金', kr: '황금' },
  Platinum: { zh: '铂金', ft: '鉑金', en: 'Platinum', jp: '白金', kr: '백금' },
  Diamond: { zh: '钻石', ft: '鑽石', en: 'Diamond', jp: '金剛石', kr: '금강석' },
  BrilliantStar: { zh: '星耀', ft: '星耀', en: 'ShineStar', jp: '輝星', kr: '빛나는 별' },
  Master: { zh: '宗师', ft: '宗師', en: 'Master', jp: '宗師', kr: '큰 스승' },
  King: { zh: '王者', ft: '王者', en: 'King', jp: '王者', kr: '왕' },
  Supreme: { zh: '至尊', ft: '至尊', en: 'Supreme', jp: '至尊', kr: '지존' },
});
