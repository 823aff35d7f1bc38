/*
 * Lays out a row of controls for one actor: a name, a number field and five buttons, packed in
 * columns from left to right.
 */
import { Box, type Node, prefab, Text } from '@engine';
import { UIGMItem_ActorCtrl } from '@game/ui/UIGM/UIGMItem_ActorCtrl';
import { Action, Field } from '../kit';

/**
 * Limits `button` to these fields of the row, so a misspelt name doesn't compile.
 */
type ButtonName = 'm_strikeBtn' | 'm_artBtn' | 'm_hurtBtn' | 'm_invincibleBtn' | 'm_aiBtn';

/**
 * The columns fill this exactly: 84 + 102 + 4 * 96 + 130 = 700.
 */
const WIDTH = 700;
const HEIGHT = 80;
const NAME = 84;
const NUMBER = 102;
/** The widths of the buttons: the last one has the longest text. */
const BUTTONS = [96, 96, 96, 96, 130];
/**
 * Taken off the control's width and not off its column, so neighbours stand 4 apart.
 */
const GAP = 4;

export default prefab(UIGMItem_ActorCtrl, (row) => {
  // Adds up the columns before this one and half its own, then shifts by half the row, as `x`
  // counts from the middle. For index 1 that is 282 + 48 - 350 = -20.
  const button = (index: number, text: string, name: ButtonName): Node => {
    const before = BUTTONS.slice(0, index).reduce((sum, width) => sum + width, NAME + NUMBER);
    const x = before + BUTTONS[index] / 2 - WIDTH / 2;
    return <Action kind="second" size="S" x={x} width={BUTTONS[index] - GAP} text={text} bind={[row, name]} />;
  };
  return (
    <Box name="actor" width={WIDTH} height={HEIGHT}>
      <Text x={NAME / 2 - WIDTH / 2} width={NAME} height={40} size={26} bind={[row, 'm_nameLabel']} />
      <Field x={NAME + NUMBER / 2 - WIDTH / 2} width={NUMBER - GAP} numeric bind={[row, 'm_numberField']} />
      {button(0, '普攻', 'm_strikeBtn')}
      {button(1, '技能', 'm_artBtn')}
      {button(2, '掉血', 'm_hurtBtn')}
      {button(3, '无敌', 'm_invincibleBtn')}
      {button(4, 'ai关闭', 'm_aiBtn')}
    </Box>
  );
});
