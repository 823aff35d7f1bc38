/*
 * Builds a skill's icon with its level, lock and optional name, and a strip of such icons. Each
 * icon has its own component, and the strip binds these by index into the m_icons of a component
 * of its own. Both are handed to the caller's bind after their nodes have been built.
 */
import { SNOW } from '@art/palette';
import { type Bind, Box, type BoxProps, fill, type Node, Picture, Text } from '@engine';
import { UIHeroInfo_Skill } from '@game/ui/UIHero/UIHeroInfo_Skill';
import { UISkillIcon } from '@game/ui/UIHero/UISkillIcon';
import { onPicture } from './looks';

/**
 * The strip builds this many icons whatever the hero has, so its indices run from 0 to 2.
 */
const SLOTS = 3;

export function SkillIcon<Owner>({
  size = 96,
  nameWidth = 0,
  bind,
  ...props
}: Omit<BoxProps, 'children' | 'width' | 'height'> & {
  /**
   * The level's text shrinks with the icon, but not below a size of 20 and a height of 26. An icon
   * of 96 gets about 23 and 35; one of 60 gets 20 and 26.
   */
  size?: number;
  /** Room for the skill's name to the right of the icon. */
  nameWidth?: number;
  /**
   * Through this the caller receives the component. With a nameWidth of 0 no name is built and its
   * m_nameLabel is not bound here.
   */
  bind?: Bind<Owner, UISkillIcon>;
}): Node {
  const icon = new UISkillIcon();
  const node = (
    <Box {...props} name={props.name ?? 'skill'} width={size} height={size} blocks>
      <Picture name="icon" width={size} height={size} bind={[icon, 'm_icon']} />
      <Text
        name="level"
        x={size * 0.1}
        y={-size * 0.36}
        width={size * 0.84}
        height={Math.max(size * 0.36, 26)}
        size={Math.max(size * 0.24, 20)}
        ink={SNOW}
        outline={onPicture.outline}
        bind={[icon, 'm_levelLabel']}
      />
      <Picture name="lock" width={size * 0.5} height={size * 0.5} frame="main:lock" bindNode={[icon, 'm_lockNode']} />
      {nameWidth > 0 && (
        <Text
          name="name"
          anchor={[0, 0.5]}
          x={size / 2 + 8}
          width={nameWidth}
          height={size * 0.9}
          align="left"
          size={23}
          bind={[icon, 'm_nameLabel']}
        />
      )}
    </Box>
  );
  node.addComponent(icon);
  fill(bind, icon);
  return node;
}

/** The skills of a hero in a row that begins at its own place. */
export function Skills<Owner>({
  size = 96,
  gap = 8,
  nameWidth = 0,
  bind,
  ...props
}: Omit<BoxProps, 'children' | 'width' | 'height'> & {
  size?: number;
  /**
   * The name starts 8 beyond its icon, so with names a gap below 8 would let their room reach
   * under the next icon.
   */
  gap?: number;
  nameWidth?: number;
  bind?: Bind<Owner, UIHeroInfo_Skill>;
}): Node {
  const strip = new UIHeroInfo_Skill();
  // The first icon's left edge lies at 0, not its middle: with the defaults the icons are centred
  // at 48, 152 and 256.
  const node = (
    <Box {...props} name={props.name ?? 'skills'}>
      {Array.from({ length: SLOTS }, (_, index) => (
        <SkillIcon
          size={size}
          nameWidth={nameWidth}
          x={size / 2 + index * (size + nameWidth + gap)}
          bind={[strip.m_icons, index]}
        />
      ))}
    </Box>
  );
  node.addComponent(strip);
  fill(bind, strip);
  return node;
}
