import { type Bind, Box, type Children, type Label, type Node, Picture, Plate } from '@engine';
import { MenuSafeArea } from '@game/ui/common/MenuSafeArea';
import { Plaque } from './Dialog';

const TOP_BAR = 84;
const BOTTOM_BAR = 126;
const PAPER = '#e2d2ae';
const PICTURE_HEIGHT = 1700;

/**
 * A whole page of the bottom bar: paper with far hills, and the room between the bars for its children, which keep to its
 * edges.
 */
export function Page<Owner>({
  title,
  name,
  children,
  bindTitle,
}: {
  title?: string;
  name: string;
  children?: Children;
  bindTitle?: Bind<Owner, Label>;
}): Node {
  return (
    <Box name={name} width={750} height={1334} blocks>
      <Plate name="paper" fill={PAPER} edges={{ left: 0, right: 0, top: 0, bottom: 0 }} />
      <Picture
        name="hills"
        width={750}
        height={PICTURE_HEIGHT}
        frame="Textures/page/paper"
        edges={{ top: 0, middleX: 0 }}
      />
      <Box name="safe" edges={{}} has={[new MenuSafeArea()]}>
        <Box name="room" edges={{ left: 0, right: 0, top: TOP_BAR, bottom: BOTTOM_BAR }}>
          {(title !== undefined || bindTitle) && (
            <Box name="title" edges={{ top: 54, middleX: 0 }}>
              <Plaque width={306} text={title} bind={bindTitle} />
            </Box>
          )}
          {children}
        </Box>
      </Box>
    </Box>
  );
}
