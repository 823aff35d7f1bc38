import { INK, SNOW } from '@art/palette';
import {
  Bar,
  type Bind,
  Box,
  type Children,
  Figure,
  fill,
  type Label,
  type Node,
  Particles,
  Picture,
  PictureMask,
  type ProgressBar,
  type Sprite,
  Text,
} from '@engine';
import { MenuSafeArea } from '@game/ui/common/MenuSafeArea';
import { HealthAdvice } from '@game/ui/login/HealthAdvice';
import { PaintedView, VIEW_HEIGHT } from '@game/ui/login/PaintedView';

const NIGHT = '#1d130f';
const FOOT_INK = '#d9c6a2';

/** How high the figures' feet stand above the lower edge of the picture. */
const LEDGE = 372;

/** Blossoms in the wind; `rate` is how many a second. */
export const makePetals = (rate = 1.6) =>
  new Particles({
    picture: 'Textures/login/petal',
    rate,
    limit: 16,
    life: [7, 11],
    speed: [36, 80],
    direction: [205, 245],
    spin: [-70, 70],
    size: [0.7, 1.3],
    endScale: 0.9,
    spreadX: 900,
    spreadY: 500,
  });

/**
 * The view over the valley with the game's title, on which the first screens of the game stand. Children are measured
 * from the middle of the lower edge, above the home line.
 */
export function TitleScreen<Owner, Other, Third>({
  children,
  bindBackground,
  bindTitle,
  bindView,
}: {
  children?: Children;
  /** The view in colours; without a picture it is an ink drawing. */
  bindBackground: Bind<Owner, Sprite>;
  bindTitle?: Bind<Other, Sprite>;
  bindView: Bind<Third, PaintedView>;
}): Node {
  const view = new PaintedView();
  fill(bindView, view);
  const colours = new PictureMask();
  colours.picture = 'Textures/login/strokes';
  view.m_colours = colours;
  const picture = { anchor: [0.5, 0] as const, width: 750, height: VIEW_HEIGHT };
  const whole = { left: 0, right: 0, top: 0, bottom: 0 };
  return (
    <Box name="titleScreen" width={750} height={1334} blocks>
      <Box name="view" has={[view]}>
        <Picture name="ink" {...picture} frame="Textures/login/ink" />
        <Box name="colours" has={[colours]}>
          <Picture {...picture} bind={bindBackground} />
        </Box>
        <Figure name="painter" y={LEDGE} scale={0.92} bind={[view, 'm_painter']} />
        <Box name="petals" y={1050} has={[makePetals()]} />
      </Box>
      <Picture
        name="shade"
        height={270}
        width={750}
        frame="Textures/login/shade"
        edges={{ left: 0, right: 0, bottom: 0 }}
      />
      <Box name="safeArea" width={750} height={1334} edges={whole} has={[new MenuSafeArea()]}>
        {bindTitle && (
          <Picture name="title" width={720} height={270} edges={{ top: 74, middleX: 0 }} bind={bindTitle} />
        )}
        <Box name="foot" anchor={[0.5, 0]} width={750} edges={{ bottom: 0, middleX: 0 }}>
          {children}
        </Box>
      </Box>
    </Box>
  );
}

/** A line of words on the dark rock below the ledge. */
export function FootLine<Owner>({
  y,
  size = 19,
  ink = FOOT_INK,
  text,
  bind,
}: {
  y: number;
  size?: number;
  ink?: string;
  text?: string;
  bind?: Bind<Owner, Label>;
}): Node {
  const outline = { color: NIGHT, width: size / 7 };
  return <Text y={y} width={710} height={size * 1.4} size={size} ink={ink} outline={outline} text={text} bind={bind} />;
}

/** How far the loading is: as long as the painter's road. Its pictures are there before those of the kit. */
export function LoadingBar<Owner, Other>({
  bind,
  bindText,
}: {
  bind: Bind<Owner, ProgressBar>;
  bindText?: Bind<Other, Label>;
}): Node {
  const text = { width: 640, height: 40, size: 26, ink: SNOW, outline: { color: INK, width: 3 } };
  return (
    <Bar
      y={164}
      width={688}
      height={46}
      frame="Textures/login/bar"
      barFrame="Textures/login/bar_fill"
      inset={8}
      leastLength={30}
      bind={bind}
    >
      {bindText && <Text {...text} bind={bindText} />}
    </Bar>
  );
}

/** What mini-game hosts want to see at the foot of the first screens. */
export function FootPanel<Owner>({ bind }: { bind: Bind<Owner, HealthAdvice> }): Node {
  const advice = new HealthAdvice();
  fill(bind, advice);
  const words = { size: 17, lineHeight: 15, ink: FOOT_INK, outline: { color: NIGHT, width: 2.5 } };
  return (
    <Box name="foot_panel" y={46} has={[advice]}>
      <Text x={-182} y={16} width={350} height={50} {...words} bind={[advice, 'm_healtTip1']} />
      <Text x={182} y={16} width={350} height={50} {...words} bind={[advice, 'm_healtTip2']} />
      <Text x={-182} y={-26} width={350} height={20} {...words} bind={[advice, 'pubText1']} />
      <Text x={182} y={-26} width={350} height={20} {...words} bind={[advice, 'pubText2']} />
    </Box>
  );
}
