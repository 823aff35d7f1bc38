import { SNOW } from '@art/palette';
import { type Bind, type BoxProps, Figure, fill, type Node, Picture, Text } from '@engine';
import { type SkillLevelCard as Card, SkillLevelCard, type SkillNews } from '@game/ui/UIHero/SkillNews';
import { Inhabitant } from '@game/ui/UIJianghu/Inhabitant';
import { onPicture } from './looks';
import { Part } from './Part';

/** What a skill does at one of its levels. */
export function SkillCard<Owner>({
  good,
  width,
  bind,
  ...props
}: Omit<BoxProps, 'children' | 'height'> & { good?: boolean; width: number; bind: Bind<Owner, Card> }): Node {
  const card = new SkillLevelCard();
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
