import { everywhere, texts } from './language';

/** Crossing into the next world. No window shows these yet, and they are written in Chinese only. */
export default texts({
  btnStart: everywhere('开始穿越'),
  maxWorld: everywhere('已经是最后一个世界了'),
  notNeed: everywhere('暂时不用'),
  oneKeyOpen: everywhere('一键翻开'),
  btnDes: everywhere('通过<color=#F99107>%{level}</color>关后可以穿越'),
  btnDes1: everywhere(
    '穿越到下个世界可以翻开已经搜集的卡片,新的卡片会使你更加强大.<color=#42ace9>(新世纪将从</color><color=#FFFFFF>%{level}</color><color=#42ace9>关开始)</color>',
  ),
  mainDes: everywhere('  关卡等级越高，Boss掉落的卡牌会越多，获得\n高品质卡牌的概率也越大。'),
  cardDes: everywhere('你现在收集到了<color=#F99107>%{card}</color>张卡片，穿越到\n下个平行世界就可以翻开'),
});
