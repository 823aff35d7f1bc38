/*
 * Builds the kit's button and keeps its look in step with its state. `Action` makes the nodes,
 * whose bindings fill the fields of an `ActionButton`, and only then attaches it, because
 * `onAttach` already uses them. After that a setter changes its piece of state and calls `dress`,
 * which picks picture and colours, or `arrange`, which sizes and places words, icon and price.
 * Both do nothing while there is no node.
 */
import { SNOW } from '@art/palette';
import { type ButtonKind, type ButtonSize, buttonLip, buttonSizes } from '@art/ui/kit-sizes';
import {
  type Bind,
  Box,
  type BoxProps,
  Button,
  Component,
  fill,
  type Label,
  type Node,
  Picture,
  type Sprite,
  Text,
} from '@engine';
import { t } from '@game/Common/i18n';
import { hasVideos } from '@game/Common/miniGame';
import { videoSign } from '@game/Common/videoSign';
import { onButton, TOO_DEAR } from './looks';
import { Part, type PartPicture } from './Part';
import { RedPoint } from './RedPoint';

/**
 * Used by `Action` when no width is given; the height comes from `buttonSizes`.
 */
const DEFAULT_WIDTH: Record<ButtonSize, number> = { L: 330, M: 240, S: 164 };

/**
 * The game's button: words, words with an icon, or words over a price. Its kind says what it is for; see `ButtonKind`.
 * Listen with `onClick`.
 */
export class ActionButton extends Component {
  /**
   * The constructor leaves these fields empty: `Action` has to fill them before it attaches the
   * component.
   */
  button!: Button;
  part!: PartPicture;
  face!: Node;
  label!: Label;
  icon!: Sprite;
  priceLabel!: Label;
  priceIcon!: Sprite;
  redPoint!: Node;

  private kindNow: ButtonKind = 'main';
  private isPoor = false;
  private isDown = false;
  /**
   * Whether `dress` has hidden the button; kept so that it sets the opacity and the refusal of
   * touches only when this changes.
   */
  private isIdle = false;

  constructor(readonly size: ButtonSize = 'M') {
    super();
  }

  override onAttach(): void {
    this.node.on('touchstart', () => this.press(true));
    this.node.on('touchend', () => this.press(false));
    // A cancelled touch has to release the button as well, or it would stay drawn as pressed.
    this.node.on('touchcancel', () => this.press(false));
    this.node.on('resized', this.arrange, this);
    this.dress();
  }

  onClick(callback: () => void, target?: unknown): void {
    this.button.onClick(callback, target);
  }

  get kind(): ButtonKind {
    return this.kindNow;
  }
  set kind(value: ButtonKind) {
    this.kindNow = value;
    this.dress();
  }

  get text(): string {
    return this.label.text;
  }
  /**
   * The width of the words decides where the icon stands, so the layout is done again.
   */
  set text(value: string) {
    this.label.text = value;
    this.arrange();
  }

  /** A small picture before the words; "" takes it away. */
  set iconPicture(name: string) {
    // `videoSign` may have no picture to give; then `arrange` hides the icon and leaves its room
    // to the words.
    this.icon.picture = name === 'main:video' ? videoSign() : name;
    this.arrange();
  }

  /** An amount under the words, or in their place; "" takes it away. Money has no icon. */
  setPrice(amount: string, icon = ''): void {
    this.priceLabel.text = amount;
    // Without an icon the earlier picture stays, so the amount can be changed alone.
    if (icon) this.priceIcon.picture = icon;
    this.arrange();
  }

  /** The player has not enough: the button turns ash and the price red, but it can still be pressed. */
  get poor(): boolean {
    return this.isPoor;
  }
  set poor(value: boolean) {
    this.isPoor = value;
    this.dress();
  }

  /** An ash button that does nothing. */
  get interactable(): boolean {
    return this.button.interactable;
  }
  set interactable(value: boolean) {
    this.button.interactable = value;
    this.dress();
  }

  /**
   * A press counts only while the button is interactable, but a release is taken at any time, so a
   * button switched off under the finger doesn't stay down.
   */
  private press(isDown: boolean): void {
    this.isDown = isDown && this.button.interactable;
    this.dress();
  }

  /**
   * Works out the look from the whole state each time, so the setters can be called in any order.
   * Being off outranks the kind: a poor video button of size M wears `button_off_M`, and
   * `button_off_M_down` under the finger, as it can still be pressed.
   */
  private dress(): void {
    if (!this.node) return;
    // Where there are no videos the buttons for them are hidden.
    const isIdle = this.kindNow === 'video' && !hasVideos();
    if (isIdle !== this.isIdle) {
      // Hides the button without touching `active`, so that stays free for the owner.
      this.isIdle = this.node.refusesTouches = isIdle;
      this.node.opacity = isIdle ? 0 : 255;
    }
    // What costs no video is simply taken.
    const wanted = this.kindNow === 'video' && !videoSign() ? 'claim' : this.kindNow;
    const kind = this.isPoor || !this.button.interactable ? 'off' : wanted;
    const { ink, outline } = onButton[kind];
    this.part.setPart(`button_${kind}_${this.size}${this.isDown ? '_down' : ''}`);
    this.label.setLook({ color: ink, outline });
    this.priceLabel.setLook(
      this.isPoor ? { color: TOO_DEAR, outline: { color: SNOW, width: 2.5 } } : { color: ink, outline },
    );
    const lip = buttonLip(this.size);
    // The face stands half a lip above the middle and sinks by the lip less 3 when pressed: with a
    // lip of 10 it goes from 5 to -2.
    this.face.y = lip / 2 - (this.isDown ? lip - 3 : 0);
  }

