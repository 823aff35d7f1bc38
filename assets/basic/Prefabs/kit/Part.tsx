import { type KitFrame, kitSizes, pictureOf } from '@art/ui/kit-sizes';
import { type Bind, Box, type BoxProps, Component, fill, type Node, Picture, type Sprite } from '@engine';

/** Keeps a part's picture in step with its node: the picture reaches beyond the part by its outline and shadow. */
export class PartPicture extends Component {
  part: KitFrame = 'card';
  sprite!: Sprite;

  override onAttach(): void {
    this.node.on('resized', this.fit, this);
    this.fit();
  }

  setPart(part: KitFrame): void {
    if (part === this.part) return;
    this.part = part;
    this.sprite.picture = `common:${part}`;
    this.fit();
  }

  private fit(): void {
    const { x, y, width, height } = this.node.bounds;
    const picture = pictureOf(this.part, width, height);
    const { node } = this.sprite;
    node.setSize(picture.width, picture.height);
    node.setPosition(x + width / 2 + picture.x, y + height / 2 + picture.y);
  }
}

export interface PartProps extends BoxProps {
  /** Which part of the kit. */
  of: KitFrame;
}

/** A part of the interface's kit, as large as the part itself; children are placed on it. */
export function Part<Owner, Other>({
  of,
  children,
  ...props
}: PartProps & { bind?: Bind<Owner, PartPicture>; bindNode?: Bind<Other, Node> }): Node {
  const size = kitSizes[of];
  const picture = new PartPicture();
  picture.part = of;
  const ground = <Picture name="ground" width={1} height={1} frame={`common:${of}`} bind={[picture, 'sprite']} />;
  const { bind, ...rest } = props;
  const node = (
    <Box {...rest} name={props.name ?? of} width={props.width ?? size.width} height={props.height ?? size.height}>
      {ground}
      {children}
    </Box>
  );
  node.addComponent(picture);
  fill(bind, picture);
  return node;
}
