/** What keeps the houses of a town shut, and what the tasks say of it. */
import type { TownStory } from '../story';
import type { Words } from '../words';

/** Whether it is the town's last house, which is held by the strongest guards. */
export const isLast = ({ buildings }: TownStory, place: number): boolean => place === buildings.length - 1;

/** Every fifth town ends with a stronghold: win it, or pay three times the price. */
export const isStronghold = (town: TownStory, place: number): boolean => town.level % 5 === 0 && isLast(town, place);

/** Whether somebody has to be driven out of a house. The longer players stay in a town, the more they find to fight for. */
export function isGuarded(town: TownStory, place: number): boolean {
  const { level } = town;
  if (level === 1) return false;
  if (level === 2) return place === 0 || place === 2;
  return (
    place === 2 || isStronghold(town, place) || (level >= 16 && isLast(town, place)) || (level >= 26 && place === 4)
  );
}

const guarded: readonly Words[] = [
  [
    '%{param1}换了人管，管得一团糟。替他们卸下这副担子吧。',
    '%{param1}換了人管，管得一團糟。替他們卸下這副擔子吧。',
    'Somebody else runs the %{param1} now, and runs it badly. Take the weight off him.',
    '%{param1}は今、よその連中が切り盛りしている。下手だ。肩の荷を下ろしてやろう。',
    '%{param1}에 엉뚱한 이들이 들어앉아 살림이 엉망이에요. 짐을 덜어 줘요.',
  ],
  [
    '%{param1}的门从里面闩着，有人在打呼。叫醒他们，该开张了。',
    '%{param1}的門從裡面閂著，有人在打呼。叫醒他們，該開張了。',
    'The %{param1} is bolted from inside, and somebody is snoring. Wake them: time to open.',
    '%{param1}は内から閉まり、いびきが聞こえる。起こして、店を開けよう。',
    '%{param1} 문은 안에서 잠겼고, 코 고는 소리가 나요. 깨워서 문을 열어요.',
  ],
  [
    '%{param1}里住着不请自来的客人，从不付账。请他们出去，重新开张。',
    '%{param1}裡住著不請自來的客人，從不付帳。請他們出去，重新開張。',
    'The %{param1} has guests who never pay. See them out, and open it properly.',
    '%{param1}に、勘定を払わない客が居座っている。お引き取り願って、店を開けよう。',
    '%{param1}에 부르지도 않은 손님들이 눌러앉아 값도 안 치러요. 내보내고 다시 문을 열어요.',
  ],
  [
    '%{param1}门上挂着“有人”。里面的人也说不清为什么不走。进去问问。',
    '%{param1}門上掛著「有人」。裡面的人也說不清為什麼不走。進去問問。',
    'The %{param1} has a sign: “Taken”. Nobody inside remembers why. Go in and ask.',
    '%{param1}の戸に「使用中」の札。中の連中も、なぜ居るのか忘れている。聞いてみよう。',
    '%{param1} 문에 “사람 있음”이라고 걸려 있어요. 안에 있는 이들도 왜 안 나가는지 몰라요. 가서 물어봐요.',
  ],
];

const shut: readonly Words[] = [
  [
    '门关了十年，灰也有十年了。让%{param1}重新开张吧。',
    '門關了十年，灰也有十年了。讓%{param1}重新開張吧。',
    'Ten years shut, ten years of dust. Open the %{param1} again.',
    '閉じて十年、ほこりも十年ぶん。%{param1}の戸をもう一度開けよう。',
    '닫힌 지 십 년, 먼지도 십 년. %{param1}의 문을 다시 열어요.',
  ],
  [
    '招牌还在，只剩一颗钉子挂着。%{param1}缺个掌柜，也缺颗钉子。',
    '招牌還在，只剩一顆釘子掛著。%{param1}缺個掌櫃，也缺顆釘子。',
    'The sign still hangs, by one nail. The %{param1} needs a keeper, and a second nail.',
    '看板は釘一本で、まだ下がっている。%{param1}に要るのは、主人と、釘をもう一本。',
    '간판이 못 하나에 아직 매달려 있어요. %{param1}에 필요한 건 주인, 그리고 못 하나 더.',
  ],
  [
    '路过的人还是会在%{param1}门口停一停，习惯了。这回让他们进来吧。',
    '路過的人還是會在%{param1}門口停一停，習慣了。這回讓他們進來吧。',
    'People still stop at the door of the %{param1}, out of habit. This time, let them in.',
    '%{param1}の前で、みんな今もつい足を止める。今度は中へ入れてあげよう。',
    '지나가던 사람들이 버릇처럼 %{param1} 앞에서 걸음을 멈춰요. 이번엔 안으로 들여요.',
  ],
  [
    '%{param1}的钥匙一直压在石阶底下，旁边住着一只蜘蛛。开门吧，轻一点。',
    '%{param1}的鑰匙一直壓在石階底下，旁邊住著一隻蜘蛛。開門吧，輕一點。',
    'The key to the %{param1} was under the step all along, next to a spider. Open up. Gently.',
    '%{param1}の鍵は、ずっと石段の下にあった。となりにクモが住んでいる。そっと開けよう。',
    '%{param1} 열쇠는 내내 섬돌 밑에 있었어요. 그 옆엔 거미가 살아요. 살살 열어요.',
  ],
  [
    '街坊天天替%{param1}扫门口，说万一哪天开张呢。就是今天。',
    '街坊天天替%{param1}掃門口，說萬一哪天開張呢。就是今天。',
    'The neighbours kept its step swept, in case the %{param1} opened one day. Today it does.',
    '近所の人が%{param1}の前を毎日掃いてきた。いつか開く日のために。今日がその日だ。',
    '이웃들이 %{param1} 앞을 날마다 쓸었어요. 언젠가 열지도 모른다고요. 그게 오늘이에요.',
  ],
  [
    '%{param1}的门板上写着“马上回来”。那是十年前写的。',
    '%{param1}的門板上寫著「馬上回來」。那是十年前寫的。',
    'The door of the %{param1} says “Back soon”. It has said so for ten years.',
    '%{param1}の戸に「すぐ戻ります」とある。書いたのは十年前。',
    '%{param1} 문에 “곧 돌아옵니다”라고 적혀 있어요. 십 년 전에 쓴 거예요.',
  ],
];

/** What a task says of a house that is to be opened: by turns, as most towns ask for two such houses. */
export const wordsAtDoor = (town: TownStory, place: number): Words =>
  isGuarded(town, place)
    ? guarded[(town.level + place) % guarded.length]
    : shut[(2 * (town.level - 1) + place) % shut.length];