  /**
   * Shares the width out among the parts. Without a price, icon and words stand in one line; with
   * one, the icon hides, the words shrink and rise, and the amount goes below them, or into the
   * middle if there are no words.
   */
  private arrange(): void {
    if (!this.node) return;
    const { height, text, icon: iconSize } = buttonSizes[this.size];
    const hasPrice = this.priceLabel.text !== '';
    const room = this.node.width - (hasPrice ? 26 : 40);
    const hasWords = this.label.text !== '';
    const hasIcon = this.icon.picture !== '' && !hasPrice;
    this.icon.node.active = hasIcon;
    this.priceLabel.node.active = hasPrice;
    this.priceIcon.node.active = hasPrice && this.priceIcon.picture !== '';
    // The 8 is the gap before the words, so an icon alone goes without it and stays centred.
    const iconRoom = hasIcon ? iconSize + (hasWords ? 8 : 0) : 0;
    this.label.size = hasPrice ? text * 0.84 : text;
    this.label.node.setSize(room - iconRoom, hasPrice ? height * 0.4 : height * 0.8);
    this.label.node.setPosition(iconRoom / 2, hasPrice ? height * 0.195 : 0);
    if (hasIcon) {
      // The label's node is as wide as its room, so the icon goes by the width of the letters.
      // With words of 100 and an icon of 30, `iconRoom` is 38: the icon's centre is at -69 + 15 =
      // -54 and the words are centred at 19, so the pair reaches from -69 to 69.
      const words = Math.min(this.label.textWidth, room - iconRoom);
      this.icon.node.setPosition(-(words + iconRoom) / 2 + iconSize / 2, 0);
    }
    if (!hasPrice) return;
    const priceIconSize = iconSize * 0.9;
    const priceIconRoom = this.priceIcon.node.active ? priceIconSize + 6 : 0;
    // Starts from the full size each time, or a shrink made for a long amount would stay for a
    // shorter one.
    this.priceLabel.size = text * 0.92;
    const amountRoom = room - priceIconRoom;
    // An amount 200 wide in a room of 150 gets 0.75 of its letter size.
    if (this.priceLabel.node.width > amountRoom) this.priceLabel.size *= amountRoom / this.priceLabel.node.width;
    // Read after the shrink, so that icon and amount are centred as one pair; the amount is
    // anchored at its left, so its `x` is where it begins.
    const width = this.priceLabel.node.width + priceIconRoom;
    const y = hasWords ? -height * 0.18 : 0;
    this.priceIcon.node.setPosition(-width / 2 + priceIconSize / 2, y);
    this.priceLabel.node.setPosition(-width / 2 + priceIconRoom, y);
  }
}

/**
 * `children` is left out because `Action` builds them itself.
 */
export interface ActionButtonProps extends Omit<BoxProps, 'children'> {
  kind?: ButtonKind;
  size?: ButtonSize;
  text?: string;
  icon?: string;
  /** What costs something says so by its verb: "Buy" if it names no other. "Get" is for what is given. */
  price?: string;
  priceIcon?: string;
  onClick?: () => void;
}

/**
 * The order of the defaults matters, as later ones read earlier ones: `text` falls back to the
 * word for buying only if there is a price, and `icon` to the video sign only for that kind.
 * `bind` gets the `ActionButton`, while `bindNode` goes on to `Part` with the other props.
 */
export function Action<Owner, Other>({
  kind = 'main',
  size = 'M',
  price = '',
  text = price && t('Extra.buy'),
  icon = kind === 'video' ? videoSign() : '',
  priceIcon = 'main:ico_pocke_coin',
  onClick,
  bind,
  ...props
}: ActionButtonProps & { bind?: Bind<Owner, ActionButton>; bindNode?: Bind<Other, Node> }): Node {
  const action = new ActionButton(size);
  const { height, text: letters, icon: iconSize } = buttonSizes[size];
  const width = props.width ?? DEFAULT_WIDTH[size];
  const node = (
    <Part
      {...props}
      name={props.name ?? 'button'}
      of={`button_${kind}_${size}`}
      width={width}
      height={height}
      bind={[action, 'part']}
    >
      <Box name="face" bind={[action, 'face']}>
        <Picture
          name="icon"
          width={iconSize}
          height={iconSize}
          bind={[action, 'icon']}
          active={icon !== ''}
          frame={icon}
        />
        <Text
          name="label"
          width={width - 40}
          height={height * 0.8}
          size={letters}
          text={text}
          bind={[action, 'label']}
        />
        <Picture
          name="priceIcon"
          width={iconSize * 0.9}
          height={iconSize * 0.9}
          bind={[action, 'priceIcon']}
          frame={price ? priceIcon : undefined}
        />
        <Text
          name="price"
          anchor={[0, 0.5]}
          align="left"
          size={letters * 0.92}
          text={price}
          bind={[action, 'priceLabel']}
        />
      </Box>
      <RedPoint x={width / 2 - 8} y={height / 2 - 8} active={false} bind={[action, 'redPoint']} />
    </Part>
  );
  // The `Button` has to be there first: attaching the `ActionButton` calls `dress`, which reads
  // `button.interactable`.
  action.button = node.addComponent(Button);
  node.addComponent(action);
  // Attaching dressed the button as 'main', so the wanted kind is set now.
  action.kind = kind;
  // Called for an empty price too, since it also does the layout.
  action.setPrice(price);
  if (onClick) action.onClick(onClick);
  fill(bind, action);
  return node;
}
