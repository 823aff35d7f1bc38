import { type Bind, Box, type Children, fill, type Label, type Node, Picture, type Sprite, Text } from '@engine';
import { MenuSafeArea } from '@game/ui/common/MenuSafeArea';
import { HealthAdvice } from '@game/ui/login/HealthAdvice';
import { PaintedView } from '@game/ui/login/PaintedView';

/** The picture is made for the longest phone; shorter ones see less of its sky. */
const VIEW_HEIGHT = 1800;

const NIGHT = '#1d130f';
const FOOT_INK = '#d9c6a2';

/**
 * The view over the valley with the game's title, on which the first screens of the game stand. What they hold is
 * measured from the middle of the lower edge, above the home line.
 */
export function TitleScreen<Owner, Other, Third>({
  children,
  front,
  bindBackground,
  bindTitle,
  bindView,
}: {
  children?: Children;
  /** Stands on the ledge before the valley, measured like the rest. */
  front?: Children;
  bindBackground: Bind<Owner, Sprite>;
  bindTitle: Bind<Other, Sprite>;
  bindView?: Bind<Third, PaintedView>;
}): Node {
  const view = new PaintedView();
  fill(bindView, view);
  const whole = { left: 0, right: 0, top: 0, bottom: 0 };
  return (
    <Box name="titleScreen" width={750} height={1334} blocks>
      <Box
        name="view"
        width={750}
        height={VIEW_HEIGHT}
        anchor={[0.5, 0]}
        edges={{ bottom: 0, middleX: 0 }}
        has={[view]}
      >
        <Picture name="ink" anchor={[0.5, 0]} width={750} height={VIEW_HEIGHT} bind={[view, 'ink']} />
        <Picture name="colours" anchor={[0.5, 0]} width={750} height={VIEW_HEIGHT} bind={bindBackground} />
        {front}
      </Box>
      <Box name="safeArea" width={750} height={1334} edges={whole} has={[new MenuSafeArea()]}>
        <Picture name="title" width={700} height={240} edges={{ top: 70, middleX: 0 }} bind={bindTitle} />
        <Box name="foot" anchor={[0.5, 0]} width={750} height={0} edges={{ bottom: 0, middleX: 0 }}>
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

/** What mini-game hosts want to see at the foot of the first screens. */
export function FootPanel<Owner>({ bind }: { bind: Bind<Owner, HealthAdvice> }): Node {
  const advice = new HealthAdvice();
  fill(bind, advice);
  const words = { size: 17, lineHeight: 15, ink: FOOT_INK, outline: { color: NIGHT, width: 2.5 } };
  return (
    <Box name="foot_panel" y={60} has={[advice]}>
      <Text x={-182} y={16} width={350} height={50} {...words} bind={[advice, 'm_healtTip1']} />
      <Text x={182} y={16} width={350} height={50} {...words} bind={[advice, 'm_healtTip2']} />
      <Text x={-182} y={-26} width={350} height={20} {...words} bind={[advice, 'pubText1']} />
      <Text x={182} y={-26} width={350} height={20} {...words} bind={[advice, 'pubText2']} />
    </Box>
  );
}
