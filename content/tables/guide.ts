/**
 * The words of the old road-sweeper, who guides new players, and whether the player may leave a step. What a step
 * points at is decided in the guide's code.
 */
import type { Words } from '../words';
import type { Table, Written } from '../written';

type Step = Written<'Guide'>;

// Places are measured from the middle of the screen's lower edge.

/** A step in which the guide speaks and the player has to confirm. */
const says = (text: Words): Partial<Step> & { GuideText: Words } => ({
  GuideText: text,
  GuideTextPos: '110;372',
  NPCPos: '214;84',
  IsShowFinger: 0,
  IsShowAnyConfirmBtn: 1,
});

const silence: Words = ['', '', '', '', ''];

/**
 * A step in which the finger points at something. Its words may stand just above the panel at the lower edge, when they
 * are about that panel.
 */
const points = (text: Words = silence) => ({
  GuideText: text,
  GuideTextPos: '0;650',
  NPCPos: '',
  IsShowFinger: 1 as const,
  IsShowAnyConfirmBtn: 0 as const,
});

/** A step in which the guide only waits. */
const watches = () => ({ ...points(), IsShowFinger: 0 as const });

/** A hint, which gives way to the next lesson. */
const HINT = 2;

interface Lesson {
  name: string;
  kind?: number;
  steps: (Partial<Step> & { GuideText: Words })[];
}

