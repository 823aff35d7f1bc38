/*
 * Assembles a pan, a beam, a weight and a pill with a label, and binds them to one Steelyard
 * component. Pan, beam and weight are separate boxes without a position of their own, so all three
 * start at the origin and their pictures are offset inside them.
 */
import { tones } from '@art/palette';
import { steelyardSize } from '@art/ui/steelyard-size';
import { type Bind, Box, type BoxProps, fill, type Node, Picture, Text } from '@engine';
import { Steelyard } from '@game/ui/UIHero/Steelyard';
import { Part } from './Part';

/**
 * The reaches are unequal, so the beam's picture is shifted to keep the hanging point at 0: with
 * 100 and 510 its middle lies at 205. The filling is anchored at its left end, so a change of
 * width moves only its right end.
 */
const { left, right, above, below, groove } = steelyardSize;

/** A steelyard in the place of a bar; it hangs from its own point and reaches 100 to the left and 510 to the right. */
export function Scales<Owner>({
  bind,
  ...props
}: Omit<BoxProps, 'children' | 'width' | 'height'> & { bind: Bind<Owner, Steelyard> }): Node {
  const scales = new Steelyard();
  const node = (
    <Box {...props} name="scales">
      <Box name="pan" bind={[scales, 'm_pan']}>
        <Picture y={-28} frame="hero:scale_cords" />
        <Picture x={-17} y={-30} width={46} height={46} bind={[scales.m_faces, 0]} />
        <Picture x={17} y={-32} width={46} height={46} bind={[scales.m_faces, 1]} />
        <Picture y={-62} frame="hero:scale_pan" />
      </Box>
      <Box name="beam" bind={[scales, 'm_beam']}>
        <Picture x={(right - left) / 2} y={(above - below) / 2} frame="hero:scale_beam" />
        <Part
          of="white"
          anchor={[0, 0.5]}
          x={groove.from}
          width={8}
          height={9}
          opacity={210}
          bindNode={[scales, 'm_filling']}
        />
      </Box>
      <Box name="weight" bind={[scales, 'm_weight']}>
        <Picture y={-34} frame="hero:scale_weight" />
      </Box>
      <Part of="pill" x={450} y={-8} width={116} height={46}>
        <Text width={104} height={40} size={31} ink={tones.gold.lt} bind={[scales, 'm_label']} />
      </Part>
    </Box>
  );
  node.addComponent(scales);
  fill(bind, scales);
  return node;
}
