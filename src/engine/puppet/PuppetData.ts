/**
 * The description of a puppet: layers that hang from each other by joints, and animations that turn them. The pictures
 * of its layers lie on one page beside it. Lengths are in design units, y grows downward, angles are in degrees and
 * clockwise: just as the layers are drawn.
 */
export interface PuppetData {
  /** The size that the game uses for the figure, for example to place its life bar or to find touches. */
  width: number;
  height: number;
  /** The position of the layers' origin within that size, from the lower left. Absent: the middle of the feet. */
  anchor?: readonly [x: number, y: number];
  /** The layers are drawn looking right and shown looking left. */
  mirrored?: boolean;
  /** Parents come before their children. */
  layers: readonly PuppetLayer[];
  /** Other pictures for some layers, by skin and layer. The skin "default" need not be named. */
  skins?: Readonly<Record<string, LayerPictures>>;
  animations: Readonly<Record<string, PuppetAnimation>>;
}

export interface PuppetLayer {
  name: string;
  /** The layer that this one hangs from. */
  parent?: string;
  /** The joint, in the parent's space. */
  x: number;
  y: number;
  /** How the layer is turned at rest. */
  turn?: number;
  /** Higher ones are drawn in front. */
  z?: number;
  /** Absent, the layer is only a joint for others; empty, it shows only pictures that animations give it. */
  picture?: string;
  /** Where the joint lies on the picture, from its upper left. */
  pivot?: readonly [x: number, y: number];
  /** The joint is the middle of whatever picture it shows. */
  centred?: boolean;
}

export type LayerPictures = Readonly<Record<string, string>>;

export interface PuppetAnimation {
  seconds: number;
  /** From the first moment to the last, in order. */
  keys: readonly KeyPose[];
  /** Other pictures, all the time; a key's own go before them. */
  pictures?: LayerPictures;
  events?: readonly { at: number; name: string }[];
  /** Layers that can be put elsewhere together or be left out, and the point for which they were drawn. */
  seats?: Readonly<Record<string, { x: number; y: number; layers: readonly string[] }>>;
}

/** The points at which the seats of an animation are, as layers are drawn; those that are not named stay empty. */
export type PuppetSeats = Readonly<Record<string, { x: number; y: number }>>;

export interface KeyPose {
  /** Seconds from the start. */
  at: number;
  /** How the way to the next key is gone; steady when absent. */
  ease?: PuppetEase;
  /** The changes to the pose at rest, by layer. */
  pose: Readonly<Record<string, LayerBend>>;
  /** Other pictures from here to the next key, such as a face in pain. */
  pictures?: LayerPictures;
}

/** `out` starts fast, `in` ends fast, `hold` jumps at the next key. */
export type PuppetEase = 'in' | 'out' | 'inOut' | 'hold';

/** The difference between a layer and its place at rest. */
export interface LayerBend {
  turn?: number;
  x?: number;
  y?: number;
  scaleX?: number;
  scaleY?: number;
  /** From 0 to 1. */
  opacity?: number;
}