/** In the order in which the guide numbers them. */
const lessons: Lesson[] = [
  {
    name: 'Level01',
    steps: [
      says([
        '这条路我扫了十年。今早，灰里有脚印了。',
        '這條路我掃了十年。今早，灰裡有腳印了。',
        'Ten years I have swept this road. This morning there is a footprint in the dust.',
        'この道を十年掃いてきた。今朝、ほこりに足跡がついとる。',
        '이 길을 십 년 쓸었네. 오늘 아침엔 먼지에 발자국이 났군.',
      ]),
      says([
        '你要出门，得有盘缠。',
        '你要出門，得有盤纏。',
        'Yours, then. A journey takes money.',
        '旅に出るなら、路銀がいる。',
        '길을 나서려면 노자가 있어야지.',
      ]),
      says([
        '盘缠在茶馆里。茶馆的门关着。',
        '盤纏在茶館裡。茶館的門關著。',
        'The money is in the tea house. The tea house is shut.',
        '路銀は茶館の中。茶館の戸は閉まっとる。',
        '노자는 찻집 안에 있고, 찻집 문은 닫혔네.',
      ]),
      says([
        '先开门。风要是回来，也得有扇门进。',
        '先開門。風要是回來，也得有扇門進。',
        'So open it. If the wind comes home, it will want a door too.',
        'まず戸を開けなされ。風が帰ってきても、入る戸がいる。',
        '문부터 열게. 바람이 돌아와도 들어올 문은 있어야지.',
      ]),
      points(),
      points(),
      points(),
      points(),
    ],
  },
  { name: 'Task', steps: [watches(), points(), points()] },
  {
    name: 'CollectCoin',
    steps: [
      says([
        '开了门就有客人，有客人就有银币。伸手收就是。',
        '開了門就有客人，有客人就有銀幣。伸手收就是。',
        'An open door brings guests, and guests bring silver. Hold out your hand.',
        '戸が開けば客が来る。客が来れば銀貨が残る。手を出して集めなされ。',
        '문이 열리면 손님이 오고, 손님이 오면 은화가 남지. 손만 내밀게.',
      ]),
      points(),
      points(),
      points(),
      points(),
    ],
  },
  {
    name: 'UpGradeBuild',
    steps: [
      says([
        '银币放在兜里不下崽。花在店里，它才长。',
        '銀幣放在口袋裡不會生小的。花在店裡，才會長大。',
        'Silver does not breed in a pocket. Spend it on the shop and it grows.',
        '銀貨は懐では増えん。店に使えば育つ。',
        '은화는 주머니 속에선 새끼를 안 쳐. 가게에 써야 자라지.',
      ]),
      points(),
      points(),
      points([
        '点这个：有多少钱，就升多少级。',
        '點這個：有多少錢，就升多少級。',
        'This one buys as many levels as you can pay for.',
        'これなら、払えるだけまとめて上がる。',
        '이걸 누르면 가진 돈만큼 한꺼번에 오르네.',
      ]),
      points(),
      points(),
      points(),
      says([
        '会了。剩下的，纸条上都写着。我接着扫地。',
        '會了。剩下的，紙條上都寫著。我接著掃地。',
        'You have it. The rest is on the note there. I have a road to sweep.',
        'もう覚えたな。あとは札に書いてある。わしは掃除に戻る。',
        '이제 알겠지. 나머지는 쪽지에 다 적혀 있네. 난 마저 쓸러 가네.',
      ]),
    ],
  },
  {
    name: 'OpenNextLevel',
    steps: [
      says([
        '镇上又有灯了。铜鸦也转了一点点。',
        '鎮上又有燈了。銅鴉也轉了一點點。',
        'There are lamps in the windows again. And the bronze crow has moved, by a hair.',
        '町にまた灯がともった。風見烏も、ほんの少し動いたぞ。',
        '고을에 다시 등불이 켜졌군. 구리까마귀도 아주 조금 돌았네.',
      ]),
      says([
        '它指哪儿，路就在哪儿。银币留下，人带走。',
        '它指哪兒，路就在哪兒。銀幣留下，人帶走。',
        'Where it points, the road goes. The silver stays here; the people come along.',
        '烏の向く方が道。銀貨は置いて、人は連れていきなされ。',
        '까마귀가 보는 쪽이 길이야. 은화는 두고, 사람은 데려가게.',
      ]),
      points(),
      points(),
    ],
  },
  {
    name: 'Battle',
    steps: [
      says([
        '客栈里有人赖着不走。说不通，就比划比划。',
        '客棧裡有人賴著不走。說不通，就比劃比劃。',
        'Somebody in that inn will not check out. Talking failed. Try the other thing.',
        '宿屋に居座っとる連中がいる。話が通じねば、手合わせじゃ。',
        '객잔에 눌러앉아 안 나가는 자들이 있네. 말이 안 통하면 손으로 해야지.',
      ]),
      points(),
      points(),
      points(),
      points(),
      watches(),
      points(),
    ],
  },
  {
    name: 'BattleSuccess',
    steps: [
      points(),
      points(),
      says([
        '他们不坏，只是饿。赏碗汤，也就散了。',
        '他們不壞，只是餓。賞碗湯，也就散了。',
        'Not wicked, only hungry. A bowl of soup, and they were gone.',
        '悪いやつらじゃない、腹が減っとっただけ。汁を一杯で帰ったよ。',
        '나쁜 놈들이 아니라 배고픈 놈들이야. 국 한 그릇에 흩어졌네.',
      ]),
      says([
        '有人把着的门，给钱，或者这样。没人把着的，只认钱。',
        '有人把著的門，給錢，或者這樣。沒人把著的，只認錢。',
        'A guarded door: pay, or do that again. Any other door only wants silver.',
        '番人のいる戸は、払うか、こうするか。いない戸は、払うだけじゃ。',
        '지키는 자가 있는 문은 돈을 내든지, 이렇게 하든지. 없는 문은 돈만 받네.',
      ]),
    ],
  },
  {
    name: 'DisPatch',
    steps: [
      says([
        '你两只手，管不了一条街。叫个英雄来看店。',
        '你兩隻手，管不了一條街。叫個英雄來看店。',
        'Two hands cannot run a whole street. Put a hero behind the counter.',
        '手は二本。通りぜんぶは見られん。英雄に店番を頼みなされ。',
        '손이 둘인데 거리를 다 볼 순 없지. 영웅에게 가게를 맡기게.',
      ]),
      points(),
      points(),
      points(),
    ],
  },
  {
    name: 'DisPatchTips',
    kind: HINT,
    steps: [
      says([
        '看见没有，它自己转起来了。你睡觉它也转。',
        '看見沒有，它自己轉起來了。你睡覺它也轉。',
        'See? It runs by itself now. Even while you sleep.',
        'ほれ、ひとりでに回っとる。寝ている間もな。',
        '보게, 저절로 돌아가지. 자네가 자도 돌아가네.',
      ]),
    ],
  },
  {
    name: 'Recruit',
    steps: [
      says([
        '两把银钥匙，我扫路扫出来的。去请个人上路。',
        '兩把銀鑰匙，我掃路掃出來的。去請個人上路。',
        'Two silver keys. I swept them up. Go and ask somebody along.',
        '銀の鍵が二本、掃いたら出てきた。誰かを旅に誘いなされ。',
        '은열쇠 두 개, 쓸다가 나왔네. 누구든 청해서 함께 가게.',
      ]),
      points(),
      points(),
      points(),
      watches(),
      points(),
      points(),
    ],
  },
  {
    name: 'RecruitTips',
    kind: HINT,
    steps: [
      says([
        '人多了，汤要多放一瓢水。',
        '人多了，湯要多放一瓢水。',
        'One more at the table. Add a ladle of water to the soup.',
        'ひとり増えた。おつゆに水を一杯足しなされ。',
        '식구가 늘었군. 국에 물 한 바가지 더 붓게.',
      ]),
    ],
  },
  {
    name: 'UpGradeHero',
    steps: [
      says([
        '英雄也得天天练。我的扫帚就是这么练出来的。',
        '英雄也得天天練。我的掃帚就是這麼練出來的。',
        'Heroes need practice. So did this broom.',
        '英雄も日々の稽古。このほうきも、そうやって物になった。',
        '영웅도 날마다 갈고닦아야지. 이 빗자루도 그렇게 손에 익었네.',
      ]),
      points(),
      points(),
      points(),
    ],
  },
  {
    name: 'WorldChallenge',
    steps: [points(), points(), points()],
  },
  { name: 'HeroGoFight', steps: [points(), points()] },
  {
    name: 'HubiaoToken',
    kind: HINT,
    steps: [
      says([
        '镖队上了路，就一直挣英雄令。记得回来拿。',
        '鏢隊上了路，就一直掙英雄令。記得回來拿。',
        'The escort is on the road and earns hero tokens all day. Remember to fetch them.',
        '護衛隊は道中ずっと英雄札を稼ぐ。忘れずに取りにきなされ。',
        '호위대는 길에 있는 동안 줄곧 영웅패를 버네. 잊지 말고 받으러 오게.',
      ]),
    ],
  },
];

export const Guide: Table<'Guide'> = Object.fromEntries(
  lessons.flatMap(({ name, kind, steps }, lesson) =>
    steps.map((step, index): [number, Step] => [
      (lesson + 1) * 100 + index + 1,
      {
        Name: name,
        Group: lesson + 1,
        Step: index + 1,
        FeaturesType: kind ?? 0,
        // Every step can be skipped, so that no player is ever stuck.
        IsSkip: 1,
        IsPause: 0,
        ...step,
      },
    ]),
  ),
);
