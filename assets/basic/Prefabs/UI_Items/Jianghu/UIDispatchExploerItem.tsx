/*
 * Lays out one hero in the list for sending out: head, name and stars, then the income, and a tick
 * or a seal at the right. The whole row is the button, so the tick just shows the state.
 */
import { Box, Picture, prefab, Tap, Text } from '@engine';
import { t } from '@game/Common/i18n';
import { UIDispatchExploerItem } from '@game/ui/UIJianghu/UIDispatchExploerItem';
import { GOOD, HeroHead, Part, Stars } from '../../kit';

const WIDTH = 614;
const HEIGHT = 106;
/**
 * The left edge of the name, -307 + 130 = -177. At a width of 170 it ends at -7, just before the
 * income icon, which starts at -1.
 */
const NAME = -WIDTH / 2 + 130;

/**
 * Tick and seal cover the same corner, at 255 and 249, so a hero who is away should show the seal
 * alone.
 */
export default prefab(UIDispatchExploerItem, (item) => (
  <Tap name="UIDispatchExploerItem" width={WIDTH} height={HEIGHT} bind={[item, 'm_selfBtn']}>
    <Part of="row_indigo" width={WIDTH} height={HEIGHT - 6} bind={[item, 'm_row']}>
      <HeroHead x={-WIDTH / 2 + 76} y={2} size={86} bind={[item, 'm_head']} />
      <Text
        anchor={[0, 0.5]}
        x={NAME}
        y={20}
        width={170}
        height={38}
        align="left"
        size={29}
        bind={[item, 'm_nameLabel']}
      />
      <Stars x={NAME + 74} y={-20} size={30} justify="start" bind={[item, 'm_stars']} />
      <Picture x={22} y={2} width={46} height={46} bind={[item, 'm_incomeIcon']} />
      <Text
        anchor={[0, 0.5]}
        x={54}
        y={2}
        width={158}
        height={72}
        align="left"
        size={25}
        lineHeight={30}
        fit="shrink"
        ink={GOOD}
        bind={[item, 'm_incomeLabel']}
      />
    </Part>
    <Part of="check_off" name="tick" x={WIDTH / 2 - 52} y={2} bind={[item, 'm_toggle']} />
    <Box name="away" x={WIDTH / 2 - 58} y={2} angle={8} bind={[item, 'm_exploringNode']}>
      <Part of="seal" scale={0.86}>
        <Text width={76} height={64} size={28} ink="#fbf6ea" text={t('Extra.exploring')} />
      </Part>
    </Box>
  </Tap>
));
