/*
 * Lays out a task card: a picture with a small sign on the left, the task's name beside it and a
 * lower line. That line has three versions at the same height, a progress meter, a strip for
 * taking the reward and words for a reward already taken; all start hidden, and the component
 * activates the one that fits. The whole card is one tap target bound to `m_receiveBtn`, so the
 * strip is just a picture with words.
 */
import { tones } from '@art/palette';
import { Box, Picture, prefab, Tap, Text } from '@engine';
import { t } from '@game/Common/i18n';
import { UIMain_taskItem } from '@game/ui/UIMain/UIMain_taskItem';
import { Meter, onButton, Part } from '../kit';

const WIDTH = 234;
/** The width beside the picture, with its middle. */
const ROOM = 150;
/**
 * The room runs from 34 - 75 = -41 to 109, between the icon's edge at -45 and the card's at 117.
 */
const MIDDLE = 34;

/**
 * The strip has room for one line, so a line break in the translated words becomes a blank;
 * `replace` with a string changes the first one only.
 */
export default prefab(UIMain_taskItem, (ui) => (
  <Box name="UIMain_taskItem" width={WIDTH} height={92}>
    <Box name="body" width={WIDTH} height={92} bind={[ui, 'm_body']}>
      <Tap name="card" width={WIDTH} height={92} bind={[ui, 'm_receiveBtn']}>
        <Part of="task" width={WIDTH} height={92} bind={[ui, 'm_itemBg']} />
        <Box name="picture" x={-78} y={4} bind={[ui, 'm_picture']}>
          <Picture name="icon" width={66} height={66} bind={[ui, 'm_taskIcon']} />
          <Picture name="sign" x={20} y={-24} width={30} height={30} bind={[ui, 'm_taskSubIcon']} />
        </Box>
        <Text name="name" x={MIDDLE} y={17} width={ROOM - 8} height={50} size={20} bind={[ui, 'm_taskNameLabel']} />
        <Box name="progress" x={MIDDLE} y={-26} active={false} bind={[ui, 'm_progressUI']}>
          <Meter thick={false} width={ROOM} bind={[ui, 'm_taskProgBar']} bindText={[ui, 'm_taskProgLabel']} />
        </Box>
        <Part of="take" y={-26} width={WIDTH - 16} height={32} active={false} bindNode={[ui, 'm_receiveUI']}>
          <Text
            name="take"
            width={WIDTH - 32}
            height={30}
            size={22}
            text={t('Extra.receiveReward').replace('\n', ' ')}
            ink={onButton.claim.ink}
            outline={onButton.claim.outline}
          />
        </Part>
        <Text
          name="claimed"
          x={MIDDLE}
          y={-26}
          width={ROOM}
          height={32}
          size={22}
          ink={tones.jade.dk}
          text={t('battlePass.Got')}
          active={false}
          bind={[ui, 'm_rewardGotLabel']}
        />
      </Tap>
    </Box>
  </Box>
));
