import { SNOW } from '@art/palette';
import { type Bind, Box, Figure, fill, type Node, Picture, prefab, Row, Scroll, Text } from '@engine';
import { ConfigManager } from '@game/Common/ConfigManager';
import { t } from '@game/Common/i18n';
import { DayGuests } from '@game/ui/dailyTask/DayGuests';
import { UIDailyTask } from '@game/ui/dailyTask/UIDailyTask';
import { Action, Dialog, Meter, onPicture, Part, QUIET } from '../kit';
import item from '../UI_Items/UIDailyTaskItem';
import reward from '../UI_Items/UIRewardItem';

const SHEET = { width: 682, height: 880, y: -103 };
const TOP = SHEET.height / 2;
const INNER = 630;
/** The top of the sheet's roller, on which the figures stand. */
const FLOOR = TOP + 10;
const CHEST = { x: -170, height: 150 };
const LEAVES = ['leaf_gold', 'leaf_red', 'leaf_green'];

/** The panda, the sweeper and the chest, on the roller. */
function Guests<Owner>({ goal, bind }: { goal: number; bind: Bind<Owner, DayGuests> }): Node {
  const guests = new DayGuests();
  fill(bind, guests);
  const { x, height } = CHEST;
  guests.places = { asleep: { x, y: FLOOR + height + 78 }, awake: { x: x + 156, y: FLOOR + 92 } };
  const snore = (index: number) => (
    <Text
      name="snore"
      x={x + 76 + index * 21}
      y={FLOOR + height + 128 + index * 24}
      size={24 + index * 6}
      ink={SNOW}
      outline={onPicture.outline}
      text="Z"
    />
  );
  const leaf = (index: number) => (
    <Picture
      name="leaf"
      x={40 + index * 23}
      y={TOP + 46 + (index % 2) * 16}
      angle={[70, -64, 20, -20, 50][index % 5]}
      frame={`dailyTask:${LEAVES[index % LEAVES.length]}`}
    />
  );
  const count = Array.from({ length: Math.min(goal, 5) }, (_, index) => index);
  guests.m_snores = count.map(snore);
  guests.m_leaves = count.map(leaf);
  return (
    <Box name="guests" has={[guests]}>
      <Box name="chest" x={x} y={FLOOR} bind={[guests, 'm_chest']}>
        <Picture y={height / 2} width={188} height={188} frame="dailyTask:chest_day" />
      </Box>
      <Picture name="panda" bind={[guests, 'm_panda']} />
      <Figure x={196} y={FLOOR - 4} scale={[-0.74, 0.74]} figure="Actors/sweeper" playing="idle" />
      {guests.m_snores}
      {guests.m_leaves}
    </Box>
  );
}

export default prefab(UIDailyTask, (ui) => {
  ui.m_ItemCellPrefab = item;
  ui.m_rewardItemPrefab = reward;
  const goal = ConfigManager.Instance.GetSettingConfigValueByID('DailyTaskGoal');
  return (
    <Dialog {...SHEET} title={t('Extra.dailyTask')} bindClose={[ui, 'm_closeBtn']}>
      <Guests goal={goal} bind={[ui, 'm_guests']} />
      <Part of="panel_inset" y={TOP - 115} width={INNER} height={122}>
        <Row x={-INNER / 2 + 160} width={300} height={110} gap={8} bind={[ui, 'm_rewardContainer']} />
        <Box name="progress" x={INNER / 2 - 156} bind={[ui, 'm_progress']}>
          <Meter y={20} width={264} tone="gold" bind={[ui, 'm_rewardProgBar']} bindText={[ui, 'm_rewardProgLabel']} />
          <Text y={-32} width={280} height={30} size={22} ink={QUIET} text={t('Extra.reset0')} />
        </Box>
        <Action kind="claim" x={INNER / 2 - 156} width={264} text={t('Extra.get')} bind={[ui, 'm_receiveBtn']} />
        <Text
          name="got"
          x={INNER / 2 - 156}
          width={264}
          height={60}
          ink={QUIET}
          text={t('limitGift.received')}
          bindNode={[ui, 'm_labelGot']}
        />
      </Part>
      <Scroll name="tasks" y={-84} width={INNER + 10} height={676} bind={[ui, 'm_scrollView']} />
    </Dialog>
  );
});
