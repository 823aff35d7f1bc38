import { texts } from '../language';

/** Permissions, friends and recordings. */
export default texts({
  authoriza: { zh: '授权', ft: '授權', en: 'Authorize', jp: '許可', kr: '권한 허용' },
  Authoriza: { zh: '授权', ft: '授權', en: 'Authorized', jp: '許可', kr: '권한 허용' },
  rankAuthoriza: { zh: '排名授权', ft: '排名授權', en: 'Rank authorization', jp: '番付の許可', kr: '순위 권한 허용' },
  rankAuthorizaDes: {
    zh: '获取排行榜数据先要进行授权',
    ft: '查看排行榜前，請先授權',
    en: 'Authorization is required to get ranking data',
    jp: '番付を見るには許可が必要です',
    kr: '순위를 보려면 먼저 권한이 필요해요',
  },
  Friendaddressbook: { zh: '好友通讯录', ft: '好友通訊錄', en: 'Friends', jp: '友だち', kr: '친구' },
  issue: { zh: '发布', ft: '發布', en: 'Release', jp: '共有', kr: '올리기' },
  authorizaDes: {
    zh: '轻点即可授权',
    ft: '輕觸即可授權',
    en: 'Tap to show your name and picture here',
    jp: '押すと、名前と写真がここに出ます',
    kr: '누르면 이름과 사진이 여기에 나와요',
  },
  shareFilm: {
    zh: '精彩视频已录制，快去分享领取元宝吧！',
    ft: '精彩影片已錄製，快去分享領取元寶吧！',
    en: 'What a scene, and it is on film! Share it for some gold.',
    jp: '名場面を録画しました。共有して金塊をもらおう！',
    kr: '멋진 장면을 찍었어요. 공유하고 금덩이를 받아요!',
  },
  videoTitle: {
    zh: '我是广告',
    ft: '我是廣告',
    en: 'I am an advertisement',
    jp: '私は広告です',
    kr: '저는 광고입니다',
  },
  videoCountdown: {
    zh: '倒计时：%{seconds}',
    ft: '倒數：%{seconds}',
    en: 'Over in: %{seconds}',
    jp: 'あと%{seconds}秒',
    kr: '%{seconds}초 남음',
  },
  videoFails: { zh: '失败测试', ft: '失敗測試', en: 'Let it fail', jp: '失敗を試す', kr: '실패 시험' },
  videoSucceeds: { zh: '成功测试', ft: '成功測試', en: 'Let it end well', jp: '成功を試す', kr: '성공 시험' },
});
