/*
 * Lays out the player's dialog: portrait and name, both of which can be tapped, four tiles with
 * facts, and the buttons for settings and gift codes. The tiles come from one generic helper,
 * which works out their place from a column and a row and binds the value to the owner's label.
 * The captions are fixed here, while the values come from the window.
 */
import { type Bind, Box, type Label, type Node, Picture, prefab, Row, Tap, Text } from '@engine';
import { t } from '@game/Common/i18n';
import { UIPlayerInfoDialog } from '@game/ui/UIPlayer/UIPlayerInfoDialog';
import { Action, Dialog, Part, QUIET } from '../kit';

const INNER = 584;
const GAP = 12;
/**
 * Two tiles and the gap fill the inner width: (584 - 12) / 2 = 286. The two buttons at the foot
 * repeat this width by hand and have to follow if it changes.
 */
const TILE = { width: (INNER - GAP) / 2, height: 116 };

/** One fact about the player: what it is above, how it stands below, perhaps after a word of its own. */
function Fact<Owner>({
  icon,
  text,
  lead,
  column,
  row,
  bind,
}: {
  icon: string;
  text: string;
  /**
   * Without it the value is one label of fixed width; with it the two texts stand in a row, so the
   * value begins where the lead ends. An empty string counts as no lead.
   */
  lead?: string;
  /**
   * 0 or 1: the offset of 0.5 puts the two columns at -149 and 149, evenly about the middle.
   */
  column: number;
  /**
   * Counts downwards from 0: row 0 lies at y 12 and row 1 at 12 - 128 = -116.
   */
  row: number;
  /**
   * Generic in its owner, so that the field's name is checked against the class that holds the
   * label.
   */
  bind: Bind<Owner, Label>;
}): Node {
  // What the icon leaves for the words: 286 - 104 = 182. Centred at 38 they run from -53 to 129,
  // and the row with a lead starts at the same -53 through its left anchor.
  const room = TILE.width - 104;
  return (
    <Part
      of="panel"
      x={(column - 0.5) * (TILE.width + GAP)}
      y={12 - row * (TILE.height + GAP)}
      width={TILE.width}
      height={TILE.height}
    >
      <Picture name="icon" x={-TILE.width / 2 + 48} width={68} height={68} frame={icon} />
      <Text name="caption" x={38} y={26} width={room} height={36} size={24} align="left" ink={QUIET} text={text} />
      {lead ? (
        <Row name="value" anchor={[0, 0.5]} x={38 - room / 2} y={-16} gap={8}>
          <Text size={24} ink={QUIET} text={lead} />
          <Text size={26} bind={bind} />
        </Row>
      ) : (
        <Text name="value" x={38} y={-16} width={room} height={46} size={26} align="left" bind={bind} />
      )}
    </Part>
  );
}

/**
 * The tap named "cloud" has an empty box for its content, so nothing is drawn where it lies; it
 * still takes touches for m_cloudBtn.
 */
export default prefab(UIPlayerInfoDialog, (ui) => (
  <Dialog height={700} host="ink" title={t('Extra.playerInfo')} bindClose={[ui, 'm_closeBtn']}>
    <Tap name="portrait" x={-212} y={190} width={156} height={156} frame="common:fra_bag_03" bind={[ui, 'm_avatarBtn']}>
      <Picture name="face" y={4} width={134} height={134} frame="heroIcon:head_ink" bind={[ui, 'm_userIcon']} />
      <Picture
        name="change"
        x={62}
        y={-58}
        width={56}
        height={56}
        frame="main:refresh"
        bindNode={[ui, 'm_avatarSign']}
      />
    </Tap>
    <Tap name="name" x={86} y={190} width={404} height={84} bind={[ui, 'm_renameBtn']}>
      {/* In the font with the most characters, as nobody knows which ones a name has. */}
      <Text width={404} height={60} size={42} align="left" bind={[ui, 'm_userNameLabel']} />
    </Tap>
    <Fact column={0} row={0} icon="main:home" text={t('Extra.curTown')} bind={[ui, 'm_levelLabel']} />
    <Fact column={1} row={0} icon="main:map" text={t('caption.county')} bind={[ui, 'm_townLabel']} />
    <Fact column={0} row={1} icon="main:coin" text={t('Extra.incomeAdd')} bind={[ui, 'm_incomeLabel']} />
    <Fact column={1} row={1} icon="main:hero" text={t('Extra.hero')} lead={t('Extra.had')} bind={[ui, 'm_heroLabel']} />
    <Action
      kind="second"
      icon="main:settings"
      x={-149}
      y={-244}
      width={286}
      text={t('Extra.setting')}
      bind={[ui, 'm_settingBtn']}
    />
    <Action
      icon="main:gift"
      x={149}
      y={-244}
      width={286}
      text={t('Extra.exchangeGift')}
      bind={[ui, 'm_exchangeGiftBtn']}
    />
    <Tap name="cloud" x={-270} y={312} width={60} height={40} bind={[ui, 'm_cloudBtn']}>
      <Box />
    </Tap>
  </Dialog>
));
