/*
 * Builds a square node from a frame picture and a face picture at four fifths of its size, binds
 * both to one head component on that node, then hands the component to the caller's bind.
 */
import { type Bind, Box, type BoxProps, fill, type Node, Picture } from '@engine';
import { HeroHead as Face } from '@game/ui/UIHero/HeroHead';

/** Only a hero's face. */
export function HeroHead<Owner>({
  size = 62,
  bind,
  ...props
}: Omit<BoxProps, 'children' | 'width' | 'height'> & { size?: number; bind?: Bind<Owner, Face> }): Node {
  const head = new Face();
  const node = (
    <Box {...props} name={props.name ?? 'head'} width={size} height={size} has={[head]}>
      <Picture width={size} height={size} frame="hero:head_hero_blue_01" bind={[head, 'm_frame']} />
      <Picture width={size * 0.8} height={size * 0.8} bind={[head, 'm_face']} />
    </Box>
  );
  fill(bind, head);
  return node;
}
