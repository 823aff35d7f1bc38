/*
 * Builds a dialog with one row for each entry of KINDS, showing an icon, a translated name and a
 * value. The builder makes a UIHeroAttributeItem per row, keeps it in ui.m_items and hands it to
 * Bonus, which attaches it to the row and binds its light and its label. The value labels get no
 * text here; they are reached through the bound items.
 */
import { type Node, Picture, prefab, Text } from '@engine';
import { t } from '@game/Common/i18n';
import { UIHeroAttributeDialiog, UIHeroAttributeItem } from '@game/ui/UIHero/UIHeroAttributeDialiog';
import { Dialog, GOOD, Part, Person } from '../kit';

const HEIGHT = 560;
const INNER = 560;
const ROW = 78;

/** In the order of the kinds that heroes have. */
const KINDS = [
  { text: 'hero.timeReduce', icon: 'main:clock' },
  { text: 'hero.silverIncome', icon: 'main:coin' },
  { text: 'hero.tokenIncome', icon: 'main:token' },
  { text: 'hero.yuanbaoIncome', icon: 'main:ingot' },
  { text: 'hero.heroFragmentChance', icon: 'main:shard' },
];

/** The guide with her lamp for the old tombs. */
const guide = <Person who="lamp" x={-150} y={HEIGHT / 2 - 16} scale={0.62} looks="right" trick="win" />;

/**
 * Rows step down by 88, the row height of 78 plus a gap of 10, so index 0 sits at y 168 and index
 * 4 at -184.
 */
function Bonus({ item, index }: { item: UIHeroAttributeItem; index: number }): Node {
  // The index has to lie within KINDS, here 0 to 4, because destructuring a missing entry would
  // throw.
  const { text, icon } = KINDS[index];
  return (
    <Part of="panel" y={168 - index * (ROW + 10)} width={INNER} height={ROW} has={[item]}>
      <Part of="panel_good" width={INNER} height={ROW} bindNode={[item, 'm_light']} />
      <Picture x={-INNER / 2 + 46} width={54} height={54} frame={icon} />
      <Text anchor={[0, 0.5]} x={-INNER / 2 + 86} width={340} height={56} align="left" size={26} text={t(text)} />
      <Text
        anchor={[1, 0.5]}
        x={INNER / 2 - 24}
        width={110}
        height={50}
        align="right"
        size={34}
        ink={GOOD}
        bind={[item, 'm_valueLabel']}
      />
    </Part>
  );
}

export default prefab(UIHeroAttributeDialiog, (ui) => (
  <Dialog
    width={650}
    height={HEIGHT}
    title={t('Extra.curAttribute')}
    guests={{ who: guide, room: 210 }}
    bindClose={[ui, 'm_closeBtn']}
  >
    {KINDS.map((_, index) => {
      // The item must exist before the row is made, since Bonus attaches it and binds to it. Its
      // place in m_items matches the row's place in KINDS, so reordering KINDS also changes which
      // item feeds which text.
      ui.m_items[index] = new UIHeroAttributeItem();
      return <Bonus item={ui.m_items[index]} index={index} />;
    })}
  </Dialog>
));
