import { texts } from '../language';

/** Tasks, the guide and the story. */
export default texts({
  dailyTask: { zh: '每日任务', ft: '每日任務', en: 'Daily tasks', jp: '今日の仕事', kr: '오늘 할 일' },
  reset0: {
    zh: '每日0点重置',
    ft: '每日0點重置',
    en: 'Reset daily at 00:00',
    jp: '毎日0時に入れ替わります',
    kr: '날마다 0시에 바뀌어요',
  },
  'reward:': { zh: '奖励：', ft: '獎勵：', en: 'Reward:', jp: 'ごほうび：', kr: '보상:' },
  taskDone: { zh: '完成', ft: '完成', en: 'Done', jp: '済', kr: '완료' },
  skipStory: { zh: '跳过', ft: '跳過', en: 'Skip', jp: 'とばす', kr: '건너뛰기' },
  townTask: { zh: '城镇任务', ft: '城鎮任務', en: 'Town task', jp: '町の仕事', kr: '고을 일' },
  getReward: { zh: '获 取', ft: '領 取', en: 'Claim', jp: '受け取る', kr: '받기' },
  goFinish: { zh: '去完成', ft: '去完成', en: 'Go', jp: 'やりに行く', kr: '하러 가기' },
  npcName: { zh: '扫地僧', ft: '掃地僧', en: 'Sweeper', jp: '掃き僧', kr: '비질 스님' },
});
