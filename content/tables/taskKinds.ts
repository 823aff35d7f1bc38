import { type MainTaskKind, MainTaskType } from '../kinds/tasks';
import type { TownStory } from '../story';
import type { Words } from '../words';
import { wordsAtDoor } from './doors';

interface TaskKindText {
  type: MainTaskKind;
  /**
   * Whether the task counts from the moment at which the player enters the town, or only once its card has been seen.
   */
  counts: 'inTown' | 'whenSeen';
  name: Words;
  /** The same for all tasks of the kind, or what there is to say of a town's building. */
  info: Words | ((town: TownStory, place: number) => Words);
  /** Picture in the atlas `task`; tasks of a building show the building. */
  icon: string;
  /** Small sign beside the picture, in the same atlas. */
  sign: string;
}

const kind = (
  type: MainTaskKind,
  counts: TaskKindText['counts'],
  icon: string,
  sign: string,
  name: Words,
  info: TaskKindText['info'],
): TaskKindText => ({ type, counts, icon, sign, name, info });

export const taskKinds = {
  coins: kind(
    MainTaskType.CollectBuildingCoins,
    'whenSeen',
    'task_coins',
    '',
    [
      '收%{Schedule}银币',
      '收%{Schedule}銀幣',
      'Collect %{Schedule} silver',
      '銀貨を%{Schedule}集める',
      '은화 %{Schedule} 거두기',
    ],
    [
      '各家店铺的银币攒好了就去收。共要%{Schedule}。',
      '各家店鋪的銀幣攢好了就去收。共要%{Schedule}。',
      'Shops fill their tills; you empty them. %{Schedule} silver in all.',
      '店の売り上げを集めよう。全部で%{Schedule}。',
      '가게마다 쌓인 은화를 거두세요. 모두 %{Schedule}.',
    ],
  ),
  level: kind(
    MainTaskType.BuildingLevelUp,
    'inTown',
    'task_town',
    'task_up',
    [
      '%{param1}升到%{Schedule}级',
      '%{param1}升到%{Schedule}級',
      '%{param1} to level %{Schedule}',
      '%{param1}をLv.%{Schedule}に',
      '%{param1} %{Schedule}레벨 만들기',
    ],
    [
      '给%{param1}添砖加瓦，升到%{Schedule}级，客人会更多。',
      '給%{param1}添磚加瓦，升到%{Schedule}級，客人會更多。',
      'A better %{param1} draws more guests. Bring it to level %{Schedule}.',
      '%{param1}に手を入れてLv.%{Schedule}にしよう。お客が増える。',
      '%{param1} 손보기! %{Schedule}레벨이 되면 손님이 늘어요.',
    ],
  ),
  train: kind(
    MainTaskType.UpgradeHero,
    'whenSeen',
    'task_hero',
    'task_up',
    [
      '英雄共升%{Schedule}级',
      '英雄共升%{Schedule}級',
      'Hero levels: +%{Schedule}',
      '英雄を%{Schedule}レベル鍛える',
      '영웅 레벨 %{Schedule} 올리기',
    ],
    [
      '用英雄令给英雄升级，加起来要升%{Schedule}级。谁都可以。',
      '用英雄令給英雄升級，加起來要升%{Schedule}級。誰都可以。',
      'Spend hero tokens to raise heroes by %{Schedule} levels in all. Any of them will do.',
      '英雄札を使って、合わせて%{Schedule}レベル上げよう。誰でもいい。',
      '영웅패로 영웅의 레벨을 모두 더해 %{Schedule} 올리세요. 누구든 좋아요.',
    ],
  ),
  spendTokens: kind(
    MainTaskType.CostToken,
    'whenSeen',
    'task_tokens',
    '',
    [
      '用掉%{Schedule}英雄令',
      '用掉%{Schedule}英雄令',
      'Spend %{Schedule} hero tokens',
      '英雄札を%{Schedule}使う',
      '영웅패 %{Schedule} 쓰기',
    ],
    [
      '英雄令放着不会生小的。用掉%{Schedule}，让英雄练练功。',
      '英雄令放著不會生小的。用掉%{Schedule}，讓英雄練練功。',
      'Tokens do not hatch. Spend %{Schedule} of them on training.',
      '英雄札は寝かせても増えない。%{Schedule}使って修業だ。',
      '영웅패는 묵혀도 새끼를 안 쳐요. %{Schedule}만큼 단련에 쓰세요.',
    ],
  ),
  heroesOfLevel: kind(
    MainTaskType.OwnLevelHeros,
    'inTown',
    'task_hero',
    'task_up',
    [
      '%{Schedule}位英雄到%{param1}级',
      '%{Schedule}位英雄到%{param1}級',
      '%{Schedule} heroes at level %{param1}',
      'Lv.%{param1}の英雄を%{Schedule}人',
      '%{param1}레벨 영웅 %{Schedule}명',
    ],
    [
      '带出%{Schedule}位%{param1}级以上的英雄。',
      '帶出%{Schedule}位%{param1}級以上的英雄。',
      'Bring %{Schedule} heroes to level %{param1} or higher.',
      'Lv.%{param1}以上の英雄を%{Schedule}人育てよう。',
      '%{param1}레벨 이상인 영웅을 %{Schedule}명 길러 내세요.',
    ],
  ),
  draw: kind(
    MainTaskType.DrawHeros,
    'inTown',
    'task_draw',
    '',
    [
      '招募英雄%{Schedule}次',
      '招募英雄%{Schedule}次',
      'Recruit heroes ×%{Schedule}',
      '英雄を%{Schedule}回招く',
      '영웅 %{Schedule}번 모셔 오기',
    ],
    [
      '去商店开宝箱，请%{Schedule}位英雄上路。钥匙备好了。',
      '去商店開寶箱，請%{Schedule}位英雄上路。鑰匙備好了。',
      'Hero chests to open in the store: %{Schedule}. The keys are in your pocket.',
      '店の宝箱を%{Schedule}回開けて、英雄を招こう。鍵はもう手元にある。',
      '가게에서 보물 상자를 %{Schedule}번 여세요. 열쇠는 이미 주머니에 있어요.',
    ],
  ),
  quickEscort: kind(
    MainTaskType.UseQuickFight,
    'inTown',
    'task_escort',
    'task_quick',
    [
      '快速战斗%{Schedule}次',
      '快速戰鬥%{Schedule}次',
      'Quick fights ×%{Schedule}',
      '荷の護衛で%{Schedule}回まとめて戦う',
      '빠른 전투 %{Schedule}번',
    ],
    [
      '在江湖的护镖里用%{Schedule}次快速战斗。',
      '在江湖的護鏢裡用%{Schedule}次快速戰鬥。',
      'Quick fights to use on the escort road: %{Schedule}.',
      '江湖の荷の護衛で、「まとめて戦う」を%{Schedule}回使おう。',
      '강호의 짐 호위에서 빠른 전투를 %{Schedule}번 쓰세요.',
    ],
  ),
  total: kind(
    MainTaskType.LevelTotalBuildingLevel,
    'inTown',
    'task_town',
    'task_up',
    [
      '全镇建筑共%{Schedule}级',
      '全鎮建築共%{Schedule}級',
      'Town levels: %{Schedule}',
      '町の建物、合計Lv.%{Schedule}',
      '고을 건물 모두 %{Schedule}레벨',
    ],
    [
      '镇上开张的建筑，等级加起来要到%{Schedule}级。',
      '鎮上開張的建築，等級加起來要到%{Schedule}級。',
      'The levels of all open buildings in town should add up to %{Schedule}.',
      '町で開いている建物のレベルを、全部で%{Schedule}にしよう。',
      '고을에서 문을 연 건물들의 레벨을 모두 더해 %{Schedule}까지 올리세요.',
    ],
  ),
  occupy: kind(
    MainTaskType.OccupyBuilding,
    'inTown',
    'task_town',
    'task_open',
    ['%{param1}重新开张', '%{param1}重新開張', 'Reopen: %{param1}', '%{param1}を再開する', '%{param1} 다시 열기'],
    wordsAtDoor,
  ),
  auto: kind(
    MainTaskType.AssignHeroAuto,
    'inTown',
    'task_town',
    'task_auto',
    [
      '派英雄打理%{param1}',
      '派英雄打理%{param1}',
      'A hero for the %{param1}',
      '%{param1}を英雄に任せる',
      '%{param1} 영웅에게 맡기기',
    ],
    [
      '派一位等级够的英雄去%{param1}，以后它自己会忙。',
      '派一位等級夠的英雄去%{param1}，以後它自己會忙。',
      'Put a hero of high enough level in charge of the %{param1}, and it will run by itself.',
      'レベルの足りる英雄を%{param1}に置けば、あとは勝手に働いてくれる。',
      '레벨이 되는 영웅을 %{param1}에 보내면, 그다음부터는 알아서 돌아가요.',
    ],
  ),
  exchange: kind(
    MainTaskType.ExchangeHeroCard,
    'inTown',
    'task_exchange',
    '',
    [
      '兑换英雄%{Schedule}次',
      '兌換英雄%{Schedule}次',
      'Exchange heroes ×%{Schedule}',
      '英雄を%{Schedule}回交換',
      '영웅 %{Schedule}번 바꾸기',
    ],
    [
      '拿多出来的英雄卡，换%{Schedule}位新朋友。',
      '拿多出來的英雄卡，換%{Schedule}位新朋友。',
      'Swap spare hero cards for somebody new. Swaps to make: %{Schedule}.',
      '余った英雄の札で、新しい仲間と%{Schedule}回交換しよう。',
      '남는 영웅 카드로 새 길동무를 %{Schedule}번 맞으세요.',
    ],
  ),
  jianghu: kind(
    MainTaskType.FinishJiangHuFight,
    'whenSeen',
    'task_jianghu',
    '',
    [
      '闯江湖%{Schedule}次',
      '闖江湖%{Schedule}次',
      'Out in the World ×%{Schedule}',
      '江湖で%{Schedule}回勝つ',
      '강호에서 %{Schedule}번 이기기',
    ],
    [
      '在江湖里赢%{Schedule}次。护镖、比武都算。',
      '在江湖裡贏%{Schedule}次。護鏢、比武都算。',
      'Win %{Schedule} times in the World. Escorts and the Wulin Congress both count.',
      '江湖で%{Schedule}回勝とう。荷の護衛でも武林大会でもいい。',
      '강호에서 %{Schedule}번 이기세요. 짐 호위도 무예 대회도 다 쳐 줘요.',
    ],
  ),
  escortPay: kind(
    MainTaskType.CollectHeroTokenReward,
    'whenSeen',
    'task_escort',
    '',
    [
      '领护镖工钱%{Schedule}次',
      '領護鏢工錢%{Schedule}次',
      'Collect escort pay ×%{Schedule}',
      '荷の護衛の手間賃を%{Schedule}回もらう',
      '짐 호위 품삯 %{Schedule}번 받기',
    ],
    [
      '镖队一直在路上挣英雄令。去领%{Schedule}次。',
      '鏢隊一直在路上掙英雄令。去領%{Schedule}次。',
      'The escort earns hero tokens all day. Times to fetch them: %{Schedule}.',
      '護衛隊は道中ずっと英雄札を稼いでいる。%{Schedule}回受け取ろう。',
      '호위대는 길에서 줄곧 영웅패를 벌어요. %{Schedule}번 받아 오세요.',
    ],
  ),
  star: kind(
    MainTaskType.UpgradeHeroStar,
    'inTown',
    'task_hero',
    'task_star',
    [
      '英雄升星%{Schedule}次',
      '英雄升星%{Schedule}次',
      'A new star ×%{Schedule}',
      '英雄の星を%{Schedule}つ増やす',
      '영웅 별 %{Schedule}개 올리기',
    ],
    [
      '同一位英雄多来一张，就能升一颗星。升%{Schedule}次。',
      '同一位英雄多來一張，就能升一顆星。升%{Schedule}次。',
      'A second card of the same hero makes a star. Stars to add: %{Schedule}.',
      '同じ英雄の札がもう一枚あれば、星がひとつ増える。%{Schedule}回やってみよう。',
      '같은 영웅 카드가 한 장 더 있으면 별이 하나 늘어요. %{Schedule}번 해 보세요.',
    ],
  ),
} satisfies Record<string, TaskKindText>;

export type TaskKind = keyof typeof taskKinds;
