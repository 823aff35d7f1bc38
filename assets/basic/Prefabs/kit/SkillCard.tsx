/*
 * Shows skills in three ways: a card for one level, a line for a skill that has risen, and a
 * figure that demonstrates. Card and line each create a level component and bind an icon, a level
 * and a text to it. The line also joins that component to a row which the caller supplies.
 */
import { SNOW, tones } from '@art/palette';
import { type Bind, type BoxProps, Figure, fill, type Node, Picture, Text } from '@engine';
import { type SkillLevelCard as Card, SkillLevelCard, type SkillNews } from '@game/ui/UIHero/SkillNews';
import type { SkillRiseRow } from '@game/ui/UIHero/UISkillUp';
import { Inhabitant } from '@game/ui/UIJianghu/Inhabitant';
import { onPicture, TITLE_FONT } from './looks';
import { Part } from './Part';

/** What a skill does at one of its levels. */
export function SkillCard<Owner>({
  good,
  width,
  bind,
  ...props
}: Omit<BoxProps, 'children' | 'height'> & { good?: boolean; width: number; bind: Bind<Owner, Card> }): Node {
  const card = new SkillLevelCard();
  // The caller's props are spread first, so the name, width and height set here win over them.
  // Without `good` the plain panel is used.
  const node = (
    <Part {...props} of={good ? 'panel_good' : 'panel'} name="skill" width={width} height={300}>
      <Picture y={80} width={112} height={112} bind={[card, 'm_icon']} />
      <Text
        y={32}
        width={110}
        height={36}
        size={27}
        ink={SNOW}
        outline={onPicture.outline}
        bind={[card, 'm_levelLabel']}
      />
      <Text y={-66} width={width - 36} height={140} size={24} bind={[card, 'm_textLabel']} />
    </Part>
  );
  node.addComponent(card);
  fill(bind, card);
  return node;
}

/** A skill that has risen, as one of several below each other. */
export function SkillLine({ row, width, height }: { row: SkillRiseRow; width: number; height: number }): Node {
  // Holds the icon, the level and the description; the name and the change of levels are bound to
  // the row instead.
  const now = new SkillLevelCard();
  // Where the texts begin, 112 from the row's left edge. The icon beside them covers 14 to 106,
  // which leaves 6 between.
  const left = 112 - width / 2;
  // Ends the texts 14 before the right edge. At a width of 500 they run from -138 to 236; the name
  // takes 224 of these 374 and the levels 140 at the right, with 10 between them.
  const room = width - 126;
  const node = (
    <Part of="panel_good" name="row" width={width} height={height}>
      <Picture x={60 - width / 2} width={92} height={92} bind={[now, 'm_icon']} />
      <Text
        x={60 - width / 2}
        y={-36}
        width={96}
        height={32}
        size={24}
        ink={SNOW}
        outline={onPicture.outline}
        bind={[now, 'm_levelLabel']}
      />
      <Text
        x={left}
        y={height / 2 - 24}
        anchor={[0, 0.5]}
        width={room - 150}
        height={34}
        size={26}
        align="left"
        font={TITLE_FONT}
        bind={[row, 'm_nameLabel']}
      />
      <Text
        x={left + room}
        y={height / 2 - 24}
        anchor={[1, 0.5]}
        width={140}
        height={34}
        size={24}
        align="right"
        ink={tones.jade.deep}
        bind={[row, 'm_levelsLabel']}
      />
      <Text
        x={left}
        y={-20}
        anchor={[0, 0.5]}
        width={room}
        height={70}
        size={22}
        align="left"
        bind={[now, 'm_textLabel']}
      />
    </Part>
  );
  node.addComponent(now);
  node.addComponent(row);
  // The row reaches the level component through this field. Each line needs a row of its own,
  // because a second line would overwrite this field and the row's labels.
  row.m_now = now;
  return node;
}

/** The hero stands on the roller and shows what he has learned. */
export const Demonstration = ({ news, y }: { news: SkillNews; y: number }): Node => (
  <Figure
    name="hero"
    x={-130}
    y={y}
    scale={[-0.66, 0.66]}
    has={[new Inhabitant('attack', 2)]}
    bind={[news, 'm_hero']}
  />
);
