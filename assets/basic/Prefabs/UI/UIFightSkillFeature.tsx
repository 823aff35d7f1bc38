import { tones } from '@art/palette';
import { Box, Clip, Figure, Picture, Plate, prefab, Text } from '@engine';
import { inPlayersWords, UIFightSkillFeature } from '@game/ui/UIFight/UIFightSkillFeature';

/** The scroll lies a little aslant, and so does all that stands on it. */
const SLANT = 3.5;
/** The lower rod cuts the robe of the figure off. */
const ROD = -196;

export default prefab(UIFightSkillFeature, (ui) => (
  <Box name="UIFightSkillFeature" width={750} height={1334}>
    <Plate name="mask" fill="#1e1422" edges={{ left: 0, right: 0, top: 0, bottom: 0 }} bindNode={[ui, 'm_mask']} />
    <Box name="actors" anchor={0} bind={[ui, 'ndActorPool']} />
    <Box name="scrollWindow" has={[new Clip()]} bind={[ui, 'm_scrollWindow']}>
      <Box name="banner" bind={[ui, 'm_SkillFeatureNode']}>
        <Figure name="scroll" figure="Effects/Scroll" bind={[ui, 'm_scrollSp']} />
        <Box name="master" bind={[ui, 'm_figure']}>
          <Box
            name="window"
            anchor={[0.5, 0]}
            x={-150}
            y={ROD}
            width={1060}
            height={900}
            angle={SLANT}
            has={[new Clip()]}
          >
            <Figure name="model" anchor={[0.5, 0]} x={-30} y={-176} scale={[-1.62, 1.62]} bind={[ui, 'm_model']} />
          </Box>
        </Box>
        <Box
          name="name"
          anchor={[0, 0.5]}
          x={34}
          y={14}
          width={330}
          height={340}
          has={[new Clip()]}
          bind={[ui, 'm_nameWindow']}
        >
          <Picture name="skillName" anchor={[0, 0.5]} width={330} height={330} bind={[ui, 'm_imgTxtSkill']} />
        </Box>
        <Box name="caster" bind={[ui, 'm_seal']} x={190} y={-206}>
          <Picture name="stamp" x={152} y={10} scale={0.66} angle={-6} frame={inPlayersWords('fight:seal')} />
          <Picture name="school" x={-146} width={58} height={58} bind={[ui, 'm_school']} />
          <Text
            anchor={[0, 0.5]}
            x={-108}
            width={226}
            height={48}
            size={34}
            align="left"
            ink={tones.gold.hi}
            outline={{ color: tones.lacquer.deep, width: 5 }}
            bind={[ui, 'm_casterName']}
          />
        </Box>
      </Box>
    </Box>
  </Box>
));
