/*
 * Builds the hall of three challenge gates, each with a keeper who is either awake or asleep. The
 * KEEPERS table drives it: a row yields a UIChallengeItem, which is stored in the window's m_items
 * and bound to the nodes of its own gate. Both looks of the keeper are built into the same
 * opening, so the item has to show one and hide the other.
 */
import { INK, SNOW } from '@art/palette';
import { Box, Picture, prefab, Tap, Text } from '@engine';
import { t } from '@game/Common/i18n';
import { ChallengeType } from '@game/rules/FightUtils';
import { Snores } from '@game/ui/UIJianghu/Snores';
import { UIChallengeDialog } from '@game/ui/UIJianghu/UIChallengeDialog';
import { UIChallengeItem } from '@game/ui/UIJianghu/UIChallengeItem';
import { Action, Hall, onPicture, Person, TITLE_FONT } from '../kit';

const WIDTH = 698;
const HEIGHT = 290;
/** The middle of the gate's opening. */
const GATE = 200 - WIDTH / 2;

/**
 * The order counts in three ways: it sets the place from top to bottom, the slot in m_items and
 * the number of the sleeping picture, asleep_1 to asleep_3. The second value picks the figure and
 * names the tap node.
 */
const KEEPERS = [
  [ChallengeType.Internal, 'sage'],
  [ChallengeType.External, 'anvil'],
  [ChallengeType.Posion, 'moth'],
] as const;

function snoring() {
  // Each gate gets its own component, because signs holds the nodes of one sleeper.
  const snores = new Snores();
  // Place and size of the three letters, which climb to the right and grow as they rise.
  const places = [
    [0, 0, 34],
    [30, 30, 44],
    [70, 66, 56],
  ] as const;
  // The index is used as the key of the bind pair, so the letters land in signs in the order of
  // places, smallest first.
  return (
    <Box name="snores" x={GATE + 112} y={30} has={[snores]}>
      {places.map(([x, y, size], index) => (
        <Text
          x={x}
          y={y}
          size={size}
          ink={SNOW}
          outline={{ color: INK, width: 4 }}
          text="Z"
          bindNode={[snores.signs, index]}
        />
      ))}
    </Box>
  );
}

/**
 * Gates are 312 apart and 290 high, which leaves 22 between them: their centres are at 346, 34 and
 * -278. The last one ends at -423, above the shop button at -537.
 */
export default prefab(UIChallengeDialog, (ui) => (
  <Hall
    name="UIChallengeDialog"
    picture="Textures/jianghu/cliffs"
    title={t('Extra.challengeMJ')}
    bindClose={[ui, 'm_closeBtn']}
    bindInfo={[ui, 'm_helpBtn']}
  >
    {KEEPERS.map(([type, keeper], index) => {
      // Made before its nodes, which bind to it and carry it as a component.
      const item = new UIChallengeItem(type);
      ui.m_items[index] = item;
      return (
        <Tap name={keeper} y={346 - index * 312} width={WIDTH} height={HEIGHT} has={[item]} bind={[item, 'm_bgBtn']}>
          <Picture x={2} y={-5} bind={[item, 'm_bgSpr']} />
          <Box name="keeper" x={GATE} y={-HEIGHT / 2 + 24} bind={[item, 'm_keeper']}>
            <Person who={keeper} scale={0.6} looks="right" trick="win" rest={7} />
          </Box>
          <Box name="asleep" bind={[item, 'm_asleep']}>
            <Picture x={GATE} y={6} color="#a596c4" frame={`Textures/jianghu/asleep_${index + 1}`} grey />
            {snoring()}
          </Box>
          <Picture x={187} y={50} width={118} height={118} bind={[item, 'm_sign']} />
          <Text
            name="name"
            x={187}
            y={-54}
            width={290}
            height={70}
            size={48}
            font={TITLE_FONT}
            ink="#fff1c4"
            outline={{ color: INK, width: 6 }}
            bind={[item, 'm_nameLabel']}
          />
          <Text
            x={187}
            y={-106}
            width={290}
            height={32}
            size={24}
            ink={SNOW}
            outline={onPicture.outline}
            bind={[item, 'm_daysLabel']}
          />
        </Tap>
      );
    })}
    <Action
      kind="second"
      size="L"
      y={-537}
      width={400}
      icon="bottomBtn:botton_menu_01"
      text={t('Extra.challengeShop')}
      bind={[ui, 'm_challengeShopBtn']}
    />
  </Hall>
));
