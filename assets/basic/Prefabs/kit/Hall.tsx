import { tones } from '@art/palette';
import {
  type Bind,
  Box,
  type Button,
  type Children,
  type Component,
  type Label,
  type Node,
  Picture,
  Plate,
} from '@engine';
import { CoversScreen, FitsScreen } from '@game/ui/common/FitsScreen';
import { MenuSafeArea } from '@game/ui/common/MenuSafeArea';
import { Disc, Plaque } from './Dialog';

/** The usual screen sees its middle. */
const PICTURE_HEIGHT = 1700;
/** What stands on the picture, from the title board to the lowest button. */
const CONTENT_HEIGHT = 1300;
/** From the upper edge down to the middle of the title board. */
const TITLE = 67;

/**
 * A place that fills the screen, with its title at the upper edge. Its children are measured from the middle of the usual
 * screen, and shrink together on shorter ones.
 */
export function Hall<Owner, Other, Third>({
  name,
  picture,
  title,
  titleWidth = 400,
  has,
  children,
  bindTitle,
  bindClose,
  bindInfo,
}: {
  name: string;
  picture: string;
  title?: string;
  titleWidth?: number;
  /** Components of the node on which the children stand. */
  has?: Component[];
  children?: Children;
  bindTitle?: Bind<Owner, Label>;
  bindClose: Bind<Other, Button>;
  /** Without it there is nothing to explain. */
  bindInfo?: Bind<Third, Button>;
}): Node {
  return (
    <Box name={name} width={750} height={1334} blocks>
      <Box name="place" has={[new CoversScreen(PICTURE_HEIGHT)]}>
        {/* Until the picture is here, nothing shines through from behind. */}
        <Plate width={750} height={PICTURE_HEIGHT} fill={tones.kraft.lt} />
        <Picture width={750} height={PICTURE_HEIGHT} frame={picture} />
      </Box>
      <Box name="content" has={[new FitsScreen(CONTENT_HEIGHT), ...(has ?? [])]}>
        {children}
      </Box>
      <Box name="safe" edges={{}} has={[new MenuSafeArea({ bottomEnabled: false })]}>
        <Box name="title" edges={{ top: TITLE, middleX: 0 }} has={[new FitsScreen(CONTENT_HEIGHT)]}>
          <Plaque width={titleWidth} text={title} bind={bindTitle} />
          <Disc of="disc_close" x={321} bind={bindClose} />
          {bindInfo && <Disc of="disc_info" x={-321} bind={bindInfo} />}
        </Box>
      </Box>
    </Box>
  );
}
